/*
 * Runs the whole game through a Player and checks how frames turn into steps of the city, when
 * time stands still, and when saves and resets take effect. Player.Game and Player.City are
 * reached through the type and not the instance, so a test makes one Player and disposes of it at
 * the end. A new city stands still until its first gold is collected, so most tests tap Collect or
 * mark the first opening as done before they measure time.
 */
namespace VessarkObrent.Tests;

/// <summary>How the time of the screen becomes that of the city, and when the city is saved.</summary>
public sealed class GameLoopTests
{
    // Six steps in single precision are longer than a tenth of a second
    [TestCase(0.1f, 1, 1, 5)]
    [TestCase(0.1f, 2, 1, 11)]
    [TestCase(10, 1, 1, 480)]
    [TestCase(1, 1, 0, 0)]
    [TestCase(1, 1, -1, 0)]
    public void A_frame_is_so_many_steps(float seconds, int userSpeed, float devSpeed, int steps)
    {
        using Player player = new();
        // Nothing is left of the frames before.
        Player.Game.ResetRun();
        // After the reset the city would wait for its first gold again, and no row would count a
        // step.
        Player.Game.MarkFirstOpenDone();
        Player.Game.UserSpeed = userSpeed;
        Player.Game.DevSpeed = devSpeed;
        Player.City.StartNextWave();
        player.Frame(seconds);
        // A frame of ten seconds gives 480 steps, which is eight seconds at most. A developer's
        // speed of zero or less stops time and does not turn it back.
        Assert.That(Player.City.Time / ObrentGame.SimStep, Is.EqualTo(steps).Within(0.01));
    }

    /// <summary>A developer's panel lies over the button that collects it.</summary>
    [TestCase("?lang=en", 0)]
    [TestCase("?lang=en&dev=1", 1)]
    public void A_new_city_waits_for_its_first_gold_unless_a_developer_has_come(string url, int seconds)
    {
        using Player player = new(url);
        Player.City.StartNextWave();
        double before = Player.City.Time;
        player.Wait(1);
        Assert.That(Player.City.Time - before, Is.EqualTo(seconds).Within(0.1));
    }

    [Test]
    public void A_wave_waits_behind_a_minimised_window()
    {
        using Player player = new();
        // Without this the city would stand still anyway, and the zero below would prove nothing
        // about the window.
        player.Tap("Collect");
        Player.City.StartNextWave();
        player.SetAway(true);
        player.Wait(5);
        Assert.That(Player.City.Time, Is.Zero);
        player.SetAway(false);
        player.Wait(1);
        // The five seconds away are not made up for afterwards.
        Assert.That(Player.City.Time, Is.EqualTo(1).Within(0.1));
    }

    [Test]
    public void A_closed_segment_is_saved_before_anybody_hears_of_it()
    {
        using Player player = new();
        player.Tap("Collect");
        List<int> heard = [];
        // The save is read inside the handler, so the test fails if the event comes before the
        // writing. Three waves close one segment, hence a single 1.
        Player.Game.SegmentClosed += () => heard.Add(ObrentSave.FromJson(Player.Saved)!.segmentsSurvived);
        for (int wave = 1; wave <= 3; wave++)
        {
            Player.City.StartNextWave();
            Player.City.DevSkipWave();
        }
        player.Wait(1);
        Assert.That(heard, Is.EqualTo((int[])[1]));
    }

    [Test]
    public void A_reset_founds_a_new_city_for_everybody()
    {
        using Player player = new();
        player.Tap("Collect");
        player.Build(BKind.Wall, 4, 2);
        // Kept to show that the reset makes a new object. A reference to the old city does not
        // follow it.
        Sim2 before = Player.City;
        Player.Game.ResetRun();
        player.Wait(0.1f);
        Assert.That((Player.City == before, Player.City.Buildings.Count, Player.City.Gold), Is.EqualTo((false, 4, 0)));
        player.Tap("Collect");
        Player.City.DevUnlockEra2();
        player.Wait(1.7f);
        // Dividing by ten leaves room for the few pieces that come in while the test waits.
        Assert.That(Player.City.Gold / 10, Is.EqualTo(45), "its first gold");
        Assert.That(Scene.Camera.Position.X, Is.EqualTo(9f), "the middle of the large board");
        Assert.That(player.Complaints, Is.Empty);
    }

    [Test]
    public void A_frame_of_the_battle_makes_nothing()
    {
        // All enemies are there, the towers have fired before, and no news of plunder comes up.
        using Player player = new("?build=Arrow:3:2,Ice:4:2,Arrow:1:6&wave=7&at=11&v=off");
        // Without the interface, only what the battle itself creates is measured.
        Scene.Find<ObrentUI>()!.Destroy();
        player.Wait(5);
        Assert.That(Allocated.By(() => player.Wait(2)), Is.Zero);
        // Checked after the measurement, so there were still enemies when it ended.
        Assert.That(Player.City.Enemies, Is.Not.Empty);
    }
}
