namespace Engine;

/// <summary>How a panel measures and writes, from a ".panel.json" file. See <see cref="Panel.Use"/>.</summary>
public sealed class PanelSettings
{
    /// <summary>The reference size, and which side of it fits the screen. See <see cref="Panel.Match"/>.</summary>
    public float width = 1080, height = 1920, match;

    /// <summary>Paths of the sheet and of the font for the whole panel.</summary>
    public string? sheet, text;
}
