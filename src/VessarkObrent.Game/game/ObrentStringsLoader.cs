using System.Collections;

namespace VessarkObrent.Game;

/// <summary>Fetches the strings file of the current language. Without one, or with a bad one, the texts stay as they are.</summary>
public static class ObrentStringsLoader
{
    static readonly StringsFile file = new(
        "strings_obrent", () => ObrentLoc.Lang, text => ObrentLoc.ApplyJson(text) ? null : ObrentLoc.LastApplyError, brief: true);

    /// <inheritdoc cref="StringsFile.LastStatus"/>
    public static string LastStatus => file.LastStatus;

    public static string FileName => file.Name;
    public static string BuildUrl(bool cacheBust) => file.BuildUrl(cacheBust);
    public static IEnumerator LoadAsync(bool cacheBust) => file.LoadAsync(cacheBust);
}
