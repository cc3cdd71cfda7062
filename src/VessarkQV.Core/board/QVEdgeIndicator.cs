namespace VessarkQV.Core;

/// <summary>A badge on a rail around the screen that points at something outside it. Here y grows upward.</summary>
public static class QVEdgeIndicator
{
    /// <summary>Where the way from the middle to the target crosses the rail, and how far to turn an arrow that points up.</summary>
    public static (float X, float Y, float AngleDeg) Solve(float minX, float minY, float maxX, float maxY, float targetX, float targetY)
    {
        float middleX = (minX + maxX) / 2, middleY = (minY + maxY) / 2;
        float halfX = Math.Max(0, (maxX - minX) / 2), halfY = Math.Max(0, (maxY - minY) / 2);
        float dx = targetX - middleX, dy = targetY - middleY;
        if (dx == 0 && dy == 0) return (middleX, middleY + halfY, 0);

        float toSide = dx != 0 && halfX > 0 ? halfX / Math.Abs(dx) : float.PositiveInfinity;
        float toTop = dy != 0 && halfY > 0 ? halfY / Math.Abs(dy) : float.PositiveInfinity;
        float share = Math.Min(toSide, toTop);
        if (float.IsInfinity(share)) share = 0;
        return (middleX + dx * share, middleY + dy * share, Angle(dx, dy));
    }

    /// <summary>Degrees from straight up, against the clock.</summary>
    public static float Angle(float dx, float dy) => (float)(Math.Atan2(-(double)dx, dy) * 180 / Math.PI);
}
