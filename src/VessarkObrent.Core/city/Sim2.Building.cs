namespace VessarkObrent.Core;

// What the player builds, improves and sells.
partial class Sim2
{
    /// <summary>The price of what cannot be bought: no treasury ever holds so much.</summary>
    const int Priceless = int.MaxValue;

    /// <summary>-1: the kind is no tower, or the numbers lack it. Then it cannot be built, and one that stands does not shoot.</summary>
    public int TowerDefIndex(BKind kind) => kind switch
    {
        BKind.Arrow => Cfg.FindTower("arrow"),
        BKind.Cannon => Cfg.FindTower("cannon"),
        BKind.Ice => Cfg.FindTower("ice"),
        BKind.Ballista => Cfg.FindTower("ballista"),
        _ => -1,
    };

    ObrentTowerDef? TowerDef(BKind kind) => TowerDefIndex(kind) is >= 0 and var index ? Cfg.towers[index] : null;

    /// <summary>False: the numbers lack this tower, so no city will ever have one.</summary>
    public bool Knows(BKind kind) => BuildCost(kind) != Priceless;

    public bool CanBuildKind(BKind kind) => kind switch
    {
        BKind.Wall or BKind.Farm or BKind.Warehouse => true,
        BKind.Goldmine or BKind.Temple => Era > 1,
        _ => TowerDef(kind) is { } tower && SenateLevel >= tower.minSenateLevel,
    };

    public bool CanPlaceAt(int x, int y) => InBounds(x, y) && OccupantAny(x, y) == null && !EnemyOccupies(x, y);

    /// <summary>Without the surcharge of a wave.</summary>
    public int BuildCost(BKind kind) => kind switch
    {
        BKind.Wall => Cfg.wallPrice,
        BKind.Farm => Cfg.farmPrice,
        BKind.Goldmine => Cfg.goldminePrice,
        BKind.Temple => Cfg.templePrice,
        BKind.Warehouse => Cfg.warehousePrice,
        _ => TowerDef(kind)?.cost ?? Priceless,
    };

    /// <summary>With the surcharge, while a wave runs.</summary>
    public int BuildCostNow(BKind kind) => WaveActive ? Rounded(BuildCost(kind) * Cfg.combatBuildCostFactor) : BuildCost(kind);

    public static double HpOf(ObrentConfigData cfg, BKind kind) => kind switch
    {
        BKind.Wall => cfg.wallHp,
        BKind.Farm => cfg.farmHp,
        BKind.Goldmine => cfg.goldmineHp,
        BKind.Temple => cfg.templeHp,
        BKind.Warehouse => cfg.warehouseHp,
        _ => cfg.towerHp,
    };

    public bool Build(BKind kind, int x, int y)
    {
        if (!CanBuildKind(kind) || !CanPlaceAt(x, y)) return false;
        if (!Pay(BuildCostNow(kind))) return false;
        AddBuilding(Founded($"{kind}_{Buildings.Count}", kind, x, y, HpOf(Cfg, kind), BuildCost(kind)));
        return true;
    }

    public bool CanUpgrade(Building2? building) =>
        building is { Alive: true, level: < ObrentConfigData.MaxTowerLevel } && (building.IsWarehouse || TowerDef(building.kind) != null);

    public int UpgradeCostOf(Building2 building)
    {
        bool first = building.level == 1;
        if (building.IsWarehouse) return Rounded(Cfg.warehousePrice * (first ? Cfg.warehouseUpgradeMult2 : Cfg.warehouseUpgradeMult3));
        if (TowerDef(building.kind) is not { } tower) return Priceless;
        return Rounded(tower.cost * (first ? Cfg.upgradeCostMult2 : Cfg.upgradeCostMult3));
    }

    public bool Upgrade(Building2? building)
    {
        if (!CanUpgrade(building)) return false;
        int cost = UpgradeCostOf(building!);
        if (!Pay(cost)) return false;
        building!.level++;
        building.invested += cost;
        RecomputeSynergy();
        return true;
    }

    public int SenateUpgradeCost() =>
        SenateLevel >= ObrentConfigData.MaxSenateLevel ? Priceless : Cfg.senateUpgradeCosts[SenateLevel - 1];

    public bool UpgradeSenate()
    {
        if (FindSenate() is not { Alive: true } senate || SenateLevel >= ObrentConfigData.MaxSenateLevel) return false;
        int cost = SenateUpgradeCost();
        if (!Pay(cost)) return false;
        SenateLevel++;
        senate.invested += cost;
        TryUnlockEra2();
        return true;
    }

    public bool CanSell(Building2? building) => building is { Alive: true, kind: not BKind.Senate };

    public int SellRefund(Building2? building) => CanSell(building) ? Rounded(Cfg.sellRefundFactor * building!.invested) : 0;

    /// <summary>Returns the gold that found room. It is paid before the building goes, so a warehouse still holds its own price.</summary>
    public int Sell(Building2? building)
    {
        if (!CanSell(building)) return -1;
        int credited = GrantGold(SellRefund(building));
        Buildings.Remove(building!);
        LoseTarget(building!);
        RecomputeSynergy();
        return credited;
    }

    /// <summary>Halves go to the even neighbour: 12.5 costs 12, 13.5 costs 14.</summary>
    static int Rounded(double gold) => (int)Math.Round(gold);
}
