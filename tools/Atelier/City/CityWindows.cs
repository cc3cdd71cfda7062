/*
 * Paints the city game's buttons, its harvest and result windows, and the coin and lock icons,
 * each as a plate measured in pixels. Windows are built from the back forward: clay frame with its
 * key pattern, parchment field, then ornaments, so the order of the calls decides what covers
 * what. Positions are plain numbers that depend on each other, so a new size means moving the
 * parts with it.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Buttons, and the two windows that one of them closes: it stands on the lower edge of their frame.</summary>
static class CityWindows
{
    public static IEnumerable<Picture> All =>
    [
        Button("A11_button_primary", new(0xFFEFB0, 0xF9CF57, 0xD59A2B)),
        Button("A13_button_warning", new(0xD6EFC0, 0xA5D183, 0x6FA257)),
        Button("A14_button_danger", new(0xFFCBB4, 0xF39A7F, 0xC96552)),
        Harvest, Result, Coin, Lock,
    ];

    /// <summary>
    /// The face ends at y 84 and its edge, 7 thick, at 91, which leaves 5 of the 96 pixels for the
    /// contour.
    /// </summary>
    static Picture Button(string name, Tone tone) => CityPictures.Plate(name, 300, 96, plate =>
        Ware.Slab(plate, RoundBox(5, 4, 290, 80, 14), tone, 7, 6, 3.6f));

    static Picture Harvest => CityPictures.Plate("A15_harvest_frame", 600, 516, window =>
    {
        // A cell of the key is 8 steps wide, as in Ware.Band: 29 cells of 8 * 2.25 make 522, from
        // x 40 to 562. It starts 9 below the parchment's foot at 466, as it does in the result
        // window.
        Ware.Slab(window, RoundBox(8, 8, 584, 492, 20), Ware.Clay, 8, 6, 4, canvas =>
            Meander.Paint(canvas, 40, 475, 2.25f, 29, Ware.Parchment.Base));
        Ware.Slab(window, RoundBox(22, 22, 556, 444, 13), Ware.Parchment.Base, 0, 0, 0, canvas =>
        {
            canvas.Fill(Box(0, 0, 600, 102), Palette.Rgb(0xFBDF9A));
            canvas.Fill(Box(0, 100, 600, 4), Palette.Rgb(0xD9B05A));
            canvas.Fill(Box(48, 330, 504, 3), Ware.Parchment.Dark);
        });
        window.OnBothSides(600, () => window.At(46, 80, () => Ornament.Twig(window, 66, 4, 24, Palette.Green), -28));
        window.AddDetail(canvas => canvas.At(480, 224, CityBuildings.Farm, scale: 1.28f));
        // The last coin sits above and between the other two and overlaps both, so it has to stay
        // last.
        foreach ((float x, float y) in new[] { (430f, 286f), (462, 292), (447, 268) }) Ware.Coin(window, x, y, 17);
    }, 3);

    /// <summary>The title stands in gold on a ribbon.</summary>
    static Picture Result => CityPictures.Plate("A16_segment_result_frame", 600, 414, window =>
    {
        Ware.Slab(window, RoundBox(8, 26, 584, 372, 20), Ware.Clay, 8, 6, 4, canvas =>
            Meander.Paint(canvas, 40, 373, 2.25f, 29, Ware.Parchment.Base));
        Ware.Slab(window, RoundBox(22, 60, 556, 304, 13), Ware.Parchment.Base, 0, 0, 0);
        // The tails reach in to x 70 and the ribbon starts at 54, so the ribbon must come after
        // them to hide their inner ends.
        window.OnBothSides(600, () => Ware.Slab(window, Poly(5, 36, 70, 36, 70, 106, 5, 106, 24, 71), Ware.Wine, 0, 5, 0));
        Ware.Slab(window, RoundBox(54, 14, 492, 86, 10), new Tone(0xC5524A, 0x8F2A2D, 0x5F1B24), 7, 6);
    }, 3);

    static Picture Coin => CityPictures.Plate("A18_icon_coin", 34, 34, icon => Ware.Coin(icon, 17, 17, 13.5f), 2, 1.4f);

    static Picture Lock => CityPictures.Plate("A19_icon_lock", 40, 40, AddLock, 2, 1.4f);

    public static void AddLock(Cutout icon)
    {
        // The shackle comes first: its ends at y 20 vanish behind the body, which begins at 17.
        icon.Add(Curve(12, 20, 12, 11, 20, 6, 28, 11, 28, 20).Tube(6, 6), Palette.Steel.Base);
        icon.Add(RoundBox(6, 17, 28, 19, 4), Palette.Gold, 2.4f, 4);
        icon.AddSpot(Oval(20, 25, 3.4f, 3.4f), Palette.Ink);
        icon.AddSpot(Box(18.4f, 25, 3.2f, 7), Palette.Ink);
    }
}
