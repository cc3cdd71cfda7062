/*
 * Shows the farm economy by comparing it with what was last written, so texts are set only when
 * their numbers change. FollowRows updates the strip: farms, forecast, context line, button and
 * result, in that order, because the context line reads the forecast. TickBoard keeps one square
 * per farm and hands those of lost farms to Burn, which lets them fade. The only order this view
 * gives the economy is to build a farm on the selected cell.
 */
namespace VessarkQV.Game;

/// <summary>The farm economy on the screen: what farms bring, what the next wave would burn, and a button for one more.</summary>
sealed class B1ViewBehaviour : EconomyOverlay
{
    public const float StripHeight = 138;

    const float FlashSeconds = 0.6f;

    sealed record FarmMark(int Farm, SpriteView Square);

    readonly B1EconSim econ;
    readonly StripButton build;
    readonly Mirror<int, FarmMark> farms;
    /// <summary>
    /// Owns the squares of burned farms from Burn on, and destroys each when its time is up.
    /// </summary>
    readonly Flock<SpriteView> flashes = new(FlashSeconds, Fade, flash => flash.Node.Destroy());

    readonly Written<(int Farms, int Cost)> shownFarms = new();
    readonly Written<(QVPhase, int, int, int, int, int)> shownForecast = new();
    readonly Written<(Context, int, int, int, int)> shownContext = new();
    readonly Written<int> shownPrice = new(), shownWave = new();
    readonly Written<QVPhase> shownResult = new();
    /// <summary>
    /// The last forecast made in a build phase. It stays through the wave, so readers must check
    /// the phase and valid.
    /// </summary>
    B1ForecastResult forecast;

    enum Context { Nothing, Farm, Upgrade, Tower, IdleGold, LastRaid }

    public B1ViewBehaviour(QVGame game, B1EconSim econ) : base(game, "B1")
    {
        this.econ = econ;
        build = new StripButton("BuildFarm", 30, EconomyInk.BtnFarm, OnBuildFarm);
        Canvas = new EconomyCanvas(game, "B1", StripHeight, build);
        farms = new(Burn);
        // Takes the waves already completed as seen, or a view opened in the middle of a battle
        // would float a yield for a wave long past.
        shownWave.Changes(Sim.WavesCompleted);
    }

    public override EconomyCanvas Canvas { get; }

    void OnBuildFarm()
    {
        // TryBuildFarm decides, not the button's look. The selection stays when it fails, so the
        // player can try again.
        if (Game.HasSelection && econ.TryBuildFarm(Sim, Game.SelX, Game.SelY)) Game.ClearSelection();
    }

    /// <summary>
    /// Makes the next FollowRows write its texts again. shownWave is left out on purpose:
    /// forgetting it would float the last yield a second time.
    /// </summary>
    protected override void Forget()
    {
        shownFarms.Forget();
        shownForecast.Forget();
        shownContext.Forget();
        shownPrice.Forget();
        shownResult.Forget();
    }

    protected override void FollowRows()
    {
        int cost = econ.NextFarmCost;
        if (shownFarms.Changes((econ.Farms.Count, cost)))
            Canvas.Farms.Text = FarmsText(econ.Farms.Count, econ.P.farmYield, cost);
        // Must come before FollowContext, which uses the forecast made here.
        FollowForecast();
        FollowContext(cost);
        if (shownPrice.Changes(cost)) build.Text = $"{QVLoc.T("b1.build.farm")}\n{QVLoc.F("ui.cost", cost)}";
        build.Ready = Sim.Phase == QVPhase.Build && Sim.Gold >= cost && Game.HasSelection && Sim.CanBuildAt(Game.SelX, Game.SelY) &&
            Sim.IsAllowed(SimAction.MechanicAction);
        if (shownResult.Changes(Sim.Phase)) ShowResult();
        // The wave is compared first, so it counts as seen even when farms yield nothing. Nothing
        // may follow this line that has to run every frame.
        if (!shownWave.Changes(Sim.WavesCompleted) || econ.P.farmYield <= 0) return;
        foreach (B1Farm farm in econ.Farms)
            Canvas.Float(Game.WorldFromCellCenter(farm.cellX, farm.cellY), $"+{econ.P.farmYield}", EconomyInk.FarmYellow, 60);
    }

    /// <summary>
    /// Before a wave, what it would do; during it, what it has done. A forecast plays a whole wave, so a change of gold asks for none.
    /// </summary>
    void FollowForecast()
    {
        switch (Sim.Phase)
        {
            case QVPhase.Build:
                // The key holds what makes a new forecast worthwhile. The money spent on defence
                // is part of it because spending can leave the number of towers as it was. The
                // trailing 0 only fills the tuple shared by the phases.
                if (!shownForecast.Changes(
                    (QVPhase.Build, Sim.WavesCompleted, Sim.Towers.Count, econ.Farms.Count, econ.DefenseNominalSpent, 0))) return;
                forecast = B1EconSim.Forecast(Sim);
                Canvas.Forecast.Text = forecast.valid
                    ? QVLoc.F("b1.hud.forecast", forecast.leaks, forecast.raidPts, forecast.farmsBurn, forecast.livesLost)
                    : "";
                Canvas.Forecast.Style.TextColor = forecast.leaks > 0 ? EconomyInk.TxtWarn : EconomyInk.TxtMain;
                return;
            case QVPhase.Wave:
                // The live counters need no simulated wave. The colour warns at raid points, not
                // at leaks, unlike the forecast.
                if (!shownForecast.Changes(
                    (QVPhase.Wave, Sim.LeakedThisWave, econ.WaveRaidPts, econ.WaveFarmsBurned, econ.WaveLivesLost, 0))) return;
                Canvas.Forecast.Text = Raid(Sim.LeakedThisWave, econ.WaveRaidPts, econ.WaveFarmsBurned, econ.WaveLivesLost);
                Canvas.Forecast.Style.TextColor = econ.WaveRaidPts > 0 ? EconomyInk.TxtWarn : EconomyInk.TxtDim;
                return;
            default:
                if (shownForecast.Changes((Sim.Phase, 0, 0, 0, 0, 0))) Canvas.Forecast.Text = "";
                return;
        }
    }

    static string Raid(int leaked, int points, int burned, int lives) => QVLoc.F("b1.raid.panel", leaked, points, burned, lives);

    /// <summary>What there is to say about the selected cell, or else about the purse or the last wave.</summary>
    void FollowContext(int farmCost)
    {
        // The first case that fits wins: farm, upgrade, free cell, idle gold, last raid. Idle gold
        // needs a valid forecast without leaks and more than two farms' cost in the purse: at a
        // cost of 100, 200 gold is silent and 201 speaks. The 2L keeps the doubling from
        // overflowing an int.
        bool selected = Game.HasSelection;
        int farm = selected ? econ.FarmIndexAt(Game.SelX, Game.SelY) : -1, tower = selected ? Sim.TowerIndexAt(Game.SelX, Game.SelY) : -1;
        if (farm >= 0)
            Say(Context.Farm, econ.Farms[farm].order, econ.P.farmYield);
        else if (TryPriceUpgrade(tower, out int nominal, out int price))
            Say(Context.Upgrade, nominal, price);
        else if (selected && Sim.CanBuildAt(Game.SelX, Game.SelY))
            Say(Context.Tower, PriceOfTower().Nominal, PriceOfTower().Price);
        else if (Sim.Phase == QVPhase.Build && forecast is { valid: true, leaks: 0 } && 2L * farmCost < Sim.Gold)
            Say(Context.IdleGold);
        else if (econ.LastWaveLeaked > 0 || econ.LastWaveRaidPts > 0)
            Say(Context.LastRaid, econ.LastWaveLeaked, econ.LastWaveRaidPts, econ.LastWaveFarmsBurned, econ.LastWaveLivesLost);
        else
            Say(Context.Nothing);
    }

    /// <summary>
    /// The meaning of the numbers depends on the context, as the switch shows; unused ones stay 0
    /// so that the key compares equal.
    /// </summary>
    void Say(Context what, int a = 0, int b = 0, int c = 0, int d = 0)
    {
        if (!shownContext.Changes((what, a, b, c, d))) return;
        (Canvas.Context.Text, Canvas.Context.Style.TextColor) = what switch
        {
            Context.Farm => (QVLoc.F("b1.cell.farm", a, b), EconomyInk.FarmYellow),
            Context.Upgrade or Context.Tower => (Levy(a, b), EconomyInk.TxtDim),
            Context.IdleGold => (QVLoc.T("b1.warn.idleGold"), EconomyInk.TxtWarn),
            Context.LastRaid => (Raid(a, b, c, d), EconomyInk.TxtDim),
            _ => ("", EconomyInk.TxtDim),
        };
    }

    /// <summary>
    /// Build and wave phases write nothing here. Two lost farms still count as a clean win, three
    /// do not.
    /// </summary>
    void ShowResult()
    {
        if (Sim.Phase == QVPhase.Defeat)
            Canvas.ShowResult(QVLoc.T(econ.WaveFarmsBurned > 0 ? "b1.result.overrun" : "b1.result.starved"), EconomyInk.TxtBad);
        if (Sim.Phase != QVPhase.Victory) return;
        if (econ.FarmsLostTotal < 3) Canvas.ShowResult(QVLoc.T("b1.result.cleanWin"), EconomyInk.FarmYellow);
        else Canvas.ShowResult(QVLoc.F("b1.result.scarredWin", econ.FarmsLostTotal), EconomyInk.TxtWarn);
    }

    protected override void TickBoard(float dt)
    {
        // Squares go by the farm's order, which doesn't shift when another farm leaves the list.
        // Sweep has to wait until each standing farm was found or added, since it gives the rest
        // to Burn.
        foreach (B1Farm farm in econ.Farms)
            if (farms.Find(farm.order) == null)
            {
                SpriteView square = NewSquare($"Farm_{farm.order}", farm.cellX, farm.cellY, EconomyInk.FarmYellow, 0.72f, 9);
                farms.Add(farm.order, new(farm.order, square));
            }
        farms.Sweep();
        flashes.Tick(dt);
    }

    /// <summary>The square of a farm that is gone flares up and fades.</summary>
    void Burn(FarmMark mark)
    {
        Canvas.ShowToast(QVLoc.F("b1.raid.farmBurned", mark.Farm));
        // Lifts the flash above the standing farms, which are drawn at 9.
        mark.Square.Order = 12;
        mark.Square.Node.Scale = new(0.95f);
        flashes.Add(mark.Square);
    }

    /// <summary>
    /// Opacity falls in a straight line: at 0.3 of 0.6 seconds half of the red's alpha is left.
    /// </summary>
    static void Fade(SpriteView flash, float age) =>
        flash.Color = EconomyInk.BurnRed with { A = EconomyInk.BurnRed.A * (1 - age / FlashSeconds) };
}
