/*
 * Presents the chosen level before the battle: its story and weather in a panel, the enemies in a
 * scrolling list, and the button to march. Fill reads the level and mode from the shared
 * CampaignRecords, builds the battle's configuration and passes it to the weather tags and the
 * enemy list. LayOut then places everything by the rows of the Prep stack, scaled by Squeeze.
 * While the page is shown, Tick animates the enemies and, if the arsenal lesson calls for it, a
 * hand that points at the Ready button.
 */
using static VessarkQV.Core.QVCampaignLayout;

namespace VessarkQV.Game;

/// <summary>What a level will bring: its story, its weather, its enemies.</summary>
sealed class PrepPage : Page
{
    /// <summary>The enemies listed for an endless battle are those of its first waves.</summary>
    const int PreviewWaves = 10;

    /// <summary>
    /// Side of the hand in units at full scale; it shrinks with Squeeze.
    /// </summary>
    const float HandSide = 100;

    /// <summary>Where the hand points, as a share of the button: beside its word.</summary>
    static readonly Vector2 besideWord = new(0.76f, 0.5f);

    readonly CampaignRecords records;
    readonly ArsenalCoach coach;
    readonly XpReadout purse;
    readonly SizedLabel title = new("PrepTitle", 56, Face.Heading)
    {
        EnglishFill = 1.6f, LeastWidth = 0.6f, Style = { TextAlign = Align.Left, TextColor = Palette.TxtInk },
    };
    readonly InkPanel brief = new("PrepBrief", Palette.Ivory, band: true) { TakesPointer = false };
    readonly SizedLabel briefTitle = new("PrepBriefTitle", 34, Face.Heading)
    {
        Words = () => QVLoc.T("prep.brief"),
        Style = { TextAlign = Align.Left, TextColor = Palette.Blue },
    };
    readonly SizedLabel briefText = new("PrepBriefText", 34, Face.Body)
    {
        LeastHeight = 0.6f, Style = { TextAlign = Align.UpperLeft, Wrap = true },
    };
    readonly WeatherTags weather;
    readonly SizedLabel enemyTitle = new("PrepEnemyTitle", 30, Face.Heading)
    {
        Inked = true, Style = { TextAlign = Align.Left, TextColor = Palette.Ivory },
    };
    readonly EnemyList enemies = new();
    /// <summary>
    /// Starts with an empty pin because PointAtButton sets the size on the existing pin and would
    /// fail without one.
    /// </summary>
    readonly QVCoachHand hand = new("PrepCoachPointer") { Pin = Pin.FromTop(0, 0, 0, 0) };
    float handSeconds;

    public readonly BackButton Back;
    public readonly InkButton Ready;

    /// <param name="card">Explains the weather.</param>
    public PrepPage(CampaignRecords records, QVCampaignMotionDriver motion, BackdropPan pan, StatusInfoCard card) : base("PrepScreen")
    {
        this.records = records;
        coach = new ArsenalCoach(records);
        purse = new XpReadout("PrepXp", records);
        weather = new WeatherTags(card);
        Back = new BackButton("PrepBack", motion);
        Ready = new InkButton("PrepReady", 46, QVInkChrome.Teal, motion) { Caption = { Words = () => QVLoc.T("prep.ready") } };
        // Read from the records whenever the words are needed, so the page can be built before a
        // level is chosen. A level without a translated name shows its id.
        title.Words = () => records.Level is { } level ? QVLoc.TOr("level.name." + level.id, level.id) : "";
        briefText.Words = Brief;
        enemyTitle.Words = () => QVLoc.T(records.IsEndless ? "endless.enemies" : "prep.enemies");
        brief.Add(briefTitle, briefText, weather);
        // The hand comes last so that it lies over the button it points at.
        Children = [Back, purse, title, brief, enemyTitle, enemies, Ready, hand];
        AddBehind(new Backdrop(pan));
    }

    /// <summary>
    /// The hand is left out, because it follows the button by itself in Tick.
    /// </summary>
    public override IEnumerable<Element> Rows => [Back, purse, title, brief, enemyTitle, enemies, Ready];

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (!Shown)
        {
            enemies.Offset = default; // The next level's list begins at its top.
            return;
        }
        enemies.Tick(dt);
        if (!hand.Shown) return;
        handSeconds += dt;
        PointAtButton();
    }

    void PointAtButton()
    {
        Rect button = Ready.Bounds;
        // Before the first layout the button has no size, and the hand would point at its corner.
        if (button.Width <= 0) return;
        // The button's bounds are turned into the content's own coordinates, in which the hand is
        // moved. On a button 600 by 100 the target lies 456 to the right and 50 down from its
        // corner.
        Vector2 target = Content.ToLocal(new Vector2(button.X, button.Y) + besideWord * button.Size);
        float side = HandSide * Squeeze;
        hand.Pin!.Size = new(side);
        // Worked out anew on each tick, so the hand follows a button that is still moving; Bob
        // adds only to the height.
        hand.Style.Move = QVCoachHand.Origin(target, side) + new Vector2(side / 2, side / 2 + QVCoachHand.Bob(handSeconds));
    }

    protected override void Fill()
    {
        // The coach is brought up to date before the hand is decided below, since that reads its
        // lesson. Listeners are told only when Sync reports a change.
        if (coach.Sync(records.Coach?.PickedTowerId ?? "")) records.TellMetaChanged();
        // No counting: the arsenal has shown already what was spent there.
        purse.Aim(atOnce: true);
        // The hand needs both: a lesson that blocks the march and a hint that is not empty.
        hand.Shown = coach is { BlocksMarch: true, Lesson.HintId: not (null or "") };

        // Built once and shared, so weather and enemies describe the same battle. It may be null,
        // which leaves the enemy list empty.
        QVConfigData? config = ConfigOrNull();
        weather.Follow(QVWeatherTags.For(records.Level, records.IsEndless, config));
        enemies.Fill(config, records.Level?.enemyNameSet ?? "", records.IsEndless);
    }

    protected override void LayOut()
    {
        Stack rows = Prep(PanelHeight);
        float k = Squeeze;
        bool english = QVLoc.Lang == QVLoc.En;
        Back.LayOutTopChrome(k);
        purse.LayOutTopChrome(k);
        // The title keeps at least 148 * k from the top, even where its row would begin higher, to
        // stay clear of the back button and the purse.
        title.Pin = Pin.FromTop(44, Math.Max(Top(PrepRow.Title), 148 * k), 992, Height(PrepRow.Title));
        title.Squeeze(k, least: 34);
        LayOutBrief(new(60, Top(PrepRow.Brief), 960, Height(PrepRow.Brief)), k);

        // English headings use larger type: the box begins 10 units higher and grows by 24, so its
        // lower edge moves down by 14 at full scale.
        float rise = english ? 10 * k : 0, extra = english ? 24 * k : 0;
        enemyTitle.Pin = Pin.FromTop(64, Top(PrepRow.EnemyTitle) - rise, 960, Height(PrepRow.EnemyTitle) + extra);
        enemyTitle.SetSize(Math.Max((english ? 52 : 30) * k, 19));
        enemies.LayOut(new(60, Top(PrepRow.EnemyList), 960, Height(PrepRow.EnemyList)), k);

        Ready.Pin = Pin.FromTop((PanelSpace.Width - PrepReadyWidth) / 2, Top(PrepRow.Ready), PrepReadyWidth, Height(PrepRow.Ready));
        Ready.Caption.Squeeze(k, least: 28);

        float Top(PrepRow row) => rows.Top((int)row);
        float Height(PrepRow row) => rows.Height((int)row);
    }

    void LayOutBrief(Rect box, float k)
    {
        bool english = QVLoc.Lang == QVLoc.En;
        float pad = QVCampaignArt.FramePad("panel_ivory", 64, 48, k) + 18, inner = box.Width - 2 * pad;
        // At k = 1 the heading is 64 tall, or 80 in English, and the text begins 16 below it.
        float titleHeight = k * (english ? 72 : 56) + 8, tagHeight = WeatherTags.TagHeight * k, textTop = pad + titleHeight + 16;
        brief.Pin = Pin.FromTop(box);
        briefTitle.Pin = Pin.FromTop(pad, pad, inner, titleHeight);
        briefTitle.SetSize(Math.Max((english ? 52 : 34) * k, 22));
        // The tags share the heading's line and are centred on it; tags taller than the heading
        // start level with it instead of rising above the padding.
        weather.LayOut(new(pad, pad + Math.Max(0, (titleHeight - tagHeight) / 2), inner, tagHeight), k);
        // The text keeps 60 units of height even if the panel is too low for it.
        briefText.Pin = Pin.FromTop(pad, textTop, inner, Math.Max(60, box.Height - textTop - pad));
        briefText.Squeeze(k, least: 22);
    }

    string Brief()
    {
        if (records.Level is not { } level) return "";
        // A level without a brief shows its description, and without that nothing.
        if (!records.IsEndless) return QVLoc.TOr("level.brief." + level.id, QVLoc.TOr("level.desc." + level.id, ""));
        string brief = QVLoc.T("endless.brief");
        // The hint about the best result appears only once a wave has been recorded for this
        // level.
        if (records.Endless.BestWave(records.LevelIndex) <= 0) return brief;
        return brief + "\n" + QVLoc.F("endless.bestHint", records.Endless.BestKills(records.LevelIndex));
    }

    /// <summary>The configuration of the battle to come. An unfinished level may have none.</summary>
    QVConfigData? ConfigOrNull()
    {
        if (records.Level is not { } level) return null;
        try
        {
            // Loading the numbers stands inside the try as well, so a failure there also leaves
            // the page usable, with a warning in the log and no enemies listed.
            QVConfigData numbers = QVConfigLoader.NumbersFor(level);
            // An endless battle is previewed with its first 10 waves only, so enemies that come
            // later are not in the list.
            return records.IsEndless
                ? QVEndless.BuildPreviewConfig(numbers, level, PreviewWaves)
                : QVCampaign.BuildConfig(numbers, level);
        }
        catch (Exception error)
        {
            Log.Warn($"[PrepPage] nobody knows who comes to {level.id}: {error.Message}");
            return null;
        }
    }
}
