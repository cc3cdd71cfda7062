/*
 * Draws the three bolts pointing up, towards negative y, so that BallistaHead can lay the tail on
 * the string wherever it is drawn to. Each bolt starts with its shaft, and the feathers and head
 * go over it.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>What the ballista shoots, from its tail on the string at (0, 0) up to its tip.</summary>
static class BallistaBolts
{
    public static void AddPlain(Cutout cutout)
    {
        // The shaft is a little longer than the notch of the head, at -87, so no gap shows between
        // them.
        AddShaft(cutout, 87.5f, 4.6f);
        cutout.Add(Poly(0, -99.5f, 6.4f, -83.5f, 0, -87, -6.4f, -83.5f), Palette.Steel, 1.4f, 2, 1.3f);
        AddFeathers(cutout, Palette.Red);
    }

    /// <summary>A beam with an iron ram.</summary>
    public static void AddHeavy(Cutout cutout)
    {
        AddShaft(cutout, 84, 10);
        AddFeathers(cutout, Palette.Red);
        cutout.Add(Poly(-12, -80, -12, -96, -6, -108, 6, -108, 12, -96, 12, -80), Palette.Iron, 2, 5);
        cutout.Add(RoundBox(-9, -80, 18, 6, 2), Palette.Gold, 1, 1.6f, 1.3f);
    }

    public static void AddLong(Cutout cutout)
    {
        AddShaft(cutout, 116, 5.4f);
        AddFeathers(cutout, Palette.Purple);
        // A second set of feathers, 13 units nearer the tip.
        cutout.At(0, -13, () => AddFeathers(cutout, Palette.Purple));
        cutout.Add(Poly(0, -137, 7, -112, 11, -104, 0, -110, -11, -104, -7, -112), Palette.Steel, 1.6f, 2.6f, 1.3f);
    }

    static void AddShaft(Cutout cutout, float length, float width) => cutout.Add(Rod(0, 0, 0, -length, width), Palette.Wood, 1, 1.4f, 1.2f);

    static void AddFeathers(Cutout cutout, Tone color)
    {
        // The vane is drawn for the right side; a scale of -1 mirrors it to the left.
        foreach (int side in new[] { -1, 1 })
            cutout.Add(Poly(2, -12, 7.5f, -5, 7.5f, 3, 2, -2).Scale(side, 1), color, 0.8f, 1.2f, 1.2f);
    }
}
