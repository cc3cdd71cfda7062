/*
 * Puts enemies on a straight road by hand and checks which one a tower picks, how its head turns,
 * where its shot is aimed, how far a bolt flies and when an instant hit counts. The first test
 * asks AcquireTarget directly, without a tick. The others get their sim from Standing, which has
 * already started a wave, then put enemies down and tick until a per-tick list shows a shot or an
 * end.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Which enemies towers aim at, and how their shots set out.</summary>
public sealed class TargetingTests
{
    const double Step = 1 / 60.0;

    /// <summary>
    /// Light outranks the preference, and progress along the road settles what is left: with a
    /// beacon, the lit 3 and 0 come before 4, the only one with armour.
    /// </summary>
    [TestCase("", false, "2 4 1 3 0", Description = "the furthest along first")]
    [TestCase("healthiest", false, "1 0 2 3 4", Description = "of equals the first spawned")]
    [TestCase("best armoured", false, "4 2 1 3 0")]
    [TestCase(QVPerkEffect.PreferUnslowed, false, "4 1 3 0 2")]
    [TestCase(QVPerkEffect.AntiShip, false, "3 2 4 1 0")]
    [TestCase("", true, "3 0 2 4 1", Description = "light falls on 0 and 3")]
    [TestCase("best armoured", true, "3 0 4 2 1")]
    [TestCase(QVPerkEffect.PreferUnslowed, true, "3 0 4 1 2")]
    public void A_tower_shoots_them_in_this_order(string preference, bool beacon, string order)
    {
        QVEnemyDef armoured = Staged.Kind("armoured");
        armoured.armor = 50;
        QVConfigData numbers = Staged.Road(Staged.Kind(), armoured);
        QVTowerDef arrow = numbers.towers[0];
        arrow.targetHighestHp = preference == "healthiest";
        arrow.targetHighestArmor = preference == "best armoured";
        QVSim sim = new(numbers);
        QVTower tower = sim.Place("arrow", 5, 1, preference, 1);
        if (beacon) sim.Place("brazier", 3, 3);
        // Spawn ids follow the order of these calls, so 5 is the one at 8.4 and 6 the one
        // unloading. Neither stands in an expected order: 5 is about 3.07 from the tower's centre,
        // just over its range of 3, and 6 is passed over while its unloadTimer runs.
        foreach (double x in new[] { 4, 6, 7, 5 }) sim.Put(x);
        sim.Put(6.5, kind: 1).hp = 30;
        sim.Enemies[1].hp = 200;
        sim.Enemies[2].slowTimer = 1;
        sim.Enemies[3].isShip = true;
        sim.Put(8.4);
        sim.Put(6).unloadTimer = 1;
        sim.LightEnemies();

        List<int> shot = [];
        // A target marked dead is passed over by the next call, so the loop ends once nobody is
        // left to shoot.
        while (sim.AcquireTarget(tower) is { } target)
        {
            shot.Add(target.spawnId);
            target.alive = false;
        }
        Assert.That(string.Join(' ', shot), Is.EqualTo(order));
    }

    /// <summary>A tower north of the road, in a wave.</summary>
    static QVSim Standing(Action<QVConfigData> change)
    {
        QVConfigData numbers = Staged.Standstill();
        change(numbers);
        QVSim sim = new(numbers);
        sim.Place("arrow", 5, 1);
        sim.StartNextWave();
        return sim;
    }

    [Test]
    public void A_head_turns_before_it_shoots()
    {
        QVSim sim = Standing(numbers => numbers.towers[0].turnSpeedDegPerSec = 90);
        QVTower tower = sim.Towers[0];
        sim.Put(5.5);
        int steps = 0;
        do
        {
            sim.Tick(Step);
            steps++;
        }
        while (sim.ShotsThisTick.Count == 0);
        Assert.That(steps, Is.EqualTo(118), "from north to 3 degrees off south, 1.5 a step");
        // Two steps cover the last 3 degrees; the third shows that the head does not swing past.
        for (int i = 0; i < 3; i++) sim.Tick(Step);
        Assert.That((tower.headDirX, tower.headDirY), Is.EqualTo((0.0, 1.0)).Within(1e-6));
    }

    // A shot's number alone decides where it goes; these points were computed apart from the program.
    [TestCase("day", false, 7.339056194415316, 2.477631962923333)]
    [TestCase("night", false, 7.037509987134955, 1.6042214724465875)]
    [TestCase("night", true, 7.371244955532253, 2.4821055703386663)]
    public void The_first_shot_of_a_battle_always_goes_here(string scene, bool lit, double x, double y)
    {
        // By day the aim lies 0.161 west of the enemy, and by beacon light at night 0.129, which
        // is 0.8 times as much in the same direction.
        QVSim sim = Standing(numbers =>
        {
            numbers.scene = scene;
            numbers.combat = new() { nightMissChance = 0.33 };
        });
        if (lit) sim.Place("brazier", 7, 3);
        sim.Put(7.5);
        sim.Tick(Step);
        QVShot shot = sim.ShotsThisTick.Single();
        Assert.That((shot.shotId, shot.targetSpawnId), Is.EqualTo((0, 0)));
        Assert.That((shot.targetX, shot.targetY), Is.EqualTo((x, y)).Within(1e-9));
    }

    [TestCase(0.0)]
    [TestCase(0.7)]
    public void A_bolt_flies_a_little_further_than_its_tower_sees(double barrel)
    {
        QVSim sim = Standing(numbers =>
        {
            numbers.towers[0].attackKind = "piercing";
            numbers.towers[0].muzzleForward = barrel;
        });
        sim.Put(7);
        do sim.Tick(Step);
        while (sim.ProjectileEndsThisTick.Count == 0);
        QVProjectileEnd end = sim.ProjectileEndsThisTick[0];
        double dx = end.x - 5.5, dy = end.y - 1.5;
        // Measured from the tower's centre the flight is 3 * 1.15 = 3.45, with or without a
        // barrel: muzzleForward adds nothing to the reach.
        Assert.That(Math.Sqrt(dx * dx + dy * dy), Is.EqualTo(3 * 1.15).Within(1e-9));
    }

    [Test]
    public void Shots_may_hit_at_once_and_fly_for_show()
    {
        QVSim sim = Standing(numbers =>
        {
            numbers.combat = new() { instantHit = true, critChance = 0 };
            numbers.towers = numbers.towers[..1];
            numbers.towers[0].aoeRadius = 1;
            // The slow rate lets the list of projectiles run empty before another shot can bring
            // new hits.
            numbers.towers[0].fireRate = 0.1;
        });
        foreach (double x in new[] { 6.9, 5.8, 6, 7.9 }) sim.Put(x);
        sim.Tick(Step);
        // The target is 3 at 7.9, the furthest along; 0 at 6.9 is caught by the radius of 1. Hits
        // are listed by spawn order, not target first.
        Assert.That(string.Join(' ', sim.HitsThisTick.Select(hit => hit.targetSpawnId)), Is.EqualTo("0 3"));
        do
        {
            sim.Tick(Step);
            Assert.That(sim.HitsThisTick, Is.Empty);
        }
        while (sim.Projectiles.Count > 0);
    }
}
