/*
 * Checks the rules of the town game without a screen: prices, purchases, managers, and the passing
 * of time in Tick. NewGame builds fresh numbers and state for each test, so a test may change
 * either without touching others. Actions report success as a bool, and Tick adds its payouts to
 * the list it is given, or to none if that is null.
 */
namespace Tamsorel.Tests;

/// <summary>The rules where 0 is the pottery, 1 the olive farm, 2 the harbour and 3 the temple.</summary>
public sealed class LogicTests
{
    static TamsLogic NewGame(double? money = null)
    {
        TamsNumbers numbers = TestNumbers.Town();
        TamsLogic logic = new(numbers, TamsLogic.NewGame(numbers));
        // Without an amount the game keeps its own starting money, the 3200 that A_frame_passes
        // counts on.
        logic.State.money = money ?? logic.State.money;
        return logic;
    }

    [Test]
    public void A_new_game_has_these_prices_and_incomes()
    {
        TamsLogic logic = NewGame();
        Assert.Multiple(() =>
        {
            Assert.That(logic.CostNext(0, 0), Is.EqualTo(137.0622).Within(0.0001));
            Assert.That(logic.CostBulk(1, 10), Is.EqualTo(1251.08).Within(0.01));
            Assert.That(logic.MgrCost(2), Is.EqualTo(18330));
            Assert.That(logic.MaxAffordable(3, out _), Is.Zero);
            Assert.That(logic.RatePerSec(0), Is.EqualTo(175).Within(1e-9));
            Assert.That(logic.HudRatePerSec(), Is.EqualTo(260.714).Within(0.001));
        });
    }

    [Test]
    public void The_exact_price_is_enough()
    {
        TamsLogic logic = NewGame();
        // The price of three levels is a computed sum. Finding the number of levels from the money
        // must not lose one to rounding, and must return the very same total.
        double levels = logic.CostBulk(0, 3);
        logic.State.money = levels;
        Assert.That(logic.MaxAffordable(0, out double total), Is.EqualTo(3));
        Assert.That(total, Is.EqualTo(levels));
        Assert.That(logic.TryBuy(0, 3), Is.True);

        logic.State.money = logic.MgrCost(2);
        Assert.That(logic.TryHire(2), Is.True);
        Assert.That(logic.State.money, Is.Zero);
    }

    [Test]
    public void Refused_actions_change_nothing()
    {
        TamsLogic logic = NewGame(money: 1e6);
        // Set by hand, so that the refusals do not depend on how a new game starts.
        logic.State.biz[3].lvl = 0;
        logic.State.biz[2].running = true;
        string before = TamsSave.ToJson(logic.State);
        Assert.Multiple(() =>
        {
            Assert.That(logic.TapStart(0), Is.False, "a manager runs it");
            Assert.That(logic.TapStart(2), Is.False, "already running");
            Assert.That(logic.TapStart(3), Is.False, "not built");
            Assert.That(logic.TryHire(0), Is.False, "has a manager");
            Assert.That(logic.TryHire(3), Is.False, "not built");
            Assert.That(logic.TryBuy(0, 0), Is.False);
            Assert.That(logic.TryBuy(0, 1000), Is.False, "too dear");
            // Comparing the whole state as saved text catches a change made by any of the refused
            // calls above.
            Assert.That(TamsSave.ToJson(logic.State), Is.EqualTo(before));
        });
    }

    [Test]
    public void Endless_money_buys_no_more_than_the_cap()
    {
        TamsLogic logic = NewGame(money: 1e300);
        // The money would pay for far more levels, so the cap alone decides.
        logic.Numbers.maxBuyCap = 25;
        Assert.That(logic.TryBuyMax(0), Is.EqualTo(25));
    }

    [Test]
    public void The_greatest_fortune_can_still_be_saved()
    {
        TamsLogic logic = NewGame(money: 1e308);
        logic.Numbers.businesses[0].baseRev = 1e308;
        // Five seconds hold two pottery cycles of 2.2 seconds. Their payouts would carry the money
        // past the largest double to infinity, so it has to stop at double.MaxValue, a number that
        // can be saved and loaded again.
        for (int i = 0; i < 10; i++) logic.Tick(0.5, null);
        Assert.That(TamsSave.Apply(TamsSave.ToJson(logic.State), TamsLogic.NewGame(logic.Numbers)), Is.True);
        Assert.That(logic.State.money, Is.EqualTo(double.MaxValue));
    }

    // seconds of the frame, game speed, business → progress afterwards, payouts
    [TestCase(0.1, 1, 1, 0.1 / 1.4, 0)]
    [TestCase(3, 1, 1, 0.5 / 1.4, 0, TestName = "A long frame counts as half a second")]
    [TestCase(0.5, 6, 1, 0, 1, TestName = "Two cycles in one frame pay once, the rest is lost")]
    [TestCase(0.5, 5, 0, 2.5 / 2.2 - 1, 1, TestName = "A manager keeps what the frame ran over")]
    [TestCase(0.5, 10, 2, 0, 1, TestName = "A cycle started by hand ends at zero")]
    [TestCase(0.5, 1, 3, 0, 0, TestName = "What nobody started stands still")]
    public void A_frame_passes(double seconds, double speed, int business, double progress, int paid)
    {
        // The time that counts is at most half a second, multiplied by the game speed. With a
        // manager, 2.5 seconds of a 2.2 second cycle pay once and keep the 0.3 left over; 3
        // seconds of a 1.4 second cycle also pay once, but the rest exceeds a whole cycle and
        // progress returns to 0.
        TamsLogic logic = NewGame();
        logic.State.gameSpeed = speed;
        // The harbour runs in every case, whichever business is examined, so the sums below take
        // in the payouts of all.
        logic.TapStart(2);
        List<PayoutEvent> payouts = new();
        logic.Tick(seconds, payouts);

        Assert.That(logic.State.biz[business].prog, Is.EqualTo(progress).Within(1e-9));
        Assert.That(payouts.Count(payout => payout.bizIndex == business), Is.EqualTo(paid));
        Assert.That(logic.State.totalEarned, Is.EqualTo(payouts.Sum(payout => payout.amount)));
        Assert.That(logic.State.money, Is.EqualTo(3200 + logic.State.totalEarned));
    }

    [Test]
    public void A_running_cycle_goes_on_under_the_new_manager()
    {
        TamsLogic logic = NewGame(money: 1e6);
        logic.TapStart(2);
        logic.Tick(0.5, null);
        double progress = logic.State.biz[2].prog;
        Assert.That(logic.TryHire(2), Is.True);
        logic.Tick(0.5, null);
        // Two equal frames give twice the progress of one only if hiring does not start the cycle
        // afresh.
        Assert.That(logic.State.biz[2].prog, Is.EqualTo(2 * progress));
    }
}
