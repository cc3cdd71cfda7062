using System.Collections;

namespace VessarkObrent.Game;

/// <summary>Fetches the numbers file. Without one, or with a bad one, the numbers stay as they are.</summary>
public static class ObrentConfigLoader
{
    public const string FileName = "numbers_obrent.json";

    /// <summary>What came of the last load, for people.</summary>
    public static string LastStatus { get; private set; } = "not loaded yet";

    /// <summary>The last load replaced the numbers. A running city keeps those that it began with.</summary>
    public static bool LastApplied { get; private set; }

    public static string BuildUrl(bool cacheBust) => DataFile.Address(FileName, cacheBust);

    public static IEnumerator LoadAsync(bool cacheBust)
    {
        LastApplied = false;
        using Request request = Web.Get(BuildUrl(cacheBust));
        yield return request;
        LastStatus = Apply(request);
    }

    static string Apply(Request request)
    {
        if (!request.Ok) return $"using defaults (no override: {request.Error})";
        if (string.IsNullOrWhiteSpace(request.Text)) return "using defaults (empty)";
        LastApplied = ObrentConfig.ApplyJson(request.Text);
        return LastApplied ? $"loaded {FileName} ({request.Text.Length} bytes)" : "using defaults (parse/validate failed)";
    }
}
