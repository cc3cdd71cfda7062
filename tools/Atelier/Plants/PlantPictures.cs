/*
 * Lists the vegetation pictures, each as a name, a size, a shadow and a delegate that draws it.
 * Plant turns such an entry into a Picture: its callback paints the shadow, lets the delegate fill
 * a fresh Cutout, then paints that over the shadow. Heights above the ground are negative y, so a
 * delegate must stay within the size given beside it.
 */
namespace Atelier;

/// <summary>Everything that grows on the boards. (0, 0) is where a plant comes out of the ground.</summary>
static class PlantPictures
{
    /// <summary>
    /// Each read calls Plant again for the whole list. The seed alone sets shrub_03 apart from
    /// shrub_hand_clump.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        Plant("tree_01", 108, 137, 36, cutout => Trees.Elm(cutout, Palette.Leaf)),
        Plant("tree_02", 88, 124, 30, Trees.Linden),
        Plant("tree_03", 56, 159, 24, cutout => Cypress.AddTo(cutout, 0, 2, 42, 156, 3)),
        Plant("tree_04", 106, 117, 34, Trees.Olive),
        Plant("tree_05", 62, 148, 26, Trees.Poplar),
        Plant("tree_06", 82, 106, 31, Trees.Orange),
        Plant("tree_07", 88, 152, 28, Conifers.Fir),
        Plant("tree_08", 102, 128, 34, Trees.AutumnElm),
        Plant("tree_09", 120, 142, 36, Conifers.StonePine),
        Plant("tree_10", 68, 138, 28, Conifers.TwoCypresses),
        Plant("tree_hand_oak", 132, 145, 42, Trees.Oak),

        Plant("shrub_01", 76, 52, 31, cutout => Foliage.AddTo(cutout, 0, -22, 32, 25, Palette.Leaf, 4, 10)),
        Plant("shrub_02", 76, 49, 30, Shrubs.Oleander),
        Plant("shrub_03", 82, 49, 33, cutout => Shrubs.Clump(cutout, 3)),
        Plant("shrub_04", 60, 51, 25, Shrubs.Lavender),
        Plant("shrub_05", 88, 56, 26, cutout => Herbs.Agave(cutout, 0)),
        Plant("shrub_06", 64, 76, 20, Herbs.Reeds),
        Plant("shrub_07", 80, 39, 26, Herbs.Fern),
        Plant("shrub_08", 66, 44, 28, Shrubs.Broom),
        Plant("shrub_09", 68, 31, 30, Shrubs.BesideRock),
        Plant("shrub_10", 60, 42, 25, cutout => Foliage.AddTo(cutout, 0, -17, 24, 19, Palette.YellowLeaf, 5, 8)),
        Plant("shrub_hand_round", 74, 52, 31, cutout => Foliage.AddTo(cutout, 0, -22, 32, 25, Palette.Leaf, 7, 9)),
        Plant("shrub_hand_clump", 82, 49, 33, cutout => Shrubs.Clump(cutout, 12)),
        Plant("shrub_hand_spiky", 88, 55, 26, cutout => Herbs.Agave(cutout, 8)),
        Plant("shrub_hand_grass", 72, 36, 0, Herbs.Grass, outer: 1.9f, inner: 1),
        Plant("shrub_hand_barley", 190, 192, 0, Barley.AddTo, outer: 2.6f),
    ];

    /// <param name="width">Of the picture, in hundredths of a cell; likewise <paramref name="height"/>, above the ground.</param>
    /// <param name="shadow">Half its width.</param>
    static Picture Plant(string name, float width, float height, float shadow, Action<Cutout> add, float outer = 2.9f, float inner = 1.3f)
    {
        // Shadow and trunk reach below the foot.
        SKRect box = new(-width / 2, -height, width / 2, MathF.Max(13, shadow * 0.36f + 1));
        // The box rests on the ground at y 0: tree_01 spans x -54 to 54 and y -137 to 13.96, since
        // 36 * 0.36 + 1 beats the minimum of 13. A shadow of 30 gives 11.8, so 13 holds.
        return Picture.OfThing("VessarkQVArt/Props/Vegetation/" + name, box, canvas =>
        {
            // Grass and barley pass 0 and get no shadow.
            if (shadow > 0) canvas.Shadow(3, 0, shadow, shadow * 0.36f);
            // Made inside the callback, so a repeated drawing does not pile up shapes from the one
            // before.
            Cutout cutout = new(outer, inner);
            add(cutout);
            cutout.Paint(canvas);
        });
    }
}
