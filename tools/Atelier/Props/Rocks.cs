/*
 * Builds a group of boulders and its shadow from one set of numbers, multiplied by the width in
 * cells.
 */
namespace Atelier;

/// <summary>Three boulders leaning on each other; the large group has company.</summary>
static class Rocks
{
    public static void Add(Cutout cutout, int cells)
    {
        Rock.AddTo(cutout, 12 * cells, -32 * cells, 52 * cells, 50 * cells, 6);
        Rock.AddTo(cutout, -16 * cells, -17 * cells, 54 * cells, 40 * cells, 3);
        Rock.AddTo(cutout, 27 * cells, -11 * cells, 34 * cells, 24 * cells, 8);
        // What follows is placed in fixed units for the group two cells wide and does not scale.
        if (cells == 1) return;
        Foliage.AddTo(cutout, -66, -19, 15, 12, Palette.Leaf, 4, 7);
        Rock.AddTo(cutout, 2, -14, 30, 20, 9);
    }

    public static void PaintShadow(SKCanvas canvas, int cells) => canvas.Shadow(4, -30 * cells, 46 * cells, 27 * cells);
}
