/*
 * Shows the page before a battle on a panel of its own, with no battle behind it, and reads what
 * stands there. The constructor puts a layer into the panel and hands it to QVCampaignUI, which
 * builds its pages in it. Open shows a level and runs 60 frames, so the elements are laid out
 * before a test looks at them. Rows and On find elements by name at the moment of asking, and Drag
 * plays the finger.
 */
namespace VessarkQV.Game.Tests;

/// <summary>What the page before a battle tells, and what a finger does on it.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class PrepPageTests : IDisposable
{
    /// <summary>Ostia: ships and, later, rain.</summary>
    const int Harbour = 2;

    readonly Headless game = new();
    readonly Panel panel;
    readonly QVCampaignUI screens;

    public PrepPageTests()
    {
        panel = game.Root.Add(new Panel());
        Element pages = new() { TakesPointer = false, Pin = Pin.Whole() };
        panel.Root.Add(pages);
        screens = game.Root.Add(new QVCampaignUI(pages));
    }

    public void Dispose() => game.Dispose();

    [TestCase(0, false, "", "grunt ×")]
    [TestCase(Harbour, false, "Rain Ship", "transport ×")]
    [TestCase(0, true, "Night Rain", "grunt 第 1 波起")]
    public void It_tells_the_weather_and_who_comes(int level, bool endless, string weather, string first)
    {
        Open(QVCampaignConfig.Level(level)!, endless);
        // Looks for one tag per rule, in the order of the enum's values. The pattern drops tags
        // that are missing as well as those that are hidden, so "Rain Ship" means that just these
        // two show.
        string[] tags = [.. Enum.GetNames<QVStatusRule>().Where(rule => panel.Root.Find<Element>("PrepWeather" + rule) is { Shown: true })];
        Element row = Rows[0];
        Assert.That(string.Join(' ', tags), Is.EqualTo(weather));
        // "EnemyRow_grunt" without its first nine letters gives "grunt", and the count's text
        // follows. Only the beginning is compared, so the number after "×" may change with the
        // waves.
        Assert.That($"{row.Name["EnemyRow_".Length..]} {row.Find<Label>("EnemyCount")!.Text}", Does.StartWith(first));
    }

    [Test]
    public void A_level_without_valid_numbers_opens_with_an_empty_list()
    {
        QVWaveDef wave = new() { entries = [new QVWaveEntry { enemy = "nobody", count = 1 }] };
        Open(new QVLevelDef { id = "draft", waves = [wave] }, endless: false);
        Assert.That(Rows, Is.Empty);
        // An empty list alone would also be found on a page that never opened.
        Assert.That(screens.Current, Is.EqualTo(QVCampaignUI.ScreenId.Prep));
    }

    [Test]
    public void A_tap_on_the_weather_explains_it_and_one_that_began_elsewhere_does_not()
    {
        Open(QVCampaignConfig.Level(Harbour)!, endless: false);
        Element card = panel.Root.Find<Element>("StatusInfoOverlay")!;
        // Pressed on one element and released on the weather. This comes first, while the card is
        // still closed; after the real tap it would prove nothing.
        Drag(On("PrepReady"), On("PrepWeatherRain"));
        Assert.That(card.Shown, Is.False);
        Drag(On("PrepWeatherRain"), On("PrepWeatherRain"));
        Assert.That(card.Shown);
    }

    [Test]
    public void The_hand_points_at_the_arsenal_until_the_lesson_lets_the_player_march()
    {
        Element hand = panel.Root.Find<Element>("PrepCoachPointer")!;
        screens.SetPrepTutorial(new QVPrepTutorial(QVPrepTutorial.FirstLevelId));
        Open(QVCampaignConfig.Level(0)!, endless: false);
        Assert.That(hand.Shown);
        Element button = panel.Root.Find<Element>("PrepReady")!;
        button.Style.Move = new Vector2(0, -300);
        game.Step(2);
        // FingerX and FingerY are fractions of the hand's size, so the tip is its upper left
        // corner plus that share of its width and height. The limit of 220 is less than the 300 by
        // which the button was moved: a hand that still pointed at the old centre would fail.
        Vector2 tip = new Vector2(hand.Bounds.X, hand.Bounds.Y) + new Vector2(QVCoachHand.FingerX, QVCoachHand.FingerY) * hand.Bounds.Size;
        Assert.That(Vector2.Distance(tip, button.Bounds.Center), Is.LessThan(220), "wherever the button is");
        Open(QVCampaignConfig.Level(0)!, endless: true);
        Assert.That(hand.Shown, Is.False, "without end");
        // Opened as a campaign page again, because without end the hand is hidden already. No
        // frame runs after the lesson is taken away, so the hand has to hide within that call.
        Open(QVCampaignConfig.Level(0)!, endless: false);
        screens.SetPrepTutorial(null);
        Assert.That(hand.Shown, Is.False, "without a lesson");
    }

    IReadOnlyList<Element> Rows => panel.Root.Find<Scroll>("PrepEnemyScroll")!.Content.Children;

    void Open(QVLevelDef level, bool endless)
    {
        screens.ShowPrep(0, level, new QVMetaProgress(), endless ? QVCampaignUI.Mode.Endless : QVCampaignUI.Mode.Campaign);
        game.Step(60);
    }

    Vector2 On(string name) => panel.ToScreen(panel.Root.Find<Element>(name)!.Bounds.Center);

    void Drag(Vector2 from, Vector2 to)
    {
        game.Press(from);
        game.Step();
        game.Move(to);
        game.Step();
        game.Release();
        game.Step(2);
    }
}
