/*
 * Measures the texts of every language against the room that the test cases give them. No page is
 * opened: one loose label does the measuring, so a case has to be changed by hand when the layout
 * or letter size of its place changes. Texts that are too long are gathered, and one run reports
 * them all.
 */
using System.Text.RegularExpressions;

namespace VessarkQV.Game.Tests;

/// <summary>Whether every text fits its place. A complaint names the file, the line and the key.</summary>
public sealed class RoomTests
{
    // Keys, width of their place, smallest size of English and of Chinese letters, lines.
    [TestCase("campaign.(starHint3|starPerfect)|endless.newRecord", 800, 32.8f, 36.4f, 1)]
    [TestCase("campaign.resultAlone", 800, 32.8f, 36.4f, 2)]
    [TestCase("level.name.*", 244, 20, 25, 1)]
    [TestCase("level.brief.*|endless.brief", 825, 40, 44, 5)]
    [TestCase("dlg.*", 800, 37.4f, 41.6f, 5)]
    [TestCase("enemy.name.*", 450, 32, 31, 1)]
    [TestCase("enemy.intel.*", 640, 28, 31, 3)]
    [TestCase("tut.(look|house|arrow|launch|more|catapult|brazier|night|fit).*", 400, 28.6f, 28.6f, 3)]
    [TestCase("tut.marchNeeds.*|arsenal.(needXp|slot.*)|campaign.wipeDone", 740, 37, 42, 1)]
    [TestCase("tower.trait.*", 324, 23.4f, 23.4f, 3)]
    [TestCase("ui.(damage|range|rate|slow|yield).*", 328, 26, 26, 1)]
    [TestCase("ui.deny.*", 588, 34, 34, 2)]
    [TestCase("ui.wave.*Sub", 920, 44, 44, 1)]
    [TestCase("ui.status.*", 392, 26, 26, 1)]
    public void Texts_fit(string keys, float width, float english, float chinese, int lines)
    {
        using Headless game = new();
        Label label = new();
        List<string> tooLong = [];
        foreach (string language in QVLoc.Languages)
        {
            label.Style.FontSize = language == QVLoc.En ? english : chinese;
            // Measured after the font size is set, since the height of a line depends on it. The
            // extra unit each way forgives rounding.
            Vector2 room = new(width + 1, label.Measure("X").Y * lines + 1);
            // The anchors stand around the whole group, so each alternative has to match a key
            // from end to end.
            foreach ((string key, string text) in QVLoc.Merge(null, language).Where(text => Regex.IsMatch(text.Key, $"^({keys})$")))
            {
                // Each placeholder such as {0} counts as the two digits "20"; braces left in the
                // text would be measured as letters.
                Vector2 size = label.Measure(Regex.Replace(text, @"\{\d\}", "20"), width);
                if (size.X > room.X || size.Y > room.Y) tooLong.Add(TextLines.Of(key, language));
            }
        }

        Assert.That(string.Join('\n', tooLong), Is.Empty);
    }
}
