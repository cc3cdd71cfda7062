/*
 * Makes the pictures of the three buildings on offer as wonders. Each entry of Wonders pairs a
 * name with a drawing that Wonder runs on a canvas scaled by two. The temple is the one
 * PaintTemple also sets on the rock; the other two pass their own methods to Standing, which
 * paints the cutout once everything has been added.
 */
using static Atelier.Shape;
using static Atelier.EraPictures;

namespace Atelier;

// What the town can be given at the beginning of an era.
static partial class Town
{
    static readonly Tone cityWall = new(0xFFE9BE, 0xEFCB94, 0xB98F5E);

    public static IEnumerable<Picture> Wonders =>
    [
        Wonder("parthenon", canvas => PaintTemple(canvas, 124, 184, 1.08f)),
        Wonder("agora", canvas => Standing(canvas, 126, 172, 1.06f, (ground, cutout, site) => AddMarketHall(ground, cutout, site))),
        Wonder("long_walls", canvas => Standing(canvas, 122, 170, 1.08f, (ground, _, site) => AddLongWalls(ground, site))),
    ];

    /// <summary>As large as the game ever shows it.</summary>
    static Picture Wonder(string name, Action<SKCanvas> paint) => Painted("Wonders/" + name, 496, 480, canvas =>
    {
        // The drawings work in 248 by 240 units, half the picture's pixels. Standing evens out
        // only its own size, so ink of 3 comes out 6 pixels thick here.
        canvas.Scale(2);
        paint(canvas);
    });

    static void AddMarketHall(SKCanvas ground, Cutout cutout, Site site)
    {
        const float width = 168, depth = 60, height = 46;
        site.Shadow(ground, 0, 0, width, depth + 50);
        site.Box(0, 0, -16, width + 14, 7, depth + 54, Marble);
        site.Box(0, 7, 22, width - 6, height, 14, new Tone(0xC9A98A, 0xB08A70, 0x84635A));
        // Eight columns from x = -77 to 77, 22 apart. They stand on the floor at 7 and end at 53,
        // where the beam begins; the roof follows at 61.
        for (int i = 0; i < 8; i++) site.Drum(-width / 2 + 7 + i * (width - 14) / 7, 7, -8, 5, 4.4f, height, Marble);
        site.Box(0, 7 + height, 8, width + 4, 8, depth - 12, Marble, front => front.Fill(Box(0, 2, 200, 4), Palette.Red.Base));
        site.RidgeAcross(0, 15 + height, 8, width + 2, 22, depth - 12, Tiles, Marble, 6);
        foreach ((float x, Tone cloth) in new[] { (-50f, Palette.Red), (6, Palette.Teal), (58, Brass) })
            site.Box(x, 7, -38, 30, 13, 12, Palette.Wood, top: top => top.Fill(Box(-2, -2, 40, 20), cloth.Light));
        // The jar is flat, so the site works out where its spot on the floor falls in the picture.
        // It stands in the gap between the first two stalls.
        cutout.At(site.At(-24, 7, -42).X, site.At(-24, 7, -42).Y, () => Things.Amphora(cutout, 22, Palette.Terracotta));
    }

    /// <summary>Two walls with a road between them, from the city to its harbour.</summary>
    static void AddLongWalls(SKCanvas ground, Site site)
    {
        site.Shadow(ground, 0, 0, 150, 150);
        site.Box(0, 0, 0, 160, 5, 160, new Tone(0xF3DDB0, 0xE2C08A, 0xB98F5E));
        // Smaller z is nearer. Each side therefore goes from the far tower over the wall and its
        // battlements, from 40 down to -40, to the near tower.
        foreach (int x in new[] { -56, 56 })
        {
            AddWatchtower(site, x, 62);
            site.Box(x, 5, 0, 18, 40, 150, cityWall, side: wall => Surface.Courses(wall, 150, 40, cityWall.Dark, 10));
            for (int z = 40; z >= -40; z -= 20) site.Box(x, 45, z, 18, 8, 10, cityWall);
            AddWatchtower(site, x, -66);
        }
    }

    static void AddWatchtower(Site site, float x, float z)
    {
        site.Box(x, 5, z, 34, 66, 30, cityWall, front =>
        {
            Surface.Courses(front, 34, 66, cityWall.Dark, 10);
            PaintOpening(front, 12, 34, 10, 16, glass);
        });
        // The roof sits on the tower's top, 5 + 66 = 71, and overhangs it by 5 on each side.
        site.Pyramid(x, 71, z, 44, 26, 40, Tiles);
    }
}
