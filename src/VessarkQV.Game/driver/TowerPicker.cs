namespace VessarkQV.Game;

/// <summary>Which cell a press on the board means: that of the tower seen there, which is drawn larger than its cells.</summary>
sealed class TowerPicker(Battle battle, BoardCamera camera, Selection selection)
{
    /// <summary>How many cells a tower can rise above its own.</summary>
    const int Highest = 2;

    /// <summary>(-1, -1): off the board.</summary>
    public (int X, int Y) CellAt(Vector2 pixel)
    {
        (int x, int y) = camera.CellAt(pixel);
        // Where empty cells can be selected, one above a tower is wanted as often as the tower.
        if (x < 0 || selection.AllowEmptyCell) return (x, y);
        Vector2 place = camera.WorldAt(pixel);
        if (SeenAt(place) is { } seen) return (seen.cellX, seen.cellY);

        // Fingers are wide: a press that just misses a tower means it too.
        for (int below = y; below <= y + Highest; below++)
            if (battle.Sim.TowerIndexAt(x, below) is >= 0 and var tower
                && (below == y || TopOf(battle.Sim.Towers[tower]) >= place.Y)) return (x, below);
        return (x, y);
    }

    public bool IsOnTower(Vector2 pixel) => CellAt(pixel) is { X: >= 0 } cell && battle.Sim.TowerIndexAt(cell.X, cell.Y) >= 0;

    /// <summary>The foremost tower whose picture covers that place.</summary>
    QVTower? SeenAt(Vector2 place)
    {
        QVTower? foremost = null;
        foreach (QVTower tower in battle.Sim.Towers)
            if ((foremost == null || DepthOf(tower) >= DepthOf(foremost))
                && TowerArt.Covers(DefOf(tower), place - MiddleOf(tower), camera.CellRatio)) foremost = tower;
        return foremost;
    }

    /// <summary>What lies flat is behind all that stands, and what stands lower on the screen is in front.</summary>
    double DepthOf(QVTower tower) =>
        QVMath.AttackKindOf(DefOf(tower)) == QVAttackKind.Trap ? -1 : tower.cellY + QVMath.FootprintOf(DefOf(tower)) / 2.0;

    float TopOf(QVTower tower) => MiddleOf(tower).Y
        + TowerArt.TowerBodyMiddle(DefOf(tower), camera.CellRatio).Y + TowerArt.TowerBodyWorldSize(DefOf(tower), camera.CellRatio).Y / 2;

    /// <summary>Of its cells.</summary>
    Vector2 MiddleOf(QVTower tower)
    {
        double half = QVMath.FootprintOf(DefOf(tower)) / 2.0;
        Vector3 middle = camera.WorldFromGrid(tower.cellX + half, tower.cellY + half);
        return new Vector2(middle.X, middle.Y);
    }

    QVTowerDef DefOf(QVTower tower) => battle.Sim.Cfg.towers[tower.defIndex];
}
