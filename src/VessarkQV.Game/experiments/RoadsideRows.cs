/*
 * Writes the three text rows of the strip from the state of the simulation. Follow is meant to be
 * called steadily: each row first compares a key of the values behind it with the one it wrote
 * last, and touches the canvas only when they differ. A value that a text shows therefore has to
 * be covered by its key, or the row goes stale. Forget drops the keys, so the next Follow writes
 * the rows again, as a change of language needs. The kind of economy, tested by type, decides
 * which words are used.
 */
namespace VessarkQV.Game;

/// <summary>The three rows of the strip: the farms, what the next wave would cost, and the selected cell.</summary>
sealed class RoadsideRows(QVGame game, B4EconBase econ, EconomyOverlay overlay, EconomyCanvas canvas)
{
    readonly QVSim sim = game.Sim;
    readonly Written<(int, int, int, int)> shownFarms = new();
    readonly Written<(QVPhase, int, int, int, int, int)> shownForecast = new();
    readonly Written<(Context, int, int, int)> shownContext = new();

    /// <summary>
    /// Part of the key of the context row, so that two kinds of message with the same numbers are
    /// still told apart.
    /// </summary>
    enum Context { Nothing, Workshop, Farm, Price, Denied, Unsafe, LastRaid }

    public void Forget()
    {
        shownFarms.Forget();
        shownForecast.Forget();
        shownContext.Forget();
    }

    public void Follow()
    {
        FollowFarms();
        FollowForecast();
        FollowContext();
    }

    /// <summary>
    /// Halves go to the even number: 2.5 becomes 2 and 3.5 becomes 4.
    /// </summary>
    static int Whole(double amount) => (int)MathF.Round((float)amount);

    /// <summary>Gold that waits for its harvest.</summary>
    int Stored => econ is B4F3EconSim harvests ? Whole(harvests.TotalStored) : 0;

    void FollowFarms()
    {
        int farms = econ.Farms.Count, cost = econ.NextFarmCost, stored = Stored;
        if (!shownFarms.Changes((farms, econ.Workshops.Count, cost, stored))) return;
        // With workshops the row gives their number in place of the total yield.
        if (econ is B4CEconSim && econ.P.wsEnabled)
        {
            canvas.Farms.Text = QVLoc.F("b4.hud.farms.c", farms, econ.Workshops.Count, cost);
            return;
        }
        string text = EconomyOverlay.FarmsText(farms, econ.P.farmYield, cost);
        canvas.Farms.Text = econ is B4F3EconSim ? $"{text}  {QVLoc.F("b4.hud.stored", stored)}" : text;
    }

    /// <summary>A forecast plays a whole wave, so it is asked for only when something has changed that the wave would meet.</summary>
    void FollowForecast()
    {
        if (sim.Phase == QVPhase.Build)
        {
            int buildings = econ.Farms.Count + econ.Workshops.Count;
            // The tower count alone would miss an upgrade, which adds no tower, so the money spent
            // on defence is in the key too. The phase comes first and keeps these numbers from
            // being taken for those of a running wave.
            if (!shownForecast.Changes(
                (QVPhase.Build, sim.WavesCompleted, sim.Towers.Count, buildings, econ.DefenseNominalSpent, Stored))) return;
            (string text, bool warns) = Forecast();
            canvas.Forecast.Text = text;
            canvas.Forecast.Style.TextColor = warns ? EconomyInk.TxtWarn : EconomyInk.TxtMain;
        }
        else if (sim.Phase == QVPhase.Wave)
        {
            (int robbed, int arrived) = econ is B4F1EconSim carts ? (carts.WaveRobbed, carts.WaveArrived) : (0, 0);
            // No forecast is played during a wave; the counters of the wave itself are the key,
            // and the row moves on as they do.
            if (!shownForecast.Changes((QVPhase.Wave, sim.LeakedThisWave, econ.WaveBites, robbed, arrived, 0))) return;
            canvas.Forecast.Text = SoFar();
            canvas.Forecast.Style.TextColor = EconomyInk.TxtDim;
        }
        else if (shownForecast.Changes((sim.Phase, 0, 0, 0, 0, 0))) canvas.Forecast.Text = "";
    }

    (string Text, bool Warns) Forecast()
    {
        switch (econ)
        {
            // Bites alone do not warn: with three bites but no leak and nothing idle, the row
            // keeps its normal colour.
            case B4CEconSim when B4CEconSim.Forecast(sim) is { valid: true } next:
                return (QVLoc.F("b4.hud.forecast.c", next.leaks, next.bites, next.idleFarms, next.idleWorkshops),
                    next.leaks + next.idleFarms + next.idleWorkshops > 0);
            case B4F1EconSim when B4F1EconSim.Forecast(sim) is { valid: true } next:
                return (QVLoc.F("b4.hud.forecast.f1", next.leaks, next.robbed, next.goldLost), next.leaks + next.robbed > 0);
            case B4F3EconSim when B4F3EconSim.Forecast(sim) is { valid: true } next:
                return (QVLoc.F("b4.hud.forecast.f3", next.leaks, next.bites, Whole(next.storeLoss)), next.storeLoss > 0 || next.leaks > 0);
            // A forecast that is not valid ends here as well, and leaves the row empty without a
            // warning.
            default:
                return ("", false);
        }
    }

    /// <summary>The forecast's words with what the running wave has done.</summary>
    string SoFar() => econ switch
    {
        B4F1EconSim carts => QVLoc.F("b4.hud.forecast.f1", sim.LeakedThisWave, carts.WaveRobbed, carts.WaveRobbed * carts.P.cartValue),
        B4CEconSim raided => QVLoc.F("b4.hud.forecast.c", sim.LeakedThisWave, raided.WaveBites,
            raided.Farms.Count - raided.WorkingFarms, raided.Workshops.Count - raided.WorkingWorkshops),
        _ => QVLoc.F("b4.hud.forecast.f3", sim.LeakedThisWave, econ.WaveBites, Whole(econ.WaveLostValue)),
    };

    /// <summary>The first that applies to the selected cell; without one, what the last wave took.</summary>
    void FollowContext()
    {
        (int x, int y) = game.HasSelection ? (game.SelX, game.SelY) : (-1, -1);
        // The order decides. Without a selection the cell is (-1, -1), which is meant to match
        // nothing and fall through to the last wave's losses. A tower above level 2 has no next
        // price, so it too passes on to the later branches.
        if (econ.WorkshopIndexAt(x, y) is >= 0 and int workshop)
            Say(Context.Workshop, econ.Workshops[workshop].order, econ.Farms.Count, econ.Workshops.Count);
        else if (econ.FarmIndexAt(x, y) is >= 0 and int farm)
            Say(Context.Farm, econ.Farms[farm].order, econ is B4F3EconSim ? Whole(econ.Farms[farm].stored) : econ.P.farmYield);
        else if (overlay.TryPriceUpgrade(sim.TowerIndexAt(x, y), out int nominal, out int price))
            Say(Context.Price, nominal, price);
        else if (sim.CanBuildAt(x, y))
            FollowSite(x, y);
        else if (econ is B4F1EconSim carts)
            Say(carts.LastWaveRobbed > 0 ? Context.LastRaid : Context.Nothing,
                carts.LastWaveRobbed, carts.LastWaveRobbed * carts.P.cartValue);
        else
            Say(econ.LastWaveBites > 0 || econ.LastWaveLostValue > 0 ? Context.LastRaid : Context.Nothing,
                econ.LastWaveBites, Whole(econ.LastWaveLostValue));
    }

    /// <summary>Beside the road, why a farm there would be refused or unsafe; else the price of a tower.</summary>
    void FollowSite(int x, int y)
    {
        if (sim.IsRoadAdjacent(x, y))
        {
            B4BuildDeny why = econ.BuildDeny(sim, x, y, econ.NextFarmCost);
            // Only a full stretch or a lack of gold is told here. A refusal for another reason,
            // such as the phase, falls through to the warning or the price.
            if (why is B4BuildDeny.SegFull or B4BuildDeny.Gold)
            {
                Say(Context.Denied, (int)why, x, y);
                return;
            }
            // The counts of the last wave are read only once a wave has been completed. A single
            // enemy that passed this stretch is enough to call it unsafe.
            if (sim.WavesCompleted > 0 && sim.LastWaveSegmentPassCounts[sim.SegmentOf(x, y)] > 0)
            {
                Say(Context.Unsafe);
                return;
            }
        }
        Say(Context.Price, overlay.PriceOfTower().Nominal, overlay.PriceOfTower().Price);
    }

    /// <summary>
    /// The numbers serve both as key and as text. For a workshop only the first, its order, reaches
    /// the words; the farm and workshop counts are passed so that the row is written again when the
    /// links may have changed. For a refusal they are the reason as a number and the cell, from
    /// which DenyText finds the segment.
    /// </summary>
    void Say(Context what, int a = 0, int b = 0, int c = 0)
    {
        if (!shownContext.Changes((what, a, b, c))) return;
        (canvas.Context.Text, canvas.Context.Style.TextColor) = what switch
        {
            Context.Workshop => (AboutWorkshop(a), EconomyInk.WorkshopCopper),
            Context.Farm => (QVLoc.F(econ is B4F3EconSim ? "b4.cell.farm.stored" : "b1.cell.farm", a, b), EconomyInk.FarmYellow),
            Context.Price => (EconomyOverlay.Levy(a, b), EconomyInk.TxtDim),
            Context.Denied => (RoadsideOrders.DenyText(econ, sim, (B4BuildDeny)a, econ.NextFarmCost, b, c), EconomyInk.TxtWarn),
            Context.Unsafe => (QVLoc.T("b4.seg.unsafe"), EconomyInk.TxtWarn),
            Context.LastRaid => (QVLoc.F(econ is B4F1EconSim ? "b4.raid.f1" : "b4.raid.cf3", a, b), EconomyInk.TxtDim),
            _ => ("", EconomyInk.TxtDim),
        };
    }

    string AboutWorkshop(int order)
    {
        // The assignment leads from farm to workshop, so a workshop serves as many farms as its
        // order appears among the values. With farms 4 and 5 on workshop 2 and farm 6 on workshop
        // 3, workshop 2 has two links.
        int linked = 0;
        foreach (int workshop in econ.LinkAssignment(builtState: true).Values)
            if (workshop == order) linked++;
        // The bonus is a share and is shown as a whole percentage: 0.25 reads 25.
        return QVLoc.F("b4.cell.workshop", linked, econ.P.wsMaxLinks, Whole(econ.P.wsBonus * 100));
    }
}
