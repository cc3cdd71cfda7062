/*
 * Builds one tag each for night, rain and ship up front, and afterwards only shows, hides and
 * resizes them. Follow picks the visible tags from a level's rules, and LayOut sizes them all,
 * hidden ones too, so the two can be called in either order. The constructors set no height,
 * margins or icon size, so a row needs LayOut before it looks right. Pressing a tag passes its
 * rule to the shared card.
 */
namespace VessarkQV.Game;

/// <summary>A tag for each special rule of a level: night, rain, ships. A tap on one explains it.</summary>
sealed class WeatherTags : Element
{
    /// <summary>The whole row is as high as a tag.</summary>
    public const float TagHeight = 56;

    readonly Tag[] tags;

    public WeatherTags(StatusInfoCard card)
    {
        Name = "PrepWeatherTags";
        TakesPointer = false;
        Style.Row = true;
        Style.Along = Along.End;
        Style.Across = Across.Center;
        tags = [new(QVStatusRule.Night, card), new(QVStatusRule.Rain, card), new(QVStatusRule.Ship, card)];
        Children = tags;
    }

    public void Follow(QVStatusRule[] rules)
    {
        // Sets each tag both ways, so tags of an earlier level disappear; an empty array hides
        // them all, and a rule without a tag is ignored.
        foreach (Tag tag in tags) tag.Shown = rules.Contains(tag.Rule);
    }

    /// <param name="k">Scale of the page, below 1 on a low screen.</param>
    public void LayOut(Rect box, float k)
    {
        Pin = Pin.FromTop(box);
        foreach (Tag tag in tags) tag.LayOut(k);
    }

    sealed class Tag : Button
    {
        readonly Picture icon;
        readonly SizedLabel text;

        public Tag(QVStatusRule rule, StatusInfoCard card) : base(() => card.Show(rule))
        {
            Name = $"PrepWeather{rule}";
            Rule = rule;
            // The rule must have icon art, and a title for the text below: neither result is
            // checked for null.
            icon = new Picture(Name + "Icon", Art.Ui(QVStatusInfo.IconArt(rule)!), Fit.Inside) { Style = { Shrink = 0 } };
            text = new SizedLabel(Name + "Text", 28, Face.Heading)
            {
                Words = () => QVLoc.T(QVStatusInfo.TitleId(rule)!), Style = { Shrink = 0 },
            };
            Style.Row = true;
            Style.Across = Across.Center;
            Style.Shrink = 0;
            Style.Fill = Palette.Ink with { A = 0.9f };
            Style.Border = 3;
            Style.BorderColor = Palette.Ivory;
            Children = [icon, text];
        }

        public QVStatusRule Rule { get; }

        public void LayOut(float k)
        {
            Style.Height = TagHeight * k;
            // Half the height rounds the ends fully: at k = 0.5 the tag is 28 high with a radius
            // of 14.
            Style.Radius = TagHeight / 2 * k;
            Style.Margin = new(Left: 14 * k);
            Style.Padding = new(Right: 16 * k);
            icon.Style.Width = icon.Style.Height = 40 * k;
            icon.Style.Margin = new(Left: 8 * k);
            text.Style.Margin = new(Left: 10 * k);
            text.Squeeze(k, least: 18);
        }
    }
}
