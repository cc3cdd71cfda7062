namespace VessarkObrent.Core;

/// <summary>
/// Whole sentences beside the labels of <see cref="ObrentLoc"/>, in the same language: why something cannot be done, and what comes next.
/// Their tables lie beside this file.
/// </summary>
public static class ObrentAdvice
{
    static readonly Dictionary<string, string> chinese = Read(ObrentLoc.ZhCN), english = Read(ObrentLoc.En);

    /// <param name="tag">Every tag but "en" means Chinese.</param>
    public static IReadOnlyDictionary<string, string> Table(string tag) => tag == ObrentLoc.En ? english : chinese;

    /// <summary>With its {0}, {1} ... filled in. A strings file may replace the built-in sentence.</summary>
    public static string Say(string key, params ReadOnlySpan<object?> values)
    {
        string text = ObrentLoc.TOr(key, Table(ObrentLoc.Lang).GetValueOrDefault(key, key));
        return Pattern.Fill(text, values) ?? text;
    }

    static Dictionary<string, string> Read(string tag) => BuiltInTexts.Read(typeof(ObrentAdvice).Assembly, $"advice-{tag}.ini");
}
