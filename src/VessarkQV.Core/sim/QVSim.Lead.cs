namespace VessarkQV.Core;

/// <summary>Where to aim at an enemy that walks on while the shot flies.</summary>
public sealed partial class QVSim
{
    /// <summary>Guesses the flight time, looks where the body will be by then, and does so once more from there.</summary>
    internal void PredictLead(QVEnemy enemy, double srcX, double srcY, double projectileSpeed, double dt,
        out double aimX, out double aimY, out double flightTime)
    {
        double speed = dt > 1e-9 ? enemy.stepThisTick / dt : 0;
        aimX = enemy.posX + enemy.offX;
        aimY = enemy.posY + enemy.offY;
        flightTime = Dist(srcX, srcY, aimX, aimY) / projectileSpeed;
        for (int i = 0; i < 2; i++)
        {
            BodyAfter(enemy, speed, flightTime, out aimX, out aimY);
            flightTime = Dist(srcX, srcY, aimX, aimY) / projectileSpeed;
        }
    }

    void BodyAfter(QVEnemy enemy, double speed, double seconds, out double x, out double y)
    {
        if (IsFlowNav)
        {
            x = enemy.posX + speed * enemy.headX * seconds;
            y = enemy.posY + speed * enemy.headY * seconds;
            return;
        }
        double dist = Math.Min(PathLength, enemy.dist + speed * seconds);
        SmoothPointOnPath(dist, out x, out y);
        MarchingFrame(dist, out double dx, out double dy);
        x -= dy * enemy.lat;
        y += dx * enemy.lat;
    }

    static double Dist(double ax, double ay, double bx, double by) => Math.Sqrt((ax - bx) * (ax - bx) + (ay - by) * (ay - by));
}
