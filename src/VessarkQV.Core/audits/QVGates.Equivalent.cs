/*
 * Looks for a number on the enemy definition that can measure a wave: multiplied by the count of
 * each enemy and summed, it must tell waves apart. FindGenuineEquivalentFields searches by
 * reflection, and JudgeWaveEquivalent hands it the fields already spoken for and turns the outcome
 * into a verdict. A new public int or double field on QVEnemyDef therefore takes part by itself,
 * and can make the gate pass, unless its name is added to spokenFor.
 */
using System.Reflection;

namespace VessarkQV.Core;

/// <summary>G2: one number tells how hard a wave is.</summary>
public static partial class QVGates
{
    /// <summary>Fields that already have another purpose in the battle.</summary>
    static readonly string[] spokenFor =
    [
        "hp", "speed", "bounty", "livesCost", "armor", "slowFactor", "raidCost",
        "biteDamage", "biteStop", "rangedDps", "rangedRange", "rangedPeriod",
    ];

    /// <summary>
    /// Public instance fields only; a value turned into a property would drop out of the search and
    /// of the evidence.
    /// </summary>
    static readonly FieldInfo[] enemyFields = typeof(QVEnemyDef).GetFields(BindingFlags.Public | BindingFlags.Instance);

    static QVGateResult JudgeWaveEquivalent(QVConfigData cfg)
    {
        QVGateResult gate = new("G2",
            "Does each wave have a 'total equivalent' number? Can adjacent levels' equivalent curves be compared?");
        // This list is for the evidence and goes by name alone. The three extra names are left out
        // only here; the search below is not given them and goes by type instead.
        IEnumerable<string> left = enemyFields.Select(field => field.Name).Except([.. spokenFor, "id", "scaleHp", "attackBehavior"]);
        gate.Numbers.Add($"QVEnemyDef numeric fields=[{string.Join(',', left)}]");
        gate.Numbers.Add($"excluded (already-established purpose elsewhere in the sim)=[{string.Join(',', spokenFor)}]");

        List<(string Name, double[] PerWave)> found = FindGenuineEquivalentFields(cfg, spokenFor);
        if (found.Count == 0)
            return gate.Fail("No field on QVEnemyDef, after excluding the ones already spoken for by an established purpose elsewhere in " +
                "the sim, produces a genuine per-wave total: either no non-excluded numeric field exists at all (true today — every " +
                "numeric field is already claimed), or a candidate would be unset/zero/negative for at least one enemy a wave actually " +
                "uses, or its per-wave sums would never differ (a flat series carries no difficulty signal) — there is no way to say " +
                "which of two adjacent waves is harder, or whether difficulty ramps smoothly or spikes, without reading the entries " +
                "arrays by hand.");

        (string name, double[] totals) = found[0];
        gate.Numbers.Add($"computed per-wave total via '{name}'={List(totals, "F1")}");
        // The verdict rests on the first field found; further ones are only named in the reason.
        string others = found.Count < 2 ? "" : $" ({found.Count} fields qualify: {string.Join(',', found.Select(field => field.Name))})";
        return gate.Pass($"Field '{name}' is populated (positive) for every enemy any wave uses, and Σcount×value genuinely produces " +
            "DIFFERENT totals across waves — a real, comparable per-wave equivalent exists." + others);
    }

    /// <summary>Numbers that every enemy of every wave has, and whose sums tell waves apart; with the sum of each wave.</summary>
    public static List<(string Name, double[] PerWave)> FindGenuineEquivalentFields(
        QVConfigData? cfg, IEnumerable<string>? excludeFieldNames)
    {
        List<(string, double[])> found = [];
        // A null config, no enemies or null waves give an empty list, which the gate reports as a
        // failure, not an exception.
        if (cfg is not { enemies.Length: > 0, waves: not null }) return found;
        // Null excludes nothing.
        HashSet<string> excluded = [.. excludeFieldNames ?? []];
        foreach (FieldInfo field in enemyFields)
        {
            // The type must be exactly double or int; a float or a nullable number is passed over.
            if (excluded.Contains(field.Name) || (field.FieldType != typeof(double) && field.FieldType != typeof(int))) continue;
            double ValueOf(QVEnemyDef enemy) => Convert.ToDouble(field.GetValue(enemy));
            IEnumerable<(QVEnemyDef Enemy, int Count)> all = cfg.waves.SelectMany(wave => EnemiesOf(cfg, wave));
            // Only enemies that occur in a wave are asked, so an unused one may have 0. NaN fails
            // the pattern as well. With no enemies at all this test passes, but then every sum is
            // 0 and the field is dropped below.
            if (!all.All(e => ValueOf(e.Enemy) is > 0 and < double.PositiveInfinity)) continue;
            // A wave of 10 enemies worth 2 and 3 worth 5 has a total of 35.
            double[] totals = [.. cfg.waves.Select(wave => EnemiesOf(cfg, wave).Sum(e => ValueOf(e.Enemy) * e.Count))];
            // One difference is enough: 20, 20, 35 qualifies, while 20, 20, 20 does not. A
            // campaign level with a single wave can never qualify.
            if (totals.Distinct().Count() > 1) found.Add((field.Name, totals));
        }
        return found;
    }
}
