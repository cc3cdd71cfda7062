/*
 * Tests one variant of the roadside economy by playing sets of policies and judging the outcomes
 * against a reference player. RunAll decides whether workshops take part, has B4AutoPilot fight a
 * battle for each policy with a new economy, and passes the filled B4GateReport to Judge. The
 * workshop choice shapes the named policies, the grid and the last verdicts, so these have to
 * agree on it. Judge finds runs by the names built here.
 */
using System.Globalization;

namespace VessarkQV.Core;

/// <summary>Whether the numbers make one of the roadside economies a real choice. Plays 61 battles, with workshops 113.</summary>
public static class B4Gates
{
    static IEnumerable<B4Policy> Named(bool workshops)
    {
        // Only this policy gets workshops added to the reference; boss-pass below starts from the
        // plain one and builds none.
        B4Policy reference = B4Policy.Reference with { workshopEvery = workshops ? 2 : 0 };
        yield return reference;
        yield return new("pure-defense", 0);
        // Safe placement is off so that stretches where enemies passed are not skipped.
        yield return new("pure-econ", 99) { queueStop = 2, safePlacement = false };
        yield return new("all-entry", 2) { riskFirst = true, safePlacement = false };
        yield return B4Policy.Reference with { name = "boss-pass", skipDefenseFromWave = 9 };
        if (!workshops) yield break;
        yield return B4Policy.Reference with { name = "reference-no-ws" };
        // Without farms the target is the wave number: before wave 3 it builds until 3 workshops
        // stand or a purchase fails.
        yield return new("pure-workshop", 0) { safePlacement = false, workshopEvery = 1 };
    }

    static IEnumerable<B4Policy> Sloppy()
    {
        foreach ((int tolerance, int farms) in ((int, int)[])[(1, 2), (1, 3), (2, 2), (2, 3), (1, 1), (2, 1)])
            yield return new($"sloppy tol={tolerance} f={farms}", farms) { leakTolerance = tolerance };
    }

    static IEnumerable<B4Policy> Grid(bool workshops)
    {
        // 5 tolerances, 5 farm counts and 2 placements give 50 runs, or 100 with workshops; the
        // win band then means 4 to 17 wins, or 8 to 35.
        foreach (int tolerance in (int[])[0, 1, 2, 3, 6])
            for (int farms = 0; farms <= 4; farms++)
                foreach (bool safe in (bool[])[true, false])
                    foreach (int every in workshops ? (int[])[0, 2] : [0])
                    {
                        string name = $"grid tol={tolerance} f={farms} safe={(safe ? "y" : "n")}";
                        // Without this suffix the two workshop settings would share one name.
                        if (workshops) name += $" ws={every}";
                        yield return new(name, farms) { leakTolerance = tolerance, safePlacement = safe, workshopEvery = every };
                    }
    }

    /// <param name="variant">Only "b4c" can have workshops.</param>
    /// <param name="economy">New rules of that variant for each battle.</param>
    public static B4GateReport RunAll(QVConfigData cfg, string variant, Func<B4EconBase> economy)
    {
        // Judge repeats this condition before CE3 and CE4, whose runs exist only when it holds;
        // change both together.
        bool workshops = variant == "b4c" && cfg.b4.wsEnabled;
        B4GateReport report = new()
        {
            Variant = variant,
            Named = Play(Named(workshops)),
            Sloppy = Play(Sloppy()),
            Grid = Play(Grid(workshops)),
        };
        Judge(report, cfg);
        return report;

        // The economy function is called once for each battle, possibly from several threads at
        // once, and must return a new object each time.
        List<B4RunResult> Play(IEnumerable<B4Policy> policies) =>
            B4GateReport.Play(policies, policy => B4AutoPilot.Run(cfg, policy, economy));
    }

    internal static void Judge(B4GateReport report, QVConfigData cfg)
    {
        B4RunResult reference = report.Reference;
        // At least 1, so that a yield of 0 cannot cause a division by zero; the score of a run
        // uses the same floor.
        double yield = Math.Max(1, cfg.b4.farmYield);
        void Gate(string name, bool pass) => report.Gates.Add((name, pass));

        Gate("G1 reference-wins", reference.win);
        Gate("G2 pure-defense-loses", !report.Run("pure-defense").win);
        Gate("G3 pure-econ-loses", !report.Run("pure-econ").win);
        Gate("G4 win-band+corners+frontier", report.WinBandIsNarrow && report.AllLostWith("f=0") && report.AllLostWith("tol=6") &&
            report.BestGrid.score <= reference.score + cfg.b4.scoreFarmFinal);
        Gate("G5a reference-clean", reference.win && cfg.startLives - reference.lives <= 3 && reference.lost <= 5 * cfg.b4.farmYield);
        // Both medians cover lost runs too, and a lost battle counts as all lives gone. With 20
        // starting lives and a yield of 10, a win with 17 lives and 20 gold spoiled gives 2 + 3 =
        // 5; a loss with the same gold gives 22.
        Gate("G5b sloppy-hurt-alive", report.Sloppy.Count(run => run.win) >= 3 &&
            GateMaths.Median(report.Sloppy.Select(run => run.lost / yield + cfg.startLives - (run.win ? run.lives : 0))) >= 1 &&
            GateMaths.Median(report.Sloppy.Select(run => reference.score - run.score)) >= 50);
        Gate("G6 farms-at-end", reference.win && reference.farms >= 1);
        // A tie fails, here and in the other score comparisons below.
        Gate("CE1 all-entry-worse", report.Run("all-entry").score < reference.score);
        Gate("CE2 boss-pass-worse", report.Run("boss-pass").score < reference.score);
        if (report.Variant != "b4c" || !cfg.b4.wsEnabled) return;
        Gate("CE3 no-workshop-worse", report.Run("reference-no-ws").score < reference.score);
        Gate("CE4 pure-workshop-loses", !report.Run("pure-workshop").win);
    }
}

public sealed class B4GateReport : FarmGateReport<B4RunResult>
{
    public required string Variant { get; init; }

    protected override string GateLine(string gate, bool pass) => $$"""{"variant":"{{Variant}}","gate":"{{gate}}","pass":{{Word(pass)}}}""";

    /// <summary>
    /// Names are inserted without escaping, so a policy name must not contain quotes or
    /// backslashes.
    /// </summary>
    protected override string RunLine(B4RunResult run) => string.Create(CultureInfo.InvariantCulture,
        $$"""{"variant":"{{Variant}}","run":"{{run.name}}","win":{{Word(run.win)}},"wave":{{run.wave}},"lives":{{run.lives}}""" +
        $$""","farms":{{run.farms}},"lost":{{run.lost:F1}},"gold":{{run.gold}},"score":{{run.score:F1}}}""");
}
