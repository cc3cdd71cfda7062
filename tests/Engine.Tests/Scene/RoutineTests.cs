/*
 * Runs enumerators as routines of a Probe in a Headless host and checks in which frame each wait
 * ends, that a routine releases what it holds however it ends, and how errors are logged. The
 * constructor makes the first step, so the tests' own steps begin with frame 2. Note stamps its
 * entries with Clock.Frame, and a new instance per test case keeps host and entries apart.
 */
using System.Collections;

namespace Engine.Tests;

[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
sealed class RoutineTests : IDisposable
{
    readonly List<string> done = [];
    readonly Headless host = new();
    readonly Probe owner;

    public RoutineTests()
    {
        owner = host.Root.Add<Probe>();
        host.Step();
    }

    public void Dispose() => host.Dispose();

    [Test]
    public void Waits_end_in_the_frame_they_should()
    {
        IEnumerator Work()
        {
            Note("begun");
            yield return null;
            Note("next frame");
            yield return Nothing();
            Note("empty enumerator");
            yield return Two();
            Note("two frames");
            yield return Wait.FrameEnd;
            Note("frame's end");
            // Begun in frame 5: three frames of 1/60 s make 0.05 s, so it ends in frame 8.
            yield return Wait.Seconds(0.05);
            Note("0.05 s");
            // A routine of its own costs one frame more than yielding Two() directly: frames 8 to
            // 11 here, 3 to 5 above.
            yield return owner.Run(Two());
            Note("routine");
        }

        owner.Then["Frame"] = () =>
        {
            // Otherwise every later frame would start Work again.
            owner.Then.Clear();
            owner.Run(Work());
        };
        owner.Then["LateFrame"] = () => Note("late");
        host.Step(12, 1f / 60);
        Assert.That(string.Join(", ", done), Is.EqualTo(
            "2 begun, 3 next frame, 3 empty enumerator, 5 two frames, 5 frame's end, 8 0.05 s, 11 routine"));
    }

    [Test]
    public void However_it_ends_it_lets_go([Values("stop", "stop inside", "owner destroyed", "error", "end")] string how)
    {
        bool released = false;
        Routine? routine = null;

        IEnumerator Work()
        {
            try
            {
                yield return null;
                if (how == "error") throw new FormatException();
                // The variable is set by now, because Work gets beyond its first null only in
                // Step, after Run has returned.
                if (how == "stop inside") routine!.Stop();
                if (how != "end") yield return new Request();
            }
            finally
            {
                // An iterator left at a yield gets here only through Dispose, so this shows that
                // the inner enumerator is disposed along with Outer.
                released = true;
            }
        }

        IEnumerator Outer()
        {
            yield return Work();
        }

        routine = owner.Run(Outer());
        host.Step();
        if (how == "stop") routine.Stop();
        if (how == "owner destroyed") owner.Destroy();
        Assert.That((released, routine.Done), Is.EqualTo((true, true)));
    }

    [Test]
    public void Whoever_waits_for_a_broken_part_goes_on()
    {
        IEnumerator Broken()
        {
            yield return null;
            throw new FormatException("no number");
        }

        IEnumerator Boot()
        {
            yield return Broken();
            Note("booted");
            // The number is no kind of wait, so the routine ends here and logs a second line.
            yield return 5;
        }

        Routine boot = owner.Run(Boot());
        host.Step();
        Assert.That(done.Single(), Is.EqualTo("2 booted"));
        Assert.That(boot.Done);
        Assert.That(host.Lines[0].Line, Does.StartWith("Routine of Probe: no number"));
        Assert.That(host.Lines[1].Line, Does.StartWith("Routine of Probe: a routine cannot wait for a value of type Int32; see Wait"));
    }

    void Note(string what) => done.Add($"{Clock.Frame} {what}");

    static IEnumerator Nothing()
    {
        yield break;
    }

    static IEnumerator Two()
    {
        yield return null;
        yield return null;
    }
}
