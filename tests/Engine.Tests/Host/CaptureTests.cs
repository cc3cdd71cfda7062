/*
 * Runs the unattended captures in a small Headless game and judges them by exit code and by the
 * files left behind. The capture options go in as arguments, Captures.Begin marks the game as
 * ready, and the frames stepped afterwards take the pictures and set QuitCode.
 */
using System.Collections;

namespace Engine.Tests;

sealed class CaptureTests
{
    [Test]
    public void A_sequence_has_a_picture_for_each_frame_of_a_fixed_length_and_ends_the_run()
    {
        // The count 0 is passed over for the 3 after it, and the "new" folder is left for the run
        // to create.
        string folder = Directory.CreateTempSubdirectory("captures-").FullName;
        using Headless game = new(40, 20, args: ["-captureSequence", Path.Combine(folder, "new"),
            "-captureFrames", "0", "-captureFrames", "3", "-captureFps", "50"]);
        Captures.Begin(game.Root.Add<Panel>());
        game.Step(27, seconds: 1);
        Assert.That(game.QuitCode, Is.Null);
        game.Step();
        Assert.That(game.QuitCode, Is.Zero);
        // 28 frames have run, and all but the first last 1/50 s: 27 × 0.02 = 0.54 s. The one
        // second given to Step does not count.
        Assert.That(Clock.Now, Is.EqualTo(27 / 50.0).Within(1e-9), "the first frame lasts no time");
        Assert.That(Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName).Order(),
            Is.EqualTo((string[])["f_0000.png", "f_0001.png", "f_0002.png"]));
        Directory.Delete(folder, recursive: true);
    }

    [Test]
    public void A_picture_that_cannot_be_saved_is_told_by_the_exit_code()
    {
        string folder = Directory.CreateTempSubdirectory("captures-").FullName;
        using Headless game = new(40, 20, args: ["-captureShot", folder]);
        Captures.Begin(game.Root.Add<Panel>());
        game.Step(20);
        // The picture's path is this folder itself, so no file can be written there. Delete
        // without recursion would also throw if anything had been left inside.
        Directory.Delete(folder);
        Assert.That(game.QuitCode, Is.EqualTo(1));
    }

    [TestCase(true, ExpectedResult = 0)]
    [TestCase(false, ExpectedResult = 1)]
    public int? An_error_ends_the_run_only_where_it_keeps_the_game_from_becoming_ready(bool ready)
    {
        string file = Path.GetTempFileName();
        using Headless game = new(40, 20, args: ["-captureShot", file]);
        Panel panel = game.Root.Add<Panel>();
        panel.Run(Broken());
        if (ready) Captures.Begin(panel);
        // EndHopeless is asked after every frame. With Begin called, the error is survived and the
        // shot ends the run with 0; without it, the run ends with 1.
        for (int i = 0; i < 20; i++)
        {
            game.Step(seconds: 1);
            Captures.EndHopeless();
        }
        File.Delete(file);
        return game.QuitCode;

        static IEnumerator Broken()
        {
            // Puts the throw off until the routine is resumed, so it happens after Run has taken
            // it on.
            yield return null;
            throw new InvalidOperationException("an effect is gone");
        }
    }
}
