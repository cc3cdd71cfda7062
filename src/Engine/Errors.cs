namespace Engine;

/// <summary>What the games' callbacks throw. It is logged, once, and the frame goes on: one broken effect must not stop a game.</summary>
static class Errors
{
    static readonly HashSet<string> known = [];

    /// <summary>Nothing can go on with such data; see <see cref="BrokenDataException"/>. Null: there is none.</summary>
    public static string? Mistake { get; private set; }

    public static bool Any => known.Count > 0;

    /// <param name="where">The code that failed, as in "Frame of QVAudio".</param>
    public static void Report(string where, Exception error)
    {
        if (error is BrokenDataException)
        {
            // Its author needs a place in his file, not one in the code.
            if (Mistake != null) return;
            Log.Error(error.Message);
            Mistake = error.Message;
            return;
        }
        // The stack tells errors apart; a message may hold a number that changes with every frame.
        if (known.Add(where + error.StackTrace)) Log.Error($"{where}: {error.Message}", error);
    }

    public static void Reset()
    {
        known.Clear();
        Mistake = null;
    }
}
