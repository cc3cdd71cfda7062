namespace VessarkQV.Core;

/// <summary>
/// How the ballista's head moves. One set for all of them, which a numbers file or the tuning window replaces while the game runs.
/// <see cref="QVBallistaFeelDef"/> explains the values.
/// </summary>
public static class BallistaFeel
{
    /// <summary>The waist around which the head turns, in pixels of its picture, and what belongs to that picture.</summary>
    public const float WaistPxX = 127, WaistPxYMeasured = 97, TexHalfPx = 128, PixelsPerUnit = 128;

    /// <summary>The picture points up.</summary>
    public const float FormalArtForwardDeg = 90;

    public static float PivotYAdjustPx = 0;
    public static float RotationSpeedDegPerSec = 260;
    public static float DampingStrength = 0.35f;
    public static float OvershootDeg = 10;
    public static float OvershootRecoverSec = 0.18f;
    public static float RecoilDistance = 0.1f;
    public static float RecoilRecoverSec = 0.12f;
    public static float IdleReturnDelaySec = 1.2f;
    public static float IdleReturnSpeedDegPerSec = 90;
    public static float MinRotationThresholdDeg = 2.5f;
    public static float BaseFacingDeg = 90;
    public static bool AimTracking = true;

    /// <summary>Degrees between the head and the last shot at the moment of firing, for the tuning window.</summary>
    public static float LastFireMisalignDeg;

    /// <summary>Where the values come from.</summary>
    public static string SourceLabel = "code defaults";

    public static QVBallistaFeelDef ToDef() => new()
    {
        enabled = true,
        aimTracking = AimTracking,
        rotationSpeedDegPerSec = RotationSpeedDegPerSec,
        dampingStrength = DampingStrength,
        overshootDeg = OvershootDeg,
        overshootRecoverSec = OvershootRecoverSec,
        recoilDistance = RecoilDistance,
        recoilRecoverSec = RecoilRecoverSec,
        idleReturnDelaySec = IdleReturnDelaySec,
        idleReturnSpeedDegPerSec = IdleReturnSpeedDegPerSec,
        minRotationThresholdDeg = MinRotationThresholdDeg,
        pivotYAdjustPx = PivotYAdjustPx,
        baseFacingDeg = BaseFacingDeg,
    };

    /// <summary>False: there is nothing to apply, and all stays as it is.</summary>
    public static bool ApplyDef(QVBallistaFeelDef? def, string sourceLabel)
    {
        if (def is not { enabled: true }) return false;
        AimTracking = def.aimTracking;
        RotationSpeedDegPerSec = def.rotationSpeedDegPerSec;
        DampingStrength = def.dampingStrength;
        OvershootDeg = def.overshootDeg;
        OvershootRecoverSec = def.overshootRecoverSec;
        RecoilDistance = def.recoilDistance;
        RecoilRecoverSec = def.recoilRecoverSec;
        IdleReturnDelaySec = def.idleReturnDelaySec;
        IdleReturnSpeedDegPerSec = def.idleReturnSpeedDegPerSec;
        MinRotationThresholdDeg = def.minRotationThresholdDeg;
        PivotYAdjustPx = def.pivotYAdjustPx;
        BaseFacingDeg = def.baseFacingDeg;
        SourceLabel = sourceLabel;
        return true;
    }
}
