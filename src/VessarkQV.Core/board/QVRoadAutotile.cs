namespace VessarkQV.Core;

/// <summary>Which picture of a road lies in a cell: the letters of the sides on which it goes on, "NES" or "EW".</summary>
public static class QVRoadAutotile
{
    public const string Isolated = QVWallAutotile.Isolated;

    /// <summary>
    /// No road ends in the middle of its cell: it runs off the board, into a landing, or straight on to the cell's other side.
    /// </summary>
    public static string Signature(int x, int y, int cols, int rows, Func<int, int, bool> isRoad, Func<int, int, bool>? isLanding)
    {
        ArgumentNullException.ThrowIfNull(isRoad);
        Sides sides = CellSides.Joined(x, y, cols, rows, isRoad);
        if (IsEnd(sides)) sides |= WayOut(x, y, cols, rows, sides, isLanding);
        if (IsEnd(sides)) sides = sides is Sides.North or Sides.South ? Sides.North | Sides.South : Sides.East | Sides.West;
        return sides.Signature();
    }

    static bool IsEnd(Sides sides) => sides is Sides.North or Sides.East or Sides.South or Sides.West;

    /// <summary>Where a road that comes from one side goes on: over an edge of the board, else into a landing.</summary>
    static Sides WayOut(int x, int y, int cols, int rows, Sides from, Func<int, int, bool>? isLanding)
    {
        Sides edge = CellSides.Edge(x, y, cols, rows);
        if (edge != Sides.None || isLanding == null) return edge;
        Sides landings = CellSides.Joined(x, y, cols, rows, isLanding) & ~from;
        // The first one, in the order of the letters.
        return landings & (Sides)(-(int)landings);
    }

    /// <summary>The road ends here, but neither at the board's edge nor at a landing.</summary>
    public static bool IsFallback(int x, int y, int cols, int rows, Func<int, int, bool> isRoad, Func<int, int, bool>? isLanding)
    {
        ArgumentNullException.ThrowIfNull(isRoad);
        return IsEnd(CellSides.Joined(x, y, cols, rows, isRoad))
            && CellSides.Edge(x, y, cols, rows) == Sides.None
            && !Landing(x, y, cols, rows, isLanding)
            && (isLanding == null || CellSides.Joined(x, y, cols, rows, isLanding) == Sides.None);
    }

    public static bool Road(int x, int y, int cols, int rows, Func<int, int, bool> isRoad) => CellSides.IsAlike(x, y, cols, rows, isRoad);

    public static bool Landing(int x, int y, int cols, int rows, Func<int, int, bool>? isLanding) =>
        isLanding != null && CellSides.IsAlike(x, y, cols, rows, isLanding);

    public static string SpriteName(string signature) => "tile_sketch_" + signature;
}
