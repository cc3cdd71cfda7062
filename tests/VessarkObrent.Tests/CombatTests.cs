/*
 * Plays small battles on a Sim2 and checks where enemies come in, whom they attack, what they
 * carry off and how towers hit. A test takes a board from Cities, usually starts a wave, puts its
 * own enemies on it where it needs exact places, and moves time on in steps of a sixtieth of a
 * second. Cities sets the income to zero, so gold changes only through what the test does or the
 * battle brings. Some tests change the numbers to keep other enemies or movement out of the
 * result.
 */
namespace VessarkObrent.Tests;

/// <summary>Which enemies come, what they do to the city, and what towers do to them.</summary>
public sealed class CombatTests
{
    /// <summary>
    /// The result depends on the two arguments alone. The exact values are pinned, so another
    /// formula fails here even if it still yields chances between 0 and 1.
    /// </summary>
    [TestCase(0, 0, 0.613245)]
    [TestCase(1, 0, 0.325428)]
    [TestCase(0, 1, 0.005297)]
    public void Chance_is_the_same_each_time(int spawnId, int gate, double chance) =>
        Assert.That(Sim2.SpawnHash01(spawnId, gate), Is.EqualTo(chance).Within(1e-6));

    [Test]
    public void Enemies_take_the_gates_in_turn()
    {
        Sim2 city = Cities.City();
        city.Skip(2);
        city.StartNextWave();
        string gates = "";
        // The index of the next unseen enemy lives across the steps, so an enemy is noted once,
        // with the time of the step that brought it. At 0.8 seconds apart, seven come within the
        // five seconds; an eighth would be due at 5.6.
        for (int i = 0, seen = 0; i < 60 * 5; i++)
        {
            city.Tick(1 / 60.0);
            for (; seen < city.Enemies.Count; seen++) gates += $"{i / 60.0:F1} {(city.Enemies[seen].y < 6 ? 'N' : 'S')}, ";
        }

        Assert.That(gates, Is.EqualTo("0.0 N, 0.8 S, 1.6 N, 2.4 S, 3.2 N, 4.0 S, 4.8 N, "));
    }

    [TestCase("grunt", 11, 155.292)]
    [TestCase("boss", 10, 3000)]
    [TestCase("boss", 20, 12_000)]
    public void Enemies_get_tougher(string enemy, int wave, double hp)
    {
        Sim2 city = Cities.City();
        Assert.That(city.HpForWave(city.Cfg.FindEnemy(enemy), wave), Is.EqualTo(hp).Within(0.001));
    }

    [Test]
    public void Nobody_comes_in_on_top_of_a_building()
    {
        Sim2 city = Cities.City(gold: 5000);
        // Row 0 has cells 0 to 8. Walls on 0 to 7 leave only the last, whose middle is 8.5.
        for (int x = 0; x < 8; x++) city.Built(BKind.Wall, x, 0);
        city.StartNextWave();
        city.Tick(1 / 60.0);
        Assert.That(city.Enemies[0].x, Is.EqualTo(8.5).Within(0.02), "the only gap");
    }

    [Test]
    public void A_wall_on_the_way_is_broken_first()
    {
        // An interval of 60 seconds keeps the second enemy away, so the damage counted below is
        // the work of one.
        Sim2 city = Cities.City(change: c => c.waves[0].interval = 60);
        Building2 wall = city.OccupantAlive(4, 4)!, senate = city.FindSenate()!;
        city.StartNextWave();
        city.Live(10);
        // The target stays the senate even while the blows fall on the wall in between: six blows
        // of 7 take it from 200 to 158.
        Assert.That((city.Enemies[0].target, wall.hp, senate.hp), Is.EqualTo((senate, 200 - 6 * 7, 1000)), "a blow each second");
        city.DevDestroy(wall);
        city.Live(2);
        Assert.That(senate.hp, Is.LessThan(1000));
        // The enemy now stands in the wall's row, so a ruin does not bar the way.
        Assert.That(city.Enemies[0].y, Is.InRange(4, 5));
    }

    [Test]
    public void Of_equally_near_buildings_the_first_is_attacked()
    {
        Sim2 ground = Cities.Ground(gold: 5000);
        Building2 first = ground.Built(BKind.Farm, 6, 3);
        ground.Built(BKind.Farm, 2, 3);
        ground.StartNextWave();
        // The middles of the farms, 6.5 and 2.5, are both two cells from 4.5. The right one is
        // built first, so choosing the smaller x would fail.
        Enemy2 grunt = ground.Sent("grunt", 4.5, 3.5);
        ground.Tick(1 / 60.0);
        Assert.That(grunt.target, Is.SameAs(first));
    }

    // whether damage persists → what plunderers carry off, what is left of a thousand
    [TestCase(true, "100 100 100", 700)]
    [TestCase(false, "", 1000)]
    public void Plunderers_carry_off_a_third_at_most(bool persistDamage, string bags, int left)
    {
        // With nothing to attack, all five turn to the gold at once.
        Sim2 ground = Cities.Ground(1000, c => c.waves[0].interval = 0.01, persistDamage);
        List<int> lost = [];
        ground.PlunderLost += lost.Add;
        ground.StartNextWave();
        ground.Live(0.3);
        // The gold still counts as the city's while it is being carried. It is taken off when a
        // carrier gets away: three bags of 100 make 300, and a fourth would pass a third of 1000.
        Assert.That((ground.Enemies.Count, ground.Gold), Is.EqualTo((5, 1000)), "it is gone when they are");
        ground.Live(5);
        Assert.That((string.Join(' ', lost), ground.Gold - 60), Is.EqualTo((bags, left)), "and 60 for the wave");
    }

    [Test]
    public void Whoever_razes_a_farm_runs_with_the_gold_and_can_be_caught()
    {
        Sim2 city = Cities.City(gold: 1000);
        int saved = 0;
        city.PlunderSaved += gold => saved += gold;
        city.StartNextWave();
        Building2 farm = city.OccupantAlive(5, 7)!;
        // With one hit point left the farm falls to the first blow, and the grunt likewise dies of
        // the first arrow.
        farm.hp = 1;
        Enemy2 grunt = city.Sent("grunt", 6.1, 7.5, hp: 1);
        city.Live(0.1);
        Assert.That((farm.Ruined, grunt.plunderer, grunt.bag, grunt.target), Is.EqualTo((true, true, 100, (Building2?)null)));
        city.Built(BKind.Arrow, 7, 9);
        // Read after the tower is paid for, so that its price stays out of the difference.
        int before = city.Gold;
        city.Live(0.1);
        Assert.That((grunt.alive, saved, city.Gold - before), Is.EqualTo((false, 100, 10)), "only the bounty is new");
    }

    // The tower stands at 1.5, 1.5. Enemies from the first to come: place to the right of it, hit points → what they have left
    [TestCase(BKind.Arrow, "grunt 2 500, grunt 1 500, grunt 1 500", "500, 460, 500", Description = "the nearest, the first of two")]
    [TestCase(BKind.Arrow, "grunt 2.6 500", "500", Description = "out of range")]
    [TestCase(BKind.Ballista, "grunt 1 400, grunt 4 500", "400, 180", Description = "the one with the most hit points")]
    [TestCase(BKind.Cannon, "grunt 1 500, grunt 1.9 500, grunt 2.2 500, armored 1.5 500", "380, 380, 500, 385", Description = "splash")]
    [TestCase(BKind.Ice, "grunt 1 500, grunt 1 500", "480 slow, 500")]
    [TestCase(BKind.Ice, "armored 1 21", "6 slow", Description = "armour takes five off a hit")]
    [TestCase(BKind.Arrow, "grunt 1 40", "dead")]
    public void Towers_choose_and_hit(BKind kind, string enemies, string left)
    {
        // The board has no senate, so towers that ask for a higher one could not be built without
        // this.
        Sim2 ground = Cities.Ground(gold: 5000, c => c.towers[1].minSenateLevel = c.towers[3].minSenateLevel = 1);
        // Next to no speed keeps the enemies at the distances given while the step runs.
        foreach (ObrentEnemyDef enemy in ground.Cfg.enemies) enemy.speed = 1e-9;
        ground.Built(kind, 1, 1);
        ground.StartNextWave();
        Enemy2[] sent = [.. enemies.Split(", ").Select(Send)];
        ground.Tick(1 / 60.0);
        // Hits here are arrow 40, ballista 320, cannon 120 and ice 20, and armour takes 5 off: 500
        // - 115 = 385. The cannon's splash is centred on its target at 1, so the grunt at 1.9 is
        // hit and the one at 2.2 is not.
        Assert.That(string.Join(", ", sent.Select(State)), Is.EqualTo(left));

        Enemy2 Send(string enemy)
        {
            string[] parts = enemy.Split(' ');
            return ground.Sent(parts[0], 1.5 + double.Parse(parts[1]), 1.5, double.Parse(parts[2]));
        }

        static string State(Enemy2 enemy) => enemy.alive ? $"{enemy.hp}{(enemy.slowPct > 0 ? " slow" : "")}" : "dead";
    }

    [Test]
    public void A_wave_lasts_ninety_seconds_at_most()
    {
        // So slow, nobody reaches the city, and only the time limit can end the wave. The 60 gold
        // for it is paid although nobody was killed.
        Sim2 city = Cities.City(change: c => c.enemies[0].speed = 0.001);
        city.StartNextWave();
        city.Live(89.9);
        Assert.That((city.WaveActive, city.Enemies.Count), Is.EqualTo((true, 5)));
        city.Live(0.2);
        Assert.That((city.WaveActive, city.Enemies.Count, city.Gold), Is.EqualTo((false, 0, 60)));
    }

    [Test]
    public void A_step_allocates_nothing()
    {
        Sim2 city = Cities.City(gold: 5000);
        city.Built(BKind.Ice, 3, 4);
        city.Built(BKind.Arrow, 5, 4);
        city.Skip(6);
        city.StartNextWave();
        // The lists of a step have grown by then.
        city.Live(5);
        // A step without enemies would have little to do, and the measurement would say little.
        Assert.That(city.Enemies, Is.Not.Empty);
        Assert.That(Allocated.By(() => city.Live(20)), Is.Zero);
    }
}
