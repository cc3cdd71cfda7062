using static Atelier.Shape;

namespace Atelier;

/// <summary>The signs of the four businesses, each drawn in a square of 100 units round (0, 0).</summary>
static class Emblem
{
    public static readonly string[] Names = ["pottery", "olive", "harbor", "temple"];

    /// <param name="brightness">Of the ink: 0 is black, 1 would be gone.</param>
    public static void Paint(SKCanvas canvas, string name, float x, float y, float size, float brightness)
    {
        // The lines are equally thick on the screen, whatever the size.
        float line = 130 / size;
        SKColor ink = Palette.Grey(brightness);
        var emblem = new Cutout(line, line) { Ink = ink };
        switch (name)
        {
            case "pottery": Amphora(emblem, ink); break;
            case "olive": Branch(emblem); break;
            case "harbor": Ship(emblem, ink); break;
            case "temple": Temple(emblem); break;
        }
        canvas.At(x, y, emblem.Paint, scale: size / 100);
    }

    static void Amphora(Cutout cutout, SKColor ink)
    {
        foreach (int side in new[] { -1, 1 }) cutout.AddLine(Curve(side * 9, -34, side * 30, -33, side * 22, -8), 7);

        Shape belly = Blob(-8, 44, -25, 16, -25, -6, -11, -20, -9, -32, 9, -32, 11, -20, 25, -6, 25, 16, 8, 44);
        cutout.Add(belly, Palette.Marble, 3, 10, inside: inside =>
        {
            inside.Fill(Box(-40, -6, 80, 5), ink);
            inside.Fill(Box(-40, 15, 80, 5), ink);
            for (int x = -24; x <= 24; x += 12) inside.Fill(Poly(x - 6, 12, x, 1, x + 6, 12), ink);
        });
        cutout.Add(RoundBox(-16, -44, 32, 11, 4), Palette.Marble, 0, 3);
        cutout.Add(RoundBox(-12, 39, 24, 8, 3), Palette.Marble, 0, 3);
    }

    static void Branch(Cutout cutout)
    {
        cutout.AddLine(Curve(-32, 44, -12, 18, 6, -12, 14, -44), 6);

        Shape leaf = Blob(0, 0, 13, -9, 33, 0, 13, 9);
        ReadOnlySpan<(float X, float Y, float Turn)> leaves =
            [(-18, 28, 176), (-12, 16, 18), (-7, 8, -168), (2, -6, -2), (6, -14, -150), (12, -26, -32)];
        foreach ((float x, float y, float turn) in leaves) cutout.Add(leaf.Turn(turn).Move(x, y), Palette.Marble, 0, 5);

        foreach (int x in new[] { 1, 22 }) cutout.Add(Oval(x, 34, 10, 12), Palette.Marble, 0, 7);
    }

    static void Ship(Cutout cutout, SKColor ink)
    {
        cutout.AddLine(Line(0, -48, 0, 16), 6);

        Shape sail = Blob(-28, -40, 28, -40, 36, -20, 30, 3, -26, 3, -20, -18);
        Shape stripe = Poly(0, -50, 9, -50, 12, -18, 7, 10, -2, 10, 3, -18);
        cutout.Add(sail, Palette.Marble, 3, 9, inside: inside =>
        {
            foreach (int x in new[] { -14, 8 }) inside.Fill(stripe.Move(x, 0), ink);
        });

        Shape hull = Blob(-46, 8, -26, 14, 24, 14, 42, 0, 49, 4, 38, 32, 20, 36, -26, 36, -42, 26);
        cutout.Add(hull, Palette.Marble, 3, 9, inside: inside =>
        {
            foreach (int x in new[] { -22, -3, 16 }) inside.Fill(Oval(x, 24, 4, 4), ink);
        });
    }

    static void Temple(Cutout cutout)
    {
        foreach (int x in new[] { -33, -11, 11, 33 }) cutout.Add(Box(x - 6, -8, 12, 42), Palette.Marble, 0, 5);
        cutout.Add(Poly(-48, -16, 0, -46, 48, -16), Palette.Marble, 0, 0);
        cutout.Add(Box(-43, -16, 86, 10), Palette.Marble, 0, 4);
        cutout.Add(Box(-47, 32, 94, 12), Palette.Marble, 0, 5);
    }
}
