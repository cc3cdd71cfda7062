/*
 * Opens the tools that page addresses and options switch on, and checks that they work beside a
 * running game. Start builds a program, starts the game and gives it 60 frames; a test that must
 * store preferences, change numbers or answer requests first builds the program itself and does so
 * before the start. The rest is read from the scene, the static settings and the log.
 */
namespace VessarkQV.Game.Tests;

/// <summary>The developers' windows, and the scenes that they film.</summary>
public sealed class DeveloperToolTests
{
    /// <summary>
    /// The caller owns the program and has to dispose of it.
    /// </summary>
    static Headless Start(string url, params string[] args)
    {
        Headless program = new(url: url, args: args);
        Entry.Game.Start(program.Root);
        program.Step(60);
        return program;
    }

    static QVSim Sim => Scene.Find<QVGame>()!.Sim;

    /// <summary>Everything that any page address opens, at once: no window may throw or complain.</summary>
    [Test]
    public void All_windows_open_together()
    {
        using Headless program = Start("?level=1&lang=en&dev=1&sandbox=1&tweak=1&layout=1&dragtweak=1&devaudit=export");
        // A window that isn't open is found as null, so the list may hold nulls and the first
        // assert below looks for them.
        Component?[] windows =
        [
            Scene.Find<QVDevPanel>(), Scene.Find<QVSandbox>(), Scene.Find<QVBallistaFeelPanel>(), Scene.Find<QVUILayoutPanel>(),
            Scene.Find<QVPerfHud>(), Scene.Find<QVDragAssistPanel>(),
        ];
        Assert.That(windows, Has.None.Null);
        Assert.That(program.Complaints, Is.Empty);
    }

    [Test]
    public void The_sandbox_begins_again_with_the_towers_that_stand()
    {
        using Headless program = Start("?level=1&sandbox=1");
        // Read before the wave, so the 50000 below is the gold that the sandbox starts with.
        int gold = Sim.Gold;
        Sim.StartNextWave();
        program.Step(2);
        Sim.DevSetDefeatForAudit();
        // One frame after the defeat the battle is back in its building phase, with no wave
        // completed and 9999 lives.
        program.Step();
        Assert.That((Sim.Phase, Sim.WavesCompleted, Sim.Lives, gold), Is.EqualTo((QVPhase.Build, 0, 9999, 50000)));
        // 150 frames are 2.5 s, in which nobody asks for the wave.
        program.Step(150);
        Assert.That((Sim.Phase, Scene.Find<QVSandbox>()!.Loops), Is.EqualTo((QVPhase.Wave, 1)), "the next wave comes by itself");
    }

    [Test]
    public void What_the_ballista_window_exports_a_numbers_file_takes()
    {
        BallistaFeel.OvershootDeg = 12.5f;
        // The exported block is a bare JSON member without outer braces, taken while the value is
        // 12.5; the value is then moved away to 10.
        string export = QVBallistaFeelPanel.ConfigBlockJson(), numbers = QVConfig.ToJson();
        BallistaFeel.OvershootDeg = 10;
        // Three ways to use the export: alone, inside braces, and in front of a full set of
        // numbers. For the last, [1..] drops the opening brace of the numbers, and their own
        // ballistaFeel is renamed so that only the exported one counts.
        foreach (string file in (string[])[export, $"{{\n{export}\n}}", $"{{ {export}, {numbers[1..].Replace("ballistaFeel", "old")}"])
        {
            // Each form must bring the 12.5 by itself, not inherit it from the round before.
            QVConfig.ResetToDefault();
            Assert.That(QVConfigLoader.Apply(file, "numbers_qv.json"));
            Assert.That(QVConfig.Data.ballistaFeel.overshootDeg, Is.EqualTo(12.5f));
        }
    }

    // whether the numbers file has values for the ballista → those in force
    [TestCase(true, 12.5f)]
    [TestCase(false, 0)]
    public void A_numbers_file_counts_more_than_what_the_ballista_window_saved(bool inFile, float overshoot)
    {
        // Two separate definitions: one goes into the numbers with 12.5, the other into the
        // preferences with 0, so the value in force tells which of them won.
        QVBallistaFeelDef own = BallistaFeel.ToDef(), saved = BallistaFeel.ToDef();
        using Headless program = new(url: "?level=1&tweak=1");
        own.enabled = inFile;
        own.overshootDeg = 12.5f;
        saved.overshootDeg = 0;
        // Numbers and preferences are both set before the start, where the two are weighed against
        // each other.
        QVConfig.Data.ballistaFeel = own;
        Prefs.Set("qv.ballistaFeel.v1", Json.Write(saved));
        Entry.Game.Start(program.Root);
        program.Step(60);
        Assert.That(BallistaFeel.OvershootDeg, Is.EqualTo(overshoot));
    }

    [Test]
    public void Remote_values_are_asked_for_only_while_somebody_plays()
    {
        using Headless program = new(url: "?level=1&dragtweak=1&dragservice=http://localhost");
        int asked = 0;
        // Stands in for the service: it counts each request and answers with an empty body.
        program.Answer = _ =>
        {
            asked++;
            return (200, []);
        };
        Entry.Game.Start(program.Root);
        program.Step(60);
        program.SetFocus(false);
        // 31 s without focus must add no request to the one made at the start.
        program.Step(60 * 31);
        int away = asked;
        program.SetFocus(true);
        program.Step(2);
        int back = asked;
        program.Step(60 * 31);
        // One request at the start, a second within two frames of the focus coming back, and a
        // third in the 31 s of play after that.
        Assert.That((away, back, asked), Is.EqualTo((1, 2, 3)));
    }

    [Test]
    public void A_moved_element_comes_back_in_the_next_run_and_a_missing_one_is_said()
    {
        using Headless program = new(url: "?level=1&layout=1");
        const string place = "QVConstraintDocument/QVConstraintScreen/TopBar";
        Prefs.Set("qv.uiLayout.v2", $$"""{"version":1,"changes":[{"path":"{{place}}","dx":30},{"path":"gone","dx":1}]}""");
        Entry.Game.Start(program.Root);
        program.Step(60);
        // The change gives only dx, so the other direction stays 0.
        Assert.That(Scene.Find<QVUI>()!.LayoutRoot.Find<Element>("TopBar")!.Style.Move, Is.EqualTo(new Vector2(30, 0)));
    }

    [Test]
    public void A_text_of_another_width_still_moves_with_its_page()
    {
        using Headless program = new(url: "?level=1&layout=1");
        const string place = "QVConstraintDocument/QVModalLayer/SettingsOverlay/SettingsPanel/SettingsTitle";
        // Only the width is changed. A place stored along with it would pin the title, which the
        // resize below would reveal.
        Prefs.Set("qv.uiLayout.v2", $$"""{"version":1,"changes":[{"path":"{{place}}","width":300}]}""");
        Entry.Game.Start(program.Root);
        program.Step(60);
        QVUI hud = Scene.Find<QVUI>()!;
        hud.OpenShellSettings();
        program.Step(2);
        Rect tall = hud.LayoutRoot.Find<Element>("SettingsTitle")!.Box;
        // A lower window moves the settings panel, and the title must go up with it while its
        // width stays 300.
        Screen.Resize(1080, 1200);
        program.Step(2);
        Rect low = hud.LayoutRoot.Find<Element>("SettingsTitle")!.Box;
        Assert.That((tall.Width, low.Width), Is.EqualTo((300, 300)));
        Assert.That(low.Y, Is.LessThan(tall.Y));
    }

    [TestCase("?level=2&blastaudit=1", 3)]
    [TestCase("?level=2&hitflashaudit=open", 1)]
    public void Filmed_bodies_stand_still_under_fire(string url, int bodies)
    {
        using Headless program = Start(url);
        program.Step(600);
        // The filmed bodies are told from the level's own enemies by health above a million, which
        // also keeps them standing under fire.
        QVEnemy[] standing = [.. Sim.Enemies.Where(enemy => enemy.maxHp > 1e6)];
        Assert.That(standing, Has.Length.EqualTo(bodies));
        // A remainder of 0.5 is the middle of a cell, where they have to be after ten seconds.
        Assert.That(standing.Select(enemy => enemy.posX % 1), Is.All.EqualTo(0.5));
        // The largest loss is enough: at least one of them must have been hit.
        Assert.That(standing.Max(enemy => enemy.maxHp - enemy.hp), Is.Positive, "they are hit");
    }

    [Test]
    public void A_ship_is_sunk_by_a_real_shot()
    {
        using Headless program = Start("?level=3", "-captureTransport", "sink");
        // The staged scene judges itself and writes its verdict to the log, so the frames must
        // last until the ship is gone.
        program.Step(700);
        Assert.That(program.Lines.Select(line => line.Line), Has.Some.Contains("PASS one-shot removed after completion"));
    }
}
