namespace Atelier;

/// <summary>
/// One thing put together from inked shapes, back to front, and painted in two passes: first every contour in thick ink, then every
/// colour with a thin line. What remains of the first pass is one heavy contour round the whole thing, whatever it is made of.
/// </summary>
public sealed class Cutout(SKColor ink, float outer, float inner)
{
    sealed record Part(Shape Shape, uint Seed, bool Contour, Action<SKCanvas, Shape> Color);

    readonly List<Part> parts = [];

    /// <summary>A flat body.</summary>
    public void Flat(Shape shape, SKColor color) => Add(shape, (canvas, drawn) => canvas.Fill(drawn, color));

    /// <summary>A round body: a hard-edged light at the upper left, a hard-edged shade at the lower right.</summary>
    public void Body(Shape shape, Tone tone, float light, float shade, Action<SKCanvas>? inside = null) => Add(shape, (canvas, drawn) =>
    {
        using SKPath path = drawn.ToPath();
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        canvas.DrawColor(tone.Base);
        Crescent(canvas, path, tone.Light, light);
        Crescent(canvas, path, tone.Dark, -shade);
        inside?.Invoke(canvas);
        canvas.Restore();
    });

    /// <summary>A line of its own: a mast, a stalk. It gets no contour in the second pass.</summary>
    public void Line(Shape line, float width) => parts.Add(new Part(line, NextSeed, false, (canvas, drawn) => canvas.Line(drawn, ink, width)));

    public void Paint(SKCanvas canvas)
    {
        foreach (Part part in parts)
        {
            if (!part.Contour) continue;
            canvas.Line(part.Shape, ink, outer * 2, part.Seed);
            // Once more, a little away from the light, where a contour is heavier.
            canvas.Line(part.Shape.Move(outer * 0.22f, outer * 0.38f), ink, outer * 2, part.Seed);
        }
        foreach (Part part in parts)
        {
            part.Color(canvas, part.Shape);
            if (part.Contour) canvas.Line(part.Shape, ink, inner, part.Seed + 1);
        }
    }

    uint NextSeed => (uint)parts.Count * 7 + 17;

    void Add(Shape shape, Action<SKCanvas, Shape> color)
    {
        uint seed = NextSeed;
        parts.Add(new Part(Ink.ByHand(shape, seed), seed, true, color));
    }

    /// <summary>What the shape, moved by that much to the lower right, leaves free of itself.</summary>
    static void Crescent(SKCanvas canvas, SKPath shape, SKColor color, float width)
    {
        if (width == 0) return;
        using var moved = new SKPath(shape);
        moved.Transform(SKMatrix.CreateTranslation(width * 0.75f, width * 0.66f));
        canvas.Save();
        canvas.ClipPath(moved, SKClipOperation.Difference, true);
        canvas.DrawColor(color);
        canvas.Restore();
    }
}
