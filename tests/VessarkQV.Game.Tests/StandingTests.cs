/*
 * Checks what stands on the board and is drawn above it: plants, walls, baskets, entrance badges,
 * range rings and torches. Board tests put a QVBoardView on a Table, change the simulation, let a
 * frame pass and look through Standing at the nodes below "BoardRoot". Node names carry a kind and
 * often a cell, as in "Wall_" or "Tower_arrow_", and the tests read them, so new names break these
 * tests. Tests of the hud compare the bounds of elements instead, and the plant test looks at a
 * rendered picture.
 */
namespace VessarkQV.Game.Tests;

/// <summary>What stands on the board from the beginning, and the marks above it.</summary>
public sealed class StandingTests
{
    /// <summary>A bar of two units in the wind: its tip has to be where the processor says.</summary>
    [TestCase("tree_01", 3, 7)]
    [TestCase("shrub_01", 12, 4)]
    [TestCase("shrub_hand_barley", 5, 20)]
    public void The_graphics_card_bends_plants_as_the_processor_says(string id, int x, int y)
    {
        const int pixels = 100, width = 4 * pixels, height = 3 * pixels;
        using Headless game = new(width, height, graphics: true);
        // Half the height of the view, in units: 3 units fill 300 pixels, so one unit is 100
        // pixels.
        Scene.Camera.Size = 1.5f;
        // Rows of the board count downwards and the world's Y goes up, hence the minus.
        Vector2 root = new(x, -y);
        // Looks at a point 1.25 above the root, so the view reaches from 0.25 below it to 2.75
        // above it and the bar of two units fits.
        Scene.Camera.Position = new Vector3(root.X, root.Y + 1.25f, -10);
        // 10 by 40 pixels at 20 to the unit make a bar of 0.5 by 2. The pivot in the middle of its
        // lower edge puts its foot on the root.
        Sprite bar = new(Texture.Shape(40, _ => 1), new Rect(15, 0, 10, 40), new Vector2(0.5f, 0), perUnit: 20);
        // Cut into strips, the bar has corners along its height that can follow a curve; four
        // corners alone could only lean.
        bar.Shape = SpriteShape.Strips(10);
        SpriteView plant = new Node("plant", game.Root) { Position = new Vector3(root, 0) }.Add(new SpriteView { Sprite = bar });
        plant.Material = Assets.Load<Material>(QVVegetationSway.MaterialPath);
        plant.Extra = QVVegetationSway.Traits(id, x, y, bar.Bounds);

        QVVegetationSway.Profile profile = QVVegetationSway.ProfileFor(QVVegetationSway.KindFor(id));
        float gain = QVVegetationSway.StableGain(id, x, y), phase = QVVegetationSway.StablePhase(id, x, y), most = 0;
        // The wind goes on from test to test, and has calms.
        QVVegetationSway.AdvanceWind(-QVVegetationSway.WindSeconds);
        for (int i = 0; i < 8; i++)
        {
            QVVegetationSway.AdvanceWind(0.7f);
            game.Step();
            // The wind's time is read after the step, so that the formula uses the moment of the
            // picture just drawn.
            Vector2 moved = QVVegetationSway.Displace(profile, gain, phase, root, 2, 0, 2, QVVegetationSway.WindSeconds);
            most = Math.Max(most, Math.Abs(moved.X));
            // The root lies in the middle column, 200. A tip moved by 0.1 units is expected at
            // 210, give or take 1.5 pixels.
            Assert.That(MiddleOfTip(Texture.Decode(game.Capture())!), Is.EqualTo(width / 2 + moved.X * pixels).Within(1.5), $"step {i}");
        }
        // In a calm, plants that never bend would pass too. 0.02 units are 2 pixels, more than the
        // tolerance above.
        Assert.That(most, Is.GreaterThan(0.02f), "there is wind");
    }

    // what stands there, the level, and how far right of its cell and below it the tower is built
    [TestCase("Vegetation_", 4, 0)]
    [TestCase("Brazier_", 4, 0)]
    [TestCase("Vegetation_shrub_hand_barley_", 6, 1)]
    public void A_tower_takes_the_place_of_what_stood_there_until_it_is_sold(string kind, int level, int off)
    {
        using Table table = new(level);
        int tower = QVValidate.FindTower(table.Sim.Cfg, "arrow");
        // Only levels from a file have fire baskets.
        (int fireX, int fireY) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, tower));
        table.Driver.Level!.lights = [new() { id = "brazier_1x1", x = fireX, y = fireY }];
        table.Root.Add(new QVBoardView(table.Driver, font: null));
        // The view has read the list while it was made. It is taken off the level again, so that
        // nothing later finds a basket there.
        table.Driver.Level.lights = null;
        Node? thing = null;
        (int x, int y) = table.Find((x, y) =>
        {
            // Keeps the node of the last cell tried, which is the one that Find accepts. With an
            // offset of 1, a tower at 5, 8 is matched with the plant named for 4, 7. The
            // underscore before x keeps 4 from matching 14.
            thing = Standing().Find(node => node.Name.StartsWith(kind) && node.Name.EndsWith($"_{x - off}_{y - off}"));
            return thing != null && table.Sim.CanBuildAt(x, y, tower);
        });
        table.Sim.Build(tower, x, y);
        table.Wait(1 / 60f);
        // The node is only switched off and not removed, so the same one can come back after the
        // sale.
        Assert.That(thing!.Active, Is.False);
        table.Sim.Sell(table.Sim.TowerIndexAt(x, y));
        table.Wait(1 / 60f);
        Assert.That(thing.Active);
    }

    /// <summary>Higher, a wall would hide the houses behind it.</summary>
    [Test]
    public void A_wall_stands_on_the_lower_edge_of_its_cell()
    {
        using Table table = new(level: 1);
        table.Root.Add(new QVBoardView(table.Driver, font: null));
        Node wall = Standing().First(node => node.Name.StartsWith("Wall_"));
        // "Wall_3_5" gives 3 and 5, the column and the row.
        int[] cell = [.. wall.Name.Split('_').Skip(1).Select(int.Parse)];
        // The sprite's lower edge is measured from its pivot, so it is scaled and added to the
        // node's place. It has to meet the line where the next row begins.
        float foot = wall.Position.Y + wall.Scale.Y * wall.Get<SpriteView>()!.Sprite!.Bounds.Y;
        Assert.That(foot, Is.EqualTo(table.Driver.WorldFromGrid(cell[0], cell[1] + 1).Y).Within(0.001));
    }

    [Test]
    public void Each_entrance_in_use_has_a_badge_whoever_draws_it()
    {
        using Table table = new(level: 3);
        QVBoardView board = table.Root.Add(new QVBoardView(table.Driver, font: null));
        table.Wait(1 / 60f);
        QVSim sim = table.Sim;
        // A wave with ships uses all the sea entrances, while land entrances are asked one by one.
        int used = sim.AlertingWaveUsesSeaEntrances ? sim.SeaSpawnCells.Count() : 0;
        if (sim.AlertingWaveUsesLandEntrances) used += sim.SpawnCells.Count(cell => sim.AlertingWaveUsesLandEntrance(cell.X, cell.Y));
        Assert.That((board.AlertMarkers.Length, Badges()), Is.EqualTo((used, used)));
        // The markers have to stay, since the hud draws from them; only the board's own badges go.
        // When the board is hidden, the markers go too.
        board.AlertsDrawnByUi = true;
        table.Wait(1 / 60f);
        Assert.That((board.AlertMarkers.Length, Badges()), Is.EqualTo((used, 0)));
        board.SetVisible(false);
        table.Wait(1 / 60f);
        Assert.That(board.AlertMarkers.Length, Is.Zero);

        static int Badges() => Standing().Count(node => node.Active && node.Name.StartsWith("AlertBadge"));
    }

    [Test]
    public void Ships_from_one_side_share_a_badge()
    {
        using Table table = new(level: 7);
        QVBoardView board = table.Root.Add(new QVBoardView(table.Driver, font: null));
        table.Sim.StartNextWave();
        for (int i = 0; i < 5; i++) table.Sim.DevSkipWave();
        Assert.That(table.Sim.AlertingWaveUsesSeaEntrances);
        table.Wait(1 / 60f);
        int gates = table.Sim.SpawnCells.Count(cell => table.Sim.AlertingWaveUsesLandEntrance(cell.X, cell.Y));
        // One place for each land entrance in use, and a single one for all the ships.
        Assert.That(board.AlertMarkers.ToArray().Select(marker => marker.BadgeWorld).Distinct().Count(), Is.EqualTo(gates + 1));
    }

    [Test]
    public void A_badge_beside_the_lesson_swells_where_it_is()
    {
        using Headless game = new();
        (_, QVUI hud) = game.OpenBattle(level: 1, lessons: true);
        game.Wait(5);
        Picture badge = hud.LayoutRoot.Find<EntranceAlerts>()!.Find<Picture>()!;
        Rect[] sizes = Pulse();
        // Puts the right edge of the plate at the average of the badge's left edges. As the badge
        // swells and shrinks, it now touches the plate and now does not; if its place followed its
        // current size, it would jump.
        hud.LayoutRoot.Find<TutorialPlate>()!.Pin = Pin.FromTop(0, 72, sizes.Average(size => size.X), 108);
        // The centre's height, rounded to whole units, has to be the same in all 70 frames.
        Assert.That(Pulse().Select(size => MathF.Round(size.Center.Y)).Distinct().Count(), Is.EqualTo(1));

        Rect[] Pulse() => [.. Enumerable.Range(0, 70).Select(_ =>
        {
            game.Step();
            return badge.Bounds;
        })];
    }

    /// <summary>On the plain one entrance lies in the board's lower right corner.</summary>
    [Test]
    public void A_badge_keeps_off_the_speed_button()
    {
        using Headless game = new(url: "?wave=4&at=2&look=14:15");
        (QVGame driver, QVUI hud) = game.OpenBattle(level: 9);
        game.Root.Add(new StagedBattle(driver));
        game.Step(60);
        Rect button = hud.LayoutRoot.Find<SpeedButton>()!.Bounds;
        Picture[] badges = [.. hud.LayoutRoot.Find<EntranceAlerts>()!.All<Picture>().Where(piece => piece.Shown)];
        Assert.That(badges, Is.Not.Empty);
        // Wholly to the left of the button or wholly above it: either is enough. Y grows downwards
        // here.
        foreach (Picture piece in badges)
            Assert.That(piece.Bounds.Right <= button.X || piece.Bounds.Bottom <= button.Y, $"{piece.Name} {piece.Bounds}, button {button}");
    }

    [Test]
    public void Blood_and_arrows_hide_no_bridge()
    {
        using Table table = new(level: 6);
        BoardSite site = new(table.Driver);
        (int x, int y) = table.Sim.SpawnCells.First();
        // An entrance has to keep its traces, or an answer of false everywhere would pass the
        // check of the bridges. Adding 0.5 gives the middle of a cell.
        Assert.That(site.KeepsTraces(x + 0.5, y + 0.5));
        foreach (QVBridgeDef bridge in table.Sim.Bridges) Assert.That(site.KeepsTraces(bridge.x + 0.5, bridge.y + 0.5), Is.False);
    }

    [Test]
    public void A_ring_pops_up_grows_with_its_tower_and_shrinks_away()
    {
        using Table table = new();
        BoardSite site = new(table.Driver);
        RangeRing ring = new(site, "ring", order: 0);
        // The outer node carries the range and its child the popping up, so the two movements do
        // not disturb each other.
        Node node = site.Root.Children[0], appearance = node.Children[0];
        void Wait(float seconds)
        {
            // Small equal ticks, as a curve needs them; the limit keeps a rounding remainder from
            // adding one more.
            for (float left = seconds; left > 0.0001f; left -= 0.01f) ring.Tick(0.01f);
        }

        ring.Show(default, 3, owner: 1);
        // A range of 3 makes a scale of 6, the diameter. The ring begins at 0.76, swells past its
        // size to 1.045 after 0.1 s and rests at exactly 1 after 0.15 s.
        Assert.That((node.Scale.X, appearance.Scale.X), Is.EqualTo((6f, 0.76f)));
        Wait(0.1f);
        Assert.That(appearance.Scale.X, Is.EqualTo(1.045f).Within(0.005f));
        Wait(0.05f);
        Assert.That(appearance.Scale.X, Is.EqualTo(1));

        ring.Show(default, 4, owner: 1);
        Wait(0.17f);
        // For the same owner the scale glides from 6 towards 8 and has not arrived after 0.17 s.
        // For another owner it jumps, straight to 4 for a range of 2.
        Assert.That(node.Scale.X, Is.InRange(7.5f, 7.9f), "on its way, and slowing down");
        ring.Show(default, 2, owner: 2);
        Assert.That(node.Scale.X, Is.EqualTo(4), "another tower's");
        // Ends the popping up of the new ring first, so that hiding starts from a ring at rest. It
        // is still there after 0.05 s and gone after 0.11 s.
        ring.Tick(0.5f);
        ring.Hide();
        Wait(0.05f);
        Assert.That(node.Active);
        Wait(0.06f);
        Assert.That(node.Active, Is.False);
    }

    [Test]
    public void The_goal_swells_for_each_who_gets_in_but_not_for_a_new_wave()
    {
        QVGoalBuildingPulse pulse = new(leaks: 2);
        // The count falls from 2 to 0, which must not swell the goal. The rise from 0 to 1 that
        // follows must, and with the count unchanged it is over after another 0.3 s.
        pulse.Tick(0, 0.05f);
        Assert.That(pulse.Scale, Is.EqualTo(1));
        pulse.Tick(1, 0.1f);
        Assert.That(pulse.Scale, Is.GreaterThan(1.04f));
        for (int i = 0; i < 3; i++) pulse.Tick(1, 0.1f);
        Assert.That(pulse.Scale, Is.EqualTo(1));
    }

    /// <summary>Lights that are near each other share what they give.</summary>
    [Test]
    public void A_fire_that_rain_has_put_out_takes_no_light_from_others()
    {
        using Table table = new(level: 2);
        table.Root.Add(new QVBoardView(table.Driver, font: null));
        QVConfigData numbers = table.Sim.Cfg;
        int arrow = QVValidate.FindTower(numbers, "arrow");
        (int x, int y) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, arrow)
            && table.Sim.TowerIndexAt(x + 1, y) is >= 0 and var other && QVMath.IsBeacon(numbers.towers[table.Sim.Towers[other].defIndex]));
        // The cell found has a beacon as its right neighbour, so the new tower's torch shares its
        // light with that fire.
        table.Sim.Build(arrow, x, y);
        table.Wait(0.1f);
        Node tower = Standing().Find(node => node.Name == $"Tower_arrow_{x}_{y}")!;
        SpriteView light = tower.Children.First(node => node.Name == "NightTorch").Get<SpriteView>()!;

        float dry = Brightest();
        // Set only after the dry measurement. The wave started next is the first one with rain,
        // which puts out the beacon, and the torch has to gain more than a fifth.
        numbers.rainStartWave = 1;
        table.Sim.StartNextWave();
        Assert.That(Brightest(), Is.GreaterThan(1.2f * dry));

        // It flickers.
        float Brightest()
        {
            float most = 0;
            for (int i = 0; i < 120; i++)
            {
                table.Wait(1 / 60f);
                // What a light gives is its colour times its opacity. The highest value of 120
                // frames is taken, because a single frame might fall into a flicker.
                most = Math.Max(most, light.Color.R * light.Color.A);
            }
            return most;
        }
    }

    /// <summary>
    /// Single fails when there is no board or more than one, so a test cannot look at the wrong
    /// one. The list is a copy of the children at this moment.
    /// </summary>
    static List<Node> Standing() => [.. Scene.Roots.Single(node => node.Name == "BoardRoot").Children];

    /// <summary>The middle of the highest row that shows something, in pixels from the left.</summary>
    static float MiddleOfTip(Texture picture)
    {
        byte[] rgba = picture.Read();
        // Rows are stored from the bottom up, so the search begins with the last one.
        for (int y = picture.Height - 1; y >= 0; y--)
        {
            // Four bytes make a pixel and the first of them, red, is enough for a white bar. Half
            // brightness decides at its soft edges.
            int[] lit = Enumerable.Range(0, picture.Width).Where(x => rgba[4 * (y * picture.Width + x)] > 128).ToArray();
            // Adding 0.5 goes from the index of a pixel to its middle: pixels 195 to 204 average
            // 199.5 and give 200.
            if (lit.Length > 0) return (float)lit.Average() + 0.5f;
        }
        throw new InvalidOperationException("nothing shows");
    }
}
