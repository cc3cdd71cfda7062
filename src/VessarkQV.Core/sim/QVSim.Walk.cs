namespace VessarkQV.Core;

/// <summary>The step of each enemy, and what happens on the way: bites, shots at the roadside, arrival.</summary>
public sealed partial class QVSim
{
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
            Behavior behavior = behaviorByDef[enemy.defIndex];
            if (behavior == Behavior.Shoots) ShootRoadside(enemy, dt);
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

    /// <summary>False when the enemy reached the goal.</summary>
    bool Walk(QVEnemy enemy, double dt, Behavior behavior)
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
        if (now != segment) SegmentPassCounts[now]++;
        bool inNewCell = Math.Floor(enemy.posX) != Math.Floor(oldX) || Math.Floor(enemy.posY) != Math.Floor(oldY);
        if (inNewCell && behavior == Behavior.Bites) TryBite(enemy);
        return true;
    }

    void Leak(QVEnemy enemy)
    {
        enemy.alive = false;
        if (enemy.debugSpawn) return;
        int cost = DefOf(enemy).livesCost;
        leakedThisWave++;
        maxLeakedLivesCostThisWave = Math.Max(maxLeakedLivesCostThisWave, cost);
        leakedDefIndicesThisWave.Add(enemy.defIndex);
        if (!LeakIsTaken(enemy)) Lives = QVMath.AddClamped(Lives, -cost);
        if (Lives <= 0) Phase = QVPhase.Defeat;
    }

    /// <summary>The kind that has ended the battle alone: it costs every life that a battle begins with. Null: there was none.</summary>
    public QVEnemyDef? EndedBy =>
        Phase == QVPhase.Defeat && leakedDefIndicesThisWave is [.., var last] && Cfg.enemies[last].livesCost >= Cfg.startLives
            ? Cfg.enemies[last]
            : null;

    bool LeakIsTaken(QVEnemy enemy)
    {
        for (int i = 0; i < mechanics.Count; i++)
            if (mechanics[i].OnEnemyLeaked(this, enemy)) return true;
        return false;
    }
}
