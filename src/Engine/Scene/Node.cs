namespace Engine;

/// <summary>A place in the scene that carries components and other nodes. It is part of the scene from its constructor on.</summary>
public sealed partial class Node : Thing
{
    readonly List<Component> components = [];
    readonly List<Node> children = [];
    List<Thing>? owned;
    readonly Node? parent;
    bool active = true;

    public string Name;

    /// <summary>On a root: it survives <see cref="Scene.Reload"/>, with everything below it.</summary>
    public bool Keep;

    /// <param name="parent">Null: a root.</param>
    public Node(string name, Node? parent = null)
    {
        if (parent is { Gone: true }) throw new InvalidOperationException($"\"{parent.Name}\" is destroyed and takes no \"{name}\"");
        Name = name;
        this.parent = parent;
        Siblings.Add(this);
        MarkMoved();
        Switch();
    }

    /// <summary>Walk them from the end when destroying.</summary>
    public IReadOnlyList<Node> Children => children;

    public bool Active
    {
        get => active;
        set
        {
            active = value;
            Switch();
        }
    }

    public bool ActiveInTree { get; private set; }

    /// <summary>The component's <c>Added</c> and, if the node is active, its <c>SwitchedOn</c> run before this returns.</summary>
    /// <example><c>Node.Add(new QVBoardView(game, font));</c></example>
    public T Add<T>(T component) where T : Component
    {
        if (Gone) throw new InvalidOperationException($"\"{Name}\" is destroyed and takes no {component.GetType().Name}");
        component.Enter(this);
        return component;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Destroys the thing together with the node, after everything that hangs there.</summary>
    /// <example><c>mesh = site.Root.Own(new Mesh());</c></example>
    public T Own<T>(T thing) where T : Thing
    {
        if (Gone) throw new InvalidOperationException($"\"{Name}\" is destroyed and owns nothing");
        (owned ??= []).Add(thing);
        return thing;
    }

    public T? Get<T>() where T : Component
    {
        foreach (Component component in components)
            if (component is T found) return found;
        return null;
    }

    /// <summary>Works at once, on everything below too.</summary>
    public override void Destroy()
    {
        if (Gone) return;
        base.Destroy();
        // Searched from the end, where most are: from the start, clearing a scene of 20,000 took a second.
        Siblings.RemoveAt(Siblings.LastIndexOf(this));
        while (components.Count > 0) components[^1].Destroy();
        while (children.Count > 0) children[^1].Destroy();
        ActiveInTree = false;
        for (int i = owned?.Count - 1 ?? -1; i >= 0; i--) owned![i].Destroy();
    }

    internal void Know(Component component) => components.Add(component);

    internal void Forget(Component component) => components.Remove(component);

    List<Node> Siblings => parent?.children ?? Scene.AllRoots;

    /// <summary>Passes a change of <see cref="ActiveInTree"/> on to everything below.</summary>
    void Switch()
    {
        bool on = active && !Gone && parent is null or { ActiveInTree: true };
        if (on == ActiveInTree) return;
        ActiveInTree = on;
        for (int i = 0; i < components.Count;)
        {
            Component component = components[i];
            component.Switch();
            // Its callback may have destroyed it: then the next one has moved up.
            if (i < components.Count && components[i] == component) i++;
        }
        for (int i = 0; i < children.Count;)
        {
            Node child = children[i];
            child.Switch();
            if (i < children.Count && children[i] == child) i++;
        }
    }
}
