namespace VessarkObrent.Game;

/// <summary>How large a text is: Chinese says the same in fewer signs, but needs larger ones.</summary>
/// <param name="Least">The smallest size to which it shrinks so that its line fits into the box. Null: it never shrinks.</param>
/// <param name="Margin">Room that the line leaves at both sides of the box.</param>
/// <param name="Lines">It shrinks only when the box has no room for more lines either.</param>
readonly record struct TextSize(
    float English, float Chinese, (float English, float Chinese)? Least = null, float Margin = 0, bool Lines = false)
{
    public static readonly TextSize
        GoldLabel = new(27, 31, (22, 25), 2), Gold = new(31, 36, (23, 27), 8), Senate = new(24, 33, (19, 25), 6),
        Wave = new(25, 32, (20, 25), 6), Income = new(20, 23), Direction = new(22, 25, (16, 18), 6),
        StartWave = new(30, 34, (23, 27), 10), Tab = new(29, 34, (21, 26), 6),
        Manage = new(26, 32, (18, 23), 12), Recycle = new(25, 30, (18, 22), 12),
        HarvestTitle = new(36, 42), HarvestSub = new(21, 24), HarvestLine = new(23, 29), HarvestTotal = new(32, 38),
        SegmentTitle = new(36, 45, (22, 26), Lines: true), SegmentDetail = new(22, 27);
}

/// <summary>A text of the HUD, in the size that suits the language.</summary>
sealed class CityText : Caption
{
    readonly TextSize size;
    readonly Color ink;

    public CityText(string name, TextSize size, Color ink, Align align = Align.Middle) : base(name, size.English, ink, align)
    {
        this.size = size;
        this.ink = ink;
        Style.Bold = true;
        Style.Wrap = size.Lines;
        if (size.Margin > 0) Style.Padding = new(Left: size.Margin, Right: size.Margin);
        FollowLanguage();
    }

    /// <summary>
    /// Red instead of its own colour: something is ruined, or goes to waste. Dark texts lie on light ground, so their red is dark too.
    /// </summary>
    public bool Alarm { set => Style.TextColor = !value ? ink : ink.G > 0.5f ? CityInk.TxtRed : CityInk.RedInk; }

    /// <summary>Whether it takes more than one line of this width at its full size.</summary>
    public bool Breaks(float width) => Text.Contains('\n') || Measure(Text).X / Resolved.FontSize * FullSize > width;

    float FullSize => ObrentLoc.Lang == ObrentLoc.En ? size.English : size.Chinese;

    public override void Reword()
    {
        FollowLanguage();
        base.Reword();
    }

    void FollowLanguage()
    {
        Style.FontSize = FullSize;
        if (size.Least is { } least) BestFit = new(ObrentLoc.Lang == ObrentLoc.En ? least.English : least.Chinese, FullSize, size.Lines);
    }
}

/// <summary>
/// Something to press, with its caption where its picture leaves room. It lights up under the pointer and sinks under the finger.
/// </summary>
sealed class CityButton : Button
{
    public CityButton(string name, CityText caption)
    {
        Name = name;
        Caption = caption;
        Tints = new Tints(Hover: 1.07f, Pressed: 0.86f, Sink: 4);
        Children = [caption];
    }

    public CityText Caption { get; }
}
