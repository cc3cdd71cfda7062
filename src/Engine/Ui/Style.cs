using System.Runtime.CompilerServices;

namespace Engine;

public enum Fit { Stretch, Inside, InsideBottom, Cover }

/// <summary>Where children lie across the direction in which they follow each other.</summary>
public enum Across { Start, Center, End, Stretch }

/// <summary>How children share the room that is left in the direction in which they follow each other.</summary>
public enum Along { Start, Center, End, Between, Around, Evenly }

/// <summary>From where a part of a box is shown: like a bar, or like a clock's hand from the top.</summary>
public enum From { Left, Clock }

/// <summary>
/// What code set on an element; null: not set. Reading gives back what was written, and writing what is already there costs nothing.
/// </summary>
public sealed class Style
{
    /// <summary>
    /// Grows with every real change of anything but the motion. So kept pictures and measures show when they are out of date.
    /// </summary>
    internal int Changes { get; private set; }

    // Place, for elements without a pin.
    public bool? Shown { get; set => Set(ref field, value); }

    /// <summary>Out of the flow: placed inside the parent's border by the lengths below.</summary>
    public bool? Absolute { get; set => Set(ref field, value); }
    public Length? Left { get; set => Set(ref field, value); }
    public Length? Top { get; set => Set(ref field, value); }
    public Length? Right { get; set => Set(ref field, value); }
    public Length? Bottom { get; set => Set(ref field, value); }
    public Length? Width { get; set => Set(ref field, value); }
    public Length? Height { get; set => Set(ref field, value); }
    public Length? MinWidth { get; set => Set(ref field, value); }
    public Length? MinHeight { get; set => Set(ref field, value); }
    public Length? MaxWidth { get; set => Set(ref field, value); }

    // Flow: how the children follow each other, and what this element takes of the room in its parent.

    /// <summary>Side by side instead of one below the other.</summary>
    public bool? Row { get; set => Set(ref field, value); }
    public Across? Across { get; set => Set(ref field, value); }
    public Along? Along { get; set => Set(ref field, value); }

    /// <summary>The share of the room that is left over.</summary>
    public float? Grow { get; set => Set(ref field, value); }

    /// <summary>The share of what is missing, per unit of its size.</summary>
    public float? Shrink { get; set => Set(ref field, value); }

    /// <summary>The size before sharing; automatic: width or height, else the content's.</summary>
    public Length? Basis { get; set => Set(ref field, value); }

    /// <summary>Free room outside the box. Negative sides let neighbours overlap.</summary>
    public Insets? Margin { get; set => Set(ref field, value); }

    /// <summary>Free room between the border and what flows inside.</summary>
    public Insets? Padding { get; set => Set(ref field, value); }

    // Box.
    public Color? Fill { get; set => Set(ref field, value); }
    public Sprite? Sprite { get; set => Set(ref field, value); }

    /// <summary>Multiplies the picture: white and grey ones take its colour.</summary>
    public Color? SpriteTint { get; set => Set(ref field, value); }
    public Fit? Fit { get; set => Set(ref field, value); }

    /// <summary>
    /// The part of the picture that fills the box, in shares from its bottom left. Beyond 0 to 1 it repeats; a negative size mirrors.
    /// </summary>
    public Rect? Window { get; set => Set(ref field, value); }

    /// <summary>Edges that keep their size when the picture is stretched, in its pixels; the sprite's own when not set.</summary>
    public Insets? Slice { get; set => Set(ref field, value); }

    /// <summary>Units per pixel of the sliced edges.</summary>
    public float? SliceScale { get; set => Set(ref field, value); }

    /// <summary>Edges and middle of a sliced picture repeat instead of being stretched.</summary>
    public bool? SliceTiled { get; set => Set(ref field, value); }

    /// <summary>How much of the box is shown, 0 to 1: bars and rings that fill up.</summary>
    public float? Amount { get; set => Set(ref field, value); }
    public From? AmountFrom { get; set => Set(ref field, value); }

    /// <summary>Lies inside the box. A number stands for all four sides.</summary>
    public Insets? Border { get; set => Set(ref field, value); }
    public Color? BorderColor { get; set => Set(ref field, value); }
    public float? Radius { get; set => Set(ref field, value); }

    /// <summary>Cuts the children off at the border, for the eye and for the pointer.</summary>
    public bool? Clip { get; set => Set(ref field, value); }

    // Motion of the element with all that hangs in it. It never causes a layout.
    public Vector2? Move { get; set; }

    /// <summary>A negative one mirrors.</summary>
    public Vector2? Scale { get; set; }

    /// <summary>Degrees, clockwise.</summary>
    public float? Turn { get; set; }

    /// <summary>What it turns about, as a share of the box from the top left; if not set, the middle or the pin's pivot.</summary>
    public Vector2? Origin { get; set; }
    public float? Opacity { get; set; }

    // Text. What is not set comes from the parent.
    public Font? Font { get; set => Set(ref field, value); }
    public float? FontSize { get; set => Set(ref field, value); }
    public bool? Bold { get; set => Set(ref field, value); }
    public Align? TextAlign { get; set => Set(ref field, value); }
    public bool? Wrap { get; set => Set(ref field, value); }
    public Color? TextColor { get; set => Set(ref field, value); }

    /// <summary>The width of a stroke centred on the glyphs' edge, under their face: half of it is seen.</summary>
    public float? Outline { get; set => Set(ref field, value); }
    public Color? OutlineColor { get; set => Set(ref field, value); }
    public Vector2? Shadow { get; set => Set(ref field, value); }
    public Color? ShadowColor { get; set => Set(ref field, value); }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void Set<T>(ref T slot, T value)
    {
        if (EqualityComparer<T>.Default.Equals(slot, value)) return;
        slot = value;
        Changes++;
    }
}
