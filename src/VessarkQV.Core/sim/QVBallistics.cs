namespace VessarkQV.Core;

/// <summary>The formulas of flying things. Lengths are cells, times seconds.</summary>
public static class QVBallistics
{
    public static double Clamp01(double v) => Math.Clamp(v, 0, 1);

    /// <summary>The longer the way, the higher the arc, up to a limit.</summary>
    public static double ArcHeight(double groundDistance, double perCell, double max) => Math.Min(max, groundDistance * perCell);

    /// <summary>
    /// The share of the flight after which an arc is highest. A shot up the board peaks the later the longer it is;
    /// down the board the peak would lie before the launch.
    /// </summary>
    public static double VertexProgress(double groundDx, double groundDy, double fullRange, double vertexAtUp)
    {
        double distance = Math.Sqrt(groundDx * groundDx + groundDy * groundDy);
        if (distance < 1e-9) return 0;
        return -groundDy / distance * vertexAtUp * (fullRange > 1e-9 ? Math.Min(distance / fullRange, 1) : 1);
    }

    /// <summary>How strongly an arc has to bend to be highest after this share of its flight.</summary>
    public static double ArcHeightForVertexAt(double vertexU, double muzzleHeight) =>
        muzzleHeight > 0 ? muzzleHeight / (4 * Math.Max(1 - 2 * vertexU, 0.1)) : 0;

    /// <summary>Squared distance of a point from the way from a to b, and the share of the way at which it is nearest.</summary>
    public static double PointSegmentDistanceSq(double px, double py, double ax, double ay, double bx, double by, out double t)
    {
        double wayX = bx - ax, wayY = by - ay, lengthSq = wayX * wayX + wayY * wayY;
        t = lengthSq > 1e-12 ? Clamp01(((px - ax) * wayX + (py - ay) * wayY) / lengthSq) : 0;
        double dx = px - (ax + wayX * t), dy = py - (ay + wayY * t);
        return dx * dx + dy * dy;
    }

    /// <summary>The way covered in one step while slowing down evenly, possibly to a halt.</summary>
    public static double DecelStep(double speed, double decel, double dt, out double nextSpeed)
    {
        nextSpeed = speed;
        if (decel <= 0) return speed * dt;
        if (dt >= speed / decel)
        {
            nextSpeed = 0;
            return speed * speed / (2 * decel);
        }
        nextSpeed = speed - decel * dt;
        return speed * dt - 0.5 * decel * dt * dt;
    }

    /// <summary>The deceleration that stops a bolt after the given number of cells.</summary>
    public static double DecelForTravel(double startSpeed, double travel) =>
        travel > 1e-9 ? startSpeed * startSpeed / (2 * travel) : double.MaxValue;
}
