namespace VessarkQV.Core;

/// <summary>The outline of all lit ground: of each beacon's circle, the arcs that no other beacon covers.</summary>
public static class QVBeaconRingGeometry
{
    /// <summary>Lengths along a circle, in cells.</summary>
    public const float DashCells = 0.3f, GapCells = 0.22f, SampleCells = 0.05f;

    /// <param name="cx">In cells, as the radius is; y grows downward.</param>
    public readonly record struct Circle(float cx, float cy, float r);

    /// <param name="circle">Its place in the list of circles.</param>
    /// <param name="a0">Radians from the direction of x towards that of y.</param>
    public readonly record struct Arc(int circle, float a0, float a1);

    /// <param name="continuous">False: only the dashes of a dashed line.</param>
    public static void Build(List<Circle>? circles, List<Arc> result, bool continuous)
    {
        result.Clear();
        for (int i = 0; i < circles?.Count; i++)
        {
            float r = circles[i].r;
            if (r <= 0) continue;
            float length = 2 * MathF.PI * r;
            int count = Math.Max(1, (int)MathF.Round(length / (DashCells + GapCells)));
            float period = length / count, span = continuous ? period : period * (DashCells / (DashCells + GapCells));
            for (int k = 0; k < count; k++) AddOpenStretches(circles, i, period * k, span, result);
        }
    }

    /// <summary>Tests a stretch in small steps and adds the parts that no other circle covers.</summary>
    static void AddOpenStretches(List<Circle> circles, int index, float start, float span, List<Arc> result)
    {
        Circle circle = circles[index];
        int samples = Math.Max(1, (int)MathF.Ceiling(span / SampleCells)), openSince = -1;
        float step = span / samples;
        for (int i = 0; i < samples; i++)
        {
            bool covered = CoveredByOther(circles, index, circle, (start + step * (i + 0.5f)) / circle.r);
            if (!covered && openSince < 0) openSince = i;
            if (!covered || openSince < 0) continue;
            result.Add(new(index, (start + step * openSince) / circle.r, (start + step * i) / circle.r));
            openSince = -1;
        }
        if (openSince >= 0) result.Add(new(index, (start + step * openSince) / circle.r, (start + span) / circle.r));
    }

    /// <summary>Where two circles only touch, neither covers the other.</summary>
    public static bool CoveredByOther(List<Circle> circles, int index, Circle circle, float angle)
    {
        const float Touch = 0.0001f;
        float x = circle.cx + circle.r * MathF.Cos(angle), y = circle.cy + circle.r * MathF.Sin(angle);
        for (int i = 0; i < circles.Count; i++)
        {
            Circle other = circles[i];
            float dx = x - other.cx, dy = y - other.cy;
            if (i != index && other.r > 0 && dx * dx + dy * dy < other.r * other.r - Touch) return true;
        }
        return false;
    }
}
