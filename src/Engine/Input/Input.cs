using System.Runtime.InteropServices;

namespace Engine;

public enum Key
{
    Space, Plus, Equal, KeypadPlus, C, V, Y, Z, F1, F2, LeftShift, RightShift, LeftControl, RightControl, LeftCommand, RightCommand,
    Escape, Backspace, Delete, Enter, Left, Right, Up, Down, Home, End,
}

/// <summary>Mouse, touches and keys as they were when this frame began. Positions are pixels from the bottom left.</summary>
public static partial class Input
{
    public static Vector2 Mouse { get; private set; }

    /// <summary>The last press came from a finger, which hides what lies under it. A mouse hides nothing.</summary>
    public static bool ByFinger { get; internal set; }

    /// <summary>Notches of this frame, up positive.</summary>
    public static float Wheel { get; private set; }

    /// <summary>Empty without a touch screen. A touch that ended stays listed for one frame.</summary>
    public static ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(touches);

    /// <summary>Went down this frame. Buttons: 0 left, 1 right, 2 middle; the first touch counts as 0 too.</summary>
    public static bool MouseDown(int button = 0) => buttons[button].WentDown;
    public static bool MouseHeld(int button = 0) => buttons[button].Held;

    /// <summary>Went down before this frame, and has not changed since: only then the frame's seconds belong to a long press.</summary>
    public static bool MouseStayed(int button = 0) => MouseHeld(button) && !MouseDown(button) && !Waits;

    /// <summary>
    /// By <see cref="Clock.Now"/>: the time of the picture that the player saw when he did what this frame brings. On a slow machine he may
    /// not have seen yet what lies there now.
    /// </summary>
    public static double Since { get; private set; }

    /// <summary>
    /// <see cref="Key.Plus"/> is the typed sign, wherever the keyboard has it. While a text field has the keyboard, all are up.
    /// </summary>
    public static bool KeyDown(Key key) => !Typing && State(key).WentDown;
    public static bool KeyHeld(Key key) => !Typing && State(key).Held;
}
