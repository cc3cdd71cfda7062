namespace VessarkQV.Core.Tests;

/// <summary>The built-in numbers, and how others take their place.</summary>
public sealed class NumbersTests
{
    [Test]
    public void Waves_follow_the_curve()
    {
        IEnumerable<string> waves = QVDefaults.Create().waves.Select(wave =>
            string.Join(", ", wave.entries!.Select(entry => $"{entry.enemy} {entry.count}")));
        Assert.That(string.Join('\n', waves), Is.EqualTo(
            """
            grunt 9, runner 16
            grunt 11, runner 4
            grunt 10, runner 24
            runner 21, grunt 5
            grunt 2, armored 5
            runner 8, armored 3
            grunt 19, runner 39
            armored 4, runner 11
            runner 3, armored 9
            boss 1, armored 9, grunt 7
            """));
    }
}
