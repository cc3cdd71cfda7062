/*
 * Works the settings menu during a battle by taps and presses. The constructor chooses English, so
 * that the change of language has something to change, and leaves the menu open: each test begins
 * with the battle paused. Tap finds its element by name and gives the screen time before and
 * after.
 */
namespace VessarkQV.Game.Tests;

/// <summary>The menu in a battle, with nothing but a finger.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class SettingsTests : IDisposable
{
    readonly Headless game = new();
    readonly QVGame driver;

    public SettingsTests()
    {
        QVLoc.SetLanguage(QVLoc.En);
        (driver, _) = game.OpenBattle(level: 4);
        game.Step(3);
        Tap("SettingsShield");
    }

    public void Dispose() => game.Dispose();

    [Test]
    public void The_battle_waits_until_the_menu_is_closed()
    {
        Assert.That(driver.MenuPaused);
        Tap("SettingsClose");
        Assert.That(driver.MenuPaused, Is.False);
    }

    [Test]
    public void Another_language_reaches_the_menu_itself()
    {
        Tap("SettingsLanguage");
        Tap("SettingsLanguage_zh-TW");
        Assert.That(QVLoc.Lang, Is.EqualTo("zh-TW"));
        // The expected title is asked for after the change, so it is already the Chinese one.
        Assert.That(game.Read("SettingsTitle"), Does.Contain(QVLoc.T("ui.settingsTitle")));
    }

    [Test]
    public void Credits_open_and_a_press_beside_them_closes_them()
    {
        Tap("SettingsCredits");
        Assert.That(game.At("CreditsOverlay").Shown);
        // A place near the corner, beside the credits. The press may close only the upper of the
        // two layers.
        game.Press(new Vector2(20, 20));
        game.Step(2);
        game.Release();
        game.Step(2);
        Assert.That(game.At("CreditsOverlay").Shown, Is.False);
        Assert.That(driver.MenuPaused, "the menu itself stays open");
    }

    void Tap(string name)
    {
        // Lets whatever the last tap opened come to rest before the next element is pressed.
        game.Step(40);
        game.Tap(name);
        game.Step(2);
    }
}
