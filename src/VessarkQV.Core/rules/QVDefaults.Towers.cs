/*
 * Builds the tower table that Create stores in cfg.towers, new objects at each call. Create then
 * gives towers without slowPct three zeros; where it is set, SlowPctAtLevel reads entry level - 1,
 * so ice slows by 0.5 at level 2. The strings are matched exactly in QVMath: an attackKind it
 * doesn't know becomes ballistic, and a placement other than "road" counts as off the road.
 */
namespace VessarkQV.Core;

public static partial class QVDefaults
{
    /// <summary>The arsenal shows them in this order.</summary>
    static QVTowerDef[] Towers() =>
    [
        new()
        {
            // Cost is the price of level 1, and upgrades are multiples of it: 30 * 1.5 = 45 for
            // level 2 and 30 * 3 = 90 for level 3, 165 in all, of which a sale returns 115.
            // Changing cost therefore moves all of these.
            id = "house", attackKind = "yield", footprint = 2, cost = 30,
            yieldGold = 10, yieldPeriod = 10,
        },
        new()
        {
            id = "arrow", attackKind = "ballistic", cost = 100,
            damage = 10, fireRate = 1.4, range = 3.2, aimError = 0.14,
            projectileSpeed = 10, arcHeight = 0.07, arcVertexAt = 0.38, muzzleHeight = 0.72, stickOnMiss = true,
        },
        new()
        {
            id = "brazier", attackKind = "beacon", cost = 55,
            range = 2,
        },
        new()
        {
            id = "cannon", attackKind = "ballistic", cost = 240,
            damage = 20, armorPen = 1350, fireRate = 0.28, range = 2, aoeRadius = 0.56, aimError = 0.495, targetHighestArmor = true,
            projectileSpeed = 2.2, arcHeight = 0.3, muzzleHeight = 0.18999999999999995,
        },
        new()
        {
            id = "ice", attackKind = "ballistic", cost = 90,
            damage = 1, fireRate = 0.349, range = 2.2, aoeRadius = 0.55,
            projectileSpeed = 9, arcHeight = 0.14, muzzleHeight = 1.1,
            slowPct = [0.4, 0.5, 0.6],
        },
        new()
        {
            id = "ballista", attackKind = "piercing", cost = 300,
            damage = 80, armorPen = 60, fireRate = 0.25, range = 5, targetHighestHp = true, turnSpeedDegPerSec = 300,
            projectileSpeed = 14, muzzleHeight = 0.21249999999999991, muzzleForward = 0.675,
        },
        new()
        {
            id = "greekfire", attackKind = "incendiary", cost = 95,
            damage = 1.5, fireRate = 4, range = 2.4, aoeRadius = 0.5, aimError = 0.3,
            projectileSpeed = 7, arcHeight = 0.3, muzzleHeight = 0.84,
        },
        new()
        {
            id = "spikes", attackKind = "trap", placement = "road", cost = 60,
            damage = 25, armorPen = 30, fireRate = 0.4, windup = 0.64, riseDelay = 0.4,
        },
        new()
        {
            id = "mudpit", attackKind = "mire", placement = "road", cost = 55,
            slowPct = [0.35, 0.45, 0.55],
        },
    ];
}
