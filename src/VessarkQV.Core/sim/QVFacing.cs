namespace VessarkQV.Core;

/// <summary>Enemies are drawn facing left or right. One that walks up or down the screen keeps its side.</summary>
public static class QVFacing
{
    /// <summary>A direction counts as sideways from this x on.</summary>
    public const double DeadBand = 0.3;

    public static bool Resolve(double tangentX, bool currentRight) => Math.Abs(tangentX) > DeadBand ? tangentX > 0 : currentRight;

    /// <summary>The side to which an enemy will turn first on the way ahead, searched in steps of this many cells.</summary>
    public static bool InitialRight(QVSim? sim, QVEnemy? enemy, double step)
    {
        if (sim == null || enemy == null) return true;
        if (!sim.IsFlowNav) return InitialRight(sim, enemy.dist, step);
        double x = enemy.posX, y = enemy.posY;
        for (int i = 0; i < 400 && sim.SampleFlow(x, y, out double dx, out double dy); i++)
        {
            if (Math.Abs(dx) > DeadBand) return dx > 0;
            x += dx * step;
            y += dy * step;
            if (sim.AtGoal(x, y)) return true;
        }
        return true;
    }

    /// <summary>The same along the waypoints, from a distance on.</summary>
    public static bool InitialRight(QVSim? sim, double d, double step)
    {
        for (; d <= sim?.PathLength; d += step)
        {
            sim.MarchingFrame(d, out double dx, out _);
            if (Math.Abs(dx) > DeadBand) return dx > 0;
        }
        return true;
    }
}
