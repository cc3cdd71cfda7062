using static Atelier.Shape;

namespace Atelier;

/// <summary>Buildings that everybody knows from above, each drawn round (0, 0).</summary>
static class Monuments
{
    public static void Bridge(SKCanvas canvas)
    {
        // The piers part the stream.
        foreach (int pier in new[] { -24, 24 })
            canvas.Fill(Poly(-23, pier, -15, pier - 6, 15, pier - 6, 23, pier, 15, pier + 6, -15, pier + 6), Plan.Landmark);
        canvas.Fill(Box(-15, -58, 30, 116), Plan.Landmark);
        canvas.Fill(Box(-11, -60, 22, 120), Plan.Roof);
    }

    /// <summary>Rings of seats round the sand, parted by stairs.</summary>
    public static void Arena(SKCanvas canvas)
    {
        canvas.Fill(Oval(0, 0, 124, 98), Plan.Ground);
        canvas.Fill(Oval(0, 0, 108, 82), Plan.Roof);
        for (int ring = 0; ring < 4; ring++)
            canvas.Line(Oval(0, 0, 108 - ring * 15, 82 - ring * 14), ring == 0 ? Plan.Landmark : Plan.Wall, ring == 0 ? 4 : 2.6f, (uint)ring);
        canvas.Fill(Oval(0, 0, 60, 38), Plan.Ground);
        for (int i = 0; i < 32; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 32);
            canvas.Line(Line(107 * cos, 81 * sin, 78 * cos, 54 * sin), Plan.Wall, 2, (uint)i);
        }
    }

    public static void Circus(SKCanvas canvas)
    {
        canvas.Fill(RoundBox(-186, -56, 372, 112, 56), Plan.Ground);
        canvas.Fill(RoundBox(-172, -44, 344, 88, 44), Plan.Roof);
        canvas.Line(RoundBox(-172, -44, 344, 88, 44), Plan.Landmark, 4);
        canvas.Fill(RoundBox(-156, -28, 312, 56, 28), Plan.Ground);
        canvas.Line(RoundBox(-156, -28, 312, 56, 28), Plan.Wall, 2.6f);
        canvas.Line(Line(-100, 0, 100, 0), Plan.Wall, 6);
    }

    /// <summary>Half rings of seats before the stage.</summary>
    public static void Theatre(SKCanvas canvas)
    {
        canvas.Fill(Oval(0, 6, 76, 72), Plan.Ground);
        canvas.Within(Box(-80, -80, 160, 80), inside =>
        {
            inside.Fill(Oval(0, 0, 62, 62), Plan.Roof);
            for (int i = 0; i < 13; i++)
            {
                (float sin, float cos) = MathF.SinCos(-i * MathF.PI / 12);
                inside.Line(Line(62 * cos, 62 * sin, 24 * cos, 24 * sin), Plan.Wall, 2, (uint)i);
            }
            inside.Line(Oval(0, 0, 42, 42), Plan.Wall, 2.6f);
            inside.Fill(Oval(0, 0, 24, 24), Plan.Ground);
            inside.Line(Oval(0, 0, 61, 61), Plan.Landmark, 4);
        });
        canvas.Fill(Box(-60, 4, 120, 24), Plan.Roof);
        canvas.Line(Box(-60, 4, 120, 24), Plan.Landmark, 3);
    }

    public static void Forum(SKCanvas canvas)
    {
        canvas.Fill(Box(-74, -52, 148, 104), Plan.Ground);
        canvas.Line(Box(-62, -40, 124, 80), Plan.Landmark, 3);
        for (int i = 0; i < 8; i++)
            foreach (int y in new[] { -29, 29 })
                canvas.Fill(Oval(-49 + i * 14, y, 2.8f, 2.8f), Plan.Landmark);
    }

    public static void Lighthouse(SKCanvas canvas)
    {
        canvas.Fill(Box(-17, -17, 34, 34), Plan.Landmark);
        canvas.Fill(Box(-12, -12, 24, 24), Plan.Roof);
        canvas.Line(Oval(0, 0, 6, 6), Plan.Landmark, 3);
    }

    public static void Ship(SKCanvas canvas)
    {
        Shape hull = Blob(-26, 0, -14, -8, 10, -7, 26, 0, 10, 7, -14, 8);
        canvas.Fill(hull, Plan.Roof);
        canvas.Line(hull, Plan.Landmark, 2.4f);
        canvas.Line(Line(4, -12, 4, 12), Plan.Landmark, 2.4f);
    }

    /// <summary>A height, as mapmakers draw it: short strokes run down its sides.</summary>
    public static void Hill(SKCanvas canvas)
    {
        Shape foot = Blob(-150, -128, 0, -152, 150, -128, 178, 0, 140, 122, 0, 148, -150, 130, -172, 0);
        canvas.Fill(foot, Plan.Ground);
        Shape slope = foot.Resampled(9);
        for (int i = 0; i < slope.Points.Length; i++)
        {
            SKPoint at = slope.Points[i], side = slope.SideAt(i);
            float from = 5 + 3 * Noise.Of(i, 1), to = 25 + 7 * Noise.Of(i, 2);
            canvas.Line(Line(at.X + side.X * from, at.Y + side.Y * from, at.X + side.X * to, at.Y + side.Y * to), Plan.Wall, 2.8f, (uint)i, 0.8f);
        }
    }
}
