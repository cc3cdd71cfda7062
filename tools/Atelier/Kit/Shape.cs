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

    /// <summary>That far to the side of the way that the shape takes at a point; below 0: to the other side.</summary>
    public SKPoint Beside(int i, float distance)
    {
        int last = points.Length - 1;
        SKPoint before = points[i > 0 ? i - 1 : closed ? last : 0], after = points[i < last ? i + 1 : closed ? 0 : last];
        float length = SKPoint.Distance(before, after);
        if (length < 0.0001f) return points[i];
        return new SKPoint(points[i].X + (before.Y - after.Y) / length * distance, points[i].Y + (after.X - before.X) / length * distance);
    }

    public SKPath ToPath()
    {
        using SKPathBuilder path = new();
        path.AddPoly(points, closed);
        return path.Detach();
    }

    public static SKPoint Between(SKPoint from, SKPoint to, float share) =>
        new(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share);
}
