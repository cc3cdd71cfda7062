namespace VessarkQV.Game;

/// <summary>Strokes on the lines between cells.</summary>
sealed class CellBorders
{
    readonly TileMap horizontal, vertical;
    readonly Tile tile;

    /// <param name="stroke">A horizontal one.</param>
    /// <param name="length">In cells: slightly more than 1, so that they meet.</param>
    public CellBorders(BoardSite site, string name, Sprite stroke, int order, float length)
    {
        tile = new Tile(stroke, Color.White, QVSpriteMap.ScaleForWorldWidth(stroke, length));
        horizontal = site.PlaceTiles(name + "H", order, new Vector2(0.5f, 0));
        vertical = site.PlaceTiles(name + "V", order, new Vector2(-0.5f, 0));
        // A quarter turn: what is to the right in the map goes up on the board.
        vertical.Node.Angle = 90;
        vertical.Node.Scale = new Vector2(site.CellRatio, 1);
    }

    public bool Visible { set => horizontal.Node.Active = vertical.Node.Active = value; }

    public void Clear()
    {
        horizontal.Clear();
        vertical.Clear();
    }

    public void AddAbove(int x, int y) => horizontal[x, -y] = tile;

    public void AddLeftOf(int x, int y) => vertical[-y, -x] = tile;
}
