namespace VessarkObrent.Game;

/// <summary>
/// What is known of the chosen cell, and what can be done for the building there. With nothing chosen, what the next wave brings.
/// </summary>
sealed class SelectionPanel
{
    /// <summary>What a button does, and the gold that this takes or brings.</summary>
    readonly record struct Offer(string Key, int? Price = null);

    /// <summary>All that texts and buttons of a building depend on.</summary>
    /// <param name="HalfHp">Hit points are written rounded or cut off: both change at halves.</param>
    /// <param name="Bonuses">What its neighbours do for a tower, while they stand.</param>
    /// <param name="Stages">How many the city has held: what the senate's next level brings depends on it.</param>
    readonly record struct Facts(
        Building2 Building, int HalfHp, (double Speed, double Damage) Bonuses, Offer? Offer, bool Affordable, bool Repairing,
        int RepairPrice, bool HasGold, int Refund, int Stages, bool SenateDown);

    readonly ObrentGame game;
    readonly SelectionUi ui;
    readonly BuildTray tray;
    readonly CityOrders orders;
    readonly Refusals refusals;
    readonly Written<Facts> written = new();

    /// <summary>Whether the senate lay in ruins when a free cell's texts were written.</summary>
    readonly Written<bool> freeCell = new();
    readonly Written<(Sim2 City, bool Now, int Wave, int SenateLevel, bool SenateDown)> preview = new();

    /// <summary>Gold that a building brought back, and the cell where it stood.</summary>
    public event Action<int, int, int>? Sold;

    public SelectionPanel(ObrentGame game, SelectionUi ui, BuildTray tray, CityOrders orders, Refusals refusals)
    {
        this.game = game;
        this.ui = ui;
        this.tray = tray;
        this.orders = orders;
        this.refusals = refusals;
        ui.Improve.Clicked += OnManage1;
        ui.Repair.Clicked += OnManage2;
        ui.Recycle.Clicked += OnRecycle;
    }

    Building2? Chosen => game.HasSelection ? game.Sim.OccupantAny(game.SelX, game.SelY) : null;

    /// <summary>To be called when another cell is chosen, something was built or sold, or the language has changed.</summary>
    public void Refresh()
    {
        tray.RebuildBuildGrid();
        bool isFree = Chosen == null;
        tray.Shown = isFree;
        ui.Buttons.Shown = !isFree;
        ui.Info.Shown = game.HasSelection;
        ui.Preview.Shown = ui.Goal.Shown = !game.HasSelection;
        Advise("");
        written.Forget();
        freeCell.Forget();
        preview.Forget();
        Follow();
    }

    public void Follow()
    {
        if (!game.HasSelection) FollowWaves(game.Sim);
        else if (Chosen is { } building) FollowBuilding(FactsOf(building));
        else if (freeCell.Changes(game.Sim.SenateDown))
        {
            ui.Info.Text = ObrentLoc.T("ui.buildHere");
            Advise(BuildingTexts.Advice(game.Sim, null));
        }
    }

    void FollowBuilding(in Facts now)
    {
        if (written.Changes(now)) RefreshManageButtons(now);
    }

    void FollowWaves(Sim2 sim)
    {
        bool now = sim.WaveActive;
        int wave = now ? sim.CurrentWave : sim.NextWave;
        if (!preview.Changes((sim, now, wave, sim.SenateLevel, sim.SenateDown))) return;
        ui.Goal.Text = BuildingTexts.Goal(sim);
        ui.Preview.Text = now ? ObrentLoc.F("ui.waveRunning", wave) : ObrentLoc.F("ui.nextWave", NextWaveSummary(sim));
    }

    /// <summary>A line breaks between two kinds of enemies, not within a name.</summary>
    static string NextWaveSummary(Sim2 sim) => string.Join("  ", sim.NextWavePreview().Select(group =>
    {
        string id = sim.Cfg.enemies[group.EnemyRow].id;
        return $"{ObrentLoc.TOr("enemy.name." + id, id)}×{group.Count}".Replace(' ', '\u00A0');
    }));

    Facts FactsOf(Building2 building)
    {
        Sim2 sim = game.Sim;
        Offer? offer = OfferFor(building);
        return new Facts(building, (int)(building.hp * 2), (building.atkSpdMult, building.dmgMult), offer, offer?.Price <= sim.Gold,
            sim.IsRepairing(building), sim.RepairCostToFull(building), sim.Gold > 0, sim.SellRefund(building), sim.SegmentsSurvived,
            sim.SenateDown);
    }

    Offer? OfferFor(Building2 building)
    {
        Sim2 sim = game.Sim;
        if (building.Ruined)
            return sim.CanRebuildNow(building) ? new("ui.rebuild", sim.RebuildNextTrancheCost(building)) : new("ui.rebuildWait");
        if (building.kind == BKind.Senate)
            return sim.SenateLevel < ObrentConfigData.MaxSenateLevel
                ? new("ui.senateUpgrade", sim.SenateUpgradeCost())
                : new("ui.senateMax");
        if (!building.IsTower && !building.IsWarehouse) return null;
        return building.level >= ObrentConfigData.MaxTowerLevel ? new("ui.maxLevel") : new("ui.upgradeFee", sim.UpgradeCostOf(building));
    }

    void RefreshManageButtons(in Facts now)
    {
        Building2 building = now.Building;
        ui.Info.Text = BuildingTexts.SelectionInfo(game.Sim, building);
        Advise(BuildingTexts.Advice(game.Sim, building));
        if (now.Offer is { } offer) Label(ui.Improve, offer, now.Affordable);
        if (now.Repairing) Label(ui.Repair, new("ui.repairing"), allowed: true);
        else Label(ui.Repair, new("ui.repair", now.RepairPrice), now.HasGold);
        Label(ui.Recycle, new("ui.recycle", now.Refund), allowed: true);

        ui.Improve.Shown = now.Offer != null;
        ui.Repair.Shown = !building.Ruined && (building.Damaged || now.Repairing);
        ui.Recycle.Shown = game.Sim.CanSell(building);
    }

    void Advise(string text)
    {
        ui.Advice.Text = text;
        ui.ShowAdvice(text != "");
    }

    static void Label(CityButton button, Offer offer, bool allowed)
    {
        button.Purpose = offer.Key;
        button.Caption.Text = ObrentLoc.F(offer.Key, offer.Price);
        button.Caption.Style.TextColor = allowed ? CityInk.UiInk : CityInk.UiMuted;
    }

    void OnManage1()
    {
        if (Chosen is not { } building) return;
        if (orders.Improve(building)) Refresh();
        else refusals.Refuse(ui.Improve, Reasons.Unimproved(game.Sim, building, OfferFor(building)?.Price), ui.Info.Parent);
    }

    void OnManage2()
    {
        if (Chosen is not { } building) return;
        bool repairs = orders.ToggleRepair(building);
        Refresh();
        if (repairs && game.Sim.Gold <= 0) refusals.Refuse(ui.Repair, ObrentAdvice.Say("advice.noGold"), ui.Info.Parent);
    }

    void OnRecycle()
    {
        if (orders.Sell() is > 0 and var refund) Sold?.Invoke(refund, game.SelX, game.SelY);
    }
}
