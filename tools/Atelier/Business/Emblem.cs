using static Atelier.Shape;

namespace Atelier;

/// <summary>The signs of the four businesses, each in a square of 100 units round (0, 0).</summary>
public static class Emblem
{
    public static readonly string[] Names = ["pottery", "olive", "harbor", "temple"];

    /// <param name="depth">How dark the ink is: 1 black, 0 none.</param>
    public static void Paint(SKCanvas canvas, string name, float x, float y, float size, float depth)
    {
        float scale = size / 100;
        // The ink is measured on the screen, whatever the size of the emblem.
        var ink = Palette.Grey(1 - depth);
        var cutout = new Cutout(ink, 1.3f / scale, 1.3f / scale);
        switch (name)
        {
            case "pottery": Amphora(cutout, ink); break;
            case "olive": Branch(cutout); break;
            case "harbor": Ship(cutout, ink); break;
            case "temple": Temple(cutout); break;
            default: throw new ArgumentException($"there is no emblem \"{name}\"; there are {string.Join(", ", Names)}");
        }
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        cutout.Paint(canvas);
        canvas.Restore();
    }

    static void Amphora(Cutout c, SKColor ink)
    {
        foreach (int side in new[] { -1, 1 }) c.Line(Curve(side * 9, -34, side * 30, -33, side * 22, -8), 7);
        c.Body(Blob(-8, 44, -25, 16, -25, -6, -11, -20, -9, -32, 9, -32, 11, -20, 25, -6, 25, 16, 8, 44), Palette.Marble, 3, 10, inside =>
        {
            inside.Fill(Box(-40, -6, 80, 5), ink);
            inside.Fill(Box(-40, 15, 80, 5), ink);
            for (int i = -2; i <= 2; i++) inside.Fill(Poly(i * 12 - 6, 12, i * 12, 1, i * 12 + 6, 12), ink);
        });
        c.Body(RoundBox(-16, -44, 32, 11, 4), Palette.Marble, 0, 3);
        c.Body(RoundBox(-12, 39, 24, 8, 3), Palette.Marble, 0, 3);
    }

    static void Branch(Cutout c)
    {
        c.Line(Curve(-34, 44, -14, 18, 4, -12, 12, -44), 6);
        ReadOnlySpan<(float X, float Y, float Turn)> leaves =
            [(-21, 28, 176), (-14, 16, 18), (-9, 8, -168), (0, -6, -2), (4, -14, -150), (10, -26, -32)];
        foreach ((float x, float y, float turn) in leaves)
            c.Body(Blob(0, 0, 14, -9, 36, 0, 14, 9).Turn(turn).Move(x, y), Palette.Marble, 0, 5);
        c.Body(Oval(-2, 34, 10, 12), Palette.Marble, 0, 7);
        c.Body(Oval(20, 34, 10, 12), Palette.Marble, 0, 7);
    }

    static void Ship(Cutout c, SKColor ink)
    {
        c.Line(Line(0, -48, 0, 16), 6);
        c.Body(Blob(-28, -40, 28, -40, 36, -20, 30, 3, -26, 3, -20, -18), Palette.Marble, 3, 9, inside =>
        {
            foreach (int x in new[] { -14, 8 }) inside.Fill(Poly(x, -50, x + 9, -50, x + 12, -18, x + 7, 10, x - 2, 10, x + 3, -18), ink);
        });
        c.Body(Blob(-46, 8, -26, 14, 24, 14, 42, 0, 49, 4, 38, 32, 20, 36, -26, 36, -42, 26), Palette.Marble, 3, 9, inside =>
        {
            foreach (int x in new[] { -22, -3, 16 }) inside.Fill(Oval(x, 24, 4, 4), ink);
        });
    }

    static void Temple(Cutout c)
    {
        foreach (int x in new[] { -33, -11, 11, 33 }) c.Body(Box(x - 6, -8, 12, 42), Palette.Marble, 0, 5);
        c.Body(Poly(-48, -16, 0, -46, 48, -16), Palette.Marble, 0, 0);
        c.Body(Box(-43, -16, 86, 10), Palette.Marble, 0, 4);
        c.Body(Box(-47, 32, 94, 12), Palette.Marble, 0, 5);
    }
}
