namespace Tamsorel.Game;

/// <summary>The saved game.</summary>
/// <param name="key">Its name among the preferences.</param>
sealed class SavedGame(string key)
{
    /// <summary>The names of the two games that a player may have, with the usual numbers and with those that build nothing.</summary>
    public const string Usual = "tamsorel_a_v1", Zero = Usual + "_zero";

    readonly SavedText saved = new(key);

    /// <summary>The player has been here before.</summary>
    public bool IsReturn { get; private set; }

    /// <summary>A new game where there is no saved one.</summary>
    public TamsState Load(TamsNumbers numbers)
    {
        TamsState state = TamsLogic.NewGame(numbers);
        if (saved.Load() is not { } text) return state;
        // No debt can be paid off.
        IsReturn = TamsSave.Apply(text, state) && state is { money: >= 0, totalEarned: >= 0 };
        if (IsReturn) return state;
        Log.Warn($"[Tamsorel] the saved game cannot be used and a new one begins; its text is kept as {saved.SetAside(text)}");
        return TamsLogic.NewGame(numbers);
    }

    public void SaveNow(TamsState state) => saved.Save(TamsSave.ToJson(state));

    public void Delete()
    {
        saved.Delete();
        IsReturn = false;
    }
}
