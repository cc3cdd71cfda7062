using static Atelier.Shape;

namespace Atelier;

/// <summary>The ballista's bow, seen from above and pointing up; (0, 0) is its waist, round which the games turn it.</summary>
/// <param name="addBolt">From its tail on the string up to its tip.</param>
sealed class BallistaHead(Action<Cutout> addBolt)
{
    /// <summary>A shot, frame by frame: the string is free, then drawn again, then the next bolt lies on it.</summary>
    static readonly (float Drawn, bool IsLoaded)[] shot = [(0, false), (0.3f, false), (0.66f, false), (1, false), (1, true)];

    public static readonly BallistaHead Plain = new(BallistaBolts.AddPlain);

    /// <summary>Throws enemies back: everything is thick, and most of it iron.</summary>
    public static readonly BallistaHead HeavyBolt = new(BallistaBolts.AddHeavy)
    {
        bow = new Tone(0x8D95A3, 0x596170, 0x383E4A), thickness = 1.7f, housing = Palette.Soot, bands = Palette.Red, top = 64,
    };

    /// <summary>Shoots far: a wide gilded bow, and a bolt as long as the whole engine.</summary>
    public static readonly BallistaHead SiegeBolt = new(BallistaBolts.AddLong)
    {
        bow = Palette.Gold, reach = 72, muzzle = 58, top = 95,
    };

    Tone bow = Palette.Wood, housing = Palette.Purple, bands = Palette.Gold;
    float thickness = 1, reach = 60, muzzle = 40;

    /// <summary>How far the picture reaches above the waist.</summary>
    float top = 57;

    /// <param name="held">So many frames show it loaded before the shot. The games leave them out.</param>
    public IEnumerable<Picture> Frames(string folder, int held) => Enumerable.Repeat((Drawn: 1f, IsLoaded: true), held).Concat(shot)
        .Select((moment, frame) => Picture($"{folder}/{frame:00}", moment.Drawn, moment.IsLoaded));

    public Picture Picture(string name, float drawn, bool isLoaded)
    {
        Picture head = Atelier.Picture.OfThing(Tower.Folder + name, new SKRect(-82, -top, 82, 70), canvas =>
        {
            Cutout cutout = new(3, 1.5f);
            AddTo(cutout, drawn, isLoaded);
            cutout.Paint(canvas);
        });
        return head with { PerUnit = head.PerUnit * Tower.EngineSize };
    }

    /// <param name="drawn">How far the string is pulled back, 0 to 1.</param>
    public void AddTo(Cutout cutout, float drawn, bool isLoaded)
    {
        float pull = 14 + 34 * drawn, bend = 10 * drawn;
        AddStock(cutout);
        AddWinch(cutout);
        foreach (int side in new[] { -1, 1 }) AddBowArm(cutout, side, bend);
        Shape cord = Line(1 - reach, -13 + bend, 0, pull, reach - 1, -13 + bend);
        cutout.AddLine(cord, 4.6f);
        cutout.AddLine(cord, 2, Palette.Rope.Light);
        if (isLoaded) cutout.At(0, pull, () => addBolt(cutout));
        foreach (int side in new[] { -1, 1 }) AddSpring(cutout, side * 15);
        cutout.Add(RoundBox(-9, -33, 18, 6, 2), Palette.Iron, 1.2f, 1.6f);
    }

    void AddStock(Cutout cutout) => cutout.Add(RoundBox(-7.5f, -muzzle, 15, muzzle + 64, 3), Palette.Wood, inside: canvas =>
    {
        canvas.Fill(Box(-7.5f, -muzzle, 3.5f, 130), Palette.Wood.Light);
        canvas.Fill(Box(4, -muzzle, 4, 130), Palette.Wood.Dark);
        canvas.Fill(Box(-1.6f, -muzzle, 3.2f, muzzle + 54), Palette.DarkWood.Dark);
    });

    static void AddWinch(Cutout cutout)
    {
        cutout.Add(Rod(-21, 56, 21, 56, 6), Palette.Iron, 1.2f, 2);
        foreach (int side in new[] { -21, 21 }) cutout.Add(Oval(side, 56, 4.8f, 8.5f), Palette.Wood, 1.2f, 2);
    }

    void AddBowArm(Cutout cutout, int side, float bend)
    {
        Shape arm = Curve(side * 16, -19, side * reach * 0.6f, -24 + bend * 0.4f, side * (reach - 2), -15 + bend);
        cutout.Add(arm.Tube(9.5f * thickness, 5.4f * thickness), bow, 1.5f, 2.6f);
        cutout.Add(Oval(side * reach, -14 + bend, 4 * thickness, 4 * thickness), Palette.Gold, 1, 1.4f);
    }

    /// <summary>The twisted rope that gives an arm its force, in its housing.</summary>
    void AddSpring(Cutout cutout, float x) => cutout.Add(RoundBox(x - 8, -31, 16, 22, 4), housing, 1.5f, 3, inside: canvas =>
    {
        canvas.Fill(Box(x - 9, -27, 18, 3.4f), bands.Base);
        canvas.Fill(Box(x - 9, -16.5f, 18, 3.4f), bands.Base);
    });
}
