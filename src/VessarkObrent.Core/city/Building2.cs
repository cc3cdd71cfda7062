namespace VessarkObrent.Core;

/// <summary>
/// One building, standing or in ruins. A ruin keeps its cells until it is rebuilt. Places count in cells from the north-west corner.
/// </summary>
public sealed class Building2
{
    /// <summary>For people; nothing is looked up by it.</summary>
    public string id = "";
    public BKind kind;

    /// <summary>Its first column and row.</summary>
    public int cellX, cellY;
    public int w = 1, h = 1;
    public double maxHp, hp;

    /// <summary>What its kind cost when it was placed, without the surcharge of a wave.</summary>
    public int basePrice;

    /// <summary>Of towers and warehouses; the senate's is <see cref="Sim2.SenateLevel"/>.</summary>
    public int level = 1;

    /// <summary>Gold put into it so far; none in a ruin.</summary>
    public int invested;

    /// <summary>Price of rebuilding the ruin, and how much of it is paid, in how many parts.</summary>
    public int rebuildTotal, rebuildPaid, rebuildPaidTranches;
    public int timesDestroyed;

    /// <summary>Seconds until the next shot.</summary>
    public double cooldown;

    /// <summary>What neighbours do for a tower; 1: nothing.</summary>
    public double atkSpdMult = 1, dmgMult = 1;
    public bool repairing;

    /// <summary>Less than a gold piece that a repair still owes.</summary>
    public double repairDebt;

    public bool Alive => hp > 0;
    public bool Damaged => hp > 0 && hp < maxHp;
    public bool Ruined => hp <= 0;
    public bool IsTower => kind is BKind.Arrow or BKind.Cannon or BKind.Ice or BKind.Ballista;
    public bool IsWarehouse => kind == BKind.Warehouse;

    /// <summary>Worth plundering.</summary>
    public bool IsResourceOrCivic => kind is BKind.Senate or BKind.Farm or BKind.Goldmine or BKind.Temple;

    public double CenterX => cellX + w / 2.0;
    public double CenterY => cellY + h / 2.0;

    public bool Occupies(int x, int y) => x >= cellX && x < cellX + w && y >= cellY && y < cellY + h;
}
