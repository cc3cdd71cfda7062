/*
 * Drives a QVSim by hand and compares what it does with a written trace. The first test records a
 * trap's state, timer and hits after each tick; the second records the payments of a tick and then
 * checks the sums left behind. The lists of hits and yields belong to the latest Tick, so they are
 * read before the next one.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Buildings that do not shoot. Steps of a quarter second keep the sums exact.</summary>
public sealed class TrapAndYieldTests
{
    /// <summary>
    /// The four hits fit a cell that holds 5 but not 6: 5, 5.5, 5.99 and 4.99 + 0.02 = 5.01 are
    /// struck, the body at 6 is not. One body starts the windup, and those who arrive before its
    /// end are struck with it.
    /// </summary>
    [Test]
    public void A_trap_waits_for_somebody_strikes_all_and_is_made_ready()
    {
        QVConfigData numbers = Staged.Standstill();
        numbers.towers[1].windup = 0.5;
        numbers.towers[1].fireRate = 1;
        QVSim sim = new(numbers);
        QVTower trap = sim.Place("spikes", 5, 2, QVPerkEffect.Vulnerable, 9);
        trap.perk!.value2 = 2;
        sim.StartNextWave();
        List<string> seen = [];
        for (int step = 0; step < 9; step++)
        {
            if (step == 1) sim.Put(5.5);
            if (step == 3) foreach (double x in new[] { 5, 5.99, 6, 4.99 }) sim.Put(x);
            if (step == 3) sim.Enemies[^1].offX = 0.02;
            sim.Tick(0.25);
            string hits = string.Concat(sim.HitsThisTick.Select(hit => $", shot {hit.shotId} takes {hit.amount}"));
            seen.Add($"{trap.trapState} {trap.trapTimer}{hits}");
        }
        Assert.That(string.Join('\n', seen), Is.EqualTo(
            """
            Armed 0
            Winding 0.5
            Winding 0.25
            Rearming 1, shot 0 takes 50, shot 0 takes 50, shot 0 takes 50, shot 0 takes 50
            Rearming 0.75
            Rearming 0.5
            Rearming 0.25
            Armed 0
            Winding 0.5
            """));
    }

    [Test]
    public void Houses_pay_after_each_period_and_the_goal_before_it()
    {
        QVConfigData numbers = Staged.Field();
        numbers.goalYieldGold = 3;
        numbers.goalYieldPeriod = 10;
        QVSim sim = new(numbers);
        QVTower house = sim.Place("house", 5, 0);
        sim.Tick(9);
        Assert.That(sim.YieldsThisTick, Is.Empty, "no wave, no gold");
        sim.StartNextWave();
        Assert.That(Pays(0.25), Is.EqualTo("3 at 18,2"));
        Assert.That(Pays(3.5), Is.EqualTo(""));
        Assert.That(Pays(0.25), Is.EqualTo("5 at 5,0"));
        // This tick ends 13 seconds into the wave. The goal paid at 10 and the house at 8 and 12,
        // yet one long tick lists the goal first, not in order of time.
        Assert.That(Pays(9), Is.EqualTo("3 at 18,2 5 at 5,0 5 at 5,0"));
        // The house pays next at 16, so 3 seconds remain. The payments are 3 + 5 + 3 + 5 + 5 = 21,
        // on top of the 1000 left after building.
        Assert.That((house.yieldTimer, sim.Gold, sim.GoldEarned), Is.EqualTo((3.0, 1021, 21)));

        string Pays(double seconds)
        {
            sim.Tick(seconds);
            return string.Join(' ', sim.YieldsThisTick.Select(paid => $"{paid.gold} at {paid.cellX},{paid.cellY}"));
        }
    }
}
