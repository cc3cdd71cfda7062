namespace Engine;

/// <summary>
/// Ties an element to its parent's box by fractions, y up from the parent's bottom left. A new one is a point in the middle.
/// <see cref="At"/> with <see cref="Size"/> and <see cref="Low"/> with <see cref="High"/> are two views of the same numbers.
/// </summary>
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

    void SetCorners(Vector2 low, Vector2 high)
    {
        Size = high - low;
        At = low + Pivot * Size;
    }

    /// <summary>The box in a parent of this size, from its top left.</summary>
    internal Rect In(Vector2 parent)
    {
        // Not from corner to corner: rounding would give a moving element another size in each place.
        Vector2 low = Min * parent + Low, size = (Max - Min) * parent + Size;
        // An empty bar with a rim inside would be less than nothing.
        size = Vector2.Max(size, default);
        return new Rect(low.X, parent.Y - low.Y - size.Y, size.X, size.Y);
    }
}
