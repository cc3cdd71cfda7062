/*
 * Makes complete battle numbers from a small drawing or from a list of waypoints. Board and Path
 * both start from Numbers, which builds a new object at each call, so a test may change its own
 * freely. Board sets up steering by the field, while Path switches it off and leaves just the
 * waypoints. Ostia is not drawn at all: it comes from the campaign's own builder. Places are flat
 * lists of x, y, x, y.
 */
namespace VessarkQV.Core.Tests;

/// <summary>
/// Boards drawn as text, with the numbers that a battle needs. '#' is road, 'S' an entrance, 'G' the middle of the goal,
/// '~' sea lane, 'E' an entrance for ships, 'L' a landing; all else is terrain.
/// </summary>
static class Drawn
{
    /// <summary>
    /// The first row sets the width, so all rows must be equally long, and at least one 'S' is
    /// needed for the waypoints. Empty lines are dropped.
    /// </summary>
    public static QVConfigData Board(string drawing, params int[] bridges)
    {
        string[] rows = drawing.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        int[] spawns = Find(rows, 'S'), goal = Find(rows, 'G');
        QVConfigData numbers = Numbers();
        numbers.gridCols = rows[0].Length;
        numbers.gridRows = rows.Length;
        numbers.nav = new() { mode = "flow" };
        // A short path of two cells: the first entrance and the cell above it, or below it if the
        // entrance is in the top row. From (3, 0) it leads to (3, 1), from (3, 5) to (3, 4).
        numbers.waypoints = [.. spawns[..2], spawns[0], spawns[1] + (spawns[1] == 0 ? 1 : -1)];
        numbers.spawnCells = spawns;
        numbers.goalCell = goal;
        numbers.roadCells = Rows(rows, c => c is '#' or 'S' or 'G' ? '#' : '.');
        numbers.seaCells = Rows(rows, c => c is '~' or 'E' ? '#' : '.');
        // An entrance for ships is water here too. A mark that is no terrain character becomes
        // 'g'.
        numbers.terrainCells = Rows(rows, c => c == 'E' ? '~' : QVBuildSurface.TerrainChars.Contains(c) ? c : 'g');
        numbers.seaSpawnCells = Find(rows, 'E');
        numbers.landingCells = Find(rows, 'L');
        numbers.bridges = bridges;
        return numbers;
    }

    /// <summary>A board where enemies walk from waypoint to waypoint.</summary>
    public static QVConfigData Path(int cols, int rows, params int[] waypoints)
    {
        QVConfigData numbers = Numbers();
        numbers.gridCols = cols;
        numbers.gridRows = rows;
        numbers.nav = null;
        numbers.waypoints = waypoints;
        return numbers;
    }

    static QVConfigData Numbers() => new()
    {
        startGold = 1000,
        startLives = 20,
        waveRewardBase = 80,
        hpScaleBase = 1,
        upgradeCostMult2 = 1.5,
        upgradeCostMult3 = 3,
        damageLevelMult = 2,
        slowDuration = 2,
        towers =
        [
            new() { id = "arrow", cost = 100, damage = 10, fireRate = 1, range = 3, projectileSpeed = 10, slowPct = [0, 0, 0] },
            new()
            {
                id = "spikes", attackKind = "trap", placement = "road", cost = 60, damage = 25, fireRate = 0.4, windup = 0.6,
                slowPct = [0, 0, 0],
            },
            new()
            {
                id = "house", attackKind = "yield", footprint = 2, cost = 30, yieldGold = 5, yieldPeriod = 4, slowPct = [0, 0, 0],
            },
            new() { id = "brazier", attackKind = "beacon", cost = 50, range = 2, slowPct = [0, 0, 0] },
        ],
        enemies = [new() { id = "grunt", hp = 50, speed = 1, bounty = 10, livesCost = 1, slowFactor = 1 }],
        waves = [new() { interval = 1, entries = [new() { enemy = "grunt", count = 5 }] }],
    };

    static string[] Rows(string[] rows, Func<char, char> mark) => Array.ConvertAll(rows, row => string.Concat(row.Select(mark)));

    /// <summary>
    /// Goes row by row from the top and from left to right, so the first 'S' in reading order is
    /// the first entrance. A mark that is missing gives an empty list.
    /// </summary>
    static int[] Find(string[] rows, char mark) =>
        [.. rows.SelectMany((row, y) => row.SelectMany((c, x) => c == mark ? new[] { x, y } : []))];

    /// <summary>The harbour town of the campaign.</summary>
    public static QVConfigData Ostia() => Ostia(TestNumbers.Battle());

    public static QVConfigData Ostia(QVConfigData numbers) => QVCampaign.BuildConfig(numbers, TestNumbers.Ostia());
}
