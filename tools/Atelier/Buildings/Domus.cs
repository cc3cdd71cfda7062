/*
 * Paints a low house in two variants. Both first call AddHouse, which stacks plinth, walls and
 * roof and takes the colours of the band and the door, and then add their own things in front.
 * These must come after the house, or its walls would cover them.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A low and broad house under one ridge.</summary>
static class Domus
{
    /// <summary>With a porch on two posts.</summary>
    public static void Paint(SKCanvas ground, Cutout cutout, Site site)
    {
        AddHouse(ground, site, Palette.Red, Palette.Teal);
        // The porch is centred on the door, whose middle is at x = -59 + 43 + 10 = -6. Its depth
        // runs from -58 to -36, just into the wall at -38.
        site.Box(-6, 48, -47, 40, 4, 22, Palette.Wood, top: top => Surface.Planks(top, 40, 22, Palette.Wood, 8));
        foreach (int x in new[] { -22, 11 }) site.Drum(x, 0, -55, 3, 3, 48, Palette.Ivory);
        SKPoint jars = site.At(46, 0, -52);
        cutout.At(jars.X, jars.Y + 1, () => Things.Amphora(cutout, 25, Palette.Terracotta));
        cutout.At(jars.X + 12, jars.Y + 6, () => Things.Amphora(cutout, 20, Palette.Bronze));
    }

    /// <summary>With the levy perk: arms lean on the wall, and the legion's eagle stands before the door.</summary>
    public static void PaintLevy(SKCanvas ground, Cutout cutout, Site site)
    {
        AddHouse(ground, site, Palette.Blue, Palette.Wood);
        SKPoint arms = site.At(16, 0, -50), standard = site.At(-46, 0, -50);
        // Spears and shields both step down to the right at nearly the same slope, 6 in 13 and 8
        // in 17. The shields come second and so cover the shafts.
        for (int i = 0; i < 3; i++) cutout.At(arms.X + 8 + 13 * i, arms.Y + 2 + 6 * i, () => Things.Spear(cutout, 58), -5 + 5 * i);
        for (int i = 0; i < 3; i++) cutout.At(arms.X + 17 * i, arms.Y - 16 + 8 * i, () => Things.LegionShield(cutout), scale: 0.92f);
        Shape star = Star(0, 18, 8.5f, 3.6f, 5);
        cutout.At(standard.X, standard.Y, () => Things.Standard(cutout, 92, 30, cloth => cloth.Fill(star, Palette.Gold.Light)));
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
        // The ridge sits on the walls, at 5 + 58 = 63.
        site.RidgeAcross(0, 63, 8, 118, 38, 92, Palette.Terracotta, Palette.Plaster, 9);
    }
}
