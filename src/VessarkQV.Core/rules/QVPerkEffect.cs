namespace VessarkQV.Core;

/// <summary>What a perk can do. The comment says what its value means; times are seconds, distances are cells.</summary>
public static class QVPerkEffect
{
    // --- Factors on the tower's own numbers
    public const string Range = "range";
    public const string Rate = "rate";
    public const string Damage = "damage";

    /// <summary>On the radius of the blast.</summary>
    public const string Aoe = "aoe";

    /// <summary>On the scatter: below 1 aims better.</summary>
    public const string Aim = "aim";

    /// <summary>On the damage to ships, which it also shoots at first.</summary>
    public const string AntiShip = "antiShip";

    // --- Habits; they have no value
    public const string IgnoreArmor = "ignoreArmor";
    public const string PreferUnslowed = "preferUnslowed";

    // --- What a hit does besides

    /// <summary>Time during which the victim takes more damage; the second value is the factor.</summary>
    public const string Vulnerable = "vulnerable";

    /// <summary>Time.</summary>
    public const string Freeze = "freeze";

    /// <summary>Distance.</summary>
    public const string Knockback = "knockback";

    /// <summary>Share of their speed that enemies lose on ground that this tower set on fire.</summary>
    public const string FireSlow = "fireSlow";

    /// <summary>Time; 999 and more reads "forever".</summary>
    public const string BurnDuration = "burnDuration";

    // --- What its ground does

    /// <summary>Gold for each enemy that dies in this mud or in this light.</summary>
    public const string DeathBounty = "deathBounty";

    /// <summary>Share that is added to the slow.</summary>
    public const string SlowBonus = "slowBonus";

    /// <summary>Time for which mud still slows enemies that have left it.</summary>
    public const string MireLinger = "mireLinger";

    // --- What it does for the neighbours, or they for it

    /// <summary>Gold with each payment.</summary>
    public const string Income = "income";

    /// <summary>Share that neighbours shoot faster.</summary>
    public const string AdjacentRate = "adjacentRate";

    /// <summary>Factor on the neighbours' scatter.</summary>
    public const string AdjacentAim = "adjacentAim";

    /// <summary>Chance of a lucky hit that neighbours get on top.</summary>
    public const string AdjacentCrit = "adjacentCrit";

    /// <summary>Gold with each payment, for each neighbour that pays too.</summary>
    public const string NeighbourIncome = "neighbourIncome";

    /// <summary>The highest slow that a perk may give.</summary>
    public const double MaxSlow = 0.95;

    public static bool IsKnown(string? effect) => IsMultiplier(effect) || effect
        is IgnoreArmor or PreferUnslowed or Vulnerable or Freeze or Knockback or FireSlow or BurnDuration or DeathBounty
        or SlowBonus or MireLinger or Income or AdjacentRate or AdjacentAim or AdjacentCrit or NeighbourIncome;

    /// <summary>Whether the value multiplies one of the tower's own numbers.</summary>
    public static bool IsMultiplier(string? effect) => effect is Range or Rate or Damage or Aoe or Aim or AntiShip;
}
