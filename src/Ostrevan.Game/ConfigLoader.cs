/*
 * Feeds numbers.json through one shared OverrideFile, which hands its text to
 * GameConfig.ApplyJson; LastStatus therefore tells of the same file to whoever asks, whichever
 * caller began the load.
 */
using System.Collections;

namespace Ostrevan.Game;

/// <summary>Brings the balance file, if there is one, into force.</summary>
public static class ConfigLoader
{
    public const string FileName = "numbers.json";

    static readonly OverrideFile file = new(FileName, "using defaults", (text, _) => GameConfig.ApplyJson(text));

    public static string LastStatus => file.LastStatus;

    public static string BuildUrl(bool cacheBust) => file.BuildUrl(cacheBust);
    public static IEnumerator LoadAsync(bool cacheBust) => file.LoadAsync(cacheBust);
}
