namespace VessarkObrent.Game;

/// <summary>Tells what the waves of a segment brought, and what is new.</summary>
sealed class SegmentBanner
{
    readonly ObrentGame game;
    readonly SegmentUi ui;
    readonly ObrentAnalytics analytics;

    public SegmentBanner(ObrentGame game, SegmentUi ui, ObrentAnalytics analytics)
    {
        this.game = game;
        this.ui = ui;
        this.analytics = analytics;
        ui.Continue.Clicked += Hide;
    }

    public bool Open => ui.Panel.Shown;

    public void OnSegmentClosed()
    {
        Sim2 sim = game.Sim;
        analytics.Track("layout_walls", sim.WallsAlive());
        string reward = ObrentLoc.F("seg.reward", sim.LastSegmentWaveReward, sim.LastSegmentBounty, sim.LastSegmentTotalReward);
        // A line for each sum: one long line would break anywhere.
        reward = reward.Replace("  ·  ", "\n");
        (string title, string detail) = News(sim, reward);
        ui.Title.Text = title;
        ui.Detail.Text = detail;
        ui.Panel.Shown = true;
    }

    public void Hide() => ui.Panel.Shown = false;

    /// <summary>The greatest news leads.</summary>
    static (string Title, string Detail) News(Sim2 sim, string reward)
    {
        ObrentConfigData cfg = sim.Cfg;
        string held = ObrentLoc.T("seg.cleared");
        bool isNewEra = sim.Era == 2 && sim.SegmentsSurvived == cfg.era2UnlockSegments;
        // With the senate in ruins, the city has not held out.
        if (sim.SenateDown)
            return (ObrentLoc.T("seg.senateFell"), isNewEra ? $"{ObrentAdvice.Say("advice.era2Anyway")}\n{reward}" : reward);
        if (isNewEra) return (ObrentLoc.T("seg.era2"), $"{held}\n{reward}");
        int wave = sim.LastSegmentCloseWave, loop = cfg.LoopOfWave(wave);
        bool isLastOfLoop = loop > 0 && cfg.WaveInLoop(wave) == cfg.waves.Length;
        return (held, isLastOfLoop ? $"{reward}\n{ObrentLoc.F("seg.newLoop", loop + 1)}" : reward);
    }
}
