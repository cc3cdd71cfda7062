namespace Engine;

/// <summary>How a text gets smaller until it fits into its box.</summary>
/// <param name="Least">The smallest size. A text that is still too large sticks out.</param>
/// <param name="Most">The size where there is room enough.</param>
/// <param name="Lines">On as many lines as the box has room for; otherwise on one.</param>
/// <param name="Inset">Room to keep free on every side.</param>
/// <param name="Whole">In whole sizes, and no line is higher than its box. Otherwise the width of a line alone counts.</param>
public readonly record struct TextFit(float Least, float Most, bool Lines = false, float Inset = 0, bool Whole = true)
{
    /// <summary>The same for a text whose full size is now another one.</summary>
    public TextFit For(float most) => this with { Least = Least * most / Most, Most = most };
}

// The size of the letters, where it depends on the box.
public partial class Label
{
    /// <summary>How far lines may stick out, in units.</summary>
    const float Slack = 0.5f;

    /// <summary>
    /// Smaller changes, as shares of the size, are not made: a text must come to rest although its size may change its box.
    /// </summary>
    const float SmallestChange = 0.005f;

    /// <summary>Between the sizes that are tried, as a share of the full one.</summary>
    const float Step = 0.02f;

    (string Text, Font Font, bool Bold, Vector2 Box) fittedFor;

    /// <summary>The font size in the screen's design, for code that derives the size from it. Null: unknown.</summary>
    public float? DesignedSize { get; set; }

    /// <summary>Keeps the text within its box: with each change of the two, the next layout writes the font size that suits them.</summary>
    public TextFit? BestFit
    {
        get;
        set
        {
            field = value;
            fittedFor = default;
        }
    }

    private protected override bool Refit()
    {
        if (BestFit is not { } limits || Text == "") return false;
        Vector2 box = Inner.Size;
        Lettering now = Lettering;
        if (fittedFor == (Text, now.Font, now.Bold, box)) return false;
        fittedFor = (Text, now.Font, now.Bold, box);
        FitNow(limits);
        return Resolved.FontSize != now.Size;
    }

    /// <summary>Once, to the box of the last layout. False: the text does not fit, or has no box yet.</summary>
    public bool FitNow(in TextFit limits)
    {
        Vector2 room = Inner.Size - new Vector2(2 * limits.Inset);
        if (Panel == null || !(room.X > 0 && room.Y > 0)) return false;
        float size = Math.Max(limits.Lines ? LargestInLines(room, limits) : LargestOnLine(room, limits), limits.Least);
        if (limits.Whole || Math.Abs(size / Resolved.FontSize - 1) >= SmallestChange) Style.FontSize = size;
        return Fits(room, size, limits.Lines);
    }

    /// <summary>A line grows with its font, so one measurement tells.</summary>
    float LargestOnLine(Vector2 room, in TextFit limits)
    {
        float width = SizeAt(limits.Most, float.PositiveInfinity).X;
        float size = width > room.X ? limits.Most * room.X / width : limits.Most;
        // Where a box hugs its text, rounding must not cost a size: box and text would shrink each other down to the least one.
        return limits.Whole ? MathF.Floor(Math.Min(size, room.Y) + 0.001f) : size;
    }

    /// <summary>Lines break elsewhere at each size, and their number jumps: nothing tells but trying.</summary>
    float LargestInLines(Vector2 room, in TextFit limits)
    {
        float size = limits.Most, step = limits.Whole ? 1 : limits.Most * Step;
        while (size > limits.Least && !Fits(room, size, lines: true)) size -= step;
        return size;
    }

    /// <summary>A single line counts as high as its font size.</summary>
    bool Fits(Vector2 room, float size, bool lines)
    {
        Vector2 needed = lines ? SizeAt(size, room.X) : new Vector2(SizeAt(size, float.PositiveInfinity).X, size);
        return needed.X <= room.X + Slack && needed.Y <= room.Y + Slack;
    }

    Vector2 SizeAt(float size, float width) => TextRun.Of(Text, Shape(Lettering, width) with { Size = size }).Size;
}
