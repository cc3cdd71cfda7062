namespace Band;

/// <summary>One note as an instrument gets it.</summary>
/// <param name="Force">0 a breath, 1 as loud as it goes.</param>
/// <param name="OnRim">A drum is struck on its rim instead of its middle.</param>
readonly record struct Note(float Hertz, float Force, Chance Chance, float Seconds = 0.3f, bool OnRim = false)
{
    /// <summary>Where the pitch goes on the same breath. Only what is blown or sung can do that.</summary>
    public Slur[] Slurs { get; init; } = [];
}

/// <param name="After">Seconds from the start of the note.</param>
readonly record struct Slur(float After, float Hertz);
