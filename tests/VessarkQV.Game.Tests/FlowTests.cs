/*
 * Plays whole stretches of the game through a Campaigner, which starts it with a query string and
 * stored preferences, presses its buttons by name and lets time pass. The tests then compare what
 * the player sees with the flow, the battle and what was stored. Flow, Driver and Sim come in
 * through the static usings and are read while a Campaigner lives, so each test makes one first.
 * Battles are mostly cut short by the Dev methods of the simulation. March and WinFirstLevel lead
 * from the choice of levels into a battle or a fresh victory.
 */
using Player;
using static VessarkQV.Game.QVCampaignUI;
using static VessarkQV.Game.QVFlow;
using static VessarkQV.Game.Tests.Behind;

namespace VessarkQV.Game.Tests;

/// <summary>The way through the game, as a player goes it, and what is left of it when he comes back.</summary>
public sealed class FlowTests
{
    /// <summary>
    /// Keys of the stored preferences. The progress is "qv1" and then the stars of each level in
    /// turn: "qv1:2" gives the first level two, and with "qv1:1:0" the first is won and the second
    /// is not.
    /// </summary>
    const string Progress = "vessarkqv.progress.v1", OpenRun = "qv_level_run";

    [Test]
    public void From_the_menu_through_a_battle_to_the_next_and_into_an_endless_one()
    {
        using Campaigner player = new("?lang=en", (Progress, "qv1:2"));
        player.Tap("Start");
        player.Reach(State.LevelSelect);
        player.Tap("LevelCard0");
        player.Reach(State.Prep);
        player.Tap("PrepReady");
        player.Tap("PrepStart");
        player.Reach(State.Dialogue);
        player.Tap("DialogueSkip");
        player.Reach(State.Playing);

        // Gives the difference, so that exactly five lives are left whatever the level began with.
        // That victory is worth fewer stars than the two already stored.
        Sim.DevGiveLives(5 - Sim.Lives);
        Sim.DevSetVictoryForAudit();
        player.Wait(2.9f);
        Assert.That(Flow.Current, Is.EqualTo(State.Playing), "a victory is enjoyed for three seconds");
        // 2.9 and 0.2 seconds make 3.1, just past the three seconds of celebration.
        player.Wait(0.2f);
        Assert.That(Flow.Current, Is.EqualTo(State.Result));
        Assert.That(Flow.Progress.StarsFor(0), Is.EqualTo(2), "worse than before, and no loss");

        player.Tap("ResultToLevels");
        player.Reach(State.LevelSelect);
        player.Tap("SelectBack");
        player.Tap("Endless");
        player.Tap("LevelCard0");
        player.Tap("PrepReady");
        player.Tap("PrepStart");
        // An endless battle begins without State.Dialogue in between, though the same level had a
        // speech to skip the first time.
        player.Reach(State.Playing);
        Assert.That(Driver.Endless);
        Sim.DevSetDefeatForAudit();
        // A defeat is not celebrated: the result is there after a twentieth of a second.
        player.Wait(0.05f);
        Assert.That(Flow.Current, Is.EqualTo(State.Result));
        Assert.That(player.Complaints, Is.Empty);
    }

    /// <summary>
    /// Nothing is stored here, so the first level teaches packing as well as fighting. The player
    /// has to drag both towers into the rack before he can march.
    /// </summary>
    [Test]
    public void A_new_player_packs_as_he_is_taught_and_marches()
    {
        using Campaigner player = new();
        player.Tap("Start");
        player.WaitFor("LevelCard0");
        Rect landmark = player.Look("CardLandmark0")!.Bounds;
        // Pressed ten units below the upper edge of the landmark, not on the card's centre, so the
        // picture too has to pass the press on to its card.
        player.Press(new Vector2(landmark.Center.X, landmark.Y + 10));
        player.Tap("PrepReady");
        player.Tap("DialogueSkip");
        player.Drag("ArsenalTile_house", "RackSlot0");
        player.Drag("ArsenalTile_arrow", "RackSlot1");
        player.Tap("PrepStart");
        player.Tap("DialogueSkip");
        Assert.That(player.Sees("DialogueSpeech"), "the lesson follows at once, and nothing blinks");
        Assert.That(player.Look("DialoguePortraitLeft")!.Style.Opacity, Is.EqualTo(1));
        // A bare press at the same place right after the tap, as the second half of a double
        // click. It must not skip the lesson that has just taken the place of the first speech.
        player.Press(player.Look("DialogueSkip")!.Bounds.Center);
        Assert.That(player.Sees("DialogueSpeech"), "a double click skips one speech");
        player.Reach(State.Playing);
        Assert.That(player.Complaints, Is.Empty);
    }

    /// <summary>Enemies would stop there for ever.</summary>
    [Test]
    public void A_level_with_a_gap_in_its_road_is_not_played()
    {
        // The middle row has road at columns 0 and 1, none at 2, and road again from 3 on. An
        // enemy from (0,1) therefore gets to (1,1) and no further, and these are the two cells the
        // message has to name.
        Assert.That(QVCampaignConfig.ApplyJson("""
            {"levels": [{"id": "gap", "starLives2": 1, "starLives3": 1, "gridCols": 6, "gridRows": 3, "waypoints": [0, 1, 4, 1],
            "spawns": [0, 1], "goal": [4, 1], "road": ["......", "##.###", "......"]}]}
            """, "file"));
        using Campaigner player = new("?lang=en", (Progress, "qv1:2"));
        foreach (string button in (string[])["Start", "LevelCard0", "PrepReady", "PrepStart"]) player.Tap(button);
        player.WaitUntil(() => player.Sees("Mistake"), "a page that says so");
        Assert.That(player.Read("Mistake"), Does.EndWith("enemies from (0,1) find no way to the exit and stop at (1,1)"));
    }

    // the way there, its last button five times a second → where that leads
    [TestCase("Start LevelCard0 PrepReady ArsenalClose", 7, ScreenId.Menu)]
    [TestCase("Start LevelCard0 PrepReady ArsenalClose", 2, ScreenId.LevelSelect)]
    [TestCase("Start LevelCard0 PrepReady", 2, ScreenId.Arsenal)]
    [TestCase("MenuSettings SettingsClose", 2, ScreenId.Menu)]
    public void Quick_presses_go_on_as_soon_as_a_page_was_seen(string way, int times, ScreenId end)
    {
        using Campaigner player = new("?lang=en", (Progress, "qv1:2"));
        // Only the last button of the way is drummed. Two presses on ArsenalClose leave just the
        // arsenal; seven take about 1.4 seconds at five a second, long enough to go on from the
        // choice of levels to the menu.
        player.Drum(way, times);
        // Lets a change of page that the last press began come to its end.
        player.Wait(1);
        Assert.That(Scene.Find<QVCampaignUI>()!.Current, Is.EqualTo(end));
    }

    [Test]
    public void Two_quick_presses_on_the_start_arrow_start_the_battle()
    {
        using Campaigner player = new("?lang=en&level=4");
        player.Reach(State.Playing);
        player.Drum("StartWave", 2);
        // The second press must not be taken for a wish to pause the wave that the first one
        // started.
        Assert.That((Driver.WaveRunning, Driver.WavePaused), Is.EqualTo((true, false)));
    }

    /// <summary>
    /// Loses the same battle twice: once to learn where the retry button comes to lie, and once to
    /// press that place from the first moment of the result, before the button need be there. None
    /// of the early presses may lead anywhere else.
    /// </summary>
    [Test]
    public void Who_taps_on_through_a_defeat_can_try_again()
    {
        Vector2 again;
        using (Campaigner player = Lose())
        {
            player.WaitFor("ResultRetry");
            again = player.Look("ResultRetry")!.Bounds.Center;
        }

        using (Campaigner player = Lose())
        {
            // At most thirty presses, 0.2 seconds apart, make six seconds. The loop ends as soon
            // as a press leaves the result, so nothing is pressed on the page that follows.
            for (int i = 0; i < 30 && Flow.Current == State.Result; i++)
            {
                player.Press(again);
                player.Wait(0.2f);
            }
            Assert.That(Flow.Current, Is.EqualTo(State.Prep));
        }

        static Campaigner Lose()
        {
            Campaigner player = new("?lang=en", (Progress, "qv1:1:0"));
            player.Tap("Start");
            March(player, "LevelCard0");
            Sim.DevSetDefeatForAudit();
            player.Reach(State.Result);
            return player;
        }
    }

    /// <summary>
    /// The boss gets in while twenty lives are left and still ends the battle, which the result
    /// explains. The grunt only takes the last life, an ordinary defeat, and the cause stays empty.
    /// </summary>
    [TestCase("boss", 20, "Got in: Elephant Keeper.\nOne such enemy ends the battle")]
    [TestCase("grunt", 1, "")]
    public void A_result_names_the_enemy_that_ended_the_battle_alone(string kind, int lives, string cause)
    {
        using Campaigner player = new("?lang=en", (Progress, "qv1:1:1:1:0"));
        player.Tap("Start");
        March(player, "LevelCard3");
        Sim.DevGiveLives(lives - Sim.Lives);
        player.Tap("StartWave");
        // An enemy has to be on the map before Enemies[0] can be read.
        player.Wait(1);
        Sim.TryGetGoalCell(out int x, out int y);
        QVEnemy first = Sim.Enemies[0];
        // Turns the enemy that is already walking into the wanted kind and sets it in the middle
        // of the goal cell, hence the halves, instead of waiting for such a one to come and cross
        // the map.
        first.defIndex = QVValidate.FindEnemy(Sim.Cfg, kind);
        first.posX = x + 0.5;
        first.posY = y + 0.5;
        player.WaitFor("ResultRetry");
        Assert.That(player.Read("ResultCause"), Is.EqualTo(cause));
    }

    [Test]
    public void A_battle_that_was_abandoned_stands_still()
    {
        using Campaigner player = new("?lang=en&level=4");
        player.Reach(State.Playing);
        // Held here so that the same battle can be looked at after the flow has left it.
        QVSim sim = Sim;
        sim.StartNextWave();
        player.Wait(2);
        Flow.AbandonRun();
        double then = sim.Time;
        player.Wait(30);
        // The phase is still Wave: the battle was neither won nor lost, it only gets no more time,
        // not even in thirty seconds.
        Assert.That((Flow.Current, sim.Time - then, sim.Phase), Is.EqualTo((State.Menu, 0.0, QVPhase.Wave)));
        Assert.That(player.Said, Has.None.StartsWith("[telemetry]"), "nobody has lost");
    }

    [Test]
    public void Who_starts_over_prepares_again()
    {
        using Campaigner player = new("?lang=en", (Progress, "qv1:1:0"));
        player.Tap("Start");
        player.Tap("LevelCard2");
        player.Wait(0.5f);
        // The second level has no star yet, so the tap on the third card leads nowhere.
        Assert.That(Flow.Current, Is.EqualTo(State.LevelSelect), "the third level is locked");
        WinFirstLevel(player);
        Assert.That(player.Sees("TriumphBanner"));
        // Restarts while the victory is still celebrated, so the banner is up and has to be gone
        // when the next battle opens.
        Flow.RestartLevel();
        Assert.That(Flow.Current, Is.EqualTo(State.Prep));
        Assert.That(Scene.Roots.Any(root => root.Name == "BoardRoot"), Is.False, "no board is made before the player marches");
        player.Tap("PrepReady");
        player.Tap("PrepStart");
        player.Reach(State.Dialogue);
        Assert.That(player.Sees("TriumphBanner"), Is.False, "the next battle is not won yet");
    }

    /// <summary>
    /// WinFirstLevel stops one second into the three of the celebration, when no result has been
    /// shown yet. Each way out has to store the victory by itself and close the record of the run.
    /// </summary>
    [TestCase("abandons")]
    [TestCase("restarts")]
    [TestCase("quits")]
    public void A_victory_counts_for_a_player_who_leaves_while_it_is_celebrated(string leaving)
    {
        using Campaigner player = new("?lang=en", (Progress, "qv1:1:0"));
        player.Tap("Start");
        WinFirstLevel(player);
        if (leaving == "abandons") Flow.AbandonRun();
        else if (leaving == "restarts") Flow.RestartLevel();
        else App.Quit();
        player.Wait(0.1f);
        // The first level went in with one star and comes out with two, so the victory itself was
        // written down.
        Assert.That(Prefs.Get(Progress, ""), Does.StartWith("qv1:2"));
        Assert.That(Prefs.Has(OpenRun), Is.False, "or the next start would report an interrupted battle");
    }

    [Test]
    public void What_a_slow_frame_brings_to_a_battle_is_seen_from_its_beginning()
    {
        using Campaigner player = new("?lang=en&level=4");
        player.Reach(State.Playing);
        Sim.StartNextWave();
        // Stall brings five seconds in a single frame. What that frame starts must not be over by
        // the time it is first drawn.
        player.Stall(5);
        Assert.That(player.Sees("WaveAnnouncer"));

        Sim.DevSetVictoryForAudit();
        // Five seconds are more than the three of the celebration, and still the flow may not
        // leave the battle.
        player.Stall(5);
        Assert.That(Flow.Current, Is.EqualTo(State.Playing), "a victory is still enjoyed");
        player.Stall(2.5f);
        Assert.That(player.Sees("TriumphBanner"));
    }

    [Test]
    public void The_scout_speaks_of_the_dawn_once_the_wave_is_called_out_and_the_hand_is_free()
    {
        using Campaigner player = new("?lang=en", (Progress, "qv1:1:1"), ("vessarkqv.tutorial2.v1", "1"));
        player.Tap("Start");
        March(player, "LevelCard1");
        // The loop below sends all waves out almost together, and so many enemies must not end the
        // battle by getting in.
        Sim.DevGiveLives(1000);
        while (Sim.CurrentWaveNumber < Sim.WavesTotal)
        {
            Sim.StartNextWave();
            // One step between two starts takes the battle to its last wave without playing any of
            // them out.
            Sim.Tick(BattleSteps.SimStep);
        }
        player.Wait(1);
        // The announcement has the screen first, and the speech waits behind it.
        Assert.That((player.Sees("WaveAnnouncer"), player.Sees("DialogueScreen")), Is.EqualTo((true, false)));

        QVGame game = Scene.Find<QVGame>()!;
        game.DevSelectCell(Sim.Towers[0].cellX, Sim.Towers[0].cellY);
        // Even five seconds later the speech stays away, since the row of the selected tower is
        // open. Only letting go of the tower brings it.
        player.Wait(5);
        Assert.That((player.Sees("TowerRow"), player.Sees("DialogueScreen")), Is.EqualTo((true, false)), "nor into the player's hand");
        game.ClearSelection();
        player.WaitFor("DialogueSkip");
        Assert.That(player.Sees("WaveAnnouncer"), Is.False);
    }

    [Test]
    public void The_first_lesson_waits_until_the_hand_has_let_go_of_the_map()
    {
        using Campaigner player = new("?lang=en&level=1");
        Vector2 ground = new(540, 900);
        player.Tap("DialogueSkip");
        // The first turn fulfils the lesson and moves the step on to LookAround. The others, 0.3
        // seconds apart, show that its speech keeps waiting while the wheel still turns.
        for (int turn = 0; turn < 6; turn++)
        {
            player.Wheel(ground, 1);
            player.Wait(0.3f);
            Assert.That((Driver.Tutorial.Step, player.Sees("DialogueScreen")), Is.EqualTo((QVTutorialStep.LookAround, false)));
        }
        player.Tap("DialogueSkip");
        player.FingerDown(ground);
        // A hundred small moves fulfil LookAround while the finger stays down. The step is
        // PlaceHouse already, but its speech comes only after FingerUp.
        for (int way = 0; way < 100; way++) player.FingerTo(ground + new Vector2(way, way));
        Assert.That((Driver.Tutorial.Step, player.Sees("DialogueScreen")), Is.EqualTo((QVTutorialStep.PlaceHouse, false)));
        player.FingerUp();
        player.WaitFor("DialogueSkip");
    }

    /// <summary>
    /// The tutorial is marked as seen, yet no level has been won. The preparation still opens with
    /// its speech and an empty rack.
    /// </summary>
    [Test]
    public void The_first_lesson_gives_way_only_to_a_won_level()
    {
        using Campaigner player = new("?lang=en", ("vessarkqv.tutorial.v1", "1"));
        player.Tap("Start");
        player.Tap("LevelCard0");
        player.Tap("DialogueSkip");
        Assert.That(Flow.Meta.CarriedAt(0), Is.Empty, "the player packs his towers himself");
    }

    [Test]
    public void A_run_that_was_cut_short_is_reported_at_the_next_start()
    {
        string left;
        using (Campaigner player = new("?lang=en&level=4&towers=1"))
        {
            player.Wait(6);
            // Read while the game is still running, so this is what a sudden end would leave
            // behind. The record is kept up during the battle, not written at its close.
            left = Prefs.Get(OpenRun, "");
        }
        Assert.That(left, Does.Contain("\"level_id\":\"hannibal\"").And.Contain("\"outcome\":\"interrupted\""));
        // An end time of -1 marks a run without an end. The tower that the query asks for appears
        // as a build.
        Assert.That(left, Does.Contain("\"act\":\"build\"").And.Contain("\"end_t\":-1,\"play_seconds\":5"));

        using Campaigner next = new("?lang=en", (OpenRun, left));
        // Reporting takes the record out of the preferences, so a further start has nothing to
        // report again.
        Assert.That(Prefs.Has(OpenRun), Is.False);
    }

    /// <summary>Leads from the choice of levels into a victory that is still celebrated.</summary>
    static void WinFirstLevel(Campaigner player)
    {
        March(player, "LevelCard0");
        Sim.DevSetVictoryForAudit();
        // One second is enough to bring up the celebration and too short for the result, which
        // follows after three.
        player.Wait(1);
    }

    /// <summary>
    /// Needs the choice of levels on the screen, a level that is open and one that begins with a
    /// speech, since DialogueSkip is tapped on the way. It returns once the battle is played.
    /// </summary>
    static void March(Campaigner player, string level)
    {
        player.Tap(level);
        player.Tap("PrepReady");
        player.Tap("PrepStart");
        player.Tap("DialogueSkip");
        player.Reach(State.Playing);
    }
}
