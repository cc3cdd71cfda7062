namespace VessarkQV.Core;

/// <summary>Places and directions along the way from waypoint to waypoint, and where a body looks.</summary>
public sealed partial class QVSim
{
    /// <summary>The point at a distance; the first waypoint before the beginning, the last one behind the end.</summary>
    public void PointOnPath(double d, out double x, out double y)
    {
        (x, y) = d <= 0 ? (wpX[0], wpY[0]) : (wpX[^1], wpY[^1]);
        if (d <= 0) return;
        for (int i = 1; i < cumLen.Length; i++)
        {
            if (d > cumLen[i]) continue;
            double t = (d - cumLen[i - 1]) / (cumLen[i] - cumLen[i - 1]);
            x = wpX[i - 1] + (wpX[i] - wpX[i - 1]) * t;
            y = wpY[i - 1] + (wpY[i] - wpY[i - 1]) * t;
            return;
        }
    }

    /// <summary>Like <see cref="PointOnPath"/>, but the way goes straight on at both ends.</summary>
    public void RawPointOnPath(double d, out double x, out double y)
    {
        PointOnPath(d, out x, out y);
        double beyond = d < 0 ? d : Math.Max(d - PathLength, 0);
        if (beyond == 0) return;
        DirectionOnPath(d < 0 ? 0 : PathLength, out double dx, out double dy);
        x += beyond * dx;
        y += beyond * dy;
    }

    /// <summary>The way with round corners: the mean of all points that are not further along it than the smoothing.</summary>
    public void SmoothPointOnPath(double d, out double x, out double y)
    {
        double smoothing = Cfg.crowd?.cornerSmoothing ?? 0;
        if (smoothing <= 0)
        {
            PointOnPath(d, out x, out y);
            return;
        }

        // Between two waypoints the mean lies half way, so the sum over the straight pieces is exact.
        double from = d - smoothing, end = d + smoothing, sumX = 0, sumY = 0;
        RawPointOnPath(from, out double fromX, out double fromY);
        for (int i = 0; i <= cumLen.Length; i++)
        {
            double to = i < cumLen.Length ? cumLen[i] : end;
            if (to <= from || to > end) continue;
            RawPointOnPath(to, out double toX, out double toY);
            sumX += (to - from) * ((fromX + toX) / 2);
            sumY += (to - from) * ((fromY + toY) / 2);
            from = to;
            fromX = toX;
            fromY = toY;
        }
        x = sumX / (2 * smoothing);
        y = sumY / (2 * smoothing);
    }

    /// <summary>The direction of the leg at a distance; before the first leg and behind the last one, theirs.</summary>
    public void DirectionOnPath(double d, out double dx, out double dy)
    {
        dx = 0;
        dy = 1;
        if (wpX.Length < 2) return;
        int i = 1;
        while (i < wpX.Length - 1 && cumLen[i] < d) i++;
        TryDirection(wpX[i] - wpX[i - 1], wpY[i] - wpY[i - 1], ref dx, ref dy);
    }

    /// <summary>The direction in which a body at a distance marches: it turns gradually around the corners.</summary>
    public void MarchingFrame(double d, out double dx, out double dy)
    {
        DirectionOnPath(d, out dx, out dy);
        if (Cfg.crowd is not { cornerSmoothing: > 0 } crowd) return;
        RawPointOnPath(d - crowd.cornerSmoothing, out double fromX, out double fromY);
        RawPointOnPath(d + crowd.cornerSmoothing, out double toX, out double toY);
        TryDirection(toX - fromX, toY - fromY, ref dx, ref dy);
    }

    /// <summary>How far along the way the place nearest to a point is, to about 1/256 of the way; of several the first.</summary>
    double ProgressAtParentLine(double x, double y)
    {
        const int Samples = 256;
        double nearest = 0, least = double.PositiveInfinity;
        for (int k = 0; k <= Samples; k++)
        {
            double d = PathLength * k / Samples;
            PointOnPath(d, out double px, out double py);
            double distanceSq = (px - x) * (px - x) + (py - y) * (py - y);
            if (distanceSq >= least) continue;
            nearest = d;
            least = distanceSq;
        }
        return nearest;
    }

    /// <summary>Leaves the direction as it is when the way is too short to have one.</summary>
    static void TryDirection(double wayX, double wayY, ref double dx, ref double dy)
    {
        double length = Math.Sqrt(wayX * wayX + wayY * wayY);
        if (length < 1e-9) return;
        dx = wayX / length;
        dy = wayY / length;
    }

    public void HeadingOf(QVEnemy enemy, out double dx, out double dy)
    {
        if (!IsFlowNav) MarchingFrame(enemy.dist, out dx, out dy);
        else if (enemy.headX * enemy.headX + enemy.headY * enemy.headY < 1e-12)
        {
            dx = 0;
            dy = 1;
        }
        else
        {
            dx = enemy.headX;
            dy = enemy.headY;
        }
    }
}
