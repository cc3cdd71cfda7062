/*
 * Looks over a battle's board and words each oddity as a sentence, with a flag for those that
 * would stop a battle. Gap and DeadEnd both read the lazy iterator Oddities and stop at their
 * first hit, so the order of its checks decides which message is shown: entrances, road, towers,
 * then the sea. With no hit, the default tuple carries a null What.
 */
namespace VessarkQV.Core;

/// <summary>What is odd about a board's ways. No other rule asks, since a board is drawn stroke by stroke.</summary>
public static class QVMapWays
{
    /// <summary>What the map's author will want to change, even where it can be played; null: nothing.</summary>
    public static string? Gap(QVSim sim) => Oddities(sim).FirstOrDefault().What;

    /// <summary>Where enemies would stop for good: such a battle never ends. Null: nowhere.</summary>
    public static string? DeadEnd(QVSim sim) => Oddities(sim).FirstOrDefault(odd => odd.Stops).What;

    static IEnumerable<(string What, bool Stops)> Oddities(QVSim sim)
    {
        int entrance = 0;
        // The count must keep step with SpawnCells, because WavesComeFrom is asked by number. A
        // halt at an entrance without waves still shows in Gap, but DeadEnd passes over it.
        foreach ((int x, int y) in sim.SpawnCells)
        {
            if (Halt(x, y, ships: false) is { } halt) yield return (halt, sim.WavesComeFrom(entrance));
            if (CellSides.Joined(x, y, sim.Cfg.gridCols, sim.Cfg.gridRows, sim.IsGoalCell) != Sides.None)
                yield return ($"no room for a road between the entrance at ({x},{y}) and the exit", false);
            entrance++;
        }

        for (int y = 0; y < sim.Cfg.gridRows; y++)
            for (int x = 0; x < sim.Cfg.gridCols; x++)
                if (sim.IsWalkSurface(x, y) && InTheWay(sim, x, y) is { } what)
                    yield return ($"the road runs through {what} at ({x},{y})", false);
        foreach (QVTower tower in sim.Towers)
            if (sim.GroundBlockAt(tower.cellX, tower.cellY, tower.defIndex) != QVBuildBlock.None)
                yield return ($"players could not build the {sim.Cfg.towers[tower.defIndex].id} at ({tower.cellX},{tower.cellY})", false);

        if (!sim.HasSeaRoute)
        {
            if (sim.LandingCount > 0 || sim.SeaSpawnCells.Any()) yield return ("ships need an entrance and a landing point", false);
            yield break;
        }

        // The sea way has two legs: ships to a landing point, then enemies on foot from there to
        // the exit. A halt on either is a dead end only when ships come.
        foreach ((int x, int y) in sim.SeaSpawnCells)
            if (Halt(x, y, ships: true) is { } halt) yield return (halt, sim.ShipsCome);
        foreach ((int x, int y) in sim.LandingCells)
            if (Halt(x, y, ships: false) is { } halt) yield return (halt, sim.ShipsCome);

        string? Halt(int x, int y, bool ships)
        {
            // A null from HaltOf does not match the pattern, so a way that goes through yields no
            // message.
            if (sim.HaltOf(x, y, ships) is not var (haltX, haltY)) return null;
            (string who, string goal) = ships ? ("ships", "a landing point") : ("enemies", "the exit");
            return $"{who} from ({x},{y}) find no way to {goal} and stop at ({haltX},{haltY})";
        }
    }

    /// <summary>
    /// Water under a bridge falls to the last case and is not reported.
    /// </summary>
    static string? InTheWay(QVSim sim, int x, int y) => sim.SurfaceBlockAt(x, y) switch
    {
        QVBuildBlock.Water when !sim.IsBridgeCell(x, y) => "water",
        QVBuildBlock.Wall => "a wall",
        QVBuildBlock.Tree => "a tree",
        QVBuildBlock.Obstacle => "a rock or a trellis",
        _ => null,
    };
}
