namespace Atelier;

/// <summary>
/// How light a ground is from place to place: 1 is its own colour. Everything repeats with the tile (0 to 1 each way), so that it goes on
/// in the next one, and stays faint: the ground must not compete with what stands on it.
/// </summary>
static class Grain
{
    /// <summary>Polygons with thin joints.</summary>
    /// <param name="count">Of stones along one side of a tile.</param>
    /// <param name="joint">How light the joints are; <paramref name="spread"/>: by how much stones differ from each other.</param>
    public static Func<float, float, float> Paving(int count, uint seed, float joint, float spread, float disorder = 0.42f) => (x, y) =>
    {
        (float gap, float own) = Stone(x, y, count, seed, disorder);
        return gap < 0.9f ? joint : 1 + spread * own;
    };

    /// <summary>Small stones of three colours.</summary>
    public static float Gravel(float x, float y)
    {
        (float gap, float own) = Stone(x, y, 9, 8, 0.46f);
        return gap < 0.8f ? 0.94f : own > 0.55f ? 1.05f : own < -0.7f ? 0.95f : 1;
    }

    /// <summary>Courses of cut slabs.</summary>
    public static float Slabs(float x, float y)
    {
        Slab slab = Slab.At(x, y);
        return slab.DistanceToJoint(x, y) < 0.9f ? 0.9f : 1 + 0.025f * slab.Chance;
    }

    /// <summary>Broken lines that the wind has drawn.</summary>
    public static float Ripples(float x, float y)
    {
        float wave = MathF.Sin(MathF.Tau * (y * 5 + 0.12f * MathF.Sin(MathF.Tau * x) + 0.1f * Wander(x, y, 3, 4)));
        return wave > 0.93f && Wander(x, y, 4, 9) > 0 ? 0.955f : 1;
    }

    /// <summary>-1 to 1, changing slowly from place to place.</summary>
    /// <param name="waves">Hills and valleys along one side of a tile.</param>
    public static float Wander(float x, float y, int waves, uint seed)
    {
        int column = (int)MathF.Floor(x * waves), row = (int)MathF.Floor(y * waves);
        float right = Noise.Smooth(x * waves - column), down = Noise.Smooth(y * waves - row);
        return float.Lerp(float.Lerp(At(0, 0), At(1, 0), right), float.Lerp(At(0, 1), At(1, 1), right), down);

        float At(int across, int below) => Noise.Of(Wrapped(column + across, waves) + 97 * Wrapped(row + below, waves), seed);
    }

    /// <summary>The stone at a place: each owns what lies nearer to its middle than to any other.</summary>
    /// <returns>The distance to its joint in hundredths of a tile, and a number of its own from -1 to 1.</returns>
    static (float Gap, float Own) Stone(float x, float y, int count, uint seed, float disorder)
    {
        int column = (int)MathF.Floor(x * count), row = (int)MathF.Floor(y * count);
        float nearest = 9, second = 9, own = 0;
        for (int i = column - 1; i <= column + 1; i++)
            for (int j = row - 1; j <= row + 1; j++)
            {
                int across = Wrapped(i, count), down = Wrapped(j, count);
                float right = i + 0.5f + disorder * Noise.Of(across * 13 + down * 71, seed) - x * count;
                float below = j + 0.5f + disorder * Noise.Of(across * 29 + down * 53, seed + 3) - y * count;
                float distance = MathF.Sqrt(right * right + below * below);
                if (distance < nearest)
                {
                    second = nearest;
                    nearest = distance;
                    own = Noise.Of(across * 7 + down * 31, seed + 9);
                }
                else if (distance < second) second = distance;
            }
        return ((second - nearest) * 50 / count, own);
    }

    static int Wrapped(int i, int count) => (i % count + count) % count;
}
