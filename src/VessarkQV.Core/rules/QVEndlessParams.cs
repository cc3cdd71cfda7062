namespace VessarkQV.Core;

/// <summary>Battles without a last wave: how they grow, what they pay, and their weather.</summary>
public sealed class QVEndlessParams
{
    /// <summary>Far more waves than a player is expected to survive.</summary>
    public int waveCount = 200;

    // --- How waves grow. Each factor works from one wave to the next
    public double hpGrowth = 1.12;

    /// <summary>Hit points of the first wave, all enemies together.</summary>
    public double basePressure = 460;
    public double pressureGrowth = 1.24;

    /// <summary>Most enemies in a wave, without ships and bosses.</summary>
    public int maxBodiesPerWave = 90;

    // --- Seconds between two spawns, from the first wave down to the shortest
    public double startInterval = 1.05;
    public double minInterval = 0.42;
    public double intervalDecay = 0.975;

    // --- Gold and lives
    public int startGold = 550;
    public int startLives = 40;
    public int waveRewardBase = 60;
    public int waveRewardPerWave = 26;

    // --- Weather

    /// <summary>Waves that each day and each night lasts; 0: always day.</summary>
    public int dayNightCycleWaves = 3;

    /// <summary>The chance that it begins to rain with a wave, and that it stops.</summary>
    public double rainChanceAfterClear = 0.1;
    public double clearChanceAfterRain = 0.3;

    // --- Bosses
    public int bossFirstWave = 10;
    public int bossEveryWaves = 5;

    /// <summary>One more boss comes at a time after every this many waves.</summary>
    public int bossStackEveryWaves = 25;
}
