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
        if (string.IsNullOrWhiteSpace(json)) return Refuse("empty json");
        string file = $"strings_qv.{Lang}.json";
        Dictionary<string, string> texts;
        try
        {
            texts = QVFlatJson.Parse(json);
            if (texts.Count == 0) return Refuse("no entries");
            if (KeyOfUnwritable(texts) is { } key)
            {
                Refuse($"glyph coverage: value of '{key}' uses character(s) missing from the bundled font");
                Log.Warn($"[QVLoc] {file} rejected ({LastApplyError}), keeping previous table");
                return false;
            }
        }
        catch (Exception error) // The check is somebody else's, and may fail in its own way.
        {
            Log.Warn($"[QVLoc] {file} rejected, keeping previous table: {error.Message}");
            return Refuse(error.Message);
        }

        Compare(texts, file);
        table = Merge(texts, Lang);
        Source = $"{file} ({json.Length} bytes)";
        LastApplyError = "";
        TellOfChange();
        return true;
    }

    static string? KeyOfUnwritable(Dictionary<string, string> texts)
    {
        if (GlyphCoverageCheck is not { } canWrite) return null;
        foreach (var (key, text) in texts)
            if (!canWrite(text)) return key;
        return null;
    }

    /// <summary>Tells translators what looks like a mistake and may be none.</summary>
    static void Compare(Dictionary<string, string> texts, string file)
    {
        var builtIn = Merge(null, Lang);
        foreach (var (key, text) in texts)
            if (builtIn.TryGetValue(key, out string? old) && Array.Exists(placeholders, number => text.Contains(number) != old.Contains(number)))
                Log.Warn($"[QVLoc] {file}: '{key}' has other placeholders than the built-in \"{old}\"");

        // Levels and towers from files bring texts of their own. A misspelt key looks the same.
        string[] added = [.. texts.Keys.Where(key => !builtIn.ContainsKey(key))];
        if (added.Length > 0) Log.Info($"[QVLoc] {file} adds texts that are not built in: {string.Join(", ", added)}");
    }

    static bool Refuse(string why)
    {
        LastApplyError = why;
        return false;
    }
}
