namespace VessarkQV.Core;

/// <summary>
/// The saved text: version, experience earned and spent, slots bought, the loadout, and what each tower has unlocked, for example
/// "qvm3|950|900|4|arrow,brazier,,,,|brazier:1:sighting".
/// </summary>
public sealed partial class QVMetaProgress
{
    public const string Version = "qvm3";

    /// <summary>It has the number of bought slots instead of their bits.</summary>
    public const string LegacyCountVersion = "qvm2";

    public string Serialize()
    {
        (string version, int slots) = legacyBoughtSlots > 0 ? (LegacyCountVersion, legacyBoughtSlots) : (Version, slotsOwnedMask);
        IEnumerable<string> unlocked = towers.Select(tower =>
            $"{Sanitize(tower.Key)}:{(tower.Value.unlocked ? 1 : 0)}:{string.Join('+', tower.Value.perks.Select(Sanitize))}");
        return $"{version}|{XpEarned}|{XpSpent}|{slots}|{string.Join(',', loadout.Select(Sanitize))}|{string.Join(';', unlocked)}";
    }

    /// <summary>An id without the characters that hold the text together.</summary>
    static string Sanitize(string id) => string.Concat(id.Split('|', ',', ';', ':', '+'));

    public static QVMetaProgress Deserialize(string? raw)
    {
        QVMetaProgress progress = new();
        string[] parts = (raw ?? "").Split('|');
        if (parts.Length < 6 || parts[0] is not (Version or LegacyCountVersion)) return progress;

        progress.XpEarned = SavedCount.At(parts, 1);
        progress.XpSpent = Math.Min(SavedCount.At(parts, 2), progress.XpEarned);
        int slots = SavedCount.At(parts, 3);
        if (parts[0] == Version) progress.slotsOwnedMask = slots;
        else progress.legacyBoughtSlots = slots;

        string[] carried = parts[4].Split(',');
        for (int slot = 0; slot < Math.Min(carried.Length, QVMeta.SlotCount); slot++)
            if (!progress.IsCarried(carried[slot])) progress.loadout[slot] = carried[slot];
        foreach (string tower in parts[5].Split(';')) progress.ReadTower(tower.Split(':'));
        return progress;
    }

    void ReadTower(string[] parts)
    {
        if (parts.Length < 3 || parts[0] == "") return;
        TowerState state = towers[parts[0]] = new() { unlocked = parts[1] == "1" };
        state.perks.UnionWith(parts[2].Split('+', StringSplitOptions.RemoveEmptyEntries));
    }
}
