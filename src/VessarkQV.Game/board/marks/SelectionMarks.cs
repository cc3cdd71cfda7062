namespace VessarkQV.Game;

/// <summary>Marks the selected cell, the range of its tower, and the neighbours that this tower helps.</summary>
sealed class SelectionMarks
{
    /// <summary>Share of a cell, so that neighbours can be told apart.</summary>
    const float Width = 0.94f;

    /// <summary>They lie round the cell: the highlight alone would make a tower look switched off.</summary>
    const float BracketsWidth = 1.12f;

    /// <summary>As many neighbours as the largest tower that helps any has.</summary>
    const int MostHelped = 8;

    readonly BoardSite site;
    readonly SpriteView highlight, brackets;
    readonly SpriteRow helped;
    readonly RangeRing ring;
    readonly Written<(QVTower?, QVTowerPerkDef?)> helper = new();

    /// <summary>The selected tower, and the perk that it had when it was selected.</summary>
    QVTower? chosen;
    QVTowerPerkDef? knewThen;

    public SelectionMarks(BoardSite site)
    {
        this.site = site;
        highlight = site.Place("SelectHighlight", QVSpriteMap.Solid, BoardOrder.Selection);
        brackets = site.Place("SelectBrackets", QVSpriteMap.Brackets, BoardOrder.Selection);
        helped = new SpriteRow(site, "LevyHighlight", QVSpriteMap.Solid, BoardOrder.Selection, QVSpriteMap.LevyHighlight);
        ring = new RangeRing(site, "RangeRing", BoardOrder.RangeRing);
    }

    /// <param name="dt">0: another cell is selected, and it shows at once.</param>
    public void Tick(float dt)
    {
        QVGame game = site.Game;
        highlight.Node.Active = brackets.Node.Active = game.HasSelection;
        int index = game.HasSelection ? site.Sim.TowerIndexAt(game.SelX, game.SelY) : -1;
        QVTower? tower = index >= 0 ? site.Sim.Towers[index] : null;
        if (game.HasSelection) PlaceHighlight(tower);
        // A tower that has just got a perk is shown without the highlight, which would veil its new look.
        if (tower != chosen)
        {
            chosen = tower;
            knewThen = tower?.perk;
        }
        highlight.Enabled = tower == null || tower.perk == knewThen;
        if (helper.Changes((tower, tower?.perk))) MarkHelped(index);
        // Beacons always show their range, with rings of their own.
        if (tower == null || QVMath.IsBeacon(site.Sim.Cfg.towers[tower.defIndex])) ring.Hide();
        else ring.Show(highlight.Node.Position, site.Sim.TowerRange(index), site.Key(tower.cellX, tower.cellY));
        ring.Tick(dt);
    }

    void PlaceHighlight(QVTower? tower)
    {
        (int x, int y) = tower == null ? (site.Game.SelX, site.Game.SelY) : (tower.cellX, tower.cellY);
        int side = tower == null ? 1 : site.Sim.FootprintOfTower(tower);
        highlight.Node.Position = site.Game.WorldFromGrid(x + side / 2.0, y + side / 2.0);
        highlight.Node.Scale = new Vector2(side, side * site.CellRatio) * Width;
        brackets.Node.Position = highlight.Node.Position;
        brackets.Node.Scale = new Vector2(side, side * site.CellRatio) * BracketsWidth;
        highlight.Color = tower != null || site.Sim.CanBuildAt(x, y) ? QVSpriteMap.SelectHighlight : QVSpriteMap.TileBlocked;
    }

    void MarkHelped(int index)
    {
        QVSim sim = site.Sim;
        if (sim.TowerAdjacentRateGranted(index) > 0 || sim.TowerAdjacentAimGranted(index) > 0 || sim.TowerNeighbourIncomeGranted(index) > 0)
            foreach ((int x, int y) in sim.AdjacentCells(sim.Towers[index]).Take(MostHelped))
                if (sim.InBounds(x, y)) Mark(helped.Next().Node, x, y);
        helped.HideRest();
    }

    void Mark(Node mark, int x, int y)
    {
        mark.Position = site.Game.WorldFromCellCenter(x, y);
        mark.Scale = new Vector2(1, site.CellRatio) * Width;
    }
}
