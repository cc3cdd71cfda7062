namespace VessarkQV.Core.Tests;

/// <summary>Waves that are composed to a wanted pressure.</summary>
public sealed class WaveGeneratorTests
{
    /// <summary>Hit points do not grow from wave to wave here.</summary>
    static readonly QVConfigData numbers = new()
    {
        hpScaleBase = 1,
        enemies =
        [
            new() { id = "hundred", hp = 100, speed = 1 },
            new() { id = "other hundred", hp = 100, speed = 1 },
            new() { id = "seven", hp = 7, speed = 1 },
        ],
    };

    [Test]
    public void The_curve_rises_in_a_sawtooth()
    {
        double[] expected = [460, 380.16, 801.504, 662.391, 1396.541, 1154.15, 2433.332, 2010.99, 4239.838, 6813.236];
        Assert.That(QVPressureCurveMath.Generate(new()), Is.EqualTo(expected).Within(0.0005));
    }

    [TestCase(300, "", "hundred, other hundred", "hundred 1, other hundred 2")]
    [TestCase(314, "", "hundred, seven", "hundred 3, seven 2")]
    [TestCase(214, "hundred 2", "seven", "hundred 2, seven 2")]
    [TestCase(100, "hundred 2", "seven", "hundred 2")]
    [TestCase(100, "hundred 0", "", "hundred 0")]
    [TestCase(0, "", "seven, hundred", "seven 1")]
    public void A_wave_is_filled_up(double target, string always, string pool, string wave)
    {
        QVWaveSpec spec = new()
        {
            fixedEntries = Array.ConvertAll(Split(always), entry => (entry[..^2], entry[^1] - '0')),
            flexiblePool = Split(pool),
        };
        QVWaveEntry[] entries = QVWaveGenerator.SolveWave(numbers, 1, target, spec, out _, out _);
        Assert.That(string.Join(", ", entries.Select(entry => $"{entry.enemy} {entry.count}")), Is.EqualTo(wave));
    }

    static string[] Split(string list) => list.Split(", ", StringSplitOptions.RemoveEmptyEntries);

    [TestCase("nobody", 100, "wave 1: unknown enemy 'nobody'")]
    [TestCase("", 100, "wave 1: empty wave spec (no fixed entries, no flexible pool)")]
    [TestCase("seven", 1e12, "wave 1: 'seven' with 7 hit points cannot fill 1000000000000")]
    [TestCase("hundred", 150, "wave 1: best achievable relative error 33.33 % exceeds tolerance 2 % (target=150.0, actual=200.0) -- " +
        "widen the flexible pool (add a finer-grained enemy type) or adjust the curve for this wave.")]
    public void A_wave_that_cannot_be_filled_is_refused(string pool, double target, string message) => Assert.That(
        () => QVWaveGenerator.GenerateWaves(numbers, [target], new() { specs = [new() { flexiblePool = Split(pool) }] }, [1], 0.02),
        Throws.Exception.Message.EqualTo(message));
}
