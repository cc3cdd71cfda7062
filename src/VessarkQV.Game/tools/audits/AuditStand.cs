namespace VessarkQV.Game;

/// <summary>A tower below a road, near the middle of the board, and enemies on that road, to film effects with.</summary>
sealed class AuditStand
{
    /// <summary>More than any tower can take during a recording.</summary>
    const double FilmHitPoints = 1e7;
    const int Plenty = 100000;

    readonly QVSim sim;

    AuditStand(QVSim sim, int x, int y)
    {
        this.sim = sim;
        X = x;
        Y = y;
    }

    public int X { get; }
    public int Y { get; }

    /// <summary>Builds it. Null, with the reason: this board, or these numbers, have no place for it.</summary>
    /// <param name="towerId">Empty: an arrow tower.</param>
    public static AuditStand? Build(QVSim sim, string towerId, out string why)
    {
        int tower = towerId == "" ? Math.Max(0, QVValidate.FindTower(sim.Cfg, "arrow")) : QVValidate.FindTower(sim.Cfg, towerId);
        why = $"no tower with id '{towerId}' in this config";
        if (tower < 0) return null;
        why = "no buildable cell with road above it";
        if (!TryFind(sim, out int x, out int y)) return null;
        why = $"could not build at ({x},{y})";
        sim.DevGiveGold(Plenty);
        return sim.Build(tower, x, y) ? new(sim, x, y) : null;
    }

    /// <summary>The buildable cell below two cells of road that is nearest to the middle.</summary>
    public static bool TryFind(QVSim sim, out int bestX, out int bestY)
    {
        bestX = -1;
        bestY = -1;
        int cols = sim.Cfg.gridCols, rows = sim.Cfg.gridRows;
        double best = double.MaxValue;
        for (int y = 2; y < rows; y++)
            for (int x = 0; x < cols; x++)
            {
                if (!sim.CanBuildAt(x, y) || !sim.IsPathCell(x, y - 1) || !sim.IsPathCell(x, y - 2)) continue;
                double score = Math.Abs(y - (rows - 1) / 2.0) + 2 * Math.Abs(x - (cols - 1) / 2.0);
                if (score < best)
                {
                    best = score;
                    bestX = x;
                    bestY = y;
                }
            }
        return bestX >= 0;
    }

    /// <summary>Puts a soldier that cannot die this many rows above the tower's middle. Null: the entrance is taken.</summary>
    public QVEnemy? PutBody(double above)
    {
        int kind = Math.Max(0, QVValidate.FindEnemy(sim.Cfg, "grunt"));
        if (!sim.TrySpawnAtEntrance(kind, 1, null)) return null;
        QVEnemy body = sim.Enemies[^1];
        body.hp = FilmHitPoints;
        body.maxHp = FilmHitPoints;
        body.posX = X + 0.5;
        body.posY = Y + 0.5 - above;
        body.offX = 0;
        body.offY = 0;
        return body;
    }

    /// <summary>How far along the road this place is; NaN: it is not on the road.</summary>
    public double ProgressAt(double x, double y)
    {
        if (sim.IsFlowNav) return sim.ProgressAt(x, y);
        const int samples = 4096;
        double progress = double.NaN, nearest = 0.25;
        for (int i = 0; i <= samples; i++)
        {
            double dist = sim.PathLength * i / samples;
            sim.PointOnPath(dist, out double px, out double py);
            double away = (px - x) * (px - x) + (py - y) * (py - y);
            if (away < nearest || (away == nearest && double.IsNaN(progress)))
            {
                progress = dist;
                nearest = away;
            }
        }
        return progress;
    }
}

/// <summary>Keeps these enemies in their places, whatever hits them, and removes all others.</summary>
sealed class PinnedBodies(QVGame game, AuditStand stand, IReadOnlyList<QVEnemy> bodies) : Component
{
    readonly (int Id, double X, double Y, double Dist)[] held =
        [.. bodies.Select(body => (body.spawnId, body.posX, body.posY, stand.ProgressAt(body.posX, body.posY)))];

    protected override void LateFrame()
    {
        foreach (QVEnemy enemy in game.Sim.Enemies)
        {
            int place = Array.FindIndex(held, body => body.Id == enemy.spawnId);
            enemy.alive &= place >= 0;
            if (place < 0) continue;
            (_, enemy.posX, enemy.posY, enemy.dist) = held[place];
            enemy.velX = enemy.velY = enemy.lat = enemy.spd = enemy.latVel = enemy.offX = enemy.offY = 0;
        }
    }
}
