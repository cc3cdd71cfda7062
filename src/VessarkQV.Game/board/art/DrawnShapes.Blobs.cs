/*
 * Paints soft shapes as unions of discs. Scatter lays the discs out from a seeded Random, while
 * the flame sets its own by hand. For each pixel Inside then tells how deep it lies, in pixels,
 * and the painter turns that depth into colour and opacity. The sequence of random draws decides
 * the look: one draw more, fewer or in another order changes the discs after it.
 */
namespace VessarkQV.Game;

// Fire, mud, smoke and blood: discs at random places, but the same in every run.
static partial class DrawnShapes
{
    readonly record struct Disk(float X, float Y, float Radius);

    public static Sprite MakeFirePool(int size)
    {
        Disk[] blob = Scatter(
            new Random(4177), 6, size, turn: MathF.Tau / 6, sway: 0.5f, near: 0.06f, far: 0.15f, small: 0.27f, large: 0.37f);
        return Paint(size, (x, y) =>
        {
            float inside = Inside(blob, x, y);
            // Opacity is full at a depth of 0.1 of the size and heat rises only from 0.14 on, so
            // the faded edge keeps the plain flame colour. From about 0.18 on blue is clipped too,
            // and the pixel is white.
            return Warm(1 + 1.2f * Share((inside - 0.14f * size) / (0.12f * size)), 0.92f, 0.72f, Share(inside / (0.1f * size)));
        });
    }

    public static Sprite MakeFlame(int size)
    {
        float middle = size / 2f - 0.5f;
        // Each disc overlaps the next, so no gap opens as they shrink upwards.
        Disk[] blob =
        [
            new(middle, 0.26f * size, 0.30f * size), new(middle, 0.48f * size, 0.22f * size),
            new(middle, 0.66f * size, 0.145f * size), new(middle, 0.80f * size, 0.075f * size),
        ];
        return Paint(size, (x, y) =>
        {
            float inside = Inside(blob, x, y);
            return Warm(1 + 1.4f * Share(inside / (0.12f * size)), 0.88f, 0.6f, Soft(inside));
        }, pivotY: 0.08f);
    }

    public static Sprite MakeMirePatch(int size)
    {
        Disk[] blob = Scatter(
            new Random(9931), 7, size, turn: MathF.Tau / 7, sway: 0.45f, near: 0.03f, far: 0.07f, small: 0.36f, large: 0.42f);
        return Paint(size, (x, y) =>
        {
            float inside = Inside(blob, x, y), deep = Share((inside - 0.06f * size) / (0.22f * size));
            // The square holds the sheen back: at a depth of 0.17 of the size deep is 0.5, and
            // only a quarter of the sheen shows.
            return Color.Lerp(QVSpriteMap.MudPit, QVSpriteMap.MudSheen, deep * deep) with { A = 0.94f * Share(inside / (0.07f * size)) };
        });
    }

    public static Sprite MakeSmokePuff(int size, int seed, bool ice)
    {
        Random chance = new(seed);
        int count = chance.Next(2) + 4;
        float turn = MathF.Tau / count, rim = 0.035f * size, middle = size / 2f - 0.5f;
        // The sway stays below one turn, so neighbours keep at least 0.45 of a turn between them
        // and cannot pile up on one side.
        Disk[] blob = Scatter(chance, count, size, turn, sway: 0.55f * turn, near: 0.09f, far: 0.15f, small: 0.2f, large: 0.28f);
        Color face = ice ? new Color(0.72f, 0.89f, 1) : Color.White, ink = ice ? new Color(78 / 255f, 117 / 255f, 154 / 255f) : Color.Black;
        return Paint(size, (x, y) =>
        {
            float inside = Inside(blob, x, y);
            // Ink blends into the face over the last pixel of the rim, so that the line is not
            // jagged.
            Color color = inside >= rim
                ? Grey(y < middle ? 0.78f : 1) * face
                : Color.Lerp(ink, Grey(ice ? 0.78f : 0.62f) * face, Share(inside - rim + 1));
            return color with { A = Soft(inside) };
        });
    }

    /// <summary>Four splats for blood, two by two.</summary>
    public static Texture MakeSplatAtlas(int cell)
    {
        Disk[][] splats = [.. Enumerable.Range(0, 4).Select(i => Splat(new Random(137 * i + 9001), cell))];
        return Fill(2 * cell, (x, y) =>
        {
            // Rows count from the bottom: with cells of 64, pixel (70, 10) belongs to splat 1,
            // lower right, at (6, 10) in its cell.
            float inside = Inside(splats[x / cell + 2 * (y / cell)], x % cell, y % cell);
            return Grey(0.72f + 0.28f * Share(inside / (0.12f * cell))) with { A = Soft(inside) };
        });
    }

    /// <summary>A puddle, and drops that flew farther.</summary>
    static Disk[] Splat(Random chance, int cell)
    {
        // The farthest drop ends at 0.44 of the cell from the middle, short of the 0.5 where the
        // next splat's cell begins.
        int puddle = chance.Next(3) + 3, drops = chance.Next(5) + 4;
        return
        [
            .. Scatter(chance, puddle, cell, turn: 0, sway: MathF.Tau, near: 0, far: 0.1f, small: 0.15f, large: 0.24f),
            .. Scatter(chance, drops, cell, turn: 0, sway: MathF.Tau, near: 0.24f, far: 0.4f, small: 0.015f, large: 0.04f),
        ];
    }

    /// <summary>Discs round the middle. Distances and radii are shares of the size.</summary>
    /// <param name="turn">From each disc to the next, in radians, before it may <paramref name="sway"/>.</param>
    static Disk[] Scatter(Random chance, int count, int size, float turn, float sway, float near, float far, float small, float large)
    {
        Disk[] disks = new Disk[count];
        float middle = size / 2f - 0.5f;
        for (int i = 0; i < count; i++)
        {
            float angle = turn * i + sway * chance.NextSingle(), away = size * float.Lerp(near, far, chance.NextSingle());
            (float sin, float cos) = MathF.SinCos(angle);
            disks[i] = new Disk(middle + away * cos, middle + away * sin, size * float.Lerp(small, large, chance.NextSingle()));
        }
        return disks;
    }

    /// <summary>How deep a pixel lies in the union of the discs; negative outside.</summary>
    static float Inside(Disk[] blob, int x, int y)
    {
        // Without discs this value stays, and the pixel is transparent.
        float deepest = float.MinValue;
        foreach (Disk disk in blob) deepest = MathF.Max(deepest, disk.Radius - Away(x - disk.X, y - disk.Y));
        return deepest;
    }

    /// <summary>White where it is hottest.</summary>
    static Color Warm(float heat, float green, float blue, float opacity) =>
        new(MathF.Min(heat, 1), MathF.Min(green * heat, 1), MathF.Min(blue * heat, 1), opacity);

    static Color Grey(float light) => new(light, light, light);
}
