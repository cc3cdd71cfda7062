/*
 * Works out what raises a tower's damage and rate of fire. Level and temples are counted on
 * demand, but the neighbours' factors are stored in the towers, so RecomputeSynergy must run again
 * whenever a building comes, goes, falls or rises.
 */
namespace VessarkObrent.Core;

// What towers gain from their level, from their neighbours and from temples.
partial class Sim2
{
    /// <summary>Without the bonus of the temples. 0: the building is no tower.</summary>
    public double TowerDamageAtLevel(Building2 building, int level) => TowerDef(building.kind) is { } tower
        ? tower.damage * Math.Pow(Cfg.damageLevelMult, Math.Max(1, level) - 1) * building.dmgMult
        : 0;

    /// <inheritdoc cref="TowerDamageAtLevel"/>
    public double TowerDamage(Building2 building) => TowerDamageAtLevel(building, building.level);

    public double TempleDamageMult() => 1 + Cfg.templeDamageBonus * CountStanding(BKind.Temple);

    public void RecomputeSynergy()
    {
        foreach (Building2 tower in Buildings)
        {
            if (!tower.IsTower) continue;
            // Reset first: ruins end with 1, and repeated calls do not pile up.
            tower.atkSpdMult = tower.dmgMult = 1;
            if (!SynergyEnabled || !tower.Alive) continue;
            // The cap limits the bonus, not the factor: 0.1 for each of three neighbours with a
            // cap of 0.25 gives 1.25.
            tower.atkSpdMult = 1 + Math.Min(Cfg.synergyIceAdjacentAtkSpd * NeighboursOf(tower, BKind.Ice), Cfg.synergyIceCap);
            if (tower.kind == BKind.Arrow) tower.dmgMult = 1 + Cfg.synergyArcherPairDmg * NeighboursOf(tower, BKind.Arrow);
        }
    }

    int NeighboursOf(Building2 tower, BKind kind)
    {
        int count = 0;
        foreach (Building2 other in Buildings)
        {
            // A sum of 1 means a shared side; a diagonal gives 2, the tower itself 0.
            int cells = Math.Abs(other.cellX - tower.cellX) + Math.Abs(other.cellY - tower.cellY);
            if (cells == 1 && other.kind == kind && other.Alive) count++;
        }

        return count;
    }
}
