using static Atelier.Shape;

namespace Atelier;

/// <summary>A pit of spikes in a wooden frame. It lies in the road, so it has a thin contour and no shadow.</summary>
sealed class SpikeTrap
{
    /// <summary>Staggered, so that none hides another.</summary>
    static readonly (float X, float Y)[] places = [(-14, -66), (14, -66), (-26, -47), (0, -47), (26, -47), (-14, -27), (14, -27)];

    public static readonly SpikeTrap Plain = new();

    /// <param name="risen">0 is flat, 1 fully up.</param>
    public Picture Picture(string path, float risen) => Atelier.Picture.OfThing(path, new SKRect(-50, -108, 50, 0), canvas =>
    {
        var cutout = new Cutout(2.2f, 1.5f);
        AddFrame(cutout);
        foreach ((float x, float y) in places) cutout.At(x, y, () => AddSpike(cutout, risen));
        cutout.Paint(canvas);
    });

    static void AddFrame(Cutout cutout)
    {
        cutout.Add(RoundBox(-43, -92, 86, 84, 7), Palette.Wood, 2, 5, inside: canvas =>
        {
            foreach (int x in new[] { -38, 38 })
                foreach (int y in new[] { -87, -13 })
                    canvas.Fill(Oval(x, y, 2.4f, 2.4f), Palette.Iron.Light);
        });
        cutout.Add(RoundBox(-34, -83, 68, 66, 4), Palette.Soot.Base, inside: canvas => canvas.Fill(Box(-34, -83, 68, 6), Palette.Soot.Dark));
    }

    static void AddSpike(Cutout cutout, float risen)
    {
        Tone steel = Palette.Steel;
        cutout.AddSpot(Oval(0, 0, 8, 4.6f), Palette.Soot.Dark);
        if (risen <= 0)
        {
            cutout.AddSpot(Oval(0, -0.5f, 2.6f, 1.6f), steel.Base);
            return;
        }
        float height = 5 + 31 * risen;
        Shape spike = Blob(-7.4f, -0.5f, -4.6f, 2.8f, 0, 3.8f, 4.6f, 2.8f, 7.4f, -0.5f, 3, -height * 0.5f, 0.3f, -height, -0.3f, -height, -3, -height * 0.5f);
        cutout.Add(spike, steel.Base, inside: canvas =>
        {
            canvas.Fill(Poly(1.5f, 5, 0, -height, 9, -height, 9, 5), steel.Dark);
            canvas.Fill(Poly(-9, 5, -9, -height, 0, -height, -3, 5), steel.Light);
        });
    }
}
