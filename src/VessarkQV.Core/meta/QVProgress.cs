namespace VessarkQV.Core;

/// <summary>The best stars of each level, by its place in the campaign. A star on one level opens the next.</summary>
public sealed class QVProgress
{
    public const string Version = "qv1";

    readonly int[] stars;

    public QVProgress(int levelCount)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(levelCount);
        stars = new int[levelCount];
    }

    public int LevelCount => stars.Length;
    public int TotalStars => stars.Sum();
    public bool AnyProgress => TotalStars > 0;

    /// <summary>The first level without stars, or the last level.</summary>
    public int ResumeIndex => Array.IndexOf(stars, 0) is >= 0 and int index ? index : LevelCount - 1;

    public int StarsFor(int levelIndex) => Exists(levelIndex) ? stars[levelIndex] : 0;

    public bool IsUnlocked(int levelIndex) => levelIndex == 0 || Exists(levelIndex) && stars[levelIndex - 1] > 0;

    /// <summary>Whether it was better than before.</summary>
    public bool Record(int levelIndex, int earned)
    {
        if (!Exists(levelIndex) || earned <= stars[levelIndex]) return false;
        stars[levelIndex] = Math.Min(earned, QVCampaign.MaxStars);
        return true;
    }

    public void Clear() => Array.Clear(stars);

    bool Exists(int levelIndex) => levelIndex >= 0 && levelIndex < LevelCount;

    /// <summary>"qv1:2:1:0": the stars of three levels.</summary>
    public string Serialize() => $"{Version}:{string.Join(':', stars)}";

    /// <summary>The campaign may have grown or shrunk since the text was written.</summary>
    public static QVProgress Deserialize(string? raw, int levelCount)
    {
        QVProgress progress = new(levelCount);
        string[] parts = (raw ?? "").Split(':');
        if (parts[0] == Version)
            for (int i = 0; i < levelCount; i++) progress.Record(i, SavedCount.At(parts, i + 1));
        return progress;
    }
}
