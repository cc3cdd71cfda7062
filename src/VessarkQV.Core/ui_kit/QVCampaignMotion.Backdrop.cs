namespace VessarkQV.Core;

/// <summary>
/// The shapes that drift behind the arsenal. They are packed the tighter the lower they are, as if the ground lay slanting; a shape's
/// place among all of them tells how high it is.
/// </summary>
public static partial class QVCampaignMotion
{
    public const int ArsenalBackdropColumns = 11, ArsenalBackdropRows = 18;
    public const int ArsenalBackdropShapeCount = ArsenalBackdropColumns * ArsenalBackdropRows;

    /// <summary>How many columns and rows a screen shows.</summary>
    public const int ArsenalBackdropPitchColumns = 7, ArsenalBackdropVisibleRows = 10;
    public const float ArsenalBackdropSquareSize = 106.666672f;

    /// <summary>Below this share of the height the shapes come no closer.</summary>
    const double DensestAt = 0.8;

    public static readonly float ArsenalDensityNormalization = (float)DensityRootIntegral(1);

    /// <summary>How tightly the shapes lie at a share of the height, from the top.</summary>
    static double DensityRoot(double y)
    {
        y = Math.Min(y, DensestAt);
        return Math.Sqrt(1.8 * y * y + 0.4);
    }

    /// <summary>The sum of <see cref="DensityRoot"/> from the top down to there.</summary>
    public static double DensityRootIntegral(double y)
    {
        if (y > DensestAt) return DensityRootIntegral(DensestAt) + (y - DensestAt) * DensityRoot(DensestAt);
        double steep = Math.Sqrt(1.8), root = DensityRoot(y);
        return 0.5 * (y * root + 0.4 / steep * Math.Log((steep * y + root) / Math.Sqrt(0.4)));
    }

    public static float ArsenalBackdropSpacingScale(float screenY) =>
        (float)(ArsenalDensityNormalization / DensityRoot(Math.Clamp(screenY, 0, 1)));

    /// <summary>The share of the height above which this share of all shapes lies.</summary>
    public static float ArsenalBackdropDensityCoordinate(float mass)
    {
        if (mass <= 0) return ArsenalBackdropSpacingScale(0) * mass;
        if (mass >= 1) return 1 + (mass - 1) * ArsenalBackdropSpacingScale(1);
        double y = mass;
        for (int i = 0; i < 7; i++) y -= (DensityRootIntegral(y) - ArsenalDensityNormalization * mass) / DensityRoot(y);
        return (float)y;
    }

    /// <summary>From one column to the next.</summary>
    public static float ArsenalBackdropPitch(float width) => (width + 400) / ArsenalBackdropPitchColumns * 1.02f;

    /// <summary>Units a second to the left, the same for all shapes.</summary>
    public static float ArsenalBackdropSpeed(int index) => 54;

    /// <summary>
    /// A shape at a time. It drifts to the left and down, comes back in over the opposite edge, and turns with a swell every five seconds.
    /// </summary>
    /// <param name="homeX">Where it was at the beginning.</param>
    public static ArsenalBackdropPose ArsenalBackdrop(
        int index, float seconds, float homeX, float shapeWidth, float viewportWidth, float viewportHeight)
    {
        const float Fall = 32, Cos15 = 0.9659258f, Sin15 = 0.258819f;
        seconds = Math.Max(0, seconds);
        int row = (index % ArsenalBackdropShapeCount + ArsenalBackdropShapeCount) % ArsenalBackdropShapeCount / ArsenalBackdropColumns;
        float pitch = ArsenalBackdropPitch(viewportWidth);
        float span = ArsenalBackdropColumns * pitch, beyond = (span - viewportWidth) / 2;
        float x = Wrap(homeX - ArsenalBackdropSpeed(index) * seconds + beyond, span) - beyond;

        float all = ArsenalBackdropRows * pitch / viewportHeight;
        float mass = (1 - all) / 2 + Wrap(Fall * seconds / viewportHeight + all * row / ArsenalBackdropRows, all);
        float y = ArsenalBackdropDensityCoordinate(mass) * viewportHeight;

        (float degrees, float pulse) = Turn(seconds - 2.2f - 0.12f * row);
        float depth = Math.Clamp(y / (0.8f * viewportHeight), 0, 1);
        float dx = (x + shapeWidth / 2 - viewportWidth / 2) * ArsenalBackdropSpacingScale(y / viewportHeight), dy = y - viewportHeight / 2;
        return new(
            viewportWidth / 2 + dx * Cos15 + dy * Sin15 - shapeWidth / 2,
            viewportHeight / 2 - dx * Sin15 + dy * Cos15 - viewportHeight / ArsenalBackdropVisibleRows * (row - 0.5f),
            degrees,
            pulse * (1 + 0.3f * depth));
    }

    /// <summary>A quick turn by 60 degrees with a swell, then 30 more at leisure.</summary>
    static (float Degrees, float Pulse) Turn(float seconds)
    {
        const float Period = 5, Quick = 0.7f;
        if (seconds < 0) return (45, 1);
        float turns = MathF.Floor(seconds / Period), since = seconds - Period * turns;
        float quick = Math.Clamp(since / Quick, 0, 1), slow = (since - Quick) / (Period - Quick);
        return (45 + 90 * turns + 60 * Ease.Smooth(quick) + 30 * Ease.Smooth(slow), 1 + 0.18f * MathF.Sin(MathF.PI * quick));
    }

    static float Wrap(float value, float length) => length > 0 ? value - MathF.Floor(value / length) * length : 0;
}

/// <summary>How far a shape is moved, turned and enlarged.</summary>
public readonly record struct ArsenalBackdropPose(float X, float Y, float Degrees, float Scale);
