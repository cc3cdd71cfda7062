/*
 * Builds the goal picture in a space where x runs across, y up and z away from the viewer. Site
 * turns the boxes and drums into pieces on one Cutout, added from the ground and the back towards
 * the front, and Paint puts them on the canvas at the end. Only the shadow goes straight to the
 * canvas, so it lies under the rest. The heights hang on the shared constants: the hall and
 * columns stand on Floor, the gable on Roof.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>The enemies' goal: columns round a dark hall with a glowing door, three cells wide.</summary>
static class Temple
{
    const float Width = 176, Depth = 122, Floor = 28, Columns = 78, Frieze = 13;
    const float Roof = Floor + Columns + Frieze;

    public static Picture Picture => Atelier.Picture.OfThing("VessarkQVArt/Props/goal_building", new SKRect(-150, -281, 150, 0), canvas =>
    {
        Cutout cutout = new(4, 1.8f);
        Site site = new(cutout, -2, -80, -18);
        site.Shadow(canvas, 0, 0, Width + 44, Depth + 40, 5, 14);
        AddSteps(site);
        AddHall(site);
        AddColumns(site);
        AddRoof(site);
        AddOrnaments(cutout, site);
        // Each step stands 6 nearer and 7 lower than the last, 20, 13 and 6 high, so the nearest
        // has to come last. The first, 12 deep round z = -87, just meets the platform's front at
        // -81.
        for (int step = 0; step < 3; step++) site.Box(0, 0, -Depth / 2 - 26 - 6 * step, 64, 20 - step * 7, 12, Palette.Stone);
        cutout.Paint(canvas);
    });

    /// <summary>
    /// The layers are 10, 10 and 8 high; they must add up to Floor, 28, or the hall and columns
    /// would float or sink.
    /// </summary>
    static void AddSteps(Site site)
    {
        site.Box(0, 0, 0, Width + 44, 10, Depth + 40, Palette.Stone, front =>
            Surface.Courses(front, Width + 44, 10, Palette.Stone.Dark, 30, 26));
        site.Box(0, 10, 4, Width + 24, 10, Depth + 20, Palette.Stone);
        site.Box(0, 20, 6, Width + 6, 8, Depth + 4, Palette.Plaster);
    }

    static void AddHall(Site site)
    {
        Tone shaded = new(Palette.Plaster.Base, Palette.Plaster.Dark, Palette.Stone.Dark);
        site.Box(0, Floor, 26, Width - 40, Columns, Depth - 56, shaded, front =>
        {
            front.Fill(Box(0, 0, 200, Columns), Palette.Stone.Dark);
            // The face is Width - 40 = 136 wide and x counts from its left edge, so the middle is
            // 68. The three nested fills keep to it: 46 + 22, 51 + 17, 57 + 11.
            front.Fill(Box(Width / 2 - 42, 0, 44, 60), Palette.Soot.Dark);
            front.Fill(Box(Width / 2 - 37, 0, 34, 55), Palette.FireOrange);
            front.Fill(Box(Width / 2 - 31, 0, 22, 42), Palette.FireYellow);
        }, side: side => Surface.Courses(side, Depth, Columns, Palette.DarkStone.Base, 14, 24));
    }

    /// <summary>Three along the right side, then six along the front.</summary>
    static void AddColumns(Site site)
    {
        const float end = Width / 2 - 10, near = Depth / 2 - 6;
        // With near = 55 these stand at z = 27.5, 0 and -27.5. The corner at -55 is left to the
        // front row, which goes from x = -78 to 78 in steps of 31.2.
        for (int i = 1; i < 4; i++) AddColumn(site, end, near - i * near / 2);
        for (int i = 0; i < 6; i++) AddColumn(site, -end + i * end * 0.4f, -near);
    }

    static void AddColumn(Site site, float x, float z)
    {
        site.Drum(x, Floor, z, 8.6f, 8.6f, 4, Palette.Ivory);
        site.Drum(x, Floor + 4, z, 6.8f, 5.8f, Columns - 10, Palette.Ivory);
        site.Drum(x, Floor + Columns - 8, z, 6, 9, 7, Palette.Gold);
    }

    static void AddRoof(Site site)
    {
        site.Box(0, Floor + Columns, 0, Width + 4, Frieze, Depth + 4, Palette.Plaster, front =>
        {
            front.Fill(Box(0, 3, 200, 6.5f), Palette.Red.Base);
            for (int i = 0; i < 12; i++) front.Fill(Oval(10 + i * 14.5f, 6.2f, 2.2f, 2.2f), Palette.Gold.Light);
        }, side: side => side.Fill(Box(0, 3, 200, 6.5f), Palette.Red.Dark));
        site.RidgeAway(0, Roof, 0, Width + 4, 44, Depth + 4, Palette.Terracotta, Palette.Plaster, 8, PaintPediment);
    }

    /// <summary>A gold sun with wings on blue.</summary>
    static void PaintPediment(SKCanvas pediment)
    {
        const float middle = Width / 2 + 2;
        pediment.Fill(Poly(18, 4, Width - 14, 4, middle, 38), Palette.Blue.Base);
        pediment.Fill(Oval(middle, 16, 11, 11), Palette.Gold.Dark);
        pediment.Fill(Oval(middle - 1, 17, 9, 9), Palette.Gold.Light);
        Shape wing = Poly(14, 23, 44, 12, 36, 9, 40, 6, 14, 10);
        // A scale of -1 mirrors the wing about x = 0, so it has to come before the move to the
        // middle.
        foreach (int side in new[] { -1, 1 }) pediment.Fill(wing.Scale(side, 1).Move(middle, 0), Palette.Gold.Base);
    }

    static void AddOrnaments(Cutout cutout, Site site)
    {
        SKPoint top = site.At(0, Roof + 44, -Depth / 2 - 4);
        cutout.At(top.X, top.Y + 4, () => Things.Eagle(cutout));
        foreach (int side in new[] { -1, 1 })
        {
            SKPoint corner = site.At(side * (Width / 2 + 8), Roof - 4, -Depth / 2 - 6);
            Shape knob = Blob(-5, 0, -7, -10, 0, -17, 7, -10, 5, 0);
            cutout.Add(knob.Move(corner.X, corner.Y), Palette.Gold, 1.6f, 2.4f);
        }
        Shape star = Star(0, 21, 6.4f, 2.8f, 5);
        foreach (int side in new[] { -1, 1 })
        {
            // This gives x = 62.4 on either side, halfway between the front columns at 46.8 and
            // 78, and 1 below the frieze.
            SKPoint rod = site.At(side * (Width / 2 - 10) * 0.8f, Floor + Columns - 1, -Depth / 2 - 3);
            cutout.At(rod.X, rod.Y, () => Things.Banner(cutout, 19, 52, Palette.Red, cloth => cloth.Fill(star, Palette.Gold.Light)));
        }
    }
}
