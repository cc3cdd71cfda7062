namespace Engine;

/// <summary>What the program remembers between runs. Changes act at once and reach the disk with <see cref="Flush"/>.</summary>
public static class Prefs
{
    public static bool Has(string key) => throw new NotImplementedException();
    public static void Delete(string key) => throw new NotImplementedException();

    /// <summary>Does nothing when nothing changed.</summary>
    public static void Flush() => throw new NotImplementedException();

    /// <summary>A value of another kind counts as none.</summary>
    public static string Get(string key, string otherwise) => throw new NotImplementedException();
    public static float Get(string key, float otherwise) => throw new NotImplementedException();
    public static int Get(string key, int otherwise) => throw new NotImplementedException();

    public static void Set(string key, string value) => throw new NotImplementedException();
    public static void Set(string key, float value) => throw new NotImplementedException();
    public static void Set(string key, int value) => throw new NotImplementedException();

    /// <summary>Reads "prefs.json" of that folder; null: an empty store that is never written.</summary>
    internal static void Open(string? folder) => throw new NotImplementedException();
}
