namespace Engine;

/// <summary>How texts look at one place of the tree: what an element does not set comes from its parent.</summary>
readonly record struct Lettering(Font Font, float Size, bool Bold, Align Align, bool Wrap, TextInk Ink)
{
    public static Lettering Default => new(Font.Default, 16, false, Align.UpperLeft, true, new TextInk(Color.Black));

    public Lettering With(Style style) => new(
        style.Font ?? Font,
        style.FontSize ?? Size,
        style.Bold ?? Bold,
        style.TextAlign ?? Align,
        style.Wrap ?? Wrap,
        new TextInk(
            style.TextColor ?? Ink.Color,
            style.Outline ?? Ink.Outline,
            style.OutlineColor ?? Ink.OutlineColor,
            style.Shadow ?? Ink.Shadow,
            style.ShadowColor ?? Ink.ShadowColor));
}
