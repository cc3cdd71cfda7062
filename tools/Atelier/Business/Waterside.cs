/*
 * Paints the water over the houses and land that Plan has drawn before, then what stands in or
 * over it. Paint joins river and sea into one shape and lays bridges, harbour and island on top.
 * PaintWaves serves both the water's edge and the island's.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>The river with its bridges, the sea it flows into, and the harbour.</summary>
static class Waterside
{
    public static void Paint(SKCanvas canvas)
    {
        Shape river = Curve(1140, 210, 1000, 300, 880, 400, 760, 486, 620, 530, 545, 610, 560, 710, 640, 800, 720, 880).Thick(66, 100);
        Shape sea = Blob(1200, 700, 1010, 770, 860, 752, 700, 790, 590, 880, 566, 1000, 610, 1130, 590, 1240,
            500, 1340, 470, 1470, 540, 1600, 570, 1740, 500, 1980, 1200, 1980);
        // Joined before any stroke, so that the shore runs round both and no line crosses the
        // river's mouth.
        Shape water = river.And(sea);
        canvas.Stroke(water, Pigment.Shore, 26);
        canvas.Stroke(water, Pigment.Stone, 6);
        // Covers the inner half of both strokes; 13 of the shore and 3 of the stone remain
        // outside.
        canvas.Fill(water, Pigment.Sea);
        canvas.Within(water, inside => PaintWaves(inside, water));

        canvas.At(905, 380, Monuments.Bridge, turn: -50);
        canvas.At(590, 556, Monuments.Bridge, turn: 42);
        canvas.At(590, 755, Monuments.Bridge, turn: -58);
        PaintHarbour(canvas);
        canvas.At(850, 1590, PaintIsland);
    }

    /// <summary>Lines that follow a shore, as on old sea charts; the farthest first: the next one covers all but its rim.</summary>
    static void PaintWaves(SKCanvas canvas, Shape shore)
    {
        foreach (int distance in new[] { 30, 19, 10 })
        {
            // At 30 this leaves a line from 30 to 32 off the shore. The round for 19 then covers
            // all within 19 and leaves its own line out to 21.
            canvas.Stroke(shore, Pigment.Wave, distance * 2 + 4, 3);
            canvas.Stroke(shore, Pigment.Sea, distance * 2, 3);
        }
    }

    static void PaintHarbour(SKCanvas canvas)
    {
        Shape east = Curve(1010, 764, 1030, 860, 1010, 960, 950, 1046), west = Curve(566, 1010, 640, 1060, 740, 1080);
        foreach (Shape mole in new[] { east.Thick(15, 15), west.Thick(15, 15) })
        {
            canvas.Fill(mole, Pigment.Joint);
            canvas.Stroke(mole, Pigment.Stone, 3);
        }
        // Stands on the head of the east mole. The harbour's mouth lies between it and the end of
        // the west mole at (740, 1080).
        canvas.At(950, 1046, Monuments.Lighthouse);
        canvas.At(935, 860, Monuments.Ship, turn: 80);
        canvas.At(940, 940, Monuments.Ship, turn: 100);
        canvas.At(846, 1072, Monuments.Ship, turn: -14);
        canvas.At(622, 935, Monuments.Ship, turn: 70);
        canvas.At(760, 1260, Monuments.Ship, turn: 24);
        canvas.At(870, 1340, Monuments.Ship, turn: 30);
    }

    static void PaintIsland(SKCanvas canvas)
    {
        Shape shore = Blob(-120, -10, -70, -66, 10, -58, 90, -84, 132, -20, 96, 50, 20, 62, -50, 84, -104, 50);
        // Nothing clips the waves here, so they also reach inland; the meadow has to be filled
        // after them.
        PaintWaves(canvas, shore);
        canvas.Fill(shore, Pigment.Meadow);
        canvas.Stroke(shore, Pigment.Sand, 4);
        canvas.At(10, 0, Monuments.Villa, turn: -16);
    }
}
