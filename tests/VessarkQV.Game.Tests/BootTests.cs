/*
 * Follows the start of the program: how page address and options become switches, how an override
 * file is read, how numbers that don't suit the levels are dropped, which enemies lack texts, and
 * whether a waiting battle allocates. Each test first builds a Headless program, which supplies
 * the address and options and collects the log. The numbers live in the static QVConfig, so a test
 * applies its JSON there, runs one step of the start and then looks at the data and the log.
 */
namespace VessarkQV.Game.Tests;

/// <summary>From the command line to a game that runs.</summary>
public sealed class BootTests
{
    // page address, options → level counted from 0 and what else differs from a player's start
    [TestCase("", "", "menu")]
    [TestCase("?level=3", "", "2")]
    [TestCase("?level=x", "", "-1")]
    [TestCase("?menu=0", "", "0")]
    [TestCase("?level=5", "-captureLevel 0 -captureLevel 2", "1 muted")]
    [TestCase("?swarm=x", "", "menu")]
    [TestCase("?swarm=50", "", "0 swarm")]
    [TestCase("?resultaudit=win1&typographyaudit=long", "", "menu")]
    [TestCase("?resultaudit=win1", "-devpanel", "0 muted developer")]
    [TestCase("?dev=1&alter=1&exp=b1", "", "menu developer qv")]
    public void Switches_choose_how_it_begins(string url, string options, string expected)
    {
        using Headless program = new(url: url, args: options.Split(' '));
        // Takes no arguments and reads the address and options of the program built just before,
        // so the two can't change places.
        BootSwitches asked = new();
        // Only what differs from a player's start is written down. For "?level=5" with
        // -captureLevel 0 and then 2, the options outweigh the address and the last one counts: 2
        // is level 1 counted from 0, and the sound is off, hence "1 muted".
        string said = (asked.DirectLevel?.ToString() ?? "menu") + (asked.Muted ? " muted" : "") + (asked.Swarm > 0 ? " swarm" : "")
            + (asked.DeveloperPanel ? " developer" : "") + (asked.AlternativeLook ? $" {asked.ExperimentId}" : "");
        Assert.That(said, Is.EqualTo(expected));
    }

    // the file's text → status
    [TestCase(null, "using defaults (no override: no such file)")]
    [TestCase(" \n ", "using defaults (numbers.json empty)")]
    [TestCase("bad", "using defaults (numbers.json parse/validate failed)")]
    [TestCase("{\"ü\":1}", "loaded numbers.json (7 bytes)")]
    public void A_data_file_says_what_came_of_it(string? text, string status)
    {
        using Headless game = new();
        string folder = Directory.CreateTempSubdirectory("vessark-").FullName, path = Path.Combine(folder, "numbers.json");
        if (text != null) File.WriteAllText(path, text);

        // The check is this lambda alone: "bad" is refused because it doesn't begin with a brace,
        // and no real numbers are parsed or changed.
        OverrideFile file = new(path, "using defaults", (content, _) => content.StartsWith('{'));
        // The load runs on a component over frames, so its result may be read only after the steps
        // that follow.
        game.Root.Add<Panel>().Run(file.LoadAsync(cacheBust: true));
        game.Step(2);

        Directory.Delete(folder, recursive: true);
        // The folder has another name in each run, so the full path is cut down to the file name
        // before comparing.
        Assert.That(file.LastStatus.Replace(path, "numbers.json"), Is.EqualTo(status));
        Assert.That(file.LastApplied, Is.EqualTo(status.StartsWith("loaded")));
    }

    [Test]
    public void Numbers_that_suit_no_level_are_dropped_at_the_start()
    {
        using Headless game = new();
        // The changed mode passes ApplyJson, as this assert shows; only the trial against the
        // levels refuses it and brings "flow" back. Were the text not found in the JSON, nothing
        // would change and Single below would fail for want of a complaint.
        Assert.That(QVConfig.ApplyJson(QVConfig.ToJson().Replace("\"mode\": \"flow\"", "\"mode\": \"waypoint\""), "file"));
        QVConfigLoader.TryLevels();
        Assert.That(QVConfig.Data.nav!.mode, Is.EqualTo("flow"));
        Assert.That(game.Complaints.Single(), Does.Contain("needs nav.mode"));
    }

    [Test]
    public void Numbers_that_do_not_suit_some_levels_count_in_all_others()
    {
        using Headless game = new();
        QVConfigData noShips = QVDefaults.Create();
        // Without the transport the numbers are still accepted as a whole, but levels whose waves
        // use that ship can't be built from them.
        noShips.enemies = [.. noShips.enemies.Where(enemy => enemy.id != "transport")];
        Assert.That(QVConfig.ApplyJson(Json.Write(noShips), "file"));
        QVConfigLoader.TryLevels();

        string[] harbours = ["ostia", "vallum", "campania", "vessa476"];
        List<string> others = [];
        foreach (QVLevelDef level in QVCampaignConfig.Data.levels)
        {
            QVConfigData numbers = QVConfigLoader.NumbersFor(level);
            // A level that doesn't get the shared data has been given other numbers; the list
            // keeps the campaign's order, which the comparison below relies on.
            if (numbers != QVConfig.Data) others.Add(level.id);
            Assert.DoesNotThrow(() => QVCampaign.BuildConfig(numbers, level));
        }
        Assert.That(others, Is.EqualTo(harbours));
        // The first complaint is paired with the first harbour and so on, so the log must follow
        // the order of the levels too.
        Assert.That(harbours.Zip(game.Complaints).All(pair => pair.Second.Contains($"level {pair.First}: ")), "the log names them");
    }

    [Test]
    public void An_enemy_without_texts_is_told_at_the_start()
    {
        using Headless game = new();
        QVBootstrap.TellNameless();
        Assert.That(game.Lines, Is.Empty, "what is shipped has its texts");

        QVConfigData numbers = QVDefaults.Create();
        numbers.enemies = [.. numbers.enemies, new() { id = "nobody", hp = 40, speed = 1, livesCost = 1 }];
        Assert.That(QVConfig.ApplyJson(Json.Write(numbers), "file"));
        QVBootstrap.TellNameless();
        // Stands before the assert, so that the static numbers are put back even when the assert
        // throws.
        QVConfig.ResetToDefault();
        Assert.That(game.Lines.Select(line => line.Line), Has.One.Contains("'enemy.name.nobody'").And.One.Contains("'enemy.intel.nobody'"));
    }

    /// <summary>Board, HUD, flow and watchers together: none of them may allocate in a frame.</summary>
    [Test]
    public void A_battle_that_waits_for_the_player_allocates_nothing()
    {
        using Headless program = new(url: "?level=12&scene=night&rain=1");
        Entry.Game.Start(program.Root);
        program.Step(400); // Until the board is ready.
        // No wave has been started, so these 60 frames show only waiting; a single allocation in
        // them fails the test.
        Assert.That(Allocated.By(() => program.Step(60)), Is.Zero);
    }
}
