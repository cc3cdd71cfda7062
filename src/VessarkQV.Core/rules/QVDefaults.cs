namespace VessarkQV.Core;

/// <summary>The numbers that the game is played by while no numbers file says otherwise. This is the place to change a price.</summary>
public static partial class QVDefaults
{
    /// <summary>A new tree each time, so callers may change it.</summary>
    public static QVConfigData Create()
    {
        QVConfigData cfg = new()
        {
            gridCols = 9,
            gridRows = 14,
            waypoints = [4, 0, 4, 2, 0, 2, 0, 5, 8, 5, 8, 8, 0, 8, 0, 11, 4, 11, 4, 13],
            nav = new() { mode = "flow" },

            startGold = 260,
            startLives = 20,
            waveRewardBase = 80,
            waveRewardPerWave = 30,
            goalYieldGold = 5,
            goalYieldPeriod = 10,

            // Kills in the campaign pay nothing: houses, the goal and the waves do.
            bountyPct = 0,
            sellRefundRate = 0.7,

            upgradeCostMult2 = 1.5,
            upgradeCostMult3 = 3,
            damageLevelMult = 2.2,
            slowDuration = 2,
            hpScaleBase = 1.15,
            waveGapSeconds = 5,

            cloudShadow = QVCloudShadowDef.Default(),
            mapVignette = QVMapVignetteDef.Default(),
            nightScene = QVNightSceneDef.Default(),

            towers = Towers(),
            enemies = Enemies(),
            meta = QVMeta.CreateDefault(),
        };
        foreach (QVTowerDef tower in cfg.towers) tower.slowPct ??= [0, 0, 0];
        foreach (QVEnemyDef enemy in cfg.enemies) enemy.pressureWeight = QVMath.PressureWeight(cfg, enemy);
        ComposeWaves(cfg);
        return cfg;
    }
}
