namespace Atelier;

/// <summary>Chance that comes out the same on every run: the number of a thing decides, never the order of drawing.</summary>
public static class Noise
{
    /// <summary>-1 to 1.</summary>
    public static float Of(int number, uint seed)
    {
        uint bits = seed * 668265263u + (uint)number * 374761393u;
        bits = (bits ^ bits >> 13) * 1274126177u;
        return ((bits >> 16) ^ (bits & 0xFFFF)) / 32767.5f - 1;
    }

    /// <summary>0 to 1.</summary>
    public static float Share(int number, uint seed) => (Of(number, seed) + 1) / 2;

    /// <summary>-1 to 1, changing slowly along a way and coming back to its start at the end of it, so that closed contours join.</summary>
    /// <param name="wave">About how long a rise and fall takes.</param>
    public static float Along(float at, float length, float wave, uint seed)
    {
        int knots = Math.Max(3, (int)MathF.Ceiling(2 * length / wave));
        float place = at / length * knots;
        int knot = (int)MathF.Floor(place);
        float t = place - knot;
        return float.Lerp(Of(knot % knots, seed), Of((knot + 1) % knots, seed), Smooth(t));
    }

    /// <summary>From 0 to 1 without a slope at either end.</summary>
    public static float Smooth(float t) => t * t * (3 - 2 * t);
}
