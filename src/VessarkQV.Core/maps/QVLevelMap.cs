namespace VessarkQV.Core;

/// <summary>
/// The board of a level as a map, and a map as the board of a level. What no map holds stays with the level: waves, scenes, lights, and
/// what stands there from the start.
/// </summary>
public static class QVLevelMap
{
    /// <summary>As the board is now. The ground, and what stands on it, is the level's; the ways are those of the battle.</summary>
    public static QVMapDoc Read(QVLevelDef level, QVSim sim)
    {
        ArgumentNullException.ThrowIfNull(level);
        ArgumentNullException.ThrowIfNull(sim);
        int cols = sim.Cfg.gridCols, rows = sim.Cfg.gridRows;
        QVMapDoc map = new()
        {
            LevelId = level.id ?? "",
            Cols = cols,
            Rows = rows,
            Terrain = [.. level.terrain ?? []],
            Road = RoadRows(sim),
            Walls = Mask(level.walls),
            RoadDecor = RoadDecorRows(sim),
            CityBase = Mask(level.cityBase),
            Scorched = Mask(level.scorched),
            Spawns = Points(sim.SpawnCells),
            SeaSpawns = Points(sim.SeaSpawnCells),
            Landings = Points(sim.LandingCells),
            Plants = [.. (level.vegetation ?? []).Where(plant => plant != null)
                .Select(plant => new QVMapPlant(plant.id, plant.x, plant.y))],
            Decorations = [.. (level.decorations ?? []).Where(piece => piece != null)
                .Select(piece => new QVMapDecorationEntry(piece.id, piece.x, piece.y))],
            Bridges = [.. sim.Bridges.Select(bridge => new QVMapBridge(bridge.size, bridge.vertical, bridge.x, bridge.y))],
            PlayX = sim.PlayX,
            PlayY = sim.PlayY,
            PlayCols = sim.PlayCols,
            PlayRows = sim.PlayRows,
        };
        if (sim.TryGetGoalCell(out int x, out int y))
        {
            map.GoalX = x;
            map.GoalY = y;
        }
        HoldRoad(map);
        return map;

        string[] Mask(string[]? marked) => QVWallAutotile.Any(marked) ? [.. QVWallAutotile.Fit(marked, cols, rows)] : [];
    }

    /// <summary>Nothing of the map is shared with the level afterwards, and nothing of the level is changed in place.</summary>
    public static void Write(QVMapDoc map, QVLevelDef level)
    {
        ArgumentNullException.ThrowIfNull(map);
        ArgumentNullException.ThrowIfNull(level);
        level.gridCols = map.Cols;
        level.gridRows = map.Rows;
        level.terrain = [.. map.Terrain];
        level.road = [.. map.Road];
        level.roadDecor = [.. map.RoadDecor];
        level.cityBase = [.. map.CityBase];
        level.scorched = [.. map.Scorched];
        level.walls = [.. map.Walls];
        level.playRect = PlayRect(map);
        level.goal = [map.GoalX, map.GoalY];
        level.spawns = Flat(map.Spawns);
        level.seaSpawns = Flat(map.SeaSpawns);
        level.landings = Flat(map.Landings);
        level.waypoints = StubWaypoints(map.Spawns[0], map.Rows);
        level.vegetation = [.. map.Plants.Select(plant => new QVVegetationDef { id = plant.Id, x = plant.X, y = plant.Y })];
        level.decorations = [.. map.Decorations.Select(piece => new QVMapDecorationDef { id = piece.Id, x = piece.X, y = piece.Y })];
        level.bridges = [.. map.Bridges.Select(bridge =>
            new QVBridgeDef { size = bridge.Size, vertical = bridge.Vertical, x = bridge.X, y = bridge.Y })];
        level.prePlaced = level.prePlaced?.Where(tower => tower.x < map.Cols && tower.y < map.Rows).ToArray();
        level.lights = level.lights?.Where(light => light.x < map.Cols && light.y < map.Rows).ToArray();
    }

    /// <summary>'#' where enemies walk, without the bridges.</summary>
    public static string[] RoadRows(QVSim sim)
    {
        ArgumentNullException.ThrowIfNull(sim);
        return Rows(sim, sim.IsPathCell);
    }

    /// <summary>
    /// '#' where road is only painted, whatever the level once said: cells that enemies walk on are left out. Empty when there is none.
    /// </summary>
    public static string[] RoadDecorRows(QVSim sim)
    {
        ArgumentNullException.ThrowIfNull(sim);
        string[] rows = Rows(sim, (x, y) => sim.IsRoadPaint(x, y) && !sim.IsPathCell(x, y));
        return QVWallAutotile.Any(rows) ? rows : [];
    }

    static string[] Rows(QVSim sim, Func<int, int, bool> isRoad)
    {
        string[] rows = new string[sim.Cfg.gridRows];
        for (int y = 0; y < rows.Length; y++)
            rows[y] = string.Create(sim.Cfg.gridCols, (isRoad, y), static (row, from) =>
            {
                for (int x = 0; x < row.Length; x++)
                    row[x] = from.isRoad(x, from.y) ? QVValidate.RoadCellChar : QVMapCodec.NoRoadChar;
            });
        return rows;
    }

    /// <summary>Null: all of the board is played on.</summary>
    public static int[]? PlayRect(QVMapDoc map)
    {
        ArgumentNullException.ThrowIfNull(map);
        return map.HasPlayRect ? [map.PlayX, map.PlayY, map.PlayCols, map.PlayRows] : null;
    }

    /// <summary>
    /// Waves name entrances by their places in the level's list. After a change of that list they mean the same cells as before; a wave
    /// that has lost all of its own comes through any.
    /// </summary>
    /// <param name="before">The list as it was.</param>
    /// <returns>The waves that name others now, counted from 1.</returns>
    public static int[] RenumberEntrances(QVLevelDef level, int[]? before)
    {
        ArgumentNullException.ThrowIfNull(level);
        if (before == null || before.AsSpan().SequenceEqual(level.spawns)) return [];
        QVWaveDef[] waves = level.waves ?? [];
        int[][] now = [.. (level.spawns ?? []).Chunk(2)];
        int[] places = [.. before.Chunk(2).Select(cell => Array.FindIndex(now, other => other.AsSpan().SequenceEqual(cell)))];
        level.waves = level.waves?.Select(Renumbered).ToArray();
        return [.. Enumerable.Range(1, waves.Length)
            .Where(wave => !waves[wave - 1].entrances.AsSpan().SequenceEqual(level.waves![wave - 1].entrances))];

        QVWaveDef Renumbered(QVWaveDef wave)
        {
            if (wave.entrances is not { Length: > 0 } open) return wave;
            // Written before all its entrances were drawn, it has their numbers already.
            if (Array.Exists(open, entrance => (uint)entrance >= (uint)places.Length)) return wave;
            int[] left = [.. open.Select(entrance => places[entrance]).Where(place => place >= 0)];
            QVWaveDef renumbered = wave.ShallowCopy();
            renumbered.entrances = left.Length > 0 ? left : null;
            return renumbered;
        }
    }

    /// <summary>
    /// The road, its entrances and the goal building belong to the part of the board that is played on, so it grows where they lie outside.
    /// One that would have to grow beyond the board, or that is all of it, is none.
    /// </summary>
    internal static void HoldRoad(QVMapDoc map)
    {
        if (!map.HasPlayRect) return;
        int left = Math.Min(map.PlayX, map.GoalX - 1), right = Math.Max(map.PlayX + map.PlayCols, map.GoalX + 2);
        int top = Math.Min(map.PlayY, map.GoalY - 1), bottom = Math.Max(map.PlayY + map.PlayRows, map.GoalY + 2);
        for (int y = 0; y < map.Road.Length; y++)
        {
            int first = map.Road[y].IndexOf(QVValidate.RoadCellChar);
            if (first < 0) continue;
            left = Math.Min(left, first);
            right = Math.Max(right, map.Road[y].LastIndexOf(QVValidate.RoadCellChar) + 1);
            top = Math.Min(top, y);
            bottom = Math.Max(bottom, y + 1);
        }
        bool isPart = left >= 0 && top >= 0 && right <= map.Cols && bottom <= map.Rows
            && (right - left < map.Cols || bottom - top < map.Rows);
        (map.PlayX, map.PlayY, map.PlayCols, map.PlayRows) = isPart ? (left, top, right - left, bottom - top) : default;
    }

    /// <summary>The numbers must have waypoints, even where enemies do not follow them.</summary>
    static int[] StubWaypoints(QVMapPoint entrance, int rows)
    {
        (int x, int y) = entrance;
        return [x, y, x, y + 1 < rows ? y + 1 : Math.Max(0, y - 1)];
    }

    static List<QVMapPoint> Points(IEnumerable<(int X, int Y)> cells) => [.. cells.Select(cell => new QVMapPoint(cell.X, cell.Y))];
    static int[] Flat(List<QVMapPoint> cells) => [.. cells.SelectMany(cell => new[] { cell.X, cell.Y })];
}
