namespace VessarkObrent.Core;

// Gold: what comes in, and how much the city can hold.
partial class Sim2
{
    public int WarehouseCapAt(int level) => Cfg.warehouseCaps[Math.Min(Math.Max(level, 1), Cfg.warehouseCaps.Length) - 1];

    /// <summary>Gold above the cap is not taken away, but no more comes in.</summary>
    public int TotalCap()
    {
        long cap = Cfg.baseCapGold;
        foreach (Building2 building in Buildings)
            if (building.IsWarehouse && building.Alive) cap += WarehouseCapAt(building.level);
        return (int)Math.Min(cap, int.MaxValue);
    }

    /// <summary>Returns how much of it found room below the cap.</summary>
    public int GrantGold(int amount)
    {
        if (amount <= 0) return 0;
        int credited = Math.Min(amount, Math.Max(0, TotalCap() - Gold));
        Gold += credited;
        int rest = amount - credited;
        if (rest > 0)
        {
            GoldWasted += rest;
            GoldOverflow?.Invoke(rest);
        }

        return credited;
    }

    bool Pay(int cost)
    {
        if (Gold < cost) return false;
        Gold -= cost;
        return true;
    }

    /// <summary>What the city earns without farms and mines.</summary>
    public double EngineBaseRatePerSec() => Cfg.cityRatePerSec * (SenateDown ? Cfg.senateDownRateFactor : 1);

    /// <summary>Gold per second. A damaged building yields less.</summary>
    public double EngineRatePerSec()
    {
        double rate = EngineBaseRatePerSec();
        foreach (Building2 building in Buildings) rate += YieldPerSec(building);
        return rate;
    }

    /// <summary>Gold per second of a farm or a mine; 0 for everything else, and for ruins.</summary>
    public double YieldPerSec(Building2 building)
    {
        if (!building.Alive) return 0;
        return building.kind switch
        {
            BKind.Farm => building.hp / building.maxHp * Cfg.farmRatePerSec,
            BKind.Goldmine => building.hp / building.maxHp * Cfg.goldmineRatePerSec,
            _ => 0,
        };
    }

    void EngineTick(double dt)
    {
        if (dt <= 0) return;
        goldCarry += EngineRatePerSec() * dt;
        if (goldCarry < 1) return;
        int whole = (int)goldCarry;
        goldCarry -= whole;
        int credited = GrantGold(whole);
        if (credited > 0) EconomyIncome?.Invoke(credited);
    }

    /// <summary>What the city earned during the player's absence. Nothing is paid yet: see <see cref="GrantGold"/>.</summary>
    public int HarvestIncome(double seconds) => Harvest(seconds, EngineRatePerSec());

    /// <summary>The city's own part of <see cref="HarvestIncome"/>.</summary>
    public int HarvestBaseIncome(double seconds) => Harvest(seconds, EngineBaseRatePerSec());

    int Harvest(double seconds, double rate) => Rounded(Math.Min(Math.Max(seconds, 0), Cfg.offlineCapSeconds) * rate);

    /// <summary>What a tap on a farm earned.</summary>
    public int ClickFarm(Building2? building) => building is { kind: BKind.Farm, Alive: true } ? GrantGold(Cfg.clickGoldPerTap) : 0;

    /// <summary>The gold, and what all buildings are worth as they stand.</summary>
    public int NetWorth()
    {
        double worth = Gold;
        foreach (Building2 building in Buildings)
            worth += building.Alive ? building.hp / building.maxHp * building.invested : building.rebuildPaid;
        return Rounded(worth);
    }
}
