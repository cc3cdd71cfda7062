/*
 * Builds agave, fern, reeds and grass from one tapering shape, Blade. Plants that fan out from a
 * single point go through BladeAt, which turns an angle and a length into a tip; the others give
 * foot and tip themselves. The order in each list is the order of painting, so later blades lie in
 * front.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Plants that are all blades.</summary>
static class Herbs
{
    static readonly Tone agave = new(0xCFE0A0, 0x9DB97C, 0x688A5C), grass = new(0xA9CE66, 0x7FAE4C, 0x527F3B);

    /// <param name="lean">Degrees that the whole plant leans over.</param>
    public static void Agave(Cutout cutout, float lean)
    {
        // The upright blade takes the full lean and those at 74 degrees none: with lean 10, 0
        // becomes 10, 40 about 44.6, and 74 stays. The divisor must remain the largest angle, or
        // blades beyond it would lean the other way.
        foreach ((int angle, int length) in new[] { (-40, 44), (40, 44), (0, 48), (-74, 38), (74, 38), (-22, 31), (24, 31) })
            BladeAt(cutout, angle + lean * (1 - MathF.Abs(angle) / 74f), length, 17, agave);
    }

    public static void Fern(Cutout cutout)
    {
        foreach ((int angle, int length) in new[] { (-64, 36), (64, 36), (-30, 38), (32, 37), (0, 27) })
            BladeAt(cutout, angle, length, 20, Palette.Leaf);
    }

    public static void Reeds(Cutout cutout)
    {
        // Here lean is a distance, not degrees: how far the head stands to the side of the foot.
        // The head is added after the stem and covers its end.
        foreach ((int x, int height, int lean) in new[] { (-9, 50, -7), (1, 63, 0), (10, 48, 7) })
        {
            cutout.Add(Curve(x, 0, x + lean * 0.3f, -height * 0.5f, x + lean, -height).Tube(4, 3.4f), Palette.Leaf, 0.8f, 1, 1);
            cutout.Add(Oval(x + lean, -height, 5, 9), Palette.Leather, 1.2f, 2, 1.1f);
        }
        Blade(cutout, -8, 0, -25, -34, 13, Palette.Leaf);
        Blade(cutout, 8, 0, 25, -32, 13, Palette.Leaf);
        Blade(cutout, 0, 2, 3, -34, 13, Palette.Leaf);
    }

    public static void Grass(Cutout cutout)
    {
        (int X, int Tip, int Height)[] blades = [(-13, -24, 20), (-5, -9, 27), (3, 6, 31), (10, 20, 24), (16, 28, 15), (-17, -31, 12)];
        // Tips are absolute, not measured from the foot: the first blade runs from (-13, 2) to
        // (-24, -20).
        foreach ((int x, int tip, int height) in blades) Blade(cutout, x, 2, tip, -height, 7.5f, grass);
    }

    /// <summary>Out of the plant's middle.</summary>
    /// <param name="angle">Degrees from upright, to the right.</param>
    static void BladeAt(Cutout cutout, float angle, float length, float width, Tone tone)
    {
        // Zero degrees on the oval points right, hence the 90: angle 0 with length 48 ends at (0,
        // -48). The foot shifts by a tenth of the angle, which spreads the blades at the ground.
        SKPoint tip = OnOval(0, 0, length, length, angle - 90);
        Blade(cutout, angle * 0.1f, 1, tip.X, tip.Y, width, tone);
    }

    static void Blade(Cutout cutout, float x, float y, float tipX, float tipY, float width, Tone tone)
    {
        // Halfway up, the blade has gone only 30 % of the way sideways, where a straight one would
        // have gone 50 %, so it rises first and then bends outwards. The rise is negative for a
        // tip above the foot.
        float half = width / 2, lean = (tipX - x) * 0.3f, rise = tipY - y;
        Shape blade = Blob(x - half, y, x - half + lean, y + rise * 0.5f, tipX, tipY,
            tipX + 0.2f, tipY + 0.2f, x + half + lean, y + rise * 0.45f, x + half, y);
        cutout.Add(blade, tone, 1, width * 0.4f, 1.1f);
    }
}
