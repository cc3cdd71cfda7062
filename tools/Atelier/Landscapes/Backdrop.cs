namespace Atelier;

/// <summary>
/// One band of a landscape that glides past. It repeats after every period, so that the game can lay it end to end. The farther something
/// is, the more of the air's colour lies on it, ink included.
/// </summary>
/// <param name="width">Of the band; likewise <paramref name="height"/>.</param>
/// <param name="line">Of all ink.</param>
sealed class Backdrop(SKCanvas canvas, float width, float height, float period, float line = 4)
{
    public SKColor Air = Palette.Rgb(0xC6D4E2), Ink = Palette.Ink;

    /// <summary>Things that stand on the ground once in each period.</summary>
    /// <param name="haze">Share of the air's colour.</param>
    public void Repeat(float haze, Action<Vista> add)
    {
        Cutout cutout = Cutout.OfPlates(line);
        cutout.Ink = Ink;
        add(new Vista(cutout));
        InAir(haze, hazy =>
        {
            // What stands at the end of a period reaches into the next one.
            for (float x = -period; x < width; x += period) hazy.At(x, 0, cutout.Paint);
        });
    }

    /// <summary>Everything below a ridge.</summary>
    /// <param name="inked">Without ink it is calm enough for text.</param>
    public void Hill(Ridge ridge, Tone tone, float haze, bool inked = true, Action<SKCanvas>? inside = null)
    {
        List<SKPoint> crest = new();
        for (float x = -20; x <= width + 20; x += 5) crest.Add(new SKPoint(x, ridge.At(x)));
        Shape edge = new([.. crest], closed: false);
        Shape ground = new([.. crest, new(width + 20, height + 20), new(-20, height + 20)]);
        InAir(haze, hazy =>
        {
            hazy.Body(ground, tone, inked ? 7 : 0, 0, Relief.FromAbove);
            if (inside != null) hazy.Within(ground, inside);
            if (inked) hazy.Pen(edge, Ink, line);
        });
    }

    void InAir(float haze, Action<SKCanvas> paint)
    {
        float rest = 1 - haze;
        using SKColorFilter filter = SKColorFilter.CreateColorMatrix(
        [
            rest, 0, 0, 0, Air.Red / 255f * haze,
            0, rest, 0, 0, Air.Green / 255f * haze,
            0, 0, rest, 0, Air.Blue / 255f * haze,
            0, 0, 0, 1, 0,
        ]);
        using SKPaint layer = new() { ColorFilter = filter };
        canvas.SaveLayer(layer);
        paint(canvas);
        canvas.Restore();
    }
}

/// <summary>A line of hills: whole numbers of waves in each period, so that it meets itself.</summary>
/// <param name="waves">How many in a period, how high, and how far shifted.</param>
sealed class Ridge(float period, float y, params (int Count, float Height, float Shift)[] waves)
{
    public float At(float x)
    {
        float turn = x / period * MathF.Tau, height = y;
        foreach ((int count, float wave, float shift) in waves) height += wave * MathF.Sin(count * turn + shift);
        // Small, fast waves: the hand that draws it.
        return height + 0.5f * MathF.Sin(41 * turn) + 0.4f * MathF.Sin(67 * turn + 1);
    }
}
