namespace VessarkQV.Game;

/// <summary>
/// Leads the player from the menu through preparations and dialogue into a battle, on to its result, and back. It decides which screen
/// comes next; <see cref="QVCampaignUI"/> shows it.
/// </summary>
public sealed class QVFlow : Component
{
    /// <summary>Analytics report the screens by these names.</summary>
    public enum State { Menu, LevelSelect, Prep, Dialogue, Playing, Result }

    readonly QVGame game;
    readonly QVUI hud;
    readonly QVBoardView board;
    readonly PlayerRecords records = new();
    readonly QVCampaignUI screens;

    /// <summary>Null: screens change at once.</summary>
    readonly QVSceneWipe? sceneWipe;
    readonly QVLevelRecorder recorder;
    readonly ScriptedScenes scenes;
    readonly PrepCoach coach;
    readonly FlowAids aids;
    readonly Triumph triumph;

    int levelIndex;
    QVCampaignUI.Mode mode;

    /// <summary>The level was opened from outside: no menu, no preparations, no story.</summary>
    bool directBoot;
    LevelRun? run;

    /// <summary>Null: maps cannot be edited here.</summary>
    QVMapEditor? editor;

    /// <param name="developer">Developer tools were asked for.</param>
    public QVFlow(QVGame game, QVUI hud, QVBoardView board, bool developer)
    {
        this.game = game;
        this.hud = hud;
        this.board = board;
        screens = new QVCampaignUI(hud.CreateOverlayLayer("QVCampaignLayer"));
        if (!QVSceneWipe.IsDisabled(App.PageUrl)) sceneWipe = new QVSceneWipe(hud.CreateOverlayLayer("QVSceneWipeLayer"));
        screens.Curtain = sceneWipe;
        recorder = new QVLevelRecorder(game, () => Current == State.Playing);
        scenes = new ScriptedScenes(screens);
        coach = new PrepCoach(screens, records, scenes);
        aids = new FlowAids(game, screens, records, developer);
        triumph = new Triumph(game, hud, board);
        hud.SuppressResultOverlay = true;
        Listen();
    }

    public State Current { get; private set; }

    /// <summary>Levels are opened to be edited, not to be played: no story, no lessons, and all of them are there.</summary>
    public bool MapEditing => game.TakesDrafts;
    public bool EndlessMode => mode == QVCampaignUI.Mode.Endless;
    public QVProgress Progress => records.Progress;
    public QVMetaProgress Meta => records.Meta;
    public QVEndlessProgress Endless => records.Endless;

    /// <summary>The board is on the screen, so another page now means leaving a battle.</summary>
    public bool LeavingBattle => Current is State.Dialogue or State.Playing or State.Result;

    void Listen()
    {
        screens.StartRequested += () => EnterLevelSelect(QVCampaignUI.Mode.Campaign);
        screens.EndlessRequested += () => EnterLevelSelect(QVCampaignUI.Mode.Endless);
        screens.WipeRequested += WipeRecord;
        screens.SettingsRequested += hud.OpenShellSettings;
        screens.LevelChosen += ChooseLevel;
        screens.LevelSelectRequested += LeaveForLevelSelect;
        screens.DebugUnlockRequested += UnlockForDeveloper;
        screens.MetaChanged += records.SaveMeta;
        screens.PrepStartRequested += () => BehindCurtain(() => BeginLevel(levelIndex));
        screens.DialogueFinished += StartPlaying;
        screens.TutorialDialogueFinished += AcknowledgeLesson;
        screens.RetryRequested += () => EnterPrep(levelIndex);
        screens.NextLevelRequested += () => EnterPrep(levelIndex + 1);
        hud.AbandonRequested += () => BehindCurtain(AbandonRun);
        hud.RestartRequested += () => BehindCurtain(RestartLevel);
        game.TutorialCompleted += NoteLesson;
        game.GameReset += triumph.Forget;
    }

    protected override void Added()
    {
        Node.Add(screens);
        if (sceneWipe != null) Node.Add(sceneWipe);
        triumph.Coins = Node.Get<QVGoldBurstVfx>();
        Node.Add(recorder);
        EnterMenu();
    }

    protected override void Frame()
    {
        aids.Follow(Current == State.Playing);
        editor?.SetBattleButtonVisible(Current == State.Playing && screens.Current == QVCampaignUI.ScreenId.None);
        if (Current == State.Playing && editor is not { Active: true } && run!.Tick(Clock.Delta)) Settle();
    }

    protected override void Quitting()
    {
        KeepVictory();
        // The analytics may have ended before.
        QVAnalytics.Flush();
    }

    protected override void Destroyed()
    {
        game.TutorialCompleted -= NoteLesson;
        game.GameReset -= triumph.Forget;
    }

    /// <param name="always">Every level is opened to be edited, not to be played.</param>
    public void EnableMapEditing(QVMapEditor editor, bool always)
    {
        this.editor = editor;
        game.TakesDrafts = always;
        editor.BackRequested += LeaveEditor;
    }

    void LeaveEditor()
    {
        editor!.Exit();
        if (!editor.OpenedFromBattle) StartLevelSelectDirect();
    }

    // --- Before the battle

    public void StartLevelSelectDirect() => EnterLevelSelect(QVCampaignUI.Mode.Campaign);

    void EnterMenu()
    {
        mode = QVCampaignUI.Mode.Campaign;
        Enter(State.Menu);
        screens.SetEndlessProgress(records.Endless);
        screens.ShowMainMenu(records.Progress, records.Meta);
    }

    void EnterLevelSelect(QVCampaignUI.Mode list)
    {
        mode = list;
        Enter(State.LevelSelect);
        screens.SetEndlessProgress(records.Endless);
        screens.ShowLevelSelect(MapEditing ? records.WithAllOpen() : records.Progress, list);
    }

    void LeaveForLevelSelect()
    {
        if (LeavingBattle) BehindCurtain(() => EnterLevelSelect(mode));
        else EnterLevelSelect(mode);
    }

    void ChooseLevel(int index)
    {
        if (MapEditing) BeginLevel(index);
        else EnterPrep(index);
    }

    void EnterPrep(int index)
    {
        index = ClampLevel(index);
        if (!(EndlessMode ? QVEndless.IsUnlocked(records.Progress, index) : records.Progress.IsUnlocked(index)))
        {
            EnterLevelSelect(mode);
            return;
        }
        levelIndex = index;
        Enter(State.Prep);
        coach.Arm(EndlessMode ? null : Level);
        screens.ShowPrep(index, Level, records.Meta, mode);
        coach.Speak();
    }

    // --- The battle

    void BeginLevel(int index)
    {
        levelIndex = ClampLevel(index);
        directBoot = false;
        LoadLevel();
        if (EndlessMode || MapEditing)
        {
            StartPlaying();
            return;
        }
        Enter(State.Dialogue);
        screens.ShowDialogue(Level);
    }

    /// <summary>Opens a level without menu, preparations and opening scene, and with everything unlocked.</summary>
    /// <param name="lessons">Whether the tutorial runs, if the level has one.</param>
    public void StartLevelDirect(int index, bool lessons = true)
    {
        levelIndex = ClampLevel(index);
        mode = QVCampaignUI.Mode.Campaign;
        directBoot = true;
        game.Meta = null;
        OpenBattle(lessons);
        StartPlaying();
    }

    void LoadLevel()
    {
        records.FillLoadout(always: true);
        game.Meta = records.Meta;
        OpenBattle(lessons: !records.KnowsLesson(Level.id));
    }

    /// <summary>
    /// A level cannot be played where enemies would stop for good. Who has drawn in a battle knows of it from the editor, and must not
    /// lose his map.
    /// </summary>
    void OpenBattle(bool lessons)
    {
        game.LoadLevel(levelIndex, Level, EndlessMode, tutorialEnabled: lessons && !MapEditing);
        if (MapEditing || editor is { OpenedFromBattle: true }) return;
        if (QVMapWays.DeadEnd(game.Sim) is { } deadEnd) throw Told(deadEnd);
        if (QVCampaign.Oddity(Level, game.Sim) is { } odd) Log.Info($"[QVFlow] {Told(odd).Message}");

        BrokenDataException Told(string what) => QVCampaign.Located(Level, new ArgumentException($"level {Level.id}: {what}"));
    }

    void StartPlaying()
    {
        run = new LevelRun(game, hud, screens, scenes, triumph, hasScenes: !directBoot && !EndlessMode && !MapEditing);
        recorder.BeginLevel(Level.id, levelIndex, EndlessMode);
        Enter(State.Playing);
        screens.HideAll();
        if (MapEditing) editor!.Enter(fromBattle: false);
        else game.BeginIntroZoom(QVGame.IntroZoomSeconds);
    }

    void AcknowledgeLesson()
    {
        game.Tutorial.AcknowledgeDialogue();
        game.RefreshTutorial();
    }

    void NoteLesson()
    {
        if (!directBoot && QVTutorial.AppliesTo(game.Level, game.Endless)) records.MarkLesson(game.Level!.id);
    }

    // --- After the battle

    void Settle()
    {
        QVSim sim = game.Sim;
        bool won = sim.Phase == QVPhase.Victory;
        recorder.Finish(won ? QVLevelRunRecord.OutcomeVictory : QVLevelRunRecord.OutcomeDefeat);
        bool improved = KeepReward(out int stars);

        Enter(State.Result);
        screens.SetEndlessProgress(records.Endless);
        screens.ShowResult(new BattleResult(Level, won, stars, sim.Lives, sim.WavesCompleted, sim.WavesTotal,
            HasNextLevel: levelIndex + 1 < QVCampaignConfig.LevelCount, improved, XpGained: sim.GoldEarned, sim.Killed, sim.EndedBy));
    }

    /// <returns>Whether the battle went better than any before it.</returns>
    bool KeepReward(out int stars)
    {
        QVSim sim = game.Sim;
        stars = EndlessMode ? 0 : QVCampaign.Stars(Level, sim.Lives, sim.Phase == QVPhase.Victory);
        bool improved = EndlessMode
            ? records.RecordEndless(levelIndex, sim.Killed, sim.WavesCompleted)
            : records.RecordStars(levelIndex, stars);
        records.AddXp(sim.GoldEarned);
        return improved;
    }

    /// <summary>A player who leaves while a victory is still celebrated has won all the same.</summary>
    void KeepVictory()
    {
        if (Current != State.Playing || editor is { Active: true } || game.Sim.Phase != QVPhase.Victory) return;
        recorder.Finish(QVLevelRunRecord.OutcomeVictory);
        KeepReward(out _);
    }

    internal void AbandonRun()
    {
        if (!IsInRun) return;
        KeepVictory();
        recorder.Finish(QVLevelRunRecord.OutcomeAbandon);
        EnterMenu();
    }

    /// <summary>Back to the preparations, where the player may choose other towers.</summary>
    internal void RestartLevel()
    {
        if (!IsInRun) return;
        KeepVictory();
        recorder.Finish(QVLevelRunRecord.OutcomeRestart);
        if (directBoot || MapEditing)
        {
            StartLevelDirect(levelIndex);
            return;
        }
        // The page comes first and hides the board, or one would be made that nobody sees.
        EnterPrep(levelIndex);
        LoadLevel();
    }

    /// <summary>The battle may have ended while the curtain closed.</summary>
    bool IsInRun => Current is State.Dialogue or State.Playing;

    void WipeRecord()
    {
        records.Wipe();
        coach.Arm(null);
        game.Meta = null;
        EnterMenu();
    }

    // --- For developers

    void UnlockForDeveloper(int index)
    {
        if (aids.OpenLevelsTo(index) && Current == State.LevelSelect) EnterLevelSelect(mode);
    }

    /// <inheritdoc cref="FlowAids.ForceResult"/>
    public void ForceResultForAudit(string wanted)
    {
        if (run != null) aids.ForceResult(wanted, run);
    }

    // --- What all of them need

    QVLevelDef Level => QVCampaignConfig.Level(levelIndex)!;

    static int ClampLevel(int index) => Math.Clamp(index, 0, QVCampaignConfig.LevelCount - 1);

    /// <summary>The only way to change the state. A hidden battle stands still.</summary>
    void Enter(State state)
    {
        Current = state;
        // Between two pages, a sound that has just begun plays on.
        if (!LeavingBattle && !game.BattleHidden) QVAudio.LeaveBattle();
        game.BattleHidden = !LeavingBattle;
        board.SetVisible(LeavingBattle);
        if (state == State.Result) hud.Leave();
        else hud.SetVisible(state is State.Dialogue or State.Playing);
        if (LeavingBattle) hud.SetCampaignMenuActions(true);
    }

    /// <summary>Changes the screen behind the curtain, if there is one, while the music is silent.</summary>
    void BehindCurtain(Action swap)
    {
        if (sceneWipe == null || MapEditing)
        {
            swap();
            return;
        }
        QVAudio.BeginAudioWipe();
        sceneWipe.Play(() =>
        {
            try
            {
                swap();
            }
            finally
            {
                QVAudio.EndAudioWipe();
            }
        });
    }
}
