namespace VessarkQV.Core;

/// <summary>How enemies come onto the board at its land entrances.</summary>
public sealed partial class QVSim
{
    /// <summary>At an entrance a body tries its own lane, then both sides, then the middle.</summary>
    const int LanesToTry = 4;

    /// <summary>Uses of <see cref="Hash01"/>.</summary>
    const int LaneSalt = 1, LeanSalt = 57;

    /// <summary>False when all entrances of the wave are occupied: try again in the next step.</summary>
    /// <param name="cargoOverride">What a ship carries instead of the usual men; null or empty: those.</param>
    public bool TrySpawnAtEntrance(int defIndex, int waveNumber, IReadOnlyList<QVWaveEntry>? cargoOverride)
    {
        if ((uint)defIndex >= (uint)Cfg.enemies.Length) return false;
        if (QVMath.IsTransport(Cfg.enemies[defIndex])) return TrySpawnShip(defIndex, waveNumber, cargoOverride);
        double x = wpX[0], y = wpY[0], lane = 0;
        if (!(IsFlowNav ? TryPickSpawnPoint(waveNumber, ref x, ref y) : TryPickSpawnLane(out lane))) return false;

        QVEnemy enemy = NewEnemy(defIndex, waveNumber, x, y);
        if (IsFlowNav) FaceTheWay(enemy, OffRoadBias);
        else TakeLane(enemy, lane);
        Enemies.Add(enemy);
        SegmentPassCounts[0]++;
        if (behaviorByDef[defIndex] == Behavior.Bites) TryBite(enemy);
        return true;
    }

    QVEnemy NewEnemy(int defIndex, int waveNumber, double x, double y)
    {
        QVEnemyDef def = Cfg.enemies[defIndex];
        double hp = QVMath.HpForWave(Cfg, def, waveNumber);
        return new()
        {
            spawnId = nextSpawnId++,
            defIndex = defIndex,
            hp = hp,
            maxHp = hp,
            posX = x,
            posY = y,
            spawnWave = waveNumber,
            rangedCooldown = behaviorByDef[defIndex] == Behavior.Shoots ? def.rangedPeriod : 0,
        };
    }

    /// <summary>A new body that steers by a field looks where the field sends it.</summary>
    void FaceTheWay(QVEnemy enemy, double offRoadBias)
    {
        if (!FieldOf(enemy.isShip).SampleFlow(enemy.posX, enemy.posY, CornerCut, offRoadBias, out enemy.headX, out enemy.headY))
            enemy.headY = 1;
        enemy.leanSide = Hash01(enemy.spawnId, LeanSalt) < 0.5 ? -1 : 1;
        enemy.dist = ProgressOf(enemy);
    }

    void TakeLane(QVEnemy enemy, double lane)
    {
        enemy.latPref = FormationLane(enemy.spawnId);
        enemy.lat = lane;
        WriteDisplayOffset(enemy);
    }

    /// <summary>The sideways place on the road that a body likes best.</summary>
    double FormationLane(int spawnId) => (2 * Hash01(spawnId, LaneSalt) - 1) * (Cfg.crowd?.laneHalfWidth ?? 0);

    /// <summary>The offset from the position on the way to the body: it stands in its lane, and its way has round corners.</summary>
    void WriteDisplayOffset(QVEnemy enemy)
    {
        SmoothPointOnPath(enemy.dist, out double smoothX, out double smoothY);
        PointOnPath(enemy.dist, out double x, out double y);
        MarchingFrame(enemy.dist, out double dx, out double dy);
        enemy.offX = smoothX - x - dy * enemy.lat;
        enemy.offY = smoothY - y + dx * enemy.lat;
    }

    double LaneToTry(int attempt, double side) => attempt switch
    {
        0 => FormationLane(nextSpawnId),
        1 => side,
        2 => -side,
        _ => 0,
    };

    bool TryPickSpawnLane(out double lane)
    {
        lane = 0;
        if (Cfg.crowd is not { enabled: true } crowd) return true;
        for (int attempt = 0; attempt < LanesToTry; attempt++)
        {
            lane = LaneToTry(attempt, crowd.maxOffset);
            if (LaneIsFree(lane, 2 * crowd.bodyRadius)) return true;
        }
        return false;
    }

    bool LaneIsFree(double lane, double clearance)
    {
        foreach (QVEnemy enemy in Enemies)
        {
            double side = lane - enemy.lat;
            if (enemy.alive && enemy.dist < clearance && enemy.dist * enemy.dist + side * side < clearance * clearance) return false;
        }
        return true;
    }

    /// <summary>Successive bodies take turns at the entrances. Without any, they come where the way begins.</summary>
    bool TryPickSpawnPoint(int waveNumber, ref double px, ref double py)
    {
        double clearance = Cfg.crowd is { enabled: true } ? 2 * Cfg.crowd.bodyRadius : 0, side = Cfg.crowd?.laneHalfWidth ?? 0;
        for (int i = 0; i < spawnCellKeys.Count; i++)
        {
            int entrance = (nextSpawnId + i) % spawnCellKeys.Count;
            if (!LandEntranceAllowed(entrance, waveNumber - 1)) continue;
            (int x, int y) = CellOf(spawnCellKeys[entrance]);
            if (!SampleFlow(x + 0.5, y + 0.5, out double dx, out double dy)) dy = 1;
            for (int attempt = 0; attempt < LanesToTry; attempt++)
            {
                double lane = LaneToTry(attempt, side);
                px = x + 0.5 - dy * lane;
                py = y + 0.5 + dx * lane;
                if (IsFree(px, py, clearance * clearance, shipsOnly: false)) return true;
            }
        }
        return spawnCellKeys.Count == 0;
    }

    bool IsFree(double x, double y, double clearanceSq, bool shipsOnly)
    {
        foreach (QVEnemy enemy in Enemies)
        {
            double dx = enemy.posX - x, dy = enemy.posY - y;
            if (dx * dx + dy * dy < clearanceSq && enemy.alive && (enemy.isShip || !shipsOnly)) return false;
        }
        return true;
    }

    internal bool WavesComeFrom(int entrance) => Enumerable.Range(0, WavesTotal).Any(wave => LandEntranceAllowed(entrance, wave));

    /// <summary>A wave may name its entrances. Else a level may open them one by one during its first four waves.</summary>
    bool LandEntranceAllowed(int entrance, int waveIndex)
    {
        if (waveIndex >= 0 && waveIndex < WavesTotal && Cfg.waves[waveIndex].entrances is { Length: > 0 } entrances)
            return Array.IndexOf(entrances, entrance) >= 0;
        if (!Cfg.stagedLandEntrances || waveIndex > 3 || spawnCellKeys.Count < 2) return true;
        return entrance == waveIndex switch
        {
            <= 1 => 0,
            3 when spawnCellKeys.Count > 2 => 2,
            _ => 1,
        };
    }

    /// <summary>The kind of each single body in a list of kinds and counts. Unknown kinds are left out.</summary>
    int[] OneByOne(IReadOnlyList<QVWaveEntry> entries) =>
    [
        .. entries.SelectMany(entry => Enumerable.Repeat(QVValidate.FindEnemy(Cfg, entry.enemy), entry.count)).Where(kind => kind >= 0),
    ];
}
