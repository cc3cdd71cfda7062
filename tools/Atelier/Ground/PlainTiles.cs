using static Atelier.Shape;

namespace Atelier;

/// <summary>Ground for boards without terrain, and the lines that show their cells while the player places a tower.</summary>
static class PlainTiles
{
    const int Tile = 256;
    const string Folder = "AIGenAssets/VessarkQV/Terrain/Programmatic/";

    public static IEnumerable<Picture> All =>
    [
        OfSoil("tile_ground_programmatic", Soil.Grass),
        OfSoil("tile_road_programmatic", Soil.Road),
        OfLine("grid_line_programmatic", Palette.Ivory.Light.WithAlpha(220), Palette.Ink.WithAlpha(80)),
        OfLine("road_edge_programmatic", Palette.Rgb(Soil.Road.Rim), Palette.Rgb(Soil.Road.Edge)),
        Meadow,
        .. Sides.All.Select(SeaLane),
    ];

    static Picture OfSoil(string name, Soil soil) => new(Folder + name, Tile, Tile, canvas =>
        canvas.Pixels(Tile, Tile, (x, y) => soil.At((x + 0.5f) / Tile, (y + 0.5f) / Tile)))
    { Bleeds = true };

    /// <summary>
    /// As long as a cell; the game turns it for upright ones. Its dark edges are seen on light ground, the rest on dark ground.
    /// </summary>
    static Picture OfLine(string name, SKColor light, SKColor dark) => new(Folder + name, Tile, 12, canvas =>
    {
        canvas.Fill(Box(0, 0, Tile, 4), dark);
        canvas.Fill(Box(0, 4, Tile, 4), light);
        canvas.Fill(Box(0, 8, Tile, 4), dark);
    })
    { Bleeds = true };

    /// <summary>Spread under a whole board, so it holds nothing that would look too large: only patches of grass.</summary>
    static Picture Meadow => new("VessarkQVArt/Terrain/ground_meadow", 1024, 1024, canvas =>
    {
        SKColor grass = Palette.Rgb(Soil.Grass.Color);
        canvas.DrawColor(grass);
        for (int i = 0; i < 110; i++)
        {
            float x = 512 + 560 * Noise.Of(i, 1), y = 512 + 560 * Noise.Of(i, 2), size = 30 + 18 * Noise.Of(i, 3);
            canvas.Fill(Oval(x, y, size * 1.6f, size).Tufted(size, size * 0.2f, (uint)i), grass.Times(1.025f));
        }
    })
    { Bleeds = true };

    /// <summary>Empty: the water shows ships their way by moving dots, and the game wants these as places for them.</summary>
    static Picture SeaLane(Sides joined) => new("VessarkQVArt/Terrain/Sealane/sealane_" + joined, 128, 128, _ => { });
}
