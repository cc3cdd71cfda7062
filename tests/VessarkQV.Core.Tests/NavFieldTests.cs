/*
 * Builds small flow fields from drawn rows and compares costs, directions and halts with values
 * worked out by hand. A field takes its walkable cells first and its goals with the off-road cost
 * in Rebuild, and is sampled after that. Cells are asked for by whole numbers, points by
 * fractions, with a cell's centre at one half.
 */
namespace VessarkQV.Core.Tests;

/// <summary>The field's rules on boards small enough to check by hand.</summary>
public sealed class NavFieldTests
{
    /// <summary>'#' is road, 'G' a goal on it.</summary>
    static QVNavField Field(double offRoadCost, params string[] rows)
    {
        QVNavField field = new(rows[0].Length, rows.Length);
        List<int> goals = [];
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[y].Length; x++)
            {
                field.SetWalkable(x, y, rows[y][x] != '.');
                if (rows[y][x] == 'G') goals.Add(field.Key(x, y));
            }
        // Rebuild comes last because it computes the costs from the cells set above. A goal letter
        // counts as road too, since just '.' is not walkable.
        field.Rebuild(goals, offRoadCost);
        return field;
    }

    // The start is the cell in the lower right corner.
    [TestCase("G####", null)]
    [TestCase("G#.##", "(3, 0)")]
    [TestCase("G##.#", "(4, 0)")]
    [TestCase("####G #.... #####", null)]
    [TestCase("#######G #....... ########", "(6, 2)", Description = "drawn to the short cut")]
    public void A_body_gets_as_far_as_its_field_leads_it(string rows, string? halt)
    {
        // With an off-road cost of 10, the fourth board leads round by road for 4 + 2 + 4 = 10,
        // against 10 + 1 = 11 across the gap, so nothing halts the body. On the fifth the road
        // costs 7 + 2 + 7 = 16, the cut still 11.
        QVNavField field = Field(10, rows.Split(' '));
        Assert.That(field.Halt(field.Cols - 1, field.Rows - 1)?.ToString(), Is.EqualTo(halt));
    }

    [Test]
    public void A_step_past_an_off_road_corner_costs_as_much_as_one_off_the_road()
    {
        Assert.That(Field(2, "G#", "##").CostAt(1, 1), Is.EqualTo(Math.Sqrt(2)));
        Assert.That(Field(2, "G.", "##").CostAt(1, 1), Is.EqualTo(2), "around the other corner");
        // Both corners are off the road. The diagonal costs 2 * 1.41 = 2.83 and beats 2 + 1 = 3
        // through a corner cell. At 60 it would cost 84.9, so the way through the cell wins with
        // 61.
        Assert.That(Field(2, "G.", ".#").CostAt(1, 1), Is.EqualTo(2 * Math.Sqrt(2)));
        Assert.That(Field(60, "G.", ".#").CostAt(1, 1), Is.EqualTo(61));
    }

    [Test]
    public void Of_two_equal_ways_the_first_neighbour_wins()
    {
        // Both goals are one step away. The result points right, so a change in the order of
        // neighbours shows up here.
        Field(60, "G#G").SampleCell(1, 0, out double cost, out double dx, out double dy, out _);
        Assert.That((cost, dx, dy), Is.EqualTo((1.0, 1.0, 0.0)));
    }

    [Test]
    public void Without_a_goal_on_the_grid_nothing_is_reachable()
    {
        QVNavField field = Field(60, "##");
        // The grid has the keys 0 and 1, so these goals lie just before and just after it and must
        // be ignored.
        field.Rebuild([-1, 2], 60);
        Assert.That((field.AnyReachable, field.MaxCost, field.Reachable(0, 0)), Is.EqualTo((false, 0.0, false)));
        Assert.That(field.SampleFlow(0.5, 0.5, out _, out _), Is.False);
        Assert.That(field.RoadCostAt(0.5, 0.5), Is.Zero);
    }

    [Test]
    public void Beyond_the_edge_the_field_points_back_and_grows_dearer()
    {
        QVNavField field = Field(60, "G##");
        // The nearest cell of the grid is (2, 0) with cost 2. From there the point is 3 across and
        // 4 down, a distance of 5, which is charged at the off-road cost and gives the direction
        // -3/5, -4/5.
        Assert.That(field.SampleCell(5, 4, out double cost, out double dx, out double dy, out bool road), Is.True);
        Assert.That((cost, dx, dy, road), Is.EqualTo((2 + 5 * 60.0, -0.6, -0.8, false)));
        Assert.That(field.CostAt(5, 4), Is.EqualTo(double.PositiveInfinity));
    }

    [Test]
    public void Progress_is_measured_on_the_road_alone()
    {
        QVNavField field = Field(60, "G###", "....");
        Assert.That(field.RoadCostAt(2.75, 0.9), Is.EqualTo(2.25).Within(1e-12), "the cells below do not count");
        Assert.That(field.CostAtPoint(2.75, 0.9), Is.GreaterThan(20));
        // The point lies midway between the two rows. The gradient points downhill: one per column
        // towards the goal, and 60 up to the road.
        Assert.That(field.SampleGradient(2.5, 1, out double gx, out double gy), Is.True);
        Assert.That((gx, gy), Is.EqualTo((-1.0, -60.0)));
    }

    [Test]
    public void An_off_road_cell_never_pulls_a_body_off_its_road()
    {
        // The cells between the two arms point to the right one, which is nearer to the goal.
        QVNavField field = Field(60, "#.G", "#.#", "#.#", "#.#", "###");
        field.SampleCell(1, 1, out _, out double between, out _, out _);
        Assert.That(between, Is.EqualTo(1));

        // The point takes three quarters from the road cell, which points down, and one quarter
        // from the off-road cell. That quarter counts as a pull back to the road, to the left, not
        // as the cell's own direction to the right. The sum (-0.25, 0.75) is then scaled to length
        // one.
        Assert.That(field.SampleFlow(0.75, 1.5, out double dx, out double dy), Is.True);
        Assert.That(dx, Is.EqualTo(-0.25 / Math.Sqrt(0.625)).Within(1e-12));
        Assert.That(dy, Is.EqualTo(0.75 / Math.Sqrt(0.625)).Within(1e-12));

        field.SampleFlow(0.75, 1.5, blend: 0, out dx, out dy);
        Assert.That((dx, dy), Is.EqualTo((0.0, 1.0)), "the nearest cell alone");
        field.SampleFlow(0.75, 1.5, blend: 1, offRoadBias: 3, out dx, out dy);
        Assert.That(dx, Is.EqualTo(dy * -1).Within(1e-12), "three times a quarter against three quarters");
    }
}
