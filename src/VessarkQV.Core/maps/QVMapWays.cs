namespace VessarkQV.Core;

/// <summary>
/// Whether a board's ways lead anywhere. No other rule asks, since a board is drawn stroke by stroke: over a gap in the road enemies walk
/// on for ever, a wall does not stop them, and a ship without a lane never lands.
/// </summary>
public static class QVMapWays
{
    /// <summary>What is missing, for the map's author; null: nothing.</summary>
    public static string? Gap(QVSim sim)
    {
        ArgumentNullException.ThrowIfNull(sim);
        foreach ((int x, int y) in sim.SpawnCells)
        {
            if (!Leads((x, y), sim.IsWalkSurface, sim.IsGoalCell)) return $"no road from the entrance at ({x},{y}) to the exit";
            if (CellSides.Joined(x, y, sim.Cfg.gridCols, sim.Cfg.gridRows, sim.IsGoalCell) != Sides.None)
                return $"no room for a road between the entrance at ({x},{y}) and the exit";
        }

        for (int y = 0; y < sim.Cfg.gridRows; y++)
            for (int x = 0; x < sim.Cfg.gridCols; x++)
                if (sim.IsWalkSurface(x, y) && InTheWay(sim, x, y) is { } what) return $"the road runs through {what} at ({x},{y})";

        foreach ((int x, int y) in sim.SeaSpawnCells)
            if (!Leads((x, y), sim.IsSeaCell, sim.IsShipGoalCell)) return $"no sealane from ({x},{y}) to a landing point";
        return sim.LandingCount > 0 && !sim.SeaSpawnCells.Any() ? "no ship comes in for the landing point" : null;
    }

    static string? InTheWay(QVSim sim, int x, int y) => sim.SurfaceBlockAt(x, y) switch
    {
        QVBuildBlock.Water when !sim.IsBridgeCell(x, y) => "water",
        QVBuildBlock.Wall => "a wall",
        QVBuildBlock.Tree => "a tree",
        QVBuildBlock.Obstacle => "a rock or a trellis",
        _ => null,
    };

    /// <summary>Whether way cells, side by side, connect a cell with an end.</summary>
    static bool Leads((int X, int Y) from, Func<int, int, bool> isWay, Func<int, int, bool> isEnd)
    {
        HashSet<(int, int)> seen = [from];
        Queue<(int, int)> next = new(seen);
        while (next.TryDequeue(out (int X, int Y) cell))
        {
            if (isEnd(cell.X, cell.Y)) return true;
            (int, int)[] beside = [(cell.X + 1, cell.Y), (cell.X - 1, cell.Y), (cell.X, cell.Y + 1), (cell.X, cell.Y - 1)];
            foreach ((int x, int y) in beside)
                if ((isWay(x, y) || isEnd(x, y)) && seen.Add((x, y))) next.Enqueue((x, y));
        }

        return false;
    }
}
