namespace VessarkQV.Game;

/// <summary>Options of the command line that are followed by their value.</summary>
static class Option
{
    /// <summary>The value of the first one with this name; null: it is not there.</summary>
    public static string? After(IReadOnlyList<string> args, string name)
    {
        for (int i = 0; i + 1 < args.Count; i++)
            if (args[i] == name) return args[i + 1];
        return null;
    }
}
