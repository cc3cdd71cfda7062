namespace Basics;

/// <summary>How the log speaks of faulty texts. {0} is the strings file, {1} its fault.</summary>
/// <param name="MissingGlyphs">What a text that the font cannot draw uses.</param>
public sealed record PhrasebookWording(
    string Unreadable = "strings rejected: {1}",
    string Undrawable = "strings rejected ({1})",
    string MissingGlyphs = "missing glyph(s)",
    string BadFormat = "bad format");

/// <summary>
/// A game's texts in one language, by key: the built-in ones, and those of a strings file over them. Keep the key of a shown text, not the
/// text, and ask again at each <see cref="Changed"/>.
/// </summary>
/// <param name="owner">Begins each line in the log.</param>
/// <param name="builtIn">The texts of a language, in a new table with every call.</param>
public sealed class Phrasebook(string owner, string language, Func<string, Dictionary<string, string>> builtIn)
{
    static readonly string[] placeholders = ["{0}", "{1}", "{2}", "{3}"];

    /// <summary>Keys without a text, and those whose text did not take its values: one warning for each is enough.</summary>
    readonly HashSet<string> missing = [], unfilled = [];

    /// <summary>Replaced whole, never edited. Null: read it when a text is asked for, so a start in English reads no Chinese.</summary>
    Dictionary<string, string>? table;

    /// <summary>All texts may differ now: the language changed, or a strings file came or went.</summary>
    public event Action? Changed;

    public PhrasebookWording Wording { get; init; } = new();

    public string Language { get; private set; } = language;

    /// <summary>Where the texts come from, for people.</summary>
    public string Source { get; private set; } = $"baked ({language})";

    /// <summary>Why the last strings file was refused; empty when it was not.</summary>
    public string Refusal { get; private set; } = "";

    Dictionary<string, string> Table => table ??= builtIn(Language);

    /// <summary>A missing text reads as its key and is logged as a mistake. Where it may be missing, call <see cref="TextOr"/>.</summary>
    public string Text(string key)
    {
        if (Table.TryGetValue(key, out string? text)) return text;
        if (missing.Add(key)) Log.Warn($"{owner} there is no text '{key}'");
        return key;
    }

    public string TextOr(string key, string fallback) => Table.GetValueOrDefault(key, fallback);

    /// <summary>The text with its {0}, {1} ... filled in. One that does not take these values is shown as it stands.</summary>
    public string Filled(string key, params ReadOnlySpan<object?> values)
    {
        string text = Text(key);
        if (Pattern.Fill(text, values) is { } filled) return filled;
        if (unfilled.Add(key)) Log.Warn($"{owner} {Wording.BadFormat} in '{key}': {text}");
        return text;
    }

    /// <summary>Changes the language, which drops the strings file of the old one.</summary>
    public void Speak(string language)
    {
        if (language == Language) return;
        Language = language;
        Reset();
    }

    /// <summary>Drops the strings file: the built-in texts hold again.</summary>
    public void Reset() => Use(null, $"baked ({Language})");

    /// <summary>The language's built-in texts, and others over them.</summary>
    public Dictionary<string, string> Merge(Dictionary<string, string>? loaded, string language)
    {
        Dictionary<string, string> texts = builtIn(language);
        foreach ((string key, string text) in loaded ?? []) texts[key] = text;
        return texts;
    }

    /// <summary>Lays a strings file of the current language over the built-in texts. False: it is refused as a whole.</summary>
    /// <param name="name">The file's, before that of its language.</param>
    /// <param name="canDraw">Whether the screen's font has all that a text needs; null: not known yet.</param>
    public bool Apply(string? json, string name, Func<string, bool>? canDraw)
    {
        if (string.IsNullOrWhiteSpace(json)) return Refuse("empty json");
        string file = $"{name}.{Language}.json";
        Dictionary<string, string> texts;
        try
        {
            texts = FlatJson.Parse(json);
            if (texts.Count == 0) return Refuse("no entries");
            foreach ((string key, string text) in texts)
                if (canDraw?.Invoke(text) == false)
                    return Refuse($"glyph coverage: value of '{key}' uses {Wording.MissingGlyphs}", Wording.Undrawable, file);
        }
        catch (Exception error) // canDraw is the caller's code and may throw anything.
        {
            return Refuse(error.Message, Wording.Unreadable, file);
        }

        Compare(texts, file);
        Refusal = "";
        Use(Merge(texts, Language), $"{file} ({json.Length} bytes)");
        return true;
    }

    bool Refuse(string why, string? line = null, string file = "")
    {
        Refusal = why;
        if (line != null) Log.Warn($"{owner} {string.Format(line, file, why)}");
        return false;
    }

    /// <summary>Tells translators what looks like a mistake and may be none.</summary>
    void Compare(Dictionary<string, string> texts, string file)
    {
        Dictionary<string, string> own = builtIn(Language);
        foreach ((string key, string text) in texts)
            if (own.TryGetValue(key, out string? old)
                && Array.Exists(placeholders, number => text.Contains(number) != old.Contains(number)))
                Log.Warn($"{owner} {file}: '{key}' has other placeholders than the built-in \"{old}\"");

        // Levels and towers from files bring texts of their own. A misspelt key looks the same.
        string[] added = [.. texts.Keys.Where(key => !own.ContainsKey(key))];
        if (added.Length > 0) Log.Info($"{owner} {file} adds texts that are not built in: {string.Join(", ", added)}");
    }

    /// <summary>An error in one screen does not stop the others from changing their texts.</summary>
    void Use(Dictionary<string, string>? texts, string source)
    {
        table = texts;
        Source = source;
        foreach (Action listener in Delegate.EnumerateInvocationList(Changed))
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                Log.Error($"{owner} a screen could not change its texts", error);
            }
        }
    }
}
