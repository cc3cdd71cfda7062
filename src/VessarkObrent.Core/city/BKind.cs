namespace VessarkObrent.Core;

/// <summary>What can stand in the city. Saves hold the number.</summary>
public enum BKind
{
    Senate,
    Wall,
    Arrow,
    Cannon,
    Ice,
    Ballista,
    Farm,
    Goldmine,
    Temple,
    Warehouse,
}
