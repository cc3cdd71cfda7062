/*
 * Builds the landscape HUD from the boxes of ObrentLayoutB, looked up by slot key or component id.
 * The constructor draws scenery and the bottom panel first; ObrentUI then calls Gauges, Waves,
 * Tray, Selection, Harvest and Segment in turn, and what is added later lies on top. These methods
 * create elements, put them on the canvas and return them in a record, through which the HUD's
 * other classes fill and switch them. Where the kit lacks a picture, a grey box takes its place.
 */
namespace VessarkObrent.Game;

/// <summary>
/// Everything lies where the layout's file says, in plain greys. Treasury, senate, speed and some cards take the kit's pictures when it is
/// there.
/// </summary>
sealed class LandscapeLayout : CityLayout
{
    static readonly Color goldFill = new(0.5f, 0.77f, 0.79f);

    /// <summary>
    /// As these cover the whole canvas, their children can be placed in canvas coordinates just
    /// like those of Root. Tray puts the first two on Root and switches them; Selection adds the
    /// third and hands it over in its record.
    /// </summary>
    readonly Element tabs = Sheet("TabRowB"), cards = Sheet("BuildGridB"), buttons = Sheet("ManageRowB");

    public LandscapeLayout(Panel panel) : base(panel)
    {
        // It fits the width, as its board does.
        panel.Reference = new Vector2(ObrentLayoutB.RefW, ObrentLayoutB.RefH);
        // Has to come first: scenery added later would cover the HUD's own parts.
        LandscapeScenery.Draw(Root);
        // Below everything else that is pressed: cards and buttons may lie on it.
        Root.Add(new GreyBox("BottomPanelB", Slot("buildBar"), ObrentLayoutB.Structure));
    }

    /// <summary>
    /// Also the limit for the place given to Card, which indexes the same list.
    /// </summary>
    public override int CardsOnPage => ObrentLayoutB.CardSlots.Count;

    public override GaugesUi Gauges()
    {
        ObrentLayoutBComponent treasury = Slot("treasury");
        bool framed = KitArt.Kit("hud-gold-frame") != null;
        // Stays null without the frame, and also when the layout has no channel for the bar, so
        // whoever takes the record must allow for a missing fill.
        Element? fill = framed ? DrawTreasury(treasury) : null;
        if (!framed) Root.Add(new GreyBox("TreasuryB", treasury, ObrentLayoutB.Structure));

        // On a plain treasury the upper 55% is split into 30% for the label and 70% for the
        // number; the income has the 45% below.
        CityText label = Add("GoldLabel", TextSize.GoldLabel, ObrentLayoutB.Ink, Align.Left, new(0, 0, 0.3f, 0.55f), "gold");
        label.Words = () => ObrentLoc.T("ui.gold");
        CityText gold = Add("GoldValue", TextSize.Gold, ObrentLayoutB.Ink, Align.Right, new(0.3f, 0, 0.7f, 0.55f), "cap");
        CityText income = Add("OfflineRate", TextSize.Income, ObrentLayoutB.TagInk, Align.Right, new(0, 0.55f, 1, 0.45f), "rate");
        CityText senate = AddSenate(Slot("senateHp"));
        CityText wave = AddText("Wave", TextSize.Wave, ObrentLayoutB.Ink, Align.Right, Slot("waveEra").Face);
        return new GaugesUi(gold, fill, senate, wave, income);

        // The kit's frame has a place for each of them.
        CityText Add(string name, TextSize size, Color ink, Align align, Rect share, string kitPlace)
        {
            // The share of the face is both the plain place and the fallback. With the frame,
            // "cap" looks for the component "treasury-cap-text-slot"; if there is none, the text
            // keeps its share but is still centred.
            Rect plain = Boxes.Carve(treasury.Face, share.X, share.Y, share.Width, share.Height);
            if (!framed) return AddText(name, size, ink, align, plain);
            return AddText(name, size, ink, Align.Middle, ObrentLayoutB.Comp($"treasury-{kitPlace}-text-slot")?.Box ?? plain);
        }
    }

    public override WavesUi Waves()
    {
        ObrentLayoutBComponent banner = Slot("directionBanner");
        Root.Add(new GreyBox("DirectionB", banner, ObrentLayoutB.Structure));
        CityText direction = AddText("DirWarn", TextSize.Direction, ObrentLayoutB.Ink, Align.Middle, banner.Face);
        CityButton start = Press("StartWaveB", "startWave", TextSize.StartWave);
        // Press builds a button without adding it to anything, so each caller has to do that.
        Root.Add(start);
        return new WavesUi(direction, start);
    }

    public override TrayUi Tray()
    {
        // The order counts: the index gives the button its name, the fourth is painted as the
        // speed chip below, and TrayUi gets the array in this order.
        string[] slots = ["tabDefense", "tabResource", "tabCivic", "speedChip"];
        CityButton[] four = [.. slots.Select((slot, i) => Press("TabB_" + i, slot, TextSize.Tab, outlined: !KitArt.KitArtActive))];
        tabs.Add(four);
        if (KitArt.KitArtActive) PaintSpeed(four[3], Slot("speedChip").Box);

        // The one box round all card slots. Aggregate has no seed here, so an empty list of slots
        // would throw.
        Rect all = ObrentLayoutB.CardSlots.Select(card => card.Box).Aggregate(Rect.Around);
        // Arrows are 5% of the cards' width, but at least 22, and stand 4 away from them. If the
        // cards reach from 400 to 1400, an arrow is 50 wide: the left one spans 346 to 396, the
        // right one starts at 1404.
        float width = Math.Max(all.Width * 0.05f, 22);
        CityButton previous = Arrow("BuildPrev", "‹", all with { X = all.X - width - 4, Width = width });
        CityButton next = Arrow("BuildNext", "›", all with { X = all.Right + 4, Width = width });
        cards.Add(previous, next);
        Root.Add(tabs, cards);
        // Tabs and cards come and go together; the sheet with the manage buttons is not touched
        // here.
        return new TrayUi(four, previous, next, building => tabs.Shown = cards.Shown = building);
    }

    public override SelectionUi Selection()
    {
        ObrentLayoutBComponent surface = Slot("infoSurface");
        // These texts become children of the surface, so PlaceIn is given its box to count from,
        // where Place would count from the canvas. Until told otherwise a text has the full
        // height, with 2% free at each side.
        CityText Text(string name, float size, Color ink) => new(name, new TextSize(size, size, (13, 13), Lines: true), ink, Align.Left)
        {
            Pin = Boxes.PlaceIn(Boxes.Carve(surface.Face, 0.02f, 0, 0.96f, 1), surface.Box),
        };
        CityText info = Text("Info", 20, ObrentLayoutB.Ink), preview = Text("Preview", 17, ObrentLayoutB.TagInk);
        CityText advice = Text("Advice", 17, ObrentLayoutB.TagInk), goal = Text("Goal", 17, ObrentLayoutB.TagInk);
        // Preview shares the upper half with a shortened info, and goal shares the lower half with
        // the advice. Of these four, this method shows or hides only the advice.
        preview.Pin = Half(0);
        advice.Pin = goal.Pin = Half(0.5f);
        Root.Add(new GreyBox("InfoSurfaceB", surface, ObrentLayoutB.Reading) { Children = [info, advice, preview, goal] });

        CityButton improve = Press("Manage1", "manage1", TextSize.Manage);
        CityButton repair = Press("Manage2", "manage2", TextSize.Manage);
        CityButton recycle = Press("Manage3", "manage3", TextSize.Recycle);
        buttons.Add(improve, repair, recycle);
        Root.Add(buttons);
        return new SelectionUi(info, advice, ShowAdvice, preview, goal, buttons, improve, repair, recycle);

        // Makes room before the advice is seen: the info shrinks to the upper half, and gets the
        // whole face back when the advice goes.
        void ShowAdvice(bool shown)
        {
            advice.Shown = shown;
            info.Pin = shown ? Half(0) : Boxes.PlaceIn(Boxes.Carve(surface.Face, 0.02f, 0, 0.96f, 1), surface.Box);
        }

        Pin Half(float down) => Boxes.PlaceIn(Boxes.Carve(surface.Face, 0.02f, down, 0.96f, 0.5f), surface.Box);
    }

    public override HarvestUi Harvest()
    {
        ObrentLayoutBComponent place = Slot("harvestModal");
        // Shares are counted down from the card's top, and the rows must not run into each other:
        // the title takes 4% to 19%, the subtitle 20% to 29%, then come 31% to 42%, 43% to 54%,
        // 57% to 70%, and the button from 74% to 90%.
        CityText title = new("Title", TextSize.HarvestTitle, ObrentLayoutB.Ink) { Pin = Share(0, 0.04f, 1, 0.15f) };
        CityText subtitle = new("Sub", TextSize.HarvestSub, ObrentLayoutB.TagInk) { Pin = Share(0, 0.2f, 1, 0.09f) };
        CityText city = new("City", TextSize.HarvestLine, ObrentLayoutB.Ink, Align.Left) { Pin = Share(0.1f, 0.31f, 0.85f, 0.11f) };
        CityText fields = new("Farm", TextSize.HarvestLine, ObrentLayoutB.Ink, Align.Left) { Pin = Share(0.1f, 0.43f, 0.85f, 0.11f) };
        CityText total = new("Total", TextSize.HarvestTotal, ObrentLayoutB.Ink) { Pin = Share(0, 0.57f, 1, 0.13f) };
        CityButton collect = Answer("Collect", "harvest.collect", 28, place, Share(0.28f, 0.74f, 0.44f, 0.16f));
        GreyBox card = new("Card", place, ObrentLayoutB.Reading) { Children = [title, subtitle, city, fields, total, collect] };
        return new HarvestUi(AddWindow("HarvestPanel", 0.8f, card), title, subtitle, city, fields, total, collect);
    }

    public override SegmentUi Segment()
    {
        ObrentLayoutBComponent place = Slot("segmentModal");
        CityText title = new("Title", TextSize.SegmentTitle, ObrentLayoutB.Ink)
        {
            Pin = Share(0.05f, 0.05f, 0.9f, 0.16f),
        };
        CityText detail = new("Detail", TextSize.SegmentDetail, ObrentLayoutB.Ink)
        {
            Pin = Share(0.08f, 0.25f, 0.84f, 0.38f),
            Style = { Wrap = true },
        };
        // Centred, as 28% stays free at both sides of its 44%. It starts at 70%, below the detail,
        // which wraps and ends at 63%.
        CityButton next = Answer("Continue", "seg.continue", 26, place, Share(0.28f, 0.7f, 0.44f, 0.17f));
        GreyBox card = new("Card", place, ObrentLayoutB.Reading) { Children = [title, detail, next] };
        return new SegmentUi(AddWindow("SegBanner", 0.72f, card), title, detail, next);
    }

    /// <summary>
    /// The place must be a valid index into CardSlots. The button goes on the cards' sheet and so
    /// hides with it; the card's own ShowAffordable is passed on, because only the card knows
    /// whether it has a mask or a fill to change.
    /// </summary>
    public override CardUi Card(int place, in CardFacts card)
    {
        LandscapeCard built = new(ObrentLayoutB.CardSlots[place], card);
        cards.Add(built.Button);
        return new CardUi(built.Button, built.ShowAffordable);
    }

    /// <summary>With the kit, its pictures show through the tabs.</summary>
    public override void PaintTab(CityButton tab, bool on)
    {
        // With the kit, Press was told to leave the tabs without a fill, and one set here would
        // cover the pictures below.
        if (!KitArt.KitArtActive) tab.Style.Fill = on ? ObrentLayoutB.ActionActive : ObrentLayoutB.Action;
    }

    /// <summary>
    /// A new element for each call, not yet on any parent; ObrentUI hands this method to
    /// CoinFlights.
    /// </summary>
    public override Element Coin() => new()
    {
        Name = "Coin",
        TakesPointer = false,
        Pin = Pin.Spot(0, 1, 34, 34),
        Style = { Sprite = Shapes.Circle, SpriteTint = ObrentLayoutB.TagInk },
    };

    /// <summary>Loading has made sure that there is one for every key.</summary>
    static ObrentLayoutBComponent Slot(string key) => ObrentLayoutB.Slot(key)!;

    /// <summary>Over the whole canvas, for what is shown and hidden together.</summary>
    static Element Sheet(string name) => new() { Name = name, TakesPointer = false, Pin = Pin.Whole() };

    /// <summary>A part of the parent, from its top left.</summary>
    static Pin Share(float x, float y, float width, float height) => Pin.Part(x, 1 - y - height, x + width, 1 - y);

    /// <summary>
    /// Takes a place on the canvas and adds the text to Root at once, so the box that it stands on
    /// must have been added before.
    /// </summary>
    CityText AddText(string name, TextSize size, Color ink, Align align, Rect place)
    {
        CityText text = new(name, size, ink, align) { Pin = Boxes.Place(place) };
        Root.Add(text);
        return text;
    }

    /// <returns>The bar that grows with the gold, behind the frame.</returns>
    Element? DrawTreasury(ObrentLayoutBComponent treasury)
    {
        Element? fill = null;
        if (ObrentLayoutB.Comp("treasury-channel") is { } channel)
        {
            fill = new Element { Name = "TreasuryFill", TakesPointer = false, Pin = Boxes.Place(channel.Face) };
            fill.Style.Fill = goldFill;
            Root.Add(fill);
        }
        // The best known place wins: the left arch, else the box round all treasury components,
        // else the slot itself. The frame is drawn after the fill to lie over it.
        Rect zone = ObrentLayoutB.Comp("treasury-arch-left")?.Box ?? ObrentLayoutB.UnionRect("treasury-") ?? treasury.Box;
        KitArt.KitNatural(Root, "TreasuryB", zone, "hud-gold-frame", 0, 1);
        return fill;
    }

    CityText AddSenate(ObrentLayoutBComponent senate)
    {
        // Three cases: no picture gives a grey box with dark text; a picture and a known sun disk
        // hang the frame on that disk; a picture alone fills the box round the senate's
        // components, or the slot.
        if (KitArt.Kit("hud-senate-frame") == null)
        {
            Root.Add(new GreyBox("SenateB", senate, ObrentLayoutB.Structure));
            return AddText("Senate", TextSize.Senate, CityInk.UiInk, Align.Middle, senate.Face);
        }
        // The sun at the frame's top belongs on its disk.
        if (ObrentLayoutB.Comp("senate-sun-disk") is { } disk) KitArt.KitNatural(Root, "SenateB", disk.Box, "hud-senate-frame", 0.5f, 0);
        else KitArt.KitImage(Root, "SenateB", ObrentLayoutB.UnionRect("senate-") ?? senate.Box, "hud-senate-frame");
        // The ribbon's face if the layout names one, else that of the slot.
        return AddText("Senate", TextSize.Senate, Color.White, Align.Middle, (ObrentLayoutB.Comp("senate-ribbon") ?? senate).Face);
    }

    /// <summary>The chip leaves room for its text in the middle.</summary>
    static void PaintSpeed(CityButton speed, Rect place)
    {
        speed.Caption.Pin = Share(0.2f, 0.16f, 0.56f, 0.68f);
        // The chip is a child of the button, so its box starts at 0, 0 and not at the slot's place
        // on the canvas. Without a chip the caption still keeps its narrower place.
        if (KitArt.KitNatural(speed, "KitChip", place with { X = 0, Y = 0 }, "speed-chip", 0.5f, 0.5f) is not { } chip) return;
        speed.AddBehind(chip);
        speed.TintTarget = chip;
    }

    static CityButton Press(string name, string slot, TextSize size, bool outlined = true)
    {
        ObrentLayoutBComponent place = Slot(slot);
        CityText text = new("Label", size, ObrentLayoutB.Ink) { Pin = Pin.Whole() };
        CityButton button = new(name, text) { Pin = Boxes.Place(place.Box) };
        // Leaves the button bare, with neither fill nor line, for pictures that already lie
        // beneath it.
        if (!outlined) return button;
        button.Style.Fill = ObrentLayoutB.Action;
        Boxes.AddOutline(button, place.strokePx);
        return button;
    }

    static CityButton Arrow(string name, string sign, Rect place) =>
        new(name, new CityText("Label", new TextSize(38, 38), ObrentLayoutB.Ink) { Pin = Pin.Whole(), Text = sign })
        {
            Pin = Boxes.Place(place),
        };

    /// <summary>The button of a window.</summary>
    static CityButton Answer(string name, string key, float size, ObrentLayoutBComponent window, Pin place)
    {
        // Words is a function, not a fixed text, so that the label can be asked for again when
        // ObrentUI rewords the panel in another language.
        CityText text = new("Label", new TextSize(size, size), ObrentLayoutB.Ink) { Pin = Pin.Whole(), Words = () => ObrentLoc.T(key) };
        CityButton button = new(name, text) { Pin = place, Style = { Fill = ObrentLayoutB.Action } };
        // The button has no component of its own in the layout, so it borrows the line width of
        // its window.
        Boxes.AddOutline(button, window.strokePx);
        return button;
    }
}
