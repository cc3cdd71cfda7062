/*
 * Adds the bowman from back to front: far arm and bow, body, string, head, arrow, and last the
 * near arm with its hand. The order of the calls decides what covers what.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>The upper half of a Roman bowman who aims to the right; (0, 0) is his belt.</summary>
public static class Archer
{
    public static void AddTo(Cutout cutout)
    {
        const float head = 13.5f;
        Shape arrow = Line(6, -15, 36, -17);
        cutout.Add(Curve(6, -12, 16, -15, 25, -16).Tube(6.4f, 5.6f), Palette.Skin, 1, 2, 1.2f);
        cutout.Add(Curve(19, -37, 28, -29, 31, -16, 27, -4, 18, 4).Tube(4.2f, 4.2f), Palette.Wood, 1, 1.2f, 1.2f);
        cutout.Add(Blob(-12, 8, -13, -11, -7, -17, 6, -17, 12, -11, 11, 8), Palette.Red, 1.8f, 4);
        // The string bends at (6, -15), where the arrow starts and the near hand lies; these three
        // must move together.
        cutout.AddLine(Line(19.5f, -36, 6, -15, 18.5f, 3), 1.5f, Palette.Ivory.Light);
        cutout.At(0, -28.5f, () =>
        {
            cutout.Add(Oval(0, 0, head, head * 0.96f), Palette.Skin, 0, 3);
            Features.Eyes(cutout, head);
            Features.Nose(cutout, head, Palette.Skin, 0.95f);
            Features.CrestedHelmet(cutout, head, Palette.Gold, Palette.Red);
        });
        // Lines get no contour from the cutout, so a wide ink line goes first and leaves 1.1 units
        // on each side of the wood.
        cutout.AddLine(arrow, 4.4f);
        cutout.AddLine(arrow, 2.2f, Palette.Wood.Light);
        cutout.Add(Poly(43, -17.5f, 35, -21.5f, 36, -17, 35, -13), Palette.Steel, 1, 1.4f, 1.1f);
        cutout.Add(Rod(-8, -11, -13, -3, 7.4f, 6.6f), Palette.Red, 1.2f, 2, 1.2f);
        cutout.Add(Rod(-13, -3, 4, -13, 6.6f, 5.8f), Palette.Red, 1.2f, 2, 1.2f);
        cutout.Add(Oval(5.5f, -14, 3.8f, 3.8f), Palette.Skin, 1, 1.4f, 1.2f);
    }
}
