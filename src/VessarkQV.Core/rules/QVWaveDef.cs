namespace VessarkQV.Core;

/// <summary>So many enemies of one kind: in a wave, aboard a ship, or set free by a death.</summary>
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

    /// <summary>Above 0: the next wave starts by itself so many seconds after this one's last spawn.</summary>
    public double waveGapSeconds;

    /// <summary>Replaces what the ships of this wave carry, when there is any.</summary>
    public QVWaveEntry[]? cargo;
}

/// <summary>A building that stands when the battle begins.</summary>
public sealed class QVPrePlacedDef
{
    public string tower = "";
    public int x;
    public int y;
}
