namespace VessarkQV.Core;

/// <summary>How the ballista's head moves. Only the look: the battle turns heads by <see cref="QVTowerDef.turnSpeedDegPerSec"/>.</summary>
public sealed class QVBallistaFeelDef
{
    /// <summary>False: the board keeps values of its own.</summary>
    public bool enabled;

    /// <summary>The head follows its target between shots.</summary>
    public bool aimTracking = true;
    public float rotationSpeedDegPerSec;

    /// <summary>0 to 1: how softly it comes to rest.</summary>
    public float dampingStrength;

    /// <summary>It swings past its aim and back.</summary>
    public float overshootDeg;
    public float overshootRecoverSec;

    /// <summary>Cells that a shot throws it back.</summary>
    public float recoilDistance;
    public float recoilRecoverSec;

    /// <summary>Time without a target after which it turns back to its resting direction.</summary>
    public float idleReturnDelaySec;
    public float idleReturnSpeedDegPerSec;

    /// <summary>Smaller turns are left out.</summary>
    public float minRotationThresholdDeg;
    public float pivotYAdjustPx;

    /// <summary>Where the head points in its picture, and at home.</summary>
    public float baseFacingDeg;
}

/// <summary>Clouds that drift over the board in dry weather. Colours and strengths run from 0 to 1.</summary>
public sealed class QVCloudShadowDef
{
    public bool enabled;

    // --- The pattern, painted once. Size and blur are pixels
    public int seed;
    public int textureSize;

    /// <summary>Clouds across the pattern; each octave adds finer ones.</summary>
    public int baseCells;
    public int octaves;
    public int blurRadius;

    // --- Sunlight between the clouds
    public float liftIntensity;
    public float liftToneR, liftToneG, liftToneB;

    // --- Their shadows
    public float shadowIntensity;
    public float shadowToneR, shadowToneG, shadowToneB;

    /// <summary>Where in the pattern shadow begins: higher means fewer clouds.</summary>
    public float shadowThreshold;
    public float shadowSoftness;

    /// <summary>The whole pattern, as a share of the height of the view.</summary>
    public float cloudSize;

    // --- The wind. In one cycle the pattern drifts by its own length
    public float directionX, directionY;
    public float cycleSeconds;

    public static QVCloudShadowDef Default() => new()
    {
        enabled = true,
        seed = 1977, textureSize = 256, baseCells = 3, octaves = 2,
        liftIntensity = 0.135f, liftToneR = 1, liftToneG = 0.95f, liftToneB = 0.58f,
        shadowIntensity = 0.367f, shadowToneR = 135 / 255f, shadowToneG = 158 / 255f, shadowToneB = 187 / 255f,
        shadowThreshold = 0.55f, shadowSoftness = 0.08f, cloudSize = 0.69f,
        directionX = 0.95f, directionY = 0.3f, cycleSeconds = 32.6f,
    };
}

/// <summary>The board grows darker towards its corners.</summary>
public sealed class QVMapVignetteDef
{
    public bool enabled;
    public float strength;

    /// <summary>Where it is darkest: 1 is the middle of an edge, 2 a corner.</summary>
    public float radius;

    /// <summary>How much further in the darkening begins.</summary>
    public float softness;

    public static QVMapVignetteDef Default() => new() { enabled = true, strength = 0.105f, radius = 2, softness = 0.205f };
}

/// <summary>The colour of the night and the lights in it. Colours and intensities run from 0 to 1, widths of lights are cells.</summary>
public sealed class QVNightSceneDef
{
    public bool enabled;
    public float overlayR, overlayG, overlayB;
    public float overlayStrength;

    // --- Moonlight on the road, and its glow around it
    public float roadLightR, roadLightG, roadLightB;
    public float roadLightIntensity;
    public float roadGlowIntensity;
    public float roadGlowCells;

    // --- Torches on towers, at the goal and on things that stand about
    public float torchR, torchG, torchB;
    public float towerTorchIntensity;
    public float towerTorchCells;
    public float goalTorchIntensity;
    public float goalTorchCells;
    public float propTorchIntensity;
    public float propTorchCells;

    /// <summary>How much a torch flickers, as a share of its light, and how often a second.</summary>
    public float torchFlickerAmount;
    public float torchFlickerHz;

    /// <summary>How long dusk and dawn take.</summary>
    public float transitionSeconds;

    public static QVNightSceneDef Default() => new()
    {
        enabled = true,
        overlayR = 53 / 255f, overlayG = 76 / 255f, overlayB = 142 / 255f, overlayStrength = 1,
        roadLightR = 1, roadLightG = 0.86f, roadLightB = 0.55f, roadGlowCells = 2.8f,
        torchR = 1, torchG = 0.58f, torchB = 0.2f,
        towerTorchIntensity = 0.5f, towerTorchCells = 3,
        goalTorchIntensity = 0.62f, goalTorchCells = 5,
        propTorchIntensity = 0.62f, propTorchCells = 3.6f,
        torchFlickerAmount = 0.18f, torchFlickerHz = 1.7f,
        transitionSeconds = 2.5f,
    };
}

/// <summary>Rain and the mist in it, over the whole view. Colours and opacities run from 0 to 1.</summary>
public sealed class QVRainSceneDef
{
    public bool enabled = true;
    public float colorR = 0.85f, colorG = 0.86f, colorB = 0.86f;
    public float opacity = 0.84f;

    /// <summary>Streaks side by side over the height of the view. Length and width are shares of the room that each has.</summary>
    public float density = 25.9f;
    public float streakLength = 0.58f;
    public float streakWidth = 0.022f;

    /// <summary>Sideways for each step down; below 0 to the other side.</summary>
    public float slant = 0.16f;
    public float fallSpeed = 1.35f;

    public bool mistEnabled = true;
    public float mistColorR = 0.92f, mistColorG = 0.87f, mistColorB = 0.86f;
    public float mistOpacity = 0.4f;

    /// <summary>Swathes over the height of the view.</summary>
    public float mistScale = 2.2f;
    public float mistSoftness = 0.35f;

    /// <summary>Share of the view that it covers.</summary>
    public float mistCoverage = 0.53f;
    public float mistDriftSpeed = 0.1f;

    /// <summary>How long rain takes to begin and to end.</summary>
    public float transitionSeconds = 2;

    public static QVRainSceneDef Default() => new();
}
