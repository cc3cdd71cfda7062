namespace VessarkObrent.Game;

/// <summary>
/// Short texts over the board: gold that comes, gold that goes, and damage. They rise from where it happens, and none covers another.
/// </summary>
sealed class CityFloaters
{
    const float Seconds = 1.3f;

    /// <summary>Units of the panel: from one line to the next, between two texts on a line, and the most by which one makes way.</summary>
    const float LineHeight = 26, Gap = 6, MostAside = 3 * LineHeight;
    static readonly Color rim = new(0.04f, 0.03f, 0.10f, 0.94f);

    /// <param name="place">From the senate: when the board grows, the city moves.</param>
    /// <param name="rise">Cells a second.</param>
    sealed class Floater(CityText text, Vector3 place, float rise)
    {
        public readonly CityText Text = text;
        public readonly float Width = text.Measure(text.Text).X;

        /// <summary>Where it is now, in the panel, and how far below its way.</summary>
        public Vector2 At;
        public float Aside;

        public Vector3 Place(float age) => place + new Vector3(0, age * rise, 0);
    }

    readonly ObrentGame game;
    readonly Panel panel;
    readonly Func<bool> quiet;
    readonly Flock<Floater> floaters;

    /// <summary>Those that have found their place in this frame, oldest first.</summary>
    readonly List<Floater> placed = [];

    /// <summary>Holds the texts, below all that is made later.</summary>
    readonly Element air = new() { Name = "Air", TakesPointer = false, Pin = Pin.Whole() };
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
        this.game = game;
        this.panel = panel;
        this.quiet = quiet;
        floaters = new(Seconds, Follow, floater => floater.Text.Destroy());
        panel.Root.Add(air);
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
        placed.Clear();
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

    /// <inheritdoc cref="Floater"/>
    void AddFloater(string message, Color color, Vector3 world, float rise)
    {
        CityText text = new("Floater", new TextSize(24, 24), color)
        {
            Pin = Pin.Spot(0, 1, 320, 56),
            Text = message,
            Style = { Outline = 3.6f, OutlineColor = rim },
        };
        air.Add(text);
        floaters.Add(new Floater(text, world - Senate, rise));
    }

    Vector3 Senate => Over(game.Sim.FindSenate(), 0, 0);

    void Follow(Floater floater, float age)
    {
        Vector2 way = panel.FromWorld(Senate + floater.Place(age));
        floater.At = way with { Y = way.Y + floater.Aside };
        foreach (Floater older in placed) KeepOff(floater, older);
        floater.Aside = Math.Clamp(floater.At.Y - way.Y, -MostAside, MostAside);
        floater.At = way with { Y = way.Y + floater.Aside };
        placed.Add(floater);
        floater.Text.Style.Move = floater.At;
        floater.Text.Style.Opacity = Math.Clamp(1.6f - 1.2f * age, 0, 1);
    }

    /// <summary>The later one follows below, unless most of it is ahead already.</summary>
    static void KeepOff(Floater floater, Floater older)
    {
        Vector2 apart = floater.At - older.At;
        if (Math.Abs(apart.X) >= (floater.Width + older.Width) / 2 + Gap || Math.Abs(apart.Y) >= LineHeight) return;
        floater.At.Y = older.At.Y + (apart.Y < -LineHeight / 2 ? -LineHeight : LineHeight);
    }
}
