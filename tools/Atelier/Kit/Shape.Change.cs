namespace Atelier;

// Shapes out of other shapes.
public sealed partial class Shape
{
    public Shape Move(float x, float y) => new(SKMatrix.CreateTranslation(x, y).MapPoints(points), closed);

    /// <summary>Clockwise, about (0, 0).</summary>
    public Shape Turn(float degrees) => new(SKMatrix.CreateRotationDegrees(degrees).MapPoints(points), closed);

    /// <summary>Every corner cut by a small curve.</summary>
    public Shape Rounded(float radius)
    {
        const int steps = 6;
        var round = new List<SKPoint>();
        for (int i = 0; i < points.Length; i++)
        {
            SKPoint corner = points[i];
            SKPoint start = Toward(corner, points[(i + points.Length - 1) % points.Length], radius);
            SKPoint end = Toward(corner, points[(i + 1) % points.Length], radius);
            for (int j = 0; j <= steps; j++)
            {
                float t = j / (float)steps;
                round.Add(Between(Between(start, corner, t), Between(corner, end, t), t));
            }
        }
        return new Shape([.. round]);
    }

    /// <summary>That far along a side, but never past its middle: the next corner needs the other half.</summary>
    static SKPoint Toward(SKPoint corner, SKPoint next, float distance) =>
        Between(corner, next, MathF.Min(0.5f, distance / MathF.Max(0.01f, SKPoint.Distance(corner, next))));

    /// <summary>The same way with a point about every <paramref name="step"/> units; corners stay where they are.</summary>
    public Shape Resampled(float step)
    {
        var even = new List<SKPoint>();
        int pieces = closed ? points.Length : points.Length - 1;
        for (int i = 0; i < pieces; i++)
        {
            SKPoint from = points[i], to = points[(i + 1) % points.Length];
            float length = SKPoint.Distance(from, to);
            if (length < 0.0001f) continue;
            int count = Math.Max(1, (int)MathF.Round(length / step));
            for (int j = 0; j < count; j++) even.Add(Between(from, to, j / (float)count));
        }
        if (!closed) even.Add(points[^1]);
        return new Shape([.. even], closed);
    }

    /// <summary>A line given width: a river, a rope, a limb.</summary>
    public Shape Thick(float start, float end)
    {
        int last = points.Length - 1;
        var sides = new SKPoint[points.Length * 2];
        for (int i = 0; i <= last; i++)
        {
            float half = (start + (end - start) * i / last) / 2;
            sides[i] = Beside(i, half);
            sides[^(i + 1)] = Beside(i, -half);
        }
        return new Shape(sides);
    }

    /// <summary>The contour round this shape and one that overlaps it.</summary>
    public Shape And(Shape other)
    {
        using SKPath mine = ToPath(), its = other.ToPath(), both = mine.Op(its, SKPathOp.Union);
        return new Shape(both.Points);
    }
}
