namespace VessarkQV.Game;

/// <summary>What a level has in store besides enemies, a tag for each. A tap on one explains it.</summary>
sealed class WeatherTags : Element
{
    /// <summary>The whole row is as high as a tag.</summary>
    public const float TagHeight = 56;

    readonly Tag[] tags;

    public WeatherTags(StatusInfoCard card)
    {
        (Name, TakesPointer) = ("PrepWeatherTags", false);
        (Style.Row, Style.Along, Style.Across) = (true, Along.End, Across.Center);
        tags = [new(QVStatusRule.Night, card), new(QVStatusRule.Rain, card), new(QVStatusRule.Ship, card)];
        Children = tags;
    }

    public void Follow(QVStatusRule[] rules)
    {
        foreach (Tag tag in tags) tag.Shown = rules.Contains(tag.Rule);
    }

    /// <param name="k">How much smaller everything is on a low screen.</param>
    public void LayOut(Rect box, float k)
    {
        Pin = Pin.FromTop(box);
        foreach (Tag tag in tags) tag.LayOut(k);
    }

    sealed class Tag : Button
    {
        readonly Picture icon;
        readonly SizedLabel text;

        public Tag(QVStatusRule rule, StatusInfoCard card) : base(() => card.OpenStatusInfo(rule))
        {
            (Name, Rule) = ($"PrepWeather{rule}", rule);
            icon = new Picture(Name + "Icon", Art.Ui(QVStatusInfo.IconArt(rule)!), Fit.Inside) { Style = { Shrink = 0 } };
            text = new SizedLabel(Name + "Text", 28, Face.Heading) { Words = () => QVLoc.T(QVStatusInfo.TitleId(rule)!), Style = { Shrink = 0 } };
            (Style.Row, Style.Across, Style.Shrink) = (true, Across.Center, 0);
            (Style.Fill, Style.Border, Style.BorderColor) = (Palette.Ink with { A = 0.9f }, 3, Palette.Ivory);
            Children = [icon, text];
        }

        public QVStatusRule Rule { get; }

        public void LayOut(float k)
        {
            (Style.Height, Style.Radius) = (TagHeight * k, TagHeight / 2 * k);
            (Style.Margin, Style.Padding) = (new(Left: 14 * k), new(Right: 16 * k));
            icon.Style.Width = icon.Style.Height = 40 * k;
            (icon.Style.Margin, text.Style.Margin) = (new(Left: 8 * k), new(Left: 10 * k));
            text.Squeeze(k, least: 18);
        }
    }
}
