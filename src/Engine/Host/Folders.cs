namespace Engine;

/// <summary>Where the program's own files and the player's lie.</summary>
internal static class Folders
{
    /// <summary>Beside the program; in a working copy, where the build made it for all programs, a few folders above.</summary>
    public static string Assets { get; } = FindAssets();

    static string FindAssets()
    {
        string beside = Path.Combine(AppContext.BaseDirectory, "assets");
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (folder.Name == "artifacts") return Directory.Exists(beside) ? beside : Path.Combine(folder.FullName, "assets");
        return beside;
    }
}
