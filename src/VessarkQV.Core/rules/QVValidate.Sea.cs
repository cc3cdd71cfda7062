namespace VessarkQV.Core;

/// <summary>Sea lanes: ships enter on them, and land their troops from a cell beside the landing.</summary>
public static partial class QVValidate
{
    public static void ValidateSeaRoute(QVConfigData c)
    {
        CheckRows(c.seaCells, "seaCells", null, c);
        CheckPairs(c.seaSpawnCells, c, "seaSpawnCell");
        CheckPairs(c.landingCells, c, "landingCell");

        foreach ((int x, int y) in Pairs(c.seaSpawnCells))
            Require(IsSea(c, x, y), $"seaSpawnCell ({x},{y}) is not on the sealane — no ship could float there");
        foreach ((int x, int y) in Pairs(c.landingCells))
        {
            Require(!IsSea(c, x, y), $"landingCell ({x},{y}) is in the sealane — a landing point stands on the ground");
            Require(SeaBeside(c, x, y), $"landingCell ({x},{y}) has no sealane cell beside it, so no ship can reach it");
        }

        if (!HasSeaRoute(c)) RefuseShips(c);
    }

    /// <summary>Ships steer by a field. Where enemies follow the waypoints, no ship could set out, and its wave would never end.</summary>
    internal static bool HasSeaRoute(QVConfigData c) => IsFlow(c)
        && QVWallAutotile.Any(c.seaCells) && c.seaSpawnCells is { Length: > 0 } && c.landingCells is { Length: > 0 };

    static void RefuseShips(QVConfigData c) => EachWave(c, wave =>
    {
        foreach (QVWaveEntry entry in wave.entries!)
            Require(!QVMath.IsTransport(c.enemies[FindEnemy(c, entry.enemy)]),
                $"a wave sends '{entry.enemy}', which is a troop transport, but this map has no sealane / sea entrance / landing " +
                $"point for it to use");
    });

    static bool IsSea(QVConfigData c, int x, int y) => QVWallAutotile.IsWall(c.seaCells, x, y);
    static bool SeaBeside(QVConfigData c, int x, int y) =>
        IsSea(c, x + 1, y) || IsSea(c, x - 1, y) || IsSea(c, x, y + 1) || IsSea(c, x, y - 1);
}
