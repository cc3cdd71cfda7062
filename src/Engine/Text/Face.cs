using SkiaSharp;

namespace Engine;

/// <summary>A character's picture in one face. Its width is that at size 1.</summary>
readonly record struct Glyph(Face Face, ushort Id, float Width);

/// <summary>One weight of one font file. Measures are for size 1, so that texts grow in exact proportion to their size.</summary>
sealed class Face
{
    const float MeasuredAt = 1000;

    /// <summary>What the library adds to the strokes, both sides together. It leaves the widths alone: letters would touch.</summary>
    const float Thickening = 1 / 32f;

    readonly SKTypeface typeface;
    readonly bool thicken;

    /// <param name="bold">Thickens the strokes of a face that is not bold itself.</param>
    public Face(SKTypeface typeface, bool bold = false)
    {
        this.typeface = typeface;
        thicken = bold && !typeface.IsBold;
        using SKFont font = At(MeasuredAt);
        SKFontMetrics metrics = font.Metrics;
        LineHeight = (metrics.Descent - metrics.Ascent + metrics.Leading) / MeasuredAt;
        Capitals = metrics.CapHeight / MeasuredAt;
    }

    public float LineHeight { get; }
    public float Capitals { get; }

    public Glyph? Find(int character)
    {
        using SKFont font = At(MeasuredAt);
        return font.GetGlyph(character) is var id and not 0 ? Measure(font, id) : null;
    }

    /// <summary>The empty box.</summary>
    public Glyph Missing()
    {
        using SKFont font = At(MeasuredAt);
        return Measure(font, 0);
    }

    /// <summary>Without hinting, glyphs keep their true widths and places: the same lines break on all machines.</summary>
    public SKFont At(float size) => new(typeface, size)
    {
        Hinting = SKFontHinting.None,
        LinearMetrics = true,
        Subpixel = true,
        Edging = SKFontEdging.Antialias,
        Embolden = thicken,
    };

    Glyph Measure(SKFont font, ushort id) => new(this, id, font.MeasureText([id]) / MeasuredAt + (thicken ? Thickening : 0));
}
