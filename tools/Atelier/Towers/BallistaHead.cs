using static Atelier.Shape;

namespace Atelier;

/// <summary>The ballista's bow, seen from above and pointing up; (0, 0) is its waist, where it turns. It is lit evenly, since it turns.</summary>
sealed class BallistaHead
{
    public static readonly BallistaHead Plain = new();

    public Picture Picture(string path, float drawn, bool isLoaded)
    {
        Picture head = Atelier.Picture.OfThing(path, new SKRect(-75, -57, 75, 93), canvas =>
        {
            var cutout = new Cutout(3, 1.5f);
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
        foreach (int side in new[] { -1, 1 })
        {
            cutout.Add(Curve(side * 16, -19, side * 36, -24 + bend * 0.4f, side * 58, -15 + bend).Tube(9.5f, 5.4f), Palette.Wood, 1.5f, 2.6f);
            cutout.Add(Oval(side * 60, -14 + bend, 4, 4), Palette.Gold, 1, 1.4f);
        }
        Shape cord = Line(-59, -13 + bend, 0, pull, 59, -13 + bend);
        cutout.AddLine(cord, 4.6f);
        cutout.AddLine(cord, 2, Palette.Rope.Light);
        if (isLoaded) cutout.At(0, pull, () => AddBolt(cutout));
        AddSprings(cutout);
    }

    static void AddStock(Cutout cutout) => cutout.Add(RoundBox(-7.5f, -40, 15, 104, 3), Palette.Wood, inside: canvas =>
    {
        canvas.Fill(Box(-7.5f, -42, 3.5f, 110), Palette.Wood.Light);
        canvas.Fill(Box(4, -42, 4, 110), Palette.Wood.Dark);
        canvas.Fill(Box(-1.6f, -42, 3.2f, 96), Palette.DarkWood.Dark);
    });

    static void AddWinch(Cutout cutout)
    {
        cutout.Add(Rod(-21, 56, 21, 56, 6), Palette.Iron, 1.2f, 2);
        foreach (int side in new[] { -21, 21 }) cutout.Add(Oval(side, 56, 4.8f, 8.5f), Palette.Wood, 1.2f, 2);
    }

    /// <summary>From its tail on the string up to its tip.</summary>
    static void AddBolt(Cutout cutout)
    {
        const float length = 95.5f;
        cutout.Add(Rod(0, 0, 0, 8 - length, 4.6f), Palette.Wood, 1, 1.4f, 1.2f);
        cutout.Add(Poly(0, -4 - length, 6.4f, 12 - length, 0, 8.5f - length, -6.4f, 12 - length), Palette.Steel, 1.4f, 2, 1.3f);
        foreach (int side in new[] { -1, 1 })
            cutout.Add(Poly(2, -12, 7.5f, -5, 7.5f, 3, 2, -2).Scale(side, 1), Palette.Red, 0.8f, 1.2f, 1.2f);
    }

    /// <summary>The twisted ropes that give the arms their force, in their housings.</summary>
    static void AddSprings(Cutout cutout)
    {
        foreach (int middle in new[] { -15, 15 })
            cutout.Add(RoundBox(middle - 8, -31, 16, 22, 4), Palette.Purple, 1.5f, 3, inside: canvas =>
            {
                canvas.Fill(Box(middle - 9, -27, 18, 3.4f), Palette.Gold.Base);
                canvas.Fill(Box(middle - 9, -16.5f, 18, 3.4f), Palette.Gold.Base);
            });
        cutout.Add(RoundBox(-9, -33, 18, 6, 2), Palette.Iron, 1.2f, 1.6f);
    }
}
