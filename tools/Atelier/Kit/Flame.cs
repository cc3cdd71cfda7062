using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// Fire: red, orange, yellow and a pale heart, one inside the other. Its rim is dark red and never ink, so that it glows.
/// </summary>
public static class Flame
{
    static readonly SKColor rim = Palette.Rgb(0x8E2A14);

    /// <param name="phase">0 to 1 is one round of its flickering.</param>
    public static void AddTo(Cutout cutout, float x, float y, float width, float height, float phase)
    {
        Shape outer = Tongue(1, 0);
        cutout.AddLine(outer, 2.2f, rim);
        cutout.AddSpot(outer, Palette.FireRed);
        cutout.AddSpot(Tongue(0.78f, height * 0.03f), Palette.FireOrange);
        cutout.AddSpot(Tongue(0.52f, height * 0.05f), Palette.FireYellow);
        cutout.AddSpot(Tongue(0.27f, height * 0.07f), Palette.FireWhite);

        Shape Tongue(float size, float lift)
        {
            float half = width * size / 2, tall = height * (size * 0.92f + 0.08f) - lift;
            float left = 0.62f + 0.1f * Sway(1, 0.35f), right = 0.54f + 0.12f * Sway(1, 0.7f);
            SKPoint tip = new(x + Sway(1, 0) * width * 0.1f * size, y - lift - tall * (1 + 0.05f * Sway(2, 0.1f)));
            return Blob(
            [
                At(-0.55f, 0), At(-1, 0.16f), At(-0.98f, 0.36f),
                At(-0.86f, left * 0.86f), At(-0.84f, left), At(-0.8f, left * 0.98f), At(-0.46f, 0.52f),
                new(tip.X - half * 0.22f, tip.Y + tall * 0.2f), tip, new(tip.X + half * 0.1f, tip.Y + tall * 0.03f),
                At(0.34f, 0.6f), At(0.5f, 0.44f), At(0.78f, right * 0.98f), At(0.84f, right), At(0.88f, right * 0.86f),
                At(1.02f, 0.3f), At(0.92f, 0.12f), At(0.5f, 0),
            ]);

            SKPoint At(float across, float up) => new(x + across * half, y - lift - up * tall);
        }

        float Sway(int times, float later) => MathF.Sin(MathF.Tau * (phase * times + later));
    }
}
