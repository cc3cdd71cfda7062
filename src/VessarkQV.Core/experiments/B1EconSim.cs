namespace VessarkQV.Core;

/// <summary>
/// Farms on free ground pay after each wave. Enemies that reach the goal burn farms, and take lives only when none is left.
/// </summary>
public sealed class B1EconSim : FarmEconomy
{
    int farmSeq;

    public override string Id => "b1_econ";
    public B1Params P { get; private set; } = new();
    protected override int DefenseTaxScale => P.defenseTaxScale;
    protected override double BountyRate => P.bountyRate;

    /// <summary>The farms that stand, the oldest first.</summary>
    public List<B1Farm> Farms { get; private set; } = [];

    /// <summary>Farms built so far, including burned ones.</summary>
    public int Built { get; private set; }
    public int FarmsLostTotal { get; private set; }

    // --- Counts of this wave; after a defeat, of the wave that was lost
    public int WaveRaidPts { get; private set; }
    public int WaveFarmsBurned { get; private set; }
    public int WaveLivesLost { get; private set; }
    public List<int> WaveBurnedOrders { get; private set; } = [];

    // --- Counts of the wave before
    public int LastWaveLeaked { get; private set; }
    public int LastWaveRaidPts { get; private set; }
    public int LastWaveFarmsBurned { get; private set; }
    public int LastWaveLivesLost { get; private set; }
    public List<int> LastWaveBurnedOrders { get; private set; } = [];

    public static B1EconSim? On(QVSim sim) => In<B1EconSim>(sim);

    public int NextFarmCost => RisingPrice(P.farmCost0, P.farmCostStep, Built);

    /// <summary>Place of the farm on a cell in <see cref="Farms"/>, or -1.</summary>
    public int FarmIndexAt(int x, int y)
    {
        for (int i = 0; i < Farms.Count; i++)
            if (Farms[i].cellX == x && Farms[i].cellY == y)
                return i;
        return -1;
    }

    public override void OnConfigLoaded(QVConfigData cfg)
    {
        if (cfg.b1.defenseTaxScale <= 0) throw new ArgumentException("b1.defenseTaxScale must be a positive int");
        if (cfg.b1.bountyRate is not (>= 0 and <= 1)) throw new ArgumentException("b1.bountyRate must be within [0,1]");
        P = cfg.b1;
    }

    public override bool CanOccupyCell(int x, int y, QVSim sim) => FarmIndexAt(x, y) < 0;
    public override bool IsActionAllowed(SimAction kind, QVSim sim) => !P.buildPhaseOnly || sim.Phase == QVPhase.Build;

    /// <summary>False, and nothing changes, when the cell, the phase or the gold does not allow it.</summary>
    public bool TryBuildFarm(QVSim sim, int x, int y)
    {
        if (sim.IsOver || !IsActionAllowed(SimAction.MechanicAction, sim)) return false;
        if (!sim.CanBuildAt(x, y) || !sim.MechSpendGold(NextFarmCost)) return false;
        Farms.Add(new(x, y, ++farmSeq));
        Built++;
        return true;
    }

    /// <summary>A raid: each of its points burns the oldest farm, and where none is left it takes a life.</summary>
    public override bool OnEnemyLeaked(QVSim sim, QVEnemy enemy)
    {
        int points = Math.Max(sim.Cfg.enemies[enemy.defIndex].raidCost, 1);
        WaveRaidPts += points;
        for (int i = 0; i < points && sim.Phase != QVPhase.Defeat; i++)
        {
            if (Farms.Count > 0)
            {
                WaveBurnedOrders.Add(Farms[0].order);
                WaveFarmsBurned++;
                BurnOldestFarm();
            }
            else
            {
                WaveLivesLost++;
                sim.MechDeductLives(1);
            }
        }
        return true;
    }

    public override int OnWaveReward(int nominal, QVSim sim) => QVMath.Clamped(nominal + P.baseIncome + (long)P.farmYield * Farms.Count);

    public override void OnWaveResolved(QVSim sim, WaveResult r)
    {
        LastWaveLeaked = r.leaked;
        LastWaveRaidPts = WaveRaidPts;
        LastWaveFarmsBurned = WaveFarmsBurned;
        LastWaveLivesLost = WaveLivesLost;
        WaveRaidPts = 0;
        WaveFarmsBurned = 0;
        WaveLivesLost = 0;
        LastWaveBurnedOrders = WaveBurnedOrders;
        WaveBurnedOrders = [];
    }

    public override ISimMechanic CloneForForecast()
    {
        B1EconSim copy = (B1EconSim)base.CloneForForecast();
        copy.Farms = [.. Farms];
        copy.WaveBurnedOrders = [.. WaveBurnedOrders];
        copy.LastWaveBurnedOrders = [.. LastWaveBurnedOrders];
        return copy;
    }

    /// <summary>What the next wave would do to the board as it is.</summary>
    public static B1ForecastResult Forecast(QVSim sim)
    {
        if (On(sim) is not { } now || WaveForecast.Of(sim) is not { } played) return default;
        B1EconSim then = On(played)!;
        bool settled = WaveForecast.IsSettled(played);
        return new()
        {
            valid = true,
            leaks = settled ? then.LastWaveLeaked : played.LeakedThisWave,
            raidPts = settled ? then.LastWaveRaidPts : then.WaveRaidPts,
            farmsBurn = now.Farms.Count - then.Farms.Count,
            livesLost = sim.Lives - played.Lives,
        };
    }

    /// <summary>False when there is no farm. The counts of the wave stay as they are.</summary>
    public bool DevBurnOldestFarm()
    {
        if (Farms.Count == 0) return false;
        BurnOldestFarm();
        return true;
    }

    void BurnOldestFarm()
    {
        Farms.RemoveAt(0);
        FarmsLostTotal++;
    }
}

/// <param name="order">1 for the first of the battle; numbers of burned farms are not given again.</param>
public readonly record struct B1Farm(int cellX, int cellY, int order);

/// <summary>What a wave would do. All zero when no wave can come.</summary>
public struct B1ForecastResult
{
    public bool valid;
    public int leaks;
    public int raidPts;
    public int farmsBurn;
    public int livesLost;
}
