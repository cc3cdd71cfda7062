using System.Numerics;
using static Atelier.Shape;

namespace Atelier;

/// <summary>An onager on wheels: a rope pulls its arm down to the left, a red beam stops it at the top.</summary>
sealed class Catapult
{
    const float Yaw = -28;

    public static readonly Catapult Plain = new();

    readonly float armLength = 54;

    public void Paint(SKCanvas ground, Cutout cutout) => Paint(ground, cutout, 0, true);

    /// <param name="thrown">Where the arm is: 0 pulled down, 1 at the beam.</param>
    public void Paint(SKCanvas ground, Cutout cutout, float thrown, bool isLoaded)
    {
        ground.Shadow(3, -22, 52, 19);
        var site = new Site(cutout, 0, -27, Yaw);
        AddFarSide(site);
        bool isBehindBeam = thrown < 0.5f;
        if (isBehindBeam) AddArm(cutout, site, thrown, isLoaded);
        AddRope(cutout, site);
        site.Box(10, 58, 0, 10, 8, 40, Palette.Red, side: side => Surface.Planks(side, 40, 8, Palette.Red, 10));
        if (!isBehindBeam) AddArm(cutout, site, thrown, isLoaded);
        AddNearSide(site);
    }

    static void AddFarSide(Site site)
    {
        AddWheel(site, -29, 19);
        AddWheel(site, 29, 19);
        site.Box(0, 12, 15, 86, 9, 8, Palette.Wood);
        site.Box(-38, 12, 0, 8, 9, 34, Palette.DarkWood);
        site.Box(36, 12, 0, 8, 9, 34, Palette.DarkWood);
        site.Box(10, 21, 15, 9, 42, 8, Palette.Wood);
    }

    static void AddNearSide(Site site)
    {
        site.Box(10, 21, -15, 9, 42, 8, Palette.Wood);
        site.Box(0, 12, -15, 86, 9, 8, Palette.Wood, front =>
        {
            foreach (int nail in new[] { 8, 43, 78 }) front.Fill(Oval(nail, 4.5f, 1.8f, 1.8f), Palette.Iron.Dark);
        });
        AddWheel(site, -29, -20);
        AddWheel(site, 29, -20);
    }

    static void AddWheel(Site site, float x, float z)
    {
        Shape rim = Oval(0, 0, 13.5f, 13.5f);
        site.Face(new Vector3(x, 13, z + 4), Vector3.UnitX, Vector3.UnitY, rim, Palette.DarkWood.Dark);
        site.Face(new Vector3(x, 13, z), Vector3.UnitX, Vector3.UnitY, rim, Palette.Wood.Base, face =>
        {
            for (int spoke = 0; spoke < 3; spoke++) face.Pen(Line(-11, 0, 11, 0).Turn(17 + 60 * spoke), Palette.DarkWood.Dark, 2);
            face.Fill(Oval(0, 0, 4, 4), Palette.Iron.Base);
        });
    }

    /// <summary>The twisted skein that the arm is stuck in.</summary>
    static void AddRope(Cutout cutout, Site site)
    {
        SKPoint far = site.At(0, 24, 16), near = site.At(0, 24, -16);
        cutout.Add(Rod(far.X, far.Y, near.X, near.Y, 15), Palette.Rope, 1.6f, 4, inside: canvas =>
        {
            for (int strand = -3; strand <= 3; strand++)
            {
                SKPoint middle = site.At(0, 24, strand * 5);
                canvas.Pen(Line(middle.X - 3, middle.Y - 8, middle.X + 3, middle.Y + 8), Palette.Rope.Dark, 1.5f);
            }
        });
    }

    void AddArm(Cutout cutout, Site site, float thrown, bool isLoaded)
    {
        (float sin, float cos) = MathF.SinCos((166 - 80 * thrown) * MathF.PI / 180);
        SKPoint root = site.At(0, 24, 0), end = site.At(armLength * cos, 24 + armLength * sin, 0);
        cutout.Add(Rod(root.X, root.Y, end.X, end.Y, 9, 6.5f), Palette.Wood, 1.6f, 3);
        float turn = MathF.Atan2(end.Y - root.Y, end.X - root.X) * 180 / MathF.PI + 90;
        cutout.At(end.X, end.Y, () => AddBowl(cutout, isLoaded), turn);
    }

    static void AddBowl(Cutout cutout, bool isLoaded)
    {
        if (isLoaded) cutout.Add(Blob(-8, -8, -1, -12, 8, -9, 11, -1, 6, 7, -5, 7, -11, 0), Palette.Stone, 2, 5);
        cutout.Add(Blob(-11, -2, -7, 2, 7, 2, 11, -2, 9, 7, 0, 10, -9, 7), Palette.Iron, 1.4f, 2.4f);
    }
}
