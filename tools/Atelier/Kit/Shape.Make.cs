namespace Atelier;

// Shapes out of numbers. Painters write "using static Atelier.Shape" to have them at hand.
public sealed partial class Shape
{
    /// <summary>Straight from point to point: x, y, x, y, ...</summary>
    public static Shape Poly(params ReadOnlySpan<float> xy) => new(Pairs(xy));

    public static Shape Line(params ReadOnlySpan<float> xy) => new(Pairs(xy), closed: false);

    /// <summary>A smooth contour through the given points.</summary>
    public static Shape Blob(params ReadOnlySpan<float> xy) => Smooth(Pairs(xy), closed: true);
    public static Shape Blob(SKPoint[] through) => Smooth(through, closed: true);

    /// <summary>A smooth line through the given points.</summary>
    public static Shape Curve(params ReadOnlySpan<float> xy) => Smooth(Pairs(xy), closed: false);
    public static Shape Curve(SKPoint[] through) => Smooth(through, closed: false);

    /// <summary>A limb, a rod, a rope from one point to another, round at both ends.</summary>
    public static Shape Rod(float x, float y, float toX, float toY, float width, float? endWidth = null) =>
        Line(x, y, toX, toY).Tube(width, endWidth ?? width);

    public static Shape Box(float x, float y, float width, float height) => Poly(x, y, x + width, y, x + width, y + height, x, y + height);

    public static Shape RoundBox(float x, float y, float width, float height, float radius) => Box(x, y, width, height).Rounded(radius);

    public static Shape Oval(float x, float y, float radiusX, float radiusY)
    {
        SKPoint[] points = new SKPoint[48];
        for (int i = 0; i < points.Length; i++) points[i] = OnOval(x, y, radiusX, radiusY, i * 360f / points.Length);
        return new Shape(points);
    }

    /// <summary>A part of an oval. Degrees run clockwise from the right.</summary>
    public static Shape Arc(float x, float y, float radiusX, float radiusY, float from, float to)
    {
        SKPoint[] points = new SKPoint[Math.Max(3, (int)MathF.Abs(to - from) / 8)];
        for (int i = 0; i < points.Length; i++) points[i] = OnOval(x, y, radiusX, radiusY, from + (to - from) * i / (points.Length - 1));
        return new Shape(points, closed: false);
    }

    /// <summary>The first point looks up.</summary>
    /// <param name="turn">Degrees, clockwise.</param>
    public static Shape Star(float x, float y, float radius, float innerRadius, int count, float turn = 0)
    {
        SKPoint[] points = new SKPoint[count * 2];
        for (int i = 0; i < points.Length; i++)
        {
            float reach = i % 2 == 0 ? radius : innerRadius;
            points[i] = OnOval(x, y, reach, reach, turn - 90 + i * 180f / count);
        }
        return new Shape(points);
    }

    public static Shape Diamond(float x, float y, float halfWidth, float halfHeight) =>
        Poly(x, y - halfHeight, x + halfWidth, y, x, y + halfHeight, x - halfWidth, y);

    /// <summary>A line towards the middle of an oval, from its contour to that of a smaller one inside: seats, flutes, rays.</summary>
    public static Shape Spoke(float x, float y, float radiusX, float radiusY, float innerX, float innerY, float degrees) =>
        new([OnOval(x, y, radiusX, radiusY, degrees), OnOval(x, y, innerX, innerY, degrees)], closed: false);

    /// <summary>Degrees run clockwise from the right.</summary>
    public static SKPoint OnOval(float x, float y, float radiusX, float radiusY, float degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new SKPoint(x + radiusX * cos, y + radiusY * sin);
    }

    /// <summary>Each stretch between two points bends so that it meets its neighbours without a corner (Catmull-Rom).</summary>
    static Shape Smooth(SKPoint[] through, bool closed)
    {
        const int steps = 8;
        int count = through.Length;
        List<SKPoint> smooth = new();
        for (int i = 0; i < (closed ? count : count - 1); i++)
            for (int j = 0; j < steps; j++)
                smooth.Add(Bend(At(i - 1), At(i), At(i + 1), At(i + 2), j / (float)steps));
        if (!closed) smooth.Add(through[^1]);
        return new Shape([.. smooth], closed);

        SKPoint At(int i) => through[closed ? (i + count) % count : Math.Clamp(i, 0, count - 1)];
    }

    static SKPoint Bend(SKPoint a, SKPoint b, SKPoint c, SKPoint d, float t)
    {
        return new SKPoint(Axis(a.X, b.X, c.X, d.X), Axis(a.Y, b.Y, c.Y, d.Y));

        float Axis(float a, float b, float c, float d) =>
            0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }

    static SKPoint[] Pairs(ReadOnlySpan<float> xy)
    {
        SKPoint[] points = new SKPoint[xy.Length / 2];
        for (int i = 0; i < points.Length; i++) points[i] = new SKPoint(xy[2 * i], xy[2 * i + 1]);
        return points;
    }
}
