using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the window, or a test in its place, reports. <see cref="NextFrame"/> turns it into what the games see.</summary>
public static partial class Input
{
    const int None = -1;

    /// <summary>All that the player did and no frame has seen yet, in his order.</summary>
    static readonly Queue<Act> acts = new();

    static readonly Switch[] buttons = new Switch[3];
    static readonly Switch[] keys = new Switch[Enum.GetValues<Key>().Length];
    static readonly List<Touch> touches = [];
    static readonly List<Stroke> strokes = [];

    // As last reported.
    static Vector2 pointed;
    static bool focused = true;

    /// <summary>The touch that counts as the mouse too.</summary>
    static int leader = None;

    /// <summary>The mouse's state is that of a touch. Code that reads the touches must not count it twice.</summary>
    internal static bool MouseIsTouch { get; private set; }

    /// <summary>Something is left for the next frames.</summary>
    internal static bool Waits => acts.Count > 0;

    /// <summary>The window has it.</summary>
    internal static bool HasFocus { get; private set; } = true;

    /// <summary>What this frame's press was for, when the player made it.</summary>
    internal static Aim Aim { get; private set; }

    /// <summary>A text field of a developer window has the keyboard.</summary>
    internal static bool Typing { get; set; }

    /// <summary>What was typed since the last frame, in order.</summary>
    internal static ReadOnlySpan<Stroke> Strokes => CollectionsMarshal.AsSpan(strokes);

    /// <summary>Also while a text field has the keyboard.</summary>
    internal static Switch State(Key key) => keys[(int)key];

    internal static void Point(Vector2 mouse)
    {
        if (mouse == pointed) return;
        pointed = mouse;
        Add(new Act(ActKind.Move, At: mouse));
    }

    /// <summary>False: it was so already.</summary>
    internal static bool Press(int button, bool down)
    {
        if (!buttons[button].Report(down)) return false;
        Add(new Act(ActKind.Button, button, down, pointed));
        return true;
    }

    internal static void Press(Key key, bool down)
    {
        if (keys[(int)key].Report(down)) Add(new Act(ActKind.Key, (int)key, down));
    }

    internal static void Focus(bool has)
    {
        if (has == focused) return;
        focused = has;
        Add(new Act(ActKind.Focus, On: has));
    }

    internal static void Roll(float notches)
    {
        if (notches != 0) Add(new Act(ActKind.Wheel, Notches: notches));
    }

    internal static void Typed(string text)
    {
        Add(new Act(ActKind.Letters, Letters: text));
        if (!text.Contains('+')) return;
        Press(Key.Plus, true);
        Press(Key.Plus, false);
    }

    internal static void Touched(int id, Vector2 at, TouchPhase phase) => Add(new Act(ActKind.Touch, id, At: at, Phase: phase));

    /// <summary>Shows the next of what the player did. Keys and the wheel share a frame until a key would change twice.</summary>
    internal static void NextFrame()
    {
        Wheel = 0;
        strokes.Clear();
        Since = Sight.Time;
        foreach (ref Switch button in buttons.AsSpan()) button.NextFrame();
        foreach (ref Switch key in keys.AsSpan()) key.NextFrame();
        touches.RemoveAll(static touch => touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled);
        foreach (ref Touch touch in CollectionsMarshal.AsSpan(touches)) touch = touch with { Phase = TouchPhase.Moved };

        bool isTaken = false;
        while (acts.TryPeek(out Act act) && !(isTaken && act.IsAlone) && !(act.Kind == ActKind.Key && keys[act.Which].HasChanged))
        {
            acts.Dequeue();
            Take(act);
            if (act.IsAlone) return;
            isTaken |= !act.IsMove;
        }
    }

    internal static void Reset()
    {
        acts.Clear();
        Array.Clear(buttons);
        Array.Clear(keys);
        touches.Clear();
        leader = None;
        Mouse = pointed = default;
        MouseIsTouch = false;
        ByFinger = false;
        HasFocus = focused = true;
        Sight.Renew();
        NextFrame();
    }

    static void Add(Act act) => acts.Enqueue(act with { Since = Sight.Time, Aim = act.IsAlone ? Sight.At(act.At) : default });

    static void Take(in Act act)
    {
        if (!act.IsMove) Sight.Keep();
        Since = act.Since;
        Aim = act.Aim;
        switch (act.Kind)
        {
            case ActKind.Move:
            case ActKind.Button:
                Mouse = act.At;
                MouseIsTouch = false;
                if (act.Kind == ActKind.Button) buttons[act.Which].Turn(act.On);
                break;
            case ActKind.Touch: Take(new Touch(act.Which, act.At, act.Phase)); break;
            case ActKind.Wheel: Wheel += act.Notches; break;
            case ActKind.Letters: strokes.Add(new Stroke(null, act.Letters)); break;
            case ActKind.Focus: HasFocus = act.On; break;
            case ActKind.Key:
                keys[act.Which].Turn(act.On);
                if (act.On) strokes.Add(new Stroke((Key)act.Which));
                break;
        }
    }

    static void Take(Touch touch)
    {
        int place = 0;
        while (place < touches.Count && touches[place].Id != touch.Id) place++;
        if (place < touches.Count) touches[place] = touch;
        else if (touch.Phase == TouchPhase.Began) touches.Add(touch);
        if (leader == None && touch.Phase == TouchPhase.Began) leader = touch.Id;
        if (touch.Id != leader) return;
        Mouse = touch.Position;
        MouseIsTouch = true;
        if (touch.Phase == TouchPhase.Moved) return;
        bool begins = touch.Phase == TouchPhase.Began;
        buttons[0].Turn(begins);
        if (begins) ByFinger = true;
        else leader = None;
    }
}
