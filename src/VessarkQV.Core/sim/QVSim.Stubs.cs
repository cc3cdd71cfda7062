namespace VessarkQV.Core;

public sealed partial class QVSim
{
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
public struct QVSimPlayerAction;
public enum QVAttackKind { Ballistic, Piercing, Incendiary, Trap, Mire, Yield, Beacon }
public enum QVPlacement { OffRoad, Road }
public static class QVMath
{
    public static QVPlacement PlacementOf(QVTowerDef? def) => def?.placement == "road" ? QVPlacement.Road : QVPlacement.OffRoad;
    public static double YieldPeriodOf(QVTowerDef? def) => 0;
    public static QVAttackKind AttackKindOf(QVTowerDef? def) => QVAttackKind.Ballistic;
    public static bool IsMire(QVTowerDef? def) => AttackKindOf(def) == QVAttackKind.Mire;
    public static bool IsBeacon(QVTowerDef? def) => AttackKindOf(def) == QVAttackKind.Beacon;
    public static bool UnloadsOnDeath(QVEnemyDef? def) => def?.cargoDelivery == "death";
    public static double SlowPctAtLevel(QVTowerDef def, int level) => level <= def.slowPct?.Length ? def.slowPct[level - 1] : 0;
    public static double DamageAfterArmor(double damage, double armor, double pen) => damage * 100 / (Math.Max(armor - pen, 0) + 100);
    public static double DodgeFraction(QVEnemyDef def, double speed) => Math.Clamp(def.dodge * speed / def.speed, 0, 0.9);
    public static double BurnDamageForWave(QVConfigData cfg, QVFireParams fire, double damage, int wave) => damage;
    public static int AddClamped(int a, int delta) => (int)Math.Clamp((long)a + delta, 0, int.MaxValue);
}
public static class QVValidate
{
    public static void Validate(QVConfigData? cfg) => ArgumentNullException.ThrowIfNull(cfg);
    public static int FindTower(QVConfigData cfg, string id) => Array.FindIndex(cfg.towers, tower => tower.id == id);
}
