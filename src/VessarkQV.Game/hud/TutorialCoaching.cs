namespace VessarkQV.Game;

/// <summary>Shows the lesson of a tutorial level: its words, the hand, which cards are allowed, and a light on what to look at.</summary>
sealed class TutorialCoaching(QVGame game, Tray tray, StatusStrip strip, StatusInfoCard card)
{
    /// <summary>Lies on the board.</summary>
    public Element Plate { get; } = new() { Name = "TutorialPlate", TakesPointer = false, Shown = false, Style = { Box = new(44, 72, 480, 108) } };

    /// <summary>Lies in the tray.</summary>
    public QVCoachHand Hand { get; } = new("TutorialPointer");

    /// <summary>Lies over the whole screen.</summary>
    public TutorialSpotlight Spotlight { get; } = new(strip, card);

    public void SyncTutorial(float dt)
    {
        if (game.TutorialEnabled) game.RefreshTutorial();
        else tray.Cards.Mask = CoachMask.None;
    }
}
