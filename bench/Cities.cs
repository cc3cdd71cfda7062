using BenchmarkDotNet.Attributes;
using VessarkObrent.Core;

namespace Bench;

/// <summary>Steps of the city defence game late in a large wave of the fourth loop: a crowded city, and all enemies at its walls.</summary>
[MemoryDiagnoser]
public class Cities
{
    const double Step = 1 / 60f;

    /// <summary>Health of enemies and buildings. None may die or fall, or the measured steps would get easier and easier.</summary>
    const double Endless = 1e9;

    Sim2 city = null!;

    [GlobalSetup]
    public void Setup()
    {
        ObrentConfigData numbers = ObrentDefaults.Create();
        numbers.waveMaxSeconds = Endless;
        foreach (ObrentEnemyDef enemy in numbers.enemies) enemy.hp = Endless;
        foreach (ObrentWaveEntry entry in numbers.waves[8].entries) entry.count *= 10;
        city = new(numbers, synergy: true, persistDamage: true, startGold: int.MaxValue / 2);
        city.AddInitialCity();
        city.DevUnlockEra2();
        BKind[] kinds = [BKind.Arrow, BKind.Cannon, BKind.Wall, BKind.Ice, BKind.Ballista, BKind.Temple, BKind.Wall, BKind.Goldmine];
        for (int y = 5; y < 20; y++)
            for (int x = 3; x < 15; x++)
                if ((x + y) % 2 == 0) city.Build(kinds[city.Buildings.Count % kinds.Length], x, y);
        foreach (Building2 building in city.Buildings) building.hp = building.maxHp = Endless;

        while (city.NextWave < 39)
        {
            city.StartNextWave();
            city.DevSkipWave();
        }

        city.StartNextWave();
        for (int i = 0; i < 90 * 60; i++) city.Tick(Step);
        Console.WriteLine($"{city.Buildings.Count} buildings, {city.Enemies.Count} enemies");
    }

    [Benchmark]
    public void LateStep() => city.Tick(Step);
}
