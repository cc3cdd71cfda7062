/*
 * Assembles the alternative battle HUD and ties it to the game. The constructor loads the layout
 * into one AlterTree and shares it among the status, console, result and staging parts. Added
 * shows the panel, subscribes to the events and runs the first reset itself; from then on each
 * Frame lets the parts follow the game. Destroyed takes back the three subscriptions made in
 * Added.
 */
namespace VessarkQV.Game;

/// <summary>
/// The battle HUD of the alternative look. Its elements and their looks come from files; code fills them and answers their buttons.
/// Players tap a cell and choose what to do with it; nothing is dragged. Add it after the driver.
/// </summary>
public sealed class QVAlterToolkitUI : Component
{
    const string PanelSettingsPath = "VessarkQVAlter/DefaultPanelSettings", LookPath = "VessarkQVAlter/QVAlter";

    readonly QVGame game;
    readonly Panel panel = new() { Order = 100 };
    readonly AlterStatus status;
    readonly AlterConsole console;
    readonly AlterResult result;
    readonly AlterStaging staging;

    public QVAlterToolkitUI(QVGame game)
    {
        this.game = game;
        game.AllowEmptyCellSelection = true;
        AlterTree tree = Load();
        panel.Root.Name = "QVAlterToolkitDocument";
        panel.Root.Add(tree.Root);

        BattleOrders orders = new(game);
        status = new AlterStatus(tree);
        console = new AlterConsole(game, tree, orders);
        result = new AlterResult(game, tree);
        staging = new AlterStaging(game, tree);
    }

    protected override void Added()
    {
        Node.Add(panel);
        QVAudio.HookButtons(panel.Root);
        game.SelectionChanged += console.RefreshSelectionPanel;
        game.GameReset += OnGameReset;
        QVLoc.LanguageChanged += OnLanguageChanged;
        // Called directly, so that the console is built and the result hidden without waiting for
        // a reset event.
        OnGameReset();
        staging.ApplyInventoryAuditState(App.Asked("alteraudit"));
        Run(staging.AuditResolvedLayout());
    }

    protected override void Frame()
    {
        status.Follow(game.Sim);
        console.Follow();
        result.Follow();
        staging.Follow();
    }

    protected override void Destroyed()
    {
        // This event is static, so a handler left on it would keep a destroyed HUD reachable and
        // still being called.
        QVLoc.LanguageChanged -= OnLanguageChanged;
        game.SelectionChanged -= console.RefreshSelectionPanel;
        game.GameReset -= OnGameReset;
        // Static switches outlive this component; left on, they would still apply to whatever is
        // drawn next.
        QVSpriteMap.ForceGraybox = QVSpriteMap.UseAlterArt = false;
        panel.Destroy();
    }

    AlterTree Load()
    {
        // Document and sheet share one path and differ only by the type asked for.
        if (Assets.Load<Document>(LookPath) is not { } document || Assets.Load<Sheet>(LookPath) is not { } sheet)
            throw new InvalidOperationException($"VessarkQV alter UI assets missing: Resources/{LookPath}.ui.json/.style.json");
        if (Assets.Load<PanelSettings>(PanelSettingsPath) is not { sheet: not null, text: not null } settings)
            throw new InvalidOperationException($"{PanelSettingsPath} is missing its theme or text settings");
        panel.Use(settings);

        Element root = document.Build();
        root.Sheet = sheet;
        root.Style.Font = Faces.LoadFont();
        return new AlterTree(root);
    }

    void OnGameReset()
    {
        result.Hide();
        status.Forget();
        console.Rebuild();
    }

    /// <summary>
    /// Rewords the result and the console instead of hiding and rebuilding them, so a change of
    /// language does not pass for a new battle.
    /// </summary>
    void OnLanguageChanged()
    {
        result.Reword();
        status.Forget();
        console.Reword();
    }
}
