using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the window, or a test in its place, reports. <see cref="NextFrame"/> turns it into what the games see.</summary>
public static partial class Input
{
    const int None = -1;

    /// <summary>
    /// Seconds. The time of a longer frame passes before the buttons change: what they did meanwhile waits for the next one, which comes
    /// at once.
    /// </summary>
    const float LongFrame = 0.1f;

    static readonly Switch[] buttons = new Switch[3];
    static readonly Switch[] keys = new Switch[Enum.GetValues<Key>().Length];
    static readonly List<Finger> fingers = [];
    static readonly List<Touch> touches = [];

    /// <summary>
    /// What the buttons did, where, and after which moment, each change for a frame of its own: that one sees the mouse there.
    /// </summary>
    static readonly Queue<(int Button, Vector2 At, double Since)> changes = new();

    /// <summary>By <see cref="Clock.Now"/>. All that happened before has been reported.</summary>
    static double heard;
    static Vector2 pointed;
    static float rolled;
    static List<Stroke> strokes = [], newStrokes = [];

    /// <summary>The touch that counts as the mouse too.</summary>
    static int leader = None;

    /// <summary>How many fingers were lifted, and how many of these the frames have seen go.</summary>
    static int lifted, gone;

    /// <summary>The last frame has left changes to this one: these have waited long enough.</summary>
    static bool isBehind;

    /// <summary>The mouse's state is that of a touch. Code that reads the touches must not count it twice.</summary>
    internal static bool MouseIsTouch { get; private set; }

    /// <summary>Changes of buttons or touches are left for the next frames.</summary>
    internal static bool Waits => changes.Count > 0 || fingers.Exists(static finger => !finger.Seen || finger.Lifted);

    /// <summary>A button is down, whether a frame has seen it or not.</summary>
    internal static bool IsPressed => Array.Exists(buttons, static button => button.Reported);

    /// <summary>A text field of a developer window has the keyboard.</summary>
    internal static bool Typing { get; set; }

    /// <summary>What was typed since the last frame, in order.</summary>
    internal static ReadOnlySpan<Stroke> Strokes => CollectionsMarshal.AsSpan(strokes);

    /// <summary>Also while a text field has the keyboard.</summary>
    internal static Switch State(Key key) => keys[(int)key];

    internal static void Point(Vector2 mouse)
    {
        pointed = mouse;
        MouseIsTouch = false;
    }

    internal static void Press(int button, bool down)
    {
        if (Change(button, down) && down) ByFinger = false;
        MouseIsTouch = false;
    }

    internal static void Roll(float notches) => rolled += notches;

    internal static void Press(Key key, bool down)
    {
        if (keys[(int)key].Report(down) && down) newStrokes.Add(new Stroke(key));
    }

    internal static void Typed(string text)
    {
        newStrokes.Add(new Stroke(null, text));
        if (!text.Contains('+')) return;
        Press(Key.Plus, true);
        Press(Key.Plus, false);
    }

    internal static void Touched(int id, Vector2 at, TouchPhase phase)
    {
        if (phase == TouchPhase.Began) fingers.Add(new Finger(id, at, lifted));
        for (int i = 0; i < fingers.Count; i++)
        {
            if (fingers[i] is not { Lifted: false } finger || finger.Id != id) continue;
            fingers[i] = finger with { At = at, Latest = phase };
            if (fingers[i].Lifted) lifted++;
        }

        if (phase == TouchPhase.Began && leader == None) leader = id;
        if (id != leader) return;
        pointed = at;
        MouseIsTouch = true;
        if (phase == TouchPhase.Began) ByFinger = true;
        if (phase != TouchPhase.Moved) Change(0, phase == TouchPhase.Began);
        if (phase is TouchPhase.Ended or TouchPhase.Cancelled) leader = None;
    }

    /// <summary>All that was reported since the last frame becomes visible.</summary>
    internal static void NextFrame()
    {
        bool holdsBack = !isBehind && Waits && Clock.Delta > LongFrame;
        int changed = None;
        if (!holdsBack) (changed, Mouse, Since) = changes.TryDequeue(out (int, Vector2, double) change) ? change : (None, pointed, heard);
        heard = Clock.Now;
        Wheel = rolled;
        rolled = 0;
        (strokes, newStrokes) = (newStrokes, strokes);
        newStrokes.Clear();
        for (int i = 0; i < buttons.Length; i++) buttons[i].NextFrame(i == changed);
        for (int i = 0; i < keys.Length; i++) keys[i].NextFrame();

        touches.Clear();
        int goneBefore = gone;
        for (int i = 0; i < fingers.Count; i++)
        {
            Finger finger = fingers[i];
            if (!finger.Seen && (holdsBack || finger.After > goneBefore)) continue;
            // However short the touch was, it begins in one frame and ends in a later one.
            bool ends = finger is { Seen: true, Lifted: true } && !holdsBack;
            TouchPhase phase = !finger.Seen ? TouchPhase.Began : ends ? finger.Latest : TouchPhase.Moved;
            touches.Add(new Touch(finger.Id, finger.Seen ? finger.At : finger.Start, phase));
            fingers[i] = finger with { Seen = true };
            if (!ends) continue;
            fingers.RemoveAt(i--);
            gone++;
        }
        isBehind = Waits;
    }

    internal static void Reset()
    {
        Array.Clear(buttons);
        changes.Clear();
        Array.Clear(keys);
        fingers.Clear();
        lifted = gone = 0;
        newStrokes.Clear();
        pointed = default;
        rolled = 0;
        leader = None;
        MouseIsTouch = false;
        ByFinger = false;
        isBehind = false;
        heard = 0;
        NextFrame();
    }

    static bool Change(int button, bool down)
    {
        bool changed = buttons[button].Report(down);
        if (changed) changes.Enqueue((button, pointed, heard));
        return changed;
    }

    /// <param name="Start">Where it came down.</param>
    /// <param name="After">So many had been lifted by then. No frame lists it together with one of these.</param>
    /// <param name="Seen">It was in a frame's list already.</param>
    readonly record struct Finger(
        int Id, Vector2 Start, int After, Vector2 At = default, TouchPhase Latest = TouchPhase.Began, bool Seen = false)
    {
        public bool Lifted => Latest is TouchPhase.Ended or TouchPhase.Cancelled;
    }
}
