namespace VessarkQV.Game;

/// <summary>Gates and landings, where enemies come from, and the building that they attack.</summary>
sealed class Endpoints
{
    /// <summary>In cells. A gate stands outside, where the road comes from.</summary>
    const float GateWidth = 0.82f, GateDistance = 0.72f;

    /// <summary>In cells, of the painted anchor and of the plain mark that stands for it.</summary>
    const float AnchorWidth = 0.72f, MarkWidth = 0.92f;

    /// <summary>Depth that puts a landing behind all that stands in its row.</summary>
    const float LandingDepth = 0.01f;

    static readonly Color
        plainGate = new(0.26f, 0.72f, 0.38f), anchor = new(1, 1, 1, 0.95f), plainLanding = new(0.96f, 0.68f, 0.24f, 0.75f);

    readonly BoardSite site;
    readonly BoardWishes wishes;
    readonly SpriteRow gates, landings;

    public readonly GoalBuilding Goal;

    public Endpoints(BoardSite site, Torches torches, BoardWishes wishes)
    {
        this.site = site;
        this.wishes = wishes;
        Goal = new GoalBuilding(site, torches);
        gates = new SpriteRow(site, "SpawnGate", QVSpriteMap.SpawnGateSprite, BoardOrder.Standing,
            QVSpriteMap.HasSpawnGateArt ? Color.White : plainGate);
        landings = new SpriteRow(site, "LandingMark", QVSpriteMap.LandingAnchor ?? QVSpriteMap.Solid, BoardOrder.Standing,
            QVSpriteMap.HasLandingAnchor ? anchor : plainLanding);
        Place();
    }

    /// <summary>Shows everything where the battle has it now.</summary>
    public void Place()
    {
        Goal.Place();
        // Gates without a picture would puzzle players: only the map editor shows them.
        if (QVSpriteMap.HasSpawnGateArt || wishes.EndpointMarkersForced)
            foreach ((int x, int y) in site.Sim.SpawnCells) PlaceGate(gates.Next(), x, y);
        gates.HideRest();
        foreach ((int x, int y) in site.Sim.LandingCells) PlaceLanding(landings.Next(), x, y);
        landings.HideRest();
    }

    public void Tick(float battleDt) => Goal.Tick(battleDt);

    void PlaceGate(SpriteView gate, int x, int y)
    {
        Vector2 at = new Vector2(x + 0.5f, y + 0.5f) + GateDistance * Outward(x, y);
        gate.Node.Position = BoardSite.Standing(site.Game.WorldFromGrid(at.X, at.Y));
        gate.Node.Scale = new Vector2(QVSpriteMap.ScaleForWorldWidth(gate.Sprite, GateWidth));
    }

    void PlaceLanding(SpriteView landing, int x, int y)
    {
        landing.Node.Position = BoardSite.Standing(site.Game.WorldFromCellCenter(x, y)) + new Vector3(0, 0, LandingDepth);
        landing.Node.Scale = QVSpriteMap.HasLandingAnchor
            ? new Vector2(QVSpriteMap.ScaleForWorldWidth(landing.Sprite, AnchorWidth))
            : new Vector2(MarkWidth, MarkWidth * site.CellRatio);
    }

    /// <summary>Away from the road, on the grid; without a road toward the nearest edge.</summary>
    Vector2 Outward(int x, int y)
    {
        Vector2 away = new(Road(x - 1, y) - Road(x + 1, y), Road(x, y - 1) - Road(x, y + 1));
        if (away != Vector2.Zero) return Vector2.Normalize(away);
        int right = site.Sim.Cfg.gridCols - 1 - x, below = site.Sim.Cfg.gridRows - 1 - y;
        int nearest = Math.Min(Math.Min(x, right), Math.Min(y, below));
        if (x == nearest) return -Vector2.UnitX;
        if (right == nearest) return Vector2.UnitX;
        return y == nearest ? -Vector2.UnitY : Vector2.UnitY;
    }

    int Road(int x, int y) => site.Sim.IsPathCell(x, y) ? 1 : 0;
}
