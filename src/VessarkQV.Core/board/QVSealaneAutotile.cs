namespace VessarkQV.Core;

/// <summary>Which picture of a sea lane lies in a cell: the letters of the sides on which it goes on, "NES" or "EW".</summary>
public static class QVSealaneAutotile
{
    public const string Isolated = QVWallAutotile.Isolated;

    public static IReadOnlyList<string> Signatures => QVWallAutotile.Signatures;

    /// <summary>Where ships come in, the lane opens towards the sea beyond the board.</summary>
    public static string Signature(int x, int y, int cols, int rows, Func<int, int, bool> isLane, Func<int, int, bool>? isEntrance)
    {
        ArgumentNullException.ThrowIfNull(isLane);
        Sides sides = CellSides.Joined(x, y, cols, rows, isLane);
        if (isEntrance != null && Lane(x, y, cols, rows, isLane) && isEntrance(x, y)) sides |= CellSides.Edge(x, y, cols, rows);
        return sides.Signature();
    }

    public static bool Lane(int x, int y, int cols, int rows, Func<int, int, bool> isLane) => CellSides.IsAlike(x, y, cols, rows, isLane);

    /// <summary>Out over the edge that a cell lies at; (0, 0) for one that lies at none.</summary>
    public static (int Dx, int Dy) OffBoardDirection(int x, int y, int cols, int rows) => CellSides.Edge(x, y, cols, rows) switch
    {
        Sides.North => (0, -1),
        Sides.South => (0, 1),
        Sides.West => (-1, 0),
        Sides.East => (1, 0),
        _ => (0, 0),
    };

    public static string SpriteName(string signature) => "sealane_" + signature;
}
