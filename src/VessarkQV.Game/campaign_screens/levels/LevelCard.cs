namespace VessarkQV.Game;

/// <summary>A level on the road: its landmark stands on a plaque with its name, and that on a node of the road.</summary>
sealed class LevelCard : Button
{
    public const float Width = 300, Height = 352;

    const float StarSide = 66.66667f, StarGap = 4, LockSide = 85.12f, TextLeft = 28, TextWidth = Width - 2 * TextLeft;

    static readonly float top = QVLevelRoadNodeFace.PlaqueTop(Height), bottom = top + QVLevelRoadNodeFace.PlaqueHeight(Height);
    static readonly Color lockedTint = new(0.45f, 0.47f, 0.52f);

    readonly int index;
    readonly QVCampaignMotionDriver motion;
    readonly Picture landmark;
    readonly QVLevelRoadNodeFace face;
    readonly SizedLabel name, detail;
    readonly QVLevelStarMark[] stars;
    readonly Picture badge;

    public LevelCard(int index, QVCampaignMotionDriver motion, Action chosen) : base(chosen)
    {
        this.index = index;
        this.motion = motion;
        Name = $"LevelCard{index}";
        landmark = new Picture($"CardLandmark{index}", fit: Fit.Inside) { Pin = Pin.FromTop(0, top + 12 - 225, Width, 225) };
        face = new QVLevelRoadNodeFace($"LevelRoadNodeFace{index}") { Pin = Pin.Whole() };
        name = new SizedLabel($"CardName{index}", 28, Face.Heading)
        {
            LeastWidth = 0.7f,
            Pin = Pin.FromTop(TextLeft, top + 36, TextWidth, 64),
        };
        detail = new SizedLabel($"CardDetail{index}", 20, Face.Body) { LeastWidth = 0.6f, Style = { TextAlign = Align.Upper } };
        stars = [Star(0), Star(1)];
        badge = new Picture($"CardLock{index}")
        {
            Pin = Pin.FromTop((Width - LockSide) / 2, top - 19.2f - LockSide / 2, LockSide, LockSide),
        };
        DrawnArt.SetGateBadge(badge);
        Children = [landmark, face, name, detail, .. stars, badge];
        motion.Pressable(this);
        Tints = new Tints(Hover: 1.12f, Pressed: 0.85f, Fade: 0.04f);
        TintTarget = landmark;
        this.OnTouch(ShowTouch);
    }

    /// <summary>Shows the player's progress in this level. Only open levels can be pressed.</summary>
    public void Follow(CampaignRecords records)
    {
        string id = QVCampaignConfig.Level(index)!.id;
        bool open = records.IsEndless ? QVEndless.IsUnlocked(records.Progress, index) : records.Progress.IsUnlocked(index);
        TakesPointer = open;
        badge.Shown = !open;
        face.SetState(locked: !open);
        landmark.Sprite = QVCampaignArt.Texture("RoadmapA/landmark_" + id);
        landmark.Style.SpriteTint = open ? Color.White : lockedTint;

        name.Style.TextColor = open ? Palette.UnlockedLevelName : Palette.TxtMain;
        name.SetSize(QVLoc.Lang == QVLoc.En ? 42 : 28);
        name.Text = QVLoc.TOr("level.name." + id, id);

        detail.Style.TextColor = open ? Palette.TxtInkDim : Palette.SlateCaption;
        detail.Pin = Pin.FromTop(TextLeft + 8, top + 96, TextWidth - 16, QVLoc.Lang == QVLoc.En ? 76 : 56);
        detail.Text = !open ? QVLoc.T(records.IsEndless ? "endless.lockedHint" : "campaign.lockedHint")
            : records.IsEndless ? EndlessRecordLine(records.Endless.BestKills(index), records.Endless.BestWave(index)) : "";

        for (int i = 0; i < stars.Length; i++)
        {
            stars[i].Shown = !records.IsEndless;
            stars[i].SetEarned(i < records.Progress.StarsFor(index));
        }
    }

    /// <summary>Shakes the lock of a level that is not open yet.</summary>
    public void Refuse() => motion.Refuse(badge);

    /// <summary>The card sinks as a whole: tints would cut off the node, which hangs out of the card below.</summary>
    void ShowTouch(bool lit, bool pressed)
    {
        face.SetTouch(lit, pressed);
        Style.Move = pressed ? new Vector2(0, QVInkFrame.PressTravel) : null;
    }

    QVLevelStarMark Star(int i) => new()
    {
        Name = $"CardStar{index}_{i}",
        Pin = Pin.FromTop((Width - StarGap) / 2 - StarSide + i * (StarSide + StarGap), bottom - StarSide * 0.55f, StarSide, StarSide),
    };

    static string EndlessRecordLine(int kills, int wave) => (kills > 0, wave > 0) switch
    {
        (true, true) => QVLoc.F("endless.bestKillsWave", kills, wave),
        (true, false) => QVLoc.F("endless.bestKills", kills),
        (false, true) => QVLoc.F("endless.best", wave),
        _ => QVLoc.T("endless.noRecord"),
    };
}
