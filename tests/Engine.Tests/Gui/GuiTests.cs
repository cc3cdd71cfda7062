/*
 * Plays a user of the immediate-mode controls: it presses, drags, scrolls and types, then checks
 * values, windows and allocations. Call hangs a drawing function on a Caller component, whose
 * DrawGui runs it inside an area at the top left. Click and At turn positions counted from the top
 * into pointer input. Controls report a press through their return value in the frame they are
 * drawn, and Hear collects those answers in the list heard. Input takes effect only when the game
 * steps, so steps follow it.
 */
using Gui = Engine.Gui;

namespace Engine.Tests;

/// <summary>Controls stand below each other, 22 units apart and 200 wide, from the top left of the screen.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class GuiTests : IDisposable
{
    readonly Headless game = new(400, 400);
    readonly List<string> heard = [];

    public void Dispose() => game.Dispose();

    [Test]
    public void A_click_answers_once_and_what_it_opens_comes_unpressed()
    {
        bool open = false;
        Call(() =>
        {
            // Once open is true this button is no longer drawn, and "new 0" moves up to where the
            // pointer has just clicked. It must not take that click for its own.
            if (!open) open = Hear("open", Gui.Button("open"));
            if (open)
                for (int i = 0; i < 3; i++) Hear("new", Gui.Button("new " + i));
        });
        Click(50, 10);
        game.Step(5);
        Assert.That(heard, Is.EqualTo((string[])["open"]));
        Click(50, 10);
        Assert.That(heard, Is.EqualTo((string[])["open", "new"]));
    }

    [Test]
    public void A_developer_panel_folds_and_does_what_its_buttons_say()
    {
        Speeds panel = game.Root.Add(new Speeds());
        game.Step(2);
        Click(300, 60);
        Assert.That(panel.Speed, Is.EqualTo(5));
        // The column covers x = 300 but not x = 380.
        Assert.That((Gui.Covers(At(300, 300)), Gui.Covers(At(380, 300))), Is.EqualTo((true, false)));
        Click(330, 20);
        Assert.That((panel.Folded, Gui.Covers(At(300, 300))), Is.EqualTo((true, false)));
        // Folded, the column leaves x = 300 free, and what unfolds it is found at the left edge.
        Click(20, 20);
        Assert.That(panel.Folded, Is.False);
    }

    sealed class Speeds : DeveloperColumn
    {
        public int Speed { get; private set; } = 1;

        public Speeds() : base("SPEEDS") => Section(() => $"time × {Speed}", ("1", () => Speed = 1), ("5", () => Speed = 5));
    }

    [Test]
    public void A_slider_gives_back_what_it_got_unless_it_is_dragged()
    {
        float value = 0.1f;
        bool changed = false;
        Call(() =>
        {
            value = Gui.Slider(value, 0, 1.7f);
            // Gathers over all frames, so a change reported in a single one of the 100 idle frames
            // would be caught.
            changed |= Gui.Changed;
        });
        game.Step(100);
        Assert.That((value, changed), Is.EqualTo((0.1f, false)));
        // The slider is 200 wide, so x = 100 is its middle: 1.7 / 2 = 0.85.
        game.Press(At(100, 10));
        game.Step(2);
        Assert.That((value, changed), Is.EqualTo((0.85f, true)));
        game.Move(At(390, 300));
        game.Step();
        Assert.That(value, Is.EqualTo(1.7f), "it keeps the press beyond its end");
    }

    [Test]
    public void An_error_leaves_nothing_open_for_the_next_component()
    {
        bool fails = true;
        Call(() =>
        {
            // Scale, area and row are all left open when the error comes. If one of them lasted,
            // the second button would be drawn elsewhere or larger, and the click at (50, 10)
            // would miss it.
            Gui.Scale = 3;
            Gui.Area(new Rect(50, 50, 20, 20));
            Gui.Row();
            if (fails) throw new InvalidOperationException("no file");
        });
        Call(() => Hear("second", Gui.Button("second")));
        Click(50, 10);
        Assert.That(heard, Is.EqualTo((string[])["second"]));
        // The first component has had several frames in which to fail, and yet one line is
        // reported.
        Assert.That(game.Lines, Has.Count.EqualTo(1));
    }

    [Test]
    public void Presses_on_a_window_reach_no_panel()
    {
        Button button = new(() => heard.Add("panel"));
        button.Style.Width = Length.Percent(100);
        button.Style.Height = Length.Percent(100);
        Panel panel = game.Root.Add<Panel>();
        panel.Root.Add(button);
        button.On(Pointing.Up, _ => heard.Add("up"));
        Call(() => Gui.Window(1, new Rect(0, 0, 100, 100), "", () => { }));
        game.Step();
        Click(50, 50);
        // The press begins on the window and is let go over the bare panel, which must not count
        // as a click there.
        game.Press(At(50, 50));
        game.Step();
        game.Move(At(200, 200));
        game.Step();
        game.Release();
        game.Step();
        Assert.That(heard, Is.Empty, "nor do those that began there");
        Click(200, 200);
        // The button's Up handler runs before its click action.
        Assert.That(heard, Is.EqualTo((string[])["up", "panel"]));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void Windows_are_seen_over_panels_and_go_without_a_trace(bool graphics)
    {
        using Headless other = new(40, 40, graphics: graphics);
        other.Root.Add<Panel>().Root.Style.Fill = new Color(0, 1, 0);
        Color color = new(1, 0, 0);
        Caller caller = other.Root.Add<Caller>();
        caller.Draw = () => Gui.Fill(new Rect(10, 10, 20, 20), color);
        Assert.That(Middle(), Is.EqualTo("255 0 0"));
        color = new Color(0, 0, 1);
        Assert.That(Middle(), Is.EqualTo("0 0 255"));
        caller.Enabled = false;
        Assert.That(Middle(), Is.EqualTo("0 255 0"));

        string Middle()
        {
            // Two frames pass before the look, for the panel and the window to be drawn with the
            // new state.
            other.Step(2);
            // Skips to row 20, column 20 of the 40 × 40 picture and takes red, green and blue
            // without alpha.
            return string.Join(' ', Texture.Decode(other.Capture())!.Read().Skip((20 * 40 + 20) * 4).Take(3));
        }
    }

    [Test]
    public void Windows_are_dragged_by_what_their_buttons_leave_and_come_to_the_front()
    {
        Rect first = new(0, 0, 100, 100), second = new(50, 0, 100, 100);
        Call(() =>
        {
            // At scale 2 the first window spans 0 to 200 pixels and the second 100 to 300. The
            // first one's button lies at 160 to 200, beneath the second window.
            Gui.Scale = 2;
            first = Gui.Window(1, first, "first", () => Body("first"));
            second = Gui.Window(2, second, "second", () => Body("second"));
        });
        void Body(string name)
        {
            // The button comes before the grip and so gets the press first; the grip takes what is
            // left of the title row.
            Hear(name, Gui.Button(new Rect(80, 0, 20, 20), "-"));
            Gui.Grip(new Rect(0, 0, 100, 20));
        }
        game.Step();
        Click(180, 10);
        Assert.That(heard, Is.Empty, "the second window lies over this button");
        // Pressing the first window's grip brings it to the front, which uncovers its button for
        // the next click.
        Click(20, 10);
        Click(180, 10);
        Assert.That(heard, Is.EqualTo((string[])["first"]));

        game.Press(At(20, 10));
        game.Step();
        game.Move(At(40, 110));
        game.Step();
        // The pointer moved by (20, 100) pixels, which at scale 2 is (10, 50) units.
        Assert.That((first, second), Is.EqualTo((new Rect(10, 50, 100, 100), new Rect(50, 0, 100, 100))));
    }

    [Test]
    public void While_somebody_types_the_games_hear_no_keys()
    {
        string text = "speed";
        bool shown = true;
        Call(() => text = shown ? Gui.Field(text) : text);
        game.Step();
        // A click near the right end puts the caret behind the last letter, so what is typed is
        // appended.
        Click(199, 10);
        game.Type(" = 12");
        game.Hold(Key.Backspace);
        game.Let(Key.Backspace);
        game.Hold(Key.Equal);
        game.Hold(Key.Left);
        // Left is held for 60 frames, long enough to carry the caret over all nine characters of
        // "speed = 1". The x typed next therefore lands in front.
        game.Step(60);
        Assert.That((text, Input.KeyDown(Key.Equal), Input.KeyHeld(Key.Equal)), Is.EqualTo(("speed = 1", false, false)));
        game.Let(Key.Left);
        game.Type("x");
        game.Step();
        Assert.That(text, Is.EqualTo("xspeed = 1"), "a held key repeats");
        shown = false;
        game.Step(2);
        // Equal was never let go. The game hears it again as soon as no field takes the keys.
        Assert.That(Input.KeyHeld(Key.Equal), "the field is gone");
    }

    [Test]
    public void The_inner_one_of_two_scrolling_groups_takes_the_wheel_and_long_texts_can_be_copied()
    {
        Vector2 outer = default, inner = default;
        string text = string.Join("\n", Enumerable.Range(0, 5000));
        Call(() =>
        {
            using Group all = Gui.Scroll(ref outer);
            // The inner group is 100 high and starts at the top, so the pointer at (50, 50) is
            // over both groups.
            using (Gui.Scroll(ref inner, 100)) Gui.Text(text);
            for (int i = 0; i < 30; i++) Gui.Button("below");
        });
        game.Move(At(50, 50));
        game.Step(3);
        game.Wheel(-2);
        game.Step(2);
        Assert.That((outer.Y, inner.Y), Is.EqualTo((0, 60)));
        Click(50, 50);
        game.Hold(Key.LeftControl);
        game.Hold(Key.C);
        game.Step();
        // A mere click, with nothing selected, is enough for the copy to hold all 5000 lines.
        Assert.That(game.Copied, Is.EqualTo((string[])[text]));
    }

    [Test]
    public void Frames_in_which_nothing_happens_allocate_nothing()
    {
        Vector2 scroll = default;
        string text = "a\nb", field = "c";
        bool on = true;
        // The body is kept in a variable because a capturing lambda written inside the call would
        // be a new object each frame.
        Action body = () =>
        {
            using Group all = Gui.Scroll(ref scroll);
            using (Gui.Row()) on = Gui.Toggle(on, "on");
            field = Gui.Field(field);
            Gui.Text(text, 50);
        };
        Call(() => Gui.Window(1, new Rect(0, 0, 200, 300), "window", body));
        game.Step(100);
        Assert.That(Allocated.By(() => game.Step(100)), Is.Zero);
    }

    /// <summary>
    /// Passes the answer on, so that a control's call can be wrapped and still be used as a
    /// condition.
    /// </summary>
    bool Hear(string name, bool answer)
    {
        if (answer) heard.Add(name);
        return answer;
    }

    void Call(Action draw)
    {
        // The group is closed by its using even if draw throws.
        game.Root.Add<Caller>().Draw = () =>
        {
            using Group area = Gui.Area(new Rect(0, 0, 200, 400), boxed: false);
            draw();
        };
        // The controls must have been drawn before a click can find them.
        game.Step(2);
    }

    void Click(float x, float y)
    {
        // Press and release come without a step between them, so even a click shorter than a frame
        // has to count.
        game.Press(At(x, y));
        game.Release();
        game.Step(3);
    }

    /// <summary>From the top left.</summary>
    static Vector2 At(float x, float y) => new(x, Screen.Height - y);

    sealed class Caller : Component
    {
        /// <summary>
        /// Does nothing until it is set, so the component can be added first and given its drawing
        /// afterwards.
        /// </summary>
        public Action Draw = () => { };

        protected override void DrawGui() => Draw();
    }
}
