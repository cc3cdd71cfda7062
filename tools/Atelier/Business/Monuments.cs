/*
 * Draws the landmarks of the plan in flat colours, straight onto the canvas. The methods share no
 * state and know nothing of their place: Plan and Waterside hand them to canvas.At, which moves
 * and mostly turns them. They paint from the ground up, and often a later, smaller fill leaves
 * just a rim of the one before, so the order of the calls makes the picture.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Famous buildings seen from above, each drawn round (0, 0).</summary>
static class Monuments
{
    public static void Bridge(SKCanvas canvas)
    {
        // The piers part the stream.
        foreach (int pier in new[] { -24, 24 })
            canvas.Fill(Poly(-23, pier, -15, pier - 6, 15, pier - 6, 23, pier, 15, pier + 6, -15, pier + 6), Pigment.Stone);
        // The roadway lies over the piers, whose points stand out 8 on either side of it.
        canvas.Fill(Box(-15, -58, 30, 116), Pigment.Stone);
        canvas.Fill(Box(-10, -60, 20, 120), Pigment.Joint);
    }

    /// <summary>Rings of seats round the sand, parted by stairs.</summary>
    public static void Arena(SKCanvas canvas)
    {
        canvas.Fill(Oval(0, 0, 124, 98), Pigment.Street);
        canvas.Fill(Oval(0, 0, 108, 82), Pigment.Stone);
        // The rings have radii of 93 by 68, 78 by 54 and 63 by 40; the last lies just outside the
        // sand of 60 by 38 and becomes its rim.
        for (int ring = 1; ring < 4; ring++) canvas.Stroke(Oval(0, 0, 108 - ring * 15, 82 - ring * 14), Pigment.Joint, 2.6f, (uint)ring);
        canvas.Fill(Oval(0, 0, 60, 38), Pigment.Sand);
        // 32 stairs, 11.25 degrees apart, make the full 360. They run from the outer edge in to
        // the second ring, 78 by 54.
        for (int i = 0; i < 32; i++) canvas.Stroke(Spoke(0, 0, 107, 81, 78, 54, i * 11.25f), Pigment.Joint, 2, (uint)i);
    }

    public static void Circus(SKCanvas canvas)
    {
        // The radius of each of these boxes is half its height, which makes the ends half circles;
        // a change of height must change the radius too.
        canvas.Fill(RoundBox(-186, -56, 372, 112, 56), Pigment.Street);
        canvas.Fill(RoundBox(-172, -44, 344, 88, 44), Pigment.Stone);
        canvas.Fill(RoundBox(-156, -28, 312, 56, 28), Pigment.Sand);
        canvas.Stroke(RoundBox(-156, -28, 312, 56, 28), Pigment.Joint, 2.6f);
        canvas.Stroke(Line(-96, 0, 96, 0), Pigment.Joint, 7);
        canvas.Fill(Oval(0, 0, 8, 8), Pigment.Stone);
        for (int gate = -2; gate <= 2; gate++) canvas.Stroke(Line(-134, gate * 10, -122, gate * 10), Pigment.Joint, 2.4f);
    }

    /// <summary>Half rings of seats before the stage.</summary>
    public static void Theatre(SKCanvas canvas)
    {
        canvas.Fill(Oval(0, 6, 76, 72), Pigment.Street);
        canvas.Within(Box(-80, -80, 160, 80), inside =>
        {
            inside.Fill(Oval(0, 0, 62, 62), Pigment.Stone);
            // 13 stairs, 15 degrees apart, go from 0 to -180 with both ends included: the upper
            // half, which is what the clip lets through.
            for (int i = 0; i < 13; i++) inside.Stroke(Spoke(0, 0, 62, 62, 24, 24, i * -15), Pigment.Joint, 2, (uint)i);
            inside.Stroke(Oval(0, 0, 42, 42), Pigment.Joint, 2.6f);
            inside.Fill(Oval(0, 0, 24, 24), Pigment.Sand);
        });
        canvas.Fill(Box(-60, 4, 120, 24), Pigment.Roofs[0]);
        canvas.Stroke(Box(-60, 4, 120, 24), Pigment.Stone, 3);
    }

    public static void Forum(SKCanvas canvas)
    {
        canvas.Fill(Box(-74, -52, 148, 104), Pigment.Street);
        canvas.Fill(Box(-62, -40, 124, 80), Pigment.Shore);
        canvas.Stroke(Box(-62, -40, 124, 80), Pigment.Stone, 3);
        // Two rows of eight columns, 14 apart from x = -49 to 49, so that they stand evenly in the
        // court.
        for (int i = 0; i < 8; i++)
            foreach (int y in new[] { -29, 29 })
                canvas.Fill(Oval(-49 + i * 14, y, 2.8f, 2.8f), Pigment.Stone);
    }

    public static void Lighthouse(SKCanvas canvas)
    {
        canvas.Fill(Box(-17, -17, 34, 34), Pigment.Stone);
        canvas.Fill(Box(-12, -12, 24, 24), Pigment.Joint);
        canvas.Stroke(Oval(0, 0, 6, 6), Pigment.Stone, 3);
    }

    public static void Ship(SKCanvas canvas)
    {
        Shape hull = Blob(-26, 0, -14, -8, 10, -7, 26, 0, 10, 7, -14, 8);
        canvas.Fill(hull, Pigment.Roofs[0]);
        canvas.Stroke(hull, Pigment.Sand, 2.4f);
        canvas.Stroke(Line(4, -13, 4, 13), Pigment.Stone, 4);
    }

    /// <summary>A height, as mapmakers draw it: short strokes run down its sides.</summary>
    public static void Hill(SKCanvas canvas)
    {
        Shape foot = Blob(-150, -128, 0, -152, 150, -128, 178, 0, 140, 122, 0, 148, -150, 130, -172, 0);
        canvas.Fill(foot, Pigment.Meadow);
        Shape slope = foot.Resampled(9);
        for (int i = 0; i < slope.Points.Length; i++)
        {
            // Each stroke runs from about 5 to about 25 beside the foot's line. The different
            // second numbers for Noise let its two ends vary independently.
            SKPoint from = slope.Beside(i, 5 + 3 * Noise.Of(i, 1)), to = slope.Beside(i, 25 + 7 * Noise.Of(i, 2));
            canvas.Stroke(Line(from.X, from.Y, to.X, to.Y), Pigment.Tree, 2.8f, (uint)i, taper: 0.8f);
        }
    }

    /// <summary>Wings round a garden, open to the sea.</summary>
    public static void Villa(SKCanvas canvas)
    {
        Shape walls = Poly(-52, -34, 52, -34, 52, 32, 26, 32, 26, -8, -26, -8, -26, 32, -52, 32);
        canvas.Fill(walls, Pigment.Roofs[1]);
        canvas.Stroke(walls, Pigment.Stone, 3);
        // Two rows of three, at x = -12, 0, 12 and y = 8, 21, which keeps them between the wings,
        // 26 to either side.
        for (int tree = 0; tree < 6; tree++) canvas.Fill(Oval(-12 + tree % 3 * 12, 8 + tree / 3 * 13, 4, 4), Pigment.Tree);
    }
}
