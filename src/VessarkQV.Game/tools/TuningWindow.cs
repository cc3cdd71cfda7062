namespace VessarkQV.Game;

/// <summary>A developer's window that can be dragged and folded into a button, and says for a moment what it did.</summary>
/// <param name="id">Different for each window.</param>
/// <param name="unfold">On the button that brings it back.</param>
/// <param name="foldKey">Folds and unfolds it.</param>
abstract class TuningWindow(int id, string title, string unfold, float statusSeconds, Key? foldKey = null) : Component
{
    protected const float Edge = 8;
    const float FoldSize = 22;

    string status = "";
    double statusUntil;
    Rect window;

    protected bool Folded { get; set; }
    protected float Width => window.Width;
    protected float Height => window.Height;
    protected virtual float Scale => Math.Max(1, Screen.Width / 640f);

    /// <param name="screen">In the window's units.</param>
    protected abstract Vector2 SizeOn(Vector2 screen);

    /// <summary>The button that brings it back. The window opens in the same corner.</summary>
    /// <param name="screen">In the window's units.</param>
    protected virtual Rect ButtonOn(Vector2 screen) => new(screen.X - 110 - Edge, Edge, 110, 28);
    protected abstract void DrawBody();

    /// <summary>What lies under the window.</summary>
    protected virtual void DrawBelow() { }

    protected void Say(string text)
    {
        status = text;
        statusUntil = Clock.Real + statusSeconds;
    }

    protected override void Frame()
    {
        if (foldKey is { } key && Input.KeyDown(key)) Folded = !Folded;
    }

    protected override void DrawGui()
    {
        Gui.Scale = Scale;
        Vector2 screen = new Vector2(Screen.Width, Screen.Height) / Scale;
        DrawBelow();
        Rect button = ButtonOn(screen);
        if (Folded)
        {
            Folded = !Gui.Button(button, unfold);
            return;
        }
        Vector2 size = SizeOn(screen);
        if (window.Width == 0) window = new Rect(button.X < screen.X / 2 ? button.X : button.Right - size.X, button.Y, size.X, size.Y);
        float x = Math.Clamp(window.X, 0, Math.Max(0, screen.X - size.X)), y = Math.Clamp(window.Y, 0, Math.Max(0, screen.Y - size.Y));
        window = Gui.Window(id, new Rect(x, y, size.X, size.Y), title, Draw);
    }

    void Draw()
    {
        if (Gui.Button(new Rect(Width - FoldSize - 4, 1, FoldSize, 18), "-")) Folded = true;
        DrawBody();
        if (Clock.Real < statusUntil) Gui.Label(status);
        Gui.Grip(new Rect(0, 0, Width - FoldSize - 8, 20));
    }

    /// <summary>A line with name and value, and a slider below.</summary>
    protected static float Slide(string name, float value, float min, float max, string format)
    {
        using (Gui.Row())
        {
            Gui.Label(name, 150);
            Gui.Spring();
            Gui.Label(value.ToString(format, System.Globalization.CultureInfo.InvariantCulture), 52);
        }
        return Gui.Slider(value, min, max);
    }
}
