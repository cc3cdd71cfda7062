using static Atelier.Shape;

namespace Atelier;

/// <summary>The river with its bridges, and the bay with the harbour.</summary>
static class Waterside
{
    public static void Paint(SKCanvas canvas)
    {
        Shape river = Curve(1140, 210, 1000, 300, 880, 400, 760, 486, 620, 530, 545, 610, 560, 710, 640, 800, 720, 880).Thick(66, 100);
        Shape bay = Blob(1200, 700, 1010, 770, 860, 752, 700, 790, 590, 880, 566, 1000, 620, 1200, 1200, 1240);
        Shape water = river.And(bay);
        canvas.Line(water, Plan.Ground, 26);
        canvas.Line(water, Plan.Landmark, 6);
        canvas.Fill(water, Plan.Water);
        canvas.Within(water, PaintWaves);

        canvas.At(905, 380, -50, Monuments.Bridge);
        canvas.At(590, 556, 42, Monuments.Bridge);
        canvas.At(590, 755, -58, Monuments.Bridge);
        PaintHarbour(canvas);

        // Lines that follow the shore, as on old sea charts; the outermost first, so that each covers the inside of the one before.
        void PaintWaves(SKCanvas inside)
        {
            foreach (int distance in new[] { 30, 19, 10 })
            {
                inside.Line(water, Plan.Wave, distance * 2 + 4, 3);
                inside.Line(water, Plan.Water, distance * 2, 3);
            }
        }
    }

    static void PaintHarbour(SKCanvas canvas)
    {
        Shape east = Curve(1010, 764, 1030, 860, 1010, 960, 950, 1046), west = Curve(566, 1010, 640, 1060, 740, 1080);
        foreach (Shape mole in new[] { east, west })
        {
            Shape wall = mole.Thick(15, 15);
            canvas.Fill(wall, Plan.Roof);
            canvas.Line(wall, Plan.Landmark, 3);
        }
        canvas.At(950, 1046, 0, Monuments.Lighthouse);
        canvas.At(935, 860, 80, Monuments.Ship);
        canvas.At(940, 940, 100, Monuments.Ship);
        canvas.At(846, 1072, -14, Monuments.Ship);
        canvas.At(622, 935, 70, Monuments.Ship);
    }
}
