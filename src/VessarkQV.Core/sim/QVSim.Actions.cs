namespace VessarkQV.Core;

/// <summary>
/// What players do with towers: before a wave and during it, not after the battle. False: refused, and nothing has changed.
/// Towers go by their place in <see cref="Towers"/>.
/// </summary>
public sealed partial class QVSim
{
    public bool IsOver => Phase is QVPhase.Victory or QVPhase.Defeat;

    public bool Build(int towerDefIndex, int x, int y)
    {
        if (BuildRefusal(towerDefIndex, x, y) != QVBuildBlock.None) return false;
        int cost = Cfg.towers[towerDefIndex].cost, price = PriceOf(PurchaseKind.Tower, cost);
        QVTower tower = NewTower(towerDefIndex, x, y);
        Towers.Add(tower);
        Pay(tower, PurchaseKind.Tower, cost, price);
        Tell(tower, "build", -price);
        return true;
    }

    public bool Upgrade(int towerIndex)
    {
        if (IsOver || !IsAllowed(SimAction.Upgrade) || TowerOrNull(towerIndex) is not { } tower) return false;
        QVTowerDef def = DefOf(tower);
        if (tower.level >= QVMath.MaxLevelOf(def)) return false;
        int cost = QVMath.UpgradeCost(Cfg, def, tower.level + 1), price = PriceOf(PurchaseKind.Upgrade, cost);
        if (Gold < price) return false;
        tower.level++;
        Pay(tower, PurchaseKind.Upgrade, cost, price);
        Tell(tower, "upgrade", -price);
        return true;
    }

    /// <summary>
    /// Empty for a tower that has a perk already: it cannot be replaced. Do not write into the array: it belongs to the numbers.
    /// </summary>
    public QVTowerPerkDef[] PerkChoices(int towerIndex) =>
        TowerOrNull(towerIndex) is { perk: null } tower ? DefOf(tower).perks ?? [] : [];

    public bool SetPerk(int towerIndex, string? perkId)
    {
        if (IsOver || !IsAllowed(SimAction.Upgrade)) return false;
        QVTowerPerkDef? perk = Array.Find(PerkChoices(towerIndex), choice => choice.id == perkId);
        if (perk == null) return false;
        int price = PriceOf(PurchaseKind.Upgrade, perk.goldCost);
        if (Gold < price) return false;
        QVTower tower = Towers[towerIndex];
        tower.perk = perk;
        Pay(tower, PurchaseKind.Upgrade, perk.goldCost, price);
        Tell(tower, "perk", -price, perk.id);
        return true;
    }

    public int SellValue(int towerIndex) => QVMath.SellRefund(Cfg, Towers[towerIndex].invested);

    public bool Sell(int towerIndex)
    {
        if (IsOver || !IsAllowed(SimAction.Sell) || TowerOrNull(towerIndex) is not { } tower) return false;
        int refund = SellValue(towerIndex);
        Gold = QVMath.AddClamped(Gold, refund);
        Towers.RemoveAt(towerIndex);
        Tell(tower, "sell", refund);
        return true;
    }

    /// <summary>Comes after the change, so that the mechanics find the board as it is now.</summary>
    void Pay(QVTower tower, PurchaseKind kind, int nominal, int price)
    {
        Gold -= price;
        tower.invested = QVMath.AddClamped(tower.invested, price);
        for (int i = 0; i < mechanics.Count; i++) mechanics[i].OnPurchaseCommitted(kind, nominal, price, this);
    }

    void Tell(QVTower tower, string act, int goldDelta, string? perkId = null) => PlayerAction?.Invoke(this, new()
    {
        act = act,
        x = tower.cellX,
        y = tower.cellY,
        towerId = DefOf(tower).id,
        level = tower.level,
        perkId = perkId,
        goldDelta = goldDelta,
    });
}
