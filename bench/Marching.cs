using BenchmarkDotNet.Attributes;
using VessarkQV.Core;

namespace Bench;

/// <summary>One step of a battle in which the harbour town's road is full of enemies, and nobody shoots at them.</summary>
public class Marching
{
    QVSim sim = null!;

    [Params(50, 100, 200)]
    public int Enemies;

    [GlobalSetup]
    public void Setup()
    {
        QVConfigData numbers = QVCampaign.BuildConfig(QVDefaults.Create(), QVCampaign.ReadBuiltIn(2));
        numbers.startLives = 1000;
        numbers.prePlaced = null;
        // The slowest crowd closest together: more do not fit on this road.
        numbers.waves = [new() { interval = 0.01, entries = [new() { enemy = "boss", count = Enemies }] }];
        sim = new(numbers);
        sim.StartNextWave();
        while (sim.Enemies.Count < Enemies && sim.LeakedThisWave == 0) sim.Tick(1 / 60.0);
    }

    /// <summary>So short that everybody stays where he is, however often it is measured.</summary>
    [Benchmark]
    public void Step() => sim.Tick(1e-12);
}
