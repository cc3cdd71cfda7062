using static Atelier.Shape;

namespace Atelier;

/// <summary>A paved road cell by cell, for boards without terrain. All pieces lie in one picture; the game asks for them by name.</summary>
static class RoadSketch
{
    const int Tile = 256, Columns = 4;

    /// <summary>Hundredths of a cell.</summary>
    const float HalfWidth = 41, Corner = 22;

    /// <summary>No road has a dead end: it runs on off the board or to a landing.</summary>
    static readonly Sides[] pieces = [.. Sides.All.Where(sides => sides.Count != 1)];

    public static Picture Picture => new("VessarkQVArt/Terrain/tile_sketch", Columns * Tile, pieces.Length / Columns * Tile, canvas =>
    {
        for (int i = 0; i < pieces.Length; i++)
        {
            Sides piece = pieces[i];
            SKRectI place = PlaceOf(i);
            canvas.Within(Box(place.Left, place.Top, Tile, Tile), within => within.At(place.Left, place.Top, tile => Paint(tile, piece)));
        }
    })
    {
        Bleeds = true,
        Cuts = Enumerable.Range(0, pieces.Length).ToDictionary(i => $"tile_sketch_{pieces[i]}", PlaceOf),
    };

    static SKRectI PlaceOf(int piece) => SKRectI.Create(piece % Columns * Tile, piece / Columns * Tile, Tile, Tile);

    static void Paint(SKCanvas canvas, Sides joined)
    {
        const float scale = Tile / 100f;
        Shape road = joined.Plan(HalfWidth, reach: 110).Rounded(Corner).Move(50, 50).Scale(scale, scale);
        canvas.Within(road, within =>
        {
            within.Pixels(Tile, Tile, (x, y) => Soil.Road.At((x + 0.5f) / Tile, (y + 0.5f) / Tile));
            // Half of each line lies outside.
            within.Pen(road, Palette.Rgb(Soil.Road.Rim), 2 * 4.9f * scale);
            within.Pen(road, Palette.Rgb(Soil.Road.Edge), 2 * 2.1f * scale);
        });
    }
}
