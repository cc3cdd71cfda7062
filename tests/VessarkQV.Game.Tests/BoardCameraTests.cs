/*
 * Checks how the board's camera maps cells to pixels and back, and how panning, zooming, gliding
 * and resizing change that. Each test sets up a Table, acts on its driver or its mouse, lets time
 * pass where something is animated, and compares positions. Screen pixels count upwards from the
 * bottom, while grid rows count downwards, so signs turn round between the two.
 */
namespace VessarkQV.Game.Tests;

public sealed class BoardCameraTests
{
    [TestCase(1080, 1920)]
    [TestCase(1080, 2800)]
    [TestCase(1440, 1800)]
    [TestCase(2560, 1440)]
    public void A_pixel_leads_back_to_its_cell(int width, int height)
    {
        using Table table = new(width: width, height: height);
        // The way back must also hold while the screen shakes, so the cells are read 0.05 s into a
        // shake.
        table.Driver.KickScreenShake(1);
        table.Wait(0.05f);
        float panX = table.Driver.Pan.X, panY = table.Driver.Pan.Y;
        for (int x = 0; x < 9; x++)
            for (int y = 0; y < 14; y++)
            {
                // Starts at the first whole cell in view. Pan.Y is negative downwards and in world
                // units, so it is divided by the height of a row: with -3 and a ratio of 1.2 the
                // first row would be 3, from 2.5.
                int col = (int)MathF.Ceiling(panX) + x, row = (int)MathF.Ceiling(-panY / (float)table.Driver.CellRatio) + y;
                Assert.That(table.Driver.CellFromScreen(table.PixelOf(col, row)), Is.EqualTo((col, row)));
            }
    }

    [Test]
    public void The_board_fills_its_window_at_zoom_1()
    {
        using Table table = new();
        LayoutResult layout = table.Driver.Layout;
        Vector3 corner = table.Driver.WorldFromGrid(table.Driver.Pan.X, -table.Driver.Pan.Y / table.Driver.CellRatio);
        Vector3 pixel = QVGame.Cam.ToScreen(corner);
        Assert.That(pixel.X, Is.EqualTo(layout.BoardXpx).Within(0.01));
        // The camera counts pixels from the bottom, BoardYpx from the top.
        Assert.That(1920 - pixel.Y, Is.EqualTo(layout.BoardYpx).Within(0.01));
    }

    [Test]
    public void The_glide_into_a_level_begins_with_its_map_and_ends_at_the_building_to_defend(
        [Range(1, 12)] int level, [Values(1080, 3000)] int width)
    {
        using Table table = new(level, width);
        table.Driver.BeginIntroZoom(0.3f);
        float mapHeight = table.Sim.PlayRows * table.Driver.ScreenPixelsPerWorldUnit;
        Assert.That(mapHeight, Is.GreaterThan(table.Driver.Layout.BoardHpx / 2));

        table.Wait(0.4f);
        Assert.That(table.Sim.TryGetGoalCell(out int x, out int y));
        LayoutResult layout = table.Driver.Layout;
        // After the glide, one row below the goal must clear the tray and one row above it the
        // HUD.
        Assert.That(table.PixelOf(x, y + 1).Y, Is.GreaterThan(layout.TrayPx));
        Assert.That(table.PixelOf(x, y - 1).Y, Is.LessThan(1920 - layout.HudPx));
    }

    [Test]
    public void The_wheel_keeps_what_lies_under_the_mouse()
    {
        using Table table = new();
        Vector2 mouse = new(400, 1100);
        table.Move(mouse);
        Vector3 before = QVGame.Cam.ToWorld(new Vector3(mouse, 0));
        table.Roll(2);
        // Each notch multiplies the zoom by 1.12, so two give 1.2544.
        Assert.That(table.Driver.Zoom, Is.EqualTo(1.12f * 1.12f).Within(0.0001f));
        Assert.That(Vector3.Distance(QVGame.Cam.ToWorld(new Vector3(mouse, 0)), before), Is.LessThan(0.001f));
    }

    [Test]
    public void Beyond_its_edge_the_map_stretches_and_comes_back()
    {
        using Table table = new();
        // Far too long a pan, let go and given time to settle, leaves the map exactly at its edge;
        // the next pan is then overscroll from its start.
        table.Driver.PanBy(-100, 0);
        table.Driver.ReleasePan();
        table.Wait(0.3f);
        table.Driver.PanBy(-3, 0);
        // Beyond the edge the map follows at a quarter of the way: -3 becomes -0.75.
        Assert.That(table.Driver.PanOverscroll.X, Is.EqualTo(-0.75f).Within(0.0001f));
        table.Driver.ReleasePan();
        table.Wait(0.1f);
        Assert.That(table.Driver.PanOverscroll.X, Is.InRange(-0.7f, -0.05f));
        table.Wait(0.15f);
        Assert.That(table.Driver.PanOverscroll.X, Is.Zero);
    }

    [Test]
    public void A_window_of_another_shape_is_fitted_at_once_and_shows_the_same_row()
    {
        using Table table = new(level: 9);
        table.Driver.PanBy(0, 3.3f);
        (double ratio, float pan) = (table.Driver.CellRatio, table.Driver.Pan.Y);
        table.Resize(1080, 2300);
        Assert.That(table.Driver.CellRatio, Is.Not.EqualTo(ratio));
        // Pan.Y divided by the ratio is the row at the top, and that is what a resize keeps, not
        // the pan itself.
        Assert.That(table.Driver.Pan.Y / table.Driver.CellRatio, Is.EqualTo(pan / ratio).Within(0.0001));
        table.Resize(1080, 1920);
        Assert.That((table.Driver.CellRatio, table.Driver.Pan.Y), Is.EqualTo((ratio, pan)));
    }
}
