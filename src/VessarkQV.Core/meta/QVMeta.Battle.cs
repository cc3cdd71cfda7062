namespace VessarkQV.Core;

/// <summary>What a battle takes over from all that was unlocked.</summary>
public static partial class QVMeta
{
    /// <summary>Numbers whose towers may take the perks that the player has unlocked.</summary>
    public static QVConfigData ApplyToConfig(QVConfigData cfg, QVMetaProgress? progress)
    {
        ArgumentNullException.ThrowIfNull(cfg);
        return progress == null ? cfg : WithPerks(cfg, progress.IsPerkUnlocked);
    }

    /// <summary>For battles without a player's progress.</summary>
    public static QVConfigData GrantAllPerks(QVConfigData cfg)
    {
        ArgumentNullException.ThrowIfNull(cfg);
        return WithPerks(cfg, (_, _) => true);
    }

    static QVConfigData WithPerks(QVConfigData cfg, Func<string, string, bool> isUnlocked)
    {
        if (!IsConfigured(cfg)) return cfg;
        QVConfigData copy = cfg.ShallowCopy();
        copy.towers = Array.ConvertAll(cfg.towers, source =>
        {
            QVTowerDef tower = source.Clone();
            tower.perks = Array.FindAll(PerksOf(cfg, tower.id), perk => isUnlocked(tower.id, perk.id));
            return tower;
        });
        return copy;
    }

    /// <summary>The perks that a tower may take in this battle.</summary>
    public static QVTowerPerkDef[] AvailablePerks(QVConfigData? cfg, string? towerId)
    {
        int index = TowerIndexOf(cfg, towerId);
        return index < 0 ? EmptyPerks : cfg!.towers[index].perks ?? EmptyPerks;
    }

    /// <summary>The index of the tower in each slot of the loadout, -1 where there is none.</summary>
    public static int[] ResolveLoadout(QVConfigData? cfg, QVMetaProgress? progress)
    {
        int[] loadout = FullLoadout(cfg);
        if (progress == null || !IsConfigured(cfg)) return loadout;
        for (int slot = 0; slot < SlotCount; slot++)
        {
            string id = progress.CarriedAt(slot);
            bool open = progress.IsSlotUnlocked(cfg, slot) && progress.IsTowerUnlocked(cfg, id);
            loadout[slot] = open ? TowerIndexOf(cfg, id) : -1;
        }
        return loadout;
    }

    /// <summary>The first towers of the numbers, unlocked or not.</summary>
    public static int[] FullLoadout(QVConfigData? cfg)
    {
        int[] loadout = new int[SlotCount];
        for (int slot = 0; slot < SlotCount; slot++) loadout[slot] = slot < cfg?.towers.Length ? slot : -1;
        return loadout;
    }
}
