/*
 * Paints a bakery by stacking plinth, walls and hip roof, then hanging the awning and setting the
 * oven beside them. The walls reach from x = -61 to 33 on a plinth that ends at 65, which leaves
 * room for the oven at 52.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A shop under a hip roof, with a domed oven beside it.</summary>
static class Bakery
{
    static readonly Tone bread = new(0xF8CE82, 0xDD9A48, 0xA5662A), clay = new(0xE9B08A, 0xC97F58, 0x8E5038);

    public static void Paint(SKCanvas ground, Cutout cutout, Site site)
    {
        House.AddPlinth(ground, site, 0, 6, 130, 100);
        site.Box(-14, 5, 10, 94, 54, 82, Palette.Plaster, front =>
        {
            Facade.Wall(front, 94, 54, Palette.Orange);
            Facade.Door(front, 9, 18, 35, Palette.Blue);
            Facade.Shop(front, 38, 48, bread, bread, bread, bread);
        }, side: side => Facade.DarkWall(side, 82, 54, Palette.Orange));
        House.AddHipRoof(site, -14, 59, 10, 94, 42, 82);
        // Four stripes of 12.5 span -25 to 25, over the shop, which runs from -23 to 25.
        House.AddAwning(site, -25, 35, -49, 4, Palette.Orange);
        AddOven(cutout, site.At(52, 5, -12));
    }

    static void AddOven(Cutout cutout, SKPoint foot) => cutout.At(foot.X, foot.Y, () =>
    {
        // The chimney goes in before the dome, which then covers its lower end.
        cutout.Add(Rod(8, -34, 8, -74, 13), clay, 2, 4);
        cutout.Add(RoundBox(-1, -80, 18, 8, 2), Palette.DarkStone, 1.4f, 2.4f);
        Shape dome = Blob(-26, 2, -27, -22, -17, -42, 0, -49, 17, -42, 27, -22, 26, 2, 0, 10);
        cutout.Add(dome, clay, 4, 9, inside: oven =>
        {
            // The mouth reaches below the dome's edge, and the dome's outline cuts it off there.
            oven.Fill(RoundBox(-14, -22, 24, 40, 11), Palette.DarkStone.Base);
            oven.Fill(RoundBox(-10.5f, -18, 17, 36, 8), Palette.FireRed);
            oven.Fill(Oval(-2, 4, 8, 12), Palette.FireYellow);
        });
    });
}
