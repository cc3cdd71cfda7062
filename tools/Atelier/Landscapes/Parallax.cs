using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The land behind the menus, in four bands that glide at different speeds. Each repeats after 60 % of its width: the game lets the rest
/// overlap. Below its valleys a band must be as high as the tallest screen shows.
/// </summary>
static class Parallax
{
    public static IEnumerable<Picture> All =>
    [
        Band("far", 1800, 960, PaintMountains),
        Band("mid_far", 1950, 620, PaintAqueduct),
        Band("mid_near", 2700, 1290, PaintTown),
        Band("near", 3150, 1520, PaintMeadow),
    ];

    static Picture Band(string name, int width, int height, Action<SKCanvas, float, float> paint) =>
        new("VessarkQVArt/UI/Campaign/Parallax/parallax_" + name, width, height, canvas => paint(canvas, width, height)) { Bleeds = true };

    static void PaintMountains(SKCanvas canvas, float width, float height)
    {
        const float period = 1080;
        canvas.Translate(0, 320);
        var sky = new Backdrop(canvas, width, height, period) { Ink = Palette.Rgb(0x9DB4CC) };
        sky.Repeat(0.3f, vista =>
        {
            AddCloud(vista, 90, -215, 0.9f);
            AddCloud(vista, 960, -140, 1.15f);
            AddCloud(vista, 520, -50, 0.75f);
        });
        var backdrop = new Backdrop(canvas, width, height, period);
        backdrop.Repeat(0.6f, vista =>
        {
            for (int i = 0; i < 6; i++) vista.Peak(60 + i * 185, 560, 330 + 90 * Vista.Chance(i, 3), 250 + 190 * Vista.Chance(i, 8), (uint)i + 2);
            for (int i = 0; i < 5; i++) vista.Peak(150 + i * 216, 600, 260, 190 + 70 * Vista.Chance(i, 5), (uint)i + 12);
        });
        backdrop.Hill(new Ridge(period, 500, (2, 16, 0), (5, 9, 2)), Livery.Pine, 0.5f);
        backdrop.Repeat(0.5f, vista =>
        {
            for (int i = 0; i < 26; i++)
            {
                float x = i * 41.5f + 10 * Vista.Chance(i, 1);
                vista.Add(Poly(x - 11, 512, x, 470 - 14 * Vista.Chance(i, 2), x + 11, 512), Livery.Pine, right: 4, line: 3.4f);
            }
        });
        backdrop.Hill(new Ridge(period, 528, (1, 14, 1), (4, 10, 0)), Livery.Grass, 0.46f);
    }

    static void AddCloud(Vista vista, float x, float y, float size)
    {
        Shape cloud = Oval(0, 0, 90, 26).And(Oval(-30, -20, 34, 34)).And(Oval(22, -30, 42, 42)).And(Oval(62, -10, 24, 24)).Common(Box(-140, -100, 280, 116));
        vista.Cutout.Add(cloud.Rounded(4).Scale(size, size).Move(x, y), new Tone(0xFFFFFF, 0xFFFFFF, 0xBFD3E6), 0, 12 * size);
    }

    static void PaintAqueduct(SKCanvas canvas, float width, float height)
    {
        const float period = 1170;
        var backdrop = new Backdrop(canvas, width, height, period);
        var far = new Ridge(period, 200, (1, 34, 0), (3, 14, 1));
        backdrop.Hill(far, Livery.Grass, 0.42f);
        backdrop.Repeat(0.42f, vista =>
        {
            for (int arch = 0; arch < 11; arch++) AddArch(vista, 30 + arch * 44, far.At(52 + arch * 44) + 14);
            vista.Cutout.Add(RoundBox(26, 112, 492, 18, 2), Livery.Marble, 3, 4);
            vista.Temple(700, far.At(700) + 10, 120, 120);
            foreach ((float x, float tree) in new[] { (612f, 84f), (790, 92), (816, 70) }) vista.Cypress(x, far.At(x) + 8, tree);
            vista.House(900, far.At(900) + 8, 74, 36, Livery.Marble, Livery.Terracotta);
            vista.House(980, far.At(980) + 12, 60, 30, Livery.Marble, Livery.Terracotta);
            vista.StonePine(1060, far.At(1060) + 8, 104, 2);
        });
        var near = new Ridge(period, 268, (2, 20, 2), (3, 12, 0));
        backdrop.Hill(near, Livery.Grass.Toward(Livery.Pine.Base, 0.15f), 0.38f);
        backdrop.Repeat(0.38f, vista =>
        {
            for (int i = 0; i < 9; i++)
            {
                float x = 40 + i * 128 + 30 * Vista.Chance(i, 7);
                vista.Bush(x, near.At(x) + 10, 22 + 14 * Vista.Chance(i, 6), Livery.Pine, (uint)i + 1);
            }
        });
    }

    static void AddArch(Vista vista, float x, float foot) => vista.Cutout.Add(Drawn($"""
        M{x} {foot} L{x} 128 L{x + 44} 128 L{x + 44} {foot} L{x + 36} {foot} L{x + 36} 162 A14 14 0 0 0 {x + 8} 162 L{x + 8} {foot} Z
        """), Livery.Marble.Base);

    static void PaintTown(SKCanvas canvas, float width, float height)
    {
        const float period = 1620;
        var backdrop = new Backdrop(canvas, width, height, period, 4.2f);
        var ridge = new Ridge(period, 240, (1, 40, 2), (2, 20, 0), (5, 7, 1));
        backdrop.Hill(ridge, Livery.Grass, 0.27f, inside: inside =>
        {
            // A vineyard.
            for (float x = 0; x < width; x += period)
                for (int row = 0; row < 7; row++)
                    inside.Pen(Curve(x + 330, ridge.At(330) + 30 + row * 22, x + 440, ridge.At(440) + 26 + row * 23, x + 560, ridge.At(560) + 34 + row * 22), Livery.Grass.Dark, 8);
        });
        backdrop.Repeat(0.27f, vista =>
        {
            vista.Wall(1000, ridge.At(1000) + 44, 330, 84, Livery.Marble, 17, 0.03f, 4);
            vista.Tower(846, ridge.At(846) + 42, 62, 150, Livery.Marble, Livery.Terracotta, 3);
            vista.Tower(1154, ridge.At(1154) + 46, 62, 150, Livery.Marble, Livery.Terracotta, 6);
            vista.Arch(1000, ridge.At(1000) + 44, 46, 60);
            vista.Flag(1000, ridge.At(1000) - 46, 60, Livery.Coral, 42);
            vista.House(250, ridge.At(250) + 26, 150, 60, Livery.Marble, Livery.Terracotta);
            foreach ((float x, float tree) in new[] { (132f, 176f), (700, 190), (1530, 150) }) vista.StonePine(x, ridge.At(x) + 23, tree, (uint)x);
            foreach ((float x, float tree) in new[] { (356f, 130f), (392, 104), (1276, 140), (1320, 112) }) vista.Cypress(x, ridge.At(x) + 24, tree);
            foreach ((float x, float radius) in new[] { (610f, 38f), (1440, 44) }) vista.Bush(x, ridge.At(x) + 26, radius, Livery.Pine, (uint)x);
        });
        backdrop.Hill(new Ridge(period, 470, (1, 30, 0), (3, 16, 1)), Livery.Grass.Toward(Livery.Pine.Base, 0.22f), 0.22f);
        backdrop.Hill(new Ridge(period, 730, (2, 30, 1), (3, 12, 2)), Livery.Grass.Toward(Livery.Pine.Base, 0.34f), 0.22f);
    }

    /// <summary>Dark and calm: cards and text stand on it.</summary>
    static void PaintMeadow(SKCanvas canvas, float width, float height)
    {
        const float period = 1890, haze = 0.12f;
        var grass = new Tone(0x7DA652, 0x56864A, 0x3A6444);
        var backdrop = new Backdrop(canvas, width, height, period, 4.4f) { Air = Palette.Rgb(0x9FC09A), Ink = Palette.Rgb(0x1F3A30) };
        var ridge = new Ridge(period, 150, (1, 34, 0), (2, 22, 2), (5, 8, 0));
        backdrop.Hill(ridge, grass, haze);
        backdrop.Repeat(haze, vista =>
        {
            vista.Column(470, ridge.At(470) + 24, 34, 118, Livery.Marble);
            vista.Cutout.At(576, ridge.At(576) + 26, () => vista.Column(0, 0, 32, 96, Livery.Marble), -78);
            float rock = ridge.At(1250);
            vista.Add(Poly(1250, rock + 30, 1262, rock - 14, 1296, rock - 26, 1332, rock - 4, 1344, rock + 30), Vista.Rock, right: 14, below: 4);
            foreach ((float x, float radius) in new[] { (120f, 62f), (520, 30), (930, 56), (1368, 34), (1650, 66) }) vista.Bush(x, ridge.At(x) + 28, radius, Livery.Pine, (uint)x);
            foreach ((float x, float radius) in new[] { (208f, 44f), (1012, 40), (1742, 42) }) vista.Bush(x, ridge.At(x) + 33, radius, grass, (uint)x);
            for (int i = 0; i < 40; i++) AddTuft(vista, i * 47 + 20 * Vista.Chance(i, 2), 40 + 110 * Vista.Chance(i, 9), ridge, grass.Dark);
        });
        backdrop.Hill(new Ridge(period, 470, (1, 40, 1), (3, 14, 0)), grass.Toward(grass.Dark, 0.28f), haze, inked: false);
        backdrop.Hill(new Ridge(period, 860, (2, 34, 0), (3, 12, 1)), grass.Toward(grass.Dark, 0.5f), haze, inked: false);
    }

    static void AddTuft(Vista vista, float x, float below, Ridge ridge, SKColor color)
    {
        float y = ridge.At(x) + below;
        vista.Cutout.AddLine(Curve(x, y, x - 2, y - 9, x - 6, y - 15), 4, color, 0.5f);
        vista.Cutout.AddLine(Curve(x + 6, y, x + 8, y - 10, x + 13, y - 16), 4, color, 0.5f);
    }
}
