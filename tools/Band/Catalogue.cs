namespace Band;

/// <summary>A sound that ships.</summary>
/// <param name="Path">Below the folder "Audio", without ending.</param>
/// <param name="Heard">
/// How loud the game shall play it, in LUFS: its volume in the manifest follows. The game itself turns music down by another 3 dB, and the
/// winch by 4.
/// </param>
/// <param name="Effect">Null: it is the score of the same name.</param>
sealed record Recording(string Path, float Heard, Func<Chance, float[]>? Effect = null)
{
    /// <summary>It is played round and round, and closes without a seam.</summary>
    public bool Loops { get; init; }

    /// <summary>How much brighter than it was played, in dB from 2 kHz up.</summary>
    public float Bright { get; init; }

    /// <summary>Where the game has a volume of its own instead of the manifest's, the file itself must be as loud as it takes.</summary>
    public float? Volume { get; init; }

    public string Name => Path[(Path.LastIndexOf('/') + 1)..];
}

/// <summary>Every sound of the games. Music comes first: it takes longest.</summary>
static class Catalogue
{
    public static readonly Recording[] All =
    [
        new("Review/menu", -22) { Bright = 4 },
        new("Review/early", -22),
        new("Review/late", -22),
        new("Review/night", -24),
        new("Review/rain", -23),
        new("Review/final", -20),
        new("Review/boss", -20),
        new("Review/crowd", -21) { Loops = true },
        new("Review/ship", -20),

        new("Review/victory", -18),
        new("Review/defeat", -20),
        new("Review/horn", -19) { Bright = 4 },
        new("Review/wavehorn", -21) { Bright = 4 },

        new("Review/button", -26, Actions.Button),
        new("Review/build", -23, Actions.Build) { Bright = 4 },
        new("Review/denied", -25, Actions.Denied),
        new("Review/perk", -23, Actions.Perk),
        new("Review/coin", -36, Actions.Coin),
        new("Review/wipe", -25, Actions.Wipe),
        new("Review/hold_loop", -20, Winch.Tighten) { Loops = true },
        new("Review/hold_done", -22, Winch.LetGo),

        new("Review/arrow", -33, Weapons.Arrow),
        new("Review/ballista", -28, Weapons.Ballista),
        new("Review/heavy", -27, Weapons.Heavy),
        new("Review/ice", -31, Weapons.Ice),
        new("Review/fire", -29, Weapons.Fire),
        new("Review/leak", -21, Weapons.Leak) { Bright = 4 },
        new("arrow_shot", -33, Weapons.Arrow) { Volume = 0.35f },
    ];
}
