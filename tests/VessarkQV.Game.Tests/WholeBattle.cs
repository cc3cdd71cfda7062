namespace VessarkQV.Game.Tests;

/// <summary>A battle with its board and its HUD, as players have it before them.</summary>
static class WholeBattle
{
    /// <param name="level">Counted from 1; null: the one that the numbers themselves describe.</param>
    public static (QVGame Driver, QVUI Hud) OpenBattle(this Headless game, int? level = null, bool lessons = false)
    {
        QVGame driver = game.Root.Add(new QVGame());
        if (level is { } number) driver.LoadLevel(number - 1, QVCampaignConfig.Level(number - 1), tutorialEnabled: lessons);
        return (driver, game.Root.Add(new QVUI(driver, game.Root.Add(new QVBoardView(driver, null)))));
    }
}
