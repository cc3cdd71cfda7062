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
}
