/*
 * Makes sure that input arriving faster than the frames is neither lost nor reordered. A test
 * queues presses, moves, keys and focus changes on the host without a step between them, then lets
 * frames pass one by one and writes down what Input shows in each. Events that would hide one
 * another within a frame are spread over the following ones. The helpers Mouse and Touches step
 * the host themselves, so calling them moves time on.
 */
namespace Engine.Tests;

/// <summary>
/// NUnit otherwise shares one instance among all cases. With one for each, every case gets a new
/// host and disposes it, and no queued input passes to the next.
/// </summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
sealed class InputTests : IDisposable
{
    readonly Headless host = new();

    public void Dispose() => host.Dispose();

    [Test]
    public void A_click_shorter_than_a_frame_is_seen_once()
    {
        host.Press(new(10, 20));
        host.Release();
        Assert.That(Mouse(3), Is.EqualTo("down held, -, -"));
        Assert.That(Input.Mouse, Is.EqualTo(new Vector2(10, 20)));

        host.Press(new(10, 20));
        // Without a release, the button stays held, but it is down in the first frame only.
        Assert.That(Mouse(2), Is.EqualTo("down held, held"));
    }

    [TestCase(0)]
    [TestCase(1)]
    public void A_drag_shorter_than_a_frame_begins_and_ends_where_it_did(int finger)
    {
        host.Press(new(10, 20), finger);
        host.Move(new(30, 40), finger);
        host.Release(finger);
        // Only the mouse still has a position to move once released, so the last frame shows 50
        // for it and 30 for the finger.
        if (finger == 0) host.Move(new(50, 60));
        List<string> seen = [];
        for (int i = 0; i < 3; i++)
        {
            seen.Add(Mouse(1) + $" {Input.Mouse.X}");
            foreach (Touch touch in Input.Touches) Assert.That(touch.Position, Is.EqualTo(Input.Mouse));
        }
        // The press is seen at 10, where it happened, though the move to 30 had already come in.
        // The release follows a frame later at 30.
        Assert.That(seen, Is.EqualTo((string[])["down held 10", "- 30", finger == 0 ? "- 50" : "- 30"]));
    }

    [Test]
    public void The_first_touch_is_the_mouse_too()
    {
        host.Press(new(1, 1), finger: 7);
        host.Press(new(5, 5), finger: 8);
        host.Release(7);
        host.Cancel(8);
        Assert.That(Touches(), Is.EqualTo("7 Began"));
        Assert.That((Input.MouseDown(), Input.Mouse), Is.EqualTo((true, new Vector2(1, 1))));
        Assert.That(Touches(), Is.EqualTo("7 Moved, 8 Began"));
        // The end of 7 was queued after the start of 8, so it is shown a frame later than that
        // start.
        Assert.That(Touches(), Is.EqualTo("7 Ended, 8 Moved"));
        // Finger 8 is still down, but it does not take over the mouse from finger 7.
        Assert.That(Input.MouseHeld(), Is.False);
        Assert.That(Touches(), Is.EqualTo("8 Cancelled"));
        Assert.That(Touches(), Is.Empty);
    }

    [TestCase(1)]
    [TestCase(2)]
    public void Two_taps_within_a_frame_are_seen_one_after_the_other(int second)
    {
        List<string> seen = [];
        // The second tap comes from the same finger or from another. Either way it begins only
        // after the first has ended.
        foreach (int finger in (int[])[1, second])
        {
            host.Press(new(finger, 1), finger);
            host.Release(finger);
        }
        for (int i = 0; i < 5; i++) seen.Add($"{Touches()}{(Input.MouseHeld() ? ", mouse" : "")}");
        Assert.That(seen, Is.EqualTo((string[])["1 Began, mouse", "1 Ended", $"{second} Began, mouse", $"{second} Ended", ""]));
    }

    [Test]
    public void All_that_was_done_within_a_frame_is_seen_in_its_order()
    {
        // Turns of the wheel add up within a frame, 1 + 0.5 = 1.5, and do not wait for one
        // another.
        host.Wheel(1);
        host.Wheel(0.5f);
        host.Hold(Key.LeftControl);
        Strike(Key.Z);
        Strike(Key.Z);
        host.Press(new(10, 20));
        host.Release();
        // Typed text counts as keys as well: the plus sign must be seen as Key.Plus. The digits
        // are not among the keys watched below.
        host.Type("3+4");
        Strike(Key.Escape);
        host.SetFocus(false);
        host.SetFocus(true);
        List<string> seen = [];
        for (int i = 0; i < 11; i++)
        {
            host.Step();
            List<string> now = [];
            if (Input.Wheel != 0) now.Add($"wheel {Input.Wheel}");
            foreach (Key key in (Key[])[Key.Z, Key.Plus, Key.Escape])
                if (Input.KeyDown(key)) now.Add($"{key}");
            if (Input.MouseHeld()) now.Add("button");
            if (!Input.HasFocus) now.Add("away");
            seen.Add(string.Join(' ', now));
        }
        // The second Z needs a frame of its own after the first is let go, so an empty frame lies
        // between them. The short loss of focus also gets its frame, after all the keys.
        Assert.That(seen, Is.EqualTo((string[])["wheel 1.5 Z", "", "Z", "", "button", "", "Plus", "Escape", "", "away", ""]));

        void Strike(Key key)
        {
            host.Hold(key);
            host.Let(key);
        }
    }

    string Mouse(int frames)
    {
        List<string> seen = new();
        for (int i = 0; i < frames; i++)
        {
            host.Step();
            seen.Add(((Input.MouseDown() ? "down " : "") + (Input.MouseHeld() ? "held" : "-")));
        }
        return string.Join(", ", seen);
    }

    /// <summary>
    /// Runs one frame, then lists its touches. Each call in a test therefore stands for the next
    /// frame.
    /// </summary>
    string Touches()
    {
        host.Step();
        return string.Join(", ", Input.Touches.ToArray().Select(touch => $"{touch.Id} {touch.Phase}"));
    }
}
