using static Atelier.Shape;

namespace Atelier;

/// <summary>What lies outside the walls, round the olive farm.</summary>
static class Countryside
{
    public static void Paint(SKCanvas canvas)
    {
        Shape wall = Curve(-20, 690, 120, 705, 250, 735, 350, 800, 400, 900, 410, 1010, 440, 1130);
        Shape fields = new([.. wall.Points, new(-60, 1160), new(-60, 690)]);
        canvas.Fill(fields, Plan.Ground);

        canvas.Within(fields, inside => PaintGrove(inside, wall));
        PaintWall(canvas, wall);
    }

    static void PaintGrove(SKCanvas canvas, Shape wall)
    {
        for (int row = 0; row < 18; row++)
            for (int column = 0; column < 18; column++)
            {
                // Every sixth row and column is left free for a path.
                if (row % 6 == 5 || column % 6 == 4) continue;
                int tree = row * 18 + column;
                float x = column * 27 + row % 2 * 13 - 10 + 4 * Noise.Of(tree, 1), y = 745 + row * 23 + 4 * Noise.Of(tree, 2);
                if (wall.Points.Any(stone => SKPoint.Distance(stone, new SKPoint(x, y)) < 30)) continue;
                float radius = 6 + 1.5f * Noise.Of(tree, 3);
                canvas.Fill(Oval(x, y, radius, radius), Plan.Roof);
                canvas.Line(Oval(x, y, radius, radius), Plan.Wall, 1.6f, (uint)tree);
            }
    }

    static void PaintWall(SKCanvas canvas, Shape wall)
    {
        canvas.Line(wall, Plan.Ground, 34);
        canvas.Line(wall, Plan.Landmark, 9);
        canvas.Line(wall, Plan.Roof, 3);
        Shape towers = wall.Resampled(52);
        for (int i = 0; i < towers.Points.Length; i += 6)
        {
            SKPoint at = towers.Points[i];
            canvas.Fill(Oval(at.X, at.Y, 9, 9), Plan.Landmark);
            canvas.Fill(Oval(at.X, at.Y, 4.5f, 4.5f), Plan.Roof);
        }
    }
}
