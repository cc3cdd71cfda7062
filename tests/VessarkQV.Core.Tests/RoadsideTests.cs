namespace VessarkQV.Core.Tests;

/// <summary>Whom enemies attack beside the road.</summary>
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
        QVEnemyDef biter = Staged.Kind();
        (biter.attackBehavior, biter.biteDamage, biter.biteStop) = ("bite", 0.25, 1.5);
        QVSim sim = new(Staged.Road(biter));
        Witness witness = new();
        sim.AttachMechanic(witness);
        sim.RegisterRoadsideTarget(new() { targetId = 1, cellX = 5, cellY = 1, createdOrder = 8, bitable = true });
        sim.RegisterRoadsideTarget(new() { targetId = 2, cellX = 5, cellY = 3, createdOrder = 7, bitable = true });
        sim.RegisterRoadsideTarget(new() { targetId = 3, cellX = 5, cellY = 3, createdOrder = 6, shootable = true });
        QVEnemy enemy = sim.Put(4.5);
        sim.TryBite(enemy);
        Assert.That((witness.Hits.Count, enemy.biteTimer), Is.EqualTo((0, 0.0)), "it does not bite around corners");

        enemy.posX = 5.5;
        for (int i = 0; i < 3; i++) sim.TryBite(enemy);
        Assert.That(witness.Hits, Is.EqualTo(new[] { (2, 0.25), (1, 0.25) }));
        Assert.That(enemy.biteTimer, Is.EqualTo(1.5));
    }

    /// <summary>One building can be bitten, two can be shot at, and the nearer of these is the younger.</summary>
    [TestCase(5.5, 1, -1)]
    [TestCase(5.5, 2, 1, Description = "just in reach")]
    [TestCase(5.5, 4, 2)]
    public void A_shooter_picks_the_oldest_building_in_reach(double x, double range, int target)
    {
        QVSim sim = new(Staged.Road());
        sim.RegisterRoadsideTarget(new() { targetId = 1, cellX = 5, cellY = 1, createdOrder = 1, bitable = true });
        sim.RegisterRoadsideTarget(new() { targetId = 2, cellX = 7, cellY = 2, createdOrder = 3, shootable = true });
        sim.RegisterRoadsideTarget(new() { targetId = 3, cellX = 9, cellY = 2, createdOrder = 2, shootable = true });
        Assert.That(sim.AcquireRoadsideTarget(x, 2.5, range, wantBitable: false), Is.EqualTo(target));
    }
}
