namespace VessarkQV.Core;

/// <summary>
/// How the scene looks, and how the ballista moves. What is switched off may hold anything.
/// Each block has its name from the file here too, since messages call a number as the rule does.
/// </summary>
public static partial class QVValidate
{
    public static void ValidateCloudShadow(QVCloudShadowDef f)
    {
        ArgumentNullException.ThrowIfNull(f);
        if (f is not { enabled: true } cloudShadow) return;
        Require(cloudShadow.textureSize is >= 32 and <= 512, "cloudShadow.textureSize must be in [32, 512]");
        Require(cloudShadow.baseCells is >= 1 and <= 16, "cloudShadow.baseCells must be in [1, 16]");
        Require(cloudShadow.octaves is >= 1 and <= 5, "cloudShadow.octaves must be in [1, 5]");
        Require(cloudShadow.blurRadius is >= 0 and <= 32 && cloudShadow.blurRadius <= cloudShadow.textureSize / 4,
            "cloudShadow.blurRadius out of range");
        CheckRange(cloudShadow.liftIntensity, 0, 1);
        CheckRange(cloudShadow.shadowIntensity, 0, 1);
        CheckRange(cloudShadow.liftToneR, 0, 1);
        CheckRange(cloudShadow.liftToneG, 0, 1);
        CheckRange(cloudShadow.liftToneB, 0, 1);
        CheckRange(cloudShadow.shadowToneR, 0, 1);
        CheckRange(cloudShadow.shadowToneG, 0, 1);
        CheckRange(cloudShadow.shadowToneB, 0, 1);
        CheckRange(cloudShadow.shadowThreshold, 0, 1);
        CheckRange(cloudShadow.shadowSoftness, 0.001f, 0.5f);
        CheckRange(cloudShadow.cloudSize, 0.1f, 4);
        CheckRange(cloudShadow.directionX, -1, 1);
        CheckRange(cloudShadow.directionY, -1, 1);
        Require(Math.Abs(cloudShadow.directionX) + Math.Abs(cloudShadow.directionY) >= 0.001f, "cloudShadow direction cannot be zero");
        CheckRange(cloudShadow.cycleSeconds, 1, 1000);
    }

    public static void ValidateMapVignette(QVMapVignetteDef f)
    {
        ArgumentNullException.ThrowIfNull(f);
        if (f is not { enabled: true } mapVignette) return;
        CheckRange(mapVignette.strength, 0, 1);
        CheckRange(mapVignette.radius, 0.05f, 2);
        CheckRange(mapVignette.softness, 0.01f, 2);
    }

    public static void ValidateNightScene(QVNightSceneDef f)
    {
        ArgumentNullException.ThrowIfNull(f);
        if (f is not { enabled: true } nightScene) return;
        CheckRange(nightScene.overlayR, 0, 1);
        CheckRange(nightScene.overlayG, 0, 1);
        CheckRange(nightScene.overlayB, 0, 1);
        CheckRange(nightScene.overlayStrength, 0, 1);
        CheckRange(nightScene.roadLightR, 0, 1);
        CheckRange(nightScene.roadLightG, 0, 1);
        CheckRange(nightScene.roadLightB, 0, 1);
        CheckRange(nightScene.roadLightIntensity, 0, 1);
        CheckRange(nightScene.roadGlowIntensity, 0, 1);
        CheckRange(nightScene.roadGlowCells, 0.5f, 12);
        CheckRange(nightScene.torchR, 0, 1);
        CheckRange(nightScene.torchG, 0, 1);
        CheckRange(nightScene.torchB, 0, 1);
        CheckRange(nightScene.towerTorchIntensity, 0, 1);
        CheckRange(nightScene.towerTorchCells, 0.5f, 12);
        CheckRange(nightScene.goalTorchIntensity, 0, 1);
        CheckRange(nightScene.goalTorchCells, 0.5f, 12);
        CheckRange(nightScene.propTorchIntensity, 0, 1);
        CheckRange(nightScene.propTorchCells, 0.5f, 12);
        CheckRange(nightScene.torchFlickerAmount, 0, 1);
        CheckRange(nightScene.torchFlickerHz, 0, 20);
        CheckRange(nightScene.transitionSeconds, 0, 20);
    }

    public static void ValidateRainScene(QVRainSceneDef f)
    {
        ArgumentNullException.ThrowIfNull(f);
        if (f is not { enabled: true } rainScene) return;
        CheckRange(rainScene.colorR, 0, 1);
        CheckRange(rainScene.colorG, 0, 1);
        CheckRange(rainScene.colorB, 0, 1);
        CheckRange(rainScene.opacity, 0.15f, 1);
        CheckRange(rainScene.density, 8, 48);
        CheckRange(rainScene.streakLength, 0.1f, 0.9f);
        CheckRange(rainScene.streakWidth, 0.005f, 0.08f);
        CheckRange(rainScene.slant, -0.5f, 0.5f);
        CheckRange(rainScene.fallSpeed, 0.1f, 4);
        CheckRange(rainScene.transitionSeconds, 0, 20);
        if (!rainScene.mistEnabled) return;
        CheckRange(rainScene.mistColorR, 0, 1);
        CheckRange(rainScene.mistColorG, 0, 1);
        CheckRange(rainScene.mistColorB, 0, 1);
        CheckRange(rainScene.mistOpacity, 0.15f, 0.6f);
        CheckRange(rainScene.mistScale, 0.5f, 6);
        CheckRange(rainScene.mistSoftness, 0.05f, 1);
        CheckRange(rainScene.mistCoverage, 0.1f, 0.9f);
        CheckRange(rainScene.mistDriftSpeed, 0.01f, 0.5f);
    }

    /// <summary>Checks the values of a feel that is switched off too: the tuning window reads such records back.</summary>
    public static void ValidateBallistaFeel(QVBallistaFeelDef f)
    {
        ArgumentNullException.ThrowIfNull(f);
        QVBallistaFeelDef ballistaFeel = f;
        CheckRange(ballistaFeel.rotationSpeedDegPerSec, 20, 720);
        CheckRange(ballistaFeel.dampingStrength, 0, 1);
        CheckRange(ballistaFeel.overshootDeg, 0, 45);
        CheckRange(ballistaFeel.overshootRecoverSec, 0.02f, 1);
        CheckRange(ballistaFeel.recoilDistance, 0, 0.4f);
        CheckRange(ballistaFeel.recoilRecoverSec, 0.02f, 1);
        CheckRange(ballistaFeel.idleReturnDelaySec, 0, 4);
        CheckRange(ballistaFeel.idleReturnSpeedDegPerSec, 10, 360);
        CheckRange(ballistaFeel.minRotationThresholdDeg, 0, 15);
        CheckRange(ballistaFeel.pivotYAdjustPx, -40, 40);
        CheckRange(ballistaFeel.baseFacingDeg, 0, 360);
    }
}
