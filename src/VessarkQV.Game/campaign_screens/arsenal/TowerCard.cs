/*
 * Shows one tower at a time. The constructor builds the elements once and registers the buttons
 * with HoldToBuy; Fill then puts a tower's texts, perks and lock state into them, and LayOut
 * places them within the card's rectangle. A locked tower shares the layout of an unlocked one:
 * its perk rows are filled with null, and the cover with button, hint and facts lies over them.
 * Fill also sets Tower, on which the purchase callbacks act. It reads the records afresh, so it
 * has to run again after they change.
 */
using static VessarkQV.Core.QVCampaignLayout;

namespace VessarkQV.Game;

/// <summary>The chosen tower: how it looks, what it does, what it could learn, or what it costs to have it at all.</summary>
sealed class TowerCard : Element
{
    /// <summary>
    /// LayOut addresses the rows by index and by their own DetailRow entries, so a change of this
    /// number has to be made there too.
    /// </summary>
    const int ArsenalPerkRows = 2;

    /// <summary>Space between words and the ink of a frame.</summary>
    const float TextMargin = 8;

    readonly CampaignRecords records;
    readonly ArsenalCoach coach;
    readonly QVInkFrame panel = new(Palette.Ivory, coloredBand: true) { Name = "ArsenalTextPanel" };
    readonly Element stage;
    readonly GrassField grass = new();
    readonly QVArsenalPortrait portrait = new();
    readonly Picture frame = new("ArsenalPortraitFrame", QVCampaignArt.Texture("arsenal_detail_frame"));
    readonly SizedLabel name = new("DetailName", 40, Face.Heading)
    {
        EnglishFill = 1.45f, LeastWidth = 0.6f, Style = { TextColor = Palette.TxtInk },
    };
    readonly SizedLabel trait = new("DetailTrait", 27, Face.Body)
    {
        LeastHeight = 0.7f, Style = { TextAlign = Align.UpperLeft, Wrap = true },
    };
    readonly PerkRow[] perks;

    // These lie over the perks of a locked tower.
    readonly Element cover = new() { Name = "ArsenalLockOverlay", Style = { Fill = new Color(0, 0, 0, 0.66f), Radius = 16 } };
    readonly Picture lockIcon = new("ArsenalLockIcon");
    readonly SizedLabel lockHint = new("ArsenalLockHint", 25) { LeastWidth = 0.6f, Style = { TextColor = Palette.Ivory } };

    /// <summary>What the locked tower would bring: its figures in a battle, its price there, and the slot that it takes.</summary>
    readonly SizedLabel facts = new("ArsenalLockFacts", 25, Face.Body)
    {
        LeastHeight = 0.7f, Style = { TextAlign = Align.Upper, TextColor = Palette.Ivory, Wrap = true },
    };

    public TowerCard(CampaignRecords records, ArsenalCoach coach, ArsenalOrders orders, HoldToBuy hold, QVCampaignMotionDriver motion)
    {
        this.records = records;
        this.coach = coach;
        Name = "ArsenalDetail";
        QVCampaignArt.Badge(lockIcon, "lock");
        stage = new Element { Name = "ArsenalPortraitStage", TakesPointer = false, Children = [grass, portrait, frame] };
        perks = [.. Enumerable.Range(0, ArsenalPerkRows).Select(row => new PerkRow(row, coach, motion))];
        Unlock = new InkButton("ArsenalUnlock", 34, Palette.Coral, motion);
        // The order matters: the cover comes after the perk rows that it hides and before the
        // button, icon and texts that lie on it.
        Children = [panel, stage, name, trait, .. perks.SelectMany(row => row.Parts), cover, Unlock, lockIcon, lockHint, facts];

        // The callbacks read Tower and PerkId when they are called, not now, so one registration
        // serves whichever tower Fill shows later.
        hold.Watch(Unlock, () => orders.OfferTower(Tower));
        foreach (PerkRow row in perks) hold.Watch(row.Button, () => orders.OfferPerk(Tower, row.PerkId));
    }

    public InkButton Unlock { get; }

    /// <summary>Id of the tower shown.</summary>
    public string Tower { get; private set; } = "";

    /// <summary>Null: no row offers it.</summary>
    public InkButton? PerkRowButton(string perk) => perk == "" ? null : Array.Find(perks, row => row.PerkId == perk)?.Button;

    public void Fill(QVTowerDef def)
    {
        Tower = def.id;
        QVMetaProgress meta = records.Meta;
        portrait.Bind(def);
        name.Text = QVLoc.TOr("tower.name." + Tower, Tower);
        trait.Text = QVLoc.TowerTrait(def);

        bool unlocked = meta.IsTowerUnlocked(QVConfig.Data, Tower);
        // A locked tower counts as having no perks, so its rows get null. An unlocked one with a
        // single perk fills row 0 and leaves null to row 1; perks beyond the last row are not
        // shown.
        QVTowerPerkDef[] known = unlocked ? QVMeta.PerksOf(QVConfig.Data, Tower) : [];
        for (int row = 0; row < perks.Length; row++) perks[row].Fill(meta, Tower, row < known.Length ? known[row] : null);

        cover.Shown = Unlock.Shown = lockIcon.Shown = lockHint.Shown = facts.Shown = !unlocked;
        // The price comes from the tower's entry in the configuration, so without one the method
        // ends here, as it does for an unlocked tower.
        if (unlocked || QVMeta.MetaOf(QVConfig.Data, Tower) is not { } entry) return;
        bool allowed = coach.CoachAllowsTower(Tower);
        Unlock.Caption.Text = QVLoc.F("arsenal.unlock", entry.unlockCost);
        // Both have to hold: the coach permits this tower, and the experience covers the cost,
        // where an equal sum is enough. The hint below speaks only of the coach's objection, not
        // of missing experience.
        Unlock.SetPurchasable(allowed && meta.XpAvailable >= entry.unlockCost);
        lockHint.Text = allowed ? QVLoc.T("arsenal.holdToBuy") : coach.CoachHoldToast;
        facts.Text = Describe(def);
    }

    string Describe(QVTowerDef def)
    {
        TowerNumbers numbers = TowerNumbers.Of(QVConfig.Data, def);
        string slot = QVLoc.T(records.Meta.HasFreeSlot(QVConfig.Data) ? "arsenal.takesSlot" : "arsenal.lacksSlot");
        return $"{numbers.DamageText} · {numbers.RangeText}\n{numbers.RateText}\n{QVLoc.F("arsenal.battlePrice", def.cost)}\n{slot}";
    }

    /// <returns>Where its picture begins, from the card's top: the list of towers lies level with that.</returns>
    public float LayOut(Rect place)
    {
        Pin = Pin.FromTop(place);
        bool english = QVLoc.Lang == QVLoc.En;
        float width = place.Width, height = place.Height, inner = width - 104;
        // The picture takes half the width up to a height of 900 and 0.8 of it from 1600 on. At
        // 1250 the share is 0.65, which English cuts to 0.39.
        float portraitWidth = (0.5f + 0.3f * Math.Clamp((height - 900) / 700, 0, 1)) * width * (english ? 0.6f : 1);
        float portraitHeight = portraitWidth / 1.0103449f;
        Stack rows = Detail(height, portraitHeight);
        float d = Squeeze(height * AuthoredHeight / AuthoredDetailHeight);

        // The picture is centred in its row, but the panel is placed from the row's top. When the
        // row is just as high as the picture, the two overlap by 14.
        float top = rows.Top(0), stageTop = top + (rows.Height(0) - portraitHeight) / 2, panelTop = top + portraitHeight - 14;
        panel.Pin = Pin.FromTop(6, panelTop, width - 12, height - panelTop);
        // Counted from the panel's top, not the card's: uses in the card's coordinates below add
        // panelTop again.
        float divider = rows.Top((int)DetailRow.Perk0) - panelTop - 28;
        panel.SetDivider(divider);
        stage.Pin = Pin.FromTop((width - portraitWidth) / 2, stageTop, portraitWidth, portraitHeight);
        grass.Pin = Pin.FromTop(0.17f * portraitWidth, 0.33f * portraitHeight, 0.66f * portraitWidth, 0.61f * portraitHeight);
        portrait.Pin = Pin.FromTop(0.29f * portraitWidth, 0.42f * portraitHeight, 0.42f * portraitWidth, 0.42f * portraitHeight);
        frame.Pin = Pin.FromTop(0, 0, portraitWidth, portraitHeight);

        // The shift moves a line down without shortening it, which is why the trait's height is
        // worked out anew below, to end above the divider's band.
        Rect Line(DetailRow row, float below = 0) => new(52, rows.Top((int)row) + below, inner, rows.Height((int)row));
        name.Pin = Pin.FromTop(Line(DetailRow.Name, below: 16));
        name.Squeeze(d, least: 26);
        Rect words = Line(DetailRow.Trait, below: 16);
        trait.Pin = Pin.FromTop(words with { Height = panelTop + divider - QVInkFrame.BandWidth / 2 - TextMargin - words.Y });
        // At d = 0.6 English would get 15 and is held at 17; the other languages would get 16.2
        // and are held at 18.
        trait.SetSize(Math.Max((english ? 25 : 27) * d, english ? 17 : 18));
        perks[0].LayOut(Line(DetailRow.Perk0), Line(DetailRow.Perk0Effect), d);
        perks[1].LayOut(Line(DetailRow.Perk1), Line(DetailRow.Perk1Effect), d);

        float middle = panelTop + (height - panelTop) / 2;
        // The cover begins below the divider: what the tower does can still be read.
        const float Edge = QVInkFrame.BandWidth + QVInkFrame.OuterInset;
        float coverTop = panelTop + divider + QVInkFrame.BandWidth / 2;
        cover.Pin = Pin.FromTop(6 + Edge, coverTop, width - 2 * (6 + Edge), height - Edge - QVInkFrame.ShadowDepth - coverTop);
        Unlock.Pin = Pin.FromTop(52, middle - 40, inner, 100);
        Unlock.Caption.Squeeze(d, least: 22);
        lockIcon.Pin = Pin.FromTop((width - 86) / 2, middle - 146, 86, 86);
        lockHint.Pin = Pin.FromTop(52, middle + 76, inner, english ? 54 : 42);
        // Reckons with the taller English hint in each language, so the facts begin 138 below the
        // middle whenever TextMargin is 8.
        float factsTop = middle + 76 + 54 + TextMargin;
        // Reads the cover's Box, so the cover has to be given its Pin first, as above.
        facts.Pin = Pin.FromTop(52, factsTop, inner, cover.Box.Bottom - TextMargin - factsTop);
        facts.Squeeze(d, least: 18);
        // The added share is small: 4 units for a picture 290 high.
        return stageTop + portraitHeight / 72.5f;
    }

    public void Tick(float dt) => portrait.Tick(dt);
}
