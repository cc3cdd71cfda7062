namespace Engine;

/// <summary>Everything that ships with the program, by path below one root and without ending: the kind asked for chooses the file.</summary>
public static class Assets
{
    /// <summary>Null when there is none. Ask again as often as you like: it is the same object every time.</summary>
    public static T? Load<T>(string path) where T : class => throw new NotImplementedException();

    /// <summary>All of a folder, in the order of their names.</summary>
    public static IReadOnlyList<T> All<T>(string folder) where T : class => throw new NotImplementedException();
}
