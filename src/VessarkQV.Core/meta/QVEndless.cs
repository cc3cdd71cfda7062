namespace VessarkQV.Core;

public static partial class QVEndless
{
    /// <summary>Stars that a level takes before it can be played without end.</summary>
    public const int StarsToUnlock = 2;

    public static bool IsUnlocked(QVProgress? progress, int levelIndex) => progress?.StarsFor(levelIndex) >= StarsToUnlock;

    public static bool AnyUnlocked(QVProgress? progress, int levelCount)
    {
        for (int i = 0; i < levelCount; i++)
            if (IsUnlocked(progress, i)) return true;
        return false;
    }

    /// <summary>The numbers of an endless battle on the map of a level. The seed decides when it rains; with 0 it never does.</summary>
    public static QVConfigData BuildConfig(QVConfigData baseCfg, QVLevelDef? level, int weatherSeed)
    {
        QVConfigData cfg = QVCampaign.BuildConfig(baseCfg, level == null ? null : MapOf(level)).ShallowCopy();
        QVEndlessParams p = cfg.endless;
        cfg.endlessRun = true;
        cfg.stagedLandEntrances = false;

        if (p.startGold > 0) cfg.startGold = p.startGold;
        if (p.startLives > 0) cfg.startLives = p.startLives;
        cfg.waveRewardBase = p.waveRewardBase;
        cfg.waveRewardPerWave = p.waveRewardPerWave;

        cfg.scene = QVScene.Day;
        cfg.sceneFlipWave = cfg.rainStartWave = 0;
        cfg.endlessSceneCycleWaves = Math.Max(p.dayNightCycleWaves, 0);
        cfg.endlessWeatherSeed = weatherSeed;

        // The size of a wave depends on how tough its enemies have grown.
        cfg.hpScaleBase = p.hpGrowth;
        cfg.waves = QVEndlessWaves.Table(cfg);
        QVValidate.Validate(cfg);
        return cfg;
    }

    /// <summary>The same battle in dry weather, cut down to its first waves.</summary>
    public static QVConfigData BuildPreviewConfig(QVConfigData baseCfg, QVLevelDef? level, int waves)
    {
        QVConfigData cfg = BuildConfig(baseCfg, level, weatherSeed: 0);
        cfg.waves = cfg.waves[..Math.Clamp(waves, 1, cfg.waves.Length)];
        return cfg;
    }

    /// <summary>The level without what an endless battle decides for itself. If it pays for its first waves only, that holds.</summary>
    static QVLevelDef MapOf(QVLevelDef level)
    {
        QVLevelDef map = level.CloneShallow();
        map.waves = null;
        map.waveGapSeconds = 0;
        map.startGold = map.startLives = 0;
        map.bountyPct = map.waveRewardBase = map.waveRewardPerWave = 0;
        map.scene = "";
        map.sceneFlipWave = map.rainStartWave = 0;
        return map;
    }
}
