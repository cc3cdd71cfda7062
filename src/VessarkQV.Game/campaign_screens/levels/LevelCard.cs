namespace VessarkQV.Game;

/// <summary>A level on the road: its landmark stands on a plaque with its name, and that on a node of the road.</summary>
sealed class LevelCard : Button
{
    public const float Width = 300, Height = 352;

    const float StarSide = 66.66667f, StarGap = 4, LockSide = 85.12f, TextLeft = 28, TextWidth = Width - 2 * TextLeft;

    static readonly float top = QVLevelRoadNodeFace.PlaqueTop(Height), bottom = top + QVLevelRoadNodeFace.PlaqueHeight(Height);
    static readonly Color lockedTint = new(0.45f, 0.47f, 0.52f);

    readonly int index;
    readonly CampaignRecords records;
    readonly QVCampaignMotionDriver motion;
    readonly Picture landmark;
    readonly QVLevelRoadNodeFace face;
    readonly SizedLabel name, detail;
    readonly QVLevelStarMark[] stars;

    /// <summary>Golden ones that fall on the places of stars which are new.</summary>
    readonly QVLevelStarMark[] falling;
    readonly Padlock badge;
    readonly CardEntrance entrance;

    /// <summary>What the campaign's list has shown of this level; null: nothing yet.</summary>
    (int Stars, bool Open)? told;

    public LevelCard(int index, CampaignRecords records, QVCampaignMotionDriver motion, Action chosen) : base(chosen)
    {
        this.index = index;
        this.records = records;
        this.motion = motion;
        Name = $"LevelCard{index}";
        landmark = new Picture($"CardLandmark{index}", fit: Fit.Inside) { Pin = Pin.FromTop(0, top + 12 - 225, Width, 225) };
        face = new QVLevelRoadNodeFace($"LevelRoadNodeFace{index}") { Pin = Pin.Whole() };
        name = new SizedLabel($"CardName{index}", 28, Face.Heading) { LeastWidth = 0.7f };
        detail = new SizedLabel($"CardDetail{index}", 20, Face.Body) { LeastWidth = 0.6f, Style = { TextAlign = Align.Upper } };
        stars = [Star("CardStar", 0), Star("CardStar", 1)];
        falling = [Star("FallingStar", 0), Star("FallingStar", 1)];
        foreach (QVLevelStarMark star in falling)
        {
            star.SetEarned(true);
            star.Shown = false;
        }
        badge = new Padlock($"CardLock{index}", sprung: Unlock)
        {
            Pin = Pin.FromTop((Width - LockSide) / 2, top - 19.2f - LockSide / 2, LockSide, LockSide),
        };
        entrance = new CardEntrance(this, landed: Earn);
        Children = [landmark, face, name, detail, .. stars, .. falling, badge];
        motion.Pressable(this);
        Tints = new Tints(Hover: 1.12f, Pressed: 0.85f, Fade: 0.04f);
        TintTarget = landmark;
        this.OnTouch(ShowTouch);
    }

    /// <summary>The landmark rises above the box, and is pressed like the rest.</summary>
    protected override bool Covers(Vector2 local) => base.Covers(local) || landmark.Box.Contains(local);

    /// <summary>
    /// Shows the player's progress in this level; what is new in the campaign waits for <see cref="TellNews"/>. Only open levels can be
    /// pressed.
    /// </summary>
    public void Follow()
    {
        entrance.Finish();
        foreach (QVLevelStarMark star in falling) star.Shown = false;
        TakesPointer = IsOpen;
        if (!records.IsEndless && !HasNews) told = (Earned, IsOpen);
        (int earned, bool open) = records.IsEndless ? (0, IsOpen) : told!.Value;
        for (int i = 0; i < stars.Length; i++)
        {
            stars[i].Shown = !records.IsEndless;
            stars[i].SetEarned(i < earned);
        }
        badge.Hang(locked: !open);
        ShowOpen(open);
    }

    int Earned => records.Progress.StarsFor(index);

    bool IsOpen => records.IsEndless ? QVEndless.IsUnlocked(records.Progress, index) : records.Progress.IsUnlocked(index);

    /// <summary>Stars were won since the last look, or the level has opened.</summary>
    bool HasNews => told is { } before && (Earned > before.Stars || IsOpen && !before.Open);

    /// <summary>Lets the lock spring open and the stars fall that are new.</summary>
    /// <param name="after">In so many seconds.</param>
    /// <returns>When the next level may tell its own.</returns>
    public float TellNews(float after)
    {
        if (records.IsEndless || !HasNews) return after;
        (int stars, bool open) = told!.Value;
        told = (Earned, IsOpen);
        if (!open)
        {
            badge.Spring(after);
            after += 0.6f;
        }
        if (Earned == stars) return after;
        entrance.Begin(after);
        for (int i = stars; i < Earned; i++)
        {
            falling[i].Shown = true;
            entrance.Fall(falling[i], 0.26f, size: 3.2f, weight: 10, pause: 0.3f);
        }
        return entrance.Next + 0.15f;
    }

    public void Tick(float dt)
    {
        entrance.Tick(dt);
        badge.Tick(dt);
    }

    /// <summary>A star has fallen into its place.</summary>
    void Earn(Element star)
    {
        star.Shown = false;
        QVLevelStarMark place = stars[Array.IndexOf(falling, star)];
        place.SetEarned(true);
        motion.Bounce(place);
    }

    void Unlock()
    {
        ShowOpen(true);
        motion.Bounce(landmark);
    }

    void ShowOpen(bool open)
    {
        string id = QVCampaignConfig.Level(index)!.id;
        face.SetState(locked: !open);
        landmark.Sprite = QVCampaignArt.Texture("RoadmapA/landmark_" + id);
        landmark.Style.SpriteTint = open ? Color.White : lockedTint;

        name.Style.TextColor = open ? Palette.UnlockedLevelName : Palette.TxtMain;
        name.SetSize(QVLoc.Lang == QVLoc.En ? 42 : 28);
        name.Text = QVLoc.TOr("level.name." + id, id);

        detail.Style.TextColor = open ? Palette.TxtInkDim : Palette.SlateCaption;
        detail.Text = !open ? QVLoc.T(records.IsEndless ? "endless.lockedHint" : "campaign.lockedHint")
            : records.IsEndless ? EndlessRecordLine(records.Endless.BestKills(index), records.Endless.BestWave(index)) : "";
        // Two lines need more room.
        bool isHigh = detail.Text.Contains('\n');
        name.Pin = Pin.FromTop(TextLeft, top + (isHigh ? 20 : 36), TextWidth, 64);
        detail.Pin = Pin.FromTop(TextLeft + 8, top + (isHigh ? 74 : 96), TextWidth - 16, QVLoc.Lang == QVLoc.En || isHigh ? 76 : 56);
    }

    /// <summary>Shakes the lock of a level that is not open yet.</summary>
    public void Refuse() => motion.Refuse(badge);

    /// <summary>The card sinks as a whole: tints would cut off the node, which hangs out of the card below.</summary>
    void ShowTouch(bool lit, bool pressed)
    {
        face.SetTouch(lit, pressed);
        Style.Move = pressed ? new Vector2(0, QVInkFrame.PressTravel) : null;
    }

    QVLevelStarMark Star(string name, int i) => new()
    {
        Name = $"{name}{index}_{i}",
        Pin = Pin.FromTop((Width - StarGap) / 2 - StarSide + i * (StarSide + StarGap), bottom - StarSide * 0.55f, StarSide, StarSide),
    };

    static string EndlessRecordLine(int kills, int wave) => (kills > 0, wave > 0) switch
    {
        // Two lines: on one it would be too small to read.
        (true, true) => QVLoc.F("endless.bestKillsWave", kills, wave).Replace(" · ", "\n"),
        (true, false) => QVLoc.F("endless.bestKills", kills),
        (false, true) => QVLoc.F("endless.best", wave),
        _ => QVLoc.T("endless.noRecord"),
    };
}
