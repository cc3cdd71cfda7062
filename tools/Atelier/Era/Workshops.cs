/*
 * Paints a pottery as a round portrait: PaintStall lays the background, then a cutout sets the
 * jars before it.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Round portraits of the businesses: each fills the disc in which the game shows it.</summary>
static class Workshops
{
    const float Size = 118, Middle = Size / 2;

    /// <summary>
    /// The radius of 58.5 leaves half a unit to the picture's edge. PaintStall has to come first,
    /// because its DrawColor floods everything inside the disc.
    /// </summary>
    public static void Pottery(SKCanvas canvas) => canvas.Within(Oval(Middle, Middle, 58.5f, 58.5f), disc =>
    {
        PaintStall(disc);
        Tone clay = new(0xF0A06C, 0xD2693E, 0x96422C);
        Cutout jars = new(3, 1.7f);
        jars.At(22, 84, () => Things.Amphora(jars, 34, clay));
        jars.At(98, 84, () => Things.Amphora(jars, 30, clay));
        jars.Add(Oval(Middle, 96, 34, 10), Palette.Stone, 2, 4);
        // The right handle is mirrored about x = 59, so 86 becomes 32. Both go in before the
        // belly, which then covers their ends.
        jars.OnBothSides(Middle * 2, () => jars.Add(Curve(70, 34, 86, 36, 83, 56).Tube(6, 6), clay.Base));
        Shape belly = Blob(50, 94, 33, 72, 35, 54, 49, 44, 50, 30, 44, 25, 74, 25, 68, 30, 69, 44, 83, 54, 85, 72, 68, 94);
        jars.Add(belly, clay, 3, 6, inside: inside =>
        {
            inside.Fill(Box(20, 56, 80, 19), Ware.Glaze.Dark);
            Meander.Paint(inside, 32, 60, 1.7f, 4, clay.Light);
            inside.Fill(Box(20, 82, 80, 4), Ware.Glaze.Dark);
        });
        jars.Paint(disc);
    });

    static void PaintStall(SKCanvas disc)
    {
        disc.DrawColor(Palette.Rgb(0x7FB0CE));
        disc.Fill(Box(0, 0, Size, 22), Palette.Rgb(0x5E86AE));
        foreach (int x in new[] { 12, 92 }) disc.Fill(Box(x, 0, 14, 72), Palette.Ivory.Base);
        disc.Fill(Box(0, 72, Size, 50), Palette.Rgb(0xC98E55));
        // This strip comes last to cover the seam at 72, where the posts meet the counter.
        disc.Fill(Box(0, 70, Size, 5), Palette.Rgb(0x8A5A36));
    }
}
