/*
 * Builds the configuration and levels that tests of rules play with, using figures fixed here.
 * Battle puts together the board, prices, towers, enemies, waves and experience, then fills in the
 * values that depend on the rest. Level starts from a built-in level and lays its own lives over
 * it, and its own waves where the table has some. Both get their waves through Read, which hands
 * text to the same parser type, LevelText. Towers, enemies and perks are tied together by their id
 * strings, so an id changed in one table must change in the others and in the wave texts.
 */
namespace VessarkQV.Core.Tests;

/// <summary>
/// Numbers for tests of rules. They stay as they are when the game's own are tuned: then one test turns red, the one that says what ships.
/// </summary>
static class TestNumbers
{
    /// <summary>The levels that tests play, in this order, whatever comes between them in the game.</summary>
    public static readonly string[] Campaign =
    [
        "palatine", "capitoline", "ostia", "hannibal", "alesia", "rubicon",
        "vallum", "aurelian", "catalaunum", "aquileia", "campania", "vessa476",
    ];

    /// <summary>All that battles, prices and experience need, a new tree each time.</summary>
    public static QVConfigData Battle()
    {
        // The waypoints are x, y pairs on a board of 9 by 14: the road enters at (4,0), bends at
        // the edge columns 0 and 8, and leaves at (4,13) in the last row. Not everything is pinned
        // here: cloudShadow, mapVignette and nightScene come from their Default methods, and the
        // last enemies come from QVDefaults. The test's own enemies stand first in the array, so
        // their indices do not move when the game gains a kind.
        QVConfigData numbers = new()
        {
            gridCols = 9, gridRows = 14,
            waypoints = [4, 0, 4, 2, 0, 2, 0, 5, 8, 5, 8, 8, 0, 8, 0, 11, 4, 11, 4, 13],
            nav = new() { mode = "flow" },

            startGold = 260, startLives = 20,
            waveRewardBase = 80, waveRewardPerWave = 30,
            goalYieldGold = 5, goalYieldPeriod = 10,
            bountyPct = 0,
            sellRefundRate = 0.7,
            upgradeCostMult2 = 1.5, upgradeCostMult3 = 3,
            damageLevelMult = 2.2, slowDuration = 2,
            hpScaleBase = 1.15,
            waveGapSeconds = 5,
            cloudShadow = QVCloudShadowDef.Default(),
            mapVignette = QVMapVignetteDef.Default(),
            nightScene = QVNightSceneDef.Default(),
            pressureCurve = new()
            {
                source = "these tests",
                targetPressure = QVPressureCurveMath.Generate(new()
                {
                    waveCount = 10, basePressure = 805, trendGrowth = 1.32, spikeAmplitude = 0.15, dipDepth = 0.28, finaleMultiplier = 1.4,
                }),
            },

            towers = Towers(),
            enemies = [.. Enemies(), .. NewEnemies()],
            waves = Waves(),
            meta = Experience(),
        };
        // Only ice and mudpit state a slowPct. The others get three zeros, one for each tower
        // level, so that a lookup by level finds a number instead of null.
        foreach (QVTowerDef tower in numbers.towers) tower.slowPct ??= [0, 0, 0];
        // The weight is worked out from the whole configuration, so this must wait until the
        // initializer has finished. It also covers the kinds taken from the game, where NewEnemies
        // drops each id that Enemies already has: for a shared id the numbers here win.
        foreach (QVEnemyDef enemy in numbers.enemies) enemy.pressureWeight = QVMath.PressureWeight(numbers, enemy);
        return numbers;
    }

    /// <summary>The waves of the levels in which tests fight, as in the levels' files.</summary>
    static readonly Dictionary<string, string> waves = new()
    {
        ["palatine"] =
            """
            2.1  9.3  grunt 5
            2.4  9.3  grunt 8
            1.7  9.3  grunt 11
            1.6  0    grunt 8
            """,
        ["capitoline"] =
            """
            2.3  20.4  grunt 6
            1.8  20.4  grunt 3
            1.6  20.4  grunt 6
            1.4  10.2  grunt 5
            1.2  34.1  grunt 5, armored 1
            0.9  0     grunt 12, armored 1
            """,
        ["ostia"] =
            """
            1.9   55    transport 1  cargo grunt 5
            2     20    grunt 5
            1.7   20    grunt 10
            1.3   33.3  transport 1, grunt 13, armored 1
            1.1   33.3  transport 2, grunt 13, armored 1
            0.9   33.3  transport 3, grunt 18, armored 1
            0.25  0     grunt 70, armored 5
            """,
        ["hannibal"] =
            """
            2.85  20.1  grunt 6
            3     20.1  grunt 7
            2.55  20.1  grunt 10
            2.05  33.5  grunt 11, armored 2
            1.75  33.5  grunt 11, runner 3, armored 2
            1.6   33.5  grunt 12, armored 5
            3     0     grunt 3, boss 1
            """,
    };

    /// <summary>
    /// The id is in the table of waves, so this level has four waves of grunts alone, 5 + 8 + 11 +
    /// 8 = 32 of them, whatever its built-in file holds.
    /// </summary>
    public static QVLevelDef Palatine() => Level("palatine");

    /// <summary>The harbour town.</summary>
    public static QVLevelDef Ostia() => Level("ostia");

    /// <summary>The board of a level, with numbers of the tests.</summary>
    public static QVLevelDef Level(string id)
    {
        QVLevelDef level = QVCampaign.ReadBuiltIn(id);
        // Three stars need as many lives as the battle starts with, so one lost life already costs
        // a star; 15 of 20 are the mark for two.
        level.startLives = level.starLives3 = 20;
        level.starLives2 = 15;
        // Only the four levels in the table get waves from here. For any other id the built-in
        // waves stay, and those do change when the game is tuned.
        if (waves.TryGetValue(id, out string? own)) level.waves = Read(own);
        return level;
    }

    /// <summary>
    /// The heading line is put in front because the texts hold only the rows of a level file's
    /// waves section. A row is two numbers, then kinds with their counts, parted by commas; a kind
    /// may carry its own load, as in "transport 1  cargo grunt 5". The parameter hides the table of
    /// the same name.
    /// </summary>
    static QVWaveDef[] Read(string waves) => new LevelText("waves of a test", new StringReader("waves\n" + waves)).Read().waves!;

    /// <summary>
    /// Ten rows, matching the waveCount of 10 from which Battle generates its pressure curve. They
    /// name just grunt, runner, armored and boss; the first row sends 9 + 16 = 25 enemies.
    /// </summary>
    static QVWaveDef[] Waves() => Read(
        """
        1     0  grunt 9, runner 16
        0.9   0  grunt 11, runner 4
        0.85  0  grunt 10, runner 24
        0.6   0  runner 21, grunt 5
        0.8   0  grunt 2, armored 5
        0.7   0  runner 8, armored 3
        0.6   0  grunt 19, runner 39
        1.1   0  armored 4, runner 11
        0.5   0  runner 3, armored 9
        2     0  boss 1, armored 9, grunt 7
        """);

    /// <summary>
    /// The order counts for tests that pick a tower by index. A field left out keeps the default of
    /// QVTowerDef, apart from slowPct, which Battle fills. The three entries of slowPct belong to
    /// levels 1 to 3, so ice at level 2 slows by 0.5. The long muzzle heights of cannon and
    /// ballista are not the same doubles as 0.19 and 0.2125, so rounding them would shift results
    /// that are compared exactly.
    /// </summary>
    static QVTowerDef[] Towers() =>
    [
        new()
        {
            id = "house", attackKind = "yield", footprint = 2, cost = 30,
            yieldGold = 10, yieldPeriod = 10,
        },
        new()
        {
            id = "arrow", attackKind = "ballistic", cost = 100,
            damage = 10, fireRate = 1.4, range = 3.2, aimError = 0.14,
            projectileSpeed = 10, arcHeight = 0.07, arcVertexAt = 0.38, muzzleHeight = 0.72, stickOnMiss = true,
        },
        new()
        {
            id = "brazier", attackKind = "beacon", cost = 55,
            range = 2,
        },
        new()
        {
            id = "cannon", attackKind = "ballistic", cost = 240,
            damage = 20, armorPen = 1350, fireRate = 0.28, range = 2, aoeRadius = 0.56, aimError = 0.495, targetHighestArmor = true,
            projectileSpeed = 2.2, arcHeight = 0.3, muzzleHeight = 0.18999999999999995,
        },
        new()
        {
            id = "ice", attackKind = "ballistic", cost = 90,
            damage = 1, fireRate = 0.349, range = 2.2, aoeRadius = 0.55,
            projectileSpeed = 9, arcHeight = 0.14, muzzleHeight = 1.1,
            slowPct = [0.4, 0.5, 0.6],
        },
        new()
        {
            id = "ballista", attackKind = "piercing", cost = 300,
            damage = 80, armorPen = 60, fireRate = 0.25, range = 5, targetHighestHp = true, turnSpeedDegPerSec = 300,
            projectileSpeed = 14, muzzleHeight = 0.21249999999999991, muzzleForward = 0.675,
        },
        new()
        {
            id = "greekfire", attackKind = "incendiary", cost = 95,
            damage = 1.5, fireRate = 4, range = 2.4, aoeRadius = 0.5, aimError = 0.3,
            projectileSpeed = 7, arcHeight = 0.3, muzzleHeight = 0.84,
        },
        new()
        {
            id = "spikes", attackKind = "trap", placement = "road", cost = 60,
            damage = 25, armorPen = 30, fireRate = 0.4, windup = 0.64, riseDelay = 0.4,
        },
        new()
        {
            id = "mudpit", attackKind = "mire", placement = "road", cost = 55,
            slowPct = [0.35, 0.45, 0.55],
        },
    ];

    /// <summary>
    /// A new array each time, which Battle uses for its list and NewEnemies for the ids to leave
    /// out. Berserker and boss state no slowFactor and so keep the class's default, unlike the
    /// other kinds with their 1; the boss leaves out scaleHp as well. Cargo names other kinds by
    /// id: the chariot gives up three grunts by the death delivery, the transport six grunts and
    /// one armored by the mooring one.
    /// </summary>
    static QVEnemyDef[] Enemies() =>
    [
        new() { id = "grunt", hp = 50, speed = 1, bounty = 10, livesCost = 1, slowFactor = 1, scaleHp = true },
        new() { id = "runner", hp = 30, speed = 2.4, bounty = 10, livesCost = 1, slowFactor = 1, scaleHp = true, dodge = 0.5 },
        new() { id = "armored", hp = 300, speed = 0.6, armor = 100, bounty = 40, livesCost = 2, slowFactor = 1, scaleHp = true },
        new()
        {
            id = "drummer", hp = 140, speed = 1, bounty = 40, livesCost = 1, slowFactor = 1, scaleHp = true,
            slowResistPct = 0.6, slowResistRadius = 4.5,
        },
        new()
        {
            id = "druid", hp = 120, speed = 1, bounty = 40, livesCost = 1, slowFactor = 1, scaleHp = true,
            healPerSec = 6, healRadius = 2,
        },
        new()
        {
            id = "chariot", hp = 260, speed = 1.2, armor = 40, bounty = 45, livesCost = 2, slowFactor = 1, scaleHp = true,
            cargo = [new() { enemy = "grunt", count = 3 }], cargoDelivery = QVMath.CargoDeliveryDeath,
        },
        new() { id = "berserker", hp = 200, speed = 1.4, armor = 30, bounty = 45, livesCost = 2, scaleHp = true, regenPerSec = 10 },
        new() { id = "boss", hp = 3000, speed = 0.5, bounty = 400, livesCost = 20, regenPerSec = 20 },
        new()
        {
            id = "transport", hp = 40, speed = 0.5, armor = 1400, livesCost = 1, slowFactor = 1, scaleHp = true,
            cargo = [new() { enemy = "grunt", count = 6 }, new() { enemy = "armored", count = 1 }],
            cargoDelivery = QVMath.CargoDeliveryMoor,
        },
    ];

    /// <summary>Kinds that the game has got since then: its levels need them.</summary>
    static IEnumerable<QVEnemyDef> NewEnemies() =>
        QVDefaults.Create().enemies.ExceptBy(Enemies().Select(enemy => enemy.id), enemy => enemy.id);

    /// <summary>
    /// Each tower from Towers has an entry here with two perks; house and arrow cost no experience.
    /// Most values are factors on the tower's own number, but some are added or are durations.
    /// Grapeshot is a factor: 0.56 * 11 / 7 = 0.88 for the cannon's radius. It must be written
    /// 11.0, since 11 / 7 in whole numbers would give 1 and the perk would do nothing.
    /// </summary>
    static QVMetaParams Experience() => new()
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

    static QVTowerMetaDef Tower(string id, int xp, params QVTowerPerkDef[] perks) => new() { id = id, unlockCost = xp, perks = perks };

    /// <summary>
    /// A perk has two prices: xp becomes unlockCost and gold becomes goldCost. The second value
    /// stays 0 unless it is named, as it is for mechanism alone.
    /// </summary>
    static QVTowerPerkDef Perk(string id, string effect, double value, int xp, int gold, double value2 = 0) =>
        new() { id = id, effect = effect, value = value, value2 = value2, unlockCost = xp, goldCost = gold };
}
