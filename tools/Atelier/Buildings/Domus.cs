using static Atelier.Shape;

namespace Atelier;

/// <summary>A low and broad house under one ridge.</summary>
static class Domus
{
    /// <summary>With a porch on two posts.</summary>
    public static void Paint(SKCanvas ground, Cutout cutout, Site site)
    {
        AddHouse(ground, site, Palette.Red, Palette.Teal);
        site.Box(-6, 48, -47, 40, 4, 22, Palette.Wood, top: top => Surface.Planks(top, 40, 22, Palette.Wood, 8));
        foreach (int x in new[] { -22, 11 }) site.Drum(x, 0, -55, 3, 3, 48, Palette.Ivory);
        SKPoint jars = site.At(46, 0, -52);
        cutout.At(jars.X, jars.Y + 1, () => Things.Amphora(cutout, 25, Palette.Terracotta));
        cutout.At(jars.X + 12, jars.Y + 6, () => Things.Amphora(cutout, 20, Palette.Bronze));
    }

    /// <summary>Sends its men to the towers next to it: arms lean on the wall, and the legion's eagle stands before the door.</summary>
    public static void PaintLevy(SKCanvas ground, Cutout cutout, Site site)
    {
        AddHouse(ground, site, Palette.Blue, Palette.Wood);
        SKPoint shields = site.At(16, 0, -50), standard = site.At(-46, 0, -50);
        AddSpears(cutout, shields);
        for (int i = 0; i < 3; i++) AddShield(cutout, shields.X + 17 * i, shields.Y - 16 + 8 * i);
        AddStandard(cutout, standard);
    }

    static void AddHouse(SKCanvas ground, Site site, Tone band, Tone door)
    {
        House.AddPlinth(ground, site, 0, 6, 128, 104);
        site.Box(0, 5, 8, 118, 58, 92, Palette.Plaster, front =>
        {
            Facade.Wall(front, 118, 58, band);
            Facade.Window(front, 78, 25, 17, 17, Palette.Wood);
            Facade.Window(front, 12, 25, 17, 17, Palette.Wood);
            Facade.Door(front, 43, 20, 38, door);
        }, side: side =>
        {
            Facade.DarkWall(side, 92, 58, band);
            Facade.Window(side, 36, 26, 16, 17, Palette.DarkWood);
        });
        site.RidgeAcross(0, 63, 8, 118, 38, 92, Palette.Terracotta, Palette.Plaster, 9);
    }

    static void AddSpears(Cutout cutout, SKPoint foot)
    {
        for (int i = 0; i < 3; i++)
            cutout.At(foot.X + 8 + 13 * i, foot.Y + 2 + 6 * i, () =>
            {
                cutout.Add(Rod(0, 0, 0, -58, 4), Palette.Wood, 0, 1.2f, 1.2f);
                cutout.Add(Poly(0, -76, 6, -58, -6, -58), Palette.Steel, 1.4f, 2.6f, 1.3f);
            }, -5 + 5 * i);
    }

    static void AddShield(Cutout cutout, float x, float y) => cutout.At(x, y, () =>
        cutout.Add(RoundBox(-9, -16, 19, 33, 6), Palette.Red, 2, 4, inside: face =>
        {
            face.Pen(Line(0, -16, 0, 16), Palette.Gold.Base, 2.4f);
            face.Fill(Oval(0, 0, 4.6f, 5), Palette.Gold.Light);
        }));

    static void AddStandard(Cutout cutout, SKPoint foot) => cutout.At(foot.X, foot.Y, () =>
    {
        cutout.Add(Rod(0, 0, 0, -96, 5), Palette.Wood, 1, 1.6f);
        Shape star = Star(0, 18, 8.5f, 3.6f, 5);
        cutout.At(0, -84, () => Things.Banner(cutout, 30, 42, Palette.Red, cloth => cloth.Fill(star, Palette.Gold.Light)));
        cutout.Add(RoundBox(-19, -92, 38, 7, 2), Palette.Gold, 1.4f, 2.2f);
        cutout.At(0, -92, () => Things.Eagle(cutout), scale: 1.1f);
    });
}
