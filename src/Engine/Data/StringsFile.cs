using System.Collections;

namespace Engine;

/// <summary>
/// A file that may replace the built-in texts of the game's language. It is dropped when that has changed before the file is there.
/// </summary>
/// <param name="prefix">What its name begins with, before the language.</param>
/// <param name="apply">Null: the texts are in use. Else why the file is refused as a whole.</param>
/// <param name="brief">The status names neither a refused file nor the new language.</param>
public sealed class StringsFile(string prefix, Func<string> language, Func<string, string?> apply, bool brief = false)
{
    public string Prefix { get; set; } = prefix;
    public string Name => $"{Prefix}.{language()}.json";

    /// <summary>What came of the last load, for people.</summary>
    public string LastStatus { get; private set; } = "not loaded yet";

    public string BuildUrl(bool cacheBust) => DataFile.Address(Name, cacheBust);

    public IEnumerator LoadAsync(bool cacheBust)
    {
        string file = Name, asked = language();
        using Request request = Web.Get(BuildUrl(cacheBust));
        yield return request;
        LastStatus = Take(request, file, asked);
    }

    string Take(Request request, string file, string asked)
    {
        if (language() != asked) return $"stale ({file} was for {asked}{(brief ? "" : $", lang now {language()}")})";
        if (!request.Ok) return $"baked fallback (no override: {request.Error})";
        string named = brief ? "" : file + " ";
        if (string.IsNullOrWhiteSpace(request.Text)) return $"baked fallback ({named}empty)";
        if (apply(request.Text) is { } reason) return $"baked fallback ({named}rejected: {reason})";
        return $"loaded {file} ({request.Text.Length} bytes)";
    }
}
