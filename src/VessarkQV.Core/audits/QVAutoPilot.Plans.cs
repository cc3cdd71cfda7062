namespace VessarkQV.Core;

/// <summary>Plans: a fixed one for the built-in board, and others for any board.</summary>
public sealed partial class QVAutoPilot
{
    /// <summary>A derived plan begins with this many weapons, then this many houses.</summary>
    public const int WeaponsBeforeHouses = 2, HouseOpening = 2;

    /// <summary>Cells along the side of a house, and from one house to the next.</summary>
    public const int DefaultHouseFootprint = 2, HouseSpacing = 2;

    /// <summary>Weapons in the order of building; after the last one the list starts again.</summary>
    public static readonly IReadOnlyList<string> DefaultCycle = ["arrow", "arrow", "cannon", "arrow", "ice", "arrow", "arrow", "cannon"];

    const string House = "house", Arrow = "arrow";

    /// <summary>Most upgrades of one tower in a plan.</summary>
    const int MaxUpgrades = 2;

    public static List<QVPlanStep> ReferencePlan() =>
    [
        QVPlanStep.Build("arrow", 2, 3),
        QVPlanStep.Build("arrow", 2, 10),
        QVPlanStep.Build("arrow", 2, 4),
        QVPlanStep.Build("ice", 6, 7),
        QVPlanStep.Build("cannon", 7, 7),
        QVPlanStep.Upgrade(2, 3),
        QVPlanStep.Build("ballista", 4, 7),
        QVPlanStep.Build("cannon", 7, 6),
        QVPlanStep.Upgrade(7, 7),
        QVPlanStep.Upgrade(2, 3),
        QVPlanStep.Build("ballista", 4, 6),
        QVPlanStep.Upgrade(7, 6),
        QVPlanStep.Upgrade(6, 7),
        QVPlanStep.Upgrade(2, 4),
    ];

    /// <summary>One kind of tower on the best cells.</summary>
    public static List<QVPlanStep> MonoTowerPlan(
        string towerId, int cols, int rows, Func<int, int, bool> isBuildable, Func<int, int, bool> isRoad, int towerCount)
    {
        ArgumentException.ThrowIfNullOrEmpty(towerId);
        return PickCells(cols, rows, isBuildable, isRoad, towerCount, worstCells: false, minSeparation: 2)
            .ConvertAll(cell => QVPlanStep.Build(towerId, cell.X, cell.Y));
    }

    /// <summary>
    /// Two weapons, two houses, then the cycle of weapons with more houses and upgrades in between, the other upgrades, and perks last.
    /// </summary>
    /// <param name="upgrades">How many of the towers are upgraded at the end; 0: none ever.</param>
    /// <param name="perkFor">From the id of a tower to that of its perk, null for none.</param>
    public static List<QVPlanStep> DerivedPlan(int cols, int rows, Func<int, int, bool> isBuildable, Func<int, int, bool> isRoad,
        int towerCount, int upgrades, bool worstCells, int houses, int houseFootprint, IReadOnlyList<string>? cycle,
        Func<string, string?>? perkFor, int minSeparation)
    {
        List<(int X, int Y)> sites =
            houses > 0 ? PickHouseCells(cols, rows, isBuildable, isRoad, houses, taken: null, houseFootprint) : [];
        int side = Math.Max(houseFootprint, 1);
        List<(int X, int Y)> cells = PickCells(cols, rows, (x, y) => isBuildable(x, y) && !Covers(sites, side, x, y), isRoad,
            towerCount, worstCells, minSeparation);
        return Programme(cells, upgrades, sites, cycle is { Count: > 0 } ? cycle : DefaultCycle, perkFor);
    }

    static List<QVPlanStep> Programme(List<(int X, int Y)> cells, int upgrades, List<(int X, int Y)> sites, IReadOnlyList<string> cycle,
        Func<string, string?>? perkFor)
    {
        List<QVPlanStep> plan = [];
        string first = cycle.Contains(Arrow) ? Arrow : cycle[0];
        int[] upgraded = new int[cells.Count];
        int opening = Math.Min(WeaponsBeforeHouses, cells.Count), houses = 0, cursor = 0;

        for (int i = 0; i < opening; i++) BuildWeapon(i);
        for (int i = 0; i < HouseOpening; i++) BuildHouse();
        for (int i = opening; i < cells.Count; i++)
        {
            BuildWeapon(i);
            if (i % 2 == 1) BuildHouse();
            if (upgrades <= 0 || (i + 1) % 3 != 0) continue;
            while (cursor < i && upgraded[cursor] == MaxUpgrades) cursor++;
            if (cursor < i) Upgrade(cursor);
        }
        for (int round = 0; round < MaxUpgrades; round++)
            for (int i = 0; i < Math.Min(upgrades, cells.Count); i++)
                if (upgraded[i] < MaxUpgrades) Upgrade(i);

        for (int i = 0; i < houses; i++) FitPerk(House, sites[i]);
        for (int i = 0; i < cells.Count; i++) FitPerk(WeaponAt(i), cells[i]);
        return plan;

        string WeaponAt(int i) => i < opening ? first : cycle[i % cycle.Count];

        void BuildWeapon(int i) => plan.Add(QVPlanStep.Build(WeaponAt(i), cells[i].X, cells[i].Y));

        void BuildHouse()
        {
            if (houses == sites.Count) return;
            plan.Add(QVPlanStep.Build(House, sites[houses].X, sites[houses].Y));
            houses++;
        }

        void Upgrade(int i)
        {
            plan.Add(QVPlanStep.Upgrade(cells[i].X, cells[i].Y));
            upgraded[i]++;
        }

        void FitPerk(string tower, (int X, int Y) cell)
        {
            if (perkFor?.Invoke(tower) is { } perk) plan.Add(QVPlanStep.Perk(cell.X, cell.Y, perk));
        }
    }
}
