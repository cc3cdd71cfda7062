/*
 * Feeds small scores to ScoreReader and checks the messages for mistakes, then plays two notes and
 * listens to how they are joined. Both tests put their own line after the same Head.
 */
namespace Band.Tests;

public class ScoreTests
{
    /// <summary>
    /// Five lines, so the line of a test case is number 6 in the messages.
    /// </summary>
    const string Head = "mode phrygian on d\nbeat 60 4\npart song aulos 4 0 0 0\nform A\n[A] mf\n";

    [TestCase("song | 1 - 5 |", ExpectedResult = "(6): error: bar 1 has 3 beats instead of 4")]
    [TestCase("song | 1 - - - | 1 [2 9] 3 4 |", ExpectedResult = "(6): error: bar 2: '9' is no sign")]
    [TestCase("sung | 1 - - - |", ExpectedResult = "(6): error: no part is called 'sung'")]
    [TestCase("[B] mf like C", ExpectedResult = "(6): error: 'C' is no section; there are A")]
    [TestCase("[B] loud", ExpectedResult = "(6): error: 'loud' is no force; there are pp, p, mp, mf, f, ff")]
    [TestCase("", ExpectedResult = "(4): error: section 'A' has no bars")]
    public string Mistakes_are_named(string line) =>
        Assert.Throws<FormatException>(() => ScoreReader.Read("test", Head + line))!.Message.Replace("Scores/test.txt", "");

    /// <summary>A step shares the breath, a leap has its own: between the two notes of a leap it is nearly silent for a moment.</summary>
    [TestCase("1 2", ExpectedResult = "slurred")]
    [TestCase("1 5", ExpectedResult = "tongued")]
    [TestCase("1 1", ExpectedResult = "tongued")]
    public string Two_notes_of_a_reed(string notes)
    {
        Score score = ScoreReader.Read("test", Head + $"song | {notes} . . |");
        float[] wave = new Player(score, score.Parts[0], 4 * Wave.Rate).Play().Left;
        // At 60 beats a minute the second note starts at 1 second. The first window lies within
        // the first note, the other spans the change, from 0.99 to 1.01.
        double before = Power(wave, 0.7), between = Power(wave, 0.99);
        // A power of 8 before counts as slurred if more than 2 is left between the notes.
        return between > before / 4 ? "slurred" : "tongued";
    }

    /// <summary>
    /// The sum of squares over a fiftieth of a second from the given time on.
    /// </summary>
    static double Power(float[] wave, double at) => wave.Skip(Wave.Samples(at)).Take(Wave.Rate / 50).Sum(x => (double)x * x);
}
