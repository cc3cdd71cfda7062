namespace VessarkQV.Game;

/// <summary>All levels along a road, for the campaign or for endless battles.</summary>
sealed class LevelSelectPage : Page
{
    const float RoadMargin = 24, LeastRoadHeight = 200;

    /// <summary>The header is one picture, 624 pixels wide. Everything on it is placed in these pixels.</summary>
    const float HeaderScale = PanelSpace.Width / 624;

    readonly CampaignRecords records;
    readonly QVCampaignMotionDriver motion;
    readonly Toast toast;
    readonly BackdropPan pan;
    readonly LevelRoad road;
    readonly Picture header = new("SelectTitlePlate", QVCampaignArt.Texture("level_select_header"))
    {
        Pin = Pin.FromTop(OnHeader(0, 8, 624, 121)),
    };
    readonly SizedLabel title = new("SelectTitle", 30 * HeaderScale, Face.Heading)
    {
        LeastWidth = 0.6f,
        Pin = Pin.FromTop(OnHeader(205, 31, 214, 55)),
        Style = { TextColor = Palette.TxtInk },
    };

    /// <summary>The road comes out of them: its window ends there.</summary>
    readonly Picture clouds = new("SelectClouds", QVCampaignArt.Texture("Parallax/parallax_clouds"));

    /// <summary>Where the road was last opened. A road that the player has moved stays as it is until this changes.</summary>
    readonly Written<(bool Endless, int Next)> opened = new();

    /// <summary>The level on which a developer's press began, and the one on which it ended.</summary>
    int probed = -1, developerUnlock = -1;

    public readonly BackButton Back;

    public LevelSelectPage(CampaignRecords records, QVCampaignMotionDriver motion, BackdropPan pan, Toast toast) : base("SelectScreen")
    {
        this.records = records;
        this.motion = motion;
        this.pan = pan;
        this.toast = toast;
        if (header.Sprite == null) header.Style.Fill = new Color(0.08f, 0.09f, 0.13f, 0.55f);
        title.Words = () => QVLoc.T(records.IsEndless ? "endless.select" : "campaign.levelSelect");
        Back = new BackButton("SelectBack", motion);
        if (Back.Style.Sprite is { } art)
            Back.Pin = Pin.FromTop(OnHeader(78 - art.Pixels.Width / 2, 65 - art.Pixels.Height / 2, art.Pixels.Width, art.Pixels.Height));
        road = new LevelRoad(records, motion);
        road.LevelPressed += level =>
        {
            if (probed < 0) LevelChosen?.Invoke(level);
        };
        Children = [road, clouds, header, title, Back];
        AddBehind(new Backdrop(pan) { FollowsRoad = true });

        OnWayDown(Pointing.Down, BeginProbe);
        On(Pointing.Up, _ =>
        {
            developerUnlock = probed;
            probed = -1;
        });
    }

    /// <summary>While it covers the screen, the news wait.</summary>
    public QVSceneWipe? Curtain { get; set; }

    /// <summary>An open level was tapped.</summary>
    public event Action<int>? LevelChosen;

    public override IEnumerable<Element> Rows => [Back, header, title, .. road.Cards];

    /// <summary>The level that a developer has just asked to open; asking again gives null.</summary>
    public int? TakeDeveloperUnlock()
    {
        int level = developerUnlock;
        developerUnlock = -1;
        return level < 0 ? null : level;
    }

    protected override void Fill() => road.Follow();

    protected override void LayOut()
    {
        float top = header.Box.Bottom + RoadMargin;
        road.Pin = Pin.FromTop(0, top, PanelSpace.Width, Math.Max(LeastRoadHeight, PanelHeight - top - RoadMargin));
        road.Overhang = RoadMargin + PanelSpace.Insets.Y;
        clouds.Pin = Pin.FromTop(0, top - 75, PanelSpace.Width, 150);
        int next = records.IsEndless ? 0 : records.Progress.ResumeIndex;
        if (opened.Changes((records.IsEndless, next)) || !road.IsMoved) road.GoTo(next);
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (Shown) road.Tick(dt);
        else road.Rest();
        if (Shown && Curtain?.Busy != true && !motion.IsEntering) road.TellNews();
        pan.Scrolled = road.Scrolled;
    }

    /// <summary>A press with Control or Command opens any level while the developer panel is switched on.</summary>
    void BeginProbe(PointerEvent e)
    {
        probed = (e.Control || e.Command) && new BootSwitches().DeveloperPanel ? road.LevelAt(e.Position) : -1;
        if (probed >= 0) toast.Show(QVLoc.T("debug.levelUnlocked"));
    }

    static Rect OnHeader(float x, float y, float width, float height) =>
        new(x * HeaderScale, y * HeaderScale, width * HeaderScale, height * HeaderScale);
}
