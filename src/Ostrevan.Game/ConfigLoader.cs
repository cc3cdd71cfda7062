using System.Collections;

namespace Ostrevan.Game;

/// <summary>Brings the balance file, if there is one, into force.</summary>
public static class ConfigLoader
{
    public const string FileName = "numbers.json";

    /// <summary>What became of the last attempt, for developers.</summary>
    public static string LastStatus { get; private set; } = "not loaded yet";

    public static string BuildUrl(bool cacheBust) => DataFile.Address(FileName, cacheBust);

    public static IEnumerator LoadAsync(bool cacheBust)
    {
        using Request request = Web.Get(BuildUrl(cacheBust));
        yield return request;
        LastStatus = !request.Ok ? $"using defaults (no override: {request.Error})"
            : string.IsNullOrWhiteSpace(request.Text) ? "using defaults (numbers.json empty)"
            : GameConfig.ApplyJson(request.Text) ? $"loaded numbers.json ({request.Text.Length} bytes)"
            : "using defaults (numbers.json parse/validate failed)";
    }
}
