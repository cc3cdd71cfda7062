namespace VessarkObrent.Game;

/// <summary>Short texts over the board: gold that comes, gold that goes, and damage. They rise from where it happens.</summary>
sealed class CityFloaters
{
    const float Seconds = 1.3f;
    static readonly Color rim = new(0.04f, 0.03f, 0.10f, 0.94f);

    readonly record struct Floater(CityText Text, Vector3 World, float Rise);

    readonly ObrentGame game;
    readonly Panel panel;
    readonly Func<bool> quiet;
    readonly Flock<Floater> floaters;
    readonly Interval production = new(1), waste = new(1.2f);

    /// <summary>Filled in the middle of the city's steps, and shown in the next frame.</summary>
    readonly List<(string Text, Color Color)> pendingFloatMsgs = [];

    /// <summary>The city's time when blows were last shown: a frame without a step must not show them again.</summary>
    readonly Written<double> shownHits = new();

    /// <summary>Gold that found no room in the treasury since the last floater said so.</summary>
    int wasteAccum;

    /// <param name="quiet">True while a window asks for the player's attention: then gold comes in silently.</param>
    public CityFloaters(ObrentGame game, Panel panel, Func<bool> quiet)
    {
        (this.game, this.panel, this.quiet) = (game, panel, quiet);
        floaters = new(Seconds, Follow, floater => floater.Text.Destroy());
    }

    /// <summary>To be called for every new city.</summary>
    public void Attach(Sim2 sim)
    {
        sim.PlunderLost += gold => pendingFloatMsgs.Add((ObrentLoc.F("plunder.lost", gold), CityInk.TxtRed));
        sim.PlunderSaved += gold => pendingFloatMsgs.Add((ObrentLoc.F("plunder.saved", gold), CityInk.TxtGold));
        sim.GoldOverflow += gold => wasteAccum += gold;
        wasteAccum = 0;
        production.Restart();
        waste.Restart();
    }

    /// <summary>The amount of a wave's reward, whose coins fly at the same time.</summary>
    public void Rewarded(int gold) => pendingFloatMsgs.Add(($"+{gold}", CityInk.TxtGold));

    public void OnFarmTapped(int gold, int x, int y)
    {
        if (gold > 0 && !quiet()) Gained(gold, x, y);
    }

    public void Gained(int gold, int x, int y) =>
        AddFloater($"+{gold}", CityInk.TxtGold, game.WorldFromCellCenter(x, y) + new Vector3(0, 0.3f, 0), 1);

    public void TickFloaters(float dt)
    {
        SpawnDamageFloaters(game.Sim);
        DrainPendingFloatMsgs();
        if (production.Due(dt) && !quiet() && game.Sim.Gold < game.Sim.TotalCap()) FlushProductionFloaters(game.Sim);
        if (waste.Due(dt)) FlushWasteFloater();
        floaters.Tick(dt);
    }

    void SpawnDamageFloaters(Sim2 sim)
    {
        if (!shownHits.Changes(sim.Time)) return;
        foreach (BuildingHit2 hit in sim.BuildingHitsThisTick)
            AddFloater($"-{(int)hit.damage}", CityInk.TxtRed, Over(hit.building, 0, 0.3f), 0.8f);
    }

    void DrainPendingFloatMsgs()
    {
        foreach ((string text, Color color) in pendingFloatMsgs) AddFloater(text, color, Over(game.Sim.FindSenate(), 0, 1.2f), 1.1f);
        pendingFloatMsgs.Clear();
    }

    void FlushProductionFloaters(Sim2 sim)
    {
        if (sim.FindSenate() is { } senate) ShowIncome(sim.EngineBaseRatePerSec(), CityInk.TxtGold, Over(senate, 0.7f, 0.7f), 0.9f);
        foreach (Building2 building in sim.Buildings)
            ShowIncome(sim.YieldPerSec(building), CityInk.TxtFarm, Over(building, 0.3f, 0.35f), 0.7f);
    }

    void ShowIncome(double rate, Color color, Vector3 place, float rise)
    {
        int gold = (int)Math.Round(rate);
        if (gold > 0) AddFloater($"+{gold}", color, place, rise);
    }

    void FlushWasteFloater()
    {
        if (wasteAccum > 0 && !quiet())
            AddFloater(ObrentLoc.F("ui.wasted", wasteAccum), CityInk.TxtRed, Over(game.Sim.FindSenate(), -0.7f, 0.7f), 0.9f);
        wasteAccum = 0;
    }

    /// <summary>Above the middle of a building; without one, the world's origin.</summary>
    Vector3 Over(Building2? building, float right, float up) =>
        building == null ? default : game.WorldFromGrid(building.CenterX, building.CenterY) + new Vector3(right, up, 0);

    /// <param name="rise">Cells a second.</param>
    void AddFloater(string message, Color color, Vector3 world, float rise)
    {
        CityText text = new("Floater", new TextSize(24, 24), color)
        {
            Pin = Pin.Spot(0, 1, 320, 56),
            Text = message,
            Style = { Outline = 3.6f, OutlineColor = rim },
        };
        panel.Root.Add(text);
        floaters.Add(new Floater(text, world, rise));
    }

    void Follow(Floater floater, float age)
    {
        floater.Text.Style.Move = panel.FromWorld(floater.World + new Vector3(0, age * floater.Rise, 0));
        floater.Text.Style.Opacity = Math.Clamp(1.6f - 1.2f * age, 0, 1);
    }
}
