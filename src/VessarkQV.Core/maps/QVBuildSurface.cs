namespace VessarkQV.Core;

/// <summary>The characters of a board's surface rows, and which of them keep towers away. Sand and bushes do not.</summary>
public static class QVBuildSurface
{
    public const string TerrainChars = "gdcsmw~v";
    public const string PlantChars = ".gbt";
    public const string WallChars = ".#";

    public static QVBuildBlock OfTerrain(char terrain) => terrain switch
    {
        'm' => QVBuildBlock.Swamp,
        'w' or '~' => QVBuildBlock.Water,
        _ => QVBuildBlock.None,
    };

    public static QVBuildBlock OfPlant(char plant) => plant == 't' ? QVBuildBlock.Tree : QVBuildBlock.None;

    public static QVBuildBlock OfWall(char wall) => wall == '#' ? QVBuildBlock.Wall : QVBuildBlock.None;
}
