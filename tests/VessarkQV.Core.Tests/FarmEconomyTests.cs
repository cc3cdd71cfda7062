/*
 * Tests the farm economies of B1, B4C, B4F1 and B4F3. Battle makes a road with round numbers and
 * attaches one economy to it. The tests then mostly call the economy's hooks themselves, such as
 * OnWaveReward, OnRoadsideHit and OnTick, in place of a running battle, so each sum can be
 * followed by hand. An economy keeps farms, stores and counters from call to call, so the order of
 * the steps matters.
 */
namespace VessarkQV.Core.Tests;

/// <summary>The economies of the experiments: what farms cost, bring in and lose.</summary>
public sealed class FarmEconomyTests
{
    static (QVSim Sim, T Economy) Battle<T>(QVEnemyDef[] enemies, Action<QVConfigData>? change = null) where T : FarmEconomy, new()
    {
        QVConfigData numbers = Staged.Road(enemies);
        numbers.startGold = 5000;
        numbers.startLives = 20;
        numbers.waveRewardBase = 50;
        numbers.waveRewardPerWave = 0;
        // Comes after the common values, so that a test can override them, and before the battle
        // is made from them.
        change?.Invoke(numbers);
        QVSim sim = new(numbers);
        T economy = new();
        sim.AttachMechanic(economy);
        return (sim, economy);
    }

    static QVEnemyDef Kind(int raidCost = 0, string behaviour = "") =>
        new() { id = "walker", hp = 125, speed = 1, livesCost = 1, slowFactor = 1, raidCost = raidCost, attackBehavior = behaviour };

    /// <summary>Ends the running wave as if its enemies were gone, and returns the reward.</summary>
    static int Settle(QVSim sim, FarmEconomy economy)
    {
        // The reward must be asked for first: it depends on which farms were bitten in this wave,
        // and OnWaveResolved makes them whole again. The sum is only returned here, not added to
        // the gold of the battle.
        int reward = economy.OnWaveReward(50, sim);
        economy.OnWaveResolved(sim, new() { leaked = 1 });
        return reward;
    }

    [Test]
    public void Defence_gets_dearer_with_all_that_was_spent_on_it_before()
    {
        (QVSim sim, B1EconSim economy) = Battle<B1EconSim>([Kind()]);
        Assert.That(economy.TaxedCost(100), Is.EqualTo(100));
        economy.OnPurchaseCommitted(PurchaseKind.Tower, 1000, 1000, sim);
        Assert.That(economy.TaxedCost(100), Is.EqualTo(150));
        // With 1000 spent the price is half as much again, so this would be 3,000,000,000, beyond
        // the range of int. It stops at the largest int.
        Assert.That(economy.TaxedCost(2_000_000_000), Is.EqualTo(int.MaxValue), "never negative");
        // The share of the hit points, 12.5 and so 13, takes the place of the nominal 3.
        Assert.That(economy.ModifyBounty(3, sim.Put(1), sim), Is.EqualTo(13), "a tenth of 125 hit points");
    }

    [Test]
    public void Farms_cost_more_each_time_pay_every_wave_and_burn_before_lives_are_lost()
    {
        (QVSim sim, B1EconSim economy) = Battle<B1EconSim>([Kind(raidCost: 3)]);
        Assert.That(economy.TryBuildFarm(sim, 0, 0) && economy.TryBuildFarm(sim, 1, 0), Is.True);
        Assert.That(economy.TryBuildFarm(sim, 0, 0) || economy.TryBuildFarm(sim, 3, 2), Is.False, "on a farm, on the road");
        // Each farm makes the next one 22 dearer: 100, 122, 144. The two refused attempts cost
        // nothing and do not raise the price.
        Assert.That((sim.Gold, economy.NextFarmCost), Is.EqualTo((5000 - 100 - 122, 144)));
        Assert.That(economy.OnWaveReward(50, sim), Is.EqualTo(50 + 20 + 2 * 46));

        Assert.That(economy.OnEnemyLeaked(sim, sim.Put(19)), Is.True);
        // The walker brings 3 raid points. Two burn a farm each, the third takes a life: 20
        // becomes 19.
        Assert.That((economy.Farms.Count, sim.Lives, economy.WaveRaidPts), Is.EqualTo((0, 19, 3)));
        Assert.That(string.Join(' ', economy.WaveBurnedOrders), Is.EqualTo("1 2"));
        // Leaves one life. The next leak finds no farm and again brings 3 points, but only one
        // life can be lost, so the wave's count goes from 1 to 2. The price is still 144: it
        // follows the farms built, not those left standing.
        sim.MechDeductLives(18);
        economy.OnEnemyLeaked(sim, sim.Put(19));
        Assert.That((sim.Phase, economy.WaveLivesLost, economy.NextFarmCost), Is.EqualTo((QVPhase.Defeat, 2, 144)));
    }

    /// <summary>No tower stands in the way of the next wave.</summary>
    [Test]
    public void A_forecast_tells_what_the_wave_does_and_leaves_the_battle_as_it_is()
    {
        (QVSim sim, B1EconSim economy) = Battle<B1EconSim>([Kind(raidCost: 2)]);
        economy.TryBuildFarm(sim, 0, 0);
        B1ForecastResult forecast = B1EconSim.Forecast(sim);
        Assert.That((forecast.valid, forecast.leaks), Is.EqualTo((true, sim.Cfg.waves[0].entries![0].count)));
        // Each walker that gets through brings 2 points. The only farm takes one of them, and
        // lives pay for the rest.
        int points = 2 * forecast.leaks;
        Assert.That((forecast.raidPts, forecast.farmsBurn, forecast.livesLost), Is.EqualTo((points, 1, points - 1)));
        Assert.That((economy.Farms.Count, sim.Lives, sim.Time, economy.WaveRaidPts), Is.EqualTo((1, 20, 0.0, 0)));
        sim.StartNextWave();
        Assert.That(B1EconSim.Forecast(sim), Is.EqualTo(default(B1ForecastResult)), "no wave can come now");
    }

    [Test]
    public void Beside_the_road_two_buildings_fit_to_a_stretch()
    {
        (QVSim sim, B4CEconSim economy) = Battle<B4CEconSim>([Kind()]);
        // The road is row 2, so row 0 does not touch it and row 1 does. A taken cell gets the same
        // answer further down.
        Assert.That(economy.BuildDeny(sim, 0, 0, 1), Is.EqualTo(B4BuildDeny.NotRoadside));
        Assert.That(economy.BuildDeny(sim, 0, 1, 9999), Is.EqualTo(B4BuildDeny.Gold));
        Assert.That(economy.TryBuildFarm(sim, 0, 1) && economy.TryBuildWorkshop(sim, 1, 1), Is.True);
        Assert.That(economy.BuildDeny(sim, 1, 1, 1), Is.EqualTo(B4BuildDeny.NotRoadside), "taken");
        Assert.That(economy.BuildDeny(sim, 2, 1, 1), Is.EqualTo(B4BuildDeny.SegFull));
        Assert.That(economy.TryBuildFarm(sim, 15, 1), Is.True);
        // The second farm costs 112, 22 more than the first, so the workshop in between did not
        // raise the price. It did take a number, which is why this farm has order 3.
        Assert.That((sim.Gold, economy.Farms[1].order, economy.FarmById(3)?.cellX), Is.EqualTo((5000 - 90 - 150 - 112, 3, 15)));
        sim.StartNextWave();
        Assert.That(economy.BuildDeny(sim, 10, 1, 1), Is.EqualTo(B4BuildDeny.Phase));
    }

    [Test]
    public void A_farm_that_was_bitten_stops_work_until_the_wave_is_over()
    {
        (QVSim sim, B4CEconSim economy) = Battle<B4CEconSim>([Kind()], numbers => numbers.b4.segFarmCap = 5);
        // Farms and workshops are numbered together as they are built: farms 1 and 2, then
        // workshops 3 and 4. The raised cap lets them all stand in one stretch.
        for (int x = 0; x < 2; x++) economy.TryBuildFarm(sim, x, 1);
        economy.TryBuildWorkshop(sim, 1, 3);
        economy.TryBuildWorkshop(sim, 2, 1);
        (bool, bool) Flags() => (sim.RoadsideTargets[0].bitable, sim.RoadsideTargets[0].shootable);

        // The workshop beside both farms makes them yield 121.6 each, which is rounded once for the reward.
        Assert.That(economy.LinkAssignment(builtState: true), Is.EqualTo(new Dictionary<int, int> { [2] = 4 }));
        // Farm 2 is linked to workshop 4 and yields 76 * 1.6 = 121.6, farm 1 yields 76. Together
        // that is 197.6, rounded to 198, or 2 * 76 + 46.
        Assert.That(Settle(sim, economy), Is.EqualTo(50 + 20 + 2 * 76 + 46));
        Assert.That(economy.LastWavePayout, Is.EqualTo(new[] { (1, 76), (2, 122) }));

        economy.OnRoadsideHit(sim, 1, 0.6);
        // One bite is enough to end the biting, but the farm can still be shot at until its health
        // is used up. The second hit does that: 0.6 + 0.5 is more than 1.
        Assert.That(Flags(), Is.EqualTo((false, true)));
        economy.OnRoadsideHit(sim, 1, 0.5);
        // No farm has this number, so the hit is ignored and the bites stay at 2.
        economy.OnRoadsideHit(sim, 99, 1);
        Assert.That((Flags(), economy.WaveBites), Is.EqualTo(((false, false), 2)));
        // Farm 1 is idle and its 76 are missing: 50 + 20 + 121.6, rounded to 192. Settling also
        // makes the farm whole, so both flags are true again below.
        Assert.That(Settle(sim, economy), Is.EqualTo(50 + 20 + 76 + 46));
        Assert.That(economy.LastWaveLostValue, Is.EqualTo(76).Within(1e-9));
        Assert.That((economy.LastWaveIdleFarms, economy.WorkingFarms, Flags()), Is.EqualTo((1, 2, (true, true))));
    }

    [Test]
    public void Carts_leave_one_by_one_are_robbed_on_the_road_and_arrive_when_the_wave_is_over()
    {
        (QVSim sim, B4F1EconSim economy) = Battle<B4F1EconSim>([Kind()], numbers => numbers.b4.segFarmCap = 5);
        foreach (int x in (int[])[17, 16, 4]) economy.TryBuildFarm(sim, x, 1);
        sim.StartNextWave();
        economy.OnTick(sim, 0.5);
        Assert.That(economy.Carts, Is.EqualTo(new[] { new B4Cart(1, 17.4) }));
        int gold = sim.Gold;
        for (int i = 0; i < 10; i++) economy.OnTick(sim, 0.5);
        // Five more seconds have sent out all three carts, and the first has arrived. Its 76 go
        // straight into the gold of the battle, not into the wave reward.
        Assert.That((economy.Carts.Count, economy.WaveArrived, sim.Gold - gold), Is.EqualTo((2, 1, 76)));

        // A cart is placed by dist, a body by x, which is 0.5 more on this road. So the enemy
        // stands level with the second cart.
        sim.Put(economy.Carts[1].dist + 0.5, 1.5);
        economy.OnTick(sim, 0.01);
        Assert.That((economy.Carts.Count, economy.WaveRobbed, economy.WaveLostValue), Is.EqualTo((1, 1, 76.0)));
        // The end of the wave brings the last cart home, which makes two arrivals. The reward is a
        // plain 50 + 20, since the farms' yield travels by cart.
        Assert.That((Settle(sim, economy), economy.LastWaveArrived, sim.Gold - gold), Is.EqualTo((70, 2, 2 * 76)));
    }

    /// <summary>
    /// No kind here is named a boss. The walker costs one life, and the battle starts with just
    /// one.
    /// </summary>
    [Test]
    public void No_cart_leaves_while_a_boss_is_about()
    {
        (QVSim sim, B4F1EconSim economy) = Battle<B4F1EconSim>([Kind()], numbers => numbers.startLives = 1);
        economy.TryBuildFarm(sim, 4, 1);
        Assert.That(economy.DevDispatchCart(sim), Is.False);
        sim.StartNextWave();
        sim.Put(19);
        economy.OnTick(sim, 0.1);
        // The farm at 4 is far from the enemy at 19, and its cart never set out, yet the load
        // counts as robbed.
        Assert.That((economy.Carts.Count, economy.WaveRobbed), Is.EqualTo((0, 1)));
    }

    [Test]
    public void A_harvest_ripens_spoils_and_burns()
    {
        (QVSim sim, B4F3EconSim economy) = Battle<B4F3EconSim>([Kind(behaviour: "ranged")], numbers =>
            numbers.enemies[0].rangedPeriod = numbers.enemies[0].rangedRange = 1);
        economy.TryBuildFarm(sim, 4, 1);
        // After one wave the farm stores 38, half of 76, and the reward holds nothing of it. After
        // the second it is ripe: 114, one and a half times 76, join the reward and the store is
        // empty.
        Assert.That((Settle(sim, economy), economy.TotalStored), Is.EqualTo((70, 38.0)));
        Assert.That((Settle(sim, economy), economy.TotalStored), Is.EqualTo((70 + 114, 0.0)), "ripe");

        Settle(sim, economy);
        int gold = sim.Gold;
        // TryHarvest takes the place in the list, not the farm's number. The second call finds an
        // empty store, the third no farm.
        Assert.That(economy.TryHarvest(sim, 0) && !economy.TryHarvest(sim, 0) && !economy.TryHarvest(sim, 1), Is.True);
        Assert.That(sim.Gold - gold, Is.EqualTo(19), "half of it, for being early");

        Settle(sim, economy);
        // The first hit halves the store of 38 to 19, and the second must not halve it again.
        economy.OnRoadsideHit(sim, 1, 0.6);
        economy.OnRoadsideHit(sim, 1, 0.1);
        Assert.That((economy.TotalStored, economy.WaveLostValue), Is.EqualTo((19.0, 19.0)), "spoiled once");

        sim.Put(15);
        economy.OnTick(sim, 0.1);
        Settle(sim, economy);
        // The 19 that were left after spoiling are split: 13 burn and 6 are paid out.
        Assert.That(economy.LastWaveEvents, Is.EqualTo(new B4F3Event[]
        {
            new(1, B4F3EventKind.Halve, 19), new(1, B4F3EventKind.Burn, 13), new(1, B4F3EventKind.Bank, 6),
        }));
    }

    [Test]
    public void A_copy_for_a_forecast_shares_nothing_that_changes()
    {
        (QVSim sim, B4F3EconSim economy) = Battle<B4F3EconSim>([Kind()]);
        economy.TryBuildFarm(sim, 4, 1);
        Settle(sim, economy);
        QVSim copy = sim.Clone();
        // Looks up the economy that was cloned along with the battle. Harming and building there
        // must not touch the farms, stores or roadside targets of the first battle.
        B4F3EconSim other = (B4F3EconSim)B4EconBase.On(copy)!;
        other.OnRoadsideHit(copy, 1, 0.9);
        other.TryBuildFarm(copy, 5, 1);
        Assert.That((economy.Farms.Count, economy.Farms[0].hp, economy.TotalStored), Is.EqualTo((1, 1.0, 38.0)));
        Assert.That((sim.RoadsideTargets.Count, sim.RoadsideTargets[0].bitable), Is.EqualTo((1, true)));
    }

    /// <summary>What the experiments need to be played: a pause between waves and, for some, enemies that attack farms.</summary>
    [TestCase("b1", false)]
    [TestCase("b4c", true)]
    [TestCase("b4f1", false)]
    [TestCase("b4f3", true)]
    public void The_numbers_of_each_experiment_can_be_played(string experiment, bool attacked)
    {
        using Stream file = typeof(FarmEconomyTests).Assembly.GetManifestResourceStream(ExperimentRegistry.Get(experiment).configFile)!;
        // The numbers are embedded in the test assembly under the name of the experiment's
        // configFile. If one is missing, the test ends in an exception here.
        QVConfigData numbers = Json.Read<QVConfigData>(new StreamReader(file).ReadToEnd())!;
        QVSim sim = new(numbers);
        Assert.That((numbers.experiment_meta.id, sim.TimedWaves), Is.EqualTo((experiment, false)));
        Assert.That(numbers.enemies.Any(enemy => enemy.attackBehavior != ""), Is.EqualTo(attacked));
    }
}
