/*
 * Paints the pool straight onto the canvas in layers, without a cut-out, so the order of the calls
 * alone decides what covers what: rim, mud, lighter patches, then bubbles.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Mud has no ink, only a dark wet rim: it is ground.</summary>
static class MudPit
{
    static readonly SKColor rim = Palette.Rgb(0x4A3524), mud = Palette.Rgb(0x7A5C3C);
    static readonly SKColor dry = Palette.Rgb(0x8A6A45), wet = Palette.Rgb(0x9A7A52);

    public static void Paint(SKCanvas canvas)
    {
        Shape pool = Blob(-42, -56, -36, -82, -12, -92, 14, -86, 38, -82, 44, -52, 36, -20, 12, -10, -16, -8, -40, -22);
        // Grown by 6 percent about the pool's middle, so that a rim shows all round once the pool
        // covers it.
        canvas.Fill(pool.Scale(1.06f, 1.06f, 0, -50), rim);
        canvas.Fill(pool, mud);
        canvas.Within(pool, inside =>
        {
            // Shifted to the lower right and clipped to the pool, it leaves darker mud along the
            // upper left edge.
            inside.Fill(pool.Move(4, 7), dry);
            inside.Fill(Blob(-24, -62, -4, -70, 16, -64, 8, -56, -14, -52), wet);
            inside.Fill(Blob(0, -32, 14, -37, 27, -31, 16, -26), wet);
        });
        foreach ((float x, float y, float radius) in new[] { (-22f, -34f, 5.5f), (20, -50, 4), (-2, -22, 3.2f), (26, -68, 3) })
            canvas.At(x, y, bubble => PaintBubble(bubble, radius));
    }

    static void PaintBubble(SKCanvas canvas, float radius)
    {
        // Each layer leaves an edge of the last: radius 4 gives a rim of 5.3 by 4.5 under a bubble
        // of 4 by 3.2.
        canvas.Fill(Oval(0, 0, radius + 1.3f, radius * 0.8f + 1.3f), rim);
        canvas.Fill(Oval(0, 0, radius, radius * 0.8f), wet);
        canvas.Fill(Oval(-radius * 0.3f, -radius * 0.3f, radius * 0.35f, radius * 0.28f), Palette.Rgb(0xE2CFA4));
    }
}
