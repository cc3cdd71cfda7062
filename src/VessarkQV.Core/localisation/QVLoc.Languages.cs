using System.Diagnostics.CodeAnalysis;

namespace VessarkQV.Core;

// Which language is spoken.
static partial class QVLoc
{
    static readonly string[] traditionalTags = ["zh-tw", "zh_tw", "zh-hant", "zh_hant", "zh-hk", "zh_hk", "zh-mo", "zh_mo", "zhtw"];

    /// <summary>What the page address asks for; else what the player chose last; else what the system speaks.</summary>
    public static string PickLanguage(string? pageUrl, Language system, string? saved)
    {
        string asked = QVUrl.GetParam(pageUrl, "lang") ?? "";
        if (IsTraditionalTag(asked)) return ZhTW;
        if (asked.StartsWith("zh", StringComparison.OrdinalIgnoreCase)) return ZhCN;
        if (asked.StartsWith("en", StringComparison.OrdinalIgnoreCase)) return En;
        if (IsShipped(saved)) return saved;
        return system switch
        {
            Language.Chinese or Language.SimplifiedChinese => ZhCN,
            Language.TraditionalChinese => ZhTW,
            _ => En,
        };
    }

    public static bool IsShipped([NotNullWhen(true)] string? code) => Array.IndexOf(Languages, code) >= 0;

    public static bool IsTraditionalTag(string tag) =>
        Array.Exists(traditionalTags, start => tag.StartsWith(start, StringComparison.OrdinalIgnoreCase));

    /// <summary>A code that is not shipped counts as simplified Chinese. A strings file goes with its language.</summary>
    public static void SetLanguage(string? code) => book.Speak(IsShipped(code) ? code : ZhCN);

    /// <summary>As its speakers write it.</summary>
    public static string LanguageName(string code) => T(code switch { En => "ui.lang.en", ZhTW => "ui.lang.zhTW", _ => "ui.lang.zhCN" });
}
