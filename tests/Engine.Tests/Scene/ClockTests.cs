/*
 * Steps a Headless host by hand and reads the static Clock afterwards: how frame times add up, and
 * how Clock.Drift bundles them while Screen.DrawnByProcessor is set. Both tests spend one step on
 * the first frame, which has no duration.
 */
namespace Engine.Tests;

sealed class ClockTests
{
    /// <summary>
    /// A FixedRate of 30 overrules the given 0.25 s: 30 frames of 1/30 s make 1 s, not 7.5.
    /// </summary>
    [TestCase(0, 0.25f, 7.5)]
    [TestCase(30, 0.25f, 1)]
    public void Time_is_the_sum_of_the_frames(int fixedRate, float seconds, double after30)
    {
        using Headless host = new();
        DateTimeOffset noon = new(2026, 3, 1, 12, 0, 0, TimeSpan.FromHours(8));
        Clock.FixedRate = fixedRate;
        host.Step();
        Assert.That(Clock.Delta, Is.Zero, "nothing came before the first frame");

        host.SetWall(noon);
        host.Step(30, seconds);
        Assert.That(Clock.Now, Is.EqualTo(after30).Within(1e-6));
        Assert.That((Clock.Wall - noon).TotalSeconds, Is.EqualTo(after30).Within(1e-6));
    }

    [Test]
    public void What_drifts_moves_in_every_other_frame_where_the_processor_draws()
    {
        using Headless host = new();
        host.Step();
        Screen.DrawnByProcessor = true;
        // 0.0160 is held back as 0 and paid out with the next frame, 0.0160 + 0.0173 = 0.0333, so
        // the order of these calls matters.
        float[] quick = [Drift(0.0160f), Drift(0.0173f), Drift(0.0160f), Drift(0.0173f)], slow = [Drift(0.04f), Drift(0.05f)];
        Assert.That(quick, Is.EqualTo((float[])[0, 0.0333f, 0, 0.0333f]).Within(1e-6));
        Assert.That(slow, Is.EqualTo((float[])[0.04f, 0.05f]).Within(1e-6), "a slow machine need not wait as well");

        float Drift(float seconds)
        {
            host.Step(1, seconds);
            return Clock.Drift;
        }
    }
}
