namespace VessarkQV.Core;

/// <summary>One row for each finished battle since the program started. Callers hand in the time, in UTC.</summary>
public static class TelemetrySystem
{
    public const string CsvHeader = "ts_utc,expid,session,result,death_wave,restarts,mechanics";

    static readonly List<string> rows = [];
    static string session = "", mechanicIds = "";

    /// <summary>Takes each new row.</summary>
    public static Action<string>? LineSink { get; set; }

    public static string ActiveExperiment { get; private set; } = "baseline";

    /// <summary>How often a battle was set up anew, also for another level.</summary>
    public static int Restarts { get; private set; }

    /// <summary>The oldest first.</summary>
    public static IReadOnlyList<string> Rows => rows;

    /// <param name="chance">Tells this start of the program from others in the same second.</param>
    public static void BeginExperiment(string? experimentId, IEnumerable<string>? mechanics, DateTime utcNow, Guid chance)
    {
        ActiveExperiment = string.IsNullOrEmpty(experimentId) ? "baseline" : experimentId;
        session = $"{utcNow:yyyyMMddHHmmss}-{chance.ToString("N")[..6]}";
        mechanicIds = string.Join('+', mechanics ?? []);
        Restarts = 0;
    }

    public static void RecordRestart() => Restarts++;

    /// <param name="result">"win" or "loss".</param>
    /// <param name="deathWave">The wave that was lost, or the last one.</param>
    public static void RecordResult(string result, int deathWave, DateTime utcNow)
    {
        string row = $"{utcNow:yyyy-MM-ddTHH:mm:ssZ},{ActiveExperiment},{session},{result},{deathWave},{Restarts},{mechanicIds}";
        rows.Add(row);
        LineSink?.Invoke(row);
    }

    public static string ExportCsv() => string.Concat(rows.Prepend(CsvHeader).Select(row => row + "\n"));
}
