using SkiaSharp;

namespace Engine;

public enum Align { UpperLeft, Upper, UpperRight, Left, Middle, Right, LowerLeft, Lower, LowerRight }

/// <summary>What decides where the glyphs of a text lie. Colours and outlines do not: they come when it is painted.</summary>
/// <param name="Width">Lines break when they get wider than this; infinite: only at "\n".</param>
/// <param name="Rich">Tags like &lt;b&gt; take effect instead of being printed.</param>
readonly record struct TextShape(
    Font Font, float Size, bool Bold = false, bool Rich = false, float Width = float.PositiveInfinity);

/// <summary>How a text is painted. Outline: a stroke centred on the glyph's edge, under the face. Shadow: a hard copy under both.</summary>
readonly record struct TextInk(
    Color Color, float Outline = 0, Color OutlineColor = default, Vector2 Shadow = default, Color ShadowColor = default);

/// <summary>A text that is laid out once and kept by its words and shape. Units are those of the shape's size, y down.</summary>
sealed partial class TextRun
{
    // A run is forgotten when others with this many letters were asked for since. A label that still holds it may paint it.
    const int MostLetters = 200_000, LettersForARun = 50;
    static Dictionary<(string, TextShape), TextRun> recent = [], older = [];
    static int recentLetters;

    static readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    // The library keeps 2 MB of painted glyphs. A screen full of large or outlined Chinese needs more and was painted anew in
    // every frame: 3,000 characters at size 32 took 94 ms instead of 6.
    static TextRun() => SKGraphics.SetFontCacheLimit(32 << 20);

    /// <summary>The kept run, or a new one.</summary>
    public static TextRun Of(string text, in TextShape shape)
    {
        if (recent.TryGetValue((text, shape), out TextRun? run)) return run;
        if (!older.TryGetValue((text, shape), out run)) run = new TextRun(text, shape);
        recentLetters += text.Length + LettersForARun;
        if (recentLetters > MostLetters)
        {
            (recent, older) = (older, recent);
            recent.Clear();
            recentLetters = 0;
        }
        return recent[(text, shape)] = run;
    }

    /// <summary>The width of the widest line, and the height of all lines.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Paints it into a box: text that is larger keeps its anchor and sticks out.</summary>
    public void Paint(SKCanvas canvas, Rect box, Align align, in TextInk ink, float opacity = 1)
    {
        opacity *= ink.Color.A;
        if (opacity <= 0) return;

        // Also in a faint text the letters must hide their outline and shadow. So all of it is painted opaque first, then faded as one.
        bool together = opacity < 1 && (ink.Outline > 0 || ink.ShadowColor.A > 0);
        if (together)
        {
            paint.ColorF = new SKColorF(0, 0, 0, opacity);
            canvas.SaveLayer(paint);
            opacity = 1;
        }

        float across = (int)align % 3 / 2f, down = (int)align / 3 / 2f;
        Vector2 at = new(box.X + box.Width * across, box.Y + (box.Height - Size.Y) * down);
        paint.StrokeWidth = ink.Outline;
        if (ink.ShadowColor.A > 0) Paint(canvas, at + ink.Shadow, across, SKPaintStyle.StrokeAndFill, ink.ShadowColor, opacity);
        if (ink.Outline > 0) Paint(canvas, at, across, SKPaintStyle.Stroke, ink.OutlineColor, opacity);
        Paint(canvas, at, across, SKPaintStyle.Fill, ink.Color with { A = 1 }, opacity);
        if (together) canvas.Restore();
    }

    void Paint(SKCanvas canvas, Vector2 at, float across, SKPaintStyle style, Color color, float opacity)
    {
        paint.Style = style;
        foreach (Piece piece in pieces)
        {
            Color own = style == SKPaintStyle.Fill ? piece.Color ?? color : color;
            float alpha = own.A * piece.Alpha * opacity;
            if (alpha <= 0) continue;
            paint.ColorF = new SKColorF(own.R, own.G, own.B, alpha);
            canvas.DrawText(piece.Glyphs, at.X + piece.Left - piece.LineWidth * across, at.Y, paint);
        }
    }
}
