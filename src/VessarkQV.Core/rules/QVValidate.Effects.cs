/*
 * Guards the tuning of visual effects: damage numbers, blood, screen shake, building puffs and
 * impact puffs, with one method to each parameter group. Measured values go through CheckNumber
 * and are then held to limits by Require, which also carries the message for the designer; counts
 * go straight to a range test. Nothing is returned or altered, so a method that comes back has
 * found its group in order. The methods share no state and do not depend on each other's order;
 * the two puff groups lean on the small helpers at the end.
 */
using System.Runtime.CompilerServices;

namespace VessarkQV.Core;

/// <summary>Sizes and lifetimes of damage numbers, blood, shaking and dust.</summary>
public static partial class QVValidate
{
    static void CheckDamagePopups(QVDamagePopupParams damagePopups)
    {
        CheckNumber(damagePopups.lifetime);
        CheckNumber(damagePopups.rise);
        CheckNumber(damagePopups.size);
        CheckNumber(damagePopups.killSizeMult);
        Require(damagePopups.lifetime is > 0 and <= 5, "damagePopups.lifetime must be in (0,5] seconds");
        Require(damagePopups.rise <= 5, "damagePopups.rise must be <= 5 cells");
        Require(damagePopups.size is > 0 and <= 3, "damagePopups.size must be in (0,3] cells");
        Require(damagePopups.killSizeMult is >= 1 and <= 4, "damagePopups.killSizeMult must be in [1,4]");
        Require(damagePopups.maxAlive is >= 1 and <= 400, "damagePopups.maxAlive must be in [1,400]");

        CheckNumber(damagePopups.critSizeMult);
        CheckNumber(damagePopups.sizeRefDamage);
        CheckNumber(damagePopups.sizeExponent);
        CheckNumber(damagePopups.sizeMultMin);
        CheckNumber(damagePopups.sizeMultMax);
        Require(damagePopups.critSizeMult is >= 1 and <= 4, "damagePopups.critSizeMult must be in [1,4]");
        Require(damagePopups.sizeRefDamage is > 0 and <= 1e6, "damagePopups.sizeRefDamage must be in (0,1e6]");
        // The message promises [0,1], but only the upper end is compared here. The lower end rests
        // on the CheckNumber call above, so neither can be dropped alone; rise, arcSpread, bounce
        // and outlineWidth work the same way.
        Require(damagePopups.sizeExponent <= 1, "damagePopups.sizeExponent must be in [0,1]");
        Require(damagePopups.sizeMultMin is > 0 and <= 1, "damagePopups.sizeMultMin must be in (0,1]");
        // The ceiling is tied to the floor so that the pair stays a usable interval: with
        // sizeMultMin 0.5, a sizeMultMax of 0.4 is refused, while 0.5 passes as an interval of a
        // single value.
        Require(damagePopups.sizeMultMax >= damagePopups.sizeMultMin && damagePopups.sizeMultMax <= 6,
            "damagePopups.sizeMultMax must be in [sizeMultMin,6]");

        // This offset may be negative, so it hands CheckNumber its own minimum: -0.6 passes and
        // -0.7 does not. The next line closes the range at 2.
        CheckNumber(damagePopups.spawnAboveHead, min: -0.6);
        Require(damagePopups.spawnAboveHead <= 2, "damagePopups.spawnAboveHead must be in [-0.6,2] cells");
        CheckNumber(damagePopups.arcSpread);
        CheckNumber(damagePopups.arcTime);
        CheckNumber(damagePopups.bounce);
        Require(damagePopups.arcSpread <= 2, "damagePopups.arcSpread must be in [0,2] cells");
        // A share of the lifetime, not seconds: with a lifetime of 2, an arcTime of 0.05 is 0.1
        // seconds. Exactly 1 is refused, so some of the lifetime is always left after the arc.
        Require(damagePopups.arcTime is >= 0.05 and < 1, "damagePopups.arcTime must be in [0.05,1) of the lifetime");
        Require(damagePopups.bounce <= 1, "damagePopups.bounce must be in [0,1] of the throw's height");
        CheckNumber(damagePopups.outlineWidth);
        Require(damagePopups.outlineWidth <= 0.25, "damagePopups.outlineWidth must be in [0,0.25] of the number's height");
    }

    static void CheckBlood(QVBloodParams blood)
    {
        CheckNumber(blood.size);
        CheckNumber(blood.killSizeMult);
        CheckNumber(blood.opacity);
        CheckNumber(blood.killOpacityMult);
        Require(blood.size is > 0 and <= 3, "blood.size must be in (0,3] cells");
        Require(blood.killSizeMult is >= 1 and <= 4, "blood.killSizeMult must be in [1,4]");
        Require(blood.opacity is > 0 and <= 1, "blood.opacity must be in (0,1]");
        Require(blood.killOpacityMult is >= 1 and <= 4, "blood.killOpacityMult must be in [1,4]");
        Require(blood.maxDecals is >= 1 and <= 40000, "blood.maxDecals must be in [1,40000]");
        CheckNumber(blood.fadeSeconds);
        Require(blood.fadeSeconds is > 0 and <= 10, "blood.fadeSeconds must be in (0,10]");
        CheckNumber(blood.minDamage);
        CheckNumber(blood.sizeRefDamage);
        Require(blood.sizeRefDamage > 0, "blood.sizeRefDamage must be > 0");
        CheckNumber(blood.sizeExponent);
        Require(blood.sizeExponent <= 1, "blood.sizeExponent must be in [0,1]");
        CheckNumber(blood.sizeMultMin);
        CheckNumber(blood.sizeMultMax);
        // Looser than the rule for damage numbers: the floor has no limit of 1, only the ceiling
        // above it. A floor of 2 with a ceiling of 3 passes here but would fail there. As the
        // ceiling may not exceed 6, the floor cannot either.
        Require(blood.sizeMultMin > 0 && blood.sizeMultMin <= blood.sizeMultMax, "blood.sizeMultMin must be in (0,sizeMultMax]");
        Require(blood.sizeMultMax <= 6, "blood.sizeMultMax must be <= 6");
        CheckNumber(blood.sizeJitter);
        Require(blood.sizeJitter < 1, "blood.sizeJitter must be in [0,1)");
    }

    static void CheckScreenShake(QVScreenShakeParams screenShake)
    {
        CheckNumber(screenShake.critAmplitude);
        CheckNumber(screenShake.duration);
        CheckNumber(screenShake.frequency);
        Require(screenShake.critAmplitude <= 1,
            "screenShake.critAmplitude must be in [0,1] cells — a whole cell of camera throw is a board that has come loose, not an " +
            "impact");
        Require(screenShake.duration is > 0 and <= 2, "screenShake.duration must be in (0,2] seconds");
        Require(screenShake.frequency is > 0 and <= 120, "screenShake.frequency must be in (0,120] Hz");
    }

    static void CheckBuildFx(QVBuildFxParams buildFx)
    {
        CheckNumber(buildFx.placeShake);
        CheckNumber(buildFx.upgradeShake);
        CheckNumber(buildFx.demolishShake);
        CheckNumber(buildFx.puffSize);
        CheckNumber(buildFx.puffLife);
        CheckNumber(buildFx.demolishLifeMult);
        // The kicks share one limit, half a cell, and zero is allowed, which leaves that event
        // without a shake.
        CheckBuildKick(buildFx.placeShake);
        CheckBuildKick(buildFx.upgradeShake);
        CheckBuildKick(buildFx.demolishShake);
        Require(buildFx.puffSize is > 0 and <= 3, "buildFx.puffSize must be in (0,3] cells");
        Require(buildFx.puffLife is > 0 and <= 4, "buildFx.puffLife must be in (0,4] seconds");
        Require(buildFx.demolishLifeMult is >= 1 and <= 4, "buildFx.demolishLifeMult must be in [1,4]");
        CheckPuffCount(buildFx.placePuffs);
        CheckPuffCount(buildFx.upgradePuffs);
        CheckPuffCount(buildFx.demolishPuffs);
        Require(buildFx.maxPuffs is >= 1 and <= 512, "buildFx.maxPuffs must be in [1,512]");
    }

    static void CheckImpactFx(QVImpactFxParams impactFx)
    {
        CheckNumber(impactFx.puffSizeFraction);
        CheckNumber(impactFx.minPuffSize);
        CheckNumber(impactFx.puffLife);
        CheckNumber(impactFx.rimPuffsPerCell);
        CheckNumber(impactFx.pointRadius);
        CheckNumber(impactFx.rise);
        Require(impactFx.puffSizeFraction is > 0 and <= 1.5, "impactFx.puffSizeFraction must be in (0,1.5]");
        Require(impactFx.minPuffSize is > 0 and <= 2, "impactFx.minPuffSize must be in (0,2] cells");
        Require(impactFx.puffLife is > 0 and <= 4, "impactFx.puffLife must be in (0,4] seconds");
        Require(impactFx.rimPuffsPerCell is > 0 and <= 64, "impactFx.rimPuffsPerCell must be in (0,64]");
        CheckPuffCount(impactFx.minRimPuffs);
        CheckPuffCount(impactFx.maxRimPuffs);
        CheckPuffCount(impactFx.corePuffs);
        // Each count has already been held to [0,64], so this only settles their order. Equal
        // counts pass, and so do two zeros.
        Require(impactFx.maxRimPuffs >= impactFx.minRimPuffs, "impactFx.maxRimPuffs must be >= minRimPuffs");
        Require(impactFx.pointRadius is > 0 and <= 2, "impactFx.pointRadius must be in (0,2] cells");
        Require(impactFx.rise <= 1, "impactFx.rise must be in [0,1] world units");
        Require(impactFx.maxPuffs is >= 1 and <= 512, "impactFx.maxPuffs must be in [1,512]");
    }

    /// <summary>
    /// The compiler fills in name with the text of the argument, so
    /// CheckBuildKick(buildFx.placeShake) complains about "buildFx.placeShake". Pass the field
    /// itself: a local variable would put its own name into the message.
    /// </summary>
    static void CheckBuildKick(double value, [CallerArgumentExpression(nameof(value))] string name = "") =>
        Require(value is >= 0 and <= 0.5, $"{name} must be in [0,0.5] cells");

    /// <summary>
    /// Zero is a valid count here, unlike maxPuffs, which must be at least 1. The name comes from
    /// the caller's argument text, as in CheckBuildKick.
    /// </summary>
    static void CheckPuffCount(int count, [CallerArgumentExpression(nameof(count))] string name = "") =>
        Require(count is >= 0 and <= 64, $"{name} must be in [0,64]");
}
