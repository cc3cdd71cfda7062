namespace VessarkQV.Core;

/// <summary>Enemies do not attack the farms, but their gold goes home by cart, down the road on which the enemies come.</summary>
public sealed class B4F1EconSim : B4EconBase
{
    /// <summary>Farms whose cart has not left yet, and the seconds until the next one may.</summary>
    List<int> pendingDispatch = [];
    double dispatchTimer;

    public override string Id => "b4f1_econ";
    public override bool FarmsAreTargets => false;

    /// <summary>Carts on the road, in the order of their departure.</summary>
    public List<B4Cart> Carts { get; private set; } = [];
    public int WaveRobbed { get; private set; }
    public int WaveArrived { get; private set; }
    public int LastWaveRobbed { get; private set; }
    public int LastWaveArrived { get; private set; }

    public override void OnWaveStarted(QVSim sim)
    {
        pendingDispatch.Clear();
        foreach (B4Farm farm in Farms) pendingDispatch.Add(farm.order);
        dispatchTimer = 0;
    }

    public override void OnTick(QVSim sim, double dt)
    {
        if (sim.Phase != QVPhase.Wave) return;
        dispatchTimer -= dt;
        while (pendingDispatch.Count > 0 && dispatchTimer <= 0)
        {
            if (FarmById(pendingDispatch[0]) is { } farm) Dispatch(sim, farm);
            pendingDispatch.RemoveAt(0);
            dispatchTimer += P.cartPeriod;
        }
        for (int i = Carts.Count - 1; i >= 0; i--)
        {
            B4Cart cart = Carts[i] with { dist = Carts[i].dist + P.cartSpeed * dt };
            Carts[i] = cart;
            if (cart.dist >= sim.PathLength) Arrive(sim);
            else if (IsRobbedAt(sim, cart.dist)) Rob();
            else continue;
            Carts.RemoveAt(i);
        }
    }

    /// <summary>While a boss is alive, a cart is robbed as soon as it leaves.</summary>
    void Dispatch(QVSim sim, B4Farm farm)
    {
        if (BossAlive(sim)) Rob();
        else Carts.Add(new(farm.order, EntryDist(sim, farm)));
    }

    void Arrive(QVSim sim)
    {
        sim.MechAddGold(P.cartValue);
        WaveArrived++;
    }

    void Rob()
    {
        AddLoss(P.cartValue);
        WaveRobbed++;
    }

    /// <summary>Once the wave is over, the road is safe: all other carts arrive.</summary>
    public override int OnWaveReward(int nominal, QVSim sim)
    {
        for (int i = Carts.Count + pendingDispatch.Count; i > 0; i--) Arrive(sim);
        Carts.Clear();
        pendingDispatch.Clear();
        return QVMath.AddClamped(nominal, P.baseIncome);
    }

    protected override void OnWaveClosed()
    {
        LastWaveRobbed = WaveRobbed;
        LastWaveArrived = WaveArrived;
        WaveRobbed = 0;
        WaveArrived = 0;
    }

    /// <summary>How many cells down the road a farm's cart joins it; 0 when the farm touches the road only at a corner.</summary>
    public static double EntryDist(QVSim sim, B4Farm farm)
    {
        int first = int.MaxValue;
        foreach ((int dx, int dy) in ((int, int)[])[(1, 0), (-1, 0), (0, 1), (0, -1)])
        {
            int x = farm.cellX + dx, y = farm.cellY + dy;
            int index = sim.IsPathCell(x, y) ? PathIndexOfCell(sim, x, y) : -1;
            if (index >= 0) first = Math.Min(first, index);
        }
        return first == int.MaxValue ? 0 : first;
    }

    /// <summary>The first whole number of cells down the road that lies in this one, or -1.</summary>
    public static int PathIndexOfCell(QVSim sim, int x, int y)
    {
        for (int i = 0; i <= sim.PathLength; i++)
            if (CellAt(sim, i) == (x, y))
                return i;
        return -1;
    }

    /// <summary>An enemy is alive whose arrival alone would lose the battle.</summary>
    public static bool BossAlive(QVSim sim)
    {
        foreach (QVEnemy enemy in sim.Enemies)
            if (enemy.alive && sim.Cfg.enemies[enemy.defIndex].livesCost >= sim.Cfg.startLives)
                return true;
        return false;
    }

    /// <summary>An enemy stands in the cart's cell or in one beside it.</summary>
    public static bool IsRobbedAt(QVSim sim, double dist)
    {
        (int x, int y) = CellAt(sim, dist);
        foreach (QVEnemy enemy in sim.Enemies)
            if (enemy.alive && Math.Abs((int)Math.Floor(enemy.posX) - x) + Math.Abs((int)Math.Floor(enemy.posY) - y) <= 1)
                return true;
        return false;
    }

    static (int X, int Y) CellAt(QVSim sim, double dist)
    {
        sim.PointOnPath(dist, out double x, out double y);
        return ((int)Math.Floor(x), (int)Math.Floor(y));
    }

    public override ISimMechanic CloneForForecast()
    {
        B4F1EconSim copy = (B4F1EconSim)base.CloneForForecast();
        copy.Carts = [.. Carts];
        copy.pendingDispatch = [.. pendingDispatch];
        return copy;
    }

    /// <summary>One more from the oldest farm. False between waves and without a farm.</summary>
    public bool DevDispatchCart(QVSim sim)
    {
        if (sim.Phase != QVPhase.Wave || Farms.Count == 0) return false;
        Dispatch(sim, Farms[0]);
        return true;
    }

    public static B4F1Forecast Forecast(QVSim sim)
    {
        if (On(sim) is not B4F1EconSim now || WaveForecast.Of(sim) is not { } played) return default;
        B4F1EconSim then = (B4F1EconSim)On(played)!;
        int robbed = WaveForecast.IsSettled(played) ? then.LastWaveRobbed : then.WaveRobbed;
        return new()
        {
            valid = true,
            leaks = played.LeakedThisWave,
            robbed = robbed,
            goldLost = QVMath.Clamped((long)robbed * now.P.cartValue),
            segmentPass = WaveForecast.SegmentPasses(played),
        };
    }
}

/// <param name="dist">Cells that it has come down the road.</param>
public readonly record struct B4Cart(int fromFarmOrder, double dist);

/// <summary>What a wave would do. Empty when no wave can come.</summary>
public struct B4F1Forecast
{
    public bool valid;
    public int leaks;
    public int robbed;
    public int goldLost;
    public int[]? segmentPass;
}
