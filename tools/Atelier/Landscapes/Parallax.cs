/*
 * Lists the bands of the campaign's backdrop and paints them. All gives each band a name, a size
 * and a paint method, and Band wraps these into a Picture that paints nothing until it is
 * rendered. The painters work from the farthest layer to the nearest, because what comes later
 * covers what came before. In the aqueduct band one Ridge serves both a hill and the things on it:
 * asking it for the height at x keeps houses, trees and arches on the ground. A period inside a
 * painter has to agree with the width in All.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The land behind the menus, in four bands that glide at different speeds. Each repeats after 60 % of its width: the game lets the rest
/// overlap. Below its valleys a band must be as high as the tallest screen shows.
/// </summary>
static partial class Parallax
{
    static readonly Tone cloud = new(0xFFFFFF, 0xFFFFFF, 0xBFD3E6);

    public static IEnumerable<Picture> All =>
    [
        Band("far", 1800, 960, PaintMountains),
        Band("mid_far", 1950, 620, PaintAqueduct),
        Band("mid_near", 2700, 1290, PaintTown),
        Band("near", 3150, 1520, PaintMeadow),
        Band("march", 2700, 360, PaintMarch),
        Band("clouds", 1080, 150, PaintClouds),
    ];

    /// <summary>
    /// The lambda only holds on to the sizes; paint runs when Picture.Render calls it with a
    /// cleared canvas. The name ends the path, so changing it changes the file that the game has to
    /// find.
    /// </summary>
    static Picture Band(string name, int width, int height, Action<SKCanvas, float, float> paint) =>
        new("VessarkQVArt/UI/Campaign/Parallax/parallax_" + name, width, height, canvas => paint(canvas, width, height)) { Bleeds = true };

    static void PaintMountains(SKCanvas canvas, float width, float height)
    {
        // 60 % of the width in All: 0.6 × 1800 = 1080. Change one without the other and the
        // overlapping ends no longer match.
        const float period = 1080;
        // Moves zero down by 320 to make room for the clouds, which have negative heights: -215
        // lands at 105 in the picture.
        canvas.Translate(0, 320);
        Backdrop sky = new(canvas, width, height, period) { Ink = Palette.Rgb(0x9DB4CC) };
        sky.Repeat(0.3f, vista =>
        {
            AddCloud(vista, 90, -215, 0.9f);
            AddCloud(vista, 960, -140, 1.15f);
            AddCloud(vista, 520, -50, 0.75f);
        });
        Backdrop backdrop = new(canvas, width, height, period);
        backdrop.Repeat(0.6f, vista =>
        {
            for (int i = 0; i < 6; i++)
                vista.Peak(60 + i * 185, 560, 330 + 90 * Noise.Share(i, 3), 250 + 190 * Noise.Share(i, 8), (uint)i + 2);
            // Five steps of 216 make exactly one period, so the gap across the seam equals the
            // others. Drawn second, these lower peaks stand in front.
            for (int i = 0; i < 5; i++) vista.Peak(150 + i * 216, 600, 260, 190 + 70 * Noise.Share(i, 5), (uint)i + 12);
        });
        backdrop.Hill(new Ridge(period, 500, (2, 16, 0), (5, 9, 2)), Livery.Pine, 0.5f);
        backdrop.Repeat(0.5f, vista =>
        {
            for (int i = 0; i < 26; i++)
            {
                float x = i * 41.5f + 10 * Noise.Share(i, 1);
                vista.Add(Poly(x - 11, 512, x, 470 - 14 * Noise.Share(i, 2), x + 11, 512), Livery.Pine, right: 4, line: 3.4f);
            }
        });
        backdrop.Hill(new Ridge(period, 528, (1, 14, 1), (4, 10, 0)), Livery.Grass, 0.46f);
    }

    /// <summary>A bank from one edge of the screen to the other: the road of the levels comes out of it.</summary>
    static void PaintClouds(SKCanvas canvas, float width, float height)
    {
        Backdrop sky = new(canvas, width, height, width) { Ink = Palette.Rgb(0x9DB4CC) };
        sky.Repeat(0.3f, vista =>
        {
            // The box runs 80 past both edges, which keeps its ends out of sight. Joining the
            // ovals to it gives one shape with a single outline instead of twelve overlapping
            // ones.
            Shape bank = Box(-80, 48, width + 160, 50);
            for (int i = 0; i <= 11; i++)
            {
                float x = i * 98 + 30 * Noise.Share(i, 2), radius = 34 + 20 * Noise.Share(i, 5);
                bank = bank.And(Oval(x, 74 + 14 * Noise.Share(i, 7), radius * 1.5f, radius));
            }
            vista.Cutout.Add(bank.Rounded(4), cloud, 0, 12);
        });
    }

    static void AddCloud(Vista vista, float x, float y, float size)
    {
        // Common cuts the joined ovals off 16 below their middle for a flat underside. The shape
        // is built round zero, so that Scale can come before Move and leave the position alone.
        Shape shape = Oval(0, 0, 90, 26).And(Oval(-30, -20, 34, 34)).And(Oval(22, -30, 42, 42)).And(Oval(62, -10, 24, 24));
        vista.Cutout.Add(shape.Common(Box(-140, -100, 280, 116)).Rounded(4).Scale(size, size).Move(x, y), cloud, 0, 12 * size);
    }

    static void PaintAqueduct(SKCanvas canvas, float width, float height)
    {
        const float period = 1170;
        Backdrop backdrop = new(canvas, width, height, period);
        Ridge far = new(period, 200, (1, 34, 0), (3, 14, 1));
        backdrop.Hill(far, Livery.Grass, 0.42f);
        backdrop.Repeat(0.42f, vista =>
        {
            // Arches are 44 wide and 44 apart, so neighbours touch: the eleven reach from 30 to
            // 514, and the slab laid over them sticks out 4 at either end. The ground is read 22
            // in, at the middle of each arch, and the foot sinks 14 into it to leave no gap on a
            // slope.
            for (int arch = 0; arch < 11; arch++) AddArch(vista, 30 + arch * 44, far.At(52 + arch * 44) + 14);
            vista.Cutout.Add(RoundBox(26, 112, 492, 18, 2), Livery.Marble, 3, 4);
            vista.Temple(700, far.At(700) + 10, 120, 120);
            foreach ((float x, float tree) in new[] { (612f, 84f), (790, 92), (816, 70) }) vista.Cypress(x, far.At(x) + 8, tree);
            vista.House(900, far.At(900) + 8, 74, 36, Livery.Marble, Livery.Terracotta);
            vista.House(980, far.At(980) + 12, 60, 30, Livery.Marble, Livery.Terracotta);
            vista.StonePine(1060, far.At(1060) + 8, 104, 2);
        });
        Ridge near = new(period, 268, (2, 20, 2), (3, 12, 0));
        backdrop.Hill(near, Livery.Grass.Toward(Livery.Pine.Base, 0.15f), 0.38f);
        backdrop.Repeat(0.38f, vista =>
        {
            for (int i = 0; i < 9; i++)
            {
                float x = 40 + i * 128 + 30 * Noise.Share(i, 7);
                vista.Bush(x, near.At(x) + 10, 22 + 14 * Noise.Share(i, 6), Livery.Pine, (uint)i + 1);
            }
        });
    }

    /// <summary>
    /// One outline round two legs, each 8 wide, and an opening of 28, whose arc of radius 14 peaks
    /// at 148. Only the foot follows the ground; the top stays level at 128.
    /// </summary>
    static void AddArch(Vista vista, float x, float foot) => vista.Cutout.Add(Drawn($"""
        M{x} {foot} L{x} 128 L{x + 44} 128 L{x + 44} {foot} L{x + 36} {foot} L{x + 36} 162 A14 14 0 0 0 {x + 8} 162 L{x + 8} {foot} Z
        """), Livery.Marble.Base);
}
