namespace Atelier;

/// <summary>
/// What everything is drawn with: points joined by short straight pieces, in the picture's own units, y down.
/// Closed, unless it is a line. A shape never changes; moving it makes another one.
/// </summary>
public sealed partial class Shape(SKPoint[] points, bool closed = true)
{
    public SKPoint[] Points => points;
    public bool Closed => closed;

    public float Length
    {
        get
        {
            float length = 0;
            for (int i = closed ? 0 : 1; i < points.Length; i++)
                length += SKPoint.Distance(points[i], points[(i + points.Length - 1) % points.Length]);
            return length;
        }
    }

    public Shape Move(float x, float y) => Placed(SKMatrix.CreateTranslation(x, y));

    /// <summary>Clockwise, about a point.</summary>
    public Shape Turn(float degrees, float x = 0, float y = 0) => Placed(SKMatrix.CreateRotationDegrees(degrees, x, y));

    public Shape Scale(float x, float y) => Placed(SKMatrix.CreateScale(x, y));

    public Shape Placed(SKMatrix at) => new(at.MapPoints(points), closed);

    /// <summary>The same contour with a point about every <paramref name="step"/> units; corners stay where they are.</summary>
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
            SKPoint side = SideAt(i);
            float half = (start + (end - start) * i / last) / 2;
            sides[i] = new SKPoint(points[i].X + side.X * half, points[i].Y + side.Y * half);
            sides[^(i + 1)] = new SKPoint(points[i].X - side.X * half, points[i].Y - side.Y * half);
        }
        return new Shape(sides);
    }

    /// <summary>The contour round this shape and one that overlaps it.</summary>
    public Shape And(Shape other)
    {
        using SKPath mine = ToPath(), its = other.ToPath(), both = mine.Op(its, SKPathOp.Union);
        return new Shape(both.Points);
    }

    /// <summary>One unit to the side of the way that the contour takes at a point.</summary>
    public SKPoint SideAt(int i)
    {
        int last = points.Length - 1;
        SKPoint before = points[i > 0 ? i - 1 : closed ? last : 0], after = points[i < last ? i + 1 : closed ? 0 : last];
        float length = SKPoint.Distance(before, after);
        return length < 0.0001f ? default : new SKPoint((before.Y - after.Y) / length, (after.X - before.X) / length);
    }

    public SKPath ToPath()
    {
        using var path = new SKPathBuilder();
        path.AddPoly(points, closed);
        return path.Detach();
    }

    public static SKPoint Between(SKPoint from, SKPoint to, float share) =>
        new(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share);
}
