using System.Collections;
using System.Text;

namespace VessarkQV.Game;

/// <summary>
/// Sends events about how the game is played, if a settings file names a server. Made with the first event, it stays for the whole run. An
/// event is sent once, whether it arrives or not.
/// </summary>
public sealed class QVAnalytics : Component
{
    public const string LibVersion = "vessarkqv-android-1.0";
    const string DistinctIdKey = "qv_ta_distinct_id", FirstOpenKey = "qv_ta_first_open_at";
    const float SendSeconds = 10;

    static QVAnalytics? instance;

    /// <summary>Id of this run of the program.</summary>
    static readonly string sessionId = NewId();

    readonly AnalyticsReceiver receiver = new(App.Development);
    readonly AnalyticsBatch batch;

    /// <summary>Events from before the settings were read; null afterwards.</summary>
    List<string>? pending = [];

    QVAnalytics() => batch = new AnalyticsBatch(Send);

    static QVAnalytics Instance =>
        instance.Exists() ? instance : instance = new Node(nameof(QVAnalytics)) { Keep = true }.Add(new QVAnalytics());

    /// <summary>The outcome of reading the settings, in words.</summary>
    public static string LastStatus => Instance.receiver.LastStatus;

    /// <summary>A random id of this installation: it says nothing about the player.</summary>
    static string DistinctId
    {
        get
        {
            if (QVSaveIO.GetString(DistinctIdKey, "") is { Length: > 0 } known) return known;
            string id = NewId();
            QVSaveIO.SetString(DistinctIdKey, id);
            return id;
        }
    }

    // --- The start

    /// <param name="alternativeLook">The alternative look is switched on, an experiment of its own.</param>
    public static void TrackGameOpen(string experimentId, bool alternativeLook)
    {
        bool first = !QVSaveIO.HasKey(FirstOpenKey);
        if (first) QVSaveIO.SetString(FirstOpenKey, Clock.Wall.UtcDateTime.ToString("O"));
        Track("game_open", new Dictionary<string, object?>
        {
            ["game"] = "VessarkQV",
            ["is_first_open"] = first,
            ["lang"] = QVLoc.Lang,
            ["exp"] = experimentId == "" ? "qv" : experimentId,
            ["alter"] = alternativeLook,
            ["app_version"] = App.Version,
            ["vessark_engine_version"] = App.EngineVersion,
            ["platform"] = App.Platform,
        });
    }

    /// <summary>Reads the settings, then sends or drops the events so far.</summary>
    public static IEnumerator BootAsync(string pageUrl)
    {
        QVAnalytics client = Instance;
        using Request file = Web.Get(DataFile.Address(AnalyticsReceiver.ConfigFileName, cacheBust: true));
        yield return file;
        client.receiver.Read(file);
        client.receiver.ApplyUrlOverrides(pageUrl);
        client.SendPending();
    }

    // --- Events

    /// <param name="properties">Sent in this order; those without a value are left out.</param>
    public static void Track(string eventName, IReadOnlyDictionary<string, object?> properties)
    {
        DateTimeOffset now = Clock.Wall;
        Instance.Take(QVAnalyticsEvent.BuildTrack(eventName, DistinctId, now.DateTime, now.Offset.TotalHours, NewId(),
            [.. properties, .. Instance.CommonProperties()]));
    }

    /// <param name="properties">Members of a JSON object, without its braces.</param>
    public static void TrackRaw(string eventName, string properties)
    {
        DateTimeOffset now = Clock.Wall;
        string common = string.Join(',', Instance.CommonProperties().Select(own => $"\"{own.Key}\":{QVAnalyticsEvent.Value(own.Value)}"));
        Instance.Take(QVAnalyticsEvent.BuildTrackRaw(eventName, DistinctId, now.DateTime, now.Offset.TotalHours, NewId(),
            properties == "" ? common : $"{common},{properties}"));
    }

    /// <summary>Called once a frame: sends events that have waited long enough for others.</summary>
    public static void Tick(double seconds) => Instance.batch.Tick(seconds);

    /// <summary>Sends all waiting events now, since the program may end.</summary>
    public static void Flush() => Instance.batch.Flush();

    /// <summary>How many events wait for others.</summary>
    public static int QueuedCount => Instance.batch.Count;

    /// <summary>The engine gives what is on its way a moment to arrive.</summary>
    protected override void Quitting() => batch.Flush();

    KeyValuePair<string, object?>[] CommonProperties() =>
    [
        new("#lib", App.EngineName),
        new("#lib_version", LibVersion),
        new("#device_id", DistinctId),
        new("env", receiver.Env),
        new("channel", receiver.Channel),
        new("session_id", sessionId),
        new("t_session", Math.Round(Clock.Real, 1)),
    ];

    void Take(string text)
    {
        if (pending != null) pending.Add(text);
        else if (receiver.Configured) batch.Add(text);
        else if (App.Switch("dev")) Log.Info($"[QVAnalytics] not sent ({receiver.LastStatus}): {text}");
    }

    void SendPending()
    {
        List<string> early = pending ?? [];
        pending = null;
        foreach (string text in early) Take(text);
    }

    void Send(string data)
    {
        string body = $"{{\"appid\":{QVAnalyticsEvent.Value(receiver.AppId)},\"data\":{data}}}";
        Web.Post(receiver.ServerUrl + receiver.ReceiverPath, Encoding.UTF8.GetBytes(body), "application/json", SendSeconds, Report);
    }

    static void Report(Request sent)
    {
        if (sent.Ok) Log.Info($"[QVAnalytics] sent -> HTTP {sent.Status} {sent.Text}");
        else Log.Warn($"[QVAnalytics] send failed: {sent.Error}");
    }

    static string NewId() => Guid.NewGuid().ToString("N");
}
