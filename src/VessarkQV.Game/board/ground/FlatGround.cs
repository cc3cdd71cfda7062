namespace VessarkQV.Game;

/// <summary>A picture or a colour for each cell, where a board has no better ground.</summary>
/// <param name="withRoad">True when nothing else shows the road.</param>
sealed class FlatGround(BoardSite site, bool withRoad)
{
    readonly TileMap cells = site.PlaceTiles("Tiles", BoardOrder.Tiles, BoardSite.OnCells);

    public void Refresh()
    {
        Tile road = MakeRoad(), ground = MakeGround(QVSpriteMap.TileBuildableA), odd = MakeGround(QVSpriteMap.TileBuildableB);
        for (int y = 0; y < site.Sim.Cfg.gridRows; y++)
            for (int x = 0; x < site.Sim.Cfg.gridCols; x++)
                cells[x, -y] = withRoad && site.Sim.IsPathCell(x, y) ? road : (x + y) % 2 == 0 ? ground : odd;
    }

    static Tile MakeRoad() => QVSpriteMap.HasBattlefieldArt && !QVSpriteMap.HasAlterTerrainArt
        ? Fit(QVSpriteMap.BattlefieldRoad, Color.White)
        : Fit(QVSpriteMap.Solid, QVSpriteMap.TilePath);

    /// <param name="plain">Its colour when there is no picture.</param>
    static Tile MakeGround(Color plain) => QVSpriteMap.HasBattlefieldArt
        ? Fit(QVSpriteMap.BattlefieldGround, Color.White)
        : Fit(QVSpriteMap.Solid, plain);

    static Tile Fit(Sprite sprite, Color tint) =>
        new(sprite, tint, QVSpriteMap.ScaleForWorldWidth(sprite, QVBoardMetrics.TileSeamOverlap));
}
