namespace VessarkQV.Core;

/// <summary>What a perk can do; its value says how much.</summary>
public static class QVPerkEffect
{
    public const string Range = "range", Rate = "rate", Damage = "damage", Aoe = "aoe", Aim = "aim", AntiShip = "antiShip",
        IgnoreArmor = "ignoreArmor", PreferUnslowed = "preferUnslowed", Vulnerable = "vulnerable", Freeze = "freeze",
        Knockback = "knockback", FireSlow = "fireSlow", BurnDuration = "burnDuration", DeathBounty = "deathBounty",
        SlowBonus = "slowBonus", MireLinger = "mireLinger", Income = "income", AdjacentRate = "adjacentRate",
        AdjacentAim = "adjacentAim", AdjacentCrit = "adjacentCrit", NeighbourIncome = "neighbourIncome";

    /// <summary>The highest slow that a perk may give.</summary>
    public const double MaxSlow = 0.95;

    public static bool IsKnown(string? effect) => IsMultiplier(effect) || effect
        is IgnoreArmor or PreferUnslowed or Vulnerable or Freeze or Knockback or FireSlow or BurnDuration or DeathBounty
        or SlowBonus or MireLinger or Income or AdjacentRate or AdjacentAim or AdjacentCrit or NeighbourIncome;

    /// <summary>Whether the value multiplies one of the tower's own numbers.</summary>
    public static bool IsMultiplier(string? effect) => effect is Range or Rate or Damage or Aoe or Aim or AntiShip;
}
