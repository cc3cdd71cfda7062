/*
 * Tests healing, resistance to slows, mud and wounds on small staged roads, where enemies are put
 * at chosen places and one step of QVSim is called directly. Slows meet in WantedSpeed, which
 * combines the timers and percentages of an enemy with the slowFactor of its kind and the mud
 * under it. Mud needs RefreshMireIndex after its tower is placed and before speeds or residue are
 * worked out.
 */
namespace VessarkQV.Core.Tests;

/// <summary>How enemies heal and help each other, and how long slows, mud and wounds last.</summary>
public sealed class CareTests
{
    [Test]
    public void Healers_add_up_but_nobody_heals_himself_or_beyond_his_best()
    {
        QVEnemyDef healer = Staged.Kind("healer"), troll = Staged.Kind("troll");
        healer.healPerSec = 10;
        healer.healRadius = 1;
        troll.regenPerSec = 3;
        QVSim sim = new(Staged.Road(Staged.Kind(), healer, troll));
        // Two healers stand exactly one radius apart and heal each other; the radius is inclusive.
        // The one between them gets 2 × 10, while the one at 7.1 is just out of reach of the
        // healer at 6.
        QVEnemy first = sim.Put(5, kind: 1), second = sim.Put(6, kind: 1), between = sim.Put(5.5), beside = sim.Put(7);
        QVEnemy far = sim.Put(7.1), nearlyWell = sim.Put(5.6), farTroll = sim.Put(9, kind: 2), dead = sim.Put(5.5);
        // Health is set by hand after placing, so that there is room to heal. The one with 99
        // shows the limit at 100, and the dead one must stay at 50.
        foreach (QVEnemy enemy in sim.Enemies) enemy.hp = 50;
        nearlyWell.hp = 99;
        dead.alive = false;
        sim.Recover(1);
        Assert.That(new[] { first, second, between, beside, far, nearlyWell, farTroll, dead }.Select(enemy => enemy.hp),
            Is.EqualTo(new double[] { 60, 60, 70, 60, 50, 100, 53, 50 }));
    }

    [Test]
    public void Of_several_drums_the_strongest_counts()
    {
        QVEnemyDef drum = Staged.Kind("drum"), bigDrum = Staged.Kind("big drum");
        drum.slowResistPct = 0.3;
        drum.slowResistRadius = 2;
        bigDrum.slowResistPct = 0.6;
        bigDrum.slowResistRadius = 1;
        QVSim sim = new(Staged.Road(Staged.Kind(), drum, bigDrum));
        sim.Put(5, kind: 1);
        sim.Put(6, kind: 2);
        // The 0.9 is left over from before. Each value must be worked out afresh, or the enemy at
        // 2.9, beyond both drums, would keep it.
        foreach (double x in new[] { 6.5, 4.5, 3, 2.9 }) sim.Put(x).slowResist = 0.9;
        sim.SolveDrumAuras();
        // The big drum gets its own 0.6, so a drum also works for its bearer, unlike a healer. At
        // 4.5 only the weaker drum reaches, and at 3 it does so just at the edge of its radius of
        // 2.
        Assert.That(sim.Enemies.Select(enemy => enemy.slowResist), Is.EqualTo(new[] { 0.6, 0.6, 0.6, 0.3, 0.3, 0 }));
    }

    /// <summary>
    /// The kind walks at 2 and feels half of a slow: 2 × (1 - 0.5 × 0.5) = 1.5. A drum of 0.6
    /// leaves 0.4 of that: 2 × (1 - 0.5 × 0.5 × 0.4) = 1.8. Mud and slow do not add up; the
    /// stronger counts, 2 × (1 - 0.8 × 0.5) = 1.2, and mud only while its timer runs. Timers as
    /// small as 1e-12 count as over.
    /// </summary>
    static readonly TestCaseData[] walkers =
    [
        new TestCaseData(new QVEnemy(), 2.0).SetName("Nothing holds him"),
        new TestCaseData(new QVEnemy { slowPct = 0.5 }, 1.5).SetName("Slowed, of which he feels a half"),
        new TestCaseData(new QVEnemy { slowPct = 0.5, slowResist = 0.6 }, 1.8).SetName("With a drum near"),
        new TestCaseData(new QVEnemy { slowPct = 0.5, mudResidueSlow = 0.8, mudResidueTimer = 1 }, 1.2).SetName("With mud on his boots"),
        new TestCaseData(new QVEnemy { slowPct = 0.5, mudResidueSlow = 0.8 }, 1.5).SetName("With dry mud"),
        new TestCaseData(new QVEnemy { freezeTimer = 0.1 }, 0.0).SetName("Frozen"),
        new TestCaseData(new QVEnemy { biteTimer = 0.1 }, 0.0).SetName("Biting"),
        new TestCaseData(new QVEnemy { biteTimer = 1e-12 }, 2.0).SetName("Done with biting, but for rounding"),
    ];

    [TestCaseSource(nameof(walkers))]
    public void He_wants_to_walk(QVEnemy enemy, double speed)
    {
        QVEnemyDef kind = Staged.Kind();
        kind.speed = 2;
        kind.slowFactor = 0.5;
        QVSim sim = new(Staged.Road(kind));
        Assert.That(sim.WantedSpeed(enemy, kind), Is.EqualTo(speed).Within(1e-12));
    }

    /// <summary>Mud that slows by 0.5, or by 0.8 on the second level.</summary>
    [TestCase(1, "", 0, 0.5, 0)]
    [TestCase(1, QVPerkEffect.SlowBonus, 0.2, 0.7, 0)]
    [TestCase(2, QVPerkEffect.SlowBonus, 0.2, 0.95, 0, Description = "nobody is stopped altogether")]
    [TestCase(1, QVPerkEffect.DeathBounty, 2.9, 0.5, 2)]
    public void Mud_slows_and_pays(int level, string effect, double value, double slow, int bounty)
    {
        // The perk adds to the slow of the level: 0.5 + 0.2 = 0.7. On the second level 0.8 + 0.2
        // would stop enemies, so the slow is held at 0.95. A bounty of 2.9 pays 2.
        QVSim sim = Muddy(level, effect, value);
        QVEnemy inMud = sim.Put(5.1), beside = sim.Put(6.1);
        // With one point of health the hit below kills, which is what the bounty is paid for.
        beside.hp = inMud.hp = 1;
        sim.RefreshMireIndex();
        Assert.That(sim.WantedSpeed(inMud, sim.Cfg.enemies[0]), Is.EqualTo(1 - slow).Within(1e-12));
        Assert.That(sim.WantedSpeed(beside, sim.Cfg.enemies[0]), Is.EqualTo(1));
        Assert.That((inMud.inMire, beside.inMire), Is.EqualTo((true, false)));
        sim.Hit(inMud, new() { damage = 1 });
        Assert.That(sim.HitsThisTick.Single().bounty, Is.EqualTo(bounty));
    }

    [Test]
    public void Mud_sticks_until_it_has_dried()
    {
        // The mud slows by 0.5 but the residue already has 0.6. The stronger slow stays, while the
        // time is set to the full 3 s and does not run down inside the mud.
        QVSim sim = Muddy(1, QVPerkEffect.MireLinger, 3);
        QVEnemy enemy = sim.Put(5.1);
        enemy.mudResidueSlow = 0.6;
        enemy.mudResidueTimer = 1;
        sim.RefreshMireIndex();
        sim.StepMireResidue(0.5);
        Assert.That((enemy.mudResidueSlow, enemy.mudResidueTimer), Is.EqualTo((0.6, 3.0)), "older mud that was worse stays worse");
        // Out of the mud now. The mud has not moved, so its index needs no refresh, and the time
        // runs down from 3 to 0.5.
        enemy.posX = 6.1;
        sim.StepMireResidue(2.5);
        Assert.That((enemy.mudResidueSlow, enemy.mudResidueTimer), Is.EqualTo((0.6, 0.5)));
        sim.StepMireResidue(0.5);
        // The slow goes together with the time, so no old value is left to be compared with the
        // next mud.
        Assert.That((enemy.mudResidueSlow, enemy.mudResidueTimer), Is.EqualTo((0.0, 0.0)));
    }

    /// <summary>
    /// Mud of the given level in cell (5,2), where an enemy at 5.1 stands in it and one at 6.1 does
    /// not. The tower is put straight into the list, with its perk, so neither gold nor the rules
    /// of building play a part.
    /// </summary>
    static QVSim Muddy(int level, string effect, double value)
    {
        QVConfigData numbers = Staged.Road();
        // One slow for each level, and levels count from 1: level 1 takes 0.5 and level 2 takes
        // 0.8.
        numbers.towers = [new() { id = "mud", attackKind = "mire", placement = "road", cost = 1, slowPct = [0.5, 0.8, 0.8] }];
        QVSim sim = new(numbers);
        sim.Towers.Add(new() { cellX = 5, cellY = 2, level = level, perk = new() { effect = effect, value = value } });
        return sim;
    }

    [Test]
    public void A_wound_that_has_closed_is_forgotten()
    {
        QVSim sim = new(Staged.Road());
        QVEnemy enemy = sim.Put(5);
        enemy.vulnMult = 2;
        enemy.vulnTimer = 0.75;
        // The wound keeps its full strength until its time is up. The second step is longer than
        // the 0.25 s left; the timer stops at 0 and does not go negative, and the multiplier is
        // cleared with it.
        sim.StepVulnerable(0.5);
        Assert.That((enemy.vulnMult, enemy.vulnTimer), Is.EqualTo((2.0, 0.25)));
        sim.StepVulnerable(0.5);
        Assert.That((enemy.vulnMult, enemy.vulnTimer), Is.EqualTo((0.0, 0.0)));
    }
}
