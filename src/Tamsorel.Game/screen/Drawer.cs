/*
 * Shows the choice of quantity and a row for each business on a panel over the lower 42% of the
 * screen, which slides down and up. The controller calls Refresh to bring colours and rows in line
 * with the state, and Tick in each frame for the movement. Presses go to PlayerOrders; the drawer
 * itself only reads the state, and drawerOpen tells it where to slide.
 */
namespace Tamsorel.Game;

/// <summary>Where levels are bought and managers hired. It can be pushed down, until only its head looks out.</summary>
sealed class Drawer : Plate
{
    /// <summary>Where the closed drawer lies: its handle and header stay in sight.</summary>
    const float ClosedY = -636.4f;

    readonly TamsLogic logic;
    /// <summary>
    /// Same order as TamsState.Quantities; Refresh pairs the two by index.
    /// </summary>
    readonly SolidButton[] segs;
    readonly RowUi[] rows;
    readonly Plate rowList;

    public Drawer(TamsLogic logic, TamsStrings strings, PlayerOrders orders) : base("Drawer", Palette.BgPanel)
    {
        this.logic = logic;
        Pin = Pin.Part(0, 0, 1, 0.42f);
        segs = [.. TamsState.Quantities.Select((quantity, k) => NewSeg(k, quantity, orders))];
        rows = [.. CityMap.BizKeys.Select((key, i) => new RowUi(logic, strings, orders, i, key))];
        // Kept in a field because the slide fades and hides it apart from the header, which stays
        // visible.
        rowList = new Plate("Rows", Palette.BgPanel) { Pin = Pin.Whole(new(Top: 142, Bottom: 12)), Children = rows };
        Add(new Column(
            new SolidButton("Handle", 26, orders.ToggleDrawer) { Pin = Pin.Spot(0.5f, 1, 220, 44, up: -24), Label = { Text = "· · ·" } },
            new Plate("Header", Palette.BgPanel)
            {
                Pin = Pin.TopBand(50, 90),
                Children =
                [
                    new Caption("eyebrow", 24, Palette.TxtDim, Align.UpperLeft)
                    {
                        Pin = Pin.Part(0, 0.5f, 0.4f, 1, new(Left: 36)),
                        Words = () => strings.S("title_eyebrow"),
                    },
                    new Caption("title", 34, Palette.TxtMain, Align.LowerLeft)
                    {
                        Pin = Pin.Part(0, 0, 0.4f, 0.62f, new(Left: 36)),
                        Words = () => strings.S("title"),
                    },
                    new Plate("BuyControls", Palette.BgPanel)
                    {
                        Pin = Pin.Part(0.42f, 0.5f, 1, 0.5f, new(0, -37, 24, -37)),
                        Children = segs,
                    },
                ],
            },
            rowList));
    }

    public RowUi RowOf(int biz) => rows[biz];

    public void Refresh()
    {
        for (int k = 0; k < segs.Length; k++)
        {
            // Compared as text: mult holds one of the strings in Quantities, "MAX" among them.
            bool chosen = TamsState.Quantities[k] == logic.State.mult;
            segs[k].Color = chosen ? Palette.SegOn : Palette.BtnOff;
            segs[k].Label.Style.TextColor = chosen ? Palette.BgWorld : Palette.TxtMain;
        }
        foreach (RowUi row in rows) row.Refresh();
    }

    public void Tick(float dt)
    {
        foreach (RowUi row in rows) row.Tick();
        UpdateDrawerSlide(dt);
    }

    /// <summary>The nearer to its place, the slower it gets. The rows fade: the closed drawer would cut the first one in two.</summary>
    void UpdateDrawerSlide(float dt)
    {
        float target = logic.State.drawerOpen ? 0 : ClosedY;
        // A reference into the pin, so that the assignments below move the drawer itself and not a
        // copy.
        ref float y = ref Pin!.At.Y;
        // Each frame covers a share of the way left: at dt = 0.02 a fifth, so closing goes from 0
        // to about -127, then -229. The cap of 1 keeps a long frame from overshooting.
        y += (target - y) * Math.Min(dt * 10, 1);
        // Ends the approach on the exact value, which the comparison with ClosedY below relies on
        // to hide the rows.
        if (MathF.Abs(target - y) < 0.1f) y = target;
        // 1 when open, 0 when closed; halfway, at -318.2, it is 0.5.
        rowList.Style.Opacity = 1 - y / ClosedY;
        rowList.Shown = y != ClosedY;
    }

    static SolidButton NewSeg(int k, string quantity, PlayerOrders orders) => new("seg_" + quantity, 28, () => orders.OnQuantity(quantity))
    {
        Pin = Pin.Part(0.25f * k, 0, 0.25f * k + 0.24f, 1),
        Label = { Text = quantity == "MAX" ? quantity : "×" + quantity },
    };
}
