namespace VessarkQV.Core;

/// <summary>
/// The waves are not written by hand: a curve says how hard each one should be, a plan which enemies it may have. The curve must come
/// first: computed from finished waves, it would agree with any waves.
/// </summary>
public static partial class QVDefaults
{
    /// <summary>How far a wave may be off the curve.</summary>
    public const double CurveToleranceRelative = 0.02;

    /// <summary>Seconds between two spawns, by wave.</summary>
    public static readonly double[] Intervals = [1.0, 0.9, 0.85, 0.6, 0.8, 0.7, 0.6, 1.1, 0.5, 2.0];

    public static QVPressureCurveParams CurveParams() => new()
    {
        waveCount = 10,
        basePressure = 805,
        trendGrowth = 1.32,
        spikeAmplitude = 0.15,
        dipDepth = 0.28,
        finaleMultiplier = 1.4,
    };

    public static QVWavePoolPlan WavePools() => new()
    {
        specs =
        [
            new() { flexiblePool = ["grunt", "runner"] },
            new() { flexiblePool = ["grunt", "runner"] },
            new() { flexiblePool = ["grunt", "runner"] },
            new() { flexiblePool = ["runner", "grunt"] },
            new() { flexiblePool = ["grunt", "armored"] },
            new() { flexiblePool = ["runner", "armored"] },
            new() { flexiblePool = ["grunt", "runner"] },
            new() { flexiblePool = ["armored", "runner"] },
            new() { flexiblePool = ["runner", "armored"] },
            new() { fixedEntries = [("boss", 1)], flexiblePool = ["armored", "grunt"] },
        ],
    };

    static void ComposeWaves(QVConfigData cfg)
    {
        QVPressureCurveParams curve = CurveParams();
        double[] pressure = QVPressureCurveMath.Generate(curve);
        cfg.waves = QVWaveGenerator.GenerateWaves(cfg, pressure, WavePools(), Intervals, CurveToleranceRelative).Waves;
        cfg.pressureCurve = new()
        {
            targetPressure = pressure,
            source = FormatCurveProvenance(curve) +
                ": a pure function of these 5 parameters ALONE (no enemy/wave data in scope), evaluated BEFORE cfg.waves exists. " +
                "cfg.waves is then SOLVED to approximate these exact numbers by QVWaveGenerator (per-wave enemy pool in " +
                $"QVDefaults.WavePools, tolerance {CurveToleranceRelative} relative) -- the values below are the DESIGN TARGET, not a " +
                "read-back of the waves' actual computed effort.",
        };
    }

    /// <summary>For people who read exported numbers.</summary>
    static string FormatCurveProvenance(QVPressureCurveParams p) =>
        $"QVPressureCurveMath.Generate(basePressure={p.basePressure}, trendGrowth={p.trendGrowth}, " +
        $"spikeAmplitude={p.spikeAmplitude}, dipDepth={p.dipDepth}, finaleMultiplier={p.finaleMultiplier})";
}
