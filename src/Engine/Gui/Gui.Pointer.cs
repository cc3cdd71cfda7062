namespace Engine;

// Which control answers the mouse and the keyboard.
public static partial class Gui
{
    /// <summary>What was drawn last and takes presses, in pixels from the top left.</summary>
    static readonly List<Rect> covered = [];

    /// <summary>The mouse, and its way since the last frame, in pixels from the top left.</summary>
    static Vector2 pointer, moved;

    /// <summary>The button went down on something of ours, or up again, in this frame.</summary>
    static bool pressed, released;

    /// <summary>The controls that have the press, the keyboard and the wheel; the last one is found a frame ahead.</summary>
    static ControlId held, focused, rolls, rollsNext;
    static bool focusedIsShown;

    /// <summary>The topmost window under the pointer.</summary>
    static Pane? front;

    /// <summary>
    /// A developer window lies there, or a control without one: what happens at this pixel is neither for panels nor for the scene.
    /// </summary>
    /// <example><c>bool overUi = Gui.Covers(Input.Mouse) || Ui.Under(0) != null;</c></example>
    public static bool Covers(Vector2 pixel)
    {
        Vector2 point = new(pixel.X, Screen.Height - pixel.Y);
        foreach (Rect area in covered)
            if (area.Contains(point))
                return true;
        return false;
    }

    /// <summary>The running press ends without a click.</summary>
    internal static void Cancel() => held = default;

    static void ReadPointer()
    {
        Vector2 now = new(Input.Mouse.X, Screen.Height - Input.Mouse.Y);
        moved = now - pointer;
        pointer = now;
        pressed = Input.MouseDown() && Covers(Input.Mouse);
        released = held != default && !Input.MouseHeld();
        if (Input.MouseDown()) focused = default;
        rolls = rollsNext;
        rollsNext = default;
        focusedIsShown = false;

        GuiWindow? top = windows.FindLast(static window => window.Pixels.Contains(pointer));
        front = top?.Pane;
        if (top == null || !pressed) return;
        windows.Remove(top);
        windows.Add(top);
    }

    static void ReleasePointer()
    {
        if (!Input.MouseHeld()) held = default;
        // Its window may have closed.
        if (!focusedIsShown) focused = default;
        Input.Typing = focused.Kind == ControlKind.Field;
    }

    /// <summary>The control called first owns a press, until the release.</summary>
    static Answer Ask(ControlId id, Rect box)
    {
        Rect seen = Rect.Common(ToPixels(box), pane.Outer.Clip);
        covered.Add(seen);
        bool hover = IsOver(seen) && (held == default || held == id);
        if (hover && pressed) held = id;
        return new Answer(hover, held == id, hover && released);
    }

    /// <summary>A press gives the control the keyboard, until the next press elsewhere.</summary>
    static bool TakesKeys(ControlId id, Answer answer)
    {
        if (pressed && answer.Held) focused = id;
        if (focused != id) return false;
        return focusedIsShown = true;
    }

    static bool IsOver(Rect pixels) => (front == null || front == pane) && pixels.Contains(pointer);
}
