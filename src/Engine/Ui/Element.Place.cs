namespace Engine;

// Where an element lies: its box in the parent, its motion, its place in the panel, and what a point hits.
public partial class Element
{
    public Pin? Pin { get; set; }

    /// <summary>After a layout that changed the box, or that follows on being shown: the old box and the new one.</summary>
    public event Action<Rect, Rect>? Resized;

    public void SendResized(Rect old, Rect now) => Resized?.Invoke(old, now);

    /// <summary>In the parent, y down, before motion. Pinned elements know it at once, others after the next layout.</summary>
    public Rect Box => rootOf != null ? new Rect(0, 0, rootOf.Size.X, rootOf.Size.Y) : Pin?.In(Holder?.Size ?? default) ?? laid;

    Vector2 Size => Box.Size;

    /// <summary>Inside border and padding, in the element's own space: where its text and its flow lie.</summary>
    public Rect Inner => TextBox(Size);

    internal Rect TextBox(Vector2 size) => Within(size, Frame);

    /// <summary>Inside the border alone: what a clip leaves, and where absolute children count from.</summary>
    Rect InnerOf(Vector2 size) => Within(size, Resolved.Border);

    /// <summary>In the panel, after all motion; upright, also when the element is turned.</summary>
    public Rect Bounds => RectOf(InPanel, new Rect(0, 0, Size.X, Size.Y));

    public Vector2 ToLocal(Vector2 panel) => Matrix3x2.Invert(InPanel, out Matrix3x2 back) ? Vector2.Transform(panel, back) : default;

    /// <summary>The pixel of a point in its own space.</summary>
    internal Vector2 ToScreen(Vector2 local) => Panel!.ToScreen(Vector2.Transform(local, InPanel));

    /// <summary>The shape that takes the pointer; the box, unless a kind of element knows better.</summary>
    protected virtual bool Covers(Vector2 local) => new Rect(0, 0, laid.Width, laid.Height).Contains(local);

    /// <summary>From the element's own space to the panel's.</summary>
    Matrix3x2 InPanel => Holder == null ? Motion(Box) : Motion(Box) * Holder.InPanel;

    /// <summary>From the element's own space to the parent's: scaled, then turned about the origin, then moved.</summary>
    Matrix3x2 Motion(Rect box)
    {
        Vector2 corner = new Vector2(box.X, box.Y) + (Style.Move ?? default);
        if (Style.Scale == null && Style.Turn == null) return Matrix3x2.CreateTranslation(corner);

        Vector2 origin = Style.Origin ?? (Pin is { } pin ? new Vector2(pin.Pivot.X, 1 - pin.Pivot.Y) : new Vector2(0.5f));
        origin *= new Vector2(box.Width, box.Height);
        return Matrix3x2.CreateTranslation(-origin)
            * Matrix3x2.CreateScale(Style.Scale ?? Vector2.One)
            * Matrix3x2.CreateRotation((Style.Turn ?? 0) * (MathF.PI / 180))
            * Matrix3x2.CreateTranslation(origin + corner);
    }

    /// <summary>The topmost element that takes the pointer at this point of the parent.</summary>
    internal Element? Hit(Vector2 point)
    {
        // Players press what they see, and that is the last layout.
        if (!laidOut || !Shown || !Matrix3x2.Invert(Motion(laid), out Matrix3x2 back)) return null;
        Vector2 local = Vector2.Transform(point, back);
        if (!Resolved.Clip || InnerOf(laid.Size).Contains(local))
            for (int i = children.Count - 1; i >= 0; i--)
                if (children[i].Hit(local) is { } hit)
                    return hit;
        return TakesPointer && Covers(local) ? this : null;
    }

    /// <summary>Whether it took the pointer at this pixel when it lay as told. What has gone since counts as a plain box.</summary>
    internal bool Covered(Vector2 pixel, in Matrix3x2 place, Vector2 size)
    {
        if (!Matrix3x2.Invert(place, out Matrix3x2 back)) return false;
        Vector2 local = Vector2.Transform(pixel, back);
        return laidOut ? Covers(local) : new Rect(0, 0, size.X, size.Y).Contains(local);
    }

    /// <summary>Adds what takes presses here and what they are for, the topmost last.</summary>
    /// <param name="parent">From the parent's space to pixels.</param>
    /// <param name="clip">The pixels that the ancestors leave.</param>
    /// <param name="above">What a press is for that this element does not answer.</param>
    /// <param name="path">The parent's; see <see cref="Aim"/>.</param>
    internal void ListTargets(List<PressTarget> into, in Matrix3x2 parent, Rect clip, Aim above, int path = 0, bool isEnabled = true)
    {
        if (!laidOut || !Shown) return;
        Matrix3x2 place = Motion(laid) * parent;
        path = Aim.PathOf(this, path);
        isEnabled &= Enabled;
        if (Answers) above = new Aim(this, path, isEnabled);
        if (TakesPointer) into.Add(new PressTarget(this, place, laid.Size, clip, above));
        if (Resolved.Clip) clip = Rect.Common(clip, RectOf(place, InnerOf(laid.Size)));
        foreach (Element child in children) child.ListTargets(into, place, clip, above, path, isEnabled);
    }

    static Rect Within(Vector2 size, Insets frame) => new(frame.Left, frame.Top, size.X - frame.Both(0), size.Y - frame.Both(1));

    /// <summary>The upright rectangle round all that lies in this one.</summary>
    internal static Rect RectOf(in Matrix3x2 place, Rect rect)
    {
        Vector2 corner = Vector2.Transform(new(rect.X, rect.Y), place);
        Vector2 x = new Vector2(place.M11, place.M12) * rect.Width, y = new Vector2(place.M21, place.M22) * rect.Height;
        Vector2 low = corner + Vector2.Min(x, default) + Vector2.Min(y, default);
        Vector2 high = corner + Vector2.Max(x, default) + Vector2.Max(y, default);
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}
