namespace Engine;

/// <summary>The place of a control, or of a group with others in it.</summary>
sealed class Control
{
    const float Spacing = 2;

    /// <summary>At the right edge of a scroll group.</summary>
    public const float BarWidth = 8;

    /// <summary>Where the drawing run puts controls that the measuring run did not meet: they are seen from the next frame on.</summary>
    public static readonly Control Nowhere = new();

    public readonly List<Control> Children = [];
    public ControlKind Kind;
    public string Text = "";
    public TextShape Shape;

    // The size that the caller asked for; 0: by content. A scroll group without a height takes what others leave.
    public float Width, Height;

    /// <summary>In units from the top left of the screen. An area's is given, all others are found by <see cref="Arrange"/>.</summary>
    public Rect Box;

    /// <summary>The visible part of a group, in pixels.</summary>
    public Rect Clip;

    /// <summary>For an area: how much of it stays free inside.</summary>
    public Insets Margin;

    /// <summary>For a scroll group: how far its content has moved, and how high that is.</summary>
    public Vector2 Offset;
    public float Content;

    /// <summary>The child that the drawing run expects next.</summary>
    public int Next;

    float Line => Shape.Size * 5 / 3;

    /// <summary>As wide as its text, with what is drawn round that.</summary>
    float Natural => Width > 0 ? Width : Kind switch
    {
        ControlKind.Label => TextRun.Of(Text, Shape).Size.X + 1,
        ControlKind.Button => TextRun.Of(Text, Shape).Size.X + 14,
        ControlKind.Toggle => TextRun.Of(Text, Shape).Size.X + Line,
        ControlKind.Spring => 0,
        _ => 5 * Shape.Size,
    };

    public void ArrangeArea()
    {
        float width = Box.Width - Margin.Left - Margin.Right, height = Box.Height - Margin.Top - Margin.Bottom;
        ArrangeColumn(Box.X + Margin.Left, Box.Y + Margin.Top, width, height);
    }

    /// <summary>Places it with all that is in it, and returns its height.</summary>
    /// <param name="free">The height that a scroll group without one may take.</param>
    float Arrange(float x, float y, float width, float free)
    {
        float height = Kind switch
        {
            ControlKind.Row => ArrangeRow(x, y, width, free),
            ControlKind.Scroll => Height > 0 ? Height : free,
            ControlKind.Label => Math.Max(1.5f * Shape.Size, TextRun.Of(Text, Shape with { Width = width }).Size.Y),
            ControlKind.Spring => 0,
            _ => Height > 0 ? Height : Line,
        };
        Box = new Rect(x, y, width, height);
        if (Kind == ControlKind.Scroll) Content = ArrangeColumn(x, y - Offset.Y, width - BarWidth, height);
        return height;
    }

    /// <returns>The height of all children.</returns>
    float ArrangeColumn(float x, float y, float width, float room)
    {
        float height = Stack(x, y, width, 0);
        bool fills = Children.Exists(static child => child is { Kind: ControlKind.Scroll, Height: 0 });
        return fills ? Stack(x, y, width, Math.Max(0, room - height)) : height;
    }

    float Stack(float x, float y, float width, float free)
    {
        float at = y;
        foreach (Control child in Children)
        {
            if (child.Kind == ControlKind.Area) child.ArrangeArea();
            else at += child.Arrange(x, at, child.Width > 0 ? Math.Min(child.Width, width) : width, free) + Spacing;
        }
        return Math.Max(0, at - y - Spacing);
    }

    /// <returns>The height of the highest child.</returns>
    float ArrangeRow(float x, float y, float width, float free)
    {
        bool springs = Children.Exists(static child => child.Kind == ControlKind.Spring);
        float room = width - Spacing * (Children.Count - 1), taken = 0, height = 0;
        int sharing = 0;
        foreach (Control child in Children)
        {
            if (Shares(child)) sharing++;
            else taken += child.Natural;
        }
        foreach (Control child in Children)
        {
            float part = Shares(child) ? Math.Max(0, room - taken) / sharing : child.Natural * Math.Min(1, room / taken);
            height = Math.Max(height, child.Arrange(x, y, part, free));
            x += part + Spacing;
        }
        // Their texts stand in the middle, like those of the buttons beside them.
        foreach (Control child in Children)
            if (child.Kind == ControlKind.Label) child.Box = child.Box with { Height = height };
        return height;

        bool Shares(Control child) => springs ? child.Kind == ControlKind.Spring : child.Width == 0;
    }
}
