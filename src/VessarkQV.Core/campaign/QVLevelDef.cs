namespace VessarkQV.Core;

/// <summary>
/// One level of the campaign as its author wrote it. <see cref="QVCampaign.BuildConfig"/> lays it over the numbers in force: 0 or nothing
/// keeps theirs, unless a field says otherwise. Rows are texts with one character for each cell, '#' marks it; lists of cells run
/// x, y, x, y …
/// </summary>
public sealed class QVLevelDef
{
    /// <summary>Unique. The level's texts have it in their keys.</summary>
    public string id = "";

    /// <summary>The file of a built-in level, as "ostia.txt"; empty: it is not built in.</summary>
    internal string file = "";
    public int gridCols;
    public int gridRows;
    public int[]? waypoints;

    /// <summary>Stays 0: all levels begin with the same purse, which the numbers fix.</summary>
    public int startGold;
    public int startLives;
    public QVWaveDef[]? waves;

    /// <summary>Seconds from the last spawn of a wave to the next wave.</summary>
    public double waveGapSeconds;

    /// <summary>Lives left for the best rating: the larger one of the two counts.</summary>
    public int starLives2;
    public int starLives3;

    /// <summary>The scenes: when the level opens, at daybreak after a night, and in the first rain.</summary>
    public QVDialogueLine[]? dialogue;
    public QVDialogueLine[]? dawnDialogue;
    public QVDialogueLine[]? rainDialogue;

    /// <summary>What stands on the board. Without any, the numbers' own plants, obstacles and buildings go too.</summary>
    public QVVegetationDef[]? vegetation;
    public QVMapDecorationDef[]? decorations;
    public QVLightDef[]? lights;
    public QVPrePlacedDef[]? prePlaced;

    /// <summary>The letters are those of the map: 'g' grass, 'w' water …</summary>
    public string[]? terrain;

    /// <summary>Turns earth into the ground of a city.</summary>
    public string[]? cityBase;

    /// <summary>Burnt ground, where nothing can be built.</summary>
    public string[]? scorched;
    public string[]? road;
    public string[]? walls;

    /// <summary>Painted as road, but enemies do not walk there.</summary>
    public string[]? roadDecor;

    /// <summary>What the camera shows: x, y, columns, rows.</summary>
    public int[]? playRect;

    /// <summary>The middle of the goal: x, y.</summary>
    public int[]? goal;
    public int[]? spawns;
    public int[]? seaSpawns;
    public int[]? landings;

    /// <summary>"day" or "night" at the beginning; no text means day, whatever the numbers say.</summary>
    public string scene = "";

    /// <summary>The wave in which day turns to night or night to day; 0: never.</summary>
    public int sceneFlipWave;

    /// <summary>The wave in which it begins to rain; 0: never.</summary>
    public int rainStartWave;
    public QVBridgeDef[]? bridges;

    /// <summary>What the enemies are called here: see <see cref="QVLoc.EnemyName"/>.</summary>
    public string enemyNameSet = "";

    /// <summary>Percent of their bounties that the enemies pay.</summary>
    public int bountyPct;

    /// <summary>Set together with <see cref="waveRewardPerWave"/> or not at all.</summary>
    public int waveRewardBase;

    /// <summary>The first wave that brings no reward any more.</summary>
    public int waveRewardPaidWaves;
    public int waveRewardPerWave;

    /// <summary>The copy shares all arrays and records: replace them, do not write into them.</summary>
    public QVLevelDef CloneShallow() => (QVLevelDef)MemberwiseClone();
}
