/*
 * Runs Prefs on a real file in a temporary folder and checks what survives damage, a blocked disk,
 * and files that another run or computer puts in its place. A test sets values or changes the file
 * behind the back of Prefs, lets Flush, Save or Close write, and calls Start again to read what
 * the next run would see. Prefs, KeptCopy and the log are shared by all tests, so Begin and End
 * reset or unhook them.
 */
namespace Engine.Tests;

/// <summary>Nothing that happens to the program or its disk may cost the player a saved game.</summary>
public class PrefsTests
{
    /// <summary>
    /// Only "stars" counts as the saved game here: a file that differs in it is worth a copy, one
    /// that differs in "volume" is not.
    /// </summary>
    static readonly Game tower = new("tower", _ => { }) { Prefs = "prefs.json", Saves = ["stars"] };

    readonly List<string> lines = [];
    string folder = "";

    string Saved => Path.Combine(folder, "prefs.json");
    /// <summary>
    /// Copies are compared by their contents, so the tests do not depend on how a copy is named
    /// after ".late".
    /// </summary>
    IEnumerable<string> Copies => Directory.GetFiles(folder, "*.late*").Select(File.ReadAllText);

    [SetUp]
    public void Begin()
    {
        folder = Directory.CreateTempSubdirectory().FullName;
        lines.Clear();
        Log.Written += Note;
        KeptCopy.Reset();
        Start();
    }

    [TearDown]
    public void End()
    {
        Log.Written -= Note;
        Prefs.Forget();
        Directory.Delete(folder, true);
    }

    /// <param name="saved">What lies there when the game begins; null: what the last run has left.</param>
    void Start(string? saved = null)
    {
        // Memory is emptied first, so that what a test reads afterwards can only come from the
        // file.
        Prefs.Forget();
        if (saved != null) File.WriteAllText(Saved, saved);
        Prefs.Open(folder, tower);
        // It reads in the background, and would meet the half-written file of a test.
        Prefs.Has("");
    }

    /// <summary>As the game does while it runs, and waits for the disk.</summary>
    static void Save()
    {
        // Flush leaves the writing to the background; without the wait, a test could look at the
        // file too early.
        Prefs.Flush();
        LateWriter.FinishAll();
    }

    void Note(LogLevel level, string line) => lines.Add($"{level}: {line}");

    [Test]
    public void Values_keep_their_kind()
    {
        Prefs.Set("float", 1f);
        Prefs.Set("none", float.NaN);
        Prefs.Set("int", 1);
        Prefs.Set("text", "\"罗马\"\n1");
        // It is written once before it is deleted, so the deletion has to reach the file as well.
        Prefs.Set("gone", 1);
        Prefs.Flush();
        Prefs.Delete("gone");
        Prefs.Flush();
        Start();

        Assert.That((Prefs.Get("float", 2f), Prefs.Get("none", 2f)), Is.EqualTo((1f, float.NaN)));
        Assert.That((Prefs.Get("int", 2), Prefs.Get("text", "")), Is.EqualTo((1, "\"罗马\"\n1")));
        // Asking for another kind gives the fallback. Each fallback is 2 where 1 is stored, so a
        // silent conversion would show.
        Assert.That((Prefs.Get("float", 2), Prefs.Get("text", 2)), Is.EqualTo((2, 2)));
        Assert.That((Prefs.Get("int", 2f), Prefs.Get("int", "2")), Is.EqualTo((2f, "2")));
        Assert.That((Prefs.Has("int"), Prefs.Has("gone"), Prefs.Has("Int")), Is.EqualTo((true, false, false)));
    }

    [Test]
    public void A_program_killed_while_writing_leaves_the_old_values()
    {
        Prefs.Set("gold", 5);
        Prefs.Close();
        // A new text goes to this file before it replaces the old one. Half of it must neither be
        // read as the values nor stand in the way of the next write.
        File.WriteAllText(Saved + ".new", "{\"ints\": {\"go");
        Start();
        Assert.That(Prefs.Get("gold", 0), Is.EqualTo(5));

        Prefs.Set("gold", 6);
        Prefs.Flush();
        Start();
        Assert.That(Prefs.Get("gold", 0), Is.EqualTo(6));
        Assert.That(lines, Is.Empty);
    }

    /// <summary>
    /// Cut off, empty, and valid JSON that holds no record: each counts as unreadable, is kept word
    /// for word as ".bad", and must not stop later saves.
    /// </summary>
    [TestCase("{\"ints\": {\"go")]
    [TestCase("")]
    [TestCase("null")]
    public void An_unreadable_file_is_kept(string garbage)
    {
        Start(garbage);
        Assert.That(Prefs.Has("gold"), Is.False);
        Assert.That(File.ReadAllText(Saved + ".bad"), Is.EqualTo(garbage));
        Assert.That(lines, Has.Count.EqualTo(1).And.All.StartsWith("Error"));

        Prefs.Set("gold", 5);
        Prefs.Flush();
        Start();
        Assert.That(Prefs.Get("gold", 0), Is.EqualTo(5));
    }

    [Test]
    public void A_file_that_cannot_be_read_is_never_written_over()
    {
        const string saved = """{"writes":1,"ints":{"gold":5}}""";
        Start(saved);
        // The lock makes the reading fail. The 0 that is set meanwhile must not reach the file,
        // not even at Close, when the lock is gone: nobody knows what it would replace.
        using (new FileStream(Saved, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Prefs.Open(folder, tower, patience: 0);
            Prefs.Set("gold", 0);
        }
        Prefs.Close();
        Assert.That(File.ReadAllText(Saved), Is.EqualTo(saved));
        Assert.That(lines, Has.Count.EqualTo(1).And.All.StartsWith("Error"));
    }

    [Test]
    public void A_file_that_is_lost_while_the_game_runs_is_written_anew([Values(null, "{\"ints")] string? garbage, [Values] bool playsOn)
    {
        Start("""{"ints":{"gold":5,"wave":1}}""");
        if (garbage == null) File.Delete(Saved);
        else File.WriteAllText(Saved, garbage);
        // Without this line nothing has changed since the start, and Close must still notice that
        // the file is gone or damaged and write the values from memory.
        if (playsOn) Prefs.Set("wave", 2);
        Prefs.Close();
        // Had a copy been kept, the next run would find the key "untold".
        KeptCopy.KeepUntold();
        Start();
        Assert.That((Prefs.Get("gold", 0), Prefs.Get("wave", 0)), Is.EqualTo((5, playsOn ? 2 : 1)));
        Assert.That(Prefs.Has("untold"), Is.False, "nothing was lost");
    }

    [Test]
    public void A_save_that_comes_while_the_last_write_looks_at_the_file_is_not_forgotten()
    {
        File.WriteAllText(Saved, "{\"ints");
        // Close logs the damage while it looks at the file, and the handler saves at that very
        // moment. This places the save in the middle of the last write without any timing.
        Log.Written += SaveThen;
        Prefs.Close();
        Log.Written -= SaveThen;
        Start();
        Assert.That(Prefs.Get("gold", 0), Is.EqualTo(5));

        static void SaveThen(LogLevel level, string damage)
        {
            Prefs.Set("gold", 5);
            Prefs.Flush();
        }
    }

    // what this run had, what comes → whether something would be lost
    [TestCase(0, """{"texts":{"stars":"36"}}""", true)]
    [TestCase(2, """{"ints":{"stars":36}}""", true)]
    [TestCase(2, """{"writes":99,"ints":{"stars":1}}""", true, Description = "another computer's, which is later")]
    [TestCase(2, """{"writes":99,"ints":{"stars":2,"volume":1}}""", false, Description = "the same game")]
    [TestCase(2, """{"ints":{"volume":1}}""", false)]
    public void Who_plays_on_keeps_his_game_and_a_copy_of_one_that_has_come_meanwhile(int had, string comes, bool copied)
    {
        // With 2 stars here, a file with 1 or 36 is copied, while one with 2 and another volume,
        // or with no stars at all, is not. With none here, 36 is copied even though it is stored
        // as a text.
        if (had > 0) Prefs.Set("stars", had);
        Save();
        for (int time = 1; time <= 2; time++)
        {
            // The second time, the player has moved the copy back, and the game still runs.
            File.Delete(Saved + ".late");
            File.WriteAllText(Saved, comes);
            // The value differs each time, so that there is something to write; without a change,
            // Save would not touch the file.
            Prefs.Set("hint", time);
            Save();
            // One copy in each round: that the same text was copied before does not excuse the
            // second round.
            Assert.That(Copies, copied ? Is.EqualTo([comes]) : Is.Empty);
        }
        Start();
        // The stars of this run win, and 0 means that none were taken over from the file that
        // came.
        Assert.That((Prefs.Get("stars", 0), Prefs.Get("hint", 0)), Is.EqualTo((had, 2)));
    }

    // whether this run has played, too; the name of the marks that the other one left → whether a copy is kept
    [TestCase(false, "runs", false)]
    [TestCase(true, "runs", true)]
    [TestCase(false, "", true, Description = "an older program's, which leaves none")]
    [TestCase(true, "", true)]
    public void Who_leaves_after_another_computer_has_played_keeps_a_copy_of_what_it_did_not_play_on(bool played, string marks, bool copied)
    {
        string elsewhere = Directory.CreateDirectory(Path.Combine(folder, "elsewhere")).FullName;
        string other = Path.Combine(elsewhere, "prefs.json");
        Prefs.Set("stars", 12);
        Save();
        // The other computer starts from 12 stars, the state that this run also begins with.
        File.Copy(Saved, other);
        Start();
        if (played) Prefs.Set("stars", 13);
        Save();
        string own = File.ReadAllText(Saved);
        // Two runs elsewhere, each with a PrefsFile of its own, so that the file comes from a run
        // that did not itself start from this one's.
        for (int stars = 14; stars <= 15; stars++)
        {
            PrefsFile run = new(elsewhere, tower, patience: 3);
            run.Save(new(run.Content) { ["stars"] = stars });
            run.Close();
        }
        // Replacing "runs" by itself changes nothing. Replacing it by an empty text takes the
        // marks their name, so they can no longer show whether the other computer played on from
        // here.
        File.WriteAllText(Saved, File.ReadAllText(other).Replace("runs", marks));
        Prefs.Close();
        KeptCopy.KeepUntold();
        Assert.That(Copies, copied ? Is.EqualTo([own]) : Is.Empty);
        Start();
        // The file from elsewhere stays, with its 15 stars. The player is told only if this run
        // had played: a copy kept merely because the marks are missing leaves no "untold".
        Assert.That((Prefs.Get("stars", 0), Prefs.Has("untold")), Is.EqualTo((15, played)));
    }

    [Test]
    public void A_file_of_an_older_program_is_the_older_one()
    {
        const string other = """{"ints":{"stars":1}}""";
        Start("""{"ints":{"stars":13}}""");
        File.WriteAllText(Saved, other);
        Prefs.Close();
        // This run has changed nothing, yet its 13 stars stay and the text with 1 goes to the
        // copy.
        Assert.That((Prefs.Get("stars", 0), Copies.Single()), Is.EqualTo((13, other)));
    }

    [Test]
    public void What_another_game_of_an_older_program_writes_stays()
    {
        Start("""{"ints":{"stars":13,"city":1}}""");
        // The stars are equal and "city" is no save of this game, so the foreign change stays and
        // this run's 1 is not written over it.
        File.WriteAllText(Saved, """{"ints":{"stars":13,"city":2}}""");
        Prefs.Close();
        Start();
        Assert.That(Prefs.Get("city", 0), Is.EqualTo(2));
    }

    [Test]
    public void A_backup_that_is_put_back_over_a_cleared_record_is_kept([Values] bool playsOn)
    {
        Prefs.Set("stars", 36);
        Save();
        string backup = File.ReadAllText(Saved);
        Prefs.Delete("stars");
        Save();
        File.WriteAllText(Saved, backup);
        // Whether or not something else changes, the cleared record stays cleared and the backup
        // goes to a copy.
        if (playsOn) Prefs.Set("language", "fr");
        Prefs.Close();
        Assert.That(Copies, Is.EqualTo([backup]));
        Start();
        Assert.That(Prefs.Has("stars"), Is.False);
    }

    [Test]
    public void A_disk_that_takes_nothing_is_known_until_it_has_taken_all()
    {
        // AllKept is shared by all tests, so what an earlier one left must not count here.
        SafeFile.Reset();
        // A folder under the name of the file that is written first makes each write fail.
        Directory.CreateDirectory(Saved + ".new");
        Prefs.Set("gold", 5);
        Prefs.Close();
        // The second failure adds no line to the log, but the value goes on waiting in memory for
        // the third Close.
        Prefs.Close();
        Assert.That(SafeFile.AllKept, Is.False);
        Assert.That(lines, Has.Count.EqualTo(1));

        Directory.Delete(Saved + ".new");
        Prefs.Close();
        Assert.That(SafeFile.AllKept);
        Start();
        Assert.That(Prefs.Get("gold", 0), Is.EqualTo(5));
    }

    [Test]
    public void A_text_that_is_null_is_none_and_stops_nothing()
    {
        Start("""{"texts":{"name":null},"floats":null}""");
        Assert.That(Prefs.Get("name", "none"), Is.EqualTo("none"));
        Prefs.Set("gold", 5);
        Prefs.Flush();
        Start();
        Assert.That(Prefs.Get("gold", 0), Is.EqualTo(5));
    }

    [Test]
    public void Nothing_is_written_without_a_change()
    {
        Prefs.Set("gold", 5);
        Prefs.Close();
        // An impossible time serves as a mark: any write would replace it. Setting an equal value
        // and deleting what is not there are no changes.
        File.SetLastWriteTimeUtc(Saved, DateTime.UnixEpoch);
        Prefs.Set("gold", 5);
        Prefs.Delete("silver");
        Prefs.Close();
        Assert.That(File.GetLastWriteTimeUtc(Saved), Is.EqualTo(DateTime.UnixEpoch));
    }

    [Test]
    public void The_first_start_with_a_file_of_its_own_takes_the_game_from_the_one_that_all_shared()
    {
        Game town = new("town", _ => { }) { Saves = ["city"] };
        Prefs.Set("city", "Rome");
        Prefs.Set("stars", 1);
        Prefs.Close();
        Prefs.Open(folder, town);
        // Only what the game names in Saves is taken over, so the stars of the other one stay
        // behind.
        Assert.That((Prefs.Get("city", ""), Prefs.Has("stars")), Is.EqualTo(("Rome", false)));
        Prefs.Delete("city");
        Prefs.Close();
        // The shared file still has Rome. A second start must not fetch it again, or a deleted
        // save would come back.
        Prefs.Open(folder, town);
        Assert.That(Prefs.Has("city"), Is.False);
    }

    [Test]
    public void A_damaged_file_that_all_shared_is_left_to_its_owner()
    {
        Prefs.Forget();
        File.WriteAllText(Saved, "{\"ints");
        Prefs.Open(folder, new Game("town", _ => { }) { Saves = ["city"] });
        Prefs.Close();
        KeptCopy.KeepUntold();
        // The path is told under "untold", but the file is not moved away as ".bad", because it
        // belongs to another game.
        Assert.That((Prefs.Get("untold", ""), File.Exists(Saved)), Is.EqualTo((Saved, true)));
    }

    [Test]
    public void While_a_slow_disk_writes_only_the_latest_waits()
    {
        using SemaphoreSlim begun = new(0), disk = new(0);
        List<int> written = [];
        int latest = 0;
        LateWriter writer = new(() =>
        {
            // The value is read before the disk blocks, so a write keeps what was current when it
            // began.
            int text = latest;
            begun.Release();
            disk.Wait();
            written.Add(text);
        });
        writer.Ask();
        // Only once the first write has read its 0 may the number change.
        begun.Wait();
        // Four requests arrive during the first write, and the loop ends with 5. They melt into
        // one write, which reads 5.
        for (latest = 1; latest < 5; latest++) writer.Ask();
        // More than the two that are needed, so that surplus writes would show in the list instead
        // of hanging the test.
        disk.Release(9);
        writer.Finish();
        Assert.That(written, Is.EqualTo([0, 5]));
    }

    [Test]
    public void A_file_that_a_link_names_is_replaced_where_it_lies()
    {
        // The file itself does not exist yet: the link points at nothing until the first write,
        // which must create the target and leave the link a link.
        string place = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "synced")).FullName, "mine.json");
        File.CreateSymbolicLink(Saved, place);
        Prefs.Set("gold", 5);
        Prefs.Close();
        Assert.That((File.ReadAllText(place), new FileInfo(Saved).LinkTarget), Is.EqualTo((File.ReadAllText(Saved), place)));
    }
}
