namespace VessarkQV.Game;

/// <summary>All levels along a road, for the campaign or for endless battles.</summary>
sealed class LevelSelectPage : Page
{
    readonly CampaignRecords records;
    readonly Toast toast;
    readonly SizedLabel title = new("SelectTitle", 52, Face.Heading) { Style = { Box = new(337.5f, 53.7f, 405, 95) } };
    readonly Scroll road = new() { Name = "LevelRoadScroll", Style = { Inset = new(Top: 220) } };
    int developerUnlock = -1;

    // What a press on it leads to, the owner of the pages decides.
    public readonly BackButton Back;

    public LevelSelectPage(CampaignRecords records, QVCampaignMotionDriver motion, BackdropPan pan, Toast toast) : base("SelectScreen")
    {
        (this.records, this.toast) = (records, toast);
        Back = new BackButton("SelectBack", motion);
        title.Words = () => QVLoc.T(records.IsEndless ? "endless.select" : "campaign.levelSelect");
        Children = [road, title, Back];
        AddBehind(new Backdrop(pan));
    }

    /// <summary>An open level was tapped.</summary>
    public event Action<int>? LevelChosen;

    public override IEnumerable<Element> Rows => [Back, title, road];

    /// <summary>A level that a developer wants to be open, once.</summary>
    public int? TakeDeveloperUnlock()
    {
        int level = developerUnlock;
        developerUnlock = -1;
        return level < 0 ? null : level;
    }

    protected override void Fill()
    {
        road.Clear();
        for (int i = 0; i < records.Progress.LevelCount; i++)
        {
            int level = i;
            road.Add(new Button(() => Choose(level))
            {
                Name = $"LevelCard{i}",
                Text = QVLoc.T("level.name." + QVCampaignConfig.Level(i)!.id),
                Style = { Height = 110, FontSize = 40, TextAlign = Align.Middle, TextColor = Palette.UnlockedLevelName },
            });
        }
    }

    void Choose(int level)
    {
        bool open = records.IsEndless ? QVEndless.IsUnlocked(records.Progress, level) : records.Progress.IsUnlocked(level);
        if (open) LevelChosen?.Invoke(level);
        else if (Input.KeyHeld(Key.LeftControl) && QVUrl.GetParam(App.PageUrl, "dev") == "1")
        {
            developerUnlock = level;
            toast.ShowToast(QVLoc.T("debug.levelUnlocked"));
        }
    }
}
