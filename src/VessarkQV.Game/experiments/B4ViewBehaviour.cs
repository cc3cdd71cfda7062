/*
 * Puts a roadside economy on the screen and adds parts by its type: carts for one, harvest rings
 * for another. The constructor links the helpers, which then follow the economy by themselves.
 * FollowRows updates the texts and turns news into floating numbers and toasts: hits queued by the
 * probe, the settlement after a wave, and robberies. TickBoard moves what lies on the board.
 */
namespace VessarkQV.Game;

/// <summary>A roadside economy on the screen. What it shows depends on which of the three it is.</summary>
sealed class B4ViewBehaviour : EconomyOverlay
{
    /// <summary>There may be two buttons, one above the other.</summary>
    public const float StripHeight = 190;

    readonly B4EconBase econ;
    readonly B4ViewProbe probe = new();
    readonly RoadsideOrders orders;
    readonly RoadsideRows rows;
    readonly FarmMarks farms;
    readonly SegmentTint segment;
    readonly CartMarks? carts;
    readonly HarvestRings? rings;
    readonly Written<int> shownWave = new();
    readonly Written<QVPhase> shownResult = new();
    /// <summary>
    /// WaveRobbed as it was in the last frame.
    /// </summary>
    int robbed;

    public B4ViewBehaviour(QVGame game, B4EconBase econ) : base(game, "B4")
    {
        this.econ = econ;
        Sim.AttachMechanic(probe);
        // The orders come before the canvas, which needs their buttons, and their events are
        // connected after it, because the handlers write to it.
        orders = new RoadsideOrders(game, econ);
        Canvas = new EconomyCanvas(game, "B4", StripHeight, orders.Buttons);
        orders.Refused += Canvas.ShowToast;
        orders.Harvested += (farm, gold) => Float(farm, $"+{gold}", EconomyInk.RingReady, 54);
        rows = new RoadsideRows(game, econ, this, Canvas);
        farms = new FarmMarks(this, econ);
        segment = new SegmentTint(this, game, econ);
        if (econ is B4F1EconSim supply) carts = new CartMarks(this, game, supply);
        if (econ is B4F3EconSim harvests) rings = new HarvestRings(game, harvests);
        shownWave.Changes(Sim.WavesCompleted);
    }

    public override EconomyCanvas Canvas { get; }

    protected override void Added()
    {
        base.Added();
        if (rings != null) Node.Add(rings.Panel);
    }

    /// <summary>
    /// The rings draw on a panel of their own, which Added attached, so it is destroyed here as
    /// well.
    /// </summary>
    protected override void Destroyed()
    {
        base.Destroyed();
        rings?.Panel.Destroy();
    }

    /// <summary>
    /// shownWave is kept, or the last settlement would float again.
    /// </summary>
    protected override void Forget()
    {
        rows.Forget();
        orders.Forget();
        shownResult.Forget();
        Canvas.Panel.Root.Reword();
    }

    protected override void FollowRows()
    {
        rows.Follow();
        orders.Follow();
        if (shownResult.Changes(Sim.Phase)) ShowResult();
        while (probe.Hits.TryDequeue(out B4ViewProbe.Hit hit)) ShowHit(hit);
        if (shownWave.Changes(Sim.WavesCompleted)) ShowSettlement();
        if (econ is B4F1EconSim supply) ShowRobbery(supply);
    }

    protected override void TickBoard(float dt)
    {
        farms.Tick(dt);
        segment.Follow();
        carts?.Follow();
        rings?.Follow();
    }

    void Float(RoadsideBuilding from, string text, Color color, float size) =>
        Canvas.Float(Game.WorldFromCellCenter(from.cellX, from.cellY), text, color, size);

    void ShowHit(B4ViewProbe.Hit hit)
    {
        // The id may belong to a farm or a workshop. A building that is gone by the time its hit
        // is taken from the queue is skipped.
        RoadsideBuilding? building = econ.FarmById(hit.targetId) ?? (RoadsideBuilding?)econ.WorkshopById(hit.targetId);
        if (building == null) return;
        // Damage is a share of the building: 0.25 shows as -25.
        Float(building, $"-{MathF.Round((float)(hit.damage * 100))}", EconomyInk.TxtBad, 44);
        farms.Flash(hit.targetId, 0.15f);
    }

    /// <summary>One message for all carts that were robbed in this frame.</summary>
    void ShowRobbery(B4F1EconSim supply)
    {
        if (supply.WaveRobbed > robbed) Canvas.ShowToast(QVLoc.F("b4.cart.robbed", econ.P.cartValue));
        // Set even when the count fell, so that a new wave starts afresh: after 2, then 0, the
        // next robbery gives 1 > 0 and is told.
        robbed = supply.WaveRobbed;
    }

    /// <summary>After a wave: what each farm brought, or what became of its store.</summary>
    void ShowSettlement()
    {
        // Payouts name farms by order; one that no longer stands gets no number.
        if (econ is B4CEconSim raided)
            foreach ((int order, int gold) in raided.LastWavePayout)
                if (econ.FarmById(order) is { } farm)
                    Float(farm, $"+{gold}", EconomyInk.FarmYellow, 60);
        if (econ is not B4F3EconSim harvests) return;
        foreach (B4F3Event news in harvests.LastWaveEvents)
        {
            // Harvests are left out because the Harvested event has already floated their gold.
            if (econ.FarmById(news.farmOrder) is not { } farm || news.kind == B4F3EventKind.Harvest) continue;
            if (news.kind == B4F3EventKind.Bank) Float(farm, QVLoc.F("b4.float.bank", news.amount), EconomyInk.RingReady, 54);
            else Float(farm, QVLoc.F("b4.float.storedLoss", news.amount), EconomyInk.TxtBad, news.kind == B4F3EventKind.Burn ? 66 : 44);
            if (news.kind == B4F3EventKind.Burn) farms.Flash(farm.order, 0.3f);
        }
    }

    void ShowResult()
    {
        if (Sim.Phase == QVPhase.Defeat)
        {
            bool raided = econ.WaveBites > 0 || econ is B4F1EconSim { WaveRobbed: > 0 };
            Canvas.ShowResult(QVLoc.T(raided ? "b1.result.overrun" : "b1.result.starved"), EconomyInk.TxtBad);
        }
        if (Sim.Phase != QVPhase.Victory) return;
        // Losses are counted in farm yields, and the divisor is at least 1 so that a yield of 0
        // can't divide by zero. With a yield of 50, a loss of 120 is 2.4 farms and a clean win;
        // 150 is 3 and a scarred one. The test uses the unrounded value, so 2.9 is still clean.
        double farmsLost = econ.TotalLostValue / Math.Max(1, econ.P.farmYield);
        if (farmsLost < 3) Canvas.ShowResult(QVLoc.T("b1.result.cleanWin"), EconomyInk.FarmYellow);
        else Canvas.ShowResult(QVLoc.F("b1.result.scarredWin", (int)MathF.Round((float)farmsLost)), EconomyInk.TxtWarn);
    }
}
