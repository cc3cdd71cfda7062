/*
 * Pins down the text that battles leave behind, mostly character by character. QVEventLog writes
 * numbered lines to a sink and finds words for refusals, TelemetrySystem gathers a CSV row for
 * each recorded result, and QVAnalyticsEvent wraps properties into a JSON event. QVLevelRunRecord
 * yields such properties without outer braces, the form that BuildTrackRaw takes. The log's sink
 * and number and the telemetry rows are static, so tests reset them or skip what is already there.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Lines for the study of how people play. The programs that read them depend on every character.</summary>
public sealed class RecordLineTests
{
    [Test]
    public void What_happens_is_logged()
    {
        List<string> lines = [];
        QVEventLog.LineSink = lines.Add;
        // The counter outlives a test, so it is set back for the first line to get number 1.
        QVEventLog.ResetSeq();
        QVSim sim = new(Staged.Road());
        // Without a simulation the line has no battle fields. A null value drops its key, 0.1234
        // is cut to three decimals, and NaN becomes a string because JSON has no number for it.
        QVEventLog.Emit(null, "a \"b\"\n", ("on", true), ("fail", null), ("big", 5_000_000_000), ("x", 0.1234f), ("odd", double.NaN));
        QVEventLog.Emit(sim, "phase", ("from", QVPhase.Wave));
        // The sink is taken away before the last Emit, which must then neither fail nor add a
        // line.
        QVEventLog.LineSink = null;
        QVEventLog.Emit(null, "nobody listens");
        Assert.That(string.Join('\n', lines), Is.EqualTo(
            """
            {"seq":1,"ev":"a \"b\"\u000a","on":true,"big":5000000000,"x":0.123,"odd":"NaN"}
            {"seq":2,"ev":"phase","sim_time":0,"phase":"Build","wave":1,"gold":1000,"lives":20,"from":"Wave"}
            """));
    }

    [Test]
    public void Refusals_have_a_word()
    {
        QVSim sim = new(Staged.Road());
        int arrow = QVValidate.FindTower(sim.Cfg, "arrow");
        sim.Place("arrow", 3, 1);
        // The checks build on each other, as the same battle is changed between them: level 3,
        // back to 1 without gold, a wave running, no lives left. Moving one changes the answers
        // after it.
        Assert.Multiple(() =>
        {
            Assert.That(QVEventLog.BuildDeny(sim, -1, 0, 0), Is.EqualTo("bad_def"));
            Assert.That(QVEventLog.BuildDeny(sim, arrow, 3, 2), Is.EqualTo("path_cell"));
            Assert.That(QVEventLog.BuildDeny(sim, arrow, 3, 1), Is.EqualTo("occupied"));
            // A reason that has no word of its own is still answered, with "unknown".
            Assert.That(QVEventLog.Token(QVBuildBlock.Obstacle), Is.EqualTo("unknown"));
            Assert.That(QVEventLog.UpgradeDeny(sim, 1), Is.EqualTo("no_tower"));
            Assert.That(QVEventLog.UpgradeDeny(sim, 0), Is.EqualTo("unknown"), "nothing speaks against it");
            sim.Towers[0].level = 3;
            Assert.That(QVEventLog.UpgradeDeny(sim, 0), Is.EqualTo("max_level"));
            sim.Towers[0].level = 1;
            sim.MechSpendGold(sim.Gold);
            Assert.That(QVEventLog.UpgradeDeny(sim, 0), Is.EqualTo("gold"));
            Assert.That(QVEventLog.StartWaveDeny(sim), Is.EqualTo("unknown"));
            sim.StartNextWave();
            Assert.That(QVEventLog.StartWaveDeny(sim), Is.EqualTo("not_build_phase"));
            sim.MechDeductLives(20);
            // There is no tower 9, yet the answer is about the phase, so the phase is looked at
            // before the tower.
            Assert.That(QVEventLog.SellDeny(sim, 9), Is.EqualTo("phase_over"));
        });
    }

    [Test]
    public void Cells_are_described()
    {
        QVSim sim = new(Staged.Road());
        sim.Place("arrow", 3, 1).level = 2;
        // The two numbers differ on purpose: the description names the workshop by createdOrder,
        // 7, and not by targetId.
        sim.RegisterRoadsideTarget(new() { targetId = 1, cellX = 5, cellY = 1, kind = 1, createdOrder = 7 });
        Assert.That(new[] { (-1, 0), (3, 1), (5, 1), (5, 2), (5, 4) }.Select(cell => QVEventLog.Describe(sim, cell.Item1, cell.Item2)),
            Is.EqualTo(new[] { ("outside", null), ("tower", "arrow:lv2"), ("workshop", "workshop#7"), ("path", null), ("empty", null) }));
    }

    [Test]
    public void Finished_battles_are_counted()
    {
        // Rows may already hold results of other tests, so only those added from here on are
        // compared.
        int before = TelemetrySystem.Rows.Count;
        DateTime time = new(2026, 3, 1, 14, 5, 9);
        // An empty experiment id is written as "baseline". The session is the start time and the
        // first six digits of the Guid, and the mechanics are joined by a plus sign, since a comma
        // would split the CSV column.
        TelemetrySystem.BeginExperiment("", ["b1_econ", "probe"], time, new("0a1b2c3d-0000-0000-0000-000000000000"));
        TelemetrySystem.RecordRestart();
        TelemetrySystem.RecordResult("loss", 4, time);
        // A new experiment sets the restarts back to 0; null mechanics leave the last column
        // empty.
        TelemetrySystem.BeginExperiment("b1", null, time, Guid.Empty);
        TelemetrySystem.RecordResult("win", 10, time);
        Assert.That(string.Join('\n', TelemetrySystem.Rows.Skip(before)), Is.EqualTo(
            """
            2026-03-01T14:05:09Z,baseline,20260301140509-0a1b2c,loss,4,1,b1_econ+probe
            2026-03-01T14:05:09Z,b1,20260301140509-000000,win,10,0,
            """));
        Assert.That(TelemetrySystem.ExportCsv(),
            Does.StartWith("ts_utc,expid,session,result,death_wave,restarts,mechanics\n").And.EndsWith(",0,\n"));
    }

    /// <summary>
    /// The 7.9 milliseconds show that the time is cut and not rounded: it is written as .007.
    /// </summary>
    static readonly DateTime moment = new DateTime(2026, 3, 1, 14, 5, 9).AddMilliseconds(7.9);

    [Test]
    public void An_event_is_sent()
    {
        // Left out are the null value, the empty key and the caller's #zone_offset, whose place
        // the argument 5.75 takes. Only quotes and control characters need escapes here; the slash
        // and the Chinese letters stay. The float is written as 0.1, without the digits it would
        // gain as a double.
        KeyValuePair<string, object?>[] properties =
            [new("label", "Ein\tZug\u0001/罗马"), new("none", null), new("", 1), new("#zone_offset", 3), new("ms", 120.0), new("f", 0.1f)];
        Assert.That(QVAnalyticsEvent.BuildTrack("ui_press", "p\"1", moment, 5.75, "", properties), Is.EqualTo(
            """
            {"#type":"track","#event_name":"ui_press","#time":"2026-03-01 14:05:09.007","#distinct_id":"p\"1",
            "properties":{"#zone_offset":5.75,"label":"Ein\tZug\u0001/罗马","ms":120,"f":0.1}}
            """.ReplaceLineEndings("")));
    }

    /// <summary>
    /// The stored text goes in as it is. The comma belongs to it, because after an empty text a
    /// lone comma would break the JSON.
    /// </summary>
    [TestCase("", "")]
    [TestCase("\"a\":1", ",\"a\":1")]
    public void A_run_is_sent_as_it_was_stored(string raw, string written) =>
        Assert.That(QVAnalyticsEvent.BuildTrackRaw("level_play", "p", moment, -3.5, "ab", raw), Is.EqualTo(
            """
            {"#type":"track","#event_name":"level_play","#time":"2026-03-01 14:05:09.007","#distinct_id":"p","#uuid":"ab",
            "properties":{"#zone_offset":-3.5
            """.ReplaceLineEndings("") + written + "}}"));

    /// <summary>
    /// NaN turns into null here, unlike in the event log. A large float is written out, where its
    /// own ToString would give 1E+08.
    /// </summary>
    [TestCase(true, "true")]
    [TestCase(-5, "-5")]
    [TestCase(0.0001, "0.0001")]
    [TestCase(0.00001, "1E-05")]
    [TestCase(1e8f, "100000000")]
    [TestCase(double.NaN, "null")]
    public void Values_are_short(object value, string text) => Assert.That(QVAnalyticsEvent.Value(value), Is.EqualTo(text));

    [Test]
    public void A_run_is_recorded()
    {
        QVLevelRunRecord run = new() { AppVersion = "1.0", LevelId = "ostia", LevelIndex = 2, StartedAtMs = 1_766_499_334_123 };
        // Until the run has ended, end_t is -1, and lives_left is -1 although Lives is 0. After
        // the victory below, lives_left repeats Lives.
        run.Outcome = QVLevelRunRecord.OutcomeInterrupted;
        Assert.That(run.ToPropertiesJson(), Is.EqualTo(
            """
            "game":"VessarkQV","app_version":"1.0","level_id":"ostia","level_index":2,"endless":false,"started_at_ms":1766499334123,
            "end_t":-1,"play_seconds":0,"outcome":"interrupted","lives_left":-1,"wave":0,"lives":0,"gold":0,"stars":0,
            "action_count":0,"actions":[]
            """.ReplaceLineEndings("")));

        // Level 0 and a null perk are left out of the action. Seconds keep two decimals: 20.126
        // becomes 20.13, and 61.005 becomes 61.
        run.Add(new(7, 20.126, QVLevelRunRecord.ActBuild, 3, 4, "arrow", 0, null, 1));
        run.Add(new(9.5, 33.3333, QVLevelRunRecord.ActPerk, 3, 4, "arrow", 1, "eagle", 2));
        run.Outcome = QVLevelRunRecord.OutcomeVictory;
        run.Lives = 12;
        run.EndT = 61.005;
        run.Seconds = 61.005;
        Assert.That(run.ToPropertiesJson(), Does.EndWith(
            """
            "end_t":61,"play_seconds":61,"outcome":"victory","lives_left":12,"wave":0,"lives":12,"gold":0,"stars":0,"action_count":2,
            "actions":[{"t":7,"ts":20.13,"act":"build","x":3,"y":4,"wave":1,"tower":"arrow"},
            {"t":9.5,"ts":33.33,"act":"perk","x":3,"y":4,"wave":2,"tower":"arrow","level":1,"perk":"eagle"}]
            """.ReplaceLineEndings("")));
    }

    /// <summary>
    /// A finger may stray 24 pixels before the press is a drag; 350 milliseconds are already long.
    /// </summary>
    [TestCase(100, 25, "drag")]
    [TestCase(400, 24, "long")]
    [TestCase(350, 0, "long")]
    [TestCase(349.9, 0, "tap")]
    public void A_press_is_a(double milliseconds, double pixels, string kind) =>
        Assert.That(QVUiPress.Classify(milliseconds, pixels), Is.EqualTo(kind));
}
