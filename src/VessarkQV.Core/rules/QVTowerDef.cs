using System.Text.Json.Serialization;

namespace VessarkQV.Core;

public sealed class QVTowerDef
{
    public string id = "";
    public int cost;
    public double damage;
    public double armorPen;
    public double fireRate;
    public double range;
    public double aoeRadius;
    public double[]? slowPct;
    public bool targetHighestHp;
    public bool targetHighestArmor;
    public double projectileSpeed;
    public string attackKind = "";
    public string placement = "";
    public double windup;
    public double riseDelay;
    public double aimError;
    public double turnSpeedDegPerSec;
    public bool stickOnMiss;
    public double arcHeight;
    public double arcVertexAt;
    public double muzzleHeight;
    public double muzzleForward;
    public int maxLevel;
    public int yieldGold;
    public int footprint;
    public double yieldPeriod;
    [JsonIgnore] public QVTowerPerkDef[]? perks;
}

/// <summary>What <see cref="QVTowerDef.attackKind"/> means; an unknown word means the first.</summary>
public enum QVAttackKind { Ballistic, Piercing, Incendiary, Trap, Mire, Yield, Beacon }

/// <summary>What <see cref="QVTowerDef.placement"/> means; an unknown word means the first.</summary>
public enum QVPlacement { OffRoad, Road }
