namespace VessarkObrent.Core;

/// <summary>One enemy of the running wave. It walks to a building and strikes it, and may end as a plunderer on its way home.</summary>
public sealed class Enemy2
{
    /// <summary>Counts up through all waves of a city.</summary>
    public int spawnId;

    /// <summary>Its row in <see cref="ObrentConfigData.enemies"/>.</summary>
    public int defIndex;
    public double hp, maxHp;
    public double x, y;

    /// <summary>The share of its speed that is lost, and for how many seconds more.</summary>
    public double slowPct, slowTimer;

    /// <summary>Seconds until the next blow.</summary>
    public double atkTimer;
    public Building2? target;
    public bool plunderer;

    /// <summary>The gold that the city loses when the plunderer leaves the board.</summary>
    public int bag;

    /// <summary>Where a plunderer walks to, beyond the edge.</summary>
    public double exitX, exitY;
    public bool alive = true;

    /// <summary>It left the board as a plunderer.</summary>
    public bool exited;
}
