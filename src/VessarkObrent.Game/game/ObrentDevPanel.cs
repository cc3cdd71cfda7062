/*
 * Fills a developer column with status lines and buttons that act on the running game. The
 * constructor lays out everything once, but texts and actions are functions, so they read the game
 * and the language when they are called. Buttons that change the city report the panel's use
 * through MarkDevUsed, mostly by way of Counted; speed, language and file buttons do not. Language
 * and numbers are fetched by routines, and the outcome of a reload, an export or a reset goes into
 * status, which the last row draws.
 */
using System.Collections;

namespace VessarkObrent.Game;

/// <summary>What the city is doing, and ways to hurry it, to ruin it and to start over.</summary>
public sealed class ObrentDevPanel : DeveloperColumn
{
    readonly ObrentGame game;
    readonly ObrentAnalytics analytics;
    string status = "";
    /// <summary>
    /// Null until first used. A routine that is not Done blocks a second start of the same kind.
    /// </summary>
    Routine? reload, language;
    bool devUsedSent;

    public ObrentDevPanel(ObrentGame game, ObrentAnalytics analytics) : base("<b>OBRENT DEV</b>", ObrentBootstrap.Font)
    {
        this.game = game;
        this.analytics = analytics;
        Line(Kept(() => (City.Phase, Wave: City.WaveActive ? City.CurrentWave : City.NextWave, City.Era, City.SenateLevel),
            now => $"phase {now.Phase} · wave {now.Wave} · era {now.Era} · senL {now.SenateLevel}"));
        Line(Kept(() => (City.Gold, City.SegmentsSurvived, City.Enemies.Count, Walls: City.WallsAlive()),
            now => $"gold {now.Gold} · seg {now.SegmentsSurvived} · enemies {now.Count} · walls {now.Walls}"));
        Line(Kept(() => (City.SenateDown, Worth: City.NetWorth(), Income: City.EngineRatePerSec()),
            now => $"senateDown {now.SenateDown} · net {now.Worth} · income {now.Income:0.0}/s"));
        Gap(4);
        Section(T("dev.giveGold"), Gold("+100", 100), Gold("+500", 500), Gold("+2000", 2000));
        Section(T("dev.wave"),
            (T("dev.startNext"), Counted(() => City.StartNextWave())), (T("dev.skipCurrent"), Counted(() => City.DevSkipWave())));
        Line(Kept(T("dev.destroy"), title => $"<b>{title}</b>"));
        Row(DestroyButtons);
        Button(T("dev.era2"), Counted(() => City.DevUnlockEra2()));
        Gap(4);
        // Both switches change only the running city: ResetRun takes persistDamage and
        // synergyEnabled from ObrentConfig again.
        Section(T("dev.toggles"),
            (Switch("persistDamage", () => City.PersistDamage), Counted(() => City.PersistDamage = !City.PersistDamage)),
            (Switch("synergy", () => City.SynergyEnabled), Counted(FlipSynergy)));
        Button(T("dev.resetSave"), ResetSave);
        // Multiplies the player's own speed: 5 here with a player's speed of 2 runs ten city
        // seconds a second, and 0 stops the city.
        Section(Kept(() => (game.DevSpeed, ObrentLoc.Lang), now => ObrentLoc.F("dev.time", now.DevSpeed.ToString("0.##"))),
            Pace("0", 0), Pace("1", 1), Pace("2", 2), Pace("5", 5), Pace("10", 10));
        Gap(4);
        // The title is part of the value because loaded strings can change it while Lang stays the
        // same.
        Section(Kept(() => (Title: ObrentLoc.T("dev.language"), ObrentLoc.Lang), now => $"{now.Title} · {now.Lang}"),
            (T("dev.langZh"), () => SwitchLanguage(ObrentLoc.ZhCN)), (T("dev.langEn"), () => SwitchLanguage(ObrentLoc.En)));
        Gap(4);
        Line(Kept(() => ObrentConfig.Source, source => $"<b>{ObrentConfigLoader.FileName}</b> · {source}"));
        Button(() => ObrentLoc.T(Reloading ? "dev.reloading" : "dev.reload"), ReloadConfig);
        Button(T("dev.export"), ExportJson);
        Row(ShowStatus);
    }

    /// <summary>
    /// Only the exact value 1 counts in the address; the argument works without one.
    /// </summary>
    public static bool IsRequested(string url, IReadOnlyList<string> args) =>
        ObrentUrl.GetParam(url, "dev") == "1" || args.Contains("-devpanel");

    /// <summary>
    /// Asked of the game each time, since ResetRun replaces Sim and a stored city would be the old
    /// one.
    /// </summary>
    Sim2 City => game.Sim;
    bool Reloading => reload is { Done: false };

    static Func<string> T(string key) => () => ObrentLoc.T(key);

    /// <summary>
    /// Lang belongs to the value because the words for on and off depend on it as well.
    /// </summary>
    static Func<string> Switch(string name, Func<bool> on) =>
        Kept(() => (On: on(), ObrentLoc.Lang), now => $"{name}: {ObrentLoc.T(now.On ? "dev.on" : "dev.off")}");

    void ShowStatus()
    {
        if (status != "") Gui.Label(status);
    }

    // --- What changes the game. The play log says once that this panel was used

    Action Counted(Action action) => () =>
    {
        // Runs before the mark, so the wave logged with dev_used is the one after the action.
        action();
        MarkDevUsed();
    };

    /// <summary>
    /// Sends one event in the panel's life; a reset of the city does not clear the flag.
    /// </summary>
    void MarkDevUsed()
    {
        if (devUsedSent) return;
        devUsedSent = true;
        analytics.Track("dev_used", 0);
    }

    (Func<string>, Action) Gold(string text, int amount) => (() => text, Counted(() => City.GrantGold(amount)));

    void DestroyButtons()
    {
        using (Gui.Row())
        {
            Destroy("senate", City.FindSenate());
            foreach (Building2 building in City.Buildings)
                if (building is { kind: BKind.Farm, Alive: true }) Destroy("farm", building);
            if (game.HasSelection && City.OccupantAlive(game.SelX, game.SelY) is { } selected) Destroy("@sel", selected);
        }
    }

    void Destroy(string text, Building2? building)
    {
        // The button is asked first because that call also draws it: without a senate it still
        // shows, but a press does nothing and is not logged.
        if (!Gui.Button(text) || building == null) return;
        City.DevDestroy(building);
        MarkDevUsed();
    }

    void FlipSynergy()
    {
        City.SynergyEnabled = !City.SynergyEnabled;
        // Must follow the flip, so that it works with the new setting.
        City.RecomputeSynergy();
    }

    void ResetSave()
    {
        // Marked before the reset, so that the event carries the wave of the city that is about to
        // go.
        MarkDevUsed();
        game.ResetRun();
        status = ObrentLoc.T("dev.statusSaveReset");
    }

    (string, Action) Pace(string text, float speed) => (text, () => game.DevSpeed = speed);

    // --- Files

    void SwitchLanguage(string tag)
    {
        ObrentLoc.SetLanguage(tag);
        // Starts a load when there was none or the last is done; the language is set first because
        // the loader chooses its file by it.
        if (language is not { Done: false }) language = Run(ObrentStringsLoader.LoadAsync(cacheBust: true));
    }

    void ReloadConfig()
    {
        if (!Reloading) reload = Run(Reload());
    }

    IEnumerator Reload()
    {
        yield return ObrentConfigLoader.LoadAsync(cacheBust: true);
        yield return ObrentStringsLoader.LoadAsync(cacheBust: true);
        // Read after the strings load, so the message comes from the new texts. REJECTED also
        // covers a file that could not be fetched; the numbers then stay as they were.
        string outcome = ObrentConfigLoader.LastApplied ? ObrentLoc.T("dev.statusReloadedRestart") : "REJECTED";
        status = $"{outcome} — {ObrentConfigLoader.LastStatus}";
    }

    void ExportJson()
    {
        // Takes what ObrentConfig holds now, which after a reload can differ from the numbers the
        // running city began with.
        string json = ObrentConfig.ToJson();
        App.Copy(json);
        Log.Info("[ObrentDevPanel] numbers_obrent.json export:\n" + json);
        status = ObrentLoc.T("dev.statusExported");
    }
}
