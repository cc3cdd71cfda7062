namespace VessarkQV.Game;

/// <summary>The walls of towns; each piece joins those beside it.</summary>
sealed class CityWalls
{
    /// <summary>In cells: it stands on the lower edge of its cell and rises above the upper one.</summary>
    const float Height = 1.32f;

    readonly BoardSite site;

    /// <summary>By cell. A piece whose wall was torn down waits, hidden, for the next one.</summary>
    readonly Dictionary<int, SpriteView> pieces = [];

    public CityWalls(BoardSite site)
    {
        this.site = site;
        Refresh();
    }

    public void Refresh()
    {
        foreach (SpriteView piece in pieces.Values) piece.Enabled = false;
        if (site.Level?.walls is not { } walls) return;
        int cols = site.Sim.Cfg.gridCols, rows = site.Sim.Cfg.gridRows;
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < cols; x++)
                if (IsWall(x, y)) Show(x, y, QVSpriteMap.WallSprite(QVWallAutotile.Signature(x, y, cols, rows, IsWall)));

        bool IsWall(int x, int y) => QVWallAutotile.IsWall(walls, x, y);
    }

    void Show(int x, int y, Sprite? sprite)
    {
        if (sprite == null) return;
        int key = site.Key(x, y);
        if (!pieces.TryGetValue(key, out SpriteView? piece))
            pieces[key] = piece = site.Place($"Wall_{x}_{y}", sprite, BoardOrder.Standing);
        piece.Sprite = sprite;
        piece.Enabled = true;
        Vector2 scale = QVSpriteMap.ScaleForWorldSize(sprite, 1, Height * site.CellRatio);
        piece.Node.Scale = scale;
        piece.Node.Position = BoardSite.Standing(site.Game.WorldFromGrid(x + 0.5, y + 1)) - new Vector3(0, sprite.Bounds.Y * scale.Y, 0);
    }
}
