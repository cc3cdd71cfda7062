/*
 * Steps the music pacing through made-up times, so no clock or sound is needed. A test reports
 * starts and ends with the time at which they happen, then asks what may play. Tracks and cues are
 * checked apart from each other, on a new pacing object in each test.
 */
namespace VessarkQV.Core.Tests;

public sealed class MusicPacingTests
{
    [Test]
    public void A_background_track_plays_three_times_and_rests()
    {
        QVMusicPacing pacing = new();
        string passes = "";
        for (float end = 60; end <= 180; end += 60)
        {
            pacing.Starting("menu");
            passes += pacing.Pass;
            pacing.Completed("menu", end);
        }
        Assert.That(passes, Is.EqualTo("123"));
        // The third pass ended at 180 and the rest lasts ten seconds, so 190 is the first moment
        // allowed. It holds back the same track alone: "boss" may start at 181.
        Assert.That((pacing.CanStart("menu", 189.9f), pacing.CanStart("menu", 190)), Is.EqualTo((false, true)));
        Assert.That(pacing.CanStart("boss", 181));

        pacing.Starting("menu");
        pacing.Completed("menu", 250);
        pacing.Starting("night");
        Assert.That(pacing.Pass, Is.EqualTo(1), "another track");
    }

    [Test]
    public void Cues_keep_their_distance()
    {
        QVMusicPacing pacing = new();
        Assert.That(pacing.TryCue("ship", 100, 12));
        Assert.That((pacing.CueAt(111.9f), pacing.CueAt(112)), Is.EqualTo(("ship", (string?)null)));
        Assert.That(pacing.TryCue("ship", 113.9f, 12), Is.False);
        // An unheard cue lapses at 100 + 12 = 112 and may be asked for again two seconds later.
        Assert.That(pacing.TryCue("ship", 114, 12), Is.True, "the first was never heard");
        pacing.CueStarted("ship", 115);
        // This cue was heard, so the wait is far longer: 114 + 12 = 126, and 30 more make 156.
        Assert.That((pacing.TryCue("ship", 155.9f, 12), pacing.TryCue("ship", 156, 12)), Is.EqualTo((false, true)));
    }

    /// <summary>When, what is seen, and whether the crowd's track is wanted then. It is heard from 2 on.</summary>
    [TestCase("1 dense yes, 3 thin yes, 7.9 thin yes, 8 thin no", TestName = "A crowd is heard for six seconds at least")]
    [TestCase("1 thin no, 1.5 dense yes, 1.8 thin no", TestName = "A crowd that nobody heard ends at once")]
    [TestCase("1 dense yes, 3 urgent no, 4 dense yes", TestName = "A boss is more important than a crowd")]
    [TestCase("1 dense yes, 121.9 dense yes, 122 dense no, 241.9 dense no, 242 dense yes",
        TestName = "A crowd is heard for two minutes at most")]
    public void Crowds(string course)
    {
        QVMusicPacing pacing = new();
        foreach (string[] row in course.Split(", ").Select(row => row.Split(' ')))
        {
            float now = float.Parse(row[0]);
            // Rows before 2 stay unheard. Later rows repeat the same start time, so six seconds
            // end at 8 and two minutes at 122.
            if (now >= 2) pacing.CueStarted("crowd", 2);
            pacing.ObserveCrowd(row[1] == "dense", row[1] == "thin", row[1] == "urgent", now);
            Assert.That(pacing.CueAt(now), Is.EqualTo(row[2] == "yes" ? "crowd" : null), $"at {now}");
        }
    }
}
