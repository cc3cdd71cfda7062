namespace Ostrevan.Core;

/// <summary>One player's game, and its save file.</summary>
public sealed class GameState
{
    /// <summary>A file with a higher one comes from a newer game, and would lose what this one does not know.</summary>
    public const int CurrentVersion = 1;

    /// <summary>2 from the first wonder on.</summary>
    public int era = 1;

    /// <summary>The money to spend.</summary>
    public double drachma;

    /// <summary>All earnings since the last prestige.</summary>
    public double runLifetimeEarn;
    public int ownedPrestigePoints;

    /// <summary>-1: none.</summary>
    public int selectedWonder = -1;

    /// <summary>In the order of the balance.</summary>
    public IndustryState[] industries = [.. GameConfig.Industries.Select(_ => new IndustryState())];

    /// <summary>No rule uses it: an absence earns nothing.</summary>
    public long lastSaveUnixSeconds;
    public int saveVersion = CurrentVersion;

    public static GameState NewGame() => new();
}

public sealed class IndustryState
{
    public int owned;
    public bool hasManager;

    /// <summary>Output that waits to be collected, before the prestige factor.</summary>
    public double bucket;

    /// <summary>The bucket is full, and nothing more is made.</summary>
    public bool stalled;
}
