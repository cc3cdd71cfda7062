namespace Engine.Tests;

/// <summary>Nothing that happens to the program or its disk may cost the player a saved game.</summary>
public class PrefsTests
{
    readonly List<string> lines = [];
    string folder = "";

    string Saved => Path.Combine(folder, "prefs.json");

    [SetUp]
    public void Start()
    {
        folder = Directory.CreateTempSubdirectory().FullName;
        lines.Clear();
        Log.Written += Note;
        Prefs.Games = [new Game("tower", _ => { }) { Saves = ["stars"] }, new Game("town", _ => { }) { Saves = ["city"] }];
        Prefs.Open(folder);
        // It reads in the background, and would meet the half-written file of a test.
        Prefs.Has("");
    }

    [TearDown]
    public void End()
    {
        Log.Written -= Note;
        Prefs.Open(null);
        Prefs.Games = [];
        Directory.Delete(folder, true);
    }

    void Note(LogLevel level, string line) => lines.Add($"{level}: {line}");

    [Test]
    public void Values_keep_their_kind()
    {
        Prefs.Set("float", 1f);
        Prefs.Set("none", float.NaN);
        Prefs.Set("int", 1);
        Prefs.Set("text", "\"罗马\"\n1");
        Prefs.Set("gone", 1);
        Prefs.Flush();
        Prefs.Delete("gone");
        Prefs.Flush();
        Prefs.Open(folder);

        Assert.That((Prefs.Get("float", 2f), Prefs.Get("none", 2f)), Is.EqualTo((1f, float.NaN)));
        Assert.That((Prefs.Get("int", 2), Prefs.Get("text", "")), Is.EqualTo((1, "\"罗马\"\n1")));
        Assert.That((Prefs.Get("float", 2), Prefs.Get("text", 2)), Is.EqualTo((2, 2)));
        Assert.That((Prefs.Get("int", 2f), Prefs.Get("int", "2")), Is.EqualTo((2f, "2")));
        Assert.That((Prefs.Has("int"), Prefs.Has("gone"), Prefs.Has("Int")), Is.EqualTo((true, false, false)));
    }

    [Test]
    public void A_program_killed_while_writing_leaves_the_old_values()
    {
        Prefs.Set("gold", 5);
        Prefs.Close();
        File.WriteAllText(Saved + ".new", "{\"ints\": {\"go");
        Prefs.Open(folder);
        Assert.That(Prefs.Get("gold", 0), Is.EqualTo(5));

        Prefs.Set("gold", 6);
        Prefs.Flush();
        Prefs.Open(folder);
        Assert.That(Prefs.Get("gold", 0), Is.EqualTo(6));
        Assert.That(lines, Is.Empty);
    }

    [TestCase("{\"ints\": {\"go")]
    [TestCase("")]
    [TestCase("null")]
    public void An_unreadable_file_is_kept(string garbage)
    {
        File.WriteAllText(Saved, garbage);
        Prefs.Open(folder);
        Assert.That(Prefs.Has("gold"), Is.False);
        Assert.That(File.ReadAllText(Saved + ".bad"), Is.EqualTo(garbage));
        Assert.That(lines, Has.Count.EqualTo(1).And.All.StartsWith("Error"));

        Prefs.Set("gold", 5);
        Prefs.Flush();
        Prefs.Open(folder);
        Assert.That(Prefs.Get("gold", 0), Is.EqualTo(5));
    }

    [Test]
    public void A_file_that_cannot_be_read_is_never_written_over()
    {
        const string saved = """{"ints":{"gold":5}}""";
        Prefs.Close();
        File.WriteAllText(Saved, saved);
        using (new FileStream(Saved, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Prefs.Open(folder, patience: 0);
            Prefs.Set("gold", 0);
        }
        Prefs.Close();
        Assert.That(File.ReadAllText(Saved), Is.EqualTo(saved));
        Assert.That(lines, Has.Count.EqualTo(1).And.All.StartsWith("Error"));
    }

    [TestCase(null)]
    [TestCase("{\"ints\": {\"go")]
    public void A_file_that_is_lost_while_the_game_runs_is_written_anew(string? garbage)
    {
        File.WriteAllText(Saved, """{"ints":{"gold":5,"wave":1}}""");
        Prefs.Open(folder);
        Prefs.Set("wave", 2);
        Prefs.Close();
        if (garbage == null) File.Delete(Saved);
        else File.WriteAllText(Saved, garbage);
        Prefs.Set("lives", 3);
        Prefs.Close();
        Prefs.Open(folder);
        Assert.That((Prefs.Get("gold", 0), Prefs.Get("wave", 0), Prefs.Get("lives", 0)), Is.EqualTo((5, 2, 3)));
    }

    [Test]
    public void Games_that_begin_together_with_a_damaged_file_both_save()
    {
        for (int i = 0; i < 20; i++)
        {
            File.WriteAllText(Saved, "{\"ints\": {\"go");
            PrefsFile tower = new(folder, patience: 0), town = new(folder, patience: 0);
            tower.Save(new() { ["stars"] = i });
            town.Save(new() { ["city"] = i });
            tower.Finish();
            town.Finish();
            Prefs.Open(folder);
            Assert.That((Prefs.Get("stars", -1), Prefs.Get("city", -1)), Is.EqualTo((i, i)));
        }
    }

    // what this run began with, what comes → whether something would be lost
    [TestCase(null, """{"texts":{"stars":"36"}}""", true)]
    [TestCase("2", """{"texts":{"stars":"36"}}""", true)]
    [TestCase(null, """{"texts":{"stars":"3"}}""", false, Description = "the same game")]
    [TestCase(null, """{"texts":{"city":"Rome","language":"fr"}}""", false)]
    public void A_save_that_comes_when_the_game_has_begun_is_kept_beside_it(string? had, string comes, bool copied)
    {
        if (had != null) Prefs.Set("stars", had);
        Prefs.Open(folder);
        Prefs.Set("language", "en");
        Prefs.Close();
        for (int time = 1; time <= 2; time++)
        {
            // The second time, the player has moved the copy back, and the game still runs.
            File.Delete(Saved + ".late");
            File.WriteAllText(Saved, comes);
            Prefs.Set("stars", "2");
            Prefs.Set("stars", "3");
            Prefs.Close();
            Prefs.Set("language", "de");
            Prefs.Close();
            Assert.That(Directory.GetFiles(folder, "*.late*").Select(File.ReadAllText), copied ? Is.EqualTo([comes]) : Is.Empty);
        }
        Prefs.Open(folder);
        Assert.That(Prefs.Get("stars", ""), Is.EqualTo("3"));
    }

    [Test]
    public void A_save_that_this_run_has_seen_is_kept_only_when_somebody_puts_it_back([Values] bool somebody)
    {
        Prefs.Set("stars", "36");
        Prefs.Close();
        string backup = File.ReadAllText(Saved);
        Prefs.Open(folder);
        PrefsFile other = new(folder, patience: 0);
        Assert.That(other.Content, Contains.Key("stars"));
        Prefs.Delete("stars");
        Prefs.Close();
        if (somebody) File.WriteAllText(Saved, backup);
        else
        {
            // The other game brings back what it has seen, which is less.
            File.Delete(Saved);
            other.Finish();
        }
        Prefs.Close();
        Assert.That(Directory.GetFiles(folder, "*.late*").Select(File.ReadAllText), somebody ? Is.EqualTo([backup]) : Is.Empty);
    }

    [Test]
    public void Another_save_of_the_same_time_is_kept_too()
    {
        // The clock was ahead once, so every write counts on from that time.
        static string At(long time, int stars) =>
            $$$"""{"written":{"stars":{{{time}}},"prefs.json":{{{time}}}},"ints":{"stars":{{{stars}}}}}""";
        const long ahead = 9_000_000_000_000;
        File.WriteAllText(Saved, At(ahead, 1));
        Prefs.Open(folder);
        Prefs.Set("stars", 2);
        Prefs.Close();
        File.WriteAllText(Saved, At(ahead + 1, 36));
        Prefs.Set("stars", 3);
        Prefs.Close();
        Assert.That(Directory.GetFiles(folder, "*.late*").Select(File.ReadAllText), Is.EqualTo([At(ahead + 1, 36)]));
    }

    [Test]
    public void Another_computer_that_plays_another_game_in_the_same_folder_puts_nothing_back()
    {
        Prefs.Set("stars", 1);
        Prefs.Close();
        string elsewhere = Directory.CreateDirectory(Path.Combine(folder, "elsewhere")).FullName;
        string theirs = Path.Combine(elsewhere, "prefs.json");
        File.Copy(Saved, theirs);
        PrefsFile other = new(elsewhere, patience: 0);
        other.Save(new() { ["city"] = "Rome" });
        other.Finish();
        for (int stars = 2; stars <= 3; stars++)
        {
            Prefs.Set("stars", stars);
            Prefs.Close();
        }
        File.Copy(theirs, Saved, overwrite: true);
        Prefs.Close();
        Assert.That(Directory.GetFiles(folder, "*.late*"), Is.Empty);
        Prefs.Open(folder);
        Assert.That((Prefs.Get("stars", 0), Prefs.Get("city", "")), Is.EqualTo((3, "Rome")));
    }

    [Test]
    public void A_disk_that_takes_nothing_is_known_until_it_has_taken_all()
    {
        SafeFile.Reset();
        Directory.CreateDirectory(Saved + ".new");
        Prefs.Set("gold", 5);
        Prefs.Close();
        Prefs.Close();
        Assert.That(SafeFile.AllKept, Is.False);
        Assert.That(lines, Has.Count.EqualTo(1));

        Directory.Delete(Saved + ".new");
        Prefs.Close();
        Assert.That(SafeFile.AllKept);
        Prefs.Open(folder);
        Assert.That(Prefs.Get("gold", 0), Is.EqualTo(5));
    }

    [Test]
    public void A_text_that_is_null_is_none_and_stops_nothing()
    {
        File.WriteAllText(Saved, """{"texts":{"name":null},"floats":null}""");
        Prefs.Open(folder);
        Assert.That(Prefs.Get("name", "none"), Is.EqualTo("none"));
        Prefs.Set("gold", 5);
        Prefs.Flush();
        Prefs.Open(folder);
        Assert.That(Prefs.Get("gold", 0), Is.EqualTo(5));
    }

    [Test]
    public void Nothing_is_written_without_a_change()
    {
        Prefs.Set("gold", 5);
        Prefs.Close();
        File.SetLastWriteTimeUtc(Saved, DateTime.UnixEpoch);
        Prefs.Set("gold", 5);
        Prefs.Delete("silver");
        Prefs.Close();
        Assert.That(File.GetLastWriteTimeUtc(Saved), Is.EqualTo(DateTime.UnixEpoch));
    }

    [Test]
    public void A_game_that_runs_brings_back_what_the_file_has_lost([Values] bool vanished, [Values] bool changes)
    {
        Prefs.Set("stars", 10);
        Prefs.Close();
        string old = File.ReadAllText(Saved);
        Prefs.Set("stars", 36);
        Prefs.Close();
        // It has not changed the stars itself.
        Prefs.Open(folder);
        Prefs.Has("");

        if (vanished) File.Delete(Saved);
        else File.WriteAllText(Saved, old);
        PrefsFile other = new(folder, patience: 0);
        other.Save(new() { ["city"] = "Rome" });
        other.Finish();
        if (changes) Prefs.Set("language", "fr");
        Prefs.Close();
        Prefs.Open(folder);
        Assert.That((Prefs.Get("stars", 0), Prefs.Get("city", "")), Is.EqualTo((36, "Rome")));
    }

    [Test]
    public void A_game_that_runs_brings_back_what_another_one_has_saved_meanwhile()
    {
        PrefsFile other = new(folder, patience: 0);
        other.Save(new() { ["city"] = "Rome" });
        other.Finish();
        Prefs.Close();
        File.Delete(Saved);
        Prefs.Close();
        Prefs.Open(folder);
        Assert.That(Prefs.Get("city", ""), Is.EqualTo("Rome"));
    }

    [Test]
    public void Two_games_never_undo_each_other()
    {
        Prefs.Set("volume", 1);
        Prefs.Set("hint", 1);
        Prefs.Close();
        PrefsFile other = new(folder, patience: 0);
        other.Save(new() { ["volume"] = 2, ["hint"] = null });
        other.Finish();
        Prefs.Set("gold", 5);
        Prefs.Close();
        Prefs.Open(folder);
        Assert.That((Prefs.Get("volume", 0), Prefs.Has("hint"), Prefs.Get("gold", 0)), Is.EqualTo((2, false, 5)));
    }

    [Test]
    public void While_a_slow_disk_writes_only_the_latest_waits()
    {
        using SemaphoreSlim begun = new(0), disk = new(0);
        List<int> written = [];
        int latest = 0;
        LateWriter writer = new(() =>
        {
            int text = latest;
            begun.Release();
            disk.Wait();
            written.Add(text);
        });
        writer.Ask();
        begun.Wait();
        for (latest = 1; latest < 5; latest++) writer.Ask();
        disk.Release(9);
        writer.Finish();
        Assert.That(written, Is.EqualTo([0, 5]));
    }

    [Test]
    public void A_file_that_a_link_names_is_replaced_where_it_lies()
    {
        string place = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "synced")).FullName, "mine.json");
        File.CreateSymbolicLink(Saved, place);
        Prefs.Set("gold", 5);
        Prefs.Close();
        Assert.That((File.ReadAllText(place), new FileInfo(Saved).LinkTarget), Is.EqualTo((File.ReadAllText(Saved), place)));
    }

    [Test]
    public void Another_program_keeps_what_it_saved_meanwhile()
    {
        Prefs.Set("mine", 1);
        Prefs.Set("sold", 1);
        Prefs.Close();
        File.WriteAllText(Saved, """{"texts":{"theirs":"kept"},"ints":{"mine":1,"sold":1}}""");
        Prefs.Set("mine", 2);
        Prefs.Delete("sold");
        Prefs.Flush();
        Prefs.Open(folder);
        Assert.That((Prefs.Get("mine", 0), Prefs.Get("theirs", ""), Prefs.Has("sold")), Is.EqualTo((2, "kept", false)));
    }
}
