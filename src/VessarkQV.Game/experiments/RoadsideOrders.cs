/*
 * Turns presses on the strip's buttons into orders for the selected cell, and keeps the buttons'
 * words and readiness up to date. Follow refreshes them from the simulation. A press goes through
 * Build or Harvest, which try the order, write the outcome to the event log, and raise Refused or
 * Harvested for whoever shows messages. The simulation has the last word on an order, whatever the
 * button showed.
 */
namespace VessarkQV.Game;

/// <summary>What the player can order beside the road, always for the selected cell: a farm, a workshop, an early harvest.</summary>
sealed class RoadsideOrders
{
    readonly QVGame game;
    readonly QVSim sim;
    readonly B4EconBase econ;
    readonly StripButton farm;
    readonly StripButton? workshop, harvest;
    readonly Written<int> farmPrice = new(), workshopPrice = new();

    /// <summary>Why something cannot be built.</summary>
    public event Action<string>? Refused;
    public event Action<B4Farm, int>? Harvested;

    public RoadsideOrders(QVGame game, B4EconBase econ)
    {
        this.game = game;
        sim = game.Sim;
        this.econ = econ;
        // The cost is read when the button is pressed, not when it is made, so the log and the
        // refusal speak of the current price.
        farm = new StripButton("BuildFarm", 28, EconomyInk.BtnFarm, () => Build("build_farm", econ.NextFarmCost, econ.TryBuildFarm));
        if (econ is B4F3EconSim harvests) harvest = new StripButton("Harvest", 24, EconomyInk.BtnHarvest, () => Harvest(harvests));
        if (econ is B4CEconSim && econ.P.wsEnabled)
            workshop = new StripButton("Workshop", 24, EconomyInk.BtnWorkshop,
                () => Build("build_workshop", econ.NextWorkshopCost, econ.TryBuildWorkshop));
        // There is room for one button beside the farm's; the harvest takes it before the
        // workshop, and with neither the farm's stands alone.
        Buttons = [farm, .. (harvest ?? workshop) is { } second ? (StripButton[])[second] : []];
    }

    public StripButton[] Buttons { get; }

    public void Forget()
    {
        farmPrice.Forget();
        workshopPrice.Forget();
    }

    public void Follow()
    {
        Follow(farm, farmPrice, econ.NextFarmCost, "b4.build.farm");
        if (workshop != null) Follow(workshop, workshopPrice, econ.NextWorkshopCost, "b4.build.workshop");
        if (harvest == null) return;
        harvest.Ready = sim.Phase == QVPhase.Build && SelectedFarm is { stored: > 0 };
        // Set once, as a function that makes the text when it is called. The share becomes a whole
        // percentage, so 0.25 reads 25.
        harvest.Words ??= () => QVLoc.F("b4.btn.harvest", (int)MathF.Round((float)(econ.P.harvestDisc * 100)));
    }

    void Follow(StripButton button, Written<int> price, int cost, string words)
    {
        if (price.Changes(cost)) button.Text = QVLoc.F(words, cost);
        // Worked out on every call, unlike the text, because the selection, the phase and the gold
        // can change while the price does not.
        button.Ready = game.HasSelection && econ.BuildDeny(sim, game.SelX, game.SelY, cost) == B4BuildDeny.Ok;
    }

    /// <summary>
    /// A negative index means that no farm stands on the cell.
    /// </summary>
    B4Farm? SelectedFarm => game.HasSelection && econ.FarmIndexAt(game.SelX, game.SelY) is >= 0 and int index ? econ.Farms[index] : null;

    void Build(string act, int cost, Func<QVSim, int, int, bool> tryBuild)
    {
        if (!game.HasSelection) return;
        int x = game.SelX, y = game.SelY, before = sim.Gold;
        // The reason and the gold are taken before the attempt, because a successful one changes
        // the state they describe.
        B4BuildDeny why = econ.BuildDeny(sim, x, y, cost);
        if (tryBuild(sim, x, y))
        {
            QVEventLog.Emit(sim, "action", ("act", act), ("x", x), ("y", y), ("ok", true), ("gold_before", before));
            game.ClearSelection();
            return;
        }
        // An occupied cell is logged as such and raises no refusal; the player is told a reason
        // only for a cell where nothing stands.
        bool free = econ.CanOccupyCell(x, y, sim) && sim.TowerIndexAt(x, y) < 0;
        QVEventLog.Emit(sim, "action",
            ("act", act), ("x", x), ("y", y), ("ok", false), ("fail", free ? why : "occupied"), ("gold_before", before));
        if (free) Refused?.Invoke(DenyText(econ, sim, why, cost, x, y));
    }

    void Harvest(B4F3EconSim harvests)
    {
        if (SelectedFarm is not { } ripe) return;
        int index = harvests.Farms.IndexOf(ripe), before = sim.Gold;
        bool done = harvests.TryHarvest(sim, index);
        // Used only when the harvest failed. Outside the build phase the phase is named as the
        // reason, and within it the empty store.
        string fail = sim.Phase != QVPhase.Build ? "not_build_phase" : "nothing_stored";
        QVEventLog.Emit(sim, "action",
            ("act", "harvest"), ("x", game.SelX), ("y", game.SelY), ("farm", index), ("ok", done), ("fail", done ? null : fail),
            ("gold_before", before), ("gained", done ? sim.Gold - before : null));
        // The gain is the measured difference in gold, so it already holds whatever the simulation
        // took off.
        if (done) Harvested?.Invoke(ripe, sim.Gold - before);
    }

    /// <summary>
    /// Also gives the words for the hint in the context row, so the hint and the refusal after a
    /// press agree. The last arm takes every other value, Ok included.
    /// </summary>
    public static string DenyText(B4EconBase econ, QVSim sim, B4BuildDeny why, int cost, int x, int y) => why switch
    {
        B4BuildDeny.Phase => QVLoc.T("b4.deny.wave"),
        B4BuildDeny.SegFull => QVLoc.F("b4.deny.segfull", econ.SegBuildingCount(sim.SegmentOf(x, y)), econ.P.segFarmCap),
        B4BuildDeny.Gold => QVLoc.F("b4.deny.gold", cost),
        _ => QVLoc.T("b4.deny.notroadside"),
    };
}
