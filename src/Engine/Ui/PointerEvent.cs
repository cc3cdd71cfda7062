namespace Engine;

/// <summary>
/// Down, Move, Up, Cancel and Wheel go from the panel's root to the target and back up. Leave (the pointer is no longer over the element)
/// and Lost (it no longer has the capture) go to one element only.
/// </summary>
public enum Pointing { Down, Move, Up, Cancel, Leave, Lost, Wheel }

/// <summary>What a pointer did. One element after the other gets the same object, which is then reused: keep no reference.</summary>
public sealed class PointerEvent
{
    readonly List<Element> path = [];
    bool stopped;

    /// <summary>No further handler gets it, not even one of the same element.</summary>
    internal bool IsOver { get; private set; }
    internal Pointing What { get; private set; }
    internal Pointer By { get; private set; } = null!;

    /// <summary>Where the event is for: the element with the capture, or else the topmost one under the pointer.</summary>
    public Element Target { get; private set; } = null!;

    /// <summary>The element whose handler runs now.</summary>
    public Element At { get; private set; } = null!;

    /// <summary>0 is the mouse, 1 and up are touches.</summary>
    public int Pointer => By.Id;

    /// <summary>False for fingers that came while another one was down.</summary>
    public bool Primary => By.Primary;
    public int Button { get; private set; }

    /// <summary>In the panel.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>In the space of <see cref="At"/>.</summary>
    public Vector2 Local => At.ToLocal(Position);
    public bool Control { get; private set; }
    public bool Command { get; private set; }

    /// <summary>Notches, up positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>No further element gets it.</summary>
    public void Stop() => stopped = true;

    /// <summary>No further handler gets it, not even one of this element.</summary>
    public void StopAtOnce() => stopped = IsOver = true;

    /// <summary>Down from the root, then up again. What an element does by itself comes after its handlers on the way up.</summary>
    internal void Send(Pointing what, Pointer by, Element target, int button = 0, float wheel = 0)
    {
        Begin(what, by, target, button, wheel);
        path.Clear();
        for (Element? e = target; e != null; e = e.Holder) path.Add(e);

        for (int i = path.Count - 1; i >= 0; i--)
        {
            Tell(path[i], onWayDown: true);
            if (IsOver || stopped && i > 0) return;
        }
        foreach (Element element in path)
        {
            Tell(element, onWayDown: false);
            if (IsOver) return;
            if (Reaches(element)) element.Act(this);
            if (stopped) return;
        }
    }

    /// <summary>For one element only, whatever has become of it.</summary>
    internal void SendOnly(Pointing what, Pointer by, Element target)
    {
        Begin(what, by, target, 0, 0);
        At = target;
        target.Hear(this, onWayDown: false);
    }

    void Begin(Pointing what, Pointer by, Element target, int button, float wheel)
    {
        What = what;
        By = by;
        Target = target;
        Button = button;
        Wheel = wheel;
        Position = target.Panel?.FromScreen(by.Pixel) ?? default;
        Control = Input.KeyHeld(Key.LeftControl) || Input.KeyHeld(Key.RightControl);
        Command = Input.KeyHeld(Key.LeftCommand) || Input.KeyHeld(Key.RightCommand);
        stopped = IsOver = false;
    }

    void Tell(Element element, bool onWayDown)
    {
        At = element;
        if (Reaches(element)) element.Hear(this, onWayDown);
    }

    /// <summary>Disabled elements get no events, nor does one that an earlier handler destroyed.</summary>
    static bool Reaches(Element element) => element.EnabledInTree && !element.Gone;
}
