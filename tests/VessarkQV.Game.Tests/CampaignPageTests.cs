namespace VessarkQV.Game.Tests;

/// <summary>What a player does on the pages round a battle.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class CampaignPageTests : IDisposable
{
    readonly Headless game = new(url: "?lang=en");
    readonly Panel panel;
    readonly QVCampaignUI screens;

    public CampaignPageTests()
    {
        QVLoc.SetLanguage(QVLoc.En);
        panel = game.Root.Add(new Panel());
        screens = game.Root.Add(new QVCampaignUI(Layer("Pages")));
    }

    public void Dispose()
    {
        game.Dispose();
        QVLoc.SetLanguage(QVLoc.ZhCN);
    }

    [Test]
    public void Records_are_lost_only_by_a_long_press_that_stays_on_the_button()
    {
        int wiped = 0;
        screens.WipeRequested += () => wiped++;
        StagedScreen.Show(screens, "menu", 0);
        Wait(1);
        Tap("Wipe");
        Element dialog = Find("WipeDialog"), confirm = Find("WipeConfirm");

        game.Press(On(confirm));
        Wait(1.1f);
        game.Release();
        Wait(0.5f);
        game.Press(On(confirm));
        Wait(0.6f);
        game.Move(On(Find("WipeTitle")));
        Wait(0.1f);
        game.Move(On(confirm));
        Wait(1.5f);
        game.Release();
        Wait(0.1f);
        Assert.That((wiped, dialog.Shown), Is.EqualTo((0, true)), "let go too early, then slid off");

        game.Press(On(confirm));
        Wait(3);
        game.Release();
        Wait(0.1f);
        Assert.That((wiped, dialog.Shown), Is.EqualTo((1, false)));

        Tap("Wipe");
        Tap("WipePanel", 0.97f);
        Assert.That(dialog.Shown);
        game.Press(panel.ToScreen(new Vector2(540, 40)));
        Wait(0.1f);
        Assert.That(dialog.Shown, Is.False, "beside the panel");
        game.Release();
    }

    [Test]
    public void A_wipe_changes_the_screen_once_while_all_is_covered()
    {
        Element layer = Layer("Wipe");
        var wipe = game.Root.Add(new QVSceneWipe(layer));
        game.Step();
        List<string> done = [];
        wipe.Play(() =>
        {
            done.Add("first");
            throw new InvalidOperationException("a broken page");
        });
        Assert.That(wipe.TotalSeconds, Is.EqualTo(1.504f).Within(1e-4f));
        wipe.Play(() => done.Add("second, at once"));

        Wait(0.69f);
        Assert.That(done.Single(), Is.EqualTo("second, at once"));
        Wait(0.03f);
        Assert.That(done, Has.Count.EqualTo(2));
        Wait(0.7f);
        Assert.That((wipe.Busy, layer.Shown), Is.EqualTo((true, true)));
        Wait(0.15f);
        Assert.That((wipe.Busy, layer.Shown, done.Count), Is.EqualTo((false, false, 2)));
        Assert.That(game.Lines.Count(line => line.Level == LogLevel.Error), Is.EqualTo(1));
    }

    Element Layer(string name)
    {
        Element layer = new() { Name = name, TakesPointer = false, Style = { Inset = 0 } };
        panel.Root.Add(layer);
        return layer;
    }

    Element Find(string name) => panel.Root.Find<Element>(name)!;

    /// <param name="down">Where, as a share of its height.</param>
    Vector2 On(Element element, float down = 0.5f)
    {
        Rect place = element.Bounds;
        return panel.ToScreen(new Vector2(place.Center.X, place.Y + place.Height * down));
    }

    void Tap(string name, float down = 0.5f)
    {
        game.Press(On(Find(name), down));
        game.Step();
        game.Release();
        game.Step(2);
    }

    void Wait(float seconds) => game.Step((int)MathF.Round(seconds * 60));
}
