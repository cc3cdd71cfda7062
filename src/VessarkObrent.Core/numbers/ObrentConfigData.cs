namespace VessarkObrent.Core;

/// <summary>
/// All numbers of the city defence game, field by field as a numbers file has them. What a file leaves out is 0, and then breaks a rule of
/// <see cref="ObrentValidate"/>, not the built-in value of <see cref="ObrentDefaults"/>. Rates are per second, distances in cells.
/// </summary>
public sealed class ObrentConfigData
{
    /// <summary>Holds for warehouses too.</summary>
    public const int MaxTowerLevel = 3;
    public const int MaxSenateLevel = 4;

    // --- The board, before and after era 2
    public int gridColsEra1, gridRowsEra1;
    public int gridCols, gridRows;
    public int era2UnlockSegments;
    public int era2SenateLevel;

    public int startGold;

    /// <summary>Hit points grow by this factor with each wave, for enemies that scale.</summary>
    public double hpScaleBase;
    public int waveRewardBase, waveRewardPerWave;

    /// <summary>Prices of levels 2 and 3, as multiples of the tower's own price.</summary>
    public double upgradeCostMult2, upgradeCostMult3;
    public double damageLevelMult;

    /// <summary>Seconds.</summary>
    public double slowDuration;

    /// <summary>The enemy "boss" grows by this factor each time the waves start over.</summary>
    public double bossLoopMult;

    /// <summary>Waves that close a segment, from 1; the last is the last wave of the table.</summary>
    public int[] segmentEndWaves = [];

    // --- Buildings
    public double senateHp;
    public int senateValue;

    /// <summary>Levels 2, 3 and 4.</summary>
    public int[] senateUpgradeCosts = [];
    public double wallHp;
    public int wallPrice;
    public double towerHp;
    public double farmHp;
    public int farmPrice;
    public double goldmineHp;
    public int goldminePrice;
    public double templeHp;
    public int templePrice;

    /// <summary>Each temple adds this share to the damage of all towers.</summary>
    public double templeDamageBonus;

    // --- Gold
    /// <summary>How much the city can hold without warehouses.</summary>
    public int baseCapGold;
    public double warehouseHp;
    public int warehousePrice;

    /// <summary>What a warehouse of each level holds.</summary>
    public int[] warehouseCaps = [];
    public double warehouseUpgradeMult2, warehouseUpgradeMult3;
    public double cityRatePerSec, farmRatePerSec, goldmineRatePerSec;

    /// <summary>What is left of the city's own income while the senate lies in ruins.</summary>
    public double senateDownRateFactor;
    public int clickGoldPerTap;

    /// <summary>Part of the file format; no rule reads it.</summary>
    public double offlineSecondsPerSegment;

    /// <summary>A longer absence earns no more.</summary>
    public double offlineCapSeconds;
    public double waveMaxSeconds;

    // --- Repairing, rebuilding, selling
    /// <summary>Repairing all hit points costs this share of the building's price.</summary>
    public double repairCostFactor;

    /// <summary>During a wave; between waves a repair takes no time.</summary>
    public double repairHpPerSec;
    public double rebuildCostFactor, senateRebuildCostFactor;

    /// <summary>A ruin is paid for in so many parts.</summary>
    public int rebuildTranches;

    /// <summary>Building during a wave costs this many times the price.</summary>
    public double combatBuildCostFactor;
    public double sellRefundFactor;

    // --- Enemies in the city
    /// <summary>The share of the city's gold that one plunderer puts into its bag.</summary>
    public double plunderPerCarrier;

    /// <summary>All plunderers of a wave together take no more than this share of the gold that was there when it began.</summary>
    public double plunderWaveCapPct;

    /// <summary>Seconds between two blows.</summary>
    public double meleeInterval;

    /// <summary>The share of an edge over which a gate spreads its enemies.</summary>
    public double spawnSpreadFrac = 0.85;

    // --- Neighbours
    /// <summary>Each frost altar beside a tower quickens it by this share, all together by the cap at most.</summary>
    public double synergyIceAdjacentAtkSpd, synergyIceCap;

    /// <summary>The share by which each other arrow tower beside it raises an arrow tower's damage.</summary>
    public double synergyArcherPairDmg;

    // --- Switches and tables
    public bool persistDamage;
    public bool synergyEnabled;

    /// <summary>From one regular line of the play log to the next.</summary>
    public double heartbeatSeconds;
    public ObrentTowerDef[] towers = [];
    public ObrentEnemyDef[] enemies = [];

    /// <summary>After the last one they start over.</summary>
    public ObrentWaveDef[] waves = [];

    /// <param name="m">Waves count from 1, through all loops.</param>
    public int WaveReward(int m) => waveRewardBase + m * waveRewardPerWave;

    /// <summary>How often the waves have started over.</summary>
    public int LoopOfWave(int m) => waves.Length == 0 ? 0 : (m - 1) / waves.Length;

    /// <summary>The wave's place in the table, from 1.</summary>
    public int WaveInLoop(int m) => waves.Length == 0 ? m : (m - 1) % waves.Length + 1;

    public bool IsSegmentEnd(int m) => Array.IndexOf(segmentEndWaves, WaveInLoop(m)) >= 0;

    /// <summary>-1: there is none.</summary>
    public int FindTower(string? id)
    {
        for (int i = 0; i < towers.Length; i++)
            if (towers[i].id == id) return i;
        return -1;
    }

    /// <inheritdoc cref="FindTower"/>
    public int FindEnemy(string? id)
    {
        for (int i = 0; i < enemies.Length; i++)
            if (enemies[i].id == id) return i;
        return -1;
    }
}

/// <summary>One kind of tower. The rules look for "arrow", "cannon", "ice" and "ballista".</summary>
public sealed class ObrentTowerDef
{
    public string id = "";
    public int cost;
    public double damage;

    /// <summary>Shots per second.</summary>
    public double fireRate;
    public double range;

    /// <summary>0: only the target is hit.</summary>
    public double aoeRadius;

    /// <summary>How much of its speed a hit enemy loses, for each level of the tower.</summary>
    public double[] slowPct = [];

    /// <summary>False: it shoots at the nearest enemy.</summary>
    public bool targetHighestHp;

    /// <summary>Only shown: the damage is done at once.</summary>
    public double projectileSpeed;
    public int minSenateLevel;
}

/// <summary>One kind of enemy.</summary>
public sealed class ObrentEnemyDef
{
    public string id = "";
    public double hp;
    public double speed;

    /// <summary>Gold for killing it.</summary>
    public int bounty;

    /// <summary>Taken off every hit.</summary>
    public double armor;

    /// <summary>How much of a slow it feels, 0 to 1.</summary>
    public double slowFactor;

    /// <summary>Gets tougher with each wave.</summary>
    public bool scaleHp;

    /// <summary>What a blow does to a building.</summary>
    public int attackDamage;
}

/// <summary>A group of enemies of one kind, which come one after the other.</summary>
public sealed class ObrentWaveEntry
{
    public string enemy = "";
    public int count;
}

/// <summary>One wave of the table.</summary>
public sealed class ObrentWaveDef
{
    /// <summary>Seconds between two enemies.</summary>
    public double interval;

    /// <summary>0 north, 1 south, 2 west, 3 east; the enemies take them in turn.</summary>
    public int[] gates = [];
    public ObrentWaveEntry[] entries = [];
}
