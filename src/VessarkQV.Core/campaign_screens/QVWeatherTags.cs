namespace VessarkQV.Core;

/// <summary>What a level has in store besides enemies: night, rain, ships.</summary>
public static class QVWeatherTags
{
    /// <param name="config">The numbers of the battle; null when they are not available: then there is no tag for ships.</param>
    public static QVStatusRule[] For(QVLevelDef? level, bool endless, QVConfigData? config) =>
        For(level?.scene, level?.sceneFlipWave ?? 0, level?.rainStartWave ?? 0, endless, config);

    public static QVStatusRule[] For(string? scene, int sceneFlipWave, int rainStartWave, bool endless, QVConfigData? config)
    {
        List<QVStatusRule> rules = [];
        if (HasNight(scene, sceneFlipWave, endless)) rules.Add(QVStatusRule.Night);
        if (HasRain(rainStartWave, endless)) rules.Add(QVStatusRule.Rain);
        if (HasShips(config)) rules.Add(QVStatusRule.Ship);
        return [.. rules];
    }

    /// <summary>An endless battle always has night and rain.</summary>
    public static bool HasNight(string? scene, int sceneFlipWave, bool endless) =>
        endless || QVScene.HasNight(QVScene.Resolve(scene, null), sceneFlipWave);

    public static bool HasRain(int rainStartWave, bool endless) => endless || QVWeather.HasRain(rainStartWave);

    public static bool HasShips(QVConfigData? config)
    {
        foreach (QVWaveDef? wave in config?.waves ?? [])
            foreach (QVWaveEntry? entry in wave?.entries ?? [])
                if (entry is { count: > 0 } && QVValidate.FindEnemy(config!, entry.enemy) is >= 0 and var enemy
                    && QVMath.IsTransport(config!.enemies[enemy])) return true;
        return false;
    }
}
