/*
 * Puts a body on a small staged board, strikes it with a handmade projectile and reads the outcome
 * from the body and from HitsThisTick. Nearly all tests call sim.Hit directly, so aim and flight
 * of a shot play no part; only the burn needs a Tick. The private Hit serves the tests of what
 * stays on a body: it prepares the state left by earlier shots, strikes once and hands the body
 * back.
 */
namespace VessarkQV.Core.Tests;

/// <summary>What a hit takes from a body, and what it leaves on it.</summary>
public sealed class DamageTests
{
    /// <summary>
    /// With 50 armour a hit of 100 becomes 100 * 100 / (100 + 50) = 66.7. Piercing is subtracted
    /// from the armour first, so 25 leaves 100 * 100 / 125 = 80. The other factors multiply: 3 for
    /// a critical hit, the ship factor unless it is 0, and the wound that this same shot makes. The
    /// last case has them all: 66.7 * 3 * 2 * 2 = 800.
    /// </summary>
    static readonly TestCaseData[] damages =
    [
        new TestCaseData(new QVProjectile(), 100 * 100 / 150.0).SetName("Armour takes its share"),
        new TestCaseData(new QVProjectile { armorPen = 25 }, 80.0).SetName("Some armour is pierced"),
        new TestCaseData(new QVProjectile { ignoresArmor = true }, 100.0).SetName("All armour is ignored"),
        new TestCaseData(new QVProjectile { ignoresArmor = true, crit = true }, 300.0).SetName("A critical hit"),
        new TestCaseData(new QVProjectile { ignoresArmor = true, shipDamageMult = 2 }, 200.0).SetName("Against a ship"),
        new TestCaseData(new QVProjectile { ignoresArmor = true, shipDamageMult = 0 }, 100.0).SetName("No word about ships"),
        new TestCaseData(new QVProjectile { armorPen = 50, vulnDuration = 1, vulnMult = 1.5 }, 150.0).SetName("A wound counts at once"),
        new TestCaseData(new QVProjectile { crit = true, shipDamageMult = 2, vulnDuration = 1, vulnMult = 2 }, 800.0).SetName("At once"),
    ];

    [TestCaseSource(nameof(damages))]
    public void A_ship_with_armour_50_takes_100(QVProjectile shot, double amount)
    {
        QVEnemyDef hull = Staged.Kind();
        hull.armor = 50;
        // More than the hardest case takes, 800, so the ship survives and its loss can be compared
        // with the reported amount.
        hull.hp = 1000;
        QVSim sim = new(Staged.Road(hull));
        QVEnemy ship = sim.Put(5);
        ship.isShip = true;
        shot.damage = 100;
        sim.Hit(ship, shot);
        Assert.That(sim.HitsThisTick.Single().amount, Is.EqualTo(amount).Within(1e-9));
        Assert.That(ship.hp, Is.EqualTo(1000 - amount).Within(1e-9));
    }

    [Test]
    public void A_body_dies_once_and_pays_once()
    {
        QVEnemyDef walker = Staged.Kind();
        walker.bounty = 7;
        walker.hp = 10;
        QVSim sim = new(Staged.Road(walker));
        QVEnemy enemy = sim.Put(5);
        enemy.burnTimer = 1;
        enemy.burnDamage = 30;
        enemy.burnTickTimer = 0.6;
        enemy.burnShotId = 4;
        // Two ticks of the burn are due, and the first one kills.
        sim.Tick(1);

        // Single fails if the second tick of the burn strikes the dead body again. The hit reports
        // the full 30 although only 10 hit points were left.
        QVHit hit = sim.HitsThisTick.Single();
        Assert.That((hit.amount, hit.killed, hit.bounty, hit.burn, hit.shotId), Is.EqualTo((30.0, true, 7, true, 4)));
        Assert.That((sim.Killed, sim.Gold, sim.GoldEarned, enemy.alive), Is.EqualTo((1, sim.Cfg.startGold + 7, 7, false)));
    }

    /// <summary>
    /// With a range of 2.1, x = 5.5 is reached from column 6 but not from column 8, which gives 2.
    /// At 7.5 both reach and their values add up to 5. At 12.5 neither does, and the walker itself
    /// pays nothing.
    /// </summary>
    [TestCase(5.5, 2, Description = "in the light of one")]
    [TestCase(7.5, 5, Description = "in the light of both")]
    [TestCase(12.5, 0)]
    public void Whoever_dies_in_a_sacred_light_pays_more(double x, int bounty)
    {
        QVConfigData numbers = Staged.Road();
        numbers.towers = [new() { id = "brazier", attackKind = "beacon", cost = 1, range = 2.1, slowPct = [0, 0, 0] }];
        QVSim sim = new(numbers);
        // Towers put straight into the list skip the rules and the price of building.
        sim.Towers.Add(new() { cellX = 6, cellY = 3, perk = new() { effect = QVPerkEffect.DeathBounty, value = 2 } });
        sim.Towers.Add(new() { cellX = 8, cellY = 3, perk = new() { effect = QVPerkEffect.DeathBounty, value = 3 } });
        sim.Hit(sim.Put(x), new() { damage = 100 });
        Assert.That(sim.HitsThisTick.Single().bounty, Is.EqualTo(bounty));
    }

    [Test]
    public void Experiments_change_the_bounty_one_after_the_other()
    {
        QVEnemyDef walker = Staged.Kind();
        walker.bounty = 7;
        QVSim sim = new(Staged.Road(walker));
        sim.AttachMechanic(new Bounty(nominal => nominal * 2));
        sim.AttachMechanic(new Bounty(nominal => nominal + 1));
        sim.Hit(sim.Put(5), new() { damage = 100 });
        // Each rule gets what the one attached before it returned: 7 * 2 + 1 = 15. The other way
        // round it would be 16.
        Assert.That((sim.HitsThisTick.Single().bounty, sim.GoldEarned), Is.EqualTo((15, 15)));
    }

    sealed class Bounty(Func<int, int> change) : SimMechanicBase
    {
        public override string Id => "bounty";
        public override int ModifyBounty(int nominal, QVEnemy enemy, QVSim sim) => change(nominal);
    }

    /// <summary>
    /// The body already has a slow of 0.5 with one second left. A weaker one changes nothing, not
    /// even the time; an equal or stronger one starts the full 2 seconds anew, and the stronger
    /// also sets its own share.
    /// </summary>
    [TestCase(0.5, 0.3, 0.5, 1.0, Description = "weaker")]
    [TestCase(0.5, 0.5, 0.5, 2.0, Description = "equal")]
    [TestCase(0.5, 0.7, 0.7, 2.0, Description = "stronger")]
    public void A_slow_meets_a_slow(double running, double slow, double slowAfter, double secondsAfter)
    {
        QVEnemy enemy = Hit(new() { slowPct = slow }, enemy =>
        {
            enemy.slowPct = running;
            enemy.slowTimer = 1;
        });
        Assert.That((enemy.slowPct, enemy.slowTimer), Is.EqualTo((slowAfter, secondsAfter)));
    }

    /// <summary>
    /// The running wound is 1.5 for 3 seconds. A weaker one is ignored however long it lasts, an
    /// equal one can only lengthen the time, and a stronger one replaces both values, even if that
    /// leaves 1 second instead of 3.
    /// </summary>
    [TestCase(1.2, 9, 1.5, 3, Description = "weaker")]
    [TestCase(1.5, 2, 1.5, 3, Description = "equal, but shorter")]
    [TestCase(1.5, 4, 1.5, 4, Description = "equal and longer")]
    [TestCase(2, 1, 2, 1, Description = "stronger, even if shorter")]
    public void A_wound_meets_a_wound(double mult, double seconds, double multAfter, double secondsAfter)
    {
        QVEnemy enemy = Hit(new() { vulnMult = mult, vulnDuration = seconds }, enemy =>
        {
            enemy.vulnMult = 1.5;
            enemy.vulnTimer = 3;
        });
        Assert.That((enemy.vulnMult, enemy.vulnTimer), Is.EqualTo((multAfter, secondsAfter)));
    }

    /// <summary>
    /// A second freeze neither adds to the running one nor restarts it: 0.5 seconds stay 0.5
    /// although the shot brings 2. A kind with slowFactor 0 cannot be frozen.
    /// </summary>
    [TestCase(0, 1, 2)]
    [TestCase(0.5, 1, 0.5, Description = "frozen already")]
    [TestCase(0, 0, 0, Description = "nothing slows it")]
    public void Frost_takes_those_it_can(double running, double slowFactor, double secondsAfter)
    {
        QVEnemyDef kind = Staged.Kind();
        kind.slowFactor = slowFactor;
        Assert.That(Hit(new() { freezeDuration = 2 }, enemy => enemy.freezeTimer = running, kind).freezeTimer, Is.EqualTo(secondsAfter));
    }

    /// <summary>
    /// On the road, dist is x less 0.5, because the way begins in the middle of the first cell.
    /// From x = 1 a blow of 1 therefore stops at 0.5, where dist is 0. On the field only the
    /// position moves at once, and dist keeps its 5.
    /// </summary>
    [TestCase(false, 5.5, 4.5, 4)]
    [TestCase(false, 1, 0.5, 0, Description = "no further than the entrance")]
    [TestCase(true, 5.5, 4.5, 5, Description = "the next step measures the progress")]
    public void A_blow_pushes_back(bool field, double x, double xAfter, double distAfter)
    {
        QVSim sim = new(field ? Staged.Field() : Staged.Road());
        QVEnemy enemy = sim.Put(x);
        sim.Hit(enemy, new() { knockback = 1 });
        Assert.That((Math.Round(enemy.posX, 9), enemy.dist), Is.EqualTo((xAfter, distAfter)));
    }

    [Test]
    public void The_dead_feel_nothing()
    {
        // The one shot kills and also carries a slow, a freeze and a blow. None of them may reach
        // the body, which stays at x = 5.
        QVEnemy enemy = Hit(new() { damage = 100, slowPct = 0.5, freezeDuration = 1, knockback = 1 });
        Assert.That((enemy.alive, enemy.slowPct, enemy.freezeTimer, enemy.posX), Is.EqualTo((false, 0.0, 0.0, 5.0)));
    }

    static QVEnemy Hit(QVProjectile shot, Action<QVEnemy>? before = null, QVEnemyDef? kind = null)
    {
        QVSim sim = new(Staged.Road(kind ?? Staged.Kind()));
        QVEnemy enemy = sim.Put(5);
        // This must come after the body is on the road and before the blow, so that the shot meets
        // the state a test has prepared.
        before?.Invoke(enemy);
        sim.Hit(enemy, shot);
        return enemy;
    }

    /// <summary>The road goes down, right, down and left.</summary>
    [TestCase(0, true, Description = "on the way down, before the right turn")]
    [TestCase(4, true)]
    [TestCase(10, false, Description = "on the way down, before the left turn")]
    [TestCase(14, false)]
    public void A_body_falls_the_way_it_looks(double dist, bool right)
    {
        // The stretches are 3, 6, 4 and 8 cells long, so the turns lie at dist 3, 9 and 13. On the
        // way down a body looks towards the next sideways stretch: dist 0 gives right, dist 10
        // gives left.
        QVConfigData numbers = Drawn.Path(12, 12, 2, 0, 2, 3, 8, 3, 8, 7, 0, 7);
        numbers.crowd = null;
        QVSim sim = new(numbers);
        QVEnemy enemy = sim.Put(5);
        // The side is found from dist alone: the position is the same in all four cases.
        enemy.dist = dist;
        sim.Hit(enemy, new() { damage = 100 });
        Assert.That(sim.HitsThisTick.Single().displayVictimFacingRight, Is.EqualTo(right));
    }
}
