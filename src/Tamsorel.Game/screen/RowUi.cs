/*
 * Shows one business as a row with its picture, level, status, progress bar and two price buttons.
 * Refresh reads the state and sets colours, visibility and progress each time, but has WriteTexts
 * run only when the Facts differ from those last written. Offer works out quantity and price for
 * the buy button. Tick runs in each frame and lets the picture pulse while the business waits.
 * Presses go to PlayerOrders with the business number.
 */
namespace Tamsorel.Game;

/// <summary>A business in the drawer: what it does, and what can be done for it.</summary>
sealed class RowUi : Plate
{
    /// <summary>All that the texts depend on.</summary>
    readonly record struct Facts(int Level, bool Manager, bool Running, bool Max, int Quantity, double Cost);

    readonly TamsLogic logic;
    readonly TamsStrings strings;
    readonly int biz;
    readonly Plate avatar;
    readonly Caption lockHint = new("lock", 24, Palette.TxtDim, outline: 5) { Pin = Pin.Whole() };
    readonly Caption lv = new("lv", 24, Palette.TxtDim, Align.Left)
    {
        Pin = Pin.Part(0.42f, 0.62f, 0.56f, 1),
        Style = { Origin = new Vector2(0, 0.5f) },
    };
    readonly Caption status = new("status", 24, Palette.TxtDim, Align.Left) { Pin = Pin.Part(0.13f, 0.34f, 0.56f, 0.62f) };
    readonly Plate progFill = new("fill", Palette.FillBar, "bar") { Pin = Pin.Part(0, 0, 0, 1) };
    readonly Rim rim = new(foot: 7);
    readonly PriceButton hire, buy;
    /// <summary>
    /// Remembers the facts behind the present texts, so that ten refreshes a second don't format
    /// the same strings again.
    /// </summary>
    readonly Written<Facts> written = new();

    public RowUi(TamsLogic logic, TamsStrings strings, PlayerOrders orders, int biz, string key)
        : base("BizRow_" + key, Palette.BgPanel2, "row")
    {
        this.logic = logic;
        this.strings = strings;
        this.biz = biz;
        // The business number is also the row's place from the top: 0 spans 0.755 to 1, 3 spans
        // 0.005 to 0.25.
        float top = 1 - 0.25f * biz;
        Pin = Pin.Part(0, top - 0.245f, 1, top, new(16, 3, 16, 3));

        avatar = new Plate("avatar", Palette.AvatarIdle, "avatar_" + key)
        {
            Pin = Pin.Spot(0, 0.5f, 104, 104, right: 72),
            Children = [lockHint, rim],
        };
        avatar.OnPress(() => orders.OnTap(biz));
        hire = new PriceButton("hire", () => orders.OnHire(biz)) { Pin = Pin.Spot(0.58f, 0.5f, 200, 116, right: 100) };
        buy = new PriceButton("buy", () => orders.OnBuy(biz)) { Pin = Pin.Spot(1, 0.5f, 210, 116, right: -118) };
        Children =
        [
            avatar,
            new Caption("name", 30, Palette.TxtMain, Align.Left)
            {
                Pin = Pin.Part(0.13f, 0.62f, 0.42f, 1),
                Words = () => strings.S("biz_" + key),
            },
            lv,
            status,
            new Plate("prog", Palette.BtnOff, "bar") { Pin = Pin.Part(0.13f, 0.12f, 0.56f, 0.26f), Children = [progFill] },
            hire,
            buy,
        ];
    }

    /// <summary>What has just been paid for.</summary>
    public Element Bought(bool manager) => manager ? avatar : lv;

    public void Refresh()
    {
        BizState now = logic.State.biz[biz];
        // The manager is asked about first, so a managed business keeps one colour whether it is
        // running or not.
        avatar.Color = now.manager ? Palette.AvatarMgr : now.running ? Palette.AvatarRun : Palette.AvatarIdle;
        lockHint.Shown = !now.manager && !now.running;
        rim.Shown = logic.Waits(biz);
        // The right edge of the fill is the progress itself; the clamp keeps it inside the track.
        progFill.Pin!.Max.X = (float)Math.Clamp(now.prog, 0, 1);

        (int quantity, double cost) = Offer();
        // Offer gives at least one level, so with too little money for one its price exceeds the
        // money and the button is off.
        buy.Allowed = cost <= logic.State.money;
        // A manager can be hired once, and only for a business that has been built.
        hire.Shown = now.lvl > 0 && !now.manager;
        hire.Allowed = logic.MgrCost(biz) <= logic.State.money;

        // Max is needed beside Quantity: one level under "MAX" is worded differently from a chosen
        // quantity of one.
        Facts facts = new(now.lvl, now.manager, now.running, logic.State.mult == "MAX", quantity, cost);
        if (written.Changes(facts)) WriteTexts(facts);
    }

    public void Tick() => avatar.Style.Scale = logic.Waits(biz) ? Beckoning.Scale(0.07f) : null;

    /// <summary>The levels that a press on the buy button would bring, and their price.</summary>
    (int Quantity, double Cost) Offer()
    {
        // Other than "MAX", mult must be a whole number in digits, or int.Parse throws.
        int quantity = logic.State.mult == "MAX" ? logic.MaxAffordable(biz, out _) : int.Parse(logic.State.mult);
        // When not even one can be paid, the button shows the price of one.
        quantity = Math.Max(quantity, 1);
        return (quantity, logic.CostBulk(biz, quantity));
    }

    void WriteTexts(in Facts now)
    {
        bool built = now.Level > 0;
        lv.Text = strings.Level(now.Level);
        lockHint.Text = strings.S(built ? "locked_hint" : "unbuilt_hint");
        // The order decides: unbuilt comes before managed, and managed before running, so an
        // automatic business shows its rate and not its current run.
        status.Text = !built ? strings.S("status_unbuilt")
            : now.Manager ? strings.SF("status_auto", NumFmt.Fmt(logic.RatePerSec(biz)))
            : strings.S(now.Running ? "status_running" : "status_idle");
        // "MAX" takes precedence over building: an unbuilt business then gets the buy_max wording
        // too.
        buy.Label.Text = strings.SF(now.Max ? "buy_max" : built ? "buy" : "build", now.Quantity) + "\n" + strings.Price(now.Cost);
        hire.Label.Text = strings.S("hire") + "\n" + strings.Price(logic.MgrCost(biz));
    }
}
