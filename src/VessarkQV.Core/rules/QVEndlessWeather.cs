namespace VessarkQV.Core;

/// <summary>Day, night and rain of a battle without end. The same seed always brings the same weather.</summary>
public static class QVEndlessWeather
{
    /// <summary>From here on the weather stays as it is.</summary>
    const int LastWave = 100_000;

    static readonly QVEndlessParams defaults = new();

    /// <summary>
    /// The run that was asked about last. A battle asks about the same wave thousands of times a step, and the answer depends on all waves
    /// before it. One per thread, since tools fight many battles at once.
    /// </summary>
    [ThreadStatic] static RainChain? chain;

    /// <summary>Each day and each night lasts for the given waves; 0: always day.</summary>
    public static QVSceneMood MoodAtWave(int cycleWaves, int waveNumber) =>
        cycleWaves > 0 && Math.Max(waveNumber - 1, 0) / cycleWaves % 2 == 1 ? QVSceneMood.Night : QVSceneMood.Day;

    public static bool EverNight(int cycleWaves, int waveCount) => cycleWaves > 0 && cycleWaves < waveCount;

    /// <summary>Without a seed it never rains; the first wave is always dry.</summary>
    public static bool IsRainingAtWave(QVEndlessParams? p, int seed, int waveNumber)
    {
        if (waveNumber <= 1 || !EverRains(p, seed)) return false;
        p ??= defaults;
        if (chain?.IsOf(seed, p) != true) chain = new(seed, p);
        return chain.IsRainingAtWave(Math.Min(waveNumber, LastWave));
    }

    public static bool EverRains(QVEndlessParams? p, int seed) => seed != 0 && (p ?? defaults).rainChanceAfterClear > 0;

    /// <summary>Each wave's weather follows from the one before it, so the list grows up to the latest wave that was asked about.</summary>
    sealed class RainChain(int seed, QVEndlessParams p)
    {
        readonly double rainChance = p.rainChanceAfterClear, clearChance = p.clearChanceAfterRain;
        readonly List<bool> raining = [false];

        public bool IsOf(int otherSeed, QVEndlessParams other) =>
            seed == otherSeed && rainChance == other.rainChanceAfterClear && clearChance == other.clearChanceAfterRain;

        public bool IsRainingAtWave(int waveNumber)
        {
            while (raining.Count < waveNumber)
            {
                double chance = QVMath.Hash01(seed, raining.Count + 1);
                raining.Add(raining[^1] ? chance >= clearChance : chance < rainChance);
            }
            return raining[waveNumber - 1];
        }
    }
}
