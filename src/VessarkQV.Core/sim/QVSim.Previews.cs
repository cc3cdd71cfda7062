namespace VessarkQV.Core;

/// <summary>What players are told about the next wave.</summary>
public sealed partial class QVSim
{
    /// <summary>Kinds and counts as the wave lists them; while a wave runs, its own. Empty after the last one.</summary>
    public List<(int DefIndex, int Count)> NextWavePreview()
    {
        List<(int, int)> preview = [];
        if (WavesCompleted >= WavesTotal) return preview;
        foreach (QVWaveEntry entry in Cfg.waves[WavesCompleted].entries!)
            preview.Add((QVValidate.FindEnemy(Cfg, entry.enemy), entry.count));
        return preview;
    }

    /// <summary>
    /// The place of the wave that entrances warn of: the next one, or the running one while enemies are still to come. Else -1.
    /// </summary>
    public int AlertingWaveIndex => Phase switch
    {
        QVPhase.Build when WavesCompleted < WavesTotal => WavesCompleted,
        QVPhase.Wave when spawnedCount < spawnQueue.Length => WavesCompleted,
        _ => -1,
    };

    public bool AlertingWaveUsesLandEntrances => AlertingWaveUses(sea: false);
    public bool AlertingWaveUsesSeaEntrances => AlertingWaveUses(sea: true);

    /// <summary>Whether enemies may come out of this very entrance.</summary>
    public bool AlertingWaveUsesLandEntrance(int x, int y)
    {
        int entrance = InBounds(x, y) ? spawnCellKeys.IndexOf(CellKey(x, y)) : -1;
        return entrance >= 0 && AlertingWaveUsesLandEntrances && LandEntranceAllowed(entrance, AlertingWaveIndex);
    }

    bool AlertingWaveUses(bool sea)
    {
        if (AlertingWaveIndex < 0) return false;
        foreach (QVWaveEntry entry in Cfg.waves[AlertingWaveIndex].entries!)
            if (IsOfShips(entry) == sea) return true;
        return false;
    }

    internal bool ShipsCome => Array.Exists(Cfg.waves, wave => Array.Exists(wave.entries!, IsOfShips));

    bool IsOfShips(QVWaveEntry entry) => QVMath.IsTransport(Cfg.enemies[QVValidate.FindEnemy(Cfg, entry.enemy)]);
}
