/*
 * Offers two perk buttons and a sell button for one tower, with a note that takes the perks' place
 * when there are none to list. Fill writes what depends on the tower: sale value, perks and note.
 * Follow only refreshes what is enabled, so it relies on an earlier Fill. Clicks go through
 * BattleOrders, which acts on the game's current selection and not on the tower last given to
 * Fill.
 */
namespace VessarkQV.Game;

/// <summary>What the player can do with the selected tower: teach it one of its perks, or sell it.</summary>
sealed class ActionColumn : Element
{
    public const float ActionColumnLeft = 660, ActionColumnWidth = 366;

    const float PerkRowTop = 14, SellButtonTop = 224, SellButtonHeight = 96;

    readonly QVGame game;
    readonly BattleOrders orders;
    readonly DenyToast toast;
    readonly Action learned;
    readonly PerkButton[] perks;
    readonly PlateButton sell;
    readonly FittedLabel sellLabel = new("SellLabel", 26, 16, Face.Heading, inset: 6) { Pin = Pin.FromTop(20, 3, 326, 80) };

    /// <summary>Stands where the perks would.</summary>
    readonly FittedLabel note = new("PerkNote", 24, 17, Face.Body, wrap: true, inset: 6)
    {
        Pin = Pin.FromTop(0, PerkRowTop, ActionColumnWidth, 194),
        Style =
        {
            Fill = Palette.ArtDisabled, BorderColor = Palette.Ink, Border = 6, Radius = 18,
        },
    };

    /// <summary>The tutorial allows perks for another tower only.</summary>
    bool perkCoachRefused;

    /// <param name="learned">The tower has a perk now.</param>
    public ActionColumn(QVGame game, DenyToast toast, QVCampaignMotionDriver motion, Action learned)
    {
        this.game = game;
        orders = new BattleOrders(game);
        this.toast = toast;
        this.learned = learned;
        Name = "ActionColumn";
        TakesPointer = false;
        SetClass("selected-column");
        perks = [new PerkButton(0, PerkRowTop, ActionColumnWidth, motion), new PerkButton(1, PerkRowTop, ActionColumnWidth, motion)];
        foreach (PerkButton perk in perks) perk.Clicked += () => OnPerkClicked(perk);
        sell = new PlateButton("Sell", QVInkChrome.Teal, motion)
        {
            Pin = Pin.FromTop(0, SellButtonTop, ActionColumnWidth, SellButtonHeight),
        };
        sell.SetClass("action-button");
        sell.Add(sellLabel);
        QVTypography.InkLetters(sellLabel, QVTypography.Size(26));
        sell.Clicked += () => orders.Sell();
        Children = [.. perks, note, sell];
    }

    public void Fill(QVSim sim, int tower)
    {
        sellLabel.Text = QVLoc.F("ui.sell", sim.SellValue(tower));
        QVTower standing = sim.Towers[tower];
        // A tower that already has a perk gets an empty list, which empties both buttons and
        // brings up the note below.
        QVTowerPerkDef[] known = standing.perk == null ? QVMeta.PerksOf(sim.Cfg, sim.Cfg.towers[standing.defIndex].id) : [];
        QVTowerPerkDef[] open = sim.PerkChoices(tower);
        // Kept in a field because a later click on a locked button needs it to choose the toast's
        // words.
        perkCoachRefused = game.CoachingRefusesUpgradeAt(standing.cellX, standing.cellY);
        for (int row = 0; row < perks.Length; row++)
        {
            // Rows beyond the list get null. With one known perk, row 0 offers it and row 1 offers
            // nothing.
            QVTowerPerkDef? perk = row < known.Length ? known[row] : null;
            // The battle's numbers hold a perk that the player has unlocked, with the price of this battle.
            QVTowerPerkDef? choice = Array.Find(open, choice => choice.id == perk?.id);
            // A known perk that is not among the open choices is still offered, from its general
            // definition, with the third argument false.
            perks[row].Offer(sim, choice ?? perk, choice != null, perkCoachRefused);
        }
        // An empty list has two causes: the tower has its perk, which the note names, or no perks
        // are listed for it, which reads as locked.
        note.Shown = known.Length == 0;
        if (standing.perk != null) note.Text = QVLoc.F("ui.perkFitted", QVLoc.TOr($"perk.name.{standing.perk.id}", standing.perk.id));
        else if (note.Shown) note.Text = QVLoc.T("ui.perkLocked");
    }

    /// <summary>Once a frame: what is allowed and what the gold is enough for.</summary>
    public void Follow(QVSim sim)
    {
        sell.Enabled = sim.IsAllowed(SimAction.Sell);
        foreach (PerkButton perk in perks) perk.Follow(sim);
    }

    void OnPerkClicked(PerkButton button)
    {
        // A button without a perk, or a click after the selection is gone, does nothing.
        if (!game.HasSelection || button.Perk is not { } perk) return;
        if (button.IsLocked)
        {
            button.Refuse();
            toast.Show(QVLoc.T(perkCoachRefused ? "tut.levyRightHouseOnly" : "ui.perkGoUnlock"), button.Bounds.Center);
            return;
        }
        // Teach returns false when the order fails, so the callback runs only once the tower has
        // the perk.
        if (orders.Teach(perk.id)) learned();
    }
}
