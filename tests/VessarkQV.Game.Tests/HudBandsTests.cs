/*
 * Checks the measures of the battle's hud: how often the middle of a band is repeated, and that
 * bar, board and tray fill screens of several shapes without gap or overlap.
 */
namespace VessarkQV.Game.Tests;

public sealed class HudBandsTests
{
    /// <summary>
    /// A width of 1000 holds 3.33 middles of 300 and takes four. A band that is too narrow for one,
    /// or has no width, still gets one.
    /// </summary>
    [TestCase(1000, 300, 4)]
    [TestCase(250, 300, 1)]
    [TestCase(0, 300, 1)]
    public void A_band_of_this_width_takes_so_many_middles(float span, float natural, int expected) =>
        Assert.That(BandArt.ChooseBandMirrorCount(span, natural), Is.EqualTo(expected));

    [TestCase(1080, 1920)]
    [TestCase(1440, 2560)]
    [TestCase(1080, 2340, "-simSafeTop", "44", "-simSafeBot", "30")]
    [TestCase(1080, 1440)]
    public void Nothing_of_the_hud_leaves_the_screen(int width, int height, params string[] notches)
    {
        using Headless game = new(width, height, args: notches);
        (QVGame driver, QVUI hud) = game.OpenBattle(level: 1);
        game.Step(3);

        Rect top = Bounds("TopBar"), board = Bounds("BoardSurround"), tray = Bounds("BottomPanel");
        Assert.That(board.Y, Is.EqualTo(top.Bottom).Within(0.01f));
        Assert.That(tray.Y, Is.EqualTo(board.Bottom).Within(0.01f));
        // The panel is 1080 units wide on each of these screens, so its height follows from their
        // shape: 1440 by 2560 gives 1080 * 2560 / 1440 = 1920.
        Assert.That(tray.Bottom, Is.EqualTo(1080f * height / width).Within(0.01f));
        Assert.That(Bounds("ImperialEagle").Y, Is.GreaterThanOrEqualTo(PanelSpace.Insets.X));
        // The safe margin is given in pixels of the screen and is turned into panel units before
        // it is compared.
        Assert.That(Bounds("StartWave").Bottom, Is.LessThanOrEqualTo(tray.Bottom - (float)driver.SafeBotPx * PanelSpace.PerPixel));

        Rect Bounds(string name) => hud.LayoutRoot.Find<Element>(name)!.Bounds;
    }
}
