namespace VessarkObrent.Game;

/// <summary>Where the one saved city lies, and the clock by which it counts the player's absence.</summary>
public static class ObrentSaveIO
{
    public const string Key = "obrent_save_v2";

    /// <summary>UTC, as Unix milliseconds.</summary>
    public static long NowMs => Clock.Wall.ToUnixTimeMilliseconds();

    /// <summary>Null: there is none.</summary>
    public static string? LoadRaw() => Prefs.Get(Key, "") is { Length: > 0 } text ? text : null;

    public static void SaveRaw(string text)
    {
        Prefs.Set(Key, text);
        Prefs.Flush();
    }

    public static void Delete()
    {
        Prefs.Delete(Key);
        Prefs.Flush();
    }

    /// <summary>The next save would take the place of a text that cannot be used. Whoever can mend it finds it under the key returned.</summary>
    public static string SetAside(string text)
    {
        string first = Key + ".rejected", key = first;
        for (int i = 2; Prefs.Get(key, text) != text; i++) key = first + i;
        Prefs.Set(key, text);
        Prefs.Flush();
        return key;
    }
}
