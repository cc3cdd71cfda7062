using System.Collections;

namespace VessarkQV.Game;

/// <summary>Fetches the strings file of the current language. Without one, or with a bad one, the texts stay as they are.</summary>
public static class QVStringsLoader
{
    static readonly StringsFile file = new("strings_qv", () => QVLoc.Lang, text => QVLoc.ApplyJson(text) ? null : QVLoc.LastApplyError);

    /// <summary>What the file's name begins with; an experiment may have texts of its own.</summary>
    public static string ActivePrefix { get => file.Prefix; set => file.Prefix = value; }

    /// <inheritdoc cref="StringsFile.LastStatus"/>
    public static string LastStatus => file.LastStatus;

    public static string FileName => file.Name;
    public static string BuildUrl(bool cacheBust) => file.BuildUrl(cacheBust);

    /// <summary>From now on a file is refused when it holds a character that this font lacks.</summary>
    public static void RequireGlyphsOf(Font font) => QVLoc.GlyphCoverageCheck = font.HasAll;

    public static IEnumerator LoadAsync(bool cacheBust) => file.LoadAsync(cacheBust);
}
