/*
 * Builds a second map document at the asked size and only reads the first. The road, the terrain
 * and the goal are settled before anything else, because entrances, sea entrances and landings are
 * judged against the new board, not the old one. When no road or no entrance is left, the work
 * ends there with a reason. The played area comes last, since it is cut to the finished board.
 */
namespace VessarkQV.Core;

/// <summary>
/// A map on a larger or a smaller board. Cells keep their places from the upper left; new ones are meadow. What has no room any more goes,
/// but a road and an entrance must stay.
/// </summary>
public static class QVMapResize
{
    const char NewGround = 'g';

    /// <returns>Another map; null when this one cannot be so small.</returns>
    /// <param name="refusal">Why, for the map's author; null when it worked.</param>
    public static QVMapDoc? To(QVMapDoc map, int cols, int rows, out string? refusal)
    {
        ArgumentNullException.ThrowIfNull(map);
        // Pulls the goal's middle onto the new board: 12 becomes 8 on 9 columns. Clamp throws when
        // cols or rows is below 1.
        int goalX = Math.Clamp(map.GoalX, 0, cols - 1), goalY = Math.Clamp(map.GoalY, 0, rows - 1);
        string[] road = QVWallAutotile.Resize(map.Road, cols, rows), terrain = Rows(map.Terrain, cols, rows);
        List<QVMapPoint> spawns = [.. map.Spawns.Where(CanBeEntrance)];
        // With no usable entrance left, the first fitting road cell takes over, searched row by
        // row from the top left.
        if (spawns.Count == 0) spawns.AddRange(Cells(cols, rows).Where(CanBeEntrance).Take(1));
        // Without road there can be no entrance either, so the road is asked about first to give
        // the real reason.
        refusal = !QVWallAutotile.Any(road) ? "THAT SIZE WOULD CUT AWAY THE WHOLE ROAD"
            : spawns.Count == 0 ? "THAT SIZE LEAVES NOWHERE FOR THE ENEMIES TO COME IN"
            : null;
        if (refusal != null) return null;

        // A decoration must fit with its whole footprint: a 2 x 2 rock at x 8 goes on 9 columns,
        // since 8 + 2 > 9. An id outside the catalogue goes too.
        QVMapDoc resized = new()
        {
            LevelId = map.LevelId,
            Cols = cols,
            Rows = rows,
            Terrain = terrain,
            Road = road,
            CityBase = Mask(map.CityBase),
            Scorched = Mask(map.Scorched),
            Walls = Mask(map.Walls),
            RoadDecor = Mask(map.RoadDecor),
            Spawns = spawns,
            GoalX = goalX,
            GoalY = goalY,
            Plants = map.Plants.FindAll(plant => plant.X < cols && plant.Y < rows),
            Decorations = map.Decorations.FindAll(piece =>
                QVMapDecoration.TryFootprint(piece.Id, out int width, out int height)
                && piece.X + width <= cols && piece.Y + height <= rows),
            Bridges = map.Bridges.FindAll(bridge => QVBridge.InBounds(bridge.X, bridge.Y, bridge.Size, bridge.Vertical, cols, rows)),
            SeaSpawns = map.SeaSpawns.FindAll(entrance => IsSealane(entrance.X, entrance.Y)),
            Landings = map.Landings.FindAll(IsCoast),
        };
        // Sea entrances and landings are of no use without each other.
        if (resized.SeaSpawns.Count == 0 || resized.Landings.Count == 0)
        {
            resized.SeaSpawns = [];
            resized.Landings = [];
        }
        if (map.HasPlayRect) CutPlayArea(map, resized);
        return resized;

        // Keeps entrances out of the goal's 3 x 3 cells: with its middle at (5,5), road at (6,6)
        // is refused and road at (7,5) passes.
        bool CanBeEntrance(QVMapPoint cell) =>
            QVWallAutotile.IsWall(road, cell.X, cell.Y) && (Math.Abs(cell.X - goalX) > 1 || Math.Abs(cell.Y - goalY) > 1);
        bool IsSealane(int x, int y) => x >= 0 && y >= 0 && x < cols && y < rows && terrain[y][x] == QVTerrainLayers.SealaneChar;
        // A landing whose only neighbouring sea lane was cut off goes, even if its own cell stays.
        bool IsCoast(QVMapPoint cell) => cell.X < cols && cell.Y < rows && !IsSealane(cell.X, cell.Y)
            && CellSides.Joined(cell.X, cell.Y, cols, rows, IsSealane) != Sides.None;
        string[] Mask(string[] marked) => QVWallAutotile.Any(marked) ? QVWallAutotile.Resize(marked, cols, rows) : [];
    }

    /// <summary>
    /// Padding comes before the cut, so that the slice always finds enough characters: "wwd" gives
    /// "wwdgg" for 5 columns and "ww" for 2.
    /// </summary>
    static string[] Rows(string[] ground, int cols, int rows) =>
        [.. Enumerable.Range(0, rows).Select(y => (y < ground.Length ? ground[y] : "").PadRight(cols, NewGround)[..cols])];

    static IEnumerable<QVMapPoint> Cells(int cols, int rows)
    {
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < cols; x++) yield return new(x, y);
    }

    static void CutPlayArea(QVMapDoc map, QVMapDoc resized)
    {
        resized.PlayX = Math.Clamp(map.PlayX, 0, resized.Cols - 1);
        resized.PlayY = Math.Clamp(map.PlayY, 0, resized.Rows - 1);
        // Needs the start settled above, as the size may only take what is left from there: start
        // 6 and width 12 on 15 columns give width 9.
        resized.PlayCols = Math.Clamp(map.PlayCols, 1, resized.Cols - resized.PlayX);
        resized.PlayRows = Math.Clamp(map.PlayRows, 1, resized.Rows - resized.PlayY);
        QVLevelMap.HoldRoad(resized);
    }
}
