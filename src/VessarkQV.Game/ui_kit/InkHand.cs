namespace VessarkQV.Game;

/// <summary>
/// Draws lines that look hand-made: edges wobble a little, and the width varies. The same shape always comes out
/// the same. Lengths are panel units.
/// </summary>
static class InkHand
{
    public const float Wobble = 0.55f, WidthVariation = 0.18f, EdgeRoughness = 0.42f;
    const float LeastHalfWidth = 0.4f, Nothing = 0.001f;

    /// <summary>An open line of ink.</summary>
    /// <param name="sampleSpacing">At least 2.</param>
    public static void PaintHandStroke(Painter pen, ReadOnlySpan<Vector2> path, Color color, float width, uint seed, float sampleSpacing) =>
        InkArea(pen, Trace(path, false, seed, sampleSpacing), false, color, width, seed);

    /// <summary>A filled shape with an ink outline.</summary>
    public static void PaintHandShape(
        Painter pen, ReadOnlySpan<Vector2> shape, Color fill, Color outline, float outlineWidth, uint seed, float sampleSpacing)
    {
        Vector2[] edge = Trace(shape, true, seed, sampleSpacing);
        FillPath(pen, edge, fill);
        InkArea(pen, edge, true, outline, outlineWidth, seed + 71);
    }

    /// <summary>The path as the hand follows it, in even steps.</summary>
    public static Vector2[] Trace(ReadOnlySpan<Vector2> path, bool closed, uint seed, float sampleSpacing)
    {
        Vector2[] even = ResamplePath(path, closed, sampleSpacing);
        Vector2[] traced = new Vector2[even.Length];
        for (int i = 0; i < even.Length; i++) traced[i] = even[i] + PathNormal(even, i, closed) * Wobble * Noise(i, even.Length, 24, seed);
        return traced;
    }

    public static void FillPath(Painter pen, ReadOnlySpan<Vector2> points, Color color, Vector2 offset = default)
    {
        if (points.Length <= 2) return;
        pen.Begin();
        pen.MoveTo(points[0] + offset);
        foreach (Vector2 p in points[1..]) pen.LineTo(p + offset);
        pen.Close();
        pen.Color = color;
        pen.Fill();
    }

    /// <summary>The ribbon of ink along a line that is traced already.</summary>
    public static void InkArea(
        Painter pen, ReadOnlySpan<Vector2> line, bool closed, Color color, float width, uint seed, Vector2 offset = default)
    {
        if (width <= 0 || line.Length < 2) return;
        pen.Begin();
        for (int i = 0; i < line.Length; i++)
        {
            Vector2 p = line[i] + offset + PathNormal(line, i, closed) * HalfWidth(i, line.Length, width, seed, seed + 30);
            if (i == 0) pen.MoveTo(p);
            else pen.LineTo(p);
        }
        if (closed) pen.Close();
        for (int i = line.Length - 1; i >= 0; i--)
        {
            Vector2 p = line[i] + offset - PathNormal(line, i, closed) * HalfWidth(i, line.Length, width, seed, seed + 54);
            if (closed && i == line.Length - 1) pen.MoveTo(p);
            else pen.LineTo(p);
        }
        pen.Close();
        pen.Color = color;
        // The two edges of a ring run opposite ways, so its middle stays free. The even-odd rule would tear holes at sharp points.
        pen.Fill();
    }

    static float HalfWidth(int i, int count, float width, uint seed, uint edge) => MathF.Max(
        LeastHalfWidth,
        width * 0.5f * (1 + WidthVariation * Noise(i, count, 15, seed + 14)) + EdgeRoughness * Noise(i, count, 2.8f, edge));

    /// <summary>-1 to 1, smooth, and without a seam where a closed line ends.</summary>
    public static float Noise(int sample, int count, float wavelength, uint seed)
    {
        int knots = Math.Max(2, (int)MathF.Ceiling(count * 2 / wavelength));
        float x = (float)sample / count * knots;
        int knot = (int)x;
        float t = x - knot, from = Knot(knot), to = Knot(knot + 1);
        return from + Math.Clamp(t * t * (3 - 2 * t), 0, 1) * (to - from);

        float Knot(int j)
        {
            uint h = unchecked(seed * 668265263u + (uint)(j % knots) * 374761393u);
            h = unchecked((h ^ h >> 13) * 1274126177u);
            return ((h >> 16) ^ (h & 0xFFFF)) / 32767.5f - 1;
        }
    }

    static Vector2 PathNormal(ReadOnlySpan<Vector2> points, int i, bool closed)
    {
        int last = points.Length - 1;
        Vector2 next = points[i < last ? i + 1 : closed ? 0 : last], previous = points[i > 0 ? i - 1 : closed ? last : 0];
        Vector2 along = next - previous;
        return along.LengthSquared() > 0.0001f ? Vector2.Normalize(new Vector2(-along.Y, along.X)) : Vector2.UnitY;
    }

    /// <summary>Points in even steps. Of an open path both ends are among them; a closed one does not repeat its start.</summary>
    public static Vector2[] ResamplePath(ReadOnlySpan<Vector2> source, bool closed, float sampleSpacing)
    {
        if (source.Length < 2) return [];
        int segments = closed ? source.Length : source.Length - 1;
        float length = 0;
        for (int i = 0; i < segments; i++) length += Vector2.Distance(source[i], source[(i + 1) % source.Length]);
        if (length <= Nothing) return [];

        int steps = (int)MathF.Ceiling(length / MathF.Max(2, sampleSpacing));
        Vector2[] points = new Vector2[closed ? Math.Max(4, steps) : Math.Max(2, steps + 1)];
        float step = length / (closed ? points.Length : points.Length - 1), start = 0;
        int segment = 0;
        for (int i = 0; i < points.Length; i++)
        {
            float size = SizeOf(source, segment);
            while (segment < segments - 1 && start + size < step * i)
            {
                start += size;
                size = SizeOf(source, ++segment);
            }
            float share = Math.Clamp((step * i - start) / size, 0, 1);
            points[i] = Vector2.Lerp(source[segment], source[(segment + 1) % source.Length], share);
        }
        return points;
    }

    static float SizeOf(ReadOnlySpan<Vector2> source, int segment) =>
        MathF.Max(Nothing, Vector2.Distance(source[segment], source[(segment + 1) % source.Length]));
}
