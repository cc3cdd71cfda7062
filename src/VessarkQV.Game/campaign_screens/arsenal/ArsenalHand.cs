/*
 * Turns the current step of the lesson into a pair of elements and keeps the hand between them.
 * RefreshArsenalArrow chooses the pair from the records and the other parts of the page, so it has
 * to run after those are filled; Tick only moves the hand along the pair chosen last. Both end in
 * PlaceArsenalArrow, which reads the elements' bounds anew and so follows them when they move.
 */
namespace VessarkQV.Game;

/// <summary>The hand that shows what the lesson wants: it rests on a button, or moves from a tower's tile to a slot.</summary>
sealed class ArsenalHand(CampaignRecords records, ArsenalCoach coach, TowerGrid grid, TowerCard card, LoadoutRack rack)
{
    const float CoachHandSize = 96, CoachHandHold = 0.45f, CoachHandTravel = 1.15f, Cycle = 2 * CoachHandHold + CoachHandTravel;

    float pulse;

    /// <summary>The hand moves from one to the other, or rests if they are the same; null: there is nothing to show.</summary>
    Element? from, to;

    public QVCoachHand Hand { get; } = new("ArsenalCoachHand") { Pin = Pin.FromTop(0, 0, 0, 0) };

    /// <summary>Called after every change: the lesson may want something else now.</summary>
    public void RefreshArsenalArrow()
    {
        (from, to) = coach.Lesson is { } lesson ? TargetsFor(lesson) : (null, null);
        // One missing end is enough to hide the hand, for instance when no slot is free for the
        // tower.
        Hand.Shown = from != null && to != null;
        PlaceArsenalArrow();
    }

    public void Tick(float dt)
    {
        if (!Hand.Shown) return;
        pulse += dt;
        PlaceArsenalArrow();
    }

    (Element? From, Element? To) TargetsFor(QVPrepTutorial lesson)
    {
        string focus = lesson.FocusTowerId;
        TowerTile? tile = grid.TileOf(focus);
        Element? here = lesson.Step switch
        {
            QVPrepTutorialStep.SelectCatapult or QVPrepTutorialStep.SelectHouse => tile,
            QVPrepTutorialStep.UnlockCatapult => card.Unlock.Shown && card.Tower == focus ? card.Unlock : null,
            QVPrepTutorialStep.BuySlot => CoachedLockedSocket(lesson),
            QVPrepTutorialStep.UnlockLevy => card.Tower == focus ? card.PerkRowButton(lesson.FocusPerkId) : null,
            _ => null,
        };
        if (here != null) return (here, here);
        bool toBePacked = lesson.Step is QVPrepTutorialStep.CarryHouse or QVPrepTutorialStep.CarryArrow or QVPrepTutorialStep.CarryCatapult;
        return toBePacked && !records.Meta.IsCarried(focus) ? (tile, FirstEmptySocket()) : (null, null);
    }

    SlotChip? CoachedLockedSocket(QVPrepTutorial lesson)
    {
        // A negative focus means that the lesson names no slot; the cheapest locked one is shown
        // then, if there is any.
        int slot = lesson.FocusSlot >= 0 ? lesson.FocusSlot : records.Meta.CheapestLockedSlot(QVConfig.Data);
        return slot < 0 ? null : rack.Chips[slot];
    }

    SlotChip? FirstEmptySocket() =>
        Array.Find(rack.Chips, chip => records.Meta.IsSlotUnlocked(QVConfig.Data, chip.Index) && records.Meta.CarriedAt(chip.Index) == "");

    void PlaceArsenalArrow()
    {
        // A width of 0 gives no place to point at, so the hand stays where it was.
        if (!Hand.Shown || Hand.Parent is not { } page || from!.Bounds.Width <= 0 || to!.Bounds.Width <= 0) return;
        Vector2 a = page.Content.ToLocal(from.Bounds.Center), b = page.Content.ToLocal(to.Bounds.Center);
        float k = QVCampaignLayout.Squeeze(PanelSpace.PanelHeight), side = CoachHandSize * k;
        // One cycle lasts 2.05 seconds. At 1.025 the share is (1.025 - 0.45) / 1.15 = 0.5,
        // halfway. During the holds it leaves the range from 0 to 1 (-0.22 at 0.2 seconds), so
        // resting at the ends depends on Ease.Smooth limiting it.
        Vector2 tip = Vector2.Lerp(a, b, Ease.Smooth((pulse % Cycle - CoachHandHold) / CoachHandTravel));
        // With the same element at both ends the distance is 0, and the hand bobs instead of
        // travelling.
        if (Vector2.Distance(a, b) < 1) tip.Y += k * QVCoachHand.Bob(pulse);
        Hand.Pin!.Size = new(side);
        Hand.Style.Move = QVCoachHand.Origin(tip, side) + new Vector2(side / 2);
    }
}
