/*
 * Builds a column of lines and buttons once, in the constructor, for watching and changing the
 * battle, its visual effects, the language and the configuration. Most of what is added are
 * lambdas that look up the game, the texts and the settings when they are called, so the column
 * need not be rebuilt when these change. Actions leave their outcome in status and exportText,
 * which the last row of AddFiles draws. Loading runs in routines, and their handles keep a button
 * from starting its own routine twice at a time.
 */
using System.Collections;

namespace VessarkQV.Game;

/// <summary>Shows and changes the running battle, and reloads the files of numbers and texts.</summary>
sealed class QVDevPanel : DeveloperColumn
{
    const int InspectionGold = 5000;

    readonly QVGame game;
    string status = "", exportText = "";
    /// <summary>
    /// The last routine started by each of the two buttons. Null before the first press; a finished
    /// one stays here with Done set.
    /// </summary>
    Routine? reload, language;

    public QVDevPanel(QVGame game) : base("<b>QV DEV PANEL</b>", Faces.LoadFont())
    {
        // Must come before ReadSwitches, which may use the battle at once to give gold.
        this.game = game;
        AddBattle();
        Row(DrawEconomies);
        AddLooks();
        AddFiles();
        ReadSwitches();
    }

    /// <summary>
    /// Looked up at each use, so that buttons made in the constructor act on the battle the game
    /// holds when they are pressed.
    /// </summary>
    QVSim Sim => game.Sim;
    bool Reloading => reload is { Done: false };

    void AddBattle()
    {
        Line(Kept(() => (Sim.Phase, Sim.WavesCompleted, Sim.WavesTotal),
            now => $"phase {now.Phase} · wave {now.WavesCompleted}/{now.WavesTotal}"));
        Line(Kept(() => (Sim.Gold, Sim.Lives, Towers: Sim.Towers.Count, Enemies: Sim.Enemies.Count),
            now => $"gold {now.Gold} · lives {now.Lives} · towers {now.Towers} · enemies {now.Enemies}"));
        Gap(6);
        Section(T("dev.giveGold"), Gold("+100", 100), Gold("+500", 500), Gold("+2000", 2000));
        Section(T("dev.giveLives"), ("+1", () => Sim.DevGiveLives(1)), ("+10", () => Sim.DevGiveLives(10)));
        Section(T("dev.wave"), (T("dev.startNext"), () => Sim.StartNextWave()), (T("dev.skipCurrent"), () => Sim.DevSkipWave()));
        // The language is among the watched values although the text does not show it as a number:
        // QVLoc.F takes its wording from there.
        Section(
            Kept(() => (game.DevSpeed, game.UserSpeed, QVLoc.Lang),
                now => QVLoc.F("dev.time", now.DevSpeed.ToString("0.##"), now.UserSpeed)),
            Pace("0", 0), Pace("1", 1), Pace("2", 2), Pace("5", 5), Pace("10", 10));
    }

    void AddLooks()
    {
        Gap(6);
        Line(() => "outline through towers");
        // "mid" and the "ivory" of the next row ask for the same look.
        Buttons((() => QVOcclusionOutline.Feel.Enabled ? "on" : "off", () => QVOcclusionOutline.Feel.Enabled ^= true),
            Outline("thin", "thin"), Outline("mid", "ivory"), Outline("thick", "thick"));
        Buttons(Outline("ivory", "ivory"), Outline("black", "black"), Outline("ghost", "ghost"));
        Gap(6);
        // Duration of the flash at the present frame rate: 2 frames at 1/60 second give 33 ms at
        // 60 fps. A delta of 0 shows 0 fps instead of dividing by it.
        Line(Kept(
            () => (QVHitFlash.FrameCount, Ms: MathF.Round(Clock.SmoothDelta * QVHitFlash.FrameCount * 1000),
                Fps: Clock.SmoothDelta > 0 ? MathF.Round(1 / Clock.SmoothDelta) : 0),
            now => $"hit flash — {now.FrameCount} render frame(s) ≈ {now.Ms}ms @ {now.Fps}fps"));
        // The last button switches between 0, which is solid, and a rim of 0.045. Another positive
        // width set elsewhere is lost after two presses.
        Buttons((() => QVHitFlash.Feel.Enabled ? "on" : "off", () => QVHitFlash.Feel.Enabled ^= true),
            Flash("1f", 1), Flash("2f", 2), Flash("3f", 3),
            (() => QVHitFlash.Feel.EdgeCells > 0 ? "rim" : "solid",
                () => QVHitFlash.Feel.EdgeCells = QVHitFlash.Feel.EdgeCells > 0 ? 0 : 0.045f));
    }

    void AddFiles()
    {
        // Read once: the heading and the labels below keep this name for as long as the panel
        // lives.
        string file = QVConfigLoader.ActiveFileName;
        Gap(6);
        Line(Kept(() => (QVLoc.Lang, QVLoc.Source), now => $"<b>{QVLoc.T("dev.language")}</b> · {now.Lang} · {now.Source}"));
        Buttons((T("dev.langZh"), () => SwitchLanguage(QVLoc.ZhCN)), (T("dev.langEn"), () => SwitchLanguage(QVLoc.En)));
        Line(Kept(() => QVStringsLoader.LastStatus, loaded => "strings: " + loaded));
        Button(T("dev.resetStrings"), ResetStrings);
        Gap(6);
        Line(() => $"<b>{file}</b>");
        Line(Kept(() => QVConfig.Source, source => "source: " + source));
        Line(Kept(() => QVConfigLoader.LastStatus, loaded => "loader: " + loaded));
        Button(
            Kept(() => (Reloading, QVLoc.Lang), now => now.Reloading ? QVLoc.T("dev.reloading") : QVLoc.F("dev.reload", file)),
            ReloadConfig);
        Button(Named("dev.export", file), ExportJson);
        Button(T("dev.restart"), Restart);
        // Draws nothing while both texts are empty. The export stays visible once it has been
        // made, since nothing here empties it.
        Row(() =>
        {
            if (status != "") Gui.Label(status);
            if (exportText == "") return;
            Gui.Label(QVLoc.F("dev.pasteHint", file));
            Gui.Text(exportText, height: 140);
        });
    }

    /// <summary>
    /// Returns a function, not the text, so that a label follows a change of language.
    /// </summary>
    static Func<string> T(string key) => () => QVLoc.T(key);
    static Func<string> Named(string key, string file) => Kept(() => QVLoc.Lang, _ => QVLoc.F(key, file));
    (Func<string>, Action) Gold(string text, int amount) => (() => text, () => Sim.DevGiveGold(amount));
    (Func<string>, Action) Pace(string text, float speed) => (() => text, () => game.DevSpeed = speed);
    static (Func<string>, Action) Outline(string text, string look) => (() => text, () => QVOcclusionAudit.ApplyLook(look));
    static (Func<string>, Action) Flash(string text, int frames) => (() => text, () => QVHitFlash.Feel.Frames = frames);

    /// <summary>Only the experiments have any.</summary>
    void DrawEconomies()
    {
        if (B1EconSim.On(Sim) is { } farms && Gui.Button(QVLoc.T("b1.dev.burnFarm"))) farms.DevBurnOldestFarm();
        if (B4EconBase.On(Sim) is not { } roadside) return;
        using (Gui.Row())
        {
            // The carts' economy is excluded here and gets its own button in the next line
            // instead.
            if (roadside is not B4F1EconSim && Gui.Button("burn oldest farm")) roadside.DevBurnOldestFarm(Sim);
            if (roadside is B4F1EconSim carts && Gui.Button("dispatch cart now")) carts.DevDispatchCart(Sim);
            // The count is checked after the button, so the button is drawn without farms too, and
            // a press then does nothing. The first farm in the list gets the 100.
            if (roadside is B4F3EconSim && Gui.Button("+100 stored (oldest)") && roadside.Farms.Count > 0) roadside.Farms[0].stored += 100;
        }
    }

    /// <summary>Unattended runs open the panel in a certain state.</summary>
    void ReadSwitches()
    {
        string audit = App.Asked("devaudit");
        bool inspected = App.Switch("artgate");
        // Gold comes with "artgate" alone; a "typographyaudit" with any value leaves the battle's
        // gold unchanged.
        if (inspected && App.Asked("typographyaudit") == "") Sim.DevGiveGold(InspectionGold);
        // "export" keeps the panel open even together with "artgate", so the exported text can be
        // seen. "collapsed" folds it without giving gold.
        Folded = audit != "export" && (inspected || audit == "collapsed");
        if (audit == "export") ExportJson();
    }

    void ResetStrings()
    {
        QVLoc.ResetToBakedTable();
        status = QVLoc.T("dev.statusStringsReset");
    }

    void Restart()
    {
        game.ResetGame();
        status = QVLoc.T("dev.statusRestarted");
    }

    void ExportJson()
    {
        // A snapshot: later changes to the configuration appear after another export.
        exportText = QVConfig.ToJson();
        App.Copy(exportText);
        Log.Info($"[QVDevPanel] {QVConfigLoader.ActiveFileName} export (copy from console if clipboard blocked):\n{exportText}");
        status = QVLoc.T("dev.statusExported");
    }

    void SwitchLanguage(string lang)
    {
        QVLoc.SetLanguage(lang);
        QVProgressStore.SaveLanguage(lang);
        // The language changes at once, and the strings are then loaded again. If such a load is
        // still running, a second switch does not start another.
        if (language is not { Done: false }) language = Run(QVStringsLoader.LoadAsync(cacheBust: true));
    }

    void ReloadConfig()
    {
        // A press during a reload is ignored, so two runs cannot overlap and overwrite each
        // other's status.
        if (!Reloading) reload = Run(Reload());
    }

    IEnumerator Reload()
    {
        yield return QVConfigLoader.LoadAsync(cacheBust: true);
        // Loaded even if the numbers were rejected, so corrected texts arrive regardless.
        yield return QVStringsLoader.LoadAsync(cacheBust: true);
        // Levels are tried only after accepted numbers, and only where a QVFlow sits on the same
        // node.
        if (QVConfigLoader.LastApplied && Node.Get<QVFlow>() != null) QVConfigLoader.TryLevels();
        // The swap into the running battle is attempted only when the numbers were applied. If it
        // returns false, the status text is the one for a restart.
        status = !QVConfigLoader.LastApplied ? $"<b>REJECTED — {QVConfigLoader.LastStatus}</b>"
            : QVLoc.T(game.TryHotSwapConfig() ? "dev.statusReloaded" : "dev.statusReloadedRestart");
    }
}
