namespace VessarkObrent.Game;

/// <summary>A view for each building, standing or in ruins.</summary>
sealed class BuildingViews(CityBoard board, BoardLook look)
{
    readonly Mirror<Building2, BuildingView> views = new(view => view.Node.Destroy());

    public void Follow(float dt)
    {
        foreach (Building2 building in board.City.Buildings)
            (views.Find(building) ?? views.Add(building, new BuildingView(board, look, building))).Follow(dt);
        views.Sweep();
    }
}

sealed class BuildingView
{
    const int MostPips = 3;

    /// <summary>From one pip to the next, and their height above the lower edge, in cells.</summary>
    const float PipStep = 0.19f, PipHeight = 0.16f;

    readonly CityBoard board;
    readonly BoardLook look;
    readonly Building2 building;
    readonly SpriteView body;
    readonly HealthBar bar;

    /// <summary>None where a building has no levels.</summary>
    readonly SpriteView[] pips = [];
    readonly Written<(bool Ruined, int Level)> worn = new();
    readonly Blow blow = new();
    Color color;
    bool stood;

    public Node Node { get; }

    public BuildingView(CityBoard board, BoardLook look, Building2 building)
    {
        (this.board, this.look, this.building) = (board, look, building);
        Node = board.NewNode($"B_{building.kind}_{building.cellX}_{building.cellY}");
        Node.Position = board.CenterOf(building);
        if (look.BuildingEdge(building) is { } edge) board.Place("BodyOutline", edge, BoardOrder.BuildingEdges, parent: Node);
        body = board.Place("Body", look.Building(building), BoardOrder.Buildings, parent: Node);
        bar = new HealthBar(board, look, Node, building.h / 2f + 0.08f, look.BarFillDamaged, BoardOrder.BuildingBars) { Shown = false };
        if (!building.IsTower && !building.IsWarehouse) return;
        pips = new SpriteView[MostPips];
        for (int i = 0; i < MostPips; i++)
            pips[i] = board.Place("Pip" + i, look.LevelPip, BoardOrder.Pips, (i - 1) * PipStep * building.w, PipHeight - building.h / 2f, Node);
    }

    public void Follow(float dt)
    {
        if (worn.Changes((building.Ruined, building.level))) Dress();
        blow.Follow(building.hp, dt);
        body.Color = blow.Tint(color);
        body.Node.Position = new Vector3(blow.Shake, 0, 0);

        bar.Shown = building.Damaged;
        if (building.Damaged) bar.Show(HealthBar.Share(building.hp, building.maxHp));
    }

    void Dress()
    {
        CityBoard.Dress(body, look.Building(building));
        color = body.Color;
        for (int i = 0; i < pips.Length; i++) pips[i].Node.Active = building.Alive && i < building.level;
        if (stood && building.Ruined) board.Dust.Rise(Node.Position, building.w);
        stood = building.Alive;
    }
}
