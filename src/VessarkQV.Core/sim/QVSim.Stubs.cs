namespace VessarkQV.Core;

public sealed partial class QVSim
{
    const double BiteDue = 1e-9;

    // actions
    public int FootprintOfTower(QVTower? t) => 1;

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
    void RawPointOnPath(double d, out double x, out double y) => x = y = 0;
    void SolveCrowdSteps(double dt) { }
    void SolveCrowdLateral(double dt) { }
    public void PointOnPath(double d, out double x, out double y) => x = y = 0;

    // targeting
    double TurnRangeMult => 1;
    void RebuildBeaconIndex() { }
    QVEnemy? AcquireTarget(QVTower tower, double rangeMult) => null;
    QVEnemy? AcquireTargetInCone(QVTower tower) => null;
    void StepTurretHead(QVTower tower, double dt) { }
    void Fire(QVTower tower, QVEnemy target) { }
    double RateOf(QVTower tower) => 1;

    // shots, fire
    void StepProjectiles(double dt) { }
    void StepFire(double dt) { }

    // roadside, auras, timers
    int AcquireRoadsideTarget(double px, double py, double range, bool wantBitable) => -1;
    void TryBite(QVEnemy enemy) { }
    void Recover(double dt) { }
    void StepVulnerable(double dt) { }
    void StepFreeze(double dt) { }
    void StepMireResidue(double dt) { }

    // traps, yields
    void StepTrap(QVTower t, QVTowerDef def, double dt) { }
    void StepYield(QVTower t, QVTowerDef def, double dt) { }
    void StepGoalYield(double dt) { }
    public bool DousedByRain(QVTowerDef def) => false;
}

public struct QVShot;
public struct QVYield;
public struct QVSimPlayerAction;
public enum QVAttackKind { Ballistic, Piercing, Incendiary, Trap, Mire, Yield, Beacon }
public enum QVPlacement { OffRoad, Road }
public static class QVMath
{
    public static QVPlacement PlacementOf(QVTowerDef? def) => def?.placement == "road" ? QVPlacement.Road : QVPlacement.OffRoad;
    public static double YieldPeriodOf(QVTowerDef? def) => 0;
    public static QVAttackKind AttackKindOf(QVTowerDef? def) => QVAttackKind.Ballistic;
    public static int AddClamped(int a, int delta) => (int)Math.Clamp((long)a + delta, 0, int.MaxValue);
}
public static class QVValidate
{
    public static void Validate(QVConfigData? cfg) => ArgumentNullException.ThrowIfNull(cfg);
    public static int FindTower(QVConfigData cfg, string id) => Array.FindIndex(cfg.towers, tower => tower.id == id);
}
