/*
 * Runs whole simulations tick by tick and measures where enemies are. One walker is timed through
 * the harbour town, a crowd of 30 is checked for repeatable movement and for allocations, and
 * pairs set down by hand show how enemies queue, pass and push apart. Crowd tests run in the mode
 * 'flow' and in the empty mode, pair tests on Staged.Field or Staged.Road. StartNextWave comes
 * before the ticks in each of them.
 */
namespace VessarkQV.Core.Tests;

/// <summary>How a crowd gets from the entrance to the goal: by the field, and from waypoint to waypoint.</summary>
public sealed class MarchTests
{
    /// <summary>
    /// The division is done in float and then widened, so a step is about 0.0166666675, not the
    /// double 1 / 60.0.
    /// </summary>
    const double Step = 1f / 60f;

    [TestCase("grunt", 24.2)]
    [TestCase("runner", 10.6)]
    public void It_takes_so_long_through_the_harbour_town(string kind, double seconds)
    {
        QVConfigData numbers = Drawn.Ostia();
        // With the placed towers gone and a wave of one, nothing shoots at the walker and nobody
        // stands in its way.
        numbers.prePlaced = null;
        numbers.waves = [new() { interval = 1, entries = [new() { enemy = kind, count = 1 }] }];
        QVSim sim = new(numbers);
        sim.StartNextWave();
        // The first tick runs ahead of the condition, because the enemy list has to be filled
        // before an empty list can mean that the walker has arrived.
        for (sim.Tick(Step); sim.Enemies.Count > 0; sim.Tick(Step))
        {
            QVEnemy enemy = sim.Enemies[0];
            // Casting the position gives the cell, 5.9 being cell 5, and that cell is checked
            // after each tick.
            Assert.That(sim.CanReachGoal((int)enemy.posX, (int)enemy.posY), Is.True, $"off the road at {enemy.posX}, {enemy.posY}");
        }
        Assert.That(sim.Time, Is.EqualTo(seconds).Within(0.1));
    }

    /// <summary>Runners catch up with a column on the built-in board.</summary>
    static QVSim Crowd(string mode)
    {
        QVConfigData numbers = TestNumbers.Battle();
        numbers.nav!.mode = mode;
        numbers.waves =
        [
            new() { interval = 0.25, entries = [new() { enemy = "grunt", count = 10 }, new() { enemy = "runner", count = 20 }] },
        ];
        // Nobody stops the 30 enemies, so the lives must outlast them or the battle would be lost
        // halfway.
        numbers.startLives = 1000;
        QVSim sim = new(numbers);
        sim.StartNextWave();
        return sim;
    }

    [TestCase("flow")]
    [TestCase("")]
    public void A_crowd_arrives_and_every_time_in_the_same_way(string mode)
    {
        List<double> first = March(), second = March();
        // The doubles must match exactly, without a tolerance: any randomness or dependence on
        // earlier runs counts as a failure.
        Assert.That(second, Is.EqualTo(first));

        List<double> March()
        {
            QVSim sim = Crowd(mode);
            List<double> places = [];
            // The limit of 200 seconds ends a march that got stuck. The check on phase and lives
            // then fails instead of the test hanging.
            while (sim.Phase == QVPhase.Wave && sim.Time < 200)
            {
                for (int i = 0; i < 60; i++) sim.Tick(Step);
                foreach (QVEnemy enemy in sim.Enemies) places.AddRange([enemy.posX + enemy.offX, enemy.posY + enemy.offY, enemy.dist]);
            }
            Assert.That((sim.Phase, sim.Lives), Is.EqualTo((QVPhase.Victory, 1000 - 30)));
            return places;
        }
    }

    [TestCase("flow")]
    [TestCase("")]
    public void A_marching_crowd_leaves_nothing_to_the_garbage_collector(string mode)
    {
        // The loop below waits until 30 enemies walk at the same time, so spawning is over before
        // measuring starts. It would not end if the first ones arrived before the last one
        // entered.
        QVSim sim = Crowd(mode);
        while (sim.Enemies.Count < 30) sim.Tick(Step);
        long allocated = Allocated.By(() =>
        {
            // 300 ticks are five seconds of marching, and not a single byte may be allocated in
            // them.
            for (int i = 0; i < 300; i++) sim.Tick(Step);
        });
        Assert.That(allocated, Is.Zero);
    }

    [TestCase(0, 4.76, Description = "two body widths behind him")]
    [TestCase(0.1, 4.78, Description = "not straight behind him, so a little closer")]
    [TestCase(0.3, 8.09, Description = "past him")]
    public void In_a_lane_one_gets_so_far_behind_somebody_frozen(double lane, double dist)
    {
        QVSim sim = new(Staged.Road());
        sim.StartNextWave();
        QVEnemy frozen = sim.Put(5.5), follower = sim.Put(3.5);
        frozen.freezeTimer = 100;
        // Both are set to the same lane, so the follower starts where it wants to walk and drifts
        // aside only because of the other one.
        follower.lat = follower.latPref = lane;
        // 312 ticks are 5.2 seconds, well within the freeze of 100.
        for (int i = 0; i < 312; i++) sim.Tick(Step);
        Assert.That(follower.dist, Is.EqualTo(dist).Within(0.01));
    }

    /// <summary>
    /// On the road they end up 0.12 apart, on the field as well as between waypoints. In the row at
    /// 0.5, off the road, they stay on one spot.
    /// </summary>
    [TestCase(true, 2.5, true)]
    [TestCase(true, 0.5, false, Description = "off the road")]
    [TestCase(false, 2.5, true)]
    public void Two_on_one_spot_make_room_for_each_other(bool field, double y, bool apart)
    {
        QVSim sim = new(field ? Staged.Field() : Staged.Road());
        sim.StartNextWave();
        QVEnemy a = sim.Put(5.5, y), b = sim.Put(5.5, y);
        // Both are frozen, so what moves them apart is the pushing and not their walk.
        a.freezeTimer = b.freezeTimer = 100;
        for (int i = 0; i < 60; i++) sim.Tick(Step);
        // Where an enemy really stands is its position plus its offset, and the distance has to be
        // taken from both.
        double dx = a.posX + a.offX - b.posX - b.offX, dy = a.posY + a.offY - b.posY - b.offY;
        Assert.That(Math.Sqrt(dx * dx + dy * dy), Is.EqualTo(apart ? 0.12 : 0).Within(0.01));
        if (!field) Assert.That(a.lat, Is.GreaterThan(b.lat), "whoever came first goes to the right");
    }
}
