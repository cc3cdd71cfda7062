using SkiaSharp;

namespace Engine;

public enum Align { UpperLeft, Upper, UpperRight, Left, Middle, Right, LowerLeft, Lower, LowerRight }

/// <summary>What decides where the glyphs of a text lie. Colours and outlines do not: they come when it is painted.</summary>
/// <param name="Width">Lines break when they get wider than this; infinite: only at "\n".</param>
/// <param name="Rich">Tags like &lt;b&gt; take effect instead of being printed.</param>
internal readonly record struct TextShape(Font Font, float Size, bool Bold = false, bool Rich = false, float Width = float.PositiveInfinity);

/// <summary>How a text is painted. Outline: a stroke centred on the glyph's edge, under the face. Shadow: a hard copy under both.</summary>
internal readonly record struct TextInk(Color Color, float Outline = 0, Color OutlineColor = default, Vector2 Shadow = default, Color ShadowColor = default);

/// <summary>A text that is laid out once and kept by its words and shape. Units are those of the shape's size, y down.</summary>
internal sealed class TextRun
{
    /// <summary>The kept run, or a new one.</summary>
    public static TextRun Of(string text, in TextShape shape) => throw new NotImplementedException();

    /// <summary>Of the widest line, and of all lines.</summary>
    public Vector2 Size => throw new NotImplementedException();

    /// <summary>Paints it into a box: text that is larger keeps its anchor and sticks out.</summary>
    public void Paint(SKCanvas canvas, Rect box, Align align, in TextInk ink, float opacity = 1) => throw new NotImplementedException();
}
