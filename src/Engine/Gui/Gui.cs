namespace Engine;

/// <summary>
/// Windows for developers. A control exists only while it is called, so <see cref="Component.DrawGui"/> calls all of them every time.
/// It runs twice a frame: first to measure, when controls give back what they got and buttons false, then to draw and to answer.
/// All numbers are pixels / <see cref="Scale"/>, from the top left.
/// </summary>
public static partial class Gui
{
    static GuiSettings settings;

    public static float Scale { get => settings.Scale; set => settings.Scale = value; }
    public static Font Font { get => settings.Font; set => settings.Font = value; }

    /// <summary>Lines, buttons and title bars grow with it.</summary>
    public static float FontSize { get => settings.FontSize; set => settings.FontSize = value; }

    /// <summary>A toggle, a slider or a field gave back another value. Set it back to ask about those that follow.</summary>
    public static bool Changed { get; set; }

    /// <summary>The second run of a callback. Whatever is costly to draw is needed only here.</summary>
    public static bool Drawing { get; private set; }

    /// <summary>True once for every click.</summary>
    public static bool Button(Rect at, string text) => Drawing && Press(Shifted(at), text, active: false);

    public static void Label(Rect at, string text, GuiText? look = null)
    {
        if (!Drawing) return;
        TextShape shape = new(Font, look?.Size ?? FontSize, Rich: true, Width: at.Width);
        Write(Shifted(at), TextRun.Of(text, shape), look?.Align ?? Align.UpperLeft, look?.Color);
    }

    public static void Fill(Rect at, Color color)
    {
        if (Drawing) Paint(Shifted(at), color);
    }

    /// <summary>
    /// Returns where the window is after dragging. Its body runs when all components are through, since windows lie above everything
    /// else; it counts from the window's own top left, title included.
    /// </summary>
    public static Rect Window(int id, Rect at, string title, Action body)
    {
        if (!Drawing) return at;
        GuiWindow window = Find(id);
        bool dragged = held.Pane == window.Pane && held.Kind == ControlKind.Grip;
        if (dragged) at = at with { X = at.X + moved.X / Scale, Y = at.Y + moved.Y / Scale };
        window.Show(at, title, body, settings, caller);
        return at;
    }

    /// <summary>Drags the window by this part of it. Call it last: of controls that overlap, the first one gets the press.</summary>
    public static void Grip(Rect at)
    {
        if (Drawing) Ask(pane.Next(ControlKind.Grip), Shifted(at));
    }

    /// <summary>A new window lies on top.</summary>
    static GuiWindow Find(int id)
    {
        foreach (GuiWindow window in windows)
            if (window.Id == id)
                return window;
        windows.Add(new GuiWindow(id));
        return windows[^1];
    }

    /// <summary>From the corner of the window, when there is one, to that of the screen.</summary>
    static Rect Shifted(Rect at) => at with { X = at.X + pane.Corner.X, Y = at.Y + pane.Corner.Y };
}
