/*
 * Builds the controller's interface once. BuildUi makes the panel, then hangs the map, the money
 * bar, the era bar, the drawer and, with dev set, the developer panel into its root. Elements that
 * change later are kept in fields or in the lists, and their texts start empty; fixed texts are
 * written here for good. Presses are tied here to OnTap, OnHire, OnBuy, OnQuantity and
 * ToggleDrawer. The fields are null until BuildUi has run, and a second run would append to the
 * lists again.
 */
namespace Tamsorel.Game;

// The screen: built once, afterwards only texts, colours, places and what is shown change.
partial class TamsGameController
{
    /// <summary>Leaves the drawer's handle and header in sight.</summary>
    const float DrawerClosedY = -636.4f;

    /// <summary>
    /// The index is the business number handed to OnTap, OnHire and OnBuy, so the order counts.
    /// BlockPoints needs a point at the same index for each key.
    /// </summary>
    static readonly string[] BizKeys = ["pottery", "olive", "harbor", "temple"];

    /// <summary>Where the businesses lie on the map, as fractions of it.</summary>
    static readonly Vector2[] BlockPoints = [new(0.28f, 0.52f), new(0.20f, 0.20f), new(0.72f, 0.18f), new(0.55f, 0.70f)];

    /// <summary>A business on the map.</summary>
    sealed record BlockUi(Element Box, Label Lv);

    /// <summary>A business in the drawer.</summary>
    sealed record RowUi(Element Avatar, Label LockHint, Label Lv, Label Status, Element ProgFill, ButtonUi Hire, ButtonUi Buy)
    {
        /// <summary>What the texts were last written for.</summary>
        public RowFacts Written;
    }

    /// <summary>
    /// Filled in the order of BizKeys, so that blocks[i] and rows[i] belong to business i.
    /// </summary>
    readonly List<BlockUi> blocks = [];
    readonly List<RowUi> rows = [];
    /// <summary>
    /// In the order of TamsState.Quantities, one button for each.
    /// </summary>
    readonly List<ButtonUi> segs = [];
    Panel screen = null!;
    Element worldLayer = null!, drawer = null!, rowList = null!;
    Label moneyText = null!, rateText = null!;

    void BuildUi()
    {
        screen = Node.Add<Panel>();
        screen.Root.Style.Font = Assets.Need<Font>("Fonts/TamsorelFont");
        // Seen under the map while the drawer is closed.
        Scene.Camera.Clear = BgWorld;

        // Later ones lie on top. The plan reaches down behind the drawer, so the map has to come
        // first.
        BuildMap(screen.Root);
        BuildHudBar(screen.Root);
        BuildEraBar(screen.Root);
        BuildDrawer(screen.Root);
        if (dev) BuildDevPanel(screen.Root);
    }

    /// <summary>In every shape of window there is room for the whole layout: with less than that the buttons would cover each other.</summary>
    void FitWindow() => screen.Match = Screen.Width / screen.Reference.X < Screen.Height / screen.Reference.Y ? 0 : 1;

    void BuildMap(Element root)
    {
        worldLayer = Panel(root, "WorldLayer", Between(0, 0.42f, 1, 1), BgWorld);
        // Goes in before the blocks, or the picture would cover them.
        AddPlan(worldLayer);
        for (int i = 0; i < BizKeys.Length; i++)
        {
            // The handler needs a copy of its own: the loop variable is shared by all turns, and
            // after the loop each tap would report 4.
            int biz = i;
            var box = Panel(worldLayer, "Block_" + BizKeys[i], Around(BlockPoints[i].X, BlockPoints[i].Y, 250, 190), BlockIdle, "block_" + BizKeys[i]);
            box.Clicked += () => OnTap(biz);
            Label(box, "name", Between(0, 0, 1, 1), strings.S("biz_" + BizKeys[i]), 34, TxtMain);
            var lv = Label(box, "lv", Around(0.5f, 1, 140, 44, up: 34), "", 28, TxtMain);
            Outline(lv);
            blocks.Add(new BlockUi(box, lv));
        }
    }

    /// <summary>The city under the businesses. It is as tall as the screen: a closing drawer uncovers its lower part.</summary>
    static void AddPlan(Element map)
    {
        // The map is 0.58 of the screen tall, so its own fraction -0.42 / 0.58 = -0.724 is 0.42 of
        // the screen below its foot, which is the bottom of the screen.
        var plan = new Element { Name = "Plan", Pin = Between(0, -0.42f / 0.58f, 1, 1), TakesPointer = false };
        plan.Style.Picture = Assets.Need<Sprite>("Tamsorel/plan");
        plan.Style.Fit = Fit.Cover;
        map.Add(plan);
    }

    void BuildHudBar(Element root)
    {
        var bar = Panel(root, "HudBar", Strip(0, 120), BgPanel);
        SolidButton(bar, "MenuBtn", Around(0, 0.5f, 96, 96, right: 62), "≡", 52, ToggleDrawer);
        moneyText = Label(bar, "money", Between(0.14f, 0.35f, 0.82f, 1), "", 46, TxtMain);
        rateText = Label(bar, "rate", Between(0.14f, 0, 0.82f, 0.42f), "", 26, TxtDim);
        Label(bar, "pop", Around(1, 0.5f, 130, 60, right: -80), strings.S("pop"), 30, TxtDim);
    }

    void BuildEraBar(Element root)
    {
        // Snippets of the map in the gap between the bars would only look like dirt.
        Panel(root, "Gap", Strip(120, 4), BgWorld);
        // Starts where the gap ends: 120 + 4 = 124.
        var bar = Panel(root, "EraBar", Strip(124, 56), BgPanel2);
        Label(bar, "label", Between(0, 0, 1, 1, 24, 24), strings.S("era"), 26, TxtDim, Align.Left);
        Label(bar, "next", Between(0, 0, 1, 1, 24, 24), strings.S("era_next"), 26, TxtDim, Align.Right);
        // Both ends have the same height fraction, 0.5, so the 14 in Size alone makes the track's
        // height, while its width follows the bar.
        var track = Panel(bar, "track", new Pin { Min = new(0.3f, 0.5f), Max = new(0.82f, 0.5f), Size = new(0, 14) }, BtnOff, "bar");
        Panel(track, "fill", Between(0, 0, 0.56f, 1), FillBar, "bar");
    }

    void BuildDrawer(Element root)
    {
        drawer = Panel(root, "Drawer", Between(0, 0, 1, 0.42f), BgPanel);
        SolidButton(drawer, "Handle", Around(0.5f, 1, 220, 44, up: -24), "· · ·", 26, ToggleDrawer);

        // The handle's middle is 24 below the drawer's top, so it takes up 2 to 46; the header
        // follows from 50 to 140.
        var header = Panel(drawer, "Header", Strip(50, 90), BgPanel);
        Label(header, "eyebrow", Between(0, 0.5f, 0.4f, 1, 36), strings.S("title_eyebrow"), 20, TxtDim, Align.UpperLeft);
        Label(header, "title", Between(0, 0, 0.4f, 0.62f, 36), strings.S("title"), 34, TxtMain, Align.LowerLeft);
        var controls = Panel(header, "BuyControls", new Pin { Min = new(0.42f, 0.5f), Max = new(1, 0.5f), Low = new(0, -37), High = new(-24, 37) }, BgPanel);
        for (int k = 0; k < TamsState.Quantities.Length; k++)
        {
            // Declared inside the loop, so each button's handler keeps its own quantity.
            string quantity = TamsState.Quantities[k];
            string text = quantity == "MAX" ? quantity : "×" + quantity;
            // Steps of 0.25 with a width of 0.24 leave a narrow gap between buttons. The fourth, k
            // = 3, runs from 0.75 to 0.99, so a fifth would stick out.
            segs.Add(SolidButton(controls, "seg_" + quantity, Between(0.25f * k, 0, 0.25f * k + 0.24f, 1), text, 28, () => OnQuantity(quantity)));
        }

        // Must be set before the loop below, since BuildRow hangs its row into it. The rows start
        // 142 under the drawer's top, just below the header's end at 140.
        rowList = Panel(drawer, "Rows", new Pin { Min = default, Max = Vector2.One, Low = new(0, 12), High = new(0, -142) }, BgPanel);
        for (int i = 0; i < BizKeys.Length; i++) rows.Add(BuildRow(i));
    }

    RowUi BuildRow(int i)
    {
        // Four rows share the height from the top down: row 0 spans 0.755 to 1, row 3 spans 0.005
        // to 0.25.
        float top = 1 - 0.25f * i;
        var place = new Pin { Min = new(0, top - 0.245f), Max = new(1, top), Low = new(16, 3), High = new(-16, -3) };
        var row = Panel(rowList, "BizRow_" + BizKeys[i], place, BgPanel2, "row");

        var avatar = Panel(row, "avatar", Around(0, 0.5f, 104, 104, right: 72), AvatarIdle, "avatar_" + BizKeys[i]);
        avatar.Clicked += () => OnTap(i);
        var lockHint = Label(avatar, "lock", Between(0, 0, 1, 1), "", 22, TxtDim);
        Outline(lockHint);

        Label(row, "name", Between(0.13f, 0.62f, 0.42f, 1), strings.S("biz_" + BizKeys[i]), 30, TxtMain, Align.Left);
        var lv = Label(row, "lv", Between(0.42f, 0.62f, 0.56f, 1), "", 24, TxtDim, Align.Left);
        var status = Label(row, "status", Between(0.13f, 0.34f, 0.56f, 0.62f), "", 22, TxtDim, Align.Left);
        var prog = Panel(row, "prog", Between(0.13f, 0.12f, 0.56f, 0.26f), BtnOff, "bar");
        // Starts with no width, an empty bar.
        var fill = Panel(prog, "fill", Between(0, 0, 0, 1), FillBar, "bar");

        var hire = SolidButton(row, "hire", Around(0.58f, 0.5f, 200, 116, right: 100), "", 24, () => OnHire(i), "button");
        var buy = SolidButton(row, "buy", Around(1, 0.5f, 210, 116, right: -118), "", 24, () => OnBuy(i), "button");
        // The three labels share a type, as do the two buttons, so the compiler would not notice a
        // swapped pair.
        return new RowUi(avatar, lockHint, lv, status, fill, hire, buy);
    }
}
