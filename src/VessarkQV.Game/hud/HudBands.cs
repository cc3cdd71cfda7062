namespace VessarkQV.Game;

/// <summary>
/// The three bands of the screen: top bar, board, tray. Each has a back that ends at its border and a front that may reach beyond it. The
/// driver says how high they are; what lies in them is scaled to fit, and kept clear of the phone's notches.
/// </summary>
sealed class HudBands
{
    /// <summary>The contents' smallest scale, as a share of the board's. Smaller ones could not be read; they overlap instead.</summary>
    const float SmallestScale = 0.72f;

    /// <summary>Where the plinth under the play button begins and how high it is, as shares of the tray.</summary>
    const float PlinthTop = 286 / Tray.DesignHeight, PlinthHeight = 186 / Tray.DesignHeight;

    readonly QVGame game;
    readonly TopBar topBar;
    readonly Purse purse;
    readonly Tray tray;

    readonly BandArt hudArt = new("HudFrameArt", "ui_topbar_frame", 151, 154) { Pin = Pin.Whole() };
    readonly BandArt trayArt = new("TrayFrameArt", "ui_console_frame", 124, 127) { Pin = Pin.Whole(), Style = { Origin = new(0.5f, 1) } };
    readonly Picture plinth = new("ConsolePlinth", Art.Ui("ui_console_plinth"));

    readonly TiledBattleFrame frame = new();
    readonly Element top, board, bottom, foreground, waveLayer, trayLayer;
    readonly Written<(float Hud, float Tray, float SafeTop, float SafeBottom)> applied = new();
    float trayScale = 1;
    bool hudClamped, trayClamped;

    /// <param name="onBoard">What lies on the board, the lowest first.</param>
    public HudBands(QVGame game, TopBar topBar, Element[] onBoard, Purse purse, Tray tray)
    {
        this.game = game;
        this.topBar = topBar;
        this.purse = purse;
        this.tray = tray;
        trayArt.Add(plinth);
        Picture medallion = new("RailLaurelMedallion", Art.Semantic("laurel_rail"), Fit.Inside) { Pin = Pin.FromTop(-4, -8, 118, 118) };

        top = new Element { Name = "TopBar", Children = [hudArt], Style = { Clip = true, Fill = Palette.Band } };
        board = new Element { Name = "BoardSurround", Children = [frame, medallion, .. onBoard], Style = { Clip = true } };
        bottom = new Element { Name = "BottomPanel", Children = [trayArt], Style = { Clip = true, Fill = Palette.Band } };
        foreground = new Element { Name = "HudForegroundLayer", Children = [topBar] };
        waveLayer = new Element { Name = "WaveLayer", Children = [purse] };
        trayLayer = new Element { Name = "TrayInteractiveLayer", Children = [tray] };
        foreach (Element band in (Element[])[top, board, bottom]) band.SetClass("screen-band");
        foreach (Element layer in Layers)
        {
            layer.TakesPointer = false;
            layer.Pin = Pin.Whole();
        }
        ApplyResponsiveBands();
    }

    /// <summary>The lowest first.</summary>
    public Element[] Layers => [top, board, bottom, foreground, waveLayer, trayLayer];

    /// <summary>The heights that the driver wants, and its pause. During a wave the plinth sinks with the play button.</summary>
    public void Follow()
    {
        ApplyResponsiveBands();
        frame.SetBattleFramePaused(game.IsPaused);
        plinth.Style.Move = new(0, PlayBar.Travel * tray.Play.Sink * trayScale);
        // On the way the tray swells a little.
        trayArt.Style.Scale = new(1 + 0.008f * MathF.Sin(MathF.PI * tray.Play.Retract));
    }

    void ApplyResponsiveBands()
    {
        float unit = PanelSpace.PerPixel;
        float hud = (float)game.Layout.HudPx * unit, trayHeight = (float)game.Layout.TrayPx * unit;
        float safeTop = (float)game.SafeTopPx * unit, safeBottom = (float)game.SafeBotPx * unit;
        if (!applied.Changes((hud, trayHeight, safeTop, safeBottom))) return;

        top.Pin = Pin.TopBand(0, hud);
        foreground.Pin = Pin.TopBand(0, hud);
        bottom.Pin = Pin.BottomBand(0, trayHeight);
        trayLayer.Pin = Pin.BottomBand(0, trayHeight);
        Insets bands = new(Top: hud, Bottom: trayHeight);
        board.Pin = Pin.Whole(bands);
        waveLayer.Pin = Pin.Whole(bands);
        frame.SetThickness((float)game.Layout.FramePx * unit);
        purse.Style.Scale = new((float)game.Layout.BandScale);
        FitTopBar(hud, safeTop);
        FitTray(trayHeight, safeBottom);
    }

    /// <summary>
    /// The upper bands leave upwards, the lower ones downwards, and the rails round the board grow until they lie outside the screen.
    /// </summary>
    /// <param name="share">0: all is in its place, 1: nothing is seen any more.</param>
    public void MoveOut(float share)
    {
        // Further than their own heights: the purse rises over the tray.
        float up = 1.5f * share * top.Box.Height, down = 1.5f * share * bottom.Box.Height, half = board.Box.Height / 2;
        top.Style.Move = foreground.Style.Move = new(0, -up);
        bottom.Style.Move = trayLayer.Style.Move = waveLayer.Style.Move = new(0, down);
        board.Style.Scale = new(half > 0 ? 1 + Math.Max(up, down) / half : 1);
    }

    void FitTopBar(float height, float safeTop)
    {
        float scale = ScaleFor(height, safeTop, TopBar.DesignHeight, "HUD", ref hudClamped);
        float above = Math.Max(safeTop, height - scale * TopBar.DesignHeight);
        topBar.Pin = Pin.FromTop(0, above, TopBar.DesignWidth, TopBar.DesignHeight);
        topBar.Style.Origin = new(0.5f, 0);
        topBar.Style.Scale = new(scale);
        hudArt.Pin = Pin.Whole(new(Top: above));
        hudArt.RebuildBandArt(height - above, extendTop: above, extendBottom: 0);
    }

    void FitTray(float height, float safeBottom)
    {
        trayScale = ScaleFor(height, safeBottom, Tray.DesignHeight, "Tray", ref trayClamped);
        float below = Math.Max(safeBottom, height - trayScale * Tray.DesignHeight), art = Math.Max(0, height - below);
        tray.Pin = Pin.FromTop(0, height - below - Tray.DesignHeight, Tray.DesignWidth, Tray.DesignHeight);
        tray.Style.Origin = new(0.5f, 1);
        tray.Style.Scale = new(trayScale);
        trayArt.Pin = Pin.Whole(new(Bottom: below));
        trayArt.RebuildBandArt(art, extendTop: 0, extendBottom: below);
        // A little wider than the screen, and down to its very edge.
        plinth.Pin = Pin.FromTop(-10.5f, art * PlinthTop, 1101, below + art * PlinthHeight);
    }

    /// <summary>Warns once each time that the contents become too large for their band.</summary>
    float ScaleFor(float height, float safeInset, float designHeight, string what, ref bool wasClamped)
    {
        ContentBandResult fit = QVLayout.SolveContentBand(height, safeInset, designHeight, game.Layout.BandScale * SmallestScale);
        if (fit.Clamped && !wasClamped)
            Log.Warn($"[QVUI] {what} content scale bottomed out at {SmallestScale}, remainder handled by Overflow.Hidden.");
        wasClamped = fit.Clamped;
        return (float)fit.Scale;
    }
}
