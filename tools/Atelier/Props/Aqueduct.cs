/*
 * Paints an aqueduct centred on x = 0, with negative y upwards. AddTo builds it from the bottom:
 * piers, the wall with its arches, the water channel, and last the light blocks that hide the
 * joints at Spring. PierAt and Arch place everything, so piers and openings stay in line.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// Four arches with water on top. It ends within its picture: props do not know their neighbours, and two of them must look right side by
/// side as well.
/// </summary>
static class Aqueduct
{
    const int Arches = 4;
    /// <summary>
    /// Radius comes to 32.5, which makes each arch end exactly at the pier's edge, and End to 194.
    /// Arches has to be even, because Arches / 2 is a whole-number division that centres the row.
    /// </summary>
    const float Step = 91, HalfPier = 13, Radius = Step / 2 - HalfPier, End = Arches / 2 * Step + HalfPier - 1;

    /// <summary>Where the arches rest on the piers.</summary>
    const float Spring = -84;

    static readonly Tone wall = Palette.Plaster;

    public static void PaintShadow(SKCanvas canvas) => canvas.Fill(Box(-End, -30, 2 * End + 4, 22), Palette.Shadow);

    public static void AddTo(Cutout cutout)
    {
        for (int i = 0; i <= Arches; i++) AddPier(cutout, PierAt(i), (uint)i + 3);
        AddArcade(cutout);
        AddChannel(cutout);
        for (int i = 0; i <= Arches; i++) cutout.Add(Box(PierAt(i) - HalfPier - 1, -91, 2 * HalfPier + 2, 8), wall.Light);
    }

    static void AddPier(Cutout cutout, float x, uint seed) =>
        cutout.Add(Box(x - HalfPier, -86, 2 * HalfPier, 70), wall.Base, inside: canvas =>
        {
            canvas.Fill(Box(x + HalfPier - 7, -90, 9, 80), wall.Dark);
            canvas.At(x - HalfPier, Spring, stones => Surface.Courses(stones, 20, 68, wall.Dark, 13, 17, seed));
        });

    static void AddArcade(Cutout cutout)
    {
        List<SKPoint> contour = [new(-End, -132), new(End, -132), new(End, Spring)];
        // The outline comes back from right to left, so each arch also runs from its right foot
        // over the top to its left one; otherwise the contour would cross itself.
        for (int i = Arches - 1; i >= 0; i--) contour.AddRange(Arch(i, Radius, 0, -180).Points);
        contour.Add(new(-End, Spring));
        cutout.Add(new Shape([.. contour]), wall.Base, inside: canvas =>
        {
            for (int i = 0; i < Arches; i++) canvas.Pen(Arch(i, Radius + 6, 180, 360), wall.Dark, 2);
        });
    }

    static void AddChannel(Cutout cutout)
    {
        cutout.Add(Box(-End, -162, 2 * End, 20), Palette.Stone.Light);
        cutout.Add(Box(3 - End, -156, 2 * End - 6, 9), Palette.Rgb(0x6FB6DD), inside: canvas =>
        {
            for (int i = -4; i < 5; i++) canvas.Pen(Line(i * 43, -151, i * 43 + 16, -151), Palette.White, 1.8f);
        });
        // Comes last to cover the lower edge of the trough and the top of the arcade.
        cutout.Add(Box(-End, -143, 2 * End, 13), wall.Light, inside: canvas => canvas.Fill(Box(-End, -133, 2 * End, 4), wall.Dark));
    }

    static float PierAt(int i) => (i - Arches / 2) * Step;

    static Shape Arch(int i, float radius, float from, float to) => Arc(PierAt(i) + Step / 2, Spring, radius, radius, from, to);
}
