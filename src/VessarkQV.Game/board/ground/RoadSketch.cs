/*
 * Refresh rewrites the whole grid, choosing each painted cell's sprite by a signature worked out
 * from its place and the road around it; until it runs, the map keeps its old pieces.
 */
namespace VessarkQV.Game;

/// <summary>A drawn road: each cell's piece shows where it goes on.</summary>
sealed class RoadSketch(BoardSite site)
{
    public TileMap Pieces { get; } = site.PlaceTiles("Road", BoardOrder.RoadSketch, BoardSite.OnCells);

    public void Refresh()
    {
        int columns = site.Sim.Cfg.gridCols, rows = site.Sim.Cfg.gridRows;
        // Null clears a piece left from an earlier road.
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < columns; x++) Pieces[x, -y] = site.Sim.IsRoadPaint(x, y) ? PieceFor(x, y, columns, rows) : null;
    }

    Tile? PieceFor(int x, int y, int columns, int rows)
    {
        string signature = QVRoadAutotile.Signature(x, y, columns, rows, site.Sim.IsRoadConnection, site.Sim.IsLandingCell);
        // A signature without a sprite leaves its cell empty.
        return QVSpriteMap.RoadSketchSprite(signature) is { } piece
            ? new Tile(piece, Color.White, QVSpriteMap.ScaleForWorldWidth(piece, 1))
            : null;
    }
}
