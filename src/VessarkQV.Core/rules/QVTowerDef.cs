using System.Text.Json.Serialization;

namespace VessarkQV.Core;

/// <summary>
/// One kind of tower, also a house, a trap or a fire basket. Distances are cells, times are seconds; 0 means that it lacks the ability.
/// </summary>
public sealed class QVTowerDef
{
    /// <summary>Its pictures, texts and perks go by this id as well.</summary>
    public string id = "";
    public int cost;

    // --- The hit, at level 1
    public double damage;

    /// <summary>Armour that it goes through.</summary>
    public double armorPen;

    /// <summary>Attacks per second.</summary>
    public double fireRate;
    public double range;

    /// <summary>Radius of the blast; 0: one enemy only.</summary>
    public double aoeRadius;

    /// <summary>Share of its speed that an enemy loses, by level.</summary>
    public double[]? slowPct;

    // --- Preferred targets. Without either, the enemy nearest to the goal
    public bool targetHighestHp;
    public bool targetHighestArmor;

    public double projectileSpeed;

    /// <summary>"ballistic", "piercing", "incendiary", "trap", "mire", "yield" or "beacon".</summary>
    public string attackKind = "";

    /// <summary>"road"; anything else stands beside it.</summary>
    public string placement = "";

    // --- Traps

    /// <summary>From the step onto the trap to its blow.</summary>
    public double windup;

    /// <summary>From the step onto the trap until its spikes begin to rise.</summary>
    public double riseDelay;

    // --- Aim, head and flight

    /// <summary>How far shots scatter, in cells for each cell of range; 0: as <see cref="QVCombatParams.aimError"/> says.</summary>
    public double aimError;

    /// <summary>0: it has no head that turns.</summary>
    public double turnSpeedDegPerSec;

    /// <summary>Arrows that miss stay in the ground for a while.</summary>
    public bool stickOnMiss;

    /// <summary>Height of the flight for each cell of its length; 0: as <see cref="QVCombatParams.arcPerCell"/> says.</summary>
    public double arcHeight;

    /// <summary>Where the longest shot up the board is highest, as a share of its way. Above 0 it decides the height alone.</summary>
    public double arcVertexAt;

    /// <summary>Where shots leave the tower: above the ground, and ahead of its middle.</summary>
    public double muzzleHeight;
    public double muzzleForward;

    /// <summary>0: the highest level that towers have.</summary>
    public int maxLevel;

    /// <summary>Gold that it pays every <see cref="yieldPeriod"/> seconds.</summary>
    public int yieldGold;

    /// <summary>Cells along one side; 0 is 1.</summary>
    public int footprint;
    public double yieldPeriod;

    /// <summary>What may be fitted to it in this battle. It comes from the player's progress, not from a file.</summary>
    [JsonIgnore] public QVTowerPerkDef[]? perks;

    public QVTowerDef Clone()
    {
        QVTowerDef copy = (QVTowerDef)MemberwiseClone();
        copy.slowPct = (double[]?)slowPct?.Clone();
        return copy;
    }
}

/// <summary>What <see cref="QVTowerDef.attackKind"/> means; an unknown word means the first.</summary>
public enum QVAttackKind { Ballistic, Piercing, Incendiary, Trap, Mire, Yield, Beacon }

/// <summary>What <see cref="QVTowerDef.placement"/> means; an unknown word means the first.</summary>
public enum QVPlacement { OffRoad, Road }
