namespace VessarkQV.Core;

/// <summary>Rain in a level: once it has begun, it stays. It slows all enemies, puts out fires and spreads frost.</summary>
public static class QVWeather
{
    public static bool IsRainingAtWave(int rainStartWave, int waveNumber) => rainStartWave > 0 && waveNumber >= rainStartWave;

    public static bool HasRain(int rainStartWave) => rainStartWave > 0;

    /// <summary>Factor on the speed of enemies.</summary>
    public static double SpeedMul(bool raining, QVCombatParams? combat) =>
        raining && combat is { rainSpeedMul: > 0 } ? Math.Min(combat.rainSpeedMul, 1) : 1;

    /// <summary>Whether the tower does nothing until the rain is over.</summary>
    public static bool Douses(bool raining, QVTowerDef? def) =>
        raining && QVMath.AttackKindOf(def) is QVAttackKind.Incendiary or QVAttackKind.Beacon;

    /// <summary>Factor on the splash radius: frost creeps further over wet ground.</summary>
    public static double AoeMul(bool raining, QVTowerDef? def, QVCombatParams? combat) =>
        raining && combat != null && def is { aoeRadius: > 0 } && QVMath.SlowsOnHit(def) ? Math.Max(combat.rainIceAoeMul, 1) : 1;

    /// <summary>0 is dry, 1 is wet.</summary>
    public static double BlendTowardRain(double current, bool wet, double dt, double seconds) =>
        QVScene.BlendToward(current, wet ? 1 : 0, dt, seconds);
}
