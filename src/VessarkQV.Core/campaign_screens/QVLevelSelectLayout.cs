namespace VessarkQV.Core;

/// <summary>
/// Where the cards of the levels lie, on a page 1080 wide: along a road that winds from one side to the other, or in a grid.
/// </summary>
public static partial class QVLevelSelectLayout
{
    public const float RefWidth = 1080;
    public const int RoadLevelsPerSegment = 3;

    /// <summary>The first level has a larger card.</summary>
    public const float RoadCompactWidth = 242, RoadMajorWidth = 276;
    public const float RoadMinHitHeight = 104;

    const float RoadMaxHeight = 420;

    static readonly float[] roadColumns = [240, 540, 840];

    /// <summary>Three levels to a segment; the road goes to the right in one and back in the next.</summary>
    /// <param name="bandTop">Where the road begins.</param>
    /// <param name="bandBottom">Where it ends.</param>
    public static Layout ComputeRoad(int levelCount, float bandTop, float bandBottom)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(levelCount);
        int segments = (levelCount + RoadLevelsPerSegment - 1) / RoadLevelsPerSegment;
        float pitch = Math.Max(1, bandBottom - bandTop) / segments;
        float compact = Math.Clamp(pitch - 24, RoadMinHitHeight, RoadMaxHeight);
        float major = Math.Clamp(pitch - 20, RoadMinHitHeight, RoadMaxHeight);

        Card[] cards = new Card[levelCount];
        for (int i = 0; i < levelCount; i++)
        {
            (int segment, int slot) = Math.DivRem(i, RoadLevelsPerSegment);
            float x = roadColumns[segment % 2 == 0 ? slot : RoadLevelsPerSegment - 1 - slot], y = bandTop + pitch * segment + 12;
            (float width, float height) = i == 0 ? (RoadMajorWidth, major) : (RoadCompactWidth, compact);
            cards[i] = new(x - width / 2, y, width, height, x, y + RoadAnchorOffset(i, height));
        }
        float[] titles = [.. Enumerable.Range(0, segments).Select(segment => bandTop + pitch * segment)];
        return new(RoadLevelsPerSegment, segments, RoadCompactWidth, compact, 28, 20, 52, 14, pitch - 20 < RoadMinHitHeight,
            cards, segments, pitch, titles);
    }

    /// <summary>How far below a card's top the road passes.</summary>
    public static float RoadAnchorOffset(int index, float cardHeight) => cardHeight - 24;

    /// <summary>The card under a point, or -1.</summary>
    public static int CardIndexAt(Layout layout, float x, float y) =>
        layout.cards == null ? -1 : Array.FindIndex(layout.cards, card => x >= card.x && x < card.Right && y >= card.y && y < card.Bottom);

    /// <param name="anchorX">The road passes through here.</param>
    public readonly record struct Card(float x, float y, float w, float h, float anchorX, float anchorY)
    {
        public float Right => x + w;
        public float Bottom => y + h;
    }

    /// <param name="tooTight">The cards are higher than there is room for them.</param>
    /// <param name="cards">In the order of the levels.</param>
    /// <param name="segmentCount">Of the road; a grid has none.</param>
    /// <param name="sectionTitleY">Where each segment begins.</param>
    public readonly record struct Layout(
        int columns, int rows, float cardW, float cardH, float nameFont, float detailFont, float starSize, float pad, bool tooTight,
        Card[] cards, int segmentCount = 0, float segmentPitch = 0, float[]? sectionTitleY = null);
}
