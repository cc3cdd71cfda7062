namespace VessarkQV.Game;

/// <summary>What a level will bring: its story, its weather, everybody who is coming.</summary>
sealed class PrepPage : Page
{
    readonly CampaignRecords records;
    readonly StatusInfoCard card;
    readonly SizedLabel title = new("PrepTitle", 52, Face.Heading) { Style = { TextColor = Palette.TitleBlue } };

    // What a press on them leads to, the owner of the pages decides.
    public readonly BackButton Back;
    public readonly InkButton Ready;

    /// <param name="card">Explains the weather.</param>
    public PrepPage(CampaignRecords records, QVCampaignMotionDriver motion, BackdropPan pan, StatusInfoCard card) : base("PrepScreen")
    {
        (this.records, this.card) = (records, card);
        Back = new BackButton("PrepBack", motion);
        Ready = new InkButton("PrepReady", 50, QVInkChrome.Teal, motion) { Caption = { Words = () => QVLoc.T("prep.ready") } };
        title.Words = () => records.Level is { } level ? QVLoc.TOr("level.name." + level.id, level.id) : "";
        Children = [title, Ready, Back];
        AddBehind(new Backdrop(pan));
    }

    public override IEnumerable<Element> Rows => [Back, title, Ready];

    /// <summary>Explains the first thing that is special about this level's weather.</summary>
    public void ExplainWeather()
    {
        foreach (QVStatusRule rule in QVWeatherTags.For(records.Level, records.IsEndless, QVConfig.Data)) card.OpenStatusInfo(rule);
    }

    protected override void LayOut()
    {
        QVCampaignLayout.Stack rows = QVCampaignLayout.Prep(PanelHeight);
        title.Style.Box = new(60, rows.Top((int)QVCampaignLayout.PrepRow.Title), 960, rows.Height((int)QVCampaignLayout.PrepRow.Title));
        Ready.Style.Box = new(160, rows.Top((int)QVCampaignLayout.PrepRow.Ready), 760, rows.Height((int)QVCampaignLayout.PrepRow.Ready));
        Back.LayOutTopChrome(Squeeze);
    }
}
