namespace VessarkObrent.Core;

/// <summary>
/// One building, standing or in ruins. A ruin keeps its cells until it is rebuilt. Places count in cells from the north-west corner.
/// </summary>
public sealed class Building2
{
    /// <summary>For developers to read; no code looks a building up by it.</summary>
    public string id = "";
    public BKind kind;

    /// <summary>Its first column and row.</summary>
    public int cellX, cellY;
    public int w = 1, h = 1;
    public double maxHp, hp;

    /// <summary>What its kind cost when it was placed, without the surcharge of a wave.</summary>
    public int basePrice;

    /// <summary>For towers and warehouses; the senate's level is <see cref="Sim2.SenateLevel"/>.</summary>
    public int level = 1;

    /// <summary>Gold put into it so far; none in a ruin.</summary>
    public int invested;

    /// <summary>Price of rebuilding the ruin, and how much of it is paid, in how many parts.</summary>
    public int rebuildTotal, rebuildPaid, rebuildPaidTranches;
    public int timesDestroyed;

    /// <summary>Seconds until the next shot.</summary>
    public double cooldown;

    /// <summary>Factors that a tower gets from its neighbours; 1: none.</summary>
    public double atkSpdMult = 1, dmgMult = 1;
    public bool repairing;

    /// <summary>Cost of the repair so far that does not make a whole gold piece yet.</summary>
    public double repairDebt;

    public bool Alive => hp > 0;
    public bool Damaged => hp > 0 && hp < maxHp;
    public bool Ruined => hp <= 0;
    public bool IsTower => kind is BKind.Arrow or BKind.Cannon or BKind.Ice or BKind.Ballista;
    public bool IsWarehouse => kind == BKind.Warehouse;

    /// <summary>An enemy that destroys it becomes a plunderer.</summary>
    public bool IsResourceOrCivic => kind is BKind.Senate or BKind.Farm or BKind.Goldmine or BKind.Temple;

    public double CenterX => cellX + w / 2.0;
    public double CenterY => cellY + h / 2.0;

    public bool Occupies(int x, int y) => x >= cellX && x < cellX + w && y >= cellY && y < cellY + h;
}
