/*
 * Turns the flat number lists and text rows of Cfg into the board: waypoint distances, building
 * blocks, road stretches, entrances, goal, bridges, sea lanes and the first towers. The Lay
 * methods share the ground array, where each adds its own flag with |=, so that one cell can be
 * road and bridge at once. That array must have its full size before they run, since
 * ResolveSurface takes its length from it. Navigation fields are created and built here too, where
 * the numbers call for them.
 */
namespace VessarkQV.Core;

/// <summary>How the authored rows and lists of the numbers become a board. All of them have passed validation.</summary>
public sealed partial class QVSim
{
    void LayWaypoints()
    {
        int count = Cfg.waypoints.Length / 2;
        wpX = new double[count];
        wpY = new double[count];
        cumLen = new double[count];
        for (int i = 0; i < count; i++)
        {
            // Waypoints are x, y pairs of cells; adding 0.5 moves each point to the middle of its
            // cell.
            wpX[i] = Cfg.waypoints[2 * i] + 0.5;
            wpY[i] = Cfg.waypoints[2 * i + 1] + 0.5;
            // Lengths are summed along both axes: (2,3), (5,3), (5,7) give 0, 3 and 7. A slanting
            // leg therefore counts as longer than its straight line.
            if (i > 0) cumLen[i] = cumLen[i - 1] + Math.Abs(wpX[i] - wpX[i - 1]) + Math.Abs(wpY[i] - wpY[i - 1]);
        }
        PathLength = cumLen[^1];
    }

    void LaySurfaces()
    {
        terrainBlock = ResolveSurface(Cfg.terrainCells, QVBuildSurface.OfTerrain);
        plantBlock = ResolveSurface(Cfg.plantCells, QVBuildSurface.OfPlant);
        wallBlock = ResolveSurface(Cfg.wallCells, QVBuildSurface.OfWall);
        obstacleBlock = ResolveSurface(Cfg.obstacleCells, mark => mark == '#' ? QVBuildBlock.Obstacle : QVBuildBlock.None);
    }

    QVBuildBlock[]? ResolveSurface(string[]? rows, Func<char, QVBuildBlock> ofChar)
    {
        // A missing layer stays null, which SurfaceBlockAt reads as no objection.
        if (rows is not { Length: > 0 }) return null;
        QVBuildBlock[] blocks = new QVBuildBlock[ground.Length];
        for (int key = 0; key < blocks.Length; key++) blocks[key] = ofChar(rows[key / Cfg.gridCols][key % Cfg.gridCols]);
        return blocks;
    }

    /// <summary>A play area that does not fit the board is the whole board.</summary>
    void LayPlayArea()
    {
        int[] area = [0, 0, Cfg.gridCols, Cfg.gridRows];
        // Subtracting the size from the grid, rather than adding it to x or y, keeps huge numbers
        // from overflowing.
        if (Cfg.playRect is [>= 0 and var x, >= 0 and var y, > 0 and var cols, > 0 and var rows]
            && x <= Cfg.gridCols - cols && y <= Cfg.gridRows - rows) area = Cfg.playRect;
        PlayX = area[0];
        PlayY = area[1];
        PlayCols = area[2];
        PlayRows = area[3];
    }

    /// <summary>The road is cut into stretches in the order of its cells: as painted, or as walked from waypoint to waypoint.</summary>
    void LayRoad()
    {
        if (Cfg.roadDecorCells?.Length == Cfg.gridRows)
            foreach (int key in MarkedCells(Cfg.roadDecorCells)) ground[key] |= Ground.PaintedRoad;

        List<int> road = [];
        foreach (int key in Cfg.roadCells is { Length: > 0 } rows ? MarkedCells(rows) : CellsAlongWaypoints())
        {
            // A way that crosses itself yields a cell twice. Only the first visit counts, so the
            // cell keeps its earlier stretch and pathCellCount holds distinct cells.
            if ((ground[key] & Ground.Road) != 0) continue;
            ground[key] |= Ground.Road;
            road.Add(key);
        }

        pathCellCount = road.Count;
        Array.Fill(segByCell, (sbyte)-1);
        // Multiplying before dividing spreads the cells evenly over 0 to Segments - 1: with 4
        // stretches and 10 cells, cell 3 falls into 12 / 10 = 1. The -1 filled in before marks
        // cells away from the road.
        for (int i = 0; i < road.Count; i++) segByCell[road[i]] = (sbyte)(i * Segments / road.Count);
        SpreadSegmentsToRoadside();
    }

    IEnumerable<int> MarkedCells(string[]? rows)
    {
        for (int y = 0; y < Cfg.gridRows; y++)
            for (int x = 0; x < Cfg.gridCols; x++)
                if (QVWallAutotile.IsWall(rows, x, y)) yield return CellKey(x, y);
    }

    IEnumerable<int> CellsAlongWaypoints()
    {
        int[] points = Cfg.waypoints;
        int x = points[0], y = points[1];
        yield return CellKey(x, y);
        // Both axes move at once until one is level, so (0,0) to (3,1) passes (1,1) and (2,1). The
        // start is yielded above because each leg yields only after moving; a repeated waypoint
        // adds nothing.
        for (int i = 2; i + 1 < points.Length; i += 2)
            while (x != points[i] || y != points[i + 1])
            {
                x += Math.Sign(points[i] - x);
                y += Math.Sign(points[i + 1] - y);
                yield return CellKey(x, y);
            }
    }

    void LayEntrancesAndGoal()
    {
        // Without cells of their own, the first waypoint is the entrance and the last one the
        // goal.
        AddPairs(Cfg.spawnCells is { Length: >= 2 } spawns ? spawns : Cfg.waypoints[..2], spawnCellKeys);
        int[] goal = Cfg.goalCell is { Length: >= 2 } cell ? cell : Cfg.waypoints[^2..];
        SetGoalBlock(goal[0], goal[1]);
    }

    void AddPairs(int[]? flat, List<int> into)
    {
        // With a null list the comparison is false and nothing is added; an odd number left at the
        // end is ignored.
        for (int i = 0; i + 1 < flat?.Length; i += 2) into.Add(CellKey(flat[i], flat[i + 1]));
    }

    /// <summary>The goal building covers the cells around its centre, as far as they are on the board.</summary>
    void SetGoalBlock(int cx, int cy)
    {
        // The centre is kept as given even where cells around it are cut off: a goal at (0,0) gets
        // four cells.
        GoalCenterX = cx;
        GoalCenterY = cy;
        goalCellKeys.Clear();
        for (int y = cy - 1; y <= cy + 1; y++)
            for (int x = cx - 1; x <= cx + 1; x++)
                if (InBounds(x, y)) goalCellKeys.Add(CellKey(x, y));
    }

    void LayBridges()
    {
        int[] quads = Cfg.bridges ?? [];
        // Four numbers make one bridge: size, direction (0 is not vertical), x and y.
        for (int i = 0; i + 3 < quads.Length; i += 4) AddBridgeRecord(quads[i], quads[i + 1] != 0, quads[i + 2], quads[i + 3]);
    }

    void AddBridgeRecord(int size, bool vertical, int x, int y)
    {
        bridges.Add(new() { size = size, vertical = vertical, x = x, y = y });
        foreach ((int cx, int cy) in QVBridge.Cells(x, y, size, vertical)) ground[CellKey(cx, cy)] |= Ground.Bridge;
    }

    void LayLandNav()
    {
        IsFlowNav = Cfg.nav?.mode == "flow";
        // In any other mode nav stays null, and CanReachGoal falls back on the road cells.
        if (!IsFlowNav) return;
        nav = new(Cfg.gridCols, Cfg.gridRows);
        RebuildNav();
    }

    void LaySea()
    {
        foreach (int key in MarkedCells(Cfg.seaCells)) ground[key] |= Ground.SeaLane;
        AddPairs(Cfg.seaSpawnCells, seaSpawnCellKeys);
        AddPairs(Cfg.landingCells, landingCellKeys);
        // Lanes have to be marked first, because a board without a lane cell gets no field for
        // ships.
        if (Array.Exists(ground, cell => (cell & Ground.SeaLane) != 0)) shipNav = new(Cfg.gridCols, Cfg.gridRows);
        RebuildSeaNav();
    }

    /// <summary>No building rule applies to what stands there from the start, and it cost nothing.</summary>
    void PlaceAuthoredBuildings()
    {
        foreach (QVPrePlacedDef placed in Cfg.prePlaced ?? [])
            Towers.Add(NewTower(QVValidate.FindTower(Cfg, placed.tower), placed.x, placed.y));
    }

    /// <summary>
    /// Takes no gold and adds nothing to Towers; the caller does both where needed. The picture
    /// depends on the cell alone, so the same place gets the same one again.
    /// </summary>
    internal QVTower NewTower(int defIndex, int x, int y)
    {
        QVTowerDef def = Cfg.towers[defIndex];
        return new()
        {
            cellX = x,
            cellY = y,
            defIndex = defIndex,
            yieldTimer = QVMath.YieldPeriodOf(def),
            artVariant = ArtVariantFor(x, y),
            headDirY = def.turnSpeedDegPerSec > 0 ? -1 : 0,
        };
    }

    /// <summary>
    /// Entries keep the order of Cfg.enemies, so an enemy's definition index finds its behaviour; a
    /// missing or unknown name means it walks on.
    /// </summary>
    void RebuildBehaviorCache() => behaviorByDef = Array.ConvertAll(Cfg.enemies, enemy => enemy.attackBehavior switch
    {
        "bite" => Behavior.Bites,
        "ranged" => Behavior.Shoots,
        _ => Behavior.WalksOn,
    });
}
