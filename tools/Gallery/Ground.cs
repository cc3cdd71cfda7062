namespace Gallery;

/// <summary>
/// Land with round edges: its tiles lie on the corners of the cells, and which of the four cells round a corner are land decides the
/// tile. Bits: upper left 1, upper right 2, lower left 4, lower right 8.
/// </summary>
sealed class Ground
{
    const int Side = 128;

    /// <summary>The tiles' places in the sheet, 4 x 4, the top row first.</summary>
    static readonly int[] masks = [4, 10, 13, 12, 9, 14, 15, 7, 2, 3, 11, 5, 0, 8, 6, 1];

    readonly Tile?[] tiles = new Tile?[16];

    public Ground(string name)
    {
        Texture sheet = Assets.Load<Texture>("VessarkQVArt/Terrain/DualGrid/terrain_" + name)!;
        for (int i = 0; i < 16; i++)
        {
            Rect place = new(i % 4 * Side, (3 - i / 4) * Side, Side, Side);
            if (masks[i] != 0) tiles[masks[i]] = new Tile(new Sprite(sheet, place, new Vector2(0.5f), Side), Color.White, 1.005f);
        }
    }

    /// <param name="rows">A '#' for each cell of land, the top row first.</param>
    public void Lay(Node parent, int order, string[] rows, string? material = null)
    {
        TileMap map = new Node("ground", parent) { Position = new Vector3(-0.5f, -0.5f, 0) }.Add(new TileMap
        {
            Order = order,
            Material = material == null ? null : Assets.Load<Material>(material),
        });
        int Land(int x, int y) => y >= 0 && y < rows.Length && x >= 0 && x < rows[0].Length && rows[rows.Length - 1 - y][x] == '#' ? 1 : 0;
        for (int y = 0; y <= rows.Length; y++)
            for (int x = 0; x <= rows[0].Length; x++)
                map[x, y] = tiles[Land(x - 1, y) + 2 * Land(x, y) + 4 * Land(x - 1, y - 1) + 8 * Land(x, y - 1)];
    }
}
