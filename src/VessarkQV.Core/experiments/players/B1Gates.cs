/*
 * Plays sets of farming policies on one configuration and turns the outcomes into named pass or
 * fail verdicts. RunAll has B1AutoPilot fight a battle for each policy, gathers the results in a
 * B1GateReport and hands it to Judge, which appends the verdicts to it. Judge looks runs up by
 * policy name, and grid runs by a part of their name, so the names given here are keys as well as
 * labels.
 */
using System.Globalization;

namespace VessarkQV.Core;

/// <summary>
/// Whether farming is a real choice: it must pay, defence alone and farms alone must fail, carelessness must hurt without killing. Plays 59
/// battles.
/// </summary>
public static class B1Gates
{
    /// <summary>
    /// The reference must stay first, since the report takes Named[0] as its yardstick. With 99
    /// farms a wave, building goes on until a farm is refused or no listed spot is free.
    /// </summary>
    static readonly B1Policy[] named =
    [
        B1Policy.Reference,
        new("pure-defense") { refTargeting = true },
        new("pure-econ") { queueStop = 2, farmsPerWave = 99 },
        new("farm-shield") { queueStop = 5, farmsPerWave = 99 },
        B1Policy.Reference with { name = "boss-pass", skipDefenseFromWave = 9 },
    ];

    static IEnumerable<B1Policy> Sloppy()
    {
        foreach (int tolerance in (int[])[1, 2])
            foreach (int farms in (int[])[2, 3])
                yield return new($"sloppy tol={tolerance} farms={farms}")
                {
                    leakTolerance = tolerance,
                    farmsPerWave = farms,
                    paybackLine = true,
                };
        // These tolerate no leak but stop after three purchases a wave, even if the forecast still
        // shows enemies getting through.
        foreach (int farms in (int[])[1, 2])
            yield return new($"sloppy throttle=3 farms={farms}") { queueThrottle = 3, farmsPerWave = farms, paybackLine = true };
    }

    static IEnumerable<B1Policy> Grid()
    {
        // 4 tolerances, 6 farm counts and 2 payback settings give 48 runs, so a win share of 0.08
        // to 0.35 means 4 to 16 wins.
        foreach (int tolerance in (int[])[0, 1, 3, 6])
            for (int farms = 0; farms <= 5; farms++)
                foreach (bool payback in (bool[])[true, false])
                    yield return new($"grid tol={tolerance} farms={farms} payback={(payback ? "on" : "off")}")
                    {
                        leakTolerance = tolerance,
                        farmsPerWave = farms,
                        paybackLine = payback,
                    };
    }

    public static B1GateReport RunAll(QVConfigData cfg)
    {
        // Play keeps the order of the policies although battles run in parallel, so the reference
        // stays at index 0.
        B1GateReport report = new() { Named = Play(named), Sloppy = Play(Sloppy()), Grid = Play(Grid()) };
        Judge(report, cfg);
        return report;

        List<B1RunResult> Play(IEnumerable<B1Policy> policies) => B1GateReport.Play(policies, policy => B1AutoPilot.Run(cfg, policy));
    }

    internal static void Judge(B1GateReport report, QVConfigData cfg)
    {
        B1RunResult reference = report.Reference;
        void Gate(string name, bool pass) => report.Gates.Add((name, pass));

        Gate("G1 reference-wins", reference.win);
        // For an unknown name Run returns a default result, not won and with score 0, so a renamed
        // policy must be renamed here too.
        Gate("G2 pure-defense-loses", !report.Run("pure-defense").win);
        Gate("G3 pure-econ-loses", !report.Run("pure-econ").win);
        // The best grid run may beat the reference by no more than the score of one standing farm.
        Gate("G4 win-band-narrow-interior", report.WinBandIsNarrow && report.AllLostWith("farms=0") && report.AllLostWith("tol=6") &&
            report.BestGrid.score <= reference.score + cfg.b1.scoreFarmFinal);
        Gate("G5a reference-clean-not-lavish", reference.win && cfg.startLives - reference.lives <= 3 &&
            reference.farmsLost <= 5 && reference.farmsLostFinalWave <= 1);
        Gate("G5b sloppy-hurt-but-alive", AreHurtButAlive(report.Sloppy.FindAll(run => run.win), reference, cfg.startLives));
        Gate("G6 reference-farms-survive", reference.win && reference.farmsFinal >= 1);
        Gate("CE1 boss-pass-worse-than-reference", report.Run("boss-pass").score < reference.score);
        Gate("CE2 farm-shield-worse-than-reference", report.Run("farm-shield").score < reference.score);
    }

    /// <summary>
    /// Only winners are passed in. With 20 starting lives, one that lost 2 farms and ended on 17
    /// lives counts 2 + 3 = 5 losses.
    /// </summary>
    static bool AreHurtButAlive(List<B1RunResult> winners, B1RunResult reference, int startLives) =>
        winners.Count >= 3 &&
        GateMaths.Median(winners.Select(run => (double)run.farmsLost + Math.Max(0, startLives - run.lives))) >= 1 &&
        GateMaths.Median(winners.Select(run => reference.score - run.score)) >= 50 &&
        winners.TrueForAll(run => run.farmsLost < 7 && run.lives > 2);
}

public sealed class B1GateReport : FarmGateReport<B1RunResult>
{
    protected override string GateLine(string gate, bool pass) => $$"""{"gate":"{{gate}}","pass":{{Word(pass)}}}""";

    /// <summary>
    /// The invariant culture keeps a point in the score, as JSON demands.
    /// </summary>
    protected override string RunLine(B1RunResult run) => string.Create(CultureInfo.InvariantCulture,
        $$"""{"run":"{{run.name}}","win":{{Word(run.win)}},"wave":{{run.wave}},"lives":{{run.lives}},"farms":{{run.farmsFinal}}""" +
        $$""","lost":{{run.farmsLost}},"finalLost":{{run.farmsLostFinalWave}},"gold":{{run.gold}},"score":{{run.score:F1}}}""");
}
