using System.Globalization;

namespace Atelier;

// Shapes out of the painting library's paths.
public sealed partial class Shape
{
    /// <summary>Units between two points of a curve.</summary>
    const float CurveStep = 2;

    /// <summary>
    /// For curves that are easier to write as a pen would move: "M0 0 L10 0 C10 5 5 10 0 10 Z", as in SVG files. Only the first contour.
    /// </summary>
    public static Shape Drawn(FormattableString moves)
    {
        using SKPath path = SKPath.ParseSvgPathData(moves.ToString(CultureInfo.InvariantCulture))
            ?? throw new ArgumentException($"\"{moves}\" is no path");
        return Traced(path)[0];
    }

    /// <summary>One shape for each contour.</summary>
    public static List<Shape> Traced(SKPath path)
    {
        List<Shape> shapes = new();
        List<SKPoint> points = new();
        SKPoint[] ends = new SKPoint[4];
        using SKPath.RawIterator steps = path.CreateRawIterator();
        for (SKPathVerb step = steps.Next(ends); step != SKPathVerb.Done; step = steps.Next(ends))
        {
            if (step == SKPathVerb.Move) Finish(false);
            switch (step)
            {
                case SKPathVerb.Move: points.Add(ends[0]); break;
                case SKPathVerb.Line: points.Add(ends[1]); break;
                case SKPathVerb.Quad: Bend(points, ends[0], ends[1], ends[1], ends[2], 2 / 3f); break;
                case SKPathVerb.Conic: Bend(points, ends[0], ends[1], ends[1], ends[2], Pull(steps.ConicWeight())); break;
                case SKPathVerb.Cubic: Bend(points, ends[0], ends[1], ends[2], ends[3], 1); break;
                case SKPathVerb.Close: Finish(true); break;
            }
        }
        Finish(false);
        return shapes;

        void Finish(bool closed)
        {
            if (closed && points.Count > 1 && SKPoint.Distance(points[0], points[^1]) < 0.001f) points.RemoveAt(points.Count - 1);
            if (points.Count > 1) shapes.Add(new Shape([.. points], closed));
            points.Clear();
        }
    }

    /// <summary>How far a cubic curve's handles reach towards the corner to follow a part of an oval.</summary>
    static float Pull(float weight) => 4 * weight / (3 * (1 + weight));

    /// <summary>A cubic curve, without its first point.</summary>
    /// <param name="pull">How much of the way to their corners the handles go.</param>
    static void Bend(List<SKPoint> points, SKPoint from, SKPoint corner, SKPoint corner2, SKPoint to, float pull)
    {
        SKPoint a = Between(from, corner, pull), b = Between(to, corner2, pull);
        float length = SKPoint.Distance(from, a) + SKPoint.Distance(a, b) + SKPoint.Distance(b, to);
        int count = Math.Max(4, (int)(length / CurveStep));
        for (int i = 1; i <= count; i++)
        {
            float t = i / (float)count;
            SKPoint middle = Between(a, b, t);
            points.Add(Between(Between(Between(from, a, t), middle, t), Between(middle, Between(b, to, t), t), t));
        }
    }
}
