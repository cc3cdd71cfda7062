namespace VessarkQV.Core;

/// <summary>For trying out speed: every battle becomes one wave of very many enemies of all kinds.</summary>
public static class QVSwarm
{
    public const int MaxCount = 400;

    /// <summary>One enemy in this many is of this kind. The rest are grunts.</summary>
    static readonly (string Enemy, int OneIn)[] mix =
        [("runner", 5), ("armored", 8), ("drummer", 8), ("chariot", 10), ("berserker", 10), ("druid", 12)];

    /// <summary>Set once when the program starts; 0: battles stay as they are.</summary>
    public static int Count { get; set; }

    /// <summary>Writes into the numbers of a battle. Never hand it the numbers in force.</summary>
    public static void ApplyTo(QVConfigData? cfg)
    {
        if (cfg == null || Count < 1) return;
        int count = Math.Min(Count, MaxCount), grunts = count;
        List<QVWaveEntry> entries = [];
        foreach ((string enemy, int oneIn) in mix)
        {
            int share = count / oneIn;
            if (share > 0) entries.Add(new() { enemy = enemy, count = share });
            grunts -= share;
        }
        entries.Add(new() { enemy = "grunt", count = grunts });

        cfg.waves = [new() { interval = 0.02, entries = [.. entries] }];
        cfg.startLives = Math.Max(cfg.startLives, 3 * count);
        cfg.startGold = Math.Max(cfg.startGold, 2000);
    }
}
