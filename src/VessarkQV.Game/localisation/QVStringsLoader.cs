using System.Collections;

namespace VessarkQV.Game;

/// <summary>Fetches the strings file of the current language. Without one, or with a bad one, the texts stay as they are.</summary>
public static class QVStringsLoader
{
    /// <summary>What the file's name begins with; an experiment may have texts of its own.</summary>
    public static string ActivePrefix { get; set; } = "strings_qv";

    /// <summary>The outcome of the last load, in words.</summary>
    public static string LastStatus { get; private set; } = "not loaded yet";

    public static string FileName => $"{ActivePrefix}.{QVLoc.Lang}.json";

    public static string BuildUrl(bool cacheBust) => DataFile.Address(FileName, cacheBust);

    /// <summary>From now on a file is refused when it holds a character that this font lacks.</summary>
    public static void RequireGlyphsOf(Font font) => QVLoc.GlyphCoverageCheck = font.HasAll;

    public static IEnumerator LoadAsync(bool cacheBust)
    {
        string language = QVLoc.Lang, file = FileName;
        using Request request = Web.Get(BuildUrl(cacheBust));
        yield return request;
        LastStatus = Apply(request, file, language);
    }

    /// <param name="language">The file's language; the player may have chosen another one since.</param>
    static string Apply(Request request, string file, string language)
    {
        if (QVLoc.Lang != language) return $"stale ({file} was for {language}, lang now {QVLoc.Lang})";
        if (!request.Ok) return $"baked fallback (no override: {request.Error})";
        if (string.IsNullOrWhiteSpace(request.Text)) return $"baked fallback ({file} empty)";
        if (!QVLoc.ApplyJson(request.Text)) return $"baked fallback ({file} rejected: {QVLoc.LastApplyError})";
        return $"loaded {file} ({request.Text.Length} bytes)";
    }
}
