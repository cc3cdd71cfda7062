namespace Engine;

// How the developer windows run through a frame.
public static partial class Gui
{
    static readonly Dictionary<Component, Pane> panes = [];

    /// <summary>Lowest first.</summary>
    static readonly List<GuiWindow> windows = [];

    /// <summary>The pane whose controls are called now, and its component.</summary>
    static Pane pane = new();
    static Component? caller;

    /// <summary>All components, then the windows that they have shown.</summary>
    /// <returns>There is something to see.</returns>
    internal static bool Run()
    {
        ReadPointer();
        covered.Clear();
        GuiLayer.Begin();
        foreach (GuiWindow window in windows) window.Forget();
        Scene.DrawGui();
        windows.RemoveAll(static window => window.Forgotten);
        // A body may show another window.
        for (int i = 0; i < windows.Count; i++) Run(windows[i]);
        GuiLayer.End();
        ReleasePointer();
        ForgetGone();
        return !GuiLayer.IsEmpty;
    }

    /// <summary>Begins one of the two runs of a component's callback.</summary>
    internal static void Begin(Component component, bool drawing)
    {
        if (!panes.TryGetValue(component, out Pane? own)) panes[component] = own = new Pane();
        // The scale is what the measuring run has set.
        Rect screen = new(0, 0, Screen.Width, Screen.Height);
        Rect box = drawing ? new Rect(0, 0, screen.Width / Scale, screen.Height / Scale) : screen;
        caller = component;
        pane = own;
        settings = new GuiSettings();
        Begin(drawing, default, box, 0, clip: screen);
    }

    internal static void Reset()
    {
        panes.Clear();
        windows.Clear();
        covered.Clear();
        GuiLayer.Reset();
        caller = null;
        held = default;
        focused = default;
        rollsNext = default;
        Input.Typing = false;
    }

    static void Run(GuiWindow window)
    {
        // Another body may have destroyed it.
        if (!window.Owner.Exists()) return;
        caller = window.Owner;
        pane = window.Pane;
        for (int run = 0; run < 2; run++)
        {
            settings = window.Settings;
            Rect at = window.At;
            float top = FontSize * 5 / 3;
            Begin(drawing: run == 1, new Vector2(at.X, at.Y), at, margin with { Top = top + 2 }, window.Pixels);
            if (Drawing) PaintFrame(window, top);
            try
            {
                window.Body();
            }
            catch (Exception error)
            {
                Errors.Report($"Window '{window.Title}'", error);
            }
        }
    }

    /// <param name="box">Where the controls lie, in units.</param>
    /// <param name="clip">In pixels.</param>
    static void Begin(bool drawing, Vector2 corner, Rect box, Insets margin, Rect clip)
    {
        Drawing = drawing;
        Changed = false;
        if (drawing) pane.Draw(box, margin, clip);
        else pane.Measure(corner);
    }

    static void PaintFrame(GuiWindow window, float top)
    {
        Rect at = window.At;
        TextRun title = TextRun.Of(window.Title, new TextShape(Font, FontSize, Bold: true));
        covered.Add(window.Pixels);
        Paint(at, back, radius: 5);
        Paint(at with { Height = top }, titleBar, radius: 5);
        Write(at with { X = at.X + 6, Height = top }, title, Align.Left);
    }

    static void ForgetGone()
    {
        foreach (Component component in panes.Keys)
            if (component.Gone) panes.Remove(component);
    }
}
