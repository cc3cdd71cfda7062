/*
 * Checks how the app deals with the world around the game: options, links, locale, a second start,
 * end signals, damaged saves, crashes and logs. The tests that need an app create a Headless host,
 * act on it as a player or the system would, and let frames pass with Step or Wait before they
 * look at the result. App, Prefs, KeptCopy and Log are reached without an instance, so their state
 * belongs to no single test object. That is why some tests call Prefs.Forget at their end, and why
 * those that redirect the console put it back.
 */
namespace Engine.Tests;

sealed class AppTests
{
    [TestCase("", "")]
    [TestCase("lang=en&dev=1", "?lang=en&dev=1")]
    [TestCase("https://example.org/?art=era2", "https://example.org/?art=era2")]
    public void The_page_address_comes_from_its_option(string given, string url)
    {
        using Headless host = new(url: given, args: "-devpanel");
        // A bare query gains its question mark here, while a full address and an empty one come
        // back as given.
        Assert.That(App.PageUrl, Is.EqualTo(url));
        Assert.That(App.Args, Does.Contain("-devpanel"));
    }

    [Test]
    public void Options_and_switches_count_as_a_whole()
    {
        // "-speedy" must not answer for "-speed", and both real names occur several times so that
        // unusable values come before a usable one.
        string[] args = ["-speedy", "9", "-speed", "fast", "-speed", "-1", "-speed", "2", "-gap", "4,5", "-gap", ".5"];
        using Headless host = new(url: "dev=10&Sandbox=1&zoom=1,5", args: args);
        // A switch needs exactly the value 1, so dev=10 is off. Its name is matched whole and
        // without regard to case: Sandbox=1 turns on "sandbox" but not "box".
        Assert.That((App.Switch("dev"), App.Switch("sandbox"), App.Switch("box")), Is.EqualTo((false, true, false)));
        // Option returns the first value as text, "fast". Number passes over "fast", which is no
        // number, and -1, which is below the least, and so arrives at 2.
        Assert.That((App.Option("-speed"), App.Number("-speed", least: 0), App.Option("-sp")), Is.EqualTo(("fast", 2, (string?)null)));
        // With the comma read as a thousands separator, "4,5" would become 45. It is skipped in
        // favour of ".5", and zoom=1,5 falls back to the given 1.
        Assert.That((App.Number("-gap", least: 0.0), App.Asked("zoom", 1f)), Is.EqualTo((0.5, 1f)),
            "a comma makes no number of ten times the size");
    }

    [Test]
    public void Only_web_links_are_opened()
    {
        using Headless host = new();
        // Two web links, one for each scheme, surround a file address and a program name. The host
        // records what would have been opened, in order.
        string[] links = ["https://example.org/a?b=1", "file:///etc/passwd", "notepad.exe", "http://example.org/"];
        foreach (string link in links) App.Open(link);
        Assert.That(host.Opened, Is.EqualTo((string[])["https://example.org/a?b=1", "http://example.org/"]));
    }

    /// <summary>
    /// A script in the locale outweighs the region: HK gives traditional with Hant but simplified
    /// with Hans. Without a script the region decides, and a bare "zh" stays undecided. In a list
    /// such as "en_US:zh_CN" the later Chinese entry does not count.
    /// </summary>
    [TestCase("zh_CN.UTF-8", Language.SimplifiedChinese)]
    [TestCase("zh_TW.UTF-8", Language.TraditionalChinese)]
    [TestCase("zh-Hant-HK", Language.TraditionalChinese)]
    [TestCase("zh_Hans_HK", Language.SimplifiedChinese)]
    [TestCase("zh", Language.Chinese)]
    [TestCase("en_US:zh_CN", Language.Other)]
    [TestCase("C.UTF-8", Language.Other)]
    public void The_systems_language_is_read_from_its_locale(string locale, Language language) =>
        Assert.That(SystemLanguage.Of(locale), Is.EqualTo(language));

    [Test]
    public void A_game_that_runs_is_called_instead_of_started_again()
    {
        using Headless host = new();
        // The inner block disposes all three runs at its end, so the name "chess" is free again
        // for the run created after it.
        using (SingleRun first = new(App.SaveFolder, "chess"))
        {
            using SingleRun other = new(App.SaveFolder, "go");
            using SingleRun second = new(App.SaveFolder, "chess");
            // Runs compete only under the same name in the same folder, so "go" is a first run
            // beside "chess".
            Assert.That((first.IsSecond, other.IsSecond, second.IsSecond), Is.EqualTo((false, false, true)));
            second.CallFirst();
            Assert.That((other.TakeCall(), first.TakeCall()), Is.EqualTo((false, true)));
            Assert.That(second.BecomeFirst(), Is.False);
        }
        using SingleRun next = new(App.SaveFolder, "chess");
        Assert.That(next.IsSecond, Is.False);
    }

    [Test]
    public void A_second_start_may_play_once_the_first_one_has_ended()
    {
        using Headless host = new();
        SingleRun first = new(App.SaveFolder, "chess");
        using SingleRun second = new(App.SaveFolder, "chess");
        // As long as the first run lives, the second has no end to take.
        Assert.That(second.TakeEnd(), Is.False);
        first.Dispose();
        host.Wait(1);
        // The tuple is evaluated from left to right: the end is taken first, and only then does
        // the second run claim the place.
        Assert.That((second.TakeEnd(), second.BecomeFirst()), Is.EqualTo((true, true)));
        using SingleRun third = new(App.SaveFolder, "chess");
        // The claim must hold against newcomers too, or two games could run after a handover.
        Assert.That(third.IsSecond);
    }

    [Test, Platform(Exclude = "Win", Reason = "a folder with an open file cannot vanish there")]
    public void A_game_runs_only_once_also_when_its_folder_has_vanished([Values] bool comesBack)
    {
        using Headless host = new();
        // The new name lies beside the save folder, so the move is a mere renaming that keeps the
        // open lock file with its folder.
        string away = App.SaveFolder + "-away";
        using SingleRun first = new(App.SaveFolder, "chess");
        Directory.Move(App.SaveFolder, away);
        // Called for its effect only: the first run gets a chance to notice that its folder is
        // gone.
        first.TakeCall();
        if (comesBack)
        {
            // Delete throws for a missing folder, so one must exist here again by now. It has to
            // go first, since Directory.Move refuses a target that exists.
            Directory.Delete(App.SaveFolder, recursive: true);
            Directory.Move(away, App.SaveFolder);
        }
        else Directory.Delete(away, recursive: true);
        using SingleRun second = new(App.SaveFolder, "chess");
        Assert.That(second.IsSecond);
    }

    [Test]
    public void A_cleaner_of_empty_files_leaves_the_lock()
    {
        using Headless host = new();
        using SingleRun run = new(App.SaveFolder, "chess");
        Assert.That(new FileInfo(Path.Combine(App.SaveFolder, "chess.running")).Length, Is.Positive);
    }

    [Test]
    public void Signals_of_one_end_let_the_game_save_and_a_later_one_ends_it()
    {
        using Headless host = new();
        using EndSignals end = new();
        // Read from left to right: nothing has come, then two signals in quick succession are both
        // taken as one end, and Came stays true afterwards.
        Assert.That((end.Came, end.Take(), end.Take(), end.Came), Is.EqualTo((false, true, true, true)));
        // Once time has passed, a further signal counts as a new one and Take declines it.
        host.Step(2, seconds: 2);
        Assert.That(end.Take(), Is.False);
    }

    [TestCase("en", "Chess is running already.")]
    [TestCase("zh-TW", "Chess 已經在執行。")]
    public void The_second_start_says_so_until_it_is_closed(string language, string news)
    {
        using Headless host = new(576, 230);
        SecondStart notice = host.Root.Add(new SecondStart("Chess", language));
        host.Step(2);
        // A null exit code means that the run goes on: the notice waits for the player and does
        // not quit by itself.
        Assert.That((host.Read("News"), host.QuitCode), Is.EqualTo((news, (int?)null)));
        host.Tap("Back");
        Assert.That((host.QuitCode, notice.WantsGame), Is.EqualTo((0, true)));
    }

    [Test]
    public void The_player_hears_of_a_damaged_save_and_plays_on([Values] bool byKey)
    {
        using Headless host = new();
        Game chess = new("chess", _ => { });
        Prefs.Open(App.SaveFolder, chess);
        host.Root.Add(new KeptCopy(chess));
        host.Step(2);
        Element notice = Scene.Find<Panel>()!.Root;
        Assert.That(notice.Shown, Is.False);
        // SetAside returns the name of the copy, which the notice must show together with the file
        // that it came from.
        string copy = new SavedText("city").SetAside("{\"gold\": 8");
        host.Step(2);
        Assert.That(notice.Shown);
        Assert.That(host.Read("Card/Copy"), Is.EqualTo($"{copy} (chess.json)"));
        // The Escape key and the button must close the notice alike.
        if (byKey) host.Hold(Key.Escape);
        else host.Tap("Card/GoOn");
        host.Step();
        Assert.That(notice.Shown, Is.False);
        Prefs.Forget();
    }

    /// <summary>n: a notice comes, N: it is closed; m: the window is minimised, M: it comes back.</summary>
    [TestCase("nN")]
    [TestCase("mM")]
    [TestCase("nmNM")]
    [TestCase("nmMN")]
    [TestCase("mnMN")]
    public void The_game_stands_still_until_neither_notice_nor_minimising_hides_it(string events)
    {
        using Headless host = new();
        host.Root.Add(new KeptCopy(new Game("chess", _ => { })));
        Probe.New(host.Root, "a");
        host.Step(2);
        // Look also empties the record, so the calls made while the scene started do not reach the
        // first Heard.
        Probe.Look();
        Happen(events[0]);
        // This probe is created when the game already stands still, and it must be told so all the
        // same.
        Probe.New(host.Root, "late");
        // The events between the first and the last must cause no call. In "nmMN" the window comes
        // back while the notice is still open, so the game stays away until N.
        foreach (char next in events[1..^1]) Happen(next);
        host.Step();
        Assert.That(Heard(), Is.EqualTo("a Away True, late Away True"));
        Happen(events[^1]);
        Assert.That(Heard(), Is.EqualTo("a Away False, late Away False"));

        void Happen(char what)
        {
            if (what == 'n') KeptCopy.Tell("board");
            else if (what == 'N') host.Tap("Card/GoOn");
            else host.SetAway(what == 'm');
            host.Step(2);
        }

        // Keeps only the Away calls, so other calls that the probes record do not disturb the
        // comparison.
        static string Heard() => string.Join(", ", Probe.Look().Split(", ").Where(call => call.Contains("Away")));
    }

    [Test]
    public void The_player_hears_once_of_a_damaged_file_and_of_what_came_up_when_the_game_ended()
    {
        using Headless host = new();
        Game chess = new("chess", _ => { }) { Saves = ["board"] }, puzzle = new("puzzle", _ => { });
        // The text breaks off inside a string, as after an interrupted write, so it cannot be
        // parsed.
        File.WriteAllText(Path.Combine(App.SaveFolder, "chess.json"), """{"texts":{"board":"e4""");
        Assert.That((Tells(chess), Tells(chess)), Is.EqualTo((true, false)));

        // No notice is in the scene now, as Tells has destroyed its node. The news must outlast
        // Loop.End and wait for the next start of chess, without showing up in puzzle.
        KeptCopy.Tell("board.late");
        Loop.End();
        Assert.That((Tells(puzzle), Tells(chess), Tells(chess)), Is.EqualTo((false, true, false)));
        Prefs.Forget();

        // Plays one start of a game: forget what is in memory, open the saves, add the notice and
        // see whether it shows. The node is destroyed and a frame passes, so the next call finds
        // its own panel and not this one.
        bool Tells(Game game)
        {
            KeptCopy.Reset();
            Prefs.Open(App.SaveFolder, game);
            Node node = new("Game", host.Root);
            node.Add(new KeptCopy(game));
            host.Step(2);
            bool tells = Scene.Find<Panel>()!.Root.Shown;
            node.Destroy();
            host.Step();
            return tells;
        }
    }

    [Test]
    public void The_player_hears_once_of_another_computers_game_and_always_of_his_own_that_gave_way([Values] bool playsOn)
    {
        using Headless host = new();
        Game chess = new("chess", _ => { }) { Saves = ["board"] };
        string saved = Path.Combine(App.SaveFolder, "chess.json");
        Prefs.Open(App.SaveFolder, chess);
        host.Root.Add(new KeptCopy(chess));
        Prefs.Set("board", "e4");
        // Another computer's file arrives, with a different board and a write count of 9, before
        // the player's own "e4" is flushed.
        File.WriteAllText(saved, """{"writes":9,"texts":{"board":"d4"}}""");
        Prefs.Flush();
        // Finishes the pending writing before the frames run, so the notice does not depend on how
        // fast the disk is.
        LateWriter.FinishAll();
        host.Step(2);
        Assert.That(Scene.Find<Panel>()!.Root.Shown);

        // A second foreign file comes just before the end, when no frame is left to show a notice.
        // Only the case without a move of the player's own leaves the key "untold" behind.
        File.WriteAllText(saved, """{"writes":99,"texts":{"board":"d4 d5"}}""");
        if (playsOn) Prefs.Set("board", "e4 e5");
        Loop.End();
        Assert.That(Prefs.Has("untold"), Is.EqualTo(!playsOn));
        Prefs.Forget();
    }

    [TestCase(new string[0], "level.txt(3): no number", null)]
    [TestCase(new[] { "-captureShot", "never.png" }, null, 1)]
    public void A_mistake_in_a_file_takes_the_games_place_or_ends_an_unattended_run(string[] args, string? says, int? code)
    {
        using Headless host = new(args: args);
        host.Root.Add(new Author());
        host.Step(2);
        // The null-conditional chain gives null where no panel or label exists, which is what the
        // unattended run expects besides exit code 1.
        Assert.That((Scene.Find<Panel>()?.Root.Find<Label>("Mistake")?.Text, host.QuitCode), Is.EqualTo((says, code)));
    }

    sealed class Author : Component
    {
        /// <summary>
        /// The label must show the outer message, which names file and line, and not that of the
        /// inner exception.
        /// </summary>
        protected override void Start() => throw new BrokenDataException("level.txt(3): no number", new FormatException());
    }

    [Test]
    public void A_crash_leaves_its_text_and_what_came_before()
    {
        using Headless host = new();
        TextWriter console = Console.Error;
        Console.SetError(TextWriter.Null); // A crash report in the output would look like a failed test.
        using (LogFile log = new(App.SaveFolder, "chess", desktop: ""))
        {
            for (int i = 1; i <= 200; i++) Log.Info($"line {i}.");
            log.Crash(new FormatException("no number"));
        }
        Console.SetError(console);
        string report = File.ReadAllText(Path.Combine(App.SaveFolder, "Vessark crash.txt"));
        Assert.That(report, Does.Contain("FormatException: no number").And.Contain("line 101.\n").And.Contain("line 200.\n"));
        Assert.That(report, Does.Not.Contain("line 100."));
        Assert.That(File.ReadLines(Path.Combine(App.SaveFolder, "chess.log")).Take(200).Last(), Is.EqualTo("line 200."));
    }

    [Test]
    public void Half_a_character_stops_neither_the_game_nor_the_report_of_its_crash()
    {
        using Headless host = new();
        TextWriter console = Console.Error;
        Console.SetError(TextWriter.Null);
        using (LogFile log = new(App.SaveFolder, "chess", desktop: ""))
        {
            // A lone surrogate has no UTF-8 form, and a strict encoder would throw on it. It must
            // become the replacement character U+FFFD instead.
            Log.Warn("a key \ud800.");
            // The exception's message holds the same half character, so writing the report is put
            // to the test as well.
            log.Crash(new FormatException("\ud800"));
        }
        Console.SetError(console);
        Assert.That(File.ReadAllText(Path.Combine(App.SaveFolder, "Vessark crash.txt")), Does.Contain("a key \ufffd."));
    }

    [Test, Platform("Linux")]
    public void A_full_disk_does_not_stop_the_game()
    {
        using Headless host = new();
        // Every write to /dev/full fails as if no space were left, and the link makes the log
        // write there.
        File.CreateSymbolicLink(Path.Combine(App.SaveFolder, "chess.log"), "/dev/full");
        // The using declaration lies inside the delegate, so creating, writing and closing the log
        // must all pass without an exception.
        Assert.DoesNotThrow(() =>
        {
            using LogFile log = new(App.SaveFolder, "chess", desktop: "");
            Log.Info("line");
        });
    }

    [Test]
    public void A_detail_is_in_the_file_but_not_on_the_console()
    {
        using Headless host = new();
        TextWriter console = Console.Out;
        StringWriter seen = new();
        Console.SetOut(seen);
        using (LogFile log = new(App.SaveFolder, "chess", desktop: ""))
        {
            Log.Detail("detail");
            Log.Info("line");
        }
        // Put back before the assertions, so a failing one does not leave the console redirected
        // for later tests.
        Console.SetOut(console);
        Assert.That(seen.ToString(), Is.EqualTo("line" + Environment.NewLine));
        Assert.That(File.ReadAllLines(Path.Combine(App.SaveFolder, "chess.log")), Is.EqualTo((string[])["detail", "line"]));
    }

    [Test]
    public void A_closed_terminal_does_not_stop_the_game()
    {
        using Headless host = new();
        TextWriter console = Console.Out;
        Console.SetOut(new ClosedTerminal());
        try
        {
            using LogFile log = new(App.SaveFolder, "chess", desktop: "");
            Assert.DoesNotThrow(() => Log.Info("line"));
        }
        finally
        {
            Console.SetOut(console);
        }
        // The line must reach the file even though the console threw on the same call.
        Assert.That(File.ReadAllLines(Path.Combine(App.SaveFolder, "chess.log")), Is.EqualTo((string[])["line"]));
    }

    sealed class ClosedTerminal : StringWriter
    {
        /// <summary>
        /// Log.Info meets this exception when it writes its line, as it would with a terminal that
        /// has gone.
        /// </summary>
        public override void WriteLine(string? line) => throw new IOException("Input/output error");
    }
}
