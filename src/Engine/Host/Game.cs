namespace Engine;

/// <summary>What the engine must know to run a game.</summary>
/// <param name="Start">Gets a fresh root node, at the start and after every <see cref="Scene.Reload"/>.</param>
public sealed record Game(string Name, Action<Node> Start)
{
    /// <summary>The window's.</summary>
    public string Title { get; init; } = "Vessark";

    /// <summary>A square picture in the assets, as in "Icons/town". Empty: the system's own icon.</summary>
    public string Icon { get; init; } = "";

    /// <summary>The tag of the language in which it will speak to the player, as in "zh-TW". Asked when the preferences are open.</summary>
    public Func<string> Speaks { get; init; } = () => "en";

    /// <summary>The file of its preferences, in the save folder.</summary>
    public string Prefs { get; init; } = $"{Name}.json";

    /// <summary>Under these keys the preferences keep what the player has achieved. He hears of their loss, not of a volume's.</summary>
    public string[] Saves { get; init; } = [];

    /// <summary>Where <see cref="Screen.Widest"/> begins.</summary>
    public float Widest { get; init; } = float.PositiveInfinity;

    /// <summary>The width by the height with which the window opens. Asked when the page address is known.</summary>
    public Func<float> Shape { get; init; } = () => 9 / 16f;

    /// <summary>
    /// A picture in the assets that hangs right of the game where the window is wider, as high as the window, and mirrored on the left. Its
    /// outer edge goes on to the end of the window.
    /// </summary>
    public string Curtain { get; init; } = "";

    /// <summary>Options with which the game plays and films itself. Such a run needs no display.</summary>
    public string[] Films { get; init; } = [];
}
