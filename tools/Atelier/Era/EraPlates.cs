/*
 * Lays out the brass-framed plates, the coin and the reward picture in pixels from the upper left.
 * Plate turns a method that fills a cutout into a named picture of a fixed size, and each property
 * builds a new one whenever it is read. The plates are built in layers: a brass slab, a smaller
 * slab on it that leaves a brass edge, then wells and ornaments. What is added later covers what
 * came before, so the order of the calls is part of the drawing.
 */
using static Atelier.Shape;
using static Atelier.EraPictures;

namespace Atelier;

/// <summary>Frames of brass round marble and sea blue.</summary>
static class EraPlates
{
    static Picture Plate(string name, int width, int height, Action<Cutout> add, float outer = 2.6f, float inner = 2) =>
        Painted(name, width, height, Ware.Plate(add, outer, inner));

    /// <summary>
    /// The first two depths grow with the radius, so rivets from 4.4 to 13 look alike; at 6 they
    /// are 1.5 and 2.4.
    /// </summary>
    static void AddRivet(Cutout plate, float x, float y, float radius = 6) =>
        plate.Add(Oval(x, y, radius, radius), Brass, radius * 0.25f, radius * 0.4f, 1.8f);

    /// <summary>One sheet with two parts: the purse bar above, the rail with the name of the era below. The game cuts them out.</summary>
    public static Picture Purse => Plate("UI/ui_hud_frame", 1063, 407, sheet =>
    {
        Ware.Slab(sheet, RoundBox(104, 24, 946, 178, 26), Brass, 9, 6, 4);
        Ware.Slab(sheet, RoundBox(114, 34, 926, 158, 18), Sea, 0, 5, 4);
        Ware.Well(sheet, RoundBox(244, 44, 540, 138, 14), Cream.Base, 5);
        Ware.Well(sheet, RoundBox(804, 44, 228, 138, 14), Cream.Base, 5);
        // Comes after the bar, whose left end it covers. The disc ends at x = 243, just before the
        // first well at 244, and at y = 218, above the hooks of the rail that begin at 244, so the
        // two parts can be cut apart.
        AddMenu(sheet, 136, 111);
        AddRail(sheet, 536, 246);
    });

    static void AddMenu(Cutout sheet, float x, float y)
    {
        sheet.Add(Oval(x, y, 107, 107), Brass, 6, 12);
        sheet.Add(Oval(x, y - 1, 90, 90), Sea, 5, 10);
        for (int i = 0; i < 12; i++)
        {
            // A radius of 99 is about the middle of the brass ring between 90 and 107. The 15
            // degrees keep the top, the bottom and both sides free of rivets.
            SKPoint rivet = OnOval(x, y, 99, 99, i * 30 + 15);
            AddRivet(sheet, rivet.X, rivet.Y, 4.4f);
        }
        foreach (int line in new[] { -40, -10, 20 }) Ware.Slab(sheet, RoundBox(x - 44, y + line, 88, 17, 8), Cream, 5, 4, 0);
    }

    /// <summary>A plaque between twigs of laurel; two hooks hold it under the bar.</summary>
    static void AddRail(Cutout sheet, float middle, float y)
    {
        foreach (int side in new[] { -1, 1 })
        {
            // Two twigs on each side, 6 degrees apart: -3 and 3 on the right, 183 and 177 on the
            // left, which is the mirror image. The rivet comes after them and hides where they
            // start.
            for (int twig = 0; twig < 2; twig++)
                sheet.At(middle + side * 262, y + 62 + twig * 3, () => Ornament.Twig(sheet, 104, 6, 25, Palette.Green),
                    side > 0 ? twig * 6 - 3 : 183 - twig * 6);
            AddRivet(sheet, middle + side * 262, y + 64, 13);
            sheet.Add(RoundBox(middle + side * 188 - 6, y - 2, 12, 40, 3), Brass, 2, 2);
        }
        // Added after hooks and rivets, and so covers the lowest 8 units of the hooks, which then
        // seem to hold it from behind.
        Ware.Slab(sheet, RoundBox(middle - 256, y + 30, 512, 66, 14), Brass, 7, 5, 3);
        Ware.Slab(sheet, RoundBox(middle - 248, y + 37, 496, 52, 9), Cream, 0, 4, 0);
        Ware.Well(sheet, RoundBox(middle + 8, y + 52, 152, 24, 8), Palette.Rgb(0xE4DAC4), 3);
    }

    /// <summary>Heading and quantities on marble, the list on sea blue.</summary>
    public static Picture Drawer => Plate("UI/ui_drawer_frame", 1072, 598, drawer =>
    {
        Ware.Slab(drawer, RoundBox(5, 12, 1062, 574, 24), Brass, 6, 6, 4);
        Ware.Slab(drawer, RoundBox(15, 22, 1042, 106, 15), Marble, 0, 4, 0, canvas =>
            canvas.Fill(Box(0, 118, 1072, 4), Palette.Rgb(0xE0D0AC)));
        Ware.Well(drawer, RoundBox(15, 134, 1042, 441, 13), Palette.Rgb(0x143F59), 6);
        Ware.Slab(drawer, RoundBox(466, 4, 140, 21, 10), Brass, 4, 4, 3);
        foreach (int x in new[] { 500, 536, 572 }) drawer.AddSpot(Oval(x, 13, 5, 4), Brass.Dark);
        drawer.AddSpot(RoundBox(544, 33, 494, 78, 13), Palette.Rgb(0xE4DAC4));
        // The marble ends at 128 and the well begins at 134, so 131 is the middle of the brass
        // strip between them.
        foreach (int x in new[] { 25, 1047 }) AddRivet(drawer, x, 131, 8);
    });

    public static Picture Button => Plate("UI/ui_action_plate", 483, 205, plate =>
    {
        Ware.Slab(plate, RoundBox(8, 10, 467, 176, 28), Brass, 11, 8, 5);
        Ware.Slab(plate, RoundBox(20, 22, 443, 150, 19), Cream, 0, 8, 0, canvas =>
            canvas.Pen(RoundBox(29, 31, 425, 130, 13), Palette.Rgb(0xD9C08A), 3));
        // Given for the left side only; the width makes the mirror image, so the rivet at 34 has
        // its partner at 449.
        plate.OnBothSides(483, () =>
        {
            AddRivet(plate, 34, 36, 6.5f);
            plate.At(108, 134, () => Ornament.Twig(plate, 84, 5, 27, Palette.Green), 222);
        });
    }, 3);

    /// <summary>Round questions and announcements of any size.</summary>
    public static Picture Frame => Plate("UI/ui_frame", 480, 360, frame =>
    {
        Ware.Slab(frame, RoundBox(6, 6, 468, 340, 30), Brass, 9, 7, 5);
        Ware.Slab(frame, RoundBox(20, 20, 440, 312, 20), Cream, 0, 6, 0, canvas =>
            canvas.Pen(RoundBox(31, 31, 418, 290, 13), Palette.Rgb(0xD9C08A), 3));
        frame.OnBothSides(480, () =>
        {
            // Rivets must stay inside the Border below, at least 60 units on each side. These
            // reach 49 units in from the side and the top, the lower ones 58 from the bottom.
            AddRivet(frame, 42, 42, 7);
            AddRivet(frame, 42, 309, 7);
        });
    }, 3) with
    {
        Border = new Border(60, 60, 60, 66),
    };

    public static Picture Coin => Plate("FX/coin", 52, 52, coin => Ware.Coin(coin, 26, 26, 22));

    public static Picture Reward => Plate("FX/coin_reward_flourish", 192, 192, reward =>
    {
        // Each ray is drawn pointing right from (0, 0), turned, and only then moved to the middle
        // of the picture; the other way round it would swing out of place. The long ones end at
        // 92, just inside the 96 that there are.
        for (int ray = 0; ray < 10; ray++)
            reward.AddSpot(Poly(40, -4, ray % 2 == 0 ? 92 : 76, -9, ray % 2 == 0 ? 92 : 76, 9, 40, 4).Turn(ray * 36 + 8).Move(96, 96),
                Palette.Rgb(0xFFE9A0).WithAlpha(215));
        reward.At(84, 158, () => Ornament.Twig(reward, 62, 4, 23, Palette.Green), 208);
        reward.At(108, 158, () => Ornament.Twig(reward, 62, 4, 23, Palette.Green), -28);
        // The order is the pile: later coins lie on earlier ones. The dark disc 5 units lower
        // gives each its thickness.
        foreach ((float x, float y, float radius) in new[] { (60f, 84f, 25f), (133, 86, 25), (97, 62, 27), (74, 124, 27), (119, 126, 28) })
        {
            reward.Add(Oval(x, y + 5, radius, radius), Palette.Gold.Dark);
            Ware.Coin(reward, x, y, radius);
        }
        foreach ((float x, float y, float radius) in new[] { (28f, 40f, 15f), (164, 46, 12), (150, 20, 8) })
            reward.AddSpot(Star(x, y, radius, radius * 0.26f, 4), Palette.Rgb(0xFFF9E2));
    }, 2.6f, 1.8f);
}
