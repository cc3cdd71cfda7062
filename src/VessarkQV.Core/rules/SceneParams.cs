namespace VessarkQV.Core;

public sealed class QVBallistaFeelDef
{
    public bool enabled;
    public bool aimTracking = true;
    public float rotationSpeedDegPerSec;
    public float dampingStrength;
    public float overshootDeg;
    public float overshootRecoverSec;
    public float recoilDistance;
    public float recoilRecoverSec;
    public float idleReturnDelaySec;
    public float idleReturnSpeedDegPerSec;
    public float minRotationThresholdDeg;
    public float pivotYAdjustPx;
    public float baseFacingDeg;
}

public sealed class QVCloudShadowDef
{
    public bool enabled;
    public int seed;
    public int textureSize;
    public int baseCells;
    public int octaves;
    public int blurRadius;
    public float liftIntensity;
    public float liftToneR;
    public float liftToneG;
    public float liftToneB;
    public float shadowIntensity;
    public float shadowToneR;
    public float shadowToneG;
    public float shadowToneB;
    public float shadowThreshold;
    public float shadowSoftness;
    public float cloudSize;
    public float directionX;
    public float directionY;
    public float cycleSeconds;

    public static QVCloudShadowDef Default() => new()
    {
        enabled = true,
        seed = 1977,
        textureSize = 256,
        baseCells = 3,
        octaves = 2,
        liftIntensity = 0.135f,
        liftToneR = 1,
        liftToneG = 0.95f,
        liftToneB = 0.58f,
        shadowIntensity = 0.367f,
        shadowToneR = 135 / 255f,
        shadowToneG = 158 / 255f,
        shadowToneB = 187 / 255f,
        shadowThreshold = 0.55f,
        shadowSoftness = 0.08f,
        cloudSize = 0.69f,
        directionX = 0.95f,
        directionY = 0.3f,
        cycleSeconds = 32.6f,
    };
}

public sealed class QVMapVignetteDef
{
    public bool enabled;
    public float strength;
    public float radius;
    public float softness;

    public static QVMapVignetteDef Default() => new() { enabled = true, strength = 0.105f, radius = 2, softness = 0.205f };
}

public sealed class QVNightSceneDef
{
    public bool enabled;
    public float overlayR;
    public float overlayG;
    public float overlayB;
    public float overlayStrength;
    public float roadLightR;
    public float roadLightG;
    public float roadLightB;
    public float roadLightIntensity;
    public float roadGlowIntensity;
    public float roadGlowCells;
    public float torchR;
    public float torchG;
    public float torchB;
    public float towerTorchIntensity;
    public float towerTorchCells;
    public float goalTorchIntensity;
    public float goalTorchCells;
    public float propTorchIntensity;
    public float propTorchCells;
    public float torchFlickerAmount;
    public float torchFlickerHz;
    public float transitionSeconds;

    public static QVNightSceneDef Default() => new()
    {
        enabled = true,
        overlayR = 53 / 255f,
        overlayG = 76 / 255f,
        overlayB = 142 / 255f,
        overlayStrength = 1,
        roadLightR = 1,
        roadLightG = 0.86f,
        roadLightB = 0.55f,
        roadGlowCells = 2.8f,
        torchR = 1,
        torchG = 0.58f,
        torchB = 0.2f,
        towerTorchIntensity = 0.5f,
        towerTorchCells = 3,
        goalTorchIntensity = 0.62f,
        goalTorchCells = 5,
        propTorchIntensity = 0.62f,
        propTorchCells = 3.6f,
        torchFlickerAmount = 0.18f,
        torchFlickerHz = 1.7f,
        transitionSeconds = 2.5f,
    };
}

public sealed class QVRainSceneDef
{
    public bool enabled = true;
    public float colorR = 0.85f;
    public float colorG = 0.86f;
    public float colorB = 0.86f;
    public float opacity = 0.84f;
    public float density = 25.9f;
    public float streakLength = 0.58f;
    public float streakWidth = 0.022f;
    public float slant = 0.16f;
    public float fallSpeed = 1.35f;
    public bool mistEnabled = true;
    public float mistColorR = 0.92f;
    public float mistColorG = 0.87f;
    public float mistColorB = 0.86f;
    public float mistOpacity = 0.4f;
    public float mistScale = 2.2f;
    public float mistSoftness = 0.35f;
    public float mistCoverage = 0.53f;
    public float mistDriftSpeed = 0.1f;
    public float transitionSeconds = 2f;

    public static QVRainSceneDef Default() => new();
}
