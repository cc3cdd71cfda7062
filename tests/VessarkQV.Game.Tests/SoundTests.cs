/*
 * Counts the sounds that QVAudio lets through, by its counter PlayedEvents. QVAudio is static, so
 * each test of it makes a new Headless and expects the counter to begin at zero, or compares it
 * before and after. The last test lets BattleSounds and BattleMusic listen to a real battle and
 * measures what they allocate.
 */
namespace VessarkQV.Game.Tests;

/// <summary>What a player would hear. Without a device sounds take their time all the same.</summary>
public sealed class SoundTests
{
    // Frames (of 1/60 s) in which the sound is asked for, and how often it is heard.
    [TestCase("arrow", true, "0 0 0", 1, TestName = "A volley sounds like one shot")]
    [TestCase("arrow", true, "0 5", 1, TestName = "Shots keep a tenth of a second between them")]
    [TestCase("ballista", true, "0 6 12 18 27", 3, TestName = "Two equal shots are in the air at most")]
    [TestCase("coin", false, "0 2 3 6", 3, TestName = "Coins may follow each other quickly")]
    [TestCase("no such sound", false, "0", 0, TestName = "What is not listed is silent")]
    public void Sounds_are_thinned_out(string id, bool combat, string frames, int heard)
    {
        using Headless game = new();
        game.Step();
        int at = 0;
        foreach (int frame in frames.Split(' ').Select(int.Parse))
        {
            // The list holds frames counted from the start, and Step wants the distance: "0 6 12"
            // steps 0, 6 and 6. "0 0 0" asks three times within one frame. In "0 5" the gap is
            // 0.083 s, just short of the tenth that shots have to keep.
            game.Step(frame - at);
            at = frame;
            QVAudio.PlayReview(id, combat);
        }
        Assert.That(QVAudio.PlayedEvents, Is.EqualTo(heard));
    }

    [Test]
    public void The_player_decides_what_he_hears()
    {
        using Headless game = new();
        Prefs.Set("qv.audio.mute", 1);
        // One old switch becomes two, and its key disappears. The order in the tuple matters: the
        // settings are read first, and only then is the key looked for.
        Assert.That((QVAudio.MusicOff, QVAudio.EffectsOff, Prefs.Has("qv.audio.mute")), Is.EqualTo((true, true, false)));
        QVAudio.PlayReview("coin");
        Assert.That(QVAudio.PlayedEvents, Is.Zero);
        // Effects were off, so this turns them on, and the same coin is heard now.
        QVAudio.ToggleSound("effectsOff");
        QVAudio.PlayReview("coin");
        Assert.That(QVAudio.PlayedEvents, Is.EqualTo(1));
        Assert.That(() => QVAudio.ToggleSound("mute"), Throws.ArgumentException.With.Message.StartsWith("Unknown audio category"));

        QVAudio.SetVolume(music: true, -0.5f);
        Prefs.Set("qv.audio.effects", float.NaN);
        // A volume below the range becomes 0, and a stored value that is no number counts as full
        // volume.
        Assert.That((QVAudio.MusicVolume, QVAudio.EffectsVolume), Is.EqualTo((0, 1)));
    }

    [Test]
    public void Only_buttons_that_work_click()
    {
        using Headless game = new();
        Panel panel = game.Root.Add(new Panel());
        // The inner button fills the outer one, so a press at 100, 100 lies on both and still may
        // click only once. The point at 900 is beyond the 500 units of both.
        Button inner = new() { Pin = Pin.Whole() }, outer = new() { Pin = Pin.FromTop(0, 0, 500, 500), Children = [inner] };
        panel.Root.Add(outer);
        QVAudio.HookButtons(panel.Root);
        game.Step();
        Assert.That((Press(100, 100), Press(900, 100)), Is.EqualTo((1, 0)));
        // A disabled button has to swallow the click; it must not pass to the working button
        // around it.
        inner.Enabled = false;
        Assert.That(Press(100, 100), Is.Zero, "the one round it was not meant");

        // Returns how many sounds began between the press and the frame after the release,
        // whichever of the two makes the click.
        int Press(float x, float y)
        {
            int before = QVAudio.PlayedEvents;
            game.Press(panel.ToScreen(new Vector2(x, y)));
            game.Step(10);
            game.Release();
            game.Step();
            return QVAudio.PlayedEvents - before;
        }
    }

    [Test]
    public void A_press_that_lasts_is_rewarded_once()
    {
        using Headless game = new();
        QVAudio.BeginCharge();
        game.Step(120);
        Assert.That(QVAudio.IsCharging, "it goes on as long as the finger");
        QVAudio.ChargeReady();
        game.Step(10);
        // The second call has to do nothing. The total of 1 also shows that the charge itself is
        // not counted, only its reward.
        QVAudio.ChargeReady();
        Assert.That((QVAudio.IsCharging, QVAudio.PlayedEvents), Is.EqualTo((false, 1)));
    }

    [Test]
    public void Listening_to_a_battle_allocates_nothing()
    {
        using Table table = new(level: 4);
        long before = 0, allocated = 0;
        // Handlers of an event run in the order in which they were added. This one reads the
        // counter before the two listeners, and the last one adds up after them, so the
        // allocations of the battle itself stay out of the sum.
        table.Driver.Stepped += () => before = GC.GetAllocatedBytesForCurrentThread();
        table.Root.Add(new BattleSounds(table.Driver, flow: null));
        table.Root.Add(new BattleMusic(table.Driver, flow: null));
        table.Driver.Stepped += () => allocated += GC.GetAllocatedBytesForCurrentThread() - before;

        int arrow = QVValidate.FindTower(table.Sim.Cfg, "arrow");
        List<(int X, int Y)> cells = QVAutoPilot.PickCells(
            table.Sim.Cfg.gridCols, table.Sim.Cfg.gridRows, table.Sim.CanBuildAt, table.Sim.IsWalkSurface, 6, worstCells: false, 2);
        foreach ((int x, int y) in cells) table.Sim.Build(arrow, x, y);
        table.Sim.StartNextWave();
        Fight(60);
        int heard = QVAudio.PlayedEvents;
        // The first minute lets buffers grow and sounds load; only the 20 s after it are measured.
        allocated = 0;
        Fight(20);
        // Silence would allocate nothing either, so there must have been something to hear.
        Assert.That(QVAudio.PlayedEvents - heard, Is.GreaterThan(10));
        Assert.That(allocated, Is.Zero);

        void Fight(int seconds)
        {
            for (int i = 0; i < seconds; i++)
            {
                // A new enemy each second keeps the towers shooting.
                table.Sim.DebugSpawn(0, out _);
                table.Wait(1);
            }
        }
    }
}
