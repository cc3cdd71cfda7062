/*
 * Checks the sums that fit the game onto a screen. QVLayout shares the pixels among the display,
 * the board and the tray, turns notches into points and shrinks what a band holds; QVBoardMetrics
 * then sets the camera so that the board fills its window. They are pure calculations, so the
 * cases need no battle and can be followed by hand.
 */
using NUnit.Framework.Constraints;

namespace VessarkQV.Core.Tests;

/// <summary>How screens of all shapes are shared between the display, the board and the tray.</summary>
public sealed class ScreenLayoutTests
{
    /// <summary>
    /// On the square screen the board is 9 * 69.10 = 622 pixels wide, which leaves 409 on either
    /// side: 357.76 of side pad and an edge that grows with the width. On the tallest one the cells
    /// are 1.15 times as high as wide, and 75 pixels are left over as pad.
    /// </summary>
    [TestCase(1080, 2400, "grid-direct", 111.45, 110.31, 342.15, 0, 0)]
    [TestCase(1440, 1800, "square-cap-centered-square-cells", 69.10, 69.10, 336.0, 0, 357.76)]
    [TestCase(1080, 2800, "tall-screen-band-maxed-pad-compensate", 111.45, 128.17, 417.17, 75.01, 0)]
    public void A_screen_shows_nine_by_fourteen_cells(
        int width, int height, string note, double cellW, double cellH, double top, double pad, double sidePad)
    {
        LayoutResult layout = QVLayout.Solve(width, height, 0, 0, 9, 14);
        Assert.That(layout.Note, Is.EqualTo(note));
        Assert.That(new[] { layout.CellWpx, layout.CellHpx, layout.BoardYpx, layout.PadPx, layout.SidePadPx },
            Is.EqualTo(new[] { cellW, cellH, top, pad, sidePad }).Within(0.01));
    }

    /// <summary>Whatever the screen and its notches, the parts fill it from the top to the bottom and from side to side.</summary>
    [TestCase(1080, 2400, 32, 8, 9, 14)]
    [TestCase(1440, 1800, 0, 0, 9, 14)]
    [TestCase(1080, 2800, 32, 0, 6, 10)]
    [TestCase(720, 1280, 0, 8, 9, 14)]
    public void Nothing_overlaps_and_nothing_is_left(int width, int height, double safeTop, double safeBottom, int cols, int rows)
    {
        LayoutResult layout = QVLayout.Solve(width, height, safeTop, safeBottom, cols, rows);
        Assert.That(layout.BoardYpx + layout.BoardHpx + layout.PadPx + layout.FramePx + layout.TrayPx, Is.EqualTo(height).Within(1e-6));
        Assert.That(layout.BoardXpx * 2 + layout.BoardWpx, Is.EqualTo(width).Within(1e-6));
        Assert.That(layout.BoardWpx, Is.EqualTo(layout.CellWpx * cols).Within(1e-6));
    }

    /// <summary>
    /// The third and fourth numbers are the far edges of the free area and not its size, with y
    /// counted from the bottom: the top loses 2400 - 2290 = 110 pixels and the bottom 55. The
    /// screen is taken as 393 points wide.
    /// </summary>
    [Test]
    public void A_notch_takes_its_height_in_points() =>
        Assert.That(QVLayout.SafeInsetsPt(0, 55, 1080, 2290, 1080, 2400), Is.EqualTo((110 * 393 / 1080.0, 55 * 393 / 1080.0)));

    [TestCase(0.5, 1.3255)]
    [TestCase(0.7, 0.3787)]
    public void A_board_keeps_its_share_of_the_height_up_to(double share, double aspect) =>
        Assert.That(QVLayout.MaxSupportedAspect(share), Is.EqualTo(aspect).Within(1e-4));

    /// <summary>
    /// The notch is taken off first. 300 - 30 = 270 gives 0.889, so the design height is about 304.
    /// 180 would give 0.59, which is under the least scale, so 0.72 is used and Clamped is set.
    /// Spare room does not enlarge anything beyond 1, and that is not called clamped.
    /// </summary>
    [TestCase(200, 20, 0.72, true)]
    [TestCase(300, 30, 0.889, false)]
    [TestCase(400, 0, 1, false)]
    public void What_a_band_holds_shrinks(double band, double notch, double scale, bool clamped)
    {
        ContentBandResult result = QVLayout.SolveContentBand(band, notch, QVLayout.HudContentDesignH, QVLayout.MinContentScale);
        Assert.That(result.Scale, Is.EqualTo(scale).Within(1e-3));
        Assert.That(result.Clamped, Is.EqualTo(clamped));
    }

    [Test]
    public void Impossible_boards_and_bands_are_named()
    {
        // Both numbers are bad here, and the columns are named, so they are checked first.
        Assert.That(() => QVLayout.Solve(1080, 2400, 0, 0, 0, 0), Refused("cols"));
        Assert.That(() => QVLayout.Solve(1080, 2400, 0, 0, 9, 0), Refused("rows"));
        Assert.That(() => QVLayout.MaxSupportedAspect(1), Refused("minBoardBandFraction"));
        Assert.That(() => QVLayout.SolveContentBand(1, 0, 0, 1), Refused("designHeight"));

        static IResolveConstraint Refused(string name) =>
            Throws.InstanceOf<ArgumentOutOfRangeException>().With.Property("ParamName").EqualTo(name);
    }

    /// <summary>On a screen of 1080 by 1920 the window reaches from 430.5 to 1354.5, so the camera rests a little low.</summary>
    [TestCase(9, 14, 14.545, 5.977)]
    [TestCase(32, 10, 34.989, 2.540)]
    public void A_whole_board_fits_its_window(int cols, int rows, double size, double centre)
    {
        const float aspect = 1080f / 1920;
        float fit = QVBoardMetrics.FitOrthographicSize(cols, rows, aspect);
        Assert.That(fit, Is.EqualTo(size).Within(0.001));
        Assert.That(QVBoardMetrics.WindowCenterY(rows, fit, aspect, 0), Is.EqualTo(centre).Within(0.001));
    }
}
