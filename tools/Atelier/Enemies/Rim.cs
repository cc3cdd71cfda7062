namespace Atelier;

/// <summary>The edge of a figure that catches the light. By night it parts dark people from dark ground.</summary>
static class Rim
{
    static readonly SKColor light = Palette.Rgb(0x7C776B);

    /// <param name="size">Of the figure: a giant's is wider.</param>
    public static void PaintRim(this SKCanvas canvas, Cutout cutout, float size = 1)
    {
        SKPoint fall = cutout.Fall;
        Shape[] contours = [.. cutout.Contours];
        // Brightens what has a colour; ink stays black.
        using var brighter = new SKPaint { BlendMode = SKBlendMode.ColorDodge };
        canvas.SaveLayer(brighter);
        // It begins inside the contour's thin line, and ends where the whole figure, moved away from the light, covers it.
        Fill(0.9f * size, light);
        Fill(2.5f * size, SKColors.White, SKBlendMode.DstOut);
        canvas.Restore();

        void Fill(float distance, SKColor color, SKBlendMode mode = SKBlendMode.Src)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = color, BlendMode = mode };
            foreach (Shape contour in contours)
            {
                using SKPath path = contour.Move(fall.X * distance, fall.Y * distance).ToPath();
                canvas.DrawPath(path, paint);
            }
        }
    }
}
