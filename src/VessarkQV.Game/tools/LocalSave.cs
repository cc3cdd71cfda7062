namespace VessarkQV.Game;

/// <summary>One record that a tool keeps in the preferences. One that cannot be used any more is deleted, and the log says why.</summary>
/// <param name="owner">For the log.</param>
/// <param name="read">Throws when the text is invalid.</param>
sealed class LocalSave<T>(string key, string owner, Func<string, T> read)
{
    readonly SavedText saved = new(key);

    public bool Exists => saved.Load() != null;

    public void Save(string text) => saved.Save(text);
    public void Clear() => saved.Delete();

    /// <summary>False: there is none, or there was a bad one.</summary>
    public bool TryLoad(Func<T, bool> use)
    {
        if (saved.Load() is not { } text) return false;
        try
        {
            return use(read(text));
        }
        catch (Exception error)
        {
            Log.Warn($"[{owner}] dropping unusable local save: {error.Message}");
            Clear();
            return false;
        }
    }
}
