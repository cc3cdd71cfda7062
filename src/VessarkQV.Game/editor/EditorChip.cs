namespace VessarkQV.Game;

/// <summary>A button of the map editor: its name, and for a tool a swatch of the colour that it leaves on the map.</summary>
sealed class EditorChip : Button
{
    public static readonly Color Ground = new(0.09f, 0.08f, 0.09f, 0.86f), Ink = new(0.96f, 0.92f, 0.82f);
    public static readonly Color IdleBorder = new(0.42f, 0.38f, 0.30f), LiveBorder = new(0.98f, 0.80f, 0.24f);
    public const float Width = 264, Height = 177, Gap = 21, FontSize = 45;

    /// <summary>Sizes for a low screen, where all tools must find room.</summary>
    const float FlatHeight = 84, FlatGap = 8, FlatFontSize = 32;
    const float SwatchSide = 69, IdleWidth = 3, LiveWidth = 6;

    readonly Element swatch = new()
    {
        Name = "Swatch",
        TakesPointer = false,
        Style = { Width = SwatchSide, Height = SwatchSide, Shrink = 0, Radius = 6 },
    };
    readonly Label label = new() { Name = "Caption", TakesPointer = false };

    /// <param name="color">Transparent: there is no swatch.</param>
    public EditorChip(string caption, Color color, Action pressed) : base(pressed)
    {
        Name = $"Chip_{caption}";
        Style.Shrink = 0;
        Style.Row = true;
        Style.Across = Across.Center;
        Style.Fill = Ground;
        Style.Radius = 12;
        SetBorder(IdleBorder, IdleWidth);
        Tints = new Tints(Hover: 1.25f, Pressed: 0.8f, Sink: 4);
        swatch.Shown = color.A > 0;
        swatch.Style.Fill = color;
        swatch.Style.Margin = new Insets(Left: 13);
        label.Text = caption;
        label.Style.FontSize = FontSize;
        label.Style.TextColor = Ink;
        label.Style.Grow = 1;
        label.Style.Shrink = 1;
        label.Style.MinWidth = 0;
        label.Style.Wrap = true;
        label.Style.TextAlign = Align.Middle;
        QVTypography.Subheading(label);
        Children = [swatch, label];
    }

    /// <summary>Its look in a column: the name stands below the swatch, or beside it when the chip is flat.</summary>
    public void Stack(bool flat)
    {
        Style.Row = flat;
        Style.Height = flat ? FlatHeight : Height;
        Style.Margin = new Insets(Bottom: flat ? FlatGap : Gap);
        swatch.Style.Margin = flat ? default : new Insets(Top: 8);
        label.Style.Width = flat ? null : Length.Percent(100);
        label.Style.FontSize = flat ? FlatFontSize : FontSize;
    }

    /// <summary>Marks the tool that is held, or the direction that is chosen.</summary>
    public void SetLive(bool live) => SetBorder(live ? LiveBorder : IdleBorder, live ? LiveWidth : IdleWidth);

    /// <summary>Dims the button while it could do nothing.</summary>
    public void SetAvailable(bool available)
    {
        SetBorder(available ? LiveBorder : IdleBorder, available ? 4 : IdleWidth);
        Style.Opacity = available ? 1 : 0.42f;
    }

    /// <summary>Does what a click does.</summary>
    public void Press() => Click();

    /// <summary>The padding makes up for the border's width, so that the contents do not move.</summary>
    void SetBorder(Color color, float width)
    {
        float air = LiveWidth - width;
        Style.BorderColor = color;
        Style.Border = width;
        Style.Padding = new Insets(air + 5, air, air + 5, air);
    }
}
