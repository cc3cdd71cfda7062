namespace Player;

/// <summary>
/// Prepares for a battle in the arsenal: does what the coach's hand shows, buys what experience pays for, and fills all slots.
/// </summary>
sealed class Outfitter(Campaigner player)
{
    /// <summary>Longer than any purchase needs.</summary>
    const float LongPress = 1;

    /// <summary>In the order in which they are bought and packed.</summary>
    static readonly string[] towers = [BattlePlan.House, BattlePlan.Arrow, BattlePlan.Ballista, "cannon", "ice", "greekfire"];

    int Experience => int.Parse(string.Concat(player.Look("ArsenalXp")!.Find<Label>("XpText")!.Text.Where(char.IsDigit)));

    public void Prepare()
    {
        player.WaitUntil(() => player.Sees("ArsenalScreen"), "the arsenal");
        FollowHand();
        GoShopping();
        FillSlots();
    }

    // --- The coach

    /// <summary>Presses where the hand rests, and drags where it moves.</summary>
    void FollowHand()
    {
        const int MostSteps = 12;
        for (int step = 0; ListensToTheEnd() && player.Sees("ArsenalCoachHand"); step++)
        {
            if (step == MostSteps) throw new InvalidOperationException($"the coach does not let go: {player.Read("ArsenalHint")}");
            (Vector2 from, Vector2 to) = WatchHand();
            if (Vector2.Distance(from, to) < 40) player.Press(from, LongPress);
            else player.Drag(from, to);
            player.Wait(LongPress);
        }
    }

    bool ListensToTheEnd()
    {
        player.Wait(0.5f);
        while (player.Sees("DialogueScreen")) player.Tap("DialogueSkip");
        return true;
    }

    /// <summary>The hand rests, moves, rests and jumps back: the largest jump tells both ends of its way.</summary>
    (Vector2 From, Vector2 To) WatchHand()
    {
        Vector2 tip = Fingertip(), from = tip, to = tip;
        float leap = 40;
        for (int frame = 0; frame < 150; frame++)
        {
            player.Wait(1 / 60f);
            Vector2 now = Fingertip();
            if (Vector2.Distance(now, tip) > leap)
            {
                leap = Vector2.Distance(now, tip);
                from = now;
                to = tip;
            }
            tip = now;
        }
        return (from, to);
    }

    Vector2 Fingertip() => player.FingertipOf("ArsenalCoachHand");

    // --- Purchases. Each returns whether it is owned now

    /// <summary>Stops at the first thing that costs too much, to save for it.</summary>
    void GoShopping()
    {
        if (!Learns(BattlePlan.Arrow, BattlePlan.Guard) || !OpensSlots(upTo: 4) || !Unlocks(BattlePlan.Ballista)) return;
        if (!OpensSlots(upTo: QVMeta.SlotCount)) return;
        foreach (string tower in towers)
            if (!Unlocks(tower)) return;
    }

    bool Learns(string tower, string perk)
    {
        player.Tap("ArsenalTile_" + tower);
        string name = QVLoc.T("perk.name." + perk);
        for (int row = 0; row < 2; row++)
            if (player.Read($"ArsenalPerk{row}Label").Contains(name)) return Buys($"ArsenalPerk{row}");
        return true;
    }

    bool Unlocks(string tower)
    {
        if (player.Look("ArsenalTile_" + tower)?.Find<Label>("TileNote")?.Text.Any(char.IsDigit) != true) return true;
        player.Tap("ArsenalTile_" + tower);
        return Buys("ArsenalUnlock");
    }

    bool OpensSlots(int upTo)
    {
        while (LockedSlots() is { Count: > 0 } locked && QVMeta.SlotCount - locked.Count < upTo)
        {
            (int slot, int price) = locked.MinBy(offer => offer.Price);
            if (price > Experience) return false;
            player.Hold($"RackSlot{slot}", LongPress);
            player.Wait(LongPress);
        }
        return true;
    }

    List<(int Slot, int Price)> LockedSlots() =>
    [
        .. Enumerable.Range(0, QVMeta.SlotCount).Where(slot => player.Sees($"RackSlotLock{slot}"))
            .Select(slot => (slot, player.ReadNumbers($"RackSlotCaption{slot}")[0])),
    ];

    bool Buys(string button)
    {
        if (player.ReadNumbers(button + "Label")[^1] > Experience) return false;
        player.Hold(button, LongPress);
        player.Wait(LongPress);
        return !player.Sees(button);
    }

    // --- The loadout

    void FillSlots()
    {
        for (int slot = 0; slot < QVMeta.SlotCount; slot++)
        {
            if (player.Read($"RackSlotCaption{slot}") != QVLoc.T("prep.slotEmpty")) continue;
            if (towers.FirstOrDefault(IsAtHome) is not { } tower) return;
            player.Drag("ArsenalTile_" + tower, $"RackSlot{slot}");
            player.Wait(LongPress);
        }
    }

    /// <summary>Unlocked, and not packed: its tile says nothing.</summary>
    bool IsAtHome(string tower) => player.Look("ArsenalTile_" + tower)?.Find<Label>("TileNote") is { Text: "" };
}
