namespace VessarkQV.Core;

/// <summary>
/// Farms and workshops beside the road, where enemies can attack them. Derived classes decide what a farm earns and what it can lose.
/// </summary>
public abstract class B4EconBase : FarmEconomy
{
    int farmSeq;

    public B4Params P { get; private set; } = new();
    protected override int DefenseTaxScale => P.defenseTaxScale;
    protected override double BountyRate => P.bountyRate;

    /// <summary>Enemies bite farms and workshops and shoot at them.</summary>
    public abstract bool FarmsAreTargets { get; }

    /// <summary>In the order they were built.</summary>
    public List<B4Farm> Farms { get; private set; } = [];
    public List<B4Workshop> Workshops { get; private set; } = [];

    /// <summary>Buildings built so far, including those that are gone.</summary>
    public int Built { get; private set; }
    public int WorkshopsBuilt { get; private set; }

    // --- What was hit and what gold that cost: in this wave, in the one before, in the battle
    public int WaveBites { get; private set; }
    public double WaveLostValue { get; private set; }
    public int LastWaveBites { get; private set; }
    public double LastWaveLostValue { get; private set; }
    public double TotalLostValue { get; private set; }

    public static B4EconBase? On(QVSim sim) => In<B4EconBase>(sim);

    public int NextFarmCost => RisingPrice(P.farmCost0, P.farmCostStep, Built);
    public int NextWorkshopCost => RisingPrice(P.wsCost0, P.wsCostStep, WorkshopsBuilt);

    public int FarmIndexAt(int x, int y) => IndexAt(Farms, x, y);
    public int WorkshopIndexAt(int x, int y) => IndexAt(Workshops, x, y);
    public B4Farm? FarmById(int order) => ById(Farms, order);
    public B4Workshop? WorkshopById(int order) => ById(Workshops, order);

    /// <summary>Too damaged to work until the wave is over.</summary>
    public bool IsWorking(RoadsideBuilding building) => building.hp >= P.stopWork;

    /// <summary>Farms and workshops at one stretch of the road.</summary>
    public int SegBuildingCount(int seg) => CountAt(Farms, seg) + CountAt(Workshops, seg);

    public override void OnConfigLoaded(QVConfigData cfg)
    {
        if (cfg.b4.defenseTaxScale <= 0) throw new ArgumentException("b4.defenseTaxScale must be a positive int");
        P = cfg.b4;
    }

    public override bool CanOccupyCell(int x, int y, QVSim sim) => FarmIndexAt(x, y) < 0 && WorkshopIndexAt(x, y) < 0;
    public override bool IsActionAllowed(SimAction kind, QVSim sim) => sim.Phase == QVPhase.Build;

    public bool TryBuildFarm(QVSim sim, int x, int y)
    {
        if (!TryPay(sim, x, y, NextFarmCost)) return false;
        Built++;
        Place(sim, Farms, new B4Farm { cellX = x, cellY = y }, kind: 0);
        return true;
    }

    /// <summary>Does not check whether workshops are enabled: that is up to the caller.</summary>
    public bool TryBuildWorkshop(QVSim sim, int x, int y)
    {
        if (!TryPay(sim, x, y, NextWorkshopCost)) return false;
        WorkshopsBuilt++;
        Place(sim, Workshops, new B4Workshop { cellX = x, cellY = y }, kind: 1);
        return true;
    }

    public B4BuildDeny BuildDeny(QVSim sim, int x, int y, int price)
    {
        bool building = sim.Phase == QVPhase.Build;
        if (!sim.CanBuildAt(x, y) || !sim.IsRoadAdjacent(x, y)) return building ? B4BuildDeny.NotRoadside : B4BuildDeny.Phase;
        if (SegBuildingCount(sim.SegmentOf(x, y)) >= P.segFarmCap) return B4BuildDeny.SegFull;
        if (sim.Gold < price) return B4BuildDeny.Gold;
        return building ? B4BuildDeny.Ok : B4BuildDeny.Phase;
    }

    bool TryPay(QVSim sim, int x, int y, int price) => BuildDeny(sim, x, y, price) == B4BuildDeny.Ok && sim.MechSpendGold(price);

    void Place<T>(QVSim sim, List<T> buildings, T building, byte kind) where T : RoadsideBuilding
    {
        building.order = ++farmSeq;
        building.seg = sim.SegmentOf(building.cellX, building.cellY);
        buildings.Add(building);
        if (!FarmsAreTargets) return;
        sim.RegisterRoadsideTarget(new()
        {
            targetId = building.order,
            kind = kind,
            cellX = building.cellX,
            cellY = building.cellY,
            createdOrder = building.order,
            bitable = true,
            shootable = true,
        });
    }

    public override void OnRoadsideHit(QVSim sim, int targetId, double damage)
    {
        B4Farm? farm = FarmById(targetId);
        RoadsideBuilding? building = farm ?? (RoadsideBuilding?)WorkshopById(targetId);
        if (building == null) return;
        WaveBites++;
        building.hp -= damage;
        if (farm != null) OnFarmDamaged(farm);
        sim.SetRoadsideFlags(targetId, bitable: IsWorking(building), shootable: building.hp > 0);
    }

    public override int ModifyBounty(int nominal, QVEnemy enemy, QVSim sim)
    {
        OnEnemyKilled(enemy, sim);
        return base.ModifyBounty(nominal, enemy, sim);
    }

    /// <summary>Comes after the reward. All buildings are repaired.</summary>
    public override void OnWaveResolved(QVSim sim, WaveResult r)
    {
        foreach (B4Farm farm in Farms) Repair(sim, farm);
        foreach (B4Workshop workshop in Workshops) Repair(sim, workshop);
        LastWaveBites = WaveBites;
        LastWaveLostValue = WaveLostValue;
        WaveBites = 0;
        WaveLostValue = 0;
        OnWaveClosed();
    }

    protected virtual void OnEnemyKilled(QVEnemy enemy, QVSim sim) { }
    protected virtual void OnFarmDamaged(B4Farm farm) { }
    protected virtual void OnWaveClosed() { }

    protected void AddLoss(double value)
    {
        WaveLostValue += value;
        TotalLostValue += value;
    }

    /// <summary>
    /// Which workshop serves which farm, by their numbers. Each farm has one at most: the first that reaches it and has not enough yet.
    /// </summary>
    /// <param name="builtState">As if nothing were damaged.</param>
    public Dictionary<int, int> LinkAssignment(bool builtState)
    {
        Dictionary<int, int> links = [];
        foreach (B4Workshop workshop in Workshops)
        {
            int free = builtState || IsWorking(workshop) ? P.wsMaxLinks : 0;
            foreach (B4Farm farm in Farms)
            {
                if (free == 0) break;
                bool near = Math.Abs(farm.cellX - workshop.cellX) <= 1 && Math.Abs(farm.cellY - workshop.cellY) <= 1;
                if (near && (builtState || IsWorking(farm)) && links.TryAdd(farm.order, workshop.order)) free--;
            }
        }
        return links;
    }

    public override ISimMechanic CloneForForecast()
    {
        B4EconBase copy = (B4EconBase)base.CloneForForecast();
        copy.Farms = Farms.ConvertAll(farm => farm with { });
        copy.Workshops = Workshops.ConvertAll(workshop => workshop with { });
        return copy;
    }

    /// <summary>False when there is no farm. The price of the next one stays.</summary>
    public bool DevBurnOldestFarm(QVSim sim)
    {
        if (Farms.Count == 0) return false;
        sim.UnregisterRoadsideTarget(Farms[0].order);
        Farms.RemoveAt(0);
        return true;
    }

    void Repair(QVSim sim, RoadsideBuilding building)
    {
        building.hp = 1;
        sim.SetRoadsideFlags(building.order, bitable: true, shootable: true);
    }

    static int IndexAt<T>(List<T> buildings, int x, int y) where T : RoadsideBuilding
    {
        for (int i = 0; i < buildings.Count; i++)
            if (buildings[i].cellX == x && buildings[i].cellY == y)
                return i;
        return -1;
    }

    static T? ById<T>(List<T> buildings, int order) where T : RoadsideBuilding
    {
        foreach (T building in buildings)
            if (building.order == order)
                return building;
        return null;
    }

    static int CountAt<T>(List<T> buildings, int seg) where T : RoadsideBuilding
    {
        int count = 0;
        foreach (T building in buildings)
            if (building.seg == seg)
                count++;
        return count;
    }
}
