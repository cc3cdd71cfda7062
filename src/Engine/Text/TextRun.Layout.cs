using SkiaSharp;

namespace Engine;

// Where the glyphs lie.
internal sealed partial class TextRun
{
    /// <summary>Neighbouring letters of one line that look alike.</summary>
    /// <param name="X">From the start of the line.</param>
    /// <param name="Y">The baseline, from the top of the text.</param>
    /// <param name="Color">Null: that of the whole text.</param>
    readonly record struct Piece(SKTextBlob Glyphs, float X, float Y, float LineWidth, Color? Color, float Alpha);

    readonly List<Piece> pieces = [];

    TextRun(string text, in TextShape shape)
    {
        var letters = RichText.Read(text, shape);
        var size = Vector2.Zero;
        for (int at = 0; at < letters.Count;)
        {
            var line = TextLine.From(letters, at, shape.Width);
            var lineSize = Place(letters, line, size.Y, shape.Font);
            size = new Vector2(Math.Max(size.X, lineSize.X), size.Y + lineSize.Y);
            at = line.Next;
        }
        Size = size;
    }

    /// <summary>A line is as high as its highest letter asks for, and the middle of its capitals is the middle of the line.</summary>
    Vector2 Place(List<Letter> letters, TextLine line, float top, Font font)
    {
        // The first one counts even if the line is empty: then it is the line feed.
        float width = 0, largest = 0, height = 0;
        for (int i = line.Start; i == line.Start || i < line.End; i++)
        {
            var style = letters[i].Style;
            largest = Math.Max(largest, style.Size);
            height = Math.Max(height, style.Size * style.LineHeight * font.LineHeight);
            if (i < line.End) width += letters[i].Width;
        }

        float x = 0, baseline = top + (height + largest * font.Capitals) / 2;
        for (int from = line.Start, to; from < line.End; from = to)
        {
            for (to = from + 1; to < line.End && LookAlike(letters[from], letters[to]);) to++;
            var (face, style) = (letters[from].Glyph.Face, letters[from].Style);
            pieces.Add(new Piece(Glyphs(letters, from, to, out float pieceWidth), x, baseline, width, style.Color, style.Alpha));
            x += pieceWidth;
        }
        return new Vector2(width, height);
    }

    static bool LookAlike(in Letter a, in Letter b) => a.Glyph.Face == b.Glyph.Face && a.Style == b.Style;

    static SKTextBlob Glyphs(List<Letter> letters, int from, int to, out float width)
    {
        var glyphs = new ushort[to - from];
        var places = new float[to - from];
        width = 0;
        for (int i = from; i < to; i++)
        {
            (glyphs[i - from], places[i - from]) = (letters[i].Glyph.Id, width);
            width += letters[i].Width;
        }

        using var font = letters[from].Glyph.Face.At(letters[from].Style.Size);
        using var builder = new SKTextBlobBuilder();
        builder.AddHorizontalRun(glyphs, font, places, 0);
        return builder.Build()!;
    }
}
