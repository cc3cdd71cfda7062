using static Atelier.Shape;

namespace Atelier;

/// <summary>Soot and ash, with cracks that glow where they are deepest, and what is left of beams.</summary>
static class BurntGround
{
    const int Tile = TerrainSheet.Tile;

    public const uint Earth = 0x6A5C58;

    static readonly SKColor earth = Palette.Rgb(Earth), soot = earth.Times(0.9f), ash = earth.Times(1.08f);
    static readonly SKColor gap = Palette.Rgb(0x3A2E2F), ember = Palette.Rgb(0xCB4A28), glow = Palette.Rgb(0xF08A35);

    /// <summary>Like all ground it repeats with the tile. A tile's corners are the middles of the cells.</summary>
    static readonly SKColor[] pixels = Draw();

    public static SKColor At(float x, float y) => pixels[(int)(y * Tile) * Tile + (int)(x * Tile)];

    /// <summary>On edges that every burnt field has, even a single cell, and two crossed ones in the middle of wide fields.</summary>
    public static void PaintBeams(SKCanvas tile, Corner corner)
    {
        switch (corner)
        {
            case (true, false, false, false): Beam(tile, 24, 25, -32, 13); break;
            case (false, false, true, true): Beam(tile, 46, 74, 14, 18); break;
            case (true, false, true, false): Beam(tile, 25, 54, 66, 16); break;
            case (true, true, true, true):
                Beam(tile, 44, 52, 38, 18);
                Beam(tile, 56, 50, -20, 20);
                break;
        }
    }

    static SKColor[] Draw()
    {
        using SKBitmap tile = new(new SKImageInfo(Tile, Tile, SKColorType.Rgba8888, SKAlphaType.Premul));
        using SKCanvas canvas = new(tile);
        canvas.Clear(earth);
        // What leaves the tile on one side comes in again on the other.
        foreach (int x in new[] { 0, Tile })
            foreach (int y in new[] { 0, Tile })
                canvas.At(x, y, PaintCell, scale: Tile / 100f);
        return tile.Pixels;
    }

    /// <summary>Round the middle of a cell. Its cracks go on in the next one.</summary>
    static void PaintCell(SKCanvas canvas)
    {
        canvas.Fill(Blob(-47, -16, -30, -34, -4, -30, 4, -14, -10, 0, -32, 4), soot);
        canvas.Fill(Blob(8, 10, 28, 8, 46, 20, 34, 40, 14, 34), soot);
        canvas.Fill(Blob(-34, 22, -20, 16, -8, 24, -16, 36, -30, 34), ash);
        canvas.Fill(Blob(18, -34, 32, -40, 42, -28, 32, -18), ash);
        canvas.Stroke(Line(-50, 12, -36, 3, -22, 7, -8, -4, 7, 3, 21, -6, 35, 6, 50, 12), gap, 3.6f);
        canvas.Stroke(Line(3, -50, 11, -37, 3, -20, -8, -4), gap, 3, taper: 0.4f);
        canvas.Stroke(Line(7, 3, 1, 18, 9, 33, 3, 50), gap, 3, taper: 0.4f);
        canvas.Stroke(Line(-25, 6, -22, 7, -8, -4, 7, 3, 21, -6, 26, -2), ember, 3.4f, taper: 0.8f);
        canvas.Stroke(Line(7, 3, 1, 18, 4, 24), ember, 2.6f, taper: 0.7f);
        canvas.Stroke(Line(-14, 1, -8, -4, 7, 3, 12, 0), glow, 1.6f, taper: 0.8f);
    }

    static void Beam(SKCanvas tile, float x, float y, float turn, float half) => tile.At(x, y, beam =>
    {
        beam.Fill(Poly(-half, 1, 3 - half, -4, half, -4, half - 2, 0, half + 1, 4, 2 - half, 4), gap);
        beam.Fill(Poly(3 - half, -4, half, -4, half - 1, -1.6f, 2 - half, -1.6f), Palette.Rgb(0x8A7A72));
    }, turn);
}
