namespace Atelier;

/// <summary>
/// What walls and roofs are made of, hinted at by a few marks in the material's own dark colour, never in ink and never as a full net.
/// Painted from the lower left corner, y up.
/// </summary>
public static class Surface
{
    /// <summary>A Roman roof: round ridges from the ridge to the eave, here and there the edge of a tile.</summary>
    public static void Tiles(SKCanvas canvas, float width, float height, Tone tone, float pitch = 11.5f)
    {
        int count = Math.Max(2, (int)MathF.Round(width / pitch));
        pitch = width / count;
        float row = height / MathF.Max(2, MathF.Round(height / (pitch * 1.7f)));
        SKColor joint = tone.Dark.WithAlpha(200);
        for (int i = 0; i < count; i++)
        {
            if (i > 0) canvas.Fill(Shape.Box(i * pitch - pitch * 0.08f, 0, pitch * 0.17f, height), joint);
            for (float y = row * (0.45f + 0.5f * (i % 2)); y < height - 4; y += row)
                if (Noise.Of(i * 31 + (int)(y * 3), 5) > 0.1f)
                    canvas.Pen(Shape.Line(i * pitch + pitch * 0.2f, y, i * pitch + pitch * 0.85f, y), joint, pitch * 0.13f);
        }
        canvas.Fill(Shape.Box(0, 0, width, 3.2f), tone.Dark.WithAlpha(150));
        canvas.Fill(Shape.Box(0, height - 3.6f, width, 3.6f), tone.Light);
    }

    /// <summary>Masonry.</summary>
    /// <param name="course">Height of one; <paramref name="stone"/> the length of a stone.</param>
    /// <param name="bare">How much of the wall shows no joint, -1 to 1.</param>
    public static void Courses(SKCanvas canvas, float width, float height, SKColor joint, float course = 11, float stone = 19,
        uint seed = 3, float bare = 0.1f)
    {
        const float pen = 1.5f;
        int row = 0;
        for (float y = course; y < height - 2; y += course, row++)
            for (float x = (row % 2 * 0.5f - 1) * stone; x < width; x += stone)
            {
                float chance = Noise.Of((int)(x * 3 + y * 17), seed);
                if (chance < bare) continue;
                canvas.Pen(Shape.Line(x + 1, y, x + stone * (0.55f + 0.4f * chance), y), joint, pen);
                if (chance > 0.45f) canvas.Pen(Shape.Line(x + 1, y, x + 1, y - course + 2), joint, pen);
            }
    }

    public static void Planks(SKCanvas canvas, float width, float height, Tone tone, float pitch = 8, bool upright = true)
    {
        float across = upright ? width : height;
        int count = Math.Max(1, (int)MathF.Round(across / pitch));
        for (int i = 1; i < count; i++)
        {
            float at = i * across / count;
            canvas.Pen(upright ? Shape.Line(at, 0, at, height) : Shape.Line(0, at, width, at), tone.Dark, 1.4f);
        }
    }
}
