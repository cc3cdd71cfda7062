namespace Engine;

// The layout of a frame: every shown element gets its box, parents first.
public partial class Element
{
    /// <summary>Places the element in a parent of this size, then all that hangs in it.</summary>
    /// <param name="changed">Takes those that got another box and want to hear of it.</param>
    internal void LayOut(Vector2 parent, List<(Element, Rect Old, Rect Now)> changed)
    {
        if (!Shown)
        {
            ForgetLayout();
            return;
        }

        Rect old = laid;
        laid = Parent == null ? new Rect(0, 0, parent.X, parent.Y) : Pin?.In(parent) ?? ByLengths(Parent.InnerOf(parent));
        if (Resized != null && (!laidOut || laid != old)) changed.Add((this, old, laid));
        laidOut = true;
        foreach (Element child in children) child.LayOut(laid.Size, changed);
    }

    /// <summary>Whoever is shown again is told of its box again.</summary>
    void ForgetLayout()
    {
        if (!laidOut) return;
        (laid, laidOut) = (default, false);
        for (int i = 0; i < children.Count; i++) children[i].ForgetLayout();
    }

    Rect InnerOf(Vector2 size)
    {
        Insets border = Style.Border ?? default;
        return new Rect(border.Left, border.Top, size.X - border.Left - border.Right, size.Y - border.Top - border.Bottom);
    }

    /// <summary>Two opposite sides stretch the element unless it has a size; what nobody says comes from its content.</summary>
    /// <param name="room">The parent inside its border.</param>
    Rect ByLengths(Rect room)
    {
        float? left = Style.Left?.Of(room.Width), right = Style.Right?.Of(room.Width), width = Style.Width?.Of(room.Width);
        float? top = Style.Top?.Of(room.Height), bottom = Style.Bottom?.Of(room.Height), height = Style.Height?.Of(room.Height);
        if (left != null && right != null) width ??= room.Width - left - right;
        if (top != null && bottom != null) height ??= room.Height - top - bottom;
        if (width == null || height == null)
        {
            Vector2 content = MeasureContent(width ?? room.Width - (left ?? 0) - (right ?? 0));
            width ??= content.X;
            height ??= content.Y;
        }
        return new Rect(
            room.X + (left ?? room.Width - right - width ?? 0),
            room.Y + (top ?? room.Height - bottom - height ?? 0),
            width.Value, height.Value);
    }

    /// <summary>What an automatic size comes to, at most this wide.</summary>
    protected virtual Vector2 MeasureContent(float width) => default;
}
