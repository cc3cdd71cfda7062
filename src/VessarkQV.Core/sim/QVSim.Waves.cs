namespace VessarkQV.Core;

/// <summary>How a wave begins, sends its enemies, ends and pays.</summary>
public sealed partial class QVSim
{
    /// <summary>Seconds from the last spawn of the current wave to the start of the next one; 0 when the player starts each wave.</summary>
    public double WaveGapSeconds
    {
        get
        {
            double own = WavesCompleted < WavesTotal ? Cfg.waves[WavesCompleted].waveGapSeconds : 0;
            return own > 0 ? own : Math.Max(Cfg.waveGapSeconds, 0);
        }
    }

    /// <summary>Waves follow each other by the clock.</summary>
    public bool TimedWaves => WaveGapSeconds > 0;

    bool NextWaveComesByItself => TimedWaves && WavesCompleted + 1 < WavesTotal;

    /// <summary>False when there is no wave left to start, or one is still running.</summary>
    public bool StartNextWave()
    {
        if (Phase != QVPhase.Build || WavesCompleted >= WavesTotal) return false;
        BeginWave();
        ResetTowerClocksForWaveStart();
        Phase = QVPhase.Wave;
        TellWaveStarted();
        return true;
    }

    void BeginWave()
    {
        spawnQueue = OneByOne(Cfg.waves[WavesCompleted].entries!);
        spawnedCount = 0;
        waveTime = nextSpawnAt = 0;
        waveSpawnsDoneAt = -1;
        killedThisWave = leakedThisWave = maxLeakedLivesCostThisWave = 0;
        leakedDefIndicesThisWave.Clear();
        Array.Clear(SegmentPassCounts);
    }

    void ResetTowerClocksForWaveStart()
    {
        foreach (QVTower tower in Towers)
        {
            tower.cooldown = tower.trapTimer = 0;
            tower.trapState = QVTrapState.Armed;
            tower.yieldTimer = QVMath.YieldPeriodOf(DefOf(tower));
        }
    }

    /// <summary>An occupied entrance stops the queue for this step; no enemy is skipped.</summary>
    void SpawnDue()
    {
        QVWaveDef wave = Cfg.waves[WavesCompleted];
        while (spawnedCount < spawnQueue.Length && waveTime >= nextSpawnAt - 1e-9)
        {
            if (!TrySpawnAtEntrance(spawnQueue[spawnedCount], WavesCompleted + 1, wave.cargo)) return;
            if (++spawnedCount == spawnQueue.Length) waveSpawnsDoneAt = waveTime;
            nextSpawnAt += wave.interval;
        }
    }

    void TellWaveStarted()
    {
        for (int i = 0; i < mechanics.Count; i++) mechanics[i].OnWaveStarted(this);
    }

    /// <summary>
    /// A timed wave rolls into the next by the clock alone, however many enemies are left. All others end when none is left.
    /// </summary>
    void EndWaveWhenDue()
    {
        if (NextWaveComesByItself)
        {
            if (waveSpawnsDoneAt >= 0 && waveTime >= waveSpawnsDoneAt + WaveGapSeconds - 1e-9) RollOverToNextWave();
        }
        else if (spawnedCount == spawnQueue.Length && Enemies.Count == 0) CompleteWave();
    }

    /// <summary>Enemies still on the board stay and count for the next wave; towers go on without a break.</summary>
    void RollOverToNextWave()
    {
        SettleWave();
        BeginWave();
        TellWaveStarted();
    }

    void CompleteWave()
    {
        foreach (QVTower tower in Towers) tower.hasAim = false;
        SettleWave();
        Phase = WavesCompleted >= WavesTotal ? QVPhase.Victory : QVPhase.Build;
        if (Phase != QVPhase.Build) return;
        for (int i = 0; i < mechanics.Count; i++) mechanics[i].OnPrepPhase(this);
    }

    /// <summary>The reward is paid however many got through.</summary>
    void SettleWave()
    {
        SegmentPassCounts.CopyTo(LastWaveSegmentPassCounts, 0);
        WavesCompleted++;
        int reward = QVMath.WaveReward(Cfg, WavesCompleted);
        for (int i = 0; i < mechanics.Count; i++) reward = mechanics[i].OnWaveReward(reward, this);
        Earn(reward);
        if (mechanics.Count == 0) return;
        WaveResult result = new()
        {
            waveNumber = WavesCompleted,
            killed = killedThisWave,
            leaked = leakedThisWave,
            leakedDefIndices = [.. leakedDefIndicesThisWave],
        };
        for (int i = 0; i < mechanics.Count; i++) mechanics[i].OnWaveResolved(this, result);
    }

    /// <summary>Seconds until the next ship comes, in this wave or by the clock in the next; infinite when none is due.</summary>
    public double ScheduledShipInSeconds
    {
        get
        {
            if (Phase != QVPhase.Wave || !HasSeaRoute) return double.PositiveInfinity;
            for (int i = spawnedCount; i < spawnQueue.Length; i++)
                if (QVMath.IsTransport(Cfg.enemies[spawnQueue[i]]))
                    return Math.Max(0, nextSpawnAt + Cfg.waves[WavesCompleted].interval * (i - spawnedCount) - waveTime);

            if (!NextWaveComesByItself || waveSpawnsDoneAt < 0) return double.PositiveInfinity;
            QVWaveDef next = Cfg.waves[WavesCompleted + 1];
            int before = 0;
            foreach (QVWaveEntry entry in next.entries!)
            {
                if (IsOfShips(entry))
                    return Math.Max(0, waveSpawnsDoneAt + WaveGapSeconds - waveTime + next.interval * before);
                before += entry.count;
            }
            return double.PositiveInfinity;
        }
    }
}
