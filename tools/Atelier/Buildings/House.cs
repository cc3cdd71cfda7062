using System.Numerics;

namespace Atelier;

/// <summary>What all houses have in common: they fill two by two cells, and every picture of one is equally wide.</summary>
static class House
{
    const float HalfWidth = 100;

    /// <param name="add">Gets the place that the house stands on.</param>
    public static Picture Picture(string name, float height, Action<SKCanvas, Cutout, Site> add) =>
        Atelier.Picture.OfThing(Tower.Folder + "tower_house_" + name, new SKRect(-HalfWidth, -height, HalfWidth, 0), canvas =>
        {
            Cutout cutout = new(3.4f, 1.6f);
            add(canvas, cutout, new Site(cutout, 0, -56, Tower.Yaw));
            cutout.Paint(canvas);
        });

    /// <summary>The low platform under it, with its shadow.</summary>
    public static void AddPlinth(SKCanvas ground, Site site, float x, float z, float width, float depth)
    {
        site.Shadow(ground, x, z, width, depth, 4, 10);
        site.Box(x, 0, z, width, 5, depth, Palette.DarkStone);
    }

    /// <summary>A tiled roof with four slopes over walls of the given size.</summary>
    public static void AddHipRoof(Site site, float x, float y, float z, float width, float height, float depth)
    {
        const float eave = 7;
        site.Pyramid(x, y, z, width + 2 * eave, height, depth + 2 * eave, Palette.Terracotta,
            (slope, foot, length) => Surface.Tiles(slope, foot, length, Palette.Terracotta, 9));
    }

    /// <summary>Striped cloth over a shop, from the wall down to the viewer.</summary>
    /// <param name="x">Its left end; <paramref name="z"/> where its lower edge hangs.</param>
    public static void AddAwning(Site site, float x, float y, float z, int stripes, Tone cloth)
    {
        const float width = 12.5f;
        Vector3 slope = Vector3.Normalize(new Vector3(0, 14, 18));
        Shape stripe = Shape.Box(0, 0, width, 23);
        for (int i = 0; i < stripes; i++)
            site.Face(new Vector3(x + i * width, y, z), Vector3.UnitX, slope, stripe, i % 2 == 0 ? cloth.Base : Palette.Ivory.Light);
    }
}
