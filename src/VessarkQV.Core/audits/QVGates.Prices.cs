/*
 * Lines up the towers of three attack kinds by range and checks that cost never falls as range
 * grows, and that each tower in the shortest cluster offers something besides damage. Clusters are
 * cut where the gap between neighbouring ranges is unusually wide. Both checks depend on the
 * ascending order made at the start of the gate. Their problems are collected first, so one
 * failure can report both.
 */
namespace VessarkQV.Core;

/// <summary>G3: what reaches far is dear, and what does not can do something else.</summary>
public static partial class QVGates
{
    /// <summary>
    /// Multiplies the mean gap between neighbouring ranges. Keep it in step with the 1.5 written
    /// out in the rangeClusters text.
    /// </summary>
    const double RangeGapFactor = 1.5;

    static QVGateResult JudgeRangePrices(QVConfigData cfg)
    {
        QVGateResult gate = new("G3", "Is tower pricing tiered by range? Is there any short-range tower with no non-damage ability?");
        QVTowerDef[] towers = [.. cfg.towers.Where(ShootsAtRange).OrderBy(tower => tower.range)];
        List<List<QVTowerDef>> clusters = ClusterByRangeGap(towers, RangeGapFactor);
        // Without towers there are no clusters; both checks then find nothing and the gate passes.
        List<QVTowerDef> shortest = clusters.Count > 0 ? clusters[0] : [];

        gate.Numbers.Add("towersByRange=" + string.Join(" < ", towers.Select(Describe)));
        string ranges = string.Join(" | ", clusters.Select(cluster => "{" + Ids(cluster) + "}"));
        gate.Numbers.Add($"rangeClusters(gap-based, gapFactor=1.5)=[{ranges}]");
        string abilities = string.Join(',', shortest.Select(tower => tower.id + ":" + AbilityOf(tower)));
        gate.Numbers.Add($"shortestCluster=[{Ids(shortest)}], nonDamageAbility=[{abilities}]");

        List<string> problems = [];
        if (FirstRangeCostInversion(towers) is { } inversion)
            problems.Add($"pricing is not range-tiered: {inversion} — cost tracks damage/AOE/control, not range (the " +
                "'overpowered' stat, which pricing should track)");
        // Relies on the exact word "none" that AbilityOf returns, so the two must change together.
        List<QVTowerDef> plain = shortest.FindAll(tower => AbilityOf(tower) == "none");
        if (plain.Count > 0)
            problems.Add($"the shortest range-gap cluster includes tower(s) with no non-damage ability: {Ids(plain)} — " +
                "such towers go unused");
        return problems.Count > 0
            ? gate.Fail(string.Join("; ", problems) + ".")
            : gate.Pass("Pricing is non-decreasing with range, and every tower in the shortest range-gap cluster carries a non-damage " +
                "ability (AOE, slow, or special targeting).");
    }

    /// <summary>
    /// Towers of other attack kinds take no part in either check, whatever they cost.
    /// </summary>
    static bool ShootsAtRange(QVTowerDef tower) =>
        QVMath.AttackKindOf(tower) is QVAttackKind.Ballistic or QVAttackKind.Piercing or QVAttackKind.Incendiary;

    static string AbilityOf(QVTowerDef tower)
    {
        // The first match wins, so a tower that has both an area and a slow is listed as "aoe". A
        // slow list that is null or holds no value above zero does not count.
        if (tower.aoeRadius > 0) return "aoe";
        if (tower.slowPct?.Any(share => share > 0) == true) return "slow";
        return tower.targetHighestHp ? "targetHighestHp" : "none";
    }

    static string Ids(IEnumerable<QVTowerDef> towers) => string.Join(',', towers.Select(tower => tower.id));
    static string Describe(QVTowerDef tower) => Text($"{tower.id}(range={tower.range},cost={tower.cost})");

    static string? FirstRangeCostInversion(QVTowerDef[] byRange)
    {
        // Comparing neighbours is enough: if no step falls, no later tower is cheaper than an
        // earlier one. Equal costs are allowed.
        for (int i = 1; i < byRange.Length; i++)
            if (byRange[i].cost < byRange[i - 1].cost)
                return $"{Describe(byRange[i - 1])} -> {Describe(byRange[i])}: shorter range costs more";
        return null;
    }

    /// <summary>Towers whose ranges lie close together. A step well above the mean one begins a new cluster.</summary>
    public static List<List<QVTowerDef>> ClusterByRangeGap(IReadOnlyList<QVTowerDef> sortedByRange, double gapFactor)
    {
        List<List<QVTowerDef>> clusters = [];
        // Ranges 2, 3, 4, 8 have a mean gap of 6 / 3 = 2. With a factor of 1.5 a gap must exceed
        // 3, so only the step from 4 to 8 cuts, giving {2, 3, 4} and {8}. A single tower, or
        // towers of equal range, have a mean of 0 and stay together.
        double meanGap = sortedByRange.Count < 2 ? 0 : (sortedByRange[^1].range - sortedByRange[0].range) / (sortedByRange.Count - 1);
        for (int i = 0; i < sortedByRange.Count; i++)
        {
            // The first tower must open a cluster, or clusters[^1] would have nothing to point at.
            if (i == 0 || (meanGap > 0 && sortedByRange[i].range - sortedByRange[i - 1].range > meanGap * gapFactor)) clusters.Add([]);
            clusters[^1].Add(sortedByRange[i]);
        }
        return clusters;
    }
}
