using System.Collections;

namespace VessarkObrent.Game;

/// <summary>Fetches the numbers file. Without one, or with a bad one, the numbers stay as they are.</summary>
public static class ObrentConfigLoader
{
    public const string FileName = "numbers_obrent.json";

    static readonly OverrideFile file = new(FileName, "using defaults", (text, _) => ObrentConfig.ApplyJson(text), namesFile: false);

    public static string LastStatus => file.LastStatus;

    /// <summary>The last load replaced the numbers. A running city keeps those that it began with.</summary>
    public static bool LastApplied => file.LastApplied;

    public static string BuildUrl(bool cacheBust) => file.BuildUrl(cacheBust);
    public static IEnumerator LoadAsync(bool cacheBust) => file.LoadAsync(cacheBust);
}
