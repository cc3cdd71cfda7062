using static Atelier.Shape;

namespace Atelier;

/// <summary>The rail round the board. When the battle rests it turns slate blue, with the sign for a pause.</summary>
static class Rails
{
    static readonly SKColor slate = Palette.Rgb(0x5A6D8F), slateStripe = Palette.Rgb(0x4A5B7C);

    /// <summary>Repeated along the side; ten stripes fit exactly.</summary>
    public static Picture Edge(bool paused) => Part("edge_256x39", 256, paused, canvas =>
    {
        canvas.DrawColor(paused ? slate : Livery.FrameGold);
        for (int i = -3; i < 14; i++)
            canvas.Pen(Line(i * 25.6f - 5, -5, i * 25.6f + 44, 44), paused ? slateStripe : Livery.FrameStripe, 5.5f);
        for (int bar = 0; paused && bar < 4; bar++)
            canvas.Fill(RoundBox(54 + bar / 2 * 128 + bar % 2 * 13, 12, 7, 15, 2), Livery.LightText);
        canvas.Fill(Box(0, 0, 256, 5), Palette.Ink);
        canvas.Fill(Box(0, 31, 256, 8), Palette.Ink);
    });

    public static Picture Corner(bool paused) => Part("corner_39x39", 39, paused, canvas =>
    {
        canvas.DrawColor(Palette.Ink);
        canvas.Fill(RoundBox(3, 3, 31, 31, 4), paused ? slate : Livery.Gold.Base);
        Cutout corner = Cutout.OfPlates();
        Ornament.Stud(corner, 18.5f, 18.5f, 8, paused ? Livery.Steel : Livery.Coral, 3.6f);
        corner.Paint(canvas);
    });

    /// <summary>On the rail, under the crest. Its left and upper edge stay free: the game cuts them off.</summary>
    public static Picture Medallion => new("AIGenAssets/VessarkQV/SemanticModel/laurel_rail", 236, 236, canvas =>
    {
        canvas.Scale(2);
        Cutout medal = Cutout.OfPlates();
        medal.AddSpot(Oval(61, 66, 45, 45), Palette.Ink);
        medal.Add(Oval(61, 60, 44, 44), Livery.Gold, 4, 6);
        medal.Add(Oval(61, 60, 34, 34), Livery.Crimson.Base, line: 4.5f);
        Ornament.Wreath(medal, 61, 60, 33, Livery.Laurel, Livery.Crimson, pairs: 6, opening: 24, line: 3);
        medal.AddSpot(Ornament.Eagle(20).Move(61, 60), Livery.Gold.Light);
        medal.Paint(canvas);
    });

    static Picture Part(string name, int width, bool paused, Action<SKCanvas> paint) =>
        new($"VessarkQVArt/UI/BattleFrame/battleframe_{name}{(paused ? "_paused" : "")}", width, 39, paint) { Bleeds = true };
}
