/*
 * Builds the complete set of numbers that the city runs on until a numbers file replaces it, and
 * again after a reset. Create fills in the plain values itself and takes the three tables from
 * Towers, Enemies and Waves, whose rows are built anew with each call, so two trees share no
 * array. The tables are tied together by text and position: waves name enemies by id, and
 * segmentEndWaves counts rows of the wave table.
 */
namespace VessarkObrent.Core;

/// <summary>The numbers that hold without a numbers file.</summary>
public static class ObrentDefaults
{
    /// <summary>A new tree with every call, which the caller may change.</summary>
    public static ObrentConfigData Create() => new()
    {
        gridColsEra1 = 9, gridRowsEra1 = 13,
        gridCols = 18, gridRows = 26,
        era2UnlockSegments = 9,
        era2SenateLevel = 2,
        startGold = 450,
        hpScaleBase = 1.12,
        waveRewardBase = 40, waveRewardPerWave = 20,
        upgradeCostMult2 = 1.5, upgradeCostMult3 = 3,
        damageLevelMult = 2.2,
        slowDuration = 2,
        bossLoopMult = 4,
        segmentEndWaves = [3, 6, 10],

        senateHp = 1000, senateValue = 1000,
        senateUpgradeCosts = [600, 1500, 3000],
        wallHp = 200, wallPrice = 90,
        towerHp = 300,
        farmHp = 150, farmPrice = 400,
        goldmineHp = 150, goldminePrice = 400,
        templeHp = 200, templePrice = 800,
        templeDamageBonus = 0.1,

        baseCapGold = 500,
        warehouseHp = 120, warehousePrice = 300,
        warehouseCaps = [2000, 4500, 8000],
        warehouseUpgradeMult2 = 2.5, warehouseUpgradeMult3 = 6,
        cityRatePerSec = 2.5, farmRatePerSec = 2, goldmineRatePerSec = 4.5,
        senateDownRateFactor = 0.5,
        clickGoldPerTap = 1,
        offlineSecondsPerSegment = 60,
        offlineCapSeconds = 3600,
        waveMaxSeconds = 90,

        repairCostFactor = 0.25, repairHpPerSec = 4,
        rebuildCostFactor = 0.7, senateRebuildCostFactor = 0.5,
        rebuildTranches = 4,
        combatBuildCostFactor = 1,
        sellRefundFactor = 0.6,

        plunderPerCarrier = 0.1, plunderWaveCapPct = 0.3,
        meleeInterval = 1,
        spawnSpreadFrac = 0.85,

        synergyIceAdjacentAtkSpd = 0.15, synergyIceCap = 0.3,
        synergyArcherPairDmg = 0.1,
        persistDamage = true,
        synergyEnabled = true,
        heartbeatSeconds = 30,
        towers = Towers(),
        enemies = Enemies(),
        waves = Waves(),
    };

    /// <summary>
    /// slowPct needs an entry for each tower level, since StepTower reads slowPct[level - 1]; a
    /// share of 0 makes Slow return at once. An aoeRadius left out stays 0, so the shot hits its
    /// target alone.
    /// </summary>
    static ObrentTowerDef[] Towers() =>
    [
        new()
        {
            // Armor comes off each hit: a raw 40 takes 35 from an armored enemy.
            id = "arrow", cost = 100, damage = 40, fireRate = 1, range = 2.5, slowPct = [0, 0, 0], projectileSpeed = 10, minSenateLevel = 1,
        },
        new()
        {
            id = "cannon", cost = 250, damage = 120, fireRate = 0.5, range = 2, aoeRadius = 1, slowPct = [0, 0, 0], projectileSpeed = 6,
            minSenateLevel = 2,
        },
        new()
        {
            id = "ice", cost = 150, damage = 20, fireRate = 0.8, range = 2.2, slowPct = [0.4, 0.5, 0.6], projectileSpeed = 9,
            minSenateLevel = 1,
        },
        new()
        {
            id = "ballista", cost = 300, damage = 320, fireRate = 0.33, range = 5, slowPct = [0, 0, 0], targetHighestHp = true,
            projectileSpeed = 14, minSenateLevel = 2,
        },
    ];

    /// <summary>
    /// The boss leaves scaleHp false, so HpForWave finds it by its id and multiplies by
    /// bossLoopMult per loop: 3000 in wave 10, 12000 in wave 20. Under another id it would stay at
    /// 3000.
    /// </summary>
    static ObrentEnemyDef[] Enemies() =>
    [
        new() { id = "grunt", hp = 50, speed = 1, bounty = 10, slowFactor = 1, scaleHp = true, attackDamage = 6 },
        new() { id = "runner", hp = 30, speed = 2, bounty = 10, slowFactor = 1, scaleHp = true, attackDamage = 6 },
        new() { id = "armored", hp = 240, speed = 0.6, bounty = 40, armor = 5, slowFactor = 1, scaleHp = true, attackDamage = 12 },
        new() { id = "boss", hp = 3000, speed = 0.5, bounty = 400, slowFactor = 0.5, attackDamage = 100 },
    ];

    /// <summary>
    /// Gates rotate across entries, not within each: in the third row five grunts take 0, 1, 0, 1,
    /// 0, then the runners 1 and 0. Adding or removing rows also shifts where loops begin, so
    /// segmentEndWaves must follow.
    /// </summary>
    static ObrentWaveDef[] Waves() =>
    [
        W(1.0, [0], E("grunt", 5)),
        W(0.9, [0], E("grunt", 6)),
        W(0.8, [0, 1], E("grunt", 5), E("runner", 2)),
        W(0.6, [2], E("runner", 6)),
        W(0.8, [0, 3], E("grunt", 6), E("armored", 1)),
        W(0.7, [1, 2], E("runner", 5), E("armored", 2)),
        W(0.6, [0, 1, 2], E("grunt", 12), E("runner", 5)),
        W(1.2, [3], E("armored", 4)),
        W(0.5, [0, 1, 2, 3], E("runner", 10), E("armored", 4)),
        W(2.0, [0], E("armored", 2), E("boss", 1)),
    ];

    /// <summary>
    /// The id must stand in Enemies, or FindEnemy gives -1 and Muster fails on that index.
    /// </summary>
    static ObrentWaveEntry E(string enemy, int count) => new() { enemy = enemy, count = count };

    /// <summary>
    /// Needs at least one gate, because Muster divides by their number.
    /// </summary>
    static ObrentWaveDef W(double interval, int[] gates, params ObrentWaveEntry[] entries) =>
        new() { interval = interval, gates = gates, entries = entries };
}
