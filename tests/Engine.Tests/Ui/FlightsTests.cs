/*
 * Sends three coins across a panel and checks, by ticking the flights by hand, that they arrive
 * and vanish.
 */
namespace Engine.Tests;

public sealed class FlightsTests
{
    [Test]
    public void Coins_fly_from_place_to_place_and_are_gone()
    {
        using Headless game = new();
        Panel panel = game.Root.Add<Panel>();
        Flights coins = new(() => new Element { Pin = Pin.FromTop(0, 0, 40, 40) }, most: 4);
        panel.Root.Add(coins);
        int arrived = 0;

        coins.Send(new Vector2(500, 1000), new Vector2(100, 50), 3, () => arrived++);
        game.Step();
        coins.Tick(0.69f);
        // The whole way is about 1031 units, so less than 100 left means over nine tenths flown.
        float left = Vector2.Distance(coins.Children[0].Bounds.Center, new Vector2(100, 50));
        Assert.That(left, Is.LessThan(100), "the first one is nearly there");
        for (int i = 0; i < 60; i++) coins.Tick(1 / 60f);
        // The callback runs once per coin, and only coins still shown are counted.
        Assert.That((arrived, coins.Children.Count(coin => coin.Shown)), Is.EqualTo((3, 0)));
    }
}
