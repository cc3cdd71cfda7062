namespace VessarkQV.Core;

/// <summary>The order in which automatic players of the farm economies buy defence. The cells are those of the built-in board.</summary>
public static class DefenceQueue
{
    /// <summary>A stop that lets the whole queue through and goes on with upgrades after it.</summary>
    public const int NoStop = int.MaxValue;

    /// <summary>Most purchases before one wave.</summary>
    public const int MostAtOnce = 64;

    /// <summary>At level 1 a tower is built, above it is upgraded.</summary>
    public static IReadOnlyList<(string Tower, int X, int Y, int Level)> Orders { get; } =
    [
        ("arrow", 2, 3, 1),
        ("arrow", 2, 10, 1),
        ("arrow", 2, 4, 1),
        ("ice", 6, 7, 1),
        ("cannon", 7, 7, 1),
        ("arrow", 2, 3, 2),
        ("ballista", 4, 7, 1),
        ("cannon", 7, 6, 1),
        ("cannon", 7, 7, 2),
        ("arrow", 2, 10, 2),
        ("arrow", 2, 3, 3),
        ("ballista", 4, 6, 1),
        ("ice", 6, 7, 2),
        ("cannon", 7, 6, 2),
        ("ballista", 4, 7, 2),
    ];

    /// <summary>The first order that is not carried out yet; null when all up to the stop are.</summary>
    public static DefenceOrder? Next(QVSim sim, int stop)
    {
        for (int i = 0; i < Orders.Count && i < stop; i++)
        {
            (string id, int x, int y, int level) = Orders[i];
            int tower = sim.TowerIndexAt(x, y);
            if (level == 1 && tower < 0) return new(FindTower(sim.Cfg, id), x, y, Upgrade: false);
            if (level > 1 && tower >= 0 && sim.Towers[tower].level < level) return new(tower, x, y, Upgrade: true);
        }
        return stop == NoStop ? CheapestUpgrade(sim) : null;
    }

    /// <summary>False when nothing is left to buy or the battle refuses it, for want of gold as a rule.</summary>
    public static bool BuyNext(QVSim sim, int stop) => Next(sim, stop) switch
    {
        { Upgrade: true } order => sim.Upgrade(order.Index),
        { } order => sim.Build(order.Index, order.X, order.Y),
        null => false,
    };

    static DefenceOrder? CheapestUpgrade(QVSim sim)
    {
        int cheapest = -1, lowest = 0;
        for (int i = 0; i < sim.Towers.Count; i++)
        {
            QVTower tower = sim.Towers[i];
            if (tower.level > 2) continue;
            int price = QVMath.UpgradeCost(sim.Cfg, sim.Cfg.towers[tower.defIndex], tower.level + 1);
            if (cheapest < 0 || price < lowest)
            {
                cheapest = i;
                lowest = price;
            }
        }
        return cheapest < 0 ? null : new(cheapest, sim.Towers[cheapest].cellX, sim.Towers[cheapest].cellY, Upgrade: true);
    }

    static int FindTower(QVConfigData cfg, string id)
    {
        int index = QVValidate.FindTower(cfg, id);
        return index >= 0 ? index : throw new InvalidOperationException("unknown tower id " + id);
    }
}

/// <param name="Index">The kind of tower to build, or the tower to upgrade.</param>
public readonly record struct DefenceOrder(int Index, int X, int Y, bool Upgrade);
