using SkiaSharp;

namespace Engine;

// What an element shows.
public partial class Element
{
    /// <summary>Where it stood in the last list of looks that it was in; whoever reads it checks that it is still there.</summary>
    internal int Listed;

    /// <summary>Adds its look, then those of all that hangs in it: the order in which they are painted.</summary>
    /// <param name="parent">From the parent's space to pixels.</param>
    /// <param name="clip">The pixels that the ancestors leave.</param>
    internal void ListLooks(List<Look> looks, in Matrix3x2 parent, float opacity, SKRectI clip, in Lettering inherited)
    {
        opacity *= Style.Opacity ?? 1;
        if (!laidOut || !Shown || opacity <= 0) return;

        Matrix3x2 place = Motion(laid) * parent;
        Lettering lettering = inherited.With(Style);
        AddLook(looks, place, opacity, clip, lettering);

        if (Style.Clip == true)
        {
            Rect inner = Across(place, InnerOf(laid.Size));
            clip = SKRectI.Intersect(clip, SKRectI.Round(new SKRect(inner.X, inner.Y, inner.Right, inner.Bottom)));
            if (clip.IsEmpty) return;
        }
        foreach (Element child in children) child.ListLooks(looks, place, opacity, clip, lettering);
    }

    void AddLook(List<Look> looks, in Matrix3x2 place, float opacity, SKRectI clip, in Lettering lettering)
    {
        Vector2 size = laid.Size;
        TextRun? text = TextIn(size, lettering);
        if (text == null && Style.Fill == null && Style.Picture == null && Style.BorderColor == null) return;

        // Text may stick out of its box, and a little out of its own lines.
        Vector2 beyond = default;
        if (text != null)
            beyond = Vector2.Max(text.Size - size, default) + new Vector2(lettering.Size / 2 + lettering.Ink.Outline) + Vector2.Abs(lettering.Ink.Shadow);
        Rect around = Across(place, new Rect(-beyond.X, -beyond.Y, size.X + 2 * beyond.X, size.Y + 2 * beyond.Y));
        var area = new SKRectI(
            (int)MathF.Floor(around.X), (int)MathF.Floor(around.Y), (int)MathF.Ceiling(around.Right), (int)MathF.Ceiling(around.Bottom));
        area.Intersect(clip);
        if (area.IsEmpty) return;
        int picture = Style.Picture?.Texture.Version ?? 0;
        looks.Add(new Look(this, place, size, opacity, tint, Style.Changes, picture, text, lettering.Align, lettering.Ink, area));
    }

    private protected Lettering Lettering => (Parent?.Lettering ?? Engine.Lettering.Default).With(Style);

    /// <summary>The element's own text in a box of this size; most kinds have none.</summary>
    private protected virtual TextRun? TextIn(Vector2 size, in Lettering lettering) => null;
}
