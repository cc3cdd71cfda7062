/*
 * Follows enemies from the schedule of a wave onto the board: through land entrances, from ships,
 * out of dead carriers and at a developer's request. TrySpawnAtEntrance and DebugSpawn put one
 * enemy in and say whether there was room, while StartNextWave and Tick let the wave send its own.
 * Staged boards are used where only the entrance matters, and the harbour of Ostia where ships
 * have to sail and land.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Where enemies come onto the board, and when they have to wait.</summary>
public sealed class SpawningTests
{
    const double Step = 1f / 60f;

    /// <summary>
    /// With three entrances the first two waves use 0, the third 1, the fourth 2 and the fifth all
    /// of them. The sixth lists its entrances itself, which goes before this order.
    /// </summary>
    [TestCase(3, 1, "0")]
    [TestCase(3, 2, "0")]
    [TestCase(3, 3, "1")]
    [TestCase(3, 4, "2")]
    [TestCase(3, 5, "012")]
    [TestCase(3, 6, "02", Description = "names its own")]
    [TestCase(2, 4, "1")]
    [TestCase(1, 3, "0")]
    public void Entrances_open_one_by_one(int entrances, int wave, string used)
    {
        string[] rows = ["S####G##", "ggggg###", "S#######", "gggggggg", "S#######"];
        // Entrances lie in rows 0, 2 and 4, so half of an enemy's row is the number of its
        // entrance.
        QVConfigData numbers = Drawn.Board(string.Join('\n', rows[..(2 * entrances - 1)].Concat(["gggggggg", "gggggggg"])));
        numbers.stagedLandEntrances = true;
        // Without the crowd rules a full entrance turns nobody away, so all six attempts must
        // succeed.
        numbers.crowd = null;
        QVWaveDef usual = numbers.waves[0], own = new() { interval = 1, entries = usual.entries, entrances = [entrances - 1, 0] };
        numbers.waves = [usual, usual, usual, usual, usual, own];
        QVSim sim = new(numbers);
        for (int i = 0; i < 6; i++) Assert.That(sim.TrySpawnAtEntrance(0, wave, null), Is.True);
        Assert.That(string.Concat(sim.Enemies.Select(enemy => (int)enemy.posY / 2).Distinct().Order()), Is.EqualTo(used));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void An_entrance_takes_a_few_side_by_side_and_then_none_until_they_walk_on(bool field)
    {
        QVSim sim = new(field ? Staged.Field() : Staged.Road());
        // Fills the entrance until it refuses, without a tick in between that would let anybody
        // walk on.
        while (sim.TrySpawnAtEntrance(0, 1, null)) { }
        int first = sim.Enemies.Count;
        Assert.That(first, Is.InRange(3, 5));
        sim.StartNextWave();
        Assert.That(sim.DebugSpawn(0, out string? refusal), Is.False);
        Assert.That(refusal, Is.EqualTo("the entrance is occupied — it clears as the last body walks on"));
        for (int i = 0; i < 30; i++) sim.Tick(Step);
        Assert.That(sim.Enemies, Has.Count.EqualTo(first + 1), "the wave's first one had to wait");
        // The ids have no gap, so a refused attempt must not use one up.
        Assert.That(sim.Enemies.Select(enemy => enemy.spawnId), Is.EqualTo(Enumerable.Range(0, first + 1)));
    }

    [Test]
    public void Whom_a_developer_sends_costs_nothing()
    {
        QVSim sim = new(Staged.Field());
        Assert.That(sim.DebugSpawn(0, out string? refusal), Is.False);
        Assert.That(refusal, Is.EqualTo("no wave running — press start first (enemies only move during a wave)"));
        sim.StartNextWave();
        Assert.That(sim.DebugSpawn(0, out refusal), Is.True);
        // Behind the end of the road the next tick takes the enemy off, and being a debug spawn it
        // costs no life. The same tick brings the wave's first one, who is the one left.
        sim.Enemies[0].posX = 17.5;
        sim.Tick(Step);
        Assert.That((sim.Enemies.Count, sim.Lives, sim.LeakedThisWave), Is.EqualTo((1, 20, 0)), "only the wave's own is left");
    }

    /// <summary>The harbour with the built-in crowd, and one ship in its only wave.</summary>
    static QVConfigData Harbour()
    {
        QVConfigData numbers = Drawn.Ostia();
        numbers.waves = [new() { interval = 1, entries = [new() { enemy = "transport", count = 1 }] }];
        return numbers;
    }

    [Test]
    public void A_ship_lands_its_men_and_is_gone()
    {
        QVSim sim = new(Harbour());
        sim.StartNextWave();
        Assert.That(sim.ScheduledShipInSeconds, Is.Zero);
        sim.Tick(Step);
        QVEnemy ship = sim.Enemies.Single();
        Assert.That((ship.isShip, ship.posX, ship.posY), Is.EqualTo((true, 10.5, 14.5)).Within(0.1));
        // The ship has only just appeared, so a second one has to wait.
        Assert.That(sim.TrySpawnAtEntrance(ship.defIndex, 1, null), Is.False, "its berth is not free yet");
        while (ship.unloadTimer <= 0) sim.Tick(Step);
        // The men are on land as soon as unloading begins, after a voyage of about 15.5 seconds.
        // The ship stays another 0.8 and then leaves, which does not count as killed.
        Assert.That(sim.Time, Is.EqualTo(15.5).Within(0.2));
        Assert.That(string.Join(' ', sim.Enemies.Select(enemy => sim.Cfg.enemies[enemy.defIndex].id)),
            Is.EqualTo("transport grunt grunt grunt grunt grunt grunt armored"));
        Assert.That((sim.Enemies[1].posX, sim.Enemies[1].posY), Is.EqualTo((13.5, 21.5)), "the first one stands on the landing");

        while (ship.alive) sim.Tick(Step);
        Assert.That(sim.Time, Is.EqualTo(15.5 + 0.8).Within(0.2));
        Assert.That((sim.Enemies.Count, sim.Killed, sim.Lives), Is.EqualTo((7, 0, 20)));
        while (sim.LeakedThisWave == 0) sim.Tick(Step);
        // The first man needs some 24.6 seconds from the landing to the end of his way, where he
        // leaks.
        Assert.That(sim.Time, Is.EqualTo(15.5 + 24.6).Within(2));
    }

    [Test]
    public void Ships_without_men_or_landing_land_nobody()
    {
        QVSim sim = new(Harbour());
        sim.StartNextWave();
        // Both ships are about to unload, but one has a man and no landing, and the other a null
        // cargo. Neither may throw or add an enemy.
        sim.Enemies.Add(new() { isShip = true, unloadTimer = 1, cargoPending = true, cargo = [0], landingIndex = -1 });
        sim.Enemies.Add(new() { isShip = true, unloadTimer = 1, cargoPending = true });
        sim.Tick(Step);
        Assert.That(sim.Enemies, Has.Count.EqualTo(3), "with the ship of the wave");
    }

    /// <summary>
    /// The first wave spawns at 0, 1.5, 3 and 4.5, with the ship at 3. At 4 that ship has come and
    /// the last man has not, so the start of the next wave is open. At 5 it is known: 4.5 + 10 + 3
    /// * 2 = 20.5, which is 15.5 away.
    /// </summary>
    [TestCase(0, 3)]
    [TestCase(2, 1)]
    [TestCase(4, double.PositiveInfinity, Description = "nobody knows yet when the next wave will start")]
    [TestCase(5, 15.5, Description = "10 seconds after the last spawn at 4.5, behind three others")]
    public void A_ship_is_due_in(double time, double seconds)
    {
        QVConfigData numbers = Harbour();
        QVWaveEntry men = new() { enemy = "grunt", count = 1 }, ship = numbers.waves[0].entries![0];
        numbers.waves =
        [
            new() { interval = 1.5, entries = [men, men, ship, men] },
            new() { interval = 2, entries = [men, men, men, ship] },
        ];
        numbers.waveGapSeconds = 10;
        QVSim sim = new(numbers);
        sim.StartNextWave();
        while (sim.Time < time) sim.Tick(0.25);
        Assert.That(sim.ScheduledShipInSeconds, Is.EqualTo(seconds));
    }

    [Test]
    public void A_wave_may_load_its_ships_itself()
    {
        QVConfigData numbers = Harbour();
        // The wave's cargo replaces the ship's usual load. It is held as enemy indexes, one for
        // each man, and the bounties add up to 2 * 7 = 14.
        numbers.waves[0].cargo = [new() { enemy = "runner", count = 2 }];
        numbers.enemies[1].bounty = 7;
        QVSim sim = new(numbers);
        sim.StartNextWave();
        sim.Tick(Step);
        Assert.That($"{string.Join(' ', sim.Enemies[0].cargo!)}, {sim.Enemies[0].cargoBounty} gold", Is.EqualTo("1 1, 14 gold"));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void Over_a_dead_carrier_its_men_step_out(bool field)
    {
        QVEnemyDef cart = Staged.Kind("cart");
        cart.cargo = [new() { enemy = "walker", count = 4 }];
        cart.cargoDelivery = "death";
        QVSim sim = new(field ? Staged.Field(cart, Staged.Kind()) : Staged.Road(cart, Staged.Kind()));
        sim.StartNextWave();
        QVEnemy carrier = sim.Put(8.5);
        // The men inherit this mark, and with it that they cost nothing.
        carrier.debugSpawn = true;
        sim.Drop(8.5, 2.5, new() { damage = 1000 });
        // The step is tiny so that the carrier dies but the men hardly walk before they are
        // measured.
        sim.Tick(1e-6);
        QVEnemy[] men = [.. sim.Enemies.Where(enemy => enemy.defIndex == 1)];
        Assert.That(men, Has.Length.EqualTo(4));
        foreach (QVEnemy man in men)
        {
            // On the field they stand in a ring 0.3 around the carrier, on the road right on its
            // spot. Their way so far is the carrier's, about 8, and does not start again at 0.
            Assert.That(Math.Sqrt(Math.Pow(man.posX - 8.5, 2) + Math.Pow(man.posY - 2.5, 2)), Is.EqualTo(field ? 0.3 : 0).Within(0.05));
            Assert.That((man.dist, man.debugSpawn), Is.EqualTo((8.0, true)).Within(0.5));
        }
    }
}
