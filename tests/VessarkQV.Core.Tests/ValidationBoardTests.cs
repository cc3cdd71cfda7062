/*
 * Spoils the drawn harbour board in one way per case and compares the refusal word for word, or
 * expects Fine. Cells are written (x,y), x being the place in a row and y the row, on a board of
 * 32 by 32. The checks run in a fixed order and the first fault is the one reported, so a case
 * that aims at a later check first removes what an earlier one would refuse. Rows and SendShip
 * build the longer changes.
 */
using static VessarkQV.Core.Tests.Refusals;

namespace VessarkQV.Core.Tests;

/// <summary>What is drawn on a board: rows, roads, sea lanes, bridges and buildings.</summary>
public sealed class ValidationBoardTests
{
    /// <summary>
    /// Without nav the road is refused first, then the entrances, then the goal; hence the empty
    /// arrays in the later cases. An empty roadCells counts as no drawing, while rows of dots count
    /// as a drawing without a road. The goal building reaches beyond its own cell: at (15,23) it
    /// covers the entrance (14,24), at (15,22) it stays clear of row 24.
    /// </summary>
    [Test]
    public void Boards() => Check(Drawn.Ostia,
        ("terrainCells has 31 rows, board has 32", c => c.terrainCells = c.terrainCells![1..]),
        ("terrainCells row 4 is 3 characters, board is 32 wide", c => c.terrainCells![4] = "ggg"),
        ("terrainCells row 4 is null characters, board is 32 wide", c => c.terrainCells![4] = null!),
        ("terrainCells (2,1) is 'x', which is not one of \"gdcsmw~v\"", c => c.terrainCells.Put(2, 1, 'x')),
        ("plantCells (3,0) is 'x', which is not one of \".gbt\"", c => c.plantCells = Rows("gbtx")),
        ("wallCells (1,0) is 'g', which is not one of \".#\"", c => c.wallCells = Rows("#g")),
        ("obstacleCells (1,0) is 'g', which is not one of \".#\"", c => c.obstacleCells = Rows("#g")),
        ("roadCells needs nav.mode \"flow\"; the waypoint kernel walks the polyline", c => c.nav = null),
        ("roadCells has 31 rows, board has 32", c => c.roadCells = c.roadCells![1..]),
        ("roadCells row 4 is null characters, board is 32 wide", c => c.roadCells![4] = null!),
        ("roadCells row 4 is 1 characters, board is 32 wide", c => c.roadCells![4] = "."),
        ("roadCells paints no road at all", c => c.roadCells = Rows(".")),
        ("roadCells leaves the entrance (15,24) off the road", c => c.roadCells.Put(15, 24, '.')),
        ("spawnCells needs nav.mode \"flow\"; the waypoint kernel starts every body at its first waypoint",
            Together(c => c.nav = null, c => c.roadCells = [])),
        ("spawnCells must be flat [x,y] pairs", c => c.spawnCells = [15, 24, 16]),
        ("spawnCell (32,24) out of grid", c => c.spawnCells = [15, 24, 32, 24]),
        ("spawnCell (15,24) is listed twice", c => c.spawnCells = [15, 24, 15, 24]),
        ("goalCell needs nav.mode \"flow\"; the waypoint kernel exits at its last waypoint",
            Together(c => c.nav = null, c => c.roadCells = [], c => c.spawnCells = [])),
        ("goalCell must be exactly [x, y]", c => c.goalCell = [19]),
        ("goalCell (19,32) out of grid", c => c.goalCell = [19, 32]),
        ("the goal building covers the entrance (14,24)", c => c.goalCell = [15, 23]),
        (Fine, c => c.goalCell = [15, 22]));

    /// <summary>
    /// A troop transport needs a way to the shore, so taking away the landing points refuses the
    /// wave, unless the cargo is delivered on "death". The last case leaves the sea as drawn and
    /// removes nav and the land route: the ship is refused all the same. SendShip stands in a
    /// lambda because a method with an optional parameter does not convert to a one-argument
    /// delegate.
    /// </summary>
    [Test]
    public void Sea() => Check(Drawn.Ostia,
        ("seaCells has 31 rows, board has 32", c => c.seaCells = c.seaCells![1..]),
        ("seaCells row 4 is 0 characters, board is 32 wide", c => c.seaCells![4] = ""),
        ("seaSpawnCells must be flat [x,y] pairs", c => c.seaSpawnCells = [10]),
        ("seaSpawnCell (10,32) out of grid", c => c.seaSpawnCells = [10, 32]),
        ("seaSpawnCell (10,14) is listed twice", c => c.seaSpawnCells = [10, 14, 10, 14]),
        ("landingCells must be flat [x,y] pairs", c => c.landingCells = [13, 21, 13]),
        ("seaSpawnCell (9,15) is not on the sealane — no ship could float there", c => c.seaSpawnCells = [9, 15]),
        ("landingCell (11,20) is in the sealane — a landing point stands on the ground", c => c.landingCells = [11, 20]),
        ("landingCell (31,20) has no sealane cell beside it, so no ship can reach it", c => c.landingCells = [31, 20]),
        (Fine, c => SendShip(c)),
        ("a wave sends 'ship', which is a troop transport, but this map has no sealane / sea entrance / landing point for it to use",
            Together(c => SendShip(c), c => c.landingCells = [])),
        (Fine, Together(c => SendShip(c, "death"), c => c.landingCells = [])),
        ("a wave sends 'ship', which is a troop transport, but this map has no sealane / sea entrance / landing point for it to use",
            Together(c => SendShip(c), c => c.nav = null, c => c.roadCells = null, c => c.spawnCells = c.goalCell = null)));

    /// <summary>
    /// With vertical = 0 a bridge of size 2 runs along x: from (11,14) it also covers (12,14). At
    /// int.MaxValue the sum x + 1 would wrap to a negative number, and the bridge must still count
    /// as off the board. Two single bridges in line, (2,15) and (3,15), are refused; side by side,
    /// (2,15) and (2,16), they pass. A pre-placed building without coordinates stands at (0,0),
    /// which is how two of them come to share a cell.
    /// </summary>
    [Test]
    public void Bridges() => Check(Drawn.Ostia,
        ("bridges must be flat [size, vertical, x, y] quads", c => c.bridges = [1, 1, 19]),
        ("bridge at (0,14) is 3x3; the sizes are 1 and 2", c => c.bridges = [3, 0, 0, 14]),
        ("bridge at (0,14) has vertical=2; it is 0 or 1", c => c.bridges = [1, 2, 0, 14]),
        ("bridge at (0,31) is 1x2 and hangs off the 32x32 board", c => c.bridges = [2, 1, 0, 31]),
        ("bridge at (2147483647,14) is 1x2 and hangs off the 32x32 board", c => c.bridges = [2, 0, int.MaxValue, 14]),
        ("bridge at (11,14) covers (12,14), which is not water", c => c.bridges = [2, 0, 11, 14]),
        ("bridge at (19,12) covers (19,12), which is not water", c => c.terrainCells = null),
        ("two bridges overlap at (1,14)", c => c.bridges = [2, 0, 0, 14, 1, 1, 1, 14]),
        ("two 1x1 bridges join end to end at (3,15); use one 1x2 bridge", c => c.bridges = [1, 0, 2, 15, 1, 0, 3, 15]),
        (Fine, c => c.bridges = [1, 0, 2, 15, 1, 0, 2, 16]),
        ("prePlaced entry has no tower id", c => c.prePlaced = [null!]),
        ("prePlaced tower 'Arrow' at (0,0) is not in the tower table", c => c.prePlaced = [new() { tower = "Arrow" }]),
        ("prePlaced arrow at (32,0) is off the 32x32 board", c => c.prePlaced = [new() { tower = "arrow", x = 32 }]),
        ("two pre-placed buildings share cell (0,0) — only the first would ever be selectable",
            c => c.prePlaced = [new() { tower = "arrow" }, new() { tower = "spikes" }]));

    /// <summary>Empty rows for the board of the harbour town, but for the first characters.</summary>
    static string[] Rows(string start) => [start.PadRight(32, '.'), .. Enumerable.Repeat(new string('.', 32), 31)];

    /// <summary>
    /// Replaces the waves with a single one that sends one ship carrying one grunt. The ship joins
    /// the enemy table too, since the wave refers to it by name. An empty delivery needs a landing
    /// point, "death" does not.
    /// </summary>
    static void SendShip(QVConfigData c, string delivery = "")
    {
        QVEnemyDef ship = Staged.Kind("ship");
        ship.cargo = [Of("grunt", 1)];
        ship.cargoDelivery = delivery;
        c.enemies = [.. c.enemies, ship];
        c.waves = [new() { interval = 1, entries = [Of("ship", 1)] }];
    }
}
