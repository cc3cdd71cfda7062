namespace Band;

/// <summary>A note that has begun. It waits for its end, since the next sign may prolong it or lead it on.</summary>
sealed class Held(Sign sign, double start, double end, float force)
{
    public readonly Sign Sign = sign;
    public readonly float Force = force;

    /// <summary>Seconds from the start of the piece.</summary>
    public readonly double Start = start;
    public double End = end;

    /// <summary>Where it goes on the same breath, and when.</summary>
    public readonly List<(double Start, Degree Degree)> Slurs = [];

    public Degree Last => Slurs.Count > 0 ? Slurs[^1].Degree : Sign.Degrees[0];
}
