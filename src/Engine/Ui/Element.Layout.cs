namespace Engine;

// The layout of a frame. No width depends on a height, so widths come first and heights second, both by the same rules: on the way up
// each element says what it wants, on the way down it gets what there is. Axis 0 runs to the right, axis 1 down.
public partial class Element
{
    /// <summary>What the layout works on. All other code sees the last finished one, <see cref="laid"/>.</summary>
    Vector2 wanted = default, corner = default, size = default;

    /// <summary>For each axis: the size does not come from the content, so that children may ask for a share of it.</summary>
    readonly bool[] isSet = new bool[2];

    Rect laid;
    bool laidOut;

    /// <summary>Places everything in the root of a panel.</summary>
    /// <param name="changed">Takes the elements that got another box and have handlers for that.</param>
    internal void LayOut(Vector2 panel, List<(Element, Rect Old, Rect Now)> changed)
    {
        for (int axis = 0; axis < 2; axis++)
        {
            Want(axis);
            Put(axis, 0, panel[axis], set: true);
            Arrange(axis);
        }
        Finish(changed);
    }

    /// <summary>Finds the size that suits the content, unless a style sets one. Shares of the parent are not known yet.</summary>
    void Want(int axis)
    {
        foreach (Element child in children)
            if (child.Shown) child.Want(axis);

        if (Pin != null) return;
        wanted[axis] = SizeTold(axis, null) ?? Math.Max(MeasureFlow(axis), MeasureText(axis)) + Frame.Both(axis);
    }

    float MeasureText(int axis) =>
        axis == 0 ? MeasureContent(float.PositiveInfinity).X : MeasureContent(size.X - Frame.Both(0)).Y;

    /// <summary>The size of the element's own content, in lines of at most this width.</summary>
    protected virtual Vector2 MeasureContent(float width) => default;

    /// <summary>Gives everything inside its place on this axis.</summary>
    void Arrange(int axis)
    {
        if (FollowEachOther(axis)) ShareOut(axis);
        else PutAcross(axis);

        foreach (Element child in children)
        {
            if (!child.Shown) continue;
            if (child.Pin is { } pin) child.PutPinned(axis, pin.In(size));
            else if (child.Resolved.Absolute) PutByLengths(axis, child);
            child.Arrange(axis);
        }
    }

    void Put(int axis, float at, float length, bool set)
    {
        corner[axis] = at;
        size[axis] = length;
        isSet[axis] = set;
    }

    void PutPinned(int axis, Rect box) => Put(axis, axis == 0 ? box.X : box.Y, box.Size[axis], set: true);

    /// <summary>Two opposite sides stretch the child unless it has a size. With neither side it lies where the flow would begin.</summary>
    void PutByLengths(int axis, Element child)
    {
        Insets border = Resolved.Border, margin = child.Resolved.Margin;
        float room = size[axis] - border.Both(axis);
        float? before = (axis == 0 ? child.Resolved.Left : child.Resolved.Top).Of(room);
        float? after = (axis == 0 ? child.Resolved.Right : child.Resolved.Bottom).Of(room);

        float free = room - (before ?? 0) - (after ?? 0) - margin.Both(axis);
        float? told = child.SizeTold(axis, room) ?? (before != null && after != null ? free : null);
        float length = child.Limit(axis, told ?? child.Fitting(axis, free), room);
        float at = before ?? (free - length) * (after != null ? 1 : ShareBefore(axis));
        child.Put(axis, border.Before(axis) + margin.Before(axis) + at, length, told != null);
    }

    float? SizeTold(int axis, float? whole) =>
        (axis == 0 ? Resolved.Of(static style => style.Width) : Resolved.Of(static style => style.Height))?.Of(whole);

    float Limit(int axis, float length, float? whole)
    {
        float? least = (axis == 0 ? Resolved.MinWidth : Resolved.MinHeight).Of(whole);
        if (axis == 0 && Resolved.MaxWidth.Of(whole) is { } most) length = Math.Min(length, most);
        return Math.Max(length, least ?? 0);
    }

    /// <summary>Texts break rather than stick out to the right; what is too high does stick out.</summary>
    float Fitting(int axis, float room) => axis == 0 ? Math.Min(wanted.X, Math.Max(room, 0)) : wanted.Y;

    /// <summary>Suits what the element holds to its new box. True: it has changed, so that others may need other places.</summary>
    private protected virtual bool Refit() => false;

    /// <summary>Publishes the result, and lists the elements that got another box.</summary>
    void Finish(List<(Element, Rect Old, Rect Now)> changed)
    {
        if (!Shown)
        {
            ForgetLayout();
            return;
        }

        Rect old = laid;
        laid = new Rect(corner.X, corner.Y, size.X, size.Y);
        if (Refit() || Resized != null && (!laidOut || laid != old)) changed.Add((this, old, laid));
        laidOut = true;
        foreach (Element child in children) child.Finish(changed);
    }

    /// <summary>
    /// For an element that is no longer shown. When it is shown again, it raises <see cref="Resized"/> even if its box is the same.
    /// </summary>
    void ForgetLayout()
    {
        if (!laidOut) return;
        laid = default;
        laidOut = false;
        foreach (Element child in children) child.ForgetLayout();
    }
}
