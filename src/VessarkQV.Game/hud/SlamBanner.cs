namespace VessarkQV.Game;

/// <summary>Large letters that rush at the player over a dark band, stay for a moment and fade.</summary>
class SlamBanner : Element
{
    const int HeadlineSize = 176, LeastHeadlineSize = 92;
    const float HeadlineHeight = 240, SubHeight = 88, SideInset = 80, LettersWidth = PanelSpace.Width - 2 * SideInset;

    static readonly Color gold = new(1, 0.8f, 0.28f);

    readonly Element flash = new()
    {
        Name = "AnnouncerFlash",
        TakesPointer = false,
        Pin = Pin.Whole(),
        Style = { Fill = new Color(0.98f, 0.79f, 0.35f) },
    };
    readonly Element sweep = new()
    {
        Name = "AnnouncerSweep",
        TakesPointer = false,
        Pin = Pin.FromTop(0, 22, PanelSpace.Width, 196),
        Style = { Fill = new Color(0.11f, 0.08f, 0.06f, 0.55f) },
    };
    readonly FittedLabel headline = new("AnnouncerHeadline", HeadlineSize, LeastHeadlineSize, Face.Headline)
    {
        Pin = Pin.FromTop(SideInset, 0, LettersWidth, HeadlineHeight),
    };
    readonly FittedLabel sub = new("AnnouncerSub", 62, 34, Face.Headline)
    {
        Pin = Pin.FromTop(SideInset, 230, LettersWidth, SubHeight),
        Style = { TextColor = new Color(0.98f, 0.85f, 0.55f) },
    };
    readonly Element group;

    QVBannerKind kind;

    /// <summary>Since the call; negative: nothing is shown.</summary>
    float seconds = -1;

    public SlamBanner(string name)
    {
        Name = name;
        TakesPointer = false;
        Shown = false;
        Pin = Pin.Whole();
        QVTypography.OuterOutline(headline, Palette.Ink, 8);
        QVTypography.OuterOutline(sub, Palette.Ink, 5);
        group = new Element
        {
            Name = "AnnouncerGroup",
            TakesPointer = false,
            Children = [sweep, headline, sub],
            Pin = Pin.Part(0, 0.62f, 1, 0.62f, new(Bottom: -HeadlineHeight - SubHeight)),
        };
        Children = [flash, group];
    }

    /// <param name="kind">How hard it comes, and how long it stays.</param>
    /// <param name="below">The second line; empty: there is none.</param>
    public void Call(QVBannerKind kind, string words, string below)
    {
        this.kind = kind;
        seconds = 0;
        Shown = true;
        headline.Style.TextColor = kind == QVBannerKind.FinalWave ? gold : Palette.Ivory;
        // Chinese characters are as high as their letters' size, and the band is no higher.
        float size = QVLoc.Lang == QVLoc.En ? QVTypography.Size(HeadlineSize) : HeadlineSize;
        FittedLabel.Keep(headline, new TextFit(LeastHeadlineSize, size));
        headline.Text = words;
        sub.Text = below;
        sub.Shown = below != "";
        Apply(QVWaveBanner.Sample(kind, 0));
    }

    /// <summary>Comes before a call: the seconds of that frame were over by then.</summary>
    public void Tick(float dt)
    {
        if (seconds < 0) return;
        seconds += dt;
        QVWaveBanner.Frame frame = QVWaveBanner.Sample(kind, seconds);
        if (frame.Done) Hide();
        else Apply(frame);
    }

    public void Hide()
    {
        seconds = -1;
        Shown = false;
    }

    void Apply(in QVWaveBanner.Frame frame)
    {
        group.Style.Opacity = frame.Opacity;
        group.Style.Scale = new Vector2(frame.Scale);
        flash.Style.Opacity = frame.Flash;
        sweep.Style.Scale = new Vector2(Math.Max(frame.Sweep, 0.001f), 1);
    }
}
