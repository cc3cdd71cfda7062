/*
 * Builds the same parts as the painted look, and hands out the same records, but from cards,
 * captions and round buttons. Most places are shares of the parent, counted from its lower left,
 * so the parts stretch with the canvas; the drawer alone keeps a fixed height on it. World,
 * Drawer, Purse and Buttons each add to the canvas when called. World has to come first, since its
 * filled area would otherwise cover the purse and the buttons, which lie within it.
 */
namespace Ostrevan.Game;

/// <summary>The whole game in colours and shapes, for when the pictures are missing.</summary>
sealed class PlainLook : EraLook
{
    public PlainLook(Element root)
    {
        root.Add(new Element { Name = "Background", Pin = Pin.Whole(), Style = { Fill = Palette.APP_BG } });
        root.Add(Canvas);
    }

    /// <summary>
    /// A row and its gap take 210 + 12 = 222 units. The list is 0.852 of 598, about 510, and so
    /// shows a little more than two rows.
    /// </summary>
    protected override RowMeasures Measures => RowMeasures.Large;

    public override WorldUi World()
    {
        // Comes first among the children and so lies lowest. The cards above it let presses
        // through, so a tap on the ground or on a bar still arrives here.
        Element tap = new() { Name = "WorldTap", Pin = Pin.Whole() };
        // Also handed out as the invitation, so whoever hides that hides the villager.
        Card villager = new("Villager", 24, Palette.GOLD) { Pin = Standing(0.5f, 34, 60) };
        // Holds the outer cards in the order of the industries. The same objects stand in the
        // town, so a change to bar i shows at industry i.
        Element[] bars = [.. GameConfig.Industries.Select(NewBar)];
        Element area = new()
        {
            Name = "World",
            Pin = Pin.Part(0, 0.4f, 1, 1),
            Style = { Fill = Palette.WORLD_BG },
            Children =
            [
                tap,
                new Card("Ground", 28, Palette.SAND) { Pin = Pin.Part(0.04f, 0.06f, 0.96f, 0.34f) },
                villager,
                .. bars,
                new Caption("WorldEyebrow", 26, Palette.GOLD_DK, Align.UpperLeft)
                {
                    Text = "AGORA · 雅典",
                    Pin = Pin.Part(0.06f, 0.74f, 0.7f, 0.79f),
                },
                new Caption("WorldTitle", 42, Palette.INK, Align.UpperLeft)
                {
                    Text = "从一个人，到一座城",
                    Pin = Pin.Part(0.06f, 0.655f, 0.94f, 0.73f),
                },
            ],
        };
        Canvas.Add(area);
        return new WorldUi(area, tap, villager, bars, Life: null);
    }

    public override DrawerUi Drawer()
    {
        // Quarters again, so the box suits four modes: the last, k = 3, spans 0.75 to 1.
        Chip[] modes = [.. ModeNames.Select((name, k) => new Chip("Seg" + k, name, 26, 8, Palette.CREAM)
        {
            Pin = Pin.Part(k / 4f, 0.08f, (k + 1) / 4f, 0.92f, 2),
        })];
        // Ends at 0.872, just under the title, which begins at 0.876.
        Scroll list = IndustryScroll(Pin.Part(0.02f, 0.02f, 0.98f, 0.872f));
        // Stands on the lower edge, since the two large buttons lie higher up, over the town, and
        // need no room below it.
        Card sheet = new("Drawer", 28, Palette.CREAM2, Palette.INK, 5)
        {
            Pin = Pin.BottomBand(0, 598),
            Children =
            [
                new Card("Handle", 3, Palette.SAND) { Pin = Pin.Spot(0.5f, 1, 90, 9, up: -14, pivot: new(0.5f, 1)) },
                new Caption("Eyebrow", 22, Palette.GOLD_DK, Align.UpperLeft) { Text = "AGORA", Pin = Pin.Part(0.05f, 0.93f, 0.5f, 0.975f) },
                new Caption("Title", 36, Palette.INK, Align.UpperLeft) { Text = "雅典商区", Pin = Pin.Part(0.05f, 0.876f, 0.6f, 0.94f) },
                new Card("BuyMode", 12, Palette.CREAM, Palette.INK, 4) { Pin = Pin.Part(0.5f, 0.882f, 0.95f, 0.945f), Children = modes },
                list,
            ],
        };
        Canvas.Add(sheet);
        return new DrawerUi(sheet, list, modes);
    }

    public override PurseUi Purse()
    {
        // The button itself lets presses through and its face takes them. So the whole button goes
        // into the tree, but the face is handed out as the menu.
        RoundButton menu = new("Menu", "≡", 50, ButtonInk.Cream, ButtonShape.Large) { Pin = Pin.Part(0.02f, 0.08f, 0.13f, 0.92f) };
        PurseUi ui = new(
            Menu: menu.Face,
            // Texts that wrap are fitted to the height of their boxes too.
            Drachma: new Caption("Drachma", 48, Palette.INK, Align.LowerLeft)
            {
                Pin = Pin.Part(0.2f, 0.46f, 0.98f, 0.94f),
                BestFit = new(18, 48, Lines: true),
                Style = { Wrap = true },
            },
            PerSec: new Caption("PerSec", 28, Palette.RED, Align.UpperLeft)
            {
                Pin = Pin.Part(0.2f, 0.08f, 0.98f, 0.46f),
                BestFit = new(12, 28, Lines: true),
                Style = { Wrap = true },
            },
            Pop: new Caption("Pop", 30, Palette.INK, Align.Upper) { Pin = Pin.Part(0.1f, 0.06f, 0.9f, 0.5f) },
            Era: new Caption("EraLeft", 26, Palette.INK, Align.Left) { Pin = Pin.Part(0.03f, 0, 0.42f, 1) },
            EraRight: new Caption("EraRight", 26, Palette.GOLD_DK, Align.Right) { Pin = Pin.Part(0.87f, 0, 0.97f, 1) },
            EraBar: new EraBar(8) { Pin = Pin.Whole() });
        Canvas.Add(new Element
        {
            Name = "HUD",
            Pin = Pin.Part(0, 0.93f, 1, 0.995f),
            TakesPointer = false,
            Children = [menu, MoneyPanel(ui), PopCapsule(ui)],
        });
        // The slot from 0.43 to 0.86 fits between the two texts, which end at 0.42 and begin at
        // 0.87. The bar fills the slot, so its shares count from the slot's edges.
        Canvas.Add(new Card("EraBar", 13, Palette.CREAM, Palette.INK, 4)
        {
            Pin = Pin.Part(0.02f, 0.886f, 0.98f, 0.924f),
            Children =
            [
                ui.Era,
                new Card("EraSlot", 8, Palette.SLOT) { Pin = Pin.Part(0.43f, 0.22f, 0.86f, 0.78f), Children = [ui.EraBar] },
                ui.EraRight,
            ],
        });
        return ui;
    }

    public override ButtonsUi Buttons()
    {
        // Their lower edge at 0.43 is above that of the town at 0.4, so they need to be added
        // after it to be seen and pressed.
        ButtonsUi ui = new(
            CollectAll: new RoundButton("CollectAll", "全部收取", 28, ButtonInk.Gold, ButtonShape.Large)
            {
                Pin = Pin.Part(0.6f, 0.43f, 0.96f, 0.485f),
            },
            Prestige: new RoundButton("Prestige", "转生", 28, ButtonInk.Red, ButtonShape.Large)
            {
                Pin = Pin.Part(0.04f, 0.43f, 0.4f, 0.485f),
            });
        Canvas.Add(ui.CollectAll, ui.Prestige);
        return ui;
    }

    /// <summary>
    /// Takes over two captions of the purse, whose places are therefore shares of this panel and
    /// not of the whole strip.
    /// </summary>
    static Card MoneyPanel(PurseUi ui) => new("MoneyPanel", 18, Palette.CREAM, Palette.INK, 5)
    {
        Pin = Pin.Part(0.15f, 0.05f, 0.78f, 0.95f),
        Children =
        [
            new Card("CoinRing", Card.Disc, Palette.GOLD_BR)
            {
                // The panel is 0.63 of 1080 wide, about 680 units. The coin thus ends near 61 + 32
                // = 93, well before the texts at 0.2, about 136.
                Pin = Pin.Spot(0.09f, 0.5f, 64, 64),
                Children = [new Caption("Delta", 34, Palette.GOLD_TX) { Text = "Δ", Pin = Pin.Whole() }],
            },
            ui.Drachma,
            ui.PerSec,
        ],
    };

    /// <summary>
    /// The leaf is set low in the upper half and the number high in the lower one, so the two meet
    /// in the middle.
    /// </summary>
    static Card PopCapsule(PurseUi ui) => new("PopCapsule", 16, Palette.CREAM, Palette.INK, 5)
    {
        Pin = Pin.Part(0.8f, 0.05f, 0.98f, 0.95f),
        Children = [new Caption("Leaf", 30, Palette.GREEN, Align.Lower) { Text = "♣", Pin = Pin.Part(0.1f, 0.48f, 0.9f, 0.95f) }, ui.Pop],
    };

    /// <summary>It stands on the ground, so it has no rim at its foot.</summary>
    static Element NewBar(GameConfig.IndustryDef industry, int i)
    {
        // The rim is the dark outer card, seen where this one is inset; the last inset, 0, brings
        // the colour down to the ground.
        Card bar = new("Bar" + i, 10, Palette.ClassColor(industry.ClassId)) { Pin = Pin.Whole(new(3, 6, 3, 0)) };
        // Spreads the bars evenly from 0.07 to 0.93: three would stand at 0.07, 0.5 and 0.93. It
        // needs two industries or more, since a single one would give 0 / 0, which is not a
        // number.
        float x = 0.07f + 0.86f * i / (GameConfig.IndustryCount - 1);
        return new Card("Stroke", 10, Palette.INK) { Pin = Standing(x, 64, 46), Children = [bar] };
    }

    /// <summary>
    /// The pivot is the middle of the foot, so a bar made higher grows upwards and its foot stays
    /// at 0.18, within the ground, which spans 0.06 to 0.34.
    /// </summary>
    static Pin Standing(float x, float width, float height) => Pin.Spot(x, 0.18f, width, height, pivot: new(0.5f, 0));
}
