namespace VessarkQV.Core;

/// <summary>A cell of a map.</summary>
public readonly record struct QVMapPoint(int X, int Y);

/// <summary>A plant in its cell.</summary>
public readonly record struct QVMapPlant(string Id, int X, int Y);

/// <summary>A decoration, named by its top left cell.</summary>
public readonly record struct QVMapDecorationEntry(string Id, int X, int Y);

/// <summary>A bridge, named by its top left cell.</summary>
public readonly record struct QVMapBridge(int Size, bool Vertical, int X, int Y)
{
    public char DirChar => Vertical ? 'v' : 'h';
}

/// <summary>
/// The board of a level as the map editor copies it and brings it back. <see cref="QVMapCodec"/> writes and
/// reads it as text. Rows of cells hold a character for each; those that a map does without are empty.
/// </summary>
public sealed class QVMapDoc
{
    public string LevelId = "";
    public int Cols;
    public int Rows;

    /// <summary>In the characters of <see cref="QVTerrainLayers"/>. All rows below have '#' for a marked cell.</summary>
    public string[] Terrain = [];
    public string[] Road = [];
    public string[] CityBase = [];
    public string[] Scorched = [];
    public string[] Walls = [];

    /// <summary>Painted as road, but enemies do not walk there.</summary>
    public string[] RoadDecor = [];

    /// <summary>The part of the board that is played on. Without a size: all of it.</summary>
    public int PlayX;
    public int PlayY;
    public int PlayCols;
    public int PlayRows;
    public List<QVMapPoint> Spawns = [];

    /// <summary>The middle of the goal building, which covers 3 x 3 cells.</summary>
    public int GoalX;
    public int GoalY;
    public List<QVMapPlant> Plants = [];
    public List<QVMapDecorationEntry> Decorations = [];
    public List<QVMapPoint> SeaSpawns = [];

    /// <summary>Ground beside the sea lane, where ships put their men ashore.</summary>
    public List<QVMapPoint> Landings = [];
    public List<QVMapBridge> Bridges = [];

    public bool HasPlayRect => PlayCols > 0 && PlayRows > 0;

    /// <summary>One line that sums up the map for its author.</summary>
    public string Describe() =>
        $"{LevelId} {Cols}x{Rows} · road {Count(Road, '#')} · water {Count(Terrain, 'w')} · sealane {Count(Terrain, '~')}"
        + $" · plants {Plants.Count} · wall {Count(Walls, '#')} · in {Spawns.Count} · sea in {SeaSpawns.Count}"
        + $" · landings {Landings.Count} · bridges {Bridges.Count} · decorations {Decorations.Count} · goal ({GoalX},{GoalY})";

    static int Count(string[] rows, char mark) => rows.Sum(row => row.Count(c => c == mark));
}
