namespace VessarkQV.Game.Tests;

/// <summary>How a window came to its size makes no difference to what it shows.</summary>
public sealed class WindowTests
{
    static readonly (int Width, int Height) upright = (270, 480), wide = (405, 540);

    [Test]
    public void Pages_and_battles_look_after_a_change_of_size_as_if_they_had_been_opened_so() =>
        Assert.That(Look(upright), Is.EqualTo(Look(wide)));

    /// <summary>Where everything is in the wide window, page by page, when it was opened in a window of the given size.</summary>
    static string[] Look((int Width, int Height) opened)
    {
        using Headless game = new();
        (QVGame driver, QVUI hud) = game.OpenBattle(level: 4);
        QVCampaignUI screens = game.Root.Add(new QVCampaignUI(hud.CreateOverlayLayer("QVCampaignLayer")));
        return
        [
            .. StagedScreen.Pages.Select(page => See(page, () => StagedScreen.Show(screens, page, levelIndex: 3))),
            See("battle", Fight),
        ];

        void Fight()
        {
            screens.HideAll();
            driver.BeginIntroZoom(0.3f);
        }

        string See(string name, Action open)
        {
            game.Resize(opened.Width, opened.Height);
            game.Step();
            open();
            game.Wait(2);
            game.Resize(wide.Width, wide.Height);
            game.Step(2);
            IEnumerable<string> places = hud.LayoutRoot.Panel!.Root.All<Element>().Where(IsSeen).Select(e => $"{e.Name} {e.Bounds}");
            return $"{name}: {Scene.Camera.Position} {string.Join('\n', places)}";
        }
    }

    static bool IsSeen(Element? element)
    {
        while (element is { Shown: true }) element = element.Holder;
        return element == null;
    }
}
