namespace VessarkQV.Core;

/// <summary>Where a tower may stand, and why it may not.</summary>
public sealed partial class QVSim
{
    /// <summary>Cells along one side.</summary>
    public int FootprintOfTower(QVTower? t) => t == null ? 1 : FootprintOfDef(t.defIndex);

    public int FootprintOfDef(int towerDefIndex) => QVMath.FootprintOf(TowerDefOrNull(towerDefIndex));

    QVTowerDef? TowerDefOrNull(int index) => (uint)index < (uint)Cfg.towers.Length ? Cfg.towers[index] : null;

    /// <summary>For any tower of one cell that stands beside the road.</summary>
    public bool CanBuildAt(int x, int y) => CanBuildAt(x, y, -1);

    public bool CanBuildAt(int x, int y, int towerDefIndex) => CellBlockAt(x, y, towerDefIndex) == QVBuildBlock.None;

    /// <summary>Why <see cref="Build"/> would fail now.</summary>
    public QVBuildBlock BuildRefusal(int towerDefIndex, int x, int y)
    {
        if (IsOver) return QVBuildBlock.PhaseOver;
        if (!IsAllowed(SimAction.Build)) return QVBuildBlock.ActionLocked;
        if (TowerDefOrNull(towerDefIndex) is not { } def) return QVBuildBlock.Unknown;
        QVBuildBlock block = CellBlockAt(x, y, towerDefIndex);
        if (block != QVBuildBlock.None) return block;
        return Gold < PriceOf(PurchaseKind.Tower, def.cost) ? QVBuildBlock.NoGold : QVBuildBlock.None;
    }

    /// <summary>Why the place itself refuses a tower, whatever the gold and the phase; -1: any tower that stands beside the road.</summary>
    public QVBuildBlock CellBlockAt(int x, int y, int towerDefIndex)
    {
        if (!InPlayArea(x, y)) return QVBuildBlock.OffGrid;
        if (TowerIndexAt(x, y) >= 0) return QVBuildBlock.Occupied;
        if (obstacleBlock?[CellKey(x, y)] == QVBuildBlock.Obstacle) return QVBuildBlock.Obstacle;
        QVBuildBlock block = GroundBlockAt(x, y, towerDefIndex);
        if (block != QVBuildBlock.None) return block;
        return MayOccupy(x, y) ? BlockOfOtherCells(x, y, FootprintOfDef(towerDefIndex)) : QVBuildBlock.Mechanic;
    }

    /// <summary>Why the ground refuses a tower, whatever stands there already.</summary>
    internal QVBuildBlock GroundBlockAt(int x, int y, int towerDefIndex) =>
        QVMath.PlacementOf(TowerDefOrNull(towerDefIndex)) == QVPlacement.Road ? BlockOnRoad(x, y) : BlockBesideRoad(x, y);

    QVBuildBlock BlockOnRoad(int x, int y)
    {
        if (!IsWalkSurface(x, y)) return QVBuildBlock.NeedsRoad;
        if (IsSpawnCell(x, y) || IsGoalCell(x, y)) return QVBuildBlock.RoadEndpoint;
        return IsGoalBuildingCell(x, y) ? QVBuildBlock.GoalBuilding : QVBuildBlock.None;
    }

    QVBuildBlock BlockBesideRoad(int x, int y)
    {
        if (IsWalkSurface(x, y)) return QVBuildBlock.Road;
        return IsGoalBuildingCell(x, y) ? QVBuildBlock.GoalBuilding : SurfaceBlockAt(x, y);
    }

    /// <summary>Only the first cell of a large tower can be road; the others are free ground.</summary>
    QVBuildBlock BlockOfOtherCells(int x, int y, int side)
    {
        for (int dy = 0; dy < side; dy++)
            for (int dx = 0; dx < side; dx++)
            {
                if (dx == 0 && dy == 0) continue;
                QVBuildBlock block = CellBlockAt(x + dx, y + dy, -1);
                if (block != QVBuildBlock.None) return block;
            }
        return QVBuildBlock.None;
    }

    /// <summary>What the ground and what grows or stands on it say, whether or not the cell is played on.</summary>
    public QVBuildBlock SurfaceBlockAt(int x, int y)
    {
        if (!InBounds(x, y)) return QVBuildBlock.OffGrid;
        int key = CellKey(x, y);
        QVBuildBlock block = obstacleBlock?[key] ?? QVBuildBlock.None;
        if (block == QVBuildBlock.None) block = terrainBlock?[key] ?? QVBuildBlock.None;
        if (block == QVBuildBlock.None) block = plantBlock?[key] ?? QVBuildBlock.None;
        if (block == QVBuildBlock.None) block = wallBlock?[key] ?? QVBuildBlock.None;
        return block;
    }
}
