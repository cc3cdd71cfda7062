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
    /// <summary>Neighbouring glyphs of one line that look alike.</summary>
    /// <param name="X">From the start of the line.</param>
    /// <param name="Y">The baseline, from the top of the text.</param>
    /// <param name="Color">Null: that of the whole text.</param>
    readonly record struct Piece(SKTextBlob Glyphs, float X, float Y, float LineWidth, Color? Color, float Alpha);

    // Runs that nobody asked for while MostLetters others came or came back are dropped. Whoever still holds one may paint it.
    const int MostLetters = 200_000, LettersForARun = 50;
    static Dictionary<(string, TextShape), TextRun> recent = [], older = [];
    static int recentLetters;

    static readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    readonly List<Piece> pieces = [];

    /// <summary>The kept run, or a new one.</summary>
    public static TextRun Of(string text, in TextShape shape)
    {
        if (recent.TryGetValue((text, shape), out var run)) return run;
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

    TextRun(string text, in TextShape shape)
    {
        var letters = RichText.Read(text, shape);
        float widest = 0, top = 0;
        for (int at = 0; at < letters.Count;)
        {
            var line = TextLine.From(letters, at, shape.Width);
            var (width, height) = Place(letters, line, top, shape.Font);
            widest = Math.Max(widest, width);
            top += height;
            at = line.Next;
        }
        Size = new Vector2(widest, top);
    }

    /// <summary>Of the widest line, and of all lines.</summary>
    public Vector2 Size { get; }

    /// <summary>Paints it into a box: text that is larger keeps its anchor and sticks out.</summary>
    public void Paint(SKCanvas canvas, Rect box, Align align, in TextInk ink, float opacity = 1)
    {
        float across = (int)align % 3 / 2f, down = (int)align / 3 / 2f;
        var at = new Vector2(box.X + box.Width * across, box.Y + (box.Height - Size.Y) * down);
        opacity *= ink.Color.A;
        paint.StrokeWidth = ink.Outline;
        if (ink.ShadowColor.A > 0) Paint(canvas, at + ink.Shadow, across, SKPaintStyle.StrokeAndFill, ink.ShadowColor, opacity);
        if (ink.Outline > 0) Paint(canvas, at, across, SKPaintStyle.Stroke, ink.OutlineColor, opacity);
        Paint(canvas, at, across, SKPaintStyle.Fill, ink.Color with { A = 1 }, opacity);
    }

    void Paint(SKCanvas canvas, Vector2 at, float across, SKPaintStyle style, Color color, float opacity)
    {
        paint.Style = style;
        foreach (var piece in pieces)
        {
            var own = style == SKPaintStyle.Fill ? piece.Color ?? color : color;
            float alpha = own.A * piece.Alpha * opacity;
            if (alpha <= 0) continue;
            paint.Color = new SKColor(Byte(own.R), Byte(own.G), Byte(own.B), Byte(alpha));
            canvas.DrawText(piece.Glyphs, at.X + piece.X - piece.LineWidth * across, at.Y + piece.Y, paint);
        }
    }

    static byte Byte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);

    /// <summary>A line is as high as its highest letter asks for; the middle of its capitals is the line's middle.</summary>
    (float Width, float Height) Place(List<Letter> letters, TextLine line, float top, Font main)
    {
        float width = 0, size = 0, height = 0;
        for (int i = line.Start; i < Math.Max(line.End, line.Start + 1); i++)
        {
            var letter = letters[i];
            width += letter.Width;
            size = Math.Max(size, letter.Style.Size);
            height = Math.Max(height, letter.Style.Size * letter.Style.LineHeight * main.LineHeight);
        }

        float x = 0, baseline = top + (height + size * main.Capitals) / 2;
        for (int from = line.Start, to; from < line.End; from = to)
        {
            var first = letters[from];
            for (to = from + 1; to < line.End && letters[to].Glyph.Face == first.Glyph.Face && letters[to].Style == first.Style;) to++;
            var glyphs = new ushort[to - from];
            var places = new float[to - from];
            float reached = 0;
            for (int i = 0; i < glyphs.Length; i++)
            {
                (glyphs[i], places[i]) = (letters[from + i].Glyph.Id, reached);
                reached += letters[from + i].Width;
            }
            using var font = first.Glyph.Face.At(first.Style.Size);
            using var builder = new SKTextBlobBuilder();
            builder.AddHorizontalRun(glyphs, font, places, 0);
            pieces.Add(new Piece(builder.Build()!, x, baseline, width, first.Style.Color, first.Style.Alpha));
            x += reached;
        }
        return (width, height);
    }
}
