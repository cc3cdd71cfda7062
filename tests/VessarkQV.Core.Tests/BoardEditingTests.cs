/*
 * Edits a running battle's roads, bridges, entrances, goal and sea lanes, and checks which edits
 * are accepted. The tests build a QVSim from a drawn map, put towers or enemies where they matter,
 * and send their edits through Changes, which ties the returned answer to RoadVersion. Within a
 * test the edits build on each other, so their order counts.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Changes of the board during a battle. Each refusal must leave the board as it was.</summary>
public sealed class BoardEditingTests
{
    /// <summary>
    /// Columns and rows count from 0. The road leaves the entrance (0, 0), turns at (3, 0) and runs
    /// down to the goal at (3, 7). Water for bridges fills x 5 to 7, y 1 to 2. The sea lane goes
    /// from its entrance (9, 4) through (8, 4) to (8, 5), beside the landing (7, 5).
    /// </summary>
    const string Coast =
        """
        S###gggggg
        ggg#gwwwgg
        ggg#gwwwgg
        ggg#gggggg
        ggg#gggg~E
        ggg#gggL~g
        ggg#gggggg
        gggGgggggg
        """;

    /// <summary>
    /// Runs the edit and passes on its answer. RoadVersion must rise by exactly one on success and
    /// stay put on a refusal, so an edit that counts twice, or changes the version and then
    /// refuses, fails here.
    /// </summary>
    static bool Changes(QVSim sim, Func<bool> edit)
    {
        int version = sim.RoadVersion;
        bool changed = edit();
        Assert.That(sim.RoadVersion, Is.EqualTo(version + (changed ? 1 : 0)));
        return changed;
    }

    /// <summary>
    /// Some cases break two rules and so fix which one is reported: size 3 at x -1 gives "size",
    /// and (7, 1) with its tower gives "water" because the second cell (8, 1) is grass. At
    /// int.MaxValue adding the size to x would overflow, yet the answer must still be "offboard".
    /// </summary>
    [TestCase(3, false, -1, 0, "size")]
    [TestCase(2, false, 9, 1, "offboard")]
    [TestCase(1, false, int.MaxValue, 1, "offboard")]
    [TestCase(2, false, 7, 1, "water")]
    [TestCase(2, false, 5, 2, "overlap")]
    [TestCase(1, true, 6, 1, "joined-short")]
    [TestCase(1, true, 7, 1, "tower")]
    [TestCase(1, true, 5, 2, null)]
    [TestCase(1, false, 6, 1, null)]
    public void A_bridge_needs_free_water_and_no_short_bridge_behind_it(int size, bool vertical, int x, int y, string? why)
    {
        // The last four numbers are the bridge already there: size 1, vertical, at (6, 2). A short
        // vertical deck at (6, 1) would continue it, while a horizontal one there, or a vertical
        // one beside it at (5, 2), may stand.
        QVConfigData numbers = Drawn.Board(Coast, 1, 1, 6, 2);
        numbers.prePlaced = [new() { tower = "arrow", x = 7, y = 1 }];
        QVSim sim = new(numbers);
        string? refusal = null;
        Assert.That(Changes(sim, () => sim.AddBridge(size, vertical, x, y, out refusal)), Is.EqualTo(why == null));
        Assert.That(refusal, Is.EqualTo(why));
        Assert.That(sim.Bridges, Has.Count.EqualTo(why == null ? 2 : 1));
    }

    [Test]
    public void A_bridge_stays_while_a_tower_stands_on_it()
    {
        QVConfigData numbers = Drawn.Board(Coast, 2, 0, 5, 1);
        numbers.prePlaced = [new() { tower = "spikes", x = 6, y = 1 }];
        QVSim sim = new(numbers);
        // The spikes stand on the other cell, (6, 1), but the deck of two cells can only go as a
        // whole.
        Assert.That(Changes(sim, () => sim.RemoveBridgeAt(5, 1)), Is.False);
        sim.Towers.Clear();
        Assert.That(Changes(sim, () => sim.RemoveBridgeAt(4, 1)), Is.False, "there is none");
        Assert.That(Changes(sim, () => sim.RemoveBridgeAt(5, 1)), Is.True);
        Assert.That(sim.IsWalkSurface(6, 1), Is.False);
    }

    [Test]
    public void Road_goes_and_comes_unless_somebody_needs_the_cell()
    {
        QVConfigData numbers = Drawn.Board(Coast);
        numbers.prePlaced = [new() { tower = "arrow", x = 4, y = 3 }, new() { tower = "spikes", x = 3, y = 2 }];
        QVSim sim = new(numbers);
        // Whole parts give the cell, so this enemy stands on (3, 4).
        sim.Enemies.Add(new() { posX = 3.9, posY = 4.1 });
        Assert.Multiple(() =>
        {
            Assert.That(Changes(sim, () => sim.SetRoadCell(4, 3, true)), Is.False, "a tower");
            Assert.That(Changes(sim, () => sim.SetRoadCell(3, 2, false)), Is.False, "a tower on the road");
            Assert.That(Changes(sim, () => sim.SetRoadCell(3, 4, false)), Is.False, "an enemy");
            Assert.That(Changes(sim, () => sim.SetRoadCell(0, 0, false)), Is.False, "an entrance");
            // The goal is drawn at (3, 7), but its building reaches one cell around it and covers
            // this road cell.
            Assert.That(Changes(sim, () => sim.SetRoadCell(3, 6, false)), Is.False, "the goal");
            Assert.That(Changes(sim, () => sim.SetRoadCell(10, 0, true)), Is.False, "off the board");
            Assert.That(Changes(sim, () => sim.SetRoadCell(2, 2, false)), Is.False, "is none");
        });
        double before = sim.PathLength;
        Assert.That(Changes(sim, () => sim.ToggleRoadCell(3, 1)), Is.True);
        Assert.That(sim.PathLength, Is.GreaterThan(before), "over the grass now");
        Assert.That(Changes(sim, () => sim.ToggleRoadCell(3, 1)), Is.True);
        // Compared exactly: putting the cell back must restore the very same length.
        Assert.That(sim.PathLength, Is.EqualTo(before));
    }

    [Test]
    public void The_last_entrance_stays_and_the_goal_keeps_its_distance()
    {
        QVSim sim = new(Drawn.Board(Coast));
        Assert.Multiple(() =>
        {
            Assert.That(Changes(sim, () => sim.RemoveSpawnCell(0, 0)), Is.False);
            Assert.That(Changes(sim, () => sim.AddSpawnCell(1, 1)), Is.False, "no road");
            Assert.That(Changes(sim, () => sim.AddSpawnCell(3, 6)), Is.False, "the goal building");
            // The edits below rest on this second entrance: it is what the goal comes too close
            // to, and what lets (0, 0) be removed at the end.
            Assert.That(Changes(sim, () => sim.AddSpawnCell(3, 3)), Is.True);
            Assert.That(Changes(sim, () => sim.SetGoalCell(2, 4)), Is.False, "one cell from an entrance");
            Assert.That(Changes(sim, () => sim.SetGoalCell(3, 5)), Is.True);
            Assert.That(Changes(sim, () => sim.SetGoalCell(3, 5)), Is.False, "stands there");
            Assert.That(Changes(sim, () => sim.RemoveSpawnCell(0, 0)), Is.True);
        });
        Assert.That(sim.SpawnCells, Is.EqualTo(new[] { (3, 3) }));
        // The goal around (3, 5) begins at (3, 4), one step from the entrance (3, 3).
        Assert.That(sim.PathLength, Is.EqualTo(1));
    }

    [Test]
    public void The_sea_keeps_under_its_ships_entrances_and_landings()
    {
        QVSim sim = new(Drawn.Board(Coast));
        sim.Enemies.Add(new() { posX = 8.5, posY = 4.5, isShip = true });
        string? refusal = null;
        Assert.Multiple(() =>
        {
            Assert.That(sim.ShipGoalCells, Is.EqualTo(new[] { (8, 5) }));
            Assert.That(Changes(sim, () => sim.SetSeaCell(8, 4, false)), Is.False, "a ship");
            Assert.That(Changes(sim, () => sim.SetSeaCell(9, 4, false)), Is.False, "an entrance");
            Assert.That(Changes(sim, () => sim.SetSeaCell(7, 5, true)), Is.False, "a landing");
            Assert.That(Changes(sim, () => sim.SetSeaCell(8, 5, true)), Is.False, "is sea");

            Assert.That(Changes(sim, () => sim.ToggleSeaSpawn(1, 1, out refusal)), Is.False);
            Assert.That(refusal, Is.EqualTo("sealane"));
            Assert.That(Changes(sim, () => sim.ToggleLanding(8, 4, out refusal)), Is.False);
            Assert.That(refusal, Is.EqualTo("water"));
            Assert.That(Changes(sim, () => sim.ToggleLanding(1, 1, out refusal)), Is.False);
            Assert.That(refusal, Is.EqualTo("nowater"));
            // (10, 4) touches the lane cell (9, 4), so looking for water nearby is not enough; the
            // cell itself must be on the board.
            Assert.That(Changes(sim, () => sim.ToggleLanding(10, 4, out refusal)), Is.False, "off the board, beside the sea");

            // A toggle on an existing landing removes it, even with a ship under way. The lane
            // cell beside it is then no ship goal any more and the route is gone.
            Assert.That(Changes(sim, () => sim.ToggleLanding(7, 5, out refusal)), Is.True);
            Assert.That((refusal, sim.HasSeaRoute, sim.ShipGoalCells.Count()), Is.EqualTo(((string?)null, false, 0)));
        });
    }

    [Test]
    public void A_board_without_sea_gets_a_route_with_its_first_lane_entrance_and_landing()
    {
        QVSim sim = new(Drawn.Path(5, 4, 0, 0, 4, 0));
        Assert.Multiple(() =>
        {
            // On a board that is walked by waypoints, road and goal refuse changes, but the sea
            // can still be edited.
            Assert.That(Changes(sim, () => sim.SetRoadCell(2, 2, true)), Is.False, "everybody follows the waypoints");
            Assert.That(Changes(sim, () => sim.SetGoalCell(2, 2)), Is.False);
            Assert.That(Changes(sim, () => sim.SetSeaCell(1, 3, true)), Is.True);
            Assert.That(Changes(sim, () => sim.SetSeaCell(2, 3, true)), Is.True);
            Assert.That(Changes(sim, () => sim.ToggleSeaSpawn(1, 3, out _)), Is.True);
            Assert.That(sim.HasSeaRoute, Is.False);
            Assert.That(Changes(sim, () => sim.ToggleLanding(3, 3, out _)), Is.True);
            // Ships sail from (1, 3) to (2, 3), the lane cell beside the landing, so the way is
            // one step long.
            Assert.That((sim.HasSeaRoute, sim.SeaPathLength), Is.EqualTo((true, 1.0)));
        });
    }
}
