/*
 * Paints a house of two floors, plain or as a market. Both variants hand AddHouse a painter for
 * the ground floor's front, which it calls after painting the wall, so that shops and door lie on
 * the plaster. Awning, coin and crates are added afterwards, as they stand before the finished
 * walls.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Two floors, with shops below.</summary>
static class Insula
{
    public static void Paint(SKCanvas ground, Cutout cutout, Site site)
    {
        AddHouse(ground, site, Palette.Yellow, Palette.Blue, front =>
        {
            Facade.Shop(front, 10, 40, Palette.Orange, Palette.Green, Palette.Red, Palette.Orange);
            Facade.Door(front, 66, 18, 33, Palette.Wood);
        });
        // The 50 units of cloth run from -42 to 8 and overhang the shop, which lies between -35
        // and 5.
        House.AddAwning(site, -42, 31, -52, 4, Palette.Red);
    }

    /// <summary>With the market perk: shops along the whole front, a stall, and a great gold coin.</summary>
    public static void PaintMarket(SKCanvas ground, Cutout cutout, Site site)
    {
        AddHouse(ground, site, Palette.Green, Palette.Green, front =>
            Facade.Shop(front, 5, 88, Palette.Orange, Palette.Green, Palette.Red, Palette.Purple, Palette.Yellow,
                Palette.Orange, Palette.Red, Palette.Green));
        // Eight stripes make 100 units, enough for the whole front of 98.
        House.AddAwning(site, -45, 31, -52, 8, Palette.Green);
        // About the middle of the upper floor, which spans 60 to 96, and 2 units before its wall
        // at -34.
        AddCoin(cutout, site.At(4, 79, -36));
        AddCrate(cutout, site, -40, Palette.Orange);
        AddCrate(cutout, site, -10, Palette.Red);
        AddCrate(cutout, site, 20, Palette.Yellow);
    }

    static void AddHouse(SKCanvas ground, Site site, Tone band, Tone shutters, Action<SKCanvas> paintShops)
    {
        House.AddPlinth(ground, site, 4, 4, 108, 96);
        site.Box(4, 5, 8, 98, 50, 84, Palette.Plaster, front =>
        {
            Facade.Wall(front, 98, 50, band);
            paintShops(front);
        }, side: side =>
        {
            Facade.DarkWall(side, 84, 50, band);
            Facade.Window(side, 34, 20, 15, 15, Palette.DarkWood);
        });
        // A ledge between the floors, 4 units wider than the walls on each side. Heights add up
        // from the plinth: 5, 55, 60, and the roof at 96.
        site.Box(4, 55, 8, 106, 5, 92, Palette.Wood, front => Surface.Planks(front, 106, 5, Palette.Wood, 12));
        site.Box(4, 60, 8, 98, 36, 84, Palette.Plaster, front =>
        {
            Facade.Plaster(front, 98, 36);
            foreach (int x in new[] { 12, 42, 72 }) Facade.Window(front, x, 12, 14, 16, shutters);
        }, side: side =>
        {
            foreach (int x in new[] { 18, 52 }) Facade.Window(side, x, 12, 13, 16, shutters);
        });
        House.AddHipRoof(site, 4, 96, 8, 98, 36, 84);
    }

    static void AddCoin(Cutout cutout, SKPoint middle) => cutout.At(middle.X, middle.Y, () =>
    {
        cutout.Add(Oval(0, 0, 19, 20), Palette.Gold, 2.4f, 4);
        cutout.AddSpot(Oval(0, 0, 13, 14), Palette.Gold.Dark);
        // Smaller and one unit lower than the dark oval, so a dark edge of 2 units shows at the
        // top and none at the bottom, as in a sunken face.
        cutout.AddSpot(Oval(0, 1, 12.4f, 13), Palette.Gold.Base);
        cutout.AddSpot(Ornament.Eagle(10), Palette.Gold.Light);
    });

    static void AddCrate(Cutout cutout, Site site, float x, Tone fruit)
    {
        site.Box(x, 0, -66, 22, 10, 15, Palette.Wood, front => Surface.Planks(front, 22, 10, Palette.Wood, 5, upright: false));
        foreach (int i in new[] { -6, 0, 6 })
        {
            // Each fruit is placed through the site, so the row follows the crate as it is seen.
            // They sit 6 apart and are 10 wide, so they overlap, with their middles just above the
            // rim.
            SKPoint place = site.At(x + i, 11, -66);
            cutout.Add(Oval(place.X, place.Y, 5, 4.8f), fruit, 1.2f, 2, 1.2f);
        }
    }
}
