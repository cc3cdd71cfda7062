namespace VessarkQV.Game;

/// <summary>How the battle went, and where to go now.</summary>
sealed class ResultPage : Page
{
    readonly CampaignRecords records;
    readonly InkPanel plaque = new("ResultPlaque", Palette.Ivory, band: true) { Style = { Box = new(90, 380, 900, 1160) } };
    readonly SizedLabel title = new("ResultTitle", 72, Face.Heading) { Style = { Box = new(40, 50, 820, 130), TextColor = Palette.TxtInk } };
    BattleResult? shown;

    // What a press on them leads to, the owner of the pages decides.
    public readonly InkButton Next, Retry, ToLevels;

    public ResultPage(CampaignRecords records, QVCampaignMotionDriver motion) : base("ResultScreen")
    {
        this.records = records;
        Style.Fill = new Color(0, 0, 0, 0.8f);
        Next = Row("ResultNext", QVInkChrome.Teal, 716, () => QVLoc.T("campaign.next"));
        Retry = Row("ResultRetry", QVInkChrome.Blue, 850, () => QVLoc.T(records.IsEndless ? "endless.again" : "campaign.retry"));
        ToLevels = Row("ResultToLevels", QVInkChrome.Blue, 984, () => QVLoc.T(records.IsEndless ? "endless.toLevels" : "campaign.toLevels"));
        foreach (Element part in (Element[])[title, Next, Retry, ToLevels]) plaque.Add(part);
        Children = [plaque];

        InkButton Row(string name, Color fill, float top, Func<string> words) =>
            new(name, 38, fill, motion) { Caption = { Words = words }, Style = { Box = new(250, top, 400, 116) } };
    }

    /// <summary>Before it opens.</summary>
    public void Take(BattleResult result) => shown = result;

    protected override void Fill()
    {
        if (shown == null) return;
        title.Text = QVLoc.T(shown.Won ? "ui.victory" : "ui.defeat");
        Next.Shown = !records.IsEndless && shown is { Won: true, HasNextLevel: true };
    }
}
