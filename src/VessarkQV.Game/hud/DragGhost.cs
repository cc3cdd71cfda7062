namespace VessarkQV.Game;

/// <summary>The tower that the player carries, above his finger.</summary>
sealed class DragGhost : Element
{
    readonly QVGame game;
    readonly BuildRow cards;
    readonly DenyToast toast;

    public DragGhost(QVGame game, BuildRow cards, DenyToast toast)
    {
        (this.game, this.cards, this.toast) = (game, cards, toast);
        (Name, TakesPointer, Shown, Style.Fit) = ("DragGhost", false, false, Fit.Inside);
    }

    public void SyncDragGhost(QVSim sim)
    {
        bool carried = game.DragActive && game.DragDefIndex >= 0;
        if (Shown != carried) cards.LiftCard(carried ? game.DragDefIndex : -1);
        if (carried && !Shown) toast.HideDenyToast();
        Shown = carried;
        if (!Shown) return;
        Vector2 point = Panel!.FromScreen(game.DragScreenPos);
        Style.Sprite = Art.Tower(sim.Cfg.towers[game.DragDefIndex].id);
        Style.Box = new(point.X - 75, point.Y - 75 - QVDragAssist.CurrentLiftPixels * PanelSpace.PerPixel, 150, 150);
    }
}
