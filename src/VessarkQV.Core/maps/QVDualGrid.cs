namespace VessarkQV.Core;

/// <summary>
/// Ground tiles lie on the corners between cells, not on the cells: each shows by its shape which of the four cells around it are
/// filled. A mask says so with a bit for each of them. The tile at (x, y) has cell (x, y) at its lower right.
/// </summary>
public static class QVDualGrid
{
    /// <summary>One for each <see cref="QVTerrain"/>.</summary>
    public const int LayerCount = 9;

    /// <summary>The sea lane has no look of its own.</summary>
    public const int DrawnLayerCount = 8;
    public const int SheetSize = 4;
    public const int TilePixels = 128;
    public const int CornerTopLeft = 1;
    public const int CornerTopRight = 2;
    public const int CornerBottomLeft = 4;
    public const int CornerBottomRight = 8;
    public const int FullMask = 15;

    /// <summary>The mask of each tile in a sheet's picture, from the top left on.</summary>
    static readonly int[] sheet =
    [
        4, 10, 13, 12,
        9, 14, 15, 7,
        2, 3, 11, 5,
        0, 8, 6, 1,
    ];

    /// <summary>Beyond the board there is nothing, or, when clamped, what lies at its edge.</summary>
    public static int DisplayMask(int dx, int dy, int cols, int rows, Func<int, int, bool> filled, bool clampOutside)
    {
        ArgumentNullException.ThrowIfNull(filled);
        if (cols < 1 || rows < 1) throw new ArgumentOutOfRangeException(nameof(cols), "board must be non-empty");
        int mask = 0;
        if (At(dx - 1, dy - 1, cols, rows, filled, clampOutside)) mask |= CornerTopLeft;
        if (At(dx, dy - 1, cols, rows, filled, clampOutside)) mask |= CornerTopRight;
        if (At(dx - 1, dy, cols, rows, filled, clampOutside)) mask |= CornerBottomLeft;
        if (At(dx, dy, cols, rows, filled, clampOutside)) mask |= CornerBottomRight;
        return mask;
    }

    static bool At(int x, int y, int cols, int rows, Func<int, int, bool> filled, bool clampOutside)
    {
        if (clampOutside) return filled(Math.Clamp(x, 0, cols - 1), Math.Clamp(y, 0, rows - 1));
        return x >= 0 && y >= 0 && x < cols && y < rows && filled(x, y);
    }

    public static int SheetColumn(int mask) => Array.IndexOf(sheet, Check(mask)) % SheetSize;

    /// <summary>Counted from the top of the picture.</summary>
    public static int SheetRow(int mask) => Array.IndexOf(sheet, Check(mask)) / SheetSize;

    static int Check(int mask) =>
        mask is >= 0 and <= FullMask
            ? mask
            : throw new ArgumentOutOfRangeException(nameof(mask), mask, "a dual-grid corner mask is four bits");

    /// <summary>Which of several pictures a full tile shows, so that wide ground does not look like a pattern.</summary>
    public static int VariantIndex(QVTerrain layer, int dx, int dy, int count)
    {
        if (count < 2) return 0;
        unchecked
        {
            uint h = ((uint)dx * 0x9E3779B1) ^ ((uint)layer * 0xC2B2AE3D) ^ ((uint)dy * 0x85EBCA77);
            h = (h ^ (h >> 16)) * 0x7FEB352D;
            h = (h ^ (h >> 15)) * 0x846CA68B;
            h ^= h >> 16;
            return (int)(h % (uint)count);
        }
    }
}
