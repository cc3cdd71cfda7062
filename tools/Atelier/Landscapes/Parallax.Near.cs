/*
 * Paints three bands that repeat endlessly: a town, a row of marching figures and a dark meadow.
 * Each painter makes a Backdrop and draws straight through it, far layers first, as each nearer
 * hill covers the foot of the one behind. The Ridge objects must get the same period as their
 * Backdrop, or the band would not meet itself. Things take their height from ridge.At at their own
 * x, plus a little so that they stand in the ground.
 */
using static Atelier.Shape;

namespace Atelier;

// The two bands that reach down to the foot of the screen.
static partial class Parallax
{
    /// <summary>
    /// Shared by the town and the march, so that both repeat at the same distance.
    /// </summary>
    const float TownPeriod = 1620;

    static void PaintTown(SKCanvas canvas, float width, float height)
    {
        const float period = TownPeriod;
        Backdrop backdrop = new(canvas, width, height, period, 4.2f);
        Ridge ridge = new(period, 240, (1, 40, 2), (2, 20, 0), (5, 7, 1));
        backdrop.Hill(ridge, Livery.Grass, 0.27f, inside: inside =>
        {
            // A vineyard. The nearer a row, the longer; none ends exactly where the next one does.
            for (float x = 0; x < width; x += period)
                for (int row = 0; row < 7; row++)
                {
                    // Leaving out the noise, row 0 runs from 362 to 520 and row 6 from 272 to 646.
                    // No row crosses the end of a period, so the copies can start at x 0, and
                    // heights taken in the first period hold for the others.
                    float from = 362 - row * 15 + 22 * Noise.Share(row, 4), to = 520 + row * 21 + 30 * Noise.Share(row, 9);
                    float left = ridge.At(from) + 30 + row * 22, middle = ridge.At(440) + 26 + row * 23,
                        right = ridge.At(to) + 34 + row * 22;
                    inside.Pen(Curve(x + from, left, x + 440, middle, x + to, right), Livery.Grass.Dark, 8);
                }
        });
        backdrop.Repeat(0.27f, vista =>
        {
            // The wall runs from 835 to 1165. The towers, 62 wide round 846 and 1154, are added
            // after it and cover its ends.
            vista.Wall(1000, ridge.At(1000) + 44, 330, 84, Livery.Marble, 17, 0.03f, 4);
            vista.Tower(846, ridge.At(846) + 42, 62, 150, Livery.Marble, Livery.Terracotta, 3);
            vista.Tower(1154, ridge.At(1154) + 46, 62, 150, Livery.Marble, Livery.Terracotta, 6);
            vista.Arch(1000, ridge.At(1000) + 44, 46, 60);
            vista.Flag(1000, ridge.At(1000) - 46, 60, Livery.Coral, 42);
            vista.House(250, ridge.At(250) + 26, 150, 60, Livery.Marble, Livery.Terracotta);
            // The float literals in the first tuple make the whole array one of floats. Each x
            // also serves as seed, so no two trees here share one.
            foreach ((float x, float tree) in new[] { (132f, 176f), (700, 190), (1530, 150) })
                vista.StonePine(x, ridge.At(x) + 23, tree, (uint)x);
            foreach ((float x, float tree) in new[] { (356f, 130f), (392, 104), (1276, 140), (1320, 112) })
                vista.Cypress(x, ridge.At(x) + 24, tree);
            foreach ((float x, float radius) in new[] { (610f, 38f), (1440, 44) })
                vista.Bush(x, ridge.At(x) + 26, radius, Livery.Pine, (uint)x);
        });
        Ridge road = new(period, 470, (1, 30, 0), (3, 16, 1));
        backdrop.Hill(road, Livery.Grass.Toward(Livery.Pine.Base, 0.22f), 0.22f);
        backdrop.Hill(new Ridge(period, 730, (2, 30, 1), (3, 12, 2)), Livery.Grass.Toward(Livery.Pine.Base, 0.34f), 0.22f);
    }

    /// <summary>
    /// A watch-tower and the enemies before it: the land glides to the left, so that they seem to march. The menu places them where it has
    /// room. When the game starts, the tower and the giant are seen.
    /// </summary>
    static void PaintMarch(SKCanvas canvas, float width, float height)
    {
        Backdrop backdrop = new(canvas, width, height, TownPeriod, 4.2f);
        // The waves of the road in PaintTown, 190 units higher up. No ground is drawn here, so the
        // feet meet that road only when this band lies 190 units lower and equally shifted; change
        // the waves in both places.
        Ridge road = new(TownPeriod, 280, (1, 30, 0), (3, 16, 1));
        backdrop.Repeat(0.14f, vista => AddMarch(vista, road));
    }

    /// <summary>
    /// The column runs on over the end of the period: after 1590 comes 165, which is 1785 in the
    /// next copy, and the last at 790 is 2410, still short of the next tower at 2550. Different
    /// frames keep like figures out of step.
    /// </summary>
    static void AddMarch(Vista vista, Ridge road)
    {
        Stand(930, canvas => Tower.Paint(canvas, ArrowTower.Paint));
        March(1200, Grunt.Fighter, 0);
        March(1330, Grunt.Fighter, 3);
        March(1460, Grunt.Fighter, 6);
        March(1590, Drummer.Fighter, 5);
        March(165, Boss.Fighter, 0);
        March(370, Armored.Fighter, 1);
        March(520, Armored.Fighter, 4);
        March(660, Druid.Fighter, 2);
        March(790, Runner.Fighter, 2);

        // The flip happens inside Stand, after the origin has moved to the figure's foot, so it
        // mirrors the figure in place.
        void March(float x, Fighter who, int frame) => Stand(x, canvas =>
        {
            canvas.Scale(-1, 1);
            who.PaintWalk(canvas, frame);
        });

        void Stand(float x, Action<SKCanvas> paint) =>
            vista.Cutout.AddDetail(canvas => canvas.At(x, road.At(x) + 24, paint, scale: 1.5f));
    }

    /// <summary>Dark and calm: cards and text stand on it.</summary>
    static void PaintMeadow(SKCanvas canvas, float width, float height)
    {
        const float period = 1890, haze = 0.12f;
        Tone grass = new(0x7DA652, 0x56864A, 0x3A6444);
        // Air and Ink are set before the first Hill or Repeat, which read them as they draw.
        Backdrop backdrop = new(canvas, width, height, period, 4.4f) { Air = Palette.Rgb(0x9FC09A), Ink = Palette.Rgb(0x1F3A30) };
        Ridge ridge = new(period, 150, (1, 34, 0), (2, 22, 2), (5, 8, 0));
        backdrop.Hill(ridge, grass, haze);
        backdrop.Repeat(haze, vista =>
        {
            vista.Column(470, ridge.At(470) + 24, 34, 118, Livery.Marble);
            // Turned by -78 degrees round its foot, it lies almost flat to the left. Its 96 units
            // reach back to about x 482, the foot of the standing column.
            vista.Cutout.At(576, ridge.At(576) + 26, () => vista.Column(0, 0, 32, 96, Livery.Marble), -78);
            float rock = ridge.At(1250);
            vista.Add(Poly(1250, rock + 30, 1262, rock - 14, 1296, rock - 26, 1332, rock - 4, 1344, rock + 30), Vista.Rock,
                right: 14, below: 4);
            foreach ((float x, float radius) in new[] { (120f, 62f), (520, 30), (930, 56), (1368, 34), (1650, 66) })
                vista.Bush(x, ridge.At(x) + 28, radius, Livery.Pine, (uint)x);
            foreach ((float x, float radius) in new[] { (208f, 44f), (1012, 40), (1742, 42) })
                vista.Bush(x, ridge.At(x) + 33, radius, grass, (uint)x);
            // Forty steps of 47 make 1880, just short of the period of 1890, so the spacing
            // carries on across the seam. The noise shifts each tuft sideways and further down the
            // slope.
            for (int i = 0; i < 40; i++) AddTuft(vista, i * 47 + 20 * Noise.Share(i, 2), 40 + 110 * Noise.Share(i, 9), ridge, grass.Dark);
        });
        // Comes after the tufts, so that this hill and the next cover those that reach below their
        // crests.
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
