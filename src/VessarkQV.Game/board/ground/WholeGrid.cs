namespace VessarkQV.Game;

/// <summary>The lines between all cells of the board, for the map editor. They are equally thin at every zoom.</summary>
sealed class WholeGrid
{
    const float Pixels = 2, Strength = 0.3f;

    /// <summary>Lines get fainter where a cell has fewer pixels than this: they would cover the map.</summary>
    const float FullCell = 32;

    readonly BoardSite site;
    readonly Node root;
    readonly List<SpriteView> columns = [], rows = [];
    readonly Written<float> cell = new();

    public WholeGrid(BoardSite site)
    {
        this.site = site;
        root = new Node("WholeGrid", site.Root);
        int width = site.Sim.Cfg.gridCols, height = site.Sim.Cfg.gridRows;
        for (int x = 0; x <= width; x++) columns.Add(Draw(x, height / 2.0));
        for (int y = 0; y <= height; y++) rows.Add(Draw(width / 2.0, y));
    }

    /// <summary>Once a frame, also to hide it.</summary>
    public void Show(bool visible)
    {
        root.Active = visible;
        float pixels = site.Game.ScreenPixelsPerWorldUnit, line = Pixels / pixels;
        if (!visible || !cell.Changes(pixels)) return;
        Color ink = new(0.1f, 0.08f, 0.09f, Strength * Math.Min(1, pixels / FullCell));
        foreach (SpriteView column in columns)
        {
            column.Color = ink;
            column.Node.Scale = QVSpriteMap.ScaleForWorldSize(column.Sprite, line, site.Sim.Cfg.gridRows * site.CellRatio);
        }
        foreach (SpriteView row in rows)
        {
            row.Color = ink;
            row.Node.Scale = QVSpriteMap.ScaleForWorldSize(row.Sprite, site.Sim.Cfg.gridCols, line);
        }
    }

    SpriteView Draw(double x, double y)
    {
        SpriteView line = site.Place("Line", QVSpriteMap.Solid, BoardOrder.GridLines, parent: root);
        line.Node.Position = site.Game.WorldFromGrid(x, y);
        return line;
    }
}
