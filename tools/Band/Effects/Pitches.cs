namespace Band;

/// <summary>In hertz. Effects are tuned to d and a, which every piece of music contains: so they never clash with it.</summary>
static class Pitches
{
    public const float D2 = 73.4f, D3 = 146.8f, D4 = 293.7f, D5 = 587.3f, D6 = 1174.7f, D7 = 2349.3f;
    public const float A2 = 110, A3 = 220, A4 = 440, A5 = 880, A6 = 1760;

    /// <summary>The fifth of a.</summary>
    public const float E4 = 330;
}
