/*
 * Throws ArgumentException at the first battle setting that is out of range, and changes nothing.
 * Each method takes one group of parameters. CheckNumber usually goes first and refuses NaN,
 * infinity, negative and huge values, so the Require lines after it need to state only the tighter
 * bound or a relation between two fields. Limits that depend on the simulation's time step are
 * written with Step and move with it. CheckCombat also needs the towers, because a config with
 * instantHit excludes some kinds of them.
 */
namespace VessarkQV.Core;

/// <summary>How the crowd moves and steers, how shots hit, how fire burns.</summary>
public static partial class QVValidate
{
    /// <summary>
    /// Null is not handled here, so the caller must hand over an existing object. The names in the
    /// messages come from the argument text, so renaming the parameter changes what a user reads.
    /// </summary>
    static void CheckCrowd(QVCrowdParams crowd)
    {
        CheckNumber(crowd.laneHalfWidth);
        CheckNumber(crowd.bodyRadius);
        CheckNumber(crowd.maxOffset);
        CheckNumber(crowd.lanePull);
        CheckNumber(crowd.contactStiffness);
        CheckNumber(crowd.yieldMargin);
        CheckNumber(crowd.minSpeedFactor);
        CheckNumber(crowd.maxLatSpeed);
        CheckNumber(crowd.traction);
        CheckNumber(crowd.reactionTime);
        // The limit is on the product, so halving Step doubles the traction that is allowed.
        // Whoever changes the time step changes which configs pass.
        Require(crowd.traction * Step <= 0.5, "crowd.traction is too stiff for the fixed timestep (traction*step must be <= 0.5)");
        // Ties two fields together: a lanePull of 2 needs a traction of at least 8. Raising the
        // pull alone can therefore break a config that was valid. With the rule above, lanePull *
        // Step can be at most 0.125.
        Require(crowd.traction >= 4 * crowd.lanePull, "crowd.traction must be >= 4*crowd.lanePull or lane keeping oscillates");
        CheckNumber(crowd.cornerSmoothing);
        // The next rule builds on this one: laneHalfWidth may not exceed maxOffset, so it is held
        // to half a cell as well without a limit of its own.
        Require(crowd.maxOffset <= 0.5, "crowd.maxOffset must be <= 0.5 (half a cell)");
        Require(crowd.laneHalfWidth <= crowd.maxOffset, "crowd.laneHalfWidth must be <= crowd.maxOffset");
        Require(crowd.bodyRadius <= 1, "crowd.bodyRadius must be <= 1 cell");
        Require(crowd.contactStiffness <= 1, "crowd.contactStiffness must be in [0,1]");
        // This field has no CheckNumber call, so the pattern has to state both ends. 0 is legal.
        Require(crowd.contactIterations is >= 0 and <= 16, "crowd.contactIterations must be in [0,16]");
        // Strictly below 1, while 0 passes because CheckNumber lets it through.
        Require(crowd.minSpeedFactor < 1, "crowd.minSpeedFactor must be < 1");
    }

    static void CheckNavigation(QVNavParams nav)
    {
        // Null and the empty text are legal and count as no choice made. The words are compared
        // exactly, so "Flow" is refused.
        Require(nav.mode is null or "" or "waypoint" or "flow", "nav.mode must be \"\", \"waypoint\" or \"flow\"");
        // Only the first of two floors. A cost of 5 passes here and is refused further down, where
        // at least 10 is asked for.
        CheckNumber(nav.offRoadCost, min: 1);
        CheckNumber(nav.boidsRadius);
        CheckNumber(nav.boidsWeight);
        CheckNumber(nav.containStrength);
        Require(nav.containStrength <= 20, "nav.containStrength must be <= 20");
        CheckNumber(nav.goalRadius);
        CheckNumber(nav.cornerCut);
        CheckNumber(nav.turnRate);
        Require(nav.boidsBasis is null or "" or "flow" or "neighbour", "nav.boidsBasis must be \"flow\" or \"neighbour\"");
        Require(nav.offRoadCost >= 10, "nav.offRoadCost must be >= 10 road steps");
        Require(nav.boidsRadius <= 4, "nav.boidsRadius must be <= 4 cells");
        Require(nav.boidsWeight <= 4, "nav.boidsWeight must be <= 4");
        // CheckNumber accepts 0, so the open lower end is stated here: a goal without any radius
        // is refused.
        Require(nav.goalRadius is > 0 and <= 1, "nav.goalRadius must be in (0,1] cells");
        Require(nav.cornerCut <= 1, "nav.cornerCut must be in [0,1]");
        // offRoadBias does not go through CheckNumber; this line and the next bound it on both
        // sides, from 1 to 6.
        Require(nav.offRoadBias >= 1, "nav.offRoadBias must be >= 1 (1 = plain bilinear)");
        Require(nav.offRoadBias <= 6, "nav.offRoadBias must be <= 6");
        // The same kind of limit as for crowd.traction: the product with Step counts, so a longer
        // step lowers the highest turnRate.
        Require(nav.turnRate * Step <= 0.5, "nav.turnRate is too stiff for the fixed timestep (turnRate*step must be <= 0.5)");
    }

    /// <summary>
    /// The order matters for the messages only: the general test of a number comes before its
    /// narrower range, so a NaN is reported as not finite and not as too large. The towers are read
    /// for instant hits alone.
    /// </summary>
    static void CheckCombat(QVCombatParams combat, QVTowerDef[] towers)
    {
        CheckNumber(combat.aimError);
        CheckNumber(combat.hitRadius);
        CheckNumber(combat.shipBodyRadius);
        CheckNumber(combat.minFlightTime);
        CheckNumber(combat.arcPerCell);
        CheckNumber(combat.maxArc);
        CheckNumber(combat.pierceRangeMult);
        CheckNumber(combat.pierceRadius);
        CheckNumber(combat.pierceFadeFraction);
        CheckNumber(combat.pierceDamageFalloff);
        CheckNumber(combat.turnRangeMult, min: 1);
        CheckNumber(combat.fireToleranceDeg);
        Require(combat.aimError <= 1, "combat.aimError must be <= 1 cell per cell of range");
        Require(combat.hitRadius is > 0 and <= 1.5, "combat.hitRadius must be in (0,1.5] cells");
        Require(combat.shipBodyRadius <= 1.5, "combat.shipBodyRadius must be in [0,1.5] cells");
        Require(combat.minFlightTime <= 2, "combat.minFlightTime must be in [0,2] seconds");
        Require(combat.arcPerCell <= 2, "combat.arcPerCell must be <= 2");
        Require(combat.maxArc <= 6, "combat.maxArc must be <= 6 cells");
        // 1 is the least because a bolt must fly at least as far as the tower can target. At 1 it
        // ends exactly at the tower's range, at 4 it flies four times as far.
        Require(combat.pierceRangeMult is >= 1 and <= 4,
            "combat.pierceRangeMult must be in [1,4] — a bolt that stops short of the tower's own range cannot reach what the tower " +
            "targeted");
        Require(combat.pierceRadius is > 0 and <= 1.5, "combat.pierceRadius must be in (0,1.5] cells");
        // 0 is legal here and 1 is not; for the falloff on the next line it is the other way
        // round.
        Require(combat.pierceFadeFraction < 1, "combat.pierceFadeFraction must be in [0,1)");
        Require(combat.pierceDamageFalloff is > 0 and <= 1, "combat.pierceDamageFalloff must be in (0,1]");
        Require(combat.turnRangeMult <= 4, "combat.turnRangeMult must be in [1,4]");
        Require(combat.fireToleranceDeg is > 0 and < 180, "combat.fireToleranceDeg must be in (0,180)");
        Require(combat.maxStuckArrows is >= 1 and <= 20000, "combat.maxStuckArrows must be in [1,20000]");
        CheckNumber(combat.stuckArrowFadeSeconds);
        Require(combat.stuckArrowFadeSeconds is > 0 and <= 10, "combat.stuckArrowFadeSeconds must be in (0,10]");

        CheckNumber(combat.critChance);
        CheckNumber(combat.critMult);
        Require(combat.critChance <= 1, "combat.critChance must be in [0,1]");
        // The multiplier matters only when critical hits can happen. A chance of 0 with a
        // multiplier of 0 passes; a chance of 0.1 with a multiplier of 1 is refused, since such a
        // hit would add nothing.
        Require(combat.critChance == 0 || combat.critMult is > 1 and <= 20, "combat.critMult must be in (1,20] when critChance > 0");
        if (combat.instantHit) CheckInstantHits(combat, towers);
    }

    /// <summary>Old battles are replayed with shots that hit at once. They knew neither critical hits nor some kinds of towers.</summary>
    static void CheckInstantHits(QVCombatParams combat, QVTowerDef[] towers)
    {
        // Has to be exactly 0, however small the chance is. The range of critChance has been
        // checked by the caller before.
        Require(combat.critChance == 0,
            "combat.instantHit pins this config to the pre-projectile kernel, which had no critical hits — set critChance to 0 in a " +
            "pinned config");
        // The three kinds are asked one after the other over the whole table. With a trap first
        // and a piercing tower second, the message names the piercing one.
        RefuseKind("piercing", "is piercing — the old kernel cannot resolve a bolt");
        RefuseKind("incendiary", "is incendiary — the old kernel has no ground to set on fire");
        RefuseKind("trap", "is a trap — the old kernel has nobody to settle it against");

        // Names the first tower of the kind and stops there. An empty table passes. The message is
        // put together only for a tower that breaks the rule, so the loop builds no texts for a
        // valid table.
        void RefuseKind(string kind, string reason)
        {
            foreach (QVTowerDef tower in towers)
                Require(tower.attackKind != kind,
                    $"combat.instantHit pins this config to the pre-projectile kernel, but tower {tower.id} {reason}");
        }
    }

    /// <summary>
    /// Zero is refused for both durations and for the tick, though CheckNumber would accept it.
    /// </summary>
    static void CheckFire(QVFireParams fire)
    {
        CheckNumber(fire.patchDuration);
        CheckNumber(fire.burnDuration);
        CheckNumber(fire.burnTickInterval);
        Require(fire.patchDuration is > 0 and <= 60, "fire.patchDuration must be in (0,60] seconds");
        Require(fire.burnDuration is > 0 and <= 60, "fire.burnDuration must be in (0,60] seconds");
        // Burning cannot tick more often than the simulation steps, so Step itself is the shortest
        // interval. The pattern compiles only as long as Step is a constant.
        Require(fire.burnTickInterval is >= Step and <= 10, "fire.burnTickInterval must be in [one sim step, 10] seconds");
        Require(fire.maxPatches is >= 1 and <= 20000, "fire.maxPatches must be in [1,20000]");
    }
}
