/*
 * Tests the armour formula, QVMath.DamageAfterArmor, with made-up blows and judges the rules it
 * must keep. All evidence is written before any verdict, so a failed gate shows its numbers too. A
 * found "immune" word fails the gate at once; otherwise every broken rule is collected and
 * reported in one reason. The config serves only for two examples with real towers, which do not
 * affect the verdict.
 */
namespace VessarkQV.Core;

/// <summary>G4: armour takes the same share of every blow, and never all of it.</summary>
public static partial class QVGates
{
    static QVGateResult JudgeArmour(QVConfigData cfg, QVGateFacts facts)
    {
        QVGateResult gate = new("G4", "Does the word 'immune' appear anywhere? Does armour SCALE the blow (a fixed fraction, penetrable, " +
            "never zero) rather than cancel it?");
        // Arguments are the blow, the armour rating and the penetration. Dividing by the blow
        // gives the share kept, which must not depend on its size: subtracting a flat 2 would keep
        // 0.6 of a blow of 5 but 0.996 of one of 500.
        double small = QVMath.DamageAfterArmor(5, 100, 0) / 5, large = QVMath.DamageAfterArmor(500, 100, 0) / 500;
        double equal = QVMath.DamageAfterArmor(100, 100, 0), absurd = QVMath.DamageAfterArmor(1000, 1000000, 0);
        // The first penetration equals the rating, the second exceeds it by 300. The second shows
        // whether surplus penetration would push the damage above the raw 100.
        double pierced = QVMath.DamageAfterArmor(100, 100, 100), overPierced = QVMath.DamageAfterArmor(100, 100, 400);

        gate.Numbers.Add(Text($"scale invariance: a 100-rated body keeps {small * 100:F3}% of a 5-damage blow and ") +
            Text($"{large * 100:F3}% of a 500-damage one (must be identical)"));
        gate.Numbers.Add(Text($"constant reads as a percentage: rating=100 vs 100 damage -> {equal} (expected 50)"));
        gate.Numbers.Add(Text($"no immunity: rating=1000000 vs 1000 damage -> {absurd} (must be > 0)"));
        gate.Numbers.Add(Text($"armour penetration clamps: pen==rating -> {pierced}, pen==4x rating -> {overPierced} ") +
            "(both must be the full 100, never more)");
        // The tower is found by its id, and the next argument is only the label in the evidence:
        // "onager" is the tower with the id "cannon".
        AddMatchup(gate, cfg, "ice", "no penetration: ice", "");
        AddMatchup(gate, cfg, "cannon", "with penetration: onager",
            " — the same curve, a different weapon: this difference is the whole point of penetration");
        string where = facts.ImmuneWordEvidence;
        if (facts.ImmuneWordFound) gate.Numbers.Add("'immune' word: FOUND — " + where);
        else gate.Numbers.Add("'immune' word: not found" + (where.Length > 0 ? $" ({where})" : ""));

        // Returns before the curve is judged, so this reason says nothing of other broken rules;
        // their numbers are in the evidence all the same.
        if (facts.ImmuneWordFound)
            return gate.Fail("The word 'immune' appears, against the rule 'multiplier/subtraction only, never immunity': " + where);

        List<string> failed = [];
        if (!Same(small, large))
            failed.Add(Text($"the fraction kept DEPENDS ON BLOW SIZE ({small} vs {large}) — that is subtraction, or a floor bolted onto ") +
                "the curve; a small hit and a big hit must lose the same share");
        // The 50 here and the rating of 100 in the probe are written out, not read from
        // QVMath.ArmorConstant, so a change of that constant must be matched in both.
        if (!Same(equal, 50))
            failed.Add(Text($"a rating equal to QVMath.ArmorConstant leaves {equal} of 100, not half — the constant no longer states ") +
                "what a rating means");
        // Compared with plain zero and without tolerance, because any remainder counts, however
        // small.
        if (absurd <= 0)
            failed.Add(Text($"an absurd rating reaches {absurd} damage — armour has become immunity by arithmetic even if the word ") +
                "never appears");
        // Same looks at the distance in both directions, so damage above 100 fails just like
        // damage below it.
        if (!Same(pierced, 100) || !Same(overPierced, 100))
            failed.Add(Text($"armour penetration does not clamp (pen==rating -> {pierced}, pen==4x -> {overPierced}) -- penetration ") +
                "past the armour must land the blow whole, never amplify it");
        return failed.Count > 0
            ? gate.Fail($"No 'immune' word (OK), but: {string.Join("; ", failed)}.")
            : gate.Pass("No 'immune' word; armour is a scale-invariant curve on the blow, its constant reads as a percentage, no rating " +
                "reaches zero damage, and armour penetration clamps at full penetration instead of amplifying.");
    }

    /// <summary>
    /// The shares come from different divisions and may differ in the last digits, so exact
    /// equality would be too strict. NaN is never the same as anything and therefore counts as a
    /// broken rule.
    /// </summary>
    static bool Same(double a, double b) => Math.Abs(a - b) <= 1e-9;

    /// <summary>Adds what a tower does to the armoured enemy.</summary>
    static void AddMatchup(QVGateResult gate, QVConfigData cfg, string towerId, string what, string remark)
    {
        // A negative index means that the id is not in the config. The example is then left out
        // without a word, and the verdict stays as it is.
        int tower = QVValidate.FindTower(cfg, towerId), enemy = QVValidate.FindEnemy(cfg, "armored");
        if (tower < 0 || enemy < 0) return;
        QVTowerDef weapon = cfg.towers[tower];
        // Uses the tower's base damage, without upgrades. If 30 of 40 are left, the line shows
        // 75%.
        double armor = cfg.enemies[enemy].armor, left = QVMath.DamageAfterArmor(weapon.damage, armor, weapon.armorPen);
        gate.Numbers.Add(Text($"real matchup, {what} L1(damage={weapon.damage}, armorPen={weapon.armorPen}) vs armored(armor={armor}): ") +
            Text($"{left} ({left / weapon.damage * 100:F0}% of raw damage)") + remark);
    }
}
