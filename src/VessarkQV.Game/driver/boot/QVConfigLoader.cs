using System.Collections;

namespace VessarkQV.Game;

/// <summary>Fetches the numbers file of the experiment that is played.</summary>
public static class QVConfigLoader
{
    public const string FileName = "numbers_qv.json";

    static readonly OverrideFile file = new(FileName, "using defaults", QVConfig.ApplyJson);

    /// <summary>Set it before a load.</summary>
    public static string ActiveFileName { get => file.Name; set => file.Name = value; }
    public static string LastStatus => file.LastStatus;

    /// <summary>The last load replaced the numbers. <see cref="QVGame.TryHotSwapConfig"/> hands them to a running battle.</summary>
    public static bool LastApplied => file.LastApplied;

    public static string BuildUrl(bool cacheBust) => file.BuildUrl(cacheBust);
    public static IEnumerator LoadAsync(bool cacheBust) => file.LoadAsync(cacheBust);
}
