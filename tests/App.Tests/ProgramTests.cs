/*
 * Runs vessark.dll in a process of its own and judges it by exit code, output and the files it
 * leaves. Run waits for the end and returns everything said, while Start hands over a program that
 * is still running, for the test that has to stop it midway. The processes share one temporary
 * folder, which stands in for the user's folders and is deleted after the last test. The test of
 * saved names starts nothing: it reads the names from the game classes directly.
 */
using System.Diagnostics;

namespace App.Tests;

/// <summary>The program as a shell meets it: options in, lines and an exit code out.</summary>
public sealed class ProgramTests
{
    /// <summary>
    /// Static, so that one folder serves the whole class; tests must use different names in it or
    /// bear what others have left there.
    /// </summary>
    static readonly string home = Directory.CreateTempSubdirectory("vessark-home-").FullName;

    [OneTimeTearDown]
    public void End() => Directory.Delete(home, recursive: true);

    [Test, Platform("Linux")]
    public void Without_a_display_it_says_so_in_one_line()
    {
        (int code, _, string complaints) = Run();
        Assert.That(code, Is.EqualTo(2));
        Assert.That(complaints.Trim().Split('\n'), Has.Length.EqualTo(1).And.ItemAt(0).Contains("DISPLAY"));
    }

    [Test]
    public void An_unknown_game_is_answered_with_the_known_ones()
    {
        (int code, _, string complaints) = Run("--game", "chess");
        Assert.That(code, Is.EqualTo(2));
        Assert.That(complaints, Does.Contain("chess").And.Contain("tamsorel"));
    }

    [Test, Platform("Linux")]
    public void Pictures_are_taken_without_a_display()
    {
        // Nothing here creates the folder "pictures", so the program has to do it.
        string file = Path.Combine(home, "pictures", "town.png");
        (int code, string said, string complaints) = Run("-captureShot", file);
        Assert.That(code, Is.EqualTo(0), complaints);
        Assert.That(said, Does.Contain($"captured {file} at 1080x1920\n"));
        // An empty screen of that size packs into a few kilobytes.
        Assert.That(new FileInfo(file).Length, Is.GreaterThan(100_000));
    }

    [Test, Platform("Linux")]
    public void A_picture_that_cannot_be_saved_leaves_nothing_behind()
    {
        (int code, _, _) = Run("-captureShot", home);
        // The target is an existing folder, so no file can be written under that name. TMPDIR also
        // points to home, which is why a forgotten temporary folder of the program would show up
        // here.
        Assert.That((code, Directory.GetDirectories(home, "vessark-*")), Is.EqualTo((1, Array.Empty<string>())));
    }

    [Test, Platform("Linux")]
    public void A_game_that_is_told_to_end_saves_first()
    {
        string saves = Path.Combine(home, "Vessark"), town = Path.Combine(saves, "ostrevan_save.json");
        Directory.CreateDirectory(saves);
        // This is no valid save on purpose: any write by the autoplaying game would change it.
        // What that game saves has to go into "films" instead.
        File.WriteAllText(town, "the player's own");
        using Process program = Start("--game", "ostrevan", "-autoplay");
        // The signal must not come before the game is under way, so output is read up to this
        // line. If the program ends early, ReadLine gives null and the loop ends too.
        while (program.StandardOutput.ReadLine() is { } line && !line.Contains("[AutoPlay] capturing to")) { }
        using (Process kill = Process.Start("kill", ["-TERM", $"{program.Id}"])) kill.WaitForExit();
        // Reading on to the end keeps the program from blocking on a full pipe while it shuts
        // down.
        program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        Assert.That(program.ExitCode, Is.EqualTo(0));
        Assert.That(File.ReadAllText(Path.Combine(saves, "films", "ostrevan_save.json")), Does.Contain("drachma"));
        Assert.That(File.ReadAllText(town), Is.EqualTo("the player's own"));
    }

    /// <summary>Under these names lie the players' games. Older programs kept all in the first file.</summary>
    [Test]
    public void Every_game_finds_what_players_have_saved()
    {
        Assert.That(Names(VessarkQV.Game.Entry.Game),
            Is.EqualTo("prefs.json: vessarkqv.progress.v1, vessarkqv.meta.v1, vessarkqv.endless.v1"));
        Assert.That(Names(VessarkObrent.Game.Entry.Game), Is.EqualTo("obrent.json: obrent_save_v2"));
        Assert.That(Names(Tamsorel.Game.Entry.Game), Is.EqualTo("tamsorel.json: tamsorel_a_v1, tamsorel_a_v1_zero"));
        Assert.That(Ostrevan.Game.SaveSystem.FileName, Is.EqualTo("ostrevan_save.json"));

        static string Names(Engine.Game game) => $"{game.Prefs}: {string.Join(", ", game.Saves)}";
    }

    static (int Code, string Said, string Complaints) Run(params string[] options)
    {
        using Process program = Start(options);
        // Both streams must be read at the same time: if one were read to its end first, the
        // program could fill the pipe of the other and wait forever.
        Task<string> complaints = program.StandardError.ReadToEndAsync();
        string said = program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        return (program.ExitCode, said, complaints.Result);
    }

    /// <summary>
    /// An empty DISPLAY takes the screen away, and the three folder variables keep saves and
    /// temporary files out of the real home.
    /// </summary>
    static Process Start(params string[] options) =>
        Process.Start(new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "vessark.dll"), .. options])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["DISPLAY"] = "", ["HOME"] = home, ["XDG_DATA_HOME"] = home, ["TMPDIR"] = home },
        })!;
}
