/*
 * Builds the arrow tower out of boxes placed in a Site, which turns positions in space into points
 * on the picture. Paint puts the shadow on the ground and then adds the pieces from back to front:
 * shaft, far parapet, archer, near parapet, banner. The archer has to come between the two
 * parapets, or he would stand in front of the wall that should hide his legs.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A watch-tower: a plaster shaft, a fighting top of planks, and a bowman. His arrows leave 122 units above the ground.</summary>
static class ArrowTower
{
    /// <summary>
    /// Floor is the sum of the heights in AddShaft: 8 of footing, 64 of plaster and 6 of planks.
    /// Change one of them and Floor must follow, or the parapets float or sink.
    /// </summary>
    const float Width = 64, Depth = 58, Floor = 78, Parapet = 11;

    public static void Paint(SKCanvas ground, Cutout cutout)
    {
        Site site = new(cutout, 0, -29, Tower.Yaw);
        site.Shadow(ground, 0, 0, Width, Depth, 3);
        AddShaft(site);
        AddFarParapet(site);
        cutout.At(-4, -111, () => Archer.AddTo(cutout), scale: 1.06f);
        AddNearParapet(site);
        // The front of the parapet is at -29, so -30 puts the banner just before it.
        AddBanner(cutout, site.At(0, Floor, -30));
    }

    static void AddShaft(Site site)
    {
        site.Box(0, 0, 0, Width, 8, Depth, Palette.DarkStone, front => Surface.Courses(front, 66, 8, Palette.DarkStone.Dark, 30, 17));
        site.Box(0, 8, 0, 50, 64, 46, Palette.Plaster, front =>
        {
            Surface.Courses(front, 50, 64, Palette.Plaster.Dark, 12, 18);
            front.Fill(RoundBox(19, 5, 14, 26, 7), Palette.DarkWood.Dark);
            front.Fill(RoundBox(21.5f, 3, 11.5f, 25.5f, 6), Palette.Wood.Dark);
            front.Pen(Line(27, 3, 27, 29), Palette.DarkWood.Dark, 1.4f);
        }, side: side =>
        {
            Surface.Courses(side, 46, 64, Palette.Stone.Dark, 12, 18, 9);
            side.Fill(RoundBox(19, 34, 8, 17, 4), Palette.Soot.Dark);
        });
        site.Box(0, 72, 0, Width, 6, Depth, Palette.DarkWood, top: top => Surface.Planks(top, Width, Depth, Palette.DarkWood, 12));
    }

    static void AddFarParapet(Site site)
    {
        // The walls are 7 thick and flush with the edge of the floor: 58 / 2 - 3.5 = 25.5 here,
        // and 64 / 2 - 3.5 = 28.5 at the sides.
        site.Box(0, Floor, 25.5f, Width, Parapet, 7, Palette.Wood);
        site.Box(-28.5f, Floor, 0, 7, Parapet, Depth, Palette.Wood);
    }

    static void AddNearParapet(Site site)
    {
        Action<SKCanvas> planks = wall => Surface.Planks(wall, Width, Parapet, Palette.Wood, 13);
        site.Box(28.5f, Floor, 0, 7, Parapet, Depth, Palette.Wood, side: planks);
        // A third of the depth each, 58 / 3 = 19.3, with the middle third left open as a gap to
        // shoot through.
        foreach (float away in new[] { 19.3f, -19.3f }) site.Box(28.5f, Floor + Parapet, away, 7, 8, 19.3f, Palette.Wood);
        site.Box(0, Floor, -25.5f, Width, Parapet, 7, Palette.Wood, planks);
        foreach (float right in new[] { -21.3f, 21.3f }) site.Box(right, Floor + Parapet, -25.5f, 21.3f, 8, 7, Palette.Wood);
    }

    /// <summary>Hangs on the front, so it leans with it.</summary>
    static void AddBanner(Cutout cutout, SKPoint place) =>
        cutout.At(new SKMatrix(1, 0, place.X - 2, 0.1f, 1, place.Y + 3, 0, 0, 1), () => Things.Banner(cutout, 21, 34, Palette.Green, sign =>
        {
            sign.Pen(Line(0, 9, 0, 21), Palette.Gold.Light, 2.6f);
            sign.Pen(Line(-4, 13, 0, 8.5f, 4, 13), Palette.Gold.Light, 2.6f);
        }));
}
