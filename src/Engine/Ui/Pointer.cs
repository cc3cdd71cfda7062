namespace Engine;

/// <summary>The mouse (0) or a finger: where it is, what it is over, and who has captured it.</summary>
internal sealed class Pointer(int id)
{
    static readonly List<Pointer> all = [];
    static readonly PointerEvent now = new();

    /// <summary>Raised during another event, which must be through first.</summary>
    static readonly Queue<(Pointing What, Pointer By, Element Target)> waiting = new();

    /// <summary>The elements that count the pointer as being over them, the innermost first.</summary>
    readonly List<Element> over = [];

    /// <summary>The topmost element at this very moment, whoever has the capture.</summary>
    Element? hit;

    /// <summary>The buttons that are down, a bit for each.</summary>
    int held;

    /// <summary>May answer this press with a click: the nearest clickable element at or above the target.</summary>
    Element? clickable;

    /// <summary>Waits for the release that makes a click.</summary>
    Element? pressed;

    /// <summary>Who had the capture went away: the rest of this press is for nobody.</summary>
    bool orphaned;

    /// <summary>A finger that is up, or a mouse that only repeats what a finger does, is over nothing.</summary>
    bool resting = true;

    public int Id => id;
    public bool Primary { get; private set; }
    public Vector2 Pixel { get; private set; }
    public Element? Captor { get; private set; }

    /// <summary>The first thing that was under it in this frame, also when a handler has taken it away since.</summary>
    public Element? Under { get; private set; }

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
            if (pointer.over.Contains(element))
                return true;
        return false;
    }

    /// <summary>A release at this moment would click it.</summary>
    public static bool AnyPresses(Element element)
    {
        foreach (Pointer pointer in all)
            if (pointer.Clicks(element))
                return true;
        return false;
    }

    /// <summary>Everything since the last frame.</summary>
    public static void ReadAll()
    {
        foreach (Pointer pointer in all)
        {
            pointer.Under = null;
            pointer.CheckCaptor();
        }
        Of(0).ReadMouse();
        foreach (Touch touch in Input.Touches) Of(touch.Id).Read(touch);
    }

    public static void CancelAll()
    {
        foreach (Pointer pointer in all) pointer.Cancel();
    }

    public static void Reset()
    {
        all.Clear();
        waiting.Clear();
    }

    /// <summary>Null: nobody has it any more.</summary>
    public void Capture(Element? element)
    {
        if (Captor == element) return;
        if (Captor != null) waiting.Enqueue((Pointing.Lost, this, Captor));
        Captor = element;
        pressed = null;
    }

    /// <summary>The element answers a press with a click, unless a handler has given the press to another one.</summary>
    public void Press(Element element)
    {
        if (element != clickable || Captor != null && Captor != element) return;
        Capture(element);
        pressed = element;
    }


    /// <summary>A release at this moment would be a click on the element.</summary>
    public bool Clicks(Element element) => pressed == element && element.Holds(hit);

    static Pointer Of(int id)
    {
        if (Find(id) is { } known) return known;
        all.Add(new Pointer(id));
        return all[^1];
    }

    void ReadMouse()
    {
        Primary = true;
        if (Input.MouseIsTouch)
        {
            // The finger speaks for itself.
            (Pixel, resting) = (Input.Mouse, true);
            Look();
            return;
        }

        Move(Input.Mouse);
        for (int button = 0; button < 3; button++)
        {
            if (Input.MouseDown(button)) Down(button);
            else if ((held & 1 << button) != 0 && !Input.MouseHeld(button)) Up(button);
        }
        if (Input.Wheel != 0) Raise(Pointing.Wheel, wheel: Input.Wheel);
    }

    void Read(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
        {
            Primary = !all.Exists(other => other.Id > 0 && other.held != 0);
            Pixel = touch.Position;
            Down(0);
        }
        if (held == 0) return;
        Move(touch.Position);
        if (touch.Phase == TouchPhase.Ended) Up(0);
        if (touch.Phase == TouchPhase.Cancelled) Cancel();
    }

    void Move(Vector2 to)
    {
        bool moved = to != Pixel;
        Pixel = to;
        if (moved)
        {
            resting = false;
            Raise(Pointing.Move);
        }
        else Look();
    }

    void Down(int button)
    {
        held |= 1 << button;
        resting = false;
        Look();
        Ui.Focus = Captor ?? hit;
        for (clickable = hit; clickable is { Clickable: false };) clickable = clickable.Parent;
        Raise(Pointing.Down, button);
    }

    void Up(int button)
    {
        held &= ~(1 << button);
        Raise(Pointing.Up, button);
        if (held == 0) EndPress();
    }

    void Cancel()
    {
        if (held == 0) return;
        held = 0;
        Raise(Pointing.Cancel);
        EndPress();
    }

    void EndPress()
    {
        Capture(null);
        orphaned = false;
        if (id > 0)
        {
            resting = true;
            Hover(null);
        }
        SendWaiting();
    }

    void Raise(Pointing what, int button = 0, float wheel = 0)
    {
        Look();
        if (!orphaned && (Captor ?? hit) is { } target) now.Send(what, this, target, button, wheel);
        CheckCaptor();
    }

    void CheckCaptor()
    {
        if (Captor is { TakesEvents: false })
        {
            Capture(null);
            orphaned = held != 0;
        }
        SendWaiting();
    }

    /// <summary>Things may move, come and go under a pointer that stands still, so every frame looks again.</summary>
    void Look()
    {
        hit = Ui.At(Pixel);
        Under ??= hit;
        Hover(resting ? null : hit);
        SendWaiting();
    }

    void Hover(Element? inner)
    {
        // While one element has the pointer, only those round it and in it notice where it is.
        while (Captor != null && inner != null && !inner.Holds(Captor) && !Captor.Holds(inner)) inner = inner.Parent;

        foreach (Element element in over)
            if (!element.Holds(inner))
                waiting.Enqueue((Pointing.Leave, this, element));
        over.Clear();
        for (; inner != null; inner = inner.Parent) over.Add(inner);
    }

    static void SendWaiting()
    {
        while (waiting.TryDequeue(out var next)) now.SendOnly(next.What, next.By, next.Target);
    }
}
