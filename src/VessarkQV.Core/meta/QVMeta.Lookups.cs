using System.Diagnostics.CodeAnalysis;

namespace VessarkQV.Core;

public static partial class QVMeta
{
    public static readonly QVTowerPerkDef[] EmptyPerks = [];

    /// <summary>Whether anything has to be unlocked. If not, all towers, perks and slots are open.</summary>
    public static bool IsConfigured([NotNullWhen(true)] QVConfigData? cfg) => cfg?.meta.towers is { Length: > 0 };

    public static QVTowerMetaDef? MetaOf(QVConfigData? cfg, string? towerId)
    {
        foreach (QVTowerMetaDef entry in cfg?.meta.towers ?? [])
            if (entry.id == towerId) return entry;
        return null;
    }

    /// <summary>-1 for a tower that the numbers do not have.</summary>
    public static int TowerIndexOf(QVConfigData? cfg, string? towerId) =>
        cfg == null || string.IsNullOrEmpty(towerId) ? -1 : QVValidate.FindTower(cfg, towerId);

    /// <summary>All perks that there are for a tower.</summary>
    public static QVTowerPerkDef[] PerksOf(QVConfigData? cfg, string? towerId) => MetaOf(cfg, towerId)?.perks ?? EmptyPerks;

    public static QVTowerPerkDef? PerkOf(QVConfigData? cfg, string? towerId, string? perkId)
    {
        foreach (QVTowerPerkDef perk in PerksOf(cfg, towerId))
            if (perk.id == perkId) return perk;
        return null;
    }

    /// <summary>Slots that are free or for sale.</summary>
    public static int MaxSlots(QVConfigData? cfg) =>
        IsConfigured(cfg) ? Math.Min(FreeSlots(cfg) + (cfg.meta.slotCost?.Length ?? 0), SlotCount) : SlotCount;

    /// <summary>Experience; -1 for a slot that is not for sale.</summary>
    public static int SlotCost(QVConfigData? cfg, int slotIndex) =>
        IsConfigured(cfg) && slotIndex >= FreeSlots(cfg) && slotIndex < MaxSlots(cfg) ? cfg.meta.slotCost![slotIndex - FreeSlots(cfg)] : -1;

    internal static int FreeSlots(QVConfigData cfg) => Math.Max(cfg.meta.startSlots, 1);
}
