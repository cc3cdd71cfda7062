/*
 * Places the level cards row by row in equal columns within a vertical band. Compute picks the
 * columns from the number of levels, adds more while the lowest cards would overflow the band,
 * then derives each card's size from what margins and gaps leave. No state is kept between calls.
 */
namespace VessarkQV.Core;

/// <summary>The grid: as few columns as the height allows.</summary>
public static partial class QVLevelSelectLayout
{
    public const float MaxCardHeight = 300, MinCardHeight = 132;
    public const float GapX = 32, GapY = 24;

    const int MaxColumns = 4;

    public static int ColumnsFor(int levelCount) => levelCount switch { < 7 => 1, < 19 => 2, _ => 3 };

    /// <summary>The fewest columns with which the lowest cards fit; with the most it may still be too tight.</summary>
    public static int ColumnsFor(int levelCount, float bandHeight)
    {
        // Twelve levels start with 2 columns; 6 rows need 6 * 132 + 5 * 24 = 912, so a band of 900
        // moves on to 3.
        int columns = ColumnsFor(levelCount);
        while (columns < MaxColumns && HeightOf(RowsFor(levelCount, columns), MinCardHeight) > bandHeight) columns++;
        return columns;
    }

    /// <summary>
    /// Rounds up, so that a last row that is only partly filled counts too.
    /// </summary>
    static int RowsFor(int levelCount, int columns) => (levelCount + columns - 1) / columns;

    static float HeightOf(int rows, float cardHeight) => rows * cardHeight + (rows - 1) * GapY;

    public static float SideMarginFor(int columns) => columns switch { 1 => 100, 2 => 30, _ => 20 };

    public static float GapXFor(int columns) => columns < 3 ? GapX : 18;

    public static Layout Compute(int levelCount, float bandTop, float bandBottom)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(levelCount);
        float band = Math.Max(1, bandBottom - bandTop);
        int columns = ColumnsFor(levelCount, band), rows = RowsFor(levelCount, columns);
        float margin = SideMarginFor(columns), gap = GapXFor(columns), room = (band - (rows - 1) * GapY) / rows;
        float width = (RefWidth - 2 * margin - gap * (columns - 1)) / columns, height = Math.Clamp(room, MinCardHeight, MaxCardHeight);
        bool tooTight = room < MinCardHeight;
        // Cards that are too tight start at the band's top and run out below it; otherwise the
        // height that MaxCardHeight leaves over is split evenly.
        float top = tooTight ? bandTop : bandTop + (band - HeightOf(rows, height)) / 2;

        Card[] cards = new Card[levelCount];
        for (int i = 0; i < levelCount; i++)
            cards[i] = new(margin + (gap + width) * (i % columns), top + (height + GapY) * (i / columns), width, height, 0, 0);
        // Four columns give a width of 246.5, whose 6.8 % is below 26, so the name keeps 26.
        return new(columns, rows, width, height, Math.Clamp(0.068f * width, 26, 48), Math.Clamp(0.05f * width, 20, 30),
            Math.Clamp(0.1f * width, 40, 76), Math.Clamp(0.045f * width, 18, 40), tooTight, cards);
    }
}
