/*
 * Keeps the upgrade and sell buttons in step with one placed tower. Follow compares the current
 * prices with the last ones written and touches a button's text only on a change, but it works out
 * the enabled state on every call, since gold and permissions can move while the price stays.
 * Forget clears both memories so that the next Follow writes the texts again. Describe is separate
 * from that state and builds its text from the simulation alone.
 */
using Parvel.Runtime;

namespace VessarkQV.Game;

/// <summary>The next level of the selected tower, and what it brings when it is sold.</summary>
sealed class AlterTowerRow
{
    readonly AlterTree tree;

    /// <summary>Prices; -1: there is no further level.</summary>
    readonly Written<int> upgrade = new(), sale = new();

    public AlterTowerRow(AlterTree tree)
    {
        this.tree = tree;
        ConstraintLayoutEngine.ApplyWeightedFlow(tree.TowerRow, [tree.UpgradeButton, tree.SellButton], [1.35f, 1],
            new ConstraintFlowSpec { gap = 14, minItemWidth = 220, minItemHeight = 180 });
        foreach (Button button in (ReadOnlySpan<Button>)[tree.UpgradeButton, tree.SellButton])
            FittedLabel.Keep(button, new(18, 26, Lines: true, Inset: 12));
    }

    /// <summary>Up to three lines.</summary>
    public static string Describe(QVSim sim, int tower)
    {
        TowerNumbers numbers = TowerNumbers.Of(sim, tower);
        string name = QVLoc.TOr($"tower.name.{numbers.Def.id}", numbers.Def.id), trait = QVLoc.TowerTrait(numbers.Def);
        string lines = $"{name} · {QVLoc.F("ui.level", sim.Towers[tower].level)}\n"
            + $"{numbers.DamageText} · {numbers.RangeText} · {numbers.RateText}";
        return trait == "" ? lines : $"{lines}\n{trait}";
    }

    /// <summary>The language has changed.</summary>
    public void Forget()
    {
        upgrade.Forget();
        sale.Forget();
    }

    public void Follow(QVSim sim, int tower)
    {
        if (tower < 0) return;
        QVTower standing = sim.Towers[tower];
        QVTowerDef def = sim.Cfg.towers[standing.defIndex];
        bool grows = standing.level < QVMath.MaxLevelOf(def);
        // With a maximum level of 3, a tower at level 2 asks the price of level 3. At level 3 the
        // price becomes -1, and that change is what swaps the fee for the maximum-level text.
        int price = grows ? sim.PriceOf(PurchaseKind.Upgrade, QVMath.UpgradeCost(sim.Cfg, def, standing.level + 1)) : -1;
        if (upgrade.Changes(price)) tree.UpgradeButton.Text = grows ? QVLoc.F("ui.upgradeFee", price) : QVLoc.T("ui.maxLevel");
        if (sale.Changes(sim.SellValue(tower))) tree.SellButton.Text = QVLoc.F("ui.sell", sim.SellValue(tower));
        tree.UpgradeButton.Enabled = grows && sim.Gold >= price && sim.IsAllowed(SimAction.Upgrade);
        tree.UpgradeButton.SetClass("is-disabled", !tree.UpgradeButton.Enabled);
    }
}
