/*
 * Paints the houses, trees and temple of the town, each at a given point and size. They share
 * Standing, which scales the canvas, hands the drawing code a cutout and a Site built on it, and
 * paints the cutout when that code returns. Solid bodies go through the site and flat shapes such
 * as trees straight into the cutout. Ground shadows go onto the canvas at once, so they end up
 * beneath. The order of adding matters: nearer parts come after those they overlap.
 */
using System.Numerics;
using static Atelier.Shape;
using static Atelier.EraPictures;

namespace Atelier;

// What stands in its streets. Each thing keeps its ink equally thick, however large it is.
static partial class Town
{
    /// <summary>
    /// Marble fills three of the five places, which makes it the likeliest wall. PaintHouse scales
    /// its draw by 4.99 here and by 3.99 for bands, so those factors must follow the lengths of the
    /// arrays.
    /// </summary>
    static readonly Tone[] walls = [Marble, new(0xFFE9BE, 0xF3CF95, 0xC99A62), Marble, new(0xF9CDB0, 0xE9A98A, 0xB87660), Marble];
    static readonly Tone[] bands = [Palette.Red, Palette.Teal, Palette.Blue, Brass];
    static readonly SKColor glass = Palette.Rgb(0x4A3B46), lit = Palette.Rgb(0xFFD36A);

    static void Standing(
        SKCanvas canvas, float x, float y, float size, Action<SKCanvas, Cutout, Site> add, float outer = 3, float yaw = -25)
    {
        canvas.At(x, y, placed =>
        {
            // Dividing by size cancels the scaling of the canvas: at size 2 an outer line of 3 is
            // 1.5 units wide and comes out as 3 again. Size must therefore be above 0.
            Cutout cutout = new(outer / size, 1.4f / size);
            add(placed, cutout, new Site(cutout, 0, 0, yaw));
            cutout.Paint(placed);
        }, scale: size);
    }

    /// <summary>No two are alike: the number decides walls, colours, windows and roof.</summary>
    static void PaintHouse(SKCanvas canvas, float x, float y, float size, int number) => Standing(canvas, x, y, size, (placed, _, site) =>
    {
        // Each trait draws with its own value of what, so the order of the calls does not matter
        // and a draw can be skipped without changing the others.
        float Chance(int what) => Noise.Share(number * 7 + what, 41);
        Tone wall = walls[(int)(Chance(1) * 4.99f)], band = bands[(int)(Chance(2) * 3.99f)];
        // One storey is 40 to 56 high, and the extra 30 makes it 70 to 86. The test for height >
        // 62 further down relies on that gap to tell the two apart.
        float width = 74 + 40 * Chance(3), depth = 56 + 14 * Chance(4), height = 40 + 16 * Chance(5) + (Chance(6) > 0.7f ? 30 : 0);
        SKColor window = Chance(9) > 0.6f ? lit : glass;

        site.Shadow(placed, 0, 0, width, depth, 2, 12);
        site.Box(0, 0, 0, width, height, depth, wall, front =>
        {
            front.Fill(Box(0, 0, width, 9), band.Base);
            PaintOpening(front, width * 0.2f - 7, 0, 14, 27, band.Dark);
            // On the front, x starts at the left edge and y rises from the foot. Stopping at width
            // - 14 keeps a window of 11 clear of the corner: a width of 100 gives windows at 48
            // and 72.
            for (float at = width * 0.48f; at < width - 14; at += 24) PaintOpening(front, at, 17, 11, 14, window);
            for (float at = 12; height > 62 && at < width - 14; at += 24) PaintOpening(front, at, height - 25, 11, 14, glass);
        }, side: side =>
        {
            side.Fill(Box(0, 0, depth, 9), band.Dark);
            PaintOpening(side, depth * 0.42f, 17, 11, 14, glass);
        });
        if (Chance(7) > 0.22f) site.RidgeAcross(0, height, 0, width, 20 + 8 * Chance(8), depth, Tiles, wall, 7);
        else AddTerrace(site, width, height, depth, wall);
        if (Chance(10) > 0.72f) AddAwning(site, width, depth, band);
    });

    static void PaintOpening(SKCanvas wall, float x, float y, float width, float height, SKColor color)
    {
        wall.Fill(RoundBox(x - 2, y - 2, width + 4, height + 4, width * 0.3f), Cream.Dark);
        wall.Fill(RoundBox(x, y, width, height, width * 0.3f), color);
    }

    static void AddTerrace(Site site, float width, float height, float depth, Tone wall)
    {
        // The slab is 5 thick and juts out 3 on each side; the hut on it therefore starts at
        // height + 5.
        site.Box(0, height, 0, width + 6, 5, depth + 6, wall);
        site.Box(width * 0.18f, height + 5, 4, width * 0.4f, 17, depth * 0.5f, wall, front =>
            PaintOpening(front, width * 0.12f, 0, 10, 13, glass));
    }

    static void AddAwning(Site site, float width, float depth, Tone cloth)
    {
        // The cloth climbs 10 while it goes back 15, a slope about 18 long. Starting 15 in front
        // of the house at height 21, its 18 units thus end at the wall, at about 31. The direction
        // is normalized so that the box is measured in true units.
        Vector3 slope = Vector3.Normalize(new Vector3(0, 10, 15));
        for (int stripe = 0; stripe < 4; stripe++)
            site.Face(new Vector3(width * 0.04f + stripe * 11, 21, -depth / 2 - 15), Vector3.UnitX, slope, Box(0, 0, 11, 18),
                stripe % 2 == 0 ? cloth.Base : Cream.Light);
    }

    /// <param name="kind">0 a cypress, 1 a stone pine, 2 and 3 round ones.</param>
    static void PaintTree(SKCanvas canvas, float x, float y, float size, int kind) => Standing(canvas, x, y, size, (placed, tree, _) =>
    {
        placed.Shadow(5, 0, kind == 0 ? 15 : 28, 8);
        if (kind == 0)
        {
            tree.Add(Rod(0, 0, 0, -18, 7), Palette.DarkWood, 1, 2);
            tree.Add(Blob(-15, -18, -16, -52, -8, -92, 0, -112, 8, -92, 16, -52, 15, -18, 0, -10),
                new Tone(0x5F9B62, 0x3A7350, 0x24513F), 4, 9);
        }
        else if (kind == 1)
        {
            tree.Add(Curve(0, 0, 3, -30, -2, -62).Tube(10, 7), Palette.Wood, 1, 2);
            Foliage.AddTo(tree, 24, -68, 24, 14, Palette.DarkLeaf, 4, 8);
            // The crown comes after the two side clumps, so it overlaps them and the top of the
            // trunk.
            Foliage.AddTo(tree, -24, -69, 25, 15, Palette.DarkLeaf, 7, 8);
            Foliage.AddTo(tree, 0, -80, 36, 19, Palette.DarkLeaf, 9, 11);
        }
        else
        {
            tree.Add(Rod(0, 0, 0, -24, 9, 7), Palette.DarkWood, 1, 2);
            Foliage.AddTo(tree, 0, -44, 29, 26, kind == 2 ? Palette.Leaf : Palette.OliveLeaf, (uint)kind);
        }
    });

    static void PaintTemple(SKCanvas canvas, float x, float y, float size) => Standing(canvas, x, y, size, (_, _, site) =>
    {
        const float width = 150, depth = 92, height = 54;
        site.Box(0, 0, 0, width + 26, 8, depth + 22, Marble);
        site.Box(0, 8, 0, width + 12, 7, depth + 10, Marble);
        site.Box(0, 15, 6, width - 24, height, depth - 26, new Tone(0xC9A98A, 0xB08A70, 0x84635A));
        // The farther side column goes first. The loop stops before i = 0, since that corner
        // column is the last of the front row, at x = 67.
        for (int i = 2; i > 0; i--) site.Drum(width / 2 - 8, 15, -depth / 2 + 6 + i * 27, 6, 5, height, Marble);
        for (int i = 0; i < 6; i++) site.Drum(-width / 2 + 8 + i * (width - 16) / 5, 15, -depth / 2 + 6, 6, 5, height, Marble);
        // The stripes are 200 long, more than the 154 of the front and the 96 of the side, so they
        // run the whole way round.
        site.Box(0, 15 + height, 0, width + 4, 11, depth + 4, Marble,
            front => front.Fill(Box(0, 3, 200, 5), Palette.Blue.Base), side: side => side.Fill(Box(0, 3, 200, 5), Palette.Blue.Dark));
        site.RidgeAway(0, 26 + height, 0, width + 4, 32, depth + 4, Tiles, Marble, 7, gable =>
        {
            gable.Fill(Poly(18, 4, width - 14, 4, width / 2 + 2, 27), Palette.Blue.Base);
            gable.Fill(Oval(width / 2 + 2, 11, 7, 7), Brass.Light);
        });
    }, 2.6f, -20);
}
