namespace VessarkQV.Core;

/// <summary>
/// The game's arithmetic, so that a price or a wound is the same in battle, on screen and in the tools. Levels and waves count from 1.
/// </summary>
public static partial class QVMath
{
    /// <summary>Armour that halves a hit.</summary>
    public const double ArmorConstant = 100;
    public const double MaxDodgeFraction = 0.9;
    public const double DefaultUnloadSeconds = 0.8;

    /// <summary>Enemies that are faster weigh more for it, slower ones less.</summary>
    public const double PressureBaselineSpeed = 1;

    /// <summary>How cargo leaves its carrier: ashore at a landing, or over its dead body.</summary>
    public const string CargoDeliveryMoor = "moor", CargoDeliveryDeath = "death";

    // --- Kinds of towers

    public static QVAttackKind AttackKindOf(QVTowerDef? def) => def?.attackKind switch
    {
        "piercing" => QVAttackKind.Piercing,
        "incendiary" => QVAttackKind.Incendiary,
        "trap" => QVAttackKind.Trap,
        "mire" => QVAttackKind.Mire,
        "yield" => QVAttackKind.Yield,
        "beacon" => QVAttackKind.Beacon,
        _ => QVAttackKind.Ballistic,
    };

    public static bool IsMire(QVTowerDef? def) => AttackKindOf(def) == QVAttackKind.Mire;

    public static bool IsYield(QVTowerDef? def) => AttackKindOf(def) == QVAttackKind.Yield;

    public static bool IsBeacon(QVTowerDef? def) => AttackKindOf(def) == QVAttackKind.Beacon;

    public static QVPlacement PlacementOf(QVTowerDef? def) => def?.placement == "road" ? QVPlacement.Road : QVPlacement.OffRoad;

    /// <summary>Cells along one side.</summary>
    public static int FootprintOf(QVTowerDef? def) => def == null ? 1 : Math.Max(def.footprint, 1);

    public static double YieldPeriodOf(QVTowerDef? def) => def is { yieldPeriod: > 0 } ? def.yieldPeriod : 0;

    public static double WindupOf(QVTowerDef? def) => def is { windup: > 0 } ? def.windup : 0;

    public static int MaxLevelOf(QVTowerDef? t) =>
        t is { maxLevel: > 0 } ? Math.Min(t.maxLevel, QVConfigData.MaxTowerLevel) : QVConfigData.MaxTowerLevel;

    // --- Growth with levels and waves

    public static double DamageAtLevel(QVConfigData cfg, QVTowerDef t, int level) => t.damage * Math.Pow(cfg.damageLevelMult, level - 1);

    public static double WaveScale(QVConfigData cfg, int waveNumber) => Math.Pow(cfg.hpScaleBase, waveNumber - 1);

    public static double HpForWave(QVConfigData cfg, QVEnemyDef e, int waveNumber) => e.scaleHp ? e.hp * WaveScale(cfg, waveNumber) : e.hp;

    /// <summary>The wave is the one in which the burning enemy came.</summary>
    public static double BurnDamageForWave(QVConfigData cfg, QVFireParams? fire, double baseDamage, int waveNumber) =>
        fire is { burnScalesWithWave: true } ? WaveScale(cfg, waveNumber) * baseDamage : baseDamage;

    /// <summary>How often a body burns before the flames are out.</summary>
    public static int BurnBitesPerIgnition(QVFireParams? fire) =>
        fire is { burnTickInterval: > 0 } ? (int)Math.Round(fire.burnDuration / fire.burnTickInterval) : 0;

    public static double SlowPctAtLevel(QVTowerDef t, int level) => level >= 1 && level <= t.slowPct?.Length ? t.slowPct[level - 1] : 0;

    /// <summary>False for a mire: it slows enemies that stand in it, not those that are hit.</summary>
    public static bool SlowsOnHit(QVTowerDef? t)
    {
        if (t?.slowPct == null || IsMire(t)) return false;
        foreach (double slow in t.slowPct)
            if (slow > 0) return true;
        return false;
    }

    // --- Hits

    public static double EffectiveArmor(double armor, double armorPen) => Math.Max(armor - armorPen, 0);

    public static double DamageAfterArmor(double damage, double armor, double armorPen) =>
        damage * ArmorConstant / (EffectiveArmor(armor, armorPen) + ArmorConstant);

    /// <summary>Dodging falls with the speed: at half speed, half as many hits are dodged.</summary>
    public static double DodgeFraction(QVEnemyDef? e, double currentSpeed) =>
        e is { dodge: > 0, speed: > 1e-9 } ? Math.Clamp(e.dodge * currentSpeed / e.speed, 0, MaxDodgeFraction) : 0;

    // --- Ships and cargo

    public static bool CarriesCargo(QVEnemyDef? def) => def?.cargo is { Length: > 0 };

    public static bool UnloadsOnDeath(QVEnemyDef? def) => def?.cargoDelivery == CargoDeliveryDeath;

    /// <summary>A ship: it keeps to the sea lanes and unloads at a landing.</summary>
    public static bool IsTransport(QVEnemyDef? def) => CarriesCargo(def) && !UnloadsOnDeath(def);

    public static double UnloadSeconds(QVEnemyDef? def) => def is { unloadSeconds: > 0 } ? def.unloadSeconds : DefaultUnloadSeconds;

    // --- Gold and lives

    /// <summary>Gold, lives and counters never wrap around and never fall below 0.</summary>
    public static int AddClamped(int current, int delta) => Clamped((long)current + delta);

    /// <summary>Halves go to the even neighbour: one and a half times 55 is 82, not 83.</summary>
    public static int UpgradeCost(QVConfigData cfg, QVTowerDef t, int targetLevel)
    {
        double mult = targetLevel switch
        {
            2 => cfg.upgradeCostMult2,
            3 => cfg.upgradeCostMult3,
            _ => throw new ArgumentOutOfRangeException(nameof(targetLevel)),
        };
        return Math.Max((int)Math.Round(mult * t.cost), 0);
    }

    public static int TotalInvested(QVConfigData cfg, QVTowerDef t, int level)
    {
        long sum = t.cost;
        if (level >= 2) sum += UpgradeCost(cfg, t, 2);
        if (level >= 3) sum += UpgradeCost(cfg, t, 3);
        return (int)Math.Min(sum, int.MaxValue);
    }

    /// <summary>0.7 of 90 is a hair below 63 and pays 62. That is what players see, so it stays.</summary>
    public static int SellRefund(QVConfigData cfg, int invested) => (int)Math.Floor(cfg.sellRefundRate * invested);

    public static int WaveReward(QVConfigData cfg, int waveNumber)
    {
        if (cfg.waveRewardPaidWaves >= 1 && waveNumber >= cfg.waveRewardPaidWaves) return 0;
        return Clamped(cfg.waveRewardBase + (long)cfg.waveRewardPerWave * waveNumber);
    }

    internal static int Clamped(long value) => (int)Math.Clamp(value, 0, int.MaxValue);

    // --- Chance

    /// <summary>A pseudo-random number from 0 up to, but not including, 1. It is always the same for the same two numbers.</summary>
    public static double Hash01(int seed, int salt)
    {
        unchecked
        {
            uint hash = (uint)salt * 668265263 + (uint)seed * 374761393 + 1;
            hash ^= hash >> 13;
            hash *= 1274126177;
            hash ^= hash >> 16;
            return hash / 4294967296.0;
        }
    }

    // --- Pressure

    /// <summary>What one enemy weighs when waves are composed and compared.</summary>
    public static double PressureWeight(QVConfigData cfg, QVEnemyDef e)
    {
        double lives = cfg.startLives > 0 ? 1 + (double)e.livesCost / cfg.startLives : 1;
        return e.hp * (1 + Math.Max(e.armor, 0) / ArmorConstant) * (e.speed / PressureBaselineSpeed) * lives;
    }
}
