namespace VessarkQV.Core;

/// <summary>
/// The credits. Names and titles are the same in all languages; what else is said is in the texts, under the key that stands here. Empty
/// parts are not shown.
/// </summary>
public static class QVCreditsData
{
    public static readonly string[] Team = ["The Vessark maintainers", "ui.creditsMarcus", "ui.creditsFelix"];

    public static readonly MusicGroup[] MusicGroups =
    [
        new("The Vessark garrison band", "", "ui.creditsPlayed", "",
        [
            "The Gate at First Light",
            "Towers in the Sun",
            "The Frontier Road",
            "Watch Fires",
            "Rain on the Portico",
            "Sails off Ostia",
            "The Road Is Full",
            "Seven Steps",
            "The Last Wave",
            "The Gate Holds",
        ]),
    ];

    public static readonly Credit[] SoundAttributed =
    [
        new("ui.creditsEffects", "", "", ""),
        new("raylib", "www.raylib.com", "zlib", ""),
    ];

    /// <summary>Names to thank for sounds that are free of all conditions, with commas between them. None so far.</summary>
    public const string SoundCourtesy = "";

    public static readonly Credit[] Fonts =
    [
        new("Noto Sans, Noto Serif", "", "OFL 1.1", ""),
        new("League Spartan", "", "OFL 1.1", ""),
        new("Bebas Neue", "", "OFL 1.1", ""),
        new("Luckiest Guy", "", "Apache 2.0", ""),
    ];

    /// <param name="Detail">The author, or where to find it.</param>
    public readonly record struct Credit(string Title, string Detail, string Licence, string Url);

    /// <param name="Licence">Its short name.</param>
    /// <param name="LicenceLine">What players read of it.</param>
    public readonly record struct MusicGroup(string Author, string Licence, string LicenceLine, string LicenceUrl, string[] Titles);
}
