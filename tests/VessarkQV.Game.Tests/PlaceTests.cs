/*
 * Brings the battle, the settings menu and the campaign pages to chosen moments and compares a
 * written record of them with a golden one. The constructor sets the language and the four made-up
 * levels before it opens the battle, so that the battle starts with them. Note lets time pass and
 * then has seen write down the moment; at its end each test gives the whole record to Golden.Check
 * under one name. The life cycle per test case keeps the records of two cases apart.
 */
namespace VessarkQV.Game.Tests;

/// <summary>Each screen has what it had, where it had it. Numbers and levels are made for it: who tunes the game moves nothing.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class PlaceTests : IDisposable
{
    readonly Headless game = new();
    readonly Seen seen = new(
        "BandArtTiles", "BattleFrameRoot", "EntranceAlerts", "ParallaxBackdrop", "ArsenalGeometryBackdrop", "CoinRain");
    readonly QVGame driver;
    readonly QVUI hud;

    public PlaceTests()
    {
        QVLoc.SetLanguage(QVLoc.En);
        QVCampaignData campaign = new() { levels = [Level("palatine"), Level("capitoline"), Level("ostia"), Level("hannibal")] };
        QVCampaignConfig.ApplyJson(Json.Write(campaign), "levels of the test");
        (driver, hud) = game.OpenBattle();
    }

    /// <summary>On the numbers' own board, with their waves.</summary>
    static QVLevelDef Level(string id) => new()
    {
        id = id, startLives = 20, starLives2 = 1, starLives3 = 20, scene = "night", rainStartWave = 2,
        dialogue =
        [
            new() { speaker = "char.scout", portrait = "scout", text = "They are coming." },
            new() { speaker = "char.legate", portrait = "legate", text = "Let them.", right = true },
        ],
    };

    public void Dispose() => game.Dispose();

    [Test]
    public void Battle()
    {
        Note("before the first wave");
        driver.Sim.StartNextWave();
        // Taken 0.7 s after the start of the wave; the next note waits its usual 4 s and so shows
        // 4.7 s.
        Note("a wave is called out", seconds: 0.7f);
        Note("in the wave");
        (int x, int y) = (4, 6);
        // Bounds are in panel units and a press is in screen points, hence ToScreen. The step
        // after it gives the press a frame of its own before the pointer moves.
        game.Press(hud.LayoutRoot.Panel!.ToScreen(game.At("Build_1").Bounds.Center));
        game.Step();
        game.Move(driver.PointerForDropCell(x, y));
        Note("a tower carried");
        game.Release();
        game.Step();
        driver.DevSelectCell(x, y);
        Note("that tower selected");
        game.Resize(1920, 1080);
        Note("in a wide window");
        Golden.Check("battle", seen.ToString());
    }

    [Test]
    public void Settings()
    {
        hud.SetVisible(false);
        hud.OpenShellSettings();
        Note("in the menu");
        hud.SetCampaignMenuActions(true);
        Note("in a battle");
        game.Tap("SettingsCredits");
        Note("credits");
        Golden.Check("settings", seen.ToString());
    }

    /// <param name="then">Another page, or a button of the first one.</param>
    [TestCase("menu", "Wipe")]
    [TestCase("levels", "endless")]
    [TestCase("prep", "arsenal")]
    [TestCase("dialogue", "DialogueAdvance")]
    [TestCase("victory", "defeat")]
    public void Pages(string page, string then)
    {
        QVCampaignUI screens = game.Root.Add(new QVCampaignUI(hud.CreateOverlayLayer("QVCampaignLayer")));
        hud.SetVisible(false);
        StagedScreen.Show(screens, page, levelIndex: 1);
        Note(page);
        // A name found in Pages is shown as a page; any other is tapped as an element of the page
        // already open.
        if (StagedScreen.Pages.Contains(then)) StagedScreen.Show(screens, then, levelIndex: 1);
        else game.Tap(then);
        Note(then);
        // The record is named after the first page alone, so two cases that begin with the same
        // page would share it.
        Golden.Check(page, seen.ToString());
    }

    void Note(string moment, float seconds = 4)
    {
        game.Wait(seconds);
        seen.Note(moment);
    }
}
