using static VessarkQV.Core.QVCampaignLayout;

namespace VessarkQV.Game;

/// <summary>
/// All towers: what they do, what they could learn, which of them march. The page lies over the preparation. A change in one of its parts
/// refreshes all of them.
/// </summary>
sealed class ArsenalPage : Page
{
    const int DeveloperXp = 1000;

    readonly CampaignRecords records;
    readonly Toast toast;
    readonly ArsenalBackdrop backdrop = new();
    readonly XpReadout purse;
    readonly SizedLabel hint = new("ArsenalHint", 24)
    {
        LeastWidth = 0.6f, Style = { TextAlign = Align.Left, TextColor = new Color(0.72f, 0.76f, 0.84f) },
    };
    readonly ArsenalCoach coach;
    readonly ArsenalOrders orders;
    readonly TowerGrid grid;
    readonly TowerCard card;
    readonly LoadoutRack rack;
    readonly HoldToBuy hold;
    readonly LoadoutDrag drag;
    readonly CarryFlights flights;
    readonly ArsenalHand hand;

    /// <summary>This press has just selected the tower: its click must not pack it too.</summary>
    bool pressPickedTile;

    public readonly BackButton Close;

    /// <param name="root">Holds all pages, and what flies over them.</param>
    public ArsenalPage(CampaignRecords records, QVCampaignMotionDriver motion, Toast toast, Element root) : base("ArsenalScreen")
    {
        this.records = records;
        this.toast = toast;
        Close = new BackButton("ArsenalClose", motion);
        purse = new XpReadout("ArsenalXp", records);
        coach = new ArsenalCoach(records);
        orders = new ArsenalOrders(records, coach, toast);
        hold = new HoldToBuy(root, purse, toast);
        grid = new TowerGrid(motion);
        card = new TowerCard(records, coach, orders, hold, motion);
        rack = new LoadoutRack(records, motion);
        drag = new LoadoutDrag(this, root, rack, grid);
        flights = new CarryFlights(root, records, rack, motion);
        hand = new ArsenalHand(records, coach, grid, card, rack);
        Children = [Close, purse, hint, grid, card, rack, hand.Hand];
        AddBehind(backdrop);
        Connect();
    }

    public Button March => rack.March;

    /// <summary>Id of the selected tower; empty: none yet.</summary>
    public string Pick { get; private set; } = "";

    public override IEnumerable<Element> Rows => [Close, hint, grid, card, rack];

    /// <summary>Called when another level is prepared: nothing is selected or held any more.</summary>
    public void Reset()
    {
        LetGo();
        Pick = "";
        purse.Aim(atOnce: true);
    }

    /// <summary>Called before the page opens: a tower is selected from the start.</summary>
    public void PickSomething()
    {
        grid.RebuildArsenalTiles();
        // Where tapping a tile is the lesson, that is left to the player.
        if (coach.Lesson is { BlocksMarch: true, Step: not (QVPrepTutorialStep.SelectCatapult or QVPrepTutorialStep.SelectHouse) } lesson
            && QVMeta.TowerIndexOf(QVConfig.Data, lesson.FocusTowerId) >= 0) Pick = lesson.FocusTowerId;
        for (int slot = 0; slot < QVMeta.SlotCount && Pick == ""; slot++) Pick = records.Meta.CarriedAt(slot);
        if (Pick == "" && QVConfig.Data.towers is [var first, ..]) Pick = first.id;
    }

    /// <summary>False: the page is not open.</summary>
    public bool TryDebugGrantXp()
    {
        if (!Shown || !records.Meta.AddXp(DeveloperXp)) return false;
        records.TellMetaChanged();
        toast.Show(QVLoc.F("debug.xpGranted", DeveloperXp));
        Refresh();
        return true;
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        flights.Tick(dt);
        if (!Shown) LetGo();
        hold.Tick(dt);
        if (!Shown) return;
        backdrop.Tick(Clock.Drift);
        purse.Tick(dt);
        card.Tick(dt);
        hand.Tick(dt);
    }

    protected override void Fill()
    {
        if (coach.Sync(Pick))
        {
            records.TellMetaChanged();
            purse.Aim(atOnce: true);
        }
        purse.Aim();
        hint.Shown = coach.HintId != null;
        if (coach.HintId is { } id) hint.Text = QVLoc.T(id);
        grid.Fill(records.Meta, Pick);
        rack.Fill();
        QVTowerDef? def = Array.Find(QVConfig.Data.towers, def => def.id == Pick);
        card.Shown = def != null;
        if (def != null) card.Fill(def);
        hand.RefreshArsenalArrow();
        rack.SetOpen(!coach.BlocksMarch);
    }

    protected override void LayOut()
    {
        Stack rows = Arsenal(PanelHeight);
        Close.LayOutTopChrome(Squeeze);
        purse.LayOutTopChrome(Squeeze);
        hint.Pin = Pin.FromTop(60, rows.Top((int)ArsenalRow.Hint), 980, rows.Height((int)ArsenalRow.Hint));
        hint.Squeeze(Squeeze, least: 16);
        float top = rows.Top((int)ArsenalRow.Body), height = rows.Height((int)ArsenalRow.Body);
        float level = card.LayOut(new Rect(530, top, ArsenalDetailWidth, height));
        grid.LayOut(new Rect(ArsenalSideMargin, top + level, ArsenalGridWidth, height - level));
        rack.LayOut(PanelHeight);
    }

    /// <summary>Ends a purchase or a drag: another finger may have closed the page meanwhile.</summary>
    void LetGo()
    {
        hold.Cancel();
        drag.CancelDrag();
    }

    void Connect()
    {
        grid.Pressed += OnArsenalTilePointerDown;
        grid.Tapped += SelectArsenalTower;
        foreach (SlotChip chip in rack.Chips)
        {
            chip.OnWayDown(Pointing.Down, e => OnRackPointerDown(chip, e));
            chip.Clicked += () => OnRackTapped(chip);
            hold.Watch(chip, () => orders.OfferSlot(chip.Index), chip.SetProgress);
        }
        drag.Began += hold.Cancel;
        drag.Dropped += DropDrag;
        orders.Settled += Refresh;
        orders.Packed += tower => flights.PlayCarried(tower, grid.TileOf(tower)?.Icon);
    }

    /// <summary>The first press selects a tower.</summary>
    void OnArsenalTilePointerDown(TowerTile tile, PointerEvent e)
    {
        if (records.Meta.IsTowerUnlocked(QVConfig.Data, tile.Tower)) drag.BeginDragCandidate(tile.Tower, fromRack: false, e);
        pressPickedTile = tile.Tower != Pick;
        if (!pressPickedTile) return;
        Pick = tile.Tower;
        Refresh();
    }

    /// <summary>The second one packs it.</summary>
    void SelectArsenalTower(TowerTile tile)
    {
        if (!pressPickedTile) orders.Pack(tile.Tower);
        pressPickedTile = false;
    }

    void OnRackPointerDown(SlotChip chip, PointerEvent e)
    {
        if (!records.Meta.IsSlotUnlocked(QVConfig.Data, chip.Index)) chip.ShakeLock();
        else if (records.Meta.CarriedAt(chip.Index) is { Length: > 0 } tower) drag.BeginDragCandidate(tower, fromRack: true, e);
    }

    void OnRackTapped(SlotChip chip)
    {
        if (records.Meta.CarriedAt(chip.Index) is not { Length: > 0 } tower) return;
        Rect from = chip.Landing;
        orders.TakeOut(chip.Index);
        flights.PlayDropped(tower, from);
    }

    void DropDrag(string tower, int slot, bool fromRack)
    {
        bool wasCarried = records.Meta.IsCarried(tower);
        if (!orders.DropDrag(tower, slot, fromRack)) return;
        Pick = tower;
        Refresh();
        if (!wasCarried) flights.PlayCarried(tower, from: null);
    }
}
