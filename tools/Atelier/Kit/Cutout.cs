namespace Atelier;

/// <summary>
/// One thing put together from inked shapes, back to front, and painted in two passes: first every contour in thick ink, then every
/// colour with a thin line. What remains of the first pass is one heavy contour round the whole thing, whatever it is made of.
/// </summary>
public sealed class Cutout(SKColor ink, float outer, float inner)
{
    sealed record Part(Shape Shape, uint Seed, bool HasContour, Action<SKCanvas> Color);

    readonly List<Part> parts = [];

    /// <summary>Each part trembles in its own way.</summary>
    uint NextSeed => (uint)parts.Count * 7 + 17;

    /// <summary>A body, lit from the upper left: see <see cref="Relief.Body"/>.</summary>
    /// <param name="inside">Paints on the body and never beyond it.</param>
    public void Add(Shape shape, Tone tone, float light, float shade, Action<SKCanvas>? inside = null)
    {
        uint seed = NextSeed;
        Shape drawn = Ink.ByHand(shape, seed);
        parts.Add(new Part(drawn, seed, true, canvas =>
        {
            canvas.Body(drawn, tone, light, shade, Relief.FromUpperLeft);
            if (inside != null) canvas.Within(drawn, inside);
        }));
    }

    /// <summary>A stalk, a mast, a rope: ink and nothing else.</summary>
    public void AddLine(Shape line, float width)
    {
        uint seed = NextSeed;
        parts.Add(new Part(line, seed, false, canvas => canvas.Stroke(line, ink, width, seed)));
    }

    public void Paint(SKCanvas canvas)
    {
        foreach (Part part in parts)
        {
            if (!part.HasContour) continue;
            canvas.Stroke(part.Shape, ink, outer * 2, part.Seed);
            // Once more, a little away from the light, where a contour is heavier.
            canvas.Stroke(part.Shape.Move(outer * 0.22f, outer * 0.38f), ink, outer * 2, part.Seed);
        }
        foreach (Part part in parts)
        {
            part.Color(canvas);
            if (part.HasContour) canvas.Stroke(part.Shape, ink, inner, part.Seed + 1);
        }
    }
}
