using System.Diagnostics.CodeAnalysis;
using static VessarkQV.Core.QVValidate;

namespace VessarkQV.Core;

/// <summary>The rules around a level: which numbers it is played by, what it must keep to, and what a victory is worth.</summary>
public static partial class QVCampaign
{
    /// <summary>In the campaign, enemies do not grow stronger from wave to wave: the waves are written out.</summary>
    public const double CampaignHpGrowth = 1;
    public const int MaxStars = 2;
    public const string FileName = "levels_qv.json";

    /// <summary>Levels in which not all entrances are open from the start.</summary>
    static readonly string[] stagedLevels =
        ["alesia", "rubicon", "vallum", "aurelian", "catalaunum", "aquileia", "campania", "vessa476"];

    /// <summary>
    /// The numbers for a battle in this level: the given ones, except where the level has its own. Neither argument is changed.
    /// </summary>
    public static QVConfigData BuildConfig(QVConfigData baseCfg, QVLevelDef? level)
    {
        ArgumentNullException.ThrowIfNull(baseCfg);
        if (level == null) return baseCfg;

        QVConfigData cfg = baseCfg.ShallowCopy();
        LayBoard(cfg, level);
        LayBattle(cfg, level);
        LayRewards(cfg, level);

        NameLevel(level, () => QVValidate.Validate(cfg));
        ValidateVegetation(level, cfg.gridCols, cfg.gridRows);
        ValidateDecorations(level, cfg.gridCols, cfg.gridRows);
        ValidateLights(level, cfg.gridCols, cfg.gridRows);
        ValidateTerrain(level, cfg.gridCols, cfg.gridRows);
        return cfg;
    }

    /// <summary>0 for a defeat, 1 for a victory, 2 for one that cost few lives.</summary>
    public static int Stars(QVLevelDef level, int livesLeft, bool won)
    {
        if (!won || livesLeft < 1) return 0;
        return livesLeft >= Math.Max(level.starLives2, level.starLives3) ? MaxStars : 1;
    }

    static void LayBoard(QVConfigData cfg, QVLevelDef level)
    {
        cfg.gridCols = Own(level.gridCols, cfg.gridCols);
        cfg.gridRows = Own(level.gridRows, cfg.gridRows);
        // Before rows of that size are made: a mistyped number must not eat all memory.
        NameLevel(level, () => CheckBoardSize(cfg));

        cfg.waypoints = Own(level.waypoints, cfg.waypoints, atLeast: 4);
        cfg.roadCells = Own(level.road, cfg.roadCells);
        cfg.roadDecorCells = Own(level.roadDecor, cfg.roadDecorCells);
        cfg.wallCells = Own(level.walls, cfg.wallCells);
        if (level.playRect?.Length == 4) cfg.playRect = level.playRect;
        cfg.goalCell = Own(level.goal, cfg.goalCell, atLeast: 2);
        cfg.spawnCells = Own(level.spawns, cfg.spawnCells, atLeast: 2);
        cfg.seaSpawnCells = Own(level.seaSpawns, cfg.seaSpawnCells, atLeast: 2);
        cfg.landingCells = Own(level.landings, cfg.landingCells, atLeast: 2);
        if (level.terrain is { Length: > 0 })
        {
            cfg.terrainCells = TerrainCellsForBuild(level, cfg.gridCols, cfg.gridRows);
            cfg.seaCells = SeaRowsFrom(level.terrain, cfg.gridCols, cfg.gridRows);
        }

        // What stands on the numbers' own board has no place on another one.
        cfg.plantCells = PlantRows(level.vegetation, cfg.gridCols, cfg.gridRows);
        cfg.obstacleCells = ObstacleRows(level.decorations, cfg.gridCols, cfg.gridRows);
        cfg.bridges = BridgeQuads(level.bridges);
        cfg.prePlaced = level.prePlaced;
    }

    static void LayBattle(QVConfigData cfg, QVLevelDef level)
    {
        cfg.hpScaleBase = CampaignHpGrowth;
        cfg.stagedLandEntrances = stagedLevels.Contains(level.id);
        cfg.startGold = Own(level.startGold, cfg.startGold);
        cfg.startLives = Own(level.startLives, cfg.startLives);
        cfg.waves = Own(level.waves, cfg.waves);
        if (level.waveGapSeconds > 0) cfg.waveGapSeconds = level.waveGapSeconds;
        cfg.scene = level.scene;
        cfg.sceneFlipWave = level.sceneFlipWave;
        cfg.rainStartWave = level.rainStartWave;
    }

    static void LayRewards(QVConfigData cfg, QVLevelDef level)
    {
        int percent = Own(level.bountyPct, cfg.bountyPct);
        if (percent != 100) cfg.enemies = Array.ConvertAll(cfg.enemies, enemy => WithBounty(enemy, percent));

        cfg.waveRewardPaidWaves = Own(level.waveRewardPaidWaves, cfg.waveRewardPaidWaves);
        Require(level.waveRewardBase > 0 || level.waveRewardPerWave <= 0,
            $"level {level.id}: waveRewardPerWave is authored but waveRewardBase is not. The pair is authored together or not at all — a " +
            $"level cannot half-override the reward curve, because the half it kept would silently be the global one");
        if (level.waveRewardBase <= 0) return;
        cfg.waveRewardBase = level.waveRewardBase;
        cfg.waveRewardPerWave = Math.Max(0, level.waveRewardPerWave);
    }

    /// <summary>At least 1, unless the enemy or the level pays nothing.</summary>
    static QVEnemyDef WithBounty(QVEnemyDef enemy, int percent)
    {
        QVEnemyDef paid = enemy.Clone();
        double share = Math.Round((long)percent * enemy.bounty / 100.0, MidpointRounding.AwayFromZero);
        paid.bounty = percent == 0 || enemy.bounty <= 0 ? 0 : (int)Math.Clamp(share, 1, int.MaxValue);
        return paid;
    }

    static int Own(int authored, int numbers) => authored > 0 ? authored : numbers;

    [return: NotNullIfNotNull(nameof(numbers))]
    static T[]? Own<T>(T[]? authored, T[]? numbers, int atLeast = 1) => authored?.Length >= atLeast ? authored : numbers;

    /// <summary>Adds the level's id to the message: the checks of numbers do not know it.</summary>
    static void NameLevel(QVLevelDef level, Action check)
    {
        try
        {
            check();
        }
        catch (ArgumentException error)
        {
            throw new ArgumentException($"level {level.id}: {error.Message}", error);
        }
    }
}
