namespace VessarkQV.Game;

/// <summary>Shallows, foam and the steep bank where land meets the sea. Its shader works them out from the land's own tiles.</summary>
sealed class Shoreline(BoardSite site, int order)
{
    readonly TileMap map = site.PlaceTiles("Terrain_Shoreline", order, BoardSite.OnCorners, Assets.Load<Material>("Materials/QVShoreline"));

    /// <param name="land">The tile for the cells round this corner that are land.</param>
    public void Paint(QVTerrainLayers board, int x, int y, Tile? land)
    {
        // Land that ends just above the sea hangs over it.
        bool atSea = board.DisplayMask(QVTerrain.Water, x, y) != 0 || board.DisplayMask(QVTerrain.Water, x, y + 1) != 0;
        map[x, -y] = atSea ? land : null;
    }
}
