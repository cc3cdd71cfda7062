/*
 * A pill with an icon and a line of text for one status rule, which hands that rule to a callback
 * when it is clicked. Setting Rule swaps the icon and the words together; whether the row is seen
 * is left to its owner.
 */
namespace VessarkQV.Game;

/// <summary>One rule that applies now, with its icon.</summary>
sealed class StatusRow : Element
{
    /// <summary>Narrow enough to end before the purse.</summary>
    public const float Width = 360, Height = 62;

    readonly Picture icon;
    readonly FittedLabel text;

    public StatusRow(string name, QVStatusRule rule, Action<QVStatusRule> pressed)
    {
        Name = name;
        Style.Width = Width;
        Style.Height = Height;
        Style.Shrink = 0;
        Style.Margin = new(Bottom: 10);
        Style.Fill = Palette.Ink with { A = 0.82f };
        Style.BorderColor = Palette.Gold;
        Style.Border = 3;
        Style.Radius = 31;
        icon = new Picture(name + "Icon", fit: Fit.Inside) { Pin = Pin.FromTop(9, 7, 48, 48) };
        text = new FittedLabel(name + "Text", 30, 18)
        {
            Words = () => QVLoc.T(Rule == QVStatusRule.Rain ? "ui.statusRain" : "ui.statusNight"),
            Pin = Pin.FromTop(61, 3, Width - 76, Height - 6),
            Style = { TextAlign = Align.Left },
        };
        Children = [icon, text];
        // Comes after icon and text exist, because the setter writes to both.
        Rule = rule;
        // Reads Rule at the click, not at construction, so a row whose rule has changed reports
        // the new one.
        Clicked += () => pressed(Rule);
    }

    public QVStatusRule Rule
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            icon.Sprite = Art.Ui(QVStatusInfo.IconArt(value)!);
            // The label's Words function reads Rule, so the field must hold the new value before
            // this call.
            text.Reword();
        }
    }
}
