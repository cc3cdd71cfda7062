namespace Atelier;

/// <summary>
/// A ground tile lies on the corner where four cells meet; each of them has the ground or has it not. Its contour runs round in between and
/// leaves the tile where the next one takes it up, whichever that is.
/// </summary>
readonly record struct Corner(bool UpperLeft, bool UpperRight, bool LowerLeft, bool LowerRight)
{
    /// <summary>How far inside the contour a place lies, in hundredths of a cell; below 0: outside.</summary>
    /// <param name="x">0 to 1 across the tile, likewise <paramref name="y"/>; beyond it the border's own value goes on.</param>
    public float Depth(float x, float y)
    {
        (float across, float slopeAcross) = Step(x);
        (float down, float slopeDown) = Step(y);
        float upperLeft = UpperLeft ? 1 : 0, upperRight = UpperRight ? 1 : 0;
        float lowerLeft = LowerLeft ? 1 : 0, lowerRight = LowerRight ? 1 : 0;
        float upper = float.Lerp(upperLeft, upperRight, across), lower = float.Lerp(lowerLeft, lowerRight, across);
        float slopeX = slopeAcross * float.Lerp(upperRight - upperLeft, lowerRight - lowerLeft, down), slopeY = slopeDown * (lower - upper);
        float steepness = MathF.Sqrt(slopeX * slopeX + slopeY * slopeY);
        return (float.Lerp(upper, lower, down) - 0.5f) / MathF.Max(0.35f, steepness) * 100;
    }

    /// <summary>Without a slope at either end, neighbours agree about their common border.</summary>
    static (float Height, float Slope) Step(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return (Noise.Smooth(t), 6 * t * (1 - t));
    }
}
