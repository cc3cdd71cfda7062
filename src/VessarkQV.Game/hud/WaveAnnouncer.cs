namespace VessarkQV.Game;

/// <summary>Calls out each wave in large letters.</summary>
sealed class WaveAnnouncer : Element
{
    const float HeadlineHeight = 240, SubHeight = 88, SideInset = 80, LettersWidth = PanelSpace.Width - 2 * SideInset;
    static readonly Color finalWave = new(1, 0.8f, 0.28f);

    readonly QVGame game;
    readonly Element flash = new() { Name = "AnnouncerFlash", TakesPointer = false, Style = { Inset = 0, Fill = new Color(0.98f, 0.79f, 0.35f) } };
    readonly Element sweep = new()
    {
        Name = "AnnouncerSweep",
        TakesPointer = false,
        Style = { Box = new(0, 22, PanelSpace.Width, 196), Fill = new Color(0.11f, 0.08f, 0.06f, 0.55f) },
    };
    readonly FittedLabel headline = new("AnnouncerHeadline", 176, 92, Face.Headline)
    {
        Style = { Box = new(SideInset, 0, LettersWidth, HeadlineHeight) },
    };
    readonly FittedLabel sub = new("AnnouncerSub", 62, 34, Face.Headline)
    {
        Style = { Box = new(SideInset, 230, LettersWidth, SubHeight), TextColor = new Color(0.98f, 0.85f, 0.55f) },
    };
    readonly Element group;

    QVBannerKind kind;

    /// <summary>Since it began; negative: nothing is called out.</summary>
    float seconds = -1;

    /// <summary>At the last look; null: there was none yet.</summary>
    (QVPhase Phase, int WavesCompleted)? seen;

    public WaveAnnouncer(QVGame game)
    {
        this.game = game;
        (Name, TakesPointer, Shown, Style.Inset) = ("WaveAnnouncer", false, false, 0);
        QVTypography.OuterOutline(headline, Palette.Ink, 8);
        QVTypography.OuterOutline(sub, Palette.Ink, 5);
        group = new Element
        {
            Name = "AnnouncerGroup",
            TakesPointer = false,
            Children = [sweep, headline, sub],
            Style = { Absolute = true, Left = 0, Right = 0, Top = Length.Percent(38), Height = HeadlineHeight + SubHeight },
        };
        Children = [flash, group];
    }

    public void PollWaveAnnouncements(QVSim sim)
    {
        bool begins = seen is { } last && sim.Phase == QVPhase.Wave
            && (last.Phase != QVPhase.Wave || sim.WavesCompleted > last.WavesCompleted);
        seen = (sim.Phase, sim.WavesCompleted);
        if (!begins) return;

        int wave = sim.CurrentWaveNumber;
        QVSceneMood before = wave < 2 ? QVSceneMood.Day : sim.MoodAtWave(wave - 1);
        QVBannerKind now = QVWaveBanner.KindForWaveStart(wave, sim.WavesTotal);
        ShowWaveAnnouncement(now, wave, QVWaveBanner.MoodSubhead(sim.MoodAtWave(wave), before));
        if (now == QVBannerKind.FinalWave) game.KickScreenShake(1);
    }

    public void AdvanceWaveAnnouncement(float dt)
    {
        if (seconds < 0) return;
        seconds += dt;
        QVWaveBanner.Frame frame = QVWaveBanner.Sample(kind, seconds);
        if (frame.Done) Hide();
        else ApplyAnnouncerFrame(frame);
    }

    /// <summary>The next wave that it sees may have begun before: it is not called out.</summary>
    public void Forget()
    {
        seen = null;
        Hide();
    }

    /// <param name="news">Takes the second line, if there is any.</param>
    void ShowWaveAnnouncement(QVBannerKind kind, int wave, string? news)
    {
        (this.kind, seconds, Shown) = (kind, 0, true);
        headline.Style.TextColor = kind == QVBannerKind.FinalWave ? finalWave : Palette.Ivory;
        headline.Text = QVWaveBanner.Headline(kind, wave);
        sub.Text = string.IsNullOrEmpty(news) ? QVWaveBanner.Subhead(kind, wave) : news;
        sub.Shown = sub.Text != "";
        ApplyAnnouncerFrame(QVWaveBanner.Sample(kind, 0));
    }

    void ApplyAnnouncerFrame(in QVWaveBanner.Frame frame)
    {
        (group.Style.Opacity, group.Style.Scale) = (frame.Opacity, new Vector2(frame.Scale));
        flash.Style.Opacity = frame.Flash;
        sweep.Style.Scale = new Vector2(Math.Max(frame.Sweep, 0.001f), 1);
    }

    void Hide() => (seconds, Shown) = (-1, false);
}
