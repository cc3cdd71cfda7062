namespace VessarkQV.Core;

/// <summary>A number of enemies of one kind: in a wave, aboard a ship, or set free by a death.</summary>
public sealed class QVWaveEntry
{
    /// <summary>An enemy's id.</summary>
    public string enemy = "";
    public int count;
}

/// <summary>What one wave sends, and how fast.</summary>
public sealed class QVWaveDef
{
    /// <summary>Seconds between two spawns.</summary>
    public double interval;
    public QVWaveEntry[]? entries;

    /// <summary>Indices of the land entrances that it may use; null or empty: all.</summary>
    public int[]? entrances;

    /// <summary>Seconds from the last spawn of this wave to the next wave, which then starts by itself; 0: as the numbers say.</summary>
    public double waveGapSeconds;

    /// <summary>Replaces what the ships of this wave carry, when there is any.</summary>
    public QVWaveEntry[]? cargo;

    /// <summary>Where it stands in the file of a built-in level; 0: in none.</summary>
    internal int line;

    /// <summary>Shares its lists with the copy.</summary>
    internal QVWaveDef ShallowCopy() => (QVWaveDef)MemberwiseClone();
}

/// <summary>A building that stands when the battle begins.</summary>
public sealed class QVPrePlacedDef
{
    public string tower = "";
    public int x;
    public int y;
}
