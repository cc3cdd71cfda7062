namespace VessarkQV.Core.Tests;

/// <summary>How waves begin, follow each other and end. Steps of a quarter second keep the sums exact.</summary>
public sealed class WaveTests
{
    /// <summary>Two kinds that hardly move, without a crowd that could block the entrance.</summary>
    static QVConfigData Numbers(double gapSeconds, params QVWaveDef[] waves)
    {
        QVConfigData numbers = Staged.Road(Staged.Kind("grunt"), Staged.Kind("runner"));
        foreach (QVEnemyDef kind in numbers.enemies) kind.speed = 1e-9;
        numbers.crowd = null;
        numbers.waves = waves;
        numbers.waveGapSeconds = gapSeconds;
        return numbers;
    }

    static QVWaveDef Wave(double interval, params (string Kind, int Count)[] entries) => new()
    {
        interval = interval,
        entries = Array.ConvertAll(entries, entry => new QVWaveEntry { enemy = entry.Kind, count = entry.Count }),
    };

    static void Run(QVSim sim, double seconds)
    {
        for (double time = 0; time < seconds; time += 0.25) sim.Tick(0.25);
    }

    [Test]
    public void A_wave_comes_one_by_one_in_the_order_of_its_entries()
    {
        QVSim sim = new(Numbers(0, Wave(1, ("grunt", 3), ("runner", 2))));
        Assert.That(sim.StartNextWave(), Is.True);
        Assert.That(sim.StartNextWave(), Is.False, "it runs already");
        sim.Tick(0.25);
        Assert.That(sim.Enemies, Has.Count.EqualTo(1), "the first one comes at once");
        Run(sim, 3.75);
        Assert.That(string.Join(' ', sim.Enemies.Select(enemy => enemy.defIndex)), Is.EqualTo("0 0 0 1 1"));
    }

    [Test]
    public void Several_may_come_in_one_step()
    {
        QVSim sim = new(Numbers(0, Wave(0.1, ("grunt", 9))));
        sim.StartNextWave();
        sim.Tick(0.25);
        Assert.That(sim.Enemies, Has.Count.EqualTo(3));
    }

    [Test]
    public void Timed_waves_follow_by_the_clock_and_the_last_ends_when_all_are_gone()
    {
        QVSim sim = new(Numbers(10, Wave(1, ("grunt", 4)), Wave(1, ("runner", 1))));
        sim.StartNextWave();
        Run(sim, 3);
        sim.Enemies.RemoveRange(0, 2);
        Run(sim, 9.75);
        Assert.That((sim.WavesCompleted, sim.Gold), Is.EqualTo((0, 1000)));
        sim.Tick(0.25);
        Assert.That((sim.WavesCompleted, sim.Gold, sim.Phase, sim.Enemies.Count), Is.EqualTo((1, 1080, QVPhase.Wave, 2)));
        Run(sim, 60);
        Assert.That(sim.Phase, Is.EqualTo(QVPhase.Wave), "somebody is left");
        sim.Enemies.Clear();
        sim.Tick(0.25);
        Assert.That((sim.WavesCompleted, sim.Gold, sim.Phase, sim.CurrentWaveNumber), Is.EqualTo((2, 1160, QVPhase.Victory, 2)));
    }

    [Test]
    public void Mechanics_share_in_the_reward_and_hear_how_it_went()
    {
        QVSim sim = new(Numbers(0, Wave(1, ("grunt", 1)), Wave(1, ("grunt", 1))));
        Listener first = new(10), second = new(-100);
        sim.AttachMechanic(first);
        sim.AttachMechanic(second);
        sim.StartNextWave();
        sim.DevSkipWave();
        Assert.That((sim.Gold, sim.GoldEarned, sim.Phase), Is.EqualTo((990, 0, QVPhase.Build)), "80 + 10 - 100");
        Assert.That(first.Heard, Is.EqualTo("started, wave 1: 0 killed, 0 leaked, prep"));
        Assert.That(second.Heard, Is.EqualTo(first.Heard));
    }

    sealed class Listener(int tip) : SimMechanicBase
    {
        public string Heard = "";
        public override string Id => "listener";
        public override void OnWaveStarted(QVSim sim) => Heard += "started, ";
        public override int OnWaveReward(int nominal, QVSim sim) => nominal + tip;
        public override void OnWaveResolved(QVSim sim, WaveResult r) =>
            Heard += $"wave {r.waveNumber}: {r.killed} killed, {r.leaked} leaked, ";
        public override void OnPrepPhase(QVSim sim) => Heard += "prep";
    }

    [Test]
    public void Entrances_warn_until_the_last_one_has_come()
    {
        QVConfigData numbers = Drawn.Ostia();
        numbers.waves[1].entrances = [2];
        QVSim sim = new(numbers);
        Assert.That(Warnings(sim), Is.EqualTo("wave 0, at sea"));
        sim.StartNextWave();
        sim.Tick(0.25);
        Assert.That(Warnings(sim), Is.EqualTo("wave -1"));
        sim.DevSkipWave();
        Assert.That(Warnings(sim), Is.EqualTo("wave 1, on land at 16"));
        sim.DevSkipWave();
        sim.DevSkipWave();
        Assert.That(Warnings(sim), Is.EqualTo("wave 3, on land at 14 15 16, at sea"));
        Assert.That(string.Join(", ", sim.NextWavePreview().Select(kind => $"{numbers.enemies[kind.DefIndex].id} {kind.Count}")),
            Is.EqualTo("transport 1, grunt 13, armored 1"));
        sim.DevSetVictoryForAudit();
        Assert.That((Warnings(sim), sim.NextWavePreview().Count), Is.EqualTo(("wave -1", 0)));
    }

    static string Warnings(QVSim sim)
    {
        string text = $"wave {sim.AlertingWaveIndex}";
        if (sim.AlertingWaveUsesLandEntrances) text += ", on land at";
        for (int x = 0; x < sim.Cfg.gridCols; x++)
            if (sim.AlertingWaveUsesLandEntrance(x, 24)) text += $" {x}";
        return sim.AlertingWaveUsesSeaEntrances ? text + ", at sea" : text;
    }

    [Test]
    public void A_sandbox_starts_again_with_what_stands()
    {
        QVSim sim = new(Numbers(0, Wave(1, ("grunt", 1))));
        sim.DevGiveGold(-5000);
        sim.DevGiveLives(int.MaxValue);
        sim.StartNextWave();
        Assert.That(sim.DevSandboxRewind(), Is.False);
        sim.DevSkipWave();
        Assert.That((sim.Phase, sim.StartNextWave(), sim.DevSandboxRewind()), Is.EqualTo((QVPhase.Victory, false, true)));
        Assert.That((sim.Phase, sim.WavesCompleted, sim.Gold, sim.Lives), Is.EqualTo((QVPhase.Build, 0, 80, int.MaxValue)));
    }
}
