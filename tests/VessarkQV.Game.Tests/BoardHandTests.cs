/*
 * Plays presses, moves, swipes and wheel turns on a Table and then looks at the driver's drag,
 * selection, zoom and clock and at the towers in the simulation. Cells are searched by the
 * simulation's own building rules, not written down, so the tests do not depend on a map's
 * details. Finger 0 is the mouse; other numbers are touches, for which the dragged tower is held
 * above the finger. A press must come before its moves and its release, as a drag or tap only gets
 * its meaning from the whole sequence.
 */
namespace VessarkQV.Game.Tests;

/// <summary>What a hand does to the board, as the player feels it: presses and moves on the screen, and the battle afterwards.</summary>
public sealed class BoardHandTests
{
    /// <summary>
    /// A level with water, which the refusal needs.
    /// </summary>
    const int Ostia = 3;

    [TestCase(0)]
    [TestCase(1)]
    public void A_card_becomes_a_tower_on_grass_and_is_refused_on_water(int finger)
    {
        using Table table = new(Ostia);
        List<QVBuildBlock> refusals = [];
        table.Driver.BuildRefused += (block, _) => refusals.Add(block);
        int before = table.Sim.Towers.Count;

        Carry(table.Find((x, y) => table.Sim.BuildRefusal(1, x, y) == QVBuildBlock.Water));
        Assert.That(refusals, Is.EqualTo((QVBuildBlock[])[QVBuildBlock.Water]));
        Assert.That(table.Sim.Towers, Has.Count.EqualTo(before));

        (int x, int y) grass = table.Find((x, y) => table.Sim.CanBuildAt(x, y, 1));
        Carry(grass);
        Assert.That(table.Sim.TowerIndexAt(grass.x, grass.y), Is.GreaterThanOrEqualTo(0));
        Assert.That(table.Driver.IsPaused, Is.False);

        void Carry((int X, int Y) cell)
        {
            table.Press(Table.Tray, finger);
            Assert.That(table.Driver.ClockScale, Is.Zero, "the battle waits");
            // PointerForDropCell gives the place where the pointer must be for a cell to be
            // chosen. For the mouse that is the cell itself, for a finger a point more than 40
            // pixels below it.
            Vector2 pointer = table.Driver.PointerForDropCell(cell.X, cell.Y), above = table.PixelOf(cell) - pointer;
            Assert.That(above.Y, finger == 0 ? Is.EqualTo(0).Within(0.1) : Is.GreaterThan(40), "only a finger hides its cell");
            table.Move(pointer, finger);
            Assert.That(table.Driver.DragCell, Is.EqualTo(cell));
            table.Release(finger);
        }
    }

    [Test]
    public void A_drag_that_a_slow_frame_saw_nothing_of_is_a_whole_one()
    {
        using Table table = new();
        (int x, int y) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, 1));
        Vector2 place = table.PixelOf(x, y);
        table.Swipe(Table.Tray, place);
        Assert.That(table.Sim.TowerIndexAt(x, y), Is.GreaterThanOrEqualTo(0));

        // Starts on the tower just built: the swipe must move the map and not count as a tap that
        // selects the tower.
        table.Swipe(place, place + new Vector2(0, 100));
        Assert.That((table.PixelOf(x, y).Y > place.Y + 10, table.Driver.HasSelection), Is.EqualTo((true, false)), "the map came along");
    }

    [Test]
    public void A_tower_lands_where_it_was_seen_though_the_map_slides_back_from_beyond_its_edge()
    {
        using Table table = new();
        (int x, int y) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, 1) && table.Sim.CanBuildAt(x, y - 1, 1));
        // Drags the map beyond its edge, so that it is still sliding back during the drag that
        // follows.
        table.Swipe(new(540, 700), new(540, 1500));
        table.Press(Table.Tray);
        // 0.3 of the way to the next cell is near enough to the border for the sliding map to
        // change the cell under a resting pointer. The tower has to land on the cell last shown,
        // not on one worked out anew at the release.
        table.Move(Vector2.Lerp(table.PixelOf(x, y), table.PixelOf(x, y - 1), 0.3f));
        (int X, int Y) seen = table.Driver.DragCell;
        table.Release();
        Assert.That(table.Sim.TowerIndexAt(seen.X, seen.Y), Is.GreaterThanOrEqualTo(0));
    }

    [Test]
    public void Who_puts_a_tower_back_into_the_tray_hears_nothing()
    {
        using Table table = new();
        table.Driver.SetZoom(2);
        table.Driver.BuildRefused += (block, _) => Assert.Fail($"refused: {block}");
        table.Press(Table.Tray);
        table.Move(new Vector2(540, 900));
        // (-1, -1) means no cell. The drag must have had one first, or losing it later would prove
        // nothing.
        Assert.That(table.Driver.DragCell, Is.Not.EqualTo((-1, -1)));
        table.Move(new Vector2(-20, 900));
        Assert.That(table.Driver.DragCell, Is.EqualTo((-1, -1)), "beside the window");
        table.Move(Table.Tray - new Vector2(0, 100));
        Assert.That(table.Driver.DragCell, Is.EqualTo((-1, -1)));
        table.Release();
        Assert.That(table.Driver.DragActive, Is.False);
    }

    [TestCase(false)]
    [TestCase(true)]
    public void Who_turns_to_another_window_builds_nothing(bool minimises)
    {
        using Table table = new();
        (int x, int y) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, 1));
        table.Press(Table.Tray);
        table.Move(table.Driver.PointerForDropCell(x, y));
        // Without the absence this drop would succeed, so the missing tower below is due to Leave
        // alone.
        Assert.That(table.Driver.DragDropAllowed);
        // The drag has to end here already, because the release arrives while the player is away.
        Leave(true);
        table.Release();
        Leave(false);
        Assert.That((table.Sim.TowerIndexAt(x, y), table.Driver.DragActive), Is.EqualTo((-1, false)));

        void Leave(bool away)
        {
            if (minimises) table.SetAway(away);
            else table.SetFocus(!away);
        }
    }

    [Test]
    public void A_large_tower_lands_so_that_it_covers_the_finger()
    {
        using Table table = new();
        int house = QVValidate.FindTower(table.Sim.Cfg, "house");
        (int x, int y) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, house) && table.Sim.CanBuildAt(x + 2, y, 1));
        // A house is two cells wide. With x + 2 taken it cannot stand at x + 1, so the anchor
        // moves to x, from where it still covers the finger's cell x + 1.
        table.Sim.Build(1, x + 2, y);
        Assert.That(table.Driver.DropAnchorFor(x + 1, y, house), Is.EqualTo((x, y)), "to the right it is taken");
    }

    [TestCase(0)]
    [TestCase(1)]
    public void A_large_tower_has_its_middle_under_a_mouse(int finger)
    {
        using Table table = new() { Card = "house" };
        // The search below wants the house to fit at four anchors, (x, y), (x - 1, y), (x, y - 1)
        // and (x - 1, y - 1), as the mouse will ask for each of them.
        int house = QVValidate.FindTower(table.Sim.Cfg, table.Card);
        (int x, int y) = table.Find((x, y) => Enumerable.Range(0, 4).All(i => table.Sim.CanBuildAt(x - i % 2, y - i / 2, house)));
        Vector2 cell = table.PixelOf(x + 1, y + 1) - table.PixelOf(x, y), lift = table.PixelOf(x, y);
        table.Press(Table.Tray, finger);
        // Now the distance from the pointer up to the cell it means; taking it off again below
        // aims mouse and finger at the same spot.
        lift -= table.Driver.PointerForDropCell(x, y);
        List<(int, int)> places = [];
        foreach (Vector2 way in (Vector2[])[new(-0.4f, -0.4f), new(0.4f, -0.4f), new(-0.4f, 0.4f), new(0.4f, 0.4f)])
        {
            // 0.4 of a cell from the middle stays inside the cell, whose border is at 0.5. The
            // cell's Y is negative, so a negative way leads up.
            table.Move(table.PixelOf(x, y) + way * cell - lift, finger);
            places.Add((table.Driver.DragCell.X - x, table.Driver.DragCell.Y - y));
        }
        // With the mouse the house goes to the quarter pointed at: the upper left one moves its
        // anchor by (-1, -1), the lower right one not at all. With a finger all four spots give
        // the same anchor, (0, 0).
        Assert.That(places, Is.EqualTo(finger == 0 ? [(-1, -1), (0, -1), (-1, 0), (0, 0)] : new (int, int)[4]));
    }

    [Test]
    public void A_tap_on_the_upper_half_of_a_tower_means_it_whatever_stands_behind()
    {
        using Table table = new();
        (int x, int y) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, 1) && table.Sim.CanBuildAt(x, y - 1, 1));
        table.Sim.Build(1, x, y);
        // A point in the lower half of the cell above, where the tower's picture reaches over its
        // own cell.
        Vector2 head = table.PixelOf(x, y - 1) - new Vector2(0, 20);
        table.Tap(head);
        Assert.That((table.Driver.HasSelection, table.Driver.SelX, table.Driver.SelY), Is.EqualTo((true, x, y)));
        // Now the tapped cell has a tower of its own, and the one in front must still win.
        table.Sim.Build(1, x, y - 1);
        table.Tap(head);
        Assert.That(table.Driver.SelY, Is.EqualTo(y));
    }

    [Test]
    public void A_tap_on_the_tip_of_a_tower_means_it_although_mud_lies_between()
    {
        using Table table = new();
        table.Sim.DevGiveGold(10_000);
        int ice = QVValidate.FindTower(table.Sim.Cfg, "ice"), mud = QVValidate.FindTower(table.Sim.Cfg, "mudpit");
        (int x, int y) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, ice) && table.Sim.CanBuildAt(x, y - 1, mud));
        table.Sim.Build(ice, x, y);
        table.Sim.Build(mud, x, y - 1);
        // 0.7 of the way crosses the border at 0.5, so the tap falls two cells above the ice
        // tower, beyond the mud.
        table.Tap(Vector2.Lerp(table.PixelOf(x, y - 1), table.PixelOf(x, y - 2), 0.7f));
        Assert.That((table.Driver.HasSelection, table.Driver.SelX, table.Driver.SelY), Is.EqualTo((true, x, y)));
    }

    [TestCase(14, false)]
    [TestCase(15, true)]
    public void A_press_that_trembles_is_a_tap_and_one_that_wanders_takes_the_map_along(float pixels, bool wanders)
    {
        using Table table = new();
        (int x, int y) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, 1));
        table.Sim.Build(1, x, y);
        Vector2 at = table.PixelOf(x, y);
        table.Press(at);
        table.Move(at + new Vector2(0, pixels));
        // Up to 14 pixels the map must not move at all; from 15 on it follows, and the press is no
        // longer a tap.
        Assert.That(table.PixelOf(x, y).Y - at.Y, wanders ? Is.GreaterThan(10) : Is.Zero);
        table.Release();
        Assert.That(table.Driver.HasSelection, Is.Not.EqualTo(wanders));
        Assert.That(table.Driver.IsPaused, Is.Not.EqualTo(wanders), "the battle waits while a tower is looked at");
    }

    [Test]
    public void A_finger_that_rests_on_the_ground_makes_a_wave_fly()
    {
        using Table table = new();
        Vector2 ground = table.PixelOf(table.Find((x, y) => table.Sim.CanBuildAt(x, y, 1)));
        table.Press(ground);
        // Longer than the hold that works below, so only the missing wave can be why nothing
        // speeds up.
        table.Wait(0.5f);
        Assert.That(table.Driver.FastForwardOn, Is.False, "nothing runs yet");
        table.Release();

        table.Sim.StartNextWave();
        table.Press(ground);
        // The hold takes effect between 0.3 and 0.4 s, and lasts only until the release.
        table.Wait(0.3f);
        Assert.That(table.Driver.ClockScale, Is.EqualTo(1));
        table.Wait(0.1f);
        Assert.That(table.Driver.ClockScale, Is.EqualTo(3));
        table.Release();
        Assert.That(table.Driver.ClockScale, Is.EqualTo(1));
    }

    [Test]
    public void Two_fingers_take_the_map_and_leave_no_tap_behind()
    {
        using Table table = new();
        (int x, int y) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, 1));
        table.Sim.Build(1, x, y);
        Vector2 at = table.PixelOf(x, y), other = new(540, 960);
        table.Press(at, finger: 1);
        table.Press(other, finger: 2);
        // Doubles the distance between the fingers, which should bring the zoom to about 2.
        table.Move(other + (other - at), finger: 2);
        Assert.That(table.Driver.Zoom, Is.GreaterThan(1.5f));
        table.Release(2);
        table.Release(1);
        // Finger 1 never left the tower, so its release could pass for a tap; the wait lets a late
        // selection show.
        table.Wait(0.1f);
        Assert.That(table.Driver.HasSelection, Is.False);
    }

    [Test]
    public void What_lies_on_a_screen_is_not_for_the_board()
    {
        using Table table = new();
        Panel panel = table.Root.Add(new Panel());
        // Covers the whole window, so both the wheel and the tap meet the panel before the board.
        panel.Root.Add(new Element { Pin = Pin.FromTop(0, 0, 1080, 1920) });
        (int x, int y) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, 1));
        table.Sim.Build(1, x, y);
        table.Move(table.PixelOf(x, y));
        table.Roll(3);
        table.Tap(table.PixelOf(x, y));
        Assert.That(table.Driver.Zoom, Is.EqualTo(1));
        Assert.That(table.Driver.HasSelection, Is.False);
    }
}
