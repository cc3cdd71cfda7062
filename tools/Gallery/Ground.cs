namespace Gallery;

/// <summary>
/// Land whose edges are round: its tiles lie on the corners of the cells, and which of the four cells round a corner are land decides
/// the tile. Bits: upper left 1, upper right 2, lower left 4, lower right 8.
/// </summary>
sealed class Ground
{
    const int Side = 128;

    /// <summary>The tiles' places in the sheet, 4 x 4, the top row first.</summary>
    static readonly int[] masks = [4, 10, 13, 12, 9, 14, 15, 7, 2, 3, 11, 5, 0, 8, 6, 1];

    readonly Tile?[] tiles = new Tile?[16];

    public Ground(string color, string edge)
    {
        (Color inside, Color line) = (Color.Parse(color), Color.Parse(edge));
        var sheet = new Texture(4 * Side, 4 * Side);
        sheet.Write([.. Enumerable.Range(0, 16 * Side * Side).Select(i =>
        {
            int x = i % (4 * Side), y = 4 * Side - 1 - i / (4 * Side);
            float land = Inland(masks[x / Side + y / Side * 4], new Vector2(x % Side + 0.5f, y % Side + 0.5f) / Side);
            return Color.Lerp(line, inside, Math.Clamp((land - 2) / 0.8f, 0, 1)) with { A = Math.Clamp(land / 0.8f + 0.5f, 0, 1) };
        })]);
        for (int i = 0; i < 16; i++)
        {
            var place = new Rect(i % 4 * Side, (3 - i / 4) * Side, Side, Side);
            if (masks[i] != 0) tiles[masks[i]] = new Tile(new Sprite(sheet, place, new Vector2(0.5f), Side), Color.White, 1.005f);
        }
    }

    /// <summary>Cells are counted from the lower left one.</summary>
    public TileMap Lay(Node parent, int order, string[] rows, string? material = null)
    {
        var map = new Node("ground", parent) { Position = new Vector3(-0.5f, -0.5f, 0) }.Add<TileMap>();
        (map.Order, map.Material) = (order, material == null ? null : Assets.Load<Material>(material));
        bool Land(int x, int y) => y >= 0 && y < rows.Length && x >= 0 && x < rows[0].Length && rows[rows.Length - 1 - y][x] == '#';
        for (int y = 0; y <= rows.Length; y++)
            for (int x = 0; x <= rows[0].Length; x++)
                map[x, y] = tiles[(Land(x - 1, y) ? 1 : 0) | (Land(x, y) ? 2 : 0) | (Land(x - 1, y - 1) ? 4 : 0) | (Land(x, y - 1) ? 8 : 0)];
        return map;
    }

    /// <summary>Hundredths of a cell from the shore.</summary>
    static float Inland(int mask, Vector2 p)
    {
        Vector2 w = p * p * (new Vector2(3) - 2 * p), slope = 6 * p * (Vector2.One - p);
        float Bit(int bit) => mask >> bit & 1;
        float top = float.Lerp(Bit(0), Bit(1), w.X), bottom = float.Lerp(Bit(2), Bit(3), w.X);
        Vector2 steepness = slope * new Vector2(float.Lerp(Bit(1) - Bit(0), Bit(3) - Bit(2), w.Y), bottom - top);
        return (float.Lerp(top, bottom, w.Y) - 0.5f) / MathF.Max(0.35f, steepness.Length()) * 100;
    }
}
