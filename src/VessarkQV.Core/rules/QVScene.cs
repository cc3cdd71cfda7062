namespace VessarkQV.Core;

public enum QVSceneMood { Day, Night }

/// <summary>Day and night of a level: it begins in one and may turn once. In the dark, shots go astray.</summary>
public static class QVScene
{
    public const string Day = "day", Night = "night";

    /// <summary>No text is valid too; upper and lower case are the same here.</summary>
    public static bool IsValidMood(string? value) => string.IsNullOrEmpty(value) || Is(value, Day) || Is(value, Night);

    /// <summary>The mood at the beginning. An override that is not a mood is ignored.</summary>
    public static QVSceneMood Resolve(string? levelScene, string? overrideValue)
    {
        if (Is(overrideValue, Night)) return QVSceneMood.Night;
        return Is(levelScene, Night) && !Is(overrideValue, Day) ? QVSceneMood.Night : QVSceneMood.Day;
    }

    public static QVSceneMood Resolve(QVLevelDef? level, string? overrideValue) => Resolve(level?.scene, overrideValue);

    static bool Is(string? value, string mood) => string.Equals(value, mood, StringComparison.OrdinalIgnoreCase);

    public static QVSceneMood Other(QVSceneMood mood) => mood == QVSceneMood.Night ? QVSceneMood.Day : QVSceneMood.Night;

    /// <param name="start">The mood of the first wave.</param>
    /// <param name="flipWave">From this wave on it is the other one; 0: never.</param>
    /// <param name="waveNumber">Counted from 1.</param>
    public static QVSceneMood MoodAtWave(QVSceneMood start, int flipWave, int waveNumber) =>
        flipWave > 0 && waveNumber >= flipWave ? Other(start) : start;

    public static bool HasNight(QVSceneMood start, int flipWave) => start == QVSceneMood.Night || flipWave > 0;

    /// <summary>The chance that a shot at something unlit goes astray.</summary>
    public static double MissChance(QVSceneMood mood, QVCombatParams? combat) =>
        mood == QVSceneMood.Night && combat is { instantHit: false, nightMissChance: > 0 } ? Math.Min(combat.nightMissChance, 1) : 0;

    /// <summary>Dusk and dawn: 0 is day, 1 is night.</summary>
    public static double BlendTowardMood(double current, QVSceneMood target, double dt, double seconds) =>
        BlendToward(current, target == QVSceneMood.Night ? 1 : 0, dt, seconds);

    internal static double BlendToward(double current, double target, double dt, double seconds) =>
        dt <= 0 || seconds <= 0 ? target : Basics.Ease.Toward(current, target, dt / seconds);

    /// <summary>Starts and ends a blend gently.</summary>
    public static double Ease(double blend) => Basics.Ease.Smooth(blend);
}
