/*
 * Drives a scrolling list and a slider through a headless game with pointer, finger and wheel
 * input, and checks where they end up. The constructor builds the same scene for each test case,
 * which has its own instance and so starts with an empty log in heard. Press, Drag and Pixel turn
 * points in panel units into input with frames between. Offsets, values and the log are read only
 * after the game has stepped over that input.
 */
namespace Engine.Tests;

/// <summary>Lists and sliders under mouse and fingers: twenty buttons of 100 units in a window of 1000, and a slider below it.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class ControlTests : IDisposable
{
    readonly Headless game = new();
    readonly Panel panel;
    readonly Scroll list = new();
    readonly Slider slider = new() { High = 100 };
    string heard = "";

    public ControlTests()
    {
        panel = game.Root.Add<Panel>();
        list.Style.Height = 1000;
        panel.Root.Add(list);
        for (int i = 0; i < 20; i++)
        {
            // Declared inside the loop so that each row's handlers capture their own name;
            // capturing i would make them all report 20.
            string name = i.ToString();
            Button row = new(() => heard += name + " clicked, ");
            row.On(Pointing.Lost, _ => heard += name + " lost, ");
            row.Style.Height = 100;
            list.Add(row);
        }
        slider.Style.Height = 100;
        slider.Track.Style.Height = 8;
        slider.Thumb.Style.Width = 80;
        slider.Thumb.Style.Height = 40;
        // A thumb of 40 on a track of 8 needs a top margin of (8 - 40) / 2 = -16 to be centred on
        // it.
        slider.Thumb.Style.Margin = new Insets(0, -16, 0, 0);
        slider.Changed += value => heard += $"{value}, ";
        panel.Root.Add(slider);
        game.Step(2);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The press at 850 hits row 8, but the drag costs it the click. Travel counts from the press:
    /// 850 - 550 = 300. The 30 frames at rest before the release leave no speed to glide on with.
    /// The second press at 850 then meets 850 + 300 = 1150, which is row 11.
    /// </summary>
    [TestCase(0, TestName = "Dragged with the mouse")]
    [TestCase(1, TestName = "Dragged with a finger")]
    public void A_list_follows_the_drag_that_began_on_a_button(int finger)
    {
        Press(finger, (500, 850), (500, 845), (505, 550));
        game.Step(30);
        game.Release(finger);
        game.Step();
        Assert.That((heard, list.Offset), Is.EqualTo(("8 lost, ", new Vector2(0, 300))));
        Drag(finger, (500, 850));
        Assert.That(heard, Is.EqualTo("8 lost, 11 clicked, 11 lost, "));
    }

    [Test]
    public void Rows_out_of_sight_take_no_press()
    {
        list.Offset = new(0, 50);
        game.Step();
        // At this offset row 10 spans 950 to 1050 but is cut off at 1000, where the slider begins.
        Assert.That(panel.Pick(new(500, 1010)), Is.EqualTo(slider));
        Assert.That(panel.Pick(new(500, 990)), Is.EqualTo(list.Content.Children[10]));
    }

    [Test]
    public void A_list_glides_on_and_ends_where_its_content_ends()
    {
        // Released straight after moving 100 units a frame, the list has followed by 300 and still
        // has speed to glide with.
        Drag(0, (500, 900), (500, 800), (500, 700), (500, 600));
        game.Step(5);
        Assert.That(list.Offset.Y, Is.GreaterThan(350));
        list.Offset = new(0, 200);
        game.Step(5);
        Assert.That(list.Offset.Y, Is.EqualTo(200), "whoever sets the place ends the motion");
        // The furthest offset is 20 * 100 - 1000 = 1000, and hiding the list must not bring the
        // 5000 back.
        list.Offset = new(0, 5000);
        game.Step();
        list.Shown = false;
        game.Step();
        list.Shown = true;
        game.Step();
        Assert.That(list.Offset, Is.EqualTo(new Vector2(0, 1000)));
        Drag(0, (500, 100), (500, 900), (500, 1900));
        game.Step();
        Assert.That(list.Offset, Is.EqualTo(Vector2.Zero));
    }

    [Test]
    public void A_list_is_pulled_by_every_stroke_within_a_slow_frame()
    {
        for (int i = 0; i < 3; i++)
        {
            game.Press(Pixel((500, 850)));
            game.Move(Pixel((500, 650)));
            game.Release();
        }
        // All three strokes were made before the first of these frames. No time passes in them, so
        // no glide can add to 3 * 200 = 600.
        game.Step(6, seconds: 0);
        Assert.That(list.Offset.Y, Is.EqualTo(600));
    }

    /// <summary>
    /// The place is kept as a share of the range: 300 of 1000 becomes 150 of the 500 left at height
    /// 1500. At 2500 the content fits and the offset is 0, yet 300 must return with the old height.
    /// Without Shrink = 0 the panel would squeeze the taller list.
    /// </summary>
    [TestCase(0, 1500, ExpectedResult = 0)]
    [TestCase(300, 1500, ExpectedResult = 150)]
    [TestCase(1000, 1500, ExpectedResult = 500)]
    [TestCase(300, 2500, ExpectedResult = 0)]
    public float A_list_keeps_its_place_in_a_larger_window_and_finds_it_again_in_the_old_one(float place, float height)
    {
        list.Style.Shrink = 0;
        list.Offset = new(0, place);
        game.Step();
        list.Style.Height = height;
        game.Step(2);
        float there = list.Offset.Y;
        list.Style.Height = 1000;
        game.Step(2);
        Assert.That(list.Offset.Y, Is.EqualTo(place).Within(0.01f));
        return there;
    }

    // Twenty rows of 100. The first window shows all but a hair of them: nobody sees the wheel move those.
    [TestCase(1995, ExpectedResult = 0)]
    [TestCase(1800, ExpectedResult = 1000)]
    public float A_list_that_was_moved_to_its_end_is_there_in_a_lower_window_too(float height)
    {
        list.Style.Shrink = 0;
        list.Style.Height = height;
        game.Move(panel.ToScreen(new(500, 500)));
        game.Step(2);
        // Five rows are more than either range, 5 or 200, so the list stops at its end.
        game.Wheel(-5);
        game.Step(120);
        Assert.That(list.Offset.Y, Is.EqualTo(2000 - height).Within(0.1f));
        list.Style.Height = 1000;
        game.Step(2);
        return list.Offset.Y;
    }

    [Test]
    public void An_elastic_list_can_be_pulled_over_its_end_and_comes_back()
    {
        list.Elastic = true;
        Press(0, (500, 100), (500, 300));
        game.Step(30);
        // Beyond its end the list follows at half the pull: 200 down gives -100.
        Assert.That(list.Offset.Y, Is.EqualTo(-100));
        game.Release();
        game.Step(60);
        Assert.That(list.Offset.Y, Is.Zero);
    }

    [TestCase(60)]
    [TestCase(10)]
    public void The_wheel_moves_by_rows_at_any_frame_rate(int rate)
    {
        game.Move(panel.ToScreen(new(500, 500)));
        game.Step();
        game.Wheel(-2);
        game.Step(2 * rate, 1f / rate);
        Assert.That(list.Offset.Y, Is.EqualTo(200).Within(0.01f));
        list.Offset = new Vector2(0, 230);
        // One row back from 230 would be 130; the expected stop is the row edge at 100.
        game.Wheel(1);
        game.Step(2 * rate, 1f / rate);
        Assert.That(list.Offset.Y, Is.EqualTo(100).Within(0.01f), "onto the edge of a row again");
    }

    [Test]
    public void A_press_on_a_slider_takes_the_thumb_there_and_drags_it()
    {
        // The thumb is 80 wide, so its centre runs from 40 to 1040 and 290 gives (290 - 40) / 10 =
        // 25. The drag goes on below the slider, and 2000 is clamped to 100.
        Drag(0, (290, 1010), (540, 1500), (2000, 1010));
        Assert.That((heard, slider.Value), Is.EqualTo(("25, 50, 100, ", 100f)));
        slider.SetSilently(50);
        game.Step();
        Assert.That(heard, Does.EndWith(" 100, "));
        Assert.That((slider.Thumb.Bounds.Center, slider.Track.Bounds.Center), Is.EqualTo((new Vector2(540, 1050), new Vector2(540, 1050))));
    }

    [Test]
    public void A_slider_in_a_list_is_dragged_across_it()
    {
        list.Content.AddBehind(slider);
        game.Step();
        Drag(0, (290, 50), (540, 60), (540, 200));
        // The last 140 units go straight down, which would scroll the list if the slider did not
        // hold the drag.
        Assert.That((slider.Value, list.Offset.Y), Is.EqualTo((50f, 0f)));
    }

    void Drag(int finger, params (float X, float Y)[] points)
    {
        Press(finger, points);
        // No frame at rest comes between the last move and the release, so a list dragged this way
        // may glide on.
        game.Release(finger);
        game.Step();
    }

    /// <summary>Presses at the first point and moves on to the others, a frame for each.</summary>
    void Press(int finger, params (float X, float Y)[] points)
    {
        game.Press(Pixel(points[0]), finger);
        game.Step();
        foreach ((float X, float Y) point in points[1..])
        {
            game.Move(Pixel(point), finger);
            game.Step();
        }
    }

    Vector2 Pixel((float X, float Y) point) => panel.ToScreen(new(point.X, point.Y));
}
