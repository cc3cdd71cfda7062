namespace Atelier;

/// <summary>What a board lies on. Calm on purpose, so that everything that moves stands out.</summary>
static class GroundPictures
{
    public static IEnumerable<Picture> All =>
    [
        .. Soil.All.Select(TerrainSheet.Of),
        TerrainSheet.OfWholeSlabs,
        .. Soil.All.Where(soil => soil.Litters.Length > 0).Select(TerrainSheet.OfFullTiles),
        .. CityWall.All,
        RoadSketch.Picture,
        .. PlainTiles.All,
    ];
}
