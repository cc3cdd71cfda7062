namespace VessarkQV.Game;

/// <summary>The building that the enemies attack, with its light at night.</summary>
sealed class GoalBuilding
{
    /// <summary>In cells, as many as it covers.</summary>
    const float Width = 3;

    /// <summary>Seconds in which it fades from red to its own colour after an enemy got in.</summary>
    const float WoundSeconds = 0.7f;

    static readonly Color plain = new(0.92f, 0.28f, 0.22f), wound = new(1, 0.3f, 0.22f);

    readonly BoardSite site;
    readonly SpriteView body;
    readonly Node? glow;
    readonly QVGoalBuildingPulse pulse;
    readonly Color tint;
    float woundLeft;

    public GoalBuilding(BoardSite site, Torches torches)
    {
        this.site = site;
        tint = QVSpriteMap.HasGoalBuildingArt ? Color.White : plain;
        body = site.Place("GoalBuilding", QVSpriteMap.GoalBuildingSprite, BoardOrder.Standing, tint);
        glow = torches.Light(Flame.Goal, site.Root, phase: 0);
        pulse = new QVGoalBuildingPulse(site.Sim.LeakedThisWave);
    }

    /// <summary>The map editor can move it.</summary>
    public void Place()
    {
        body.Node.Active = site.Sim.TryGetGoalCell(out int x, out int y);
        // It stands on the lower edge of its cells, as far as the board reaches.
        body.Node.Position = BoardSite.Standing(site.Game.WorldFromGrid(x + 0.5, Math.Min(y + 2, site.Sim.Cfg.gridRows)));
        if (glow != null) glow.Position = site.Game.WorldFromCellCenter(x, y);
    }

    public Vector3 Position => body.Node.Position;

    public void Pulse() => pulse.Replay();

    /// <summary>An enemy got in during this frame.</summary>
    public bool WasEntered { get; private set; }

    public void Tick(float battleDt)
    {
        WasEntered = pulse.Tick(site.Sim.LeakedThisWave, battleDt);
        if (WasEntered) woundLeft = WoundSeconds;
        if (woundLeft > 0)
        {
            woundLeft = Math.Max(woundLeft - battleDt, 0);
            body.Color = Color.Lerp(tint, wound, woundLeft / WoundSeconds);
        }
        body.Node.Scale = new Vector2(QVSpriteMap.ScaleForWorldWidth(body.Sprite, Width) * pulse.Scale);
    }
}
