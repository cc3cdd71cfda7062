namespace VessarkQV.Core;

/// <summary>How each kind of player sets about a level.</summary>
public static partial class QVCampaignGuarantee
{
    const string House = "house", Arrow = "arrow";

    /// <summary>Towers of those who do not plan.</summary>
    const int CasualTowers = 8;

    /// <summary>The first weapons go without a perk until so many stand.</summary>
    const int LatePerks = 2, WeaponsBeforeLatePerks = 6;

    /// <param name="cfg">The battle's numbers, with the player's perks.</param>
    public static List<QVPlanStep> Plan(QVConfigData cfg, Contract c, Grade grade)
    {
        bool reference = grade == Grade.Reference, perksAtOnce = reference && !c.deferPerks;
        QVSim board = new(cfg);
        List<QVPlanStep> plan = QVAutoPilot.DerivedPlan(cfg.gridCols, cfg.gridRows, board.CanBuildAt, board.IsWalkSurface,
            towerCount: reference ? TowerBudget(cfg, c) : CasualTowers,
            upgrades: UpgradeBudget(cfg, c),
            worstCells: grade == Grade.Careless,
            houses: reference ? c.houses : 0,
            houseFootprint: QVMath.FootprintOf(cfg.towers[QVValidate.FindTower(cfg, House)]),
            cycle: reference ? WeaponCycle(cfg, c) : [Arrow],
            perkFor: reference && c.deferPerks ? tower => PerkFor(c, tower) : null,
            minSeparation: reference && (c.deferPerks || c.flatBudget == 0) ? 1 : 2);
        return perksAtOnce ? WithPerks(plan, c) : plan;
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

    /// <summary>Nobody upgrades: the campaign must be won without.</summary>
    public static int UpgradeBudget(QVConfigData cfg, Contract c) => 0;

    /// <summary>Arrows first, then all that is carried and hurts by itself, the cheapest first.</summary>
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
