using System.Collections;

namespace VessarkQV.Game;

/// <summary>
/// Takes the values of <see cref="QVDragAssist"/> from a service, so that one person can tune them while another one plays. They never
/// change while a finger is down. There is no default service: only the page address can name one.
/// </summary>
sealed class QVRemoteDragConfig(QVGame game, string serviceUrl) : Component
{
    const string CacheKey = "qv.remoteDrag.internal.v1";
    const float PollSeconds = 30;

    QVRemoteDragSnapshot? pending;
    bool fetching, reapply, hasFocus = true;
    double nextFetch;

    /// <summary>For the tuning window.</summary>
    public string Status { get; private set; } = "remote not configured";
    public int AppliedRevision { get; private set; }

    /// <summary>The values were changed by hand since the last ones from the service.</summary>
    public bool LocalOverride { get; private set; }

    /// <summary>Only over https or on this machine, because its answers change the game. Empty: the address is not allowed.</summary>
    public static string AllowedService(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.IsLoopback) && uri.UserInfo == ""
            ? address!.TrimEnd('/')
            : "";

    protected override void Start()
    {
        if (QVRemoteDragSnapshot.TryParse(Prefs.Get(CacheKey, ""), out pending)) Status = $"cached v{pending.revision}";
        Refresh();
    }

    /// <summary>Asks now, and takes the answer even if it is known.</summary>
    public void Refresh()
    {
        reapply = true;
        Poll();
    }

    public void MarkLocalOverride() => LocalOverride = AppliedRevision > 0;

    void Poll()
    {
        nextFetch = Clock.Real + PollSeconds;
        if (!fetching && serviceUrl != "") Run(Fetch());
    }

    protected override void Focus(bool has)
    {
        hasFocus = has;
        if (has) Refresh();
    }

    protected override void Frame()
    {
        if (hasFocus && Clock.Real >= nextFetch) Poll();
        bool touched = game.DragActive || game.BoardPressActive || Input.MouseHeld() || Input.Touches.Length > 0 || game.IntroZoomActive;
        if (pending == null || touched) return;
        Apply(pending);
        pending = null;
    }

    void Apply(QVRemoteDragSnapshot snapshot)
    {
        QVRemoteDragValues values = snapshot.values!;
        QVDragAssist.OffsetCellsUp = values.up;
        QVDragAssist.OffsetCellsSide = values.side;
        QVDragAssist.MinClearanceMm = values.minMm;
        QVDragAssist.MaxClearanceMm = values.maxMm;
        QVDragAssist.GhostScale = values.gscale;
        QVDragAssist.GhostMinWidthMm = values.gmin;
        QVDragAssist.PhysicalLift = values.offset == 1;
        QVDragAssist.RangePathHighlight = values.road == 1;
        QVDragAssist.AddHalfCarriedHeight = values.half == 1;
        QVDragAssist.PixelsPerMmOverride = values.pxPerMm;
        QVDragAssistPanel.TextMm = values.textMm;
        QVDragAssistPanel.RemotePanelZoom = values.panelZoom;
        QVDragAssistPanel.RemotePanelHeightMm = values.panelHeightMm;
        game.SetZoom(values.zoom);
        AppliedRevision = snapshot.revision;
        LocalOverride = false;
        Prefs.Set(CacheKey, Json.Write(snapshot));
        Prefs.Flush();
        Status = $"applied v{snapshot.revision}";
    }

    IEnumerator Fetch()
    {
        fetching = true;
        Status = "checking...";
        using Request request = Web.Get($"{serviceUrl}/v1/drag?t={Clock.Wall.UtcTicks}");
        yield return request;
        Status = Judge(request);
        fetching = reapply = false;
    }

    string Judge(Request request)
    {
        if (!request.Ok) return AppliedRevision <= 0 ? "offline; using defaults" : $"offline; keeping v{AppliedRevision}";
        if (!QVRemoteDragSnapshot.TryParse(request.Text, out QVRemoteDragSnapshot? news)) return "invalid response; keeping current";
        if (news.revision < AppliedRevision || news.revision < pending?.revision) return "stale response ignored";
        if (news.revision == AppliedRevision && !reapply) return "up to date";
        pending = news;
        return $"received v{news.revision}; waiting for release";
    }
}
