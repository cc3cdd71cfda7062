using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Passes what the player does on to <see cref="Input"/>. The window library tells only the state that all events together have led to, so
/// it gets them one by one, or the system calls in between.
/// </summary>
static class Devices
{
    /// <summary>The window library's number for events of the wheel. One without notches, played to it, sets the wheel to rest.</summary>
    const int WheelMoves = 8;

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

    /// <summary>Called for every new window.</summary>
    public static void Listen()
    {
        if (OperatingSystem.IsLinux()) X11.HoldEvents();
        if (OperatingSystem.IsWindows()) WindowsDesktop.Hear();
        if (OperatingSystem.IsMacOS()) MacEvents.Hear();
    }

    /// <summary>All that has happened since the last call. True: the window is to be closed.</summary>
    /// <param name="shown">Where the picture lies in the window, in pixels from the top left.</param>
    public static bool Read(Rect shown)
    {
        Devices.shown = shown;
        bool isLast = true, closes = false;
        do
        {
            if (OperatingSystem.IsLinux()) isLast = X11.PassOn();
            Raylib.PollInputEvents();
            Look();
            // The library forgets it with the next event.
            closes |= Raylib.WindowShouldClose();
        }
        while (!isLast);
        return closes;
    }

    /// <summary>What the last event has changed.</summary>
    public static void Look()
    {
        // First: with the focus the window loses its buttons, too, and that is no letting go.
        Input.Focus(Raylib.IsWindowFocused());
        // The window's own units are not always pixels.
        Vector2 pixel = Raylib.GetMousePosition() * Raylib.GetRenderHeight() / Math.Max(1, Raylib.GetScreenHeight());
        Vector2 inside = (pixel - new Vector2(shown.X, shown.Y)) / new Vector2(shown.Width, shown.Height);
        Input.Point(new Vector2(inside.X * Screen.Width, (1 - inside.Y) * Screen.Height));
        for (int button = 0; button < 3; button++)
            if (Input.Press(button, Raylib.IsMouseButtonDown((MouseButton)button))) Input.ByFinger = IsFinger;
        if (Raylib.GetMouseWheelMove() is not 0 and var notches)
        {
            Input.Roll(notches);
            // Otherwise the library goes on telling of it until it is asked for all events again.
            Raylib.PlayAutomationEvent(new AutomationEvent { Type = WheelMoves });
        }
        foreach ((Key key, KeyboardKey code) in keys) Input.Press(key, Raylib.IsKeyDown(code));
        for (int letter; (letter = Raylib.GetCharPressed()) != 0;) Input.Typed(new Rune(letter).ToString());
    }

    /// <summary>The last press was one: desktops report fingers as the mouse.</summary>
    static bool IsFinger => OperatingSystem.IsLinux() ? X11.ByFinger : OperatingSystem.IsWindows() && WindowsDesktop.ByFinger;
}
