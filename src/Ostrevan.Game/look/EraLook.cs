namespace Ostrevan.Game;

// What a look hands to each part of the screen.

/// <param name="Invitation">Shows where to tap, until the town has its first industry.</param>
/// <param name="Bars">One for each industry, as high as it is large; or none.</param>
/// <param name="Life">Null: nothing moves in the town.</param>
sealed record WorldUi(Element Area, Element Tap, Element Invitation, Element[] Bars, TownLife? Life);

/// <param name="Sheet">Holds everything that slides.</param>
/// <param name="Modes">One for each of <see cref="Shop.BuyModes"/>.</param>
sealed record DrawerUi(Element Sheet, Scroll List, Chip[] Modes);

/// <param name="Filling">On the ring: how much waits to be collected.</param>
sealed record RowUi(
    Element Root, Element Ring, Element Filling, Element Avatar, Element LockOverlay,
    Label Name, Label Class, Label Level, Label Status, Label Next, Element Progress, PriceButton Buy, PriceButton Hire);

/// <param name="Menu">Takes the press that opens and closes the drawer.</param>
/// <param name="EraBar">How far the run has come.</param>
sealed record PurseUi(Element Menu, Label Drachma, Label PerSec, Label Pop, Label Era, Label EraRight, EraBar EraBar);

sealed record ButtonsUi(EraButton CollectAll, EraButton Prestige);

/// <summary>Makes the elements of the screen and nothing else. What is made first lies lowest.</summary>
abstract class EraLook
{
    protected const float CoinSize = 52;

    protected static readonly string[] ModeNames = Array.ConvertAll(Shop.BuyModes, mode => mode == Shop.Max ? "MAX" : "×" + mode);

    /// <summary>Upright in a wide window too. In a long one there is more room between the purse at the top and the town.</summary>
    protected Element Canvas { get; } = new() { Name = "Canvas", Pin = Pin.Column(1080), TakesPointer = false };

    public abstract WorldUi World();
    public abstract DrawerUi Drawer();
    public abstract PurseUi Purse();
    public abstract ButtonsUi Buttons();

    /// <summary>An amount over the town.</summary>
    public Element Reward(string name, double amount)
    {
        Element reward = new() { Name = name, Pin = Pin.Spot(0.5f, 0.43f, 300, 192), TakesPointer = false };
        if (Flourish() is { } flourish) reward.Add(flourish);
        reward.Add(new Caption("LiveReward", 34, Palette.CREAM, outline: 6)
        {
            Text = "+" + NumberFormat.Format(amount),
            Pin = Pin.Whole(),
            BestFit = new(22, 34),
            Style = { Bold = true, OutlineColor = new Color(0.05f, 0.12f, 0.22f, 0.9f) },
        });
        return reward;
    }

    /// <summary>A coin that flies to the purse.</summary>
    public virtual Element Coin() =>
        new Card("Coin", Card.Disc, Palette.GOLD_BR, Palette.GOLD_SH, 4) { Pin = Pin.FromTop(0, 0, CoinSize, CoinSize) };

    /// <summary>What a reward lies on; null: on nothing.</summary>
    protected virtual Element? Flourish() => null;

    protected abstract RowMeasures Measures { get; }

    public RowUi Row(int i)
    {
        RowMeasures m = Measures;
        Card row = new("Row" + i, m.Radius, Palette.CREAM with { A = m.Opacity }, Palette.INK, m.StrokeW)
        {
            Style = { Height = m.Height, Shrink = 0, Margin = new Insets(Top: i == 0 ? 0 : m.Spacing) },
        };
        RowUi ui = new(
            row,
            Ring: new Card("Ring", Card.Disc, Palette.GOLD) { Pin = Pin.Spot(m.RingX, 0.5f, m.Ring, m.Ring) },
            Filling: new Card("Filling", Card.Disc, Palette.RED_HI) { Pin = Pin.Whole(), Style = { AmountFrom = From.Clock } },
            Avatar: Avatar(i),
            LockOverlay: new Card("Lock", Card.Disc, Palette.LOCK with { A = 0.85f }) { Pin = Pin.Whole(m.RingInset) },
            Name: new Caption("Name", m.NameSize, Palette.INK, Align.LowerLeft) { Pin = Pin.Part(m.Left, 0.62f, 0.62f, 0.96f) },
            Class: new Caption("ClassName", m.BadgeSize, Palette.INK, Align.Left) { Pin = Pin.Whole(new(Left: m.BadgeSize)) },
            Level: new Caption("BadgeText", m.BadgeSize, Palette.CREAM) { Pin = Pin.Whole() },
            Status: new Caption("Status", m.StatusSize, Palette.TXT2, Align.Left)
            {
                Pin = Pin.Part(m.Left, 0.38f, 0.64f, 0.62f),
                BestFit = new(12, m.StatusSize),
            },
            Next: new Caption("Next", m.StatusSize, Palette.GOLD_TX, Align.Right) { Pin = Pin.Part(0.48f, 0.38f, 0.64f, 0.62f) },
            Progress: new Card("ProgFill", 8, Palette.RED) { Pin = Pin.Whole() },
            Buy: new PriceButton("Buy", m.BuySize, ButtonInk.Red, m.Button),
            Hire: new PriceButton("Mgr", m.HireSize, ButtonInk.Gold, m.Button));

        ui.LockOverlay.Add(new Caption("LockIcon", m.LockSize, Palette.INK) { Text = "锁", Pin = Pin.Whole() });
        ui.Ring.Add(ui.Filling, ui.Avatar, ui.LockOverlay);
        row.Add(
            ui.Ring,
            ui.Name,
            new Element
            {
                Name = "Class",
                Pin = Pin.Part(0.39f, 0.66f, 0.49f, 0.93f),
                TakesPointer = false,
                Children = [ClassSpot(i, m), ui.Class],
            },
            new Card("Badge", 7, Palette.INK) { Pin = Pin.Part(0.5f, 0.66f, 0.64f, 0.93f), Children = [ui.Level] },
            ui.Status,
            ui.Next,
            new Card("Slot", 8, Palette.SLOT) { Pin = Pin.Part(m.Left, m.SlotLow, 0.64f, m.SlotHigh), Children = [ui.Progress] },
            ui.Buy,
            ui.Hire);
        return ui;
    }

    static Card ClassSpot(int i, RowMeasures m)
    {
        float size = m.BadgeSize * 0.7f;
        return new Card("Spot", Card.Disc, Palette.ClassColor(GameConfig.Industries[i].ClassId))
        {
            Pin = Pin.Spot(0, 0.5f, size, size, right: size / 2),
        };
    }

    /// <summary>The disc that stands for an industry. It takes presses.</summary>
    protected virtual Element Avatar(int i) =>
        new Card("Av", Card.Disc, Palette.BLUE_PALE) { Pin = Pin.Whole(Measures.RingInset), TakesPointer = true };

    /// <summary>The list of the industries, empty.</summary>
    protected Scroll IndustryScroll(Pin pin) => new()
    {
        Name = "IndustryScroll",
        Pin = pin,
        Elastic = true,
        Content = { Style = { Padding = Measures.Around } },
    };
}
