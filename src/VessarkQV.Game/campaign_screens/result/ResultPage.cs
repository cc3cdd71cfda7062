namespace VessarkQV.Game;

/// <summary>How the battle went, and where to go now.</summary>
sealed class ResultPage : Page
{
    public const float CardWidth = 900;

    /// <summary>Distance between buttons, and from the lines to the first one; how far the card's shadow reaches below it.</summary>
    const float RowPitch = 134, ButtonsBelow = 28, ResultCardShadowDepth = 22;

    /// <summary>Seconds in which the experience counts up.</summary>
    const float CountSeconds = 0.55f;

    /// <summary>Seconds in which a player sees what has come, and no longer taps for what was there before.</summary>
    const float Notice = 0.4f;

    readonly CampaignRecords records;
    readonly QVCampaignMotionDriver motion;
    readonly QVInkFrame shadow = new(Palette.Ink, coloredBand: false) { Name = "ResultCardShadow" };
    readonly InkPanel card = new("ResultCard", Palette.Ivory, band: true) { TakesPointer = false };
    readonly ResultTitle title = new();
    readonly Element[] awards = [Award(0), Award(1)];
    readonly SizedLabel detail = Line("ResultDetail", 32), hint = Line("ResultHint", 28), saved = Line("ResultSaved", 26);

    /// <summary>Names an enemy that has ended the battle alone, perhaps with all lives left.</summary>
    readonly SizedLabel cause = Line("ResultCause", 28);

    /// <summary>Closes the campaign: the last level has this where others have the button to the next one.</summary>
    readonly SizedLabel relief = Line("ResultRelief", 38);
    readonly CoinRain rain = new();
    readonly Veil veil = new(new Color(0, 0, 0, 0.8f));
    readonly Element plaque;
    readonly CardEntrance entrance;
    readonly Written<int> counted = new();
    BattleResult? shown;
    bool isNew;
    float resultPanelHeight = 1160;

    /// <summary>Seconds from the entrance's beginning.</summary>
    float countsFrom;

    /// <summary>When the player has seen the card, and when its buttons, by <see cref="Clock.Now"/>.</summary>
    double cardSeen, buttonsSeen;

    public readonly InkButton Next, Retry, ToLevels;

    public ResultPage(CampaignRecords records, QVCampaignMotionDriver motion) : base("ResultScreen")
    {
        this.records = records;
        this.motion = motion;
        Next = Row("ResultNext", QVInkChrome.Teal, () => QVLoc.T("campaign.next"));
        Retry = Row("ResultRetry", QVInkChrome.Blue, () => QVLoc.T(records.IsEndless ? "endless.again" : "campaign.retry"));
        ToLevels = Row("ResultToLevels", QVInkChrome.Blue, () => QVLoc.T(records.IsEndless ? "endless.toLevels" : "campaign.toLevels"));
        plaque = new Element
        {
            Name = "ResultPlaque", Children = [shadow, card, title, .. awards, detail, cause, hint, saved, relief, Next, Retry, ToLevels],
        };
        relief.Style.TextColor = ResultTitle.Won;
        entrance = new CardEntrance(plaque, landed: motion.Bounce);
        OnWayDown(Pointing.Down, press =>
        {
            if (Intercepts()) press.StopAtOnce();
        });
        Children = [plaque];
        // Behind the card, and wider than what the notches leave.
        AddBehind(rain);
        AddBehind(veil);

        InkButton Row(string name, Color fill, Func<string> words) => new(name, 38, fill, motion) { Caption = { Words = words } };
    }

    /// <summary>Called before the page opens.</summary>
    public void Take(BattleResult result)
    {
        shown = result;
        isNew = true;
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        rain.Tick(dt);
        if (!entrance.Runs) return;
        entrance.Tick(dt);
        CountExperience();
    }

    protected override void Fill()
    {
        if (shown == null) return;
        title.RefreshResultTitle(shown.Won, records.IsEndless);
        float top = title.IsPainted ? ResultTitle.ResultTitleCenterY : 0;
        card.Pin = Pin.Whole(new(Top: top));
        shadow.Pin = Pin.Whole(new(Top: top + ResultCardShadowDepth, Bottom: -ResultCardShadowDepth));
        DrawnArt.SetAward(awards, records.IsEndless ? -1 : shown.Stars);
        (detail.Text, hint.Text) = records.IsEndless ? TellEndless(shown) : TellCampaign(shown);
        cause.Text = shown.EndedBy is { } enemy
            ? QVLoc.F("campaign.resultAlone", QVLoc.EnemyName(shown.Level.enemyNameSet, enemy.id))
            : "";
        relief.Text = IsLastVictory ? QVLoc.T("campaign.relief") : "";
        saved.Text = shown.XpGained > 0 ? QVLoc.F("campaign.xpGained", shown.XpGained) : shown.Improved ? QVLoc.T("campaign.saved") : "";
        Next.Shown = !records.IsEndless && shown is { Won: true, HasNextLevel: true };
        StackRows(!records.IsEndless && shown.Won ? 504 : 336);
        if (!isNew) return;
        isNew = false;
        ComeIn(shown.Won);
    }

    bool IsLastVictory => !records.IsEndless && shown!.Won && shown.Level == QVCampaignConfig.Level(QVCampaignConfig.LevelCount - 1);

    /// <summary>The level was won for the first time without losing a life.</summary>
    bool IsNewGoldenLaurel => !records.IsEndless && shown is { Stars: 2, Improved: true };

    void ComeIn(bool won)
    {
        // The frame of the battle is still leaving.
        entrance.Begin(after: 0.15f);
        // After a defeat the city can be seen for a moment longer.
        entrance.Rise(veil, won ? 0 : 0.4f, won ? 0.35f : 0.6f);
        entrance.ComeUp(from: PanelHeight, riseSeconds: 0.5f, pause: 0.42f);
        cardSeen = Clock.Now + entrance.Next + Notice;
        rain.Stop();
        if (IsLastVictory || IsNewGoldenLaurel) rain.Begin(after: entrance.Next);
        foreach (Element award in awards) entrance.Fall(award, 0.24f, size: 2.8f, weight: 26, pause: 0.34f);
        entrance.Rise(detail, 0.08f);
        entrance.Rise(cause, 0);
        entrance.Rise(hint, 0.08f);
        countsFrom = entrance.Next;
        entrance.Rise(saved, 0.25f);
        entrance.Fall(relief, 0.22f, size: 1.15f, weight: 12, pause: 0.6f);
        buttonsSeen = Math.Max(cardSeen, Clock.Now + entrance.Next + QVCampaignMotion.EntranceSeconds);
        foreach (InkButton button in (InkButton[])[Next, Retry, ToLevels]) entrance.Rise(button, 0.07f);
        counted.Forget();
        CountExperience();
    }

    /// <summary>
    /// Takes a press or the Escape key until the buttons were seen. It ends the entrance, unless the player has not seen the card either:
    /// then it was still meant for the battle.
    /// </summary>
    public bool Intercepts()
    {
        if (Input.Since >= buttonsSeen) return false;
        if (Input.Since >= cardSeen) Settle();
        return true;
    }

    /// <summary>Ends the entrance at once.</summary>
    public void Settle()
    {
        if (!entrance.Runs) return;
        entrance.Finish();
        buttonsSeen = Clock.Now + Notice;
        CountExperience();
    }

    void CountExperience()
    {
        if (shown is not { XpGained: > 0 and var all }) return;
        float share = entrance.Runs ? Math.Clamp((entrance.Seconds - countsFrom) / CountSeconds, 0, 1) : 1;
        int now = (int)MathF.Round(all * Ease.Out(share));
        if (!counted.Changes(now)) return;
        saved.Text = QVLoc.F("campaign.xpGained", now);
        if (now == all) motion.Bounce(saved);
    }

    /// <summary>The card lies in the middle of the screen, and gets smaller if it would not fit.</summary>
    protected override void LayOut()
    {
        plaque.Pin = Pin.FromTop((PanelSpace.Width - CardWidth) / 2, (PanelHeight - resultPanelHeight) / 2, CardWidth, resultPanelHeight);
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
        Place(cause, 84, 96);
        Place(hint, 60, 72);
        Place(saved, QVLoc.Lang == QVLoc.En ? 52 : 44, 58);
        Place(relief, RowPitch + ButtonsBelow / 2, RowPitch);
        top += ButtonsBelow;
        foreach (InkButton button in (InkButton[])[Next, Retry, ToLevels])
        {
            button.Pin = Pin.FromTop(250, top, 400, button == ToLevels ? 110 : 116);
            if (button.Shown) top += RowPitch;
        }
        resultPanelHeight = top - RowPitch + 170;

        void Place(SizedLabel line, float height, float pitch)
        {
            line.Pin = Pin.FromTop(50, top, 800, height);
            line.Shown = line.Text != "";
            if (line.Shown) top += pitch;
        }
    }

    static SizedLabel Line(string name, float size) => new(name, size, Face.Body) { LeastHeight = 0.7f, Style = { Wrap = true } };

    static Element Award(int slot) =>
        new() { Name = $"ResultStar{slot}", TakesPointer = false, Pin = Pin.FromTop((CardWidth - 168) / 2, 340, 168, 168) };
}
