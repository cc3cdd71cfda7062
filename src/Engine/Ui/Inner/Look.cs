using SkiaSharp;

namespace Engine;

/// <summary>
/// Everything that decides the pixels of one element. Each frame it is made anew and compared with that of the last one: equal looks are
/// equal pixels, so no code has to report its changes.
/// </summary>
/// <param name="Place">From the element's own space to pixels.</param>
/// <param name="Style">The number of changes that its style has seen.</param>
/// <param name="Texture">The number of changes that its texture has seen.</param>
/// <param name="Painting">Shows the box too, if there is one.</param>
/// <param name="Kept">All that hangs in the element, if it has a layer of its own.</param>
/// <param name="Area">All pixels that it may touch.</param>
readonly record struct Look(
    Element Element, Matrix3x2 Place, Vector2 Size, float Opacity, float Tint, int Style, int Texture,
    Painting? Painting, TextRun? Text, Align Align, TextInk Ink, Layer? Kept, SKRectI Area)
{
    public void Paint(SKCanvas canvas)
    {
        int open = canvas.Save();
        canvas.ClipRect(Area);
        Painting?.Draw(canvas, Place, Opacity);
        if (Painting == null || Text != null)
        {
            canvas.Save();
            canvas.Concat(Matrix(Place));
            if (Painting == null) BoxPainter.Paint(canvas, this);
            Text?.Paint(canvas, Element.TextBox(Size), Align, Ink, Opacity);
            canvas.Restore();
        }
        Kept?.Draw(canvas, Place, Opacity);
        canvas.RestoreToCount(open);
    }

    /// <summary>The pixels below which nothing shows through: those of a plain box without any transparency.</summary>
    public SKRectI Solid
    {
        get
        {
            if (Opacity < 1 || Painting != null || Place.M12 != 0 || Place.M21 != 0) return default;
            Resolved style = Element.Resolved;
            if (style.Fill.A < 1 || style.Amount < 1 || style.Radius > 0 || style.Border != default) return default;
            Rect box = Element.RectOf(Place, new Rect(0, 0, Size.X, Size.Y));
            SKRectI inside = new(
                (int)MathF.Ceiling(box.X), (int)MathF.Ceiling(box.Y), (int)MathF.Floor(box.Right), (int)MathF.Floor(box.Bottom));
            return SKRectI.Intersect(inside, Area);
        }
    }

    public static SKMatrix Matrix(in Matrix3x2 place) => new(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1);
}
