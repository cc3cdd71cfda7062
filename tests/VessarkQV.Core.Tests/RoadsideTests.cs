/*
 * Checks how an enemy picks a roadside building, by calling TryBite and ShootRoadside directly on
 * a staged road. Buildings are registered with a cell, an age in createdOrder and flags for what
 * may be done to them. The simulation reports a hit to its mechanics, and the attached Witness
 * collects these reports for the checks.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Which buildings enemies attack beside the road.</summary>
public sealed class RoadsideTests
{
    sealed class Witness : SimMechanicBase
    {
        public readonly List<(int TargetId, double Damage)> Hits = [];
        public override string Id => "witness";
        public override void OnRoadsideHit(QVSim sim, int targetId, double damage) => Hits.Add((targetId, damage));
    }

    [Test]
    public void A_biter_bites_the_oldest_building_next_to_it_and_none_twice()
    {
        // Building 3 is the oldest of the three but not bitable, so the bites go to 2 (order 7)
        // and then 1 (order 8).
        QVEnemyDef biter = Staged.Kind();
        biter.attackBehavior = "bite";
        biter.biteDamage = 0.25;
        biter.biteStop = 1.5;
        QVSim sim = new(Staged.Road(biter));
        Witness witness = new();
        sim.AttachMechanic(witness);
        sim.RegisterRoadsideTarget(new() { targetId = 1, cellX = 5, cellY = 1, createdOrder = 8, bitable = true });
        sim.RegisterRoadsideTarget(new() { targetId = 2, cellX = 5, cellY = 3, createdOrder = 7, bitable = true });
        sim.RegisterRoadsideTarget(new() { targetId = 3, cellX = 5, cellY = 3, createdOrder = 6, shootable = true });
        // At 4.5 the enemy is in cell 4,2, and the buildings in column 5 touch it only at the
        // corners. At 5.5 it walks right between them.
        QVEnemy enemy = sim.Put(4.5);
        sim.TryBite(enemy);
        Assert.That((witness.Hits.Count, enemy.biteTimer), Is.EqualTo((0, 0.0)), "it does not bite around corners");

        enemy.posX = 5.5;
        // TryBite does not wait for biteTimer itself: the second call bites although the first has
        // set the timer to 1.5. The third finds nobody left to bite.
        for (int i = 0; i < 3; i++) sim.TryBite(enemy);
        Assert.That(witness.Hits, Is.EqualTo(new[] { (2, 0.25), (1, 0.25) }));
        Assert.That(enemy.biteTimer, Is.EqualTo(1.5));
    }

    /// <summary>One building can be bitten, two can be shot at, and the nearer of these is the younger.</summary>
    [TestCase(1.9, "")]
    [TestCase(2, "2", Description = "just in reach")]
    [TestCase(4, "3")]
    public void A_shooter_shoots_at_the_oldest_building_in_reach(double range, string targets)
    {
        QVEnemyDef shooter = Staged.Kind();
        shooter.attackBehavior = "ranged";
        // One shot carries the damage of a whole period: 0.5 * 2 = 1.
        shooter.rangedDps = 0.5;
        shooter.rangedPeriod = 2;
        shooter.rangedRange = range;
        QVSim sim = new(Staged.Road(shooter));
        Witness witness = new();
        sim.AttachMechanic(witness);
        // From 5.5 the centres of buildings 2 and 3 are 2 and 4 cells away. Building 1 is nearer
        // and older than both but cannot be shot at.
        sim.RegisterRoadsideTarget(new() { targetId = 1, cellX = 5, cellY = 1, createdOrder = 1, bitable = true });
        sim.RegisterRoadsideTarget(new() { targetId = 2, cellX = 7, cellY = 2, createdOrder = 3, shootable = true });
        sim.RegisterRoadsideTarget(new() { targetId = 3, cellX = 9, cellY = 2, createdOrder = 2, shootable = true });
        QVEnemy enemy = sim.Put(5.5);
        // In three calls of 1 second the cooldown of 2 runs out once and ends at 1. That holds for
        // the range of 1.9 too, so a new period begins even when nobody is in reach.
        enemy.rangedCooldown = 2;
        for (int i = 0; i < 3; i++) sim.ShootRoadside(enemy, 1);
        Assert.That(string.Join(' ', witness.Hits.Select(hit => hit.TargetId)), Is.EqualTo(targets));
        Assert.That(witness.Hits.Select(hit => hit.Damage), Is.All.EqualTo(1));
        Assert.That(enemy.rangedCooldown, Is.EqualTo(1));
    }
}
