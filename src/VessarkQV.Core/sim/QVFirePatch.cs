namespace VessarkQV.Core;

/// <summary>Burning ground that an incendiary shot left. Enemies that walk through it catch fire.</summary>
public sealed class QVFirePatch
{
    public int id;

    /// <summary>The shot that lit it.</summary>
    public int shotId;
    public int towerDefIndex;
    public double x;
    public double y;
    public double radius;

    /// <summary>Damage of one tick of its burn to an enemy of the first wave.</summary>
    public double burnDamage;

    /// <summary>Seconds until it is out.</summary>
    public double remaining;
    public double duration;
    public double slowPct;

    /// <summary>Seconds that enemies burn after leaving it; 0: as long as from any fire.</summary>
    public double burnDuration;

    /// <summary>1 when just lit, 0 when out.</summary>
    public double Life => duration > 1e-9 ? QVBallistics.Clamp01(remaining / duration) : 0;

    public bool Covers(double px, double py) => (px - x) * (px - x) + (py - y) * (py - y) <= radius * radius + 1e-9;

    internal QVFirePatch Copy() => (QVFirePatch)MemberwiseClone();
}
