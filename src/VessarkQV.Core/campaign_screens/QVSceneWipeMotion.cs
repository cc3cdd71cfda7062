namespace VessarkQV.Core;

/// <summary>
/// Diamonds that grow over the whole screen, from the upper left to the lower right, and shrink away in the same order. They stand on every
/// other point of a grid; those on one diagonal move together. A sweep is one way: closing or opening.
/// </summary>
public static class QVSceneWipeMotion
{
    public const int DiamondsAcross = 6;

    /// <summary>Scale at which the diamonds cover everything, with a little to spare.</summary>
    public const float CoverScale = 1.22f;

    /// <summary>How long a diamond takes, and how much later the next diagonal starts.</summary>
    public const float TileSeconds = 0.26f, StepSeconds = 0.026f;

    /// <summary>How long the screen stays covered.</summary>
    public const float HoldSeconds = 0.1f;

    /// <summary>How far they swing beyond their size, and how far they turn.</summary>
    public const float Overshoot = 1.7f, SpinDegrees = 20;

    // --- The grid

    public static float Pitch(float width) => Math.Max(width, 1) / DiamondsAcross;

    public static int LastColumn(float width, float pitch) => (int)MathF.Ceiling(Math.Max(width, 0) / Math.Max(pitch, 0.0001f));

    public static int LastRow(float height, float pitch) => LastColumn(height, pitch);

    public static int LastDiagonal(float width, float height, float pitch) => LastColumn(width, pitch) + LastRow(height, pitch);

    public static bool HasTile(int column, int row) => (column + row) % 2 == 0;

    public static int Diagonal(int column, int row) => column + row;

    /// <summary>Neighbours show different pictures.</summary>
    public static int VariantFor(int column, int row, int variantCount)
    {
        if (variantCount < 2) return 0;
        int index = 3 * ((column + row) / 2) + 5 * ((column - row + 2048) / 2);
        return (index % variantCount + variantCount) % variantCount;
    }

    // --- A sweep

    public static float SweepSeconds(int lastDiagonal) => Math.Max(lastDiagonal, 0) * StepSeconds + TileSeconds;

    /// <summary>How far a diagonal is, from 0 to 1.</summary>
    public static float Progress(float elapsed, int diagonal) => Math.Clamp((elapsed - diagonal * StepSeconds) / TileSeconds, 0, 1);

    public static float TileScale(float elapsed, int diagonal, bool closing)
    {
        float progress = Progress(elapsed, diagonal);
        return CoverScale * (closing ? EaseOutBack(progress) : 1 - EaseInBack(progress));
    }

    /// <summary>Degrees from how it stands at rest.</summary>
    public static float TileSpin(float elapsed, int diagonal, bool closing)
    {
        float progress = Progress(elapsed, diagonal);
        return SpinDegrees * (closing ? Ease.Out(progress, 3) - 1 : Ease.In(progress));
    }

    /// <summary>Draws back before it sets off.</summary>
    public static float EaseInBack(float t) => (Overshoot + 1) * t * t * t - Overshoot * t * t;

    /// <summary>Goes too far and comes back.</summary>
    public static float EaseOutBack(float t) => 1 - EaseInBack(1 - t);
}
