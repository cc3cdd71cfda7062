/*
 * Paints the standing senate from the ground up and from back to front, since later parts cover
 * earlier ones. One Site turns positions given as right, up and away into points of the picture;
 * the near side has negative values of away. Hall and columns fill the 54 units between the floor
 * at 17 and the beam, so they are added before the beam and the roof. The measures are constants
 * of the class because the ruin is built on them too.
 */
using static Atelier.Shape;

namespace Atelier;

// The building to defend, two cells broad and high.
static partial class CityBuildings
{
    /// <summary>
    /// The height is that of the columns with their capitals, not of the whole building: the ridge
    /// lies at 115.
    /// </summary>
    const float SenateWidth = 128, SenateDepth = 84, SenateHeight = 54;

    public static void Senate(SKCanvas canvas) => Paint(canvas, cutout =>
    {
        const float width = SenateWidth, depth = SenateDepth, height = SenateHeight;
        Site site = new(cutout, -3, 49, -17);
        site.Shadow(canvas, 0, 0, width + 34, depth + 26, 4, 6);
        site.Box(0, 0, 0, width + 32, 9, depth + 26, Palette.Stone, front =>
            Surface.Courses(front, width + 32, 9, Palette.Stone.Dark, 30, 26));
        site.Box(0, 9, 2, width + 14, 8, depth + 12, Palette.Plaster);
        AddHall(site);
        AddColumns(site);
        site.Box(0, 17 + height, 0, width + 4, 11, depth + 4, Palette.Plaster, front =>
        {
            front.Fill(Box(0, 2.5f, 200, 6), Palette.Red.Base);
            // Nine studs from 10 to 122 leave 10 free at either end of the front, which is 132
            // broad.
            for (int i = 0; i < 9; i++) front.Fill(Oval(10 + i * 14, 5.5f, 2, 2), Palette.Gold.Light);
        }, side: side => side.Fill(Box(0, 2.5f, 200, 6), Palette.Red.Dark));
        site.RidgeAway(0, 28 + height, 0, width + 4, 33, depth + 4, Palette.Terracotta, Palette.Gold, 7, gable =>
        {
            gable.Fill(Poly(18, 4, width - 14, 4, width / 2 + 2, 28), Palette.Red.Base);
            // Heights on a face count upwards, so the star needs a half turn to stand upright. The
            // 2 added to the middle is half of the roof's extra breadth.
            gable.Fill(Star(width / 2 + 2, 12.5f, 8.5f, 3.8f, 5, 180), Palette.Gold.Light);
        });
        // The near end of the ridge: 28 + 33 = 61 above the height of the columns. The eagle is
        // lowered by 4 to sit on it firmly.
        SKPoint ridge = site.At(0, 61 + height, -depth / 2 - 4);
        cutout.At(ridge.X, ridge.Y + 4, () => Things.Eagle(cutout), scale: 0.92f);
        // Midway between the columns at 27.5 and 55, so the banners hang in the gaps.
        foreach (float x in new[] { -41.25f, 41.25f })
        {
            SKPoint beam = site.At(x, 16 + height, -depth / 2 - 3);
            cutout.At(beam.X, beam.Y, () =>
                Things.Banner(cutout, 17, 36, Palette.Red, cloth => cloth.Fill(Star(0, 15, 5.6f, 2.5f, 5), Palette.Gold.Light)));
        }
        // The higher step comes first; the lower one stands 5 nearer and covers its foot.
        for (int step = 0; step < 2; step++) site.Box(0, 0, -depth / 2 - 19 - 5 * step, 46, 12 - step * 6, 10, Palette.Stone);
    }, 3.8f);

    /// <summary>Dark behind the columns, with light in its door.</summary>
    static void AddHall(Site site)
    {
        const float middle = SenateWidth / 2;
        Tone wall = new(Palette.Plaster.Base, Palette.Plaster.Dark, Palette.Stone.Dark);
        site.Box(0, 17, 14, SenateWidth - 18, SenateHeight, SenateDepth - 30, wall, front =>
        {
            // DrawColor fills the whole clip, so this relies on the canvas being limited to the
            // front.
            front.DrawColor(Palette.Stone.Dark);
            // Three nested openings, 39 to 73, 44 to 68 and 49 to 63, share the centre 56 on a
            // wall 110 broad. They start at 0, the floor.
            front.Fill(Box(middle - 25, 0, 34, 40), Palette.Soot.Dark);
            front.Fill(Box(middle - 20, 0, 24, 36), Palette.FireOrange);
            front.Fill(Box(middle - 15, 0, 14, 28), Palette.FireYellow);
        }, side: side => Surface.Courses(side, SenateDepth, SenateHeight, Palette.DarkStone.Base, 13, 22));
    }

    static void AddColumns(Site site)
    {
        const float x = SenateWidth / 2 - 9, z = SenateDepth / 2 - 5;
        // Two columns on the right side, at 12.3 and -12.3 away, the farther one first. The near
        // corner belongs to the front row below.
        for (int i = 1; i < 3; i++) AddColumn(x, z - i * 2 * z / 3);
        for (int i = 0; i < 5; i++) AddColumn(x * (i * 0.5f - 1), -z);

        void AddColumn(float right, float away)
        {
            site.Drum(right, 17, away, 6.6f, 5.6f, SenateHeight - 5, Palette.Ivory);
            // The shaft ends at 66; the capital starts at 65, so no seam shows, and ends at 71,
            // where the beam begins.
            site.Drum(right, 11 + SenateHeight, away, 5.6f, 8, 6, Palette.Gold);
        }
    }
}
