namespace VessarkQV.Game;

/// <summary>How the battle went, and where to go now.</summary>
sealed class ResultPage : Page
{
    public const float CardWidth = 900;

    /// <summary>From one button to the next; how far the card's shadow reaches below it.</summary>
    const float RowPitch = 134, ResultCardShadowDepth = 22;

    readonly CampaignRecords records;
    readonly QVInkFrame shadow = new(Palette.Ink, coloredBand: false) { Name = "ResultCardShadow" };
    readonly InkPanel card = new("ResultCard", Palette.Ivory, band: true) { TakesPointer = false };
    readonly ResultTitle title = new();
    readonly Element[] awards = [Award(0), Award(1)];
    readonly SizedLabel detail = Line("ResultDetail", 32), hint = Line("ResultHint", 28), saved = Line("ResultSaved", 26);
    readonly Veil veil = new(new Color(0, 0, 0, 0.8f));
    readonly Element plaque;
    BattleResult? shown;
    float resultPanelHeight = 1160;

    // What a press on them leads to, the owner of the pages decides.
    public readonly InkButton Next, Retry, ToLevels;

    public ResultPage(CampaignRecords records, QVCampaignMotionDriver motion) : base("ResultScreen")
    {
        this.records = records;
        Next = Row("ResultNext", QVInkChrome.Teal, () => QVLoc.T("campaign.next"));
        Retry = Row("ResultRetry", QVInkChrome.Blue, () => QVLoc.T(records.IsEndless ? "endless.again" : "campaign.retry"));
        ToLevels = Row("ResultToLevels", QVInkChrome.Blue, () => QVLoc.T(records.IsEndless ? "endless.toLevels" : "campaign.toLevels"));
        plaque = new Element { Name = "ResultPlaque", Children = [shadow, card, title, .. awards, detail, hint, saved, Next, Retry, ToLevels] };
        Children = [plaque];
        AddBehind(veil);

        InkButton Row(string name, Color fill, Func<string> words) => new(name, 38, fill, motion) { Caption = { Words = words } };
    }

    public override IEnumerable<Element> Rows => [veil, plaque, .. awards, detail, hint, saved, Next, Retry, ToLevels];

    /// <summary>Before it opens.</summary>
    public void Take(BattleResult result) => shown = result;

    protected override void Fill()
    {
        if (shown == null) return;
        title.RefreshResultTitle(shown.Won, records.IsEndless);
        float top = title.IsPainted ? ResultTitle.ResultTitleCenterY : 0;
        card.Style.Inset = new(Top: top);
        shadow.Style.Inset = new(Top: top + ResultCardShadowDepth, Bottom: -ResultCardShadowDepth);
        DrawnArt.SetAward(awards, records.IsEndless ? -1 : shown.Stars);
        (detail.Text, hint.Text) = records.IsEndless ? TellEndless(shown) : TellCampaign(shown);
        saved.Text = shown.XpGained > 0 ? QVLoc.F("campaign.xpGained", shown.XpGained) : shown.Improved ? QVLoc.T("campaign.saved") : "";
        Next.Shown = !records.IsEndless && shown is { Won: true, HasNextLevel: true };
        StackRows(!records.IsEndless && shown.Won ? 504 : 336);
    }

    /// <summary>In the middle of the screen, and smaller if it has to be.</summary>
    protected override void LayOut()
    {
        plaque.Style.Box = new((PanelSpace.Width - CardWidth) / 2, (PanelHeight - resultPanelHeight) / 2, CardWidth, resultPanelHeight);
        plaque.Style.Scale = new Vector2(Math.Min(1, (PanelHeight - 80) / resultPanelHeight));
    }

    (string Detail, string Hint) TellEndless(BattleResult battle)
    {
        int best = records.Endless.BestKills(records.LevelIndex);
        string hint = battle.Improved ? QVLoc.T("endless.newRecord") : best > 0 ? QVLoc.F("endless.bestHint", best) : "";
        return (QVLoc.F("endless.survived", battle.WavesCompleted, battle.Kills), hint);
    }

    static (string Detail, string Hint) TellCampaign(BattleResult battle)
    {
        int lives = battle.Level.startLives;
        if (!battle.Won) return (QVLoc.F("campaign.resultWave", Math.Min(battle.WavesCompleted + 1, battle.WavesTotal)), "");
        string hint = battle.Stars < 2 ? QVLoc.F("campaign.starHint3", lives) : QVLoc.T("campaign.starPerfect");
        return (QVLoc.F("campaign.resultLives", battle.LivesLeft, lives), hint);
    }

    /// <summary>Lines without a text and buttons that lead nowhere take no room.</summary>
    void StackRows(float top)
    {
        Place(detail, 84, 88);
        Place(hint, 60, 72);
        Place(saved, QVLoc.Lang == QVLoc.En ? 52 : 44, 58);
        top += 28;
        foreach (InkButton button in (InkButton[])[Next, Retry, ToLevels])
        {
            button.Style.Box = new(250, top, 400, button == ToLevels ? 110 : 116);
            if (button.Shown) top += RowPitch;
        }
        resultPanelHeight = top - RowPitch + 170;

        void Place(SizedLabel line, float height, float pitch)
        {
            line.Style.Box = new(50, top, 800, height);
            if (line.Shown = line.Text != "") top += pitch;
        }
    }

    static SizedLabel Line(string name, float size) => new(name, size, Face.Body) { LeastHeight = 0.7f, Style = { Wrap = true } };

    static Element Award(int slot) =>
        new() { Name = $"ResultStar{slot}", TakesPointer = false, Style = { Box = new((CardWidth - 168) / 2, 340, 168, 168) } };
}
