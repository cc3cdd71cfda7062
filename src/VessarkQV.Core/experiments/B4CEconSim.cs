namespace VessarkQV.Core;

/// <summary>A farm too damaged to work earns nothing for the wave. Workshops make the farms around them yield more.</summary>
public sealed class B4CEconSim : B4EconBase
{
    public override string Id => "b4c_econ";
    public override bool FarmsAreTargets => true;

    /// <summary>Farms and workshops that were too damaged to work when the last wave was paid.</summary>
    public int LastWaveIdleFarms { get; private set; }
    public int LastWaveIdleWorkshops { get; private set; }

    /// <summary>What each working farm paid after the last wave.</summary>
    public List<(int Order, int Gold)> LastWavePayout { get; private set; } = [];

    public int WorkingFarms => Working(Farms);
    public int WorkingWorkshops => Working(Workshops);

    public override int OnWaveReward(int nominal, QVSim sim)
    {
        Dictionary<int, int> built = LinkAssignment(builtState: true), working = LinkAssignment(builtState: false);
        double potential = 0, actual = 0;
        List<(int Order, int Gold)> payout = [];
        foreach (B4Farm farm in Farms)
        {
            potential += OutputOf(farm, built);
            if (!IsWorking(farm)) continue;
            double output = OutputOf(farm, working);
            actual += output;
            payout.Add((farm.order, (int)Math.Round(output)));
        }
        LastWaveIdleFarms = Farms.Count - payout.Count;
        LastWaveIdleWorkshops = Workshops.Count - WorkingWorkshops;
        LastWavePayout = payout;
        AddLoss(potential - actual);

        // Only what the workshops add has fractions, and they are rounded once.
        long plain = (long)P.farmYield * payout.Count;
        return QVMath.Clamped(nominal + P.baseIncome + plain + (long)Math.Round(actual - plain));
    }

    double OutputOf(B4Farm farm, Dictionary<int, int> links) => links.ContainsKey(farm.order) ? P.farmYield * (1 + P.wsBonus) : P.farmYield;

    int Working<T>(List<T> buildings) where T : RoadsideBuilding
    {
        int count = 0;
        foreach (T building in buildings)
            if (IsWorking(building))
                count++;
        return count;
    }

    public static B4CForecast Forecast(QVSim sim)
    {
        if (On(sim) is not B4CEconSim || WaveForecast.Of(sim) is not { } played) return default;
        B4CEconSim then = (B4CEconSim)On(played)!;
        bool settled = WaveForecast.IsSettled(played);
        return new()
        {
            valid = true,
            leaks = played.LeakedThisWave,
            bites = settled ? then.LastWaveBites : then.WaveBites,
            idleFarms = settled ? then.LastWaveIdleFarms : then.Farms.Count - then.WorkingFarms,
            idleWorkshops = settled ? then.LastWaveIdleWorkshops : then.Workshops.Count - then.WorkingWorkshops,
            segmentPass = WaveForecast.SegmentPasses(played),
        };
    }
}

/// <summary>What a wave would do. Empty when no wave can come.</summary>
public struct B4CForecast
{
    public bool valid;
    public int leaks;
    public int bites;
    public int idleFarms;
    public int idleWorkshops;
    public int[]? segmentPass;
}
