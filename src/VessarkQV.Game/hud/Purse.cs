namespace VessarkQV.Game;

/// <summary>
/// The crest with coins and gold, which reaches down into the tray. New gold counts when the coins that bring it have arrived; what is
/// spent is gone at once.
/// </summary>
sealed class Purse : Element
{
    /// <summary>How far it reaches into the tray, in panel units.</summary>
    public const float Dip = 155.1f;

    const float Width = 257, Height = 316.8f, PileWidth = 0.72f * Width, GoldSize = 62;

    readonly Picture coins = new("CoinPile", Art.Ui("ui_coin_pile"))
    {
        Pin = Pin.FromTop((Width - PileWidth) / 2, 68.1f, PileWidth, PileWidth * 381 / 681),
        Style = { Origin = new(0.5f, 1) },
    };
    readonly NumberLabel gold = new()
    {
        Name = "Gold",
        TakesPointer = false,
        BestFit = new(42, GoldSize),
        ChangedColor = Color.Parse("#" + QVGoldCounterAnimation.ChangedDigitColorHex),
        Pin = Pin.FromTop(35.5f, 174, 186, 76),
        Style = { FontSize = GoldSize, TextAlign = Align.Middle, TextColor = Palette.TxtMain },
    };

    readonly QVGoldArrivalLedger goldArrivals = new();
    readonly QVGoldCounterAnimation goldCounter = new();
    readonly QVCoinPouchPhysics coinPouch = new();

    public Purse()
    {
        Name = "WaveCrest";
        TakesPointer = false;
        Pin = Pin.FromBottom((PanelSpace.Width - Width) / 2, -Dip, Width, Height);
        Style.Origin = new(0.5f, 1 - Dip / Height);
        Style.Sprite = Art.Ui("ui_wave_badge");
        Children = [coins, gold];
        gold.Style.Font = Faces.LoadHeadlineArtFont();
        QVTypography.OuterOutline(gold, Palette.Ink, 5);
        QVTypography.DownShadow(gold, GoldSize, Palette.Ink, 0.12f);
    }

    /// <summary>While coins are on their way, the purse does not yet count their gold.</summary>
    public bool GoldCoinsInFlight { get; set; }

    /// <summary>Where coins fly to, in the panel. False: it has no place yet.</summary>
    public bool TryGetGoldCollectionTarget(out Vector2 panelPosition)
    {
        Rect pile = coins.Bounds;
        panelPosition = pile.Center;
        return pile is { Width: > 0, Height: > 0 };
    }

    public void Tick(float dt, QVSim sim)
    {
        goldArrivals.ObserveSimGold(sim.Gold);
        goldArrivals.Advance(dt, GoldCoinsInFlight);
        goldCounter.SetTarget(goldArrivals.DisplayTarget);
        goldCounter.Advance(dt);
        gold.Show(goldCounter.Current, goldCounter.Compared);
        gold.Style.Scale = new(goldCounter.CurrentScale);

        coinPouch.Advance(dt);
        coins.Style.Turn = coinPouch.RotationDegrees;
        coins.Style.Scale = new(coinPouch.ScaleX, coinPouch.ScaleY);
    }

    /// <summary>A coin has arrived and brings this amount.</summary>
    public void CreditGoldArrival(int amount)
    {
        if (amount <= 0) return;
        goldArrivals.Deliver(amount);
        coinPouch.Impact(Math.Clamp(amount / 25f + 0.6f, 0.6f, 1.4f));
    }

    /// <summary>The next frame shows the gold that there is, without counting.</summary>
    public void Forget()
    {
        goldArrivals.Reset();
        goldCounter.Reset();
        coinPouch.Reset();
        GoldCoinsInFlight = false;
    }
}
