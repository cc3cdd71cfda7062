/*
 * Shows one tower's name, portrait and numbers, with a column beside them that holds either the
 * actions for a standing tower or the cost of a carried one. RefreshCarriedTower and
 * RefreshSelectedTower each record which case applies in carried, then share Describe for the
 * common part. Call one of them before Follow, which uses carried to choose the column to keep up
 * to date. Tick is separate and only moves the motion driver.
 */
namespace VessarkQV.Game;

/// <summary>One tower in detail: what it does, and what can be done with it, or what it costs.</summary>
sealed class TowerRow : Element
{
    const float SelectedCardTop = 92, SelectedCardHeight = 350;

    readonly FittedLabel name = new("SelectedName", 34, 24, Face.Heading, wrap: true, inset: 4)
    {
        Pin = Pin.FromTop(20, 28, 210, 64),
        Style = { TextColor = Palette.TxtInk },
    };
    readonly Picture portrait = new("SelectedPortrait", fit: Fit.Inside)
    {
        Pin = Pin.FromTop(42, 100, 200, 200),
        Style = { Fill = Palette.Teal, BorderColor = Palette.Ink, Border = 6, Radius = 100 },
    };
    readonly FittedLabel description = new("SelectedDescription", 25, 18, Face.Body, wrap: true, inset: 6)
    {
        Pin = Pin.FromTop(262, 28, 336, 84),
        Style = { TextAlign = Align.Left },
    };
    readonly FittedLabel damage = Line("SelectedDamage", 30, 22, top: 126, bold: true);
    readonly FittedLabel range = Line("SelectedRange", 27, 20, top: 188);
    readonly FittedLabel rate = Line("SelectedRate", 27, 20, top: 246);
    /// <summary>
    /// Shared with the action column, whose buttons move only as long as this row's Tick is called.
    /// </summary>
    readonly QVCampaignMotionDriver motion = new();
    readonly ActionColumn actions;
    readonly CostPlate cost;

    /// <summary>The tower that the player carries; null: the row shows one that stands.</summary>
    QVTowerDef? carried;

    /// <param name="learned">The selected tower has a perk now.</param>
    public TowerRow(QVGame game, DenyToast toast, Action learned)
    {
        Name = "TowerRow";
        TakesPointer = false;
        Shown = false;
        Pin = Pin.Whole();
        actions = new ActionColumn(game, toast, motion, learned);
        cost = new CostPlate(game);
        InkPanel identity = new("SelectedIdentity", Palette.Ivory)
        {
            TakesPointer = false,
            Pin = Pin.FromTop(38, SelectedCardTop, 1004, SelectedCardHeight),
            Children = [name, portrait, description, damage, range, rate],
        };
        identity.SetClass("selected-column");
        // Both columns take the same rectangle, which works because Describe shows exactly one of
        // them.
        Rect column = new(ActionColumn.ActionColumnLeft, SelectedCardTop, ActionColumn.ActionColumnWidth, SelectedCardHeight);
        actions.Pin = Pin.FromTop(column);
        cost.Pin = Pin.FromTop(column);
        Children = [identity, actions, cost];
    }

    /// <summary>
    /// The index counts the tower definitions in the configuration, not the towers on the board.
    /// </summary>
    public void RefreshCarriedTower(QVSim sim, int defIndex)
    {
        // Set before Describe, which reads it to choose the column.
        carried = sim.Cfg.towers[defIndex];
        Describe(TowerNumbers.Of(sim.Cfg, carried));
        cost.Follow(sim, carried);
    }

    /// <summary>
    /// Here the index counts the towers that stand in the simulation.
    /// </summary>
    public void RefreshSelectedTower(QVSim sim, int tower)
    {
        // Cleared before Describe, or the row would still show the cost plate of a tower carried
        // earlier.
        carried = null;
        TowerNumbers numbers = TowerNumbers.Of(sim, tower);
        Describe(numbers);
        // Must follow Describe, which sets the usual portrait. Where there is no doused picture
        // for this tower and perk, that usual one stays.
        if (sim.DousedByRain(numbers.Def))
            portrait.Sprite = QVSpriteMap.DousedBodySprite(numbers.Def.id, sim.Towers[tower].perk?.id) ?? portrait.Sprite;
        actions.Fill(sim, tower);
        // Brings the buttons in line with the gold at once, without waiting for the next frame's
        // Follow.
        actions.Follow(sim);
    }

    /// <summary>Released buttons move back, also while the row is hidden.</summary>
    public void Tick(float dt) => motion.Tick(dt);

    /// <summary>Once a frame while it is seen: what the gold is enough for.</summary>
    public void Follow(QVSim sim)
    {
        if (carried != null) cost.Follow(sim, carried);
        else actions.Follow(sim);
    }

    void Describe(TowerNumbers numbers)
    {
        string id = numbers.Def.id;
        name.Text = QVLoc.TOr($"tower.name.{id}", id);
        description.Text = QVLoc.TowerTrait(numbers.Def);
        damage.Text = numbers.DamageText;
        range.Text = numbers.RangeText;
        rate.Text = numbers.RateText;
        // Also replaces a doused portrait that an earlier tower may have left.
        portrait.Sprite = Art.Tower(id);
        actions.Shown = carried == null;
        cost.Shown = carried != null;
    }

    /// <summary>
    /// Starts at 262, as the description does, and so clears the portrait, which ends at 242.
    /// </summary>
    static FittedLabel Line(string name, int size, int least, float top, bool bold = false) => new(name, size, least, inset: 4)
    {
        Pin = Pin.FromTop(262, top, 336, 50),
        Style = { TextAlign = Align.Left, Bold = bold, TextColor = Palette.TxtInk },
    };
}
