namespace VessarkQV.Game.Tests;

public sealed class BoardViewTests
{
    [Test]
    public void There_is_one_board_whatever_happens_to_the_battle_and_the_window()
    {
        using Table table = new();
        var view = table.Root.Add(new QVBoardView(table.Driver, font: null));
        Node first = Board();

        table.Driver.ResetGame();
        Assert.That(Board(), Is.Not.SameAs(first));
        table.Resize(1080, 2300);
        Assert.That(Board().Active);

        view.SetVisible(false);
        table.Driver.LoadLevel(4, QVCampaignConfig.Level(4));
        Assert.That(Board().Active, Is.False, "it was hidden before");
        view.SetVisible(true);
        Assert.That(Board().Active);

        view.Destroy();
        Assert.That(Scene.Roots.Any(IsBoard), Is.False);
        table.Driver.ResetGame();
        Assert.That(Scene.Roots.Any(IsBoard), Is.False);

        static Node Board() => Scene.Roots.Single(IsBoard);
        static bool IsBoard(Node node) => node.Name == "BoardRoot";
    }
}
