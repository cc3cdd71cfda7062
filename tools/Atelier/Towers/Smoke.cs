using static Atelier.Shape;

namespace Atelier;

/// <summary>Two thin threads that rise from a fire that has gone out.</summary>
static class Smoke
{
    static readonly SKColor color = Palette.Rgb(0xD8D6D2).WithAlpha(200);

    public static void AddTo(Cutout cutout, float x, float y, float height)
    {
        Shape thread = Curve(0, 0, 0.12f, -0.26f, -0.06f, -0.56f, 0.1f, -0.84f, 0.04f, -1).Scale(height, height);
        cutout.AddSpot(thread.Thick(height * 0.06f, height * 0.17f).Move(x, y), color);
        cutout.AddSpot(thread.Scale(-0.7f, 0.62f).Thick(height * 0.04f, height * 0.12f).Move(x + height * 0.36f, y + 3), color);
    }
}
