namespace VessarkQV.Game;

/// <summary>What may be bought, packed and taken out, and what happens then. It knows no elements.</summary>
sealed class ArsenalOrders(CampaignRecords records, ArsenalCoach coach, Toast toast)
{
    static QVConfigData Numbers => QVConfig.Data;
    QVMetaProgress Meta => records.Meta;

    /// <summary>An order was carried out or refused: the page has to show the records anew.</summary>
    public event Action? Settled;

    /// <summary>A tower has come into the loadout.</summary>
    public event Action<string>? Packed;

    /// <summary>Null: it is not for sale, or the lesson forbids it, which a toast says.</summary>
    public Offer? OfferTower(string tower)
    {
        if (!coach.CoachAllowsTower(tower)) return Refuse();
        if (QVMeta.MetaOf(Numbers, tower) is not { } entry || Meta.IsTowerUnlocked(Numbers, tower)) return null;
        return Offer(entry.unlockCost, "arsenal.holdToBuy", "arsenal.needXp", () => BuyTowerWithXp(tower));
    }

    public Offer? OfferPerk(string tower, string perk)
    {
        if (!coach.CoachAllowsPerk(tower, perk)) return Refuse();
        if (!Meta.IsTowerUnlocked(Numbers, tower) || Meta.IsPerkUnlocked(tower, perk)) return null;
        if (QVMeta.PerkOf(Numbers, tower, perk) is not { } entry) return null;
        return Offer(entry.unlockCost, "arsenal.holdToBuy", "arsenal.needXp", () => Settle(Meta.TryUnlockPerk(Numbers, tower, perk)));
    }

    public Offer? OfferSlot(int slot)
    {
        if (Meta.IsSlotUnlocked(Numbers, slot)) return null;
        if (!coach.CoachAllowsSlot(slot)) return Refuse();
        int price = QVMeta.SlotCost(Numbers, slot);
        if (price > 0) return Offer(price, "arsenal.slotHold", "arsenal.slotNeedXp", () => CompleteSlotUnlock(slot));
        toast.Show(QVLoc.T("arsenal.slotsAll"));
        return null;
    }

    /// <summary>Into the first free slot.</summary>
    public void Pack(string tower)
    {
        if (Meta.IsCarried(tower) || !Meta.Carry(Numbers, tower)) return;
        records.TellMetaChanged();
        Settled?.Invoke();
        Packed?.Invoke(tower);
    }

    /// <summary>A dragged tower was dropped; two towers of the loadout change places.</summary>
    /// <param name="slot">-1: beside the rack.</param>
    /// <param name="fromRack">It was dragged out of a slot. Only then does a drop beside the rack take it out of the loadout.</param>
    /// <returns>Whether anything has changed.</returns>
    public bool DropDrag(string tower, int slot, bool fromRack)
    {
        bool done = slot < 0 ? fromRack && Meta.Drop(tower) : Meta.CarryAt(Numbers, tower, slot);
        if (done) records.TellMetaChanged();
        Settled?.Invoke();
        return done;
    }

    public void TakeOut(int slot)
    {
        if (!Meta.ClearSlot(slot)) return;
        records.TellMetaChanged();
        Settled?.Invoke();
    }

    void BuyTowerWithXp(string tower)
    {
        bool bought = Meta.TryUnlockTower(Numbers, tower), packed = bought && Meta.Carry(Numbers, tower);
        Settle(bought);
        if (packed) Packed?.Invoke(tower);
    }

    void CompleteSlotUnlock(int slot)
    {
        bool bought = Meta.TryUnlockSlot(Numbers, slot);
        Settle(bought);
        if (bought) toast.Show(QVLoc.T("arsenal.slotUnlocked"));
    }

    void Settle(bool bought)
    {
        if (bought)
        {
            QVAudio.PlayReview("perk");
            records.TellMetaChanged();
        }
        Settled?.Invoke();
    }

    Offer Offer(int price, string hold, string need, Action buy) =>
        new(price, Meta.XpAvailable >= price, QVLoc.T(hold), QVLoc.F(need, price), buy);

    Offer? Refuse()
    {
        toast.Show(coach.CoachHoldToast);
        return null;
    }
}
