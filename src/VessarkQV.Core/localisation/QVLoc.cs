namespace VessarkQV.Core;

/// <summary>
/// Every text that the main game shows, by key. Screens keep the key, not the text, and ask again at each <see cref="LanguageChanged"/>.
/// The texts themselves are in texts/, a file for each language.
/// </summary>
public static partial class QVLoc
{
    public const string ZhCN = "zh-CN", ZhTW = "zh-TW", En = "en";

    /// <summary>As the settings list them.</summary>
    public static readonly string[] Languages = [ZhCN, ZhTW, En];

    static readonly Phrasebook book = new("[QVLoc]", ZhCN, BuiltIn)
    {
        Wording = new PhrasebookWording(
            Unreadable: "{0} rejected, keeping previous table: {1}",
            Undrawable: "{0} rejected ({1}), keeping previous table",
            MissingGlyphs: "character(s) missing from the bundled font",
            BadFormat: "bad format placeholder"),
    };

    /// <inheritdoc cref="Phrasebook.Changed"/>
    public static event Action? LanguageChanged { add => book.Changed += value; remove => book.Changed -= value; }

    /// <summary>Whether the screen's font can draw the text. Null: not known yet.</summary>
    public static Func<string, bool>? GlyphCoverageCheck { get; set; }

    public static string Lang => book.Language;

    /// <inheritdoc cref="Phrasebook.Source"/>
    public static string Source => book.Source;

    /// <inheritdoc cref="Phrasebook.Refusal"/>
    public static string LastApplyError => book.Refusal;

    /// <inheritdoc cref="Phrasebook.Text"/>
    public static string T(string key) => book.Text(key);

    public static string TOr(string key, string fallback) => book.TextOr(key, fallback);

    /// <inheritdoc cref="Phrasebook.Filled"/>
    public static string F(string key, params ReadOnlySpan<object?> values) => book.Filled(key, values);

    /// <summary>A strings file: texts that replace built-in ones without a new build. False: it is refused as a whole.</summary>
    public static bool ApplyJson(string? json) => book.Apply(json, "strings_qv", GlyphCoverageCheck);

    /// <inheritdoc cref="Phrasebook.Reset"/>
    public static void ResetToBakedTable() => book.Reset();

    /// <summary>The language's built-in texts, and those of a strings file over them. All languages have the same keys.</summary>
    public static Dictionary<string, string> Merge(Dictionary<string, string>? loaded, string language) => book.Merge(loaded, language);
}
