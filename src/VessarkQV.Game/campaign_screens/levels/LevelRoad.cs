namespace VessarkQV.Game;

/// <summary>
/// The road with its levels. A finger that moves drags it along, and it coasts when let go; one that rests presses a level. The wheel
/// moves it by a row.
/// </summary>
sealed class LevelRoad : Scroll
{
    const int NoFinger = -1;

    /// <summary>Panel units: a press that moves further is a drag.</summary>
    const float Slack = 8;

    /// <summary>A finger that has rested this long does not throw the road.</summary>
    const float FlickSeconds = 0.12f;

    /// <summary>Each second the speed falls to e^-7.</summary>
    const float Braking = 7, LeastSpeed = 1;

    /// <summary>The road enters above the first cards and leaves below the last ones.</summary>
    const float SegmentHeight = 525, Head = 50, Foot = 80, CardDrop = 130;

    readonly CampaignRecords records;
    readonly QVCampaignMotionDriver motion;
    readonly QVLevelRoadMap map = new();
    readonly List<LevelCard> cards = [];
    QVLevelSelectLayout.Layout layout;

    int finger = NoFinger;
    bool isDragging;
    Vector2 pressedAt;
    float offsetThen;

    /// <summary>The offset that <see cref="GoTo"/> has chosen.</summary>
    float opened;

    /// <summary>By <see cref="Clock.Now"/>.</summary>
    double movedAt;

    /// <summary>Panel units a second, upwards.</summary>
    float speed;

    public LevelRoad(CampaignRecords records, QVCampaignMotionDriver motion)
    {
        this.records = records;
        this.motion = motion;
        Name = "LevelRoadScroll";
        // Drawn once and moved as one picture.
        Content.Kept = true;
        Add(map);
        OnWayDown(Pointing.Wheel, Roll);
        OnWayDown(Pointing.Down, Press);
        Viewport.On(Pointing.Down, Take);
        OnWayDown(Pointing.Move, Drag);
        OnWayDown(Pointing.Up, LetGo);
        OnWayDown(Pointing.Cancel, _ => Rest());
        On(Pointing.Lost, e =>
        {
            if (e.Pointer == finger) Rest();
        });
    }

    public event Action<int>? LevelPressed;

    public IReadOnlyList<LevelCard> Cards => cards;

    /// <summary>How far below its own box the road is still seen: down to the edge of the screen.</summary>
    public float Overhang
    {
        set
        {
            Viewport.Style.Margin = new(Bottom: -value);
            Content.Style.Height = RoadHeight + value;
        }
    }

    /// <summary>How far the road was moved up.</summary>
    public float Scrolled => Offset.Y;

    /// <summary>The player has moved it since <see cref="GoTo"/>.</summary>
    public bool IsMoved { get; private set; }

    public void Follow()
    {
        if (cards.Count != QVCampaignConfig.LevelCount) Build(QVCampaignConfig.LevelCount);
        foreach (LevelCard card in cards) card.Follow();
    }

    /// <summary>Shows one after the other what has changed since the player was here.</summary>
    public void TellNews()
    {
        float next = 0;
        foreach (LevelCard card in cards) next = card.TellNews(next);
    }

    /// <summary>Brings a level to the middle, or as near as the road goes.</summary>
    public void GoTo(int level)
    {
        SetRoadScroll(layout.cards[level].y + (LevelCard.Height - Box.Height) / 2);
        opened = Scrolled;
        IsMoved = false;
    }

    /// <summary>The level there, open or not; -1: none.</summary>
    public int LevelAt(Vector2 panel)
    {
        Vector2 at = Content.ToLocal(panel);
        return QVLevelSelectLayout.CardIndexAt(layout, at.X, at.Y);
    }

    public void Tick(float dt)
    {
        foreach (LevelCard card in cards) card.Tick(dt);
        if (finger != NoFinger || MathF.Abs(speed) < LeastSpeed) return;
        float before = Scrolled;
        SetRoadScroll(before + speed * dt);
        speed = Scrolled == before ? 0 : speed * MathF.Exp(-Braking * dt);
    }

    /// <summary>Forgets the finger, and stands still.</summary>
    public void Rest()
    {
        finger = NoFinger;
        isDragging = false;
        speed = 0;
    }

    void Build(int count)
    {
        foreach (LevelCard card in cards) card.Destroy();
        cards.Clear();
        layout = LayOutLevelCards(count);
        map.SetLayout(layout);
        for (int i = 0; i < count; i++)
        {
            int level = i;
            QVLevelSelectLayout.Card place = layout.cards[i];
            cards.Add(new LevelCard(i, records, motion, () => LevelPressed?.Invoke(level))
            {
                Pin = Pin.FromTop(place.x, place.y, place.w, place.h),
            });
            Add(cards[i]);
        }
    }

    /// <summary>Like <see cref="QVLevelSelectLayout.ComputeRoad"/>, but with all cards of one size.</summary>
    static QVLevelSelectLayout.Layout LayOutLevelCards(int count)
    {
        int segments = (count + QVLevelSelectLayout.RoadLevelsPerSegment - 1) / QVLevelSelectLayout.RoadLevelsPerSegment;
        QVLevelSelectLayout.Layout road = QVLevelSelectLayout.ComputeRoad(count, Head, Head + segments * SegmentHeight);
        for (int i = 0; i < count; i++)
        {
            float x = road.cards[i].anchorX, y = road.sectionTitleY![i / QVLevelSelectLayout.RoadLevelsPerSegment] + CardDrop;
            road.cards[i] = new(x - LevelCard.Width / 2, y, LevelCard.Width, LevelCard.Height,
                x, y + QVLevelSelectLayout.RoadAnchorOffset(i, LevelCard.Height));
        }
        return road;
    }

    void Roll(PointerEvent e)
    {
        e.StopAtOnce(); // Or the base class would scroll as well, in its own way.
        speed -= e.Wheel * SegmentHeight * Braking;
    }

    // --- The finger

    void Press(PointerEvent e)
    {
        if (finger != NoFinger || e.Button != 0 || !e.Primary || e.Control || e.Command) return;
        Rest();
        finger = e.Pointer;
        pressedAt = e.Local;
        offsetThen = Scrolled;
        movedAt = Clock.Now;
    }

    void Take(PointerEvent e)
    {
        e.Stop(); // Or the base class would drag as well, in its own way.
        if (e.Pointer == finger && e.Target is not LevelCard) Capture(finger);
    }

    void Drag(PointerEvent e)
    {
        if (e.Pointer != finger) return;
        Vector2 way = e.Local - pressedAt;
        if (!isDragging && way.Length() >= Slack)
        {
            isDragging = true;
            Capture(finger); // The card under it is not pressed any more.
        }
        if (isDragging)
        {
            float before = Scrolled;
            SetRoadScroll(offsetThen - way.Y);
            if (SinceMoved > 0.001f) speed = float.Lerp(speed, (Scrolled - before) / SinceMoved, 0.65f);
        }
        movedAt = Clock.Now;
    }

    void LetGo(PointerEvent e)
    {
        if (e.Pointer != finger) return;
        if (!isDragging && LevelAt(e.Position) is >= 0 and var level && !cards[level].TakesPointer) cards[level].Refuse();
        float thrown = isDragging && SinceMoved < FlickSeconds ? speed : 0;
        Rest();
        speed = thrown;
    }

    float SinceMoved => (float)(Clock.Now - movedAt);

    /// <summary>Not the content's box, which has no size before the page was first seen.</summary>
    float RoadHeight => Head + layout.segmentCount * SegmentHeight + Foot;

    void SetRoadScroll(float offset)
    {
        Offset = new Vector2(0, Math.Clamp(offset, 0, Math.Max(0, RoadHeight - Box.Height)));
        IsMoved |= MathF.Abs(Scrolled - opened) > Slack;
    }
}
