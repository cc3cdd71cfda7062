/*
 * Paints the catapult as solid parts placed by a Site, which turns positions given as right, up
 * and away into points of the picture. Nothing sorts the parts by depth, so they are added from
 * the far side to the near one. The platform and the engine have separate sites with the same yaw,
 * which keeps their edges parallel although the engine is scaled down.
 */
using System.Numerics;
using static Atelier.Shape;

namespace Atelier;

// On a red platform, its arm pulled down and loaded.
static partial class CityBuildings
{
    const float CatapultYaw = -28;

    static void Catapult(SKCanvas canvas) => Paint(canvas, cutout =>
    {
        var platform = new Site(cutout, 0, 24, CatapultYaw);
        // This goes straight to the canvas, not into the cutout that collects the solid parts.
        platform.Shadow(canvas, 0, 0, 84, 48, 3, 6);
        platform.Box(0, 0, 0, 82, 8, 50, Palette.Red, front =>
        {
            // The nails sit at 12, 31.5, 51 and 70.5 on a front 82 broad, halfway up its height of
            // 8.
            for (int nail = 0; nail < 4; nail++) front.Fill(Oval(12 + nail * 19.5f, 4, 2, 2), Palette.Gold.Light);
        }, top =>
        {
            top.Fill(Box(0, 0, 90, 60), Palette.Rgb(0xC9A27A));
            Surface.Planks(top, 82, 50, Palette.Wood, 13);
        });
        cutout.At(1, 14, () => AddEngine(cutout), scale: 0.78f);
    }, fit: 0.93f);

    static void AddEngine(Cutout cutout)
    {
        var site = new Site(cutout, 0, 0, CatapultYaw);
        // Far beam and post, at 12 away, come before the arm; their twins at -12 follow it, so the
        // arm is held between them.
        site.Box(0, 12, 12, 84, 10, 9, Palette.Wood);
        site.Box(10, 22, 12, 11, 44, 9, Palette.Wood);
        AddArm(cutout, site.At(0, 26, 0), site.At(-48, 44, 0));
        SKPoint near = site.At(0, 25, -13), far = site.At(0, 25, 13);
        // The rope crosses the root of the arm from side to side and covers its end.
        cutout.Add(Rod(far.X, far.Y, near.X, near.Y, 16), Palette.Rope, 1.6f, 4);
        site.Box(10, 62, 0, 13, 11, 36, Palette.Red, side: side => Surface.Planks(side, 36, 11, Palette.Red, 12));
        site.Box(10, 22, -12, 11, 42, 9, Palette.Wood);
        site.Box(0, 12, -12, 84, 10, 9, Palette.Wood);
        AddWheel(site, -27);
        AddWheel(site, 29);
    }

    static void AddArm(Cutout cutout, SKPoint root, SKPoint end)
    {
        cutout.Add(Rod(root.X, root.Y, end.X, end.Y, 11, 9), Palette.Wood, 1.6f, 3);
        cutout.At(end.X - 2, end.Y - 2, () =>
        {
            // The load comes before the cup, which hides its lower part.
            cutout.Add(Blob(-11, -9, -1, -16, 10, -12, 14, -1, 8, 8, -6, 8, -14, 0), Palette.Iron, 2.6f, 6);
            cutout.Add(Blob(-13, -1, -8, 3, 8, 3, 13, -1, 11, 9, 0, 12, -11, 9), Palette.DarkWood, 1.4f, 2.4f);
        }, -58);
    }

    static void AddWheel(Site site, float x)
    {
        Shape rim = Oval(0, 0, 14, 14);
        site.Face(new Vector3(x, 13, -13), Vector3.UnitX, Vector3.UnitY, rim, Palette.DarkWood.Dark);
        // The same disc again, 4 units nearer: the dark one behind it shows as the thickness of
        // the wheel.
        site.Face(new Vector3(x, 13, -17), Vector3.UnitX, Vector3.UnitY, rim, Palette.Wood.Base, face =>
        {
            face.Pen(Line(-9.6f, -5.3f, 9.6f, 5.3f), Palette.DarkWood.Dark, 2.6f);
            face.Pen(Line(5.3f, -9.6f, -5.3f, 9.6f), Palette.DarkWood.Dark, 2.6f);
            face.Fill(Oval(0, 0, 4.6f, 4.6f), Palette.Iron.Light);
        });
    }
}
