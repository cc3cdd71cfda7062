/*
 * Runs the Archive three times over the same temporary folders and checks which recordings it
 * makes again. The first run makes everything, the second fails on purpose, and the third follows
 * a change to one score. The order matters: the last run has to work from what the first one
 * recorded, in spite of the failure between them.
 */
namespace Band.Tests;

public class ArchiveTests
{
    [Test]
    public void Only_what_has_changed_is_made_again()
    {
        string folder = Directory.CreateTempSubdirectory("band-").FullName;
        try
        {
            string sources = Path.Combine(folder, "sources"), made = Path.Combine(folder, "made");
            foreach (string name in new[] { "Kit", "Instruments", "Music", "Effects", "Scores" })
                Directory.CreateDirectory(Path.Combine(sources, name));
            foreach (string name in new[] { "Studio.cs", "Effects/Actions.cs", "Scores/horn.txt", "Scores/wavehorn.txt" })
                File.WriteAllText(Path.Combine(sources, name), name);
            Recording horn = new("Review/horn", -19), wavehorn = new("Review/wavehorn", -21);
            Recording button = new("Review/button", -26, Actions.Button), unwritten = new("Review/unwritten", -20);
            new Archive(made, sources).BringUpToDate([horn, wavehorn, button]);
            string review = Path.Combine(made, "Audio", "Review"), manifest = File.ReadAllText(Path.Combine(review, "manifest.json"));
            // With both files deleted, the last run shows which one is made anew.
            File.Delete(Path.Combine(review, "horn.qoa"));
            File.Delete(Path.Combine(review, "wavehorn.qoa"));

            // There is no score for "unwritten", so this run fails; the FormatException arrives
            // wrapped in another exception.
            Assert.That(() => new Archive(made, sources).BringUpToDate([unwritten, wavehorn]),
                Throws.InnerException.InstanceOf<FormatException>());
            File.WriteAllText(Path.Combine(sources, "Scores/horn.txt"), "better");
            new Archive(made, sources).BringUpToDate([horn, wavehorn]);

            string left = string.Join(" ", Directory.GetFiles(review, "*.qoa").Select(file => Path.GetFileName(file)));
            Assert.That(left, Is.EqualTo("horn.qoa"), "horn is new, button is gone, wavehorn was left alone");
            // Without its last two characters, the closing ones, the new manifest must be the
            // beginning of the first. So the entries of horn and wavehorn are unchanged, even
            // though the file of wavehorn is missing.
            Assert.That(manifest, Does.StartWith(File.ReadAllText(Path.Combine(review, "manifest.json"))[..^2]));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
