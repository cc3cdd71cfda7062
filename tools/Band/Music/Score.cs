namespace Band;

/// <summary>A piece as it is written in Scores.</summary>
sealed class Score
{
    public required string Name;
    public Scale Scale = new(Scale.Modes["dorian"], 0);
    public float BeatsPerMinute;
    public int BeatsPerBar;

    /// <summary>How long the hall rings, and how much of it is heard.</summary>
    public float HallSeconds = 1.8f, HallShare = 0.2f;

    /// <summary>Seconds before the first bar and after the last.</summary>
    public float Lead, Tail = 3;
    public readonly List<Part> Parts = [];
    public Section[] Form = [];

    /// <summary>Without the rests before and after.</summary>
    public double Seconds => Form.Sum(SecondsOf);

    public double SecondsOf(Section section) => SecondsUntil(section, section.Bars * BeatsPerBar);

    /// <summary>From the start of a section to one of its beats. In a slower one each beat takes longer than the last.</summary>
    public double SecondsUntil(Section section, double beat)
    {
        double way = beat / (section.Bars * BeatsPerBar);
        return 60 / BeatsPerMinute * beat * (section.Slower ? 1 + 0.28 * way : 1);
    }
}

/// <param name="Octave">Where its degree 1 lies.</param>
/// <param name="Level">How loud it is while it plays, in dB: 0 leads, -8 goes along, -18 colours.</param>
/// <param name="Place">-1 left, 1 right.</param>
/// <param name="Far">0 beside the listener, 1 at the end of the hall.</param>
sealed record Part(string Name, Instrument Instrument, int Octave, float Level, float Place, float Far);

sealed class Section
{
    /// <summary>It lends the lines which this one lacks.</summary>
    public Section? Like;

    /// <summary>Force at its start and end.</summary>
    public float From, To;
    public bool Slower;

    /// <summary>The bars of each part. A short line starts again until the section is full.</summary>
    public readonly Dictionary<string, List<Mark[]>> Lines = [];

    public int Bars => Lines.Values.Max(bars => bars.Count);

    public void Borrow()
    {
        if (Like == null) return;
        foreach ((string part, List<Mark[]> bars) in Like.Lines) Lines.TryAdd(part, bars);
    }
}
