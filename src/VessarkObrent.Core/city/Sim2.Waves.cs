namespace VessarkObrent.Core;

// Waves, and where their enemies come in.
partial class Sim2
{
    ObrentWaveDef WaveRow(int m) => Cfg.waves[Cfg.WaveInLoop(m) - 1];

    /// <summary>The enemies of the next wave, in the order of its row in the table.</summary>
    public List<(int EnemyRow, int Count)> NextWavePreview()
    {
        List<(int, int)> preview = [];
        foreach (ObrentWaveEntry entry in WaveRow(NextWave).entries) preview.Add((Cfg.FindEnemy(entry.enemy), entry.count));
        return preview;
    }

    public int[] NextWaveGates() => WaveRow(NextWave).gates;
    public int[] CurrentWaveGates() => WaveRow(Math.Max(1, CurrentWave)).gates;

    public bool StartNextWave()
    {
        if (WaveActive) return false;
        StartWave(NextWave);
        return true;
    }

    void StartWave(int m)
    {
        Phase = Phase.Wave;
        CurrentWave = m;
        Muster(WaveRow(m));
        waveTime = nextSpawnAt = 0;
        spawned = 0;
        waveGoldStart = Gold;
        waveGrabbed = 0;
        foreach (Building2 building in Buildings)
            if (building.IsTower) building.cooldown = 0;
    }

    /// <summary>Queues the wave's enemies. They take its gates in turn.</summary>
    void Muster(ObrentWaveDef wave)
    {
        queue.Clear();
        foreach (ObrentWaveEntry entry in wave.entries)
        {
            int row = Cfg.FindEnemy(entry.enemy);
            double hp = HpForWave(row, CurrentWave);
            for (int i = 0; i < entry.count; i++)
                queue.Add((new Enemy2 { defIndex = row, hp = hp, maxHp = hp }, wave.gates[queue.Count % wave.gates.Length]));
        }

        Enemies.EnsureCapacity(queue.Count);
    }

    /// <param name="enemyRow">Index in the numbers' table of enemies.</param>
    /// <param name="m">The wave, from 1, counted through all loops.</param>
    public double HpForWave(int enemyRow, int m)
    {
        ObrentEnemyDef enemy = Cfg.enemies[enemyRow];
        if (enemy.scaleHp) return enemy.hp * Math.Pow(Cfg.hpScaleBase, m - 1);
        return enemy.id == "boss" ? enemy.hp * Math.Pow(Cfg.bossLoopMult, Cfg.LoopOfWave(m)) : enemy.hp;
    }

    void SpawnDueEnemies()
    {
        while (spawned < queue.Count && waveTime >= nextSpawnAt - Slack)
        {
            (Enemy2 enemy, int gate) = queue[spawned++];
            enemy.spawnId = nextSpawnId++;
            (enemy.x, enemy.y) = GatePos[gate];
            SpreadSpawn(gate, enemy.spawnId, ref enemy.x, ref enemy.y);
            NudgeSpawnOffBuildings(gate, ref enemy.x, ref enemy.y);
            LockTarget(enemy);
            Enemies.Add(enemy);
            nextSpawnAt += WaveRow(CurrentWave).interval;
        }
    }

    /// <summary>Moves a spawn along its edge, so that a wave does not come in at one point.</summary>
    void SpreadSpawn(int gate, int spawnId, ref double x, ref double y)
    {
        bool alongX = gate < 2;
        ref double along = ref alongX ? ref x : ref y;
        int length = alongX ? Cols : Rows;
        double offset = (SpawnHash01(spawnId, gate) - 0.5) * (length - 1) * Cfg.spawnSpreadFrac;
        along = Math.Clamp(along + offset, 0.5, length - 0.5);
    }

    /// <summary>A number from 0 to below 1 that looks random, but is always the same for the same enemy and gate.</summary>
    public static double SpawnHash01(int spawnId, int gate)
    {
        unchecked
        {
            uint h = (uint)(spawnId + 1) * 2654435761u + (uint)gate * 40503u + 8u;
            h = (h ^ h >> 15) * 2246822519u;
            h = (h ^ h >> 13) * 3266489917u;
            return (h & 0xFFFFFF ^ h >> 16) / 16777216.0;
        }
    }

    /// <summary>Moves a spawn to the nearest free cell of its edge: east before west, south before north.</summary>
    void NudgeSpawnOffBuildings(int gate, ref double x, ref double y)
    {
        int cellX = (int)Math.Floor(x), cellY = (int)Math.Floor(y);
        if (OccupantAlive(cellX, cellY) == null) return;
        bool alongX = gate < 2;
        int length = alongX ? Cols : Rows;
        for (int distance = 1; distance < length; distance++)
            for (int side = distance; side >= -distance; side -= 2 * distance)
            {
                int toX = alongX ? cellX + side : cellX, toY = alongX ? cellY : cellY + side;
                if (!InBounds(toX, toY) || OccupantAlive(toX, toY) != null) continue;
                if (alongX) x = toX + 0.5;
                else y = toY + 0.5;
                return;
            }
    }

    void EndWaveWhenOver()
    {
        bool late = waveTime >= Cfg.waveMaxSeconds;
        if (late) Enemies.Clear();
        if (!late && (spawned < queue.Count || Enemies.Count > 0)) return;
        int reward = Cfg.WaveReward(CurrentWave);
        int credited = GrantGold(reward);
        segWaveRewardAccum += reward;
        CloseWave();
        WaveRewarded?.Invoke(credited);
    }
}
