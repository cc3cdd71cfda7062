namespace VessarkQV.Game;

/// <summary>Pins day or night for every battle of a run: "scene" in the page address, or the option "-scene".</summary>
public static class QVSceneOverride
{
    static IReadOnlyList<string>? readFrom;
    static string? value;

    /// <summary>As it was written, which need not be a mood; null: nothing.</summary>
    public static string? Value
    {
        get
        {
            // Read once for each start of the program, because it is needed in every frame.
            if (readFrom != App.Args)
            {
                readFrom = App.Args;
                value = Parse(App.PageUrl, App.Args);
            }
            return value;
        }
    }

    /// <summary>True for "day" and "night"; any other text is ignored.</summary>
    public static bool IsPinned => !string.IsNullOrEmpty(Value) && QVScene.IsValidMood(Value);

    public static string? Parse(string? url, IReadOnlyList<string> args) =>
        QVUrl.GetParam(url, "scene") is { Length: > 0 } asked ? asked : App.Option("-scene", args);

    /// <summary>Writes into the numbers of a battle.</summary>
    public static void ApplyTo(QVConfigData cfg)
    {
        if (!IsPinned) return;
        cfg.scene = QVScene.Resolve("", Value) == QVSceneMood.Night ? QVScene.Night : QVScene.Day;
        cfg.sceneFlipWave = cfg.endlessSceneCycleWaves = 0;
    }
}
