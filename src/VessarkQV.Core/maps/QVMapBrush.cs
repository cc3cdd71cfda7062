namespace VessarkQV.Core;

/// <summary>What the map editor paints the ground with.</summary>
public enum QVMapBrushKind { Water, Dirt, Sand, Swamp, Grass, Road, Sealane, City, Gravel }

/// <summary>What each brush leaves on a cell.</summary>
public static class QVMapBrush
{
    /// <summary>The character that a level's terrain row gets. Swamp and road are written elsewhere, on earth.</summary>
    public static char Legend(QVMapBrushKind brush) => brush switch
    {
        QVMapBrushKind.Water => 'w',
        QVMapBrushKind.Dirt or QVMapBrushKind.Swamp or QVMapBrushKind.Road => 'd',
        QVMapBrushKind.Sand => 's',
        QVMapBrushKind.Grass => 'g',
        QVMapBrushKind.Sealane => QVTerrainLayers.SealaneChar,
        QVMapBrushKind.City => 'c',
        QVMapBrushKind.Gravel => 'v',
        _ => throw Unknown(brush),
    };

    public static bool IsRoad(QVMapBrushKind brush) => brush == QVMapBrushKind.Road;

    /// <summary>Whether road and sea lane stay as they are under it.</summary>
    public static bool PreservesLanes(QVMapBrushKind brush) => brush == QVMapBrushKind.Swamp;

    public static bool ClearsPlants(QVMapBrushKind brush) =>
        brush is QVMapBrushKind.Water or QVMapBrushKind.Road or QVMapBrushKind.Sealane;

    /// <summary>Swamp lies over whatever is there; all else takes its place, though a city's ground stays under it.</summary>
    public static void Apply(QVTerrainLayers board, QVMapBrushKind brush, int x, int y)
    {
        ArgumentNullException.ThrowIfNull(board);
        if (brush == QVMapBrushKind.Swamp)
        {
            board.Set(QVTerrain.Swamp, x, y, false);
            if (board.IsOpenWater(x, y)) board.Set(QVTerrain.Dirt, x, y, true);
            board.Set(QVTerrain.Swamp, x, y, true);
            return;
        }

        QVTerrain ground = board.Get(QVTerrain.City, x, y) ? QVTerrain.City : QVTerrain.Dirt;
        foreach (QVTerrain layer in Enum.GetValues<QVTerrain>()) board.Set(layer, x, y, false);
        QVTerrain[] painted = brush switch
        {
            QVMapBrushKind.Water => [QVTerrain.Water],
            QVMapBrushKind.Dirt => [QVTerrain.Dirt],
            QVMapBrushKind.Sand => [ground, QVTerrain.Desert],
            QVMapBrushKind.Grass => [ground, QVTerrain.Grass],
            QVMapBrushKind.Road => [ground, QVTerrain.Road],
            QVMapBrushKind.Sealane => [QVTerrain.Water, QVTerrain.Sealane],
            QVMapBrushKind.City => [QVTerrain.City],
            QVMapBrushKind.Gravel => [ground, QVTerrain.Gravel],
            _ => throw Unknown(brush),
        };
        foreach (QVTerrain layer in painted) board.Set(layer, x, y, true);
    }

    static ArgumentOutOfRangeException Unknown(QVMapBrushKind brush) => new(nameof(brush), brush, "unknown brush");
}
