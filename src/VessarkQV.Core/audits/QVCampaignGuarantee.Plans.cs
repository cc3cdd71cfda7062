namespace VessarkQV.Core;

/// <summary>The building plan of each kind of player.</summary>
public static partial class QVCampaignGuarantee
{
    const string House = "house", Arrow = "arrow";

    /// <summary>Towers that the sloppy and the careless player build.</summary>
    const int CasualTowers = 8;

    /// <summary>The thrifty player: arrow towers before the houses, houses, and arrow towers in all.</summary>
    const int ThriftyOpening = 2, ThriftyHouses = 6, ThriftyTowers = 10;

    /// <summary>How many weapons get their perks late, and how many must stand before they do.</summary>
    const int LatePerks = 2, WeaponsBeforeLatePerks = 6;

    /// <param name="cfg">The battle's numbers, with the player's perks.</param>
    public static List<QVPlanStep> Plan(QVConfigData cfg, Contract c, Grade grade)
    {
        QVSim board = new(cfg);
        int footprint = QVMath.FootprintOf(cfg.towers[QVValidate.FindTower(cfg, House)]);
        if (grade == Grade.Thrifty) return ThriftyPlan(cfg, c, board, footprint);
        if (grade != Grade.Reference)
            return QVAutoPilot.DerivedPlan(cfg.gridCols, cfg.gridRows, board.CanBuildAt, board.IsWalkSurface, CasualTowers, upgrades: 0,
                worstCells: grade == Grade.Careless, houses: 0, footprint, cycle: [Arrow], perkFor: null, minSeparation: 2);

        List<QVPlanStep> plan = QVAutoPilot.DerivedPlan(cfg.gridCols, cfg.gridRows, board.CanBuildAt, board.IsWalkSurface,
            TowerBudget(cfg, c), UpgradeBudget(cfg, c), worstCells: false, c.houses, footprint, WeaponCycle(cfg, c),
            c.deferPerks ? tower => PerkFor(c, tower) : null, minSeparation: c.deferPerks || c.flatBudget == 0 ? 1 : 2);
        return c.deferPerks ? plan : WithPerks(plan, c);
    }

    /// <summary>
    /// Two arrow towers, then all the houses, then one arrow tower after the other up to its last level and with its perk. The only insight
    /// that this plan needs is that houses pay.
    /// </summary>
    static List<QVPlanStep> ThriftyPlan(QVConfigData cfg, Contract c, QVSim board, int footprint)
    {
        int cols = cfg.gridCols, rows = cfg.gridRows;
        List<(int X, int Y)> cells = QVAutoPilot.PickCells(cols, rows, board.CanBuildAt, board.IsWalkSurface, ThriftyTowers,
            worstCells: false, minSeparation: 1);
        List<(int X, int Y)> houses = QVAutoPilot.PickHouseCells(cols, rows, board.CanBuildAt, board.IsWalkSurface, ThriftyHouses, cells,
            footprint);

        List<QVPlanStep> plan = [];
        for (int i = 0; i < cells.Count; i++)
        {
            (int x, int y) = cells[i];
            if (i >= ThriftyOpening) plan.Add(QVPlanStep.Build(Arrow, x, y));
            plan.AddRange([QVPlanStep.Upgrade(x, y), QVPlanStep.Upgrade(x, y)]);
            if (PerkFor(c, Arrow) is { } perk) plan.Add(QVPlanStep.Perk(x, y, perk));
        }
        return
        [
            .. cells.Take(ThriftyOpening).Select(cell => QVPlanStep.Build(Arrow, cell.X, cell.Y)),
            .. houses.Select(house => QVPlanStep.Build(House, house.X, house.Y)),
            .. plan,
        ];
    }

    /// <summary>Each weapon gets its perk as soon as it stands, but the first ones later. Houses get none.</summary>
    static List<QVPlanStep> WithPerks(List<QVPlanStep> builds, Contract c)
    {
        List<QVPlanStep> plan = [], weapons = [];
        foreach (QVPlanStep build in builds)
        {
            plan.Add(build);
            if (build.towerId == House) continue;
            weapons.Add(build);
            if (weapons.Count > LatePerks) FitPerk(build);
            if (weapons.Count == WeaponsBeforeLatePerks) weapons[..LatePerks].ForEach(FitPerk);
        }
        return plan;

        void FitPerk(QVPlanStep weapon)
        {
            if (PerkFor(c, weapon.towerId!) is { } perk) plan.Add(QVPlanStep.Perk(weapon.x, weapon.y, perk));
        }
    }

    /// <summary>Weapons that the reference player builds.</summary>
    public static int TowerBudget(QVConfigData cfg, Contract c) => c.flatBudget > 0 ? c.flatBudget : cfg.waves.Length + 14;

    /// <summary>The reference player upgrades nothing.</summary>
    public static int UpgradeBudget(QVConfigData cfg, Contract c) => 0;

    /// <summary>The arrow tower, then all other weapons that are carried, the cheapest first.</summary>
    public static List<string> WeaponCycle(QVConfigData cfg, Contract c) =>
    [
        Arrow,
        .. cfg.towers.Where(tower => tower.id != Arrow && c.carry.Contains(tower.id) && IsWeapon(tower))
            .OrderBy(tower => tower.cost).ThenBy(tower => tower.id, StringComparer.Ordinal).Select(tower => tower.id),
    ];

    static bool IsWeapon(QVTowerDef tower) => tower.damage > 0 && QVMath.PlacementOf(tower) != QVPlacement.Road
        && QVMath.AttackKindOf(tower) is not (QVAttackKind.Yield or QVAttackKind.Mire or QVAttackKind.Beacon);

    public static string? PerkFor(Contract c, string towerId) => c.perks.FirstOrDefault(pair => pair.Tower == towerId).Perk;
}
