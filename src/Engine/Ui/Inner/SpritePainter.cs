/*
 * Draws a sprite's part of its texture into a box on a canvas. Paint sets opacity and tint, clips
 * round corners and then takes one of three ways: a sliced frame, a window onto the picture, or
 * the whole picture after Fit has adjusted the rectangles. They share one static paint, and frames
 * also share the arrays for their cuts, so one call must end before the next begins.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Paints a sprite into a box: stretched, fitted, or as a frame whose corners keep their size.</summary>
static class SpritePainter
{
    static readonly SKPaint paint = new();
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear), sharp = new(SKFilterMode.Nearest);
    static readonly int[] columns = new int[2], rows = new int[2];
    static readonly Dictionary<(int, int, int), SKColorFilter> tints = [];

    public static void Paint(SKCanvas canvas, in Look look, Sprite sprite, SKRoundRect edge, bool smoothEdges)
    {
        Resolved style = look.Element.Resolved;
        Color tint = style.SpriteTint;
        paint.IsAntialias = smoothEdges;
        paint.Color = SKColors.White.WithAlpha(BoxPainter.Byte(tint.A * look.Opacity));
        // Set on each call, even to null, or the tint of the sprite painted before would stay in
        // the shared paint.
        paint.ColorFilter = Multiplied(tint, look.Tint);

        // Restoring to this count undoes the clip as well as the shift and scale that PaintFrame
        // leaves on the canvas.
        int open = canvas.Save();
        if (style.Radius > 0) canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);

        // Sprites count from the bottom, the painting library from the top.
        Rect pixels = sprite.Pixels;
        SKRect from = SKRect.Create(pixels.X, sprite.Texture.Height - pixels.Bottom, pixels.Width, pixels.Height);
        SKRect to = edge.Rect;
        // A slice wins over a window, and Fit counts only when neither is set.
        if (style.Slice != default) PaintFrame(canvas, sprite.Texture, from, to, style);
        else if (style.Window != new Rect(0, 0, 1, 1)) Tiles.PaintWindow(canvas, sprite.Texture, from, to, style.Window, paint);
        else
        {
            Fit(style.Fit, ref from, ref to);
            canvas.DrawImage(sprite.Texture.For(canvas), from, to, Sampling(sprite.Texture), paint);
        }
        canvas.RestoreToCount(open);
    }

    /// <summary>Makes the two alike in shape, with a smaller place for the picture or with a smaller part of it.</summary>
    static void Fit(Fit fit, ref SKRect from, ref SKRect to)
    {
        if (fit == Engine.Fit.Stretch) return;
        float across = to.Width / from.Width, down = to.Height / from.Height;
        if (fit == Engine.Fit.Cover)
        {
            // A 100 x 50 picture in a 100 x 100 box gets scale 2, so only its middle 50 x 50 is
            // shown.
            float scale = Math.Max(across, down);
            from.Inflate((to.Width / scale - from.Width) / 2, (to.Height / scale - from.Height) / 2);
        }
        else
        {
            // The same picture gets scale 1 here and 25 free units above and below; InsideBottom
            // moves it down by those 25.
            float scale = Math.Min(across, down), above = (to.Height - from.Height * scale) / 2;
            to.Inflate((from.Width * scale - to.Width) / 2, -above);
            if (fit == Engine.Fit.InsideBottom) to.Offset(0, above);
        }
    }

    /// <summary>The corners keep their size, or shrink when they would not fit; edges and middle are stretched or repeated.</summary>
    static void PaintFrame(SKCanvas canvas, Texture texture, SKRect from, SKRect to, in Resolved style)
    {
        Insets slice = style.Slice;
        // Borders of 20 and 20 in a box 30 wide limit the scale to 0.75.
        float scale = Math.Min(style.SliceScale, Math.Min(to.Width / (slice.Left + slice.Right), to.Height / (slice.Top + slice.Bottom)));
        if (style.SliceTiled)
        {
            Tiles.PaintFrame(canvas, texture, from, to, slice, scale, paint);
            return;
        }
        columns[0] = (int)(from.Left + slice.Left);
        columns[1] = (int)(from.Right - slice.Right);
        rows[0] = (int)(from.Top + slice.Top);
        rows[1] = (int)(from.Bottom - slice.Bottom);
        SKLattice parts = new() { XDivs = columns, YDivs = rows, Bounds = SKRectI.Round(from) };
        // The lattice draws corners at their size in the texture, so the canvas is scaled instead
        // and the place divided by the same scale. At 0.5, a box 200 wide becomes a place of 400,
        // and a 20 pixel corner covers 10.
        canvas.Translate(to.Left, to.Top);
        canvas.Scale(scale);
        SKRect place = new(0, 0, to.Width / scale, to.Height / scale);
        canvas.DrawImageLattice(texture.For(canvas), parts, place, Sampling(texture).Filter, paint);
    }

    public static SKSamplingOptions Sampling(Texture texture) => texture.Smooth ? smooth : sharp;

    /// <summary>A factor may be above 1: a hovered button gets brighter.</summary>
    static SKColorFilter? Multiplied(Color tint, float factor)
    {
        // Rounded to steps of 1/255, nearly equal tints share one filter. White with a factor of
        // 1.2 gives 306, which the matrix turns back into 1.2.
        factor *= 255;
        (int, int, int) key = ((int)MathF.Round(tint.R * factor), (int)MathF.Round(tint.G * factor), (int)MathF.Round(tint.B * factor));
        if (key == (255, 255, 255)) return null;
        if (tints.TryGetValue(key, out SKColorFilter? known)) return known;
        // Alpha passes unchanged, as the opacity is already in the paint's colour.
        return tints[key] = SKColorFilter.CreateColorMatrix([
            key.Item1 / 255f, 0, 0, 0, 0,
            0, key.Item2 / 255f, 0, 0, 0,
            0, 0, key.Item3 / 255f, 0, 0,
            0, 0, 0, 1, 0]);
    }
}
