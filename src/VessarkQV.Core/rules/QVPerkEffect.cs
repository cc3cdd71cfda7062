namespace VessarkQV.Core;

/// <summary>What a perk can do; its value says how much.</summary>
public static class QVPerkEffect
{
    public const string Range = "range", Rate = "rate", Damage = "damage", Aoe = "aoe", Aim = "aim", AntiShip = "antiShip",
        IgnoreArmor = "ignoreArmor", PreferUnslowed = "preferUnslowed", Vulnerable = "vulnerable", Freeze = "freeze", Knockback = "knockback",
        FireSlow = "fireSlow", BurnDuration = "burnDuration", DeathBounty = "deathBounty", SlowBonus = "slowBonus", MireLinger = "mireLinger",
        Income = "income", AdjacentRate = "adjacentRate", AdjacentAim = "adjacentAim", AdjacentCrit = "adjacentCrit", NeighbourIncome = "neighbourIncome";

    /// <summary>The highest slow that a perk may give.</summary>
    public const double MaxSlow = 0.95;
}
