/*
 * Boots the game from one coroutine: it sets the language, points the loaders at the chosen
 * experiment, waits for numbers, texts and campaign in turn, and only then builds the battle.
 * AddBattle adds the game, its board and either the alternative interface or the HUD with its
 * effects; AddCampaign joins in only where HasCampaign holds. AddWatchers runs after both, because
 * it looks up the QVFlow that AddCampaign may have added. The loaders and QVConfig hold static
 * state, so later steps read what earlier ones left there.
 */
using System.Collections;

namespace VessarkQV.Game;

/// <summary>
/// Starts the main game: language and experiment, data files, then every component in its order.
/// </summary>
public sealed class QVBootstrap : Component
{
    readonly BootSwitches asked = new();

    internal static string PickLanguage() => QVLoc.PickLanguage(App.PageUrl, App.Language, QVProgressStore.LoadLanguage());

    protected override void Start() => Run(Boot());

    /// <summary>
    /// The event outlives this component, so the handler that Boot subscribed is taken off here.
    /// </summary>
    protected override void Destroyed() => QVLoc.LanguageChanged -= ChooseLetterforms;

    static void ChooseLetterforms() => Font.Traditional = QVLoc.Lang == QVLoc.ZhTW;

    IEnumerator Boot()
    {
        // Pictures are the same on every machine.
        if (QVDevCaptureShot.IsRequested) Clock.FixedRate = 60;
        QVLoc.SetLanguage(PickLanguage());
        QVLoc.LanguageChanged += ChooseLetterforms;
        // The language was set before the handler was subscribed, so the first choice is made by
        // hand.
        ChooseLetterforms();
        ExperimentDef experiment = ExperimentRegistry.Get(asked.ExperimentId);
        // Has to precede the load: the setter names the file to fetch and forgets the misfits
        // noted for an earlier one.
        QVConfigLoader.ActiveFileName = experiment.configFile;
        QVStringsLoader.ActivePrefix = experiment.stringsPrefix;
        QVStringsLoader.RequireGlyphsOf(Faces.LoadFont());

        // One after the other: levels are tried with the numbers in force.
        yield return QVConfigLoader.LoadAsync(cacheBust: true);
        yield return QVStringsLoader.LoadAsync(cacheBust: true);
        yield return QVCampaignLoader.LoadAsync(cacheBust: true);
        // New numbers with the built-in campaign: no campaign file was applied, so its levels are
        // tried here. If they suit no level, TryLevels puts the defaults back, which is why the
        // enemies are checked only afterwards.
        if (QVConfigLoader.LastApplied && !QVCampaignLoader.LastApplied && HasCampaign(experiment)) QVConfigLoader.TryLevels();
        TellNameless();

        QVAnalytics.TrackGameOpen(experiment.id, asked.AlternativeLook);
        // Neither this nor the portraits are yielded, so the boot goes on without waiting for
        // them.
        Run(QVAnalytics.BootAsync(App.PageUrl));
        Run(QVCampaignPortraitArt.LoadAsync());
        QVGame game = AddBattle(experiment);
        AddWatchers(game);
        BattleLogs.Begin(game, asked.EventLog);
        Log.Info($"[QVBootstrap] up — exp: {experiment.id}; config source: {QVConfig.Source}; loader: {QVConfigLoader.LastStatus}");

        yield return new BootAudits(asked, game).Settle();
        QVDevCaptureShot.Begin(this);
    }

    /// <summary>
    /// Screens call an enemy without a name by its id, and know nothing to say of one without a description: a hint for its author, and no
    /// fault of the program.
    /// </summary>
    internal static void TellNameless()
    {
        // The empty fallback makes a missing text and an empty one count alike; an enemy lacking
        // both gives two log lines.
        foreach (QVEnemyDef enemy in QVConfig.Data.enemies)
            foreach (string key in (string[])["enemy.name." + enemy.id, "enemy.intel." + enemy.id])
                if (QVLoc.TOr(key, "") == "") Log.Info($"[QVBootstrap] the enemy '{enemy.id}' has no text '{key}' in {QVLoc.Lang}");
    }

    /// <summary>An experiment is one battle on the numbers' own board.</summary>
    bool HasCampaign(ExperimentDef experiment) =>
        !asked.AlternativeLook && experiment is { configFile: QVConfigLoader.FileName, simMechanicIds: [] };

    QVGame AddBattle(ExperimentDef experiment)
    {
        QVSwarm.Count = asked.Swarm;
        QVSpriteMap.UseAlterArt = QVSpriteMap.ForceGraybox = asked.AlternativeLook;
        if (BallistaFeel.ApplyDef(QVConfig.Data.ballistaFeel, QVConfigLoader.FileName))
            Log.Info($"[QVBootstrap] ballistaFeel applied from {QVConfigLoader.ActiveFileName}");

        QVGame game = Node.Add(new QVGame(experiment, asked.DeveloperPanel));
        // One mechanic id or another numbers file is enough to make this false; then no QVFlow is
        // added, and the board must stay visible from the start.
        bool hasCampaign = HasCampaign(experiment);
        QVBoardView board = new(game, Faces.LoadBoardDisplayFont());
        // QVFlow shows it when a battle begins.
        if (hasCampaign && !StagedScreen.HasPage) board.SetVisible(false);
        Node.Add(board);
        if (asked.AlternativeLook)
        {
            game.UseAlterLayoutFraming = true;
            game.FitCamera();
            Node.Add(new QVAlterToolkitUI(game));
            DeveloperTools.AddRequested(Node, game, null, asked.DeveloperPanel);
            return game;
        }

        Node.Add(new QVCloudShadowEffect(game));
        Node.Add(new QVNightSceneEffect(game));
        Node.Add(new QVMapVignetteEffect(game));
        Node.Add(new QVRainMistSceneEffect(game));
        Node.Add(new QVRainSceneEffect(game));
        QVUI hud = Node.Add(new QVUI(game, board));
        // Must be added before AddCampaign: QVFlow looks it up when it is added, to hand it to the
        // victory celebration.
        Node.Add(new QVGoldBurstVfx(game, hud));
        if (hasCampaign) AddCampaign(game, hud, board);
        DeveloperTools.AddRequested(Node, game, hud, asked.DeveloperPanel);
        ViewMechanicRegistry.InstallAll(experiment, game);
        if (asked.TypographyAudit != "") hud.ApplyTypographyAuditState(asked.TypographyAudit);
        return game;
    }

    /// <summary>They only look on, so they come last.</summary>
    void AddWatchers(QVGame game)
    {
        // Null without a campaign, and also where a staged page took the place of QVFlow.
        QVFlow? flow = Node.Get<QVFlow>();
        Node.Add(new BattleSounds(game, flow));
        Node.Add(new BattleMusic(game, flow));
    }

    void AddCampaign(QVGame game, QVUI hud, QVBoardView board)
    {
        QVAudio.Muted = asked.Muted;
        if (StagedScreen.IsRequested) Node.Add(new StagedScreen(game, hud));
        if (StagedScreen.HasPage) return;
        QVFlow flow = Node.Add(new QVFlow(game, hud, board, asked.DeveloperPanel));
        Node.Add(new QVBehaviorAnalytics(game, flow, hud.LayoutRoot));
        // Comes before the check of MapEditing, which reads the flag that this call sets on the
        // game.
        flow.EnableMapEditing(Node.Add(new QVMapEditor(game, hud, board)), always: QVMapEditor.IsRequested(App.PageUrl));
        if (flow.MapEditing && asked.DirectLevel == null) flow.StartLevelSelectDirect();
        // Only null fails the pattern, so level 0 counts as asked for; StartLevelDirect clamps an
        // index outside the campaign.
        if (asked.DirectLevel is { } level)
        {
            flow.StartLevelDirect(level, StagedBattle.WantsLessons && !DeveloperTools.StagesEffect);
            // Works only after StartLevelDirect, which creates the run. With "win2" and 20 lives,
            // for example, 17 - 20 = -3 lives are given before the victory is set.
            flow.ForceResultForAudit(asked.ForcedResult);
            if (StagedBattle.IsRequested) Node.Add(new StagedBattle(game));
        }
        DeveloperTools.StageEffects(game);
    }
}
