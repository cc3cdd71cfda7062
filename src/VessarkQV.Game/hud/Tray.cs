namespace VessarkQV.Game;

/// <summary>The tray below the board. It shows the cards, or one tower in detail, and fades from one face to the other.</summary>
sealed class Tray : Element
{
    /// <summary>As designed; the HUD's bands scale and place it.</summary>
    public const float DesignWidth = 1080, DesignHeight = 475;

    const float TrayCrossfadeSeconds = 0.16f;

    /// <summary>How far the cards go down during a wave, and when a lesson wants them out of sight.</summary>
    const float DeckCombatDrop = 55.6f, TutorialTrayHideDrop = 500;

    readonly QVGame game;
    readonly Action faceChanged;
    readonly Slide fade = new(QVUrl.ParseSecondsParam(App.PageUrl, "trayfade") is >= 0 and var seconds ? seconds : TrayCrossfadeSeconds);
    readonly Slide hiding = new(seconds: 0.42f);

    /// <summary>The tower that is shown is the one that the player carries.</summary>
    bool showsCarried;

    /// <param name="faceChanged">Called when the layout has changed.</param>
    public Tray(QVGame game, DenyToast toast, Action faceChanged)
    {
        this.game = game;
        this.faceChanged = faceChanged;
        Name = "TrayInteractiveContent";
        Cards = new BuildRow(game);
        Tower = new TowerRow(game, toast, learned: RefreshSelectionPanel);
        Play = new PlayBar(game);
        Children = [Cards, Tower, Play];
    }

    public BuildRow Cards { get; }
    public TowerRow Tower { get; }
    public PlayBar Play { get; }

    /// <summary>The tray shows the tower, or is fading to it.</summary>
    public bool ShowsTower => fade.On;

    /// <summary>0: only the cards are seen; 1: only the tower.</summary>
    public float TrayCrossfade => fade.Value;

    /// <summary>Chooses the face for what is selected or carried now, and fills it.</summary>
    public void RefreshSelectionPanel()
    {
        QVSim sim = game.Sim;
        bool carriedBefore = showsCarried;
        showsCarried = game.DragActive;
        int standing = game.HasSelection && !showsCarried ? sim.TowerIndexAt(game.SelX, game.SelY) : -1;
        if (showsCarried) Tower.RefreshCarriedTower(sim, game.DragDefIndex);
        else if (standing >= 0) Tower.RefreshSelectedTower(sim, standing);

        bool tower = showsCarried || standing >= 0;
        Play.Button.Shown = !tower;
        // A carried tower fades in and out; a selected one is there at once.
        SetTrayFace(tower, animate: showsCarried || carriedBefore);
        if (!showsCarried) faceChanged();
    }

    public void SetTutorialTrayHidden(bool hidden, bool animate) => hiding.Go(hidden, atOnce: !animate);

    public void Tick(float dt)
    {
        Play.Tick(dt);
        hiding.Advance(dt);
        // A phone's lower notch lies below the tray, and the tips of the cards would be seen there.
        float away = TutorialTrayHideDrop + PanelSpace.Insets.Y;
        Cards.Style.Move = new Vector2(0, DeckCombatDrop * Play.Sink + away * Ease.In(hiding.Value));
        if (fade.Advance(dt)) ApplyTrayFace();
        if (Cards.Shown) Cards.Tick(dt);
        Tower.Tick(dt);
    }

    public void Follow(QVSim sim)
    {
        Play.Follow(sim);
        if (showsCarried != game.DragActive) RefreshSelectionPanel();
        if (Cards.Shown) Cards.Follow(sim);
        if (Tower.Shown) Tower.Follow(sim);
    }

    /// <summary>For a new battle.</summary>
    public void Reset()
    {
        Cards.BuildBuildRow();
        Play.Reset();
        // What was carried does not fade into the new battle.
        showsCarried = false;
        RefreshSelectionPanel();
    }

    void SetTrayFace(bool tower, bool animate)
    {
        fade.Go(tower, atOnce: !animate);
        ApplyTrayFace();
    }

    void ApplyTrayFace()
    {
        Cards.Shown = !ShowsTower || TrayCrossfade < 1;
        Tower.Shown = ShowsTower || TrayCrossfade > 0;
        Cards.Style.Opacity = Play.Style.Opacity = 1 - TrayCrossfade;
        Tower.Style.Opacity = TrayCrossfade;
    }
}
