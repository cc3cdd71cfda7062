namespace Engine;

public enum Fit { Stretch, Inside, InsideBottom, Cover }

/// <summary>What code set on an element; null: not set.</summary>
public sealed class Style
{
    public bool? Shown { get; set; }
    public Length? Left { get; set; }
    public Length? Top { get; set; }
    public Length? Right { get; set; }
    public Length? Bottom { get; set; }
    public Length? Width { get; set; }
    public Length? Height { get; set; }

    public Color? Fill { get; set; }
    public Sprite? Picture { get; set; }
    public Color? PictureTint { get; set; }
    public Fit? Fit { get; set; }
    public float? Border { set => throw new NotImplementedException(); }
    public Color? BorderColor { set => throw new NotImplementedException(); }
    public float? Radius { set => throw new NotImplementedException(); }
    public bool? Clip { get; set; }

    public Vector2? Move { get; set; }
    public Vector2? Scale { get; set; }
    public float? Turn { get; set; }
    public float? Opacity { get; set; }

    public Font? Font { get; set; }
    public float? FontSize { get; set; }
    public bool? Bold { get; set; }
    public Align? TextAlign { get; set; }
    public bool? Wrap { get; set; }
    public Color? TextColor { get; set; }
    public float? Outline { get; set; }
    public Color? OutlineColor { get; set; }
    public Vector2? Shadow { get; set; }
    public Color? ShadowColor { get; set; }
}
