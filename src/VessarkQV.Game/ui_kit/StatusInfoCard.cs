namespace VessarkQV.Game;

/// <summary>
/// Explains a rule that holds in this battle. The first time that a player meets the rule, only a long press on the button closes it; from
/// then on a tap or the Escape key does.
/// </summary>
sealed class StatusInfoCard : Element
{
    const float AckWidth = 0.62f, AckGap = 24, TopMargin = 80;

    readonly Action<bool>? opened;
    readonly Hold hold = new(QVStatusInfoLayout.HoldSeconds);
    readonly HashSet<QVStatusRule> readRules = [];

    readonly InkPanel panel = new("StatusInfoPanel", Palette.Ivory, band: true);
    readonly Element titleRow = new()
    {
        Name = "StatusInfoTitleRow",
        TakesPointer = false,
        Style = { Row = true, Across = Across.Center, Along = Along.Center },
    };
    readonly Picture titleIcon = new("StatusInfoTitleIcon", fit: Fit.Inside) { Style = { Shrink = 0, Margin = new(Right: 18) } };
    readonly SizedLabel title = new("StatusInfoTitle", 54, Face.Heading) { Style = { TextColor = Palette.TxtInk } };
    readonly StatusInfoLine[] lines = [.. Enumerable.Range(0, QVStatusInfoLayout.MaxRows).Select(i => new StatusInfoLine(i))];
    readonly InkPanel ack = new("StatusInfoAck", Palette.Teal);
    readonly SizedLabel ackText = new("StatusInfoAckText", 38, Face.Heading)
    {
        EnglishFill = 1.45f,
        Inked = true,
        Pin = Pin.Whole(new(Bottom: QVInkFrame.ShadowDepth)),
    };

    /// <summary>The finger went down on the button and has not left it.</summary>
    bool isPressed;
    bool needsHold;

    /// <summary>The player has tapped where a long press is needed: the button says so.</summary>
    bool wasTapped;

    /// <param name="opened">Called with true when it opens and with false when it closes: the battle waits meanwhile.</param>
    public StatusInfoCard(Action<bool>? opened = null)
    {
        this.opened = opened;
        Name = "StatusInfoOverlay";
        Shown = false;
        Pin = Pin.Whole();
        Style.Fill = new Color(0, 0, 0, 0.76f);
        Escape = Acknowledge;
        titleRow.Add(titleIcon, title);
        ackText.Words = () => QVLoc.T(wasTapped ? "ui.info.hold" : "ui.info.ack");
        ack.Add(ackText);
        panel.Add([titleRow, .. lines, ack]);
        Children = [panel];

        // On the way down: nothing in the card or under it hears of a press.
        OnWayDown(Pointing.Down, Press);
        OnWayDown(Pointing.Move, Slip);
        OnWayDown(Pointing.Up, LetGo);
        On(Pointing.Cancel, _ => CancelStatusInfoHold());
        Resized += (_, _) => LayOutStatusInfoPanel();
        foreach (QVStatusRule rule in (QVStatusRule[])[QVStatusRule.Night, QVStatusRule.Rain])
            if (QVProgressStore.LoadStatusInfoRead(QVStatusInfo.SaveTag(rule))) readRules.Add(rule);
    }

    /// <summary>The rule that is explained. None: the card is closed.</summary>
    public QVStatusRule Rule { get; private set; }

    /// <summary>The player has read it on this card, in this run or an earlier one. The lesson of the night waits for that.</summary>
    public bool HasRead(QVStatusRule rule) => readRules.Contains(rule);

    public void Show(QVStatusRule rule)
    {
        if (rule == QVStatusRule.None) return;
        CancelStatusInfoHold();
        Rule = rule;
        // What was read on another page needs no long press here.
        needsHold = !HasRead(rule) && !QVProgressStore.LoadStatusInfoRead(QVStatusInfo.SaveTag(rule));
        SetTapped(false);
        Fill();
        LayOutStatusInfoPanel();
        Shown = true;
        opened?.Invoke(true);
    }

    /// <param name="read">The player has acknowledged it.</param>
    public void Hide(bool read)
    {
        if (read && Rule != QVStatusRule.None && readRules.Add(Rule)) QVProgressStore.SaveStatusInfoRead(QVStatusInfo.SaveTag(Rule));
        CancelStatusInfoHold();
        Rule = QVStatusRule.None;
        Shown = false;
        opened?.Invoke(false);
    }

    public void Tick(float dt)
    {
        if (!hold.IsRunning) return;
        bool lasted = hold.Tick(dt);
        ack.SetProgress(hold.Share, Palette.Gold);
        if (lasted) Hide(read: true);
    }

    public override void Reword()
    {
        base.Reword();
        if (Rule != QVStatusRule.None) Fill();
    }

    void Fill()
    {
        titleIcon.Sprite = Art.Ui(QVStatusInfo.IconArt(Rule)!);
        title.Text = QVLoc.T(QVStatusInfo.TitleId(Rule)!);
        QVStatusInfoRow[] rows = QVStatusInfo.Rows(Rule);
        for (int i = 0; i < lines.Length; i++)
        {
            lines[i].Shown = i < rows.Length;
            if (lines[i].Shown) lines[i].Fill(rows[i]);
        }
    }

    void LayOutStatusInfoPanel()
    {
        int rows = Math.Max(QVStatusInfo.Rows(Rule).Length, 1);
        float screen = PanelSpace.FullPanelHeight, k = QVCampaignLayout.Squeeze(screen);
        float width = QVStatusInfoLayout.PlateWidth * k, height = QVStatusInfoLayout.PlateHeight(rows) * k;
        panel.Pin = Pin.FromTop((PanelSpace.Width - width) / 2, Math.Max(TopMargin * k, (screen - height) / 2), width, height);

        float left = QVStatusInfoLayout.SidePad * k, inner = width - 2 * left;
        titleRow.Pin = Pin.FromTop(left, QVStatusInfoLayout.TitleTop * k, inner, QVStatusInfoLayout.TitleHeight * k);
        titleIcon.Style.Width = titleIcon.Style.Height = QVStatusInfoLayout.IconSize * k;
        title.SetSize(54 * k);

        float top = QVStatusInfoLayout.TopInset * k, step = (QVStatusInfoLayout.RowHeight + QVStatusInfoLayout.RowGap) * k;
        for (int i = 0; i < lines.Length; i++) lines[i].LayOut(new(left, top + i * step, inner, QVStatusInfoLayout.RowHeight * k), k);
        ack.Pin = Pin.FromTop(
            width * (1 - AckWidth) / 2, top + rows * step + AckGap * k, width * AckWidth, QVStatusInfoLayout.AckHeight * k);
        ackText.SetSize(38 * k);
    }

    // --- The button

    void Press(PointerEvent e)
    {
        e.StopAtOnce();
        if (!e.Primary || !ack.Bounds.Contains(e.Position)) return;
        isPressed = true;
        ack.SetPressed(true);
        if (needsHold) hold.Begin();
    }

    void Slip(PointerEvent e)
    {
        if (e.Primary && isPressed && !ack.Bounds.Contains(e.Position)) CancelStatusInfoHold();
    }

    void LetGo(PointerEvent e)
    {
        e.StopAtOnce();
        if (!e.Primary) return;
        bool acknowledged = isPressed && ack.Bounds.Contains(e.Position);
        CancelStatusInfoHold();
        if (acknowledged) Acknowledge();
    }

    /// <summary>After a tap or the Escape key.</summary>
    void Acknowledge()
    {
        if (needsHold) SetTapped(true);
        else Hide(read: true);
    }

    void SetTapped(bool tapped)
    {
        if (wasTapped == tapped) return;
        wasTapped = tapped;
        ackText.Reword();
    }

    void CancelStatusInfoHold()
    {
        isPressed = false;
        ack.SetPressed(false);
        hold.End();
        ack.SetProgress(0, Palette.Gold);
    }
}
