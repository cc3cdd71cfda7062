namespace VessarkQV.Game;

/// <summary>Strokes on the lines between cells.</summary>
sealed class CellBorders
{
    readonly TileMap level, upright;
    readonly Tile tile;

    /// <param name="stroke">A horizontal one.</param>
    /// <param name="length">In cells: slightly more than 1, so that they meet.</param>
    public CellBorders(BoardSite site, string name, Sprite stroke, int order, float length)
    {
        tile = new Tile(stroke, Color.White, QVSpriteMap.ScaleForWorldWidth(stroke, length));
        level = site.PlaceTiles(name + "H", order, new Vector2(0.5f, 0));
        upright = site.PlaceTiles(name + "V", order, new Vector2(-0.5f, 0));
        // A quarter turn: what is to the right in the map goes up on the board.
        upright.Node.Angle = 90;
        upright.Node.Scale = new Vector2(site.CellRatio, 1);
    }

    public bool Visible
    {
        set => level.Node.Active = upright.Node.Active = value;
    }

    public void Clear()
    {
        level.Clear();
        upright.Clear();
    }

    public void AddAbove(int x, int y) => level[x, -y] = tile;

    public void AddLeftOf(int x, int y) => upright[-y, -x] = tile;
}
