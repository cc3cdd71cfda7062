namespace VessarkQV.Core;

public sealed class QVDamagePopupParams
{
    public bool enabled = true;
    public double lifetime = 0.5;
    public double rise = 0.126;
    public double spawnAboveHead = -0.42;
    public double arcSpread = 0.364;
    public double arcTime = 0.36;
    public double bounce;
    public double size = 0.3;
    public double outlineWidth = 0.075;
    public double killSizeMult = 1.35;
    public double critSizeMult = 1.45;
    public double sizeRefDamage = 10;
    public double sizeExponent = 0.3;
    public double sizeMultMin = 0.72;
    public double sizeMultMax = 2.2;
    public int maxAlive = 40;
}

public sealed class QVBloodParams
{
    public bool enabled = true;
    public double size = 0.42;
    public double killSizeMult = 1.7;
    public double opacity = 0.3;
    public double killOpacityMult = 1.35;
    public int maxDecals = 500;
    public double fadeSeconds = 0.6;
    public double minDamage = 8;
    public double sizeRefDamage = 10;
    public double sizeExponent = 0.25;
    public double sizeMultMin = 0.65;
    public double sizeMultMax = 1.9;
    public double sizeJitter = 0.22;
}

public sealed class QVScreenShakeParams
{
    public bool enabled = true;
    public double critAmplitude = 0.09;
    public double duration = 0.22;
    public double frequency = 26;
}

public sealed class QVBuildFxParams
{
    public bool enabled = true;
    public double placeShake = 0.06;
    public double upgradeShake = 0.045;
    public double demolishShake = 0.075;
    public bool smoke = true;
    public double puffSize = 0.46;
    public double puffLife = 0.52;
    public double demolishLifeMult = 1.35;
    public int placePuffs = 8;
    public int upgradePuffs = 6;
    public int demolishPuffs = 12;
    public int maxPuffs = 96;
}

public sealed class QVImpactFxParams
{
    public bool enabled = true;
    public double puffSizeFraction = 0.62;
    public double minPuffSize = 0.24;
    public double puffLife = 0.42;
    public double rimPuffsPerCell = 11;
    public int minRimPuffs = 5;
    public int maxRimPuffs = 20;
    public int corePuffs = 3;
    public double pointRadius = 0.3;
    public double rise = 0.1;
    public int maxPuffs = 192;
    public bool flashScalesWithBlast = true;
}
