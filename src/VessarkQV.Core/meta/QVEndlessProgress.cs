namespace VessarkQV.Core;

/// <summary>The best endless run on each level: the one with the most kills, and the waves survived in it.</summary>
public sealed class QVEndlessProgress
{
    public const string Version = "qve2";

    /// <summary>It has waves only.</summary>
    public const string LegacyVersion = "qve1";

    readonly int[] bestKills;
    readonly int[] bestWave;

    public QVEndlessProgress(int levelCount)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(levelCount);
        bestKills = new int[levelCount];
        bestWave = new int[levelCount];
    }

    public int LevelCount => bestKills.Length;
    public bool AnyProgress => Array.Exists(bestKills, kills => kills > 0) || Array.Exists(bestWave, wave => wave > 0);

    public int BestKills(int levelIndex) => Exists(levelIndex) ? bestKills[levelIndex] : 0;
    public int BestWave(int levelIndex) => Exists(levelIndex) ? bestWave[levelIndex] : 0;

    /// <summary>Whether it was better than before. Fewer waves with more kills are better.</summary>
    public bool Record(int levelIndex, int kills, int wavesSurvived)
    {
        if (!Exists(levelIndex) || kills <= bestKills[levelIndex]) return false;
        bestKills[levelIndex] = kills;
        bestWave[levelIndex] = Math.Max(wavesSurvived, 0);
        return true;
    }

    bool Exists(int levelIndex) => levelIndex >= 0 && levelIndex < LevelCount;

    /// <summary>"qve2:14:6:0:0": 14 kills in 6 waves on the first of two levels.</summary>
    public string Serialize() => $"{Version}:{string.Join(':', bestKills.Zip(bestWave, (kills, wave) => $"{kills}:{wave}"))}";

    /// <summary>All levels of a saved text in today's form, whether the campaign has them or not.</summary>
    public static string Modernize(string raw) =>
        raw.StartsWith(LegacyVersion + ":", StringComparison.Ordinal) ? Deserialize(raw, raw.Split(':').Length - 1).Serialize() : raw;

    public static QVEndlessProgress Deserialize(string? raw, int levelCount)
    {
        QVEndlessProgress progress = new(levelCount);
        string[] parts = (raw ?? "").Split(':');
        if (parts[0] == LegacyVersion)
            for (int i = 0; i < levelCount; i++) progress.bestWave[i] = SavedCount.At(parts, i + 1);
        if (parts[0] == Version)
            for (int i = 0; i < levelCount && 2 * i + 2 < parts.Length; i++)
            {
                progress.bestKills[i] = SavedCount.At(parts, 2 * i + 1);
                progress.bestWave[i] = SavedCount.At(parts, 2 * i + 2);
            }
        return progress;
    }
}
