/*
 * Checks the rules that turn battle results and balance numbers into verdicts, without fighting a
 * battle. Hand-made runs go through B1Gates.Judge, and a test configuration goes through
 * QVGates.RunAll. The other tests feed the helpers behind such verdicts directly: median,
 * sawtooth, range clusters, anchor rows and the JSON line of a gate.
 */
namespace VessarkQV.Core.Tests;

/// <summary>How battles and numbers are judged. The battles themselves take minutes: `tools/Gates` fights them.</summary>
public sealed class GateTests
{
    /// <summary>
    /// What isn't set here stays zero, which is why wave and gold are 0 in the JSON expected below.
    /// The default of 20 lives equals the startLives given to the judge, so such a run has lost
    /// none.
    /// </summary>
    static B1RunResult Run(string name, bool win = false, double score = 0, int lost = 0, int lives = 20) =>
        new() { name = name, win = win, score = score, farmsLost = lost, lives = lives, farmsFinal = 4 };

    /// <summary>So many of the 48 mixtures are won; those without farms are won last.</summary>
    [TestCase(4, "")]
    [TestCase(3, "G4 ")]
    [TestCase(17, "G4 ")]
    public void A_farm_economy_passes_when_it_is_a_choice(int wins, string failed)
    {
        // A mixture is told to the judge only by the name of its run. Integer division gives four
        // tolerances with twelve runs each and farms falling from 5 to 0 in pairs: i = 7 is tol=0
        // farms=2, because 7 / 2 is 3. Seventeen wins therefore take in all of tol=0, also its two
        // runs without farms.
        B1GateReport report = new()
        {
            Named = [Run("reference", true, 1400), Run("pure-defense"), Run("pure-econ"), Run("farm-shield"), Run("boss-pass")],
            Sloppy = [.. ((int[])[0, 1, 2, 5]).Select(lost => Run("sloppy", true, 1300, lost)), Run("sloppy"), Run("sloppy")],
            Grid = [.. Enumerable.Range(0, 48).Select(i => Run($"grid tol={i / 12} farms={5 - i % 12 / 2}", i < wins, 1000))],
        };
        B1Gates.Judge(report, new() { startLives = 20 });
        // The first word of a gate's name is its id. Each failed id is followed by a space, so "G4
        // " means that G4 alone failed and "" that none did.
        string fails = string.Concat(report.Gates.Where(gate => !gate.Pass).Select(gate => gate.Name.Split(' ')[0] + " "));
        Assert.That(fails, Is.EqualTo(failed));
        // Nine lines come before the runs, so index 9 is the first named run, "reference". The
        // runs follow as 5 named, 6 sloppy and 48 of the grid.
        Assert.That(report.JsonLines.Count(), Is.EqualTo(9 + 5 + 6 + 48));
        Assert.That(report.JsonLines.ElementAt(9), Is.EqualTo(
            """{"run":"reference","win":true,"wave":0,"lives":20,"farms":4,"lost":0,"finalLost":0,"gold":0,"score":1400.0}"""));
    }

    /// <summary>
    /// Sorted, the last case is 0 0 1 2 3 5, and the two in the middle give (1 + 2) / 2 = 1.5. No
    /// values at all give 0 and no exception.
    /// </summary>
    [TestCase("", 0)]
    [TestCase("5", 5)]
    [TestCase("3 0 1 0 2 5", 1.5)]
    public void Median(string values, double median) =>
        Assert.That(GateMaths.Median(values.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(double.Parse)), Is.EqualTo(median));

    [Test]
    public void Numbers_answer_the_design_questions()
    {
        QVGateReport report = QVGates.RunAll(TestNumbers.Battle(), new());
        // This pins the verdicts for the test numbers, the failing and the undecided ones
        // included. A change to the numbers or to a gate's rule can move them.
        Assert.That(string.Join(' ', report.Gates.Select(gate => gate.Id + ":" + gate.VerdictWord)),
            Is.EqualTo("G1:pass G2:pass G3:fail G4:pass G5:fail G6:indeterminate"));
        QVConfigData other = TestNumbers.Battle();
        // Index 4 is wave 5, since waves are counted from 1 in the reason. Raising that one target
        // by 5 percent is enough for G1 to name it.
        other.pressureCurve.targetPressure![4] *= 1.05;
        Assert.That(QVGates.RunAll(other, new()).Gates[0].Reason, Does.Contain("at wave 5 the curve targets"));
    }

    /// <summary>
    /// A fall counts only after a rise: 3 2 4 falls too early. Equal neighbours neither rise nor
    /// fall, so the plateau in 1 3 3 2 doesn't undo the rise before it.
    /// </summary>
    [TestCase(new double[] { 1, 3, 2 }, true)]
    [TestCase(new double[] { 3, 2, 4 }, false)]
    [TestCase(new double[] { 1, 1, 1 }, false)]
    [TestCase(new double[] { 2, 1, 1, 3, 3, 2 }, true)]
    [TestCase(null, false)]
    public void A_sawtooth_falls_after_it_has_risen(double[]? curve, bool sawtooth) =>
        Assert.That(QVGates.IsSawtooth(curve), Is.EqualTo(sawtooth));

    [Test]
    public void Ranges_cluster_at_wide_gaps()
    {
        QVTowerDef[] towers = [.. ((double[])[2, 2.5, 3, 7]).Select(range => new QVTowerDef { range = range })];
        // The gaps are 0.5, 0.5 and 4. Only the last is wider than 1.5, so it alone starts a new
        // cluster.
        Assert.That(string.Join(' ', QVGates.ClusterByRangeGap(towers, 1.5).Select(cluster => cluster.Count)), Is.EqualTo("3 1"));
    }

    [Test]
    public void Other_games_are_read_from_anchor_lines()
    {
        const string document = """
            QV-GATE-ANCHOR game="Old Walls" hero=YES cost_l3_l1_min=1.5 cost_l3_l1_max=2 dmg_l3_l1_min=2 dmg_l3_l1_max=3 source=page
            QV-GATE-ANCHOR game=Half cost_l3_l1_min=1.5 cost_l3_l1_max=2 dmg_l3_l1_min=2
            QV-GATE-ANCHOR cost_l3_l1_min=1.8 cost_l3_l1_max=2.6 dmg_l3_l1_min=2 dmg_l3_l1_max=2.5
            """;
        List<QVGates.QVAnchorRow> rows = QVGates.ParseAnchorRows(document);
        Assert.That(rows.Select(row => (row.Game, row.HasHero)), Is.EqualTo(new[] { ("Old Walls", true), ("(unnamed)", false) }));
        // Damage is passed before cost. The range runs from the smallest minimum to the largest
        // maximum, and the median is taken over both ends of all rows: for cost 1.5 1.8 2 2.6 it
        // is 1.9. Our 2.9 lies 0.30 above 2.6.
        Assert.That(QVGates.EvaluateAnchorRatios(rows, 2.2, 2.9), Is.EqualTo((false, true,
            "2 structured anchor row(s) from [Old Walls(hero), (unnamed)] -- " +
            "cost L3/L1: ours=x2.90 vs cross-game [1.50-2.60] median~1.90 (ABOVE range by 0.30); " +
            "damage L3/L1: ours=x2.20 vs cross-game [2.00-3.00] median~2.25 (in range).")));
        // 250 / 100 is exactly 2.5, so the match holds even with a tolerance of 0.
        Assert.That(QVGates.TryMatchAnchorRatios("from 100 to 250", 2.5, 9, 0), Is.EqualTo(
            (true, "anchor numbers 100.00->250.00 (ratio x2.50) are within 0% of our damage L3/L1 multiplier x2.50")));
        Assert.That(QVGates.LooksLikeTowerStatTable("| Cost 1 | DPS 2 | 3 |\n| 4 |", out int rowCount, out List<string> hits), Is.False);
        Assert.That((rowCount, string.Join(' ', hits)), Is.EqualTo((3, "cost rate")));
    }

    [Test]
    public void A_gate_is_one_line_of_json()
    {
        // The line break in the reason becomes a space and the tab an escape, so that a gate never
        // spreads over two lines.
        QVGateResult gate = new QVGateResult("G1", "Why?").Fail("says \"no\"\nand\tno");
        gate.Numbers.Add("a\\b");
        Assert.That(gate.Json, Is.EqualTo(
            """{"gate":"G1","verdict":"fail","question":"Why?","reason":"says \"no\" and\u0009no","numbers":["a\\b"]}"""));
    }
}
