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
            if (QVMath.IsBeacon(Cfg.towers[tower.defIndex]) && LightOf(tower).Reaches(x, y)) return true;
        return false;
    }

    /// <summary>The towers ask about many bodies in each step, so the lights are gathered once.</summary>
    internal void RebuildBeaconIndex()
    {
        beaconsThisTick.Clear();
        foreach (QVTower tower in Towers)
            if (QVMath.IsBeacon(Cfg.towers[tower.defIndex])) beaconsThisTick.Add(LightOf(tower));
    }

    bool LitThisTick(QVEnemy enemy)
    {
        foreach (Light beacon in beaconsThisTick)
            if (beacon.Reaches(enemy.posX + enemy.offX, enemy.posY + enemy.offY)) return true;
        return false;
    }

    Light LightOf(QVTower beacon) =>
        new(beacon.cellX + 0.5, beacon.cellY + 0.5, RangeOf(beacon, Cfg.towers[beacon.defIndex]));

    readonly record struct Light(double X, double Y, double Range)
    {
        public bool Reaches(double x, double y) => Range > 0 && (X - x) * (X - x) + (Y - y) * (Y - y) <= Range * Range;
    }
}
