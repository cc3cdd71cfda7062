/*
 * Paints the city game's tabs as plates of 270 by 62 pixels, each a clay or glazed slab with an
 * icon. The icon painter gets the same Cutout after the slab, so it draws in the tab's own pixels
 * and on top of it. Icons stay within the left 80 pixels and leave the rest plain.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>They part the build cards. One clay serves the chosen one and the others: its light text alone tells it.</summary>
static class CityTabs
{
    public static IEnumerable<Picture> All =>
    [
        Tab("defense", Ware.Clay, AddShield), Tab("resource", Ware.Clay, AddEars), Tab("civic", Ware.Clay, AddTemple),
        Tab("speed", Ware.Glaze, AddArrows),
    ];

    static Picture Tab(string name, Tone tone, Action<Cutout> icon) => CityPictures.Plate("A09_tab_" + name, 270, 62, tab =>
    {
        // The foot of the slab is at y 72, ten pixels below the picture, so the lower rounding of
        // 11 is cut off almost whole and the sides reach the lower edge. A drop of 0 gives no ink
        // edge.
        Ware.Slab(tab, Poly(4, 72, 4, 5, 266, 5, 266, 72).Rounded(11), tone, 0, 0, 3);
        icon(tab);
    }) with
    { Bleeds = true };

    static void AddShield(Cutout tab)
    {
        tab.Add(Blob(14, 15, 32, 11, 50, 15, 49, 36, 32, 52, 15, 36), Palette.Red, 2, 4, inside: canvas =>
        {
            // The bars cross at (32, 29), where the boss is added afterwards; move all three
            // together.
            canvas.Fill(Box(29, 0, 6, 60), Palette.Gold.Base);
            canvas.Fill(Box(0, 26, 60, 6), Palette.Gold.Base);
        });
        tab.Add(Oval(32, 29, 6.5f, 6.5f), Palette.Gold, 1.4f, 2, 1.8f);
    }

    static void AddEars(Cutout tab)
    {
        // The upright ear comes last, so it lies over the two that lean. All turn about their foot
        // at (34, 50), which the red band then ties.
        foreach (int turn in new[] { -20, 20, 0 })
            tab.At(34, 50, () =>
            {
                tab.Add(Rod(0, 0, 0, -18, 4), Palette.Straw, 0, 1);
                tab.Add(Blob(-7, -18, -6, -32, 0, -41, 6, -32, 7, -18, 0, -13), Palette.Straw, 1.6f, 3, 1.8f, canvas =>
                {
                    canvas.Pen(Line(-6, -20, 0, -16, 6, -20), Palette.Straw.Dark, 1.6f);
                    canvas.Pen(Line(-6, -28, 0, -24, 6, -28), Palette.Straw.Dark, 1.6f);
                });
            }, turn);
        tab.Add(RoundBox(25, 40, 18, 7, 2), Palette.Red, 1, 2);
    }

    static void AddTemple(Cutout tab)
    {
        tab.Add(RoundBox(12, 44, 46, 8, 2), Palette.Ivory, 1, 2);
        foreach (int x in new[] { 16, 30, 44 })
            tab.Add(Box(x, 28, 8, 16), Palette.Ivory.Base, inside: canvas => canvas.Fill(Box(x + 5, 20, 4, 30), Palette.Ivory.Dark));
        // Gable and beam follow the columns and hide their tops at y 28.
        tab.Add(Poly(9, 28, 35, 10, 61, 28), Ware.Azure, 0, 3);
        tab.Add(RoundBox(11, 25, 48, 6, 1), Palette.Ivory, 1, 1);
    }

    /// <summary>The sign of speed, round (54, 33).</summary>
    public static void AddArrows(Cutout tab)
    {
        tab.Add(Oval(54, 33, 24, 24), Palette.Gold, 2.4f, 3.8f);
        tab.Add(Oval(54, 33, 18.7f, 18.7f), Palette.Red.Base);
        // Each arrow is 16 wide but the second starts only 13 further on: its notch at x 62 takes
        // the first one's tip at 56, with 6 between them.
        foreach (int x in new[] { 40, 53 })
            tab.AddSpot(Poly(x, 21, x + 7, 21, x + 16, 33, x + 7, 45, x, 45, x + 9, 33), Palette.Ivory.Light);
    }
}
