namespace Atelier;

/// <summary>The edge of a figure that catches the light. By night it parts dark people from dark ground.</summary>
static class Rim
{
    /// <param name="size">Of the figure: a giant's is wider.</param>
    public static void PaintRim(this SKCanvas canvas, Cutout cutout, float size = 1)
    {
        // Paler first, then brighter: so red and orange shine in blue light too, while ink stays black.
        PaintBand(canvas, cutout, size, Palette.White.WithAlpha(160), SKBlendMode.Color);
        PaintBand(canvas, cutout, size, Palette.Grey(0.46f), SKBlendMode.ColorDodge);
    }

    /// <summary>From the contour's thin line to where the whole figure, moved away from the light, would begin.</summary>
    static void PaintBand(SKCanvas canvas, Cutout cutout, float size, SKColor color, SKBlendMode blend)
    {
        using SKPaint layer = new() { BlendMode = blend };
        canvas.SaveLayer(layer);
        Fill(0.9f * size, color, SKBlendMode.Src);
        Fill(2.8f * size, SKColors.White, SKBlendMode.DstOut);
        canvas.Restore();

        void Fill(float distance, SKColor color, SKBlendMode mode)
        {
            using SKPaint paint = new() { IsAntialias = true, Color = color, BlendMode = mode };
            foreach (Shape contour in cutout.Contours)
            {
                using SKPath path = contour.Move(cutout.Fall.X * distance, cutout.Fall.Y * distance).ToPath();
                canvas.DrawPath(path, paint);
            }
        }
    }
}
