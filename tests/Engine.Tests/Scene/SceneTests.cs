/*
 * Drives a scene frame by frame in a Headless host and compares the recorded calls of its probes
 * with the expected order: starting, frames, switching, destroying, reloading, errors and
 * quitting. Further tests cover nested placements and allocation. Most follow one path: add
 * probes, step, call Probe.Look to drop what came before, act, and look again. The host is new for
 * each test case, but the list of calls is static and outlives it.
 */
using System.Collections;

namespace Engine.Tests;

[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
sealed class SceneTests : IDisposable
{
    readonly Headless host = new();

    /// <summary>
    /// Drops the calls that earlier tests left in the static list; otherwise they would stand in
    /// front of this test's first look.
    /// </summary>
    public SceneTests() => Probe.Look();

    public void Dispose() => host.Dispose();

    [Test]
    public void Who_is_added_during_a_pass_joins_the_next_frame()
    {
        Probe a = Probe.New(host.Root, "a");
        a.Then["Frame"] = () =>
        {
            a.Then.Clear();
            Probe.New(host.Root, "b");
            Probe.Calls.Add("b Init");
        };
        Probe.Look();

        host.Step();
        // The new probe hears Added and SwitchedOn at once, inside the running pass, but gets
        // neither Start nor LateFrame in this frame. In the next one its Start comes before
        // anyone's Frame.
        Assert.That(Probe.Look(), Is.EqualTo("a Start, a Frame, ? Added, ? SwitchedOn, b Init, a LateFrame"));
        host.Step();
        Assert.That(Probe.Look(), Is.EqualTo("b Start, a Frame, b Frame, a LateFrame, b LateFrame"));
    }

    [Test]
    public void Passes_keep_the_order_of_adding_over_all_nodes()
    {
        Node first = new("first", host.Root), second = new("second", host.Root);
        Probe.New(second, "a");
        Probe sleeper = Probe.New(first, "b");
        // Switched off before its first frame, the probe has not started yet. It keeps its place
        // between a and c, so its Frame comes second once it is enabled, although its node is
        // older than theirs.
        sleeper.Enabled = false;
        Probe.New(second, "c");
        host.Step();
        Probe.Look();

        sleeper.Enabled = true;
        host.Step();
        Assert.That(Probe.Look(), Is.EqualTo("b SwitchedOn, b Start, a Frame, b Frame, c Frame, a LateFrame, b LateFrame, c LateFrame"));
    }

    [Test]
    public void An_inactive_ancestor_switches_off()
    {
        Node parent = new("parent", host.Root), child = new("child", parent);
        // Get finds the first probe of the node, which is a itself, so a is destroyed while the
        // switching off is still under way. The walk must bear that and still reach b.
        Probe.New(child, "a").Then["SwitchedOff"] = () => child.Get<Probe>()!.Destroy();
        Probe.New(child, "b");
        host.Step();
        Probe.Look();

        parent.Active = false;
        host.Step();
        Assert.That(Probe.Look(), Is.EqualTo("a SwitchedOff, a Destroyed, b SwitchedOff"));
        parent.Active = true;
        // No step is needed: setting Active calls SwitchedOn before it returns.
        Assert.That(Probe.Look(), Is.EqualTo("b SwitchedOn"));
    }

    [Test]
    public void A_node_that_destroys_itself_is_gone_at_once()
    {
        Node doomed = new("doomed", host.Root), child = new("child", doomed);
        // Destroy runs in the middle of the Frame pass. The starts are over by then, so b has
        // started, but it gets no Frame, and neither of the two gets a LateFrame.
        Probe.New(doomed, "a").Then["Frame"] = doomed.Destroy;
        Probe.New(child, "b");
        Probe.Look();

        host.Step();
        Assert.That(Probe.Look(), Is.EqualTo("a Start, b Start, a Frame, a SwitchedOff, a Destroyed, b SwitchedOff, b Destroyed"));
        Assert.That(doomed.Exists() || child.Exists() || Scene.Find<Probe>() != null, Is.False);
        Assert.That(() => doomed.Add<Probe>(), Throws.InvalidOperationException);
        Assert.That(() => new Node("late", doomed), Throws.InvalidOperationException);
    }

    [Test]
    public void What_a_node_owns_goes_after_all_that_hangs_there()
    {
        Node board = new("board", host.Root);
        Mesh mesh = board.Own(new Mesh());
        // Name and Enabled are set before the node gets the probe, so Added is already noted under
        // "a", and SwitchedOn waits until Enabled becomes true.
        Probe probe = new() { Name = "a", Enabled = false };
        probe.Then["Destroyed"] = () => Probe.Calls.Add(mesh.Gone ? "too early" : "mesh is there");
        board.Add((Component)probe);
        probe.Enabled = true;
        host.Step();
        board.Destroy();
        string life = "a Added, a SwitchedOn, a Start, a Frame, a LateFrame, a SwitchedOff, a Destroyed, mesh is there";
        Assert.That(Probe.Look(), Is.EqualTo(life));
        Assert.That(mesh.Gone);
    }

    [Test]
    public void Reload_leaves_only_what_is_kept()
    {
        // The old root must be remembered here, because host.Root gives a new node after the
        // reload.
        Node kept = new("kept") { Keep = true }, old = host.Root;
        Probe.New(kept, "a");
        Probe.New(old, "b");
        Scene.Reload();
        Assert.That(Scene.Roots, Is.EqualTo(new[] { kept, host.Root }));
        Assert.That(old.Exists(), Is.False);
    }

    [Test]
    public void An_error_is_logged_once_and_stops_nobody_else()
    {
        int thrown = 0;
        Probe.New(host.Root, "a").Then["Frame"] = () => throw new FormatException($"error {++thrown}");
        Probe.New(host.Root, "b");
        host.Step();
        Probe.Look();

        host.Step(2);
        Assert.That(thrown, Is.EqualTo(3));
        Assert.That(Probe.Look(), Is.EqualTo("a Frame, b Frame, a LateFrame, b LateFrame, a Frame, b Frame, a LateFrame, b LateFrame"));
        // The texts "error 1" to "error 3" differ, yet only the first is logged, so repeats are
        // not told apart by their message.
        Assert.That(host.Lines.Single().Line, Does.StartWith("Frame of Probe: error 1"));
    }

    [Test]
    public void Placements_nest()
    {
        Node parent = new("parent", host.Root) { Position = new(10, 0, 1), Angle = 90, Scale = new(2, 3) };
        Node child = new("child", parent) { Position = new(1, 1, 1) };
        // By numbers: (1, 1) times (2, 3) is (2, 3), turned by 90 degrees (-3, 2), moved by (10,
        // 0) it is (7, 2). The depths add up to 2.
        Assert.That(Vector3.Distance(child.WorldPosition, new(7, 2, 2)), Is.LessThan(1e-5), "scaled, then turned, then moved");

        parent.Position = default;
        // The way back: (-6, 4) turned by -90 degrees is (4, 6), and divided by (2, 3) it is (2,
        // 2).
        Assert.That(Vector3.Distance(parent.ToLocal(new(-6, 4, 0)), new(2, 2, 0)), Is.LessThan(1e-5));
    }

    [Test]
    public void The_window_tells_when_the_player_leaves()
    {
        Probe.New(host.Root, "a");
        host.Step();
        Probe.Look();

        host.SetFocus(false);
        host.SetAway(true);
        host.Step();
        host.SetAway(false);
        host.Step();
        // Focus was lost first, but Away is told first: both wait for the next step, which tells
        // them in its own order ahead of Frame.
        Assert.That(Probe.Look(), Is.EqualTo("a Away True, a Focus False, a Frame, a LateFrame, a Away False, a Frame, a LateFrame"));
        App.Quit(3);
        // Only one of the five frames is run: it is finished, Quitting follows, and the rest do
        // nothing.
        host.Step(5);
        Assert.That(Probe.Look(), Is.EqualTo("a Frame, a LateFrame, a Quitting"));
        Assert.That(host.QuitCode, Is.EqualTo(3));
    }

    [Test]
    public void A_still_scene_allocates_nothing()
    {
        for (int i = 0; i < 100; i++) host.Root.Add<Turner>().Run(Forever());
        // Warms up first, so that one-time allocations of the early frames are not counted.
        host.Step(60);
        Assert.That(Allocated.By(() => host.Step(600)), Is.Zero);
    }

    static IEnumerator Forever()
    {
        while (true) yield return null;
    }

    sealed class Turner : Component
    {
        protected override void Frame() => Node.Angle += Clock.Delta;
    }
}
