/*
 * Paints the ground of a level from water upwards. The constructor turns the level's terrain text,
 * masks and roads into layers; Draw then lays down water, shore, dirt and the kinds above it. Each
 * pass goes through DrawLayer, which asks the layers for a mask at every corner and lets Tile turn
 * it into a place on a sheet.
 */
namespace Preview;

/// <summary>The ground as the game lays it: kind above kind, in tiles that lie on the corners between cells.</summary>
sealed class Terrain
{
    const string Sheets = "VessarkQVArt/Terrain/DualGrid/terrain_";

    /// <summary>
    /// The order is the stacking order: a later kind covers an earlier one.
    /// </summary>
    static readonly QVTerrain[] aboveDirt =
        [QVTerrain.City, QVTerrain.Road, QVTerrain.Desert, QVTerrain.Gravel, QVTerrain.Grass, QVTerrain.Swamp];

    readonly QVTerrainLayers layers;

    public Terrain(QVLevelDef level)
    {
        layers = QVTerrainLayers.Parse(level.terrain!, level.gridCols, level.gridRows);
        layers.ApplyAuthoringMasks(level.cityBase, level.scorched);
        layers.PaintLane((x, y) => QVWallAutotile.IsWall(level.road, x, y) || QVWallAutotile.IsWall(level.roadDecor, x, y));
    }

    /// <param name="seen">In cells.</param>
    public void Draw(SKCanvas canvas, SKRectI seen)
    {
        canvas.Clear(new SKColor(74, 134, 184));
        DrawShore(canvas, seen);
        DrawLayer(canvas, seen, QVTerrain.Dirt);
        foreach (QVTerrain layer in aboveDirt) DrawLayer(canvas, seen, layer);
    }

    /// <summary>Shallows, foam and the steep bank are the land's own outline, grown or moved towards the viewer.</summary>
    void DrawShore(SKCanvas canvas, SKRectI seen)
    {
        // Widest first, as each outline covers part of the one before. The lower foam reaches 0.13
        // down and the bank 0.08, which leaves a thin white line under the bank.
        DrawOutline(0.2f, 0, 0x6BADCC);
        DrawOutline(0.03f, 0, 0xEEF7F2);
        DrawOutline(0.03f, 0.1f, 0xEEF7F2);
        DrawOutline(0, 0.08f, 0x735436);

        void DrawOutline(float reach, float down, uint color)
        {
            using SKPaint tint = new() { ColorFilter = SKColorFilter.CreateBlendMode(Palette.Rgb(color), SKBlendMode.SrcIn) };
            canvas.SaveLayer(tint);
            // A grown outline is twelve copies set around a circle; without reach, the step of 360
            // leaves a single copy.
            for (int angle = 0; angle < 360; angle += reach > 0 ? 30 : 360)
            {
                (float sin, float cos) = MathF.SinCos(angle * MathF.PI / 180);
                canvas.At(reach * cos, down + reach * sin, moved => DrawLayer(moved, seen, QVTerrain.Dirt));
            }
            canvas.Restore();
        }
    }

    void DrawLayer(SKCanvas canvas, SKRectI seen, QVTerrain layer)
    {
        // The ends are included because tiles are centred on corners: columns 2 to 14 cover 1.5 to
        // 14.5, and so both edges of the view.
        for (int y = seen.Top; y <= seen.Bottom; y++)
            for (int x = seen.Left; x <= seen.Right; x++)
            {
                int foundation = layers.FoundationDisplayMask(x, y);
                int mask = layer == QVTerrain.Dirt ? foundation : layers.DisplayMask(layer, x, y);
                if (mask == 0) continue;
                (string sheet, int column, int row) = Tile(layer, x, y, mask, foundation);
                // Get renders the sheet at Cell pixels per tile, so the part is measured in Cell
                // and not in the shipped tile size.
                SKRect part = SKRect.Create(column * Paintings.Cell, row * Paintings.Cell, Paintings.Cell, Paintings.Cell);
                SKImage tiles = Paintings.Get(sheet, TilesAcross(sheet));
                canvas.DrawImage(tiles, part, SKRect.Create(x - 0.5f, y - 0.5f, 1, 1), SKSamplingOptions.Default);
            }
    }

    static (string Sheet, int Column, int Row) Tile(QVTerrain layer, int x, int y, int mask, int foundation)
    {
        string sheet = Sheets + layer.ToString().ToLowerInvariant(), more = sheet + "_full";
        if (mask == QVDualGrid.FullMask && Paintings.Has(more))
        {
            // The extra choice stands for the plain full tile: 0 falls through to the ordinary
            // sheet, while 2 takes column 1 of the full sheet.
            int choice = QVDualGrid.VariantIndex(layer, x, y, 1 + TilesAcross(more));
            if (choice > 0) return (more, choice - 1, 0);
        }
        // A city edge takes the connected sheet only where the foundation is full; elsewhere it
        // keeps the ordinary one.
        bool endsOnLand = layer == QVTerrain.City && mask != QVDualGrid.FullMask && foundation == QVDualGrid.FullMask;
        return (endsOnLand ? sheet + "_connected" : sheet, QVDualGrid.SheetColumn(mask), QVDualGrid.SheetRow(mask));
    }

    static int TilesAcross(string sheet) => Paintings.WidthOf(sheet) / QVDualGrid.TilePixels;
}
