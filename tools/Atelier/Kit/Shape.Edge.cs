namespace Atelier;

// Edges that are neither straight nor smooth.
public sealed partial class Shape
{
    /// <summary>Small round bulges instead of the plain contour: curls, bushes, clouds.</summary>
    /// <param name="step">Width of one, in units.</param>
    public Shape Tufted(float step, float depth, uint seed = 1) => WithEdge(step, (from, to, aside, number) =>
    {
        float reach = 1.2f * depth * (1 + 0.25f * Noise.Of(number, seed));
        SKPoint first = Aside(from, aside, reach), second = Aside(to, aside, reach);
        SKPoint[] bulge = new SKPoint[6];
        for (int i = 0; i < bulge.Length; i++)
        {
            float t = i / 6f;
            SKPoint middle = Between(first, second, t);
            bulge[i] = Between(Between(Between(from, first, t), middle, t), Between(middle, Between(second, to, t), t), t);
        }
        return bulge;
    });

    /// <summary>Leaning points instead of the plain contour: fur, feathers, grass, wild hair.</summary>
    /// <param name="lean">How far along its own width the point of each lies.</param>
    public Shape Jagged(float step, float depth, float lean = 0.8f, uint seed = 1) => WithEdge(step, (from, to, aside, number) =>
    {
        float reach = depth * (1 + 0.4f * Noise.Of(number, seed));
        return [from, Aside(Between(from, to, lean * 0.45f), aside, reach * 0.45f), Aside(Between(from, to, lean), aside, reach)];
    });

    delegate SKPoint[] EdgePiece(SKPoint from, SKPoint to, SKPoint aside, int number);

    Shape WithEdge(float step, EdgePiece piece)
    {
        SKPoint[] corners = Evenly(Math.Max(3, (int)MathF.Round(Length / step)));
        float outwards = IsClockwise ? 1 : -1;
        List<SKPoint> edge = new();
        for (int i = 0; i < corners.Length; i++)
        {
            SKPoint from = corners[i], to = corners[(i + 1) % corners.Length];
            float length = MathF.Max(0.1f, SKPoint.Distance(from, to));
            SKPoint aside = new((to.Y - from.Y) / length * outwards, (from.X - to.X) / length * outwards);
            edge.AddRange(piece(from, to, aside, i));
        }
        return new Shape([.. edge]);
    }

    static SKPoint Aside(SKPoint point, SKPoint direction, float distance) =>
        new(point.X + direction.X * distance, point.Y + direction.Y * distance);

    /// <summary>That many points, equally far apart along the contour; corners are cut.</summary>
    SKPoint[] Evenly(int count)
    {
        using SKPath path = ToPath();
        using SKPathMeasure way = new(path, closed);
        SKPoint[] even = new SKPoint[count];
        for (int i = 0; i < count; i++) even[i] = way.GetPosition(way.Length * i / (closed ? count : count - 1));
        return even;
    }

    bool IsClockwise
    {
        get
        {
            float area = 0;
            for (int i = 0; i < points.Length; i++)
            {
                SKPoint here = points[i], next = points[(i + 1) % points.Length];
                area += here.X * next.Y - next.X * here.Y;
            }
            return area > 0;
        }
    }
}
