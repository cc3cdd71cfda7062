/*
 * Tests how a change of gold reaches the screen in three stages. The ledger holds back income
 * until its coins arrive, the counter runs its number to the new target, and the pouch swings when
 * coins hit it. None of them reads a clock: time passes only through Advance, so the tests choose
 * each moment themselves.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Gold on its way into the purse, and the number and the pile of coins that take it in.</summary>
public sealed class GoldReadoutTests
{
    [Test]
    public void Gold_shows_when_its_coins_arrive()
    {
        // The first sight of 100 shows at once, but the 30 earned next wait for their coins, and
        // delivering 10 gives 110. Nine seconds with coins in flight release nothing. Without
        // coins 0.3 s is too short, and 0.1 s more lets the rest go. Spending isn't held back: 90
        // shows immediately, although 20 were still on their way.
        QVGoldArrivalLedger ledger = new();
        string shown = "";
        void Observe(int gold)
        {
            ledger.ObserveSimGold(gold);
            shown += $"{ledger.DisplayTarget} ";
        }
        Observe(100);
        Observe(130);
        ledger.Deliver(10);
        Observe(130);
        ledger.Advance(9, coinsInFlight: true);
        Observe(130);
        ledger.Advance(0.3f, coinsInFlight: false);
        Observe(130);
        ledger.Advance(0.1f, coinsInFlight: false);
        Observe(130);
        Observe(150);
        Observe(90);
        Assert.That(shown, Is.EqualTo("100 100 110 110 110 130 130 90 "));
    }

    [TestCase(10, 3, "3 3 4")]
    [TestCase(1, 2, "0 1")]
    [TestCase(0, 2, "0 0")]
    public void Coins_share_the_gold(int total, int count, string shares)
    {
        // The shares must add up to the total, or gold would be lost on the way. What doesn't
        // divide evenly falls to the last coin here: 3 + 3 + 4 = 10.
        IEnumerable<int> coins = Enumerable.Range(0, count).Select(i => QVGoldArrivalLedger.ShareForCoin(total, i, count));
        Assert.That(string.Join(' ', coins), Is.EqualTo(shares));
    }

    [Test]
    public void The_number_runs_to_its_new_value()
    {
        QVGoldCounterAnimation counter = new();
        counter.SetTarget(100);
        // The first target is taken over without a run, so Advance has nothing to move and returns
        // false.
        Assert.That((counter.Current, counter.Compared, counter.Advance(1)), Is.EqualTo((100, 100, false)));
        counter.SetTarget(140);
        counter.Advance(0.12f);
        Assert.That(counter.CurrentScale, Is.EqualTo(1.141936f).Within(1e-5), "largest");
        counter.Advance(0.08f);
        // After 0.12 + 0.08 = 0.2 s the number is half way, while Compared keeps the old 100 until
        // the shine is over.
        Assert.That((counter.Current, counter.Compared), Is.EqualTo((120, 100)), "half way");

        // Setting the same target again mustn't restart the run, or it would not be finished 0.21
        // s later.
        counter.SetTarget(140);
        counter.Advance(0.21f);
        Assert.That((counter.Current, counter.CurrentScale, counter.IsTravelling), Is.EqualTo((140, 1f, false)));
        Assert.That(counter.Compared, Is.EqualTo(100), "its new digit still shines");
        counter.Advance(0.1f);
        // Tuple items are evaluated from left to right, so Compared is read before the last
        // Advance.
        Assert.That((counter.Compared, counter.Advance(1)), Is.EqualTo((140, false)));
    }

    /// <summary>
    /// Half of 3 is 1.5 and becomes 2 in both directions. In the last case the distance is
    /// 4,000,000,000, more than an int can hold.
    /// </summary>
    [TestCase(0, 3, 0.5f, 2)]
    [TestCase(3, 0, 0.5f, 2)]
    [TestCase(-2_000_000_000, 2_000_000_000, 0.5f, 0)]
    public void Half_way_lies(int from, int to, float share, int value) =>
        Assert.That(RunningNumber.InterpolateClamped(from, to, share), Is.EqualTo(value));

    [Test]
    public void Coins_swing_the_pile_to_and_fro_until_it_rests()
    {
        QVCoinPouchPhysics pouch = new();
        pouch.Impact(1);
        pouch.Advance(0.05f);
        Assert.That(pouch.RotationDegrees, Is.GreaterThan(1));
        Assert.That(pouch.ScaleX, Is.GreaterThan(1.05f), "squashed");
        pouch.Reset();
        // Two hits in a row must leave the pouch swinging the other way than one hit did. Reset
        // comes first, so that nothing of the earlier swing is left.
        pouch.Impact(1);
        pouch.Impact(2);
        pouch.Advance(0.05f);
        Assert.That(pouch.RotationDegrees, Is.LessThan(-1));

        // Hits that keep coming mustn't add up to an ever wider swing. The limit is the largest
        // angle plus the idle sway, with 0.01 for rounding.
        const float Most = QVCoinPouchPhysics.MaxAngleDegrees + QVCoinPouchPhysics.IdleSwayDegrees + 0.01f;
        for (int i = 0; i < 20; i++)
        {
            pouch.Impact(9);
            pouch.Advance(0.2f);
            Assert.That(Math.Abs(pouch.RotationDegrees), Is.LessThan(Most));
        }
        for (int i = 0; i < 12; i++) pouch.Advance(9);
        Assert.That(pouch.IsSettled);
    }
}
