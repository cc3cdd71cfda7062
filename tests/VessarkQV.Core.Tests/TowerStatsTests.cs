/*
 * Checks the figures that a sim works out for a tower from its definition, level, perk, neighbours
 * and the weather. The queries take the tower's index in the sim, which is the order of the Place
 * calls, so moving one of those calls changes what a test asks about. Effects that exist only on a
 * shot are read from the projectile after a direct call of Fire.
 */
namespace VessarkQV.Core.Tests;

/// <summary>What a tower makes of its numbers, its level, its perk and its neighbours.</summary>
public sealed class TowerStatsTests
{
    /// <summary>
    /// Each row is played at level 2 with the numbers set in the test below. Factors multiply, as
    /// in 3 * 1.5 = 4.5 for range, and a range perk of 0 changes nothing. The slow bonus is added:
    /// 0.8 + 0.1 = 0.9, while 0.8 + 0.3 is cut to 0.95.
    /// </summary>
    static readonly (string Effect, double Value, double Expected, Func<QVSim, double> Stat)[] perks =
    [
        ("", 0, 3, sim => sim.TowerRange(0)),
        (QVPerkEffect.Range, 1.5, 4.5, sim => sim.TowerRange(0)),
        (QVPerkEffect.Range, 0, 3, sim => sim.TowerRange(0)),
        (QVPerkEffect.Rate, 1.5, 3, sim => sim.TowerFireRate(0)),
        (QVPerkEffect.Damage, 3, 60, sim => sim.TowerDamage(0)),
        ("", 0, 0.18, sim => sim.TowerScatter(0)),
        (QVPerkEffect.Aim, 0.5, 0.09, sim => sim.TowerScatter(0)),
        ("", 0, 0.8, sim => sim.TowerSlowPct(0)),
        (QVPerkEffect.SlowBonus, 0.1, 0.9, sim => sim.TowerSlowPct(0)),
        (QVPerkEffect.SlowBonus, 0.3, 0.95, sim => sim.TowerSlowPct(0)),
        (QVPerkEffect.Aoe, 2, 1, sim => sim.Projectiles[0].aoeRadius),
        (QVPerkEffect.Vulnerable, 4, 4, sim => sim.Projectiles[0].vulnDuration),
        (QVPerkEffect.Freeze, 2, 2, sim => sim.Projectiles[0].freezeDuration),
        (QVPerkEffect.Knockback, 0.5, 0.5, sim => sim.Projectiles[0].knockback),
        (QVPerkEffect.AntiShip, 2, 2, sim => sim.Projectiles[0].shipDamageMult),
        (QVPerkEffect.FireSlow, 0.4, 0.4, sim => sim.Projectiles[0].fireSlowPct),
        (QVPerkEffect.BurnDuration, 5, 5, sim => sim.Projectiles[0].burnDuration),
    ];

    /// <summary>What the screen shows must also be what the next shot does.</summary>
    [Test]
    public void Perks_do_what_they_say()
    {
        QVConfigData numbers = Staged.Road();
        QVTowerDef arrow = numbers.towers[0];
        arrow.fireRate = 2;
        arrow.aoeRadius = 0.5;
        arrow.slowPct = [0.6, 0.8, 0.9];
        using IDisposable allRows = Assert.EnterMultipleScope();
        foreach ((string effect, double value, double expected, Func<QVSim, double> stat) in perks)
        {
            // A new sim for each row keeps the tower at index 0 and its shot first in the list.
            QVSim sim = new(numbers);
            QVTower tower = sim.Place("arrow", 5, 1, effect, value);
            tower.level = 2;
            sim.Fire(tower, sim.Put(7), dt: 0);
            QVProjectile shot = sim.Projectiles[0];
            Assert.That((sim.TowerDamage(0), sim.TowerSlowPct(0)), Is.EqualTo((shot.damage, shot.slowPct)));
            Assert.That(stat(sim), Is.EqualTo(expected).Within(1e-12), $"{effect} {value}");
        }
    }

    [Test]
    public void Neighbours_help_along_each_side()
    {
        QVSim sim = new(Staged.Road());
        QVTower house = sim.Place("house", 5, 0, QVPerkEffect.NeighbourIncome, 2);
        sim.Place("house", 7, 0, QVPerkEffect.AdjacentRate, 0.25);
        sim.Place("house", 3, 1, QVPerkEffect.Income, 3);
        sim.Place("house", 7, 2, QVPerkEffect.AdjacentRate, 0.5);
        sim.Place("arrow", 9, 1, QVPerkEffect.Rate, 1.5);
        sim.Place("arrow", 10, 1, QVPerkEffect.AdjacentAim, 0.5);
        sim.Place("arrow", 9, 2, QVPerkEffect.AdjacentCrit, 0.2);
        // The house covers x 5 to 6 and y 0 to 1. Cells beyond the board's edge are listed as
        // well, but none that touch just a corner.
        Assert.That(sim.AdjacentCells(house), Is.EqualTo(new[] { (5, -1), (5, 2), (4, 0), (7, 0), (6, -1), (6, 2), (4, 1), (7, 1) }));
        Assert.Multiple(() =>
        {
            // The rate bonus counts touching cells: the house at (7,0) borders on two, so 2 * 0.25
            // = 0.5.
            Assert.That(sim.TowerNeighbourRateBonus(0), Is.EqualTo(0.5), "two cells of one house; another touches only a corner");
            Assert.That(sim.TowerYieldGold(0), Is.EqualTo(5 + 2 * 2), "each house once");
            Assert.That(sim.TowerYieldGold(2), Is.EqualTo(5 + 3));
            // Perk and neighbour multiply: the arrow touches the house at (7,0) with one cell,
            // which gives 1 + 0.25.
            Assert.That(sim.TowerFireRate(4), Is.EqualTo(1.5 * 1.25));
            Assert.That(sim.TowerNeighbourAimMult(4), Is.EqualTo(0.5));
            // The neighbour's 0.2 is added to a base chance of 0.01.
            Assert.That(sim.TowerCritChance(4), Is.EqualTo(0.21).Within(1e-12));
            // A tower without yield gives 0, and an index with no tower gives a neutral answer, 0
            // for range and 1 for a factor, instead of throwing.
            Assert.That((sim.TowerYieldGold(4), sim.TowerRange(7), sim.TowerNeighbourAimMult(-1)), Is.EqualTo((0, 0.0, 1.0)));
        });
    }

    [Test]
    public void Rain_puts_out_fires_and_spreads_frost()
    {
        QVConfigData numbers = Staged.Road();
        // With 1 it rains before the first wave is even started, which is why no wave is needed
        // here.
        numbers.rainStartWave = 1;
        numbers.towers[0].aoeRadius = 0.5;
        numbers.towers[0].slowPct = [0.5, 0.5, 0.5];
        QVSim sim = new(numbers);
        QVTower ice = sim.Place("arrow", 5, 1);
        sim.Place("brazier", 6, 1);
        sim.Fire(ice, sim.Put(7), dt: 0);
        // Rain widens the splash of a slowing shot by half: 0.5 * 1.5 = 0.75.
        Assert.That(sim.Projectiles[0].aoeRadius, Is.EqualTo(0.75));
        Assert.That((sim.TowerDousedByRain(0), sim.TowerDousedByRain(1)), Is.EqualTo((false, true)));
        // A doused beacon has no range left, so even the centre of its own cell is dark.
        Assert.That((sim.TowerRange(1), sim.LitByBeacon(6.5, 1.5)), Is.EqualTo((0.0, false)));
    }
}
