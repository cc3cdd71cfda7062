/*
 * Three variants share one painter and differ only in their tones, the pit's colour and whether
 * they have cogs. A single number, how far the spikes have risen, drives both the spikes and the
 * cogs, so each frame can be painted without the ones before it. The frame and pit go into the
 * cut-out first, then the cogs, then the spikes from the far row to the near one.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A pit of spikes in a wooden frame. It lies in the road, so it has a thin contour and no shadow.</summary>
sealed class SpikeTrap
{
    /// <summary>Staggered, so that none hides another.</summary>
    static readonly (float X, float Y)[] places = [(-14, -66), (14, -66), (-26, -47), (0, -47), (26, -47), (-14, -27), (14, -27)];

    /// <summary>
    /// The variants are shared by all who paint them, so their fields are set only while they are
    /// made. What a variant leaves out keeps the default below: Mechanism has steel spikes over a
    /// soot pit.
    /// </summary>
    public static readonly SpikeTrap Plain = new();

    /// <summary>Wounds deeper: its points come red-hot out of the coals.</summary>
    public static readonly SpikeTrap Forge = new()
    {
        frame = Palette.Soot, pit = Palette.Rgb(0x6E241C), spike = new(0xFFF0A8, 0xFFA23A, 0xD8441E),
    };

    /// <summary>Loosens the armour of its victims: cogwheels drive its points.</summary>
    public static readonly SpikeTrap Mechanism = new() { frame = Palette.Bronze, hasCogs = true };

    Tone frame = Palette.Wood, spike = Palette.Steel;
    SKColor pit = Palette.Soot.Base;
    bool hasCogs;

    /// <summary>From flat to fully up.</summary>
    public IEnumerable<Picture> Frames(string folder) =>
        Enumerable.Range(0, 9).Select(number => Picture($"{Tower.Folder}{folder}/{number:00}", number / 8f));

    /// <param name="risen">0 is flat, 1 fully up.</param>
    public Picture Picture(string path, float risen) => Atelier.Picture.OfThing(path, new SKRect(-50, -108, 50, 0), canvas =>
    {
        Cutout cutout = new(2.2f, 1.5f);
        AddFrame(cutout);
        // The left cogs turn against the right ones, by a quarter turn over the whole rise: at 0.5
        // they stand at -45 and 45 degrees.
        if (hasCogs)
            foreach ((float x, float y) in new[] { (-34f, -18f), (34, -18), (-34, -82), (34, -82) })
                cutout.At(x, y, () => AddCog(cutout), MathF.Sign(x) * 90 * risen);
        // The places are listed from the far row to the near one, so nearer spikes cover farther
        // ones. Fully up, the far row reaches -66 - 36 = -102, just inside the picture's top at
        // -108.
        foreach ((float x, float y) in places) cutout.At(x, y, () => AddSpike(cutout, risen));
        cutout.Paint(canvas);
    });

    void AddFrame(Cutout cutout)
    {
        cutout.Add(RoundBox(-43, -92, 86, 84, 7), frame, 2, 5, inside: canvas =>
        {
            foreach (int x in new[] { -38, 38 })
                foreach (int y in new[] { -87, -13 })
                    canvas.Fill(Oval(x, y, 2.4f, 2.4f), Palette.Iron.Light);
        });
        cutout.Add(RoundBox(-34, -83, 68, 66, 4), pit, inside: canvas => canvas.Fill(Box(-34, -83, 68, 6), Palette.Soot.Dark));
    }

    static void AddCog(Cutout cutout)
    {
        Shape wheel = Oval(0, 0, 9.5f, 9.5f);
        // Each bar runs through the hub and sticks out 3 units at both ends, so four bars, 45
        // degrees apart, make eight teeth.
        for (int tooth = 0; tooth < 4; tooth++) wheel = wheel.And(Box(-2.8f, -12.5f, 5.6f, 25).Turn(tooth * 45));
        cutout.Add(wheel, Palette.Gold, 1.4f, 2.6f);
        cutout.Add(Oval(0, 0, 3.4f, 3.4f), Palette.Soot.Dark);
    }

    void AddSpike(Cutout cutout, float risen)
    {
        cutout.AddSpot(Oval(0, 0, 8, 4.6f), Palette.Soot.Dark);
        // Flat, only the tip shows in its hole. Without this case a point 5 units high would
        // already stand there.
        if (risen <= 0)
        {
            cutout.AddSpot(Oval(0, -0.5f, 2.6f, 1.6f), spike.Base);
            return;
        }
        // The first frame after flat, 1/8, gives 8.875 units; fully up gives 36.
        float height = 5 + 31 * risen;
        Shape point = Blob(-7.4f, -0.5f, -4.6f, 2.8f, 0, 3.8f, 4.6f, 2.8f, 7.4f, -0.5f,
            3, -height * 0.5f, 0.3f, -height, -0.3f, -height, -3, -height * 0.5f);
        cutout.Add(point, spike.Base, inside: canvas =>
        {
            // Both facets reach past the outline, so they leave no bare edge; between them a strip
            // of the base tone narrows towards the tip.
            canvas.Fill(Poly(1.5f, 5, 0, -height, 9, -height, 9, 5), spike.Dark);
            canvas.Fill(Poly(-9, 5, -9, -height, 0, -height, -3, 5), spike.Light);
        });
    }
}
