/*
 * Plays editing sessions on the editor's own panel and board, then checks the toast, the Gap
 * warning, the terrain, the undo history and the copied map. Campaigner starts the game from a
 * query string and acts as the finger; two tests use Headless instead, for window sizes and for
 * two fingers. Use takes a tool up, draws with it through Draw and puts it back, and On turns a
 * cell into a position on the panel. The battle under the editor is read through Driver and Sim.
 */
using System.Text;
using Player;
using static VessarkQV.Game.Tests.Behind;

namespace VessarkQV.Game.Tests;

/// <summary>A designer at work: he sees the panel, presses chips, and draws on the board with one finger.</summary>
public sealed class MapEditorTests
{
    [Test]
    public void A_level_is_drawn_from_nothing_and_played()
    {
        using Campaigner hand = new("?lang=en&level=1&lessons=0&dragtweak=1");
        hand.WaitFor("Chip_EDIT MAP");
        hand.Tap("Chip_EDIT MAP");
        MakeRoom(hand);

        // The roads stop at row 5 and go on at row 7. Row 6 becomes the river, and the bridge set
        // at (4,6) closes the gap.
        Use(hand, "ROAD", ((2, 1), (4, 3)), ((4, 3), (4, 5)), ((4, 7), (4, 11)));
        Use(hand, "WATER", ((0, 6), (8, 6)));
        hand.Tap("Chip_V");
        Use(hand, "1x1", (4, 6));
        // A tap on an entrance takes it away. The new one at (2,1) goes in before the old one at
        // (1,1) goes, so the board is at no time without one.
        Use(hand, "ENTRY", (2, 1), (1, 1));
        Use(hand, "SEALANE", ((8, 0), (8, 5)));
        Use(hand, "SHIP IN", (8, 0));
        Use(hand, "LANDING", (7, 4));
        Use(hand, "TREE", (1, 3), (4, 3));
        // The second stroke taps a cell that has a wall already and opens it again, which leaves
        // (0,8) and (2,8).
        Use(hand, "WALL", ((0, 8), (2, 8)), ((1, 8), (1, 8)));
        Use(hand, "ROCK 2x2", (6, 9));
        string map = Copied(hand);
        // The copied map is Base64 of a text. The golden check gets the text itself, so that a
        // difference can be read.
        Golden.Check("drawn-map", Encoding.UTF8.GetString(Convert.FromBase64String(map)));

        int steps = 0;
        // Counts the steps while undoing them, so the same number of redos must lead back to the
        // same copied map, whatever that number is.
        for (; Scene.Find<QVMapEditor>()!.CanUndo; steps++) hand.Tap("Chip_UNDO");
        Assert.That(Driver.Level!.terrain, Has.Length.EqualTo(32), "the first step was on the board as it ships");
        for (; steps > 0; steps--) hand.Tap("Chip_REDO");
        Assert.That(Copied(hand), Is.EqualTo(map));

        hand.Tap("Chip_< BACK");
        // The battle starts with 20 lives. The first one lost shows that enemies found the way to
        // the goal, and the limit of 300 seconds ends the wait if nobody arrives.
        hand.Tap("StartWave");
        while (Sim.Lives == 20 && hand.Seconds < 300) hand.Wait(1);
        Assert.That(Sim.Lives, Is.LessThan(20), "over the bridge and to the goal");
        Assert.That(hand.Complaints, Is.Empty);
    }

    [Test]
    public void What_the_battle_could_not_be_fought_on_is_refused_with_a_reason()
    {
        using Campaigner hand = new("?lang=en&edit=1&level=3");
        hand.WaitFor("Chip_COPY MAP");
        // Refused strokes must leave no trace: after the whole list the copied map is the same and
        // there is nothing to undo.
        string before = Copied(hand), held = "";
        foreach ((string tool, int x, int y, string reason) in ((string, int, int, string)[])
        [
            ("TREE", 17, 9, "NOTHING GROWS ON THE ROAD"),
            ("TREE", 19, 12, "NOTHING GROWS ON A BRIDGE"),
            ("TREE", 9, 10, "NOTHING GROWS IN THE RIVER"),
            ("TREE", 13, 25, "KEEP THE ENTRANCE MARKER CLEAR"),
            ("TREE", 18, 11, "KEEP THE EXIT BUILDING CLEAR"),
            ("SAND", 19, 12, "REMOVE THE BRIDGE BEFORE PAINTING OVER ITS RIVER"),
            ("SCORCHED", 19, 12, "REMOVE THE BRIDGE BEFORE PAINTING OVER ITS RIVER"),
            ("1x2", 18, 20, "A BRIDGE CAN ONLY STAND OVER WATER"),
            ("1x2", 31, 20, "THE BRIDGE WOULD HANG OFF THE BOARD"),
            ("ROCK 2x2", 31, 5, "THAT 2x2 BUILDING HANGS OFF THE MAP"),
            ("ENTRY", 20, 20, "AN ENTRANCE HAS TO STAND ON THE ROAD"),
            ("ENTRY", 17, 10, "THE GOAL BUILDING IS STANDING THERE"),
            ("SHIP IN", 9, 10, "A SHIP ENTRANCE HAS TO STAND ON THE SEALANE"),
            ("LANDING", 20, 20, "A LANDING POINT NEEDS A SEALANE CELL BESIDE IT"),
            ("GRASS", 12, 21, "A LANDING POINT NEEDS A SEALANE CELL BESIDE IT"),
            ("LANDING", 13, 21, "level ostia: a wave sends 'transport'"),
        ])
        {
            // Tapping the chip of the tool in hand would put it back, so a chip is tapped only
            // when the tool changes: the five TREE rows take one tap.
            if (tool != held) hand.Tap($"Chip_{tool}");
            held = tool;
            Draw(hand, (x, y), (x, y));
            Assert.That(hand.Read("Toast"), Does.StartWith(reason), $"{tool} at {x},{y}");
        }
        Assert.That(Copied(hand), Is.EqualTo(before));
        Assert.That(Scene.Find<QVMapEditor>()!.CanUndo, Is.False);
    }

    /// <summary>Alesia has two roads, and its waves name the one that they take.</summary>
    [Test]
    public void A_gap_in_a_road_and_an_entrance_that_waves_miss_are_told()
    {
        using Campaigner hand = new("?lang=en&edit=1&level=5");
        hand.WaitFor("Chip_COPY MAP");
        // Dirt at (9,15) cuts one of the two roads. The warning names the entrance concerned and
        // the cell where its enemies come to a halt.
        Use(hand, "DIRT", (9, 15));
        Assert.That(hand.Read("Gap"), Is.EqualTo("ENEMIES FROM (13,6) FIND NO WAY TO THE EXIT AND STOP AT (11,10)"));
        // The entrance is there already, so this tap takes it away.
        Use(hand, "ENTRY", (13, 6));
        Assert.That(hand.Look("Gap"), Is.Null, "nobody comes that way any more");
        hand.Tap("Chip_UNDO");
        hand.Tap("Chip_ENTRY");
        Draw(hand, (13, 6), (13, 6));
        // Taking an entrance away renumbers those that remain, and the waves here name theirs, so
        // the toast must list them all: with three waves, "1, 2, 3".
        string waves = string.Join(", ", Enumerable.Range(1, Sim.WavesTotal));
        Assert.That(hand.Read("Toast"),
            Is.EqualTo($"ENTRANCES HAVE OTHER NUMBERS NOW - CHANGE THEM FOR WAVE {waves} IN THE LEVEL'S FILE TOO"));
    }

    [Test]
    public void Ships_and_entrances_that_waves_name_can_still_be_drawn()
    {
        using Campaigner hand = new("?lang=en&edit=1");
        QVLevelDef level = QVCampaignConfig.Level(0)!;
        int[] entrances = [0, 1];
        QVWaveDef ships = new() { interval = 1, entries = [new() { enemy = "transport", count = 1 }] };
        // The waves are put into the level before its card is tapped, so the editor opens with
        // them. The first names entrances 0 and 1 while the level has one, for which only 0 is
        // valid; the second sends a ship without a sea route.
        level.waves = [new() { interval = 1, entries = [new() { enemy = "grunt", count = 2 }], entrances = entrances }, ships];
        hand.Tap("LevelCard0");
        hand.WaitFor("Chip_COPY MAP");
        Assert.That(hand.Read("Gap"), Does.EndWith("wave entrance 1 is out of range (level has 1)"));

        (int X, int Y) road = Cells().First(cell => Sim.IsPathCell(cell.X, cell.Y) && !Sim.IsSpawnCell(cell.X, cell.Y));
        // A second entrance makes index 1 valid. Now the next complaint shows, and undo and redo
        // have to switch between the two.
        Use(hand, "ENTRY", road);
        Assert.That(hand.Read("Gap"), Does.Contain("no sealane"));
        hand.Tap("Chip_UNDO");
        Assert.That(hand.Read("Gap"), Does.Contain("out of range"));
        hand.Tap("Chip_REDO");
        Use(hand, "SEALANE", (1, 1));
        Use(hand, "SHIP IN", (1, 1));
        Assert.That(hand.Read("Gap"), Is.EqualTo("SHIPS NEED AN ENTRANCE AND A LANDING POINT"));
        Use(hand, "LANDING", (2, 1));
        Assert.That(hand.Look("Gap"), Is.Null);
        // The waves must outlast the edits: still two, the first with its entrances as they were.
        Assert.That((Sim.WavesTotal, level.waves[0].entrances), Is.EqualTo((2, entrances)));
        Assert.That(hand.Complaints, Is.Empty);
    }

    [Test]
    public void A_window_that_changes_its_size_goes_on_showing_what_it_did()
    {
        using Headless game = new(1920, 1080, "?edit=1&level=3");
        Entry.Game.Start(game.Root);
        // The editor becomes active some frames after the start. The bound of 600 keeps a failed
        // start from hanging the test.
        for (int i = 0; i < 600 && Scene.Find<QVMapEditor>() is not { Active: true }; i++) game.Step();
        game.Step(2);
        CheckThereAndBack(wanted: new Rect(0, 0, 32, 32));
        // Zooming in around a point off the centre gives a view that is not the whole board. A
        // resize that merely showed the whole board again would pass the first check but not the
        // second.
        Driver.ZoomBy(3, EditorPanel.FreePixels.Center + new Vector2(90, 60));
        game.Step();
        CheckThereAndBack(wanted: Seen());

        void CheckThereAndBack(Rect wanted)
        {
            Rect before = Seen();
            game.Resize(1000, 1500);
            game.Step(2);
            Rect there = Seen();
            Assert.That(Vector2.Distance(there.Center, wanted.Center), Is.LessThan(0.01));
            // The window has another shape, so one direction may show more than wanted. The
            // smaller ratio must be 1: the tighter direction fits exactly.
            Assert.That(Math.Min(there.Width / wanted.Width, there.Height / wanted.Height), Is.EqualTo(1).Within(0.01), "all of it fits");
            game.Resize(1920, 1080);
            game.Step(2);
            Assert.That(Vector2.Distance(Seen().Center, before.Center) + Math.Abs(Seen().Width - before.Width), Is.LessThan(0.01));
        }

        // The cells between the tools.
        static Rect Seen()
        {
            // World y grows upwards and rows count downwards, hence 32 minus the upper edge; ratio
            // is the height of a cell in world units. An upper edge at 32 times ratio gives row 0.
            // The shake is taken off, or a trembling camera would look like a moved view.
            Rect free = EditorPanel.FreePixels;
            Vector3 low = QVGame.Cam.ToWorld(new(free.X, free.Y, 0)), high = QVGame.Cam.ToWorld(new(free.Right, free.Bottom, 0));
            Vector2 shake = Driver.ShakeOffset;
            float ratio = (float)Driver.CellRatio;
            return new Rect(low.X - shake.X, 32 - (high.Y - shake.Y) / ratio, high.X - low.X, (high.Y - low.Y) / ratio);
        }
    }

    [Test]
    public void A_road_through_a_wall_and_an_exit_at_the_entrance_are_told()
    {
        using Campaigner hand = new("?lang=en&edit=1&level=7");
        hand.WaitFor("Chip_COPY MAP");
        // The line crosses the wall at (2,10). Tapping that cell with WALL takes the piece away,
        // and the warning must go with it.
        Use(hand, "ROAD", ((2, 8), (2, 11)));
        Assert.That(hand.Read("Gap"), Is.EqualTo("THE ROAD RUNS THROUGH A WALL AT (2,10)"));
        Use(hand, "WALL", (2, 10));
        Assert.That(hand.Look("Gap"), Is.Null, "the wall has a gate now");
        // No tool is in hand now, so dragging from the centre of the goal moves the exit. It would
        // land two rows from the entrance at (12,4).
        Draw(hand, (Sim.GoalCenterX, Sim.GoalCenterY), (12, 2));
        Assert.That(hand.Read("Gap"), Is.EqualTo("NO ROOM FOR A ROAD BETWEEN THE ENTRANCE AT (12,4) AND THE EXIT"));
    }

    /// <summary>All levels have road beyond their gates that is only painted.</summary>
    [Test]
    public void Every_level_can_be_copied_after_its_road_was_led_elsewhere([Range(1, 12)] int level)
    {
        using Campaigner hand = new($"?lang=en&edit=1&level={level}");
        hand.WaitFor("Chip_COPY MAP");
        (int X, int Y) exit = (Sim.GoalCenterX, Sim.GoalCenterY);
        (int X, int Y)[] painted = [.. Cells().Where(cell => Sim.IsRoadPaint(cell.X, cell.Y) && !Sim.IsPathCell(cell.X, cell.Y))];
        (int X, int Y) there = painted.Where(cell => !Sim.IsGoalBuildingCell(cell.X, cell.Y))
            .MinBy(cell => Math.Abs(cell.X - exit.X) + Math.Abs(cell.Y - exit.Y));
        // The exit goes to the nearest cell that is painted as road but is no path, nearest by
        // columns plus rows. The ROAD line then joins its old place to the new one.
        Draw(hand, exit, there);
        Assert.That((Sim.GoalCenterX, Sim.GoalCenterY), Is.Not.EqualTo(exit));
        Use(hand, "ROAD", (exit, there));
        CheckCopy();

        (int X, int Y)[] outside = [.. painted.Where(cell => !Sim.IsPathCell(cell.X, cell.Y) && !Sim.IsGoalBuildingCell(cell.X, cell.Y))];
        // The painted cells were filtered again, because the new road and the moved exit may have
        // taken some of them. A ROAD tap must turn mere paint into path and bring the cell into
        // the play area.
        Use(hand, "ROAD", outside[0]);
        Assert.That((Sim.IsPathCell(outside[0].X, outside[0].Y), Sim.InPlayArea(outside[0].X, outside[0].Y)), Is.EqualTo((true, true)));
        CheckCopy();

        Use(hand, "GRASS", outside[0]);
        Use(hand, "DIRT", outside[^1]);
        foreach ((int x, int y) in ((int, int)[])[outside[0], outside[^1]])
            Assert.That((Sim.IsRoadPaint(x, y), QVWallAutotile.IsWall(Driver.Level!.roadDecor, x, y)), Is.EqualTo((false, false)));
        CheckCopy();
        Assert.That(hand.Complaints, Is.Empty);

        void CheckCopy()
        {
            // A round trip: the copied text is decoded into a clone of the level, a new simulation
            // is built from it, and reading that must give the same text. Painted road is also
            // compared cell by cell with the board on the screen.
            string map = Copied(hand);
            QVLevelDef pasted = Driver.Level!.CloneShallow();
            QVLevelMap.Write(QVMapCodec.Decode(map), pasted);
            QVSim battle = new(QVCampaign.BuildConfig(QVConfig.Data, pasted));
            Assert.That(QVMapCodec.Encode(QVLevelMap.Read(pasted, battle)), Is.EqualTo(map));
            Assert.That(Cells().Where(cell => battle.IsRoadPaint(cell.X, cell.Y) != Sim.IsRoadPaint(cell.X, cell.Y)), Is.Empty);
        }
    }

    /// <summary>The map cannot be copied until the sea route is whole; what is drawn meanwhile must not be lost.</summary>
    [Test]
    public void Each_stroke_after_half_a_sea_route_is_a_step_of_its_own([Values(1, 3)] int level)
    {
        using Campaigner hand = new($"?lang=en&edit=1&level={level}");
        hand.WaitFor("Chip_COPY MAP");
        // maps[i] is the board after i strokes, with the untouched one at 0. Two sea strokes and
        // eight of terrain make eleven maps, so undo goes from maps[9] down to maps[0] and redo up
        // to maps[10].
        List<string> maps = [Map()];
        (int X, int Y)[] free = [.. Cells().Where(cell => !Sim.IsWalkSurface(cell.X, cell.Y) && !Sim.IsSeaCell(cell.X, cell.Y)
            && !Sim.IsLandingCell(cell.X, cell.Y) && !Sim.IsGoalCell(cell.X, cell.Y)).Take(10)];
        Do("SEALANE", free[0]);
        Do("SHIP IN", free[0]);
        // Sand on sand would change nothing, so a cell that is sand already gets gravel.
        foreach ((int X, int Y) cell in free[1..9]) Do(Driver.Level!.terrain![cell.Y][cell.X] == 's' ? "GRAVEL" : "SAND", cell);

        for (int step = maps.Count - 2; step >= 0; step--)
        {
            hand.Tap("Chip_UNDO");
            Assert.That(Map(), Is.EqualTo(maps[step]), $"back to {step}");
        }
        Assert.That(Scene.Find<QVMapEditor>()!.CanUndo, Is.False);
        for (int step = 1; step < maps.Count; step++)
        {
            hand.Tap("Chip_REDO");
            Assert.That(Map(), Is.EqualTo(maps[step]), $"forth to {step}");
        }

        void Do(string tool, (int X, int Y) cell)
        {
            Use(hand, tool, cell);
            maps.Add(Map());
        }

        static string Map() => QVMapCodec.DraftText(QVLevelMap.Read(Driver.Level!, Sim));
    }

    [Test]
    public void Levels_are_opened_to_be_edited_one_after_the_other()
    {
        using Campaigner hand = new("?lang=en&edit=1");
        hand.Tap("LevelCard2");
        hand.Reach(QVFlow.State.Playing);
        // Two taps take the bridge up and put it back, so the drag below is made with an empty
        // hand. The third tap takes it up for the check after the change of level.
        hand.Tap("Chip_1x2");
        Vector2 middle = On((16, 16));
        hand.Tap("Chip_1x2");
        hand.Drag(middle, middle + new Vector2(90, 0));
        Assert.That(On((16, 16)).X, Is.EqualTo(middle.X + 90).Within(1), "without a tool the finger moves the map");
        hand.Tap("Chip_1x2");

        hand.Tap("Chip_< BACK");
        hand.Tap("LevelCard1");
        hand.WaitFor("Chip_COPY MAP");
        Assert.That((Driver.LevelIndex, Scene.Find<QVMapEditor>()!.SelectedBridgeSize), Is.EqualTo((1, 2)), "a bridge stays in the hand");
        Assert.That(hand.Complaints, Is.Empty);
    }

    [Test]
    public void A_line_that_two_fingers_cut_short_goes_on_as_the_same_step()
    {
        using Headless game = new(url: "?edit=1&level=3");
        Entry.Game.Start(game.Root);
        for (int i = 0; i < 600 && Scene.Find<QVMapEditor>() is not { Active: true }; i++) game.Step();
        QVMapEditor editor = Scene.Find<QVMapEditor>()!;
        string[] before = Driver.Level!.terrain!;
        editor.SelectTerrain(2);

        game.Press(Pixel(22, 20), finger: 1);
        game.Step();
        game.Press(Pixel(25, 25), finger: 2);
        game.Step();
        game.Move(Pixel(26, 26), finger: 2);
        game.Step(2);
        game.Release(1);
        game.Release(2);
        game.Step(2);
        game.Press(Pixel(24, 20), finger: 1);
        game.Step();
        game.Release(1);
        game.Step(2);
        // The slice begins at column 20, so sand stands at 22 and 24, and 23 is not filled in. The
        // single undo below has to take back both cells and leave nothing more to undo.
        Assert.That(Driver.Level.terrain![20][20..27], Is.EqualTo("ggsgsgg"));

        game.Hold(Key.LeftControl);
        game.Hold(Key.Z);
        game.Step();
        Assert.That((Driver.Level.terrain, editor.CanUndo, editor.CanRedo), Is.EqualTo((before, false, true)));

        // Headless takes positions on the screen, whereas Campaigner takes those of the panel,
        // hence ToScreen.
        static Vector2 Pixel(int x, int y) => Scene.Find<Panel>()!.ToScreen(On((x, y)));
    }

    [Test]
    public void A_line_that_goes_on_after_an_undo_is_a_step_of_its_own()
    {
        using Campaigner hand = new("?lang=en&edit=1&level=3");
        hand.Tap("Chip_SAND");
        hand.FingerDown(On((22, 20)));
        // Undo comes while the finger is still down. It takes back (22,20), and the rest of the
        // stroke paints (23,20) as a new step, so the slice reads grass, then sand.
        Scene.Find<QVMapEditor>()!.Undo();
        hand.FingerTo(On((23, 20)));
        hand.FingerUp();
        Assert.That((Driver.Level!.terrain![20][22..24], Scene.Find<QVMapEditor>()!.CanUndo), Is.EqualTo(("gs", true)));
    }

    /// <summary>
    /// Leaves a meadow of nine by fourteen cells with an entrance and the goal. So small a board keeps only what lies in the corner.
    /// </summary>
    static void MakeRoom(Campaigner hand)
    {
        // This first try must fail, as the level's road lies outside the corner that would be
        // left. With a short road and an entrance in that corner, the same slide goes through.
        Slide(hand, "WIDTH", 0);
        Assert.That(hand.Read("Toast"), Is.EqualTo("THAT SIZE WOULD CUT AWAY THE WHOLE ROAD"));
        Use(hand, "ROAD", ((1, 1), (1, 3)));
        Use(hand, "ENTRY", (1, 1), (15, 8));
        Slide(hand, "WIDTH", 0);
        Slide(hand, "HEIGHT", 0);
        Assert.That((Sim.Cfg.gridCols, Sim.Cfg.gridRows), Is.EqualTo((9, 14)));
        Draw(hand, (Sim.GoalCenterX, Sim.GoalCenterY), (4, 12));
        // These are pairs of cells and so count as lines: 14 strokes from column 0 to column 8
        // cover all 126 cells.
        Use(hand, "GRASS", [.. Enumerable.Range(0, 14).Select(y => ((0, y), (8, y)))]);
    }

    static IEnumerable<(int X, int Y)> Cells() =>
        from y in Enumerable.Range(0, Sim.Cfg.gridRows)
        from x in Enumerable.Range(0, Sim.Cfg.gridCols)
        select (x, y);

    static string Copied(Campaigner hand)
    {
        hand.Tap("Chip_COPY MAP");
        const string Tag = "[QVMapEditor] ";
        // Earlier copies stay in Said, so the last tagged line counts. Without a tagged line Last
        // throws and the test fails.
        return hand.Said.Last(line => line.StartsWith(Tag))[Tag.Length..];
    }

    /// <summary>Takes a tool up, taps cells with it, and puts it back.</summary>
    static void Use(Campaigner hand, string tool, params (int X, int Y)[] cells) =>
        Use(hand, tool, Array.ConvertAll(cells, cell => (cell, cell)));

    /// <summary>The same with lines.</summary>
    static void Use(Campaigner hand, string tool, params ((int X, int Y) From, (int X, int Y) To)[] lines)
    {
        // The chip is a switch. Without the second tap, the next Use of the same tool would put it
        // down instead of taking it up.
        hand.Tap($"Chip_{tool}");
        foreach (((int, int) from, (int, int) to) in lines) Draw(hand, from, to);
        hand.Tap($"Chip_{tool}");
    }

    /// <summary>With a quick hand: from one end to the other in a frame.</summary>
    static void Draw(Campaigner hand, (int X, int Y) from, (int X, int Y) to)
    {
        // The finger touches only the two ends, so the editor itself must fill the cells between:
        // (0,6) to (8,6) becomes a river of nine cells.
        hand.FingerDown(On(from));
        hand.FingerTo(On(to));
        hand.FingerUp();
    }

    static void Slide(Campaigner hand, string size, float share)
    {
        // A share of 0 is the left end of the track and 1 the right.
        Rect track = hand.Look($"Size_{size}")!.Find<Slider>()!.Bounds;
        hand.Drag(track.Center, new Vector2(track.X + share * track.Width, track.Center.Y));
    }

    /// <summary>
    /// Asks for the place of the cell at each call, so it stays right after the map was moved,
    /// zoomed or resized; a result kept from before does not.
    /// </summary>
    static Vector2 On((int X, int Y) cell) => Scene.Find<Panel>()!.FromWorld(Driver.WorldFromCellCenter(cell.X, cell.Y));
}
