namespace VessarkQV.Core;

/// <summary>Day, night and rain of the battle's waves, and the light of its beacons.</summary>
public sealed partial class QVSim
{
    public QVSceneMood Mood => MoodAtWave(CurrentWaveNumber);
    public bool IsNight => Mood == QVSceneMood.Night;
    public bool IsRaining => IsRainingAtWave(CurrentWaveNumber);
    QVSceneMood FirstMood => QVScene.Resolve(Cfg.scene, null);

    public QVSceneMood MoodAtWave(int n) => Cfg.endlessSceneCycleWaves > 0
        ? QVEndlessWeather.MoodAtWave(Cfg.endlessSceneCycleWaves, n)
        : QVScene.MoodAtWave(FirstMood, Cfg.sceneFlipWave, n);

    public bool EverNight => Cfg.endlessSceneCycleWaves > 0
        ? QVEndlessWeather.EverNight(Cfg.endlessSceneCycleWaves, WavesTotal)
        : QVScene.HasNight(FirstMood, Cfg.sceneFlipWave);

    public bool IsRainingAtWave(int n) => Cfg.endlessWeatherSeed != 0
        ? QVEndlessWeather.IsRainingAtWave(Cfg.endless, Cfg.endlessWeatherSeed, n)
        : QVWeather.IsRainingAtWave(Cfg.rainStartWave, n);

    public bool EverRains => Cfg.endlessWeatherSeed != 0
        ? QVEndlessWeather.EverRains(Cfg.endless, Cfg.endlessWeatherSeed)
        : QVWeather.HasRain(Cfg.rainStartWave);

    /// <summary>For shots at what no beacon lights.</summary>
    public double NightMissChance() => QVScene.MissChance(Mood, CombatNumbers);

    public double RainSpeedMul() => QVWeather.SpeedMul(IsRaining, CombatNumbers);

    /// <summary>Rain puts out what burns: such a tower does nothing and reaches nowhere.</summary>
    public bool DousedByRain(QVTowerDef? def) => QVWeather.Douses(IsRaining, def);

    public bool LitByBeacon(double x, double y)
    {
        foreach (QVTower tower in Towers)
            if (Reaches(tower, LightRangeOf(tower), x, y)) return true;
        return false;
    }

    /// <summary>0 for all that is no beacon.</summary>
    double LightRangeOf(QVTower tower) => QVMath.IsBeacon(DefOf(tower)) ? RangeOf(tower) : 0;

    static bool Reaches(QVTower beacon, double range, double x, double y)
    {
        double dx = beacon.cellX + 0.5 - x, dy = beacon.cellY + 0.5 - y;
        return range > 0 && dx * dx + dy * dy <= range * range;
    }

    /// <summary>
    /// Marks the enemies that a beacon lights. Every tower asks for that, so it is done once a step, after all have moved.
    /// </summary>
    internal void LightEnemies()
    {
        foreach (QVEnemy enemy in Enemies) enemy.lit = false;
        foreach (QVTower tower in Towers)
        {
            double range = LightRangeOf(tower);
            if (range <= 0) continue;
            foreach (QVEnemy enemy in Enemies) enemy.lit |= Reaches(tower, range, enemy.posX + enemy.offX, enemy.posY + enemy.offY);
        }
    }
}
