namespace Tamsorel.Game;

/// <summary>What the page address asks for.</summary>
sealed class TamsSwitches(string pageUrl)
{
    /// <summary>The developer panel.</summary>
    public readonly bool Dev = pageUrl.Contains("dev=1");

    /// <summary>The game plays itself.</summary>
    public readonly bool Demo = pageUrl.Contains("demo=1");

    /// <summary>A start with nothing built, with numbers and a saved game of its own.</summary>
    public readonly bool Zero = pageUrl.Contains("zero=1");

    public readonly string Language = pageUrl.Contains("lang=en") ? "en" : "zh-CN";
}
