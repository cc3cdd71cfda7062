namespace VessarkQV.Core;

public sealed partial class QVSim
{
    /// <summary>One fixed step. The order is part of the rules: replays and forecasts depend on it.</summary>
    public void Tick(double dt)
    {
        ShotsThisTick.Clear();
        HitsThisTick.Clear();
        ProjectileEndsThisTick.Clear();
        YieldsThisTick.Clear();
        if (Phase != QVPhase.Wave)
        {
            FinishFlights(dt);
            return;
        }

        Time += dt;
        waveTime += dt;
        StepGoalYield(dt);
        SpawnDue();
        SolveCrowdSteps(dt);
        if (!MoveEnemies(dt)) return;
        SolveCrowdLateral(dt);
        Recover(dt);
        StepProjectiles(dt);
        StepFire(dt);
        StepVulnerable(dt);
        StepFreeze(dt);
        StepMireResidue(dt);
        for (int i = 0; i < mechanics.Count; i++) mechanics[i].OnTick(this, dt);
        if (Phase == QVPhase.Defeat) return;
        LightEnemies();
        if (!StepTowers(dt)) return;
        FlushReinforcements();
        StepUnloads(dt);
        Enemies.RemoveAll(static enemy => !enemy.alive);
        EndWaveWhenDue();
    }

    /// <summary>Between waves what is in the air still lands, fires burn down and heads come to rest.</summary>
    void FinishFlights(double dt)
    {
        StepProjectiles(dt);
        StepFire(dt);
        FlushReinforcements();
        foreach (QVTower tower in Towers)
            if (DefOf(tower).turnSpeedDegPerSec > 0) StepTurretHead(tower, dt);
    }

    /// <summary>An occupied entrance stops the queue for this step; nobody is skipped.</summary>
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

    /// <summary>False when the battle was lost on the way: the step ends there.</summary>
    bool MoveEnemies(double dt)
    {
        for (int i = 0; i < Enemies.Count; i++)
        {
            QVEnemy enemy = Enemies[i];
            if (!enemy.alive) continue;
            if (enemy.isShip)
            {
                Sail(enemy, dt);
                continue;
            }
            int behavior = behaviorByDef[enemy.defIndex];
            if (behavior == 2) ShootRoadside(enemy, dt);
            if (enemy.biteTimer > BiteDue)
            {
                enemy.biteTimer -= dt;
                continue;
            }
            if (Walk(enemy, dt, behavior)) continue;
            Leak(enemy);
            if (Phase == QVPhase.Defeat) return false;
        }
        return true;
    }

    void Sail(QVEnemy ship, double dt)
    {
        if (ship.unloadTimer > 0) return;
        ship.posX += ship.velX * dt;
        ship.posY += ship.velY * dt;
        ClampToBoard(ship);
        ship.dist = SeaProgressAt(ship.posX, ship.posY);
        if (AtShipGoal(ship.posX, ship.posY)) MoorShip(ship);
    }

    /// <summary>False when the enemy reached the goal.</summary>
    bool Walk(QVEnemy enemy, double dt, int behavior)
    {
        int segment = SegmentOfDist(enemy.dist);
        double oldX = enemy.posX, oldY = enemy.posY;
        if (IsFlowNav)
        {
            enemy.posX += enemy.velX * dt;
            enemy.posY += enemy.velY * dt;
            ClampToBoard(enemy);
            enemy.dist = ProgressAt(enemy.posX, enemy.posY);
            if (AtGoal(enemy.posX, enemy.posY)) return false;
        }
        else
        {
            enemy.dist += enemy.stepThisTick;
            if (enemy.dist >= PathLength) return false;
            PointOnPath(enemy.dist, out enemy.posX, out enemy.posY);
        }

        int now = SegmentOfDist(enemy.dist);
        if (now != segment && now is >= 0 and < Segments) SegmentPassCounts[now]++;
        if (behavior == 1 && (Math.Floor(enemy.posX) != Math.Floor(oldX) || Math.Floor(enemy.posY) != Math.Floor(oldY))) TryBite(enemy);
        return true;
    }

    void Leak(QVEnemy enemy)
    {
        enemy.alive = false;
        if (enemy.debugSpawn) return;
        int cost = Cfg.enemies[enemy.defIndex].livesCost;
        leakedThisWave++;
        maxLeakedLivesCostThisWave = Math.Max(maxLeakedLivesCostThisWave, cost);
        leakedDefIndicesThisWave.Add(enemy.defIndex);
        if (!LeakIsTaken(enemy)) Lives = QVMath.AddClamped(Lives, -cost);
        if (Lives <= 0) Phase = QVPhase.Defeat;
    }

    bool LeakIsTaken(QVEnemy enemy)
    {
        for (int i = 0; i < mechanics.Count; i++)
            if (mechanics[i].OnEnemyLeaked(this, enemy)) return true;
        return false;
    }

    /// <summary>False when the battle was lost on the way: the step ends there.</summary>
    bool StepTowers(double dt)
    {
        for (int i = 0; i < Towers.Count; i++)
        {
            QVTower tower = Towers[i];
            switch (QVMath.AttackKindOf(DefOf(tower)))
            {
                case QVAttackKind.Trap: StepTrap(tower, dt); break;
                case QVAttackKind.Yield: StepYield(tower, dt); break;
                case QVAttackKind.Mire or QVAttackKind.Beacon: break;
                default: StepShooter(tower, dt); break;
            }
            if (Phase == QVPhase.Defeat) return false;
        }
        return true;
    }

    void StepShooter(QVTower tower, double dt)
    {
        QVTowerDef def = DefOf(tower);
        if (DousedByRain(def))
        {
            tower.hasAim = false;
            return;
        }
        tower.cooldown -= dt;
        bool turns = def.turnSpeedDegPerSec > 0;
        QVEnemy? target = AcquireTarget(tower, turns ? CombatNumbers.turnRangeMult : 1);
        AimAt(tower, target);
        if (turns) StepTurretHead(tower, dt);
        if (tower.cooldown > 0) return;
        if (turns) target = AcquireTarget(tower, ahead: true);
        if (target == null)
        {
            tower.cooldown = 0;
            return;
        }
        Fire(tower, target, dt);
        tower.cooldown = 1 / RateOf(tower);
    }

    static void AimAt(QVTower tower, QVEnemy? target)
    {
        if (target == null)
        {
            tower.hasAim = false;
            return;
        }
        double dx = target.posX - (tower.cellX + 0.5), dy = target.posY - (tower.cellY + 0.5), length = Math.Sqrt(dx * dx + dy * dy);
        if (length <= 1e-9) return;
        tower.aimDirX = dx / length;
        tower.aimDirY = dy / length;
        tower.hasAim = true;
    }
}
