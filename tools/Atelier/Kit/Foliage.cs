using static Atelier.Shape;

namespace Atelier;

/// <summary>A mass of leaves: a scalloped cloud in the dark colour, the same cloud a little nearer to the light, a few strokes.</summary>
public static class Foliage
{
    /// <param name="depth">Of the scallops, as a share of the radius.</param>
    public static void AddTo(
        Cutout cutout, float x, float y, float radiusX, float radiusY, Tone leaf, uint seed, int lobes = 9, float depth = 0.13f)
    {
        cutout.Add(Cloud(0, 0, 1), leaf.Dark, inside: canvas =>
        {
            canvas.Fill(Cloud(-0.13f, -0.2f, 0.97f), leaf.Base);
            canvas.Fill(Cloud(-0.3f, -0.42f, 0.56f), leaf.Light);
            canvas.Fill(Cloud(-0.2f, -0.28f, 0.56f), leaf.Base);
            int strokes = (int)(radiusX * radiusY / 130) + 2;
            for (int i = 0; i < strokes; i++)
            {
                float reach = 0.25f + 0.5f * (i + 0.5f) / strokes;
                (float sin, float cos) = MathF.SinCos(2.4f * i + seed);
                float left = x + radiusX * (reach * cos - 0.08f), top = y + radiusY * (reach * sin - 0.1f);
                bool isLow = top > y + radiusY * 0.18f;
                canvas.Pen(Curve(left - 2.6f, top + 1.4f, left, top - 1.2f, left + 2.8f, top + 0.6f), isLow ? leaf.Dark : leaf.Light, 1.8f);
            }
        });

        Shape Cloud(float left, float up, float size)
        {
            SKPoint[] points = new SKPoint[lobes * 8];
            float turn = Noise.Of(3, seed);
            for (int i = 0; i < points.Length; i++)
            {
                float bulge = MathF.Pow(MathF.Abs(MathF.Sin((i / 8f + turn) * MathF.PI)), 0.7f);
                float reach = size * (1 - depth + depth * 1.5f * bulge + 0.05f * Noise.Along(i, points.Length, 14, seed));
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / points.Length);
                points[i] = new SKPoint(x + radiusX * (left + reach * cos), y + radiusY * (up + reach * sin));
            }
            return new Shape(points);
        }
    }
}
