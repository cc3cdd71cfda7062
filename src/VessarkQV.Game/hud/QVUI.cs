namespace VessarkQV.Game;

/// <summary>
/// The battle HUD's public side. It listens to the driver and to the language, and hands on to <see cref="BattleHud"/>, which holds the
/// parts. Add it after the driver, whose state it shows.
/// </summary>
public sealed class QVUI : Component
{
    const string PanelSettingsPath = "UI/VessarkQVPanelSettings";

    readonly QVGame game;
    readonly QVBoardView board;
    readonly Panel panel = new();
    readonly BattleHud hud;

    /// <param name="board">It knows where the next enemies will come from.</param>
    public QVUI(QVGame game, QVBoardView board)
    {
        this.game = game;
        this.board = board;
        panel.Use(Assets.Load<PanelSettings>(PanelSettingsPath) ?? throw new InvalidOperationException(
            $"Missing Resources/{PanelSettingsPath}. Run VessarkQV.QVEditorSetup.GenerateRuntimeUiPanelSettings before building."));
        panel.Root.Name = "QVConstraintDocument";
        hud = new BattleHud(game, panel.Root);
    }

    /// <summary>Everything that the HUD and its guests show.</summary>
    public Element LayoutRoot => panel.Root;

    // --- Places for others

    /// <summary>A layer over all that is there now. It takes no presses itself.</summary>
    public Element CreateOverlayLayer(string layerName) => AddLayer(panel.Root, layerName);

    /// <summary>A layer over the HUD's screen, which disappears with it.</summary>
    public Element CreateHudFxLayer(string layerName)
    {
        Element layer = AddLayer(hud.Screen, layerName);
        layer.Style.Clip = true;
        return layer;
    }

    public Vector2 PanelPointFromScreen(Vector2 pixel) => panel.FromScreen(pixel);

    /// <summary>False: the HUD is not there.</summary>
    public bool TryPanelPointFromScreen(Vector2 pixel, out Vector2 panelPosition)
    {
        panelPosition = panel.Gone ? default : panel.FromScreen(pixel);
        return !panel.Gone;
    }

    // --- What is shown

    /// <summary>Layers that others have added stay as they are.</summary>
    public void SetVisible(bool visible) => hud.SetVisible(visible);

    /// <inheritdoc cref="BattleHud.Leave"/>
    public void Leave() => hud.Leave();

    /// <inheritdoc cref="BattleHud.IsAnnouncing"/>
    public bool IsAnnouncing => hud.IsAnnouncing;

    /// <summary>Another page shows how the battle has ended.</summary>
    public bool SuppressResultOverlay { get => hud.SuppressResultOverlay; set => hud.SuppressResultOverlay = value; }

    public void HideResultOverlay() => hud.Result.Shown = false;

    // --- The menu

    public event Action? AbandonRequested
    {
        add => hud.Settings.AbandonRequested += value;
        remove => hud.Settings.AbandonRequested -= value;
    }

    public event Action? RestartRequested
    {
        add => hud.Settings.RestartRequested += value;
        remove => hud.Settings.RestartRequested -= value;
    }

    /// <summary>Outside a battle there is nothing to abandon or to restart.</summary>
    public void OpenShellSettings()
    {
        hud.Settings.SetCampaignMenuActions(false);
        hud.Settings.Show();
    }

    public void SetCampaignMenuActions(bool enabled) => hud.Settings.SetCampaignMenuActions(enabled);

    // --- Presses

    /// <summary>Also where another panel lies over the HUD.</summary>
    public bool IsPointerOverInteractiveUi(Vector2 pixel) => Ui.At(pixel) != null;

    /// <summary>The tower whose card a press at this pixel takes, or -1.</summary>
    public int PickBuildCardIndex(Vector2 pixel) => hud.PickBuildCardIndex(pixel);

    public bool IsPointOverSpeedButton(Vector2 pixel) => hud.IsPointOverSpeedButton(pixel);

    // --- Gold on its way

    /// <summary>Where coins fly to, in the panel. False: there is no purse on the screen.</summary>
    public bool TryGetGoldCollectionTarget(out Vector2 panelPosition) =>
        hud.Purse.TryGetGoldCollectionTarget(out panelPosition) && hud.Screen.Shown;

    public void SetGoldCoinsInFlight(bool inFlight) => hud.Purse.GoldCoinsInFlight = inFlight;

    public void CreditGoldArrival(int amount) => hud.Purse.CreditGoldArrival(amount);

    // --- For developers

    public void RequestLayoutAudit() => hud.Audit.Request();

    public string LayoutAuditSummary => hud.Audit.Summary;

    /// <summary>What a press at this pixel meets, on one line of the event log.</summary>
    public string DescribePickAt(Vector2 pixel)
    {
        if (panel.Gone) return "no-panel";
        Vector2 point = panel.FromScreen(pixel);
        Rect card = panel.Root.Find<Element>("BuildingSlot_0")?.Find<BuildCard>()?.Bounds ?? default;
        return $"screen={Screen.Width}x{Screen.Height} pos=({pixel.X:0},{pixel.Y:0}) panel=({point.X:0},{point.Y:0}) "
            + $"pick={Ui.At(pixel)?.Name ?? "null"} card0=({card.X:0},{card.Y:0},{card.Width:0},{card.Height:0})";
    }

    public void ApplyTypographyAuditState(string state) => hud.Typography.ApplyTypographyAuditState(state);

    protected override void Added()
    {
        Node.Add(panel);
        QVAudio.HookButtons(panel.Root);
        game.SelectionChanged += hud.Tray.RefreshSelectionPanel;
        game.GameReset += hud.OnGameReset;
        game.BuildRefused += ShowBuildRefused;
        game.BuildCardAtScreenPoint = PickBuildCardIndex;
        game.FastForwardButtonAtScreenPoint = IsPointOverSpeedButton;
        game.DescribePickAtScreenPoint = DescribePickAt;
        QVLoc.LanguageChanged += hud.OnLanguageChanged;
    }

    protected override void Frame() => hud.Tick(Clock.Delta);

    protected override void LateFrame() => hud.Follow(board);

    protected override void Destroyed()
    {
        QVLoc.LanguageChanged -= hud.OnLanguageChanged;
        game.SelectionChanged -= hud.Tray.RefreshSelectionPanel;
        game.GameReset -= hud.OnGameReset;
        game.BuildRefused -= ShowBuildRefused;
        if (game.BuildCardAtScreenPoint == PickBuildCardIndex) game.BuildCardAtScreenPoint = null;
        if (game.FastForwardButtonAtScreenPoint == IsPointOverSpeedButton) game.FastForwardButtonAtScreenPoint = null;
        game.SetFastForward(false);
        panel.Destroy();
    }

    void ShowBuildRefused(QVBuildBlock why, Vector2 pixel)
    {
        if (why != QVBuildBlock.None) hud.Toast.Show(QVLoc.Deny(why), panel.FromScreen(pixel));
    }

    static Element AddLayer(Element to, string name)
    {
        Element layer = new() { Name = name, TakesPointer = false, Pin = Pin.Whole() };
        to.Add(layer);
        return layer;
    }
}
