/*
 * Opens pages, menu and cards over a battle and checks that they answer presses, bring no
 * complaints and cost no memory at rest. The constructor opens level 1 with its lessons and runs
 * three frames, so that elements have their places before a test reads them. Tests that need
 * another state load a level themselves and step again. Places come from the bounds of named
 * elements, turned into screen points for Headless.
 */
namespace VessarkQV.Game.Tests;

/// <summary>Everything that a player can open, once.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class ScreenTests : IDisposable
{
    readonly Headless game = new();
    readonly QVGame driver;
    readonly QVUI hud;

    public ScreenTests()
    {
        (driver, hud) = game.OpenBattle(level: 1, lessons: true);
        game.Step(3);
    }

    public void Dispose() => game.Dispose();

    [Test]
    public void Pages_open_in_all_languages_without_a_complaint()
    {
        QVCampaignUI screens = game.Root.Add(new QVCampaignUI(hud.CreateOverlayLayer("QVCampaignLayer")));
        foreach (string language in QVLoc.Languages)
        {
            QVLoc.SetLanguage(language);
            foreach (string page in StagedScreen.Pages)
            {
                StagedScreen.Show(screens, page, levelIndex: 2);
                game.Step(5);
                Assert.That(screens.AnyScreenVisible, page);
            }
        }
        screens.HideAll();
        // One more frame after hiding, so that complaints made while the pages close are counted
        // too.
        game.Step();
        Assert.That(game.Complaints, Is.Empty);
    }

    [Test]
    public void The_hud_follows_a_battle_from_menu_to_defeat_without_a_complaint()
    {
        hud.OpenShellSettings();
        game.Step(5);
        driver.ResetGame();
        // Given after the reset, so that the new battle has it when the tower is dragged.
        driver.Sim.DevGiveGold(1000);
        driver.BeginTowerDrag(0, new Vector2(540, 900));
        game.Step(5);
        driver.CancelTowerDrag();
        driver.Sim.StartNextWave();
        game.Step(60);
        driver.ToggleWavePause();
        game.Step(30);
        // Changed while the hud is up in the middle of a battle, so texts already on the screen
        // have to follow.
        QVLoc.SetLanguage(QVLoc.En);
        driver.Sim.DevSetDefeatForAudit();
        game.Step(5);
        hud.HideResultOverlay();
        hud.SetVisible(false);
        game.Step();
        Assert.That(game.Complaints, Is.Empty);
    }

    [Test]
    public void Cards_and_menu_answer_presses()
    {
        // The first lesson keeps the tray out of sight.
        driver.LoadLevel(0, QVCampaignConfig.Level(0));
        game.Step(3);
        Rect slot = hud.LayoutRoot.Find<Element>("BuildingSlot_1")!.Bounds;
        Vector2 card = hud.LayoutRoot.Panel!.ToScreen(slot.Center);
        // The card in slot 1 answers with the tower's index from the loadout and not with the
        // number of its slot.
        Assert.That(hud.PickBuildCardIndex(card), Is.EqualTo(driver.Loadout[1]));

        game.Press(hud.LayoutRoot.Panel.ToScreen(hud.LayoutRoot.Find<Element>("SettingsShield")!.Bounds.Center));
        game.Step();
        game.Release();
        game.Step(2);
        Assert.That(driver.MenuPaused);
        Assert.That(hud.PickBuildCardIndex(card), Is.EqualTo(-1), "the menu lies over the tray");

        // Hiding the hud takes the menu with it, so its pause has to end as well; otherwise the
        // battle would stand still with nothing left to close.
        hud.SetVisible(false);
        game.Step();
        Assert.That(driver.MenuPaused, Is.False);
        hud.Destroy();
        // The driver asks the hud for cards through this delegate. A destroyed hud has to take it
        // back, or the driver would go on calling it.
        Assert.That(driver.BuildCardAtScreenPoint, Is.Null);
    }

    [Test]
    public void A_rule_that_is_new_to_the_player_closes_only_after_a_long_press()
    {
        driver.LoadLevel(1, QVCampaignConfig.Level(1));
        game.Step(3);
        StatusInfoCard card = hud.LayoutRoot.Find<StatusInfoCard>()!;
        Touch("StatusNight", frames: 2);
        Assert.That(card.Shown);
        // Ten frames are a sixth of a second, too short: the card stays and tells the player to
        // hold. The 80 frames further down, 1.33 s, are long enough.
        Touch("StatusInfoAck", frames: 10);
        Assert.That(card.Shown, "a tap is not enough");
        Assert.That(card.Find<Label>("StatusInfoAckText")!.Text, Is.EqualTo(QVLoc.T("ui.info.hold")));
        Touch("StatusInfoAck", frames: 80);
        Assert.That(card.Shown, Is.False);
        // Closing the card by a long press has marked the rule as read, so now a touch of two
        // frames is enough.
        Touch("StatusNight", frames: 2);
        Touch("StatusInfoAck", frames: 2);
        Assert.That(card.Shown, Is.False, "it is known by now");

        // Finds the element anew at each call, because the card comes and goes between touches.
        // The frames are those during which the finger stays down.
        void Touch(string name, int frames)
        {
            game.Press(hud.LayoutRoot.Panel!.ToScreen(hud.LayoutRoot.Find<Element>(name)!.Bounds.Center));
            game.Step(frames);
            game.Release();
            game.Step(2);
        }
    }

    [Test]
    public void A_hud_that_rests_allocates_nothing()
    {
        driver.SetMenuPaused(true);
        game.Step(240); // Until the board is ready.
        // This counter belongs to the thread and does not fall when memory is collected, so the
        // difference is all that was allocated in the 600 frames.
        long before = GC.GetAllocatedBytesForCurrentThread();
        game.Step(600);
        // The whole-number division gives the bytes per frame. One object of 24 bytes in each
        // frame gives 24 and fails; a single one in all 600 gives 0.
        Assert.That((GC.GetAllocatedBytesForCurrentThread() - before) / 600, Is.Zero);
    }
}
