using SkiaSharp;

namespace Engine;

/// <summary>All panels together: what lies under a pointer, and their part of each frame.</summary>
public static class Ui
{
    /// <summary>Lowest first.</summary>
    static readonly List<Panel> panels = [];

    /// <summary>The panels that the last frame showed.</summary>
    static readonly List<Panel> shown = [];

    static Tooltip tooltip = new();

    /// <summary>
    /// What <see cref="Under"/> names for a press that reaches nothing, neither elements nor a scene behind them: it came right after
    /// another one on the same spot, and what lies there has changed since.
    /// </summary>
    public static readonly Element Missed = new() { Name = "Missed" };

    internal static bool IsEmpty => panels.Count == 0;

    /// <summary>What a press at this pixel would hit, over all panels. Null where a developer window takes it.</summary>
    public static Element? At(Vector2 pixel)
    {
        if (Gui.Covers(pixel)) return null;
        for (int i = panels.Count - 1; i >= 0; i--)
            if (panels[i].On && panels[i].Pick(panels[i].FromScreen(pixel)) is { } hit)
                return hit;
        return null;
    }

    /// <summary>
    /// What lay under the mouse (0) or a touch before its events of this frame were raised. So a press that closes a window
    /// does not reach what lies behind it as well.
    /// </summary>
    public static Element? Under(int pointer) => Pointers.Find(pointer)?.Under;

    /// <summary>Turns what the pointers did this frame into events, until the queue is empty.</summary>
    internal static void Point()
    {
        Pointers.Read();
        if (Input.KeyDown(Key.Escape)) Escape();
    }

    static void Escape()
    {
        for (int i = panels.Count - 1; i >= 0; i--)
            if (panels[i].On && panels[i].Root.TryEscape()) return;
    }

    /// <summary>For <see cref="Sight"/>.</summary>
    internal static void ListTargets(List<PressTarget> into)
    {
        Rect screen = new(0, 0, Screen.Width, Screen.Height);
        foreach (Panel panel in panels)
            if (panel.On) panel.Root.ListTargets(into, Matrix3x2.CreateScale(panel.Scale), screen, Aim.Nothing);
    }

    /// <summary>Due <see cref="Element.Later"/> tasks, then layout with its events, and what moves by itself.</summary>
    internal static void Settle()
    {
        Chore.RunDue();
        tooltip.Follow(Pointers.Find(0));
        LayOut();
        for (int i = 0; i < panels.Count; i++)
            if (panels[i].On) panels[i].Root.Animate();
    }

    internal static void LayOut()
    {
        // Handlers may add panels.
        for (int i = 0; i < panels.Count; i++)
            if (panels[i].On) panels[i].LayOut();
    }

    /// <summary>The part of the screen in which the last frame's panels leave something to be seen of what lies below them.</summary>
    internal static SKRectI Open
    {
        get
        {
            SKRectI open = new(0, 0, Screen.Width, Screen.Height);
            foreach (Panel panel in shown) open = panel.Layer.Uncovered(open);
            return open;
        }
    }

    /// <summary>Brings the pictures of all panels up to date.</summary>
    /// <param name="stale">Learns in which parts of the screen they differ from the last frame.</param>
    internal static void Refresh(SKCanvas canvas, Areas stale)
    {
        SKRectI screen = new(0, 0, Screen.Width, Screen.Height);
        int count = 0;
        foreach (Panel panel in panels)
        {
            if (!panel.On) continue;
            panel.Layer.Refresh(panel, canvas, stale);
            if (count < shown.Count && shown[count] == panel) count++;
            else
            {
                shown.Insert(count++, panel);
                stale.Mark(screen);
            }
        }
        Print.ReleaseUnused();
        if (count == shown.Count) return;
        shown.RemoveRange(count, shown.Count - count);
        stale.Mark(screen);
    }

    /// <summary>All panels, lowest first, in pixels of the screen.</summary>
    internal static void Draw(SKCanvas canvas)
    {
        foreach (Panel panel in shown) panel.Layer.Draw(canvas, panel);
    }

    /// <summary>Lost focus and the like: every running press is cancelled.</summary>
    internal static void CancelAll()
    {
        Pointers.CancelAll();
        Gui.Cancel();
    }

    internal static void Reset()
    {
        panels.Clear();
        shown.Clear();
        Pointers.Reset();
        Chore.Reset();
        Print.ReleaseAll();
        tooltip = new Tooltip();
    }

    internal static void Show(Panel panel)
    {
        panels.Add(panel);
        Sort();
    }

    internal static void Hide(Panel panel) => panels.Remove(panel);

    /// <summary>By order; equal ones stay as they came.</summary>
    internal static void Sort()
    {
        for (int i = 1; i < panels.Count; i++)
            for (int k = i; k > 0 && panels[k].Order < panels[k - 1].Order; k--)
                (panels[k], panels[k - 1]) = (panels[k - 1], panels[k]);
    }
}
