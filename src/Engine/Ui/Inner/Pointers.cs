/*
 * Turns each frame's mouse and touch state into calls on one Pointer per id, with 0 for the mouse.
 * A pointer is made when its id first turns up and stays listed until Reset, so presses and
 * captures carry over between frames. Read ages the shared press series and readies the known
 * pointers before any device is read, the mouse ahead of the fingers.
 */
namespace Engine;

/// <summary>All pointers, and how they learn from the devices what to do.</summary>
static class Pointers
{
    static readonly List<Pointer> all = [];
    static PressSeries series = new();

    public static Pointer? Find(int id)
    {
        foreach (Pointer pointer in all)
            if (pointer.Id == id)
                return pointer;
        return null;
    }

    public static bool AnyOver(Element element)
    {
        foreach (Pointer pointer in all)
            if (pointer.IsOver(element))
                return true;
        return false;
    }

    public static bool AnyPresses(Element element)
    {
        foreach (Pointer pointer in all)
            if (pointer.Clicks(element))
                return true;
        return false;
    }

    /// <summary>Everything since the last frame.</summary>
    public static void Read()
    {
        series.Look(Clock.Delta);
        foreach (Pointer pointer in all) pointer.BeginFrame();
        // Of may add to the list, which would break a loop over it, so it waits until the one
        // above has ended.
        ReadMouse(Of(0));
        foreach (Touch touch in Input.Touches) ReadFinger(Of(touch.Id), touch);
    }

    public static void CancelAll()
    {
        foreach (Pointer pointer in all) pointer.Cancel();
    }

    public static void Reset()
    {
        all.Clear();
        // Pointers keep the series they were made with, so both are replaced together.
        series = new PressSeries();
    }

    static Pointer Of(int id)
    {
        if (Find(id) is { } known) return known;
        all.Add(new Pointer(id, series) { Primary = id == 0 });
        return all[^1];
    }

    static void ReadMouse(Pointer mouse)
    {
        if (Input.MouseIsTouch)
        {
            mouse.Shadow(Input.Mouse);
            return;
        }

        mouse.Move(Input.Mouse);
        for (int button = 0; button < 3; button++)
        {
            // A click shorter than a frame goes down now and, no longer held, comes up in the next
            // frame.
            if (Input.MouseDown(button)) mouse.Down(button);
            else if (!Input.MouseHeld(button)) mouse.Up(button);
        }
        if (Input.Wheel != 0) mouse.Roll(Input.Wheel);
    }

    static void ReadFinger(Pointer finger, Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
        {
            // Decided before its own Down: a second finger stays secondary even after the first
            // one lifts.
            finger.Primary = !all.Exists(other => other.Id > 0 && other.IsDown);
            finger.Shadow(touch.Position);
            finger.Down(0);
            // What asks only about the mouse learns it too.
            if (finger.Primary && finger.Under == Ui.Missed) Of(0).Under = Ui.Missed;
        }
        // After CancelAll a finger still on the glass is ignored until it begins anew.
        if (!finger.IsDown) return;
        finger.Move(touch.Position);
        if (touch.Phase == TouchPhase.Ended) finger.Up(0);
        if (touch.Phase == TouchPhase.Cancelled) finger.Cancel();
    }
}
