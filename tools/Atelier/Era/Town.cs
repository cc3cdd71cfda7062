using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The harbour city, from the sky to the foot of the screen. The arena's square stays empty: the landmark is a picture of its own and
/// covers it.
/// </summary>
static partial class Town
{
    /// <summary>The town was laid out a little narrower than the screen: it goes on beyond both edges.</summary>
    public const int Width = 1072, Rim = 4;

    public static void Paint(SKCanvas canvas)
    {
        canvas.Translate(Rim, 0);
        PaintSky(canvas);
        PaintBay(canvas);
        PaintRock(canvas);
        Shape hill = Curve(-20, 800, 120, 780, 300, 792, 430, 822, 560, 810, 760, 790, 1100, 780, 1100, 1980, -20, 1980);
        canvas.Fill(hill.Move(0, -10), Palette.Rgb(0x8D6B50));
        canvas.Fill(hill, Palette.Rgb(0xE9C68F));
        PaintStreets(canvas);
    }

    /// <summary>With the oldest part of the city on it.</summary>
    static void PaintRock(SKCanvas canvas)
    {
        Tone stone = new(0xF0CF9E, 0xD3A674, 0x9C7356);
        Cutout rock = new(2.6f, 1.4f);
        Shape cliff = Poly(-20, 860, -20, 556, 40, 540, 96, 520, 250, 522, 296, 548, 318, 610, 352, 660, 372, 740, 440, 860).Rounded(9);
        rock.Add(cliff, stone.Base, inside: inside =>
        {
            inside.Fill(Poly(-20, 500, 300, 500, 280, 560, 180, 572, 120, 560, 40, 590, -20, 580), stone.Light);
            foreach ((float x, float y, float size) in new[] { (52f, 588f, 1f), (150, 566, 1.2f), (246, 574, 0.9f) })
            {
                inside.Fill(Poly(0, 0, 30, 34, 22, 120, 40, 300, -6, 300, 6, 130, -4, 60).Scale(size, 1).Move(x, y), stone.Dark);
                inside.Fill(Poly(-34, 60, -8, 44, -4, 120, -22, 170).Scale(size, 1).Move(x, y), stone.Light);
            }
            inside.Fill(Poly(318, 560, 480, 700, 480, 900, 360, 900, 330, 720), stone.Dark);
        });
        rock.Paint(canvas);
        PaintTemple(canvas, 164, 536, 1.02f);
        PaintTree(canvas, 24, 552, 0.62f, 0);
        PaintTree(canvas, 48, 558, 0.5f, 0);
        PaintTree(canvas, 286, 556, 0.55f, 0);
        PaintTree(canvas, 310, 604, 0.5f, 1);
    }

    /// <summary>Rows of houses and trees, back to front; nearer ones are larger.</summary>
    static void PaintStreets(SKCanvas canvas)
    {
        const float squareEnds = 1100;
        int number = 0;
        bool hasSquare = false;
        foreach ((float y, float size, float step) in new[]
        {
            (842f, 0.56f, 66f), (902, 0.66f, 80), (978, 0.78f, 94), (1068, 0.92f, 112), (1176, 1.06f, 130),
            (1302, 1.22f, 150), (1446, 1.38f, 172), (1610, 1.56f, 196), (1796, 1.76f, 222), (1990, 1.9f, 240),
        })
        {
            if (y > squareEnds && !hasSquare) PaintSquare(canvas);
            hasSquare |= y > squareEnds;
            List<(float Y, Action Paint)> row = new();
            for (float x = -30 + 40 * (number % 3); x < 1130; x += step) AddToRow(canvas, row, ++number, x, y, size, step);
            foreach ((float _, Action paint) in row.OrderBy(thing => thing.Y)) paint();
        }
    }

    static void AddToRow(SKCanvas canvas, List<(float Y, Action Paint)> row, int number, float column, float line, float size, float step)
    {
        float x = column + 8 * size * Noise.Of(number, 9), y = line + 16 * size * Noise.Of(number, 6), chance = Noise.Share(number, 23);
        // The arena's own square, and the way to it.
        if (y < 1130 && x > (y > 900 ? 360 : 400)) return;
        if (chance < 0.16f)
        {
            row.Add((y, () => PaintTree(canvas, x, y, size, number % 4)));
            return;
        }
        row.Add((y, () => PaintHouse(canvas, x, y, size * 0.92f, number)));
        float tree = y + 9 * size;
        if (chance > 0.6f) row.Add((tree, () => PaintTree(canvas, x + step * 0.48f, tree, size * 0.62f, number % 4)));
    }

    static void PaintSquare(SKCanvas canvas)
    {
        canvas.Fill(Oval(736, 985, 366, 196), Palette.Rgb(0xC79D6C));
        canvas.Fill(Oval(736, 976, 360, 190), Palette.Rgb(0xF7E3BA));
        for (int i = 0; i < 26; i++) canvas.Pen(Spoke(736, 976, 352, 186, 318, 168, i * 360 / 26f), Palette.Rgb(0xE6C993), 3);
    }
}
