namespace Atelier;

/// <summary>
/// All 16 shapes in which a ground can lie on a corner between cells, on one sheet. Together they show a small world of 4 x 4 cells that
/// begins again at its edges: so each tile also fits its neighbours on the sheet, and smooth scaling mixes in nothing foreign.
/// </summary>
static class TerrainSheet
{
    /// <summary>Pixels of a tile's side: the game expects exactly these.</summary>
    public const int Tile = 128;

    const string Folder = "VessarkQVArt/Terrain/DualGrid/terrain_";

    /// <summary>Pixels for a hundredth of a cell.</summary>
    const float Sharpness = Tile / 100f;

    /// <summary>Each lies at the lower right of the tile in its place.</summary>
    static readonly string[] cells =
    [
        ".###",
        "###.",
        "..#.",
        ".#..",
    ];

    public static Picture Of(Soil soil) => Sheet(soil.Name, (corner, x, y) => Paint(soil, corner, x, y), soil.Debris);

    /// <summary>The city's edge on firm ground: it ends in whole slabs.</summary>
    public static Picture OfWholeSlabs => Sheet("city_connected", (corner, x, y) =>
    {
        const float line = 0.018f;
        if (!HasSlab(corner, x, y)) return SKColors.Transparent;
        bool goesOnSideways = HasSlab(corner, x - line, y) && HasSlab(corner, x + line, y);
        bool goesOnUpright = HasSlab(corner, x, y - line) && HasSlab(corner, x, y + line);
        return goesOnSideways && goesOnUpright ? Soil.City.At(x, y) : Palette.Rgb(Soil.City.Edge);
    });

    /// <summary>Further full tiles, side by side.</summary>
    public static Picture OfFullTiles(Soil soil) => new($"{Folder}{soil.Name}_full", soil.Litters.Length * Tile, Tile, canvas =>
    {
        canvas.Pixels(soil.Litters.Length * Tile, Tile, (x, y) => soil.At((x + 0.5f) / Tile % 1, (y + 0.5f) / Tile));
        for (int i = 0; i < soil.Litters.Length; i++)
            canvas.At(i * Tile, 0, tile => soil.Litters[i](new Litter(tile, Palette.Rgb(soil.Color))), scale: Sharpness);
    })
    { Bleeds = true };

    static Picture Sheet(string name, Func<Corner, float, float, SKColor> paint, Action<SKCanvas, Corner>? debris = null) =>
        new(Folder + name, 4 * Tile, 4 * Tile, canvas =>
        {
            canvas.Pixels(4 * Tile, 4 * Tile, (x, y) =>
                paint(CornerAt(x / Tile, y / Tile), (x % Tile + 0.5f) / Tile, (y % Tile + 0.5f) / Tile));
            for (int i = 0; i < 16 && debris != null; i++)
                canvas.At(i % 4 * Tile, i / 4 * Tile, tile => debris(tile, CornerAt(i % 4, i / 4)), scale: Sharpness);
        })
        { Bleeds = true };

    static Corner CornerAt(int column, int row)
    {
        return new(Has(column - 1, row - 1), Has(column, row - 1), Has(column - 1, row), Has(column, row));

        static bool Has(int column, int row) => cells[(row + 4) % 4][(column + 4) % 4] == '#';
    }

    static SKColor Paint(Soil soil, Corner corner, float x, float y)
    {
        float depth = Depth(y), cover = Cover(depth);
        // The lip is seen where the ground would cover the place if it lay a little lower.
        float lip = soil.Lip == 0 ? 0 : Cover(Depth(y - soil.Lip / 100));
        if (cover == 0 && lip == 0) return SKColors.Transparent;
        SKColor color = Palette.Mix(Palette.Rgb(soil.Edge), Palette.Rgb(soil.Rim), Share(depth, 1.9f, 2.4f));
        color = Palette.Mix(color, soil.At(x, y), Share(depth, 4.5f, 5.3f));
        return lip > cover ? Palette.Mix(Palette.Rgb(soil.LipColor).WithAlpha(Alpha(lip)), color, cover) : color.WithAlpha(Alpha(cover));

        float Depth(float y) => corner.Depth(x, y) - soil.Verge + 1.7f * Grain.Wander(x, y, 5, 77);
    }

    /// <summary>
    /// A slab lies there when its middle is inside; what belongs to the next tile does not count. It stays so far from the border that
    /// gravel on top of it hides it all.
    /// </summary>
    static bool HasSlab(Corner corner, float x, float y)
    {
        Slab slab = Slab.At(Math.Clamp(x, 0, 0.999f), Math.Clamp(y, 0, 0.999f));
        return corner.Depth(slab.X, slab.Y) >= 3 && corner.Depth(x, y) >= 5.5f;
    }

    /// <summary>How much of a pixel lies inside the contour.</summary>
    static float Cover(float depth) => Share(depth, -0.5f / Sharpness, 0.5f / Sharpness);

    static float Share(float value, float from, float to) => Math.Clamp((value - from) / (to - from), 0, 1);

    static byte Alpha(float share) => (byte)MathF.Round(255 * share);
}
