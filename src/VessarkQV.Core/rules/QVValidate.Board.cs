/*
 * Refuses a board whose parts do not fit together, with an ArgumentException at the first fault.
 * Points are flat lists of numbers, while surfaces are rows of text read as rows[y][x]. Later
 * checks rely on earlier ones: the road check falls back on the first waypoint as the entrance, so
 * the waypoints must have been checked, and ValidateBridges reads terrain rows that
 * ValidateSurfaceRows must have found to be of the board's size. Helpers at the end turn the flat
 * lists into pairs and compare rows with the board.
 */
namespace VessarkQV.Core;

/// <summary>Size, waypoints, rows of cells, road, bridges and what stands on the board from the start.</summary>
public static partial class QVValidate
{
    /// <summary>
    /// Inclusive for both sides, so a board has at most 256 * 256 = 65,536 cells.
    /// </summary>
    const int MaxBoardSide = 256;

    internal static void CheckBoardSize(QVConfigData c)
    {
        Require(c.gridCols >= 3 && c.gridRows >= 3, "grid too small");
        Require(c.gridCols <= MaxBoardSide && c.gridRows <= MaxBoardSide, "grid too large");
    }

    static void CheckWaypoints(QVConfigData c)
    {
        int[] points = c.waypoints;
        // Null fails the pattern and gets the same message as a list that is too short. Four
        // numbers are two points, the least that make a segment; five are refused because the last
        // x has no y.
        Require(points is { Length: >= 4 } && points.Length % 2 == 0, "waypoints must be flat [x,y] pairs, >= 2 points");
        for (int i = 0; i < points.Length; i += 2)
        {
            int x = points[i], y = points[i + 1];
            Require(OnBoard(c, x, y), $"waypoint ({x},{y}) out of grid");
            // The first point has no predecessor, so there is no segment to test yet.
            if (i == 0) continue;
            int px = points[i - 2], py = points[i - 1];
            // Together with the next line this lets exactly one coordinate change. (2,3) to (7,3)
            // passes, (2,3) to (4,5) is diagonal and fails here, and (2,3) to (2,3) passes here
            // but fails below.
            Require(px == x || py == y, $"path segment ({px},{py})->({x},{y}) not axis-aligned");
            Require(px != x || py != y, $"zero-length path segment at ({x},{y})");
        }
    }

    /// <summary>Drawn roads, entrances and goals are for enemies that steer by a field; others know nothing but the waypoints.</summary>
    public static void ValidateAuthoredRoad(QVConfigData c)
    {
        // Null and an empty list both mean that no road is drawn, and nothing is asked then.
        if (c.roadCells is { Length: > 0 } road)
        {
            Require(IsFlow(c), "roadCells needs nav.mode \"flow\"; the waypoint kernel walks the polyline");
            // Must come before the entrances are looked up, because road[y][x] needs rows of the
            // full size. No legal characters are given, so other characters simply are not road.
            CheckRows(road, "roadCells", null, c);
            Require(QVWallAutotile.Any(road), "roadCells paints no road at all");
            // An entrance off the board is let through here, which keeps the lookup inside the
            // rows. For spawnCells, CheckPairs reports it a few lines below.
            foreach ((int x, int y) in EntranceCells(c))
                Require(!OnBoard(c, x, y) || road[y][x] == RoadCellChar, $"roadCells leaves the entrance ({x},{y}) off the road");
        }

        if (c.spawnCells is { Length: > 0 })
        {
            Require(IsFlow(c), "spawnCells needs nav.mode \"flow\"; the waypoint kernel starts every body at its first waypoint");
            CheckPairs(c.spawnCells, c, "spawnCell");
        }

        if (c.goalCell is { Length: > 0 } goal)
        {
            Require(IsFlow(c), "goalCell needs nav.mode \"flow\"; the waypoint kernel exits at its last waypoint");
            Require(goal.Length == 2, "goalCell must be exactly [x, y]");
            Require(OnBoard(c, goal[0], goal[1]), $"goalCell ({goal[0]},{goal[1]}) out of grid");
            // The entrance must lie outside the three by three cells around the goal. With the
            // goal at (5,5), an entrance at (6,4) is refused and one at (7,5) passes, since two
            // cells along one axis are enough.
            foreach ((int x, int y) in EntranceCells(c))
                Require(Math.Abs(x - goal[0]) >= 2 || Math.Abs(y - goal[1]) >= 2, $"the goal building covers the entrance ({x},{y})");
        }
    }

    /// <summary>
    /// Each layer may be missing; those that exist must cover the whole board. Walls and obstacles
    /// share one set of characters.
    /// </summary>
    public static void ValidateSurfaceRows(QVConfigData c)
    {
        CheckRows(c.terrainCells, "terrainCells", QVBuildSurface.TerrainChars, c);
        CheckRows(c.plantCells, "plantCells", QVBuildSurface.PlantChars, c);
        CheckRows(c.wallCells, "wallCells", QVBuildSurface.WallChars, c);
        CheckRows(c.obstacleCells, "obstacleCells", QVBuildSurface.WallChars, c);
    }

    public static void ValidateBridges(QVConfigData c)
    {
        int[] quads = c.bridges ?? [];
        // A missing list has become an empty one, and 0 % 4 is 0, so a board without bridges
        // passes.
        Require(quads.Length % 4 == 0, "bridges must be flat [size, vertical, x, y] quads");
        for (int i = 0; i < quads.Length; i += 4)
        {
            int size = quads[i], x = quads[i + 2], y = quads[i + 3];
            // Any number but 1 reads as false here. The rule on the value below refuses everything
            // except 0 and 1, so past it false does mean 0.
            bool vertical = quads[i + 1] == 1;
            Require(QVBridge.IsLegalSize(size),
                $"bridge at ({x},{y}) is {size}x{size}; the sizes are {QVBridge.MinSize} and {QVBridge.MaxSize}");
            Require(quads[i + 1] is 0 or 1, $"bridge at ({x},{y}) has vertical={quads[i + 1]}; it is 0 or 1");
            // Has to precede the loop over the cells, because IsWater indexes the terrain rows
            // without a bounds check.
            Require(QVBridge.InBounds(x, y, size, vertical, c.gridCols, c.gridRows),
                $"bridge at ({x},{y}) is 1x{size} and hangs off the {c.gridCols}x{c.gridRows} board");
            // Every cell under the bridge must be water. Without terrain rows no cell counts as
            // water, so a bridge needs them.
            foreach ((int cx, int cy) in QVBridge.Cells(x, y, size, vertical))
                Require(IsWater(c, cx, cy), $"bridge at ({x},{y}) covers ({cx},{cy}), which is not water");

            // Compares with the earlier bridges only, so each pair is tested once, and the other
            // one has already passed its own checks. The third bridge, at i = 8, meets those at j
            // = 0 and j = 4.
            for (int j = 0; j < i; j += 4)
            {
                int otherSize = quads[j], ox = quads[j + 2], oy = quads[j + 3];
                bool otherVertical = quads[j + 1] == 1;
                Require(!QVBridge.Overlaps(ox, oy, otherSize, otherVertical, x, y, size, vertical), $"two bridges overlap at ({x},{y})");
                Require(!QVBridge.ShortDecksJoinEndToEnd(ox, oy, otherSize, otherVertical, x, y, size, vertical),
                    $"two 1x1 bridges join end to end at ({x},{y}); use one 1x2 bridge");
            }
        }
    }

    public static void ValidatePrePlaced(QVConfigData c)
    {
        HashSet<(int, int)> taken = [];
        foreach (QVPrePlacedDef placed in c.prePlaced ?? [])
        {
            // Covers a null entry as well as a missing id. After it, placed can be used without
            // another null test.
            Require(!string.IsNullOrEmpty(placed?.tower), "prePlaced entry has no tower id");
            string tower = placed.tower;
            int x = placed.x, y = placed.y;
            Require(FindTower(c, tower) >= 0, $"prePlaced tower '{tower}' at ({x},{y}) is not in the tower table");
            Require(OnBoard(c, x, y), $"prePlaced {tower} at ({x},{y}) is off the {c.gridCols}x{c.gridRows} board");
            // Add returns false for a cell that is already in the set, so the second building on
            // it breaks the rule.
            Require(taken.Add((x, y)), $"two pre-placed buildings share cell ({x},{y}) — only the first would ever be selectable");
        }
    }

    /// <summary>
    /// The comparison is exact: a missing nav, an empty mode or "Flow" all count as not flow.
    /// </summary>
    static bool IsFlow(QVConfigData c) => c.nav?.mode == "flow";
    static bool OnBoard(QVConfigData c, int x, int y) => x >= 0 && y >= 0 && x < c.gridCols && y < c.gridRows;

    /// <summary>
    /// The caller must have made sure that (x, y) is on the board and that the rows cover it.
    /// </summary>
    static bool IsWater(QVConfigData c, int x, int y) =>
        c.terrainCells is { Length: > 0 } rows && QVBuildSurface.OfTerrain(rows[y][x]) == QVBuildBlock.Water;

    /// <summary>Where enemies on foot come from: the first waypoint, unless there are entrances of their own.</summary>
    static IEnumerable<(int X, int Y)> EntranceCells(QVConfigData c) =>
        Pairs(c.spawnCells is { Length: >= 2 } spawns ? spawns : c.waypoints[..2]);

    /// <summary>
    /// Null yields nothing, because comparing with a null length is false. A number left over at
    /// the end is dropped: [1, 2, 3] yields only (1,2). Callers that care about it must check the
    /// length themselves.
    /// </summary>
    static IEnumerable<(int X, int Y)> Pairs(int[]? flat)
    {
        for (int i = 0; i + 1 < flat?.Length; i += 2) yield return (flat[i], flat[i + 1]);
    }

    /// <summary>A list of cells, each on the board and none twice.</summary>
    static void CheckPairs(int[]? flat, QVConfigData c, string name)
    {
        if (flat is not { Length: > 0 }) return;
        // Asked before the loop, since Pairs would pass over an odd last number in silence.
        Require(flat.Length % 2 == 0, $"{name}s must be flat [x,y] pairs");
        HashSet<(int, int)> seen = [];
        foreach ((int x, int y) in Pairs(flat))
        {
            Require(OnBoard(c, x, y), $"{name} ({x},{y}) out of grid");
            Require(seen.Add((x, y)), $"{name} ({x},{y}) is listed twice");
        }
    }

    /// <summary>Rows of cells that cover the board. Without a list of legal characters any will do.</summary>
    static void CheckRows(string[]? rows, string what, string? legal, QVConfigData c) =>
        CheckRows(rows, what, legal, c.gridCols, c.gridRows);

    /// <param name="fault">What to say of another character, unless the legal ones say enough.</param>
    internal static void CheckRows(string[]? rows, string what, string? legal, int cols, int count, string? fault = null)
    {
        if (rows is not { Length: > 0 }) return;
        Require(rows.Length == count, $"{what} has {rows.Length} rows, board has {count}");
        for (int y = 0; y < rows.Length; y++)
        {
            string? row = rows[y];
            // A null row fails too, as its length equals no number, and the message then says
            // "null" in place of a length.
            Require(row?.Length == cols, $"{what} row {y} is {rows[y]?.Length.ToString() ?? "null"} characters, board is {cols} wide");
            // The column of the first illegal character, or -1 if there is none or any will do.
            // With "ab" as the legal ones, the row "abz" gives 2.
            int x = legal == null ? -1 : row.AsSpan().IndexOfAnyExcept(legal);
            // row[x] is read only when the rule is broken, since the message is not built
            // otherwise. So an x of -1 never reaches the index.
            Require(x < 0, $"{what} ({x},{y}) is '{row[x]}', {fault ?? $"which is not one of \"{legal}\""}");
        }
    }
}
