namespace VessarkQV.Game;

/// <summary>The goal's movement when an enemy gets in: it swells, sinks a little too far, and rests.</summary>
sealed class QVGoalBuildingPulse(int leaks)
{
    const float DurationSeconds = 0.32f, PeakScale = 1.05f, ReboundScale = 0.988f;

    /// <summary>Shares of the time: it swells until the first, and sinks until the second.</summary>
    const float Swollen = 0.34f, Sunken = 0.68f;

    /// <summary>Most seconds that a frame counts for: after a hitch the movement does not jump to its end.</summary>
    const float LongestStep = 0.1f;

    float age = DurationSeconds, from = 1;

    public float Scale { get; private set; } = 1;

    /// <summary>Plays the movement, beginning at the present size.</summary>
    public void Replay()
    {
        age = 0;
        from = Scale;
    }

    /// <summary>True: an enemy got in just now.</summary>
    /// <param name="now">Enemies that got in during this wave. It falls to 0 when the next one begins.</param>
    public bool Tick(int now, float dt)
    {
        bool gotIn = now > leaks;
        if (gotIn) Replay();
        leaks = now;
        if (age >= DurationSeconds) return gotIn;
        age += Math.Min(dt, LongestStep);
        Scale = ScaleAt(age / DurationSeconds);
        return gotIn;
    }

    float ScaleAt(float t) => t switch
    {
        < Swollen => float.Lerp(from, PeakScale, Ease.Smooth(t / Swollen)),
        < Sunken => float.Lerp(PeakScale, ReboundScale, Ease.Smooth((t - Swollen) / (Sunken - Swollen))),
        _ => float.Lerp(ReboundScale, 1, Ease.Smooth((t - Sunken) / (1 - Sunken))),
    };
}
