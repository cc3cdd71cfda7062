namespace VessarkQV.Core;

/// <summary>
/// Every text that the main game shows, by key. Whoever shows one keeps the key, not the text, and asks again at each
/// <see cref="LanguageChanged"/>. The texts themselves are in texts/, a file for each language.
/// </summary>
public static partial class QVLoc
{
    public const string ZhCN = "zh-CN", ZhTW = "zh-TW", En = "en";

    /// <summary>As the settings list them.</summary>
    public static readonly string[] Languages = [ZhCN, ZhTW, En];

    /// <summary>Keys without a text, and those whose text did not take its values: one warning for each is enough.</summary>
    static readonly HashSet<string> warnedMissingIds = [], warnedFormatIds = [];

    /// <summary>Replaced whole, never edited. Null: read it when a text is asked for, so a start in English reads no Chinese.</summary>
    static Dictionary<string, string>? table;

    /// <summary>All texts are others now, also after a strings file.</summary>
    public static event Action? LanguageChanged;

    public static string Lang { get; private set; } = ZhCN;

    /// <summary>Where the texts come from, for people.</summary>
    public static string Source { get; private set; } = $"baked ({ZhCN})";

    static Dictionary<string, string> Table => table ??= Merge(null, Lang);

    /// <summary>A text that is missing reads as its key. That is a mistake: where it may be missing, ask <see cref="TOr"/>.</summary>
    public static string T(string key)
    {
        if (Table.TryGetValue(key, out string? text)) return text;
        if (warnedMissingIds.Add(key)) Log.Warn($"[QVLoc] there is no text '{key}'");
        return key;
    }

    public static string TOr(string key, string fallback) => Table.GetValueOrDefault(key, fallback);

    /// <summary>The text with its {0}, {1} ... filled in. One that does not take these values is shown as it stands.</summary>
    public static string F(string key, params ReadOnlySpan<object?> values)
    {
        string text = T(key);
        if (Pattern.Fill(text, values) is { } filled) return filled;
        if (warnedFormatIds.Add(key)) Log.Warn($"[QVLoc] bad format placeholder in '{key}': {text}");
        return text;
    }

    /// <summary>A screen that fails to change its texts keeps no other one from it.</summary>
    static void TellOfChange()
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(LanguageChanged))
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                Log.Error("[QVLoc] a screen could not change its texts", error);
            }
        }
    }
}
