/*
 * Paints the landing marker in layers: a rope disc, a smaller blue disc that leaves only a rim of
 * the rope, and the anchor on top. All shapes are laid out round (0, 0), which is first moved to
 * the middle of the 184 x 184 picture.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Where ships put their crews ashore: an anchor on a blue disc that lies on the ground.</summary>
static class LandingSign
{
    public static Picture Picture => new("VessarkQVArt/Markers/icon_landing_anchor", 184, 184, canvas =>
    {
        canvas.Translate(92, 92);
        canvas.Scale(2.56f);
        Cutout cutout = new(2.4f, 1.4f);
        cutout.Add(Oval(0, 0, 32, 32), Palette.Rope, 2, 3, inside: PaintStrands);
        cutout.Add(Oval(0, 0, 25, 25), Palette.Blue, 2, 4);
        AddAnchor(cutout);
        cutout.Paint(canvas);
    });

    static void PaintStrands(SKCanvas canvas)
    {
        // The 24 strands, 15 degrees apart, close the circle. Each runs from radius 25, the edge
        // of the blue disc, to 32, the edge of the rope.
        for (int i = 0; i < 24; i++)
            canvas.At(0, 0, turned => turned.Pen(Line(25, -2, 32, 2.5f), Palette.Rope.Dark, 1.5f), turn: i * 15);
    }

    static void AddAnchor(Cutout cutout)
    {
        cutout.Add(Oval(0, -15, 4.6f, 4.6f), Palette.Ivory, 1, 1.4f);
        cutout.AddSpot(Oval(0, -15, 1.7f, 1.7f), Palette.Blue.Dark);
        Shape flukes = Blob(-16, 2, -11, 3, -9.5f, 8, 0, 12, 9.5f, 8, 11, 3, 16, 2, 15, 10, 8, 17, 0, 20, -8, 17, -15, 10);
        cutout.Add(flukes, Palette.Ivory, 1, 2);
        // The shank runs from y -11 to 17, so it overlaps both the ring, which ends at -10.4, and
        // the flukes.
        cutout.Add(RoundBox(-2.7f, -11, 5.4f, 28, 1.5f), Palette.Ivory, 1, 1.6f);
        cutout.Add(RoundBox(-10, -8, 20, 5, 2), Palette.Ivory, 1, 1.6f);
    }
}
