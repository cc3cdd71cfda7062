namespace Engine;

/// <summary>How a label at a place of its own is written.</summary>
public sealed record GuiText(float Size = 12, Color? Color = null, Align Align = Align.UpperLeft);
