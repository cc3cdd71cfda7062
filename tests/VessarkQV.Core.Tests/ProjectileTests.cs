/*
 * Sends shots through a staged QVSim and compares the hits, ends and heights it reports, then
 * checks the flight formulas of QVBallistics on their own. Put stands bodies on the road at y 2.5,
 * and their spawn ids count up from 0 in the order of the calls. A shot enters by Projectiles.Add,
 * Drop, Hit or Fire, and Tick moves it on. HitsThisTick and ProjectileEndsThisTick tell of the
 * latest step, so a test has to read them before it ticks again.
 */
namespace VessarkQV.Core.Tests;

/// <summary>How shots fly, what they hit and how they end.</summary>
public sealed class ProjectileTests
{
    const double Step = 0.1;

    /// <summary>
    /// With 80 damage and a falloff of 0.5 the bodies lose 80, 40, 20, 10 and 5, in the order of
    /// their x and not of their ids; the two at 5.2 keep the order in which they were put. The body
    /// at y 2.8 is 0.3 off the line, beyond the radius of 0.2, and loses nothing.
    /// </summary>
    [Test]
    public void A_bolt_hits_each_body_once_and_the_later_the_less()
    {
        QVConfigData numbers = Staged.Road();
        numbers.combat = new() { pierceDamageFalloff = 0.5 };
        QVSim sim = new(numbers);
        foreach (double x in new[] { 5.4, 5.2, 5.2, 5.95, 6.3 }) sim.Put(x);
        sim.Put(5.4, 2.8);
        // To stop 2 cells on from a speed of 10, the bolt must lose 10 * 10 / (2 * 2) = 25 a
        // second. Step 0 thus covers 0.875 cells, to 5.875, which touches the body at 5.95 but not
        // the one at 6.3; step 1 reaches 6.5.
        sim.Projectiles.Add(Bolt(speed: 10, travel: 2));

        List<string> hits = [];
        for (int step = 0; sim.Projectiles.Count > 0; step++)
        {
            sim.Tick(Step);
            hits.AddRange(sim.HitsThisTick.Select(hit => $"step {step}: body {hit.targetSpawnId} loses {hit.amount}"));
        }

        Assert.That(string.Join('\n', hits), Is.EqualTo(
            """
            step 0: body 1 loses 80
            step 0: body 2 loses 40
            step 0: body 0 loses 20
            step 0: body 3 loses 10
            step 1: body 4 loses 5
            """));
        // The loop stops with the tick that removes the bolt, so its end is still listed. The flag
        // hit speaks for the whole flight, as the last step touched nobody.
        QVProjectileEnd end = sim.ProjectileEndsThisTick.Single();
        Assert.That((Math.Round(end.x, 9), end.hit, end.stuck, end.facingX), Is.EqualTo((7.0, true, false, 1.0)));
    }

    static QVProjectile Bolt(double speed, double travel) => new()
    {
        kind = QVAttackKind.Piercing,
        x = 5,
        y = 2.5,
        dirX = 1,
        speed = speed,
        startSpeed = speed,
        decel = QVBallistics.DecelForTravel(speed, travel),
        hitRadius = 0.2,
        damage = 80,
    };

    /// <summary>
    /// Shots land at 5, so bodies 0 to 4 are 0.9, 0.4, 0.3, 0.3 and 0.9 away. Bodies 2 and 3 tie as
    /// the nearest. Body 4 is made a ship by the test, and a shipBodyRadius of 1 brings it into
    /// reach. Rows don't share a shot, because the test writes into it.
    /// </summary>
    static readonly TestCaseData[] landings =
    [
        new TestCaseData(new QVProjectile { hitRadius = 0.5 }, "3", "hit").SetName("Alone it hits the nearest, of equals the last"),
        new TestCaseData(new QVProjectile { hitRadius = 0.2 }, "", "").SetName("It hits nobody"),
        new TestCaseData(new QVProjectile { hitRadius = 0.2, sticksOnMiss = true }, "", "stuck").SetName("It stays in the ground"),
        new TestCaseData(new QVProjectile { hitRadius = 0.5, sticksOnMiss = true }, "3", "hit").SetName("It stays in nobody"),
        new TestCaseData(new QVProjectile { hitRadius = 0.5, sticksOnMiss = true, cosmetic = true }, "", "hit").SetName("It is for show"),
        new TestCaseData(new QVProjectile { aoeRadius = 0.5 }, "1 2 3", "hit").SetName("A blast hits all in reach"),
        new TestCaseData(new QVProjectile { aoeRadius = 0.5, shipBodyRadius = 1 }, "1 2 3 4", "hit").SetName("A blast hits a ship's side"),
        new TestCaseData(new QVProjectile { aoeRadius = 0.5, kind = QVAttackKind.Incendiary }, "", "hit").SetName("Fire hurts nobody yet"),
    ];

    [TestCaseSource(nameof(landings))]
    public void An_arc_lands(QVProjectile shot, string bodiesHit, string end)
    {
        QVSim sim = new(Staged.Road());
        foreach (double x in new[] { 4.1, 4.6, 4.7, 5.3, 5.9 }) sim.Put(x);
        sim.Enemies[4].isShip = true;
        shot.damage = 1;
        sim.Drop(5, 2.5, shot);
        sim.Tick(Step);

        QVProjectileEnd told = sim.ProjectileEndsThisTick.Single();
        Assert.That(string.Join(' ', sim.HitsThisTick.Select(hit => hit.targetSpawnId)), Is.EqualTo(bodiesHit));
        Assert.That((told.hit ? "hit" : "") + (told.stuck ? "stuck" : ""), Is.EqualTo(end));
        Assert.That(sim.Projectiles, Is.Empty);
    }

    [Test]
    public void A_shot_that_is_fired_again_has_not_hit_yet()
    {
        QVSim sim = new(Staged.Road());
        QVEnemy enemy = sim.Put(5);
        sim.Hit(enemy, new() { hitRadius = 0.5, damage = 1 });
        Assert.That(sim.ProjectileEndsThisTick.Single().hit);

        // The arrow is fired at the enemy at 5, who is then set 10 cells further on, so it comes
        // down beside nobody. A hit flag left over from the first shot would show here.
        sim.Fire(sim.Place("arrow", 5, 1), enemy, Step);
        enemy.posX = 15;
        do sim.Tick(Step); while (sim.Projectiles.Count > 0);
        Assert.That(sim.ProjectileEndsThisTick.Single().hit, Is.False);
    }

    [Test]
    public void An_arc_rises_and_falls_and_lands_on_time()
    {
        QVSim sim = new(Staged.Road());
        // Progress p grows by a quarter a step, and the height is muzzleHeight * (1 - p) + 4 *
        // arcHeight * p * (1 - p): at 0.25 that is 0.375 + 0.75 = 1.125. The rise is the slope
        // over 0.4 seconds of flight, there (-0.5 + 2) / 0.4 = 3.75.
        QVProjectile arc = sim.Drop(9, 2.5, new() { srcX = 5, srcY = 2.5, flightTime = 4 * Step, arcHeight = 1, muzzleHeight = 0.5 });
        List<string> flight = [];
        while (arc.alive)
        {
            sim.Tick(Step);
            arc.Facing(out _, out double up);
            flight.Add(FormattableString.Invariant($"{arc.x:0.##} high {arc.Height:0.###} rising {up:0.##}"));
        }
        Assert.That(string.Join('\n', flight), Is.EqualTo(
            """
            6 high 1.125 rising 3.75
            7 high 1.25 rising -1.25
            8 high 0.875 rising -6.25
            9 high 0 rising -11.25
            """));
    }

    /// <summary>
    /// A dodge of 0.5 shrinks the reach of a 0.5 radius: 0.4 cells away becomes a miss, while 0.25
    /// is still a hit.
    /// </summary>
    [TestCase(0, 0.4, true)]
    [TestCase(0.5, 0.4, false)]
    [TestCase(0.5, 0.25, true)]
    public void Who_runs_and_dodges_is_harder_to_hit(double dodge, double distance, bool hit)
    {
        QVEnemyDef runner = Staged.Kind();
        runner.dodge = dodge;
        QVSim sim = new(Staged.Road(runner));
        sim.Put(5);
        sim.Drop(5 + distance, 2.5, new() { hitRadius = 0.5, damage = 1 });
        sim.Tick(Step);
        Assert.That(sim.HitsThisTick, Has.Count.EqualTo(hit ? 1 : 0));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void A_tower_aims_at_where_a_walker_will_be(bool field)
    {
        QVSim sim = new(field ? Staged.Field() : Staged.Road());
        QVEnemy enemy = sim.Put(14.5);
        // No tick has moved the enemy, so its step is set by hand: 0.1 in 0.1 seconds is 1 cell a
        // second. The lead is refined in rounds: 10 cells take 1 second, then 11 take 1.1, then
        // 11.1 take 1.11. The exact answer would be 1.111..., so another number of rounds fails
        // here.
        enemy.stepThisTick = 0.1;
        sim.PredictLead(enemy, 4.5, 2.5, projectileSpeed: 10, dt: 0.1, out double x, out double y, out double seconds);
        Assert.That((Math.Round(x, 9), Math.Round(y, 9), Math.Round(seconds, 9)), Is.EqualTo((15.6, 2.5, 1.11)));
    }

    /// <summary>
    /// The way is the mean speed times the step: from 10 to 8 that is 9 * 0.1 = 0.9. In the last
    /// case the bolt stands still after 0.05 seconds, having gone 1 / (2 * 20) = 0.025, and its
    /// speed stops at 0 instead of turning negative.
    /// </summary>
    [TestCase(10, 0, 10, 1, Description = "nothing slows it")]
    [TestCase(10, 20, 8, 0.9)]
    [TestCase(1, 20, 0, 0.025, Description = "it stops within the step")]
    public void A_bolt_slows_down_evenly(double speed, double decel, double speedAfter, double way)
    {
        Assert.That(QVBallistics.DecelStep(speed, decel, Step, out double next), Is.EqualTo(way).Within(1e-12));
        Assert.That(next, Is.EqualTo(speedAfter));
    }

    /// <summary>
    /// Up the board is a negative dy. Half the range gives half of the 0.3, and beyond the range it
    /// stays at 0.3. A shot at its own place gives 0 and not NaN.
    /// </summary>
    [TestCase(0, -2, 4, 0.15)]
    [TestCase(0, -9, 4, 0.3, Description = "the range is the limit")]
    [TestCase(0, 4, 4, -0.3)]
    [TestCase(3, 0, 4, 0)]
    [TestCase(0, 0, 4, 0)]
    public void A_long_shot_up_the_board_peaks_late(double dx, double dy, double range, double peak) =>
        Assert.That(QVBallistics.VertexProgress(dx, dy, range, 0.3), Is.EqualTo(peak).Within(1e-12));

    /// <summary>
    /// The height peaks where its slope is 0, so arcHeight = muzzleHeight / (4 * (1 - 2 * peak)):
    /// for 0.3 and 0.4 that is 0.4 / 1.6 = 0.25. At 0.5 this would divide by zero, and 1 comes back
    /// instead.
    /// </summary>
    [TestCase(0, 0.4, 0.1)]
    [TestCase(0.3, 0.4, 0.25)]
    [TestCase(0.5, 0.4, 1, Description = "no arc is highest in the middle and starts above the ground")]
    [TestCase(0.3, 0, 0)]
    public void An_arc_bends_so_that_it_peaks_where_it_shall(double peak, double muzzleHeight, double arcHeight) =>
        Assert.That(QVBallistics.ArcHeightForVertexAt(peak, muzzleHeight), Is.EqualTo(arcHeight).Within(1e-12));
}
