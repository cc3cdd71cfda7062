namespace VessarkQV.Core;

public sealed class QVEndlessParams
{
    public int waveCount = 200;
    public double hpGrowth = 1.12;
    public double basePressure = 460;
    public double pressureGrowth = 1.24;
    public int maxBodiesPerWave = 90;
    public double startInterval = 1.05;
    public double minInterval = 0.42;
    public double intervalDecay = 0.975;
    public int startGold = 550;
    public int startLives = 40;
    public int waveRewardBase = 60;
    public int waveRewardPerWave = 26;
    public int dayNightCycleWaves = 3;
    public double rainChanceAfterClear = 0.1;
    public double clearChanceAfterRain = 0.3;
    public int bossFirstWave = 10;
    public int bossEveryWaves = 5;
    public int bossStackEveryWaves = 25;
}
