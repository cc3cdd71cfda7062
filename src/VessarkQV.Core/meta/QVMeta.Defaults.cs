/*
 * Builds the fallback price list for towers, perks and loadout slots, as a new object on each
 * call, so that changing one result leaves the next untouched. The two helpers at the end turn
 * each row into a definition. Two free slots and four prices fill the six slots of the loadout,
 * and the first price, 500, belongs to slot index 2. House and arrow cost no experience, which
 * gives a new player something to build and meets the rule in Validate.
 */
namespace VessarkQV.Core;

public static partial class QVMeta
{
    /// <summary>What the towers, their perks and the slots cost while no numbers file says otherwise.</summary>
    public static QVMetaParams CreateDefault() => new()
    {
        startSlots = 2,
        slotCost = [500, 900, 1700, 2800],
        towers =
        [
            Tower("house", xp: 0,
                Perk("market", QVPerkEffect.NeighbourIncome, 3, xp: 200, gold: 19),
                Perk("levy", QVPerkEffect.AdjacentRate, 0.3, xp: 200, gold: 120)),
            Tower("arrow", xp: 0,
                Perk("eagle", QVPerkEffect.Range, 1.4, xp: 350, gold: 120),
                Perk("guard", QVPerkEffect.Rate, 1.35, xp: 350, gold: 120)),
            Tower("brazier", xp: 200,
                Perk("sighting", QVPerkEffect.AdjacentAim, 0.75, xp: 200, gold: 90),
                Perk("sacredflame", QVPerkEffect.DeathBounty, 2, xp: 200, gold: 90)),
            Tower("cannon", xp: 450,
                Perk("ballistics", QVPerkEffect.Aim, 0.75, xp: 450, gold: 100),
                Perk("grapeshot", QVPerkEffect.Aoe, 11.0 / 7, xp: 450, gold: 80)),
            Tower("ice", xp: 700,
                Perk("calibration", QVPerkEffect.AdjacentCrit, 0.05, xp: 500, gold: 140),
                Perk("deepfreeze", QVPerkEffect.Freeze, 2, xp: 500, gold: 140)),
            Tower("ballista", xp: 1800,
                Perk("heavybolt", QVPerkEffect.Knockback, 0.6, xp: 900, gold: 260),
                Perk("siegebolt", QVPerkEffect.Range, 1.35, xp: 900, gold: 260)),
            Tower("greekfire", xp: 1100,
                Perk("naphtha", QVPerkEffect.FireSlow, 0.35, xp: 600, gold: 150),
                Perk("sacredfire", QVPerkEffect.BurnDuration, 9999, xp: 600, gold: 150)),
            Tower("spikes", xp: 550,
                Perk("forge", QVPerkEffect.Damage, 1.6, xp: 400, gold: 110),
                Perk("mechanism", QVPerkEffect.Vulnerable, 3, value2: 2, xp: 400, gold: 110)),
            Tower("mudpit", xp: 250,
                Perk("slimetrail", QVPerkEffect.MireLinger, 3, xp: 300, gold: 90),
                Perk("slime", QVPerkEffect.SlowBonus, 0.2, xp: 300, gold: 90)),
        ],
    };

    /// <summary>
    /// With xp 0 the tower is open from the start, because IsTowerUnlocked asks for a purchase only
    /// above 0.
    /// </summary>
    static QVTowerMetaDef Tower(string id, int xp, params QVTowerPerkDef[] perks) => new() { id = id, unlockCost = xp, perks = perks };

    /// <summary>
    /// Experience unlocks the perk for good, while gold is stored apart as goldCost. The second
    /// value stands last so that rows can leave it out; Vulnerable needs it, as in 3 with value2 2.
    /// </summary>
    static QVTowerPerkDef Perk(string id, string effect, double value, int xp, int gold, double value2 = 0) =>
        new() { id = id, effect = effect, value = value, value2 = value2, unlockCost = xp, goldCost = gold };
}
