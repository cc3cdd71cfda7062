namespace VessarkQV.Core;

public sealed partial class QVSim
{
    // waves
    public double WaveGapSeconds => 0;
    void RollOverToNextWave() { }
    void CompleteWave() { }

    // spawning
    public bool TrySpawnAtEntrance(int defIndex, int waveNumber, IReadOnlyList<QVWaveEntry>? cargoOverride) => false;
    bool AtShipGoal(double px, double py) => false;
    void MoorShip(QVEnemy ship) { }
    void StepUnloads(double dt) { }
    void FlushReinforcements() { }

    // movement
    void SolveCrowdSteps(double dt) { }
    void SolveCrowdLateral(double dt) { }

    // targeting
    double TurnRangeMult => 1;
    void RebuildBeaconIndex() { }
    QVEnemy? AcquireTarget(QVTower tower, double rangeMult) => null;
    QVEnemy? AcquireTargetInCone(QVTower tower) => null;
    void StepTurretHead(QVTower tower, double dt) { }
    void Fire(QVTower tower, QVEnemy target) { }
    double RateOf(QVTower tower) => 1;
    double RangeOf(QVTower tower, QVTowerDef def) => def.range;
    static double PerkValue(QVTower tower, string effect) => tower.perk?.effect == effect ? tower.perk.value : 0;
    double RainSpeedMul() => 1;

    // traps, yields
    void StepTrap(QVTower t, QVTowerDef def, double dt) { }
    void StepYield(QVTower t, QVTowerDef def, double dt) { }
    void StepGoalYield(double dt) { }
    public bool DousedByRain(QVTowerDef def) => false;
}

public struct QVShot;
public struct QVYield;
