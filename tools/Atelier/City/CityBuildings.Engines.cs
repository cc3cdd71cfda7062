/*
 * Paints the catapult and the ballista, each through Paint, which hands over a cutout for the
 * parts. The catapult is built from solid boxes in a turned Site, added from far to near because
 * later parts cover earlier ones. The ballista has only its round base in a Site; its bow is a
 * flat drawing that points straight up and is turned and shrunk as a whole. Details of the bow can
 * thus be placed without regard to the aim.
 */
using System.Numerics;
using static Atelier.Shape;

namespace Atelier;

// The two engines.
static partial class CityBuildings
{
    /// <summary>
    /// Shared by the platform and the engine on it; with different angles their edges would no
    /// longer run parallel.
    /// </summary>
    const float CatapultYaw = -28;

    /// <summary>On a red platform, its arm pulled down and loaded.</summary>
    static void Catapult(SKCanvas canvas) => Paint(canvas, cutout =>
    {
        Site platform = new(cutout, 0, 24, CatapultYaw);
        platform.Shadow(canvas, 0, 0, 84, 48, 3, 6);
        platform.Box(0, 0, 0, 82, 8, 50, Palette.Red, front =>
        {
            for (int nail = 0; nail < 4; nail++) front.Fill(Oval(12 + nail * 19.5f, 4, 2, 2), Palette.Gold.Light);
        }, top =>
        {
            top.Fill(Box(0, 0, 90, 60), Palette.Rgb(0xC9A27A));
            Surface.Planks(top, 82, 50, Palette.Wood, 13);
        });
        // The engine is drawn round its own zero point and set on the platform here, so its size
        // can change without touching its parts.
        cutout.At(1, 14, () => AddEngine(cutout), scale: 0.78f);
    }, fit: 0.93f);

    static void AddEngine(Cutout cutout)
    {
        Site site = new(cutout, 0, 0, CatapultYaw);
        // The beams lie from 12 to 22 above the ground and the posts start at 22, right on top of
        // them.
        site.Box(0, 12, 12, 84, 10, 9, Palette.Wood);
        site.Box(10, 22, 12, 11, 44, 9, Palette.Wood);
        // The arm leans from its root at height 26 to an end 48 to the left at height 44, and has
        // to come between the far and the near frame.
        AddArm(cutout, site.At(0, 26, 0), site.At(-48, 44, 0));
        SKPoint near = site.At(0, 25, -13), far = site.At(0, 25, 13);
        cutout.Add(Rod(far.X, far.Y, near.X, near.Y, 16), Palette.Rope, 1.6f, 4);
        // The crossbar starts at 62, a little below the tops of the posts at 66 and 64, so they
        // meet without a gap.
        site.Box(10, 62, 0, 13, 11, 36, Palette.Red, side: side => Surface.Planks(side, 36, 11, Palette.Red, 12));
        site.Box(10, 22, -12, 11, 42, 9, Palette.Wood);
        site.Box(0, 12, -12, 84, 10, 9, Palette.Wood);
        AddWheel(site, -27);
        AddWheel(site, 29);
    }

    static void AddArm(Cutout cutout, SKPoint root, SKPoint end)
    {
        cutout.Add(Rod(root.X, root.Y, end.X, end.Y, 11, 9), Palette.Wood, 1.6f, 3);
        // Cup and load are drawn upright round the end of the arm and tilted together by -58.
        cutout.At(end.X - 2, end.Y - 2, () =>
        {
            cutout.Add(Blob(-11, -9, -1, -16, 10, -12, 14, -1, 8, 8, -6, 8, -14, 0), Palette.Iron, 2.6f, 6);
            cutout.Add(Blob(-13, -1, -8, 3, 8, 3, 13, -1, 11, 9, 0, 12, -11, 9), Palette.DarkWood, 1.4f, 2.4f);
        }, -58);
    }

    static void AddWheel(Site site, float x)
    {
        Shape rim = Oval(0, 0, 14, 14);
        // The wheel's front lies at -17, just clear of the near beam, whose front is at -12 - 9 /
        // 2 = -16.5.
        site.Face(new Vector3(x, 13, -13), Vector3.UnitX, Vector3.UnitY, rim, Palette.DarkWood.Dark);
        site.Face(new Vector3(x, 13, -17), Vector3.UnitX, Vector3.UnitY, rim, Palette.Wood.Base, face =>
        {
            // The spokes cross at a right angle, since 9.6 * 5.3 - 5.3 * 9.6 = 0, and reach 11 of
            // the radius of 14.
            face.Pen(Line(-9.6f, -5.3f, 9.6f, 5.3f), Palette.DarkWood.Dark, 2.6f);
            face.Pen(Line(5.3f, -9.6f, -5.3f, 9.6f), Palette.DarkWood.Dark, 2.6f);
            face.Fill(Oval(0, 0, 4.6f, 4.6f), Palette.Iron.Light);
        });
    }

    /// <summary>A great bow, seen from above and aimed to the upper right.</summary>
    static void Ballista(SKCanvas canvas)
    {
        // Painted before the cutout, so that the base stands on it.
        canvas.Shadow(4, 23, 41, 21);
        Paint(canvas, cutout =>
        {
            Site site = new(cutout, -1, 21);
            site.Drum(0, 0, 0, 39, 37, 9, Palette.DarkStone, Palette.DarkStone.Light);
            // The upper drum starts at 9, the height of the lower one, and is narrower, which
            // leaves a step all round.
            site.Drum(0, 9, 0, 30, 30, 11, Palette.Purple, Palette.Purple.Light);
            // The bow points up in its own drawing; the turn of 40 aims it to the upper right.
            cutout.At(-1, -4, () => AddBow(cutout), 40, 0.72f);
        });
    }

    static void AddBow(Cutout cutout)
    {
        // From one tip of the bow back to 38 and on to the other tip; the arrow's end at 40 lies
        // just behind that bend.
        Shape cord = Line(-53, -5, 0, 38, 53, -5);
        cutout.Add(RoundBox(-8.5f, -40, 17, 98, 3), Palette.Wood, inside: canvas =>
        {
            canvas.Fill(Box(-8.5f, -42, 4, 110), Palette.Wood.Light);
            canvas.Fill(Box(4.4f, -42, 5, 110), Palette.Wood.Dark);
        });
        // Drawn for the right and mirrored about zero, the middle of the stock.
        cutout.OnBothSides(0, () =>
        {
            cutout.Add(Curve(14, -19, 34, -22, 53, -8).Tube(13, 7.5f), Palette.Wood, 1.8f, 3);
            cutout.Add(Oval(54, -6, 5.4f, 5.4f), Palette.Gold, 1, 1.4f);
        });
        // The broad stroke shows 1.6 on each side of the light one laid over it, as an edge.
        cutout.AddLine(cord, 6.4f);
        cutout.AddLine(cord, 3.2f, Palette.Rope.Light);
        cutout.Add(Rod(0, 40, 0, -42, 6.6f), Palette.Ivory, 1, 1.6f, 1.2f);
        cutout.Add(Poly(0, -62, 11, -39, 0, -44, -11, -39), Palette.Steel, 2, 3, 1.4f);
        cutout.OnBothSides(0, () =>
        {
            cutout.Add(Poly(2, 24, 10, 32, 10, 44, 2, 38), Palette.Red, 0.8f, 1.2f, 1.2f);
            // It covers the root of the bow's arm at (14, -19), and is therefore added after it.
            cutout.Add(RoundBox(7, -33, 18, 25, 4), Palette.Purple, 2, 4, inside: canvas =>
            {
                canvas.Fill(Box(6, -28, 20, 4), Palette.Gold.Light);
                canvas.Fill(Box(6, -16.5f, 20, 4), Palette.Gold.Light);
            });
        });
    }
}
