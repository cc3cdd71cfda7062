namespace VessarkQV.Game;

/// <summary>All that matters for the music of a battle at one moment.</summary>
readonly record struct MusicMoment
{
    /// <summary>From this level on, counted from 0, the music is darker.</summary>
    const int FirstLateLevel = 3;

    public int Level { get; init; }
    public bool IsNight { get; init; }
    public bool Rains { get; init; }

    /// <summary>Track for ships or a crowd that have just come; null: none.</summary>
    public string? Cue { get; init; }
    public bool IsFinal { get; init; }
    public bool FinalBegins { get; init; }
    public bool HasBoss { get; init; }
    public bool IsOver { get; init; }

    /// <summary>The most urgent thing comes first. Null: silence.</summary>
    public string? Track => this switch
    {
        { IsOver: true } => null,
        { HasBoss: true } => "boss",
        { FinalBegins: true } => "final",
        { Cue: { } cue } => cue,
        { Rains: true } => "rain",
        { IsNight: true } => "night",
        { IsFinal: true } => "final",
        { Level: < FirstLateLevel } => "early",
        _ => "late",
    };
}
