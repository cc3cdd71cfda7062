namespace VessarkQV.Core;

/// <summary>What the lessons ask of the battle.</summary>
public sealed partial class QVTutorial
{
    /// <summary>What a step wants bought: a tower from a slot of the tray, or, with slot -1, something for a tower that stands.</summary>
    readonly record struct Ware(int DefIndex, int Slot, int Built, int Price)
    {
        /// <summary>False also when the tray does not offer it.</summary>
        public bool IsShortOf(int wanted) => Slot >= 0 && Built < wanted;
    }

    static Ware Find(QVSim sim, ReadOnlySpan<int> tray, string towerId)
    {
        int defIndex = QVValidate.FindTower(sim.Cfg, towerId), built = 0;
        if (defIndex < 0) return new(-1, -1, 0, 0);
        foreach (QVTower tower in sim.Towers)
            if (tower.defIndex == defIndex) built++;
        return new(defIndex, tray.IndexOf(defIndex), built, sim.PriceOf(PurchaseKind.Tower, sim.Cfg.towers[defIndex].cost));
    }

    static Ware? LevyFor(QVSim sim, QVTower house)
    {
        foreach (QVTowerPerkDef perk in sim.Cfg.towers[house.defIndex].perks ?? [])
            if (perk.id == LevyPerkId) return new(house.defIndex, -1, 0, sim.PriceOf(PurchaseKind.Upgrade, perk.goldCost));
        return null;
    }

    /// <summary>The cell, if the tray's tower can be built there.</summary>
    static (int X, int Y)? Free(QVSim sim, Ware tower, int x, int y) =>
        tower.Slot >= 0 && sim.CanBuildAt(x, y, tower.DefIndex) ? (x, y) : null;

    static QVTower? RightmostHouse(QVSim sim)
    {
        QVTower? found = null;
        foreach (QVTower tower in sim.Towers)
            if (sim.Cfg.towers[tower.defIndex].id == HouseId && tower.cellX > (found?.cellX ?? -1)) found = tower;
        return found;
    }

    /// <summary>The brazier in the lowest row, the rightmost of several; off the board when there is none.</summary>
    static (int X, int Y) LowestBrazier(QVSim sim)
    {
        (int X, int Y) found = (-1, -1);
        foreach (QVTower tower in sim.Towers)
            if (sim.Cfg.towers[tower.defIndex].id == BrazierId && (tower.cellY, tower.cellX).CompareTo((found.Y, found.X)) > 0)
                found = (tower.cellX, tower.cellY);
        return found;
    }

    static bool BeaconLightsRoad(QVSim sim) => LitRoadWithin(sim, 0, 0, double.PositiveInfinity);

    /// <summary>For tests of a board: whether the arrow towers that the night lesson asks for reach the road that it lights.</summary>
    public static int ArrowsCoveringLitRoad(QVSim? sim)
    {
        int count = 0;
        for (int i = 0; i < sim?.Towers.Count; i++)
        {
            QVTower tower = sim.Towers[i];
            double range = sim.TowerRange(i);
            if (sim.Cfg.towers[tower.defIndex].id == ArrowId && range > 0 && LitRoadWithin(sim, tower.cellX, tower.cellY, range)) count++;
        }
        return count;
    }

    public static bool ArrowCoversLitRoad(QVSim? sim) => ArrowsCoveringLitRoad(sim) > 0;

    static bool LitRoadWithin(QVSim sim, int fromX, int fromY, double range)
    {
        for (int y = 0; y < sim.Cfg.gridRows; y++)
            for (int x = 0; x < sim.Cfg.gridCols; x++)
            {
                double dx = x - fromX, dy = y - fromY;
                if (sim.IsPathCell(x, y) && dx * dx + dy * dy <= range * range && sim.LitByBeacon(x + 0.5, y + 0.5)) return true;
            }
        return false;
    }
}
