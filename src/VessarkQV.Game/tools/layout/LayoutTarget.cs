namespace VessarkQV.Game;

/// <summary>One named element of the HUD: its own place and size, and those that are wanted.</summary>
sealed class LayoutTarget(Element element, string path)
{
    const float Tiny = 1e-4f, DefaultFontSize = 16;

    readonly (Vector2? Move, Vector2? Scale, Length? Width, Length? Height, float? FontSize) opening =
        (element.Style.Move, element.Style.Scale, element.Style.Width, element.Style.Height, element.Style.FontSize);

    public Element Element { get; } = element;

    /// <summary>The same in every run.</summary>
    public string Path { get; } = path;

    /// <summary>The box and the letters of a text can be sized; other elements are only moved and scaled.</summary>
    public bool IsText { get; } = element is Label and not Button { Text: "" };

    /// <summary>It has been laid out, so its own size is known.</summary>
    public bool Ready { get; private set; }
    public float BaseWidth { get; private set; } = QVUILayoutChange.Unchanged;
    public float BaseHeight { get; private set; } = QVUILayoutChange.Unchanged;
    float baseFontSize = QVUILayoutChange.Unchanged;

    /// <summary>The pin that gives a text another box, and the one that it replaced.</summary>
    Pin? changedPin, ownPin;

    // --- What is wanted. Sizes in units of the panel
    public float Dx, Dy, Scale = 1;
    public float Width = QVUILayoutChange.Unchanged, Height = QVUILayoutChange.Unchanged, FontSize = QVUILayoutChange.Unchanged;

    public bool IsChanged =>
        Differ(Dx, 0) || Differ(Dy, 0) || Differ(Scale, 1) ||
        (Ready && IsText && (Differ(Width, BaseWidth) || Differ(Height, BaseHeight) || Differ(FontSize, baseFontSize)));

    static bool Differ(float a, float b) => MathF.Abs(a - b) > Tiny;

    public void RefreshBaselineIfReady()
    {
        if (Ready || Element.Resolved is not { Width: > 0, Height: > 0 } now) return;
        BaseWidth = now.Width;
        BaseHeight = now.Height;
        Ready = true;
        if (IsText) baseFontSize = opening.FontSize ?? (now.FontSize > 0 ? now.FontSize : DefaultFontSize);
        if (Width <= 0) Width = BaseWidth;
        if (Height <= 0) Height = BaseHeight;
        if (FontSize <= 0) FontSize = baseFontSize;
    }

    public void Apply()
    {
        Style style = Element.Style;
        style.Move = (opening.Move ?? default) + new Vector2(Dx, Dy);
        style.Scale = (opening.Scale ?? Vector2.One) * Math.Clamp(Scale, 0.25f, 2);
        if (!IsText) return;
        SizeBox(Width > 0 && Differ(Width, BaseWidth) ? Width : null, Height > 0 && Differ(Height, BaseHeight) ? Height : null);
        style.FontSize = FontSize > 0 && Differ(FontSize, baseFontSize) ? FontSize : opening.FontSize;
    }

    /// <param name="width">Null, as for <paramref name="height"/>: its own.</param>
    void SizeBox(float? width, float? height)
    {
        if (Element.Pin == null)
        {
            Element.Style.Width = width ?? opening.Width;
            Element.Style.Height = height ?? opening.Height;
            return;
        }
        // Any other pin is new: the HUD has placed the text anew.
        if (Element.Pin == changedPin) Element.Pin = ownPin;
        if (width == null && height == null) return;
        ownPin = Element.Pin;
        Rect box = Element.Box;
        changedPin = Pin.FromTop(box with { Width = width ?? box.Width, Height = height ?? box.Height });
        Element.Pin = changedPin;
    }

    /// <summary>As it was when it was found.</summary>
    public void Reset()
    {
        Dx = 0;
        Dy = 0;
        Scale = 1;
        Width = BaseWidth;
        Height = BaseHeight;
        FontSize = baseFontSize;
        Style style = Element.Style;
        style.Move = opening.Move;
        style.Scale = opening.Scale;
        if (!IsText) return;
        SizeBox(null, null);
        style.FontSize = opening.FontSize;
    }

    public void SetFromPatch(QVUILayoutChange change)
    {
        Dx = change.dx;
        Dy = change.dy;
        Scale = change.scale;
        if (IsText)
        {
            Width = change.width > 0 ? change.width : BaseWidth;
            Height = change.height > 0 ? change.height : BaseHeight;
            FontSize = change.fontSize > 0 ? change.fontSize : baseFontSize;
        }
        Apply();
    }

    public QVUILayoutChange ToPatchChange() => new()
    {
        path = Path,
        dx = MathF.Round(Dx, 1),
        dy = MathF.Round(Dy, 1),
        scale = MathF.Round(Scale, 3),
        width = OrUnchanged(Width, BaseWidth),
        height = OrUnchanged(Height, BaseHeight),
        fontSize = OrUnchanged(FontSize, baseFontSize),
    };

    float OrUnchanged(float value, float own) => Ready && IsText && Differ(value, own) ? MathF.Round(value, 1) : QVUILayoutChange.Unchanged;
}
