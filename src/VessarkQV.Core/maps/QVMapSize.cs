namespace VessarkQV.Core;

/// <summary>How small and how large a board of the map editor may be, in cells.</summary>
public static class QVMapSize
{
    public const int MinCols = 9;
    public const int MinRows = 14;
    public const int MaxCols = 32;
    public const int MaxRows = 32;

    public static int ClampCols(int cols) => Math.Clamp(cols, MinCols, MaxCols);
    public static int ClampRows(int rows) => Math.Clamp(rows, MinRows, MaxRows);
    public static bool IsLegal(int cols, int rows) => cols == ClampCols(cols) && rows == ClampRows(rows);
}
