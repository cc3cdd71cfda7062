/*
 * Checks the geometry behind the board's pictures by calling static functions with small hand-made
 * boards. Road and sea lane cells are turned into signatures, the letters of the open sides in the
 * order N, E, S, W. Other tests place edge badges, push ships off the shore, cut the outlines of
 * overlapping lights and look up the places of perk badges. Cells are given as x, y with y growing
 * downwards, while the drawn rows are indexed y first.
 */
using System.Numerics;

namespace VessarkQV.Core.Tests;

/// <summary>The rules by which the board is drawn.</summary>
public sealed class BoardArtTests
{
    static readonly string[] roads =
    [
        ".#.....",
        ".###.L#",
        "...#..#",
        ".#...##",
        "..#####",
    ];

    /// <summary>'#' is road, 'L' a landing. The row and the column of a cell, and the picture that lies there.</summary>
    [TestCase(1, 0, "NS", TestName = "Off the upper edge")]
    [TestCase(1, 1, "NE")]
    [TestCase(2, 1, "EW")]
    [TestCase(3, 1, "SW")]
    [TestCase(3, 2, "NS", TestName = "A road that ends is drawn on")]
    [TestCase(1, 3, "NONE")]
    [TestCase(2, 4, "ES", TestName = "The lower edge is a way out")]
    [TestCase(6, 1, "ES", TestName = "The edge goes before the landing")]
    [TestCase(6, 3, "NSW")]
    public void Roads_go_on(int x, int y, string signature) =>
        Assert.That(QVRoadAutotile.Signature(x, y, 7, 5, Marked('#'), Marked('L')), Is.EqualTo(signature));

    [Test]
    public void A_road_runs_into_a_landing()
    {
        static bool IsRoad(int x, int y) => (x, y) is (1, 1) or (2, 1);
        Assert.That(QVRoadAutotile.Signature(2, 1, 5, 3, IsRoad, (x, y) => (x, y) == (3, 1)), Is.EqualTo("EW"));
        // The landing to the north wins over running straight on: the cell has its road in the
        // west, and without a landing it would be drawn on to the east.
        Assert.That(QVRoadAutotile.Signature(2, 1, 5, 3, IsRoad, (x, y) => (x, y) == (2, 0)), Is.EqualTo("NW"));
    }

    [Test]
    public void Only_a_road_that_ends_for_no_reason_is_a_fallback()
    {
        string found = "";
        // Index i runs row by row over 7 x 5 cells. The lone road cell (1, 3) has no neighbour to
        // go on from, so it is no fallback either.
        for (int i = 0; i < 35; i++)
            if (roads[i / 7][i % 7] == '#' && QVRoadAutotile.IsFallback(i % 7, i / 7, 7, 5, Marked('#'), Marked('L')))
                found += $"({i % 7}, {i / 7})";
        Assert.That(found, Is.EqualTo("(3, 2)"));
    }

    /// <summary>
    /// There is no bounds check here, so the road rules must test for the edge before they ask
    /// about a neighbour; a question about row -1 would throw.
    /// </summary>
    static Func<int, int, bool> Marked(char mark) => (x, y) => roads[y][x] == mark;

    [TestCase(0, 0, "NE", TestName = "In a corner the lane opens upwards")]
    [TestCase(1, 0, "W", TestName = "Not every lane at the edge is an entrance")]
    [TestCase(3, 3, "NONE", TestName = "An entrance inland")]
    public void Sea_lanes_open_to_the_sea(int x, int y, string signature)
    {
        // Cell (0, 0) touches two edges and has a lane to the east. Only one edge opens, the upper
        // one, hence "NE" and not "NEW".
        bool IsLane(int cx, int cy) => (cx, cy) is (0, 0) or (1, 0) or (3, 3);
        bool IsEntrance(int cx, int cy) => (cx, cy) is (0, 0) or (3, 3);
        Assert.That(QVSealaneAutotile.Signature(x, y, 6, 6, IsLane, IsEntrance), Is.EqualTo(signature));
    }

    /// <summary>
    /// The badge lies where the ray from the centre (5, 3) through the target meets the frame, even
    /// for a target inside it. For (6, 2) the ray goes one right and one up, and meets the top
    /// after three steps at (8, 0). A target in the centre gives no direction and gets the lower
    /// edge. Angle 0 points down.
    /// </summary>
    [TestCase(20, 3, 10, 3, -90)]
    [TestCase(5, 3, 5, 6, 0)]
    [TestCase(6, 2, 8, 0, -135)]
    public void A_badge_points_at(float x, float y, float badgeX, float badgeY, float angle) =>
        Assert.That(QVEdgeIndicator.Solve(0, 0, 10, 6, x, y), Is.EqualTo((badgeX, badgeY, angle)));

    const string Sea =
        """
        Sggwwwwwwwwwwwwwww
        #ggwwwwwwwwwwwwwww
        #ggwwwwwwwwwwwwwww
        #ggwwwwwwwwwwwgwww
        #ggwwwwwwwwwwwwwww
        Gggwwwwwwwwwwwwwww
        """;

    [TestCase(8.5f, 3.5f, 0, TestName = "Nothing pushes a ship at sea")]
    [TestCase(12.5f, 3.5f, -0.1624f, TestName = "A rock two cells away does a little")]
    [TestCase(3.1f, 3.5f, 1.45f, TestName = "A long shore pushes no farther than this")]
    public void Ships_keep_off_the_land(float x, float y, float aside)
    {
        QVSim sim = new(Drawn.Board(Sea));
        Vector2 offset = QVShipDisplay.Offset(sim, x, y);
        Assert.That(offset.X, Is.EqualTo(aside).Within(0.02));
        // A ballistic shot at 0.5 takes half of the ship's offset; a piercing one takes none even
        // at 1.
        Assert.That(QVShipDisplay.ProjectileOffset(sim, true, QVAttackKind.Ballistic, x, y, 0.5f), Is.EqualTo(offset / 2));
        Assert.That(QVShipDisplay.ProjectileOffset(sim, true, QVAttackKind.Piercing, x, y, 1), Is.EqualTo(Vector2.Zero));
    }

    /// <summary>Circles of x, y and radius, and how many arcs and radians of each lie open.</summary>
    [TestCase("0 0 3", "36 arcs 6.283")]
    [TestCase("0 0 3, 3 0 3", "24 arcs 4.189, 24 arcs 4.189")]
    [TestCase("0 0 3, 1 0 1", "36 arcs 6.283, 0 arcs 0.000")]
    [TestCase("0 0 1, 2 0 1, 9 9 0", "12 arcs 6.283, 12 arcs 6.283, 0 arcs 0.000")]
    public void Lights_have_one_outline(string given, string expected)
    {
        List<QVBeaconRingGeometry.Circle> circles = [.. given.Split(", ")
            .Select(circle => Array.ConvertAll(circle.Split(' '), float.Parse))
            .Select(numbers => new QVBeaconRingGeometry.Circle(numbers[0], numbers[1], numbers[2]))];
        List<QVBeaconRingGeometry.Arc> arcs = [];
        // Radius 3 is cut into 36 arcs, radius 1 into 12. Two circles of radius 3 whose centres
        // are 3 apart hide 120 degrees of each other, since acos(1.5 / 3) is 60, so 24 arcs or
        // 4.189 radians stay open. Circles that merely touch lose nothing.
        QVBeaconRingGeometry.Build(circles, arcs, continuous: true);
        string[] open = [.. circles.Select((_, i) => arcs.FindAll(arc => arc.circle == i))
            .Select(own => $"{own.Count} arcs {own.Sum(arc => arc.a1 - arc.a0):F3}")];
        Assert.That(string.Join(", ", open), Is.EqualTo(expected));
    }

    [Test]
    public void Every_perk_has_its_place_on_its_tower() => Assert.Multiple(() =>
    {
        foreach (QVTowerMetaDef tower in QVDefaults.Create().meta.towers!)
            foreach (QVTowerPerkDef perk in tower.perks ?? [])
                Assert.That(QVPerkBadgeArt.HasAuthoredPlacement(tower.id, perk.id), $"{tower.id} {perk.id}");
    });
}
