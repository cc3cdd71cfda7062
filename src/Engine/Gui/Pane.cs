namespace Engine;

/// <summary>
/// What one component shows, or one window. The measuring run lists the controls, the drawing run finds them again by their order.
/// </summary>
sealed class Pane
{
    readonly List<Control> controls = [];
    readonly List<Page> pages = [];
    readonly Stack<Control> open = new();
    readonly int[] counts = new int[(int)ControlKind.Grip + 1];
    int used;

    /// <summary>What places in a callback count from, in units: the window's top left, or that of the screen.</summary>
    public Vector2 Corner { get; private set; }

    /// <summary>The group that the next control belongs to.</summary>
    public Control Outer => open.Peek();

    public void Measure(Vector2 corner)
    {
        used = 0;
        Corner = corner;
        Restart(New(ControlKind.Area));
    }

    /// <param name="box">Where everything lies that is in no area of its own, in units.</param>
    /// <param name="clip">In pixels.</param>
    public void Draw(Rect box, Insets margin, Rect clip)
    {
        Restart(controls[0]);
        Outer.Box = box;
        Outer.Margin = margin;
        Outer.Clip = clip;
        Outer.ArrangeArea();
    }

    public Control Take(ControlKind kind, in GuiSettings settings, string text = "", float width = 0, float height = 0)
    {
        if (Gui.Drawing) return Find(kind);
        Control control = New(kind);
        control.Text = text;
        control.Width = width;
        control.Height = height;
        control.Shape = new TextShape(settings.Font, settings.FontSize, Rich: true);
        Outer.Children.Add(control);
        return control;
    }

    public Control Open(ControlKind kind, in GuiSettings settings, float height = 0)
    {
        Control group = Take(kind, settings, height: height);
        group.Next = 0;
        group.Clip = Outer.Clip;
        open.Push(group);
        return group;
    }

    public void Close() => open.Pop();

    /// <summary>The name of the control that now answers the pointer.</summary>
    public ControlId Next(ControlKind kind) => new(this, kind, counts[(int)kind]++);

    /// <summary>What is kept of a long text.</summary>
    public Page PageOf(ControlId text)
    {
        if (text.Number == pages.Count) pages.Add(new Page());
        return pages[text.Number];
    }

    void Restart(Control root)
    {
        // After an error in the last run groups may still be open.
        open.Clear();
        open.Push(root);
        root.Next = 0;
        Array.Clear(counts);
    }

    Control Find(ControlKind kind)
    {
        Control group = Outer;
        for (int i = group.Next; i < group.Children.Count; i++)
        {
            if (group.Children[i].Kind != kind) continue;
            group.Next = i + 1;
            return group.Children[i];
        }
        return Control.Nowhere;
    }

    /// <summary>Slots are made once and used again in every frame.</summary>
    Control New(ControlKind kind)
    {
        if (used == controls.Count) controls.Add(new Control());
        Control control = controls[used++];
        control.Children.Clear();
        control.Kind = kind;
        control.Margin = 0;
        control.Offset = default;
        control.Content = 0;
        return control;
    }
}
