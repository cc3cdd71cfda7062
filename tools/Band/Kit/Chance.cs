namespace Band;

/// <summary>Chance that comes out the same on every run, since it starts from a name.</summary>
sealed class Chance
{
    uint state;

    public Chance(string name) : this(name.Aggregate(2166136261u, (sum, letter) => (sum ^ letter) * 16777619u))
    {
    }

    Chance(uint seed)
    {
        seed = (seed ^ seed >> 16) * 0x85ebca6b;
        seed = (seed ^ seed >> 13) * 0xc2b2ae35;
        state = seed ^ seed >> 16 | 1;
    }

    /// <summary>0 to 1.</summary>
    public float Unit()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) * (1f / (1 << 24));
    }

    /// <summary>-1 to 1.</summary>
    public float Noise() => Unit() * 2 - 1;

    public float Between(float low, float high) => low + (high - low) * Unit();

    /// <summary>Mostly near 0, never beyond the spread.</summary>
    public float Near(float spread) => (Unit() + Unit() + Unit() - 1.5f) * spread / 1.5f;

    /// <summary>A source for one player, whose draws change nothing for the others.</summary>
    public Chance Next() => new((uint)(Unit() * int.MaxValue));

    /// <summary>The same draws once more.</summary>
    public Chance Again() => new(0u) { state = state };
}
