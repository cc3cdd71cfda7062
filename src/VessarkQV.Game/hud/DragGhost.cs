namespace VessarkQV.Game;

/// <summary>The tower that the player carries. Its middle is the point where the driver would let it land.</summary>
sealed class DragGhost : Element
{
    /// <summary>For a tower whose size on the board nobody knows.</summary>
    const float DragGhostSize = 150;

    readonly QVGame game;
    readonly BuildRow cards;
    readonly DenyToast toast;
    readonly Picture icon = new("DragGhostIcon", fit: Fit.Inside) { Style = { Inset = 0 } };

    /// <summary>-1: none.</summary>
    int carried = -1;

    /// <summary>Of its body, in cells' widths, for cells of the shape that they had when it was measured.</summary>
    Vector2 body;
    readonly Written<(int Tower, double CellRatio)> measured = new();

    public DragGhost(QVGame game, BuildRow cards, DenyToast toast)
    {
        (this.game, this.cards, this.toast) = (game, cards, toast);
        (Name, TakesPointer, Shown) = ("DragGhost", false, false);
        Children = [icon];
    }

    public void SyncDragGhost(QVSim sim)
    {
        int tower = game.DragActive ? Math.Min(game.DragDefIndex, sim.Cfg.towers.Length - 1) : -1;
        if (tower != carried) TakeUp(tower, sim);
        if (Shown) Float(sim.Cfg.towers[tower]);
    }

    /// <param name="tower">-1: it was let go.</param>
    void TakeUp(int tower, QVSim sim)
    {
        carried = tower;
        Shown = tower >= 0;
        cards.LiftCard(tower);
        if (!Shown) return;
        toast.HideDenyToast();
        icon.Sprite = Art.Tower(sim.Cfg.towers[tower].id);
    }

    /// <summary>Above the finger, as large as it would stand on the board.</summary>
    void Float(QVTowerDef tower)
    {
        float unit = PanelSpace.PerPixel;
        if (measured.Changes((carried, game.CellRatio))) body = TowerArt.TowerBodyWorldSize(tower, game.CellRatio);
        Vector2 size = body * game.ScreenPixelsPerWorldUnit * unit;
        if (size.X <= 0 || size.Y <= 0) size = new(DragGhostSize);
        size *= QVDragAssist.CurrentGhostScale;
        Vector2 lift = new Vector2(QVDragAssist.CurrentLateralPixels, -QVDragAssist.CurrentLiftPixels) * unit;
        Style.Box = new(0, 0, size.X, size.Y);
        Style.Move = Panel!.FromScreen(game.DragScreenPos) + lift - size / 2;
        icon.Style.SpriteTint = game.DragDropAllowed ? Color.White : Palette.DragDenied;
    }
}
