/*
 * Refuses amounts of gold, prices and rates that a battle cannot work with, by an
 * ArgumentException at the first one. Whole amounts go through IsAmount; fractions go through
 * CheckNumber, mostly followed by a tighter bound. The common rules and the pauses read the config
 * itself, while each farm experiment has its own parameter object and its own method. Nothing is
 * changed, and no method here calls another of them.
 */
namespace VessarkQV.Core;

/// <summary>Gold, prices and rewards: the common ones, and those of the two experiments with farms.</summary>
public static partial class QVValidate
{
    /// <summary>
    /// The names are handed over as text where CheckNumber is used, because the default would put
    /// "c." in front of them in the message.
    /// </summary>
    static void CheckEconomy(QVConfigData c)
    {
        Require(IsAmount(c.startGold, min: 1), "startGold out of range");
        Require(IsAmount(c.startLives, min: 1), "startLives out of range");
        Require(IsAmount(c.waveRewardBase), "waveRewardBase out of range");
        Require(IsAmount(c.waveRewardPerWave), "waveRewardPerWave out of range");
        Require(IsAmount(c.waveRewardPaidWaves), "waveRewardPaidWaves out of range");
        // One of the two is enough: a base of 0 with 5 for each wave passes. Both are known to be
        // at least 0 by now.
        Require(c.waveRewardBase > 0 || c.waveRewardPerWave > 0,
            "waveRewardBase and waveRewardPerWave cannot both be 0 — the economy would silently die");
        Require(IsAmount(c.bountyPct), "bountyPct out of range");
        CheckNumber(c.sellRefundRate, name: "sellRefundRate");
        Require(c.sellRefundRate <= 1, "sellRefundRate must be in [0,1]");
        CheckNumber(c.hpScaleBase, min: 1, "hpScaleBase");
        CheckNumber(c.upgradeCostMult2, name: "upgradeCostMult2");
        CheckNumber(c.upgradeCostMult3, name: "upgradeCostMult3");
        // CheckNumber has let 0 through, so this is the line that refuses an upgrade factor of
        // zero.
        Require(c.upgradeCostMult2 > 0 && c.upgradeCostMult3 > 0, "upgrade cost mults must be > 0");
        CheckNumber(c.damageLevelMult, name: "damageLevelMult");
        Require(c.damageLevelMult > 0, "damageLevelMult must be > 0");
        CheckNumber(c.slowDuration, name: "slowDuration");
        Require(c.slowDuration > 0, "slowDuration must be > 0");
    }

    /// <summary>The pause between waves, and the clock of the defended building.</summary>
    static void CheckPauses(QVConfigData c)
    {
        CheckNumber(c.waveGapSeconds, name: "waveGapSeconds");
        Require(IsAmount(c.goalYieldGold), "goalYieldGold out of range");
        CheckNumber(c.goalYieldPeriod, name: "goalYieldPeriod");
        // The period may be 0 as long as the building pays nothing. 10 gold with a period of 0 is
        // refused.
        Require(c.goalYieldGold == 0 || c.goalYieldPeriod > 0,
            "goalYieldGold is set but goalYieldPeriod is not — the defended building would pay on every tick");
    }

    /// <summary>
    /// IsAmount accepts 0 unless a minimum is given, so the step, the yield and the basic income
    /// may be 0, but the first farm's price may not.
    /// </summary>
    static void CheckRoadsideEconomy(B4Params b4)
    {
        Require(IsAmount(b4.farmCost0, min: 1), "b4.farmCost0 out of range");
        Require(IsAmount(b4.farmCostStep), "b4.farmCostStep out of range");
        Require(IsAmount(b4.farmYield), "b4.farmYield out of range");
        Require(IsAmount(b4.baseIncome), "b4.baseIncome out of range");
        Require(IsAmount(b4.defenseTaxScale, min: 1), "b4.defenseTaxScale must be a positive int");
        CheckNumber(b4.bountyRate);
        Require(b4.bountyRate <= 1, "b4.bountyRate must be in [0,1]");
        Require(b4.segFarmCap >= 1, "b4.segFarmCap must be >= 1");
        CheckNumber(b4.stopWork);
        // Open at both ends, so neither 0 nor 1 is accepted. CheckNumber before it only adds the
        // plainer message for a value that is not finite.
        Require(b4.stopWork is > 0 and < 1, "b4.stopWork must be in (0,1)");
        Require(b4.wsCost0 >= 1, "b4.wsCost0 must be > 0");
        Require(b4.wsCostStep >= 0, "b4.wsCostStep must be >= 0");
        // Stands without CheckNumber, because the pattern bounds the value on both sides by
        // itself.
        Require(b4.wsBonus is > 0 and <= 10, "b4.wsBonus must be in (0,10]");
        Require(b4.wsMaxLinks >= 1, "b4.wsMaxLinks must be >= 1");
        Require(IsAmount(b4.cartValue), "b4.cartValue out of range");
        CheckNumber(b4.cartSpeed);
        // Speed and period are both refused at 0, which CheckNumber alone would accept.
        Require(b4.cartSpeed > 0, "b4.cartSpeed must be > 0");
        CheckNumber(b4.cartPeriod);
        Require(b4.cartPeriod > 0, "b4.cartPeriod must be > 0");
        Require(b4.matureWaves >= 1, "b4.matureWaves must be >= 1");
        CheckNumber(b4.harvestDisc);
        // 1 is legal here, unlike for stopWork above; 0 is not.
        Require(b4.harvestDisc is > 0 and <= 1, "b4.harvestDisc must be in (0,1]");
    }

    /// <summary>
    /// Fields that CheckRoadsideEconomy has under the same names get the same limits here, written
    /// out a second time. A limit changed in one method does not reach the other.
    /// </summary>
    static void CheckFarmEconomy(B1Params b1)
    {
        Require(IsAmount(b1.defenseTaxScale, min: 1), "b1.defenseTaxScale must be a positive int");
        CheckNumber(b1.bountyRate);
        Require(b1.bountyRate <= 1, "b1.bountyRate must be in [0,1]");
        Require(IsAmount(b1.farmCost0, min: 1), "b1.farmCost0 out of range");
        Require(IsAmount(b1.farmCostStep), "b1.farmCostStep out of range");
        Require(IsAmount(b1.farmYield), "b1.farmYield out of range");
        Require(IsAmount(b1.baseIncome), "b1.baseIncome out of range");
    }
}
