/*
 * Answers what value an element uses for a style property without storing any itself. Most
 * properties hand a small reader to Of, which asks the element's own style and then its sheet's,
 * and replace a null answer with a default. Size and text values skip that path and come from the
 * element's last layout and its lettering.
 */
namespace Engine;

/// <summary>The values in force for an element: what was set on it, for texts then what its parents say, else the default.</summary>
public readonly struct Resolved
{
    /// <summary>
    /// Read anew at each access, so a kept copy still follows later changes to the element.
    /// </summary>
    readonly Element element;

    internal Resolved(Element element) => this.element = element;

    public bool Shown => Of(static style => style.Shown) ?? true;
    public bool Absolute => Of(static style => style.Absolute) ?? false;
    public Length Left => Of(static style => style.Left) ?? Length.Auto;
    public Length Top => Of(static style => style.Top) ?? Length.Auto;
    public Length Right => Of(static style => style.Right) ?? Length.Auto;
    public Length Bottom => Of(static style => style.Bottom) ?? Length.Auto;

    /// <summary>In units, by the last layout.</summary>
    public float Width => element.Box.Width;

    /// <inheritdoc cref="Width"/>
    public float Height => element.Box.Height;
    public Length MinWidth => Of(static style => style.MinWidth) ?? 0;
    public Length MinHeight => Of(static style => style.MinHeight) ?? 0;
    public Length MaxWidth => Of(static style => style.MaxWidth) ?? Length.Auto;

    public bool Row => Of(static style => style.Row) ?? false;
    public Across Across => Of(static style => style.Across) ?? Across.Stretch;
    public Along Along => Of(static style => style.Along) ?? Along.Start;
    public float Grow => Of(static style => style.Grow) ?? 0;
    public float Shrink => Of(static style => style.Shrink) ?? 1;
    public Length Basis => Of(static style => style.Basis) ?? Length.Auto;
    public Insets Margin => Of(static style => style.Margin) ?? default;
    public Insets Padding => Of(static style => style.Padding) ?? default;

    public Color Fill => Of(static style => style.Fill) ?? Color.Clear;
    public Sprite? Sprite => Of(static style => style.Sprite);
    public Color SpriteTint => Of(static style => style.SpriteTint) ?? Color.White;
    public Fit Fit => Of(static style => style.Fit) ?? Fit.Stretch;
    public Rect Window => Of(static style => style.Window) ?? new Rect(0, 0, 1, 1);
    /// <summary>
    /// Sprite here is the resolved one, so a picture set only by the sheet still brings its own
    /// border. Without a picture the slice is zero.
    /// </summary>
    public Insets Slice => Of(static style => style.Slice) ?? Sprite?.Border ?? default;
    public float SliceScale => Of(static style => style.SliceScale) ?? 1;
    public bool SliceTiled => Of(static style => style.SliceTiled) ?? false;
    public float Amount => Of(static style => style.Amount) ?? 1;
    public From AmountFrom => Of(static style => style.AmountFrom) ?? From.Left;
    public Insets Border => Of(static style => style.Border) ?? default;
    public Color BorderColor => Of(static style => style.BorderColor) ?? Color.Clear;
    public float Radius => Of(static style => style.Radius) ?? 0;
    public bool Clip => Of(static style => style.Clip) ?? false;

    /// <summary>
    /// The element's own share only; its parents' opacity is not multiplied in.
    /// </summary>
    public float Opacity => Of(static style => style.Opacity) ?? 1;

    /// <summary>
    /// Of would miss what the parents say, so text values must come from the lettering.
    /// </summary>
    public float FontSize => element.Lettering.Size;
    public bool Wrap => element.Lettering.Wrap;

    /// <summary>The element's own value: set by code, or else by its sheet. Null: neither.</summary>
    /// <remarks>Everything that looks for a style's value passes through here.</remarks>
    internal T Of<T>(Func<Style, T> read)
    {
        T own = read(element.Style);
        // Only null counts as not set: an Opacity of 0 from code beats 0.5 in the sheet, while
        // null lets the 0.5 through.
        return own == null && element.Rules is { } rules ? read(rules) : own;
    }
}
