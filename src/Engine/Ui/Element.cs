namespace Engine;

/// <summary>
/// A box of the user interface, and all that hangs in it. Placed by its <see cref="Pin"/>, or by its <see cref="Style"/> when it has none.
/// Later children lie on top of earlier ones, and all of them on top of their parent.
/// </summary>
public partial class Element : Thing
{
    readonly List<Element> children = [];
    HashSet<string>? classes;

    /// <summary>Need not be unique.</summary>
    public string Name = "";

    /// <summary>What code set on it; everything else comes from the parent (texts) or is the default.</summary>
    public Style Style { get; } = new();

    /// <summary>Hidden elements take their children along, and take no presses.</summary>
    public bool Shown { get => Style.Shown ?? true; set => Style.Shown = value; }

    /// <summary>Shown with everything round it, in a panel that is on the screen.</summary>
    internal bool ShownInTree => Shown && (Parent?.ShownInTree ?? rootOf?.On ?? false);

    public Element? Parent { get; private set; }
    public IReadOnlyList<Element> Children => children;

    /// <summary>Null while it hangs in none.</summary>
    public Panel? Panel => Parent == null ? rootOf : Parent.Panel;

    /// <summary>Only the root of a panel has one.</summary>
    internal Panel? rootOf;

    /// <summary>On top of the other children.</summary>
    public void Add(Element e) => Insert(children.Count - (e.Parent == this ? 1 : 0), e);

    /// <summary>Under the other children.</summary>
    public void AddBehind(Element e) => Insert(0, e);

    /// <summary>An element that hangs elsewhere moves; one that hangs here already is not counted.</summary>
    public void Insert(int at, Element e)
    {
        if (Gone || e.Gone) throw new InvalidOperationException($"'{(Gone ? Name : e.Name)}' is destroyed; only Remove() allows a return");
        if (e.Holds(this)) throw new InvalidOperationException($"'{e.Name}' cannot hang in itself");
        e.Remove();
        children.Insert(at, e);
        e.Parent = this;
    }

    /// <summary>Allows a return; <see cref="Destroy"/> does not.</summary>
    public void Remove()
    {
        Parent?.children.Remove(this);
        Parent = null;
    }

    /// <summary>Removes all children.</summary>
    public void Clear()
    {
        for (int i = children.Count - 1; i >= 0; i--) children[i].Remove();
    }

    public void ToFront() => Parent?.Add(this);

    /// <summary>With everything in it.</summary>
    public override void Destroy()
    {
        Remove();
        for (int i = children.Count - 1; i >= 0; i--) children[i].Destroy();
        base.Destroy();
    }

    public int IndexOf(Element e) => children.IndexOf(e);

    /// <summary>Whether it is this element or hangs somewhere in it.</summary>
    public bool Holds(Element? e)
    {
        while (e != null && e != this) e = e.Parent;
        return e != null;
    }

    public void SetClass(string name, bool on = true)
    {
        if (on) (classes ??= []).Add(name);
        else classes?.Remove(name);
    }

    public bool HasClass(string name) => classes?.Contains(name) == true;

    /// <summary>The first one below this element, parents before their children. What is null matches everything.</summary>
    public T? Find<T>(string? name = null, string? cls = null) where T : Element
    {
        foreach (var child in children)
        {
            if (child is T found && (name == null || child.Name == name) && (cls == null || child.HasClass(cls))) return found;
            if (child.Find<T>(name, cls) is { } deeper) return deeper;
        }
        return null;
    }

    /// <summary>All below this element, in the order of <see cref="Find"/>.</summary>
    public IEnumerable<T> All<T>(string? cls = null) where T : Element
    {
        foreach (var child in children)
        {
            if (child is T found && (cls == null || child.HasClass(cls))) yield return found;
            foreach (var deeper in child.All<T>(cls)) yield return deeper;
        }
    }

    /// <summary>Runs with the layout of this frame or a later one, never inside this call. It waits while there is no panel.</summary>
    /// <param name="every">Above 0: again and again, until the routine is stopped.</param>
    public Routine Later(Action action, float seconds = 0, float every = 0) => Chore.Add(this, action, seconds, every);
}
