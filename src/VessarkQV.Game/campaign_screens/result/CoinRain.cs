namespace VessarkQV.Game;

/// <summary>It rains coins once, from above the screen to below it.</summary>
sealed class CoinRain : Element
{
    const int Coins = 44;

    /// <summary>Seconds: in which the coins begin to fall, and how long each of them falls at most and at least.</summary>
    const float Shower = 3.2f, Slowest = 2.1f, Fastest = 1.3f;

    readonly Picture[] coins = new Picture[Coins];
    float seconds = Shower + Slowest;

    public CoinRain()
    {
        Name = "CoinRain";
        TakesPointer = false;
        Pin = Pin.Whole();
        for (int i = 0; i < Coins; i++)
            coins[i] = new Picture("RainingCoin", fit: Fit.Inside) { Shown = false, Pin = Pin.FromTop(0, 0, CoinArt.Size, CoinArt.Size) };
        Children = coins;
    }

    public void Begin(float after) => seconds = -after;

    public void Stop()
    {
        seconds = Shower + Slowest;
        foreach (Picture coin in coins) coin.Shown = false;
    }

    public void Tick(float dt)
    {
        if (seconds >= Shower + Slowest) return;
        seconds += dt;
        for (int i = 0; i < Coins; i++) Fall(coins[i], i);
    }

    /// <summary>Coins that start one after the other are far apart, and large ones fall faster.</summary>
    void Fall(Picture coin, int i)
    {
        float near = i * 0.618f % 1, across = i * 0.382f * 1.7f % 1, age = seconds - Shower * i / Coins;
        float share = age / float.Lerp(Slowest, Fastest, near);
        coin.Shown = share is > 0 and < 1;
        if (!coin.Shown) return;
        coin.Sprite = CoinArt.At(age);
        coin.Style.Scale = new Vector2(float.Lerp(0.9f, 1.9f, near));
        // The coin has gained speed already when it comes into sight.
        float way = 0.55f * share + 0.45f * share * share;
        coin.Style.Move = new Vector2(
            across * (PanelSpace.Width - CoinArt.Size), float.Lerp(-2 * CoinArt.Size, Box.Height + CoinArt.Size, way));
    }
}
