namespace VessarkQV.Game;

/// <summary>
/// Stages a ship on the sea lane for a recording: "-captureTransport row" lets it row and pauses the wave for a second, "sink" builds a
/// cannon beside it and follows the real shot, the hit and the sinking. Needs a level with a sea lane.
/// </summary>
sealed class QVTransportCaptureAudit : Component
{
    const float CannonAt = 3, HoldUntil = 4, LatestEnd = 10;

    /// <summary>Hit points that one cannonball takes, even through armour.</summary>
    const double OneHit = 10;

    readonly QVGame game;
    readonly QVEnemy ship;
    readonly bool sinks;
    readonly (int Tower, int X, int Y) cannon;
    float elapsed;
    int step;

    QVTransportCaptureAudit(QVGame game, QVEnemy ship, bool sinks, (int Tower, int X, int Y) cannon)
    {
        this.game = game;
        this.ship = ship;
        this.sinks = sinks;
        this.cannon = cannon;
    }

    /// <summary>Null: not requested. If the option is given twice, the last one counts.</summary>
    public static string? RequestedMode(IReadOnlyList<string> args)
    {
        string? mode = null;
        for (int i = 0; i + 1 < args.Count; i++)
            if (args[i] == "-captureTransport") mode = args[i + 1];
        return mode is "row" or "sink" ? mode : null;
    }

    /// <summary>Throws when this battle cannot show it.</summary>
    public static void Apply(QVGame game, string mode)
    {
        game.LoadLevel(game.LevelIndex, game.Level, game.Endless);
        QVSim sim = game.Sim;
        int tower = QVValidate.FindTower(sim.Cfg, "cannon"), kind = QVValidate.FindEnemy(sim.Cfg, "transport");
        if (tower < 0 || kind < 0 || !sim.HasSeaRoute) throw Failed("Transport capture needs cannon and sea route");
        if (FindSite(sim, tower) is not { } site) throw Failed("No sea / cannon encounter site");
        sim.DevGiveGold(100000);
        sim.StartNextWave();
        if (!sim.TrySpawnAtEntrance(kind, 1, null)) throw Failed("Ship spawn failed");

        QVEnemy ship = sim.Enemies[^1];
        ship.posX = site.Sea.X + 0.5;
        ship.posY = site.Sea.Y + 0.5;
        ship.dist = sim.SeaProgressAt(ship.posX, ship.posY);
        ship.spd = mode == "row" ? 0.45 : 0;
        ship.hp = ship.maxHp = OneHit;
        game.Node.Add(new QVTransportCaptureAudit(game, ship, mode == "sink", (tower, site.Cannon.X, site.Cannon.Y)));
        game.PanBy(-1.5f, 0);
        Tell($"mode={mode} ship=({site.Sea.X},{site.Sea.Y}) tower=({site.Cannon.X},{site.Cannon.Y}); "
            + "staged spawn/HP only, real firing/hit/death path");
    }

    /// <summary>A piece of the sea lane near the middle of the picture, and a place in reach of it.</summary>
    static ((int X, int Y) Sea, (int X, int Y) Cannon)? FindSite(QVSim sim, int tower)
    {
        int cols = sim.Cfg.gridCols, rows = sim.Cfg.gridRows;
        double reach = sim.Cfg.towers[tower].range - 0.05, best = double.MaxValue;
        ((int, int), (int, int))? found = null;
        for (int y = 2; y < rows - 2; y++)
            for (int x = 1; x < cols - 1; x++)
            {
                double score = Math.Abs(y - 0.45 * rows) + 0.2 * Math.Abs(x - 0.5 * cols);
                bool sails = sim.IsSeaCell(x, y) && !sim.IsShipGoalCell(x, y) && double.IsFinite(sim.SeaProgressAt(x + 0.5, y + 0.5));
                if (score < best && sails && CannonPlace(x, y) is { } place)
                {
                    best = score;
                    found = ((x, y), place);
                }
            }
        return found;

        (int X, int Y)? CannonPlace(int x, int y)
        {
            for (int cy = 0; cy < rows; cy++)
                for (int cx = 0; cx < cols; cx++)
                {
                    double away = Math.Sqrt((cx - x) * (cx - x) + (cy - y) * (cy - y));
                    if (away >= 1 && away <= reach && sim.CanBuildAt(cx, cy, tower)) return (cx, cy);
                }
            return null;
        }
    }

    static void Tell(string what) => Log.Info("[TransportCapture] " + what);

    protected override void LateFrame()
    {
        elapsed += Clock.Delta;
        foreach (QVEnemy enemy in game.Sim.Enemies) enemy.alive &= enemy == ship;
        if (sinks) FollowSinking();
        else FollowRowing();
    }

    void FollowRowing()
    {
        if (step == 0 && elapsed >= CannonAt) Hold("pause at 3s");
        if (step == 1 && elapsed >= HoldUntil) Hold("resume at 4s");
    }

    void Hold(string what)
    {
        step++;
        game.ToggleWavePause();
        Tell(what);
    }

    /// <summary>Cannon, lethal hit, sinking, gone: each step needs the one before.</summary>
    void FollowSinking()
    {
        const int built = 1, killed = 2, sinking = 3, finished = 4;
        if (step == finished) return;
        if (step == 0 && elapsed >= CannonAt)
        {
            step = built;
            if (!game.Sim.Build(cannon.Tower, cannon.X, cannon.Y)) throw Failure("Capture cannon build failed");
        }
        foreach (QVHit hit in game.HitsThisFrame)
            if (hit.killed && hit.targetSpawnId == ship.spawnId)
            {
                step = killed;
                Tell(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"real projectile lethal hit at {elapsed}"));
            }
        bool seen = Scene.Find<QVTransportSinking>() != null;
        if (seen && step < killed) throw Failure("Death without lethal hit");
        if (seen) step = sinking;
        if (!seen && step == sinking)
        {
            step = finished;
            Tell("PASS one-shot removed after completion");
        }
        if (elapsed > LatestEnd && step != finished) throw Failure("Death capture did not complete");
    }

    /// <summary>Also removes this component, so that each failure is reported once.</summary>
    InvalidOperationException Failure(string what)
    {
        Destroy();
        return Failed(what);
    }

    /// <summary>An unattended recording ends with an error, instead of waiting for ever.</summary>
    static InvalidOperationException Failed(string what)
    {
        if (QVDevCaptureShot.IsRequested) App.Quit(1);
        return new InvalidOperationException(what);
    }
}
