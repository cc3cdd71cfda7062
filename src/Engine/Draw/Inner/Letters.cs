using SkiaSharp;

namespace Engine;

/// <summary>
/// White pictures of single letters, for texts in the scene. One em is one world unit; they are held by the start of their base line.
/// </summary>
static class Letters
{
    /// <summary>Pixels of an em, and round each letter: some reach out of their box.</summary>
    const int Size = 64, Margin = 16;

    static readonly Dictionary<(Face Face, ushort Id), Sprite> pictures = [];
    static readonly SKPaint white = new() { IsAntialias = true, Color = SKColors.White };

    /// <summary>Always the same sprite for the same letter.</summary>
    public static Sprite Find(in Glyph glyph)
    {
        if (!pictures.TryGetValue((glyph.Face, glyph.Id), out Sprite? picture))
            pictures[(glyph.Face, glyph.Id)] = picture = Paint(glyph);
        return picture;
    }

    static Sprite Paint(Glyph glyph)
    {
        const int below = Margin + Size / 4;
        int width = (int)(glyph.Width * Size) + 2 * Margin, height = Size + 2 * Margin;
        Texture texture = Texture.Paint(width, height, canvas =>
        {
            using SKFont font = glyph.Face.At(Size);
            using SKTextBlobBuilder builder = new();
            builder.AddRun([glyph.Id], font);
            using SKTextBlob letter = builder.Build()!;
            canvas.DrawText(letter, Margin, height - below, white);
        });
        return new Sprite(texture, new Rect(0, 0, width, height), new Vector2((float)Margin / width, (float)below / height), Size);
    }
}
