namespace Engine;

/// <summary>What a game remembers between runs. Changes act at once and reach the disk with <see cref="Flush"/>.</summary>
public static class Prefs
{
    static PrefsFile? file;

    /// <summary>Each value is a string, a float or an int, and stays what it is.</summary>
    static Dictionary<string, object>? values;

    /// <summary>Since the last <see cref="Flush"/>.</summary>
    static bool changed;

    /// <summary>Where they are kept; empty: nowhere.</summary>
    public static string Place => file?.Place ?? "";

    static Dictionary<string, object> Values => values ??= file?.Content ?? [];

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key) => changed |= Values.Remove(key);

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
        if (!changed) return;
        file?.Save(new(Values));
        changed = false;
    }

    /// <summary>Begins to read those of a game.</summary>
    /// <param name="patience">Seconds to wait for a file that another program holds.</param>
    internal static void Open(string folder, Game game, double patience = 3)
    {
        Forget();
        file = new PrefsFile(folder, game, patience);
    }

    /// <summary>An empty store that is never written.</summary>
    internal static void Forget()
    {
        file?.LetGo();
        file = null;
        values = null;
        changed = false;
    }

    /// <summary>Returns when everything is on the disk.</summary>
    internal static void Close()
    {
        Flush();
        if (file == null) return;
        file.Close();
        // What still comes is added to what lies there now, which may be another computer's.
        values = file.Content;
    }

    static void Put(string key, object value)
    {
        if (value.Equals(Values.GetValueOrDefault(key))) return;
        Values[key] = value;
        changed = true;
    }
}
