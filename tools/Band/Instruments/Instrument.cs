namespace Band;

/// <param name="Players">How many play each note, each a little apart in time and place.</param>
/// <param name="Slurs">Steps of a tune may share a breath.</param>
sealed record Instrument(Func<Note, float[]> Play, int Players = 1, bool Slurs = false)
{
    /// <summary>By the names that scores use.</summary>
    public static readonly Dictionary<string, Instrument> All = new()
    {
        ["lyre"] = new(Strings.Lyre),
        ["cithara"] = new(Strings.Cithara),
        ["aulos"] = new(Winds.Aulos, Slurs: true),
        ["syrinx"] = new(Winds.Syrinx, Slurs: true),
        ["cornu"] = new(Winds.Cornu, Players: 2),
        ["bucina"] = new(Winds.Bucina, Players: 2),
        ["choir"] = new(Winds.Choir, Players: 4, Slurs: true),
        ["drum"] = new(Struck.Drum),
        ["clap"] = new(Struck.Clap, Players: 3),
        ["cymbal"] = new(Struck.Cymbal),
        ["sistrum"] = new(Struck.Sistrum),
        ["wood"] = new(Struck.Wood),
        ["stone"] = new(Struck.Stone),
        ["water"] = new(Scenery.Water),
        ["crowd"] = new(Scenery.Crowd),
    };
}
