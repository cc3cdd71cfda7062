namespace VessarkObrent.Core;

/// <summary>
/// Every text that the city defence game shows, by key. The built-in ones lie beside this file, one table for each language; a strings file
/// may replace some of them. Whoever shows a text asks again at each <see cref="LanguageChanged"/>.
/// </summary>
public static class ObrentLoc
{
    public const string ZhCN = "zh-CN", En = "en";

    /// <summary>Keys whose text did not take its values: one warning for each is enough.</summary>
    static readonly HashSet<string> warnedFormatIds = [];

    static Dictionary<string, string> active = Merge(null, ZhCN);

    /// <summary>All texts are others now, also after a strings file.</summary>
    public static event Action? LanguageChanged;

    /// <summary>Whether the font can draw a text; null: nobody asks.</summary>
    public static Func<string, bool>? GlyphCoverageCheck { get; set; }

    public static string Lang { get; private set; } = ZhCN;

    /// <summary>Where the texts come from, for people.</summary>
    public static string Source { get; private set; } = BuiltIn(ZhCN);

    /// <summary>Why the last strings file was refused; empty after one that was not.</summary>
    public static string LastApplyError { get; private set; } = "";

    /// <summary>A text that is missing reads as its key.</summary>
    public static string T(string key) => TOr(key, key);

    public static string TOr(string key, string fallback) => active.GetValueOrDefault(key, fallback);

    /// <summary>The text with its {0}, {1} ... filled in. One that does not take these values is shown as it stands.</summary>
    public static string F(string key, params ReadOnlySpan<object?> values)
    {
        string text = T(key);
        if (Pattern.Fill(text, values) is { } filled) return filled;
        if (warnedFormatIds.Add(key)) Log.Warn($"[ObrentLoc] bad format in '{key}': {text}");
        return text;
    }

    /// <summary>The language that the page address asks for, else the system's.</summary>
    public static string PickLanguage(string? url, Language system)
    {
        string wanted = ObrentUrl.GetParam(url, "lang") ?? "";
        if (wanted.StartsWith("zh", StringComparison.OrdinalIgnoreCase)) return ZhCN;
        if (wanted.StartsWith("en", StringComparison.OrdinalIgnoreCase)) return En;
        return system == Language.Other ? En : ZhCN;
    }

    /// <summary>Every tag but "en" means Chinese. A strings file counts for one language, so the next one needs its own.</summary>
    public static void SetLanguage(string tag)
    {
        string language = tag == En ? En : ZhCN;
        if (language == Lang) return;
        Lang = language;
        ResetToBakedTable();
    }

    public static void ResetToBakedTable() => Use(null, BuiltIn(Lang));

    /// <summary>False: the strings file cannot be used, <see cref="LastApplyError"/> says why, and all texts stay as they were.</summary>
    public static bool ApplyJson(string? text)
    {
        if (string.IsNullOrWhiteSpace(text)) return Refuse("empty json");
        Dictionary<string, string> loaded;
        try
        {
            loaded = ObrentFlatJson.Parse(text);
        }
        catch (FormatException error)
        {
            Log.Warn("[ObrentLoc] strings rejected: " + error.Message);
            return Refuse(error.Message);
        }

        if (loaded.Count == 0) return Refuse("no entries");
        foreach (var (key, value) in loaded)
        {
            if (GlyphCoverageCheck?.Invoke(value) != false) continue;
            string fault = $"glyph coverage: value of '{key}' uses missing glyph(s)";
            Log.Warn($"[ObrentLoc] strings rejected ({fault})");
            return Refuse(fault);
        }

        LastApplyError = "";
        Use(loaded, $"strings_obrent.{Lang}.json ({text.Length} bytes)");
        return true;
    }

    /// <summary>The Chinese texts, those of the language over them, and those of a strings file over both.</summary>
    public static Dictionary<string, string> Merge(Dictionary<string, string>? loaded, string tag)
    {
        Dictionary<string, string> texts = BuiltInTable(ZhCN);
        if (tag == En) Overlay(texts, BuiltInTable(En));
        if (loaded != null) Overlay(texts, loaded);
        return texts;
    }

    static void Overlay(Dictionary<string, string> texts, Dictionary<string, string> above)
    {
        foreach (var (key, text) in above) texts[key] = text;
    }

    /// <summary>Quotes keep the blanks at the ends of a text; they do not belong to it.</summary>
    static Dictionary<string, string> BuiltInTable(string tag) =>
        BuiltInTexts.Read(typeof(ObrentLoc).Assembly, tag + ".ini", text => text.Trim('"'));

    static string BuiltIn(string tag) => $"baked ({tag})";

    static void Use(Dictionary<string, string>? loaded, string source)
    {
        active = Merge(loaded, Lang);
        Source = source;
        LanguageChanged?.Invoke();
    }

    static bool Refuse(string reason)
    {
        LastApplyError = reason;
        return false;
    }
}
