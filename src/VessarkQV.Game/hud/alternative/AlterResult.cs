/*
 * Shows the victory or defeat overlay once the battle has ended. Follow watches the phase and
 * opens the overlay, FillOverlay writes its contents from the sim, and Reword writes them again
 * while it is open. The overlay's own Shown flag is the only state: it keeps Follow from filling
 * it twice.
 */
namespace VessarkQV.Game;

/// <summary>How the battle has ended, over everything else.</summary>
sealed class AlterResult
{
    static readonly Color won = new(1, 0.85f, 0.35f), lost = new(1, 0.45f, 0.45f);

    readonly QVGame game;
    readonly AlterTree tree;

    public AlterResult(QVGame game, AlterTree tree)
    {
        this.game = game;
        this.tree = tree;
        // The click only asks for a new battle; the overlay goes when Hide is called.
        tree.PlayAgainButton.Clicked += game.ResetGame;
        FittedLabel.Keep(tree.ResultTitle, new(42, 76, Inset: 12));
        FittedLabel.Keep(tree.ResultDetail, new(22, 36, Lines: true, Inset: 12));
        FittedLabel.Keep(tree.PlayAgainButton, new(22, 34, Inset: 12));
    }

    public void Hide() => tree.Overlay.Shown = false;

    public void Follow()
    {
        // Hide must go with a change of phase: if the battle still counts as won or lost, the next
        // call opens the overlay again.
        if (tree.Overlay.Shown || game.Sim.Phase is not (QVPhase.Victory or QVPhase.Defeat)) return;
        tree.Overlay.Shown = true;
        FillOverlay();
    }

    public void Reword()
    {
        if (tree.Overlay.Shown) FillOverlay();
    }

    void FillOverlay()
    {
        QVSim sim = game.Sim;
        bool victory = sim.Phase == QVPhase.Victory;
        // The emblem is reused between battles, so the last picture is cleared in case Paint sets
        // none. For the same reason both classes below are set, one on and one off.
        tree.ResultEmblem.Style.Sprite = null;
        AlterTree.Paint(tree.ResultEmblem, victory ? "icon-victory" : "icon-defeat");
        tree.ResultEmblem.SetClass("is-victory", victory);
        tree.ResultEmblem.SetClass("is-defeat", !victory);
        tree.ResultTitle.Text = QVLoc.T(victory ? "ui.victory" : "ui.defeat");
        tree.ResultTitle.Style.TextColor = victory ? won : lost;
        // A defeat names the wave that was being fought: with 4 completed it is wave 5.
        tree.ResultDetail.Text = victory ? QVLoc.F("ui.victoryDetail", sim.Lives) : QVLoc.F("ui.defeatDetail", sim.WavesCompleted + 1);
        tree.PlayAgainButton.Text = QVLoc.T("ui.playAgain");
    }
}
