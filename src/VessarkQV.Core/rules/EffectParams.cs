namespace VessarkQV.Core;

/// <summary>The numbers that jump off a hit. Sizes are cells, times are seconds.</summary>
public sealed class QVDamagePopupParams
{
    public bool enabled = true;
    public double lifetime = 0.5;

    /// <summary>How high a number is thrown, from where over the head (below 0: under the top of it), and how far aside.</summary>
    public double rise = 0.126;
    public double spawnAboveHead = -0.42;
    public double arcSpread = 0.364;

    /// <summary>Share of its life that it is in the air.</summary>
    public double arcTime = 0.36;

    /// <summary>Height of the bounce, as a share of the throw.</summary>
    public double bounce;

    public double size = 0.3;

    /// <summary>As a share of the size.</summary>
    public double outlineWidth = 0.075;
    public double killSizeMult = 1.35;
    public double critSizeMult = 1.45;

    /// <summary>This much damage has the plain size; the exponent says how fast more makes it larger, within the limits.</summary>
    public double sizeRefDamage = 10;
    public double sizeExponent = 0.3;
    public double sizeMultMin = 0.72;
    public double sizeMultMax = 2.2;

    public int maxAlive = 40;
}

/// <summary>Stains on the ground. Sizes are cells.</summary>
public sealed class QVBloodParams
{
    public bool enabled = true;
    public double size = 0.42;
    public double killSizeMult = 1.7;
    public double opacity = 0.3;
    public double killOpacityMult = 1.35;

    /// <summary>Most stains at once; beyond that the oldest fade.</summary>
    public int maxDecals = 500;
    public double fadeSeconds = 0.6;

    /// <summary>Hits with less damage leave none.</summary>
    public double minDamage = 8;

    /// <summary>This much damage has the plain size; the exponent says how fast more makes it larger, within the limits.</summary>
    public double sizeRefDamage = 10;
    public double sizeExponent = 0.25;
    public double sizeMultMin = 0.65;
    public double sizeMultMax = 1.9;

    /// <summary>Each stain is up to this share larger or smaller.</summary>
    public double sizeJitter = 0.22;
}

/// <summary>The camera shakes with lucky hits.</summary>
public sealed class QVScreenShakeParams
{
    public bool enabled = true;

    /// <summary>Cells, at its strongest.</summary>
    public double critAmplitude = 0.09;

    /// <summary>Seconds.</summary>
    public double duration = 0.22;

    /// <summary>Swings a second.</summary>
    public double frequency = 26;
}

/// <summary>The jolt and the dust when a tower is built, upgraded or demolished. Sizes are cells, times are seconds.</summary>
public sealed class QVBuildFxParams
{
    public bool enabled = true;
    public double placeShake = 0.06;
    public double upgradeShake = 0.045;
    public double demolishShake = 0.075;

    public bool smoke = true;
    public double puffSize = 0.46;
    public double puffLife = 0.52;

    /// <summary>Factor on the life of the dust from a demolition.</summary>
    public double demolishLifeMult = 1.35;
    public int placePuffs = 8;
    public int upgradePuffs = 6;
    public int demolishPuffs = 12;

    /// <summary>On the whole board at once.</summary>
    public int maxPuffs = 96;
}

/// <summary>Dust where shots land. Sizes are cells, times are seconds.</summary>
public sealed class QVImpactFxParams
{
    public bool enabled = true;

    /// <summary>As a share of the blast's radius, but at least <see cref="minPuffSize"/>.</summary>
    public double puffSizeFraction = 0.62;
    public double minPuffSize = 0.24;
    public double puffLife = 0.42;

    /// <summary>Puffs around the rim of the blast: this many for each cell of it, within the limits.</summary>
    public double rimPuffsPerCell = 11;
    public int minRimPuffs = 5;
    public int maxRimPuffs = 20;
    public int corePuffs = 3;

    /// <summary>The radius of a shot that does not blast.</summary>
    public double pointRadius = 0.3;
    public double rise = 0.1;

    /// <summary>On the whole board at once.</summary>
    public int maxPuffs = 192;
    public bool flashScalesWithBlast = true;
}
