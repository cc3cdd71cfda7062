namespace VessarkQV.Game;

/// <summary>Reports what the player presses, and how. Presses beside the buttons or above a limit are only counted.</summary>
sealed class PressWatch
{
    const string UiPressEvent = "ui_press";

    /// <summary>Presses reported in one run.</summary>
    const int UiPressCap = 300;
    const int LabelMaxChars = 40;

    /// <summary>Elements that only hold others.</summary>
    static readonly HashSet<string> containerTargets =
    [
        "QVConstraintDocument", "QVConstraintScreen", "QVModalLayer", "TopBar", "BoardSurround", "BottomPanel", "HudFrameArt",
        "HudForegroundLayer", "HudContent", "TrayFrameArt", "TrayContent", "TrayInteractiveLayer", "TrayInteractiveContent", "BuildRow",
        "TowerRow", "BattleFrameRoot", "BandArtTiles", "WaveLayer", "WaveBridge", "SafeContent", "Overlay", "LevelRoadScroll",
        "LevelRoadMap", "ArsenalGrid", "ArsenalGridScroll", "ArsenalGridFrame", "PrepEnemyScroll",
    ];

    readonly Element root;
    readonly PlayerContext context;

    /// <summary>The presses that have not ended, by pointer.</summary>
    readonly Dictionary<int, Press> presses = [];

    readonly record struct Press(double DownAt, Vector2 DownPos, string Target, string? Label);

    /// <param name="root">Presses on everything below it are watched.</param>
    public PressWatch(Element root, PlayerContext context)
    {
        this.root = root;
        this.context = context;
        // On the way down: the elements that are pressed may stop the event.
        root.OnWayDown(Pointing.Down, OnPointerDown);
        root.OnWayDown(Pointing.Up, OnPointerUp);
        root.OnWayDown(Pointing.Cancel, e => presses.Remove(e.Pointer));
    }

    public int Reported { get; private set; }

    /// <summary>Presses beside the buttons.</summary>
    public int Ignored { get; private set; }

    /// <summary>Presses above the limit.</summary>
    public int Unreported { get; private set; }

    void OnPointerDown(PointerEvent e)
    {
        Element? named = Named(e.Target);
        if (named == null || containerTargets.Contains(named.Name)) Ignored++;
        else presses[e.Pointer] = new Press(Clock.Real, e.Position, named.Name, LabelOf(named));
    }

    void OnPointerUp(PointerEvent e)
    {
        if (!presses.Remove(e.Pointer, out Press press)) return;
        if (Reported >= UiPressCap)
        {
            Unreported++;
            return;
        }
        Reported++;
        QVAnalytics.Track(UiPressEvent, Describe(press, e.Position));
    }

    Dictionary<string, object?> Describe(Press press, Vector2 up)
    {
        double milliseconds = (Clock.Real - press.DownAt) * 1000;
        double moved = QVUiPress.Distance(press.DownPos.X, press.DownPos.Y, up.X, up.Y);
        Dictionary<string, object?> properties = context.Properties();
        properties["target"] = press.Target;
        properties["label"] = press.Label;
        properties["kind"] = QVUiPress.Classify(milliseconds, moved);
        properties["press_ms"] = Math.Round(milliseconds);
        properties["moved_px"] = Math.Round(moved);
        if (root.Bounds is { Width: > 0, Height: > 0 } all)
        {
            properties["px"] = Math.Round((up.X - all.X) / (double)all.Width, 3);
            properties["py"] = Math.Round((up.Y - all.Y) / (double)all.Height, 3);
        }
        return properties;
    }

    static Element? Named(Element? element)
    {
        while (element is { Name: "" }) element = element.Parent;
        return element;
    }

    /// <summary>The text that the player reads on the element, on one line.</summary>
    static string? LabelOf(Element named)
    {
        string? text = (named is Label { Text: not "" } label ? label : named.Find<Label>())?.PlainText;
        if (string.IsNullOrEmpty(text)) return null;
        text = text.Replace('\n', ' ').Replace('\r', ' ').Trim();
        return text.Length > LabelMaxChars ? text[..LabelMaxChars] : text;
    }
}
