/*
 * Checks what Pattern.Fill writes into format strings, when it returns null instead, and how nouns
 * bend to a count of one.
 */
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

    /// <summary>
    /// The noun follows the whole number before it: "lives" becomes "life" for 1, while 11 and 21,
    /// which only end in 1, keep the plural.
    /// </summary>
    [TestCase(1, 1, "1 wave · 1 kill, 1 life left")]
    [TestCase(1, 21, "1 wave · 21 kills, 21 lives left")]
    [TestCase(11, 0, "11 waves · 0 kills, 0 lives left")]
    public void A_single_thing_is_no_plural(int first, int second, string text) =>
        Assert.That(Pattern.Fill("{0} waves · {1} kills, {1} lives left", first, second), Is.EqualTo(text));
}
