/*
 * Draws the missiles, each by filling a Cutout of its own and painting it last, when all its parts
 * are known. Coordinates are units round (0, 0) with the tip at positive x. EffectPictures gives
 * arrow, stone and bolt a fixed box each, so a longer or wider shape needs a larger box there.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>What towers shoot, round its middle and pointing to the right.</summary>
static class Shots
{
    public static void Arrow(SKCanvas canvas)
    {
        Cutout cutout = new(1.9f, 1);
        cutout.Add(Rod(-19, 0, 16, 0, 3), Palette.Wood, 0.8f, 0.8f);
        // The notch at the back, x 15.5, lies just before the shaft's end at 16, so no gap shows.
        cutout.Add(Poly(25, 0, 13.5f, -5, 15.5f, 0, 13.5f, 5), Palette.Steel, 1.2f, 1.6f);
        // A side of -1 flips the feather over the shaft; its root at y 1.2 overlaps the wood.
        foreach (int side in new[] { -1, 1 })
            cutout.Add(Poly(-13, 1.2f, -19, 5.6f, -25, 5.6f, -20, 1.2f).Scale(1, side), Palette.Red, 0.8f, 1);
        cutout.Paint(canvas);
    }

    public static void Stone(SKCanvas canvas)
    {
        Cutout cutout = new(2.2f, 1);
        // Reaches from -10 to 10.5 across, in a box of 28.5.
        cutout.Add(Blob(-10, -4, -4, -10, 5, -9, 10.5f, -2, 8, 7, 0, 10, -8, 6), Palette.Stone, 2.2f, 5);
        cutout.AddSpot(Oval(2, 2, 1.6f, 1.3f), Palette.Stone.Dark);
        cutout.AddSpot(Oval(-3.4f, -0.6f, 1.2f, 1), Palette.Stone.Dark);
        cutout.Paint(canvas);
    }

    /// <summary>The ballista's, as thick as a spear.</summary>
    public static void Bolt(SKCanvas canvas)
    {
        Cutout cutout = new(1.9f, 1);
        cutout.Add(Rod(-18, 0, 9, 0, 4.6f), Palette.Wood, 1, 1.4f, 1.2f);
        cutout.Add(Poly(21, 0, 5, 6.4f, 8.5f, 0, 5, -6.4f), Palette.Steel, 1.4f, 2, 1.3f);
        // As on the arrow, one feather is mirrored for the other side.
        foreach (int side in new[] { -1, 1 })
            cutout.Add(Poly(-6, 2, -13, 7.5f, -21, 7.5f, -16, 2).Scale(1, side), Palette.Red, 0.8f, 1.2f, 1.2f);
        cutout.Paint(canvas);
    }

    /// <summary>A splinter of the ice tower's crystal.</summary>
    public static void Icicle(SKCanvas canvas)
    {
        Cutout cutout = new(1.9f, 1);
        Things.Crystal(cutout, -15, 0, 15, 0, 11, Palette.Ice);
        cutout.Paint(canvas);
    }
}
