namespace VessarkObrent.Core;

/// <summary>
/// Every text that the city defence game shows, by key. The built-in ones lie beside this file, one table for each language; a strings file
/// may replace some of them. Texts on the screen have to be asked for again at each <see cref="LanguageChanged"/>.
/// </summary>
public static class ObrentLoc
{
    public const string ZhCN = "zh-CN", En = "en";

    static readonly Phrasebook book = new("[ObrentLoc]", ZhCN, BuiltIn);

    /// <inheritdoc cref="Phrasebook.Changed"/>
    public static event Action? LanguageChanged { add => book.Changed += value; remove => book.Changed -= value; }

    /// <summary>Whether the font can draw a text; null: it is not checked.</summary>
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

    /// <summary>The language that the page address asks for, else the system's.</summary>
    public static string PickLanguage(string? url, Language system)
    {
        string wanted = ObrentUrl.GetParam(url, "lang") ?? "";
        if (wanted.StartsWith("zh", StringComparison.OrdinalIgnoreCase)) return ZhCN;
        if (wanted.StartsWith("en", StringComparison.OrdinalIgnoreCase)) return En;
        return system == Language.Other ? En : ZhCN;
    }

    /// <summary>Every tag but "en" means Chinese. A strings file counts for one language, so the next one needs its own.</summary>
    public static void SetLanguage(string tag) => book.Speak(tag == En ? En : ZhCN);

    /// <inheritdoc cref="Phrasebook.Reset"/>
    public static void ResetToBakedTable() => book.Reset();

    /// <summary>A strings file. False: it is refused as a whole.</summary>
    public static bool ApplyJson(string? text) => book.Apply(text, "strings_obrent", GlyphCoverageCheck);

    /// <inheritdoc cref="Phrasebook.Merge"/>
    public static Dictionary<string, string> Merge(Dictionary<string, string>? loaded, string tag) => book.Merge(loaded, tag);

    /// <summary>Quotes keep the blanks at the ends of a text; they do not belong to it.</summary>
    static Dictionary<string, string> BuiltIn(string tag) =>
        BuiltInTexts.Read(typeof(ObrentLoc).Assembly, (tag == En ? En : ZhCN) + ".ini", text => text.Trim('"'));
}
