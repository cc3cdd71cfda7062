namespace VessarkQV.Core;

/// <summary>Where to build: weapons where they see much road, houses where they would see none.</summary>
public sealed partial class QVAutoPilot
{
    /// <summary>Road up to this many cells away counts for a place, the nearer the more.</summary>
    const double Sight = 2.5;

    /// <summary>
    /// The best cells beside the road, or the worst of the board. At first they lie at least <paramref name="minSeparation"/> columns or
    /// rows apart, then closer until there are enough.
    /// </summary>
    public static List<(int X, int Y)> PickCells(int cols, int rows, Func<int, int, bool> isBuildable, Func<int, int, bool> isRoad,
        int towerCount, bool worstCells, int minSeparation)
    {
        List<(double Road, int X, int Y)> candidates = ByRoad(cols, rows, isBuildable, isRoad, worstCells);
        List<(int X, int Y)> picked = [];
        for (int separation = Math.Max(minSeparation, 1); separation > 0; separation--)
            foreach ((double road, int x, int y) in candidates)
            {
                if (picked.Count >= towerCount) return picked;
                if (road <= 0 && !worstCells) break;
                if (picked.TrueForAll(other => Math.Max(Math.Abs(other.X - x), Math.Abs(other.Y - y)) >= separation)) picked.Add((x, y));
            }
        return picked;
    }

    /// <summary>The top left cells of squares that do not overlap, far from the road.</summary>
    public static List<(int X, int Y)> PickHouseCells(int cols, int rows, Func<int, int, bool> isBuildable, Func<int, int, bool> isRoad,
        int count, IReadOnlyList<(int X, int Y)>? taken, int footprint)
    {
        int side = Math.Max(footprint, 1);
        List<(int X, int Y)> houses = [];
        foreach ((_, int x, int y) in ByRoad(cols, rows, isBuildable, isRoad, worstFirst: true))
        {
            if (houses.Count >= count) break;
            if (x + side <= cols && y + side <= rows && IsFree(x, y)) houses.Add((x, y));
        }
        return houses;

        bool IsFree(int left, int top)
        {
            for (int y = top; y < top + side; y++)
                for (int x = left; x < left + side; x++)
                    if (!isBuildable(x, y) || Covers(houses, side, x, y) || taken != null && taken.Contains((x, y))) return false;
            return true;
        }
    }

    static bool Covers(List<(int X, int Y)> houses, int side, int x, int y) =>
        houses.Exists(house => x >= house.X && x < house.X + side && y >= house.Y && y < house.Y + side);

    /// <summary>All buildable cells, sorted by how much road is near. Equal ones stay in reading order.</summary>
    static List<(double Road, int X, int Y)> ByRoad(
        int cols, int rows, Func<int, int, bool> isBuildable, Func<int, int, bool> isRoad, bool worstFirst)
    {
        ArgumentNullException.ThrowIfNull(isBuildable);
        ArgumentNullException.ThrowIfNull(isRoad);
        List<(double Road, int X, int Y)> cells = [];
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < cols; x++)
                if (isBuildable(x, y)) cells.Add((RoadAround(x, y), x, y));
        return [.. worstFirst ? cells.OrderBy(cell => cell.Road) : cells.OrderByDescending(cell => cell.Road)];

        double RoadAround(int x, int y)
        {
            const int Reach = (int)Sight;
            double sum = 0;
            for (int ry = Math.Max(y - Reach, 0); ry <= Math.Min(y + Reach, rows - 1); ry++)
                for (int rx = Math.Max(x - Reach, 0); rx <= Math.Min(x + Reach, cols - 1); rx++)
                    if (isRoad(rx, ry)) sum += Math.Max(Sight - Math.Sqrt((rx - x) * (rx - x) + (ry - y) * (ry - y)), 0);
            return sum;
        }
    }
}
