namespace VessarkQV.Game;

/// <summary>Which cell a press on the board means. A tower is drawn higher than its cells, so a press above them can mean it too.</summary>
sealed class TowerPicker(Battle battle, BoardCamera camera, Selection selection)
{
    /// <summary>How many cells a tower can rise above its own.</summary>
    const int Highest = 2;

    /// <summary>The cell under the pixel, or the one below it whose tower hides it; (-1, -1) off the board.</summary>
    public (int X, int Y) CellAt(Vector2 pixel)
    {
        (int x, int y) = camera.CellAt(pixel);
        // Where empty cells can be selected, one above a tower is wanted as often as the tower.
        if (x < 0 || selection.AllowEmptyCell) return (x, y);
        for (int below = y; below <= y + Highest; below++)
            if (battle.Sim.TowerIndexAt(x, below) is >= 0 and var tower
                && (below == y || TopOf(battle.Sim.Towers[tower]) >= camera.WorldAt(pixel).Y)) return (x, below);
        return (x, y);
    }

    public bool IsOnTower(Vector2 pixel) => CellAt(pixel) is { X: >= 0 } cell && battle.Sim.TowerIndexAt(cell.X, cell.Y) >= 0;

    float TopOf(QVTower tower)
    {
        QVTowerDef def = battle.Sim.Cfg.towers[tower.defIndex];
        float ground = camera.WorldFromGrid(tower.cellX, tower.cellY + QVMath.FootprintOf(def) / 2.0).Y;
        return ground + TowerArt.TowerBodyMiddle(def, camera.CellRatio).Y + TowerArt.TowerBodyWorldSize(def, camera.CellRatio).Y / 2;
    }
}
