using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Passes the state of the window's mouse and keyboard on to <see cref="Input"/>. Desktops report a finger as the mouse:
/// <see cref="Presses"/> tells them apart.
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

    /// <param name="shown">Where the picture lies in the window, in pixels from the top left.</param>
    public static void Report(Rect shown)
    {
        // The window's own units are not always pixels.
        float density = (float)Raylib.GetRenderHeight() / Math.Max(1, Raylib.GetScreenHeight());
        Vector2 inside = (Raylib.GetMousePosition() * density - new Vector2(shown.X, shown.Y)) / new Vector2(shown.Width, shown.Height);
        Input.Point(new Vector2(inside.X * Screen.Width, (1 - inside.Y) * Screen.Height));
        ReportButtons();
        Input.Roll(Raylib.GetMouseWheelMove());

        // These include keys that have already been released again.
        for (int code; (code = Raylib.GetKeyPressed()) != 0;) ReportPress((KeyboardKey)code);
        foreach ((Key key, KeyboardKey code) in keys) Input.Press(key, Raylib.IsKeyDown(code));
        for (int letter; (letter = Raylib.GetCharPressed()) != 0;) Input.Typed(new Rune(letter).ToString());
    }

    static void ReportButtons()
    {
        int down = 0;
        for (int button = 0; button < 3; button++)
            if (Raylib.IsMouseButtonDown((MouseButton)button)) down |= 1 << button;
        int missed = Presses.FindShort(down);
        for (int button = 0; button < 3; button++)
        {
            if ((missed & 1 << button) != 0) Input.Press(button, true);
            Input.Press(button, (down & 1 << button) != 0);
        }
        Input.ByFinger = Presses.ByFinger;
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
