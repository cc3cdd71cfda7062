namespace VessarkQV.Game;

/// <summary>
/// Painted ground: layer above layer, of tiles that lie on the corners of the cells. Each knows four cells, so the edges come out round.
/// </summary>
sealed class QVDualGridTerrain
{
    /// <summary>Cells for which the ground goes on beyond the board; the sea goes a little farther.</summary>
    const int GroundMargin = 12, WaterMargin = 16;

    static readonly Color waterColor = new(74 / 255f, 134 / 255f, 184 / 255f);

    /// <summary>From the lowest up.</summary>
    static readonly QVTerrain[] layers =
    [
        QVTerrain.Water, QVTerrain.Dirt, QVTerrain.City, QVTerrain.Road,
        QVTerrain.Desert, QVTerrain.Gravel, QVTerrain.Grass, QVTerrain.Swamp,
    ];

    static readonly Uniform waterTime = new("_QVWaterTime"), emberTime = new("_QVEmberTime");
    static float seconds;

    readonly TerrainSheet[] sheets;
    readonly TerrainSheet cityOnLand;
    readonly TileMap[] maps;

    /// <summary>Below everything, where no land hides it.</summary>
    readonly TileMap sea;
    readonly Tile seaTile =
        new(QVSpriteMap.Solid, waterColor, QVSpriteMap.ScaleForWorldWidth(QVSpriteMap.Solid, QVBoardMetrics.TileSeamOverlap));
    readonly Shoreline shoreline;
    readonly Embers embers;

    /// <summary>What the maps show; null before the first painting.</summary>
    QVTerrainLayers? painted;

    /// <summary>The tiles of the road: its lights take their shape.</summary>
    public TileMap Road => maps[Array.IndexOf(layers, QVTerrain.Road)];

    QVDualGridTerrain(BoardSite site, TerrainSheet[] sheets, TerrainSheet cityOnLand)
    {
        this.sheets = sheets;
        this.cityOnLand = cityOnLand;
        Material? water = Assets.Load<Material>("Materials/QVCartoonWater"), burnt = Assets.Load<Material>("Materials/QVScorchedGround");
        if (water == null)
            Log.Error("[QVDualGridTerrain] missing Resources/Materials/QVCartoonWater.mat; water will use the plain sprite material");
        if (burnt == null)
            Log.Warn("[QVDualGridTerrain] Resources/Materials/QVScorchedGround is missing; using the legacy marsh art.");

        PlaceOuterSea(site, water);
        sea = site.PlaceTiles("Terrain_water_background", BoardOrder.Terrain, BoardSite.OnCorners, water);
        maps = [.. layers.Select((layer, i) => site.PlaceTiles("Terrain_" + NameOf(layer), BoardOrder.Terrain + 1 + i, BoardSite.OnCorners,
            layer switch { QVTerrain.Water => water, QVTerrain.Swamp => burnt, _ => null }))];
        embers = new Embers(site, BoardOrder.Terrain + 1 + layers.Length);
        shoreline = new Shoreline(site, BoardOrder.Terrain + 2 + layers.Length);
    }

    /// <summary>Null when a sheet is missing: plainer ground is better than holes.</summary>
    public static QVDualGridTerrain? Make(BoardSite site)
    {
        TerrainSheet[] sheets = new TerrainSheet[layers.Length];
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

    /// <summary>Paints only what has changed since the last time: the map editor calls this for each cell that it changes.</summary>
    public void Paint(QVTerrainLayers board)
    {
        QVTerrainLayers? before = painted;
        painted = board;
        if (before == null)
        {
            PaintCorners(board, -GroundMargin, -GroundMargin, board.Cols + GroundMargin, board.Rows + GroundMargin);
            embers.Paint(board);
            return;
        }
        bool burnt = false;
        for (int y = 0; y < board.Rows; y++)
            for (int x = 0; x < board.Cols; x++)
            {
                if (board.IsAlike(before, x, y)) continue;
                burnt |= board.Get(QVTerrain.Swamp, x, y) != before.Get(QVTerrain.Swamp, x, y);
                PaintAround(board, x, y);
            }
        if (burnt) embers.Paint(board);
    }

    /// <summary>The corners of a cell, and those above it, where a shore would begin. Cells at the edge go on beyond the board.</summary>
    void PaintAround(QVTerrainLayers board, int x, int y) => PaintCorners(board,
        x == 0 ? -GroundMargin : x, y == 0 ? -GroundMargin : y - 1,
        x == board.Cols - 1 ? board.Cols + GroundMargin : x + 1, y == board.Rows - 1 ? board.Rows + GroundMargin : y + 1);

    /// <param name="right">Included, like the lower end.</param>
    void PaintCorners(QVTerrainLayers board, int left, int top, int right, int bottom)
    {
        for (int y = top; y <= bottom; y++)
            for (int x = left; x <= right; x++) PaintCorner(board, x, y);
    }

    /// <summary>Leaves out what a full tile hides. Only the road stays whole: lights take its shape.</summary>
    void PaintCorner(QVTerrainLayers board, int x, int y)
    {
        int land = board.FoundationDisplayMask(x, y);
        bool hidden = false;
        for (int i = layers.Length - 1; i >= 0; i--)
        {
            QVTerrain layer = layers[i];
            int mask = layer == QVTerrain.Dirt ? land : board.DisplayMask(layer, x, y);
            // A city ends on land in a row of stones, and only at the sea in a wall.
            bool endsOnLand = layer == QVTerrain.City && mask != QVDualGrid.FullMask && land == QVDualGrid.FullMask;
            bool isSeen = !hidden || layer == QVTerrain.Road;
            maps[i][x, -y] = isSeen ? (endsOnLand ? cityOnLand : sheets[i]).TileFor(layer, x, y, mask) : null;
            hidden |= mask == QVDualGrid.FullMask;
            if (layer == QVTerrain.Dirt) shoreline.Paint(board, x, y, sheets[i][mask]);
        }
        sea[x, -y] = hidden ? null : seaTile;
    }

    /// <summary>Sea all round the ground, wherever the camera looks. Its sides meet the tiles half a cell beyond the last corner.</summary>
    static void PlaceOuterSea(BoardSite site, Material? water)
    {
        const float Inner = GroundMargin + 0.5f, Width = WaterMargin - Inner;
        float columns = site.Sim.Cfg.gridCols, rows = site.Sim.Cfg.gridRows;
        PlaceSide(-WaterMargin, -WaterMargin, columns + 2 * WaterMargin, Width);
        PlaceSide(-WaterMargin, rows + Inner, columns + 2 * WaterMargin, Width);
        PlaceSide(-WaterMargin, -Inner, Width, rows + 2 * Inner);
        PlaceSide(columns + Inner, -Inner, Width, rows + 2 * Inner);

        void PlaceSide(float x, float y, float width, float height)
        {
            SpriteView side = site.Place("Terrain_water_outside", QVSpriteMap.Solid, BoardOrder.Terrain, waterColor);
            side.Material = water;
            side.Node.Position = site.Game.WorldFromGrid(x + width / 2, y + height / 2);
            side.Node.Scale = QVSpriteMap.ScaleForWorldSize(side.Sprite, width, height * site.CellRatio);
        }
    }

    static string NameOf(QVTerrain layer) => layer.ToString().ToLowerInvariant();
}
