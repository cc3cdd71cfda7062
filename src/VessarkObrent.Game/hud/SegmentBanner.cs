namespace VessarkObrent.Game;

/// <summary>Tells what the waves of a segment brought, and what is new.</summary>
sealed class SegmentBanner
{
    readonly ObrentGame game;
    readonly SegmentUi ui;
    readonly ObrentAnalytics analytics;

    public SegmentBanner(ObrentGame game, SegmentUi ui, ObrentAnalytics analytics)
    {
        (this.game, this.ui, this.analytics) = (game, ui, analytics);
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
        string news = News(sim);
        // With the senate in ruins, the city has not held out.
        ui.Title.Text = ObrentLoc.T(sim.SenateDown ? "seg.senateFell" : "seg.cleared");
        ui.Detail.Text = news == "" ? reward : $"{reward}\n{news}";
        ui.Panel.Shown = true;
    }

    public void Hide() => ui.Panel.Shown = false;

    /// <summary>Only the most important one. Empty: there is none.</summary>
    static string News(Sim2 sim)
    {
        ObrentConfigData cfg = sim.Cfg;
        if (sim.SenateDown) return "";
        if (sim.Era == 2 && sim.SegmentsSurvived == cfg.era2UnlockSegments) return ObrentLoc.T("seg.era2");
        int wave = sim.LastSegmentCloseWave, loop = cfg.LoopOfWave(wave);
        return loop > 0 && cfg.WaveInLoop(wave) == cfg.waves.Length ? ObrentLoc.F("seg.newLoop", loop + 1) : "";
    }
}
