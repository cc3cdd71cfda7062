/*
 * Builds battles from drawn boards and asks them about lengths, progress, stretches of road, goal
 * cells and points on the way. Drawn.Path gives a board of columns, rows and waypoints;
 * Drawn.Ostia gives a whole level with flow navigation, bridge and sea. A cell's key is y *
 * columns + x, and its centre lies at half coordinates, so cell (4, 2) is centred on (4.5, 2.5).
 */
namespace VessarkQV.Core.Tests;

/// <summary>How a battle reads its board from the numbers, and what it says about cells and ways.</summary>
public sealed class BoardTests
{
    static readonly int[] builtInWaypoints = [4, 0, 4, 2, 0, 2, 0, 5, 8, 5, 8, 8, 0, 8, 0, 11, 4, 11, 4, 13];

    [Test]
    public void The_way_is_measured_from_waypoint_to_waypoint_or_by_the_field()
    {
        QVConfigData numbers = Drawn.Path(9, 14, builtInWaypoints);
        QVSim onPath = new(numbers);
        // The first battle was made before this line and must still say it is not on the field:
        // the mode is settled when a battle is built.
        numbers.nav = new() { mode = "flow" };
        QVSim byField = new(numbers);
        Assert.Multiple(() =>
        {
            Assert.That(onPath.RoadCellKeys.Count(), Is.EqualTo(38));
            // The legs add up to 2 + 4 + 3 + 8 + 3 + 8 + 3 + 4 + 2 = 37, one less than the number
            // of cells.
            Assert.That((onPath.IsFlowNav, onPath.PathLength, onPath.RoadVersion), Is.EqualTo((false, 37.0, 0)));
            Assert.That((byField.IsFlowNav, byField.PathLength, byField.RoadVersion), Is.EqualTo((true, 35.0, 1)));
        });
    }

    [Test]
    public void The_harbour_town_has_its_ways_by_land_and_sea()
    {
        QVSim sim = new(Drawn.Ostia());
        Assert.Multiple(() =>
        {
            Assert.That(sim.PathLength, Is.EqualTo(26.656854249492383));
            Assert.That(sim.SpawnCells, Is.EqualTo(new[] { (14, 24), (15, 24), (16, 24) }));
            Assert.That(sim.ProgressAt(14.5, 24.5), Is.Zero);
            // Progress is the whole length less the distance still to go. The length is 21
            // straight and 4 diagonal steps from (14, 24); the next entrance is 1 nearer and the
            // third 1.414. The subtractions are written out because exact equality needs the same
            // rounding.
            Assert.That(sim.ProgressAt(15.5, 24.5), Is.EqualTo(26.656854249492383 - 25.656854249492383));
            Assert.That(sim.ProgressAt(16.5, 24.5), Is.EqualTo(26.656854249492383 - 25.242640687119287));
            Assert.That(sim.HasSeaRoute, Is.True);
            Assert.That(sim.SeaPathLength, Is.EqualTo(9));
            Assert.That(sim.ShipGoalCells, Is.EqualTo(new[] { (12, 21) }));
            Assert.That(sim.IsWalkSurface(19, 12), Is.True, "the bridge");
            Assert.That(sim.SegmentOf(14, 24), Is.Zero);
            Assert.That(sim.SegmentOf(19, 11), Is.EqualTo(5));
        });
    }

    /// <summary>
    /// The cell at place i of n walked cells is in stretch i * 6 / n, rounded down. Seven cells
    /// give 0 0 1 2 3 4 5 in walking order. The expected text lists them by key instead, row by
    /// row, so the last row reads backwards: 5 4 3 2 1.
    /// </summary>
    [TestCase("4,0 4,2 0,2", "0 0 5 4 3 2 1")]
    [TestCase("4,0 4,2 0,2 0,3", "0 0 4 3 3 2 1 5")]
    [TestCase("1,0 1,3 1,1 3,1", "0 1 4 5 2 3", Description = "a cell that is met again keeps its place")]
    public void The_road_is_cut_into_six_stretches_in_the_order_of_walking(string waypoints, string stretchesByRow)
    {
        QVSim sim = new(Drawn.Path(5, 4, [.. waypoints.Split(' ', ',').Select(int.Parse)]));
        Assert.That(string.Join(' ', sim.RoadCellKeys.Select(key => sim.SegmentOf(key % 5, key / 5))), Is.EqualTo(stretchesByRow));
    }

    [Test]
    public void A_cell_beside_the_road_belongs_to_the_earliest_stretch_it_touches()
    {
        QVSim sim = new(Drawn.Path(5, 4, 4, 0, 4, 2, 0, 2));
        Assert.That(sim.SegmentOf(3, 1), Is.Zero, "between (4,1) and (3,2)");
        // Only cells that share a side count. The diagonal neighbour (2, 2) is in stretch 3, but
        // (1, 2) below is in 4.
        Assert.That(sim.SegmentOf(1, 1), Is.EqualTo(4));
        Assert.That(sim.IsRoadAdjacent(1, 1), Is.True);
        Assert.That(sim.SegmentOf(1, 0), Is.EqualTo(-1));
        Assert.That(sim.IsRoadAdjacent(1, 2), Is.False, "the road itself");
    }

    /// <summary>
    /// The numbers are x, y, columns and rows. In the last case x + columns overflows to a negative
    /// number, which a plain comparison with the board's width would let through.
    /// </summary>
    [TestCase("1 2 3 1", "1 2 3 1")]
    [TestCase("1 2 3", "0 0 5 4")]
    [TestCase("-1 0 3 2", "0 0 5 4")]
    [TestCase("0 0 0 2", "0 0 5 4")]
    [TestCase("3 0 3 2", "0 0 5 4", Description = "hangs over the edge")]
    [TestCase("2147483647 0 1 1", "0 0 5 4")]
    public void A_play_rectangle_that_does_not_fit_is_the_whole_board(string authored, string used)
    {
        QVConfigData numbers = Drawn.Path(5, 4, 0, 0, 4, 0);
        numbers.playRect = [.. authored.Split(' ').Select(int.Parse)];
        QVSim sim = new(numbers);
        Assert.That($"{sim.PlayX} {sim.PlayY} {sim.PlayCols} {sim.PlayRows}", Is.EqualTo(used));
    }

    /// <summary>
    /// The corner lies at distance 2 and still belongs to the leg that ends there, so the direction
    /// is down. At 99 the last leg is followed for 97 cells: 4.5 - 97 = -92.5.
    /// </summary>
    [TestCase(-5, 0, 1, 4.5, -4.5)]
    [TestCase(2, 0, 1, 4.5, 2.5)]
    [TestCase(2.5, -1, 0, 4, 2.5)]
    [TestCase(99, -1, 0, -92.5, 2.5)]
    public void Beyond_its_ends_the_path_goes_on_as_its_first_and_last_leg(double distance, double dx, double dy, double x, double y)
    {
        QVSim sim = new(Drawn.Path(5, 4, 4, 0, 4, 2, 0, 2));
        sim.DirectionOnPath(distance, out double foundX, out double foundY);
        Assert.That((foundX, foundY), Is.EqualTo((dx, dy)));
        sim.RawPointOnPath(distance, out foundX, out foundY);
        Assert.That((foundX, foundY), Is.EqualTo((x, y)));
    }

    [Test]
    public void Marchers_round_the_corners()
    {
        QVConfigData numbers = Drawn.Path(5, 4, 4, 0, 4, 2, 0, 2);
        numbers.crowd = new() { cornerSmoothing = 0.5 };
        QVSim sim = new(numbers);
        sim.PointOnPath(2, out double x, out double y);
        Assert.That((x, y), Is.EqualTo((4.5, 2.5)));
        sim.SmoothPointOnPath(2, out x, out y);
        // The same as weighing the points half a cell before, at and behind the corner by 1/4, 1/2
        // and 1/4: x = 0.75 * 4.5 + 0.25 * 4 = 4.375.
        Assert.That((x, y), Is.EqualTo((4.375, 2.375)), "half a cell of each leg");
        sim.SmoothPointOnPath(0, out x, out y);
        Assert.That((x, y), Is.EqualTo((4.5, 0.5)), "the way goes on before its beginning");
        sim.MarchingFrame(2, out double dx, out double dy);
        // At the corner the direction lies halfway between down and left, at length 1.
        Assert.That((dx, dy), Is.EqualTo((-Math.Sqrt(0.5), Math.Sqrt(0.5))).Within(1e-12));
    }

    [Test]
    public void The_goal_reaches_half_a_cell_around_the_cells_it_has_on_the_board()
    {
        QVSim sim = new(Drawn.Path(6, 6, 5, 0, 0, 0));
        Assert.Multiple(() =>
        {
            Assert.That(sim.TryGetGoalCell(out int x, out int y), Is.True);
            Assert.That((x, y), Is.EqualTo((0, 0)));
            // The last goal cell in this row is (1, 0) with its centre at 1.5, so 2 is just within
            // reach. The reach is round: (2, 2) is 0.707 from the centre of (1, 1).
            Assert.That(sim.AtGoal(2, 0.5), Is.True);
            Assert.That(sim.AtGoal(2.01, 0.5), Is.False);
            Assert.That(sim.AtGoal(2, 2), Is.False, "the corner of the last cell is further away");
            Assert.That(sim.IsGoalCell(1, 1), Is.True);
            // Its key would be -1 * 6 + 5 = -1, the same as that of (-1, 0), a neighbour of the
            // goal that is off the board. Neither may count.
            Assert.That(sim.IsGoalCell(5, -1), Is.False);
        });
    }

    [Test]
    public void Whoever_is_pushed_over_the_edge_stops_there()
    {
        QVSim sim = new(Drawn.Ostia());
        QVEnemy enemy = new() { posX = 31, posY = 24.5, velX = 2, velY = 1 };
        sim.Displace(enemy, 5, 0);
        // The push would end at 36. Only the speed towards the edge is lost; the speed along it
        // stays, and dist must follow the new position.
        Assert.That((enemy.posX, enemy.posY, enemy.velX, enemy.velY), Is.EqualTo((31.95, 24.5, 0.0, 1.0)));
        Assert.That(enemy.dist, Is.EqualTo(sim.ProgressAt(31.95, 24.5)));
    }

    [Test]
    public void Authored_buildings_stand_from_the_start_and_have_a_picture_of_their_own()
    {
        QVSim sim = new(Drawn.Ostia());
        Assert.That(sim.TowerIndexAt(14, 16), Is.Zero);
        Assert.That(sim.Towers[0].invested, Is.Zero);
        // The variant is worked out from the cell alone. A changed result would give buildings
        // another picture.
        Assert.That(QVSim.ArtVariantFor(3, 4), Is.EqualTo(814568343));
        // The order is part of the check: above, below, left, right.
        Assert.That(sim.AdjacentCells(sim.Towers[0]), Is.EqualTo(new[] { (14, 15), (14, 17), (13, 16), (15, 16) }));
    }
}
