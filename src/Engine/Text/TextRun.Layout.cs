using SkiaSharp;

namespace Engine;

// Where the glyphs lie.
sealed partial class TextRun
{
    /// <summary>Neighbouring letters that look alike, placed from the start of their line and the top of the text.</summary>
    /// <param name="Left">From the start of the line to that of the glyphs' own places.</param>
    /// <param name="Color">Null: that of the whole text.</param>
    readonly record struct Piece(SKTextBlob Glyphs, float Left, float LineWidth, Color? Color, float Alpha);

    readonly List<Piece> pieces = [];

    TextRun(string text, in TextShape shape)
    {
        List<Letter> letters = RichText.Read(text, shape);
        float widest = 0, top = 0;
        for (int at = 0; at < letters.Count;)
        {
            TextLine line = TextLine.From(letters, at, shape.Width);
            (float width, float height) = Place(letters, line, top, shape.Font);
            widest = Math.Max(widest, width);
            top += height;
            at = line.Next;
        }
        Size = new Vector2(widest, top);
    }

    /// <summary>A line is as high as its highest letter asks for, and the middle of its capitals is the middle of the line.</summary>
    (float Width, float Height) Place(List<Letter> letters, TextLine line, float top, Font font)
    {
        ushort[] glyphs = new ushort[line.End - line.Start];
        float[] places = new float[glyphs.Length];
        TextStyle first = letters[line.Start].Style; // Also of an empty line: there it is that of the line feed.
        float width = 0, size = first.Size, height = first.Height;
        for (int i = 0; i < glyphs.Length; i++)
        {
            Letter letter = letters[line.Start + i];
            glyphs[i] = letter.Glyph.Id;
            places[i] = width;
            width += letter.Width;
            size = Math.Max(size, letter.Style.Size);
            height = Math.Max(height, letter.Style.Height);
        }

        height *= font.LineHeight;
        float baseline = top + (height + size * font.Capitals) / 2;
        for (int from = 0, to; from < glyphs.Length; from = to)
        {
            Letter letter = letters[line.Start + from];
            for (to = from + 1; to < glyphs.Length && letter.LooksLike(letters[line.Start + to]);) to++;
            using SKFont face = letter.Glyph.Face.At(letter.Style.Size);
            using SKTextBlobBuilder builder = new();
            builder.AddHorizontalRun(glyphs.AsSpan(from..to), face, places.AsSpan(from..to), baseline);
            pieces.Add(new Piece(builder.Build()!, 0, width, letter.Style.Color, letter.Style.Alpha));
        }
        return (width, height);
    }

    // --- Numbers that change from frame to frame. Their digits are laid out once; a new number only puts them beside each other

    static readonly string[] digits = ["0", "1", "2", "3", "4", "5", "6", "7", "8", "9"];

    public TextRun() { }

    /// <param name="before">Digits that are not the same in this number have a colour of their own. Both end at the same place.</param>
    public void Show(int value, int before, Color changed, in TextShape shape)
    {
        pieces.Clear();
        float width = WidthOf(value, shape), left = width;
        do
        {
            TextRun digit = Of(digits[value % 10], shape);
            left -= digit.Size.X;
            pieces.Add(new Piece(digit.pieces[0].Glyphs, left, width, value % 10 == before % 10 && before > 0 ? null : changed, 1));
            Size = new Vector2(width, digit.Size.Y);
            value /= 10;
            before /= 10;
        }
        while (value > 0);
    }

    public static float WidthOf(int value, in TextShape shape)
    {
        float width = 0;
        do
        {
            width += Of(digits[value % 10], shape).Size.X;
            value /= 10;
        }
        while (value > 0);
        return width;
    }
}
