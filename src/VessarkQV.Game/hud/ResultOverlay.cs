namespace VessarkQV.Game;

/// <summary>Victory or defeat, where no campaign has a page for it.</summary>
sealed class ResultOverlay : Element
{
    readonly QVGame game;

    public ResultOverlay(QVGame game)
    {
        this.game = game;
        (Name, Shown, Style.Inset, Style.Fill) = ("Overlay", false, 0, new Color(0, 0, 0, 0.78f));
        Clicked += game.ResetGame;
    }

    /// <summary>True: the battle has ended just now, and it opens.</summary>
    public bool Follow(QVSim sim)
    {
        if (Shown || sim.Phase is not (QVPhase.Victory or QVPhase.Defeat)) return false;
        FillOverlay();
        return Shown = true;
    }

    /// <summary>Also in a new language, and for what the typography audit stages.</summary>
    public void FillOverlay() => Style.Fill = new Color(0, 0, 0, game.Sim.Phase == QVPhase.Victory ? 0.78f : 0.86f);
}
