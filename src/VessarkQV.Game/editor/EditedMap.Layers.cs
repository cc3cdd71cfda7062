namespace VessarkQV.Game;

/// <summary>For each layer one method that writes the level's record and has the layer drawn anew. Tools call it after a change.</summary>
sealed partial class EditedMap
{
    // --- The ground

    /// <summary>Lays grass everywhere if the level has no ground of its own, or one of another size.</summary>
    public void EnsureTerrain()
    {
        if (Level.terrain is { } rows && rows.Length == Rows && Array.TrueForAll(rows, row => row?.Length == Cols)) return;
        Level.terrain = [.. Enumerable.Repeat(new string(QVMapBrush.Legend(QVMapBrushKind.Grass), Cols), Rows)];
    }

    public char TerrainAt(int x, int y)
    {
        EnsureTerrain();
        return Level.terrain![y][x];
    }

    /// <summary>All layers of one cell, as a board of one cell: brushes need no more.</summary>
    public QVTerrainLayers GroundAt(int x, int y)
    {
        QVTerrainLayers cell = QVTerrainLayers.Parse([TerrainAt(x, y).ToString()], 1, 1);
        cell.ApplyAuthoringMasks(Mark(Level.cityBase), Mark(Level.scorched));
        cell.PaintLane((_, _) => Sim.IsRoadPaint(x, y));
        return cell;

        string[]? Mark(string[]? mask) => QVWallAutotile.IsWall(mask, x, y) ? ["#"] : null;
    }

    public void SetGround(int x, int y, QVTerrainLayers cell)
    {
        Version++;
        char before = TerrainAt(x, y), now = cell.SubstrateLegendCharAt(0, 0);
        string[]? city = QVWallAutotile.With(Level.cityBase, Cols, Rows, x, y, cell.Get(QVTerrain.City, 0, 0));
        string[]? scorched = QVWallAutotile.With(Level.scorched, Cols, Rows, x, y, cell.Get(QVTerrain.Swamp, 0, 0));
        if (now == before && city == Level.cityBase && scorched == Level.scorched) return;
        string[] rows = [.. Level.terrain!];
        rows[y] = rows[y][..x] + now + rows[y][(x + 1)..];
        Level.terrain = rows;
        Level.cityBase = city;
        Level.scorched = scorched;
        board.RepaintAuthoredTerrain();
    }

    // --- Ways. The battle has changed already; these methods follow it. The board redraws the road by itself

    public void KeepRoad()
    {
        Version++;
        Level.road = QVLevelMap.RoadRows(Sim);
        Level.roadDecor = QVLevelMap.RoadDecorRows(Sim);
    }

    public void KeepSpawns()
    {
        int[]? before = Level.spawns;
        Level.spawns = Flat(Sim.SpawnCells);
        TellOfEntrances(QVLevelMap.RenumberEntrances(Level, before));
        Changed(board.PlaceEndpointGates);
    }

    public void KeepWater()
    {
        Level.seaSpawns = Flat(Sim.SeaSpawnCells);
        Level.landings = Flat(Sim.LandingCells);
        Changed(board.PlaceEndpointGates);
    }

    public void KeepGoal()
    {
        Level.goal = [Sim.GoalCenterX, Sim.GoalCenterY];
        Changed(board.PlaceEndpointGates);
    }

    public void KeepBridges()
    {
        Level.bridges = [.. Sim.Bridges.Select(static bridge => bridge.Clone())];
        Changed(board.RebuildBridges);
    }

    // --- What stands on the map

    public void SetWalls(string[]? rows)
    {
        Level.walls = rows;
        Changed(board.RefreshWalls);
    }

    public void SetPlants(IEnumerable<QVVegetationDef> plants)
    {
        Level.vegetation = [.. plants];
        Changed(board.RebuildVegetation);
    }

    public void SetDecorations(IEnumerable<QVMapDecorationDef> pieces)
    {
        Level.decorations = [.. pieces];
        Changed(board.RebuildMapDecorations);
    }

    public void ClearPlants(Func<int, int, bool> where)
    {
        QVVegetationDef[] plants = Level.vegetation ?? [];
        if (Array.Exists(plants, plant => where(plant.x, plant.y))) SetPlants(plants.Where(plant => !where(plant.x, plant.y)));
    }

    void Changed(Action redraw)
    {
        Version++;
        redraw();
    }
}
