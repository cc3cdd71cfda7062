namespace VessarkQV.Game;

/// <summary>The battle HUD: its parts, how they lie on top of each other, and what they do in which order.</summary>
sealed class BattleHud
{
    readonly QVGame game;
    readonly Element modalLayer;
    readonly HudBands bands;
    readonly TopBar topBar;
    readonly SpeedButton speed;
    readonly StatusStrip strip;
    readonly TutorialCoaching coaching;
    readonly EntranceAlerts alerts;
    readonly WaveAnnouncer announcer;
    readonly DragGhost ghost;

    /// <summary>On: the battle is over, and the HUD leaves the screen.</summary>
    readonly Slide leaving = new(seconds: 0.35f);

    // QVUI passes calls and events on to these.
    public readonly Element Screen;
    public readonly Tray Tray;
    public readonly Purse Purse = new();
    public readonly DenyToast Toast = new();
    public readonly StatusInfoCard Card;
    public readonly ResultOverlay Result;
    public readonly SettingsOverlay Settings;
    public readonly LayoutAudit Audit;
    public readonly TypographyAudit Typography;

    /// <summary>The campaign has a page of its own for the end of a battle.</summary>
    public bool SuppressResultOverlay;

    /// <summary>Parts are made from the bottom up: a later one may be given earlier ones, never the other way round.</summary>
    public BattleHud(QVGame game, Element root)
    {
        this.game = game;
        Screen = new Element { Name = "QVConstraintScreen", TakesPointer = false, Pin = Pin.Whole(), Style = { Clip = true } };
        Audit = new LayoutAudit(Screen);
        Settings = new SettingsOverlay(game);
        Result = new ResultOverlay(game);
        Card = new StatusInfoCard(opened: game.SetInfoPaused);
        Tray = new Tray(game, Toast, faceChanged: Audit.Request);
        ghost = new DragGhost(game, Tray.Cards, Toast);
        speed = new SpeedButton(game);
        strip = new StatusStrip(Card);
        coaching = new TutorialCoaching(game, Tray, strip, Card);
        alerts = new EntranceAlerts(game, coaching.Plate, strip, speed);
        announcer = new WaveAnnouncer(game);
        topBar = new TopBar(openSettings: ToggleSettings, escape: Escape);
        bands = new HudBands(game, topBar, [strip, speed, coaching.Plate], Purse, Tray);
        Tray.Add(coaching.Hand);
        Typography = new TypographyAudit(game, Tray, Result, Settings);

        // Later ones lie on top.
        Screen.Add([.. bands.Layers, alerts, coaching.Spotlight, Card, announcer, Result]);
        modalLayer = new Element
        {
            Name = "QVModalLayer",
            TakesPointer = false,
            Pin = Pin.Whole(),
            Children = [Settings, Settings.Credits],
        };
        root.Add(Screen, modalLayer, ghost, Toast);

        Screen.Resized += (_, _) => Audit.Request();
        Tray.RefreshSelectionPanel();
    }

    /// <summary>Once a frame. Later steps read what earlier ones have settled.</summary>
    public void Tick(float dt)
    {
        QVSim sim = game.Sim;
        Settings.Tick(dt);
        Toast.Tick(dt);
        Card.Tick(dt);
        coaching.Tick(dt);
        strip.Follow(sim);
        Tray.Tick(dt);
        speed.Tick(dt);
        bands.Follow();
        Purse.Tick(dt, sim);
        announcer.Tick(dt);
        announcer.Follow(sim);
        topBar.Tick(dt, sim);
        speed.Follow();
        Tray.Follow(sim);
        ghost.Follow(sim);
        ghost.Tick(dt);
        if (!SuppressResultOverlay && Result.Tick(dt, sim)) Audit.Request();
        if (!leaving.Advance(dt)) return;
        bands.MoveOut(Ease.In(leaving.Value));
        // A check that was asked for waits until nothing moves any more.
        Audit.Request();
        if (leaving.Arrived) SetVisible(false);
    }

    /// <summary>After the board has moved.</summary>
    public void Follow(QVBoardView board) => alerts.Follow(board);

    public void OnGameReset()
    {
        CloseEverything();
        InvalidateFrameCaches();
        Tray.Reset();
        speed.Reset();
    }

    public void OnLanguageChanged()
    {
        Screen.Reword();
        modalLayer.Reword();
        InvalidateFrameCaches();
        Tray.RefreshSelectionPanel();
    }

    /// <summary>A wave is being called out.</summary>
    public bool IsAnnouncing => announcer.Shown;

    /// <summary>Like hiding it, but the player sees it go.</summary>
    public void Leave()
    {
        PutDown();
        leaving.Go(true);
    }

    public void SetVisible(bool visible)
    {
        Screen.Shown = visible;
        leaving.Go(false, atOnce: true);
        bands.MoveOut(0);
        if (visible)
        {
            Audit.Request();
            return;
        }
        PutDown();
    }

    /// <summary>The tower whose card a press at this pixel takes, or -1.</summary>
    public int PickBuildCardIndex(Vector2 pixel) =>
        !IsCovered && Ui.At(pixel) is BuildCard { Enabled: true } card ? card.Tower : -1;

    public bool IsPointOverSpeedButton(Vector2 pixel) =>
        !IsCovered && speed.IsIn && speed.Holds(Ui.At(pixel));

    /// <summary>The HUD is hidden, or something lies over it: presses do not reach it.</summary>
    bool IsCovered => !Screen.Shown || leaving.On || Settings.Shown || Result.Shown;

    /// <summary>The next frame writes every number anew.</summary>
    void InvalidateFrameCaches()
    {
        Purse.Forget();
        topBar.Forget();
        announcer.Forget();
    }

    /// <summary>Nothing is open any more, and no tower in the player's hand.</summary>
    void PutDown()
    {
        CloseEverything();
        game.CancelTowerDrag();
        ghost.Follow(game.Sim);
        Tray.RefreshSelectionPanel();
    }

    void CloseEverything()
    {
        Toast.Hide();
        Result.Shown = false;
        Settings.Hide();
        Card.Hide(read: false);
    }

    /// <summary>
    /// The Escape key, when nothing lies over the battle: it puts a carried tower back, clears the selection, or else opens the settings.
    /// </summary>
    void Escape()
    {
        if (game.DragActive) game.CancelTowerDrag();
        else if (game.HasSelection) game.ClearSelection();
        else ToggleSettings();
    }

    void ToggleSettings()
    {
        if (Settings.Shown) Settings.Hide();
        else Settings.Show();
        Audit.Request();
    }
}
