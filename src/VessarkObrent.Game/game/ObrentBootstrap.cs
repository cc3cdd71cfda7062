/*
 * Brings the game up in one routine: Start runs Boot, which sets the language, waits for the data
 * files one after another and only then builds the game. OpenCity picks a staged, a restored or a
 * fresh city from the numbers that the loads left in ObrentConfig. AddComponents then puts the
 * game, its log, the board and the HUD on this node, and Boot saves once and reports. The loads
 * must come first because a city takes its numbers when it is created.
 */
using System.Collections;

namespace VessarkObrent.Game;

/// <summary>Starts the city defence game: language, data files, the saved city or a new one, then every component in its order.</summary>
public sealed class ObrentBootstrap : Component
{
    static readonly Color parchment = new(0.957f, 0.906f, 0.784f);

    /// <summary>
    /// Tried in this order: the first that loads is used, and Font.Default if none does.
    /// </summary>
    static readonly string[] fonts = ["Fonts/ObrentFont", "Fonts/Gorvath", "Fonts/NotoSansSC-subset"];

    /// <summary>The font of all texts.</summary>
    internal static Font Font => fonts.Select(Assets.Load<Font>).FirstOrDefault(font => font != null) ?? Font.Default;

    protected override void Start() => Run(Boot());

    IEnumerator Boot()
    {
        string url = App.PageUrl;
        // Must precede the strings load, which picks its file by ObrentLoc.Lang.
        ObrentLoc.SetLanguage(ObrentLoc.PickLanguage(url, App.Language));
        ObrentLoc.GlyphCoverageCheck = Font.HasAll;

        yield return ObrentConfigLoader.LoadAsync(cacheBust: true);
        yield return ObrentStringsLoader.LoadAsync(cacheBust: true);
        yield return ObrentLayoutB.LoadAsync(cacheBust: true);
        yield return KitArt.LoadKitAsync();

        Scene.Camera.Clear = ObrentLayoutB.Active ? ObrentLayoutB.WorldBg : parchment;
        (ObrentGame game, string save) = OpenCity(ObrentUrl.Variant(url) != "off");
        ObrentAnalytics analytics = AddComponents(game, url);
        // Must follow AddComponents, where the HUD shows the boot harvest: SaveNow moves
        // HarvestAnchorMs up to now, less what is held, so an earlier call would wipe out the
        // absence.
        game.SaveNow();
        if (StagedCity.IsRequested) StagedCity.Play(game);
        Log.Info($"[ObrentBootstrap] up — config: {ObrentConfig.Source}; loader: {ObrentConfigLoader.LastStatus}; save: {save}; "
            + $"pid: {analytics.Pid}; variant: {analytics.Variant}; layoutB: {ObrentLayoutB.LastStatus}");
        Captures.Begin(this, "[ObrentBootstrap] ");
    }

    /// <param name="lasting">The page address lets damage outlast its segment, if the numbers want that.</param>
    static (ObrentGame Game, string Save) OpenCity(bool lasting)
    {
        // A staged city goes before the player's own. Its anchor of long.MaxValue makes
        // MsSinceHarvest 0, so no absence is counted.
        ObrentConfigData numbers = ObrentConfig.Data;
        lasting &= numbers.persistDamage;
        if (StagedCity.IsRequested && StagedCity.Found(numbers, lasting) is { } staged)
            return (new ObrentGame(staged, harvestAnchorMs: long.MaxValue, firstOpenDone: true, isSaved: false), "staged");

        string? text = ObrentSaveIO.LoadRaw();
        if (ObrentSave.FromJson(text) is { } saved && ObrentSave.IsPlayable(saved, numbers)
            && Sim2.FromSave(numbers, saved, numbers.synergyEnabled, lasting) is { } restored)
            return (new ObrentGame(restored, saved.lastSeenMs, saved.firstOpenDone), "restored");

        // No text means a first start and needs no warning. Unusable text is set aside here
        // because Boot's SaveNow soon writes the fresh city under the same key.
        if (text != null) Log.Warn($"[ObrentBootstrap] the saved city cannot be used; its text is kept as {ObrentSaveIO.SetAside(text)}");
        Sim2 city = new(numbers, numbers.synergyEnabled, lasting, 0);
        city.AddInitialCity();
        return (new ObrentGame(city, ObrentSaveIO.NowMs, firstOpenDone: false), "fresh");
    }

    ObrentAnalytics AddComponents(ObrentGame game, string url)
    {
        Node.Add(game);
        bool forDevelopers = ObrentDevPanel.IsRequested(url, App.Args);
        game.WaitsForCollect = !forDevelopers;
        // The wave is read through game.Sim at each event, so it stays right after a reset;
        // between waves the coming one is logged.
        ObrentAnalytics analytics = Node.Add(new ObrentAnalytics(url, ObrentConfig.Data.heartbeatSeconds,
            () => game.Sim.WaveActive ? game.Sim.CurrentWave : game.Sim.NextWave, forDevelopers));
        analytics.Track("session_start", 0);
        Node.Add(new ObrentBoardView(game));
        ObrentUI hud = Node.Add(new ObrentUI(game, analytics));
        if (forDevelopers) Node.Add(new ObrentDevPanel(game, analytics));
        hud.ShowBootHarvest();
        return analytics;
    }
}
