namespace VessarkQV.Core;

/// <summary>One kind of enemy, also a ship. Distances are cells, times are seconds; 0 means that it lacks the ability.</summary>
public sealed class QVEnemyDef
{
    /// <summary>Its pictures and texts go by this id as well.</summary>
    public string id = "";
    public double hp;
    public double speed;

    /// <summary>Gold for killing it.</summary>
    public int bounty;

    /// <summary>Lives that it takes when it reaches the goal.</summary>
    public int livesCost;

    /// <summary>100 halves a hit, 300 leaves a quarter.</summary>
    public double armor;

    /// <summary>Share of a slow that it feels; 0: nothing slows or freezes it.</summary>
    public double slowFactor;

    /// <summary>Its hit points grow from wave to wave.</summary>
    public bool scaleHp;

    // --- Only in experiments: what it does to the buildings beside the road

    /// <summary>Farms that burn when it reaches the goal; 0 is 1.</summary>
    public int raidCost;

    /// <summary>"bite" in passing, "ranged" from afar; no text or "none": it leaves them alone.</summary>
    public string attackBehavior = "";
    public double biteDamage;

    /// <summary>How long it stands still after a bite.</summary>
    public double biteStop;
    public double rangedDps;
    public double rangedRange;

    /// <summary>From one shot to the next; each does the damage of the whole time.</summary>
    public double rangedPeriod;

    // --- What it does for itself and for those around it

    /// <summary>Share of a slow that it takes off others.</summary>
    public double slowResistPct;
    public double slowResistRadius;

    /// <summary>It heals others, never itself.</summary>
    public double healPerSec;
    public double healRadius;

    /// <summary>It heals itself, never others.</summary>
    public double regenPerSec;

    /// <summary>Share of the hits that it escapes at full speed. When slowed, it dodges less.</summary>
    public double dodge;

    // --- What it carries. That makes it a ship, unless the cargo comes out when it dies
    public QVWaveEntry[]? cargo;

    /// <summary>"moor": it lands its cargo; "death": the cargo comes out when it dies.</summary>
    public string cargoDelivery = "";

    /// <summary>0: as long as ships usually take.</summary>
    public double unloadSeconds;

    /// <summary>What it weighs when waves are composed; 0: that is worked out from the numbers above.</summary>
    public double pressureWeight;

    /// <summary>The copy shares the cargo.</summary>
    public QVEnemyDef Clone() => (QVEnemyDef)MemberwiseClone();
}
