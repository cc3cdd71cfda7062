/*
 * Drops incendiary shots on a staged road and reads what the burning ground does to enemies
 * standing on it. Each test builds its own battle, lights its fires through Light, and then moves
 * time on with Tick. A tick of zero length lets shots and fires act without using up any time, so
 * durations can be compared exactly.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Burning ground, and what it does to enemies that walk through it.</summary>
public sealed class FireTests
{
    [Test]
    public void Where_fires_overlap_the_strongest_of_each_effect_counts()
    {
        QVSim sim = new(Staged.Road());
        QVEnemy inBoth = sim.Put(5), inOne = sim.Put(6.2), outside = sim.Put(9);
        Light(sim, 4.5, damage: 5, slow: 0.4, shotId: 1);
        Light(sim, 5.5, damage: 8, slow: 0.1, shotId: 2);
        sim.Tick(0);
        // With radius 1 the fires cover 3.5 to 5.5 and 4.5 to 6.5, so the enemy at 5 stands in
        // both. Damage 8 comes from the second fire and slow 0.4 from the first: each effect is
        // chosen by itself, and the shot id follows the damage.
        Assert.That((inBoth.burnDamage, inBoth.burnShotId, inBoth.slowPct), Is.EqualTo((8.0, 2, 0.4)));
        Assert.That((inOne.burnDamage, inOne.slowPct), Is.EqualTo((8.0, 0.1)));
        Assert.That((outside.burnTimer, outside.slowPct), Is.EqualTo((0.0, 0.0)));
    }

    [Test]
    public void The_oldest_fire_makes_room()
    {
        QVConfigData numbers = Staged.Road();
        numbers.fire = new() { maxPatches = 2, patchDuration = 1 };
        QVSim sim = new(numbers);
        // Three fires compete for two places, so patch 0 goes and patches 1 and 2 stay with their
        // full life.
        for (int shot = 0; shot < 3; shot++) Light(sim, 5, damage: 1, slow: 0, shot);
        Assert.That(sim.FirePatches.Select(patch => (patch.id, patch.shotId, patch.Life)), Is.EqualTo(new[] { (1, 1, 1.0), (2, 2, 1.0) }));
        sim.Tick(0.25);
        Assert.That(sim.FirePatches[0].Life, Is.EqualTo(0.75));
        sim.Tick(0.75);
        Assert.That(sim.FirePatches, Is.Empty);
    }

    static void Light(QVSim sim, double x, double damage, double slow, int shotId)
    {
        sim.Drop(x, 2.5, new() { kind = QVAttackKind.Incendiary, aoeRadius = 1, damage = damage, fireSlowPct = slow, shotId = shotId });
        sim.Tick(0);
    }

    /// <summary>It lasts 0.75 s and ticks every 0.25 s.</summary>
    [TestCase(0.125, "0 1 0 1 0 1")]
    [TestCase(0.5, "2 2", Description = "the tick that is due when the fire goes out still hurts")]
    public void A_burn_ticks_until_it_is_out(double step, string ticksByStep)
    {
        QVConfigData numbers = Staged.Road();
        // The patch dies within the first step, so it can't keep setting the enemy alight and only
        // the 0.75 s burn is measured. These fractions are exact in binary, so no rounding moves a
        // tick into another step.
        numbers.fire = new() { patchDuration = step / 2, burnDuration = 0.75, burnTickInterval = 0.25 };
        QVSim sim = new(numbers);
        QVEnemy enemy = sim.Put(5);
        Light(sim, 5, damage: 1, slow: 0, shotId: 0);
        List<int> ticks = [];
        // The step in which the burn ends must be recorded too, so the timer is looked at after
        // the count.
        do
        {
            sim.Tick(step);
            ticks.Add(sim.HitsThisTick.Count);
        }
        while (enemy.burnTimer > 0);
        Assert.That(string.Join(' ', ticks), Is.EqualTo(ticksByStep));
        Assert.That((enemy.burnDamage, enemy.burnTickTimer), Is.EqualTo((0.0, 0.0)));
    }
}
