namespace Atelier;

/// <summary>The hand that draws every picture: no contour is quite straight, no line equally wide.</summary>
public static class Ink
{
    const float Wobble = 0.42f, WobbleWave = 24;
    const float Breath = 0.2f, BreathWave = 16;

    /// <summary>Units between two points of a line; finer shows nothing more. A broad line needs fewer.</summary>
    const float Step = 3;

    /// <summary>The contour as a hand would draw it.</summary>
    public static Shape ByHand(Shape shape, uint seed)
    {
        float length = shape.Length, at = 0;
        if (length < 10) return shape;

        Shape even = shape.Resampled(Step);
        SKPoint[] points = even.Points;
        SKPoint[] drawn = new SKPoint[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            drawn[i] = even.Beside(i, Wobble * Noise.Along(at, length, WobbleWave, seed));
            at += SKPoint.Distance(points[i], points[(i + 1) % points.Length]);
        }
        return new Shape(drawn, shape.Closed);
    }

    /// <summary>A brush line along a shape.</summary>
    /// <param name="taper">How much of the width the ends of an open line lose, 0 to 1.</param>
    public static void Stroke(this SKCanvas canvas, Shape shape, SKColor color, float width, uint seed = 1, float taper = 0)
    {
        Shape even = shape.Resampled(MathF.Max(Step, width / 6));
        SKPoint[] points = even.Points;
        float length = MathF.Max(1, even.Length), at = 0;

        // Round dabs joined by straight pieces, all turning the same way, so that the whole line is one area without seams.
        using SKPathBuilder brush = new();
        SKPoint before = default;
        float radiusBefore = 0;
        for (int i = 0; i < points.Length + (even.Closed ? 1 : 0); i++)
        {
            SKPoint point = points[i % points.Length];
            if (i > 0) at += SKPoint.Distance(before, point);
            float radius = width / 2 * (1 + Breath * Noise.Along(at % length, length, BreathWave, seed));
            if (!even.Closed) radius *= 1 - taper * MathF.Pow(MathF.Abs(2 * at / length - 1), 3);

            brush.AddCircle(point.X, point.Y, radius);
            if (i > 0) AddPiece(brush, before, radiusBefore, point, radius);
            before = point;
            radiusBefore = radius;
        }
        using SKPath path = brush.Detach();
        using SKPaint paint = new() { IsAntialias = true, Color = color };
        canvas.DrawPath(path, paint);
    }

    static void AddPiece(SKPathBuilder brush, SKPoint a, float radiusA, SKPoint b, float radiusB)
    {
        float length = SKPoint.Distance(a, b);
        if (length < 0.0001f) return;
        float x = (b.Y - a.Y) / length, y = (a.X - b.X) / length;
        brush.AddPoly(
        [
            new(a.X + x * radiusA, a.Y + y * radiusA), new(b.X + x * radiusB, b.Y + y * radiusB),
            new(b.X - x * radiusB, b.Y - y * radiusB), new(a.X - x * radiusA, a.Y - y * radiusA),
        ], true);
    }
}
