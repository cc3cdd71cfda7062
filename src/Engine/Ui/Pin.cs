namespace Engine;

/// <summary>
/// Ties an element to its parent's box by fractions, y up from the parent's bottom left. A new one is a point in the middle.
/// <see cref="At"/> with <see cref="Size"/> and <see cref="Low"/> with <see cref="High"/> are two views of the same numbers.
/// </summary>
/// <remarks>
/// The parent's border belongs to its box. What changes in every frame keeps its pin and changes <see cref="Size"/> and the element's
/// <see cref="Style.Move"/>, since a new pin each time is garbage.
/// </remarks>
public sealed class Pin
{
    /// <summary>The anchor box, as fractions of the parent.</summary>
    public Vector2 Min = new(0.5f), Max = new(0.5f);

    /// <summary>What <see cref="At"/> places, and what the element turns and grows about. Set it before the corners.</summary>
    public Vector2 Pivot = new(0.5f);

    /// <summary>The pivot, from the same point of the anchor box.</summary>
    public Vector2 At;

    /// <summary>How much larger than the anchor box.</summary>
    public Vector2 Size;

    /// <summary>The lower left corner, from that of the anchor box.</summary>
    public Vector2 Low { get => At - Pivot * Size; set => SetCorners(value, High); }

    /// <summary>The upper right corner, from that of the anchor box.</summary>
    public Vector2 High { get => Low + Size; set => SetCorners(Low, value); }

    // The usual ways to place things. What needs more sets the numbers itself.

    /// <summary>The whole parent, less the inset on each side.</summary>
    public static Pin Whole(Insets inset = default) => Part(0, 0, 1, 1, inset);

    /// <summary>The box between two points of the parent, less the inset on each side.</summary>
    /// <example><c>Pin.Part(0.1f, 0, 0.9f, 0.4f, new(Left: 24))</c></example>
    public static Pin Part(float left, float bottom, float right, float top, Insets inset = default) => new()
    {
        Min = new(left, bottom),
        Max = new(right, top),
        Low = new(inset.Left, inset.Bottom),
        High = new(-inset.Right, -inset.Top),
    };

    /// <summary>A box that hangs on a point of the parent by its pivot: its middle, if nothing else is said.</summary>
    /// <example><c>Pin.Spot(0.5f, 1, 220, 44, up: -24)</c></example>
    public static Pin Spot(float x, float y, float width, float height, float right = 0, float up = 0, Vector2? pivot = null) => new()
    {
        Min = new(x, y),
        Max = new(x, y),
        Pivot = pivot ?? new(0.5f),
        Size = new(width, height),
        At = new(right, up),
    };

    /// <summary>As wide as the parent, less these margins at the left and at the right.</summary>
    /// <param name="down">From the parent's top to that of the band.</param>
    public static Pin TopBand(float down, float height, float left = 0, float right = 0) =>
        Part(0, 1, 1, 1, new(left, down, right, -down - height));

    /// <inheritdoc cref="TopBand"/>
    /// <param name="up">From the parent's bottom to that of the band.</param>
    public static Pin BottomBand(float up, float height, float left = 0, float right = 0) =>
        Part(0, 0, 1, 0, new(left, -up - height, right, up));

    /// <summary>In the parent's middle, as high as the parent.</summary>
    public static Pin Column(float width) => Part(0.5f, 0, 0.5f, 1, new(Left: -width / 2, Right: -width / 2));

    /// <summary>A fixed box, counted from the parent's top left.</summary>
    /// <example><c>Pin.FromTop(70, 10, 78, 57)</c></example>
    public static Pin FromTop(float x, float y, float width, float height) =>
        Spot(0, 1, width, height, right: x + width / 2, up: -y - height / 2);

    /// <inheritdoc cref="FromTop(float, float, float, float)"/>
    /// <example>Moved down: <c>badge.Pin = Pin.FromTop(badge.Box with { Y = top })</c></example>
    public static Pin FromTop(Rect box) => FromTop(box.X, box.Y, box.Width, box.Height);

    /// <summary>A fixed box, counted from the parent's bottom left.</summary>
    public static Pin FromBottom(float x, float y, float width, float height) => Part(0, 0, 0, 0, new(x, -y - height, -x - width, y));

    void SetCorners(Vector2 low, Vector2 high)
    {
        Size = high - low;
        At = low + Pivot * Size;
    }

    /// <summary>The box in a parent of this size, from its top left.</summary>
    internal Rect In(Vector2 parent)
    {
        // Not from corner to corner: rounding would give a moving element another size in each place.
        Vector2 size = (Max - Min) * parent + Size;
        // An empty bar with a rim inside would be less than nothing.
        size = Vector2.Max(size, default);
        Vector2 low = Low;
        // What hangs on the parent's top must not be rounded by the parent's height.
        return new Rect(Min.X * parent.X + low.X, (1 - Min.Y) * parent.Y - low.Y - size.Y, size.X, size.Y);
    }
}
