/*
 * Draws the sign of a business, chosen by name, at any place and size. Paint lets one method add
 * its pieces to a fresh Cutout and then puts that on the canvas, moved and scaled. In these
 * methods y grows downwards, and the order of the pieces matters, as later ones cover the ends of
 * earlier ones.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The signs of the four businesses, each drawn in a square of 100 units round (0, 0). Their colours are loud, because the game darkens
/// them with those of the boxes.
/// </summary>
static class Emblem
{
    /// <summary>
    /// BusinessPictures makes a block and an avatar for each name, and Plates builds the pictures'
    /// names from it. Each needs its case in Paint, since a name without one draws nothing.
    /// </summary>
    public static readonly string[] Names = ["pottery", "olive", "harbor", "temple"];

    public static void Paint(SKCanvas canvas, string name, float x, float y, float size)
    {
        // The lines are equally thick on the screen, whatever the size.
        float line = 130 / size;
        // The canvas is scaled by size / 100, so a line comes out 1.3 wide: 2.6 * 0.5 at size 50,
        // 1.625 * 0.8 at size 80. The size must not be zero.
        Cutout emblem = new(line, line);
        switch (name)
        {
            case "pottery": Amphora(emblem); break;
            case "olive": Branch(emblem); break;
            case "harbor": Ship(emblem); break;
            case "temple": Temple(emblem); break;
        }
        canvas.At(x, y, emblem.Paint, scale: size / 100);
    }

    static void Amphora(Cutout cutout)
    {
        Tone clay = Palette.Terracotta;
        foreach (int side in new[] { -1, 1 }) cutout.Add(Curve(side * 9, -34, side * 30, -33, side * 22, -8).Tube(7, 7), clay, 1, 2);

        Shape belly = Blob(-8, 44, -25, 16, -25, -6, -11, -20, -9, -32, 9, -32, 11, -20, 25, -6, 25, 16, 8, 44);
        cutout.Add(belly, clay, 3, 10, inside: inside =>
        {
            inside.Fill(Box(-40, -8, 80, 26), Palette.Ivory.Base);
            inside.Fill(Box(-40, -6, 80, 4), Palette.Soot.Dark);
            inside.Fill(Box(-40, 12, 80, 4), Palette.Soot.Dark);
            // Five triangles, 12 wide and 12 apart, so that their feet meet in an unbroken zigzag
            // on the lower band.
            for (int x = -24; x <= 24; x += 12) inside.Fill(Poly(x - 6, 12, x, 1, x + 6, 12), Palette.Soot.Dark);
        });
        cutout.Add(RoundBox(-16, -44, 32, 11, 4), clay, 2, 3);
        cutout.Add(RoundBox(-12, 39, 24, 8, 3), clay, 0, 3);
    }

    static void Branch(Cutout cutout)
    {
        cutout.Add(Curve(-32, 44, -12, 18, 6, -12, 14, -44).Tube(6, 5), Palette.Wood, 0, 2);

        Shape leaf = Blob(0, 0, 13, -9, 33, 0, 13, 9);
        ReadOnlySpan<(float X, float Y, float Turn)> leaves =
            [(-18, 28, 176), (-12, 16, 18), (-7, 8, -168), (2, -6, -2), (6, -14, -150), (12, -26, -32)];
        // Turned while its stalk lies on (0, 0) and only then moved, so that the stalk lands on
        // the stem. The large turns point left, the small ones right.
        foreach ((float x, float y, float turn) in leaves) cutout.Add(leaf.Turn(turn).Move(x, y), Palette.Green, 2, 5);

        foreach (int x in new[] { 1, 22 }) cutout.Add(Oval(x, 34, 10, 12), Palette.Purple, 3, 6);
    }

    static void Ship(Cutout cutout)
    {
        cutout.Add(Rod(0, -48, 0, 16, 6), Palette.Wood, 0, 2);

        Shape sail = Blob(-28, -40, 28, -40, 36, -20, 30, 3, -26, 3, -20, -18);
        Shape stripe = Poly(0, -50, 9, -50, 12, -18, 7, 10, -2, 10, 3, -18);
        cutout.Add(sail, Palette.Ivory, 3, 9, inside: inside =>
        {
            foreach (int x in new[] { -14, 8 }) inside.Fill(stripe.Move(x, 0), Palette.Red.Base);
        });

        // Added last, to cover the mast's foot at y = 16.
        Shape hull = Blob(-46, 8, -26, 14, 24, 14, 42, 0, 49, 4, 38, 32, 20, 36, -26, 36, -42, 26);
        cutout.Add(hull, Palette.Wood, 3, 9, inside: inside =>
        {
            foreach (int x in new[] { -22, -3, 16 }) inside.Fill(Oval(x, 24, 4.5f, 4.5f), Palette.Gold.Light);
        });
    }

    static void Temple(Cutout cutout)
    {
        cutout.Add(Box(-36, -8, 72, 42), Palette.DarkStone.Dark);
        foreach (int x in new[] { -33, -11, 11, 33 }) cutout.Add(Box(x - 6, -8, 12, 42), Palette.Ivory, 0, 5);
        cutout.Add(Poly(-48, -16, 0, -46, 48, -16), Palette.Terracotta, 4, 0);
        cutout.AddSpot(Oval(0, -26, 5, 5), Palette.Gold.Light);
        // Covers the gable's foot at -16 and the tops of the columns at -8; the last box does the
        // same for their feet at 34.
        cutout.Add(Box(-43, -16, 86, 10), Palette.Ivory, 0, 4);
        cutout.Add(Box(-47, 32, 94, 12), Palette.Ivory, 0, 5);
    }
}
