/*
 * Checks the coins that fly from the map to the purse when gold is earned: how many there are,
 * which way they take, and that the number in the purse waits for them. The first tests call the
 * calculations alone. The others open a battle without a player, add the effect to it and step it
 * frame by frame.
 */
namespace VessarkQV.Game.Tests;

public sealed class GoldBurstTests
{
    /// <summary>
    /// The cases lie on both sides of a limit: 15 gold still throws two coins and 16 throws four,
    /// 150 throws six and 151 nine. No gold throws none.
    /// </summary>
    [TestCase(0, 0)]
    [TestCase(15, 2)]
    [TestCase(16, 4)]
    [TestCase(150, 6)]
    [TestCase(151, 9)]
    public void Coins_for(int gold, int coins) => Assert.That(QVGoldBurstVfx.CoinCountForBounty(gold), Is.EqualTo(coins));

    [Test]
    public void Each_coin_has_its_own_way()
    {
        // The way depends only on the start, seed, index and count, so it can be held to fixed
        // numbers. Another formula or order of random draws shows here.
        CoinPath first = CoinPath.Of(default, seed: 7, index: 0, count: 4);
        Assert.That(Vector2.Distance(first.Control1, new(-31.971176f, -313.6f)), Is.LessThan(0.001f));
        Assert.That(Vector2.Distance(first.Control2, new(-63.942353f, -326.08f)), Is.LessThan(0.001f));
        Assert.That(CoinPath.FlightProgress(0.25f), Is.EqualTo(0.364329f).Within(0.00001f));
        // At the end of the flight the coin lies on its target, wherever the control points have
        // led it.
        Assert.That(Vector2.Distance(first.At(1, new(500, 900)), new(500, 900)), Is.LessThan(0.01f));
        Assert.That(QVGoldBurstVfx.HouseBurstDelay(0), Is.EqualTo(0.534799f).Within(0.00001f));
        Assert.That(QVGoldBurstVfx.HouseBurstDelay(149986828), Is.EqualTo(0.291392f).Within(0.00001f));
    }

    [Test]
    public void The_purse_counts_gold_when_its_coins_arrive()
    {
        using Headless game = new();
        (QVGame driver, QVUI hud) = game.OpenBattle(level: 1);
        game.Root.Add(new QVGoldBurstVfx(driver, hud));
        Label gold = hud.LayoutRoot.Find<Label>("Gold")!;
        game.Step(30);
        int before = driver.Sim.Gold;
        Assert.That(gold.Text, Is.EqualTo($"{before}"));

        int house = QVValidate.FindTower(driver.Sim.Cfg, "house");
        (int x, int y) = FreeCell(driver.Sim, house);
        driver.Sim.Build(house, x, y);
        driver.Sim.StartNextWave();
        game.Step(60);
        int spent = driver.Sim.Gold;
        int frames = 0;
        while (driver.Sim.Gold == spent && frames++ < 3600) game.Step();
        game.Step();
        Assert.That(driver.Sim.Gold, Is.GreaterThan(spent));
        Assert.That(gold.Text, Is.EqualTo($"{spent}"), "the coins are still on their way");
        // The pause stops the battle, so no new gold comes in, while the coins fly on. After 180
        // frames the purse has to agree with the simulation.
        driver.SetMenuPaused(true);
        game.Step(180);
        Assert.That(gold.Text, Is.EqualTo($"{driver.Sim.Gold}"));
    }

    [Test]
    public void Coins_do_not_outlast_the_purse()
    {
        using Headless game = new();
        (QVGame driver, QVUI hud) = game.OpenBattle(level: 1);
        QVGoldBurstVfx coins = game.Root.Add(new QVGoldBurstVfx(driver, hud));
        game.Step();
        coins.Throw(driver.WorldFromCellCenter(15, 15), seed: 1, count: 6, delay: 0);
        game.Step(30);
        // All six are still in the air after thirty frames, so it is the hiding of the purse that
        // removes them below.
        Assert.That(Flying(), Is.EqualTo(6));
        hud.SetVisible(false);
        game.Step();
        Assert.That(Flying(), Is.Zero);

        int Flying() => hud.LayoutRoot.All<Picture>().Count(picture => picture is { Name: "FlyingCoin", Shown: true });
    }

    /// <summary>
    /// Goes through the board row by row from (0,0) and returns the first cell where this tower may
    /// stand.
    /// </summary>
    static (int X, int Y) FreeCell(QVSim sim, int tower)
    {
        for (int y = 0; y < sim.Cfg.gridRows; y++)
            for (int x = 0; x < sim.Cfg.gridCols; x++)
                if (sim.CanBuildAt(x, y, tower)) return (x, y);
        throw new InvalidOperationException("the board is full");
    }
}
