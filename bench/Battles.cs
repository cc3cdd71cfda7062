using BenchmarkDotNet.Attributes;
using VessarkQV.Core;

namespace Bench;

/// <summary>
/// Steps of large battles in the harbour town, against 30 towers of all kinds. Read the ratios, which hardly depend on the machine:
/// a step of the full road should take less than five times as long as comparing all pairs of its crowd, and rain should cost nothing.
/// </summary>
[MemoryDiagnoser]
public class Battles
{
    const int Steps = 300, Towers = 30;

    QVSim fullRoad = null!, wave100 = null!, wave100InRain = null!;
    (double X, double Y)[] places = [];

    [GlobalSetup]
    public void Setup()
    {
        fullRoad = FullRoad();
        places = [.. fullRoad.Enemies.Select(enemy => (enemy.posX, enemy.posY))];
        wave100 = Endless(weatherSeed: 0);
        int seed = 1;
        while (!QVEndlessWeather.IsRainingAtWave(wave100.Cfg.endless, seed, 100)) seed++;
        wave100InRain = Endless(seed);
    }

    /// <summary>Twice, since a step pushes the crowd apart twice.</summary>
    [Benchmark(Baseline = true)]
    public int AllPairs() => CountNear(places) + CountNear(places);

    static int CountNear(ReadOnlySpan<(double X, double Y)> places)
    {
        int near = 0;
        for (int i = 0; i < places.Length; i++)
        {
            (double x, double y) = places[i];
            for (int j = i + 1; j < places.Length; j++)
            {
                double dx = x - places[j].X, dy = y - places[j].Y;
                if (dx * dx + dy * dy < 0.01) near++;
            }
        }
        return near;
    }

    [Benchmark(OperationsPerInvoke = Steps)]
    public void FullRoadStep() => Run(fullRoad);

    [Benchmark(OperationsPerInvoke = Steps)]
    public void Wave100Step() => Run(wave100);

    [Benchmark(OperationsPerInvoke = Steps)]
    public void Wave100InRainStep() => Run(wave100InRain);

    [Benchmark]
    public QVSim Copy() => fullRoad.Clone();

    /// <summary>The same seconds each time. Among so many steps the copying hardly counts.</summary>
    static void Run(QVSim start)
    {
        QVSim battle = start.Clone();
        for (int i = 0; i < Steps; i++) battle.Tick(1 / 60.0);
    }

    /// <summary>About 190 enemies of all kinds that walk, slow and tough: more do not fit.</summary>
    static QVSim FullRoad()
    {
        QVConfigData numbers = QVCampaign.BuildConfig(QVDefaults.Create(), QVCampaign.ReadBuiltIn("ostia"));
        numbers.enemies = Array.ConvertAll(numbers.enemies, enemy => enemy.Clone());
        foreach (QVEnemyDef enemy in numbers.enemies)
        {
            enemy.hp = 1e9;
            enemy.speed = 0.5;
        }
        string[] kinds = [.. numbers.enemies.Where(enemy => !QVMath.IsTransport(enemy)).Select(enemy => enemy.id)];
        QVWaveEntry[] mixed = [.. Enumerable.Range(0, 400).Select(i => new QVWaveEntry { enemy = kinds[i % kinds.Length], count = 1 })];
        numbers.waves = [new() { interval = 0.01, entries = mixed }];
        QVSim battle = Fortified(numbers);
        while (battle.Time < 100) battle.Tick(1 / 60.0);
        return battle;
    }

    /// <summary>In the middle of the wave.</summary>
    static QVSim Endless(int weatherSeed)
    {
        QVSim battle = Fortified(QVEndless.BuildConfig(QVDefaults.Create(), QVCampaign.ReadBuiltIn("ostia"), weatherSeed));
        while (battle.WavesCompleted < 99) battle.DevSkipWave();
        while (battle.Enemies.Count < 80) battle.Tick(1 / 60.0);
        return battle;
    }

    static QVSim Fortified(QVConfigData numbers)
    {
        QVSim battle = new(numbers);
        battle.DevGiveGold(1_000_000);
        battle.DevGiveLives(1_000_000);
        for (int y = 0; y < numbers.gridRows; y++)
            for (int x = 0; x < numbers.gridCols; x++)
                if (battle.Towers.Count < Towers) battle.Build(battle.Towers.Count % numbers.towers.Length, x, y);
        battle.StartNextWave();
        return battle;
    }
}
