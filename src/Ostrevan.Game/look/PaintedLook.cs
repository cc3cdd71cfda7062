/*
 * Lays the screen out in units measured on the pictures. The constructor paints the ground, the
 * town and its moving things; then World, Drawer, Purse and Buttons each add one layer to the
 * canvas and return the elements that the game has to change. A later call lies over an earlier
 * one, so World has to come before Purse, or its tap area would cover the menu. Rows come from the
 * base class, which asks here for measures, discs, coins and flourishes.
 */
namespace Ostrevan.Game;

/// <summary>The town in its late afternoon, with brass and marble round it. The pictures fix the places.</summary>
sealed class PaintedLook : EraLook
{
    /// <summary>Tints the land beside the town, which a wide window shows.</summary>
    static readonly Color dusk = Color.Parse("#5F7F93");

    /// <summary>The colour at the upper edge of the town's picture.</summary>
    static readonly Color sky = Color.Parse("#9CCBD3");

    readonly EraArt art;
    readonly TownLife life;

    public PaintedLook(Element root, EraArt art)
    {
        this.art = art;
        root.Add(new Element { Name = "Background", Pin = Pin.Whole(), Style = { Fill = Palette.SEA } });
        root.Add(Canvas);
        // Fills what a long window shows above the town. It begins at 1919 while the picture ends
        // at 1920, so that one unit of overlap hides the seam.
        Canvas.Add(new Element { Name = "Sky", Pin = Pin.Whole(new(Bottom: 1919)), TakesPointer = false, Style = { Fill = sky } });
        Canvas.Add(new Panorama(art.World, beside: dusk) { Name = "WorldProductionArt", Pin = Pin.FromBottom(0, 0, 1080, 1920) });
        // The landmark is only made here. TownLife adds it to the canvas itself, after the ships
        // and before the flags, so that ships pass behind it.
        life = new TownLife(Canvas, Picture("ColosseumProductionArt", art.Landmark, Pin.FromBottom(420, 780, 640, 640)));
    }

    /// <summary>
    /// A row and its gap take 112 + 8 = 120 units, so the list, 426 high, shows about three and a
    /// half rows.
    /// </summary>
    protected override RowMeasures Measures => RowMeasures.Small;

    public override WorldUi World()
    {
        Element tap = new() { Name = "WorldTap", Pin = Pin.Whole() };
        Element invitation = Reward("Invitation", GameConfig.ClickMinimum);
        // Begins where the drawer ends, at 210 + 598 = 808, and reaches the top of the town's
        // picture at 808 + 1112 = 1920.
        Element area = new() { Name = "World", Pin = Pin.BottomBand(808, 1112), Children = [tap, invitation] };
        Canvas.Add(area);
        return new WorldUi(area, tap, invitation, Bars: [], life);
    }

    public override DrawerUi Drawer()
    {
        // Each chip gets a quarter of the width: k = 1 spans 0.25 to 0.5. A fifth buying mode
        // would begin at 1, outside the box.
        Chip[] modes = [.. ModeNames.Select((name, k) => new Chip("Seg" + k, name, 26, 10, Palette.CREAM with { A = 0.18f })
        {
            Pin = Pin.Part(k / 4f, 0.12f, (k + 1) / 4f, 0.88f, 3),
        })];
        Scroll list = IndustryScroll(Pin.FromTop(38, 140, 1005, 426));
        Element sheet = new()
        {
            Name = "Drawer",
            Pin = Pin.BottomBand(210, 598),
            Children =
            [
                Picture("DrawerProductionArt", art.Drawer, Pin.FromBottom(4, 0, 1072, 598)),
                new Caption("Eyebrow", 24, Palette.GOLD_TX, Align.Left) { Text = "VESSA", Pin = Pin.FromTop(52, 36, 450, 28) },
                new Caption("Title", 32, Palette.INK, Align.Left) { Text = "维萨克产业", Pin = Pin.FromTop(52, 62, 450, 50) },
                new Element { Name = "BuyMode", Pin = Pin.FromTop(548, 28, 486, 88), TakesPointer = false, Children = modes },
                list,
            ],
        };
        Canvas.Add(sheet);
        return new DrawerUi(sheet, list, modes);
    }

    public override PurseUi Purse()
    {
        // Made before the tree, since the same elements go both into it and to the caller. The
        // menu is an empty area over the painted frame: it shows nothing and only takes the press.
        PurseUi ui = new(
            Menu: new Element { Name = "ProfileMenuHit", Pin = Pin.FromTop(18, 10, 244, 226) },
            Drachma: new Caption("Drachma", 48, Palette.INK, Align.Left) { Pin = Pin.FromTop(278, 48, 486, 82), BestFit = new(24, 48) },
            PerSec: new Caption("PerSec", 26, Palette.RED, Align.Left) { Pin = Pin.FromTop(278, 128, 486, 70), BestFit = new(16, 26) },
            Pop: new Caption("Pop", 36, Palette.INK, Align.Upper) { Pin = Pin.FromTop(824, 106, 200, 84) },
            Era: new Caption("EraLeft", 24, Palette.INK, Align.Left) { Pin = Pin.FromTop(298, 243, 244, 48), BestFit = new(12, 24) },
            EraRight: new Caption("EraRight", 24, Palette.GOLD_TX, Align.Right) { Pin = Pin.FromTop(704, 243, 72, 48) },
            EraBar: new EraBar(6) { Pin = Pin.FromTop(552, 259, 144, 16) });
        // Both parts are cut from one sheet and shown at their size in pixels. The rail comes
        // second because it begins at 203, above the lower edge of the main part at 8 + 235 = 243,
        // and has to lie over it.
        Canvas.Add(new Element
        {
            Name = "HUDProductionRoot",
            Pin = Pin.FromTop(0, 0, 1080, 320),
            TakesPointer = false,
            Children =
            [
                Picture("HUDMainProductionArt", EraArt.Slice(art.TopBar, 8, 172, 1055, 235), Pin.FromTop(12, 8, 1055, 235)),
                Picture("HUDEraRailProductionArt", EraArt.Slice(art.TopBar, 58, 47, 955, 114), Pin.FromTop(62, 203, 955, 114)),
                ui.Menu, ui.Drachma, ui.PerSec,
                new Caption("PopulationLabel", 26, Palette.GREEN, Align.Lower)
                {
                    Text = "人",
                    Pin = Pin.FromTop(824, 52, 200, 58),
                    Style = { Bold = true },
                },
                ui.Pop, ui.Era, ui.EraBar, ui.EraRight,
            ],
        });
        return ui;
    }

    public override ButtonsUi Buttons()
    {
        // Both end at 4 + 205 = 209, just under the drawer, and leave 36 units free at either
        // side: 561 + 483 = 1044 of 1080.
        ButtonsUi ui = new(
            CollectAll: new PlateButton("CollectAll", "全部收取", art.ActionPlate) { Pin = Pin.FromBottom(561, 4, 483, 205) },
            Prestige: new PlateButton("Prestige", "转生", art.ActionPlate) { Pin = Pin.FromBottom(36, 4, 483, 205) });
        Canvas.Add(ui.CollectAll, ui.Prestige);
        return ui;
    }

    public override Element Coin() => Picture("Coin", EraArt.Coin, Pin.FromTop(0, 0, CoinSize, CoinSize));

    /// <summary>
    /// As high as the box of a reward, and added before the amount, which therefore stays readable
    /// on top.
    /// </summary>
    protected override Element Flourish() => Picture("CoinFlourish", art.Reward, Pin.Spot(0.5f, 0.5f, 192, 192));

    /// <summary>The pottery, with index 2, has a picture of its own; the others show their signs.</summary>
    protected override Element Avatar(int i)
    {
        // Only the look of the base disc changes, so its place and its taking of presses stay. A
        // sign laid on it lets presses through to the disc.
        Element avatar = base.Avatar(i);
        if (i == 2)
        {
            avatar.Style.Fill = null;
            avatar.Style.Sprite = art.Pottery;
            avatar.Style.Fit = Fit.Inside;
        }
        else avatar.Add(Picture("Sign", EraArt.Sign(i), Pin.Whole()));
        return avatar;
    }

    /// <summary>
    /// A null picture is allowed: TownLife makes its flags without one and sets the cloth later.
    /// </summary>
    public static Element Picture(string name, Sprite? picture, Pin pin) =>
        new() { Name = name, Pin = pin, TakesPointer = false, Style = { Sprite = picture } };
}
