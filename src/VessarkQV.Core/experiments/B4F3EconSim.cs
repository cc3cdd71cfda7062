namespace VessarkQV.Core;

/// <summary>
/// Farms store their yield and pay it when it is ripe. Enemies can spoil the store; between waves it can be sold early, at a loss.
/// </summary>
public sealed class B4F3EconSim : B4EconBase
{
    const double Spoiled = 0.5, Burned = 0.7;

    bool sawRangedThisWave, rangedKilledEarly;

    /// <summary>Farms that have lost half their store in this wave; it happens to each once.</summary>
    HashSet<int> halvedThisWave = [];
    List<B4F3Event> waveEvents = [];

    public override string Id => "b4f3_econ";
    public override bool FarmsAreTargets => true;

    /// <summary>What became of the stores: in the last wave, and before it while it was being prepared.</summary>
    public List<B4F3Event> LastWaveEvents { get; private set; } = [];

    public double TotalStored
    {
        get
        {
            double sum = 0;
            foreach (B4Farm farm in Farms) sum += farm.stored;
            return sum;
        }
    }

    public override void OnTick(QVSim sim, double dt)
    {
        if (sawRangedThisWave) return;
        foreach (QVEnemy enemy in sim.Enemies) sawRangedThisWave |= enemy.alive && IsRanged(sim, enemy);
    }

    protected override void OnEnemyKilled(QVEnemy enemy, QVSim sim) =>
        rangedKilledEarly |= enemy.dist < sim.PathLength / 2 && IsRanged(sim, enemy);

    static bool IsRanged(QVSim sim, QVEnemy enemy) => sim.Cfg.enemies[enemy.defIndex].attackBehavior == "ranged";

    protected override void OnFarmDamaged(B4Farm farm)
    {
        if (!IsWorking(farm) && farm.stored > 0 && halvedThisWave.Add(farm.order)) Lose(farm, Spoiled, B4F3EventKind.Halve);
    }

    public override int OnWaveReward(int nominal, QVSim sim)
    {
        foreach (B4Farm farm in Farms)
        {
            farm.age++;
            if (IsWorking(farm)) farm.stored += P.farmYield * Math.Min(1, (double)farm.age / P.matureWaves);
        }
        if (sawRangedThisWave && !rangedKilledEarly && Farms.Count > 0) Lose(Farms[0], Burned, B4F3EventKind.Burn);

        double bank = 0;
        foreach (B4Farm farm in Farms)
            if (farm.age >= P.matureWaves)
                bank += Empty(farm, 1, B4F3EventKind.Bank);
        return QVMath.Clamped(nominal + P.baseIncome + (long)Math.Round(bank));
    }

    protected override void OnWaveClosed()
    {
        sawRangedThisWave = rangedKilledEarly = false;
        halvedThisWave.Clear();
        LastWaveEvents = waveEvents;
        waveEvents = [];
    }

    /// <summary>Sells the store of a farm before it is ripe. False during a wave and when there is nothing in it.</summary>
    public bool TryHarvest(QVSim sim, int farmIndex)
    {
        if ((uint)farmIndex >= (uint)Farms.Count || sim.Phase != QVPhase.Build || Farms[farmIndex].stored <= 0) return false;
        sim.MechAddGold((int)Math.Round(Empty(Farms[farmIndex], P.harvestDisc, B4F3EventKind.Harvest)));
        return true;
    }

    void Lose(B4Farm farm, double share, B4F3EventKind kind)
    {
        double lost = farm.stored * share;
        AddLoss(lost);
        Record(farm, kind, lost);
        farm.stored -= lost;
    }

    /// <summary>Empties the store and returns what it pays.</summary>
    double Empty(B4Farm farm, double share, B4F3EventKind kind)
    {
        double paid = farm.stored * share;
        Record(farm, kind, paid);
        farm.stored = farm.age = 0;
        return paid;
    }

    void Record(B4Farm farm, B4F3EventKind kind, double amount)
    {
        if (amount > 0) waveEvents.Add(new(farm.order, kind, (int)Math.Round(amount)));
    }

    public override ISimMechanic CloneForForecast()
    {
        B4F3EconSim copy = (B4F3EconSim)base.CloneForForecast();
        copy.halvedThisWave = [.. halvedThisWave];
        copy.waveEvents = [.. waveEvents];
        return copy;
    }

    public static B4F3Forecast Forecast(QVSim sim)
    {
        if (On(sim) is not B4F3EconSim || WaveForecast.Of(sim) is not { } played) return default;
        B4EconBase then = On(played)!;
        bool settled = WaveForecast.IsSettled(played);
        return new()
        {
            valid = true,
            leaks = played.LeakedThisWave,
            bites = settled ? then.LastWaveBites : then.WaveBites,
            storeLoss = settled ? then.LastWaveLostValue : then.WaveLostValue,
            segmentPass = WaveForecast.SegmentPasses(played),
        };
    }
}

public enum B4F3EventKind { Bank, Burn, Halve, Harvest }

/// <summary>What became of the store of a farm, in whole gold.</summary>
public readonly record struct B4F3Event(int farmOrder, B4F3EventKind kind, int amount);

/// <summary>What a wave would do. Empty when no wave can come.</summary>
public struct B4F3Forecast
{
    public bool valid;
    public int leaks;
    public int bites;
    public double storeLoss;
    public int[]? segmentPass;
}
