namespace Engine.Tests;

/// <summary>Texts with places for values. Null: shown as they stand.</summary>
public class PatternTests
{
    [TestCase("Wave {0} of {1}", "Wave 2.5 of 7")]
    [TestCase("{0:0.00}s, {1,3}, {1:N0}, {0:F10}", "2.50s,   7, 7, 2.5000000000")]
    [TestCase("{0:#,##0.0000}", "2.5000")]
    [TestCase("{0:F999999}", null)]
    [TestCase("{0,-999999}", null)]
    [TestCase("{0,5:D999999}", null)]
    [TestCase("{2}", null)]
    [TestCase("{0", null)]
    public void Values_are_filled_in(string pattern, string? text) => Assert.That(Pattern.Fill(pattern, 2.5, 7), Is.EqualTo(text));
}
