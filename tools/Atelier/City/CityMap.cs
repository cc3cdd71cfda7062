/*
 * Paints the land round the board in two ways: the main picture places nearly everything by hand,
 * while the side pictures scatter fields, hills, towns and trees by noise from a seed. Both
 * measure from the upper left corner with y growing downwards, and share the same small painters.
 * Everything goes straight to the canvas, so the order is paper, fields, water and ways, then what
 * stands on them. For hills, trees and towns, x and y give the foot, and the shape rises above it.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The land round the board: a map painted on parchment. It is always pale, because the income line is written straight on it, and its
/// lines are sepia, because it lies farther away than the board.
/// </summary>
static class CityMap
{
    static readonly SKColor paper = Palette.Rgb(0xF4E7C8), sepia = Palette.Rgb(0xC9A877);
    static readonly SKColor olive = Palette.Rgb(0xD5D6A0), sea = Palette.Rgb(0xC6DDD9), hill = Palette.Rgb(0xE9D3A4);

    public static Picture Picture => new("AIGenAssets/Obrent/World/board_background_s5", 1080, 1920, canvas =>
    {
        canvas.DrawColor(paper);
        PaintFields(canvas);
        PaintWays(canvas);
        // Hills stand 165 apart and are about 192 broad, as PaintHill takes half the breadth, so
        // they overlap into a range.
        for (int i = 0; i < 7; i++)
            PaintHill(canvas, 60 + i * 165 + 24 * Noise.Of(i, 3), 236 + 16 * Noise.Of(i, 5), 96 + 20 * Noise.Of(i, 8),
                58 + 14 * Noise.Of(i, 9));
        // Has to follow the range, because its fields cover the feet of the outer hills, and
        // PaintWays, because it repaints the top of the river.
        PaintSpring(canvas);
        foreach ((float x, float y) in new[]
        {
            (1020f, 560f), (1052, 1230), (26, 1010), (62, 1360), (30, 610), (1046, 880),
            (70, 1560), (990, 1560), (700, 1600), (420, 1690), (250, 1580),
        })
            PaintHill(canvas, x, y, 62, 38);
        PaintTrees(canvas);
        foreach ((float x, float y) in new[] { (1040f, 1120f), (40, 1260), (1030, 330), (520, 1640) }) PaintTown(canvas, x, y);
    })
    {
        PerUnit = 128,
        Bleeds = true,
    };

    /// <summary>More of that land, for beside the board on wide screens. Whatever lies on it, enough remains to be seen.</summary>
    public static Picture Side(string path, uint seed) => new(path, 776, 1344, canvas =>
    {
        canvas.DrawColor(paper);
        // Fields are about 240 high and 190 apart, so they merge into one strip; adding i to the
        // seed gives each its own edge.
        for (int i = 0; i < 7; i++) PaintField(canvas, 388 + 300 * Noise.Of(i, seed), 100 + i * 190, 250, 120, seed + (uint)i);
        // The river swings 190 to each side of the middle, 388, and the seed shifts the wave.
        // Drawing and the test for free places both use this function, so they agree.
        float RiverAt(float y) => 388 + 190 * MathF.Sin(y / 260 + seed * 1.7f);
        // Points run from y -100 to 1400, past both ends of the 1344 high picture, so the river's
        // ends stay out of sight.
        PaintWay(canvas, sea, 34, Curve([.. Enumerable.Range(-1, 16).Select(i => new SKPoint(RiverAt(i * 100), i * 100))]));
        for (int place = 0; place < 36; place++)
        {
            // A grid of 4 columns and 9 rows, relying on whole-number division: place 7 is column
            // 3, row 1, so x 706 and y 240 before the noise.
            float x = 70 + place % 4 * 212 + 34 * Noise.Of(place, seed + 1), y = 90 + place / 4 * 150 + 30 * Noise.Of(place, seed + 2);
            // Leaves out whatever would stand in the river, measured 20 above the foot. A hill
            // reaches 66 to each side and the river with its banks 20, together 86, so 96 leaves
            // some room.
            if (MathF.Abs(x - RiverAt(y - 20)) < 96) continue;
            float kind = Noise.Share(place, seed + 3);
            // Below 0.45 a hill, from there to below 0.62 a town, otherwise three cypresses; 0.5
            // gives a town.
            if (kind < 0.45f) PaintHill(canvas, x, y, 66, 42);
            else if (kind < 0.62f) PaintTown(canvas, x, y);
            else for (int i = 0; i < 3; i++) PaintCypress(canvas, x + i * 17 - 17, y + i % 2 * 8, 40);
        }
    })
    { Bleeds = true };

    static void PaintFields(SKCanvas canvas)
    {
        uint seed = 0;
        // The seed is raised before use, so these fields take 1 to 6; PaintSpring uses 8 and 9,
        // and no two edges share a seed.
        foreach ((float x, float y, float radiusX, float radiusY) in new[]
        {
            (60f, 470f, 190f, 240f), (1050, 760, 180, 300), (20, 1220, 170, 260),
            (1040, 1420, 200, 230), (560, 1650, 420, 120), (500, 240, 330, 90),
        })
            PaintField(canvas, x, y, radiusX, radiusY, ++seed);
    }

    static void PaintField(SKCanvas canvas, float x, float y, float radiusX, float radiusY, uint seed)
    {
        SKPoint[] edge = new SKPoint[14];
        for (int i = 0; i < edge.Length; i++)
        {
            // One factor stretches both radii, so a point moves straight out from or in towards
            // the centre: noise of 0.5 gives 1.08 and turns a radius of 190 into 205.2.
            float reach = 1 + 0.16f * Noise.Of(i, seed);
            edge[i] = OnOval(x, y, radiusX * reach, radiusY * reach, i * 360f / edge.Length);
        }
        canvas.Fill(Blob(edge), olive);
    }

    /// <summary>The river comes from the hills at the upper left and leaves at the lower right.</summary>
    static void PaintWays(SKCanvas canvas)
    {
        PaintWay(canvas, sea, 28, Curve(-30, 250, 60, 300, 40, 420, 90, 560, 30, 760, 60, 980, 20, 1130));
        // Comes in at x 1110 and goes out at -30, both 30 beyond the picture, so its ends are not
        // seen.
        PaintWay(canvas, sea, 34, Curve(1110, 960, 1040, 1040, 1060, 1180, 1010, 1300, 1050, 1460, 1000, 1600, 900, 1680, 760, 1700, 560,
            1760, 300, 1740, 120, 1800, -30, 1790));
        PaintWay(canvas, hill, 12, Curve(1110, 250, 1010, 330, 1040, 480, 1000, 620, 1050, 760, 1110, 800));
        PaintWay(canvas, hill, 12, Curve(-30, 1420, 60, 1460, 40, 1560, 140, 1620, 330, 1640, 470, 1590, 540, 1500));
    }

    static void PaintWay(SKCanvas canvas, SKColor color, float width, Shape way)
    {
        // The broader sepia line goes first and shows 3 on each side as a bank: a river of 28 lies
        // on a line of 34.
        canvas.Pen(way, sepia, width + 6);
        canvas.Pen(way, color, width);
    }

    static void PaintSpring(SKCanvas canvas)
    {
        PaintField(canvas, 24, 300, 96, 78, 8);
        PaintField(canvas, 1062, 306, 100, 84, 9);
        PaintWay(canvas, sea, 28, Curve(-30, 300, 40, 330, 40, 422));
        // Water without banks, laid over the place where the new stretch meets the old river, so
        // that no sepia line crosses it.
        canvas.Pen(Line(40, 422, 46, 450), sea, 28);
    }

    /// <summary>
    /// The width is half the breadth: 62 and 38 give a hill 124 broad and 38 high. The ridge is an
    /// open curve, so its pen line leaves the foot free, and it comes last to cover the edge of the
    /// shade.
    /// </summary>
    static void PaintHill(SKCanvas canvas, float x, float y, float width, float height)
    {
        Shape ridge = Curve(-1, 0, -0.45f, -0.55f, -0.1f, -1, 0.12f, -0.94f, 0.5f, -0.45f, 1, 0).Scale(width, height).Move(x, y);
        Shape shade = Poly(0.02f, -1, 0.14f, -0.93f, 0.5f, -0.45f, 1, 0, 0.3f, 0, 0.16f, -0.5f).Scale(width, height).Move(x, y);
        canvas.Fill(ridge, hill);
        canvas.Fill(shade, Palette.Rgb(0xDDC18C));
        canvas.Pen(ridge, sepia, 3);
    }

    static void PaintTrees(SKCanvas canvas)
    {
        foreach ((float x, float y, int count) in new[]
        {
            (54f, 360f, 3), (1034, 430, 3), (1060, 690, 2), (16, 860, 2), (48, 1140, 3), (1038, 1000, 2), (1024, 1370, 3), (36, 1480, 2),
            (860, 1600, 3), (180, 1690, 3), (600, 1600, 2), (330, 262, 2), (800, 266, 3),
        })
            for (int i = 0; i < count; i++) PaintCypress(canvas, x + i * 17 - count * 8, y + i % 2 * 8, 34 + 6 * (i % 2));
    }

    static void PaintCypress(SKCanvas canvas, float x, float y, float height)
    {
        Shape tree = Blob(-0.15f, -0.12f, -0.14f, -0.5f, 0, -1, 0.14f, -0.5f, 0.15f, -0.12f).Scale(height, height).Move(x, y);
        // The crown starts at 0.12 of the height, about 4 for a tree of 34, so a trunk of 8 runs
        // up behind it without a gap.
        canvas.Pen(Line(x, y, x, y - 8), sepia, 3);
        canvas.Fill(tree, Palette.Rgb(0xBDC084));
        canvas.Pen(tree, Palette.Rgb(0x9FA86A), 2.4f);
    }

    static void PaintTown(SKCanvas canvas, float x, float y)
    {
        // Houses are listed from the farthest to the nearest, 0, 3 and 12 down, so that the front
        // one covers the others.
        foreach ((float left, float down, float width, float height) in new[] { (-16f, 0f, 22f, 16f), (12, 3, 26, 15), (-2, 12, 20, 13) })
        {
            float middle = x + left, top = y + down - height;
            Shape wall = Box(middle - width / 2, top, width, height);
            // Eaves jut out by 0.12 of the width on each side, about 2.6 for a house of 22; the
            // roof is 11 high on every house.
            Shape roof = Poly(middle - width * 0.62f, top, middle, top - 11, middle + width * 0.62f, top);
            foreach ((Shape part, uint color) in new[] { (wall, 0xFFF8E4u), (roof, 0xE3A47Cu) })
            {
                canvas.Fill(part, Palette.Rgb(color));
                canvas.Pen(part, sepia, 2.4f);
            }
        }
    }
}
