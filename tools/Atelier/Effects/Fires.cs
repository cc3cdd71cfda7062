using static Atelier.Shape;

namespace Atelier;

/// <summary>Flashes and flames. They have no ink, so that they read as light.</summary>
static class Fires
{
    /// <summary>The blow of a shot: rays round a white heart.</summary>
    public static void Hit(SKCanvas canvas)
    {
        canvas.Fill(Star(0, 0, 30, 12, 8, 11), Palette.Ink);
        canvas.Fill(Star(0, 0, 26, 11, 8, 11), Palette.FireOrange);
        canvas.Fill(Star(0, 0, 20, 9, 8, 28), Palette.FireYellow);
        canvas.Fill(Star(0, 0, 13, 7, 8, 11), Palette.White);
    }

    /// <summary>Flames 40 units high that stand on (0, 0): for enemies that burn.</summary>
    /// <param name="phase">0 to 1.</param>
    public static void Burning(SKCanvas canvas, float phase)
    {
        Cutout cutout = new(0, 0);
        Flame.AddTo(cutout, -13, -3, 19, 25, phase + 0.4f);
        Flame.AddTo(cutout, 13, -3, 20, 27, phase + 0.7f);
        Flame.AddTo(cutout, 0, -2.4f, 27, 37, phase);
        cutout.Paint(canvas);
    }

    /// <summary>Burning oil on the ground, 100 units wide.</summary>
    /// <param name="phase">0 to 1.</param>
    public static void Pool(SKCanvas canvas, float phase)
    {
        float swell = 1 + 0.03f * MathF.Sin(phase * MathF.Tau);
        Shape puddle = Blob(-46, 4, -30, -17, 0, -20, 32, -16, 46, 4, 28, 20, -2, 23, -32, 18);
        canvas.Fill(puddle.Scale(1.07f, 1.07f), Palette.Rgb(0x4A2C22).WithAlpha(170));
        canvas.Fill(puddle.Scale(0.85f * swell, 0.78f * swell), Palette.FireRed);
        canvas.Fill(puddle.Scale(0.64f * swell, 0.54f * swell), Palette.FireOrange);
        Cutout cutout = new(0, 0);
        // x, y, size and how much later it flickers than the others; the nearest last.
        foreach ((float x, float y, float size, float late) in new[]
        {
            (-4f, -6f, 0.7f, 0.9f), (15, -4, 0.9f, 0.6f), (-18, -2, 0.8f, 0.2f),
            (-28, 7, 0.75f, 0.5f), (27, 7, 0.8f, 0.1f), (2, 11, 1, 0.35f),
        })
            Flame.AddTo(cutout, x, y + 3, 18 * size, 30 * size, phase + late);
        cutout.Paint(canvas);
    }
}
