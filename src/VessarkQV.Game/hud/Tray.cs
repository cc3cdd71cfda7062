namespace VessarkQV.Game;

/// <summary>The tray below the board. It shows the cards, or one tower in detail, and fades from one face to the other.</summary>
sealed class Tray : Element
{
    /// <summary>As designed; the HUD's bands scale and place it.</summary>
    public const float DesignWidth = 1080, DesignHeight = 475;

    readonly Action faceChanged;

    /// <param name="faceChanged">The layout is another one now.</param>
    public Tray(QVGame game, DenyToast toast, Action faceChanged)
    {
        this.faceChanged = faceChanged;
        Toast = toast;
        (Name, TakesPointer) = ("TrayInteractiveContent", false);
        Cards = new BuildRow(game);
        Play = new PlayBar(game);
        Children = [Cards, Tower, Play];
    }

    public BuildRow Cards { get; }
    public TowerRow Tower { get; } = new();
    public PlayBar Play { get; }
    DenyToast Toast { get; }

    /// <summary>The tower's face is wanted; the other one may still be seen.</summary>
    public bool ShowsTower { get; private set; }

    /// <summary>0: only the cards are seen, 1: only the tower is.</summary>
    public float TrayCrossfade { get; private set; }

    /// <summary>Chooses the face for what is selected or carried now, and fills it.</summary>
    public void RefreshSelectionPanel() => faceChanged();

    /// <summary>A lesson wants the tray out of sight.</summary>
    public void SetTutorialTrayHidden(bool hidden, bool animate) => Cards.Shown = !hidden;

    public void AdvanceTutorialTrayHide(float dt) => Cards.Style.Move = new Vector2(0, 55.6f * Play.Sink);

    public void AdvanceTrayCrossfade(QVSim sim, float dt) { }

    /// <summary>For a new battle.</summary>
    public void Reset()
    {
        Cards.BuildBuildRow();
        Play.Reset();
        Toast.HideDenyToast();
    }
}
