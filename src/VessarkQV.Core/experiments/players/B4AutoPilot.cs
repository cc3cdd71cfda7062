namespace VessarkQV.Core;

/// <summary>Plays a whole battle of a roadside economy by a policy.</summary>
public static class B4AutoPilot
{
    /// <param name="economy">Makes the economy of this battle.</param>
    /// <param name="waveEnded">Called after each wave with the battle, its economy and the number of the wave.</param>
    public static B4RunResult Run(
        QVConfigData cfg, B4Policy policy, Func<B4EconBase> economy, Action<QVSim, B4EconBase, int>? waveEnded = null)
    {
        QVSim sim = new(cfg);
        B4EconBase mechanic = economy();
        sim.AttachMechanic(mechanic);
        List<(int X, int Y)>[] slots = FarmSlots(sim);
        while (sim.Phase == QVPhase.Build && sim.WavesCompleted < sim.WavesTotal)
        {
            int wave = sim.WavesCompleted + 1;
            Prep(sim, mechanic, policy, slots, wave);
            if (!WaveForecast.TryPlay(sim)) break;
            waveEnded?.Invoke(sim, mechanic, wave);
        }
        bool win = sim.Phase == QVPhase.Victory;
        int farms = mechanic.Farms.Count + mechanic.Workshops.Count;
        B4Params weights = mechanic.P;
        return new()
        {
            name = policy.name,
            win = win,
            wave = win ? sim.WavesTotal : sim.CurrentWaveNumber,
            lives = sim.Lives,
            farms = farms,
            lost = mechanic.TotalLostValue,
            gold = sim.Gold,
            score = (win ? weights.scoreWin : 0) + weights.scoreLives * Math.Max(0, sim.Lives) + weights.scoreFarmFinal * farms +
                weights.scoreFarmsLost * (mechanic.TotalLostValue / Math.Max(1, weights.farmYield)) + weights.scoreGold * sim.Gold,
        };
    }

    /// <summary>For each stretch of the road the cells beside it that no tower of the queue needs, row by row.</summary>
    public static List<(int X, int Y)>[] FarmSlots(QVSim sim)
    {
        List<(int X, int Y)>[] slots = new List<(int X, int Y)>[QVSim.Segments];
        for (int i = 0; i < slots.Length; i++) slots[i] = [];
        foreach ((int x, int y) in Roadside(sim))
            if (!DefenceQueue.Orders.Any(order => (order.X, order.Y) == (x, y)))
                slots[sim.SegmentOf(x, y)].Add((x, y));
        return slots;
    }

    static IEnumerable<(int X, int Y)> Roadside(QVSim sim)
    {
        for (int y = 0; y < sim.Cfg.gridRows; y++)
            for (int x = 0; x < sim.Cfg.gridCols; x++)
                if (sim.IsRoadAdjacent(x, y))
                    yield return (x, y);
    }

    /// <summary>All that is done before one wave: defence, farms, workshops, early harvests.</summary>
    public static void Prep(QVSim sim, B4EconBase economy, B4Policy policy, List<(int X, int Y)>[] slots, int wave)
    {
        if (policy.skipDefenseFromWave <= 0 || wave < policy.skipDefenseFromWave) BuyDefence(sim, policy);
        for (int i = 0; i < policy.farmsPerWave; i++)
            if (!TryBuyFarm(sim, economy, policy, slots, wave))
                break;
        if (policy.workshopEvery > 0)
            BuyWorkshops(sim, economy, policy.farmsPerWave == 0 ? wave : economy.Farms.Count / policy.workshopEvery);
        if (!policy.harvestLateGame || economy is not B4F3EconSim harvests || wave < sim.WavesTotal - 1) return;
        for (int i = harvests.Farms.Count - 1; i >= 0; i--) harvests.TryHarvest(sim, i);
    }

    static void BuyDefence(QVSim sim, B4Policy policy)
    {
        for (int bought = 0; bought < DefenceQueue.MostAtOnce; bought++)
            if (ForecastLeaks(sim) <= policy.leakTolerance || !DefenceQueue.BuyNext(sim, policy.queueStop))
                break;
    }

    /// <summary>On the first free cell, stretch by stretch from one end of the road.</summary>
    static bool TryBuyFarm(QVSim sim, B4EconBase economy, B4Policy policy, List<(int X, int Y)>[] slots, int wave)
    {
        for (int i = 0; i < slots.Length; i++)
        {
            int segment = policy.riskFirst ? i : slots.Length - 1 - i;
            if (wave > 1 && policy.safePlacement && sim.LastWaveSegmentPassCounts[segment] > 0) continue;
            foreach ((int x, int y) in slots[segment])
                if (economy.TryBuildFarm(sim, x, y))
                    return true;
        }
        return false;
    }

    static void BuyWorkshops(QVSim sim, B4EconBase economy, int target)
    {
        while (economy.Workshops.Count < target)
        {
            (int X, int Y)? best = null;
            int most = -1;
            foreach ((int x, int y) in Roadside(sim))
            {
                if (economy.BuildDeny(sim, x, y, economy.NextWorkshopCost) != B4BuildDeny.Ok) continue;
                int near = economy.Farms.Count(farm => Math.Abs(farm.cellX - x) <= 1 && Math.Abs(farm.cellY - y) <= 1);
                if (near > most)
                {
                    best = (x, y);
                    most = near;
                }
            }
            if (best is not { } cell || !economy.TryBuildWorkshop(sim, cell.X, cell.Y)) return;
        }
    }

    /// <summary>How many enemies get through in the next wave; the highest number when one of them alone would end the battle.</summary>
    public static int ForecastLeaks(QVSim sim)
    {
        if (WaveForecast.Of(sim) is not { } played) return 0;
        return played.MaxLeakedLivesCostThisWave >= sim.Cfg.startLives ? int.MaxValue : played.LeakedThisWave;
    }
}

/// <summary>A way to play.</summary>
public sealed record B4Policy(string name, int farmsPerWave)
{
    public static readonly B4Policy Reference = new("reference", farmsPerWave: 2);

    /// <summary>Defence is bought until no more enemies than this get through.</summary>
    public int leakTolerance { get; init; }

    /// <summary>How many orders of the queue may be carried out.</summary>
    public int queueStop { get; init; } = DefenceQueue.NoStop;

    /// <summary>Farms are built from the entrance on, not from the goal on.</summary>
    public bool riskFirst { get; init; }

    /// <summary>No farm is built where enemies passed in the last wave.</summary>
    public bool safePlacement { get; init; } = true;

    /// <summary>From this wave on no defence is bought; 0: always.</summary>
    public int skipDefenseFromWave { get; init; }

    /// <summary>What will not ripen in time is harvested before the last two waves.</summary>
    public bool harvestLateGame { get; init; } = true;

    /// <summary>One workshop for this many farms; a policy without farms builds one for each wave. 0: none.</summary>
    public int workshopEvery { get; init; }
}

/// <summary>How a battle went.</summary>
public readonly record struct B4RunResult : IFarmRun
{
    public string name { get; init; }
    public bool win { get; init; }

    /// <summary>The last one fought.</summary>
    public int wave { get; init; }
    public int lives { get; init; }

    /// <summary>Farms and workshops that stand at the end.</summary>
    public int farms { get; init; }

    /// <summary>Gold that enemies spoiled.</summary>
    public double lost { get; init; }
    public int gold { get; init; }
    public double score { get; init; }
}
