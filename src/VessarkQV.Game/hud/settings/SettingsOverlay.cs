/*
 * Lays the settings over the game, which it pauses while they are shown, and owns the language
 * menu and the credits. Which buttons appear depends on CampaignMenu and on the privacy address,
 * so LayOutSettingsPanel decides visibility and places the rows in one pass. Restart and abandon
 * are only announced as events; acting on them is the subscriber's part. Button and title
 * animations share one motion driver, which advances only through Tick.
 */
namespace VessarkQV.Game;

/// <summary>The menu: sound, language, credits, and in a battle the ways out of it.</summary>
sealed class SettingsOverlay : Element
{
    readonly QVGame game;
    readonly QVCampaignMotionDriver motion = new();
    readonly InkPanel panel = new("SettingsPanel", Palette.Ivory, band: true);
    readonly SizedLabel title = new("SettingsTitle", 54, Face.Heading)
    {
        Words = () => QVLoc.T("ui.settingsTitle"),
        Style = { TextColor = Palette.TxtInk },
    };
    readonly AudioRow music = new(music: true), effects = new(music: false);
    readonly InkButton language, credits, privacy, restart, abandon, close;
    readonly LanguageMenu menu;

    public SettingsOverlay(QVGame game)
    {
        this.game = game;
        Name = "SettingsOverlay";
        Shown = false;
        Pin = Pin.Whole();
        Style.Fill = new Color(0, 0, 0, 0.68f);
        Escape = Hide;
        // Has to exist before the credits button is made, because Credits.Show binds its target at
        // once.
        Credits = new CreditsOverlay(motion);
        menu = new LanguageMenu(OnLanguagePicked);
        language = AddSettingsButton("SettingsLanguage", () => QVLoc.LanguageName(QVLoc.Lang) + " ▼", OpenLanguageMenu);
        credits = AddSettingsButton("SettingsCredits", () => QVLoc.T("ui.credits"), Credits.Show);
        privacy = AddSettingsButton("SettingsPrivacy", () => QVLoc.T("ui.privacy"), () => App.Open(QVPrivacyPolicy.ForThisBuild));
        // The lambda reads the event when the button is pressed. Passing the event's value
        // directly would fix the null it holds during construction.
        restart = AddSettingsButton("SettingsRestart", () => QVLoc.T("ui.restart"), () => Leave(RestartRequested));
        abandon = AddSettingsButton("SettingsAbandon", () => QVLoc.T("ui.abandon"), () => Leave(AbandonRequested));
        close = AddSettingsButton("SettingsClose", () => QVLoc.T("ui.close"), Hide);
        panel.Add(title, music, effects, language, credits, privacy, restart, abandon, close);
        // The menu follows the panel so that it lies over it. Credits is not added here; it is
        // only handed out through its property.
        Children = [panel, menu];
        Resized += (_, _) => LayOutSettingsPanel();
        LayOutSettingsPanel();
    }

    /// <summary>Lies above the settings.</summary>
    public CreditsOverlay Credits { get; }

    /// <summary>In a battle: restart and abandon are there too.</summary>
    public bool CampaignMenu { get; private set; }

    public event Action? AbandonRequested, RestartRequested;

    public void SetCampaignMenuActions(bool enabled)
    {
        if (CampaignMenu == enabled) return;
        CampaignMenu = enabled;
        LayOutSettingsPanel();
    }

    public void Show()
    {
        Shown = true;
        // The campaign's pages lie over the HUD, and open it too.
        Parent?.ToFront();
        LayOutSettingsPanel();
        music.Refresh();
        effects.Refresh();
        motion.Enter([title, language, credits, privacy, restart, abandon, close]);
        game.SetMenuPaused(true);
    }

    /// <summary>
    /// May be called while already hidden: the volumes are then not saved again, but the pause is
    /// still lifted.
    /// </summary>
    public void Hide()
    {
        if (Shown) QVAudio.SaveVolumes();
        Shown = menu.Shown = Credits.Shown = false;
        game.SetMenuPaused(false);
    }

    public void Tick(float dt) => motion.Tick(dt);

    InkButton AddSettingsButton(string name, Func<string> words, Action clicked) =>
        new(name, 38, QVInkChrome.ButtonColor(name), motion, clicked) { Caption = { Words = words } };

    /// <summary>
    /// Hides first, so the volumes are saved and the pause is lifted before a subscriber restarts
    /// or leaves the battle. Without a subscriber the menu just closes.
    /// </summary>
    void Leave(Action? requested)
    {
        Hide();
        requested?.Invoke();
    }

    void OpenLanguageMenu()
    {
        menu.Shown = true;
        // The language may have changed since the last opening, so the mark is set anew each time.
        menu.Refresh();
        motion.Enter(menu.Options);
    }

    void OnLanguagePicked(string code)
    {
        menu.Shown = false;
        // Stored before the switch, so the saved choice is already in place when the texts change.
        QVProgressStore.SaveLanguage(code);
        QVLoc.SetLanguage(code);
    }

    void LayOutSettingsPanel()
    {
        privacy.Shown = QVPrivacyPolicy.Origin != "";
        restart.Shown = CampaignMenu;
        abandon.Shown = CampaignMenu;
        // The close button is left out because it has a place of its own after these rows.
        InkButton[] buttons = [.. new[] { language, credits, privacy, restart, abandon }.Where(button => button.Shown)];
        float height = PanelSpace.PanelHeight, top = PanelSpace.Insets.X, k = QVCampaignLayout.Squeeze(height);
        // Two audio rows and then the visible buttons. In a battle without a privacy address there
        // are 4 buttons and so 6 rows: audio takes 0 and 1, the buttons 2 to 5, and close uses
        // index 6, one past the count.
        int rows = 2 + buttons.Length;
        QVCampaignLayout.Plate plate = QVCampaignLayout.Pause(height, rows);
        QVCampaignLayout.Stack stack = QVCampaignLayout.PauseRows(plate, rows, height);
        float margin = (QVCampaignArt.Has("panel_ivory") ? 96 : 60) * k, width = plate.Width - 2 * margin;

        panel.Pin = Pin.FromTop(plate.Left, top + plate.Top, plate.Width, plate.Height);
        title.Pin = Pin.FromTop(margin, 50.4f * k, width, 92.4f * k);
        title.Squeeze(k, least: 50);
        music.PlaceAudioRow(margin, stack.Top(0), width, stack.Height(0));
        effects.PlaceAudioRow(margin, stack.Top(1), width, stack.Height(1));
        for (int i = 0; i < buttons.Length; i++) buttons[i].Pin = Pin.FromTop(margin, stack.Top(i + 2), width, stack.Height(i + 2));
        close.Pin = Pin.FromTop((plate.Width - 0.56f * width) / 2, stack.Top(rows), 0.56f * width, stack.Height(rows));
        // Row 2 is the language button, which heads the array and is not hidden here. The menu
        // belongs to the overlay and not to the panel, so the plate's own offset has to be added
        // to the row's position.
        menu.LayOutLanguageMenu(plate.Left + margin, top + plate.Top + stack.Bottom(2), width, stack.Height(2));
    }
}
