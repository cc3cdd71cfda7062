/*
 * Paints the land to the left of and below the city's wall, from the ground up: meadow, fields,
 * aqueduct, wall. The one curve of the wall does three jobs: it bounds the land, keeps the trees
 * at a distance and is itself drawn last, over the aqueduct's end.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>What lies outside the city's wall: olive groves, ploughed land, and the aqueduct that comes down from the hills.</summary>
static class Countryside
{
    const int FieldWidth = 162, FieldHeight = 138;

    static readonly Shape wall = Curve(-20, 690, 120, 705, 250, 735, 350, 800, 400, 900, 410, 1010, 450, 1110, 530, 1185, 640, 1200);

    public static void Paint(SKCanvas canvas)
    {
        Shape land = new([.. wall.Points, new(700, 1980), new(-60, 1980), new(-60, 690)]);
        canvas.Fill(land, Pigment.Meadow);
        canvas.Within(land, PaintFields);
        PaintAqueduct(canvas);
        PaintWall(canvas);
    }

    static void PaintFields(SKCanvas canvas)
    {
        for (int row = 0; row < 9; row++)
            for (int column = 0; column < 5; column++)
            {
                float x = column * FieldWidth - 60, y = 730 + row * FieldHeight;
                // One field of the five in each row is ploughed, and it shifts from row to row:
                // column 3, then 1, 4, 2 and 0.
                if ((row * 2 + column) % 5 == 3) PaintFurrows(canvas, x, y);
                else PaintGrove(canvas, x, y, row * 5 + column);
            }
    }

    static void PaintGrove(SKCanvas canvas, float left, float top, int field)
    {
        for (int i = 0; i < 25; i++)
        {
            int tree = field * 25 + i;
            // Five rows of five, every other one shifted by 13, about half the gap of 27. With i =
            // 8 a tree stands 3 * 27 + 13 = 94 across and 23 down, before Noise moves it.
            float x = left + i % 5 * 27 + i / 5 % 2 * 13 + 4 * Noise.Of(tree, 1), y = top + i / 5 * 23 + 4 * Noise.Of(tree, 2);
            if (IsNearWall(x, y)) continue;
            float radius = 6 + 1.5f * Noise.Of(tree, 3);
            canvas.Fill(Oval(x + 2, y + 3, radius, radius), Pigment.TreeShade);
            canvas.Fill(Oval(x, y, radius, radius), Pigment.Tree);
        }
    }

    static void PaintFurrows(SKCanvas canvas, float x, float y)
    {
        for (int furrow = 0; furrow < 12; furrow++)
            canvas.Stroke(Line(x + furrow * 11, y - 4, x + 10 + furrow * 11, y + 102), Pigment.Field, 5, (uint)furrow, 0.4f);
    }

    /// <summary>
    /// Measures to the curve's points, not to the lines between them. The strip along the wall
    /// reaches 17 from its middle, so 30 leaves room for a tree's crown.
    /// </summary>
    static bool IsNearWall(float x, float y) => wall.Points.Any(stone => SKPoint.Distance(stone, new SKPoint(x, y)) < 30);

    static void PaintAqueduct(SKCanvas canvas)
    {
        Shape channel = Curve(-20, 1590, 110, 1500, 190, 1380, 300, 1270, 440, 1130);
        // A strip of meadow clears away the trees already painted there, before the piers and the
        // channel are laid on it.
        canvas.Stroke(channel, Pigment.Meadow, 40);
        foreach (SKPoint pier in channel.Resampled(21).Points) canvas.Fill(Oval(pier.X, pier.Y, 8, 8), Pigment.Joint);
        canvas.Stroke(channel, Pigment.Stone, 8);
        canvas.Stroke(channel, Pigment.Wave, 3);
    }

    static void PaintWall(SKCanvas canvas)
    {
        canvas.Stroke(wall, Pigment.Street, 34);
        canvas.Stroke(wall, Pigment.Stone, 9);
        canvas.Stroke(wall, Pigment.Joint, 3);
        SKPoint[] course = wall.Resampled(18).Points;
        for (int i = 0; i < course.Length; i += 6)
        {
            canvas.Fill(Oval(course[i].X, course[i].Y, 9, 9), Pigment.Stone);
            canvas.Fill(Oval(course[i].X, course[i].Y, 4.5f, 4.5f), Pigment.Joint);
        }
    }
}
