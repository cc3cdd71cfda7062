namespace VessarkObrent.Game;

/// <summary>A view for each building, standing or in ruins.</summary>
sealed class BuildingViews(CityBoard board, BoardLook look)
{
    readonly Mirror<Building2, BuildingView> views = new(view => view.Leave());

    const float JoySecondsPerCell = 0.09f;

    /// <summary>False in the first frame: buildings that are there by then do not drop onto the board, as later ones do.</summary>
    bool begun;

    public void Tick(float dt)
    {
        foreach (Building2 building in board.City.Buildings)
            (views.Find(building) ?? views.Add(building, new BuildingView(board, look, building, isNew: begun))).Tick(dt);
        views.Sweep();
        begun = true;
    }

    /// <summary>They hop for joy, the senate first and the outskirts last.</summary>
    public void Celebrate(int hops)
    {
        if (board.City.FindSenate() is not { } senate) return;
        Vector3 middle = board.CenterOf(senate);
        foreach (Building2 building in board.City.Buildings)
            views.Find(building)?.Celebrate(hops, after: Vector3.Distance(board.CenterOf(building), middle) * JoySecondsPerCell);
    }
}

sealed class BuildingView
{
    const int MostPips = 3;

    /// <summary>From one pip to the next, and their height above the lower edge, in cells.</summary>
    const float PipStep = 0.19f, PipHeight = 0.16f;

    /// <summary>Size of the dust where a building was sold, as a share of that where one falls.</summary>
    const float SoldDust = 0.8f;

    /// <summary>The share by which a new pip is larger at first.</summary>
    const float PipPop = 1.6f;

    const float SecondsBetweenHops = 0.6f;

    /// <summary>Tints the dust under a building that was improved.</summary>
    static readonly Color gilded = new(1, 0.9f, 0.5f);

    readonly CityBoard board;
    readonly BoardLook look;
    readonly Building2 building;
    readonly SpriteView body;
    readonly HealthBar bar;

    /// <summary>None where a building has no levels.</summary>
    readonly SpriteView[] pips = [];
    readonly Written<(bool Ruined, int Level)> worn = new();
    readonly Blow blow = new();
    readonly Jolt jolt = new();
    readonly Vector3 place;
    readonly Vector2 pipScale;
    Color color;
    Vector2 bodyScale;

    /// <summary>The level that was shown last; 0: a ruin.</summary>
    int shownLevel;

    /// <summary>How often it still hops for joy, and the seconds until then.</summary>
    int hopsLeft;
    float untilHop;

    public Node Node { get; }

    /// <param name="isNew">It has just been built.</param>
    public BuildingView(CityBoard board, BoardLook look, Building2 building, bool isNew)
    {
        this.board = board;
        this.look = look;
        this.building = building;
        shownLevel = isNew ? 0 : Level;
        place = board.CenterOf(building);
        Node = board.NewNode($"B_{building.kind}_{building.cellX}_{building.cellY}");
        Node.Position = place;
        if (look.BuildingEdge(building) is { } edge) board.Place("BodyOutline", edge, BoardOrder.BuildingEdges, parent: Node);
        body = board.Place("Body", look.Building(building), BoardOrder.Buildings, parent: Node);
        bar = new HealthBar(board, look, Node, building.h / 2f + 0.08f, look.BarFillDamaged, BoardOrder.BuildingBars) { Shown = false };
        if (!building.IsTower && !building.IsWarehouse) return;
        pipScale = look.LevelPip.Scale;
        pips = new SpriteView[MostPips];
        float up = PipHeight - building.h / 2f;
        for (int i = 0; i < MostPips; i++)
            pips[i] = board.Place("Pip" + i, look.LevelPip, BoardOrder.Pips, (i - 1) * PipStep * building.w, up, Node);
    }

    /// <summary>0: it lies in ruins. The senate's level is the city's.</summary>
    int Level => building.Ruined ? 0 : building.kind == BKind.Senate ? board.City.SenateLevel : building.level;

    public void Tick(float dt)
    {
        if (worn.Changes((building.Ruined, Level))) Dress();
        if (hopsLeft > 0 && (untilHop -= dt) <= 0) HopForJoy();
        if (!jolt.IsOver) Move(dt);
        blow.Tick(building.hp, dt);
        body.Color = blow.Tint(color);
        body.Node.Position = new Vector3(blow.Shake, (blow.Height - 1) * building.h / 2, 0);
        body.Node.Scale = new Vector2(bodyScale.X, bodyScale.Y * blow.Height);

        bar.Shown = building.Damaged;
        if (building.Damaged) bar.Show(HealthBar.Share(building.hp, building.maxHp));
    }

    /// <param name="after">Seconds.</param>
    public void Celebrate(int hops, float after)
    {
        hopsLeft = hops;
        untilHop = after;
    }

    void HopForJoy()
    {
        hopsLeft--;
        untilHop += SecondsBetweenHops;
        if (!building.Ruined) jolt.Hop();
    }

    /// <summary>It was sold.</summary>
    public void Leave()
    {
        board.Dust.Rise(place, building.w * SoldDust);
        Node.Destroy();
    }

    void Dress()
    {
        CityBoard.Dress(body, look.Building(building));
        color = body.Color;
        bodyScale = body.Node.Scale;
        for (int i = 0; i < pips.Length; i++)
        {
            pips[i].Node.Active = i < Level;
            pips[i].Node.Scale = pipScale;
        }

        if (Level == 0 && shownLevel > 0) board.Dust.Rise(place, building.w);
        else if (Level > 0 && shownLevel == 0) jolt.Drop();
        else if (Level > shownLevel) jolt.Hop();
        shownLevel = Level;
    }

    void Move(float dt)
    {
        if (jolt.Tick(dt)) board.Dust.Settle(place - new Vector3(0, 0.3f * building.h, 0), building.w, jolt.IsHop ? gilded : Color.White);
        if (jolt.IsHop && building.level <= pips.Length) pips[building.level - 1].Node.Scale = pipScale * (1 + PipPop * (1 - jolt.Way));
        Vector2 scale = jolt.Scale;
        Node.Scale = scale;
        // The foot stays where it is.
        Node.Position = place + new Vector3(0, jolt.Height + (scale.Y - 1) * building.h / 2, 0);
    }
}
