using System.Text.Json;

namespace Engine;

/// <summary>One value of the preferences, or what is left of it.</summary>
/// <param name="Value">A string, a float or an int. Null: it was deleted.</param>
/// <param name="Written">When, in Unix milliseconds.</param>
readonly record struct Pref(object? Value, long Written);

/// <summary>The preferences as the text of their file.</summary>
static class PrefsText
{
    /// <summary>One list for each kind: the number 1 alone would not say whether it was a float.</summary>
    sealed class Lists
    {
        /// <summary>
        /// When each value was written. One that has a time and no value was deleted. This list comes first, so that half a file still
        /// says what was in it.
        /// </summary>
        public Dictionary<string, long> written = [];
        public Dictionary<string, string?> texts = [];
        public Dictionary<string, float> floats = [];
        public Dictionary<string, int> ints = [];
    }

    /// <summary>Throws a <see cref="JsonException"/> when the text is damaged.</summary>
    /// <param name="fileWritten">Counts for all values where the text has no times: the program that wrote it notes none.</param>
    public static Dictionary<string, Pref> Read(string text, long fileWritten)
    {
        Lists lists = Json.Read<Lists>(text) ?? throw new JsonException("it is empty");
        long otherwise = lists.written.Count > 0 ? 0 : fileWritten;
        Dictionary<string, Pref> prefs = [];
        foreach ((string key, long written) in lists.written) prefs[key] = new Pref(null, written);
        foreach ((string key, string? value) in lists.texts)
            if (value != null) Add(key, value);
        foreach ((string key, float number) in lists.floats) Add(key, number);
        foreach ((string key, int number) in lists.ints) Add(key, number);
        return prefs;

        void Add(string key, object value) => prefs[key] = new Pref(value, lists.written.GetValueOrDefault(key, otherwise));
    }

    /// <summary>Whether there was such a value in what is now a damaged text. In doubt there was.</summary>
    public static bool MayHaveHeld(string damaged, string key)
    {
        bool hasAllKeys = damaged.Contains($"\"{nameof(Lists.written)}\"") && damaged.Contains($"\"{nameof(Lists.texts)}\"");
        return !hasAllKeys || damaged.Contains($"\"{key}\"");
    }

    public static string Write(Dictionary<string, Pref> prefs)
    {
        Lists lists = new();
        foreach ((string key, Pref pref) in prefs)
        {
            lists.written[key] = pref.Written;
            if (pref.Value is string text) lists.texts[key] = text;
            else if (pref.Value is float number) lists.floats[key] = number;
            else if (pref.Value is int count) lists.ints[key] = count;
        }
        return Json.Write(lists, pretty: true);
    }
}
