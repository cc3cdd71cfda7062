namespace Engine;

/// <summary>What the program remembers between runs. Changes act at once and reach the disk with <see cref="Flush"/>.</summary>
public static class Prefs
{
    /// <summary>Each is a string, a float or an int, and stays what it is.</summary>
    static readonly Dictionary<string, object> values = [];
    static readonly HashSet<string> changed = [];
    static PrefsFile? file;

    public static bool Has(string key) => values.ContainsKey(key);

    public static void Delete(string key)
    {
        if (values.Remove(key)) changed.Add(key);
    }

    /// <summary>A value of another kind counts as none.</summary>
    public static string Get(string key, string otherwise) => values.GetValueOrDefault(key) is string value ? value : otherwise;
    public static float Get(string key, float otherwise) => values.GetValueOrDefault(key) is float value ? value : otherwise;
    public static int Get(string key, int otherwise) => values.GetValueOrDefault(key) is int value ? value : otherwise;

    public static void Set(string key, string value) => Put(key, value);
    public static void Set(string key, float value) => Put(key, value);
    public static void Set(string key, int value) => Put(key, value);

    /// <summary>Does nothing when nothing changed.</summary>
    public static void Flush()
    {
        if (changed.Count > 0 && (file == null || file.Save(values, changed))) changed.Clear();
    }

    /// <summary>Reads "prefs.json" of that folder; null: an empty store that is never written.</summary>
    internal static void Open(string? folder)
    {
        values.Clear();
        changed.Clear();
        file = folder == null ? null : new PrefsFile(folder);
        file?.Load(values);
    }

    static void Put(string key, object value)
    {
        if (value.Equals(values.GetValueOrDefault(key))) return;
        values[key] = value;
        changed.Add(key);
    }
}
