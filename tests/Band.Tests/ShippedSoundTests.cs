/*
 * Loads the finished sound files through Assets and measures them against the Catalogue and the
 * manifest. Volumes maps the id of a clip to its volume. Decode turns the blocks of a sound into
 * two channels of floats, from which the tests take loudness, peak and the seam of a loop. The
 * files must have been built before, since nothing is rendered here.
 */
namespace Band.Tests;

/// <summary>The files that the build has made, as the engine reads them.</summary>
public class ShippedSoundTests
{
    sealed class Manifest
    {
        public Clip[] clips = [];
    }

    sealed class Clip
    {
        public string id = "";
        public float volume;
    }

    /// <summary>
    /// Each use reads and parses the manifest again, so a loop should keep the result in a local
    /// variable.
    /// </summary>
    static Dictionary<string, float> Volumes =>
        Json.Read<Manifest>(Assets.Load<string>("Audio/Review/manifest")!)!.clips.ToDictionary(clip => clip.id, clip => clip.volume);

    static IEnumerable<string> Loops => Catalogue.All.Where(recording => recording.Loops).Select(recording => recording.Path);

    [Test]
    public void Each_sound_of_the_manifest_is_there()
    {
        IEnumerable<string> missing = Volumes.Keys.Where(id => Assets.Load<Sound>("Audio/Review/" + id) == null);
        Assert.That(missing, Is.Empty);
    }

    [Test]
    public void Short_sounds_are_heard_as_loud_as_they_shall_be()
    {
        Dictionary<string, float> volumes = Volumes;
        foreach (Recording recording in Catalogue.All)
        {
            Sound sound = Assets.Load<Sound>("Audio/" + recording.Path)!;
            if (sound.Length > 8) continue;
            // A volume of the recording's own comes first; without one the manifest must have its
            // name, or the lookup throws.
            float volume = recording.Volume ?? volumes[recording.Name];
            // Decibels add where factors multiply: a file at -20 played at half volume, about -6,
            // is heard at about -26.
            float heard = Loudness.Of(Decode(sound)) + Loudness.Decibels(volume);
            Assert.That(heard, Is.EqualTo(recording.Heard).Within(0.3), recording.Name);
        }
    }

    [Test]
    public void No_loudspeaker_is_asked_for_more_than_it_can_do()
    {
        // The peak is that of the file itself, without its volume. The limit of -0.5 decibels is
        // about 0.94 of full scale.
        ParallelQuery<(string Path, float Peak)> tooHigh = Catalogue.All.AsParallel()
            .Select(recording => (recording.Path, Peak: PeakOf(Assets.Load<Sound>("Audio/" + recording.Path)!)))
            .Where(sound => sound.Peak > -0.5f);
        Assert.That(tooHigh, Is.Empty);
    }

    static float PeakOf(Sound sound) => Loudness.Decibels(Loudness.TruePeak(Decode(sound)));

    /// <summary>The way from the last sample to the first is no longer than others near it.</summary>
    [TestCaseSource(nameof(Loops))]
    public void Loops_have_no_seam(string path)
    {
        float[] wave = Decode(Assets.Load<Sound>("Audio/" + path)!).Left;
        // The end of the wave is put before its beginning, so the seam lies in the middle: step
        // 499 leads from the last sample to the first.
        float[] round = [.. wave[^500..], .. wave[..500]];
        float[] steps = [.. round.Zip(round.Skip(1), (one, next) => Math.Abs(next - one))];
        // The step over the seam may be as large as the largest of the other 998, so loud waves
        // are allowed larger steps than quiet ones.
        Assert.That(steps[499], Is.LessThanOrEqualTo(steps.Where((_, i) => i != 499).Max()));
    }

    static Stereo Decode(Sound sound)
    {
        Stereo decoded = new(sound.Frames);
        short[] block = new short[Sound.BlockFrames * 2];
        for (int i = 0; i < sound.Frames; i++)
        {
            int at = i % Sound.BlockFrames;
            // One buffer serves all blocks and is refilled whenever i enters a new one; the loop
            // has to go upwards without gaps.
            if (at == 0) sound.ReadBlock(i / Sound.BlockFrames, block);
            // Left and right alternate in the block. Dividing by 32768 brings samples into the
            // range from -1 to just under 1: 16384 becomes 0.5.
            decoded.Left[i] = block[at * 2] / 32768f;
            decoded.Right[i] = block[at * 2 + 1] / 32768f;
        }
        return decoded;
    }
}
