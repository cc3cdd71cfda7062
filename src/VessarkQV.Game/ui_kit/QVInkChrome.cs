/*
 * Picks a button's fill from four shared colours by its name alone, so renaming a button can
 * change its colour.
 */
namespace VessarkQV.Game;

/// <summary>The fill colours of inked panels and buttons.</summary>
static class QVInkChrome
{
    public static readonly Color Blue = new(0.145f, 0.325f, 0.595f), Teal = Palette.Teal;
    public static readonly Color Slate = new(0.095f, 0.215f, 0.4f), Stone = Palette.Dim;

    /// <summary>
    /// Matches whole names, case included: "Wipe" gives Stone, "wipe" falls to Blue.
    /// </summary>
    public static Color ButtonColor(string name) => name switch
    {
        "Start" or "PrepReady" or "ResultNext" or "SettingsCredits" or "SettingsPrivacy" or "SettingsLanguage" => Teal,
        "CreditsClose" or "SettingsClose" => Slate,
        "Wipe" or "WipeConfirm" or "SettingsAbandon" => Stone,
        _ => Blue,
    };
}
