using System.Numerics;
using static Atelier.Shape;

namespace Atelier;

/// <summary>An onager on wheels: a rope pulls its arm down to the left, a red beam stops it at the top.</summary>
/// <param name="addLoad">What the arm throws with, at its end, which points up; it is told whether something lies in it.</param>
sealed class Catapult(float armLength, Action<Cutout, bool> addLoad)
{
    const float Yaw = -28;

    /// <summary>A shot, frame by frame, to the next stone. The first one flies on its own from the very beginning.</summary>
    static readonly (float Thrown, bool IsLoaded)[] shot =
        [(1, false), (0.92f, false), (0.74f, false), (0.5f, false), (0.27f, false), (0.06f, false), (0, true)];

    public static readonly Catapult Plain = new(54, AddStone);

    /// <summary>Aims well: a longer arm with gold bands, and a dial to measure its angle.</summary>
    public static readonly Catapult Ballistics = new(72, AddStone) { isPrecise = true };

    /// <summary>Throws many stones at once, out of a basket.</summary>
    public static readonly Catapult Grapeshot = new(54, AddBasket);

    bool isPrecise;

    /// <param name="held">So many frames show it loaded before the shot. The games leave them out.</param>
    public IEnumerable<Picture> Frames(string folder, int held) => Enumerable.Repeat((Thrown: 0f, IsLoaded: true), held).Concat(shot)
        .Select((moment, frame) => Tower.Standing($"{Tower.Folder}{folder}/{frame:00}", 78, 140,
            (ground, cutout) => Paint(ground, cutout, moment.Thrown, moment.IsLoaded), Tower.EngineSize));

    /// <param name="thrown">Where the arm is: 0 pulled down, 1 at the beam.</param>
    public void Paint(SKCanvas ground, Cutout cutout, float thrown, bool isLoaded)
    {
        ground.Shadow(3, -22, 52, 19);
        Site site = new(cutout, 0, -27, Yaw);
        AddFarSide(site);
        bool isBehindBeam = thrown < 0.5f;
        if (isBehindBeam) AddArm(cutout, site, thrown, isLoaded);
        AddRope(cutout, site);
        site.Box(10, 58, 0, 10, 8, 40, Palette.Red, side: side => Surface.Planks(side, 40, 8, Palette.Red, 10));
        if (!isBehindBeam) AddArm(cutout, site, thrown, isLoaded);
        AddNearSide(site);
        if (isPrecise) AddDial(cutout, site.At(10, 49, -19));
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
        float length = SKPoint.Distance(root, end), turn = MathF.Atan2(end.X - root.X, root.Y - end.Y) * 180 / MathF.PI;
        cutout.At(root.X, root.Y, () =>
        {
            cutout.Add(Rod(0, 0, 0, -length, 9, 6.5f), Palette.Wood, 1.6f, 3);
            foreach (float along in isPrecise ? new[] { 0.4f, 0.62f, 0.82f } : [])
                cutout.Add(RoundBox(-6, -along * length - 3, 12, 6, 1.5f), Palette.Gold, 1.2f, 2, 1.3f);
            cutout.At(0, -length, () => addLoad(cutout, isLoaded));
        }, turn);
    }

    static void AddStone(Cutout cutout, bool isLoaded)
    {
        if (isLoaded) cutout.Add(Blob(-8, -8, -1, -12, 8, -9, 11, -1, 6, 7, -5, 7, -11, 0), Palette.Stone, 2, 5);
        cutout.Add(Blob(-11, -2, -7, 2, 7, 2, 11, -2, 9, 7, 0, 10, -9, 7), Palette.Iron, 1.4f, 2.4f);
    }

    static void AddBasket(Cutout cutout, bool isLoaded)
    {
        if (isLoaded)
            foreach ((float x, float y) in new[] { (-4f, -13f), (6, -12), (-11, -6), (1, -6), (11, -5) })
                cutout.Add(Oval(x, y, 5.8f, 5.4f), Palette.Stone, 1.4f, 3, 1.3f);
        cutout.Add(Blob(-17, -3, -8, 0, 8, 0, 17, -3, 13, 9, 0, 13, -13, 9), Palette.Rope, 1.6f, 3, inside: canvas =>
        {
            for (int x = -12; x <= 12; x += 6) canvas.Pen(Line(x, 0, x * 0.7f, 13), Palette.Rope.Dark, 1.6f);
            canvas.Pen(Curve(-16, 4, 0, 7, 16, 4), Palette.Rope.Dark, 1.6f);
        });
    }

    static void AddDial(Cutout cutout, SKPoint middle) => cutout.At(middle.X, middle.Y, () =>
    {
        cutout.Add(Oval(0, 0, 10.5f, 11), Palette.Gold, 1.6f, 3);
        cutout.AddSpot(Oval(0, 0, 6.6f, 7), Palette.Ivory.Light);
        cutout.AddLine(Line(0, 0, -3.4f, -4.6f), 2.2f);
    });
}
