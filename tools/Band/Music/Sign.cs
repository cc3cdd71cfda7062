namespace Band;

/// <summary>One sign of a score. Without degrees it is a stroke on a drum or something else that is struck.</summary>
/// <param name="degrees">Together, rolled upwards.</param>
/// <param name="neighbour">1 or -1: a quick neighbour from above or below leads in.</param>
/// <param name="force">A multiple of the section's.</param>
/// <param name="maybe">It is left out twice in five times.</param>
sealed class Sign(Degree[] degrees, int neighbour = 0, float force = 1, bool maybe = false, bool onRim = false)
{
    public static readonly Sign Rest = new([]), Hold = new([]);

    public readonly Degree[] Degrees = degrees;
    public readonly int Neighbour = neighbour;
    public readonly float Force = force;
    public readonly bool Maybe = maybe, OnRim = onRim;

    /// <summary>It may share the breath of the one before.</summary>
    public bool IsPlain => Degrees.Length == 1 && Neighbour == 0 && Force == 1;
}

/// <summary>A note of a scale.</summary>
/// <param name="Step">0 is the tonic, 7 the same an octave higher.</param>
/// <param name="Sharp">Half tones above the scale's own.</param>
readonly record struct Degree(int Step, int Sharp = 0);

/// <param name="Start">In beats from the start of the bar.</param>
readonly record struct Mark(double Start, double Beats, Sign Sign);
