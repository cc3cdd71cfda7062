namespace Engine;

/// <summary>The mouse (0) or a finger: where it is, what it is over, and which element has captured it.</summary>
sealed class Pointer(int id, PressSeries series)
{
    static readonly PointerEvent now = new();

    /// <summary>Raised during another event, which must be through first.</summary>
    readonly Queue<(Pointing What, Element Target)> waiting = new();

    /// <summary>The elements that count the pointer as being over them, the innermost first.</summary>
    readonly List<Element> over = [];

    /// <summary>The topmost element at this very moment, no matter which one has the capture.</summary>
    Element? hit;

    /// <summary>The buttons that are down, a bit for each.</summary>
    int held;

    /// <summary>May answer this press with a click: the nearest clickable element at or above the target.</summary>
    Element? clickable;

    /// <summary>Waits for the release that makes a click.</summary>
    Element? pressed;

    /// <summary>Where that was pressed: in its own space, and on the screen.</summary>
    Vector2 grip, pressedAt;

    /// <summary>The element with the capture went away, or the press was for what is gone: the rest of it reaches no element.</summary>
    bool orphaned;

    /// <summary>A finger that is up, or a mouse that only repeats what a finger does, is over nothing.</summary>
    bool resting = true;

    public int Id => id;
    public bool Primary { get; set; }
    public Vector2 Pixel { get; private set; }
    public Element? Captor { get; private set; }

    /// <summary>The first thing that was under it in this frame, also when a handler has taken it away since.</summary>
    public Element? Under { get; set; }

    /// <summary>The innermost element that counts it as being over it.</summary>
    public Element? Over => over.Count > 0 ? over[0] : null;

    public bool IsDown => held != 0;

    public bool IsOver(Element element) => over.Contains(element);

    /// <summary>A release at this moment would be a click on the element.</summary>
    public bool Clicks(Element element) => pressed == element && element.Holds(hit);

    /// <summary>Gives all that the pointer does to this element; null: to the one under the pointer again.</summary>
    public void Capture(Element? element)
    {
        if (Captor == element) return;
        if (Captor != null) waiting.Enqueue((Pointing.Lost, Captor));
        Captor = element;
        // An element that only gives up its capture may still be clicked.
        if (element != null) pressed = null;
    }

    /// <summary>The element answers a press with a click, unless a handler has given the press to another one.</summary>
    /// <param name="at">Where, in its own space.</param>
    public void Press(Element element, Vector2 at)
    {
        if (element != clickable || Captor != null && Captor != element) return;
        Capture(element);
        pressed = element;
        grip = at;
        pressedAt = Pixel;
    }

    public void BeginFrame()
    {
        Under = null;
        CheckCaptor();
    }

    /// <summary>Goes there unnoticed: a finger before it comes down, or the mouse while a finger moves it and speaks for itself.</summary>
    public void Shadow(Vector2 to)
    {
        Pixel = to;
        resting = true;
        Look();
    }

    public void Move(Vector2 to)
    {
        if (to == Pixel)
        {
            Look();
            return;
        }
        Pixel = to;
        resting = false;
        Element? before = Captor;
        Raise(Pointing.Move);
        // Something takes the press to be moved by it: a list, or a tile.
        if (Captor != null && Captor != before) series.Break();
    }

    public void Down(int button)
    {
        resting = false;
        orphaned |= Gui.Covers(Pixel);
        Look();
        if (!IsDown && !series.Admits(Pixel, hit))
        {
            Under = Ui.Missed;
            // It can still pull the list that has moved below it.
            Element? list = hit;
            while (list != null && !(list is Scroll && list.Holds(Input.Aim.Element))) list = list.Holder;
            Capture(list);
            orphaned = list == null;
        }
        held |= 1 << button;
        for (clickable = hit; clickable is { Clickable: false };) clickable = clickable.Holder;
        Raise(Pointing.Down, button);
    }

    /// <summary>Does nothing for a button that is not down.</summary>
    public void Up(int button)
    {
        if ((held & 1 << button) == 0) return;
        held &= ~(1 << button);
        Raise(Pointing.Up, button);
        if (!IsDown) EndPress();
    }

    public void Roll(float notches)
    {
        series.Break();
        Raise(Pointing.Wheel, wheel: notches);
    }

    public void Cancel()
    {
        if (!IsDown) return;
        held = 0;
        Raise(Pointing.Cancel);
        EndPress();
    }

    void EndPress()
    {
        series.End(Pixel);
        Capture(null);
        pressed = null;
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
            pressed = null;
            orphaned = IsDown;
        }
        SendWaiting();
    }

    /// <summary>
    /// Things may move, come and go under a pointer that stands still, so every frame looks again. What it presses takes it along: a button
    /// that shrinks or still comes in is clicked all the same.
    /// </summary>
    void Look()
    {
        hit = Ui.At(pressed is { IsAttached: true } ? Pixel - pressedAt + pressed.ToScreen(grip) : Pixel);
        Under ??= hit;
        Hover(resting ? null : hit);
        SendWaiting();
    }

    void Hover(Element? inner)
    {
        // While one element has the pointer, only those round it and in it notice where it is.
        while (Captor != null && inner != null && !inner.Holds(Captor) && !Captor.Holds(inner)) inner = inner.Holder;

        foreach (Element element in over)
            if (!element.Holds(inner))
                waiting.Enqueue((Pointing.Leave, element));
        over.Clear();
        for (; inner != null; inner = inner.Holder) over.Add(inner);
    }

    void SendWaiting()
    {
        while (waiting.TryDequeue(out (Pointing What, Element Target) next)) now.SendOnly(next.What, this, next.Target);
    }
}
