/*
 * Holds the look of the scene (cloud shadows, vignette, night and rain) and the movement of the
 * ballista to fixed ranges. Each public method takes one record, refuses null, and passes its
 * fields one by one to CheckRange or Require, so the first bad value ends the check. The four
 * scene records are left unread when their enabled flag is off; the ballista record is checked
 * regardless. The methods are independent, keep no state and change nothing in the record. Names
 * in messages are typed by hand, so a renamed field needs its string changed too.
 */
namespace VessarkQV.Core;

/// <summary>
/// How the scene looks, and how the ballista moves. What is switched off may hold anything.
/// Messages call each number by its name in the file.
/// </summary>
public static partial class QVValidate
{
    public static void ValidateCloudShadow(QVCloudShadowDef f)
    {
        ArgumentNullException.ThrowIfNull(f);
        if (!f.enabled) return;
        Require(f.textureSize is >= 32 and <= 512, "cloudShadow.textureSize must be in [32, 512]");
        Require(f.baseCells is >= 1 and <= 16, "cloudShadow.baseCells must be in [1, 16]");
        Require(f.octaves is >= 1 and <= 5, "cloudShadow.octaves must be in [1, 5]");
        // Two limits apply, and the smaller one wins: a texture of 64 allows a blur of 16, while
        // from 128 upwards the fixed 32 decides.
        Require(f.blurRadius is >= 0 and <= 32 && f.blurRadius <= f.textureSize / 4,
            "cloudShadow.blurRadius out of range");
        CheckRange(f.liftIntensity, 0, 1, "cloudShadow.liftIntensity");
        CheckRange(f.shadowIntensity, 0, 1, "cloudShadow.shadowIntensity");
        CheckRange(f.liftToneR, 0, 1, "cloudShadow.liftToneR");
        CheckRange(f.liftToneG, 0, 1, "cloudShadow.liftToneG");
        CheckRange(f.liftToneB, 0, 1, "cloudShadow.liftToneB");
        CheckRange(f.shadowToneR, 0, 1, "cloudShadow.shadowToneR");
        CheckRange(f.shadowToneG, 0, 1, "cloudShadow.shadowToneG");
        CheckRange(f.shadowToneB, 0, 1, "cloudShadow.shadowToneB");
        CheckRange(f.shadowThreshold, 0, 1, "cloudShadow.shadowThreshold");
        // Softness may not reach zero, unlike the threshold above it.
        CheckRange(f.shadowSoftness, 0.001f, 0.5f, "cloudShadow.shadowSoftness");
        CheckRange(f.cloudSize, 0.1f, 4, "cloudShadow.cloudSize");
        CheckRange(f.directionX, -1, 1, "cloudShadow.directionX");
        CheckRange(f.directionY, -1, 1, "cloudShadow.directionY");
        // Each axis may be zero on its own, so the ranges above cannot catch a direction of (0,0).
        // The absolute values are added so that opposite signs do not cancel: (0.5,-0.5) gives 1
        // and passes, while (0.0004,0.0004) gives 0.0008 and fails.
        Require(Math.Abs(f.directionX) + Math.Abs(f.directionY) >= 0.001f, "cloudShadow direction cannot be zero");
        CheckRange(f.cycleSeconds, 1, 1000, "cloudShadow.cycleSeconds");
    }

    /// <summary>
    /// A strength of 0 is accepted on an enabled vignette, but radius and softness must still lie
    /// in their ranges, which start above zero.
    /// </summary>
    public static void ValidateMapVignette(QVMapVignetteDef f)
    {
        ArgumentNullException.ThrowIfNull(f);
        if (!f.enabled) return;
        CheckRange(f.strength, 0, 1, "mapVignette.strength");
        CheckRange(f.radius, 0.05f, 2, "mapVignette.radius");
        CheckRange(f.softness, 0.01f, 2, "mapVignette.softness");
    }

    public static void ValidateNightScene(QVNightSceneDef f)
    {
        ArgumentNullException.ThrowIfNull(f);
        if (!f.enabled) return;
        CheckRange(f.overlayR, 0, 1, "nightScene.overlayR");
        CheckRange(f.overlayG, 0, 1, "nightScene.overlayG");
        CheckRange(f.overlayB, 0, 1, "nightScene.overlayB");
        CheckRange(f.overlayStrength, 0, 1, "nightScene.overlayStrength");
        CheckRange(f.roadLightR, 0, 1, "nightScene.roadLightR");
        CheckRange(f.roadLightG, 0, 1, "nightScene.roadLightG");
        CheckRange(f.roadLightB, 0, 1, "nightScene.roadLightB");
        CheckRange(f.roadLightIntensity, 0, 1, "nightScene.roadLightIntensity");
        CheckRange(f.roadGlowIntensity, 0, 1, "nightScene.roadGlowIntensity");
        // A reach is checked even when the matching intensity is 0. To do without one light, set
        // its intensity to 0 and leave its cells at 0.5 or more; a reach of 0 is refused. The
        // torches below follow the same rule.
        CheckRange(f.roadGlowCells, 0.5f, 12, "nightScene.roadGlowCells");
        CheckRange(f.torchR, 0, 1, "nightScene.torchR");
        CheckRange(f.torchG, 0, 1, "nightScene.torchG");
        CheckRange(f.torchB, 0, 1, "nightScene.torchB");
        CheckRange(f.towerTorchIntensity, 0, 1, "nightScene.towerTorchIntensity");
        CheckRange(f.towerTorchCells, 0.5f, 12, "nightScene.towerTorchCells");
        CheckRange(f.goalTorchIntensity, 0, 1, "nightScene.goalTorchIntensity");
        CheckRange(f.goalTorchCells, 0.5f, 12, "nightScene.goalTorchCells");
        CheckRange(f.propTorchIntensity, 0, 1, "nightScene.propTorchIntensity");
        CheckRange(f.propTorchCells, 0.5f, 12, "nightScene.propTorchCells");
        CheckRange(f.torchFlickerAmount, 0, 1, "nightScene.torchFlickerAmount");
        CheckRange(f.torchFlickerHz, 0, 20, "nightScene.torchFlickerHz");
        // Zero passes, here and for rain, so a transition without any duration is allowed.
        CheckRange(f.transitionSeconds, 0, 20, "nightScene.transitionSeconds");
    }

    public static void ValidateRainScene(QVRainSceneDef f)
    {
        ArgumentNullException.ThrowIfNull(f);
        if (!f.enabled) return;
        CheckRange(f.colorR, 0, 1, "rainScene.colorR");
        CheckRange(f.colorG, 0, 1, "rainScene.colorG");
        CheckRange(f.colorB, 0, 1, "rainScene.colorB");
        // The floor of 0.15 means that enabled rain cannot be faded out through its opacity; it
        // has to be switched off with the enabled flag.
        CheckRange(f.opacity, 0.15f, 1, "rainScene.opacity");
        CheckRange(f.density, 8, 48, "rainScene.density");
        CheckRange(f.streakLength, 0.1f, 0.9f, "rainScene.streakLength");
        CheckRange(f.streakWidth, 0.005f, 0.08f, "rainScene.streakWidth");
        CheckRange(f.slant, -0.5f, 0.5f, "rainScene.slant");
        CheckRange(f.fallSpeed, 0.1f, 4, "rainScene.fallSpeed");
        CheckRange(f.transitionSeconds, 0, 20, "rainScene.transitionSeconds");
        // Mist is a part of rain with a switch of its own, and its numbers are read only when both
        // switches are on. A new check for the rain itself belongs above this line, or it would be
        // skipped whenever the mist is off.
        if (!f.mistEnabled) return;
        CheckRange(f.mistColorR, 0, 1, "rainScene.mistColorR");
        CheckRange(f.mistColorG, 0, 1, "rainScene.mistColorG");
        CheckRange(f.mistColorB, 0, 1, "rainScene.mistColorB");
        CheckRange(f.mistOpacity, 0.15f, 0.6f, "rainScene.mistOpacity");
        CheckRange(f.mistScale, 0.5f, 6, "rainScene.mistScale");
        CheckRange(f.mistSoftness, 0.05f, 1, "rainScene.mistSoftness");
        CheckRange(f.mistCoverage, 0.1f, 0.9f, "rainScene.mistCoverage");
        CheckRange(f.mistDriftSpeed, 0.01f, 0.5f, "rainScene.mistDriftSpeed");
    }

    /// <summary>Checks the values of a feel that is switched off too: the tuning window reads such records back.</summary>
    public static void ValidateBallistaFeel(QVBallistaFeelDef f)
    {
        ArgumentNullException.ThrowIfNull(f);
        CheckRange(f.rotationSpeedDegPerSec, 20, 720, "ballistaFeel.rotationSpeedDegPerSec");
        CheckRange(f.dampingStrength, 0, 1, "ballistaFeel.dampingStrength");
        CheckRange(f.overshootDeg, 0, 45, "ballistaFeel.overshootDeg");
        // The recovery times start at 0.02 even when the overshoot or the recoil they belong to is
        // 0, so a record without either still needs valid times.
        CheckRange(f.overshootRecoverSec, 0.02f, 1, "ballistaFeel.overshootRecoverSec");
        CheckRange(f.recoilDistance, 0, 0.4f, "ballistaFeel.recoilDistance");
        CheckRange(f.recoilRecoverSec, 0.02f, 1, "ballistaFeel.recoilRecoverSec");
        CheckRange(f.idleReturnDelaySec, 0, 4, "ballistaFeel.idleReturnDelaySec");
        CheckRange(f.idleReturnSpeedDegPerSec, 10, 360, "ballistaFeel.idleReturnSpeedDegPerSec");
        CheckRange(f.minRotationThresholdDeg, 0, 15, "ballistaFeel.minRotationThresholdDeg");
        // A signed shift: the pivot may move up to 40 pixels either way.
        CheckRange(f.pivotYAdjustPx, -40, 40, "ballistaFeel.pivotYAdjustPx");
        // Both ends of the circle are accepted, so 0 and 360 are valid ways to write one facing.
        CheckRange(f.baseFacingDeg, 0, 360, "ballistaFeel.baseFacingDeg");
    }
}
