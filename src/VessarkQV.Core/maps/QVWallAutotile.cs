namespace VessarkQV.Core;

/// <summary>
/// Grids of row texts with '#' for a marked cell: walls, and the masks of a city's ground and of burnt ground.
/// A grid is never changed in place; an edit gives a new one, or the same one when there was nothing to change.
/// </summary>
public static class QVWallAutotile
{
    public const string Isolated = "NONE";
    public const char WallCellChar = '#';
    public const char EmptyCellChar = '.';

    /// <summary>The neighbours that a cell joins, by their first letters. There is a picture for each.</summary>
    public static IReadOnlyList<string> Signatures { get; } =
    [
        Isolated, "N", "E", "NE", "S", "NS", "ES", "NES",
        "W", "NW", "EW", "NEW", "SW", "NSW", "ESW", "NESW",
    ];

    /// <summary>False also when the grid, the row or the cell is missing.</summary>
    public static bool IsWall(string[]? rows, int x, int y) =>
        rows != null && (uint)y < (uint)rows.Length && rows[y] is { } row && (uint)x < (uint)row.Length && row[x] == WallCellChar;

    public static bool Any(string[]? rows) => rows != null && Array.Exists(rows, row => row != null && row.Contains(WallCellChar));

    public static string[] Empty(int cols, int rows) => Resize(null, cols, rows);

    /// <summary>A grid of the given size with the walls that lie in it.</summary>
    public static string[] Resize(string[]? source, int cols, int rows)
    {
        string[] grid = new string[rows];
        for (int y = 0; y < rows; y++)
            grid[y] = string.Create(cols, (source, y), static (row, from) =>
            {
                for (int x = 0; x < row.Length; x++) row[x] = IsWall(from.source, x, from.y) ? WallCellChar : EmptyCellChar;
            });
        return grid;
    }

    /// <summary>The source itself when it has the size already.</summary>
    public static string[] Fit(string[]? source, int cols, int rows) =>
        source?.Length == rows && Array.TrueForAll(source, row => row?.Length == cols) ? source : Resize(source, cols, rows);

    /// <summary>The grid with one cell set or cleared. Nothing to change: the source itself, whatever its size.</summary>
    public static string[]? With(string[]? source, int cols, int rows, int x, int y, bool walled)
    {
        if (x < 0 || y < 0 || x >= cols || y >= rows || IsWall(source, x, y) == walled) return source;
        string[] grid = Fit(source, cols, rows);
        if (grid == source) grid = [.. source];
        grid[y] = grid[y][..x] + (walled ? WallCellChar : EmptyCellChar) + grid[y][(x + 1)..];
        return grid;
    }

    public static bool Wall(int x, int y, int cols, int rows, Func<int, int, bool> isWall) => CellSides.IsAlike(x, y, cols, rows, isWall);

    /// <summary>Which neighbours of a cell are walls, as one of <see cref="Signatures"/>. Beyond the board there are none.</summary>
    public static string Signature(int x, int y, int cols, int rows, Func<int, int, bool> isWall)
    {
        ArgumentNullException.ThrowIfNull(isWall);
        return CellSides.Joined(x, y, cols, rows, isWall).Signature();
    }

    public static string SpriteName(string signature) => "wall_" + signature;
}
