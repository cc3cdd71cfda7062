namespace VessarkQV.Game;

/// <summary>
/// One kind of ground, cut from a picture of 4 × 4 tiles: one for each way in which the cells round a corner can hold it. Wide ground may
/// have a strip of further full tiles beside it. All boards share the tiles: so they stay on the graphics card from battle to battle.
/// </summary>
sealed class TerrainSheet
{
    const string Root = "VessarkQVArt/Terrain/DualGrid/terrain_";
    const int SheetPixels = QVDualGrid.SheetSize * QVDualGrid.TilePixels;

    /// <summary>By name; null: there is none.</summary>
    static readonly Dictionary<string, TerrainSheet?> known = [];

    readonly Tile?[] byMask = new Tile?[QVDualGrid.FullMask + 1];
    readonly List<Tile> full = [];

    TerrainSheet(Texture sheet)
    {
        for (int mask = 1; mask <= QVDualGrid.FullMask; mask++)
            byMask[mask] = Cut(sheet, QVDualGrid.SheetColumn(mask), QVDualGrid.SheetSize - 1 - QVDualGrid.SheetRow(mask));
        full.Add(byMask[QVDualGrid.FullMask]!);
    }

    /// <summary>Null without the picture, or when it has another size.</summary>
    public static TerrainSheet? Load(string name)
    {
        if (!known.TryGetValue(name, out TerrainSheet? sheet)) known[name] = sheet = Read(name);
        return sheet;
    }

    /// <summary>Whether a picture is such a sheet at all.</summary>
    public static bool TryGetTilePixels(Texture? sheet, out int tilePixels)
    {
        bool fits = sheet is { Width: SheetPixels, Height: SheetPixels };
        tilePixels = fits ? QVDualGrid.TilePixels : 0;
        return fits;
    }

    /// <summary>The sheet's own tile. Null where no cell holds this ground.</summary>
    public Tile? this[int mask] => byMask[mask];

    /// <summary>With changes on wide ground, so that it does not look like a pattern.</summary>
    public Tile? TileFor(QVTerrain layer, int x, int y, int mask) =>
        mask == QVDualGrid.FullMask ? full[QVDualGrid.VariantIndex(layer, x, y, full.Count)] : byMask[mask];

    static TerrainSheet? Read(string name)
    {
        if (Assets.Load<Texture>(Root + name) is not { } sheet) return null;
        if (!TryGetTilePixels(sheet, out int _))
        {
            Log.Error($"[QVDualGridTerrain] {name} is {sheet.Width}x{sheet.Height}, expected a square 4x4 sheet of 128px tiles — "
                + "verify with scripts/dualgrid_tileset.py");
            return null;
        }
        TerrainSheet tiles = new(sheet);
        if (Assets.Load<Texture>(Root + name + "_full") is { } strip) tiles.AddStrip(name, strip);
        return tiles;
    }

    void AddStrip(string name, Texture strip)
    {
        if (strip.Height != QVDualGrid.TilePixels || strip.Width % QVDualGrid.TilePixels != 0)
        {
            Log.Error($"[QVDualGridTerrain] {name}_full is {strip.Width}x{strip.Height}, expected one row of 128px tiles to match the "
                + $"{name} sheet — verify with scripts/dualgrid_tileset.py. Ignoring it.");
            return;
        }
        for (int i = 0; i < strip.Width / QVDualGrid.TilePixels; i++) full.Add(Cut(strip, i, 0));
    }

    /// <param name="row">From the bottom.</param>
    static Tile Cut(Texture picture, int column, int row)
    {
        const int Side = QVDualGrid.TilePixels;
        Rect part = new(column * Side, row * Side, Side, Side);
        Sprite sprite = new(picture, part, new Vector2(0.5f), Side, $"{picture.Name}_{column}_{row}");
        return new Tile(sprite, Color.White, QVBoardMetrics.TileSeamOverlap);
    }
}
