namespace VessarkObrent.Core;

/// <summary>A saved city, field by field as the text has it. A wave under way is not saved: it is fought again.</summary>
public sealed class ObrentSaveData
{
    public const int CurrentVersion = 2;

    public int version;

    /// <summary>Unix time in milliseconds. From here on the income of an absence is counted.</summary>
    public long lastSeenMs;
    public int gold;
    public int nextWave;
    public int segmentsSurvived;
    public int senateLevel;
    public int era;
    public bool senateDown;

    /// <summary>The first gift has been taken.</summary>
    public bool firstOpenDone;

    /// <summary>Null: the text is no save. A city without buildings has an empty list.</summary>
    public ObrentSaveBuilding[]? buildings;
}

/// <summary>A building of a saved city: see <see cref="Building2"/>.</summary>
public sealed class ObrentSaveBuilding
{
    /// <summary>The number of a <see cref="BKind"/>.</summary>
    public int kind;
    public int x, y, w, h;
    public double hp, maxHp;
    public int basePrice;
    public int level;
    public int invested;
    public int rebuildTotal, rebuildPaid, rebuildPaidTranches;
    public int timesDestroyed;
}
