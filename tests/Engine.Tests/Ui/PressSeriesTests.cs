/*
 * Checks which presses of a quick series get through when the thing under the pointer changes
 * between them. Buttons append their names to one shared string, and Press adds "board" when a
 * press finds no element, so a swallowed press shows up as a missing word. Press works frame by
 * frame, like a player who sees each picture; the local Click functions press and release without
 * a frame between, for presses made before the screen could show a change. Time passes only
 * through Step and Wait, so the pauses are exact.
 */
using System.Collections;

namespace Engine.Tests;

/// <summary>What a second press on the same spot reaches, after the first one has changed what lies there.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class PressSeriesTests : IDisposable
{
    /// <summary>
    /// The two lie on either side of the time for which a changed spot holds back presses.
    /// </summary>
    const float AtOnce = 0.1f, AfterALook = 0.5f;
    /// <summary>
    /// The first two fall into a row at 900 to 1000 and count as the same spot; the third falls
    /// into the row below it.
    /// </summary>
    static readonly Vector2 spot = new(550, 950), nearby = new(560, 955), elsewhere = new(550, 1050);

    readonly Headless game = new();
    readonly Panel panel;
    string reached = "";

    public PressSeriesTests() => panel = game.Root.Add<Panel>();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Each story has three presses, or four when one comes too early, and the expected words tell
    /// which got through. "first" alone means that both later presses were swallowed.
    /// </summary>
    [TestCase("nothing changes", AtOnce, "first first first")]
    [TestCase("the list is built anew", AtOnce, "first first first")]
    [TestCase("the next row moves up", AtOnce, "first")]
    [TestCase("the next row moves up", AfterALook, "first second second")]
    [TestCase("a page opens", AtOnce, "first")]
    [TestCase("a page opens", AfterALook, "first new new")]
    [TestCase("a page opens after a long frame", AtOnce, "first")]
    [TestCase("a page opens and is seen for a few long frames", 0, "first new new")]
    [TestCase("a page opens in a slow frame and is pressed too early", 0.27f, "first new new")]
    [TestCase("a page opens and the wheel turns", AtOnce, "first new new")]
    [TestCase("it closes before a button", AtOnce, "first")]
    [TestCase("it closes before a button", AfterALook, "first covered covered")]
    [TestCase("it closes before the board", AtOnce, "first")]
    [TestCase("it closes before the board", AfterALook, "first board board")]
    public void A_quick_press_is_for_what_the_first_one_found(string story, float pause, string expected)
    {
        if (story == "it closes before a button") Button("covered");
        Element list = List("first", "second");
        Press(spot);
        // The rows are new objects, but with the same names in the same places they count as the
        // ones pressed before. Under the next story another name comes to the spot, and that has
        // to wait.
        if (story == "the list is built anew") Rebuild("first", "second");
        if (story == "the next row moves up") Rebuild("second");
        if (story.StartsWith("a page opens")) Button("new");
        // One frame of two seconds is not two seconds of looking: the new button has hardly been
        // shown, so the press is still swallowed. Three long frames, as in the next story, are
        // enough.
        if (story == "a page opens after a long frame") game.Step(1, seconds: 2);
        if (story.EndsWith("a few long frames")) game.Step(3, seconds: 1);
        if (story.EndsWith("pressed too early"))
        {
            game.Step(2, seconds: 0.1f);
            Press(spot);
        }
        // Using the wheel ends the series, so the next press counts at once, even on something
        // new.
        if (story.EndsWith("the wheel turns")) game.Wheel(1);
        if (story.StartsWith("it closes")) list.Shown = false;
        game.Wait(pause);
        Press(nearby);
        if (story == "the list is built anew") Rebuild("first", "second");
        game.Wait(AtOnce);
        Press(spot);
        Assert.That(reached.Trim(), Is.EqualTo(expected));

        void Rebuild(params string[] rows)
        {
            list.Destroy();
            list = List(rows);
        }
    }

    [TestCase(0)]
    [TestCase(1)]
    public void A_button_that_comes_under_a_press_on_the_board_waits_for_a_look(int finger)
    {
        Press(spot, finger);
        Button("new");
        // This one reaches neither the new button nor the board, so the text below is still
        // "board" alone.
        Press(spot, finger);
        Assert.That(reached.Trim(), Is.EqualTo("board"));
        game.Wait(AfterALook);
        Press(spot, finger);
        Assert.That(reached.Trim(), Is.EqualTo("board new"));
    }

    [Test]
    public void A_greyed_button_that_opens_under_quick_presses_waits_too()
    {
        Button button = Button("grey");
        button.Enabled = false;
        Press(spot);
        button.Enabled = true;
        Press(spot);
        Assert.That(reached, Is.Empty);
        game.Wait(AfterALook);
        Press(spot);
        button.Enabled = false;
        game.Step();
        // The button has just been pressed successfully here, so going grey for a frame does not
        // make it new.
        button.Enabled = true;
        Press(spot);
        Assert.That(reached.Trim(), Is.EqualTo("grey grey"));
    }

    [Test]
    public void Whoever_goes_on_pressing_a_greyed_button_gets_it_when_it_opens()
    {
        Button button = Button("price");
        button.Enabled = false;
        for (int i = 0; i < 10; i++)
        {
            // Swallowed presses must not put off the opening for ever: of the six presses from
            // here on, at least two have to count.
            if (i == 4) button.Enabled = true;
            Press(spot);
            game.Wait(AtOnce);
        }
        Assert.That(reached.Trim(), Does.StartWith("price price"));
    }

    [Test]
    public void Whoever_buys_quickly_gets_the_next_one_as_soon_as_it_can_be_paid()
    {
        Button button = Button("price");
        for (int i = 0; i < 10; i++)
        {
            // Presses 1 to 7 meet a grey button. Press 8 counts at once because the series began
            // with a click on this same button, unlike the test above, where it began on a grey
            // one.
            button.Enabled = i is 0 or 8 or 9;
            Press(spot);
            game.Wait(AtOnce);
        }
        Assert.That(reached.Trim(), Is.EqualTo("price price price"));
    }

    [Test]
    public void Moving_to_a_new_button_is_never_held_up()
    {
        Press(spot);
        Element list = List("first", "second");
        // The second row is as new as the first, but the last press was somewhere else. The same
        // holds for the return to the spot below.
        Press(elsewhere);
        list.Destroy();
        Button("new");
        Press(spot);
        Assert.That(reached.Trim(), Is.EqualTo("board second new"));
    }

    [TestCase("at once", "", "opener below")]
    [TestCase("at once", "new", "opener")]
    [TestCase("while the frame is at work", "", "opener below")]
    [TestCase("while the frame is at work", "new", "opener")]
    [TestCase("before its picture is shown", "", "opener below")]
    [TestCase("before its picture is shown", "new", "opener")]
    public void A_second_press_reaches_nothing_that_the_player_has_not_seen(string when, string opens, string expected)
    {
        List("opener", "below");
        // Lies over the whole panel but covers no point, so it must neither catch the presses nor
        // count as something new in their way.
        panel.Root.Add(new Ring { Pin = Pin.Whole() });
        ((Button)game.At("list/opener")).Clicked += () =>
        {
            // Covers "below" at 1000 to 1100, where the second click goes. That click must not
            // reach "new", which has not been seen, nor "below", which is no longer on top.
            if (opens != "") panel.Root.Add(Row(opens, 1000));
            if (when == "while the frame is at work") Click(elsewhere);
            if (when == "before its picture is shown") panel.Run(ClickLast());
        };
        game.Step();
        Click(spot);
        if (when == "at once") Click(elsewhere);
        game.Step(6);
        Assert.That(reached.Trim(), Is.EqualTo(expected));

        IEnumerator ClickLast()
        {
            yield return Wait.FrameEnd;
            Click(elsewhere);
        }

        void Click(Vector2 at)
        {
            game.Press(panel.ToScreen(at));
            game.Release();
        }
    }

    [Test]
    public void Whoever_knows_which_button_comes_back_on_an_empty_tray_need_not_wait_until_he_sees_it()
    {
        // The tray takes the pointer itself, so the second press is aimed at the parent of the
        // card. The card may then have it, though no picture has shown it yet.
        List("back", "card").TakesPointer = true;
        Element card = game.At("list/card");
        card.Shown = false;
        ((Button)game.At("list/back")).Clicked += () => card.Shown = true;
        game.Step();
        foreach (Vector2 at in (Vector2[])[spot, elsewhere])
        {
            game.Press(panel.ToScreen(at));
            game.Release();
        }
        game.Step(4);
        Assert.That(reached.Trim(), Is.EqualTo("back card"));
    }

    [Test]
    public void Whoever_buys_with_what_he_has_just_earned_need_not_wait_until_he_sees_the_price_light_up()
    {
        List("earn", "buy");
        Button earn = (Button)game.At("list/earn"), buy = (Button)game.At("list/buy");
        buy.Enabled = false;
        // Buy was in sight all along, only grey, and the second press is on another spot than the
        // first. It counts although both were made before a frame ran.
        earn.Clicked += () => buy.Enabled = true;
        game.Step();
        foreach (Vector2 at in (Vector2[])[spot, elsewhere])
        {
            game.Press(panel.ToScreen(at));
            game.Release();
        }
        game.Step(4);
        Assert.That(reached.Trim(), Is.EqualTo("earn buy"));
    }

    [Test]
    public void A_press_right_after_a_short_pull_at_a_list_is_for_the_row_that_is_there_now()
    {
        Scroll list = new() { Pin = Pin.Whole() };
        // 40 rows of 60 make 2400 in a panel of 1920, so the list can scroll. At 950 lies row 15
        // (900 to 960); pulled up by 24, the list has row 16 there (960 to 1020).
        for (int i = 0; i < 40; i++) list.Add(new Button(() => reached += "row") { Name = "row" + i, Style = { Height = 60 } });
        panel.Root.Add(list);
        game.Step();
        game.Press(panel.ToScreen(spot));
        game.Step();
        game.Move(panel.ToScreen(spot - new Vector2(0, 24)));
        game.Step();
        game.Release();
        Press(spot);
        Assert.That(reached, Is.EqualTo("row"));
    }

    [Test]
    public void Two_buttons_side_by_side_can_be_pressed_near_their_common_edge()
    {
        List("first", "second");
        // The points are only 10 apart, closer than spot and nearby, but nothing has changed under
        // them, so no press is held back.
        foreach (float y in (float[])[995, 1005, 995]) Press(new Vector2(550, y));
        Assert.That(reached.Trim(), Is.EqualTo("first second first"));
    }

    Element List(params string[] rows)
    {
        Element list = new() { Name = "list", TakesPointer = false, Pin = Pin.Whole() };
        for (int i = 0; i < rows.Length; i++) list.Add(Row(rows[i], 900 + 100 * i));
        panel.Root.Add(list);
        return list;
    }

    Button Button(string name)
    {
        Button button = Row(name, 900);
        panel.Root.Add(button);
        return button;
    }

    Button Row(string name, float top) => new(() => reached += name + " ") { Name = name, Pin = Pin.FromTop(500, top, 100, 100) };

    void Press(Vector2 at, int finger = 0)
    {
        game.Step();
        game.Press(panel.ToScreen(at), finger);
        game.Step();
        // Has to be asked in the frame of the press, before the release. A swallowed press must
        // not count as one on the board either.
        if (Input.MouseDown() && Ui.Under(0) == null) reached += "board ";
        game.Release(finger);
        game.Step(2);
    }

    /// <summary>Lies round all others, and takes no press that is meant for them.</summary>
    sealed class Ring : Button
    {
        protected override bool Covers(Vector2 local) => false;
    }
}
