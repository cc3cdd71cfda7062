namespace VessarkQV.Core;

/// <summary>What the gates compare of a battle that an automatic player fought.</summary>
public interface IFarmRun
{
    string name { get; }
    bool win { get; }
    int lives { get; }
    double score { get; }
}

/// <summary>The battles that judge the numbers of a farm economy, and the verdicts.</summary>
public abstract class FarmGateReport<TRun> where TRun : struct, IFarmRun
{
    /// <summary>One run for each way to play.</summary>
    public required List<TRun> Named { get; init; }

    /// <summary>Runs of careless players.</summary>
    public required List<TRun> Sloppy { get; init; }

    /// <summary>A run for each combination of some settings.</summary>
    public required List<TRun> Grid { get; init; }

    /// <summary>In the order of judgement.</summary>
    public List<(string Name, bool Pass)> Gates { get; } = [];
    public bool AllPass => Gates.TrueForAll(gate => gate.Pass);

    /// <summary>The run of the reference player, which comes first.</summary>
    public TRun Reference => Named[0];
    public double WinFrac => Grid.Count == 0 ? 0 : (double)Grid.Count(run => run.win) / Grid.Count;

    /// <summary>The run with the best score; of equals the first.</summary>
    public TRun BestGrid => Grid.MaxBy(run => run.score);

    /// <summary>Some combinations win, but not many.</summary>
    public bool WinBandIsNarrow => WinFrac is >= 0.08 and <= 0.35;

    /// <summary>One JSON object a line: the verdicts, then all runs.</summary>
    public IEnumerable<string> JsonLines => [.. Gates.Select(gate => GateLine(gate.Name, gate.Pass)), .. AllRuns.Select(RunLine)];

    protected IEnumerable<TRun> AllRuns => [.. Named, .. Sloppy, .. Grid];
    protected abstract string GateLine(string gate, bool pass);
    protected abstract string RunLine(TRun run);

    public TRun Run(string name) => Named.Find(run => run.name == name);

    /// <summary>Every combination with this in its name was lost.</summary>
    public bool AllLostWith(string part) => !Grid.Exists(run => run.win && run.name.Contains(part, StringComparison.Ordinal));

    protected static string Word(bool value) => value ? "true" : "false";

    /// <summary>Battles share nothing, so as many run at once as there are processors.</summary>
    internal static List<TRun> Play<TPolicy>(IEnumerable<TPolicy> policies, Func<TPolicy, TRun> run) =>
        [.. policies.AsParallel().AsOrdered().Select(run)];
}

static class GateMaths
{
    public static double Median(IEnumerable<double> values)
    {
        double[] sorted = [.. values.Order()];
        int middle = sorted.Length / 2;
        if (sorted.Length == 0) return 0;
        return sorted.Length % 2 == 1 ? sorted[middle] : (sorted[middle - 1] + sorted[middle]) / 2;
    }
}
