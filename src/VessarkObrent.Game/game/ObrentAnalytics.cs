using System.Collections;

namespace VessarkObrent.Game;

/// <summary>
/// Writes down what is played, a line of the log for each event. Nothing leaves the machine, and only developers see it on the console.
/// </summary>
public sealed class ObrentAnalytics : Component
{
    const double ShortestHeartbeat = 5;

    /// <summary>A line's fields, in their order.</summary>
    sealed class Payload
    {
        public string pid = "", variant = "", @event = "";
        public int wave, amount;

        /// <summary>UTC, as Unix milliseconds.</summary>
        public long ts;
        public string localDate = "";

        /// <summary>Minutes ahead of UTC.</summary>
        public int tzOffset;
    }

    readonly double heartbeatSeconds;
    readonly Func<int> currentWave;
    readonly Action<string> write;

    /// <summary>The player's name, from the page address.</summary>
    public string Pid { get; }

    /// <summary>"off": damage ends with its segment.</summary>
    public string Variant { get; }

    public ObrentAnalytics(string pageUrl, double heartbeatSeconds, Func<int> currentWave, bool forDevelopers)
    {
        Pid = ObrentUrl.Pid(pageUrl);
        Variant = ObrentUrl.Variant(pageUrl);
        this.heartbeatSeconds = Math.Max(ShortestHeartbeat, heartbeatSeconds);
        this.currentWave = currentWave;
        write = forDevelopers ? Log.Info : Log.Detail;
    }

    public void Track(string name, int amount)
    {
        DateTimeOffset now = Clock.Wall;
        write("[ObrentAnalytics] " + Json.Write(new Payload
        {
            pid = Pid,
            variant = Variant,
            @event = name,
            wave = currentWave(),
            amount = amount,
            ts = ObrentSaveIO.NowMs,
            localDate = now.ToString("yyyy-MM-dd"),
            tzOffset = (int)now.Offset.TotalMinutes,
        }));
    }

    protected override void Added() => Run(Heartbeat());

    IEnumerator Heartbeat()
    {
        while (true)
        {
            yield return Wait.Seconds(heartbeatSeconds);
            Track("wave_start", 0);
        }
    }
}
