namespace VessarkQV.Game;

/// <summary>
/// Opens a page with made-up records, as the page address says: "?page=arsenal&amp;lang=en&amp;size=1080x2340".
/// <list type="bullet">
/// <item>page: menu, levels, endless, prep, arsenal, dialogue, victory or defeat; none: the battle</item>
/// <item>level: the one that the page shows, counted from 1</item>
/// <item>size: of the screen, in pixels</item>
/// <item>settings: with a size, opens the settings over the battle</item>
/// </list>
/// </summary>
public sealed class StagedScreen(QVGame game, QVUI hud) : Component
{
    public static readonly string[] Pages = ["menu", "levels", "endless", "prep", "arsenal", "dialogue", "victory", "defeat"];

    public static bool IsRequested => HasPage || App.Asked("size") != "";

    /// <summary>It shows the campaign's screens itself.</summary>
    public static bool HasPage => App.Asked("page") != "";

    protected override void Start()
    {
        if (App.Asked("size").Split('x') is [var x, var y] && int.TryParse(x, out int width) && int.TryParse(y, out int height))
            Screen.Resize(width, height);
        if (App.Asked("settings") != "") hud.OpenShellSettings();
        if (!HasPage) return;
        QVCampaignUI screens = Node.Add(new QVCampaignUI(hud.CreateOverlayLayer("QVCampaignLayer")));
        hud.SetVisible(false);
        game.BattleHidden = true;
        Show(screens, App.Asked("page"), Math.Clamp(App.Asked("level", 1), 1, QVCampaignConfig.LevelCount) - 1);
        if (QVDevCaptureShot.RequestedPath != null) screens.SettleResult();
    }

    /// <param name="page">One of <see cref="Pages"/>.</param>
    public static void Show(QVCampaignUI screens, string page, int levelIndex)
    {
        // A player half way through the campaign.
        QVProgress progress = QVProgress.Deserialize("qv1:2:2:1:2:1:1:0", QVCampaignConfig.LevelCount);
        QVLevelDef level = QVCampaignConfig.Level(levelIndex)!;
        QVMetaProgress meta = new();
        meta.AddXp(1850);
        meta.EnsureNotEmpty(QVConfig.Data, true);
        QVEndlessProgress endless = new(QVCampaignConfig.LevelCount);
        endless.Record(0, 214, 17);
        screens.SetEndlessProgress(endless);

        switch (page)
        {
            case "menu":
                screens.ShowMainMenu(progress, meta);
                break;
            case "levels":
                screens.ShowLevelSelect(progress);
                break;
            case "endless":
                screens.ShowLevelSelect(progress, QVCampaignUI.Mode.Endless);
                break;
            case "prep" or "arsenal":
                screens.ShowPrep(levelIndex, level, meta);
                if (page == "arsenal") screens.OpenArsenalScreen();
                break;
            case "dialogue":
                screens.ShowDialogue(level);
                break;
            case "victory" or "defeat":
                bool won = page == "victory", hasNext = levelIndex + 1 < QVCampaignConfig.LevelCount;
                QVEnemyDef? last = won ? null : QVConfig.Data.enemies.MaxBy(enemy => enemy.livesCost);
                screens.ShowResult(new BattleResult(level, won, won ? 2 : 0, won ? 20 : 0, won ? 7 : 4, 7, hasNext, won, 320, 88, last));
                break;
            default:
                Log.Warn($"[StagedScreen] there is no page \"{page}\", but {string.Join(", ", Pages)}");
                break;
        }
    }
}
