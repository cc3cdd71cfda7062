namespace VessarkQV.Core;

/// <summary>
/// What a player has earned over all battles, what that unlocked, and which towers go into the next one. There are no events for changes:
/// the caller that makes one also saves it.
/// </summary>
public sealed partial class QVMetaProgress
{
    /// <summary>Towers for which something was unlocked, in the order in which they are saved.</summary>
    readonly SortedDictionary<string, TowerState> towers = new(StringComparer.Ordinal);

    /// <summary>The tower in each slot; no text: none.</summary>
    readonly string[] loadout = ["", "", "", "", "", ""];

    /// <summary>A bit for each slot that was bought.</summary>
    int slotsOwnedMask;

    /// <summary>How many slots an old save counts as bought; <see cref="MigrateLegacySlots"/> turns them into bits.</summary>
    int legacyBoughtSlots;

    // --- Experience

    public int XpEarned { get; private set; }
    public int XpSpent { get; private set; }
    public int XpAvailable => XpEarned - XpSpent;

    public bool AddXp(int amount)
    {
        if (amount <= 0) return false;
        XpEarned = QVMath.AddClamped(XpEarned, amount);
        return true;
    }

    bool Spend(int cost)
    {
        if (cost <= 0 || cost > XpAvailable) return false;
        XpSpent += cost;
        return true;
    }

    // --- Towers and their perks

    public bool IsTowerUnlocked(QVConfigData? cfg, string id) =>
        QVMeta.MetaOf(cfg, id) is not { unlockCost: > 0 } || towers.TryGetValue(id, out TowerState? tower) && tower.unlocked;

    public bool IsPerkUnlocked(string towerId, string perkId) =>
        towers.TryGetValue(towerId, out TowerState? tower) && tower.perks.Contains(perkId);

    /// <summary>Perks that the numbers no longer have do not count.</summary>
    public int PerksUnlockedCount(QVConfigData? cfg, string towerId)
    {
        int count = 0;
        foreach (QVTowerPerkDef perk in QVMeta.PerksOf(cfg, towerId))
            if (IsPerkUnlocked(towerId, perk.id)) count++;
        return count;
    }

    public bool TryUnlockTower(QVConfigData? cfg, string id)
    {
        if (IsTowerUnlocked(cfg, id) || !Spend(QVMeta.MetaOf(cfg, id)!.unlockCost)) return false;
        StateOf(id).unlocked = true;
        return true;
    }

    public bool TryUnlockPerk(QVConfigData? cfg, string towerId, string perkId)
    {
        if (!IsTowerUnlocked(cfg, towerId) || IsPerkUnlocked(towerId, perkId)) return false;
        if (QVMeta.PerkOf(cfg, towerId, perkId) is not { } perk || perk.unlockCost > 0 && !Spend(perk.unlockCost)) return false;
        StateOf(towerId).perks.Add(perkId);
        return true;
    }

    TowerState StateOf(string id)
    {
        if (!towers.TryGetValue(id, out TowerState? state)) towers[id] = state = new();
        return state;
    }

    public void Clear()
    {
        towers.Clear();
        Array.Fill(loadout, "");
        XpEarned = XpSpent = slotsOwnedMask = legacyBoughtSlots = 0;
    }

    /// <summary>What was unlocked for one tower.</summary>
    sealed class TowerState
    {
        /// <summary>Bought. Towers that are free from the start never need it.</summary>
        public bool unlocked;
        public readonly SortedSet<string> perks = new(StringComparer.Ordinal);
    }
}
