namespace VessarkObrent.Game;

/// <summary>Collected gold flies from the middle of the screen into the treasury.</summary>
sealed class CoinFlights
{
    const int MostCoins = 16;
    const float FlightSeconds = 0.55f, SecondsBetween = 0.035f, StartRadius = 140;

    /// <summary>With each coin that arrives, the amount of gold grows by this share, and shrinks back within these seconds.</summary>
    const float Swell = 0.14f, SwellSeconds = 0.16f;

    readonly record struct Flight(Element Coin, Vector2 From, Vector2 To, float Delay);

    readonly Panel panel;
    readonly Func<Element> newCoin;
    readonly Element treasury;
    readonly Flock<Flight> flights;

    /// <summary>Seconds until the amount has its own size again.</summary>
    float swollen;

    /// <param name="newCoin">Pinned to the panel's top left by its middle.</param>
    /// <param name="treasury">Shows the amount of gold.</param>
    public CoinFlights(Panel panel, Func<Element> newCoin, Element treasury)
    {
        this.panel = panel;
        this.newCoin = newCoin;
        this.treasury = treasury;
        flights = new Flock<Flight>(FlightSeconds + MostCoins * SecondsBetween, Follow, flight => flight.Coin.Destroy());
    }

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

    public void TickCoins(float dt)
    {
        flights.Tick(dt);
        if (swollen <= 0) return;
        swollen = Math.Max(swollen - dt, 0);
        treasury.Style.Scale = new Vector2(1 + Swell * swollen / SwellSeconds);
    }

    void Follow(Flight flight, float age)
    {
        float way = (age - flight.Delay) / FlightSeconds;
        if (flight.Coin.Shown && way >= 1) swollen = SwellSeconds;
        flight.Coin.Shown = way < 1;
        flight.Coin.Style.Move = Vector2.Lerp(flight.From, flight.To, Ease.Smooth(way));
    }
}
