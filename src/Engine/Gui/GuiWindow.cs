namespace Engine;

/// <summary>A window that a component showed in this frame.</summary>
sealed class GuiWindow(int id)
{
    public readonly Pane Pane = new();
    public int Id => id;
    public Rect At { get; private set; }
    public string Title { get; private set; } = "";
    public Action Body { get; private set; } = static () => { };

    /// <summary>The settings in force when it was called. They hold while its body runs.</summary>
    public GuiSettings Settings { get; private set; }
    public Component? Owner { get; private set; }

    /// <summary>No component has shown it since the last frame.</summary>
    public bool Forgotten { get; private set; }

    public Rect Pixels => new(At.X * Settings.Scale, At.Y * Settings.Scale, At.Width * Settings.Scale, At.Height * Settings.Scale);

    public void Show(Rect at, string title, Action body, in GuiSettings settings, Component? owner)
    {
        At = at;
        Title = title;
        Body = body;
        Settings = settings;
        Owner = owner;
        Forgotten = false;
    }

    public void Forget() => Forgotten = true;
}
