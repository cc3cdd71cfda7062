/*
 * Covers its parent with a dark sheet and a plaque that tells how a finished battle went and
 * offers to play again. Tick polls the simulation's phase and opens the overlay; FillOverlay then
 * writes title and detail from the game's current simulation. Nothing in this class hides it
 * again: its owner sets Shown to false, and if the phase is still Victory or Defeat by then, the
 * next Tick opens it once more.
 */
namespace VessarkQV.Game;

/// <summary>Victory or defeat, where no campaign has a page for it.</summary>
sealed class ResultOverlay : Element
{
    static readonly Color won = new(0.75f, 0.43f, 0.08f), lost = new(0.72f, 0.15f, 0.13f);

    readonly QVGame game;
    readonly QVCampaignMotionDriver motion = new();
    readonly FittedLabel title = new("OverlayTitle", 60, 36, Face.Headline, inset: 8) { Pin = Pin.FromTop(22.5f, 56, 680, 116) };
    readonly FittedLabel detail = new("OverlayDetail", 36, 25, Face.Body, wrap: true, inset: 8) { Pin = Pin.FromTop(72, 183, 580, 104) };

    public ResultOverlay(QVGame game)
    {
        this.game = game;
        Name = "Overlay";
        Shown = false;
        Pin = Pin.Whole();
        Style.Fill = new Color(0, 0, 0, 0.78f);
        InkButton again = new("Again", 42, QVInkChrome.Teal, motion, game.ResetGame)
        {
            Caption = { Words = () => QVLoc.T("ui.playAgain") },
            Pin = Pin.FromTop(190, 326, 360, 104),
        };
        Children =
        [
            new Element
            {
                Name = "ResultPlaque",
                Children = [title, detail, again],
                Pin = Pin.FromTop(180, 700, 720, 460),
                Style = { Fill = Palette.Ivory, BorderColor = Palette.Ink, Border = 10, Radius = 30 },
            },
        ];
    }

    /// <summary>True: the battle has just ended, and the overlay opens.</summary>
    public bool Tick(float dt, QVSim sim)
    {
        // Comes before the return below, so that the button's motion also runs on while the
        // overlay is open.
        motion.Tick(dt);
        // An open overlay returns false, so the caller gets true only from the call that opens it.
        if (Shown || sim.Phase is not (QVPhase.Victory or QVPhase.Defeat)) return false;
        FillOverlay();
        return Shown = true;
    }

    public override void Reword()
    {
        base.Reword();
        // Title and detail hold finished text, not a function as the button's caption does, so
        // they are written again here.
        if (Shown) FillOverlay();
    }

    /// <summary>Also called by the typography audit.</summary>
    public void FillOverlay()
    {
        QVSim sim = game.Sim;
        bool victory = sim.Phase == QVPhase.Victory;
        title.Style.TextColor = victory ? won : lost;
        title.Text = QVLoc.T(victory ? "ui.victory" : "ui.defeat");
        // A defeat names the wave that was not completed: after 4 completed waves the text gets 5.
        detail.Text = victory ? QVLoc.F("ui.victoryDetail", sim.Lives) : QVLoc.F("ui.defeatDetail", sim.WavesCompleted + 1);
    }
}
