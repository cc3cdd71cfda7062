namespace Engine.Tests;

public class SceneTests
{
    [Test]
    public void WhoIsAddedDuringAPassJoinsTheNextFrame()
    {
        using var host = new Headless();
        var a = Probe.New(host.Root, "a");
        a.Then["Frame"] = () =>
        {
            a.Then.Clear();
            Probe.New(host.Root, "b");
            Probe.Calls.Add("b Init");
        };
        Probe.Look();

        host.Step();
        Assert.That(Probe.Look(), Is.EqualTo("a Start, a Frame, ? Added, ? SwitchedOn, b Init, a LateFrame"));
        host.Step();
        Assert.That(Probe.Look(), Is.EqualTo("b Start, a Frame, b Frame, a LateFrame, b LateFrame"));
    }
}
