namespace VessarkQV.Game;

/// <summary>
/// All pages outside of a battle. The flow opens them here and hears what the player wants; what each press leads to stands in
/// <see cref="Connect"/>.
/// </summary>
public sealed class QVCampaignUI : Component
{
    public enum ScreenId { None, Menu, LevelSelect, Prep, Arsenal, Dialogue, Result }

    /// <summary>Two lists of the same levels.</summary>
    public enum Mode { Campaign, Endless }

    readonly Element root;
    readonly CampaignRecords records = new();
    readonly QVCampaignMotionDriver motion = new();
    readonly BackdropPan pan = new();
    readonly Toast toast = new();
    readonly StatusInfoCard card = new();

    readonly MenuPage menu;
    readonly LevelSelectPage levels;
    readonly PrepPage prep;
    readonly ArsenalPage arsenal;
    readonly DialoguePage dialogue;
    readonly ResultPage result;
    readonly Page[] pages;

    /// <summary>The page that a scene is played over.</summary>
    ScreenId underDialogue;

    /// <summary>The frame in which a page was opened last.</summary>
    int openedIn;

    /// <param name="hostRoot">A layer above the battle.</param>
    public QVCampaignUI(Element hostRoot)
    {
        ArgumentNullException.ThrowIfNull(hostRoot);
        root = hostRoot;
        menu = new MenuPage(records, motion, pan, toast);
        levels = new LevelSelectPage(records, motion, pan, toast);
        prep = new PrepPage(records, motion, pan, card);
        arsenal = new ArsenalPage(records, motion, toast, root);
        dialogue = new DialoguePage(motion);
        result = new ResultPage(records, motion);
        pages = [menu, levels, prep, arsenal, dialogue, result];
        root.Add([.. pages, card, toast]);
        Connect();
    }

    /// <summary>Optional: the wipe between pages. What a page has to tell waits until it is over.</summary>
    public QVSceneWipe? Curtain { set => dialogue.Curtain = levels.Curtain = value; }

    public ScreenId Current { get; private set; }

    public bool AnyScreenVisible => Current != ScreenId.None;

    // --- What the player wants

    public event Action? StartRequested, EndlessRequested, SettingsRequested, WipeRequested;
    public event Action<int>? LevelChosen, DebugUnlockRequested;
    public event Action? LevelSelectRequested, ArsenalOpened, PrepStartRequested, MetaChanged;
    public event Action? DialogueFinished, TutorialDialogueFinished, ScriptedDialogueFinished;
    public event Action? RetryRequested, NextLevelRequested;

    void Connect()
    {
        menu.Start.Clicked += () => StartRequested?.Invoke();
        menu.Endless.Clicked += () => EndlessRequested?.Invoke();
        menu.Settings.Clicked += () => SettingsRequested?.Invoke();
        menu.Wipe.WipeRequested += () => WipeRequested?.Invoke();
        // The flow is not told: to the figures about screens, this menu still is the list of levels.
        levels.Back.Clicked += () => ShowMainMenu(null, null);
        levels.LevelChosen += level => LevelChosen?.Invoke(level);
        prep.Back.Clicked += () => LevelSelectRequested?.Invoke();
        prep.Ready.Clicked += OpenArsenalScreen;
        arsenal.Close.Clicked += CloseArsenal;
        arsenal.March.Clicked += OnPrepStart;
        result.Next.Clicked += () => NextLevelRequested?.Invoke();
        result.Retry.Clicked += () => RetryRequested?.Invoke();
        result.ToLevels.Clicked += () => LevelSelectRequested?.Invoke();
        result.ToLevels.Escape = () =>
        {
            if (!result.Intercepts()) LevelSelectRequested?.Invoke();
        };
        records.MetaChanged += () => MetaChanged?.Invoke();
    }

    // --- Opening pages

    /// <param name="progress">Null: as before, like <paramref name="meta"/>.</param>
    public void ShowMainMenu(QVProgress? progress, QVMetaProgress? meta)
    {
        records.Progress = progress ?? records.Progress;
        records.Meta = meta ?? records.Meta;
        records.Mode = Mode.Campaign;
        menu.Wipe.Hide();
        pan.PanBackdropTo(0);
        Open(menu, ScreenId.Menu);
    }

    /// <param name="progress">Null: as before.</param>
    public void ShowLevelSelect(QVProgress? progress, Mode mode = Mode.Campaign)
    {
        records.Progress = progress ?? records.Progress;
        records.Mode = mode;
        pan.PanBackdropTo(1);
        Open(levels, ScreenId.LevelSelect);
    }

    public void ShowPrep(int levelIndex, QVLevelDef level, QVMetaProgress meta, Mode mode = Mode.Campaign)
    {
        records.LevelIndex = levelIndex;
        records.Level = level;
        records.Meta = meta;
        records.Mode = mode;
        arsenal.Reset();
        Open(prep, ScreenId.Prep);
    }

    public void OpenArsenalScreen()
    {
        arsenal.PickSomething();
        Open(arsenal, ScreenId.Arsenal, over: true);
        ArsenalOpened?.Invoke();
    }

    /// <summary>What is said before a level.</summary>
    public void ShowDialogue(QVLevelDef level) => Play(level.dialogue ?? [], false, () => DialogueFinished?.Invoke());

    public void ShowScriptedDialogue(QVDialogueLine[] lines, bool overCurrentScreen) =>
        Play(lines, overCurrentScreen, () => ScriptedDialogueFinished?.Invoke());

    /// <summary>One line of the legate.</summary>
    public void ShowTutorialDialogue(string textId, int count) => Play(
        [new QVDialogueLine { speaker = "char.legate", text = textId, portrait = "legate" }],
        false, () => TutorialDialogueFinished?.Invoke(), count);

    public void ShowResult(BattleResult battle)
    {
        result.Take(battle);
        Open(result, ScreenId.Result);
    }

    public void HideAll()
    {
        foreach (Page page in pages) page.Shown = false;
        card.Hide(read: false);
        Current = ScreenId.None;
    }

    /// <summary>The only way to a page. The arsenal and scenes lie over the page that is open.</summary>
    void Open(Page page, ScreenId id, bool over = false)
    {
        if (!over) HideAll();
        page.Shown = true;
        Current = id;
        openedIn = Clock.Frame;
        page.Refresh();
        motion.SetCrest(page.Crest);
        motion.Enter(page.Rows);
    }

    /// <param name="count">Not null: the number that the line's text names.</param>
    void Play(QVDialogueLine[] lines, bool over, Action ended, int? count = null)
    {
        // A scene may follow on one that is still being played: both lie over the same page.
        if (!over) underDialogue = ScreenId.None;
        else if (Current != ScreenId.Dialogue) underDialogue = Current;
        dialogue.Play(lines, Ended, count);
        if (lines.Length > 0)
        {
            Open(dialogue, ScreenId.Dialogue, over);
            return;
        }
        if (!over) HideAll();
        dialogue.Shown = false;
        Ended();

        void Ended()
        {
            Current = underDialogue;
            ended();
        }
    }

    // --- Records that come between two pages

    public void SetEndlessProgress(QVEndlessProgress endless)
    {
        records.Endless = endless;
        if (Current == ScreenId.LevelSelect) levels.Refresh();
    }

    public void SetPrepTutorial(QVPrepTutorial? coach)
    {
        records.Coach = coach;
        if (Current == ScreenId.Prep) prep.Refresh();
    }

    public void RefreshPrepInPlace()
    {
        if (Current == ScreenId.Prep) prep.Refresh();
        if (Current == ScreenId.Arsenal) arsenal.Refresh();
    }

    // --- For developers

    /// <summary>Ends the entrance of the result at once, for captures.</summary>
    public void SettleResult() => result.Settle();

    public void ShowDebugToast(string message) => toast.Show(message);

    /// <summary>False: the arsenal is not open, and only there experience can be granted.</summary>
    public bool TryDebugGrantXp() => arsenal.TryDebugGrantXp();

    protected override void Added() => QVLoc.LanguageChanged += root.Reword;

    /// <summary>Each page ticks its own steps, open or not: what moves in it has to come to rest.</summary>
    protected override void Frame()
    {
        // A slow frame's seconds were over when the page opened: it still has all of its entrance before it.
        float dt = Clock.Frame == openedIn ? 0 : Clock.Delta;
        foreach (Page page in pages) page.Tick(dt);
        pan.Tick(dt, Clock.Drift);
        toast.Tick(dt);
        card.Tick(dt);
        motion.Tick(dt);
        if (levels.TakeDeveloperUnlock() is { } level) DebugUnlockRequested?.Invoke(level);
    }

    protected override void Destroyed() => QVLoc.LanguageChanged -= root.Reword;

    void CloseArsenal()
    {
        arsenal.Shown = false;
        Current = ScreenId.Prep;
        prep.Refresh();
    }

    /// <summary>The battle cannot begin before the lesson in packing is over.</summary>
    void OnPrepStart()
    {
        if (!records.IsEndless && records.Coach is { BlocksMarch: true } coach)
        {
            toast.Show(QVLoc.T(coach.MarchBlockedHintId ?? coach.HintId ?? ""));
            arsenal.Refresh();
            return;
        }
        QVAudio.PlayTransition();
        PrepStartRequested?.Invoke();
    }
}
