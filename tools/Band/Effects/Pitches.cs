namespace Band;

/// <summary>In hertz. Effects are tuned to d and a, which every piece of music contains: so they never clash with it.</summary>
static class Pitches
{
    public const float D2 = 73.4f, A2 = 110, D3 = 146.8f, A3 = 220, E4 = 330, D4 = 293.7f, D5 = 587.3f, A5 = 880, D6 = 1174.7f, A6 = 1760, D7 = 2349.3f;
}
