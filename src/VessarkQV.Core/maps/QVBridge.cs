namespace VessarkQV.Core;

/// <summary>A bridge: a deck of one or two cells over water, named by its top left cell.</summary>
public sealed class QVBridgeDef
{
    public int size = 1;

    /// <summary>True: along a column; false: along a row.</summary>
    public bool vertical;
    public int x;
    public int y;

    public QVBridgeDef Clone() => (QVBridgeDef)MemberwiseClone();
}

/// <summary>The geometry of bridge decks.</summary>
public static class QVBridge
{
    public const int MinSize = 1;
    public const int MaxSize = 2;

    public static bool IsLegalSize(int size) => size is >= MinSize and <= MaxSize;
    public static int Width(int size, bool vertical) => vertical ? 1 : size;
    public static int Height(int size, bool vertical) => vertical ? size : 1;

    public static bool Covers(int bx, int by, int size, bool vertical, int x, int y) =>
        bx <= x && x < bx + Width(size, vertical) && by <= y && y < by + Height(size, vertical);

    /// <summary>The covered cells, from the top left one on.</summary>
    public static IEnumerable<(int X, int Y)> Cells(int bx, int by, int size, bool vertical)
    {
        for (int i = 0; i < size; i++) yield return vertical ? (bx, by + i) : (bx + i, by);
    }

    /// <summary>Subtracts from the board's size, since a place read from a file may be too large to add to.</summary>
    public static bool InBounds(int bx, int by, int size, bool vertical, int cols, int rows) =>
        bx >= 0 && by >= 0 && bx <= cols - Width(size, vertical) && by <= rows - Height(size, vertical);

    public static bool Overlaps(int ax, int ay, int aSize, bool aVertical, int bx, int by, int bSize, bool bVertical) =>
        ax < bx + Width(bSize, bVertical) && bx < ax + Width(aSize, aVertical)
        && ay < by + Height(bSize, bVertical) && by < ay + Height(aSize, aVertical);

    /// <summary>Whether two short decks lie end to end. That is forbidden: there is a long deck for it.</summary>
    public static bool ShortDecksJoinEndToEnd(int ax, int ay, int aSize, bool aVertical, int bx, int by, int bSize, bool bVertical)
    {
        if (aSize != 1 || bSize != 1 || aVertical != bVertical) return false;
        return aVertical ? ax == bx && Math.Abs(ay - by) == 1 : ay == by && Math.Abs(ax - bx) == 1;
    }
}
