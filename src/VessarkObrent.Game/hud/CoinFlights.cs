namespace VessarkObrent.Game;

/// <summary>Collected gold flies from the middle of the screen into the treasury.</summary>
/// <param name="newCoin">Pinned to the panel's top left by its middle.</param>
sealed class CoinFlights(Panel panel, Func<Element> newCoin, Element treasury)
{
    const int MostCoins = 16;
    const float FlightSeconds = 0.55f, SecondsBetween = 0.035f, StartRadius = 140;

    readonly record struct Flight(Element Coin, Vector2 From, Vector2 To, float Delay);

    readonly Flock<Flight> flights = new(FlightSeconds + (MostCoins - 1) * SecondsBetween, Follow, flight => flight.Coin.Destroy());

    public static int CoinsFor(int gold) => Math.Clamp(gold / 120, 1, MostCoins - 4) + 4;

    public void SpawnCoinFly(int gold)
    {
        for (int i = 0; i < CoinsFor(gold); i++)
        {
            Element coin = newCoin();
            panel.Root.Add(coin);
            Vector2 from = panel.Size / 2 + Dice.InDisc() * StartRadius;
            flights.Add(new Flight(coin, from, treasury.Bounds.Center, i * SecondsBetween));
        }
    }

    public void TickCoins(float dt) => flights.Tick(dt);

    static void Follow(Flight flight, float age)
    {
        float way = (age - flight.Delay) / FlightSeconds;
        flight.Coin.Shown = way < 1;
        flight.Coin.Style.Move = Vector2.Lerp(flight.From, flight.To, Ease.Smooth(way));
    }
}
