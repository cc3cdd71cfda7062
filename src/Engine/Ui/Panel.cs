namespace Engine;

/// <summary>A tree of elements over the whole screen, measured in reference units from the top left.</summary>
public sealed class Panel : Component
{
    readonly List<(Element Element, Rect Old, Rect Now)> resized = [];
    internal readonly Layer Layer = new();

    public Panel() => Root = new Element { rootOf = this, TakesPointer = false };

    public Element Root { get; }

    /// <summary>Higher ones lie on top; of equal ones the last to come.</summary>
    public int Order { get; set { field = value; Ui.Sort(); } }
    public Vector2 Reference { get; set; } = new(1080, 1920);

    /// <summary>What the reference size fits: 0 the screen's width, 1 its height, or something between.</summary>
    public float Match { get; set; }

    /// <summary>
    /// Whatever the window's shape, all of the reference size has room: with less, a layout's parts would cover each other.
    /// <see cref="Match"/> then counts for nothing.
    /// </summary>
    public bool FitsReference { get; set; }

    /// <summary>In units.</summary>
    public Vector2 Size => new Vector2(Screen.Width, Screen.Height) / Scale;

    /// <summary>Pixels per unit.</summary>
    public float Scale
    {
        get
        {
            float across = Screen.Width / Reference.X, down = Screen.Height / Reference.Y;
            return FitsReference ? Math.Min(across, down) : MathF.Pow(across, 1 - Match) * MathF.Pow(down, Match);
        }
    }

    public Vector2 FromScreen(Vector2 pixel) => new Vector2(pixel.X, Screen.Height - pixel.Y) / Scale;

    public Vector2 ToScreen(Vector2 point) => new(point.X * Scale, Screen.Height - point.Y * Scale);

    /// <summary>Where a place in the scene is seen.</summary>
    public Vector2 FromWorld(Vector3 place)
    {
        Vector3 pixel = Scene.Camera.ToScreen(place);
        return FromScreen(new Vector2(pixel.X, pixel.Y));
    }

    /// <summary>What a press at this point would hit if no other panel lay there. <see cref="Ui.At"/> asks all of them.</summary>
    internal Element? Pick(Vector2 point) => Root.Hit(point);

    public void Use(PanelSettings settings)
    {
        Reference = new Vector2(settings.width, settings.height);
        Match = settings.match;
        if (settings.sheet != null) Root.Sheet = Assets.Need<Sheet>(settings.sheet);
        if (settings.text != null) Root.Style.Font = Assets.Need<Font>(settings.text);
    }

    /// <summary>Now, instead of at the end of the frame.</summary>
    public void LayOut()
    {
        // Handlers of a new size may restyle other elements. What does not come to rest goes on in the next frame.
        const int mostRounds = 5;
        for (int round = 0; round < mostRounds && LayOutOnce(); round++) { }
    }

    /// <summary>True: an element got a new box, and its handlers ran.</summary>
    bool LayOutOnce()
    {
        // Handlers may ask for a layout themselves; their part of the list then lies behind this one.
        int from = resized.Count;
        Root.FollowSheet(null);
        Root.LayOut(Size, resized);
        int to = resized.Count;
        for (int i = from; i < to; i++)
        {
            try
            {
                resized[i].Element.SendResized(resized[i].Old, resized[i].Now);
            }
            catch (Exception error)
            {
                Errors.Report($"Resized of '{resized[i].Element.Name}'", error);
            }
        }
        resized.RemoveRange(from, to - from);
        return to > from;
    }

    protected override void Added() => Ui.Show(this);
    protected override void SwitchedOn() => Root.TellAttached(true);
    protected override void SwitchedOff() => Root.TellAttached(false);

    protected override void Destroyed()
    {
        Ui.Hide(this);
        Root.Destroy();
    }
}
