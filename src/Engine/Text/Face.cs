using SkiaSharp;

namespace Engine;

/// <summary>A character's picture in one face. Its width is that at size 1.</summary>
internal readonly record struct Glyph(Face Face, ushort Id, float Width);

/// <summary>One weight of one font file. Measures are for size 1, so that texts grow in exact proportion to their size.</summary>
internal sealed class Face
{
    const float MeasuredAt = 1000;

    readonly SKTypeface typeface;
    readonly bool thicken;

    /// <param name="bold">Thickens the strokes of a face that is not bold itself.</param>
    public Face(SKTypeface typeface, bool bold = false)
    {
        this.typeface = typeface;
        thicken = bold && !typeface.IsBold;
        using var font = At(MeasuredAt);
        var metrics = font.Metrics;
        LineHeight = (metrics.Descent - metrics.Ascent + metrics.Leading) / MeasuredAt;
        Capitals = metrics.CapHeight / MeasuredAt;
    }

    public float LineHeight { get; }
    public float Capitals { get; }

    /// <summary>The empty box.</summary>
    public Glyph Missing => Find(-1, orMissing: true)!.Value;

    public Glyph? Find(int character, bool orMissing = false)
    {
        using var font = At(MeasuredAt);
        ushort id = font.GetGlyph(character);
        return id != 0 || orMissing ? new Glyph(this, id, font.MeasureText([id]) / MeasuredAt) : null;
    }

    /// <summary>Without hinting, glyphs keep their true widths and places: the same lines break on all machines.</summary>
    public SKFont At(float size) => new(typeface, size)
    {
        Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true, Edging = SKFontEdging.Antialias, Embolden = thicken,
    };
}
