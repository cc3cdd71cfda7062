/*
 * Drives the level select page in a headless window with presses, moves and wheel turns, and
 * checks how far the road scrolls and which levels it reports. The constructor opens the page,
 * lets it settle and scrolls back to the top, so tests start at offset zero. The page's two events
 * fill chosen and unlocked, which belong to one test alone because each case has its own instance.
 * A test gives input, steps frames so that the page can answer, and then reads.
 */
namespace VessarkQV.Game.Tests;

/// <summary>What a finger does on the road of levels.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class LevelRoadTests : IDisposable
{
    /// <summary>
    /// These fit the progress that the constructor loads: levels 0 to 5 are won, 6 has a 0 and
    /// comes next, and 8 is still locked. Change one and the other must follow.
    /// </summary>
    const int OpenLevel = 4, NextLevel = 6, LockedLevel = 8;

    readonly Headless game = new(url: "?dev=1");
    readonly Element root;
    readonly QVCampaignUI screens;
    readonly Scroll road;
    readonly Vector2 opened;
    readonly List<int> chosen = [], unlocked = [];

    public LevelRoadTests()
    {
        (_, QVUI hud) = game.OpenBattle();
        root = hud.CreateOverlayLayer("QVCampaignLayer");
        screens = game.Root.Add(new QVCampaignUI(root));
        screens.LevelChosen += chosen.Add;
        screens.DebugUnlockRequested += unlocked.Add;
        screens.ShowLevelSelect(QVProgress.Deserialize("qv1:2:2:1:2:1:1:0", QVCampaignConfig.LevelCount));
        game.Step(60);
        road = root.Find<Scroll>("LevelRoadScroll")!;
        // Kept before the road goes back to the top, for the test that asks where the page opened
        // by itself.
        opened = road.Offset;
        road.Offset = default;
        game.Step();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Gives the centre of a card on the screen at the present scroll offset, so ask again after
    /// the road has moved.
    /// </summary>
    Vector2 Card(int level) => root.Panel!.ToScreen(root.Find<Element>($"LevelCard{level}")!.Bounds.Center);

    [Test]
    public void It_opens_at_the_next_level_to_be_won_and_the_wheel_moves_it_by_a_row()
    {
        // The road now stands at zero, and a larger offset moves the cards up by as much. Adding
        // the opening offset gives the height at which the card stood when the page opened.
        Assert.That(Card(NextLevel).Y + opened.Y, Is.InRange(Screen.Height / 3, 2 * Screen.Height / 3));

        game.Move(Card(OpenLevel));
        game.Step();
        game.Wheel(-1);
        game.Step(120);
        // Levels 0 and 3 lie one row apart. Both heights shift alike with the road, so their
        // difference is a row at whatever offset.
        Assert.That(road.Offset.Y, Is.EqualTo(Card(0).Y - Card(3).Y).Within(8).Percent);
    }

    [Test]
    public void It_opens_no_further_down_than_it_goes()
    {
        screens.ShowLevelSelect(QVProgress.Deserialize("qv1:2:2:2:2:2:2:2:2:2:2:2:0", QVCampaignConfig.LevelCount));
        // Read before a frame has run. Had the page aimed past the end of the road, the next
        // layout would pull the offset back and the two values would differ.
        Vector2 atOnce = road.Offset;
        game.Step();
        Assert.That(atOnce.Y, Is.EqualTo(road.Offset.Y).Within(0.1f), "the landscape follows it before the next layout");
    }

    [Test]
    public void What_was_won_since_the_last_look_is_shown_when_the_page_has_come_in()
    {
        QVProgress won = QVProgress.Deserialize("qv1:2:2:1:2:1:1:2", QVCampaignConfig.LevelCount);
        screens.ShowLevelSelect(won);
        game.Step();
        Assert.That(Shown(), Is.EqualTo((false, true)));
        game.Wait(4);
        Assert.That(Shown(), Is.EqualTo((true, false)));

        screens.ShowLevelSelect(won);
        game.Step();
        Assert.That(Shown(), Is.EqualTo((true, false)), "it is no news any more");

        (bool Star, bool Lock) Shown() =>
            (root.Find<QVLevelStarMark>($"CardStar{NextLevel}_1")!.Earned, root.Find<Element>($"CardLock{NextLevel + 1}")!.Shown);
    }

    /// <summary>
    /// A shift of 4 and 5 is about 6.4 away and still a tap, while 12 is a drag, even sideways.
    /// </summary>
    [TestCase(OpenLevel, 0, 0, ExpectedResult = new[] { OpenLevel })]
    [TestCase(OpenLevel, 4, 5, ExpectedResult = new[] { OpenLevel }, TestName = "A finger may tremble")]
    [TestCase(OpenLevel, 12, 0, ExpectedResult = new int[0], TestName = "A finger that moves drags, in whatever direction")]
    [TestCase(LockedLevel, 0, 0, ExpectedResult = new int[0], TestName = "A locked level does not open")]
    public int[] A_press_opens_the_level_under_it(int level, float right, float up)
    {
        Vector2 at = Card(level);
        game.Press(at);
        game.Step();
        game.Move(at + new Vector2(right, up));
        game.Step();
        game.Release();
        game.Step(2);
        return [.. chosen];
    }

    [Test]
    public void The_road_follows_the_finger_coasts_and_stops_at_its_end()
    {
        Vector2 at = Card(OpenLevel);
        game.Press(at);
        for (int i = 1; i <= 6; i++)
        {
            game.Step();
            game.Move(at + new Vector2(0, 30 * i));
        }
        // The loop steps before it moves, so the sixth move still needs a frame. Six times 30
        // makes 180, one to one with the finger.
        game.Step();
        Assert.That(road.Offset.Y, Is.EqualTo(180).Within(1));

        game.Release();
        game.Step(120);
        Assert.That(road.Offset.Y, Is.GreaterThan(300), "thrown");

        game.Press(at);
        game.Step();
        game.Move(at + new Vector2(0, 900));
        game.Step(12);
        game.Release();
        game.Step();
        // The furthest the road can scroll is what the content is higher than the viewport. A pull
        // of 900 goes beyond that and has to be back by the first frame after the release.
        float end = road.Content.Box.Height - road.Viewport.Box.Height;
        Assert.That(road.Offset.Y, Is.EqualTo(end).Within(0.1f));
        Assert.That(chosen, Is.Empty);
    }

    [TestCase(true)]
    [TestCase(false)]
    public void A_road_that_the_player_has_moved_is_found_again_when_the_window_is_as_before(bool withTheWheel)
    {
        Vector2 at = Card(OpenLevel);
        game.Move(at);
        if (withTheWheel) game.Wheel(-0.5f);
        else game.Press(at);
        for (int i = 1; i <= 5; i++)
        {
            game.Step();
            game.Move(at + new Vector2(0, 12 * i));
        }
        game.Release();
        game.Step(180);
        float place = road.Offset.Y;
        // A place at either end could also be found by clamping alone, so the test insists on one
        // in between.
        Assert.That(place, Is.InRange(100, 400), "rolled on, and not to the end, where it was opened");
        game.Resize(1080, 2340);
        game.Step();
        game.Resize(1080, 1920);
        game.Step();
        Assert.That(road.Offset.Y, Is.EqualTo(place).Within(0.1f));
    }

    [Test]
    public void A_wheel_that_finds_nothing_to_move_hides_no_level()
    {
        screens.ShowLevelSelect(QVProgress.Deserialize("qv1:2:2:1:0", QVCampaignConfig.LevelCount));
        game.Resize(1080, 2496);
        game.Step(2);
        game.Move(Card(OpenLevel));
        game.Wheel(-1);
        game.Step(120);
        // In so high a window the wheel shifts the road by only a few pixels. That must not count
        // as a place the player chose: once the window is lower, level 3, the next to be won, has
        // to be in the middle half.
        Assert.That(road.Offset.Y, Is.InRange(1, 8), "the road nearly fits");
        game.Resize(1080, 1400);
        game.Step(2);
        Assert.That(Card(3).Y, Is.InRange(Screen.Height / 4, 3 * Screen.Height / 4));
    }

    [Test]
    public void A_finger_that_rests_before_it_lifts_throws_nothing()
    {
        Vector2 at = Card(OpenLevel);
        game.Press(at);
        game.Step();
        game.Move(at + new Vector2(0, 100));
        // Ten frames at rest let the speed of the finger die away. Released one frame after a
        // move, as in the test of coasting, the road would roll on.
        game.Step(10);
        game.Release();
        game.Step(30);
        Assert.That(road.Offset.Y, Is.EqualTo(100).Within(1));
    }

    [Test]
    public void With_control_a_developer_unlocks_a_level_and_chooses_none()
    {
        // Level 4 would open on a plain press, so it shows that control keeps the press from
        // choosing.
        foreach (int level in (int[])[LockedLevel, OpenLevel])
        {
            game.Hold(Key.LeftControl);
            game.Press(Card(level));
            game.Step();
            game.Release();
            game.Step(2);
        }
        Assert.That(unlocked, Is.EqualTo(new[] { LockedLevel, OpenLevel }));
        Assert.That(chosen, Is.Empty);
    }
}
