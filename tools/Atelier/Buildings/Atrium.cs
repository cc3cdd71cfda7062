/*
 * Paints a house round a garden from the back to the front: plinth, rear wing, tree, front wing.
 * Later shapes cover earlier ones, so the front wing hides the foot of the trunk, and the crown
 * stays in sight above the roofs.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Four wings round a garden, whose tree looks over the roofs.</summary>
static class Atrium
{
    public static void Paint(SKCanvas ground, Cutout cutout, Site site)
    {
        House.AddPlinth(ground, site, 0, 6, 132, 108);
        AddWing(site, 0, 42, 124, 32);
        SKPoint tree = site.At(4, 0, 8);
        cutout.Add(Rod(tree.X, tree.Y, tree.X, tree.Y - 60, 9), Palette.DarkWood, 1.2f, 3);
        Foliage.AddTo(cutout, tree.X, tree.Y - 84, 34, 28, Palette.OliveLeaf, 5, 9);
        AddWing(site, 0, -30, 124, 34, front =>
        {
            Facade.Wall(front, 124, 44, Palette.Purple);
            Facade.Door(front, 52, 20, 34, Palette.Wood);
            foreach (int x in new[] { 12, 32, 84, 104 }) Facade.Window(front, x, 20, 10, 14, Palette.Wood);
        });
    }

    static void AddWing(Site site, float x, float z, float width, float depth, Action<SKCanvas>? front = null)
    {
        // The walls start on the plinth, 5 high, and end at 49, where the roof begins; a change of
        // one height needs the others changed too.
        site.Box(x, 5, z, width, 44, depth, Palette.Plaster, front, side: side => Facade.DarkWall(side, depth, 44, Palette.Purple));
        site.RidgeAcross(x, 49, z, width, 20, depth, Palette.Terracotta, Palette.Plaster, 7);
    }
}
