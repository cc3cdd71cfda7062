namespace VessarkQV.Game;

/// <summary>The menu: sound, language, credits, and in a battle the ways out of it.</summary>
sealed class SettingsOverlay : Element
{
    readonly QVGame game;
    readonly InkButton close;

    public SettingsOverlay(QVGame game)
    {
        this.game = game;
        (Name, Shown, Style.Inset, Style.Fill) = ("SettingsOverlay", false, 0, new Color(0, 0, 0, 0.68f));
        close = new InkButton("SettingsClose", 38, QVInkChrome.Slate, Motion, () => SetSettingsVisible(false))
        {
            Caption = { Words = () => QVLoc.T("ui.close") },
            Style = { Box = new(220, 400, 640, 108) },
        };
        Children = [new InkPanel("SettingsPanel", Palette.Ivory, band: true) { Style = { Box = new(150, 300, 780, 900) }, Children = [close] }];
    }

    /// <summary>Lies above it.</summary>
    public CreditsOverlay Credits { get; } = new();

    QVCampaignMotionDriver Motion { get; } = new();

    /// <summary>In a battle: restart and abandon are there too.</summary>
    public bool CampaignMenu { get; private set; }

    public event Action? AbandonRequested, RestartRequested;

    public void SetCampaignMenuActions(bool enabled) => CampaignMenu = enabled;

    public void SetSettingsVisible(bool visible)
    {
        Shown = visible;
        if (!visible) Credits.Shown = false;
        game.SetMenuPaused(visible);
    }

    public void Tick(float dt) => Motion.Tick(dt);

    void Abandon() => AbandonRequested?.Invoke();

    void Restart() => RestartRequested?.Invoke();
}
