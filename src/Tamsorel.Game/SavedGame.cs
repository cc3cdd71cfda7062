namespace Tamsorel.Game;

/// <summary>The game as it waits for its player between two runs.</summary>
/// <param name="key">Under which the preferences hold it.</param>
sealed class SavedGame(string key)
{
    /// <summary>A new game where there is no saved one.</summary>
    public TamsState Load(TamsNumbers numbers)
    {
        TamsState state = TamsLogic.NewGame(numbers);
        string saved = Prefs.Get(key, "");
        if (!TamsSave.Apply(saved, state))
        {
            // The next save overwrites the text within two seconds. Whoever can mend it finds it here.
            Prefs.Set(key + "_refused", saved);
            Prefs.Flush();
            Log.Warn($"[Tamsorel] the saved game cannot be read and a new one begins; its text is kept as {key}_refused");
        }

        return state;
    }

    public void SaveNow(TamsState state)
    {
        Prefs.Set(key, TamsSave.ToJson(state));
        Prefs.Flush();
    }

    public void Delete()
    {
        Prefs.Delete(key);
        Prefs.Flush();
    }
}
