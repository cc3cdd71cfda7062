namespace VessarkQV.Core;

/// <summary>The two fields that bodies steer by, and how far along the way a point is.</summary>
public sealed partial class QVSim
{
    QVNavParams NavNumbers => Cfg.nav ?? DefaultNav;
    double CornerCut => NavNumbers.cornerCut;
    double OffRoadBias => NavNumbers.offRoadBias;

    /// <summary>After every change of road, bridges, entrances or goal; only where enemies steer by the field.</summary>
    void RebuildNav()
    {
        for (int y = 0; y < Cfg.gridRows; y++)
            for (int x = 0; x < Cfg.gridCols; x++)
                nav!.SetWalkable(x, y, IsWalkSurface(x, y));
        foreach ((int x, int y) in CellsOf(goalCellKeys)) nav!.SetWalkable(x, y, true);
        nav!.Rebuild(goalCellKeys, NavNumbers.offRoadCost);
        PathLength = LongestWay(nav, spawnCellKeys);

        for (int key = 0; key < segByCell.Length; key++)
        {
            (int x, int y) = CellOf(key);
            segByCell[key] = (sbyte)(IsWalkSurface(x, y) ? SegmentOfProgress(PathLength - nav.CostAt(x, y)) : -1);
        }
        SpreadSegmentsToRoadside();
        RoadVersion++;
    }

    /// <summary>From the entrance that is furthest from the goal; never 0, since progress is divided by it.</summary>
    double LongestWay(QVNavField field, List<int> entrances)
    {
        double longest = 0;
        foreach ((int x, int y) in CellsOf(entrances))
            if (field.Reachable(x, y)) longest = Math.Max(longest, field.CostAt(x, y));
        return longest > 1e-9 ? longest : 1;
    }

    int SegmentOfProgress(double progress) =>
        progress > 0 ? Math.Clamp((int)(progress / PathLength * Segments), 0, Segments - 1) : 0;

    /// <summary>The stretch of the road that a body is on.</summary>
    int SegmentOfDist(double dist) => IsFlowNav
        ? SegmentOfProgress(dist)
        : Math.Clamp((int)(dist + 0.5), 0, pathCellCount - 1) * Segments / pathCellCount;

    /// <summary>A cell beside the road belongs to the earliest stretch that it touches.</summary>
    void SpreadSegmentsToRoadside()
    {
        for (int y = 0; y < Cfg.gridRows; y++)
            for (int x = 0; x < Cfg.gridCols; x++)
            {
                if (!IsWalkSurface(x, y)) continue;
                sbyte segment = segByCell[CellKey(x, y)];
                Touch(x + 1, y, segment);
                Touch(x - 1, y, segment);
                Touch(x, y + 1, segment);
                Touch(x, y - 1, segment);
            }

        void Touch(int x, int y, sbyte segment)
        {
            if (!InBounds(x, y) || IsWalkSurface(x, y)) return;
            ref sbyte own = ref segByCell[CellKey(x, y)];
            if (own < 0 || own > segment) own = segment;
        }
    }

    /// <summary>After every change of the sea. Ships moor on the lane's cells beside the landings.</summary>
    void RebuildSeaNav()
    {
        HasSeaRoute = false;
        if (shipNav == null) return;
        shipGoalCellKeys.Clear();
        for (int y = 0; y < Cfg.gridRows; y++)
            for (int x = 0; x < Cfg.gridCols; x++)
                shipNav.SetWalkable(x, y, IsSeaCell(x, y));
        foreach ((int x, int y) in CellsOf(landingCellKeys))
        {
            AddShipGoal(x + 1, y);
            AddShipGoal(x - 1, y);
            AddShipGoal(x, y + 1);
            AddShipGoal(x, y - 1);
        }
        shipNav.Rebuild(shipGoalCellKeys, NavNumbers.offRoadCost);
        SeaPathLength = LongestWay(shipNav, seaSpawnCellKeys);
        HasSeaRoute = seaSpawnCellKeys.Count > 0 && shipGoalCellKeys.Count > 0;
    }

    void AddShipGoal(int x, int y)
    {
        if (IsSeaCell(x, y) && !IsShipGoalCell(x, y)) shipGoalCellKeys.Add(CellKey(x, y));
    }

    /// <inheritdoc cref="QVNavField.Halt"/>
    internal (int X, int Y)? HaltOf(int x, int y, bool ships) => (ships ? shipNav : nav)?.Halt(x, y);

    /// <summary>How far along the road a point is. Only where enemies steer by the field.</summary>
    public double ProgressAt(double px, double py) => PathLength - nav!.RoadCostAt(px, py);

    public double SeaProgressAt(double px, double py) => shipNav == null ? 0 : SeaPathLength - shipNav.RoadCostAt(px, py);

    double ProgressOf(QVEnemy enemy) => enemy.isShip ? SeaProgressAt(enemy.posX, enemy.posY) : ProgressAt(enemy.posX, enemy.posY);

    /// <summary>How near a body has to come to a goal's cell (at sea: a mooring).</summary>
    double GoalRadius => NavNumbers.goalRadius is > 0 and var radius ? radius : 0.5;

    public bool AtGoal(double px, double py)
    {
        double radius = GoalRadius;
        // Most enemies are far from the building, so that is tested first.
        double reach = radius + 1.5;
        if (Math.Abs(px - (GoalCenterX + 0.5)) > reach || Math.Abs(py - (GoalCenterY + 0.5)) > reach) return false;
        foreach (int key in goalCellKeys)
            if (DistanceSqToCell(key, px, py) <= radius * radius) return true;
        return false;
    }

    double DistanceSqToCell(int key, double px, double py)
    {
        (int x, int y) = CellOf(key);
        double dx = px - (x + 0.5), dy = py - (y + 0.5);
        return dx * dx + dy * dy;
    }

    /// <summary>The way to go at a point; false when there is none.</summary>
    public bool SampleFlow(double px, double py, out double dx, out double dy)
    {
        if (nav != null) return nav.SampleFlow(px, py, CornerCut, OffRoadBias, out dx, out dy);
        DirectionOnPath(0, out dx, out dy);
        return false;
    }

    /// <summary>Moves a body that steers by a field, as a blow does.</summary>
    public void Displace(QVEnemy? enemy, double dx, double dy)
    {
        if (!IsFlowNav || enemy == null) return;
        enemy.posX += dx;
        enemy.posY += dy;
        ClampToBoard(enemy);
        enemy.dist = ProgressOf(enemy);
    }

    /// <summary>A body that runs against the edge of the board stops there.</summary>
    void ClampToBoard(QVEnemy enemy)
    {
        Clamp(ref enemy.posX, ref enemy.velX, Cfg.gridCols - 0.05);
        Clamp(ref enemy.posY, ref enemy.velY, Cfg.gridRows - 0.05);

        static void Clamp(ref double position, ref double velocity, double limit)
        {
            if (position < 0.05)
            {
                position = 0.05;
                if (velocity < 0) velocity = 0;
            }
            else if (position > limit)
            {
                position = limit;
                if (velocity > 0) velocity = 0;
            }
        }
    }
}
