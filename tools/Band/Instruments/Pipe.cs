namespace Band;

/// <summary>What tells one thing that is blown or sung from another. Times are in seconds.</summary>
sealed record Pipe
{
    /// <summary>Until it speaks, and until it is silent.</summary>
    public required float Attack, Release;

    /// <summary>The silence that the tongue leaves before the next note.</summary>
    public float Tongue;

    /// <summary>From one note to the next on the same breath.</summary>
    public required float Glide;

    /// <summary>Cents by which a note starts below its pitch, and by which the hand shakes it later.</summary>
    public required float Below, Shake;

    /// <summary>The share of air in the sound, and its pitch.</summary>
    public required float Breath, Air;
    public required float Level;

    /// <summary>How strong partial n is at its frequency, when played softly and loudly.</summary>
    public required Func<int, float, float> Soft, Loud;
}
