namespace VessarkQV.Game;

/// <summary>Four random values from 0 to 1. The same seed always gives the same ones, so that a replay looks like the battle.</summary>
readonly struct Jitter
{
    public readonly float A, B, C, D;

    public Jitter(uint seed)
    {
        uint bits = Mix(seed);
        A = (bits & 1023) / 1023f;
        B = (Mix(bits ^ 0x9E3779B9) & 1023) / 1023f;
        C = (bits >> 10 & 1023) / 1023f;
        D = (bits >> 20 & 511) / 511f;
    }

    /// <summary>Neighbouring numbers come out far apart.</summary>
    static uint Mix(uint h)
    {
        h = (h ^ h >> 16) * 0x85EBCA6B;
        h = (h ^ h >> 13) * 0xC2B2AE35;
        return h ^ h >> 16;
    }
}
