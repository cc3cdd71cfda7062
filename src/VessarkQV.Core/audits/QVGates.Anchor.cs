/*
 * Compares the third level of a tower with its first and sets the result against other games.
 * JudgeAnchor lists our ratios as evidence, but its verdict comes only from the facts it is
 * handed. The other public methods work on text and can supply such facts in two ways.
 * ParseAnchorRows reads declared lines into rows, which EvaluateAnchorRatios merges into one range
 * each for cost and damage. For a loose page, LooksLikeTowerStatTable tells whether it holds a
 * table at all, and TryMatchAnchorRatios looks for two numbers in it with a ratio like ours. No
 * state is kept between calls.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace VessarkQV.Core;

/// <summary>G6: towers get dearer and stronger by as much as in other games; and how to read what those do.</summary>
public static partial class QVGates
{
    static QVGateResult JudgeAnchor(QVConfigData cfg, QVGateFacts facts)
    {
        QVGateResult gate = new("G6",
            "Has the magnitude been checked against a real tower table of another game (L3-vs-L1 damage/cost multiplier)?");
        foreach (QVTowerDef tower in cfg.towers)
        {
            // IsWeapon does not count these three kinds as weapons either, so they get no line of
            // ratios.
            if (QVMath.AttackKindOf(tower) is QVAttackKind.Mire or QVAttackKind.Yield or QVAttackKind.Beacon) continue;
            int invested = QVMath.TotalInvested(cfg, tower, 3);
            double damageRatio = QVMath.DamageAtLevel(cfg, tower, 3) / QVMath.DamageAtLevel(cfg, tower, 1);
            // The cast keeps the fraction: 250 invested at a cost of 100 shows as x2.50, where a
            // division of whole numbers would give 2.
            gate.Numbers.Add(Text($"{tower.id}: L3/L1 damage multiplier=x{damageRatio:F2}, L1 cost={tower.cost}, ") +
                Text($"L3 total invested={invested}, cumulative cost multiplier=x{(double)invested / tower.cost:F2}"));
        }
        // The order matters if both facts are set: agreement wins. With neither, the gate stays
        // undecided, which NoHardFail does not count as a failure.
        if (facts.ExternalAnchorFound) return gate.Pass(facts.AnchorEvidence);
        if (facts.ExternalAnchorContradicted) return gate.Fail(facts.AnchorEvidence);
        return gate.Judge(QVGateVerdict.Indeterminate, facts.AnchorEvidence.Length > 0
            ? facts.AnchorEvidence
            : "No numeric tower table of another game exists in the project, so there is nothing to judge by, and none is made up.");
    }

    /// <summary>How many times as much the third level of a tower costs and hits as its first, in another game.</summary>
    public sealed record QVAnchorRow(
        string Game, bool HasHero, double CostRatioMin, double CostRatioMax, double DmgRatioMin, double DmgRatioMax, string Source);

    /// <summary>
    /// Reads lines like QV-GATE-ANCHOR game="Name" hero=yes cost_l3_l1_min=1.5 … from a document. Rows without all four ratios are left
    /// out.
    /// </summary>
    public static List<QVAnchorRow> ParseAnchorRows(string? docText)
    {
        List<QVAnchorRow> rows = [];
        // Null text gives no rows. Group 1 is the rest of the line after the marker, and only that
        // part is searched for values.
        foreach (Match declaration in AnchorLine().Matches(docText ?? ""))
        {
            Dictionary<string, string> values = [];
            // Success is tested, not the length, because a quoted value may be empty and must
            // still count as quoted. If a key is repeated, the last value wins.
            foreach (Match pair in AnchorValue().Matches(declaration.Groups[1].Value))
                values[pair.Groups[1].Value] = pair.Groups[2].Success ? pair.Groups[2].Value : pair.Groups[3].Value;
            string Value(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);
            // A missing key reads as empty text, which does not parse, so missing and malformed
            // ratios both become NaN. The invariant culture makes 1.5 mean the same on every
            // machine.
            double Ratio(string key) =>
                double.TryParse(Value(key), NumberStyles.Float, CultureInfo.InvariantCulture, out double ratio) ? ratio : double.NaN;

            QVAnchorRow row = new(Value("game", "(unnamed)"), Value("hero").Equals("yes", StringComparison.OrdinalIgnoreCase),
                Ratio("cost_l3_l1_min"), Ratio("cost_l3_l1_max"), Ratio("dmg_l3_l1_min"), Ratio("dmg_l3_l1_max"), Value("source"));
            // NaN spreads through a sum, so this one test drops the row if any of the four ratios
            // is missing.
            if (!double.IsNaN(row.CostRatioMin + row.CostRatioMax + row.DmgRatioMin + row.DmgRatioMax)) rows.Add(row);
        }
        return rows;
    }

    /// <summary>
    /// Whether our ratios lie within the range of the others. The results are the anchor facts of <see cref="QVGateFacts"/>.
    /// </summary>
    public static (bool InRange, bool Contradicted, string Text) EvaluateAnchorRatios(
        IReadOnlyList<QVAnchorRow>? rows, double ourDamageRatio, double ourCostRatio)
    {
        // Both flags are false here: without rows there is neither agreement nor contradiction,
        // and the gate can stay undecided instead of failing.
        if (rows is not { Count: > 0 })
            return (false, false, "no structured QV-GATE-ANCHOR declarations found -- cannot judge, refusing to fabricate an anchor");
        // The range runs from the lowest minimum to the highest maximum of all rows. Rows of 1.5
        // to 2 and 3 to 4 give 1.5 to 4, so 2.5 holds as well, although it lies between the two.
        Span cost = new(rows.Min(row => row.CostRatioMin), rows.Max(row => row.CostRatioMax),
            GateMaths.Median(rows.SelectMany(row => (double[])[row.CostRatioMin, row.CostRatioMax])));
        Span damage = new(rows.Min(row => row.DmgRatioMin), rows.Max(row => row.DmgRatioMax),
            GateMaths.Median(rows.SelectMany(row => (double[])[row.DmgRatioMin, row.DmgRatioMax])));
        // Cost and damage must both hold. One of them outside its range is enough to turn the
        // result into a contradiction.
        bool inRange = cost.Holds(ourCostRatio) && damage.Holds(ourDamageRatio);
        string games = string.Join(", ", rows.Select(row => row.Game + (row.HasHero ? "(hero)" : "")));
        return (inRange, !inRange, $"{rows.Count} structured anchor row(s) from [{games}] -- " +
            $"cost L3/L1: {cost.Compare(ourCostRatio)}; damage L3/L1: {damage.Compare(ourDamageRatio)}.");
    }

    /// <summary>
    /// The range of one ratio over all rows. The median appears in the text only and has no part in
    /// the decision.
    /// </summary>
    readonly record struct Span(double Least, double Most, double Median)
    {
        /// <summary>
        /// Both ends belong to the range, so a ratio equal to that of the most extreme game still
        /// holds.
        /// </summary>
        public bool Holds(double ours) => ours >= Least && ours <= Most;

        public string Compare(double ours) =>
            Text($"ours=x{ours:F2} vs cross-game [{Least:F2}-{Most:F2}] median~{Median:F2} ({Verdict(ours)})");

        /// <summary>
        /// Tells how far outside we are, measured from the nearer end: 3.4 against a range of 1.5
        /// to 3 is "ABOVE range by 0.40".
        /// </summary>
        string Verdict(double ours)
        {
            if (ours < Least) return Text($"BELOW range by {Least - ours:F2}");
            return ours > Most ? Text($"ABOVE range by {ours - Most:F2}") : "in range";
        }
    }

    /// <summary>Whether two numbers on a page have the same ratio as the third and the first level of our towers.</summary>
    /// <param name="tolerancePct">A share: 0.1 is ten per cent.</param>
    public static (bool Matched, string Text) TryMatchAnchorRatios(
        string? windowText, double ourDamageRatio, double ourCostRatio, double tolerancePct)
    {
        // Zero is dropped because each number also serves as a divisor below. Null text leaves no
        // numbers and so ends in no match.
        double[] numbers = [.. PlainNumber().Matches(windowText ?? "").Select(m => double.Parse(m.Value, CultureInfo.InvariantCulture))
            .Where(number => number > 0).Distinct()];
        // The distance is a share of our own ratio, which must be above zero. With ours at 2 and a
        // tolerance of 0.1, a ratio of 1.85 is off by 0.075 and passes.
        bool Near(double ratio, double ours) => Math.Abs(ratio - ours) / ours <= tolerancePct;
        // Each pair is tried both ways, since a page may name the higher level first: 20 and 50
        // give 2.5 and also 0.4. The first fit in the order of the page ends the search.
        foreach (double from in numbers)
            foreach (double to in numbers)
            {
                if (from == to) continue;
                double ratio = to / from;
                bool damage = Near(ratio, ourDamageRatio);
                // Damage is asked first, so a ratio that fits both is reported as damage.
                if (!damage && !Near(ratio, ourCostRatio)) continue;
                return (true, Text($"anchor numbers {from:F2}->{to:F2} (ratio x{ratio:F2}) are within {Percent(tolerancePct)} of our ") +
                    (damage ? Text($"damage L3/L1 multiplier x{ourDamageRatio:F2}") : Text($"cost L3/L1 multiplier x{ourCostRatio:F2}")));
            }
        return (false, Text($"no pair of numbers in the anchor table forms a ratio within {Percent(tolerancePct)} of ") +
            Text($"our damage (x{ourDamageRatio:F2}) or cost (x{ourCostRatio:F2}) L3/L1 multipliers"));
    }

    /// <summary>Whether a page has a table with the numbers of towers in it.</summary>
    public static bool LooksLikeTowerStatTable(string? windowText, out int pipeRowCount, out List<string> statCategoriesHit)
    {
        string page = windowText ?? "";
        // Counts matches of the pattern, not lines: one line with many cells can add several.
        pipeRowCount = PipeRow().Count(page);
        statCategoriesHit = [];
        if (DamageWord().IsMatch(page)) statCategoriesHit.Add("damage");
        if (CostWord().IsMatch(page)) statCategoriesHit.Add("cost");
        if (RateWord().IsMatch(page)) statCategoriesHit.Add("rate");
        if (RangeWord().IsMatch(page)) statCategoriesHit.Add("range");
        // Both conditions are needed: bars with numbers could be any table, and the words alone
        // could be plain prose.
        return pipeRowCount >= 4 && statCategoriesHit.Count >= 2;
    }

    [GeneratedRegex(@"QV-GATE-ANCHOR\s+([^\r\n]*)")]
    private static partial Regex AnchorLine();

    /// <summary>
    /// A quoted value may hold blanks or be empty; a bare one ends at the first blank.
    /// </summary>
    [GeneratedRegex("""(\w+)=(?:"([^"]*)"|(\S+))""")]
    private static partial Regex AnchorValue();

    /// <summary>
    /// ECMAScript limits \d to the digits 0 to 9. Without it, digits of other scripts would match
    /// too, and double.Parse would throw on them. A minus sign is not part of the match.
    /// </summary>
    [GeneratedRegex(@"\d+(?:\.\d+)?", RegexOptions.ECMAScript)]
    private static partial Regex PlainNumber();

    /// <summary>
    /// A match uses up its closing bar, so the next one needs a new bar to start: "| 10 | 20 | 30
    /// |" counts as 2, for 10 and 30.
    /// </summary>
    [GeneratedRegex(@"\|[^|\n]*\d+[^|\n]*\|")]
    private static partial Regex PipeRow();

    [GeneratedRegex("damage|dmg|伤害", RegexOptions.IgnoreCase)]
    private static partial Regex DamageWord();

    /// <summary>
    /// The borders keep "costume" from counting as cost. The Chinese word has none, because its
    /// neighbours in running text are word characters too and a border would rarely be found.
    /// </summary>
    [GeneratedRegex(@"\bcost\b|造价", RegexOptions.IgnoreCase)]
    private static partial Regex CostWord();

    /// <summary>
    /// "dps" counts as rate and not as damage, so a page with that word alone reaches one category,
    /// not two.
    /// </summary>
    [GeneratedRegex(@"\bdps\b|攻速|fire\s*rate", RegexOptions.IgnoreCase)]
    private static partial Regex RateWord();

    /// <summary>
    /// The borders keep "orange" from counting as range.
    /// </summary>
    [GeneratedRegex(@"射程|\brange\b", RegexOptions.IgnoreCase)]
    private static partial Regex RangeWord();
}
