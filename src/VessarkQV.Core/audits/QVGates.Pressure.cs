/*
 * Recomputes the effort of every wave from its enemies' health and holds it against the committed
 * pressure curve. The checks run from coarse to fine, and the first one that fails ends the gate:
 * curve and source present, equal length, each point within tolerance, then a fall after a rise.
 * Numbers are added to the gate as they become known, so a failed gate still shows what was
 * measured.
 */
namespace VessarkQV.Core;

/// <summary>G1: the waves come from a curve that lets players breathe.</summary>
public static partial class QVGates
{
    /// <summary>
    /// A share of the target, not of the computed effort. The messages print it through Percent,
    /// which drops decimals.
    /// </summary>
    public const double G1ToleranceRelative = 0.02;

    static QVGateResult JudgePressureCurve(QVConfigData cfg)
    {
        QVGateResult gate = new("G1",
            "Are the waves generated from a pressure curve (not handwritten)? Is the curve sawtooth (a dip after every spike)?");
        // Health is asked for by wave number counted from 1, hence i + 1. EnemiesOf skips unknown
        // kinds, so they add nothing to a wave's effort.
        double[] efforts =
            [.. cfg.waves.Select((wave, i) => EnemiesOf(cfg, wave).Sum(e => QVMath.HpForWave(cfg, e.Enemy, i + 1) * e.Count))];
        gate.Numbers.Add($"waves.Length={efforts.Length}");
        gate.Numbers.Add($"actualPerWaveEffort(QVMath.HpForWave, what a curve is diffed against)={List(efforts, "F0")}");

        string? source = cfg.pressureCurve?.source;
        // A null or empty curve and a blank source end here, so an empty curve cannot match an
        // empty wave table and go on.
        if (cfg.pressureCurve?.targetPressure is not { Length: > 0 } targets || string.IsNullOrWhiteSpace(source))
            return gate.Fail(NoCurve(cfg.pressureCurve?.targetPressure is { Length: > 0 }, !string.IsNullOrWhiteSpace(source)));
        // The loop below reads both arrays with one index, so a longer curve would run past the
        // end of efforts.
        if (targets.Length != efforts.Length)
            return gate.Fail($"pressureCurve.targetPressure has {targets.Length} point(s) but cfg.waves has {efforts.Length} entries — " +
                "the curve and the actual wave table have already diverged in LENGTH, before any value comparison is even possible.");

        gate.Numbers.Add("pressureCurve.source=" + source);
        gate.Numbers.Add("pressureCurve.targetPressure=" + List(targets, "F0"));
        for (int i = 0; i < targets.Length; i++)
        {
            // With a target of 1000, an effort of 1020 is off by 0.02 and passes, while 1021
            // fails. The floor of 1e-9 avoids dividing by zero when a target is 0; then only an
            // effort of practically 0 passes. NaN compares as false and therefore fails.
            if (Math.Abs(efforts[i] - targets[i]) / Math.Max(Math.Abs(targets[i]), 1e-9) <= G1ToleranceRelative) continue;
            return gate.Fail(Text($"pressureCurve exists but does not match the actual waves: at wave {i + 1} ") +
                Text($"the curve targets {targets[i]:F0} but the shipped waves compute to ") +
                Text($"{efforts[i]:F0} (QVMath.HpForWave, >{Percent(G1ToleranceRelative)} off) — the curve is decorative, not the ") +
                "real source the waves were generated from.");
        }
        return IsSawtooth(targets)
            ? gate.Pass("pressureCurve exists, its target values match the actual waves' computed effort " +
                $"within {Percent(G1ToleranceRelative)}, and the curve rises then later dips (sawtooth).")
            : gate.Fail("pressureCurve matches the actual waves within tolerance, but the curve itself is monotonic " +
                "(it never rises and then later dips) — not sawtooth.");
    }

    static string NoCurve(bool hasTargets, bool hasSource) =>
        $"No committed pressure curve exists: cfg.pressureCurve.targetPressure is {(hasTargets ? "present" : "empty")} and " +
        $"cfg.pressureCurve.source is {(hasSource ? "set" : "blank")}. This is a DATA gap, not a naming gap — it does not matter what a " +
        "method in VessarkQV.Core (or an offline/editor pipeline) is named or where it lives; there is nothing committed on disk to " +
        "recompute the waves from or diff them against, so 'is the curve sawtooth' is moot before that.";

    /// <summary>Somewhere it falls after it has risen.</summary>
    public static bool IsSawtooth(double[]? curve)
    {
        bool risen = false;
        // With a null curve the comparison is false, so the loop does not run and the answer is
        // false, as it is for fewer than three points.
        for (int i = 1; i < curve?.Length; i++)
        {
            // A fall counts only after an earlier rise: 5, 3, 4 gives false, but 5, 3, 4, 4, 2
            // gives true at the last step. Equal neighbours change nothing.
            if (risen && curve[i] < curve[i - 1]) return true;
            risen |= curve[i] > curve[i - 1];
        }
        return false;
    }
}
