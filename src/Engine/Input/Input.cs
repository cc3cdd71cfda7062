namespace Engine;

public enum Key
{
    Space, Plus, Equal, KeypadPlus, Y, Z, F1, F2, LeftShift, RightShift, LeftControl, RightControl, LeftCommand, RightCommand,
    Backspace, Delete, Enter, Left, Right, Up, Down, Home, End,
}

public enum TouchPhase { Began, Moved, Ended, Cancelled }

public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);

/// <summary>Mouse, touches and keys as they were when this frame began. Positions are pixels from the bottom left.</summary>
public static class Input
{
    public static Vector2 Mouse { get; private set; }

    /// <summary>Notches of this frame, up positive.</summary>
    public static float Wheel { get; private set; }

    /// <summary>Empty without a touch screen. A touch that ended stays listed for one frame.</summary>
    public static ReadOnlySpan<Touch> Touches => default;

    /// <summary>Went down this frame. Buttons: 0 left, 1 right, 2 middle; the first touch counts as 0 too.</summary>
    public static bool MouseDown(int button = 0) => throw new NotImplementedException();
    public static bool MouseHeld(int button = 0) => throw new NotImplementedException();
    public static bool KeyDown(Key key) => throw new NotImplementedException();
    public static bool KeyHeld(Key key) => throw new NotImplementedException();

    // What the window or a test's script reports. A click shorter than a frame still counts as one.
    internal static void Begin() => throw new NotImplementedException();
    internal static void Point(Vector2 mouse) => throw new NotImplementedException();
    internal static void Press(int button, bool down) => throw new NotImplementedException();
    internal static void Roll(float notches) => throw new NotImplementedException();
    internal static void Touched(int id, Vector2 at, TouchPhase phase) => throw new NotImplementedException();
    internal static void Press(Key key, bool down) => throw new NotImplementedException();
    internal static void Typed(string text) => throw new NotImplementedException();
}
