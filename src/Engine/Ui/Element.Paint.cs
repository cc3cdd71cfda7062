using SkiaSharp;

namespace Engine;

// What an element shows.
public partial class Element
{
    Painting? painting;
    Layer? layer;

    /// <summary>Its place in the list of looks that it was last in. That list may have changed since.</summary>
    internal int Listed;

    /// <summary>
    /// Draws over the box and under the text. It runs when the element is first shown and when its size has changed, not in every frame.
    /// </summary>
    public Action<Painter>? Paint
    {
        get;
        set
        {
            field = value;
            painting = value == null ? null : new Painting(this) { Outdated = true };
        }
    }

    /// <summary>
    /// What hangs in the element has a picture of its own, in which only changes are painted. For large parts that rest while something
    /// moves behind or before them, or that move as a whole. It takes the memory of all pixels that they cover; what is larger than
    /// graphics cards can hold is not kept.
    /// </summary>
    public bool Kept;

    /// <summary>What <see cref="Paint"/> draws has changed.</summary>
    public void Repaint() => painting?.Outdated = true;

    /// <summary>Adds its look, then those of all that hangs in it: the order in which they are painted.</summary>
    /// <param name="parent">From the parent's space to pixels.</param>
    /// <param name="clip">The pixels that the ancestors leave.</param>
    internal void ListLooks(Layer into, in Matrix3x2 parent, float opacity, SKRectI clip, in Lettering inherited)
    {
        opacity *= Resolved.Opacity;
        if (!laidOut || !Shown || opacity <= 0) return;

        Matrix3x2 place = Motion(laid) * parent;
        if (sunk > 0)
        {
            // Into the ground: nothing is seen below the place where it stood.
            clip.Bottom = Math.Min(clip.Bottom, (int)MathF.Round(RectOf(place, new Rect(0, 0, laid.Width, laid.Height)).Bottom));
            place = Matrix3x2.CreateTranslation(0, sunk) * place;
        }
        Lettering lettering = LetteringIn(inherited);
        bool kept = Kept && Layer.HasRoomFor(RectOf(place, new Rect(0, 0, laid.Width, laid.Height)));
        if (kept) (layer ??= new Layer()).Refresh(this, into, place, lettering);
        else layer = null;
        AddLook(into, place, opacity, clip, lettering);
        if (!kept) ListChildren(into, place, opacity, clip, lettering);
    }

    internal void ListChildren(Layer into, in Matrix3x2 place, float opacity, SKRectI clip, in Lettering lettering)
    {
        if (Resolved.Clip)
        {
            Rect inner = RectOf(place, InnerOf(laid.Size));
            clip = SKRectI.Intersect(clip, SKRectI.Round(new SKRect(inner.X, inner.Y, inner.Right, inner.Bottom)));
            if (clip.IsEmpty) return;
        }
        foreach (Element child in children) child.ListLooks(into, place, opacity, clip, lettering);
    }

    void AddLook(Layer into, in Matrix3x2 place, float opacity, SKRectI clip, in Lettering lettering)
    {
        TextRun? text = TextIn(TextBox(laid.Size).Size, lettering);
        Sprite? shown = Resolved.Sprite;
        bool hasBox = shown != null || Resolved.Fill.A > 0 || Resolved.BorderColor.A > 0;
        if (text == null && !hasBox && painting == null && layer == null) return;

        SKRectI area = Outwards(RectOf(place, PaintedBy(text, lettering)));
        int picture = shown?.Texture.Version ?? 0;
        Look look = new(
            this, place, laid.Size, opacity, tint, StyleChanges, picture, painting, text, lettering.Align, lettering.Ink, layer, area);
        if (painting != null) area.Union(painting.Refresh(look, into, clip));
        if (layer != null) area.Union(layer.AreaAt(place));
        area.Intersect(clip);
        if (!area.IsEmpty) into.Add(look with { Area = area });
    }

    /// <summary>The box, and more when there is text: it may stick out of the box, and its glyphs a little out of their lines.</summary>
    Rect PaintedBy(TextRun? text, in Lettering lettering)
    {
        if (text == null) return new Rect(0, 0, laid.Width, laid.Height);
        Vector2 beyond = Vector2.Max(text.Size - TextBox(laid.Size).Size, default) + Vector2.Abs(lettering.Ink.Shadow);
        beyond += new Vector2(lettering.Size / 2 + lettering.Ink.Outline);
        return new Rect(-beyond.X, -beyond.Y, laid.Width + 2 * beyond.X, laid.Height + 2 * beyond.Y);
    }

    /// <summary>All pixels that it touches.</summary>
    internal static SKRectI Outwards(Rect rect) =>
        new((int)MathF.Floor(rect.X), (int)MathF.Floor(rect.Y), (int)MathF.Ceiling(rect.Right), (int)MathF.Ceiling(rect.Bottom));

    internal Lettering Lettering => LetteringIn(Holder?.Lettering ?? Lettering.Default);

    Lettering LetteringIn(in Lettering inherited) => Rules == null ? inherited.With(Style) : inherited.With(Rules).With(Style);

    /// <summary>The element's own text in a box of this size; most kinds have none.</summary>
    private protected virtual TextRun? TextIn(Vector2 size, in Lettering lettering) => null;
}
