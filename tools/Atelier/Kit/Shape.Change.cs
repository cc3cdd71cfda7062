namespace Atelier;

// Shapes out of other shapes.
public sealed partial class Shape
{
    public Shape Move(float x, float y) => new(SKMatrix.CreateTranslation(x, y).MapPoints(points), closed);

    /// <summary>Clockwise.</summary>
    public Shape Turn(float degrees, float aboutX = 0, float aboutY = 0) => Placed(SKMatrix.CreateRotationDegrees(degrees, aboutX, aboutY));

    /// <summary>Negative numbers mirror.</summary>
    public Shape Scale(float x, float y, float aboutX = 0, float aboutY = 0) => Placed(SKMatrix.CreateScale(x, y, aboutX, aboutY));

    public Shape Placed(in SKMatrix place) => place.IsIdentity ? this : new(place.MapPoints(points), closed);

    /// <summary>Every corner cut by a small curve.</summary>
    public Shape Rounded(float radius)
    {
        const int steps = 6;
        List<SKPoint> round = new();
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
        List<SKPoint> even = new();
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
        SKPoint[] sides = new SKPoint[points.Length * 2];
        for (int i = 0; i <= last; i++)
        {
            float half = (start + (end - start) * i / last) / 2;
            sides[i] = Beside(i, half);
            sides[^(i + 1)] = Beside(i, -half);
        }
        return new Shape(sides);
    }

    /// <summary>A line given width, with round ends.</summary>
    public Shape Tube(float start, float end)
    {
        SKPoint[] way = Resampled(2.5f).Points;
        Shape sides = new Shape(way, closed: false).Thick(start, end);
        int last = way.Length - 1;
        return new Shape(
        [
            .. sides.Points[..(last + 1)], .. Cap(way[last], sides.Points[last], end),
            .. sides.Points[(last + 1)..], .. Cap(way[0], sides.Points[^1], start),
        ]);
    }

    /// <summary>Half a circle from one side of a line's end to the other.</summary>
    static SKPoint[] Cap(SKPoint middle, SKPoint side, float width)
    {
        float from = MathF.Atan2(side.Y - middle.Y, side.X - middle.X) * 180 / MathF.PI;
        SKPoint[] points = new SKPoint[5];
        for (int i = 0; i < points.Length; i++) points[i] = OnOval(middle.X, middle.Y, width / 2, width / 2, from - 30 * (i + 1));
        return points;
    }

    /// <summary>The contour round this shape and one that overlaps it.</summary>
    public Shape And(Shape other) => Combined(other, SKPathOp.Union);

    /// <summary>
    /// What is left when another shape is cut away; of several pieces the longest. For holes see <see cref="Drawing.Outside"/>.
    /// </summary>
    public Shape Without(Shape other) => Combined(other, SKPathOp.Difference);

    /// <summary>What lies in both shapes; of several pieces the longest.</summary>
    public Shape Common(Shape other) => Combined(other, SKPathOp.Intersect);

    Shape Combined(Shape other, SKPathOp operation)
    {
        using SKPath mine = ToPath(), its = other.ToPath(), result = mine.Op(its, operation);
        return Traced(result).MaxBy(piece => piece.Length) ?? new Shape([]);
    }
}
