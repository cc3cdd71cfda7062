/*
 * Reads saved texts into star and endless progress, writes them back, and checks what they open. A
 * text is a version mark followed by numbers for the levels, and damaged or missing parts must
 * give zeros instead of an error. Recording replaces an entry just when the new result is better.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Stars and endless records: what they open, and the texts that keep them.</summary>
public sealed class ProgressTests
{
    /// <summary>
    /// Read for four levels: missing ones are filled with zeros, further ones dropped. Three stars
    /// are cut to two, but a number too large to parse counts as zero.
    /// </summary>
    [TestCase("qv1:2:1:0", "qv1:2:1:0:0")]
    [TestCase("qv1:3:-1:x:1:2:2", "qv1:2:0:0:1")]
    [TestCase("qv1:1::99999999999", "qv1:1:0:0:0")]
    [TestCase("qv2:2:2", "qv1:0:0:0:0")]
    [TestCase("2:2", "qv1:0:0:0:0")]
    [TestCase(null, "qv1:0:0:0:0")]
    public void Stars_are_read(string? saved, string written) =>
        Assert.That(QVProgress.Deserialize(saved, 4).Serialize(), Is.EqualTo(written));

    /// <summary>
    /// Each level has two numbers, kills and then waves. The older qve1 holds waves alone, so its 5
    /// becomes 0:5. A 9 without its partner is dropped.
    /// </summary>
    [TestCase("qve2:14:6:0:0", "qve2:14:6:0:0:0:0")]
    [TestCase("qve2:14:6:9", "qve2:14:6:0:0:0:0")]
    [TestCase("qve2:x:6:9:-1", "qve2:0:6:9:0:0:0")]
    [TestCase("qve1:5:0:x", "qve2:0:5:0:0:0:0")]
    [TestCase("qve3:5:5", "qve2:0:0:0:0:0:0")]
    [TestCase("", "qve2:0:0:0:0:0:0")]
    public void Endless_records_are_read(string saved, string written) =>
        Assert.That(QVEndlessProgress.Deserialize(saved, 3).Serialize(), Is.EqualTo(written));

    /// <summary>
    /// A level opens when the one before it has a star, endless play when the level itself has two.
    /// So in the third case the last level is closed and still has its endless mode. Resuming goes
    /// to the first level without stars, or to the last when all have some.
    /// </summary>
    [TestCase("qv1:0:0:0", "open, closed, closed", 0)]
    [TestCase("qv1:2:1:0", "open endless, open, open", 2)]
    [TestCase("qv1:2:0:2", "open endless, open, closed endless", 1)]
    [TestCase("qv1:1:1:1", "open, open, open", 2)]
    public void Stars_open_levels(string saved, string levels, int resumeAt)
    {
        QVProgress progress = QVProgress.Deserialize(saved, 3);
        IEnumerable<string> states = Enumerable.Range(0, 3).Select(i =>
            (progress.IsUnlocked(i) ? "open" : "closed") + (QVEndless.IsUnlocked(progress, i) ? " endless" : ""));
        Assert.That(string.Join(", ", states), Is.EqualTo(levels));
        Assert.That(QVEndless.AnyUnlocked(progress, 3), Is.EqualTo(levels.Contains("endless")));
        Assert.That(progress.ResumeIndex, Is.EqualTo(resumeAt));
        Assert.That(progress.IsUnlocked(-1) || progress.IsUnlocked(3), Is.False);
    }

    [TestCase(1, 2, false, 2)]
    [TestCase(2, 1, true, 2)]
    [TestCase(0, 0, false, 0)]
    public void Only_better_stars_count(int earned, int before, bool better, int after)
    {
        QVProgress progress = QVProgress.Deserialize($"qv1:0:{before}", 2);
        Assert.That(progress.Record(1, earned), Is.EqualTo(better));
        Assert.That(progress.StarsFor(1), Is.EqualTo(after));
        // With two levels the index 2 is out of range and must be refused.
        Assert.That(progress.Record(2, 2), Is.False);
    }

    [TestCase(10, 3, "qve2:10:3")]
    [TestCase(9, 12, "qve2:9:7")]
    public void The_best_run_has_the_most_kills(int kills, int waves, string written)
    {
        // Kills decide and both numbers change together: 10 kills replace 9:7 although fewer waves
        // were reached. Equal kills keep the old pair, even with 12 waves.
        QVEndlessProgress records = QVEndlessProgress.Deserialize("qve2:9:7", 1);
        Assert.That(records.Record(0, kills, waves), Is.EqualTo(kills > 9));
        Assert.That(records.Serialize(), Is.EqualTo(written));
    }
}
