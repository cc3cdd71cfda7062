using static VessarkQV.Core.QVCampaignLayout;

namespace VessarkQV.Game;

/// <summary>The first page: the title, and where to go from here.</summary>
sealed class MenuPage : Page
{
    /// <summary>Free room between the title and the foot of its row.</summary>
    const float BelowTitle = 96;

    /// <summary>
    /// The army marches right above the topmost button, but only where that is on green land. The land begins at the screen's height times
    /// <see cref="LandShare"/>, less <see cref="SkyUnits"/>: the landscape is as large on every screen.
    /// </summary>
    const float LandShare = 1.27f, SkyUnits = 895;

    /// <summary>Distance from the army's highest point to the button under its feet.</summary>
    const float ArmyHeight = 332;

    readonly CampaignRecords records;
    readonly Backdrop backdrop;
    readonly MenuTitle title = new();
    readonly InkButton clear;
    readonly SizedLabel stars = new("MenuStars", 36) { Inked = true, Style = { TextColor = Palette.Ivory } };

    public readonly InkButton Start, Endless;
    public readonly FaceButton Settings = new("MenuSettings", "ui_topbar_menu") { Pin = Pin.FromTop(913, 95.2f, 85.6f, 93) };
    public readonly WipeDialog Wipe;

    public MenuPage(CampaignRecords records, QVCampaignMotionDriver motion, BackdropPan pan, Toast toast) : base("MenuScreen")
    {
        this.records = records;
        Wipe = new WipeDialog(motion, toast);
        Start = new("Start", 54, QVInkChrome.Teal, motion) { Caption = { Words = () => QVLoc.T("campaign.start") } };
        Endless = new("Endless", 50, QVInkChrome.Blue, motion) { Caption = { Words = () => QVLoc.T("endless.menu") } };
        clear = new("Wipe", 50, QVInkChrome.Stone, motion, Wipe.Show) { Caption = { Words = () => QVLoc.T("campaign.wipe") } };
        stars.Words = () => QVLoc.F("campaign.totalStars", records.Progress.TotalStars, 2 * QVCampaignConfig.LevelCount);
        Children = [title, Start, Endless, clear, stars, Settings, Wipe];
        AddBehind(backdrop = new Backdrop(pan) { FollowsRoad = true });
    }

    public override IEnumerable<Element> Rows => [.. title.Rows, Start, Endless, clear, stars];

    public override Element Crest => title.Crest;

    protected override void Fill()
    {
        Endless.Shown = QVEndless.AnyUnlocked(records.Progress, QVCampaignConfig.LevelCount);
        stars.Shown = records.Progress.AnyProgress;
        clear.Shown = stars.Shown || records.Meta.XpEarned > 0 || QVProgressStore.LoadTutorialDone();
    }

    protected override void LayOut()
    {
        float k = Squeeze;
        Stack rows = Menu(PanelHeight, clear.Shown, stars.Shown, Endless.Shown);
        title.LayOut(rows.Top((int)MenuRow.Crest), rows.Top((int)MenuRow.Title) + rows.Height((int)MenuRow.Title) - BelowTitle * k, k);
        Start.Pin = Pin.FromTop(Row(MenuRow.Start));
        Endless.Pin = Pin.FromTop(Row(MenuRow.Endless));
        clear.Pin = Pin.FromTop(Row(MenuRow.Wipe));
        stars.Pin = Pin.FromTop(90, rows.Top((int)MenuRow.Stars), 900, rows.Height((int)MenuRow.Stars));
        Start.Caption.Squeeze(k, least: 32);
        Endless.Caption.Squeeze(k, least: 30);
        clear.Caption.Squeeze(k, least: 32);
        stars.Squeeze(k, least: 22);

        // The landscape reaches behind the phone's notches, the page does not.
        float top = PanelSpace.Insets.X + rows.Top((int)MenuRow.Start);
        backdrop.ArmyTop = top > LandShare * PanelSpace.FullPanelHeight - SkyUnits ? top - ArmyHeight : null;

        Rect Row(MenuRow row) => new(220, rows.Top((int)row), 640, rows.Height((int)row));
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        title.Tick(Clock.Drift, Shown);
        Wipe.Tick(dt);
    }
}
