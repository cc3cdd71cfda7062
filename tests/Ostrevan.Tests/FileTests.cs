/*
 * Checks how amounts are shortened, how a balance file is accepted or refused, and how saved games
 * survive damage, locks, foreign files and a failing disk. The tests that touch the balance or the
 * disk first open a Headless, which also collects the logged lines. The saves are checked through
 * what Load returns and through the files beside the save: ".tmp" while writing, ".bad" for what
 * could not be used, ".late" for a town that came from elsewhere.
 */
using System.Text.Json.Nodes;

namespace Ostrevan.Tests;

/// <summary>Everything that is read or written as text: amounts, the balance file, the saved game.</summary>
public sealed class FileTests
{
    /// <summary>A new price changes the golden text of this test, and fails no other.</summary>
    [Test]
    public void The_game_ships_with_these_numbers() => Golden.CheckShipped(JsonNode.Parse(Json.Write(GameConfig.Default()))!);

    /// <summary>
    /// Below 1000 the fraction is cut off, above it three digits are kept. 999999 is rounded to
    /// 1000K and not carried on to 1.00M. Past the last suffix the exponent is written, and
    /// whatever is not finite becomes the same sign, even when negative.
    /// </summary>
    [TestCase(0.4, "0")]
    [TestCase(999.99, "999")]
    [TestCase(1000, "1.00K")]
    [TestCase(1234, "1.23K")]
    [TestCase(45600, "45.6K")]
    [TestCase(999999, "1000K")]
    [TestCase(2.5e6, "2.50M")]
    [TestCase(-1500, "-1.50K")]
    [TestCase(1e63, "1.00Vg")]
    [TestCase(1e69, "1.00E+69")]
    [TestCase(1e300, "1.00E+300")]
    [TestCase(double.NegativeInfinity, "∞")]
    [TestCase(double.NaN, "∞")]
    public void Amounts_are_short(double amount, string text) => Assert.That(NumberFormat.Format(amount), Is.EqualTo(text));

    // part of the balance, what a file has instead → why the file is refused; "": it is accepted
    [TestCase("\"capWindowSeconds\": 30", "\"x\": 1", "capWindowSeconds must be > 0")]
    [TestCase("\"classCount\": 5", "\"x\": 1", "")]
    [TestCase("\"classCount\": 5", "\"classCount\": 6", "classCount must be 5")]
    [TestCase("\"rate\": 1.13", "\"rate\": 1", "industry 3 rate must be > 1 (got 1)")]
    [TestCase("\"prodBase\": 90,", "", "industry 2 prodBase must be > 0")]
    [TestCase("\"baseCost\": 60", "\"baseCost\": \"NaN\"", "industry 1 baseCost must be > 0")]
    [TestCase("\"prodBase\": 90,", "\"prodBase\": 1e999,", "industries[2].prodBase must be a finite number")]
    [TestCase("\"clickMinimum\": 1", "\"clickMinimum\": \"NaN\"", "clickMinimum must be a finite number")]
    [TestCase("\"clickMinimum\": 1", "\"clickMinimum\": 1e308", "clickMinimum must be in [-1E+30, 1E+30]")]
    [TestCase("\"classId\": 5", "\"classId\": 6", "industry 9 classId 6 out of range 1..5")]
    [TestCase("\"industries\"", "\"workshops\"", "industries must have exactly 10 entries")]
    [TestCase("\"wonders\": [", "\"wonders\": [ null,", "wonders must have exactly 3 entries")]
    [TestCase("2.5,", "", "wonder 1 classMult must have 5 entries")]
    [TestCase("[\n    25,", "[\n    25;", "';' is an invalid end")]
    public void A_balance_file_that_breaks_a_rule_changes_nothing(string had, string has, string reason)
    {
        using Headless program = new();
        // With line ends made equal, the cases that contain a line break match on every platform.
        string before = GameConfig.ToJson().ReplaceLineEndings("\n");
        // If the text were not there, Replace would do nothing and the case would test an
        // untouched file.
        Assert.That(before, Does.Contain(had));
        Assert.That(GameConfig.ApplyJson(before.Replace(had, has)), Is.EqualTo(reason == ""));
        // A refusal is logged with its reason in exactly one line; a file that is accepted logs
        // nothing.
        Assert.That(program.Lines.Select(line => line.Line), reason == "" ? Is.Empty : Has.One.Contains(reason));
        // This holds for the accepted case too: the class count that is missing there comes out as
        // 5 again, and the unknown "x" is ignored.
        Assert.That(GameConfig.ToJson().ReplaceLineEndings("\n"), Is.EqualTo(before));
        // Since the numbers are equal either way, only the source tells whether the file was
        // taken.
        Assert.That(GameConfig.Source, Does.StartWith(reason == "" ? "numbers.json (" : "numbers of the tests"));
    }

    /// <summary>
    /// Every test that needs a recognisable town uses this one. 0.1 + 0.2 and 1 / 3.0 have no short
    /// decimal form, so a save that rounds its numbers would be noticed.
    /// </summary>
    static GameState Played()
    {
        GameState state = new() { era = 2, drachma = 0.1 + 0.2, runLifetimeEarn = 1e20, ownedPrestigePoints = 7, selectedWonder = 1 };
        state.industries[4].owned = 12;
        state.industries[4].hasManager = true;
        state.industries[5].bucket = 1 / 3.0;
        state.industries[5].stalled = true;
        return state;
    }

    [Test]
    public void A_saved_game_comes_back_as_it_was()
    {
        using Headless program = new();
        Assert.That(SaveSystem.Load(), Is.Null);
        // A leftover of this name must neither stop the next save nor remain after it, which the
        // list of files below proves.
        File.WriteAllText(SaveSystem.SavePath + ".tmp", "left behind by a crash");
        // The clock is set because Save stamps its time into the state it is given; that is also
        // why the state and the loaded copy can be compared as whole texts.
        program.SetWall(DateTimeOffset.FromUnixTimeSeconds(1700000000));

        GameState state = Played();
        Assert.That(SaveSystem.Save(state), Is.True);
        Assert.That(state.lastSaveUnixSeconds, Is.EqualTo(1700000000));
        Assert.That(SaveSystem.ToJson(SaveSystem.Load()!), Is.EqualTo(SaveSystem.ToJson(state)));
        Assert.That(Directory.GetFiles(App.SaveFolder), Is.EqualTo(new[] { SaveSystem.SavePath }));
        SaveSystem.Delete();
        Assert.That(SaveSystem.HasSave, Is.False);
    }

    [TestCase(12)]
    [TestCase(3)]
    public void A_game_with_other_industries_keeps_those_that_have_a_place(int count)
    {
        using Headless program = new();
        GameState state = Played();
        // An entry that is null in the file must come back as an industry, like the places that
        // Resize fills with null when the array grows to 12.
        state.industries[1] = null!;
        Array.Resize(ref state.industries, count);
        SaveSystem.Save(state);

        GameState loaded = SaveSystem.Load()!;
        Assert.That((loaded.era, loaded.drachma, loaded.ownedPrestigePoints, loaded.selectedWonder), Is.EqualTo((2, 0.1 + 0.2, 7, 1)));
        Assert.That(loaded.industries, Has.Length.EqualTo(10).And.All.Not.Null);
        // With 3 industries in the file, number 4 is missing there and starts with nothing; with
        // 12 it keeps its 12 units, and the two surplus ones are dropped.
        Assert.That(loaded.industries[4].owned, Is.EqualTo(count > 4 ? 12 : 0));
    }

    [Test]
    public void A_save_that_cannot_be_read_is_kept_beside_the_new_one()
    {
        using Headless program = new();
        File.WriteAllText(SaveSystem.SavePath, "{\"drachma\": 8");
        Assert.That(SaveSystem.Load(), Is.Null);
        Assert.That(program.Lines, Has.One.Matches<(LogLevel, string Line)>(line => line.Line.StartsWith("[SaveSystem] Load failed: ")));

        // The second save matters: it must not replace the damaged text in ".bad" with the good
        // save that the first one wrote.
        Assert.That(SaveSystem.Save(new GameState()) && SaveSystem.Save(new GameState()), Is.True);
        Assert.That(File.ReadAllText(SaveSystem.SavePath + ".bad"), Is.EqualTo("{\"drachma\": 8"));
        Assert.That(SaveSystem.Load(), Is.Not.Null);
    }

    /// <summary>
    /// Save writes all three states without complaint; it is LoadPlayable that judges them. Great
    /// wealth is allowed, a negative purse or a negative count is not, and then the file is moved
    /// to ".bad" instead of being lost.
    /// </summary>
    [TestCase(1e300, 0, true, Description = "hours of play lead there")]
    [TestCase(-1e300, 0, false)]
    [TestCase(5, -1, false)]
    public void A_game_that_nobody_could_play_on_is_kept_like_a_damaged_one(double purse, int owned, bool playable)
    {
        using Headless program = new();
        GameState state = Played();
        state.drachma = purse;
        state.industries[0].owned = owned;
        SaveSystem.Save(state);
        Assert.That(SaveSystem.LoadPlayable() != null, Is.EqualTo(playable));
        Assert.That(File.Exists(SaveSystem.SavePath + ".bad"), Is.EqualTo(!playable));
    }

    [Test]
    public void A_game_of_a_newer_program_is_kept_like_a_damaged_one()
    {
        using Headless program = new();
        // The text is well formed, so it is refused for what it says and not because it cannot be
        // parsed.
        string newer = SaveSystem.ToJson(new GameState { saveVersion = 2, industries = new IndustryState[12] });
        File.WriteAllText(SaveSystem.SavePath, newer);
        Assert.That(SaveSystem.LoadPlayable(), Is.Null);
        Assert.That(File.ReadAllText(SaveSystem.SavePath + ".bad"), Is.EqualTo(newer));
    }

    [Test]
    public void A_town_that_comes_when_the_game_has_begun_is_kept_beside_it()
    {
        using Headless program = new();
        // The order is the point: the program finds no save, writes its own, and only then does
        // another town appear in its place.
        SaveSystem.Load();
        SaveSystem.Save(new GameState());
        string town = SaveSystem.ToJson(Played());
        File.WriteAllText(SaveSystem.SavePath, town);
        // Two saves, because only the first may set the foreign town aside. The second finds the
        // program's own file and must not make another copy.
        for (int i = 0; i < 2; i++) SaveSystem.Save(new GameState { drachma = i });
        Assert.That(Directory.GetFiles(App.SaveFolder, "*.late*").Select(File.ReadAllText), Is.EqualTo([town]));
        Assert.That(SaveSystem.Load()?.drachma, Is.EqualTo(1));
    }

    [Test]
    public void A_save_that_is_damaged_while_the_game_runs_is_no_other_town()
    {
        using Headless program = new();
        SaveSystem.Save(new GameState());
        // The file has changed behind the program's back here as well, but it holds no readable
        // town, so it goes to ".bad" and not to ".late".
        File.WriteAllText(SaveSystem.SavePath, "{\"drachma\": 8");
        Assert.That(SaveSystem.Save(Played()), Is.True);
        Assert.That(Directory.GetFiles(App.SaveFolder).Select(Path.GetExtension), Is.EquivalentTo([".json", ".bad"]));
    }

    [Test]
    public void A_town_whose_folder_vanishes_is_saved_again()
    {
        using Headless program = new();
        SaveSystem.Save(new GameState());
        // Save has to create the folder again, and must not fail because its earlier file is gone.
        Directory.Delete(App.SaveFolder, recursive: true);
        Assert.That(SaveSystem.Save(Played()), Is.True);
        Assert.That(SaveSystem.Load()?.ownedPrestigePoints, Is.EqualTo(7));
    }

    [Test]
    public void A_save_that_another_program_holds_for_a_moment_is_waited_for()
    {
        using Headless program = new();
        SaveSystem.Save(Played());
        // FileShare.None keeps everybody else out until the timer closes the file after 50 ms.
        // Load has to try again during that time, since a first failure would look like a town
        // that is lost.
        FileStream other = new(SaveSystem.SavePath, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        using Timer release = new(_ => other.Dispose(), null, dueTime: 50, Timeout.Infinite);
        Assert.That(SaveSystem.Load()?.ownedPrestigePoints, Is.EqualTo(7));
    }

    [Test]
    public void A_town_that_cannot_be_read_is_never_written_over()
    {
        using Headless program = new();
        SaveSystem.Save(Played());
        string town = File.ReadAllText(SaveSystem.SavePath);
        // With no patience Load gives up while the file is still held. The lock ends with this
        // statement, so the refusal below comes from what Save remembers and not from the lock.
        using (new FileStream(SaveSystem.SavePath, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.That(SaveSystem.Load(patience: 0), Is.Null);
        // The game would have started empty after that failed Load, and saving it would destroy a
        // town that is whole.
        Assert.That(SaveSystem.Save(new GameState()), Is.False);
        Assert.That(File.ReadAllText(SaveSystem.SavePath), Is.EqualTo(town));
    }

    [Test]
    public void Who_died_while_he_wrote_into_the_save_itself_finds_his_town()
    {
        using Headless program = new();
        // The save is cut off in the middle while the ".tmp" beside it is complete, so Load must
        // turn to the latter.
        File.WriteAllText(SaveSystem.SavePath, "{\"drachma\": 8");
        File.WriteAllText(SaveSystem.SavePath + ".tmp", SaveSystem.ToJson(Played()));
        // The second start shows that the first did not use up the only good copy.
        for (int start = 1; start <= 2; start++) Assert.That(SaveSystem.Load()?.ownedPrestigePoints, Is.EqualTo(7), $"start {start}");
    }

    [Test]
    public void A_disk_that_refuses_costs_a_warning_and_not_the_old_save()
    {
        using Headless program = new();
        SaveSystem.Save(Played());
        // A folder under the name of the temporary file makes the write fail on every platform,
        // before the old save is touched.
        Directory.CreateDirectory(SaveSystem.SavePath + ".tmp");
        Assert.That(SaveSystem.Save(new GameState()), Is.False);
        Assert.That(program.Lines, Has.One.Matches<(LogLevel, string Line)>(line => line.Line.StartsWith("[SaveSystem] Save failed")));
        Assert.That(SaveSystem.Load()!.ownedPrestigePoints, Is.EqualTo(7));
    }
}
