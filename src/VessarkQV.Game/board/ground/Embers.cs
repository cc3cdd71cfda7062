namespace VessarkQV.Game;

/// <summary>Embers and sparks on two thirds of the burnt cells. Which ones, and how they glow, depends on the cell alone.</summary>
sealed class Embers
{
    const float Coverage = 0.65f;

    /// <summary>Null without a shader for them.</summary>
    readonly TileMap? map;
    readonly Tile tile = new(QVSpriteMap.Solid, Color.White, QVSpriteMap.ScaleForWorldWidth(QVSpriteMap.Solid, 1));

    public Embers(BoardSite site, int order)
    {
        if (Assets.Load<Material>("Materials/QVScorchedEmbers") is { } glow)
            map = site.PlaceTiles("Terrain_scorched_embers", order, BoardSite.OnCells, glow);
        else
            Log.Warn("[QVDualGridTerrain] Resources/Materials/QVScorchedEmbers is missing; scorched ground stays unlit.");
    }

    public void Paint(QVTerrainLayers board)
    {
        if (map == null) return;
        map.Clear();
        List<(uint Rank, int Y, int X)> burnt = [];
        for (int y = 0; y < board.Rows; y++)
            for (int x = 0; x < board.Cols; x++)
                if (board.Get(QVTerrain.Swamp, x, y)) burnt.Add((EmberHash(x, y, 0), y, x));
        burnt.Sort();
        foreach ((uint _, int y, int x) in burnt.Take(TargetEmberCount(burnt.Count)))
        {
            map[x, -y] = tile;
            // The shader takes its random values from the colour.
            map.Tint(x, -y, new Color(Chance(x, y, 1), 0.76f + 0.24f * Chance(x, y, 2), Chance(x, y, 3)));
        }
    }

    public static int TargetEmberCount(int scorchedCellCount) =>
        scorchedCellCount <= 0 ? 0 : Math.Clamp((int)MathF.Round(scorchedCellCount * Coverage), 1, scorchedCellCount);

    /// <summary>0 to 1.</summary>
    static float Chance(int x, int y, uint salt) => (EmberHash(x, y, salt) & 0xFFFFFF) / 16777215f;

    static uint EmberHash(int x, int y, uint salt)
    {
        unchecked
        {
            uint h = ((uint)x * 0x9E3779B1) ^ ((uint)y * 0x85EBCA77) ^ (0x5DAD7C9F - salt * 0x3D4D51C3);
            h = (h ^ (h >> 16)) * 0x7FEB352D;
            h = (h ^ (h >> 15)) * 0x846CA68B;
            return h ^ (h >> 16);
        }
    }
}
