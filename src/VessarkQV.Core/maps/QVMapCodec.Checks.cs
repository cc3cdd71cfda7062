/*
 * Decides whether a map document can be played, and stops at the first rule it breaks. Check runs
 * the steps in a fixed order, and DecodeText calls it last, once all sections are read. The size
 * and the row lengths come first, because the later steps index terrain and road by cell without
 * testing them again. The small helpers at the end answer questions about single cells or rows;
 * nothing here changes the document.
 */
using static VessarkQV.Core.QVValidate;

namespace VessarkQV.Core;

/// <summary>What makes a map playable. The message of the first broken rule is what the map's author gets to read.</summary>
public static partial class QVMapCodec
{
    public static void Check(QVMapDoc doc)
    {
        ArgumentNullException.ThrowIfNull(doc);
        // Must stay first: it proves that terrain and road have Rows rows of Cols characters, so
        // that a cell found on the map can be looked up in both.
        CheckGround(doc);
        CheckEnds(doc);
        CheckPlants(doc);
        CheckMask(doc, doc.Walls, "walls", "use");
        CheckRoadDecor(doc);
        CheckMask(doc, doc.CityBase, "citybase");
        CheckMask(doc, doc.Scorched, "scorched");
        // Without a playrect the whole board is played on, and there is nothing to compare.
        if (doc.HasPlayRect) CheckPlayRect(doc);
        CheckWater(doc);
        CheckBridges(doc);
        CheckDecorations(doc);
    }

    static void CheckGround(QVMapDoc doc)
    {
        Require(QVMapSize.IsLegal(doc.Cols, doc.Rows), $"map is {doc.Cols}x{doc.Rows}; the legal range is "
            + $"{QVMapSize.MinCols}x{QVMapSize.MinRows} .. {QVMapSize.MaxCols}x{QVMapSize.MaxRows}");
        // An empty id passes, since DecodeText reads a bare "level" line as one.
        Require(!HasBlank(doc.LevelId), $"level id '{doc.LevelId}' has a blank in it");
        CheckRows(doc, doc.Terrain, "terrain");
        CheckRows(doc, doc.Road, "road");
        char? stranger = FirstExcept(doc.Terrain, QVBuildSurface.TerrainChars);
        Require(stranger == null, $"terrain uses '{stranger}', which is not in the legend");
    }

    /// <summary>Entrances and the goal.</summary>
    static void CheckEnds(QVMapDoc doc)
    {
        Require(doc.Spawns.Count > 0, "the map has no entrance");
        HashSet<QVMapPoint> taken = [];
        foreach (QVMapPoint spawn in doc.Spawns)
        {
            (int x, int y) = spawn;
            // Has to precede the road lookup below, which would index outside the rows for a cell
            // off the map.
            InBounds(doc, x, y, "spawn");
            Require(taken.Add(spawn), $"two entrances share cell ({x},{y})");
            Require(doc.Road[y][x] == '#', $"entrance ({x},{y}) is not on the road");
        }

        InBounds(doc, doc.GoalX, doc.GoalY, "goal");
        // The goal building fills the 3x3 cells around the goal, so an entrance must be two or
        // more cells away along at least one axis. With the goal at (5,5), an entrance at (6,4) is
        // refused and one at (7,5) passes.
        foreach ((int x, int y) in doc.Spawns)
            Require(Math.Abs(x - doc.GoalX) > 1 || Math.Abs(y - doc.GoalY) > 1, $"entrance ({x},{y}) is underneath the goal building");
    }

    /// <summary>Any plant may stand anywhere, but an id with a blank could not be read back.</summary>
    static void CheckPlants(QVMapDoc doc)
    {
        HashSet<(int, int)> taken = [];
        foreach ((string id, int x, int y) in doc.Plants)
        {
            // Tested apart from blanks, because an empty id contains none and would pass HasBlank.
            Require(!string.IsNullOrEmpty(id), "a plant has no id");
            Require(!HasBlank(id), $"plant id '{id}' has a blank in it");
            InBounds(doc, x, y, $"plant {id}");
            Require(taken.Add((x, y)), $"two plants share cell ({x},{y})");
        }
    }

    /// <summary>
    /// A null or empty mask means that the section is missing, which is allowed; one that is there
    /// must cover the whole board. The last parameter only fits the verb of the message to a plural
    /// name.
    /// </summary>
    static void CheckMask(QVMapDoc doc, string[]? rows, string what, string uses = "uses")
    {
        if (rows is not { Length: > 0 }) return;
        CheckRows(doc, rows, what);
        char? stranger = FirstExcept(rows, QVBuildSurface.WallChars);
        Require(stranger == null, $"{what} {uses} '{stranger}'; only '#' and '.' mean anything there");
    }

    static void CheckRoadDecor(QVMapDoc doc)
    {
        if (doc.RoadDecor is not { Length: > 0 }) return;
        CheckRows(doc, doc.RoadDecor, "roaddecor");
        for (int y = 0; y < doc.Rows; y++)
        {
            for (int x = 0; x < doc.Cols; x++)
            {
                char c = doc.RoadDecor[y][x];
                // A cell is either walked or merely painted. RoadDecorRows leaves walked cells out
                // by the same rule.
                Require(c != '#' || doc.Road[y][x] != '#', $"({x},{y}) is both walked lane and painted-only lane");
                Require(c is '#' or '.', $"roaddecor uses '{c}'; only '#' and '.' mean anything there");
            }
        }
    }

    /// <summary>Subtracts from the board's size, since a pasted number may be too large to add to.</summary>
    static void CheckPlayRect(QVMapDoc doc)
    {
        // With 20 columns and a playrect 12 wide, x may be 8 at most, as 20 - 12 = 8.
        Require(doc.PlayX >= 0 && doc.PlayY >= 0 && doc.PlayX <= doc.Cols - doc.PlayCols && doc.PlayY <= doc.Rows - doc.PlayRows,
            $"playrect {doc.PlayX} {doc.PlayY} {doc.PlayCols} {doc.PlayRows} does not fit on the {doc.Cols}x{doc.Rows} board");
        foreach ((int x, int y) in doc.Spawns) Require(InRect(doc, x, y), $"entrance ({x},{y}) is outside the playrect");
        // Two opposite corners are enough: if both lie in the rectangle, so do all nine cells of
        // the building.
        Require(InRect(doc, doc.GoalX - 1, doc.GoalY - 1) && InRect(doc, doc.GoalX + 1, doc.GoalY + 1),
            $"the goal building at ({doc.GoalX},{doc.GoalY}) hangs outside the playrect");
    }

    static void CheckWater(QVMapDoc doc)
    {
        HashSet<QVMapPoint> taken = [];
        foreach (QVMapPoint entrance in doc.SeaSpawns)
        {
            (int x, int y) = entrance;
            InBounds(doc, x, y, "sea entrance");
            Require(taken.Add(entrance), $"two sea entrances share cell ({x},{y})");
            Require(IsSealane(doc, x, y), $"sea entrance ({x},{y}) is not on the sealane");
        }

        // The set is reused, so it is emptied to compare landings only with each other.
        taken.Clear();
        foreach (QVMapPoint landing in doc.Landings)
        {
            (int x, int y) = landing;
            InBounds(doc, x, y, "landing");
            Require(taken.Add(landing), $"two landings share cell ({x},{y})");
            Require(!IsSealane(doc, x, y), $"landing ({x},{y}) is in the sealane — a landing point stands on the ground");
            Require(HasSealaneBeside(doc, x, y), $"landing ({x},{y}) has no sealane cell beside it, so no ship can reach it");
        }

        // Together with the next rule: sea entrances and landings come both or not at all.
        Require(doc.SeaSpawns.Count == 0 || doc.Landings.Count > 0, "the map has a sea entrance but no landing point");
        Require(doc.SeaSpawns.Count > 0 || doc.Landings.Count == 0, "the map has a landing point but no sea entrance");
    }

    static void CheckBridges(QVMapDoc doc)
    {
        for (int i = 0; i < doc.Bridges.Count; i++)
        {
            (int size, bool vertical, int x, int y) = doc.Bridges[i];
            Require(QVBridge.IsLegalSize(size),
                $"bridge at ({x},{y}) is 1x{size}; the lengths are {QVBridge.MinSize} and {QVBridge.MaxSize}");
            // Comes before the water test, which reads the terrain under each covered cell.
            Require(QVBridge.InBounds(x, y, size, vertical, doc.Cols, doc.Rows),
                $"bridge at ({x},{y}) is 1x{size} and hangs off the {doc.Cols}x{doc.Rows} map");
            foreach ((int cx, int cy) in QVBridge.Cells(x, y, size, vertical))
                Require(QVBuildSurface.OfTerrain(doc.Terrain[cy][cx]) == QVBuildBlock.Water,
                    $"bridge at ({x},{y}) covers ({cx},{cy}), which is not water");
            // Only earlier bridges are compared, so each pair is looked at once and a bridge never
            // meets itself.
            foreach ((int otherSize, bool otherVertical, int ox, int oy) in doc.Bridges.Take(i))
            {
                Require(!QVBridge.Overlaps(ox, oy, otherSize, otherVertical, x, y, size, vertical), $"two bridges overlap at ({x},{y})");
                // Two horizontal 1x1 decks at (3,4) and (4,4) are refused; the same two laid
                // vertically lie side by side and pass.
                Require(!QVBridge.ShortDecksJoinEndToEnd(ox, oy, otherSize, otherVertical, x, y, size, vertical),
                    $"two 1x1 bridges join end to end at ({x},{y}); use one 1x2 bridge");
            }
        }
    }

    /// <summary>Decorations may lie on anything, also on each other, but not begin in the same cell.</summary>
    static void CheckDecorations(QVMapDoc doc)
    {
        HashSet<(int, int)> taken = [];
        foreach ((string id, int x, int y) in doc.Decorations)
        {
            Require(QVMapDecoration.TryFootprint(id, out int width, out int height), $"unknown decoration id '{id}'");
            // The anchor is the top left cell, and the whole footprint must fit: on 20 columns, a
            // piece 3 wide may start at x = 17 but not at 18.
            Require(x >= 0 && y >= 0 && x <= doc.Cols - width && y <= doc.Rows - height,
                $"decoration {id} footprint {width}x{height} is outside the {doc.Cols}x{doc.Rows} map at ({x},{y})");
            Require(taken.Add((x, y)), $"two decorations share anchor ({x},{y})");
        }
    }

    static void CheckRows(QVMapDoc doc, string[]? rows, string what)
    {
        rows ??= [];
        Require(rows.Length == doc.Rows, $"{what} has {rows.Length} rows, map has {doc.Rows}");
        // A null row compares unequal to the width and is reported as 0 characters long.
        for (int y = 0; y < rows.Length; y++)
            Require(rows[y]?.Length == doc.Cols, $"{what} row {y} is {rows[y]?.Length ?? 0} characters, map is {doc.Cols} wide");
    }

    /// <summary>
    /// Null stands for "nothing found", so any character can be reported as the stranger.
    /// </summary>
    static char? FirstExcept(string[] rows, string legal)
    {
        foreach (string row in rows)
            if (row.AsSpan().IndexOfAnyExcept(legal) is >= 0 and int x) return row[x];
        return null;
    }

    static bool HasBlank(string id) => id.Any(char.IsWhiteSpace);

    static void InBounds(QVMapDoc doc, int x, int y, string what) =>
        Require(IsOnMap(doc, x, y), $"{what} ({x},{y}) is off the {doc.Cols}x{doc.Rows} map");

    static bool IsOnMap(QVMapDoc doc, int x, int y) => x >= 0 && y >= 0 && x < doc.Cols && y < doc.Rows;

    /// <summary>
    /// The right and bottom edges are exclusive: PlayX 2 with PlayCols 5 holds x from 2 to 6.
    /// </summary>
    static bool InRect(QVMapDoc doc, int x, int y) =>
        x >= doc.PlayX && y >= doc.PlayY && x < doc.PlayX + doc.PlayCols && y < doc.PlayY + doc.PlayRows;

    /// <summary>
    /// Off the map counts as no sealane, so HasSealaneBeside can ask about neighbours of edge
    /// cells.
    /// </summary>
    static bool IsSealane(QVMapDoc doc, int x, int y) => IsOnMap(doc, x, y) && doc.Terrain[y][x] == QVTerrainLayers.SealaneChar;

    /// <summary>
    /// Diagonal neighbours do not count.
    /// </summary>
    static bool HasSealaneBeside(QVMapDoc doc, int x, int y) =>
        IsSealane(doc, x + 1, y) || IsSealane(doc, x - 1, y) || IsSealane(doc, x, y + 1) || IsSealane(doc, x, y - 1);
}
