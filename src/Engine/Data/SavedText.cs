namespace Engine;

/// <summary>
/// One text in the preferences, such as a player's whole game. Every change is on its way to the disk before the call returns.
/// </summary>
public sealed class SavedText(string key)
{
    /// <summary>Null: there is none.</summary>
    public string? Load() => Prefs.Get(key, "") is { Length: > 0 } text ? text : null;

    public void Save(string text) => Write(key, text);

    public void Delete()
    {
        Prefs.Delete(key);
        Prefs.Flush();
    }

    /// <summary>
    /// Copies a text that cannot be used to another key, before the next save replaces it, tells the player, and returns that key.
    /// </summary>
    public string SetAside(string text)
    {
        string first = key + ".rejected", aside = first;
        for (int i = 2; Prefs.Get(aside, text) != text; i++) aside = first + i;
        Write(aside, text);
        KeptCopy.Tell(Prefs.Place, aside);
        return aside;
    }

    static void Write(string key, string text)
    {
        Prefs.Set(key, text);
        Prefs.Flush();
    }
}
