namespace Engine;

// Pointer events of an element, and the click that it makes of them.
public partial class Element
{
    readonly record struct Handler(Pointing What, bool OnWayDown, Action<PointerEvent> Then);

    /// <summary>A new array with every change: handlers may come and go while they are called.</summary>
    Handler[] handlers = [];

    /// <summary>False: presses fall through to what lies behind. Children still take theirs.</summary>
    public bool TakesPointer = true;

    /// <summary>A disabled element still covers what lies behind it, but neither it nor anything in it gets pointer events.</summary>
    public bool Enabled { get; set; } = true;

    public bool EnabledInTree => Enabled && Holder?.EnabledInTree != false;

    /// <summary>
    /// What a press does, where the name does not say it. A quick second press on "play" is not for the "pause" that has come there; one on
    /// "back" is also for the next page's "back".
    /// </summary>
    public string Purpose = "";

    /// <summary>Pressed and released with the first button, without the pointer being taken by others meanwhile.</summary>
    public event Action? Clicked;

    /// <summary>What the Escape key does while this element is the topmost that has an answer to it: closes it, or leads back.</summary>
    public Action? Escape { get; set; }

    /// <summary>Called on the way from the target up to the root.</summary>
    public void On(Pointing what, Action<PointerEvent> then) => handlers = [.. handlers, new Handler(what, false, then)];

    /// <summary>Called before that, on the way from the root down to the target.</summary>
    public void OnWayDown(Pointing what, Action<PointerEvent> then) => handlers = [.. handlers, new Handler(what, true, then)];

    /// <summary>All that this pointer does until its release goes to this element; another one that had it gets Lost.</summary>
    public void Capture(int pointer) => Pointers.Find(pointer)?.Capture(this);

    public void Release(int pointer)
    {
        if (HasCapture(pointer)) Pointers.Find(pointer)!.Capture(null);
    }

    public bool HasCapture(int pointer) => Pointers.Find(pointer)?.Captor == this;

    /// <summary>Buttons without an action still take their presses.</summary>
    internal virtual bool Clickable => Clicked != null;

    /// <summary>A press on it does something. A panel's root only listens to all of them.</summary>
    internal virtual bool Answers => Clickable || Holder != null && handlers.Length > 0;

    /// <summary>An element that becomes disabled or hidden loses the pointers that it has captured.</summary>
    internal bool TakesEvents => EnabledInTree && ShownInTree;

    internal void Hear(PointerEvent e, bool onWayDown)
    {
        foreach (Handler handler in handlers)
        {
            if (handler.What != e.What || handler.OnWayDown != onWayDown) continue;
            try
            {
                handler.Then(e);
            }
            catch (Exception error)
            {
                Errors.Report($"{e.What} of '{Name}'", error);
            }
            if (e.IsOver) return;
        }
    }

    /// <summary>The last handler on the way up: what this kind of element does by itself.</summary>
    internal virtual void Act(PointerEvent e)
    {
        if (!Clickable || e.Button != 0) return;
        if (e.What == Pointing.Down) e.By.Press(this, e.Local);
        if (e.What == Pointing.Up && e.By.Clicks(this)) Click();
    }

    /// <summary>As if the player had clicked it.</summary>
    protected void Click() => Raise("Click", Clicked);

    /// <summary>False: neither this element nor anything in it answers the Escape key, or something lies over what would.</summary>
    internal bool TryEscape()
    {
        if (!Shown || !Enabled) return false;
        for (int i = children.Count - 1; i >= 0; i--)
            if (children[i].TryEscape()) return true;
        if (Escape == null || !Holds(Ui.At(Panel!.ToScreen(Bounds.Center)))) return false;
        Raise(nameof(Escape), Escape);
        return true;
    }

    /// <summary>What a handler throws is reported; the frame goes on.</summary>
    private protected void Raise(string what, Action? handlers)
    {
        try
        {
            handlers?.Invoke();
        }
        catch (Exception error)
        {
            Errors.Report($"{what} of '{Name}'", error);
        }
    }
}
