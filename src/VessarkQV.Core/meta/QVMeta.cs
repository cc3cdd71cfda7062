namespace VessarkQV.Core;

/// <summary>What experience unlocks: towers, their perks, and slots of the loadout.</summary>
public static partial class QVMeta
{
    /// <summary>Slots of the loadout.</summary>
    public const int SlotCount = 6;

    /// <summary>
    /// The enemies of a battle with their counts, over all waves, in the order of their first appearance. Cargo is not counted.
    /// </summary>
    public static List<(string Enemy, int Count)> EnemyRoster(QVConfigData? levelCfg)
    {
        List<(string Enemy, int Count)> roster = [];
        foreach (QVWaveDef? wave in levelCfg?.waves ?? [])
            foreach (QVWaveEntry? entry in wave?.entries ?? [])
            {
                if (string.IsNullOrEmpty(entry?.enemy) || entry.count < 1) continue;
                int known = roster.FindIndex(line => line.Enemy == entry.enemy);
                if (known < 0) roster.Add((entry.enemy, entry.count));
                else roster[known] = (entry.enemy, roster[known].Count + entry.count);
            }
        return roster;
    }
}
