/*
 * Builds shrubs out of leaf masses from Foliage, with blossoms from Trees.Berries, rods or a rock
 * where needed. What is added later lies in front, so the order of calls is the depth.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Woody plants without a trunk.</summary>
static class Shrubs
{
    static readonly Tone pink = new(0xFFC4D2, 0xF0708C, 0xA83A58), lilac = new(0xD9BAF5, 0xA57CD6, 0x6C4A98);

    /// <summary>
    /// The seeds 3 apart keep the masses from looking alike: seed 3 gives 3, 6 and 9. The middle
    /// one comes last, in front.
    /// </summary>
    public static void Clump(Cutout cutout, uint seed)
    {
        Foliage.AddTo(cutout, 18, -16, 18, 15, Palette.Leaf, seed, 7);
        Foliage.AddTo(cutout, -18, -15, 18, 15, Palette.Leaf, seed + 3, 7);
        Foliage.AddTo(cutout, 0, -23, 23, 20, Palette.Leaf, seed + 6, 8);
    }

    public static void Oleander(Cutout cutout)
    {
        Foliage.AddTo(cutout, 13, -18, 19, 17, Palette.DarkLeaf, 3, 7);
        Foliage.AddTo(cutout, -9, -22, 24, 21, Palette.DarkLeaf, 7, 8);
        Trees.Berries(cutout, -9, -24, 18, 14, pink, 6, 3.6f, 2);
    }

    public static void Lavender(Cutout cutout)
    {
        // Outer stalks come first and the tallest last. Feet stand closer than tips, -15.2 against
        // -19, so the bunch fans out.
        foreach ((int x, int height) in new[] { (-19, 30), (19, 29), (-10, 39), (10, 38), (0, 44) })
            cutout.Add(Rod(x * 0.8f, -10, x, -height, 9, 7), lilac, 1.6f, 2.6f, 1.2f);
        // Hides the stalks' lower ends at y -10.
        Foliage.AddTo(cutout, 0, -11, 24, 13, Palette.OliveLeaf, 4, 8);
    }

    public static void Broom(Cutout cutout)
    {
        Foliage.AddTo(cutout, 0, -19, 27, 21, Palette.OliveLeaf, 4, 9);
        Trees.Berries(cutout, 0, -21, 20, 14, Palette.Yellow, 7, 3.2f, 1);
    }

    public static void BesideRock(Cutout cutout)
    {
        Rock.AddTo(cutout, 10, 0, 30, 20, 4);
        Foliage.AddTo(cutout, -13, -13, 16, 14, Palette.Leaf, 6, 7);
    }
}
