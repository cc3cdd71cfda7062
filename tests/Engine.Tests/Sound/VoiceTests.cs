/*
 * Plays constant tones through voices and checks position, loudness and ending. Time passes in
 * steps of 1/100 s, either through Mixer.Update, as without a device, or through Mixer.Mix, as a
 * device would call it, and both ways must agree. The mixer is static and opened without a device
 * before each test, so nothing but the test moves it. As the tones are flat, any change in the
 * output comes from the mixer.
 */
namespace Engine.Tests;

/// <summary>Where a sound is, and whether it still plays: the music counts its passes by this, with a device and without.</summary>
public class VoiceTests
{
    const int Frame = Sound.Rate / 100;

    [SetUp]
    public void Start() => Mixer.Open(device: false);

    /// <summary>
    /// The default height 0x4000 is half of full scale, so a single voice at full volume gives 0.5.
    /// Two samples per frame, one for each channel.
    /// </summary>
    static Sound Tone(float seconds, short height = 0x4000)
    {
        short[] samples = new short[(int)(seconds * Sound.Rate) * 2];
        samples.AsSpan().Fill(height);
        return new Sound("tone", samples);
    }

    /// <summary>Lets time pass by the clock or by calls of a device. Returns the loudest sample of the last 1/100 s.</summary>
    static float Pass(double seconds, bool device)
    {
        float[] output = new float[Frame * 2];
        // Rounded because a product a hair above a whole number would add one more pass.
        for (int i = 0; i < Math.Round(seconds * 100); i++)
            if (device) Mixer.Mix(output);
            else Mixer.Update(0.01);
        return output.Max();
    }

    [TestCase(1, 1, false, 0, 1.5, ExpectedResult = "playing at 1.50")]
    [TestCase(1, 1, false, 0, 2.01, ExpectedResult = "ended")]
    [TestCase(0, 2, false, 0, 0.9, ExpectedResult = "playing at 1.80")]
    [TestCase(0, 2, false, 0, 1.01, ExpectedResult = "ended")]
    [TestCase(0, 2, true, 0, 10.5, ExpectedResult = "playing at 1.00")]
    [TestCase(1, 0.5f, false, 0.3f, 0.2, ExpectedResult = "playing at 0.00")]
    [TestCase(1, 0.5f, false, 0.3f, 1.3, ExpectedResult = "playing at 0.50")]
    public string A_sound_of_two_seconds(float volume, float pitch, bool loop, float delay, double passed)
    {
        // Position is time after the delay times pitch: (1.3 - 0.3) * 0.5 = 0.50. A loop takes it
        // modulo the length: 10.5 * 2 = 21, which is 1.00 in a sound of two seconds. Volume 0 does
        // not stop the count.
        string Play(bool device)
        {
            Voice voice = new() { Sound = Tone(2), Volume = volume, Pitch = pitch, Loop = loop };
            voice.Play(delay);
            Pass(passed, device);
            return voice.Playing ? $"playing at {voice.Time:F2}" : "ended";
        }

        string silent = Play(device: false);
        Assert.That(Play(device: true), Is.EqualTo(silent));
        return silent;
    }

    [Test]
    public void Volume_and_stop_reach_running_one_shots()
    {
        Voice voice = new() { Sound = Tone(2) };
        voice.Play();
        voice.Once(Tone(2), 0.5f);
        voice.Once(Tone(0.5f), 0.5f);
        // 0.5 from the voice and twice 0.5 * 0.5 from the one-shots make 1. After 0.6 s the short
        // one is over, which leaves 0.75.
        Assert.That(Pass(0.1, true), Is.EqualTo(1).Within(0.001));
        Assert.That(Pass(0.5, true), Is.EqualTo(0.75).Within(0.001));
        voice.Volume = 0.1f;
        // The voice's volume scales the running one-shot too: 0.75 * 0.1.
        Assert.That(Pass(0.1, true), Is.EqualTo(0.075).Within(0.001));
        voice.Stop();
        Assert.That((Pass(0.1, true), voice.Playing, voice.Time), Is.EqualTo((0f, false, 0f)));
    }

    /// <summary>Also when the voice plays anew at once.</summary>
    [TestCase(false)]
    [TestCase(true)]
    public void What_is_stopped_sinks_without_a_click(bool again)
    {
        Voice voice = new() { Sound = Tone(2) };
        voice.Play();
        Pass(0.1, true);
        voice.Stop();
        // The delay keeps the new sound out of this buffer, so only the sinking rest of the old
        // one is heard.
        if (again) voice.Play(delay: 1);
        float[] output = new float[Frame * 2];
        Mixer.Mix(output);
        float last = 0.5f, longestStep = 0;
        // Looks at the left channel only. With steps of at most 0.003, the way from 0.5 to 0 takes
        // at least 167 frames.
        for (int i = 0; i < output.Length; i += 2)
        {
            longestStep = Math.Max(longestStep, Math.Abs(output[i] - last));
            last = output[i];
        }
        Assert.That(longestStep, Is.InRange(0.001, 0.003));
        Assert.That(last, Is.Zero);
    }

    [Test]
    public void A_loop_has_no_seam_and_mixing_allocates_nothing()
    {
        // At this pitch the end of the tone falls between two output frames. One second holds
        // about eight passes, and a gap at any seam would pull the lowest sample below 0.5.
        Voice voice = new() { Sound = Tone(0.123f), Loop = true, Pitch = 1.01f };
        voice.Play();
        float[] output = new float[Frame * 2];
        // Mixed once outside the measurement, so that what the first call allocates does not
        // count.
        Mixer.Mix(output);
        float lowest = 1;
        long allocated = Allocated.By(() =>
        {
            for (int i = 0; i < 100; i++)
            {
                Mixer.Mix(output);
                foreach (float sample in output) lowest = Math.Min(lowest, sample);
            }
        });
        Assert.That(allocated, Is.Zero);
        Assert.That(lowest, Is.EqualTo(0.5f).Within(0.001));
    }
}
