/*
 * Adds a short trunk and over it a crown whose outline the local function Body computes. The crown
 * is dark throughout; a smaller, lighter copy shifted to the left leaves the shade on the right.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A slim and dark cypress.</summary>
public static class Cypress
{
    /// <summary>It stands on the given place.</summary>
    public static void AddTo(Cutout cutout, float x, float y, float width, float height, uint seed)
    {
        Tone leaf = Palette.DarkLeaf;
        cutout.Add(Rod(x, y, x, y - height * 0.2f, width * 0.22f, width * 0.2f), Palette.DarkWood, 1, 1.6f);
        cutout.Add(Body(1, 0), leaf.Dark, inside: canvas =>
        {
            canvas.Fill(Body(0.94f, width * 0.16f), leaf.Base);
            for (int i = 0; i < 6; i++)
            {
                // Odd strokes sit 0.13 of the width further right, so the six climb in two
                // staggered columns.
                float left = x - width * (0.26f - 0.018f * i - 0.13f * (i % 2)), low = y - height * (0.24f + 0.11f * i);
                canvas.Pen(Curve(left, low, left - 1, low - height * 0.035f, left + 1.5f, low - height * 0.07f), leaf.Light, 2.2f);
            }
        });

        // Up its left side and down its right one, thickest below the middle.
        Shape Body(float size, float toLeft)
        {
            SKPoint[] points = new SKPoint[64];
            for (int i = 0; i < points.Length; i++)
            {
                int side = i < 32 ? -1 : 1;
                float up = i < 32 ? i / 32f : 2 - i / 32f;
                float tuft = 0.95f + 0.11f * MathF.Abs(MathF.Sin(up * 15 + side + seed));
                // Widest where up is about 0.31, as 0.31 to the power 0.6 is one half. At the tip
                // the sine can come out just below 0, and Pow would turn that into NaN; hence Max.
                float reach = MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(up, 0.6f))), 0.8f) * tuft * size * width / 2;
                points[i] = new SKPoint(x - toLeft + side * reach, y - height * (0.1f + up * 0.9f * (0.6f + 0.4f * size)));
            }
            return new Shape(points);
        }
    }
}
