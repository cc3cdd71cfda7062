namespace VessarkQV.Core;

/// <summary>
/// The screen for which the art around the board is painted, 1080 wide, and how much of the board a camera shows through it.
/// Its height follows from the aspect, width by height. Sizes of cameras are half the height they see, in cells.
/// </summary>
public static class QVBoardMetrics
{
    public const float ReferenceWidthPx = 1080;
    public const float CellPixels = 128;

    /// <summary>What a camera shows at most before the player zooms out; larger boards are moved under it.</summary>
    public const int PlayViewCols = 9, PlayViewRows = 14;

    public const float TopChromeReferencePx = 340, BottomChromeReferencePx = 475;

    /// <summary>The picture of the surround, and the hole in it through which the board is seen.</summary>
    public const float SurroundArtWidthPx = 1080, SurroundArtHeightPx = 1160;
    public const float SurroundWindowLeftPx = 101, SurroundWindowRightPx = 979;
    public const float SurroundWindowTopPx = 95, SurroundWindowBottomPx = 1065;

    /// <summary>Factor on the size of tiles; without it, light would show between them.</summary>
    public const float TileSeamOverlap = 1.005f;

    public const float CellsAcrossReferenceWidth = ReferenceWidthPx / CellPixels;
    public const float BoardWindowWidthFraction = (SurroundWindowRightPx - SurroundWindowLeftPx) / ReferenceWidthPx;

    public static float OrthographicSize(float aspect) => CellsAcrossReferenceWidth / (2 * Sound(aspect));

    public static float ReferenceHeightPx(float aspect) => ReferenceWidthPx / Sound(aspect);

    public static float BoardBandHeightPx(float aspect) =>
        Math.Max(1, ReferenceHeightPx(aspect) - TopChromeReferencePx - BottomChromeReferencePx);

    public static float BoardWindowTopPx(float aspect) =>
        TopChromeReferencePx + BoardBandHeightPx(aspect) * (SurroundWindowTopPx / SurroundArtHeightPx);

    public static float BoardWindowBottomPx(float aspect) =>
        TopChromeReferencePx + BoardBandHeightPx(aspect) * (SurroundWindowBottomPx / SurroundArtHeightPx);

    public static float BoardWindowHeightFraction(float aspect) =>
        (BoardWindowBottomPx(aspect) - BoardWindowTopPx(aspect)) / ReferenceHeightPx(aspect);

    /// <summary>How high above the screen's lower edge the middle of the window lies, as a share of its height.</summary>
    public static float BoardWindowCenterYFraction(float aspect) =>
        1 - (BoardWindowTopPx(aspect) + BoardWindowBottomPx(aspect)) / 2 / ReferenceHeightPx(aspect);

    /// <summary>The size at which a whole board shows in the window.</summary>
    public static float FitOrthographicSize(int cols, int rows, float aspect) => Math.Max(
        Math.Max(0, cols) / (2 * Sound(aspect) * BoardWindowWidthFraction),
        Math.Max(0, rows) / (2 * BoardWindowHeightFraction(aspect)));

    public static float DisplayOrthographicSize(int cols, int rows, float aspect) =>
        Math.Max(OrthographicSize(aspect), FitOrthographicSize(cols, rows, aspect));

    public static float CenterX(int cols) => cols * 0.5f;

    /// <summary>Where a camera rests that has the board's middle in the middle of the window.</summary>
    public static float WindowCenterY(int rows, float orthographicSize, float aspect, float bottomMargin) =>
        CenterY(rows, bottomMargin) - 2 * orthographicSize * (BoardWindowCenterYFraction(aspect) - 0.5f);

    public static float CenterY(int rows, float bottomMargin) => rows * 0.5f - Math.Max(0, bottomMargin) * 0.5f;

    /// <summary>Guards against a window that reports no width while it is being minimised.</summary>
    static float Sound(float aspect) => Math.Max(0.01f, aspect);
}
