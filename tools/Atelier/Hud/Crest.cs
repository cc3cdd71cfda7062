using static Atelier.Shape;

namespace Atelier;

/// <summary>The eagle that holds the tablet with the wave count. Everything below the tablet stays free: the life bar lies there.</summary>
static class Crest
{
    const float Middle = 358;

    /// <summary>Where the long feathers end, from the uppermost down.</summary>
    static readonly SKPoint[] tips =
    [
        new(322, 16), new(346, 46), new(352, 80), new(349, 114), new(339, 146), new(323, 176), new(302, 203), new(277, 225), new(248, 240),
    ];

    public static Picture Picture => HudPictures.Plate("ui_topbar_crest", 962, 481, HudPictures.TopBar, crest =>
    {
        crest.OnBothSides(2 * Middle, () => crest.At(Middle, 0, () => AddWing(crest)));

        Shape tablet = Ornament.Tablet(Middle - 176, 50, 352, 200, 24), plate = RoundBox(Middle - 163, 61, 326, 178, 9);
        crest.AddShadow(tablet, 6);
        crest.Add(tablet, Livery.Gold, 4, 8);
        crest.Add(plate, Livery.Crimson.Base, inside: canvas => canvas.Fill(Box(Middle - 163, 61, 326, 9), Palette.Ink));
        foreach (int side in new[] { -1, 1 }) Ornament.Stud(crest, Middle + side * 188, 148, 6, Livery.Coral);
        crest.At(Middle, 61, () => AddHead(crest), scale: 0.88f);
    });

    /// <summary>Roots run down the arm, tips along the outer sweep; the upper feather always lies on the lower one.</summary>
    public static void AddWing(Cutout wing)
    {
        AddRow(wing, 1, 35, Livery.Gold, 4.6f, 0);
        AddRow(wing, 0.6f, 27, Livery.Gold.Toward(Livery.Gold.Light, 0.45f), 4, 1);
        Shape arm = Blob(160, 210, 176, 150, 196, 92, 218, 46, 240, 24, 262, 30, 256, 54, 240, 78, 228, 112, 216, 150, 204, 190, 186, 214);
        wing.Add(arm, Livery.Gold.Toward(Livery.Gold.Dark, 0.22f), 4, 5);
    }

    /// <param name="reach">How much of the way to the tips the feathers go.</param>
    static void AddRow(Cutout wing, float reach, float width, Tone tone, float line, int first)
    {
        for (int i = tips.Length - 1; i >= first; i--)
        {
            SKPoint root = new(232 - 5 * i, 40 + 16.25f * i);
            float length = SKPoint.Distance(root, tips[i]) * reach;
            float turn = MathF.Atan2(tips[i].Y - root.Y, tips[i].X - root.X) * 180 / MathF.PI;
            wing.At(root.X, root.Y, () => wing.Add(Ornament.Feather(length, width), tone, 2, width * 0.2f, line), turn);
        }
    }

    /// <summary>Looks to the right; (0, 0) lies on its neck.</summary>
    public static void AddHead(Cutout eagle)
    {
        Shape head = Drawn($"""
            M-46 12 L-40 -22 C-38 -50 -18 -64 6 -62 C26 -61 38 -52 42 -42 C58 -42 68 -30 62 -10 C56 -20 48 -22 38 -20
            C36 -10 44 0 48 12 L30 4 L20 16 L4 6 L-10 16 L-24 6 Z
            """);
        eagle.Add(head, Livery.Gold, 3, 6);
        eagle.Add(Drawn($"M36 -45 C58 -46 70 -32 62 -8 C57 -20 48 -23 37 -21 C33 -28 32 -38 36 -45 Z"), Livery.Marble, 2, 4, 4);
        eagle.AddLine(Curve(6, -44, 20, -43, 34, -37), 6, taper: 0.7f);
        eagle.AddSpot(Oval(21, -35, 4.4f, 4.4f), Palette.Ink);
        eagle.AddLine(Curve(-26, -34, -20, -18, -22, -6), 3.4f, taper: 0.7f);
        eagle.AddLine(Curve(-8, -26, -2, -12, -6, 0), 3.4f, taper: 0.7f);
    }
}
