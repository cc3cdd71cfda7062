/*
 * Checks three small records that tools rely on: layout patches written and read as JSON,
 * snapshots of values sent from elsewhere, and a ring of performance samples. A bad patch throws
 * with an exact message, while a bad snapshot makes TryParse return false and leaves no object
 * behind. The ring never refuses a sample but drops the oldest.
 */
namespace VessarkQV.Core.Tests;

/// <summary>What the makers' tools keep, hand on and take in.</summary>
public sealed class ToolRecordTests
{
    static QVUILayoutPatch Patch(params QVUILayoutChange[] changes) => new() { changes = changes };

    [Test]
    public void A_layout_patch_reads_back_what_it_wrote()
    {
        string text = Patch(new QVUILayoutChange { path = "A/B\"#1", dx = 12.5f, scale = 0.875f, fontSize = 40 }).ToJson();
        // Fields that were not set are written out too, with -1 for width and height. The
        // comparison covers indentation and line ends, and a raw string takes its line ends from
        // the source.
        Assert.That(text, Is.EqualTo("""
            {
              "version": 1,
              "changes": [
                {
                  "path": "A/B\"#1",
                  "dx": 12.5,
                  "dy": 0,
                  "scale": 0.875,
                  "width": -1,
                  "height": -1,
                  "fontSize": 40
                }
              ]
            }
            """));
        Assert.That(QVUILayoutPatch.Parse(text).ToJson(), Is.EqualTo(text));
        Assert.That(QVUILayoutPatch.Parse(Patch().ToJson()).Changes, Is.Empty);
    }

    /// <summary>
    /// One fault in a change refuses the patch, and the limits themselves are allowed: 2160 passes
    /// where 2161 does not. Cases without a version get as far as the complaint about a change.
    /// </summary>
    [TestCase(" ", "layout patch is empty")]
    [TestCase("""{"version":2}""", "layout patch version 2 is unsupported")]
    [TestCase("""{"changes":[{"path":" "}]}""", "layout change path is missing")]
    [TestCase("""{"changes":[{"path":"a"},{"path":"a"}]}""", "duplicate layout change path: a")]
    [TestCase("""{"changes":[{"path":"a","dx":2161}]}""", "a.dx must be in [-2160,2160]")]
    [TestCase("""{"changes":[{"path":"a","scale":0.2}]}""", "a.scale must be in [0.25,2]")]
    [TestCase("""{"changes":[{"path":"a","fontSize":5}]}""", "a.fontSize must be in [6,240]")]
    public void A_bad_patch_is_refused_whole(string text, string why) =>
        Assert.That(() => QVUILayoutPatch.Parse(text), Throws.ArgumentException.With.Message.EqualTo(why));

    [TestCase("", true)]
    [TestCase("\"maxMm\":20=\"maxMm\":0.5", false, Description = "below the least")]
    [TestCase("\"half\":0=\"half\":2", false)]
    [TestCase(",\"zoom\":1=", false, Description = "left out")]
    [TestCase("\"schema\":1=\"schema\":2", false)]
    [TestCase("\"revision\":7=\"revision\":0", false)]
    [TestCase("{=", false, Description = "not even JSON")]
    public void Values_from_afar_are_complete_and_within_their_limits(string change, bool accepted)
    {
        const string sent = """
            {"schema":1,"revision":7,"values":{"up":1,"side":-1,"minMm":1,"maxMm":20,"gscale":1,"gmin":4,"textMm":3,"panelZoom":1,
            "panelHeightMm":44,"pxPerMm":0,"zoom":1,"offset":1,"road":1,"half":0,"showPanel":0}}
            """;
        string[] parts = change.Split('=');
        // The empty case must go round Replace, which throws on an empty search text and would
        // find no parts[1].
        string text = change == "" ? sent : sent.Replace(parts[0], parts[1]);
        Assert.That(QVRemoteDragSnapshot.TryParse(text, out QVRemoteDragSnapshot? snapshot), Is.EqualTo(accepted));
        Assert.That(snapshot?.revision, Is.EqualTo(accepted ? 7 : null));
    }

    [Test]
    public void A_full_ring_forgets_its_oldest_sample()
    {
        QVPerfRing ring = new(3);
        foreach (float sample in (float[])[1, 2, 3, 4]) ring.Push(sample);
        // After four pushes into three places 1 is gone, index 0 is the oldest, and the average is
        // (2 + 3 + 4) / 3 = 3. An index past the end reads 0 instead of throwing.
        Assert.That((ring[0], ring.Newest, ring.Avg, ring.Max, ring[3]), Is.EqualTo((2f, 4f, 3f, 4f, 0f)));
        // A share above 1 is held at the top, so 2 gives the largest sample.
        Assert.That((ring.Percentile(0), ring.Percentile(0.5f), ring.Percentile(2)), Is.EqualTo((2f, 3f, 4f)));
    }
}
