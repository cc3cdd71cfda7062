/*
 * Adds the villa's parts to a cutout that the caller hands in and has to paint afterwards. They
 * come from the back to the front, so that the wing covers part of the tower and the plants stand
 * before both. Site.At turns places on the ground into points for the plants.
 */
namespace Atelier;

/// <summary>A low wing before a tower, between a cypress and a bush.</summary>
static class Villa
{
    public static void Paint(SKCanvas ground, Cutout cutout, Site site)
    {
        House.AddPlinth(ground, site, 0, 6, 132, 100);
        AddTower(site);
        AddWing(site);
        SKPoint tree = site.At(-52, 0, -44), bush = site.At(58, 0, -54);
        Cypress.AddTo(cutout, tree.X + 2, tree.Y + 2, 24, 70, 5);
        Foliage.AddTo(cutout, bush.X, bush.Y - 9, 15, 12, Palette.Leaf, 7, 7);
    }

    static void AddTower(Site site)
    {
        // From 5 up by 92 the walls end at 97, where the hip roof has to begin; the wing does the
        // same with 5 + 42 = 47.
        site.Box(-34, 5, 20, 52, 92, 56, Palette.Plaster, front =>
        {
            Facade.Plaster(front, 52, 92);
            Facade.Window(front, 18, 62, 15, 18, Palette.Teal);
        }, side: side => Facade.Window(side, 20, 62, 14, 18, Palette.Teal));
        House.AddHipRoof(site, -34, 97, 20, 52, 34, 56);
    }

    static void AddWing(Site site)
    {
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
    }
}
