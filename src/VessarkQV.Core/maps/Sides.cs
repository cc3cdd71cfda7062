namespace VessarkQV.Core;

/// <summary>Sides of a cell. As a number it is the place in <see cref="QVWallAutotile.Signatures"/>.</summary>
[Flags]
enum Sides { None = 0, North = 1, East = 2, South = 4, West = 8 }

/// <summary>How walls, roads and sea lanes find out which of their pictures a cell shows.</summary>
static class CellSides
{
    /// <summary>The sides with a neighbour of the same kind. Beyond the board there are none.</summary>
    public static Sides Joined(int x, int y, int cols, int rows, Func<int, int, bool> isAlike)
    {
        Sides sides = Sides.None;
        if (IsAlike(x, y - 1, cols, rows, isAlike)) sides |= Sides.North;
        if (IsAlike(x + 1, y, cols, rows, isAlike)) sides |= Sides.East;
        if (IsAlike(x, y + 1, cols, rows, isAlike)) sides |= Sides.South;
        if (IsAlike(x - 1, y, cols, rows, isAlike)) sides |= Sides.West;
        return sides;
    }

    public static bool IsAlike(int x, int y, int cols, int rows, Func<int, int, bool> isAlike) =>
        x >= 0 && y >= 0 && x < cols && y < rows && isAlike(x, y);

    /// <summary>The edge of the board that a cell lies at. In a corner it is the upper or lower one.</summary>
    public static Sides Edge(int x, int y, int cols, int rows)
    {
        if (y == 0) return Sides.North;
        if (y == rows - 1) return Sides.South;
        if (x == 0) return Sides.West;
        return x == cols - 1 ? Sides.East : Sides.None;
    }

    public static string Signature(this Sides sides) => QVWallAutotile.Signatures[(int)sides];
}
