namespace VessarkQV.Core;

/// <summary>
/// Changes of the board while the battle stands or runs. An operation answers whether the board changed; some say why not, in a word.
/// Road, land entrances and the goal can change only where enemies steer by the field.
/// </summary>
public sealed partial class QVSim
{
    public bool AddBridge(int size, bool vertical, int x, int y, out string? refusal)
    {
        refusal = BridgeRefusal(size, vertical, x, y);
        if (refusal != null) return false;
        AddBridgeRecord(size, vertical, x, y);
        WalkSurfaceChanged();
        return true;
    }

    string? BridgeRefusal(int size, bool vertical, int x, int y)
    {
        if (!QVBridge.IsLegalSize(size)) return "size";
        if (!QVBridge.InBounds(x, y, size, vertical, Cfg.gridCols, Cfg.gridRows)) return "offboard";
        foreach ((int cx, int cy) in QVBridge.Cells(x, y, size, vertical))
            if (terrainBlock?[CellKey(cx, cy)] != QVBuildBlock.Water) return "water";
        foreach (QVBridgeDef other in bridges)
        {
            if (QVBridge.Overlaps(other.x, other.y, other.size, other.vertical, x, y, size, vertical)) return "overlap";
            if (QVBridge.ShortDecksJoinEndToEnd(other.x, other.y, other.size, other.vertical, x, y, size, vertical)) return "joined-short";
        }
        foreach ((int cx, int cy) in QVBridge.Cells(x, y, size, vertical))
            if (TowerIndexAt(cx, cy) >= 0) return "tower";
        return null;
    }

    /// <summary>Refused while a tower needs the deck to stand on.</summary>
    public bool RemoveBridgeAt(int x, int y)
    {
        int index = BridgeIndexAt(x, y);
        if (index < 0) return false;
        QVBridgeDef bridge = bridges[index];
        IEnumerable<(int X, int Y)> deck = QVBridge.Cells(bridge.x, bridge.y, bridge.size, bridge.vertical);
        foreach ((int cx, int cy) in deck)
            if (!IsPathCell(cx, cy) && RoadTowerStandsOn(cx, cy)) return false;
        foreach ((int cx, int cy) in deck) ground[CellKey(cx, cy)] &= ~Ground.Bridge;
        bridges.RemoveAt(index);
        WalkSurfaceChanged();
        return true;
    }

    void WalkSurfaceChanged()
    {
        if (IsFlowNav) RebuildNav();
        else RoadVersion++;
    }

    bool RoadTowerStandsOn(int x, int y)
    {
        int index = TowerIndexAt(x, y);
        return index >= 0 && QVMath.PlacementOf(DefOf(Towers[index])) == QVPlacement.Road;
    }

    bool SomebodyStandsOn(int x, int y, bool shipsOnly)
    {
        foreach (QVEnemy enemy in Enemies)
            if (enemy.alive && (enemy.isShip || !shipsOnly) && Math.Floor(enemy.posX) == x && Math.Floor(enemy.posY) == y) return true;
        return false;
    }

    /// <summary>A road cell cannot be removed while an entrance, the goal, a tower or an enemy stands on it.</summary>
    public bool SetRoadCell(int x, int y, bool road)
    {
        if (!IsFlowNav || !InBounds(x, y) || IsPathCell(x, y) == road) return false;
        bool refused = road
            ? TowerIndexAt(x, y) >= 0 || !MayOccupy(x, y)
            : IsSpawnCell(x, y) || IsGoalCell(x, y) || RoadTowerStandsOn(x, y) || SomebodyStandsOn(x, y, shipsOnly: false);
        if (refused) return false;
        ground[CellKey(x, y)] ^= Ground.Road;
        RebuildNav();
        return true;
    }

    public bool ToggleRoadCell(int x, int y) => SetRoadCell(x, y, !IsPathCell(x, y));

    /// <summary>Takes away road that is only painted. Where enemies walk, it stays.</summary>
    public bool RemoveRoadPaint(int x, int y)
    {
        if (IsPathCell(x, y) || !IsRoadPaint(x, y)) return false;
        ground[CellKey(x, y)] &= ~Ground.PaintedRoad;
        RoadVersion++;
        return true;
    }

    public bool AddSpawnCell(int x, int y)
    {
        if (!IsFlowNav || !IsPathCell(x, y) || IsGoalBuildingCell(x, y) || IsSpawnCell(x, y)) return false;
        spawnCellKeys.Add(CellKey(x, y));
        RebuildNav();
        return true;
    }

    /// <summary>The last entrance stays.</summary>
    public bool RemoveSpawnCell(int x, int y)
    {
        if (!IsFlowNav || SpawnCount <= 1 || !IsSpawnCell(x, y)) return false;
        spawnCellKeys.Remove(CellKey(x, y));
        RebuildNav();
        return true;
    }

    /// <summary>Moves the goal building; it cannot stand on an entrance.</summary>
    public bool SetGoalCell(int x, int y)
    {
        if (!IsFlowNav || !InBounds(x, y) || (x == GoalCenterX && y == GoalCenterY)) return false;
        foreach ((int sx, int sy) in SpawnCells)
            if (Math.Abs(sx - x) <= 1 && Math.Abs(sy - y) <= 1) return false;
        SetGoalBlock(x, y);
        RebuildNav();
        return true;
    }

    /// <summary>The lane cannot come over a landing, nor go from under an entrance or a ship.</summary>
    public bool SetSeaCell(int x, int y, bool sea)
    {
        if (!InBounds(x, y) || IsSeaCell(x, y) == sea) return false;
        if (sea ? IsLandingCell(x, y) : IsSeaSpawnCell(x, y) || SomebodyStandsOn(x, y, shipsOnly: true)) return false;
        ground[CellKey(x, y)] ^= Ground.SeaLane;
        shipNav ??= new(Cfg.gridCols, Cfg.gridRows);
        SeaChanged();
        return true;
    }

    /// <summary>Adds an entrance for ships, or removes the one that is there.</summary>
    public bool ToggleSeaSpawn(int x, int y, out string? refusal)
    {
        refusal = IsSeaSpawnCell(x, y) || IsSeaCell(x, y) ? null : "sealane";
        return refusal == null && ToggleOnCoast(seaSpawnCellKeys, x, y);
    }

    /// <summary>Adds a place where ships put their troops ashore, or removes the one that is there.</summary>
    public bool ToggleLanding(int x, int y, out string? refusal)
    {
        refusal = null;
        if (!IsLandingCell(x, y))
        {
            if (IsSeaCell(x, y)) refusal = "water";
            else if (!InBounds(x, y) || !SeaBeside(x, y)) refusal = "nowater";
        }
        return refusal == null && ToggleOnCoast(landingCellKeys, x, y);
    }

    bool SeaBeside(int x, int y) => IsSeaCell(x + 1, y) || IsSeaCell(x - 1, y) || IsSeaCell(x, y + 1) || IsSeaCell(x, y - 1);

    bool ToggleOnCoast(List<int> keys, int x, int y)
    {
        if (!keys.Remove(CellKey(x, y))) keys.Add(CellKey(x, y));
        SeaChanged();
        return true;
    }

    void SeaChanged()
    {
        RebuildSeaNav();
        RoadVersion++;
    }

    /// <summary>
    /// Takes numbers that contain what was edited. From now on ground, plants, walls and the play area count as they say, and copies of the
    /// battle begin with the board as it is.
    /// </summary>
    /// <param name="cfg">Of this battle's level, checked, and for a board of the same size.</param>
    public void TakeBoard(QVConfigData cfg)
    {
        TakeConfig(cfg);
        LaySurfaces();
        LayPlayArea();
    }

    /// <summary>For a copy, which so far has the board of the numbers.</summary>
    void TakeBoardEdits(QVSim source)
    {
        if (ground.AsSpan().SequenceEqual(source.ground) && seaSpawnCellKeys.SequenceEqual(source.seaSpawnCellKeys)
            && landingCellKeys.SequenceEqual(source.landingCellKeys)) return;
        source.ground.CopyTo(ground, 0);
        Replace(bridges, source.bridges.ConvertAll(bridge => bridge.Clone()));
        Replace(seaSpawnCellKeys, source.seaSpawnCellKeys);
        Replace(landingCellKeys, source.landingCellKeys);
        if (IsFlowNav) RebuildNav();
        if (source.shipNav != null) shipNav ??= new(Cfg.gridCols, Cfg.gridRows);
        RebuildSeaNav();

        static void Replace<T>(List<T> list, List<T> with)
        {
            list.Clear();
            list.AddRange(with);
        }
    }
}
