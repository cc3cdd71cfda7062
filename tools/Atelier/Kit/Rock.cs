using static Atelier.Shape;

namespace Atelier;

/// <summary>A boulder out of three hard planes: its top in the light, its front, its right side in shade.</summary>
public static class Rock
{
    /// <summary>It stands on the given place.</summary>
    public static void AddTo(Cutout cutout, float x, float y, float width, float height, uint seed)
    {
        Tone stone = Palette.Stone;
        Shape body = Plane(-0.5f, 0.06f, -0.44f, 0.55f, -0.18f, 0.96f, 0.2f, 1, 0.44f, 0.66f, 0.52f, 0.1f, 0.26f, -0.07f, -0.24f, -0.08f);
        cutout.Add(body.Rounded(width * 0.06f), stone.Base, inside: canvas =>
        {
            canvas.Fill(Plane(-0.6f, 0.5f, -0.3f, 1.2f, 0.3f, 1.2f, 0.34f, 0.82f, 0.04f, 0.62f, -0.26f, 0.66f), stone.Light);
            canvas.Fill(Plane(0.04f, 0.62f, 0.34f, 0.82f, 0.7f, 0.9f, 0.7f, -0.3f, 0.12f, -0.3f, 0.16f, 0.2f), stone.Dark);
            canvas.Pen(new Shape(Plane(-0.3f, 0.38f, -0.18f, 0.24f, -0.22f, 0.1f).Points, closed: false), stone.Dark, 1.6f);
        });

        // In shares of the rock, y up. Every corner is a little off, and wherever planes meet by the same amount.
        Shape Plane(params ReadOnlySpan<float> xy)
        {
            SKPoint[] points = new SKPoint[xy.Length / 2];
            for (int i = 0; i < points.Length; i++)
            {
                float across = xy[2 * i], up = xy[2 * i + 1];
                across += 0.05f * Noise.Of((int)(across * 90), seed);
                up += 0.05f * Noise.Of((int)(up * 77), seed);
                points[i] = new SKPoint(x + across * width, y - up * height);
            }
            return new Shape(points);
        }
    }
}
