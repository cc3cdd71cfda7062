/*
 * Checks how presses, moves and releases travel through a tree of elements: who is hit, who
 * captures, who clicks and who is told that a capture is lost. The constructor builds the bar with
 * its two buttons and runs one frame, so that each test starts from a finished layout. Handlers
 * write into one shared string through Note, and the tests compare it as a whole, which checks the
 * order as well as the events. Input takes effect only when the game steps, so a test must step
 * after each change it wants noticed.
 */
namespace Engine.Tests;

/// <summary>
/// Which elements hear of pointer events, and in which order. Buttons A and B stand side by side in a bar that takes none.
/// </summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class PointerTests : IDisposable
{
    static readonly Vector2 onA = new(50, 50), onB = new(150, 50), beside = new(500, 500);

    readonly Headless game = new();
    readonly Panel panel;
    readonly Element bar;
    readonly Button a, b;
    string heard = "";

    public PointerTests()
    {
        panel = game.Root.Add<Panel>();
        bar = new Element { Name = "bar", TakesPointer = false, Pin = Pin.FromTop(0, 0, 200, 100) };
        panel.Root.Add(bar);
        a = Add("A", 0);
        b = Add("B", 100);
        game.Step();
    }

    public void Dispose() => game.Dispose();

    [Test]
    public void Escape_answers_for_the_topmost_that_nothing_covers()
    {
        List<string> left = [];
        // The two windows overlap between 300 and 600, and the dialog lies on top because it is
        // added later.
        Element page = Window("page", 0), dialog = Window("dialog", 300), veil = new() { Pin = Pin.Whole() };
        Escape();
        dialog.Shown = false;
        Escape();
        panel.Root.Add(veil);
        Escape();
        Assert.That(string.Join(", ", left), Is.EqualTo("dialog, page"), "the veil has no way back, and lets nobody past it");

        Element Window(string name, float at)
        {
            Element window = new() { Pin = Pin.FromTop(at, at, 600, 600), Escape = () => left.Add(name) };
            panel.Root.Add(window);
            return window;
        }

        // The first frame takes in what changed since the last call, the second one sees the key
        // go down. Letting go afterwards makes the next call a fresh press.
        void Escape()
        {
            game.Step();
            game.Hold(Key.Escape);
            game.Step();
            game.Let(Key.Escape);
        }
    }

    [Test]
    public void A_press_is_captured_and_a_release_over_the_button_clicks()
    {
        Hear(a, Pointing.Down, Pointing.Up, Pointing.Leave, Pointing.Lost);
        Hear(b, Pointing.Down, Pointing.Move, Pointing.Up, Pointing.Leave, Pointing.Lost);

        // The pointer crosses B and comes back. B also listens for Move and hears nothing, since A
        // holds the capture; the click comes after Up and before Lost.
        Drag(onA, onB, onA);
        Assert.That(heard, Is.EqualTo("A Down, A Leave, A Up, A clicked, A Lost"));

        heard = "";
        Drag(onA, onB);
        Assert.That(heard, Is.EqualTo("A Down, A Leave, A Up, A Lost"), "released over another one");

        heard = "";
        // Added to the handlers from above, which stay in force for this third round.
        a.On(Pointing.Up, e => a.Release(e.Pointer));
        Drag(onA);
        Assert.That(heard, Is.EqualTo("A Down, A Up, A clicked, A Lost"), "a handler gives the pointer back before the click");
    }

    [TestCase("it shrinks", "A clicked")]
    [TestCase("it moves", "A clicked")]
    [TestCase("it moves out of its list", "")]
    [TestCase("a page covers it", "")]
    public void A_button_can_move_under_a_pointer_that_stands_still(string meanwhile, string expected)
    {
        bar.Style.Clip = true;
        // 97 is just above the lower edge of A at 100. Moved up by 30, A ends at 70 and is no
        // longer under the pointer, yet it still clicks. Moved up by 110 it ends at -10, outside
        // the bar that clips it, and the click is off.
        game.Press(Pixel(new Vector2(50, 97)));
        game.Step();
        if (meanwhile == "it shrinks") a.Style.Scale = new Vector2(0.9f);
        if (meanwhile == "it moves") a.Style.Move = new Vector2(0, -30);
        if (meanwhile == "it moves out of its list") a.Style.Move = new Vector2(0, -110);
        if (meanwhile == "a page covers it") panel.Root.Add(new Element { Pin = Pin.Whole() });
        game.Step();
        game.Release();
        game.Step();
        Assert.That(heard, Is.EqualTo(expected));
    }

    [Test]
    public void Handlers_run_down_from_the_root_and_up_again()
    {
        // The bar takes no pointer itself but is an ancestor of A, so it hears the event twice:
        // before A on the way down and after A on the way up. The order of registration does not
        // matter between the two ways, as A's handlers show.
        bar.OnWayDown(Pointing.Down, _ => Note("bar first"));
        bar.On(Pointing.Down, _ => Note("bar last"));
        a.On(Pointing.Down, _ => Note("A"));
        a.OnWayDown(Pointing.Down, _ => Note("A on the way down"));
        Drag(onA);
        Assert.That(heard, Is.EqualTo("bar first, A on the way down, A, bar last, A clicked"));
    }

    [Test]
    public void An_ancestor_that_stops_the_release_prevents_the_click_and_ends_the_capture()
    {
        bool stop = true;
        // Stopped on the way down, the release does not get as far as A, so there is no click. The
        // capture must end all the same, or the second drag would start with A still holding the
        // pointer.
        bar.OnWayDown(Pointing.Up, e => { if (stop) e.Stop(); });
        Drag(onA);
        Assert.That((heard, a.HasCapture(0)), Is.EqualTo(("", false)));
        stop = false;
        Drag(onA);
        Assert.That(heard, Is.EqualTo("A clicked"));
    }

    [Test]
    public void What_a_handler_causes_waits_until_its_event_is_through()
    {
        // A hand-made button that captures by itself and acts only if nothing has cancelled it.
        bool holding = false;
        // Without this the bar could not be hit where A used to be.
        bar.TakesPointer = true;
        bar.On(Pointing.Down, e => { holding = true; bar.Capture(e.Pointer); });
        // Release causes Lost, whose handler clears the flag. Lost must wait until Up is through,
        // otherwise the flag would be false here and nothing would act.
        bar.On(Pointing.Up, e => { bar.Release(e.Pointer); if (holding) Note("acts"); });
        bar.On(Pointing.Lost, _ => holding = false);
        a.Destroy();
        Drag(onA);
        Assert.That((heard, holding), Is.EqualTo(("acts", false)));
    }

    [Test]
    public void A_button_may_destroy_itself_and_build_its_successor_in_place()
    {
        // The field still refers to the destroyed button; the second drag finds the successor by
        // its place.
        a.Clicked += () => { a.Destroy(); Add("A", 0); };
        Drag(onA);
        Assert.That(heard, Is.EqualTo("A clicked"));
        Drag(onA);
        Assert.That(heard, Is.EqualTo("A clicked, A clicked"));
        Assert.That(game.Lines, Is.Empty);
    }

    [TestCase("hidden")]
    [TestCase("disabled")]
    [TestCase("removed")]
    [TestCase("destroyed")]
    [TestCase("its panel is off")]
    public void A_captor_that_goes_away_loses_the_press_and_nobody_else_gets_it(string how)
    {
        Hear(a, Pointing.Lost);
        Hear(b, Pointing.Up);
        game.Press(Pixel(onA));
        game.Step();
        if (how == "hidden") bar.Shown = false;
        if (how == "disabled") bar.Enabled = false;
        if (how == "removed") a.Remove();
        if (how == "destroyed") a.Destroy();
        if (how == "its panel is off") panel.Enabled = false;
        game.Step();
        // Everything is switched on again before the release, so B could hear an Up. Its silence
        // shows that the press ended with its captor and was not handed on.
        bar.Shown = bar.Enabled = panel.Enabled = true;
        game.Move(Pixel(onB));
        game.Release();
        game.Step();
        Assert.That(heard, Is.EqualTo("A Lost"));
    }

    [Test]
    public void A_disabled_button_covers_what_lies_behind_but_only_its_ancestors_hear()
    {
        bar.Clicked += () => Note("bar clicked");
        bar.On(Pointing.Down, _ => Note("bar Down"));
        Hear(a, Pointing.Down);
        // A still stops the pointer from falling through, but hears nothing and gives no click.
        // The event goes to the bar, whose Clicked stays silent too.
        a.Enabled = false;
        Drag(onA);
        Assert.That(heard, Is.EqualTo("bar Down"));
    }

    [Test]
    public void Losing_the_focus_cancels_the_press()
    {
        Hear(a, Pointing.Cancel, Pointing.Up, Pointing.Lost);
        game.Press(Pixel(onA));
        game.Step();
        // The press ends here with Cancel and Lost. The release that follows the return of the
        // focus belongs to no press, so no Up is heard.
        game.SetFocus(false);
        game.Step();
        game.SetFocus(true);
        game.Release();
        game.Step();
        Assert.That(heard, Is.EqualTo("A Cancel, A Lost"));
    }

    [Test]
    public void A_second_finger_has_an_identity_of_its_own()
    {
        a.On(Pointing.Down, e => Note($"A {e.Pointer} {e.Primary}"));
        b.On(Pointing.Down, e => Note($"B {e.Pointer} {e.Primary}"));
        game.Press(Pixel(onA), finger: 1);
        game.Step();
        game.Press(Pixel(onB), finger: 2);
        game.Step();
        // The fingers are lifted in reverse order, so B clicks first: each capture ends with its
        // own finger.
        game.Release(2);
        game.Step(2);
        game.Release(1);
        game.Step();
        Assert.That(heard, Is.EqualTo("A 1 True, B 2 False, B clicked, A clicked"));
    }

    [Test]
    public void Children_are_hit_outside_their_parent_unless_it_clips()
    {
        b.Pin = Pin.FromTop(400, 400, 200, 200);
        game.Step();
        Drag(beside);
        Assert.That((heard, Ui.At(Pixel(beside))), Is.EqualTo(("B clicked", b)));
        // No frame runs after this; the hit test reads the clipping as it is now.
        bar.Style.Clip = true;
        Assert.That(Ui.At(Pixel(beside)), Is.Null);
    }

    [Test]
    public void A_press_that_closes_a_window_does_not_reach_the_board_behind_it()
    {
        a.On(Pointing.Down, _ => a.Shown = false);
        game.Press(Pixel(onA));
        game.Step();
        // In the frame of the press, Under still names the button that took it, while At already
        // finds nothing there. Game code that asks Under therefore knows that this press was not
        // for the board. One frame later it is empty.
        Assert.That((Ui.Under(0), Ui.At(Pixel(onA))), Is.EqualTo((a, (Element?)null)));
        game.Step();
        Assert.That(Ui.Under(0), Is.Null);
    }

    [Test]
    public void A_broken_handler_is_reported_and_the_others_go_on()
    {
        a.On(Pointing.Up, _ => throw new InvalidOperationException("oops"));
        Drag(onA);
        Assert.That((heard, game.Lines.Count), Is.EqualTo(("A clicked", 1)));
    }

    Button Add(string name, float x)
    {
        Button button = new(() => Note(name + " clicked")) { Name = name, Pin = Pin.FromTop(x, 0, 100, 100) };
        bar.Add(button);
        return button;
    }

    void Hear(Element element, params Pointing[] events)
    {
        foreach (Pointing what in events) element.On(what, _ => Note($"{element.Name} {what}"));
    }

    void Note(string what) => heard += heard == "" ? what : ", " + what;

    /// <summary>Presses at the first point and releases at the last one, a frame for each.</summary>
    void Drag(params Vector2[] points)
    {
        // With a single point the loop has nothing to do, and press and release fall on the same
        // spot.
        game.Press(Pixel(points[0]));
        game.Step();
        foreach (Vector2 point in points[1..])
        {
            game.Move(Pixel(point));
            game.Step();
        }
        game.Release();
        game.Step();
    }

    Vector2 Pixel(Vector2 point) => panel.ToScreen(point);
}
