namespace Engine;

/// <summary>
/// Ties an element to its parent's box by fractions, y up from the parent's bottom left.
/// <see cref="At"/> with <see cref="Size"/> and <see cref="Low"/> with <see cref="High"/> are two views of the same numbers.
/// </summary>
public sealed class Pin
{
    /// <summary>The anchor box, as fractions of the parent.</summary>
    public Vector2 Min = new(0.5f), Max = new(0.5f);

    /// <summary>Set it before <see cref="Low"/> and <see cref="High"/>.</summary>
    public Vector2 Pivot = new(0.5f);

    /// <summary>The pivot, from the anchor point.</summary>
    public Vector2 At;

    /// <summary>Beyond the anchor box.</summary>
    public Vector2 Size;

    /// <summary>The lower left corner from the lower left anchor.</summary>
    public Vector2 Low { get => At - Pivot * Size; set => throw new NotImplementedException(); }

    /// <summary>The upper right corner from the upper right anchor.</summary>
    public Vector2 High { get => Low + Size; set => throw new NotImplementedException(); }
}
