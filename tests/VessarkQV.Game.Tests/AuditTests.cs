/*
 * Checks what the game reports about its own layout. A case opens a battle on a headless screen of
 * the fixture's size, puts the HUD or a campaign page into a staged state, steps some frames so
 * that it settles, and then reads the illegible texts, the complaints or the audit summary. Game,
 * driver and HUD are built anew in the constructor for each case. State names go to the HUD
 * unchanged, and the array a name stands in also decides whether the tower row has to be shown.
 */
namespace VessarkQV.Game.Tests;

/// <summary>On all kinds of screens and in all languages, texts fit into their boxes and the HUD's parts lie as designed.</summary>
[TestFixture(1080, 1920)]
[TestFixture(1080, 2340)]
[TestFixture(1440, 1920)]
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class AuditTests : IDisposable
{
    static readonly string[] towers = ["max-en", "long-en", "long-zh", "actions-sell-max-en", "actions-upgrade-max-en", "unaffordable-zh"];
    static readonly string[] others = ["numbers", "settings-en", "settings-zh", "victory-en", "victory-zh", "defeat-en", "defeat-zh"];

    readonly Headless game;
    readonly QVGame driver;
    readonly QVUI hud;

    public AuditTests(int width, int height)
    {
        game = new Headless(width, height);
        // The moment without gold is staged with an arrow tower for 100.
        QVConfigData numbers = QVDefaults.Create();
        numbers.towers[QVValidate.FindTower(numbers, "arrow")].cost = 100;
        QVConfig.ApplyJson(Json.Write(numbers), "numbers of the test");
        (driver, hud) = game.OpenBattle();
    }

    public void Dispose() => game.Dispose();

    [Test]
    public void Texts_of_all_pages_can_be_read([ValueSource(typeof(QVLoc), nameof(QVLoc.Languages))] string language)
    {
        QVLoc.SetLanguage(language);
        QVCampaignUI screens = game.Root.Add(new QVCampaignUI(hud.CreateOverlayLayer("QVCampaignLayer")));
        hud.SetVisible(false);
        foreach (string page in StagedScreen.Pages)
        {
            StagedScreen.Show(screens, page, levelIndex: 4);
            game.Step(40);
            // Joined to one string, so that a failure prints the offending texts line by line.
            Assert.That(string.Join('\n', game.Illegible.Select(TextLines.Add)), Is.Empty, page);
        }
    }

    [Test]
    public void A_finger_on_the_speed_button_is_no_fault()
    {
        driver.Sim.StartNextWave();
        game.Step(60);
        Element speed = hud.LayoutRoot.Find<Element>("Speed")!;
        game.Press(speed.Panel!.ToScreen(speed.Bounds.Center));
        game.Step();
        // Requested while the finger is still down, since the pressed button is the state in
        // question; the frames before Release let the audit run.
        hud.RequestLayoutAudit();
        game.Step(60);
        game.Release();
        game.Step(60);
        Assert.That(driver.FastForwardOn, "the press has reached it");
        Assert.That(game.Complaints, Is.Empty);
    }

    [Test]
    public void The_hud_passes()
    {
        foreach (string state in (string[])[.. towers, .. others])
        {
            // Each state starts from a reset game, so that nothing staged before it shows through.
            driver.ResetGame();
            hud.ApplyTypographyAuditState(state);
            game.Step(30);
            Assert.That(hud.LayoutAuditSummary, Does.StartWith("PASS"), state);
            Assert.That(string.Join('\n', game.Illegible.Select(TextLines.Add)), Is.Empty, state);
            Assert.That(hud.LayoutRoot.Find<Element>("TowerRow")!.Shown, Is.EqualTo(towers.Contains(state)), state);
        }
    }
}
