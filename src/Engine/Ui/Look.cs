using SkiaSharp;

namespace Engine;

/// <summary>
/// Everything that decides the pixels of one element. Each frame it is made anew and compared with that of the last one:
/// equal looks are equal pixels, so nobody has to report what he changes.
/// </summary>
/// <param name="Place">From the element's own space to pixels.</param>
/// <param name="Style">The number of changes that its style has seen.</param>
/// <param name="Picture">The number of changes that its picture has seen.</param>
/// <param name="Area">All pixels that it may touch.</param>
internal readonly record struct Look(
    Element Element, Matrix3x2 Place, Vector2 Size, float Opacity, float Tint, int Style, int Picture,
    TextRun? Text, Align Align, TextInk Ink, SKRectI Area)
{
    public void Paint(SKCanvas canvas)
    {
        int open = canvas.Save();
        canvas.ClipRect(Area);
        canvas.SetMatrix(new SKMatrix(Place.M11, Place.M21, Place.M31, Place.M12, Place.M22, Place.M32, 0, 0, 1));
        BoxPainter.Paint(canvas, this);
        Text?.Paint(canvas, Element.TextBox(Size), Align, Ink, Opacity);
        canvas.RestoreToCount(open);
    }
}
