/*
 * Builds two plates for the top of the screen: one shows the money, the income per second and the
 * drawer button, the other two captions and a bar whose fill has a constant size. Money and rate
 * get their text only from Refresh, which reads the logic afresh at each call; the other captions
 * look their words up through a function.
 */
namespace Tamsorel.Game;

/// <summary>The money, what comes in by itself, and the way to the drawer.</summary>
sealed class TopBar : Plate
{
    readonly TamsLogic logic;
    readonly TamsStrings strings;
    readonly Caption money = new("money", 46, Palette.TxtMain) { Pin = Pin.Part(0.14f, 0.35f, 0.82f, 1) };
    readonly Caption rate = new("rate", 26, Palette.TxtDim) { Pin = Pin.Part(0.14f, 0, 0.82f, 0.42f) };
    /// <summary>
    /// One for each caption, so that a change of the income alone does not format the money again.
    /// </summary>
    readonly Written<double> writtenMoney = new(), writtenRate = new();

    public TopBar(TamsLogic logic, TamsStrings strings, PlayerOrders orders) : base("HudBar", Palette.BgPanel)
    {
        this.logic = logic;
        this.strings = strings;
        Pin = Pin.TopBand(0, 120);
        Add(new Column(
            new SolidButton("MenuBtn", 52, orders.ToggleDrawer) { Pin = Pin.Spot(0, 0.5f, 96, 96, right: 62), Label = { Text = "≡" } },
            money,
            rate,
            new Caption("pop", 30, Palette.TxtDim) { Pin = Pin.Spot(1, 0.5f, 130, 60, right: -80), Words = () => strings.S("pop") }));
    }

    public Element Money => money;

    public void Refresh()
    {
        if (writtenMoney.Changes(logic.State.money)) money.Text = strings.Price(logic.State.money);
        // Held in a local, so the value that is compared is also the one that is shown.
        double income = logic.HudRatePerSec();
        if (writtenRate.Changes(income)) rate.Text = strings.SF("rate_line", NumFmt.Fmt(income));
    }
}

/// <summary>Which age it is. It never changes.</summary>
sealed class EraBar : Plate
{
    public EraBar(TamsStrings strings) : base("EraBar", Palette.BgPanel2)
    {
        Pin = Pin.TopBand(124, 56);
        // Both captions span the whole bar with these insets; only their alignment keeps them
        // apart.
        Insets sides = new(Left: 24, Right: 24);
        Add(new Column(
            new Caption("label", 26, Palette.TxtDim, Align.Left) { Pin = Pin.Whole(sides), Words = () => strings.S("era") },
            new Caption("next", 26, Palette.TxtDim, Align.Right) { Pin = Pin.Whole(sides), Words = () => strings.S("era_next") },
            new Plate("track", Palette.BtnOff, "bar")
            {
                Pin = Pin.Part(0.3f, 0.5f, 0.82f, 0.5f, new(Top: -7, Bottom: -7)),
                Children = [new Plate("fill", Palette.FillBar, "bar") { Pin = Pin.Part(0, 0, 0.56f, 1) }],
            }));
    }
}
