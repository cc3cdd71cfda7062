namespace VessarkQV.Game;

/// <summary>Marks for a dragged tower: where it could stand, where it would, and what it would reach.</summary>
sealed class DragMarks
{
    /// <summary>Share of a cell.</summary>
    const float MarkWidth = 0.92f;

    readonly BoardSite site;
    readonly Ground ground;
    readonly SpriteRow hints, reached;
    readonly SpriteView drop;
    readonly RangeRing ring;
    readonly Written<(int DefIndex, int Road)> hinted = new();

    public DragMarks(BoardSite site, Ground ground)
    {
        this.site = site;
        this.ground = ground;
        hints = new SpriteRow(site, "BuildableHint", QVSpriteMap.Solid, BoardOrder.BuildableHints, QVSpriteMap.BuildableHint);
        drop = site.Place("DropHighlight", QVSpriteMap.Solid, BoardOrder.Drop);
        reached = new SpriteRow(site, "RangePathMarker", QVSpriteMap.Solid, BoardOrder.RangePath, QVSpriteMap.RangePathCovered);
        ring = new RangeRing(site, "DropRangeRing", BoardOrder.DropRing);
    }

    public void Tick(float dt)
    {
        QVGame game = site.Game;
        ground.ApplyGridVisibility(game.DragActive);
        // The battle stands still while a tower is dragged, so the hints hold until the next drag.
        if (hinted.Changes((game.DragDefIndex, site.Sim.RoadVersion))) ShowHints();

        drop.Node.Active = game.DragActive && game.DragCell.X >= 0;
        double range = drop.Node.Active ? ShowDrop() : 0;
        if (range > 0)
        {
            ring.Show(drop.Node.Position, range, game.DragDefIndex);
            if (QVDragAssist.RangePathHighlight) MarkReached(range);
        }
        else ring.Hide();
        reached.HideRest();
        ring.Tick(dt);
    }

    void ShowHints()
    {
        QVGame game = site.Game;
        if (game.DragActive)
            for (int y = 0; y < site.Sim.Cfg.gridRows; y++)
                for (int x = 0; x < site.Sim.Cfg.gridCols; x++)
                    if (game.DropAnchorFor(x, y, game.DragDefIndex).X >= 0) Mark(hints.Next().Node, x, y, height: MarkWidth);
        hints.HideRest();
    }

    /// <summary>How far the tower would reach from there; 0 where it cannot stand.</summary>
    double ShowDrop()
    {
        QVGame game = site.Game;
        int side = site.Sim.FootprintOfDef(game.DragDefIndex);
        drop.Node.Position = game.WorldFromGrid(game.DragCell.X + side / 2.0, game.DragCell.Y + side / 2.0);
        drop.Node.Scale = new Vector2(side, side * site.CellRatio);
        drop.Color = game.DragDropAllowed ? QVSpriteMap.DropValid : QVSpriteMap.DropInvalid;
        return game.DragDropAllowed ? site.Sim.Cfg.towers[game.DragDefIndex].range : 0;
    }

    /// <summary>The road that lies in its range, measured from cell to cell.</summary>
    void MarkReached(double range)
    {
        (int left, int top) = site.Game.DragCell;
        int cells = (int)range;
        for (int dy = -cells; dy <= cells; dy++)
            for (int dx = -cells; dx <= cells; dx++)
                if (dx * dx + dy * dy <= range * range + 1e-9 && site.Sim.IsPathCell(left + dx, top + dy))
                    Mark(reached.Next().Node, left + dx, top + dy, height: MarkWidth * site.CellRatio);
    }

    void Mark(Node mark, int x, int y, float height)
    {
        mark.Position = site.Game.WorldFromCellCenter(x, y);
        mark.Scale = new Vector2(MarkWidth, height);
    }
}
