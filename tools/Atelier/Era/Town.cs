using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The harbour city, from the sky to the foot of the screen. The arena's square stays empty: the landmark is a picture of its own and covers it.
/// </summary>
static partial class Town
{
    const float Width = 1072;

    public static void Paint(SKCanvas canvas)
    {
        PaintSky(canvas);
        PaintBay(canvas);
        PaintRock(canvas);
        Shape hill = Curve(-20, 800, 120, 780, 300, 792, 430, 822, 560, 810, 760, 790, 1100, 780, 1100, 1980, -20, 1980);
        canvas.Fill(hill.Move(0, -10), Palette.Rgb(0x8D6B50));
        canvas.Fill(hill, Palette.Rgb(0xE9C68F));
        PaintStreets(canvas);
    }

    static void PaintSky(SKCanvas canvas)
    {
        foreach ((float y, uint color) in new[] { (0f, 0x9CCBD3u), (215, 0xB9D8D2u), (330, 0xD8E0C6u), (425, 0xF2E2B8u), (505, 0xFAD9A0u) })
            canvas.Fill(Box(0, y, Width, 800), Palette.Rgb(color));
        canvas.Fill(Oval(560, 470, 74, 74), Palette.Rgb(0xFFF0C4));
        canvas.Fill(Oval(560, 470, 56, 56), Palette.Rgb(0xFFF9E2));
        foreach ((float x, float y, float size) in new[] { (180f, 372f, 110f), (850, 355, 130), (520, 330, 80) })
        {
            Shape cloud = Blob(-1, 0.09f, -0.6f, -0.09f, -0.2f, -0.22f, 0.25f, -0.15f, 0.6f, -0.07f, 1, 0.09f, 0, 0.14f);
            canvas.Fill(cloud.Scale(size, size).Move(x, y), Palette.Rgb(0xFFF4DA));
            canvas.Fill(Blob(-0.8f, 0.11f, 0, 0.03f, 0.8f, 0.11f, 0, 0.15f).Scale(size, size).Move(x, y), Palette.Rgb(0xF3DDB4));
        }
        canvas.Fill(Blob(-20, 620, -20, 500, 110, 470, 220, 512, 330, 482, 470, 540, 600, 522, 700, 470, 800, 440, 900, 492, 1000, 462, 1100, 500, 1100, 620), Palette.Rgb(0xB7B4B4));
        canvas.Fill(Blob(560, 620, 640, 548, 760, 520, 850, 552, 960, 520, 1100, 560, 1100, 620), Palette.Rgb(0x94A3A6));
    }

    static void PaintBay(SKCanvas canvas)
    {
        canvas.Fill(Box(0, 566, Width, 340), Palette.Rgb(0x4E97AC));
        canvas.Fill(Box(0, 566, Width, 26), Palette.Rgb(0x86BDBF));
        canvas.Fill(Box(0, 592, Width, 44), Palette.Rgb(0x68AAB6));
        for (int i = 0; i < 60; i++)
        {
            float x = (i * 397 + 90) % Width, y = 575 + i * 4.2f;
            canvas.Pen(Line(x, y, x + 10 + i * 0.7f, y), Palette.Rgb(0xD7ECE0), 2 + i * 0.03f);
        }
        for (int i = 0; i < 9; i++) canvas.Pen(Line(526 + 7 * Noise.Of(i, 4), 574 + i * 9, 596 + 9 * Noise.Of(i, 8), 574 + i * 9), Palette.Rgb(0xFFEFC0), 4);
        PaintShip(canvas, 356, 622, 0.46f, Palette.Blue);
        PaintShip(canvas, 452, 604, 0.36f, EraPictures.Brass);
        PaintShip(canvas, 392, 716, -0.8f, Palette.Red);
    }

    /// <param name="size">Below 0 it sails to the left.</param>
    static void PaintShip(SKCanvas canvas, float x, float y, float size, Tone sail)
    {
        float scale = MathF.Abs(size);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size, scale);
        canvas.Fill(Oval(0, 4, 62, 8), Palette.Rgb(0xCFE3DC));
        var ship = new Cutout(2.4f / scale, 1.3f / scale);
        ship.Add(Rod(0, 0, 0, -92, 5, 4), Palette.Wood, 1, 1);
        ship.Add(Blob(-34, -80, 34, -80, 42, -52, 36, -24, 0, -20, -34, -25, -27, -52), sail, 3, 7, inside: inside => inside.Fill(Box(-8, -90, 16, 80), EraPictures.Cream.Light));
        ship.Add(Blob(-54, -16, -30, -8, 30, -8, 56, -26, 60, -20, 46, 6, -40, 6, -58, -12), Palette.Wood, 2.4f, 6, inside: inside => inside.Fill(Box(-60, -8, 130, 4), Palette.Red.Base));
        ship.Paint(canvas);
        canvas.Restore();
    }

    /// <summary>With the oldest part of the city on it.</summary>
    static void PaintRock(SKCanvas canvas)
    {
        var stone = new Tone(0xF0CF9E, 0xD3A674, 0x9C7356);
        var rock = new Cutout(2.6f, 1.4f);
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
        foreach ((float x, float y, float size, int kind) in new[] { (24f, 552f, 0.62f, 0), (48, 558, 0.5f, 0), (286, 556, 0.55f, 0), (310, 604, 0.5f, 1) }) PaintTree(canvas, x, y, size, kind);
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
            var row = new List<(float Y, Action Paint)>();
            for (float x = -30 + 40 * (number % 3); x < 1130; x += step) AddToRow(canvas, row, ++number, x, y, size, step);
            foreach ((float _, Action paint) in row.OrderBy(thing => thing.Y)) paint();
        }
    }

    static void AddToRow(SKCanvas canvas, List<(float Y, Action Paint)> row, int number, float column, float line, float size, float step)
    {
        float x = column + 8 * size * Noise.Of(number, 9), y = line + 16 * size * Noise.Of(number, 6), chance = (Noise.Of(number, 23) + 1) / 2;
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
        for (int i = 0; i < 26; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 26);
            canvas.Pen(Line(736 + 318 * cos, 976 + 168 * sin, 736 + 352 * cos, 976 + 186 * sin), Palette.Rgb(0xE6C993), 3);
        }
    }
}
