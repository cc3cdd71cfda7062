/*
 * Feeds faulty numbers to the validation and compares its refusals word for word. A case pairs the
 * expected message, or Fine for acceptance, with a change to the numbers that the factory Numbers
 * makes; Together joins several changes into one. The four tables probe limits from just outside,
 * and some from the limit itself. The last test goes the other way: by reflection it puts NaN into
 * the floating-point fields of the blocks and lists those that bring no refusal. A new limit
 * therefore needs a case here, and a new number without a check shows up there.
 */
using System.Reflection;
using static VessarkQV.Core.Tests.Refusals;

namespace VessarkQV.Core.Tests;

/// <summary>The blocks of numbers for scenes, battle, effects and endless battles.</summary>
public sealed class ValidationBlockTests
{
    /// <summary>
    /// Some limits depend on another number or a switch. With a texture of 64 a blur radius of 16
    /// passes and 17 does not, so the limit there is a quarter of the size. A direction is refused
    /// when both parts are zero. The numbers of a block that is off are not judged: overlayR = 5
    /// passes in a new nightScene, mistOpacity = 0.1 passes without mist, and overshootDeg = 100
    /// passes in a ballistaFeel that is not enabled. Once enabled, the same empty block is refused
    /// for its rotation speed of 0.
    /// </summary>
    [Test]
    public void Scenes() => Check(Numbers,
        ("cloudShadow.textureSize must be in [32, 512]", c => c.cloudShadow.textureSize = 31),
        ("cloudShadow.baseCells must be in [1, 16]", c => c.cloudShadow.baseCells = 17),
        ("cloudShadow.octaves must be in [1, 5]", c => c.cloudShadow.octaves = 0),
        ("cloudShadow.blurRadius out of range", Together(c => c.cloudShadow.textureSize = 64, c => c.cloudShadow.blurRadius = 17)),
        (Fine, Together(c => c.cloudShadow.textureSize = 64, c => c.cloudShadow.blurRadius = 16)),
        ("cloudShadow direction cannot be zero", c => c.cloudShadow.directionX = c.cloudShadow.directionY = 0),
        ("mapVignette.radius must be in [0.05, 2] (got 0.04)", c => c.mapVignette.radius = 0.04f),
        ("nightScene.overlayR must be in [0, 1] (got 5)", c => c.nightScene.overlayR = 5),
        (Fine, c => c.nightScene = new() { overlayR = 5 }),
        ("rainScene.mistOpacity must be in [0.15, 0.6] (got 0.1)", c => c.rainScene.mistOpacity = 0.1f),
        (Fine, Together(c => c.rainScene.mistEnabled = false, c => c.rainScene.mistOpacity = 0.1f)),
        ("ballistaFeel.rotationSpeedDegPerSec must be in [20, 720] (got 0)", c => c.ballistaFeel = new() { enabled = true }),
        (Fine, c => c.ballistaFeel = new() { overshootDeg = 100 }));

    /// <summary>
    /// The stiffness limits come from the step of 1/60 second: 30 / 60 = 0.5 passes, 30.5 / 60 =
    /// 0.508 does not. The burn interval uses the same step, so 1 / 60.0 passes and 0.0166 falls
    /// short. A number may meet two checks in turn: offRoadCost = 0 fails the general range, while
    /// 9 passes it and fails the rule of 10 road steps. Modes are compared with case, so "Flow" is
    /// refused. The instantHit cases run in order of checks: critical hits hide the ballista, the
    /// ballista hides the greekfire, and that hides the spikes, so each case first clears what
    /// stands before it.
    /// </summary>
    [Test]
    public void Battle() => Check(Numbers,
        ("crowd.traction is too stiff for the fixed timestep (traction*step must be <= 0.5)", c => c.crowd!.traction = 30.5),
        (Fine, c => c.crowd!.traction = 30),
        ("crowd.traction must be >= 4*crowd.lanePull or lane keeping oscillates", c => c.crowd!.lanePull = 2.5),
        ("crowd.maxOffset must be <= 0.5 (half a cell)", c => c.crowd!.maxOffset = 0.6),
        ("crowd.laneHalfWidth must be <= crowd.maxOffset", c => c.crowd!.laneHalfWidth = 0.45),
        ("crowd.bodyRadius must be <= 1 cell", c => c.crowd!.bodyRadius = 1.1),
        ("crowd.contactStiffness must be in [0,1]", c => c.crowd!.contactStiffness = 1.1),
        ("crowd.contactIterations must be in [0,16]", c => c.crowd!.contactIterations = 17),
        ("crowd.minSpeedFactor must be < 1", c => c.crowd!.minSpeedFactor = 1),
        ("nav.mode must be \"\", \"waypoint\" or \"flow\"", c => c.nav!.mode = "Flow"),
        (Fine, c => c.nav!.mode = ""),
        ("nav.offRoadCost must be in [1, 1000000000]", c => c.nav!.offRoadCost = 0),
        ("nav.containStrength must be <= 20", c => c.nav!.containStrength = 21),
        ("nav.boidsBasis must be \"flow\" or \"neighbour\"", c => c.nav!.boidsBasis = "Flow"),
        ("nav.offRoadCost must be >= 10 road steps", c => c.nav!.offRoadCost = 9),
        ("nav.boidsRadius must be <= 4 cells", c => c.nav!.boidsRadius = 5),
        ("nav.boidsWeight must be <= 4", c => c.nav!.boidsWeight = 5),
        ("nav.goalRadius must be in (0,1] cells", c => c.nav!.goalRadius = 0),
        ("nav.cornerCut must be in [0,1]", c => c.nav!.cornerCut = 2),
        ("nav.offRoadBias must be >= 1 (1 = plain bilinear)", c => c.nav!.offRoadBias = 0.9),
        ("nav.offRoadBias must be <= 6", c => c.nav!.offRoadBias = 7),
        ("nav.turnRate is too stiff for the fixed timestep (turnRate*step must be <= 0.5)", c => c.nav!.turnRate = 31),
        ("combat.aimError must be <= 1 cell per cell of range", c => c.combat!.aimError = 1.1),
        ("combat.hitRadius must be in (0,1.5] cells", c => c.combat!.hitRadius = 0),
        ("combat.shipBodyRadius must be in [0,1.5] cells", c => c.combat!.shipBodyRadius = 1.6),
        ("combat.minFlightTime must be in [0,2] seconds", c => c.combat!.minFlightTime = 2.1),
        ("combat.arcPerCell must be <= 2", c => c.combat!.arcPerCell = 2.1),
        ("combat.maxArc must be <= 6 cells", c => c.combat!.maxArc = 6.1),
        ("combat.pierceRangeMult must be in [1,4] — a bolt that stops short of the tower's own range cannot reach what the tower " +
            "targeted",
            c => c.combat!.pierceRangeMult = 0.9),
        ("combat.pierceRadius must be in (0,1.5] cells", c => c.combat!.pierceRadius = 0),
        ("combat.pierceFadeFraction must be in [0,1)", c => c.combat!.pierceFadeFraction = 1),
        ("combat.pierceDamageFalloff must be in (0,1]", c => c.combat!.pierceDamageFalloff = 0),
        ("combat.turnRangeMult must be in [1, 1000000000]", c => c.combat!.turnRangeMult = 0.9),
        ("combat.turnRangeMult must be in [1,4]", c => c.combat!.turnRangeMult = 4.1),
        ("combat.fireToleranceDeg must be in (0,180)", c => c.combat!.fireToleranceDeg = 180),
        ("combat.maxStuckArrows must be in [1,20000]", c => c.combat!.maxStuckArrows = 0),
        ("combat.stuckArrowFadeSeconds must be in (0,10]", c => c.combat!.stuckArrowFadeSeconds = 0),
        ("combat.critChance must be in [0,1]", c => c.combat!.critChance = 1.1),
        ("combat.critMult must be in (1,20] when critChance > 0", c => c.combat!.critMult = 1),
        (Fine, Together(c => c.combat!.critChance = 0, c => c.combat!.critMult = 1)),
        ("combat.instantHit pins this config to the pre-projectile kernel, which had no critical hits — set critChance to 0 in a " +
            "pinned config",
            c => c.combat!.instantHit = true),
        ("combat.instantHit pins this config to the pre-projectile kernel, but tower ballista is piercing — the old kernel cannot " +
            "resolve a bolt",
            PinToInstantHits),
        ("combat.instantHit pins this config to the pre-projectile kernel, but tower greekfire is incendiary — the old kernel has no " +
            "ground to set on fire",
            Together(PinToInstantHits, c => c.Tower("ballista").attackKind = "")),
        ("combat.instantHit pins this config to the pre-projectile kernel, but tower spikes is a trap — the old kernel has nobody to " +
            "settle it against",
            Together(PinToInstantHits, c => c.Tower("ballista").attackKind = c.Tower("greekfire").attackKind = "")),
        ("fire.patchDuration must be in (0,60] seconds", c => c.fire!.patchDuration = 0),
        ("fire.burnDuration must be in (0,60] seconds", c => c.fire!.burnDuration = 61),
        ("fire.burnTickInterval must be in [one sim step, 10] seconds", c => c.fire!.burnTickInterval = 0.0166),
        (Fine, c => c.fire!.burnTickInterval = 1 / 60.0),
        ("fire.maxPatches must be in [1,20000]", c => c.fire!.maxPatches = 0));

    /// <summary>
    /// A round bracket in a message excludes the limit, so the case uses the limit itself, such as
    /// 0 for a lifetime. A square bracket includes it, so the case steps just outside, such as 401
    /// for at most 400. Where two numbers bound each other, the case relies on the one it leaves
    /// alone: maxRimPuffs = 65 breaks the fixed range, while 4 is inside it and fails against
    /// minRimPuffs. Changing the numbers that Numbers supplies can therefore turn such a case from
    /// a refusal into an acceptance.
    /// </summary>
    [Test]
    public void Effects() => Check(Numbers,
        ("damagePopups.lifetime must be in (0,5] seconds", c => c.damagePopups.lifetime = 0),
        ("damagePopups.rise must be <= 5 cells", c => c.damagePopups.rise = 6),
        ("damagePopups.size must be in (0,3] cells", c => c.damagePopups.size = 0),
        ("damagePopups.killSizeMult must be in [1,4]", c => c.damagePopups.killSizeMult = 0.9),
        ("damagePopups.maxAlive must be in [1,400]", c => c.damagePopups.maxAlive = 401),
        ("damagePopups.critSizeMult must be in [1,4]", c => c.damagePopups.critSizeMult = 5),
        ("damagePopups.sizeRefDamage must be in (0,1e6]", c => c.damagePopups.sizeRefDamage = 0),
        ("damagePopups.sizeExponent must be in [0,1]", c => c.damagePopups.sizeExponent = 2),
        ("damagePopups.sizeMultMin must be in (0,1]", c => c.damagePopups.sizeMultMin = 0),
        ("damagePopups.sizeMultMax must be in [sizeMultMin,6]", c => c.damagePopups.sizeMultMax = 0.5),
        ("damagePopups.spawnAboveHead must be in [-0.6, 1000000000]", c => c.damagePopups.spawnAboveHead = -0.7),
        ("damagePopups.spawnAboveHead must be in [-0.6,2] cells", c => c.damagePopups.spawnAboveHead = 3),
        ("damagePopups.arcSpread must be in [0,2] cells", c => c.damagePopups.arcSpread = 3),
        ("damagePopups.arcTime must be in [0.05,1) of the lifetime", c => c.damagePopups.arcTime = 1),
        ("damagePopups.bounce must be in [0,1] of the throw's height", c => c.damagePopups.bounce = 2),
        ("damagePopups.outlineWidth must be in [0,0.25] of the number's height", c => c.damagePopups.outlineWidth = 0.3),
        ("blood.size must be in (0,3] cells", c => c.blood.size = 0),
        ("blood.killSizeMult must be in [1,4]", c => c.blood.killSizeMult = 0.9),
        ("blood.opacity must be in (0,1]", c => c.blood.opacity = 0),
        ("blood.killOpacityMult must be in [1,4]", c => c.blood.killOpacityMult = 5),
        ("blood.maxDecals must be in [1,40000]", c => c.blood.maxDecals = 0),
        ("blood.fadeSeconds must be in (0,10]", c => c.blood.fadeSeconds = 0),
        ("blood.sizeRefDamage must be > 0", c => c.blood.sizeRefDamage = 0),
        ("blood.sizeExponent must be in [0,1]", c => c.blood.sizeExponent = 2),
        ("blood.sizeMultMin must be in (0,sizeMultMax]", c => c.blood.sizeMultMin = 2),
        ("blood.sizeMultMax must be <= 6", c => c.blood.sizeMultMax = 7),
        ("blood.sizeJitter must be in [0,1)", c => c.blood.sizeJitter = 1),
        ("screenShake.critAmplitude must be in [0,1] cells — a whole cell of camera throw is a board that has come loose, not an impact",
            c => c.screenShake.critAmplitude = 2),
        ("screenShake.duration must be in (0,2] seconds", c => c.screenShake.duration = 0),
        ("screenShake.frequency must be in (0,120] Hz", c => c.screenShake.frequency = 121),
        ("buildFx.placeShake must be in [0,0.5] cells", c => c.buildFx.placeShake = 0.6),
        ("buildFx.upgradeShake must be in [0,0.5] cells", c => c.buildFx.upgradeShake = 0.6),
        ("buildFx.demolishShake must be in [0,0.5] cells", c => c.buildFx.demolishShake = 0.6),
        ("buildFx.puffSize must be in (0,3] cells", c => c.buildFx.puffSize = 0),
        ("buildFx.puffLife must be in (0,4] seconds", c => c.buildFx.puffLife = 5),
        ("buildFx.demolishLifeMult must be in [1,4]", c => c.buildFx.demolishLifeMult = 0.9),
        ("buildFx.placePuffs must be in [0,64]", c => c.buildFx.placePuffs = -1),
        ("buildFx.upgradePuffs must be in [0,64]", c => c.buildFx.upgradePuffs = 65),
        ("buildFx.demolishPuffs must be in [0,64]", c => c.buildFx.demolishPuffs = 65),
        ("buildFx.maxPuffs must be in [1,512]", c => c.buildFx.maxPuffs = 0),
        ("impactFx.puffSizeFraction must be in (0,1.5]", c => c.impactFx.puffSizeFraction = 0),
        ("impactFx.minPuffSize must be in (0,2] cells", c => c.impactFx.minPuffSize = 0),
        ("impactFx.puffLife must be in (0,4] seconds", c => c.impactFx.puffLife = 0),
        ("impactFx.rimPuffsPerCell must be in (0,64]", c => c.impactFx.rimPuffsPerCell = 0),
        ("impactFx.minRimPuffs must be in [0,64]", c => c.impactFx.minRimPuffs = 65),
        ("impactFx.maxRimPuffs must be in [0,64]", c => c.impactFx.maxRimPuffs = 65),
        ("impactFx.corePuffs must be in [0,64]", c => c.impactFx.corePuffs = 65),
        ("impactFx.maxRimPuffs must be >= minRimPuffs", c => c.impactFx.maxRimPuffs = 4),
        ("impactFx.pointRadius must be in (0,2] cells", c => c.impactFx.pointRadius = 0),
        ("impactFx.rise must be in [0,1] world units", c => c.impactFx.rise = 2),
        ("impactFx.maxPuffs must be in [1,512]", c => c.impactFx.maxPuffs = 513));

    /// <summary>
    /// 5000 waves pass and 5001 do not. NaN stands in for a bad chance because it compares false
    /// with everything: a check that asks for "below 0 or above 1" would let it through, one that
    /// asks for "not within 0 to 1" refuses it. The last case sets both parts of the wave income to
    /// 0, as the rule is about the pair.
    /// </summary>
    [Test]
    public void Endless() => Check(Numbers,
        ("endless.waveCount out of range (1..5000)", c => c.endless.waveCount = 5001),
        (Fine, c => c.endless.waveCount = 5000),
        ("endless.hpGrowth must be in [1, 1000000000]", c => c.endless.hpGrowth = 0.9),
        ("endless.startInterval must be in [0.01, 1000000000]", c => c.endless.startInterval = 0),
        ("endless.intervalDecay must be <= 1", c => c.endless.intervalDecay = 1.1),
        ("endless.maxBodiesPerWave must be >= 1", c => c.endless.maxBodiesPerWave = 0),
        ("endless.dayNightCycleWaves cannot be negative (0 = never switches)", c => c.endless.dayNightCycleWaves = -1),
        ("endless.rainChanceAfterClear must be in 0..1", c => c.endless.rainChanceAfterClear = 1.1),
        ("endless.clearChanceAfterRain must be in 0..1", c => c.endless.clearChanceAfterRain = double.NaN),
        ("endless purse cannot be negative", c => c.endless.startGold = -1),
        ("endless wave reward cannot be negative", c => c.endless.waveRewardPerWave = -1),
        ("endless.waveRewardBase and endless.waveRewardPerWave cannot both be 0 — an endless run with no wave income cannot outgrow " +
            "its own curve",
            c => c.endless.waveRewardBase = c.endless.waveRewardPerWave = 0));

    /// <summary>
    /// Replaces the whole combat block, so its other numbers fall back to their defaults.
    /// critChance must be 0, or the refusal over critical hits would come before the one over
    /// towers that the cases want to see.
    /// </summary>
    static void PinToInstantHits(QVConfigData c) => c.combat = new() { instantHit = true, critChance = 0 };

    /// <summary>A message calls a number by block and field, as it stands in the file.</summary>
    [Test]
    public void No_number_of_a_block_goes_unchecked_but_for_these()
    {
        List<string> unread = [];
        // Goes one level deep: the public fields of the configuration, then the public fields of
        // their types. Arrays have no such fields, so numbers in the rows of tables are not
        // reached, and neither are plain numbers that stand directly in the configuration.
        foreach (FieldInfo block in typeof(QVConfigData).GetFields())
            foreach (FieldInfo field in block.FieldType.GetFields())
            {
                // && binds before ||, so this skips static fields and whatever is neither double
                // nor float. The static part matters for plain numbers in the configuration:
                // double itself has constants such as MaxValue, which cannot be set.
                if (field.IsStatic || field.FieldType != typeof(double) && field.FieldType != typeof(float)) continue;
                // New numbers for each field, or the NaN of an earlier one would be reported in
                // place of this one.
                QVConfigData numbers = Numbers();
                // The block has to be switched on, since its numbers are not judged while it is
                // off and would all land in the list of unread ones.
                numbers.ballistaFeel = Feel();
                // float.NaN serves both types, as reflection widens a float for a double field but
                // does not narrow a double for a float field. The block must be an object that is
                // present: a null would make SetValue throw.
                field.SetValue(block.GetValue(numbers), float.NaN);
                string name = $"{block.Name}.{field.Name}";
                // A refusal is not enough. It must begin with the name of the very field that was
                // spoiled, so a message that blames another number, or words its rule without
                // "must be", fails here.
                if (Refusal(numbers) is { } message) Assert.That(message, Does.StartWith(name + " must be "));
                else unread.Add(name);
            }

        // The comparison is exact in both directions. A new number without a check lengthens the
        // list, and a number that gains a check must be taken out of it. The names stand in the
        // order in which reflection returns the fields.
        Assert.That(string.Join(' ', unread), Is.EqualTo(
            "b1.spikeMult b1.scoreWin b1.scoreLives b1.scoreFarmFinal b1.scoreFarmsLost b1.scoreGold " +
            "b4.scoreWin b4.scoreLives b4.scoreFarmFinal b4.scoreFarmsLost b4.scoreGold " +
            "combat.shipAimScatterMult combat.nightMissChance combat.nightMissSpread combat.beaconAimMult " +
            "combat.rainSpeedMul combat.rainIceAoeMul"));
    }

    /// <summary>
    /// These values have to pass by themselves, for instance 300 within the 20 to 720 allowed for
    /// rotation. If one did not, its refusal could come up while another field is being tried, and
    /// the wrong name would fail the test. Fields not set here keep their defaults.
    /// </summary>
    static QVBallistaFeelDef Feel() => new()
    {
        enabled = true,
        rotationSpeedDegPerSec = 300,
        overshootRecoverSec = 0.1f,
        recoilRecoverSec = 0.1f,
        idleReturnSpeedDegPerSec = 90,
    };
}
