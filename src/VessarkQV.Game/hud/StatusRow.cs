namespace VessarkQV.Game;

/// <summary>One rule that holds now, with its icon.</summary>
sealed class StatusRow : Element
{
    /// <summary>Narrow enough to end before the purse.</summary>
    public const float Width = 360, Height = 62;

    /// <param name="pressed">What a tap leads to.</param>
    public StatusRow(string name, QVStatusRule rule, Action<QVStatusRule> pressed)
    {
        Name = name;
        (Style.Width, Style.Height, Style.Margin) = (Width, Height, new(Bottom: 10));
        (Style.Fill, Style.BorderColor, Style.Border, Style.Radius) = (Palette.Ink with { A = 0.82f }, Palette.Gold, 3, 31);
        Clicked += () => pressed(rule);
        Children =
        [
            new Picture(name + "Icon", Art.Ui(QVStatusInfo.IconArt(rule)!), Fit.Inside) { Style = { Box = new(6, 4, 48, 48) } },
            new FittedLabel(name + "Text", 30, 18)
            {
                Words = () => QVLoc.T("ui.status" + rule),
                Style = { Box = new(58, 0, Width - 76, Height - 6), TextAlign = Align.Left },
            },
        ];
    }
}
