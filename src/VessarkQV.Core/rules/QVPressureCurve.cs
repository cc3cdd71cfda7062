namespace VessarkQV.Core;

/// <summary>The shape of a campaign's pressure: a rising trend with spikes and dips in turn, and a finale.</summary>
public sealed class QVPressureCurveParams
{
    public int waveCount = 10;

    /// <summary>Hit points of the first wave, before its spike.</summary>
    public double basePressure = 400;

    /// <summary>Factor from one wave to the next.</summary>
    public double trendGrowth = 1.32;

    /// <summary>Share that waves 1, 3, 5 … have on top of the trend.</summary>
    public double spikeAmplitude = 0.15;

    /// <summary>Share that waves 2, 4, 6 … stay below it.</summary>
    public double dipDepth = 0.28;

    /// <summary>The last wave has this factor instead of a spike or a dip.</summary>
    public double finaleMultiplier = 1.4;

    public static QVPressureCurveParams Default() => new();
}

public static class QVPressureCurveMath
{
    /// <summary>The hit points that each wave should bring.</summary>
    public static double[] Generate(QVPressureCurveParams p)
    {
        ArgumentNullException.ThrowIfNull(p);
        if (p.waveCount < 3) throw new ArgumentException("waveCount must be >= 3 for a sawtooth to be meaningful");
        double[] pressure = new double[p.waveCount];
        for (int i = 0; i < pressure.Length; i++)
        {
            double step = i == pressure.Length - 1 ? p.finaleMultiplier : i % 2 == 0 ? 1 + p.spikeAmplitude : 1 - p.dipDepth;
            pressure[i] = p.basePressure * Math.Pow(p.trendGrowth, i) * step;
        }
        return pressure;
    }
}
