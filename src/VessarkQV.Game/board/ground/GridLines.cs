namespace VessarkQV.Game;

/// <summary>The lines between the cells, while a tower is looking for its place. The map editor sees them on the whole board.</summary>
sealed class GridLines
{
    readonly BoardSite site;
    readonly CellBorders lines;
    bool whole;

    public bool Visible { get; private set; }

    public GridLines(BoardSite site)
    {
        this.site = site;
        lines = new CellBorders(site, "Grid", QVSpriteMap.BattlefieldGridLine, BoardOrder.GridLines, length: 1.06f) { Visible = false };
        Draw();
    }

    /// <param name="onWholeBoard">Not only where towers can stand.</param>
    public void Show(bool visible, bool onWholeBoard)
    {
        if (visible && onWholeBoard != whole)
        {
            whole = onWholeBoard;
            Draw();
        }
        if (visible != Visible) lines.Visible = Visible = visible;
    }

    void Draw()
    {
        QVSim sim = site.Sim;
        (int left, int top, int columns, int rows) = whole
            ? (0, 0, sim.Cfg.gridCols, sim.Cfg.gridRows)
            : (sim.PlayX, sim.PlayY, sim.PlayCols, sim.PlayRows);
        lines.Clear();
        for (int x = left; x <= left + columns; x++)
            for (int y = top; y <= top + rows; y++)
            {
                if (x < left + columns) lines.AddAbove(x, y);
                if (y < top + rows) lines.AddLeftOf(x, y);
            }
    }
}
