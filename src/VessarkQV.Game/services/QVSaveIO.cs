namespace VessarkQV.Game;

/// <summary>
/// Values that are kept between runs. Every change is on its way to the disk before the call returns, so a program that is killed
/// afterwards loses nothing. If the disk refuses, the engine says so once and the game goes on.
/// </summary>
public static class QVSaveIO
{
    /// <summary>Where the values are kept, in words.</summary>
    public static string Backend => "preferences file";

    public static string GetString(string? key, string fallback) => string.IsNullOrEmpty(key) ? fallback : Prefs.Get(key, fallback);
    public static int GetInt(string? key, int fallback) => string.IsNullOrEmpty(key) ? fallback : Prefs.Get(key, fallback);
    public static bool HasKey(string? key) => !string.IsNullOrEmpty(key) && Prefs.Has(key);

    public static void SetString(string? key, string? value)
    {
        if (string.IsNullOrEmpty(key)) return;
        Prefs.Set(key, value ?? "");
        Prefs.Flush();
    }

    public static void SetInt(string? key, int value)
    {
        if (string.IsNullOrEmpty(key)) return;
        Prefs.Set(key, value);
        Prefs.Flush();
    }

    public static void DeleteKey(string? key) => DeleteKeys([key]);

    /// <summary>All of them or, if the program is killed meanwhile, none.</summary>
    public static void DeleteKeys(ReadOnlySpan<string?> keys)
    {
        foreach (string? key in keys)
            if (!string.IsNullOrEmpty(key)) Prefs.Delete(key);
        Prefs.Flush();
    }
}
