namespace VessarkQV.Core.Tests;

/// <summary>Day, night and rain.</summary>
public sealed class WeatherTests
{
    [TestCase("NIGHT", "", QVSceneMood.Night)]
    [TestCase("NIGHT", "Day", QVSceneMood.Day)]
    [TestCase("night", "dusk", QVSceneMood.Night)]
    [TestCase(null, null, QVSceneMood.Day)]
    [TestCase("day", "night", QVSceneMood.Night)]
    public void A_level_begins(string? scene, string? asked, QVSceneMood mood)
    {
        QVLevelDef? level = scene == null ? null : new() { scene = scene };
        Assert.That(QVScene.Resolve(level, asked), Is.EqualTo(mood));
    }

    [TestCase(0, "nnnnnnn")]
    [TestCase(6, "nnnnndd")]
    public void The_night_ends(int flipWave, string moods) =>
        Assert.That(Moods(7, wave => QVScene.MoodAtWave(QVSceneMood.Night, flipWave, wave)), Is.EqualTo(moods));

    [TestCase(0, "ddddddd")]
    [TestCase(3, "dddnnnd")]
    public void Endless_days(int cycle, string moods) =>
        Assert.That(Moods(7, wave => QVEndlessWeather.MoodAtWave(cycle, wave)), Is.EqualTo(moods));

    static string Moods(int waves, Func<int, QVSceneMood> moodAt) =>
        string.Concat(Enumerable.Range(1, waves).Select(wave => moodAt(wave) == QVSceneMood.Night ? 'n' : 'd'));

    [TestCase(0.9, 0.5, 2, 1)]
    [TestCase(0.5, 0.5, 2, 0.75)]
    [TestCase(0.1, 0.5, 0, 1)]
    public void Night_falls(double from, double dt, double seconds, double to) =>
        Assert.That(QVScene.BlendTowardMood(from, QVSceneMood.Night, dt, seconds), Is.EqualTo(to));

    [Test]
    public void Rain_slows_but_never_speeds_up() =>
        Assert.That(new[] { 0.7, 1.3, 0 }.Select(factor => QVWeather.SpeedMul(true, new() { rainSpeedMul = factor })),
            Is.EqualTo(new[] { 0.7, 1, 1 }));

    [Test]
    public void Chance_is_fixed()
    {
        Assert.That(QVMath.Hash01(0, 1), Is.EqualTo(0.21810155408456922));
        Assert.That(QVMath.Hash01(1, 1), Is.EqualTo(0.9605233219917864));
    }

    /// <summary>Two runs in turn, and waves out of order: the weather that is remembered must not mix them up.</summary>
    [Test]
    public void Endless_rain_is_the_same_for_everybody_who_asks()
    {
        QVEndlessParams fickle = new() { rainChanceAfterClear = 0.5, clearChanceAfterRain = 0.5 };
        foreach (int wave in new[] { 1, 2, 40, 7, 200, 3 })
            foreach (int seed in new[] { 1, 2, 2, 77 })
            {
                Assert.That(QVEndlessWeather.IsRainingAtWave(null, seed, wave), Is.EqualTo(Walk(0.1, 0.3, seed, wave)));
                Assert.That(QVEndlessWeather.IsRainingAtWave(fickle, seed, wave), Is.EqualTo(Walk(0.5, 0.5, seed, wave)));
            }
        Assert.That(QVEndlessWeather.IsRainingAtWave(fickle, 0, 40), Is.False);
    }

    static bool Walk(double rainChance, double clearChance, int seed, int wave)
    {
        bool raining = false;
        for (int k = 2; k <= wave; k++) raining = raining ? QVMath.Hash01(seed, k) >= clearChance : QVMath.Hash01(seed, k) < rainChance;
        return raining;
    }
}
