namespace VessarkQV.Game;

/// <summary>Shows the lesson of a tutorial level: its text, the pointing hand, the allowed cards, and the spotlight.</summary>
sealed class TutorialCoaching
{
    /// <summary>How far above a card's middle the hand points, so that the card's picture stays in sight.</summary>
    const float AboveCard = 0.55f * QVSlotLattice.PaintedHalfH;

    /// <summary>How far down the play button the hand points, as a share of its height.</summary>
    const float IntoPlay = 0.3f;

    readonly QVGame game;
    readonly Tray tray;
    readonly StatusInfoCard card;
    readonly TutorialPlate plate;
    float pulse;

    /// <summary>The tray has taken its first place at once; from now on it slides.</summary>
    bool isTeaching;

    public TutorialCoaching(QVGame game, Tray tray, StatusStrip strip, StatusInfoCard card)
    {
        this.game = game;
        this.tray = tray;
        this.card = card;
        plate = new TutorialPlate(game);
        Spotlight = new TutorialSpotlight(strip, card);
        Hand.Pin = Pin.FromTop(0, 0, TutorialSpotlight.HandSize, TutorialSpotlight.HandSize);
    }

    /// <summary>Lies on the board.</summary>
    public Element Plate => plate;

    /// <summary>Lies in the tray.</summary>
    public QVCoachHand Hand { get; } = new("TutorialPointer");

    /// <summary>Lies over the whole screen.</summary>
    public TutorialSpotlight Spotlight { get; }

    public void Tick(float dt)
    {
        if (!game.TutorialEnabled)
        {
            if (isTeaching) Stop();
            return;
        }
        QVTutorial lesson = game.Tutorial;
        lesson.NightRuleRead = card.HasRead(QVStatusRule.Night);
        game.RefreshTutorial();
        tray.Cards.Mask = new CoachMask(lesson.DimOtherCards, lesson.AllowedSlotMask, lesson.HighlightSlot);
        tray.SetTutorialTrayHidden(lesson.HidesTray, animate: isTeaching);
        isTeaching = true;
        Spotlight.Tick(dt, lesson.HighlightStatus, lesson.HintId);
        plate.Follow(lesson);
        PointHand(lesson, dt);
    }

    void PointHand(QVTutorial lesson, float dt)
    {
        bool atPlay = lesson.Step == QVTutorialStep.Launch;
        Hand.Shown = plate.Shown && (atPlay || lesson.HighlightSlot >= 0 && !tray.ShowsTower);
        if (!Hand.Shown) return;
        pulse += dt;
        Rect play = tray.Play.Button.Box;
        Vector2 target = atPlay
            ? new Vector2(play.Center.X, play.Y + IntoPlay * play.Height)
            : QVSlotLattice.FaceCenter(lesson.HighlightSlot) - new Vector2(0, AboveCard);
        target.Y += QVCoachHand.Bob(pulse);
        Hand.Style.Move = QVCoachHand.Origin(target, TutorialSpotlight.HandSize);
        Hand.Style.Opacity = atPlay ? 1 : 1 - tray.TrayCrossfade;
    }

    void Stop()
    {
        isTeaching = plate.Shown = Hand.Shown = Spotlight.Shown = false;
        tray.Cards.Mask = CoachMask.None;
        tray.SetTutorialTrayHidden(false, animate: false);
    }
}
