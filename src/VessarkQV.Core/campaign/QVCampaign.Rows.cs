namespace VessarkQV.Core;

/// <summary>What a level lists or paints, as the rows of cells that a battle knows.</summary>
public static partial class QVCampaign
{
    /// <summary>The ground, with swamp where it is burnt: that keeps builders away too.</summary>
    public static string[]? TerrainCellsForBuild(QVLevelDef level, int cols, int rows)
    {
        if (!QVWallAutotile.Any(level.scorched) || !Covers(level.terrain, cols, rows)) return level.terrain;
        return Rows(cols, rows, (x, y) => QVWallAutotile.IsWall(level.scorched, x, y) ? 'm' : level.terrain[y][x]);
    }

    public static string[]? SeaRowsFrom(string[]? terrain, int cols, int rows)
    {
        if (!Covers(terrain, cols, rows) || !Array.Exists(terrain, row => row.Contains(QVTerrainLayers.SealaneChar))) return null;
        return Rows(cols, rows, (x, y) => terrain[y][x] == QVTerrainLayers.SealaneChar ? '#' : '.');
    }

    public static string[]? PlantRows(QVVegetationDef[]? plants, int cols, int rows)
    {
        if (plants is not { Length: > 0 } || cols < 1 || rows < 1) return null;
        Dictionary<(int, int), char> marks = [];
        foreach (QVVegetationDef plant in plants)
            if (plant != null) marks[(plant.x, plant.y)] = PlantLegend(plant.id);
        return Rows(cols, rows, (x, y) => marks.GetValueOrDefault((x, y), '.'));
    }

    public static char PlantLegend(string id) => id switch
    {
        "" => '.',
        "shrub_hand_clump" => 'g',
        _ when id.Contains("grass") || id.Contains("barley") => 'g',
        _ => id.StartsWith("tree_", StringComparison.Ordinal) ? 't' : 'b',
    };

    /// <summary>The cells of decorations that are in the way of builders.</summary>
    public static string[]? ObstacleRows(QVMapDecorationDef[]? decorations, int cols, int rows)
    {
        if (decorations is not { Length: > 0 }) return null;
        HashSet<(int, int)> blocked = [];
        foreach (QVMapDecorationDef decoration in decorations)
        {
            if (decoration == null || !QVMapDecoration.BlocksBuildings(decoration.id)) continue;
            QVMapDecoration.TryFootprint(decoration.id, out int width, out int height);
            for (int i = 0; i < width * height; i++) blocked.Add((decoration.x + i % width, decoration.y + i / width));
        }

        return Rows(cols, rows, (x, y) => blocked.Contains((x, y)) ? '#' : '.');
    }

    /// <summary>Four numbers for each bridge: see <see cref="QVConfigData.bridges"/>.</summary>
    public static int[]? BridgeQuads(QVBridgeDef[]? bridges)
    {
        if (bridges is not { Length: > 0 }) return null;
        return [.. bridges.Where(bridge => bridge != null).SelectMany(b => new[] { b.size, b.vertical ? 1 : 0, b.x, b.y })];
    }

    static bool Covers([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] string[]? rows, int cols, int count) =>
        rows?.Length == count && Array.TrueForAll(rows, row => row?.Length == cols);

    static string[] Rows(int cols, int rows, Func<int, int, char> mark)
    {
        string[] texts = new string[rows];
        for (int y = 0; y < rows; y++)
            texts[y] = string.Create(cols, (mark, y), static (row, from) =>
            {
                for (int x = 0; x < row.Length; x++) row[x] = from.mark(x, from.y);
            });
        return texts;
    }
}
