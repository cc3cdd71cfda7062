/*
 * Tests GameLogic without a screen: buying, milestones, buckets and managers, prestige, wonders
 * and numbers at the edge of a double. Each test builds a town with NewGame, changes its State
 * directly where play would take too long, and calls the logic. The expected amounts follow from
 * the test numbers, which are put in force before every test; with other numbers they would not
 * hold.
 */
namespace Ostrevan.Tests;

/// <summary>The rules where 0 is the olive grove, 1 the fishing port and 2 the pottery.</summary>
public sealed class LogicTests
{
    /// <summary>
    /// The counts go to the industries from 0 upwards; those not named keep what a new GameState
    /// gives them.
    /// </summary>
    static GameLogic NewGame(double money = 0, params int[] owned)
    {
        GameLogic logic = new(new GameState { drachma = money });
        for (int i = 0; i < owned.Length; i++) logic.State.industries[i].owned = owned[i];
        return logic;
    }

    // money, units asked for → units bought, money left
    [TestCase(100, 100, 15, 6.07)]
    [TestCase(12.0172, 10, 3, 0, TestName = "The exact price is enough")]
    [TestCase(3.737, 10, 0, 3.737)]
    [TestCase(100, 0, 0, 100)]
    [TestCase(-5, 1, 0, -5)]
    public void A_purchase_is_cut_down_to_what_the_purse_pays_for(double money, int asked, int bought, double left)
    {
        // The first olive costs 3.738 and each further one 1.07 times as much. Fifteen cost 93.93
        // of the 100, and the sixteenth would cost 10.31 while 6.07 are left.
        GameLogic logic = NewGame(money);
        // 12.0172 is a rounded figure. The purse gets the computed price instead, so that a last
        // bit of rounding cannot decide whether the third unit is paid for.
        if (bought == 3) logic.State.drachma = logic.CostBulk(0, 3);
        Assert.That(logic.Buy(0, asked), Is.EqualTo(bought));
        Assert.That(logic.State.industries[0].owned, Is.EqualTo(bought));
        Assert.That(logic.State.drachma, Is.EqualTo(left).Within(0.01));
    }

    // owned → factor, next threshold
    [TestCase(24, 1, 25)]
    [TestCase(25, 2, 50)]
    [TestCase(50, 4, 100)]
    [TestCase(500, 128, -1)]
    public void Milestones_double_the_output(int owned, double factor, int next)
    {
        Assert.That(CostMath.MilestoneMult(owned), Is.EqualTo(factor));
        // Each threshold passed doubles the output, so the seventh, at 500, gives 128. After it
        // there is none, which is reported as -1.
        Assert.That(CostMath.NextMilestoneThreshold(owned), Is.EqualTo(next));
        Assert.That(NewGame(0, owned).TotalOutputPerSecond(), Is.EqualTo(1.67 * owned * factor).Within(1e-9));
    }

    [Test]
    public void An_industry_waits_when_its_bucket_is_full_until_somebody_comes()
    {
        GameLogic logic = NewGame(1000, 10);
        IndustryState olives = logic.State.industries[0];
        // Ten groves make 16.7 a second, and a bucket holds 30 seconds of that, 501. The first
        // tick already overfills it, and the second may add nothing.
        logic.Tick(100);
        logic.Tick(100);
        Assert.That((olives.bucket, olives.stalled), Is.EqualTo((30 * 16.7, true)));

        Assert.That(logic.HireManager(0), Is.True);
        Assert.That(olives.bucket, Is.EqualTo(30 * 16.7), "the manager finds it as it was");
        logic.Tick(1);
        // The manager cost 38. His first tick pays out the full bucket and one new second, 31 *
        // 16.7 = 517.7; the price lowers the purse but not what counts as earned.
        Assert.That(logic.State.drachma, Is.EqualTo(1000 - 38 + 31 * 16.7).Within(1e-9));
        Assert.That(logic.State.runLifetimeEarn, Is.EqualTo(31 * 16.7).Within(1e-9));

        logic.Tick(0);
        logic.Tick(-5);
        Assert.That(logic.State.runLifetimeEarn, Is.EqualTo(31 * 16.7).Within(1e-9), "time never runs backwards");
        Assert.That(logic.HireManager(0), Is.False, "he is there already");
    }

    [Test]
    public void What_is_collected_counts_with_the_points_of_that_moment()
    {
        GameLogic logic = NewGame(0, 1);
        logic.Tick(10);
        // The points arrive after the bucket was filled and still count, so the bucket holds the
        // bare output and the factor 1.02 for each point comes in on collecting.
        logic.State.ownedPrestigePoints = 2;
        Assert.That(logic.CollectAll(), Is.EqualTo(16.7 * 1.02 * 1.02).Within(1e-9));
        Assert.That(logic.Click(), Is.EqualTo(1), "a tap pays a tenth of a second, and never less than 1");
    }

    [Test]
    public void A_prestige_keeps_managers_points_and_era()
    {
        GameLogic logic = NewGame(500, 30, 4);
        logic.State.industries[1].hasManager = true;
        logic.State.ownedPrestigePoints = 3;
        logic.State.era = 2;
        logic.SelectWonder(1);
        // The gain follows the square root of the earnings: 1e12 gives 150 points, and a 225th of
        // it gives 150 / 15 = 10.
        logic.State.runLifetimeEarn = 1e12 / 225;
        Assert.That(logic.Prestige(), Is.EqualTo(10));

        GameState expected = new() { era = 2, ownedPrestigePoints = 13 };
        expected.industries[1].hasManager = true;
        // Comparing the whole state as text also catches a field that the reset forgets. Money,
        // units, earnings and the wonder go back to their start.
        Assert.That(SaveSystem.ToJson(logic.State), Is.EqualTo(SaveSystem.ToJson(expected)));
    }

    // wonder, industry → factor
    [TestCase(0, 6, 1.8)]
    [TestCase(1, 4, 2.5)]
    [TestCase(2, 9, 1.4)]
    [TestCase(-1, 0, 1)]
    [TestCase(5, 0, 1)]
    public void A_wonder_favours_some(int wonder, int industry, double factor)
    {
        GameLogic logic = NewGame();
        // Set directly, because SelectWonder ignores numbers without a wonder, such as the 5 of
        // the last case.
        logic.State.selectedWonder = wonder;
        Assert.That(logic.WonderMultFor(industry), Is.EqualTo(factor));
        logic.SelectWonder(7);
        Assert.That(logic.State.selectedWonder, Is.EqualTo(wonder), "there is no such wonder");
    }

    /// <summary>After some hours of play a fortune reaches the end of what a double can hold.</summary>
    [TestCase(1e300, 0)]
    [TestCase(double.PositiveInfinity, int.MaxValue)]
    [TestCase(double.NaN, 50000)]
    public void Endless_money_neither_stops_the_game_nor_leaves_the_numbers(double money, int points)
    {
        GameLogic logic = NewGame(money, 500, 500, 500);
        logic.State.runLifetimeEarn = money;
        // 1.02 to the power of 50000 is already more than a double can hold, so the factor for
        // points has to be limited as well.
        logic.State.ownedPrestigePoints = points;
        logic.State.industries[0].hasManager = true;
        for (int i = 0; i < 10; i++)
        {
            logic.Tick(1000);
            logic.Click();
            Assert.That(logic.BuyMax(i), Is.GreaterThan(0));
        }
        Assert.That(logic.State.drachma, Is.InRange(0, 1e300));
        logic.Prestige();
        // The second prestige starts from the highest count, where a plain addition could wrap
        // round to a negative number.
        logic.Prestige();
        Assert.That(logic.State.ownedPrestigePoints, Is.EqualTo(int.MaxValue));
        Assert.That(logic.Click(), Is.GreaterThanOrEqualTo(1).And.LessThan(double.PositiveInfinity));
        Assert.That(SaveSystem.ToJson(logic.State), Does.Not.Contain("Infinity").And.Not.Contain("NaN"));
    }
}
