namespace VessarkQV.Game;

/// <summary>Reports how the game is used: which screens are seen, what is pressed, and when the player goes away.</summary>
public sealed class QVBehaviorAnalytics : Component
{
    const string ScreenViewEvent = "screen_view", SessionEndEvent = "session_end", SessionResumeEvent = "session_resume";

    readonly QVFlow flow;
    readonly PlayerContext context;
    readonly PressWatch presses;
    readonly SnapshotWatch snapshots;

    QVFlow.State lastScreen;
    double screenSince;
    int screenCount, levelsStarted;

    /// <summary>Since when the player has been away; null: not away.</summary>
    double? awaySince;

    /// <param name="root">Everything that can be pressed.</param>
    public QVBehaviorAnalytics(QVGame game, QVFlow flow, Element root)
    {
        this.flow = flow;
        context = new PlayerContext(game, flow);
        presses = new PressWatch(root, context);
        snapshots = new SnapshotWatch(flow);
    }

    protected override void Added()
    {
        ReportScreen(context.Properties());
        snapshots.Begin();
    }

    protected override void Frame()
    {
        QVAnalytics.Tick(Clock.Delta);
        if (flow.Current == lastScreen) return;
        snapshots.Flush();
        Dictionary<string, object?> view = context.Properties();
        view["prev_screen"] = lastScreen.ToString();
        view["prev_dwell_s"] = Math.Round(Clock.Real - screenSince, 1);
        ReportScreen(view);
        if (lastScreen == QVFlow.State.Playing) levelsStarted++;
    }

    protected override void LateFrame() => snapshots.Follow();

    // Minimising a window also takes its focus: the first notice counts.

    protected override void Away(bool away)
    {
        // Whoever reads a notice has not left.
        if (!Scene.IsCovered) Follow(away, "background");
    }

    protected override void Focus(bool has) => Follow(!has, "blur");
    protected override void Quitting() => EndSession("quit");
    protected override void Destroyed() => snapshots.End();

    void Follow(bool away, string reason)
    {
        if (away) EndSession(reason);
        else ResumeSession();
    }

    void ReportScreen(Dictionary<string, object?> view)
    {
        lastScreen = flow.Current;
        screenSince = Clock.Real;
        screenCount++;
        QVAnalytics.Track(ScreenViewEvent, view);
    }

    /// <summary>The player may not come back, so nothing waits.</summary>
    void EndSession(string reason)
    {
        if (awaySince != null) return;
        awaySince = Clock.Real;
        snapshots.Flush();
        Dictionary<string, object?> end = context.Properties();
        end["reason"] = reason;
        end["duration_s"] = Math.Round(Clock.Real, 1);
        end["presses"] = presses.Reported;
        end["presses_ignored"] = presses.Ignored;
        end["presses_unreported"] = presses.Unreported;
        end["screens"] = screenCount;
        end["levels_started"] = levelsStarted;
        QVAnalytics.Track(SessionEndEvent, end);
        QVAnalytics.Flush();
    }

    void ResumeSession()
    {
        if (awaySince is not { } since) return;
        awaySince = null;
        Dictionary<string, object?> back = context.Properties();
        back["away_s"] = Math.Round(Clock.Real - since, 1);
        QVAnalytics.Track(SessionResumeEvent, back);
    }
}
