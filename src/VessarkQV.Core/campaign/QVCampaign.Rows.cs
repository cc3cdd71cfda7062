/*
 * Turns a level's ground, plants, decorations and bridges into the plain rows and numbers that
 * LayBoard puts into a battle's config. This happens before the level's lists are checked, so null
 * entries and cells off the board are passed over here. Plants and obstacles are marked on an
 * empty grid of characters, which then becomes strings; null stands for nothing to lay.
 */
using System.Diagnostics.CodeAnalysis;

namespace VessarkQV.Core;

/// <summary>What a level lists or paints, as the rows of cells that a battle knows.</summary>
public static partial class QVCampaign
{
    /// <summary>The ground, with burnt cells as swamp: nothing can be built on either.</summary>
    public static string[]? TerrainCellsForBuild(QVLevelDef level, int cols, int rows)
    {
        // Hands back the level's own array when nothing is burnt, or when the size is wrong, which
        // ValidateTerrain looks at later.
        if (!QVWallAutotile.Any(level.scorched) || !Covers(level.terrain, cols, rows)) return level.terrain;
        // Works on a copy, since BuildConfig promises to leave the level unchanged.
        char[][] cells = Array.ConvertAll(level.terrain, row => row.ToCharArray());
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < cols; x++)
                if (QVWallAutotile.IsWall(level.scorched, x, y)) cells[y][x] = 'm';
        return Texts(cells);
    }

    /// <summary>
    /// LayBoard passes the level's own ground, not the burnt one, so a burnt lane cell is still '#'
    /// here.
    /// </summary>
    public static string[]? SeaRowsFrom(string[]? terrain, int cols, int rows)
    {
        if (!Covers(terrain, cols, rows) || !Array.Exists(terrain, row => row.Contains(QVTerrainLayers.SealaneChar))) return null;
        return Array.ConvertAll(terrain, row => string.Concat(row.Select(cell => cell == QVTerrainLayers.SealaneChar ? '#' : '.')));
    }

    public static string[]? PlantRows(QVVegetationDef[]? plants, int cols, int rows)
    {
        if (plants is not { Length: > 0 } || cols < 1 || rows < 1) return null;
        char[][] cells = Empty(cols, rows);
        foreach (QVVegetationDef plant in plants)
            if (plant != null) Mark(cells, plant.x, plant.y, PlantLegend(plant.id));
        return Texts(cells);
    }

    /// <summary>
    /// The order matters: a "tree_" id that contains "grass" gives 'g', not 't'.
    /// </summary>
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
        char[][] cells = Empty(cols, rows);
        foreach (QVMapDecorationDef decoration in decorations)
        {
            if (decoration == null || !QVMapDecoration.BlocksBuildings(decoration.id)) continue;
            QVMapDecoration.TryFootprint(decoration.id, out int width, out int height);
            // Walks the footprint row by row: at width 3, i = 4 is one cell right and one down.
            for (int i = 0; i < width * height; i++) Mark(cells, decoration.x + i % width, decoration.y + i / width, '#');
        }

        return Texts(cells);
    }

    /// <summary>Four numbers for each bridge: see <see cref="QVConfigData.bridges"/>.</summary>
    public static int[]? BridgeQuads(QVBridgeDef[]? bridges)
    {
        if (bridges is not { Length: > 0 }) return null;
        List<int> quads = [];
        // "2 down 16,10" becomes 2, 1, 16, 10.
        foreach (QVBridgeDef bridge in bridges)
            if (bridge != null) quads.AddRange([bridge.size, bridge.vertical ? 1 : 0, bridge.x, bridge.y]);
        return [.. quads];
    }

    /// <summary>
    /// Null rows, or a null row among them, do not cover the board.
    /// </summary>
    static bool Covers([NotNullWhen(true)] string[]? rows, int cols, int count) =>
        rows?.Length == count && Array.TrueForAll(rows, row => row?.Length == cols);

    static char[][] Empty(int cols, int rows) => Array.ConvertAll(QVWallAutotile.Empty(cols, rows), row => row.ToCharArray());

    /// <summary>Ignores cells off the board: the checks report them.</summary>
    static void Mark(char[][] cells, int x, int y, char mark)
    {
        // As uint, -1 becomes 4294967295, so one comparison rejects both sides.
        if ((uint)y < (uint)cells.Length && (uint)x < (uint)cells[y].Length) cells[y][x] = mark;
    }

    static string[] Texts(char[][] cells) => Array.ConvertAll(cells, row => new string(row));
}
