/*
 * Checks an ObrentConfigData before it is used. Validate runs the Check methods one after another,
 * and each passes its numbers to the small helpers at the end of the class, which report a broken
 * rule through Require. Nothing is stored between calls, yet later checks lean on earlier ones:
 * CheckWaves reads the last segment end, which CheckProgress has shown to exist, and looks up
 * enemies whose rows CheckEnemies has gone through. Each message names the number or rule that
 * failed.
 */
namespace VessarkObrent.Core;

/// <summary>
/// The rules that numbers must keep before a city lives by them. The first broken one ends the check: an <see cref="ArgumentException"/>
/// names it. The numbers are never changed, and the order of the rules is fixed.
/// </summary>
public static class ObrentValidate
{
    /// <summary>No number may be larger.</summary>
    public const double MaxNumber = 1e9;
    /// <summary>
    /// Counts the spawns of all entries of a wave together, not of one entry: 300 and 200 pass, 300
    /// and 201 do not.
    /// </summary>
    public const int MaxSpawnsPerWave = 500;

    /// <summary>
    /// An upgrade leads from one senate level to the next, so there is one price fewer than there
    /// are levels. The gate count is also written out in the "0..3" message of CheckWaves and as
    /// the array size in BoardMarks; change them together.
    /// </summary>
    const int Levels = ObrentConfigData.MaxTowerLevel, SenateUpgrades = ObrentConfigData.MaxSenateLevel - 1, Gates = 4;

    /// <summary>
    /// Returns normally only if all rules hold. A null config gives an ArgumentNullException, which
    /// a handler for ArgumentException catches too.
    /// </summary>
    public static void Validate(ObrentConfigData c)
    {
        ArgumentNullException.ThrowIfNull(c);
        CheckGrid(c);
        CheckProgress(c);
        CheckBuildings(c);
        CheckIncome(c);
        CheckRepairs(c);
        CheckPlunder(c);
        CheckSynergies(c);
        CheckTowers(c.towers);
        CheckEnemies(c.enemies);
        // Has to come after CheckProgress: with an empty segmentEndWaves, its index from the end
        // would throw an IndexOutOfRangeException instead of naming a rule.
        CheckWaves(c);
    }

    /// <summary>
    /// Both limits are included, so a min of 0 lets 0 pass. NaN and the infinities fail first,
    /// under a message of their own.
    /// </summary>
    public static void Chk(double value, double min, string name)
    {
        Require(double.IsFinite(value), name + " not finite");
        Require(value >= min && value <= MaxNumber, name + " out of range");
    }

    static void CheckGrid(ObrentConfigData c)
    {
        Require(c.gridColsEra1 >= 3 && c.gridRowsEra1 >= 3, "era1 grid too small");
        // Together with the next rule this also keeps the era1 grid within 256 by 256, as it can't
        // be larger than the full one.
        Require(c.gridCols >= c.gridColsEra1 && c.gridRows >= c.gridRowsEra1, "full grid must be >= era1 grid");
        Require(c.gridCols <= 256 && c.gridRows <= 256, "grid too large");
    }

    static void CheckProgress(ObrentConfigData c)
    {
        Whole(c.startGold, 1, "startGold");
        Chk(c.hpScaleBase, 1, "hpScaleBase");
        Require(c.waveRewardBase >= 0 && c.waveRewardPerWave >= 0, "wave reward negative");
        // Neither reward is negative here, so this refuses only the case in which both are 0; a
        // base of 0 with 5 per wave passes.
        Require(c.waveRewardBase > 0 || c.waveRewardPerWave > 0, "economy would die");
        Chk(c.upgradeCostMult2, 0, "upgradeCostMult2");
        Chk(c.upgradeCostMult3, 0, "upgradeCostMult3");
        Positive(c.damageLevelMult, "damageLevelMult");
        Positive(c.slowDuration, "slowDuration");
        Chk(c.bossLoopMult, 1, "bossLoopMult");

        Require(c.segmentEndWaves.Length > 0, "segmentEndWaves empty");
        // Starting from 0 forces the first end to be at least 1. Equal neighbours fail as well: 5,
        // 10, 10 stops at the third entry.
        int previous = 0;
        foreach (int wave in c.segmentEndWaves)
        {
            Require(wave > previous, "segmentEndWaves must increase");
            previous = wave;
        }
    }

    static void CheckBuildings(ObrentConfigData c)
    {
        Chk(c.senateHp, 1, "senateHp");
        Require(c.senateValue >= 1, "senateValue");
        Require(c.senateUpgradeCosts.Length == SenateUpgrades, $"senateUpgradeCosts must have {SenateUpgrades} entries");
        Chk(c.wallHp, 1, "wallHp");
        Require(c.wallPrice >= 1, "wallPrice");
        Chk(c.towerHp, 1, "towerHp");
        Chk(c.farmHp, 1, "farmHp");
        Require(c.farmPrice >= 1, "farmPrice");
        Chk(c.goldmineHp, 1, "goldmineHp");
        Chk(c.templeHp, 1, "templeHp");
        Chk(c.templeDamageBonus, 0, "templeDamageBonus");
        Whole(c.baseCapGold, 1, "baseCapGold");
        Chk(c.warehouseHp, 1, "warehouseHp");
        Require(c.warehousePrice >= 1, "warehousePrice");
        // One entry for each level, no more and no fewer, so a change of MaxTowerLevel also calls
        // for new tables here and in the slowPct of each tower.
        Require(c.warehouseCaps.Length == Levels, $"warehouseCaps must have {Levels} entries");
        foreach (int cap in c.warehouseCaps) Whole(cap, 1, "warehouseCaps entry");
    }

    /// <summary>
    /// Rates, gold per tap and offline seconds per segment may be 0, but the offline cap and the
    /// longest wave time must be above it.
    /// </summary>
    static void CheckIncome(ObrentConfigData c)
    {
        Chk(c.warehouseUpgradeMult2, 0, "warehouseUpgradeMult2");
        Chk(c.warehouseUpgradeMult3, 0, "warehouseUpgradeMult3");
        Chk(c.cityRatePerSec, 0, "cityRatePerSec");
        Chk(c.farmRatePerSec, 0, "farmRatePerSec");
        Chk(c.goldmineRatePerSec, 0, "goldmineRatePerSec");
        Share(c.senateDownRateFactor, "senateDownRateFactor");
        Whole(c.clickGoldPerTap, 0, "clickGoldPerTap");
        Chk(c.offlineSecondsPerSegment, 0, "offlineSecondsPerSegment");
        Positive(c.offlineCapSeconds, "offlineCapSeconds");
        Positive(c.waveMaxSeconds, "waveMaxSeconds");
    }

    static void CheckRepairs(ObrentConfigData c)
    {
        Positive(c.repairCostFactor, "repairCostFactor");
        Positive(c.repairHpPerSec, "repairHpPerSec");
        Chk(c.rebuildCostFactor, 0, "rebuildCostFactor");
        Chk(c.senateRebuildCostFactor, 0, "senateRebuildCostFactor");
        Require(c.rebuildTranches > 0, "rebuildTranches must be > 0");
        Chk(c.combatBuildCostFactor, 0, "combatBuildCostFactor");
        Share(c.sellRefundFactor, "sellRefundFactor");
    }

    static void CheckPlunder(ObrentConfigData c)
    {
        Share(c.plunderPerCarrier, "plunderPerCarrier");
        Share(c.plunderWaveCapPct, "plunderWaveCapPct");
        Positive(c.meleeInterval, "meleeInterval");
        Share(c.spawnSpreadFrac, "spawnSpreadFrac");
    }

    static void CheckSynergies(ObrentConfigData c)
    {
        Chk(c.synergyIceAdjacentAtkSpd, 0, "synergyIceAdjacentAtkSpd");
        Chk(c.synergyIceCap, 0, "synergyIceCap");
        Chk(c.synergyArcherPairDmg, 0, "synergyArcherPairDmg");
        Positive(c.heartbeatSeconds, "heartbeatSeconds");
    }

    static void CheckTowers(ObrentTowerDef?[] towers)
    {
        Require(towers.Length > 0, "towers empty");
        foreach (ObrentTowerDef? tower in towers)
        {
            // A null row and a row without an id both end here, because tower?.id is null for
            // either. The direct throw also tells the compiler that tower is not null below, which
            // a call of Require would not.
            if (string.IsNullOrEmpty(tower?.id)) throw new ArgumentException("tower missing id");
            string name = "tower " + tower.id;
            Require(tower.cost >= 1 && tower.cost <= MaxNumber, name + " cost");
            Above0(tower.damage, name + " damage");
            Above0(tower.fireRate, name + " fireRate");
            Above0(tower.range, name + " range");
            Chk(tower.aoeRadius, 0, name + " aoe");
            Require(tower.slowPct.Length == Levels, $"{name} slowPct needs {Levels}");
            // 0 is allowed, so a tower without a slow still lists a 0 for each level. 1 is
            // excluded: 0.99 passes, 1 fails, and so does NaN, which matches no range.
            foreach (double slow in tower.slowPct) Require(slow is >= 0 and < 1, name + " slowPct[i] in [0,1)");
            Above0(tower.projectileSpeed, name + " projSpeed");
            Require(tower.minSenateLevel is >= 1 and <= ObrentConfigData.MaxSenateLevel, name + " minSenateLevel");
        }
    }

    static void CheckEnemies(ObrentEnemyDef?[] enemies)
    {
        Require(enemies.Length > 0, "enemies empty");
        foreach (ObrentEnemyDef? enemy in enemies)
        {
            if (string.IsNullOrEmpty(enemy?.id)) throw new ArgumentException("enemy missing id");
            string name = "enemy " + enemy.id;
            Above0(enemy.hp, name + " hp");
            Above0(enemy.speed, name + " speed");
            Require(enemy.bounty >= 0, name + " bounty");
            Chk(enemy.armor, 0, name + " armor");
            Share(enemy.slowFactor, name + " slowFactor");
            Require(enemy.attackDamage >= 0, name + " attackDamage");
        }
    }

    static void CheckWaves(ObrentConfigData c)
    {
        Require(c.waves.Length > 0, "waves empty");
        // As the ends increase, this places them all between 1 and the wave count. With 10 waves,
        // the ends 5, 10 pass and 5, 9 fail.
        Require(c.segmentEndWaves[^1] == c.waves.Length, "last segmentEndWaves must equal wave count");
        foreach (ObrentWaveDef? wave in c.waves)
        {
            if (wave == null || wave.entries.Length == 0) throw new ArgumentException("wave with no entries");
            Above0(wave.interval, "wave interval");
            Require(wave.gates.Length > 0, "wave gates empty");
            foreach (int gate in wave.gates) Require(gate is >= 0 and < Gates, "gate must be 0..3");

            // A long, because a single count may be as large as an int can hold: 500 plus
            // 2147483647 would wrap to a negative int and slip under the limit.
            long spawns = 0;
            foreach (ObrentWaveEntry? entry in wave.entries)
            {
                // The pattern refuses a null entry as well as a count of 0 or less.
                if (entry is not { count: >= 1 }) throw new ArgumentException("wave entry count > 0");
                Require(c.FindEnemy(entry.enemy) >= 0, "wave references unknown enemy " + entry.enemy);
                spawns += entry.count;
                Require(spawns <= MaxSpawnsPerWave, $"wave spawns > {MaxSpawnsPerWave}");
            }
        }
    }

    /// <summary>
    /// The limit matters for an int too, which can reach about 2.1 billion.
    /// </summary>
    static void Whole(int value, int min, string name) => Require(value >= min && value <= MaxNumber, name + " out of range");

    /// <summary>
    /// Chk has already refused negative and non-finite values, so the second rule only has 0 left
    /// to catch.
    /// </summary>
    static void Positive(double value, string name)
    {
        Chk(value, 0, name);
        Require(value > 0, name + " must be > 0");
    }

    static void Above0(double value, string name)
    {
        Chk(value, 0, name);
        Require(value > 0, name + " > 0");
    }

    /// <summary>
    /// A fraction with both ends included: 0 and 1 pass, while 1.5 gets through Chk and fails at
    /// the second rule.
    /// </summary>
    static void Share(double value, string name)
    {
        Chk(value, 0, name);
        Require(value <= 1, name + " in [0,1]");
    }

    /// <summary>
    /// The rule text becomes the message of the exception. Callers build it even when the rule
    /// holds, since arguments are evaluated before the call.
    /// </summary>
    static void Require(bool kept, string rule)
    {
        if (!kept) throw new ArgumentException(rule);
    }
}
