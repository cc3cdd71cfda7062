using System.Collections;

namespace VessarkObrent.Game;

/// <summary>Fetches the strings file of the current language. Without one, or with a bad one, the texts stay as they are.</summary>
public static class ObrentStringsLoader
{
    /// <summary>The outcome of the last load, for developers.</summary>
    public static string LastStatus { get; private set; } = "not loaded yet";

    public static string FileName => $"strings_obrent.{ObrentLoc.Lang}.json";

    public static string BuildUrl(bool cacheBust) => DataFile.Address(FileName, cacheBust);

    public static IEnumerator LoadAsync(bool cacheBust)
    {
        string language = ObrentLoc.Lang, file = FileName;
        using Request request = Web.Get(BuildUrl(cacheBust));
        yield return request;
        LastStatus = Apply(request, file, language);
    }

    /// <param name="language">The file's; the player may have chosen another one since.</param>
    static string Apply(Request request, string file, string language)
    {
        if (ObrentLoc.Lang != language) return $"stale ({file} was for {language})";
        if (!request.Ok) return $"baked fallback (no override: {request.Error})";
        if (string.IsNullOrWhiteSpace(request.Text)) return "baked fallback (empty)";
        if (!ObrentLoc.ApplyJson(request.Text)) return $"baked fallback (rejected: {ObrentLoc.LastApplyError})";
        return $"loaded {file} ({request.Text.Length} bytes)";
    }
}
