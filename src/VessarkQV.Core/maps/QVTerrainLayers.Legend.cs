using static VessarkQV.Core.QVValidate;

namespace VessarkQV.Core;

/// <summary>The ground as text: a row for each row of the board, a character for each cell.</summary>
public sealed partial class QVTerrainLayers
{
    public const char SealaneChar = '~';

    /// <summary>The layers that a character stands for, from the ground up: the last one tells it from the others.</summary>
    internal static readonly Dictionary<char, QVTerrain[]> Legend = new()
    {
        ['g'] = [QVTerrain.Dirt, QVTerrain.Grass],
        ['d'] = [QVTerrain.Dirt],
        ['s'] = [QVTerrain.Dirt, QVTerrain.Desert],
        ['v'] = [QVTerrain.Dirt, QVTerrain.Gravel],
        ['m'] = [QVTerrain.Dirt, QVTerrain.Grass, QVTerrain.Swamp],
        ['c'] = [QVTerrain.City],
        ['w'] = [QVTerrain.Water],
        [SealaneChar] = [QVTerrain.Water, QVTerrain.Sealane],
    };

    public static QVTerrainLayers Parse(string[] rows, int cols, int gridRows)
    {
        ArgumentNullException.ThrowIfNull(rows);
        Require(rows.Length == gridRows, $"terrain has {rows.Length} rows, board has {gridRows}");
        QVTerrainLayers board = new(cols, gridRows);
        for (int y = 0; y < gridRows; y++)
        {
            string row = rows[y];
            Require(row?.Length == cols, $"terrain row {y} is {rows[y]?.Length.ToString() ?? "null"} characters, board is {cols} wide");
            for (int x = 0; x < cols; x++)
            {
                Require(Legend.TryGetValue(row[x], out QVTerrain[]? layers),
                    $"terrain ({x},{y}) is '{row[x]}', which is not in the legend");
                foreach (QVTerrain layer in layers) board.Set(layer, x, y, true);
            }
        }

        return board;
    }

    public string[] ToRows()
    {
        string[] rows = new string[Rows];
        for (int y = 0; y < Rows; y++) rows[y] = string.Concat(Enumerable.Range(0, Cols).Select(x => LegendCharAt(x, y)));
        return rows;
    }

    public char LegendCharAt(int x, int y) => First("~cmvswgd", x, y);

    /// <summary>The ground that shows when swamp and road are taken away.</summary>
    public char SubstrateLegendCharAt(int x, int y) => First("~vsgwcd", x, y);

    /// <summary>The first of these characters whose own layer is on. Bare board, and road alone, reads as water.</summary>
    char First(string order, int x, int y)
    {
        foreach (char c in order)
            if (Get(Legend[c][^1], x, y)) return c;
        return 'w';
    }
}
