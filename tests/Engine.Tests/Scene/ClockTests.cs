namespace Engine.Tests;

sealed class ClockTests
{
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
}
