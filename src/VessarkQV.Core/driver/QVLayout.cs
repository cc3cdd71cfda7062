namespace VessarkQV.Core;

/// <summary>
/// How a screen is divided: a band for the display at the top, the board in its frame, the build tray at the bottom. Points (Pt) are 1/393
/// of the screen's width, pixels (Px) those of the screen.
/// </summary>
public static class QVLayout
{
    /// <summary>The width for which everything is designed.</summary>
    public const double RefPtW = 393;

    /// <summary>What the bands hold is designed in pixels of a screen 1080 wide.</summary>
    public const double HudContentDesignH = 303.68022053756033, TrayContentDesignH = 475;

    /// <summary>
    /// Heights of the bands, and the limits within which they may change in favour of the board. At present they are fixed.
    /// </summary>
    public const double HudPt = HudContentDesignH * RefPtW / 1080, HudMinPt = HudPt, HudMaxPt = HudPt;
    public const double TrayPt = TrayContentDesignH * RefPtW / 1080, TrayMinPt = TrayPt, TrayMaxPt = TrayPt;

    public const double FramePt = 14;
    public const double EdgePt = 0;
    public const double ChromePt = HudPt + TrayPt + 2 * FramePt;

    /// <summary>How far a cell's height may be from its width, as a share.</summary>
    public const double TolLo = 0.85, TolHi = 1.15;

    /// <summary>The contents of a band shrink no further than this.</summary>
    public const double MinContentScale = 0.72;

    /// <summary>On a screen wider than this one the bands stop growing with the width.</summary>
    public const double BandRefStageW = 720, BandRefStageH = 1280, BandRefAspect = BandRefStageW / BandRefStageH;

    /// <summary>Pixels to a point.</summary>
    public static double ScaleFor(double screenWpx) => screenWpx / RefPtW;

    /// <summary>Pixels to a point within the bands.</summary>
    public static double BandScaleFor(double screenWpx, double screenHpx) => Math.Min(screenWpx, screenHpx * BandRefAspect) / RefPtW;

    /// <summary>What notches and bars take at the top and the bottom. The safe area is in pixels, counted from the lower left.</summary>
    public static (double Top, double Bottom) SafeInsetsPt(
        double safeXMin, double safeYMin, double safeXMax, double safeYMax, double screenWpx, double screenHpx)
    {
        double scale = ScaleFor(screenWpx);
        return (Math.Max(0, screenHpx - safeYMax) / scale, Math.Max(0, safeYMin) / scale);
    }

    /// <summary>The widest screen, as width by height, that leaves the board this share of the height.</summary>
    public static double MaxSupportedAspect(double minBoardBandFraction)
    {
        if (!(minBoardBandFraction > 0 && minBoardBandFraction < 1))
            throw new ArgumentOutOfRangeException(nameof(minBoardBandFraction), minBoardBandFraction, "must lie between 0 and 1");
        double free = (1 - minBoardBandFraction) * RefPtW;
        double aspect = free / ChromePt;
        return aspect > BandRefAspect ? (free - BandRefAspect * (HudPt + TrayPt)) / (2 * FramePt) : aspect;
    }

    /// <summary>
    /// Cells fill the width. On tall screens they grow up to 15 % taller than wide, and what is left lies above and below the board;
    /// on wide ones they shrink down to 85 %, and then become square, with what is left at both sides.
    /// </summary>
    /// <param name="stripPx">Stays free between the board and the tray, within the frame.</param>
    public static LayoutResult Solve(
        double screenWpx, double screenHpx, double safeTopPt, double safeBotPt, int cols, int rows, double stripPx = 0)
    {
        if (cols <= 0) throw new ArgumentOutOfRangeException(nameof(cols), cols, "a board has at least one column");
        if (rows <= 0) throw new ArgumentOutOfRangeException(nameof(rows), rows, "a board has at least one row");
        double scale = ScaleFor(screenWpx), bandScale = BandScaleFor(screenWpx, screenHpx);
        double frame = FramePt * scale, edge = EdgePt * scale, inset = edge + frame;
        double innerW = screenWpx - 2 * inset, cellW = innerW / cols;

        (Bands bands, string note) = Share(BandsOf);
        bool tall = bands.Ratio > TolHi;
        double cellH = tall ? TolHi * cellW : bands.Board / rows;
        double pad = tall ? (bands.Board - cellH * rows) / 2 : 0, sidePad = 0;
        if (cellH / cellW < TolLo)
        {
            cellW = cellH;
            sidePad = (innerW - cellW * cols) / 2;
            note = "square-cap-centered-square-cells";
        }
        return new(scale, bands.Hud, bands.Tray, frame, edge, inset + sidePad, frame + bands.Hud + pad, cellW * cols, cellH * rows,
            cellW, cellH, pad, sidePad, cellH / cellW, scale > 0 ? Math.Min(1, bandScale / scale) : 1, note);

        Bands BandsOf(double hudPt, double trayPt)
        {
            double hud = scale * safeTopPt + bandScale * hudPt, tray = bandScale * trayPt + scale * safeBotPt;
            double board = screenHpx - hud - tray - 2 * frame - stripPx;
            return new(hud, tray, board, board / rows / cellW);
        }
    }

    /// <summary>Bands give way, within their limits, where cells would come out too tall or too flat.</summary>
    static (Bands, string Note) Share(Func<double, double, Bands> bandsOf)
    {
        Bands bands = bandsOf(HudPt, TrayPt);
        if (bands.Ratio > TolHi)
        {
            bands = bandsOf(HudMaxPt, TrayMaxPt);
            return (bands, bands.Ratio <= TolHi ? "tall-screen-band-max-absorb" : "tall-screen-band-maxed-pad-compensate");
        }
        if (bands.Ratio < TolLo)
        {
            bands = bandsOf(HudMinPt, TrayMinPt);
            return (bands, bands.Ratio >= TolLo ? "square-screen-band-min-recover" : "square-screen-band-minned-cell-squat");
        }
        return (bands, "grid-direct");
    }

    /// <summary>How far the contents of a band shrink to keep clear of a notch.</summary>
    public static ContentBandResult SolveContentBand(double bandPx, double safeInsetPx, double designHeight, double minScale)
    {
        if (!(designHeight > 0)) throw new ArgumentOutOfRangeException(nameof(designHeight), designHeight, "must be above 0");
        double scale = Math.Min(1, Math.Max(0, bandPx - safeInsetPx) / designHeight);
        return new(Math.Max(scale, minScale), scale < minScale, safeInsetPx);
    }

    /// <summary>Heights in pixels, and the height of a cell that filled the board's band, as a share of its width.</summary>
    readonly record struct Bands(double Hud, double Tray, double Board, double Ratio);
}

/// <summary>
/// Where everything lies on a screen. The board's window is measured from the upper left; the pads are empty, on each side of it.
/// </summary>
/// <param name="Scale">Pixels to a point.</param>
/// <param name="CellRatio">Height of a cell by its width.</param>
/// <param name="BandScale">How much smaller the bands are than the screen's width asks for, at most 1.</param>
/// <param name="Note">Which case it was, for reports.</param>
public readonly record struct LayoutResult(
    double Scale, double HudPx, double TrayPx, double FramePx, double EdgePx, double BoardXpx, double BoardYpx, double BoardWpx,
    double BoardHpx, double CellWpx, double CellHpx, double PadPx, double SidePadPx, double CellRatio, double BandScale, string Note);

/// <param name="Clamped">The contents are larger than their room.</param>
public readonly record struct ContentBandResult(double Scale, bool Clamped, double SafeInsetPx);
