namespace Engine;

/// <summary>Chance for effects and weather. The battle's rules never roll: a copied battle must replay the same way.</summary>
public static class Dice
{
    static Random random = new();

    public static void Seed(int seed) => random = new Random(seed);

    public static int Next(int from, int below) => random.Next(from, below);

    /// <summary>Both ends can come up.</summary>
    public static float Range(float low, float high) => low + (high - low) * (random.Next(1 << 24) / (float)((1 << 24) - 1));

    /// <summary>Anywhere in the disc of radius 1, all places alike.</summary>
    public static Vector2 InDisc()
    {
        (float sin, float cos) = MathF.SinCos(Range(0, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt(Range(0, 1));
    }
}
