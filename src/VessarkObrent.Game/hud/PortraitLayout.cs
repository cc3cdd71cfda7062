/*
 * Builds the HUD from painted pieces with fixed places in a column 1080 units wide, centred in the
 * window. Pieces that move with the window's shape go through Add, which notes a narrow and a wide
 * pin; when the tray's background is resized, Arrange picks one of the two for all of them. Tabs,
 * cards and manage buttons keep their places above the tray, and the windows lie outside the
 * column. As in the other layout, each part's method returns a record of its elements for the
 * HUD's other classes to fill.
 */
namespace VessarkObrent.Game;

/// <summary>
/// Gold, wave and senate above the board; below it a tray of building cards, which makes way for the buttons of a chosen building.
/// Texts lie where the pictures leave room for them. In a wide window all but the tray stands at both sides of the board, which then takes
/// the whole height.
/// </summary>
sealed class PortraitLayout : CityLayout
{
    /// <summary>Units. A wider window shows more of the land at both sides.</summary>
    const float Width = 1080;

    /// <summary>In a wide window: where the pieces left of the board end, where those right of it begin, and their scale.</summary>
    const float LeftEnd = -96, RightStart = 1176, WideScale = 1.3f;

    /// <summary>Of the texts on what is chosen.</summary>
    const float InfoWidth = 442;

    static readonly Color incomeInk = new(0.16f, 0.12f, 0.20f), infoInk = new(0.12f, 0.10f, 0.20f), previewInk = new(0.30f, 0.22f, 0.30f);

    /// <summary>Arrows to other pages lie at both ends.</summary>
    readonly Element cards = Row("BuildGrid"), buttons = Row("ManageRow");
    /// <summary>
    /// Starts at 104 and is 62 high, so it ends at 166, the height of the tray's background. The
    /// rows for cards and buttons share the space below, from 4 to 100.
    /// </summary>
    readonly Element tabs = new() { Name = "TabRow", TakesPointer = false, Pin = Pin.FromBottom(0, 104, 1080, 62) };

    /// <summary>What changes its place with the window's shape. Places count from the column, also those beside it.</summary>
    readonly List<(Element Piece, Pin Narrow, Pin Wide)> movable = [];
    /// <summary>
    /// Remembers the shape that was last arranged, so that a resize which does not change it moves
    /// nothing.
    /// </summary>
    readonly Written<bool> arranged = new();

    /// <summary>Holds everything but the windows and the tray's background.</summary>
    readonly Element column = new()
    {
        Name = "Column",
        TakesPointer = false,
        Pin = Pin.Part(0.5f, 0, 0.5f, 1, new(Left: -Width / 2, Right: -Width / 2)),
    };
    /// <summary>
    /// Lies on Root and not in the column, because it spans the window's whole width; that also
    /// makes its size a measure of the window.
    /// </summary>
    readonly Element tray = new() { Name = "BottomPanel", Pin = Pin.BottomBand(0, 166) };

    public PortraitLayout(Panel panel) : base(panel)
    {
        panel.FitsReference = true;
        // Listens before the tray is added to Root, so that its first size is not missed.
        tray.Resized += (_, now) =>
        {
            // Widens the shown part of the picture with the window, so that the picture keeps its
            // 1080 units in the middle and is not stretched. At 1080 the part runs from 0 to 1; at
            // 1620 it runs from -0.25 to 1.25.
            tray.Style.Window = new Rect(0.5f - now.Width / Width / 2, 0, now.Width / Width, 1);
            Arrange();
        };
        // The column comes second, to lie above the tray's background.
        Root.Add(tray, column);
    }

    /// <summary>
    /// Three cards of 320 stand at 42, 380 and 718. The last ends at 1038, just where the right
    /// arrow begins, so a fourth has no room.
    /// </summary>
    public override int CardsOnPage => 3;

    void Arrange()
    {
        bool wide = CityCamera.IsWide;
        if (!arranged.Changes(wide)) return;
        foreach ((Element piece, Pin narrowPlace, Pin widePlace) in movable)
        {
            piece.Pin = wide ? widePlace : narrowPlace;
            // The pivots lie at the corner next to the board, so a larger piece grows away from
            // it: 352 units become 457.6, reaching from -96 out to -553.6. Null takes the scale
            // off again.
            piece.Style.Scale = wide ? new Vector2(WideScale) : null;
        }
    }

    void Add(Element piece, Pin narrow, Pin wide)
    {
        // A piece starts with its narrow pin, and Arrange skips its work while the shape stays the
        // same. Pieces must therefore be added before the first resize in a wide window, or they
        // keep the narrow place until the shape changes.
        movable.Add((piece, narrow, wide));
        piece.Pin = narrow;
        column.Add(piece);
    }

    /// <param name="down">From the window's top.</param>
    static Pin LeftOfBoard(float down, float width, float height) =>
        Pin.Spot(0, 1, width, height, LeftEnd, -down, pivot: Vector2.One);

    /// <param name="up">From the window's bottom.</param>
    static Pin RightOfBoard(float up, float width, float height) =>
        Pin.Spot(0, 0, width, height, RightStart, up, pivot: Vector2.Zero);

    public override GaugesUi Gauges()
    {
        // Places of these texts count from the corner of the frame that holds them, so they move
        // and scale along with it.
        CityText gold = new("GoldValue", TextSize.Gold, CityInk.Cream) { Pin = Pin.FromTop(157, 18, 159, 44) };
        CityText senate = new("Senate", TextSize.Senate, CityInk.UiInk) { Pin = Pin.FromTop(78, 9, 249, 55) };
        CityText wave = new("Wave", TextSize.Wave, CityInk.UiInk) { Pin = Pin.FromTop(47, 4, 250, 64) };
        CityText income = new("OfflineRate", TextSize.Income, incomeInk, Align.Left);
        CityText goldLabel = new("GoldLabel", TextSize.GoldLabel, CityInk.UiInk)
        {
            Pin = Pin.FromTop(70, 10, 78, 57),
            Words = () => ObrentLoc.T("ui.gold"),
        };
        CityArt treasury = new("GoldFrame", "A01_hud_gold") { Children = [goldLabel, gold] };
        CityArt health = new("SenateFrame", "A02_hud_senate") { Children = [senate] };
        CityArt era = new("WaveFrame", "A03_hud_wave") { Children = [wave] };
        // In a narrow window the three frames stand side by side with 8 between them: 8 to 360,
        // 368 to 712, 720 to 1072. In a wide one they are stacked, and each distance from the top
        // has to allow for the scale: the treasury starts at 24, is 136.5 high and ends at 160.5,
        // before the income at 169.
        Add(treasury, Pin.FromTop(8, 5, 352, 105), LeftOfBoard(24, 352, 105));
        Add(health, Pin.FromTop(720, 10, 352, 90), LeftOfBoard(232, 352, 90));
        Add(era, Pin.FromTop(368, 10, 344, 90), LeftOfBoard(372, 344, 90));
        // Not a child of the treasury's frame, so it needs both places itself: below the frame,
        // which ends at 110, or at 169 in the stack.
        Add(income, Pin.FromTop(24, 112, 336, 36), LeftOfBoard(169, 336, 36));
        // This layout draws no bar that grows with the gold, hence the null.
        return new GaugesUi(gold, null, senate, wave, income);
    }

    public override WavesUi Waves()
    {
        CityText direction = new("DirWarn", TextSize.Direction, CityInk.Cream) { Pin = Pin.FromTop(72, 0, 220, 66) };
        CityText call = new("Label", TextSize.StartWave, CityInk.UiInk) { Pin = Pin.FromTop(12, 8, 276, 80) };
        CityButton start = new("StartWave", call) { Style = { Sprite = ObrentSpriteMap.Ui("A11_button_primary") } };
        CityArt banner = new("DirectionFrame", "A05_direction_banner") { Children = [direction] };
        // Centred in the column, with 390 free at both sides, and 8 below the frames, which end at
        // 100.
        Add(banner, Pin.FromTop(390, 108, 300, 66), LeftOfBoard(512, 300, 66));
        // At 178 it stays clear of the tray, which ends at 166. In a wide window it reaches from
        // 190 to 314.8 when scaled, below the info surface at 336.
        Add(start, Pin.FromBottom(756, 178, 300, 96), RightOfBoard(190, 300, 96));
        return new WavesUi(direction, start);
    }

    public override TrayUi Tray()
    {
        // Same order as in the landscape layout, with the speed button last. Each picture leaves a
        // different space free, so each caption has its own box.
        CityButton[] four =
        [
            Tab(0, "A09_tab_defense", new Rect(58, 6, 208, 50)),
            Tab(1, "A09_tab_resource", new Rect(74, 5, 192, 50)),
            Tab(2, "A09_tab_civic", new Rect(72, 12, 172, 38)),
            Tab(3, "A09_tab_speed", new Rect(98, 8, 148, 44)),
        ];
        tabs.Add(four);
        CityButton previous = Arrow("BuildPrev", "‹", 0), next = Arrow("BuildNext", "›", 1038);
        cards.Add(previous, next);

        // Both pictures are looked up once here; the function below then just swaps them.
        Sprite build = ObrentSpriteMap.Ui("A06_bottom_tray_build"), manage = ObrentSpriteMap.Ui("A07_bottom_tray_manage");
        // The row of manage buttons joins the column here, though Selection fills it and hands it
        // over in its record.
        column.Add(tabs, cards, buttons);
        // True shows tabs and cards on the building tray; false hides them and puts the other
        // picture behind the manage buttons. Whether those buttons are shown is not decided here.
        return new TrayUi(four, previous, next, building =>
        {
            tabs.Shown = cards.Shown = building;
            tray.Style.Sprite = building ? build : manage;
        });
    }

    public override SelectionUi Selection()
    {
        // Info and advice get no pin here: ShowAdvice sets both, so it has to be called before
        // they are in place.
        CityText info = new("Info", new TextSize(24, 24, (18, 18), Lines: true), infoInk, Align.Left);
        CityText preview = new("Preview", new TextSize(22, 22, (15, 16), Lines: true), previewInk, Align.Left) { Pin = Lines(0, 2) };
        CityText advice = new("Advice", new TextSize(23, 24, (16, 16), Lines: true), previewInk, Align.Left);
        CityText goal = new("Goal", new TextSize(24, 26, (15, 15)), infoInk, Align.Left) { Pin = Lines(2, 1) };
        CityArt surface = new("InfoSurface", "A08_info_surface") { Children = [info, advice, preview, goal] };
        // Ends at 502 in a narrow window, well left of the start button at 756. In a wide one it
        // stands above that button instead.
        Add(surface, Pin.FromBottom(18, 174, 484, 120), RightOfBoard(336, 484, 120));

        // Buttons of 300 at 72, 390 and 708 leave 18 between them and 72 at both ends.
        CityButton improve = Manage("Manage1", "A11_button_primary", 72, TextSize.Manage);
        CityButton repair = Manage("Manage2", "A13_button_warning", 390, TextSize.Manage);
        CityButton recycle = Manage("Manage3", "A14_button_danger", 708, TextSize.Recycle);
        buttons.Add(improve, repair, recycle);
        return new SelectionUi(info, advice, ShowAdvice, preview, goal, buttons, improve, repair, recycle);

        void ShowAdvice(bool shown)
        {
            // Splits three lines between info and advice. Without advice the info has all three;
            // an info with a line break takes two and leaves one; an advice too long for one line
            // gets two; else both have one and a half, from 2 to 56 and from 50 to 104. Both texts
            // must be set before the call, since they are measured here.
            float lines = !shown ? 3 : info.Text.Contains('\n') ? 2 : advice.Breaks(InfoWidth) ? 1 : 1.5f;
            info.Pin = Lines(0, lines);
            advice.Pin = Lines(lines, 3 - lines);
            advice.Shown = shown;
        }

        // The surface has room for three. Lines are higher than their letters, so they may overlap a little.
        static Pin Lines(float above, float count) => Pin.FromTop(22, 2 + 32 * above, InfoWidth, 6 + 32 * count);
    }

    public override HarvestUi Harvest()
    {
        CityText title = new("Title", TextSize.HarvestTitle, CityInk.UiInk) { Pin = Pin.TopBand(20, 72) };
        CityText subtitle = new("Sub", TextSize.HarvestSub, CityInk.UiMuted) { Pin = Pin.TopBand(108, 40) };
        CityText city = new("City", TextSize.HarvestLine, CityInk.UiInk, Align.Left) { Pin = Pin.TopBand(158, 54, 60, 32) };
        CityText fields = new("Farm", TextSize.HarvestLine, CityInk.UiInk, Align.Left) { Pin = Pin.TopBand(216, 54, 60, 32) };
        // Counted from the card's bottom, unlike the rows above. In a card 516 high it lies from
        // 342 to 390, while the last row ends at 270.
        CityText total = new("Total", TextSize.HarvestTotal, CityInk.UiInk) { Pin = Pin.BottomBand(126, 48) };
        CityButton collect = Answer("Collect", 34, "harvest.collect", up: 78);
        // AddWindow takes the card, not the column, so Arrange never moves or scales it.
        Element window = AddWindow("HarvestPanel", 0.8f, new CityArt("Card", "A15_harvest_frame")
        {
            Pin = Pin.Spot(0.5f, 0.5f, 600, 516),
            Children = [title, subtitle, city, fields, total, collect],
        });
        return new HarvestUi(window, title, subtitle, city, fields, total, collect);
    }

    public override SegmentUi Segment()
    {
        CityText title = new("Title", TextSize.SegmentTitle, CityInk.TxtGold)
        {
            Pin = Pin.TopBand(18, 76, 66, 66),
        };
        // Wraps within insets that keep it below the title, which ends at 94, and above the
        // button.
        CityText detail = new("Detail", TextSize.SegmentDetail, new Color(0.18f, 0.13f, 0.22f))
        {
            Pin = Pin.Whole(new(50, 106, 50, 118)),
            Style = { Wrap = true },
        };
        CityButton next = Answer("Continue", 32, "seg.continue", up: 74);
        Element window = AddWindow("SegBanner", 0.72f, new CityArt("Card", "A16_segment_result_frame")
        {
            Pin = Pin.Spot(0.5f, 0.5f, 600, 414),
            Children = [title, detail, next],
        });
        return new SegmentUi(window, title, detail, next);
    }

    public override CardUi Card(int place, in CardFacts card)
    {
        (string art, Color ink) = card.Kind switch
        {
            BKind.Wall or BKind.Cannon => ("wall", CityInk.Cream),
            BKind.Arrow or BKind.Ballista => ("arrow", CityInk.Cream),
            BKind.Ice => ("ice", CityInk.Cream),
            BKind.Temple => ("civic", CityInk.Cream),
            _ => ("resource", CityInk.UiInk),
        };
        bool open = card.Locked == "";
        // An open card has one line for its name in larger letters. A locked one needs a second
        // line for the text in Locked, so its letters are smaller and line breaks are allowed.
        CityText name = new("Label", open ? new(20, 26, (15, 18)) : new(19, 24, (12, 14), Lines: true), ink)
        {
            // Fits between the icon, which ends at 70, and the price, which starts at 249: 84 and
            // 152 make 236.
            Pin = Pin.FromTop(84, 7, 152, open ? 82 : 76),
            Text = open ? card.Name : card.Name + "\n" + card.Locked,
        };
        CityButton built = new("Build_" + card.Kind, name)
        {
            Pin = Pin.FromBottom(42 + 338 * place, 0, 320, 96),
            Style = { Sprite = ObrentSpriteMap.Ui("A10_build_card_" + art) },
        };
        built.Add(Icon("BuildingIcon", ObrentSpriteMap.BuildingSprite(card.Kind), Pin.FromBottom(10, 18, 60, 60)));
        // Price and lock use the same end of the card, so it gets one or the other.
        if (open) built.Add(Price(card.Price));
        else built.Add(Icon("LockIcon", ObrentSpriteMap.Ui("A19_icon_lock"), Pin.FromBottom(270, 28, 40, 40)));
        cards.Add(built);
        // Unlike the landscape card, this one passes no method of its own for showing what can be
        // paid.
        return new CardUi(built);
    }

    /// <summary>
    /// The tab's picture stays the same; the colour of its caption alone tells which one is on.
    /// </summary>
    public override void PaintTab(CityButton tab, bool on) => tab.Caption.Style.TextColor = on ? CityInk.Cream : CityInk.UiInk;

    public override Element Coin() => Icon("Coin", ObrentSpriteMap.Ui("A18_icon_coin"), Pin.Spot(0, 1, 34, 34));

    static Element Row(string name) => new() { Name = name, TakesPointer = false, Pin = Pin.FromBottom(0, 4, 1080, 96) };

    static CityButton Tab(int i, string art, Rect caption) =>
        new("Tab_" + i, new CityText("Label", TextSize.Tab, CityInk.UiInk) { Pin = Boxes.Place(caption) })
        {
            // Four tabs of 270 fill the column's 1080 exactly.
            Pin = Pin.FromBottom(270 * i, 0, 270, 62),
            Style = { Sprite = ObrentSpriteMap.Ui(art) },
        };

    static CityButton Arrow(string name, string sign, float x) =>
        new(name, new CityText("Label", new TextSize(45, 45), CityInk.UiInk) { Pin = Pin.Whole(), Text = sign })
        {
            // As wide as the margin of 42 that the cards leave at each end of the row.
            Pin = Pin.FromBottom(x, 12, 42, 72),
        };

    static CityButton Manage(string name, string art, float x, TextSize size) =>
        new(name, new CityText("Label", size, CityInk.UiInk) { Pin = Pin.FromTop(12, 8, 276, 80) })
        {
            Pin = Pin.FromBottom(x, 0, 300, 96),
            Style = { Sprite = ObrentSpriteMap.Ui(art) },
        };

    /// <summary>The button of a window.</summary>
    static CityButton Answer(string name, float size, string key, float up)
    {
        // Words is asked for again when the language changes, so the key is kept in the function
        // and not turned into text here.
        CityText text = new("Label", new TextSize(size, size), CityInk.UiInk) { Pin = Pin.FromTop(0, 0, 300, 72) };
        text.Words = () => ObrentLoc.T(key);
        return new CityButton(name, text)
        {
            Pin = Pin.Spot(0.5f, 0, 300, 84, up: up),
            Style = { Sprite = ObrentSpriteMap.Ui("A11_button_primary"), Slice = 24 },
        };
    }

    /// <summary>The number alone: the coin is painted in the card.</summary>
    static CityText Price(int gold) => new("Cost", new TextSize(27, 27, (11, 17), 3), new Color(1, 0.84f, 0.32f))
    {
        // Ends at 310, 10 before the card's right edge.
        Pin = Pin.FromTop(249, 12, 61, 72),
        Text = $"{gold}",
    };

    /// <summary>
    /// Takes no pointer, so a press on an icon still reaches the card below it.
    /// </summary>
    static Element Icon(string name, Sprite picture, Pin place) =>
        new() { Name = name, TakesPointer = false, Pin = place, Style = { Sprite = picture, Fit = Fit.Inside } };
}

/// <summary>A painted piece of the HUD. Presses on it do not reach the board.</summary>
sealed class CityArt : Element
{
    /// <summary>
    /// Sets no pin, so whoever creates the piece has to place it.
    /// </summary>
    public CityArt(string name, string picture)
    {
        Name = name;
        Style.Sprite = ObrentSpriteMap.Ui(picture);
    }
}
