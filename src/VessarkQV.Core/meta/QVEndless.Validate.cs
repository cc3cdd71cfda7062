/*
 * Checks the settings of endless battles one rule after another, so a config with several mistakes
 * reports only the first in this order. It changes nothing and returns nothing; coming back
 * without an exception means that the block passed.
 */
using static VessarkQV.Core.QVValidate;

namespace VessarkQV.Core;

/// <summary>Battles without a last wave.</summary>
public static partial class QVEndless
{
    /// <summary>Throws the message of the first rule that the endless block breaks.</summary>
    public static void Validate(QVConfigData? cfg)
    {
        // The block is optional: a null config, or one without it, passes unchecked.
        if (cfg?.endless is not { } endless) return;
        Require(endless.waveCount is >= 1 and <= 5000, "endless.waveCount out of range (1..5000)");
        CheckNumber(endless.hpGrowth, min: 1);
        CheckNumber(endless.basePressure, min: 1);
        CheckNumber(endless.pressureGrowth, min: 1);
        CheckNumber(endless.startInterval, min: 0.01);
        CheckNumber(endless.minInterval, min: 0.01);
        CheckNumber(endless.intervalDecay, min: 0.1);
        // The check above gives only a lower bound, so the upper one needs its own rule.
        Require(endless.intervalDecay <= 1, "endless.intervalDecay must be <= 1");
        Require(endless.maxBodiesPerWave >= 1, "endless.maxBodiesPerWave must be >= 1");
        Require(endless.dayNightCycleWaves >= 0, "endless.dayNightCycleWaves cannot be negative (0 = never switches)");
        Require(endless.rainChanceAfterClear is >= 0 and <= 1, "endless.rainChanceAfterClear must be in 0..1");
        Require(endless.clearChanceAfterRain is >= 0 and <= 1, "endless.clearChanceAfterRain must be in 0..1");
        Require(endless.startGold >= 0 && endless.startLives >= 0, "endless purse cannot be negative");
        Require(endless.waveRewardBase >= 0 && endless.waveRewardPerWave >= 0, "endless wave reward cannot be negative");
        // Negative values are already refused, so this stops only the pair 0 and 0; a base of 0
        // with 5 per wave passes.
        Require(endless.waveRewardBase > 0 || endless.waveRewardPerWave > 0,
            "endless.waveRewardBase and endless.waveRewardPerWave cannot both be 0 — an endless run with no wave income cannot outgrow " +
            "its own curve");
    }
}
