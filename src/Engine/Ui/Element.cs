namespace Engine;

/// <summary>
/// A box of the user interface, and all that hangs in it. Placed by its <see cref="Pin"/>, or by its <see cref="Style"/> when it has none.
/// Later children lie on top of earlier ones, and all of them on top of their parent.
/// </summary>
public partial class Element : Thing
{
    readonly List<Element> children = [];

    /// <summary>What code set on it; <see cref="Resolved"/> tells what holds.</summary>
    public Style Style { get; } = new();
    public Resolved Resolved => new(this);

    /// <summary>A hidden element hides its children too, and takes no presses.</summary>
    public bool Shown { get => Resolved.Shown; set => Style.Shown = value; }

    /// <summary>Shown with everything round it, in a panel that is on the screen.</summary>
    internal bool ShownInTree => Shown && (Holder?.ShownInTree ?? IsAttached);

    /// <summary>Where <see cref="Add"/> puts children: this element, or a part in it.</summary>
    public virtual Element Content => this;

    /// <summary>The element in whose <see cref="Children"/> it is.</summary>
    public Element? Holder { get; private set; }

    /// <summary>The element that it was added to: the holder, or the one that has the holder as its <see cref="Content"/>.</summary>
    public Element? Parent
    {
        get
        {
            Element? parent = Holder;
            for (Element? above = Holder; above != null; above = above.Holder)
                if (above.Content == parent) parent = above;
            return parent;
        }
    }

    /// <summary>What really hangs in it. An initializer adds, as <see cref="Add"/> does: later ones lie on top.</summary>
    /// <example><c>new Element { Children = [title, list] }</c></example>
    public IReadOnlyList<Element> Children
    {
        get => children;
        init
        {
            foreach (Element child in value) Add(child);
        }
    }

    /// <summary>Null while it hangs in none.</summary>
    public Panel? Panel => Holder == null ? rootOf : Holder.Panel;

    /// <summary>Only the root of a panel has one.</summary>
    internal Panel? rootOf;

    /// <summary>It hangs in a panel that is on.</summary>
    internal bool IsAttached { get; private set; }

    /// <summary>It came into a panel that is on, or that panel was switched on.</summary>
    public event Action? Attached;

    /// <summary>
    /// It left its panel, or that panel was switched off. An element that moves to another parent in the same panel raises neither event.
    /// </summary>
    public event Action? Detached;

    /// <summary>On top of the other children; the last one lies highest.</summary>
    public void Add(params ReadOnlySpan<Element> elements)
    {
        foreach (Element e in elements) Content.Hang(Content.children.Count - (e.Holder == Content ? 1 : 0), e);
    }

    /// <summary>Under everything in this element, also under its <see cref="Content"/>.</summary>
    public void AddBehind(Element e) => Hang(0, e);

    private protected void Hang(int at, Element e)
    {
        if (Gone || e.Gone) throw new InvalidOperationException($"'{(Gone ? Name : e.Name)}' is destroyed; only Remove() allows a return");
        if (e.Holds(this)) throw new InvalidOperationException($"'{e.Name}' cannot hang in itself");
        e.Holder?.children.Remove(e);
        children.Insert(at, e);
        e.Holder = this;
        e.TellAttached(IsAttached);
    }

    /// <summary>Takes it out of its parent. It can be added again, unlike after <see cref="Destroy"/>.</summary>
    public void Remove()
    {
        Holder?.children.Remove(this);
        Holder = null;
        TellAttached(false);
    }

    /// <summary>Removes all children.</summary>
    public void Clear()
    {
        List<Element> all = Content.children;
        while (all.Count > 0) all[^1].Remove();
    }

    public void ToFront() => Holder?.Hang(Holder.children.Count - 1, this);

    /// <summary>Destroys everything in it too.</summary>
    public override void Destroy()
    {
        Remove();
        while (children.Count > 0) children[^1].Destroy();
        base.Destroy();
    }

    /// <summary>Tells this element and everything in it whether their panel is on.</summary>
    internal void TellAttached(bool now)
    {
        if (now == IsAttached) return;
        IsAttached = now;
        Raise(now ? "Attached" : "Detached", now ? Attached : Detached);
        // Handlers may change anything, this element's own place too. When a child takes itself away, the next one moves up.
        for (int i = 0; i < children.Count;)
        {
            Element child = children[i];
            child.TellAttached(IsAttached);
            if (i < children.Count && children[i] == child) i++;
        }
    }

    /// <summary>The language has changed: everything from here down asks for its words again.</summary>
    public virtual void Reword()
    {
        // From the end: a child may replace itself or its neighbours.
        for (int i = children.Count - 1; i >= 0; i--)
            if (i < children.Count) children[i].Reword();
    }

    /// <summary>Whether it is this element or hangs somewhere in it.</summary>
    public bool Holds(Element? e)
    {
        while (e != null && e != this) e = e.Holder;
        return e != null;
    }

    /// <summary>Runs with the layout of this frame or a later one, never inside this call. It waits while not attached.</summary>
    /// <param name="every">Above 0: again and again, until the routine is stopped.</param>
    public Routine Later(Action action, float seconds = 0, float every = 0) => Chore.Add(this, action, seconds, every);
}
