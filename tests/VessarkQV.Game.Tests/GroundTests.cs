/*
 * Draws levels for real and reads the colours back from the picture, to see that the ground on the
 * screen agrees with the rules. Show builds the battle and its board view, and Seen captures a
 * frame and takes one pixel from the middle of each wanted cell. The tests then count how many of
 * these are bluish, as water, or reddish, as road. Damaged ground and ground that comes late are
 * tried in the same way.
 */
namespace VessarkQV.Game.Tests;

public sealed class GroundTests
{
    const int Ostia = 2;

    /// <summary>
    /// Shared by the tests, so none may write to it. The one that damages the ground works on a
    /// shallow clone and gives that a new array of rows.
    /// </summary>
    static readonly QVLevelDef ostia = QVCampaignConfig.Level(Ostia)!;

    [Test]
    public void Water_and_road_are_seen_where_the_rules_have_them()
    {
        using Headless game = new(graphics: true);
        QVGame driver = Show(game, ostia);
        Color[] sea = Seen(game, driver, (x, y) => ostia.terrain![y][x] == 'w'), road = Seen(game, driver, driver.Sim.IsRoadPaint);
        // More than twenty cells have to be in view, or the shares below would say little. Of 40
        // cells, for example, 35 must have the right colour, as 34 are just 85 percent.
        Assert.That(sea, Has.Length.GreaterThan(20));
        Assert.That(road, Has.Length.GreaterThan(20));
        // Things on the board hide some of the cells.
        Assert.That(sea.Count(color => color.B > color.R + 0.2f), Is.GreaterThan(0.85 * sea.Length));
        Assert.That(road.Count(color => color.R > color.B + 0.1f), Is.GreaterThan(0.85 * road.Length));
    }

    [Test]
    public void A_level_with_damaged_ground_is_still_played()
    {
        using Headless game = new(graphics: true);
        QVLevelDef level = ostia.CloneShallow();
        // Leaves out the first row, so the ground has one row fewer than the grid. The view has to
        // reject it, say so in the log and still draw the road.
        QVGame driver = Show(game, level, spoil: () => level.terrain = [.. ostia.terrain!.Skip(1)]);
        Assert.That(game.Lines.Select(line => line.Line), Has.Some.Contains("[QVBoardView] level terrain rejected: terrain has"));
        Color[] road = Seen(game, driver, driver.Sim.IsRoadPaint);
        Assert.That(road.Count(color => color.R > color.B + 0.1f), Is.GreaterThan(0.85 * road.Length));
    }

    /// <summary>The map editor lays grass in a level that has no ground of its own, and then paints on it.</summary>
    [Test]
    public void Ground_that_a_level_gets_in_the_middle_of_a_battle_is_seen()
    {
        using Headless game = new(graphics: true);
        QVLevelDef level = new() { id = "meadow" };
        QVGame driver = Show(game, level);
        // The view already exists when the ground arrives, so it has to notice the new rows by
        // itself within two frames.
        level.terrain = [.. Enumerable.Repeat(new string('w', driver.Sim.Cfg.gridCols), driver.Sim.Cfg.gridRows)];
        game.Step(2);
        // Road cells are left out because the road is drawn over the water.
        Color[] sea = Seen(game, driver, (x, y) => !driver.Sim.IsRoadPaint(x, y));
        Assert.That(sea.Count(color => color.B > color.R + 0.2f), Is.GreaterThan(0.85 * sea.Length));
    }

    /// <summary>
    /// A single burnt cell glows, so a small fire is not without embers; of ten, six do.
    /// </summary>
    [TestCase(0, 0), TestCase(1, 1), TestCase(3, 2), TestCase(10, 6)]
    public void About_two_of_three_burnt_cells_glow(int burnt, int glowing) =>
        Assert.That(Embers.TargetEmberCount(burnt), Is.EqualTo(glowing));

    /// <param name="spoil">Damages the level after the battle has begun, as the map editor could.</param>
    static QVGame Show(Headless game, QVLevelDef level, Action? spoil = null)
    {
        // The order matters: the level is loaded whole, then spoiled, and only then does the view
        // read it. Two frames bring the result onto the screen.
        QVGame driver = game.Root.Add(new QVGame());
        driver.LoadLevel(Ostia, level);
        spoil?.Invoke();
        game.Root.Add(new QVBoardView(driver, font: null));
        game.Step(2);
        return driver;
    }

    /// <summary>The colours in the middle of all such cells on the screen.</summary>
    static Color[] Seen(Headless game, QVGame driver, Func<int, int, bool> isWanted)
    {
        Texture picture = Texture.Decode(game.Capture())!;
        byte[] pixels = picture.Read();
        List<Color> colors = [];
        for (int y = 0; y < driver.Sim.Cfg.gridRows; y++)
            for (int x = 0; x < driver.Sim.Cfg.gridCols; x++)
            {
                Vector3 at = QVGame.Cam.ToScreen(driver.WorldFromCellCenter(x, y));
                // Cells outside the picture are passed over, as their index would point to another
                // pixel or past the end of the array.
                if (!isWanted(x, y) || at.X < 0 || at.Y < 0 || at.X >= picture.Width || at.Y >= picture.Height) continue;
                // Four bytes a pixel, row after row: in a picture 1080 wide, pixel (10, 2) begins
                // at 4 * (10 + 2 * 1080) = 8680.
                int first = 4 * ((int)at.X + (int)at.Y * picture.Width);
                colors.Add(new Color(pixels[first] / 255f, pixels[first + 1] / 255f, pixels[first + 2] / 255f));
            }
        return [.. colors];
    }
}
