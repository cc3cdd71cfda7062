using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Passes the state of the window's mouse and keyboard on to <see cref="Input"/>. The window library takes many events at once and then
/// tells only where the mouse is and which buttons are down. A tap on a touchpad is over by then, and in a slow frame a whole drag. So the
/// system calls in between.
/// </summary>
static class Devices
{
    static readonly (Key Key, KeyboardKey Code)[] keys =
    [
        (Key.Space, KeyboardKey.Space), (Key.Equal, KeyboardKey.Equal), (Key.KeypadPlus, KeyboardKey.KpAdd),
        (Key.C, KeyPlaces.Of('C')), (Key.V, KeyPlaces.Of('V')), (Key.Y, KeyPlaces.Of('Y')), (Key.Z, KeyPlaces.Of('Z')),
        (Key.F1, KeyboardKey.F1), (Key.F2, KeyboardKey.F2),
        (Key.LeftShift, KeyboardKey.LeftShift), (Key.RightShift, KeyboardKey.RightShift),
        (Key.LeftControl, KeyboardKey.LeftControl), (Key.RightControl, KeyboardKey.RightControl),
        (Key.LeftCommand, KeyboardKey.LeftSuper), (Key.RightCommand, KeyboardKey.RightSuper),
        (Key.Escape, KeyboardKey.Escape), (Key.Enter, KeyboardKey.Enter),
        (Key.Backspace, KeyboardKey.Backspace), (Key.Delete, KeyboardKey.Delete),
        (Key.Left, KeyboardKey.Left), (Key.Right, KeyboardKey.Right), (Key.Up, KeyboardKey.Up), (Key.Down, KeyboardKey.Down),
        (Key.Home, KeyboardKey.Home), (Key.End, KeyboardKey.End),
    ];

    static Rect shown = new(0, 0, 1, 1);

    /// <summary>The focus went while a button was down, maybe for a moment only, and the games do not know it yet.</summary>
    static bool lostFocus;

    public static bool HasFocus => Raylib.IsWindowFocused() && !lostFocus;

    /// <summary>Called for every new window.</summary>
    public static void Listen()
    {
        if (OperatingSystem.IsLinux()) X11.HearButtons();
        if (OperatingSystem.IsWindows()) WindowsMouse.Hear();
        if (OperatingSystem.IsMacOS()) MacEvents.Hear();
    }

    /// <param name="shown">Where the picture lies in the window, in pixels from the top left.</param>
    public static void Report(Rect shown)
    {
        Devices.shown = shown;
        lostFocus &= Scene.HasFocus;
        ReportMouse();
        Input.Roll(Raylib.GetMouseWheelMove());

        // These include keys that have already been released again.
        for (int code; (code = Raylib.GetKeyPressed()) != 0;) ReportPress((KeyboardKey)code);
        foreach ((Key key, KeyboardKey code) in keys) Input.Press(key, Raylib.IsKeyDown(code));
        for (int letter; (letter = Raylib.GetCharPressed()) != 0;) Input.Typed(new Rune(letter).ToString());
    }

    /// <summary>As the window library knows it at this moment.</summary>
    public static void ReportMouse()
    {
        // The window's own units are not always pixels.
        Point(Raylib.GetMousePosition() * Raylib.GetRenderHeight() / Math.Max(1, Raylib.GetScreenHeight()));
        // Otherwise the library still calls a button up whose press we have reported already.
        if (!OperatingSystem.IsLinux() || !X11.IsAhead)
            for (int button = 0; button < 3; button++) Press(button, Raylib.IsMouseButtonDown((MouseButton)button));
        // Desktops report a finger as the mouse.
        Input.ByFinger = OperatingSystem.IsLinux() ? X11.ByFinger : OperatingSystem.IsWindows() && WindowsMouse.ByFinger;
    }

    /// <param name="pixel">Where it happened, from the window's top left.</param>
    public static void ReportButton(int button, bool down, Vector2 pixel)
    {
        Point(pixel);
        Press(button, down);
    }

    /// <summary>The window loses the focus.</summary>
    public static void ReportLeave() => lostFocus |= Input.IsPressed;

    /// <summary>
    /// With the focus the window loses its buttons, too: the library calls them up. That is no letting go, so the games learn of the focus
    /// first.
    /// </summary>
    static void Press(int button, bool down)
    {
        if (down || HasFocus || !Scene.HasFocus) Input.Press(button, down);
    }

    static void Point(Vector2 pixel)
    {
        Vector2 inside = (pixel - new Vector2(shown.X, shown.Y)) / new Vector2(shown.Width, shown.Height);
        Input.Point(new Vector2(inside.X * Screen.Width, (1 - inside.Y) * Screen.Height));
    }

    static void ReportPress(KeyboardKey pressed)
    {
        foreach ((Key key, KeyboardKey code) in keys)
        {
            if (code != pressed) continue;
            // Released first: it may have been pressed twice since the last frame.
            Input.Press(key, false);
            Input.Press(key, true);
        }
    }
}
