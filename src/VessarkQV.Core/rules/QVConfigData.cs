using System.Text.Json.Serialization;

namespace VessarkQV.Core;

/// <summary>
/// All numbers of the main game, field by field as a numbers file has them. What a file leaves out keeps the value it has here, not the
/// built-in one of <see cref="QVDefaults"/>. To use other numbers, change a copy.
/// </summary>
public sealed class QVConfigData
{
    public const int MaxTowerLevel = 3;

    // --- The board. Rows are texts with one character for each cell, '#' marks it; lists of cells run x, y, x, y …
    public int gridCols;
    public int gridRows;

    /// <summary>Corners of the way, for battles whose enemies do not steer by themselves: see <see cref="QVNavParams.mode"/>.</summary>
    public int[] waypoints = [];
    public string[]? roadCells;

    /// <summary>Painted as road, but enemies do not walk there.</summary>
    public string[]? roadDecorCells;

    /// <summary>What the camera shows: x, y, columns, rows. Without it, the whole board.</summary>
    public int[]? playRect;

    /// <summary>The letters are those of the map: 'g' grass, 'w' water …</summary>
    public string[]? terrainCells;

    /// <summary>'g' grass, 'b' bush, 't' tree. Only trees are in the way of builders.</summary>
    public string[]? plantCells;
    public string[]? wallCells;
    public string[]? obstacleCells;

    /// <summary>The middle of the goal: x, y.</summary>
    public int[]? goalCell;
    public int[]? spawnCells;

    /// <summary>Not all entrances are open in the first waves.</summary>
    public bool stagedLandEntrances;

    /// <summary>Where ships sail.</summary>
    public string[]? seaCells;
    public int[]? seaSpawnCells;
    public int[]? landingCells;

    /// <summary>Four numbers each: size, 1 if it runs north to south, x, y.</summary>
    public int[]? bridges;
    public QVPrePlacedDef[]? prePlaced;

    // --- Gold and lives
    public int startGold;
    public int startLives;

    /// <summary>Share of the gold put into a tower that its sale brings back.</summary>
    public double sellRefundRate;

    // --- Growth, reward and pause from wave to wave

    /// <summary>Factor on the hit points of enemies for each further wave.</summary>
    public double hpScaleBase;
    public int waveRewardBase;

    /// <summary>Times the number of the wave, on top of the base.</summary>
    public int waveRewardPerWave;

    /// <summary>The first wave that brings no reward any more; 0: all do.</summary>
    public int waveRewardPaidWaves;

    /// <summary>Percent of their bounties that the enemies of a level pay.</summary>
    public int bountyPct = 100;

    // --- Towers of level 2 and 3

    /// <summary>Times the price of the tower.</summary>
    public double upgradeCostMult2;
    public double upgradeCostMult3;

    /// <summary>Factor for each level above the first.</summary>
    public double damageLevelMult;

    /// <summary>Seconds that a slow lasts after the hit.</summary>
    public double slowDuration;

    // --- Towers, enemies and waves
    public QVTowerDef[] towers = [];
    public QVEnemyDef[] enemies = [];
    public QVWaveDef[] waves = [];

    /// <summary>Seconds from the last spawn of a wave to the next wave, unless the wave has its own; 0: the player starts it.</summary>
    public double waveGapSeconds;

    /// <summary>Gold that the goal itself pays during a wave, and the seconds from one payment to the next; 0: nothing.</summary>
    public int goalYieldGold;
    public double goalYieldPeriod;

    // --- Experiments and design
    public ExperimentMeta experiment_meta = new();
    public B1Params b1 = new();
    public B4Params b4 = new();
    public QVPressureCurveDef pressureCurve = new();

    // --- Endless battles. The three that stay out of files are set when such a battle begins
    public QVEndlessParams endless = new();
    [JsonIgnore] public bool endlessRun;

    /// <summary>Waves from dusk to dawn and from dawn to dusk; 0: <see cref="scene"/> counts.</summary>
    [JsonIgnore] public int endlessSceneCycleWaves;

    /// <summary>0: <see cref="rainStartWave"/> counts.</summary>
    [JsonIgnore] public int endlessWeatherSeed;

    // --- Light and weather
    public QVBallistaFeelDef ballistaFeel = new();
    public QVCloudShadowDef cloudShadow = new();
    public QVMapVignetteDef mapVignette = new();
    public QVNightSceneDef nightScene = new();
    public QVRainSceneDef rainScene = new();

    /// <summary>"day" or "night" at the beginning; no text means day.</summary>
    public string scene = "";

    /// <summary>The wave in which day turns to night or night to day; 0: never.</summary>
    public int sceneFlipWave;

    /// <summary>The wave in which it begins to rain; 0: never.</summary>
    public int rainStartWave;

    // --- How enemies walk
    public QVCrowdParams? crowd = new();
    public QVNavParams? nav = new();

    // --- What hits look like
    public QVDamagePopupParams damagePopups = new();
    public QVBloodParams blood = new();
    public QVScreenShakeParams screenShake = new();
    public QVBuildFxParams buildFx = new();
    public QVImpactFxParams impactFx = new();

    // --- What hits do
    public QVCombatParams? combat = new();
    public QVFireParams? fire = new();

    // --- What experience buys
    public QVMetaParams meta = new();

    /// <summary>The copy shares all arrays and records: replace them, do not write into them.</summary>
    public QVConfigData ShallowCopy() => (QVConfigData)MemberwiseClone();
}
