namespace VessarkQV.Game;

/// <summary>The lines between the cells, shown while a tower is dragged. The map editor shows them on the whole board.</summary>
sealed class GridLines
{
    readonly BoardSite site;
    readonly CellBorders lines;

    /// <summary>Null until the map editor shows it.</summary>
    WholeGrid? whole;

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
        if (onWholeBoard) whole ??= new WholeGrid(site);
        whole?.Show(visible && onWholeBoard);
        lines.Visible = visible && !onWholeBoard;
        Visible = visible;
    }

    void Draw()
    {
        QVSim sim = site.Sim;
        int right = sim.PlayX + sim.PlayCols, bottom = sim.PlayY + sim.PlayRows;
        for (int x = sim.PlayX; x <= right; x++)
            for (int y = sim.PlayY; y <= bottom; y++)
            {
                if (x < right) lines.AddAbove(x, y);
                if (y < bottom) lines.AddLeftOf(x, y);
            }
    }
}
