/*
 * Marks every road-adjacent cell that shares the selected cell's segment. Follow reduces the
 * selection to a segment and its building count, and rebuilds the squares only when that pair
 * changes.
 */
namespace VessarkQV.Game;

/// <summary>Lights up the stretch of road that the selected cell lies at: red when nothing more fits there.</summary>
sealed class SegmentTint(EconomyOverlay overlay, QVGame game, B4EconBase econ)
{
    readonly List<SpriteView> tints = [];
    readonly Written<(int Segment, int Buildings)> shown = new();

    public void Follow()
    {
        QVSim sim = game.Sim;
        int segment = game.HasSelection && sim.IsRoadAdjacent(game.SelX, game.SelY) ? sim.SegmentOf(game.SelX, game.SelY) : -1;
        int buildings = segment < 0 ? 0 : econ.SegBuildingCount(segment);
        // The count is part of the key, so a new building recolours the same segment. Without a
        // road-adjacent selection the pair is (-1, 0), which clears the tint.
        if (!shown.Changes((segment, buildings))) return;
        foreach (SpriteView tint in tints) tint.Node.Destroy();
        tints.Clear();
        if (segment < 0) return;
        Color color = buildings < econ.P.segFarmCap ? EconomyInk.SegmentFree : EconomyInk.SegmentFull;
        for (int y = 0; y < sim.Cfg.gridRows; y++)
            for (int x = 0; x < sim.Cfg.gridCols; x++)
                if (sim.IsRoadAdjacent(x, y) && sim.SegmentOf(x, y) == segment)
                    tints.Add(overlay.NewSquare($"SegTint_{x}_{y}", x, y, color, 0.96f, 3));
    }
}
