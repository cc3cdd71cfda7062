namespace Engine;

/// <summary>What the program remembers between runs. Changes act at once and reach the disk with <see cref="Flush"/>.</summary>
public static class Prefs
{
    static PrefsFile? file;

    /// <summary>Each value is a string, a float or an int, and stays what it is.</summary>
    static Dictionary<string, object>? values;

    /// <summary>Since the last <see cref="Flush"/>; null: deleted.</summary>
    static Dictionary<string, object?> changes = [];

    /// <summary>All that share the file.</summary>
    internal static Game[] Games { private get; set; } = [];

    static Dictionary<string, object> Values => values ??= file?.Content ?? [];

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key)
    {
        if (Values.Remove(key)) changes[key] = null;
    }

    /// <summary>A value of another kind counts as none.</summary>
    public static string Get(string key, string otherwise) => Values.GetValueOrDefault(key) is string value ? value : otherwise;
    public static float Get(string key, float otherwise) => Values.GetValueOrDefault(key) is float value ? value : otherwise;
    public static int Get(string key, int otherwise) => Values.GetValueOrDefault(key) is int value ? value : otherwise;

    public static void Set(string key, string value) => Put(key, value);
    public static void Set(string key, float value) => Put(key, value);
    public static void Set(string key, int value) => Put(key, value);

    /// <summary>Writes the changes in the background, again and again until the disk takes them. Without any it costs nothing.</summary>
    public static void Flush()
    {
        if (changes.Count == 0) return;
        file?.Save(changes);
        changes = [];
    }

    /// <summary>Begins to read "prefs.json" of that folder; null: an empty store that is never written.</summary>
    /// <param name="patience">Seconds to wait for a file that another program holds.</param>
    internal static void Open(string? folder, double patience = 3)
    {
        file?.Finish();
        file = folder == null ? null : new PrefsFile(folder, patience, Games);
        values = null;
        changes = [];
    }

    /// <summary>Returns when everything is on the disk.</summary>
    internal static void Close()
    {
        Flush();
        file?.Finish();
    }

    static void Put(string key, object value)
    {
        if (value.Equals(Values.GetValueOrDefault(key))) return;
        Values[key] = value;
        changes[key] = value;
    }
}
