namespace VessarkQV.Core;

/// <summary>The slots of the loadout, and the towers in them.</summary>
public sealed partial class QVMetaProgress
{
    public bool IsSlotUnlocked(QVConfigData? cfg, int slot)
    {
        if (slot is < 0 or >= QVMeta.SlotCount) return false;
        if (!QVMeta.IsConfigured(cfg)) return true;
        MigrateLegacySlots(cfg);
        return slot < QVMeta.FreeSlots(cfg) || slot < QVMeta.MaxSlots(cfg) && (slotsOwnedMask >> slot & 1) == 1;
    }

    void MigrateLegacySlots(QVConfigData cfg)
    {
        for (int slot = QVMeta.FreeSlots(cfg); legacyBoughtSlots > 0 && slot < QVMeta.MaxSlots(cfg); slot++, legacyBoughtSlots--)
            slotsOwnedMask |= 1 << slot;
        legacyBoughtSlots = 0;
    }

    public int SlotsUnlocked(QVConfigData? cfg)
    {
        int count = 0;
        for (int slot = 0; slot < QVMeta.SlotCount; slot++)
            if (IsSlotUnlocked(cfg, slot)) count++;
        return count;
    }

    /// <summary>The next slot for sale, or -1.</summary>
    public int CheapestLockedSlot(QVConfigData? cfg)
    {
        for (int slot = 0; slot < QVMeta.SlotCount; slot++)
            if (!IsSlotUnlocked(cfg, slot) && QVMeta.SlotCost(cfg, slot) > 0) return slot;
        return -1;
    }

    /// <summary>Experience; -1 when no slot is left for sale.</summary>
    public int NextSlotCost(QVConfigData? cfg) => QVMeta.SlotCost(cfg, CheapestLockedSlot(cfg));

    public bool TryUnlockSlot(QVConfigData? cfg) => TryUnlockSlot(cfg, CheapestLockedSlot(cfg));

    public bool TryUnlockSlot(QVConfigData? cfg, int slot)
    {
        if (IsSlotUnlocked(cfg, slot) || !Spend(QVMeta.SlotCost(cfg, slot))) return false;
        slotsOwnedMask |= 1 << slot;
        return true;
    }

    // --- Towers in slots

    /// <summary>The tower's id; no text: none.</summary>
    public string CarriedAt(int slot) => slot is >= 0 and < QVMeta.SlotCount ? loadout[slot] : "";

    public int SlotOf(string id) => id == "" ? -1 : Array.IndexOf(loadout, id);

    public bool IsCarried(string id) => SlotOf(id) >= 0;

    public bool HasFreeSlot(QVConfigData? cfg) => FreeSlot(cfg) >= 0;

    int FreeSlot(QVConfigData? cfg)
    {
        for (int slot = 0; slot < QVMeta.SlotCount; slot++)
            if (loadout[slot] == "" && IsSlotUnlocked(cfg, slot)) return slot;
        return -1;
    }

    /// <summary>Into the first free slot. True also when it is carried already.</summary>
    public bool Carry(QVConfigData? cfg, string id)
    {
        if (!CanCarry(cfg, id)) return false;
        return IsCarried(id) || CarryAt(cfg, id, FreeSlot(cfg));
    }

    /// <summary>A tower from another slot changes places with the one that is there.</summary>
    public bool CarryAt(QVConfigData? cfg, string id, int slot)
    {
        if (!CanCarry(cfg, id) || !IsSlotUnlocked(cfg, slot) || loadout[slot] == id) return false;
        int from = SlotOf(id);
        if (from >= 0) loadout[from] = loadout[slot];
        loadout[slot] = id;
        return true;
    }

    bool CanCarry(QVConfigData? cfg, string id) => QVMeta.TowerIndexOf(cfg, id) >= 0 && IsTowerUnlocked(cfg, id);

    public bool ClearSlot(int slot)
    {
        if (CarriedAt(slot) == "") return false;
        loadout[slot] = "";
        return true;
    }

    public bool Drop(string id) => ClearSlot(SlotOf(id));

    public bool ToggleCarry(QVConfigData? cfg, string id) => IsCarried(id) ? Drop(id) : Carry(cfg, id);

    /// <summary>Fills an empty loadout with the first towers that are unlocked, if the caller wants that.</summary>
    public bool EnsureNotEmpty(QVConfigData? cfg, bool seedWhenEmpty)
    {
        if (!seedWhenEmpty || !QVMeta.IsConfigured(cfg) || Array.Exists(loadout, id => id != "")) return false;
        bool carried = false;
        foreach (QVTowerDef tower in cfg.towers) carried |= Carry(cfg, tower.id);
        return carried;
    }
}
