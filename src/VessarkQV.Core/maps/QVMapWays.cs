namespace VessarkQV.Core;

/// <summary>
/// Whether a board's ways lead anywhere. No other rule asks: over a gap in the road enemies walk on for ever, and a ship without a lane
/// never lands.
/// </summary>
public static class QVMapWays
{
    /// <summary>What is missing, for the map's author; null: nothing.</summary>
    public static string? Gap(QVSim sim)
    {
        ArgumentNullException.ThrowIfNull(sim);
        foreach ((int x, int y) in sim.SpawnCells)
            if (!Leads((x, y), sim.IsWalkSurface, sim.IsGoalCell)) return $"NO ROAD FROM THE ENTRANCE AT ({x},{y}) TO THE EXIT";
        foreach ((int x, int y) in sim.SeaSpawnCells)
            if (!Leads((x, y), sim.IsSeaCell, sim.IsShipGoalCell)) return $"NO SEALANE FROM ({x},{y}) TO A LANDING POINT";
        return sim.LandingCount > 0 && !sim.SeaSpawnCells.Any() ? "NO SHIP COMES IN FOR THE LANDING POINT" : null;
    }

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
