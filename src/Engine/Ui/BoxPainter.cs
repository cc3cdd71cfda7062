/*
 * Paints one element in layers, each over the last: fill, then picture, then border, all inside an
 * optional crop for a partly shown amount. The border's widths and the corner radius are turned
 * into an outer and an inner rounded box first, and the layers share these. One paint and two
 * round rectangles serve all calls, so each layer sets what it needs just before drawing, and two
 * calls must not overlap.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Paints what a style gives to a box: fill, picture, border.</summary>
internal static class BoxPainter
{
    static readonly SKPaint paint = new();
    static readonly SKRoundRect outer = new(), inner = new();

    public static void Paint(SKCanvas canvas, in Look look)
    {
        Style style = look.Element.Style;
        // The box starts at 0, 0, so the canvas must already be moved to the element's place.
        var box = new SKRect(0, 0, look.Size.X, look.Size.Y);
        Insets border = style.Border ?? default;
        var inside = new SKRect(border.Left, border.Top, box.Right - border.Right, box.Bottom - border.Bottom);
        float thickest = Math.Max(Math.Max(border.Left, border.Right), Math.Max(border.Top, border.Bottom));
        // At most half the shorter side: a box of 40 by 20 with radius 99 gets 10 and has round
        // ends.
        float radius = Math.Clamp(style.Radius ?? 0, 0, Math.Min(box.Width, box.Height) / 2);
        float innerRadius = Math.Max(radius - thickest, 0);

        // Upright edges follow the pixels, so that neighbours leave no seam. Only round and tilted ones are smoothed.
        paint.IsAntialias = radius > 0 || MathF.Abs(look.Place.M11 * look.Place.M12) > 0.0001f;
        int open = canvas.Save();
        if (style.Amount is { } amount && amount < 1) Crop(canvas, box, Math.Max(amount, 0), style.AmountFrom ?? From.Left);

        if (style.Fill is { } fill)
        {
            // Half under the border: no gap between the two, and no rim of the fill outside.
            SetColor(fill, look);
            // With a border of 4 and a radius of 10, the inner radius is 6, so the fill is inset
            // by 2 and rounded by 8.
            outer.SetRect(Middle(box, inside), (radius + innerRadius) / 2, (radius + innerRadius) / 2);
            canvas.DrawRoundRect(outer, paint);
        }
        if (style.Picture is { } sprite && sprite.Texture.Exists())
        {
            // A save of its own, so that the picture's round clip is gone before the border is
            // drawn, while the crop stays.
            int unclipped = canvas.Save();
            if (innerRadius > 0)
            {
                inner.SetRect(inside, innerRadius, innerRadius);
                canvas.ClipRoundRect(inner, SKClipOperation.Intersect, true);
            }
            PicturePainter.Paint(canvas, look, sprite, inside, paint.IsAntialias);
            canvas.RestoreToCount(unclipped);
        }
        if (thickest > 0 && style.BorderColor is { } color)
        {
            SetColor(color, look);
            outer.SetRect(box, radius, radius);
            inner.SetRect(inside, innerRadius, innerRadius);
            canvas.DrawRoundRectDifference(outer, inner, paint);
        }
        canvas.RestoreToCount(open);
    }

    static void Crop(SKCanvas canvas, SKRect box, float amount, From from)
    {
        if (from == From.Left)
        {
            canvas.ClipRect(new SKRect(0, 0, box.Width * amount, box.Height), SKClipOperation.Intersect, true);
            return;
        }

        // What a clock's hand has passed: its ends lie so far out that the lines between them miss the box.
        using var builder = new SKPathBuilder();
        builder.MoveTo(box.MidX, box.MidY);
        // Corners at quarter turns keep the lines outside the box; 0.6 gives 0, 0.25, 0.5 and then
        // 0.6. A single step of half a turn would run through the centre.
        for (float turn = 0; turn < amount; turn += 0.25f) LineTo(turn);
        LineTo(amount);
        builder.Close();
        using SKPath passed = builder.Detach();
        canvas.ClipPath(passed, SKClipOperation.Intersect, true);

        void LineTo(float turn)
        {
            (float sin, float cos) = MathF.SinCos(turn * MathF.Tau);
            float length = box.Width + box.Height;
            builder.LineTo(box.MidX + sin * length, box.MidY - cos * length);
        }
    }

    static SKRect Middle(SKRect a, SKRect b) =>
        new((a.Left + b.Left) / 2, (a.Top + b.Top) / 2, (a.Right + b.Right) / 2, (a.Bottom + b.Bottom) / 2);

    /// <summary>
    /// Tint changes the colour but not its alpha; a tint above 1 brightens until a channel stops at
    /// 255.
    /// </summary>
    static void SetColor(Color color, in Look look) =>
        paint.Color = new SKColor(Byte(color.R * look.Tint), Byte(color.G * look.Tint), Byte(color.B * look.Tint), Byte(color.A * look.Opacity));

    static byte Byte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}
