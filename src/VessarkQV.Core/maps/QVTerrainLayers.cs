namespace VessarkQV.Core;

/// <summary>
/// The ground of a board, as nine layers that are on or off in each cell. Levels write it as rows of characters; the board view
/// draws it layer above layer; the map editor paints in it.
/// </summary>
public sealed partial class QVTerrainLayers
{
    static readonly QVTerrain[] clearedForRoad =
        [QVTerrain.Grass, QVTerrain.Desert, QVTerrain.Gravel, QVTerrain.Water, QVTerrain.Sealane];

    readonly bool[][] layers = new bool[QVDualGrid.LayerCount][];

    public QVTerrainLayers(int cols, int rows)
    {
        if (cols < 1 || rows < 1) throw new ArgumentOutOfRangeException(nameof(cols), "board must be non-empty");
        Cols = cols;
        Rows = rows;
        for (int i = 0; i < layers.Length; i++) layers[i] = new bool[cols * rows];
    }

    public int Cols { get; }
    public int Rows { get; }

    public bool Get(QVTerrain layer, int x, int y) => Layer(layer)[Index(x, y)];
    public void Set(QVTerrain layer, int x, int y, bool on) => Layer(layer)[Index(x, y)] = on;
    public void Fill(QVTerrain layer, bool on) => Array.Fill(Layer(layer), on);

    /// <summary>Sets all cells from one to the other, both included.</summary>
    public void Line(QVTerrain layer, int x0, int y0, int x1, int y1, bool on)
    {
        if (x0 != x1 && y0 != y1) throw new ArgumentException($"({x0},{y0})->({x1},{y1}) is diagonal; a run must be axis-aligned");
        int x = x0, y = y0;
        Set(layer, x, y, on);
        while (x != x1 || y != y1)
        {
            x += x1.CompareTo(x);
            y += y1.CompareTo(y);
            Set(layer, x, y, on);
        }
    }

    /// <summary>Whether the same layers are on in a cell of a board of the same size.</summary>
    public bool IsAlike(QVTerrainLayers other, int x, int y)
    {
        ArgumentNullException.ThrowIfNull(other);
        int cell = Index(x, y);
        for (int i = 0; i < layers.Length; i++)
            if (layers[i][cell] != other.layers[i][cell]) return false;
        return true;
    }

    /// <summary>Nothing lies here, not even the water that a level draws.</summary>
    public bool IsOpenWater(int x, int y)
    {
        int cell = Index(x, y);
        return !Array.Exists(layers, layer => layer[cell]);
    }

    /// <summary>Lays a city's ground and burnt ground over the rest: two grids with '#' for a marked cell.</summary>
    public void ApplyAuthoringMasks(string[]? cityBase, string[]? scorched)
    {
        for (int y = 0; y < Rows; y++)
        {
            for (int x = 0; x < Cols; x++)
            {
                if (QVWallAutotile.IsWall(cityBase, x, y))
                {
                    Set(QVTerrain.Dirt, x, y, false);
                    Set(QVTerrain.City, x, y, true);
                }

                if (QVWallAutotile.IsWall(scorched, x, y)) Set(QVTerrain.Swamp, x, y, true);
            }
        }
    }

    /// <summary>Lays the road: on earth, or on the ground of a city.</summary>
    public void PaintLane(Func<int, int, bool> isLane)
    {
        ArgumentNullException.ThrowIfNull(isLane);
        for (int y = 0; y < Rows; y++)
        {
            for (int x = 0; x < Cols; x++)
            {
                if (!isLane(x, y)) continue;
                foreach (QVTerrain layer in clearedForRoad) Set(layer, x, y, false);
                if (!Get(QVTerrain.City, x, y)) Set(QVTerrain.Dirt, x, y, true);
                Set(QVTerrain.Road, x, y, true);
            }
        }
    }

    /// <summary>Which cells around a corner have the layer; see <see cref="QVDualGrid"/>. The ground goes on beyond the board.</summary>
    public int DisplayMask(QVTerrain layer, int dx, int dy)
    {
        bool[] cells = Layer(layer);
        return QVDualGrid.DisplayMask(dx, dy, Cols, Rows, (x, y) => cells[Index(x, y)], clampOutside: true);
    }

    /// <summary>The mask of the earth, which runs on under a city.</summary>
    public int FoundationDisplayMask(int dx, int dy) =>
        DisplayMask(QVTerrain.Dirt, dx, dy) | DisplayMask(QVTerrain.City, dx, dy);

    bool[] Layer(QVTerrain layer) =>
        layer is >= 0 and <= QVTerrain.Gravel
            ? layers[(int)layer]
            : throw new ArgumentOutOfRangeException(nameof(layer), layer, "unknown terrain layer");

    int Index(int x, int y) =>
        x >= 0 && y >= 0 && x < Cols && y < Rows
            ? x + y * Cols
            : throw new ArgumentOutOfRangeException(nameof(x), $"({x},{y}) is off the board");
}
