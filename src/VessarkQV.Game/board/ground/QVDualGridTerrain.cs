namespace VessarkQV.Game;

/// <summary>
/// Painted ground: layer above layer, of tiles that lie on the corners of the cells. Each knows four cells, so the edges come out round.
/// </summary>
sealed class QVDualGridTerrain
{
    /// <summary>The ground goes on so far beyond the board, in cells; the sea a little farther.</summary>
    const int GroundMargin = 12, WaterMargin = 16;

    static readonly Color waterColor = new(74 / 255f, 134 / 255f, 184 / 255f);

    /// <summary>From the lowest up.</summary>
    static readonly QVTerrain[] layers =
    [
        QVTerrain.Water, QVTerrain.Dirt, QVTerrain.City, QVTerrain.Road, QVTerrain.Desert, QVTerrain.Gravel, QVTerrain.Grass, QVTerrain.Swamp,
    ];

    static readonly Uniform waterTime = new("_QVWaterTime"), emberTime = new("_QVEmberTime");
    static float seconds;

    readonly TerrainSheet[] sheets;
    readonly TerrainSheet cityOnLand;
    readonly TileMap[] maps;
    readonly Shoreline shoreline;
    readonly Embers embers;

    /// <summary>The road as it lies, for whoever lights it.</summary>
    public TileMap Road => maps[Array.IndexOf(layers, QVTerrain.Road)];

    QVDualGridTerrain(BoardSite site, TerrainSheet[] sheets, TerrainSheet cityOnLand)
    {
        (this.sheets, this.cityOnLand) = (sheets, cityOnLand);
        Material? water = Assets.Load<Material>("Materials/QVCartoonWater"), burnt = Assets.Load<Material>("Materials/QVScorchedGround");
        if (water == null)
            Log.Error("[QVDualGridTerrain] missing Resources/Materials/QVCartoonWater.mat; water will use the plain sprite material");
        if (burnt == null)
            Log.Warn("[QVDualGridTerrain] Resources/Materials/QVScorchedGround is missing; using the legacy marsh art.");

        PlaceSea(site, water);
        maps = [.. layers.Select((layer, i) => site.PlaceTiles("Terrain_" + NameOf(layer), BoardOrder.Terrain + 1 + i, BoardSite.OnCorners,
            layer switch { QVTerrain.Water => water, QVTerrain.Swamp => burnt, _ => null }))];
        embers = new Embers(site, BoardOrder.Terrain + 1 + layers.Length);
        shoreline = new Shoreline(site, BoardOrder.Terrain + 2 + layers.Length);
    }

    /// <summary>Null when a sheet is missing: with holes in the ground nobody could play.</summary>
    public static QVDualGridTerrain? Make(BoardSite site)
    {
        var sheets = new TerrainSheet[layers.Length];
        for (int i = 0; i < layers.Length; i++)
        {
            if (TerrainSheet.Load(NameOf(layers[i])) is not { } sheet) return null;
            sheets[i] = sheet;
        }
        if (TerrainSheet.Load("city_connected") is { } cityOnLand) return new QVDualGridTerrain(site, sheets, cityOnLand);
        Log.Error("[QVDualGridTerrain] City_connected transition sheet is missing or not 4x4 at 128px per tile — "
            + "run scripts/dualgrid_tileset.py");
        return null;
    }

    /// <summary>Water flows and embers glow, on all boards alike.</summary>
    public static void Advance(float dt)
    {
        if (dt > 0 && float.IsFinite(dt)) seconds += dt;
        Shader.Shared.Set(waterTime, seconds);
        Shader.Shared.Set(emberTime, seconds);
    }

    public void Paint(QVTerrainLayers board)
    {
        foreach (TileMap map in maps) map.Clear();
        shoreline.Clear();
        for (int y = -GroundMargin; y <= board.Rows + GroundMargin; y++)
            for (int x = -GroundMargin; x <= board.Cols + GroundMargin; x++) PaintCorner(board, x, y);
        embers.Paint(board);
    }

    void PaintCorner(QVTerrainLayers board, int x, int y)
    {
        int land = board.FoundationDisplayMask(x, y);
        for (int i = 0; i < layers.Length; i++)
        {
            QVTerrain layer = layers[i];
            int mask = layer == QVTerrain.Dirt ? land : board.DisplayMask(layer, x, y);
            if (mask == 0) continue;
            // A city ends on land in a row of stones, and only at the sea in a wall.
            bool endsOnLand = layer == QVTerrain.City && mask != QVDualGrid.FullMask && land == QVDualGrid.FullMask;
            maps[i][x, -y] = (endsOnLand ? cityOnLand : sheets[i]).TileFor(layer, x, y, mask);
            if (layer == QVTerrain.Dirt) shoreline.Paint(board, x, y, sheets[i][mask]);
        }
    }

    /// <summary>Below everything, so that there is sea wherever the camera looks.</summary>
    static void PlaceSea(BoardSite site, Material? water)
    {
        (float columns, float rows) = (site.Sim.Cfg.gridCols, site.Sim.Cfg.gridRows);
        SpriteView sea = site.Place("Terrain_water_background", QVSpriteMap.Solid, BoardOrder.Terrain, waterColor);
        sea.Material = water;
        sea.Node.Position = new Vector3(columns / 2, rows * site.CellRatio / 2, 0);
        sea.Node.Scale = QVSpriteMap.ScaleForWorldSize(sea.Sprite, columns + 2 * WaterMargin, (rows + 2 * WaterMargin) * site.CellRatio);
    }

    static string NameOf(QVTerrain layer) => layer.ToString().ToLowerInvariant();
}
