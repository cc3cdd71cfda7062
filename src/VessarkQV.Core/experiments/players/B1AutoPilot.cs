using System.Globalization;

namespace VessarkQV.Core;

/// <summary>Plays a whole battle of the farm economy by a policy: before each wave it buys defence, then farms.</summary>
public static class B1AutoPilot
{
    /// <summary>Where farms go, the best first.</summary>
    public static IReadOnlyList<(int X, int Y)> FarmSpots { get; } =
        [(0, 0), (1, 0), (2, 0), (6, 0), (7, 0), (8, 0), (0, 1), (8, 1), (0, 12), (8, 12)];

    public static B1RunResult Run(QVConfigData cfg, B1Policy policy)
    {
        QVSim sim = new(cfg);
        B1EconSim economy = new();
        sim.AttachMechanic(economy);
        int farmsLostFinalWave = 0;
        while (sim.Phase == QVPhase.Build && sim.WavesCompleted < sim.WavesTotal)
        {
            int wave = sim.WavesCompleted + 1;
            PrepPurchases(sim, economy, policy, wave);
            int farms = economy.Farms.Count;
            if (!WaveForecast.TryPlay(sim)) break;
            if (wave == sim.WavesTotal || sim.Phase == QVPhase.Defeat) farmsLostFinalWave = Math.Max(0, farms - economy.Farms.Count);
        }
        bool win = sim.Phase == QVPhase.Victory;
        B1Params weights = economy.P;
        return new()
        {
            name = policy.name,
            win = win,
            wave = win ? sim.WavesTotal : sim.CurrentWaveNumber,
            lives = sim.Lives,
            farmsFinal = economy.Farms.Count,
            farmsLost = economy.FarmsLostTotal,
            farmsLostFinalWave = farmsLostFinalWave,
            gold = sim.Gold,
            score = (win ? weights.scoreWin : 0) + weights.scoreLives * Math.Max(0, sim.Lives) +
                weights.scoreFarmFinal * economy.Farms.Count + weights.scoreFarmsLost * economy.FarmsLostTotal +
                weights.scoreGold * sim.Gold,
        };
    }

    /// <summary>All that is bought before one wave.</summary>
    public static void PrepPurchases(QVSim sim, B1EconSim economy, B1Policy policy, int wave)
    {
        if (policy.skipDefenseFromWave <= 0 || wave < policy.skipDefenseFromWave)
            BuyUntilTolerance(sim, policy, lookAhead: policy.refTargeting && wave > 5);

        int wavesToPay = sim.WavesTotal - sim.WavesCompleted;
        for (int i = 0; i < policy.farmsPerWave; i++)
        {
            if (policy.paybackLine && (long)economy.P.farmYield * wavesToPay <= economy.NextFarmCost) break;
            if (NextFreeFarmSpot(sim, economy) is not { } spot || !economy.TryBuildFarm(sim, spot.X, spot.Y)) break;
        }
    }

    /// <summary>Forecasts the wave again before each purchase, since every purchase changes what it does.</summary>
    static void BuyUntilTolerance(QVSim sim, B1Policy policy, bool lookAhead)
    {
        int most = policy.queueThrottle > 0 ? Math.Min(policy.queueThrottle, DefenceQueue.MostAtOnce) : DefenceQueue.MostAtOnce;
        for (int bought = 0; bought < most; bought++)
            if (PredictedLeaks(sim, lookAhead) <= policy.leakTolerance || !DefenceQueue.BuyNext(sim, policy.queueStop))
                break;
    }

    /// <summary>
    /// How many enemies get through in the next wave, or, looking ahead, in the one after it; 0 when that wave cannot be played.
    /// </summary>
    public static int PredictedLeaks(QVSim sim, bool lookAhead)
    {
        if (!lookAhead) return B1EconSim.Forecast(sim).leaks;
        QVSim next = sim.Clone();
        return WaveForecast.TryPlay(next) && next.Phase == QVPhase.Build ? B1EconSim.Forecast(next).leaks : 0;
    }

    public static (int X, int Y)? NextFreeFarmSpot(QVSim sim, B1EconSim economy)
    {
        foreach ((int x, int y) in FarmSpots)
            if (economy.FarmIndexAt(x, y) < 0 && sim.TowerIndexAt(x, y) < 0)
                return (x, y);
        return null;
    }
}

/// <summary>A way to play.</summary>
public sealed record B1Policy(string name)
{
    public static readonly B1Policy Reference = new("reference") { farmsPerWave = 2 };

    /// <summary>How many orders of the queue may be carried out.</summary>
    public int queueStop { get; init; } = DefenceQueue.NoStop;
    public int farmsPerWave { get; init; }

    /// <summary>Defence is bought until no more enemies than this get through.</summary>
    public int leakTolerance { get; init; }

    /// <summary>Most purchases of defence before one wave; 0: as many as it takes.</summary>
    public int queueThrottle { get; init; }

    /// <summary>From wave 6 on it prepares for the wave after the next.</summary>
    public bool refTargeting { get; init; }

    /// <summary>No farm is built that can no longer earn its price.</summary>
    public bool paybackLine { get; init; }

    /// <summary>From this wave on no defence is bought; 0: always.</summary>
    public int skipDefenseFromWave { get; init; }
}

/// <summary>How a battle went.</summary>
public readonly record struct B1RunResult : IFarmRun
{
    public string name { get; init; }
    public bool win { get; init; }

    /// <summary>The last one fought.</summary>
    public int wave { get; init; }
    public int lives { get; init; }
    public int farmsFinal { get; init; }
    public int farmsLost { get; init; }
    public int farmsLostFinalWave { get; init; }
    public int gold { get; init; }
    public double score { get; init; }

    public string Csv => string.Create(CultureInfo.InvariantCulture,
        $"{name.Replace(',', ';')},{(win ? "WIN" : "LOSS")},{wave},{lives},{farmsFinal},{farmsLost},{farmsLostFinalWave}," +
        $"{gold},{score:F1}");
}
