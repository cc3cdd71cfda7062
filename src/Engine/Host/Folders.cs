using static System.Environment;

namespace Engine;

/// <summary>Where the program's own files and the player's lie.</summary>
static class Folders
{
    /// <summary>Beside the program; in a working copy, where the build made it once for all programs.</summary>
    public static string Assets { get; } = FindAssets();

    /// <summary>
    /// Numbers, levels and texts as people write them. In a working copy that is assets/data itself: a change there counts without a build.
    /// </summary>
    public static string Written { get; } = FindWritten();

    /// <summary>~/.local/share, ~/Library/Application Support or %LocalAppData%. All four games share it.</summary>
    public static string Save =>
        Path.Combine(GetFolderPath(SpecialFolder.LocalApplicationData, SpecialFolderOption.DoNotVerify), "Vessark");

    /// <summary>Empty: there is none.</summary>
    public static string Desktop => GetFolderPath(SpecialFolder.DesktopDirectory);

    static string FindWritten()
    {
        string shipped = Path.Combine(Assets, "data"), own = Path.Combine(Assets, "..", "..", "assets", "data");
        return Path.GetFileName(Path.GetDirectoryName(Assets)) == "artifacts" && Directory.Exists(own) ? Path.GetFullPath(own) : shipped;
    }

    static string FindAssets()
    {
        string beside = Path.Combine(AppContext.BaseDirectory, "assets");
        if (Directory.Exists(beside)) return beside;
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (folder.Name == "artifacts") return Path.Combine(folder.FullName, "assets");
        return beside;
    }
}
