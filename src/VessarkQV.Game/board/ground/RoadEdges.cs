namespace VessarkQV.Game;

/// <summary>Strokes along both sides of a road of plain tiles. Where it leaves the board it stays open.</summary>
sealed class RoadEdges(BoardSite site)
{
    readonly CellBorders strokes = new(site, "RoadEdge", QVSpriteMap.BattlefieldRoadEdge, BoardOrder.RoadEdges, length: 1.08f);

    public void Refresh()
    {
        QVSim sim = site.Sim;
        strokes.Clear();
        for (int y = 0; y < sim.Cfg.gridRows; y++)
            for (int x = 0; x < sim.Cfg.gridCols; x++)
            {
                if (y > 0 && sim.IsPathCell(x, y) != sim.IsPathCell(x, y - 1)) strokes.AddAbove(x, y);
                if (x > 0 && sim.IsPathCell(x, y) != sim.IsPathCell(x - 1, y)) strokes.AddLeftOf(x, y);
            }
    }
}
