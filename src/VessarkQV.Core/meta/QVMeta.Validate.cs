/*
 * Checks the prices, perks and slots of the meta block and stops at the first broken rule. Slots
 * come first, then each tower entry with its perks, and last the rules that need the whole set of
 * ids. The order matters: later checks use entries, perks and ids without null tests because
 * earlier ones have already refused the missing ones. A perk is checked twice, once for its size
 * alone and once against the kind of tower that carries it.
 */
using static VessarkQV.Core.QVValidate;

namespace VessarkQV.Core;

public static partial class QVMeta
{
    /// <summary>Throws the message of the first rule that the meta block breaks. Without towers it is off and may hold anything.</summary>
    public static void Validate(QVConfigData? cfg)
    {
        if (cfg?.meta?.towers is not { Length: > 0 }) return;
        CheckSlots(cfg.meta);

        HashSet<string> ids = [];
        foreach (QVTowerMetaDef entry in cfg.meta.towers)
        {
            // A null entry fails here too, so the lines below may use the entry freely.
            Require(!string.IsNullOrEmpty(entry?.id), "meta.towers entry missing id");
            Require(ids.Add(entry.id), $"duplicate meta.towers id '{entry.id}'");
            Require(entry.unlockCost >= 0, $"meta {entry.id} unlockCost < 0");
            CheckPerks(entry);
            // Runs after CheckPerks, which has ruled out null perks and missing ids.
            CheckPairing(cfg, entry);
        }

        // Only this direction is required: an entry for a tower that the numbers lack is accepted,
        // and CheckPairing passes over it.
        foreach (QVTowerDef tower in cfg.towers ?? [])
            Require(tower == null || ids.Contains(tower.id), $"tower '{tower?.id}' has no meta.towers entry — it could never be unlocked");
        // A price of 0 counts as unlocked without any saved purchase.
        Require(Array.Exists(cfg.meta.towers, entry => entry.unlockCost == 0),
            "no meta.towers entry has unlockCost 0 — a new save could not build anything");
    }

    static void CheckSlots(QVMetaParams meta)
    {
        Require(meta.startSlots is >= 1 and <= SlotCount, $"meta.startSlots must be in [1, {SlotCount}]");
        int[] prices = meta.slotCost ?? [];
        // Two free slots with four prices make 6 and pass; a fifth price would have no slot to
        // sell.
        Require(meta.startSlots + prices.Length <= SlotCount,
            $"meta.startSlots + meta.slotCost prices {meta.startSlots + prices.Length} slots, but the tray has {SlotCount}");
        // A price of 0 could never be paid, since Spend refuses costs below 1 and the slot would
        // stay locked.
        Require(Array.TrueForAll(prices, price => IsAmount(price, min: 1)), "meta.slotCost entries must be >= 1");
    }

    /// <summary>
    /// Perk ids need to be unique only within their tower, because purchases are stored under the
    /// tower's id.
    /// </summary>
    static void CheckPerks(QVTowerMetaDef entry)
    {
        HashSet<string> ids = [];
        foreach (QVTowerPerkDef perk in entry.perks ?? [])
        {
            Require(!string.IsNullOrEmpty(perk?.id), $"meta {entry.id} has a perk with no id");
            Require(ids.Add(perk.id), $"meta {entry.id} duplicate perk '{perk.id}'");
            string who = $"meta {entry.id}.{perk.id}";
            // Has to come before CheckSize, whose switch lets an effect without a case pass.
            Require(QVPerkEffect.IsKnown(perk.effect),
                $"{who} has unknown effect '{perk.effect}' — it would be sold, fitted and do nothing");
            Require(IsAmount(perk.unlockCost), $"{who} unlockCost out of range");
            Require(IsAmount(perk.goldCost, min: 1), $"{who} goldCost must be >= 1");
            CheckSize(who, perk.effect, perk.value, perk.value2);
        }
    }

    /// <summary>How much of its effect a perk may give.</summary>
    static void CheckSize(string who, string effect, double value, double value2)
    {
        // Values below 1 are allowed, such as 0.75 for a tighter aim. NaN fails this and the other
        // range patterns.
        if (QVPerkEffect.IsMultiplier(effect)) Require(value is > 0 and <= 10, $"{who} value must be a multiplier in (0, 10]");
        switch (effect)
        {
            // The one effect here whose second value is checked. Left at its default of 0, it is
            // refused.
            case QVPerkEffect.Vulnerable:
                Require(value is > 0 and <= 60, $"{who} vulnerable duration must be in (0, 60]");
                Require(value2 is > 1 and <= 10, $"{who} vulnerable multiplier must be in (1, 10]");
                break;
            case QVPerkEffect.Freeze:
                Require(value is > 0 and <= 10, $"{who} freeze duration must be in (0, 10] seconds");
                break;
            case QVPerkEffect.FireSlow or QVPerkEffect.SlowBonus:
                Require(value is > 0 and <= QVPerkEffect.MaxSlow, $"{who} slow must be in (0, {QVPerkEffect.MaxSlow}]");
                break;
            case QVPerkEffect.MireLinger:
                Require(value is > 0 and <= 30, $"{who} mireLinger must be in (0, 30] seconds");
                break;
            case QVPerkEffect.Knockback:
                Require(value is > 0 and <= 5, $"{who} knockback must be in (0, 5]");
                break;
            // No upper limit, so the 9999 of the default numbers passes.
            case QVPerkEffect.BurnDuration:
                Require(value > 0, $"{who} burnDuration must be > 0");
                break;
            case QVPerkEffect.DeathBounty:
                Require(value is >= 1 and <= MaxNumber, $"{who} deathBounty must be >= 1");
                break;
            // The remainder test refuses fractions: 19 passes, 2.5 leaves 0.5 and fails.
            // DeathBounty above has no such test.
            case QVPerkEffect.Income or QVPerkEffect.NeighbourIncome:
                Require(value is >= 1 and <= MaxNumber && value % 1 == 0, $"{who} {effect} must be a whole number of coins >= 1");
                break;
            // With four neighbours at 0.3 each, the sum is already 1.2, hence the low limit for a
            // single one.
            case QVPerkEffect.AdjacentRate:
                Require(value is > 0 and <= 1, $"{who} adjacentRate must be in (0, 1] — it stacks additively over up to four neighbours");
                break;
            case QVPerkEffect.AdjacentCrit:
                Require(value is > 0 and < 1,
                    $"{who} adjacentCrit must be in (0, 1) — it is a chance added to a neighbour, and 1 would be every shot");
                break;
            case QVPerkEffect.AdjacentAim:
                Require(value is > 0 and < 1,
                    $"{who} adjacentAim must be in (0, 1) — it TIGHTENS a neighbour's grouping, and 1 would do nothing");
                break;
        }
    }

    /// <summary>Some effects mean something only on some kinds of towers.</summary>
    static void CheckPairing(QVConfigData cfg, QVTowerMetaDef entry)
    {
        // Without a tower in the numbers there is no attack kind to compare with.
        int index = FindTower(cfg, entry.id);
        if (index < 0) return;
        QVAttackKind kind = QVMath.AttackKindOf(cfg.towers[index]);
        foreach (QVTowerPerkDef perk in entry.perks ?? [])
        {
            // Opens a sentence that each message below completes. Effects not named in these
            // checks may sit on any kind of tower.
            string who = $"meta {entry.id}.{perk.id} has effect '{perk.effect}', which only";
            if (perk.effect is QVPerkEffect.Income or QVPerkEffect.NeighbourIncome or QVPerkEffect.AdjacentRate)
                Require(kind == QVAttackKind.Yield,
                    $"{who} a yield building can carry — on {entry.id} it would be sold, fitted and do nothing");
            if (perk.effect == QVPerkEffect.MireLinger)
                Require(kind == QVAttackKind.Mire, $"{who} a mire can carry — on {entry.id} there is no mud to leave on anybody");
            if (perk.effect == QVPerkEffect.DeathBounty)
                Require(kind is QVAttackKind.Mire or QVAttackKind.Beacon,
                    $"{who} something that owns GROUND (a mire's tile, a beacon's circle) can carry — on {entry.id} there is no area " +
                    $"for a body to die in");
        }
    }
}
