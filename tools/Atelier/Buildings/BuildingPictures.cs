using static Atelier.Shape;

namespace Atelier;

/// <summary>The houses that pay the player, and the temple that everybody fights for.</summary>
static class BuildingPictures
{
    public static IEnumerable<Picture> All =>
    [
        House.Picture("1", 182, Domus),
        House.Picture("2", 197, Insula),
        House.Picture("3", 210, Villa),
        Temple.Picture,
    ];

    /// <summary>Low and broad, with a porch on two posts.</summary>
    static void Domus(SKCanvas ground, Cutout cutout, Site site)
    {
        House.AddPlinth(ground, site, 0, 6, 128, 104);
        site.Box(0, 5, 8, 118, 58, 92, Palette.Plaster, front =>
        {
            Facade.Wall(front, 118, 58, Palette.Red);
            Facade.Window(front, 78, 25, 17, 17, Palette.Wood);
            Facade.Window(front, 12, 25, 17, 17, Palette.Wood);
            Facade.Door(front, 43, 20, 38, Palette.Teal);
        }, side: side =>
        {
            Facade.DarkWall(side, 92, 58, Palette.Red);
            Facade.Window(side, 36, 26, 16, 17, Palette.DarkWood);
        });
        site.RidgeAcross(0, 63, 8, 118, 38, 92, Palette.Terracotta, Palette.Plaster, 9);
        site.Box(-6, 48, -47, 40, 4, 22, Palette.Wood, top: top => Surface.Planks(top, 40, 22, Palette.Wood, 8));
        foreach (int x in new[] { -22, 11 }) site.Drum(x, 0, -55, 3, 3, 48, Palette.Ivory);
        SKPoint jars = site.At(46, 0, -52);
        cutout.At(jars.X, jars.Y + 1, () => Things.Amphora(cutout, 25, Palette.Terracotta));
        cutout.At(jars.X + 12, jars.Y + 6, () => Things.Amphora(cutout, 20, Palette.Bronze));
    }

    /// <summary>Two floors with a shop below.</summary>
    static void Insula(SKCanvas ground, Cutout cutout, Site site)
    {
        House.AddPlinth(ground, site, 4, 4, 108, 96);
        site.Box(4, 5, 8, 98, 50, 84, Palette.Plaster, front =>
        {
            Facade.Wall(front, 98, 50, Palette.Yellow);
            Facade.Shop(front, 10, 40, Palette.Orange, Palette.Green, Palette.Red, Palette.Orange);
            Facade.Door(front, 66, 18, 33, Palette.Wood);
        }, side: side =>
        {
            Facade.DarkWall(side, 84, 50, Palette.Yellow);
            Facade.Window(side, 34, 20, 15, 15, Palette.DarkWood);
        });
        site.Box(4, 55, 8, 106, 5, 92, Palette.Wood, front => Surface.Planks(front, 106, 5, Palette.Wood, 12));
        site.Box(4, 60, 8, 98, 36, 84, Palette.Plaster, front =>
        {
            Facade.Plaster(front, 98, 36);
            foreach (int x in new[] { 12, 42, 72 }) Facade.Window(front, x, 12, 14, 16, Palette.Blue);
        }, side: side =>
        {
            foreach (int x in new[] { 18, 52 }) Facade.Window(side, x, 12, 13, 16, Palette.Blue);
        });
        House.AddHipRoof(site, 4, 96, 8, 98, 36, 84);
        House.AddAwning(site, -42, 31, -52, 4, Palette.Red);
    }

    /// <summary>A low wing before a tower, between a cypress and a bush.</summary>
    static void Villa(SKCanvas ground, Cutout cutout, Site site)
    {
        House.AddPlinth(ground, site, 0, 6, 132, 100);
        site.Box(-34, 5, 20, 52, 92, 56, Palette.Plaster, front =>
        {
            Facade.Plaster(front, 52, 92);
            Facade.Window(front, 18, 62, 15, 18, Palette.Teal);
        }, side: side => Facade.Window(side, 20, 62, 14, 18, Palette.Teal));
        House.AddHipRoof(site, -34, 97, 20, 52, 34, 56);
        site.Box(12, 5, 8, 98, 42, 82, Palette.Plaster, front =>
        {
            Facade.Wall(front, 98, 42, Palette.Teal);
            Facade.Door(front, 12, 18, 32, Palette.Red);
            foreach (int x in new[] { 44, 70 }) Facade.Arch(front, x, 12, 15, 22);
        }, side: side =>
        {
            Facade.DarkWall(side, 82, 42, Palette.Teal);
            Facade.Window(side, 32, 18, 14, 14, Palette.DarkWood);
        });
        site.RidgeAcross(12, 47, 8, 98, 32, 82, Palette.Terracotta, Palette.Plaster, 8);
        SKPoint tree = site.At(-52, 0, -44);
        Cypress.AddTo(cutout, tree.X + 2, tree.Y + 2, 24, 70, 5);
        SKPoint bush = site.At(58, 0, -54);
        Foliage.AddTo(cutout, bush.X, bush.Y - 9, 15, 12, Palette.Leaf, 7, 7);
    }
}
