namespace VessarkQV.Core;

// Strings files: texts that replace built-in ones without a new build.
static partial class QVLoc
{
    static readonly string[] placeholders = ["{0}", "{1}", "{2}", "{3}"];

    /// <summary>Whether the screen's font can draw the text. Null: nobody can tell yet.</summary>
    public static Predicate<string>? GlyphCoverageCheck { get; set; }

    /// <summary>Why the last strings file was refused; empty when it was not.</summary>
    public static string LastApplyError { get; private set; } = "";

    /// <summary>Lays a strings file of the current language over the built-in texts. False: it is refused as a whole.</summary>
    public static bool ApplyJson(string? json)
    {
        string file = $"strings_qv.{Lang}.json";
        Dictionary<string, string> texts;
        try
        {
            if (string.IsNullOrWhiteSpace(json)) return Refuse("empty json");
            texts = QVFlatJson.Parse(json);
            if (texts.Count == 0) return Refuse("no entries");
        }
        catch (FormatException error)
        {
            Log.Warn($"[QVLoc] {file} rejected, keeping previous table: {error.Message}");
            return Refuse(error.Message);
        }

        var builtIn = Merge(null, Lang);
        foreach (var (key, text) in texts)
            if (Fault(key, text, builtIn.GetValueOrDefault(key)) is { } fault)
            {
                Log.Warn($"[QVLoc] {file} rejected ({fault}), keeping previous table");
                return Refuse(fault);
            }

        // Levels and towers from files bring texts of their own. A misspelt key looks the same.
        string[] added = [.. texts.Keys.Where(key => !builtIn.ContainsKey(key))];
        if (added.Length > 0) Log.Info($"[QVLoc] {file} adds texts that are not built in: {string.Join(", ", added)}");

        table = Merge(texts, Lang);
        Source = $"{file} ({json.Length} bytes)";
        LastApplyError = "";
        LanguageChanged?.Invoke();
        return true;
    }

    static string? Fault(string key, string text, string? builtIn)
    {
        if (GlyphCoverageCheck?.Invoke(text) == false)
            return $"glyph coverage: value of '{key}' uses character(s) missing from the bundled font";
        if (builtIn != null && Array.Exists(placeholders, number => text.Contains(number) != builtIn.Contains(number)))
            return $"placeholders: value of '{key}' needs the same as \"{builtIn}\"";
        return null;
    }

    static bool Refuse(string why)
    {
        LastApplyError = why;
        return false;
    }
}
