namespace VessarkQV.Core;

/// <summary>What is where on the board. Off the board there is nothing.</summary>
public sealed partial class QVSim
{
    public int SpawnCount => spawnCellKeys.Count;
    public int LandingCount => landingCellKeys.Count;
    public IReadOnlyList<QVBridgeDef> Bridges => bridges;

    int CellKey(int x, int y) => x + y * Cfg.gridCols;
    public bool InBounds(int x, int y) => (uint)x < (uint)Cfg.gridCols && (uint)y < (uint)Cfg.gridRows;
    public bool InPlayArea(int x, int y) => x >= PlayX && y >= PlayY && x < PlayX + PlayCols && y < PlayY + PlayRows;

    bool Lies(Ground any, int x, int y) => InBounds(x, y) && (ground[CellKey(x, y)] & any) != 0;
    public bool IsPathCell(int x, int y) => Lies(Ground.Road, x, y);
    public bool IsBridgeCell(int x, int y) => Lies(Ground.Bridge, x, y);
    public bool IsSeaCell(int x, int y) => Lies(Ground.SeaLane, x, y);

    /// <summary>A bridge is no land.</summary>
    public bool IsLand(int x, int y) => !IsSeaCell(x, y) && SurfaceBlockAt(x, y) != QVBuildBlock.Water;

    /// <summary>Enemies walk here: road or bridge.</summary>
    public bool IsWalkSurface(int x, int y) => Lies(Ground.WalkSurface, x, y);

    /// <summary>Drawn as road.</summary>
    public bool IsRoadPaint(int x, int y) => Lies(Ground.Road | Ground.PaintedRoad, x, y);

    /// <summary>The drawn road goes on here.</summary>
    public bool IsRoadConnection(int x, int y) => Lies(Ground.WalkSurface | Ground.PaintedRoad, x, y);

    bool Lists(List<int> keys, int x, int y) => InBounds(x, y) && keys.Contains(CellKey(x, y));
    public bool IsSpawnCell(int x, int y) => Lists(spawnCellKeys, x, y);
    public bool IsGoalCell(int x, int y) => Lists(goalCellKeys, x, y);
    public bool IsSeaSpawnCell(int x, int y) => Lists(seaSpawnCellKeys, x, y);
    public bool IsLandingCell(int x, int y) => Lists(landingCellKeys, x, y);

    /// <summary>Ships moor here.</summary>
    public bool IsShipGoalCell(int x, int y) => Lists(shipGoalCellKeys, x, y);

    /// <summary>Also true for the part of the building that stands over the board's edge.</summary>
    public bool IsGoalBuildingCell(int x, int y) => GoalCenterX >= 0 && Math.Abs(x - GoalCenterX) <= 1 && Math.Abs(y - GoalCenterY) <= 1;

    public bool CanReachGoal(int x, int y) => nav == null ? IsPathCell(x, y) : nav.IsWalkable(x, y) && nav.Reachable(x, y);

    /// <summary>The stretch of the road that a cell belongs to or borders, from 0 on; -1 away from the road.</summary>
    public int SegmentOf(int x, int y) => InBounds(x, y) ? segByCell[CellKey(x, y)] : -1;

    public bool IsRoadAdjacent(int x, int y) => !IsWalkSurface(x, y) && SegmentOf(x, y) >= 0;

    /// <summary>The bridge over a cell as its place in <see cref="Bridges"/>, or -1.</summary>
    public int BridgeIndexAt(int x, int y) =>
        bridges.FindIndex(bridge => QVBridge.Covers(bridge.x, bridge.y, bridge.size, bridge.vertical, x, y));

    /// <summary>The tower whose footprint covers a cell as its place in <see cref="Towers"/>, or -1.</summary>
    public int TowerIndexAt(int x, int y)
    {
        for (int i = 0; i < Towers.Count; i++)
        {
            QVTower tower = Towers[i];
            int dx = x - tower.cellX, dy = y - tower.cellY;
            if (dx < 0 || dy < 0) continue;
            int side = FootprintOfTower(tower);
            if (dx < side && dy < side) return i;
        }
        return -1;
    }

    /// <summary>The first entrance.</summary>
    public bool TryGetSpawnCell(out int x, out int y)
    {
        bool any = spawnCellKeys.Count > 0;
        (x, y) = any ? CellOf(spawnCellKeys[0]) : (-1, -1);
        return any;
    }

    /// <summary>The middle of the goal building.</summary>
    public bool TryGetGoalCell(out int x, out int y)
    {
        x = GoalCenterX;
        y = GoalCenterY;
        return goalCellKeys.Count > 0;
    }

    public IEnumerable<(int X, int Y)> SpawnCells => CellsOf(spawnCellKeys);
    public IEnumerable<(int X, int Y)> SeaSpawnCells => CellsOf(seaSpawnCellKeys);
    public IEnumerable<(int X, int Y)> LandingCells => CellsOf(landingCellKeys);
    public IEnumerable<(int X, int Y)> ShipGoalCells => CellsOf(shipGoalCellKeys);

    public IEnumerable<int> RoadCellKeys
    {
        get
        {
            for (int key = 0; key < ground.Length; key++)
                if ((ground[key] & Ground.Road) != 0) yield return key;
        }
    }

    (int X, int Y) CellOf(int key) => (key % Cfg.gridCols, key / Cfg.gridCols);

    /// <summary>By index, since the list may change while a caller goes through it.</summary>
    IEnumerable<(int X, int Y)> CellsOf(List<int> keys)
    {
        for (int i = 0; i < keys.Count; i++) yield return CellOf(keys[i]);
    }

    /// <summary>A number for each cell that chooses between the pictures of what stands there.</summary>
    public static int ArtVariantFor(int x, int y)
    {
        unchecked
        {
            uint h = (uint)x * 0x2C9277B5 ^ (uint)y * 0xAC564B05;
            h ^= h >> 15;
            h *= 0x85EBCA77;
            return (int)(h & 0x7FFFFFFF ^ h >> 13);
        }
    }
}
