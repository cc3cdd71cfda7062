/*
 * Drives the campaign's pages with simulated presses, keys and frames, and checks which events
 * they raise and what they show. Each test case gets its own instance, whose constructor builds a
 * program, a panel and the pages, and whose Dispose ends the program. Tests open a page through
 * StagedScreen or a Show method of the pages, let time pass, find an element by name and press
 * where it lies. Time moves only through Wait and Step, so holds, entrances and stalls can be set
 * to the frame.
 */
namespace VessarkQV.Game.Tests;

/// <summary>What a player does on the pages round a battle.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class CampaignPageTests : IDisposable
{
    /// <summary>
    /// From top to bottom as they lie on the card; the expected tops of the result card are listed
    /// in this order.
    /// </summary>
    static readonly string[] resultButtons = ["ResultNext", "ResultRetry", "ResultToLevels"];

    readonly Headless game = new(url: "?lang=en");
    readonly Panel panel;
    readonly QVCampaignUI screens;

    public CampaignPageTests()
    {
        // The language is static, so it is set before the pages are built and an earlier test
        // can't leave another one.
        QVLoc.SetLanguage(QVLoc.En);
        panel = game.Root.Add(new Panel());
        screens = game.Root.Add(new QVCampaignUI(Layer("Pages")));
    }

    public void Dispose() => game.Dispose();

    [Test]
    public void Records_are_lost_only_by_a_long_press_that_stays_on_the_button()
    {
        int wiped = 0;
        screens.WipeRequested += () => wiped++;
        StagedScreen.Show(screens, "menu", 0);
        game.Wait(1);
        Tap("Wipe");
        Element dialog = game.At("WipeDialog"), confirm = game.At("WipeConfirm");

        // 1.1 s is just short of the 1.2 s that the next test gives as a long press.
        game.Press(On(confirm));
        game.Wait(1.1f);
        game.Release();
        game.Wait(0.5f);
        game.Press(On(confirm));
        game.Wait(0.6f);
        // 0.6 s on the button, 0.1 s off it and 1.5 s on it again: the last stretch alone would be
        // long enough, so sliding off must end the press for good and not just set its clock back.
        game.Move(On(game.At("WipeTitle")));
        game.Wait(0.1f);
        game.Move(On(confirm));
        game.Wait(1.5f);
        game.Release();
        game.Wait(0.1f);
        Assert.That((wiped, dialog.Shown), Is.EqualTo((0, true)), "let go too early, then slid off");

        // Held for more than twice the time needed, and still the records are wiped only once.
        game.Press(On(confirm));
        game.Wait(3);
        game.Release();
        game.Wait(0.1f);
        Assert.That((wiped, dialog.Shown), Is.EqualTo((1, false)));

        Tap("Wipe");
        // Close to the lower edge but still on the panel, so the dialog has to stay.
        Tap("WipePanel", 0.97f);
        Assert.That(dialog.Shown);
        // The dialog is checked before the release: a press beside the panel already closes it.
        game.Press(panel.ToScreen(new Vector2(540, 40)));
        game.Wait(0.1f);
        Assert.That(dialog.Shown, Is.False, "beside the panel");
        game.Release();
    }

    [TestCase(1 / 60f)]
    [TestCase(0.2f)]
    [TestCase(1)]
    [TestCase(5)]
    public void A_slow_frame_makes_no_long_press_of_a_short_one(float frame)
    {
        // In seconds. Both the presses that must do nothing and the one that must wipe are
        // measured against it.
        const float longPress = 1.2f;
        int wiped = 0;
        screens.WipeRequested += () => wiped++;
        StagedScreen.Show(screens, "menu", 0);
        game.Wait(1);
        Tap("Wipe");
        Vector2 confirm = On(game.At("WipeConfirm"));
        // The player may press just before the first frame ends.
        for (int framesDown = 0; framesDown < 3 && (framesDown - 1) * frame < longPress; framesDown++)
        {
            // A press seen for n frames has lasted at least n - 1 of them, so the loop stops once
            // that alone makes a long press. Frames of 1 s allow 0, 1 and 2 frames down, since (2
            // - 1) * 1 is below 1.2; frames of 5 s allow only 0 and 1.
            game.Press(confirm);
            game.Step(framesDown, frame);
            game.Release();
            game.Step(4, frame);
        }
        Assert.That(wiped, Is.EqualTo(0));

        game.Press(confirm);
        // Enough frames to cover 1.2 s and two to spare: 4 frames of 1 s, or 3 of 5 s. However
        // long the frames are, the hold must wipe exactly once.
        game.Step((int)MathF.Ceiling(longPress / frame) + 2, frame);
        Assert.That(wiped, Is.EqualTo(1));
    }

    [Test]
    public void What_is_tapped_while_the_machine_stalls_is_not_for_what_nobody_has_seen()
    {
        int retries = 0, ended = 0;
        screens.RetryRequested += () => retries++;
        screens.ScriptedDialogueFinished += () => ended++;
        ShowResult();
        game.Wait(5);
        // The place is taken while the first result stands complete. The same place is then tapped
        // on a new result, whose buttons have not come yet.
        Vector2 retry = On(game.At("ResultRetry"));
        ShowResult();
        TapTwiceInStall(retry);
        Assert.That(retries, Is.EqualTo(0));

        screens.ShowScriptedDialogue([Line("So many words that it takes a while.", "scout", true)], false);
        game.Step(2);
        TapTwiceInStall(On(game.At("DialogueAdvance")));
        Assert.That(ended, Is.EqualTo(0));
        // The line is the only one of its scene, so one ordinary tap after the stall is enough to
        // end it. The taps in the stall must not have done so.
        Tap("DialogueAdvance");
        Assert.That(ended, Is.EqualTo(1));

        void ShowResult()
        {
            screens.ShowResult(new BattleResult(QVCampaignConfig.Level(0)!, true, 2, 20, 10, 10, true, false, 350, 50));
            game.Step(2);
        }

        void TapTwiceInStall(Vector2 at)
        {
            for (int i = 0; i < 2; i++)
            {
                // Both presses and releases arrive with no frame between them, as when a machine
                // hangs; the single 5 s frame below then has to deal with all of them together.
                game.Press(at);
                game.Release();
            }
            game.Step(1, seconds: 5);
            game.Step(5);
        }
    }

    [TestCase("menu", "Start")]
    [TestCase("levels", "SelectBack")]
    [TestCase("prep", "PrepReady")]
    [TestCase("arsenal", "ArsenalClose")]
    [TestCase("dialogue", "DialogueSpeech")]
    [TestCase("victory", "ResultRetry")]
    [TestCase("defeat", "ResultRetry")]
    public void A_page_that_comes_in_a_slow_frame_has_all_of_its_entrance_before_it(string page, string row)
    {
        game.Step();
        // The page is shown from within the 5 s frame, not before it. If that frame's length
        // counted towards the entrance, the row would already be visible at its end.
        game.Root.Add(new Errand(() => StagedScreen.Show(screens, page, 0)));
        game.Step(1, seconds: 5);
        Assert.That(game.At(row).Style.Opacity, Is.Zero);
    }

    [Test]
    public void A_wipe_changes_the_screen_once_while_all_is_covered()
    {
        Element layer = Layer("Wipe");
        QVSceneWipe wipe = game.Root.Add(new QVSceneWipe(layer));
        game.Step();
        List<string> done = [];
        wipe.Play(() =>
        {
            done.Add("first");
            // Thrown after the entry is added, so the list proves that the change ran, and the one
            // error in the log proves that the exception was caught. The wipe must still reach its
            // end.
            throw new InvalidOperationException("a broken page");
        });
        Assert.That(wipe.TotalSeconds, Is.EqualTo(1.504f).Within(1e-4f));
        // A wipe is already running, so this change isn't queued but runs immediately, and the
        // running wipe keeps its own change for later.
        wipe.Play(() => done.Add("second, at once"));

        game.Wait(0.69f);
        Assert.That(done.Single(), Is.EqualTo("second, at once"));
        // The first change falls between 0.69 and 0.72 s, when all is covered.
        game.Wait(0.03f);
        Assert.That(done, Has.Count.EqualTo(2));
        game.Wait(0.7f);
        Assert.That((wipe.Busy, layer.Shown), Is.EqualTo((true, true)));
        // The waits add up to 1.42 s before this one and to 1.57 s after it, on either side of the
        // total of 1.504 s.
        game.Wait(0.15f);
        Assert.That((wipe.Busy, layer.Shown, done.Count), Is.EqualTo((false, false, 2)));
        Assert.That(game.Lines.Count(line => line.Level == LogLevel.Error), Is.EqualTo(1));
    }

    [Test]
    public void A_scene_goes_on_only_after_a_tap_on_a_line_that_was_said()
    {
        int ended = 0;
        screens.ScriptedDialogueFinished += () => ended++;
        StagedScreen.Show(screens, "prep", 0);
        screens.ShowScriptedDialogue([Line("Salve!", "legate", false), Line("So many words that it takes a while.", "scout", true)], true);
        game.Wait(1);
        // After 1 s the short first line is finished, so this tap moves on to the second, whose
        // speaker stands on the right.
        Tap("DialoguePlate");
        Assert.That(game.Read("DialogueText"), Does.EndWith("takes a while."), "the plate lets presses through");
        Assert.That(game.At("DialoguePortraitLeft").Style.Opacity, Is.EqualTo(0.82f), "who listens stands in the shade");

        // Pressed while the second line is still being said. The press completes the line, and
        // neither holding it for 3 s nor letting go may count as the tap that goes on.
        game.Press(On(game.At("DialogueAdvance")));
        game.Wait(3);
        game.Release();
        game.Wait(0.1f);
        Assert.That(game.Read("DialogueText"), Does.EndWith("takes a while."));
        Assert.That(ended, Is.Zero, "held to hurry, not to go on");
        Tap("DialogueAdvance");
        Assert.That((ended, screens.Current), Is.EqualTo((1, QVCampaignUI.ScreenId.Prep)));
    }

    [Test]
    public void A_scene_that_follows_on_another_lies_over_the_same_page()
    {
        List<string> ended = [];
        screens.ScriptedDialogueFinished += () => ended.Add("scripted");
        screens.TutorialDialogueFinished += () => ended.Add("tutorial");
        StagedScreen.Show(screens, "prep", 0);
        screens.ShowScriptedDialogue([Line("One", "legate", false)], true);
        // Takes the place of the first scene before that one has ended. The replaced scene raises
        // no event, and the page to return to stays the prep page and not the first scene.
        screens.ShowScriptedDialogue([Line("Two", "nobody painted him", true)], true);
        game.Wait(0.5f);
        Tap("DialogueSkip");
        Assert.That(screens.Current, Is.EqualTo(QVCampaignUI.ScreenId.Prep));

        screens.ShowTutorialDialogue("campaign.resultWave", 3);
        game.Wait(0.5f);
        Tap("DialogueSkip");
        // A scene without lines ends at once, with no frame in between, which gives the last
        // "scripted". Shown with false, it leaves no page behind it.
        screens.ShowScriptedDialogue([], false);
        Assert.That(string.Join(' ', ended), Is.EqualTo("scripted tutorial scripted"));
        Assert.That(screens.AnyScreenVisible, Is.False);
    }

    /// <summary>Tops of the buttons, hidden ones in brackets, and the card's height.</summary>
    [TestCase(true, 2, true, 35, "750 884 1018 / 1188")]
    [TestCase(false, 0, false, 0, "(452) 452 586 / 756")]
    public void A_result_card_is_as_high_as_what_it_tells(bool won, int stars, bool hasNext, int xp, string expected)
    {
        screens.ShowResult(new BattleResult(QVCampaignConfig.Level(0)!, won, stars, 20, won ? 10 : 9, 10, hasNext, false, xp, 50));
        game.Step(2);
        // The buttons are 134 apart, and the card ends 170 below the top of the last one: 1018 +
        // 170 = 1188. After a defeat the hidden next button has the same top as retry, 452, so it
        // takes no room, and 586 + 170 = 756.
        IEnumerable<string> tops = resultButtons.Select(game.At)
            .Select(button => button.Shown ? $"{button.Box.Y}" : $"({button.Box.Y})");
        Assert.That($"{string.Join(' ', tops)} / {game.At("ResultPlaque").Box.Height}", Is.EqualTo(expected));
    }

    [Test]
    public void Escape_leaves_scenes_and_a_result_that_was_seen()
    {
        List<string> left = [];
        screens.DialogueFinished += () => left.Add("scene");
        screens.LevelSelectRequested += () => left.Add("result");
        StagedScreen.Show(screens, "dialogue", 0);
        Escape();
        StagedScreen.Show(screens, "victory", 0);
        Escape();
        Assert.That(left, Is.EqualTo((string[])["scene"]), "the first time it only ends the result's entrance");
        Escape();
        Assert.That(left, Is.EqualTo((string[])["scene", "result"]));

        void Escape()
        {
            // A second is enough for a scene to be left, but a result is still in its entrance
            // then, so the first Escape there only completes it.
            game.Wait(1);
            game.Hold(Key.Escape);
            // The key is held over a whole frame, so that the pages see it go down before it is
            // let go.
            game.Step();
            game.Let(Key.Escape);
            game.Step();
        }
    }

    [Test]
    public void A_press_shows_the_whole_result_at_once_and_presses_no_button_that_nobody_has_seen()
    {
        int next = 0;
        screens.NextLevelRequested += () => next++;
        screens.ShowResult(new BattleResult(QVCampaignConfig.Level(0)!, true, 2, 20, 10, 10, true, false, 350, 50));
        game.Wait(1);
        Tap("ResultNext");
        Label experience = panel.Root.Find<Label>("ResultSaved")!;
        // An opacity of null means that no entrance holds the button back any more. The tap has
        // completed the entrance without counting as a tap on the button that lay there.
        Assert.That((next, game.At("ResultNext").Style.Opacity), Is.EqualTo((0, (float?)null)));
        Assert.That(experience.Text, Is.EqualTo(QVLoc.F("campaign.xpGained", 350)));
        // Half a second later the same button answers, so the protection is short and needs no
        // second press to lift it.
        game.Wait(0.5f);
        Tap("ResultNext");
        Assert.That(next, Is.EqualTo(1));
    }

    [TestCase(true, 0.9f)]
    [TestCase(false, 1.3f)]
    public void A_result_ignores_the_last_taps_of_a_battle_and_answers_who_has_waited_for_its_buttons(bool won, float tapped)
    {
        int retries = 0;
        screens.RetryRequested += () => retries++;
        screens.ShowResult(new BattleResult(QVCampaignConfig.Level(0)!, won, won ? 2 : 0, 20, 4, 4, won, false, 350, 50));
        game.Step();
        Element retry = game.At("ResultRetry");
        // Each round takes six frames, a tenth of a second, so 0.9 makes 9 taps and 1.3 makes 13.
        // They fall in turn at heights 700, 800 and 900, where a player may still be tapping the
        // board.
        for (int tap = 0; tap < tapped / 0.1f; tap++)
        {
            game.Press(new Vector2(540, 700 + tap % 3 * 100));
            game.Step(3);
            game.Release();
            game.Step(3);
        }
        Assert.That((retries, screens.Current), Is.EqualTo((0, QVCampaignUI.ScreenId.Result)));
        // Had one of the taps completed the entrance, the button would be visible by now.
        if (won) Assert.That(retry.Style.Opacity, Is.Zero, "nothing was hurried");

        while (retry.Style.Opacity < 0.9f) game.Step();
        // The button is nearly opaque here, and a quarter of a second later it must take a tap.
        game.Wait(0.25f);
        Tap("ResultRetry");
        Assert.That(retries, Is.EqualTo(1));
    }

    /// <summary>Done in the next frame, before the pages move on.</summary>
    sealed class Errand(Action what) : Component
    {
        protected override void Start() => what();
    }

    static QVDialogueLine Line(string text, string portrait, bool right) =>
        new() { speaker = "char.scout", text = text, portrait = portrait, right = right };

    Element Layer(string name)
    {
        // It covers the whole panel but takes no presses itself, so that it doesn't catch those
        // meant for what lies beneath.
        Element layer = new() { Name = name, TakesPointer = false, Pin = Pin.Whole() };
        panel.Root.Add(layer);
        return layer;
    }

    /// <param name="down">Where, as a share of its height.</param>
    Vector2 On(Element element, float down = 0.5f)
    {
        // Gives screen coordinates, which presses need, from the element's place at this moment;
        // if it moves, ask again.
        Rect place = element.Bounds;
        return panel.ToScreen(new Vector2(place.Center.X, place.Y + place.Height * down));
    }

    /// <summary>
    /// A frame lies between press and release, so that the pages see both, and two more let the
    /// outcome reach the screen. A tap thus takes three frames.
    /// </summary>
    void Tap(string name, float down = 0.5f)
    {
        game.Press(On(game.At(name), down));
        game.Step();
        game.Release();
        game.Step(2);
    }
}
