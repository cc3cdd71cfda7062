namespace VessarkQV.Game;

/// <summary>The six slots of the tray, each with the card of a tower.</summary>
sealed class BuildRow : Element
{
    readonly QVGame game;

    public BuildRow(QVGame game)
    {
        this.game = game;
        (Name, TakesPointer, Style.Inset) = ("BuildRow", false, 0);
        BuildBuildRow();
    }

    /// <summary>What the lesson of now allows.</summary>
    public CoachMask Mask { get; set; } = CoachMask.None;

    /// <summary>For a new battle: another loadout, other slots.</summary>
    public void BuildBuildRow()
    {
        Clear();
        foreach (int slot in QVSlotLattice.PaintOrder)
        {
            Picture plate = new($"BuildingSlot_{slot}", Art.Ui(QVSlotLattice.Art[slot]))
            {
                Style = { Box = QVSlotLattice.SlotRect(slot, QVSlotLattice.PaintedLeft, QVSlotLattice.PaintedTop, 1) },
            };
            if (TowerIn(slot) is >= 0 and var tower)
                plate.Add(new Picture("ModelArtSlot", Art.Tower(game.Sim.Cfg.towers[tower].id), Fit.Inside)
                {
                    Style = { Box = new(QVSlotLattice.ArtX, QVSlotLattice.ArtY, QVSlotLattice.ArtSize, QVSlotLattice.ArtSize) },
                });
            Add(plate);
        }
    }

    /// <summary>The tower whose card lies at this point of the panel, -1 for none.</summary>
    public int PickBuildCardIndex(Vector2 point)
    {
        for (int slot = 0; slot < QVSlotLattice.SlotCount; slot++)
        {
            Vector2 off = Vector2.Abs(ToLocal(point) - QVSlotLattice.FaceCenter(slot));
            if (off.X + off.Y <= QVSlotLattice.PaintedHalfW) return TowerIn(slot);
        }
        return -1;
    }

    /// <summary>Its card is in the player's hand and nearly gone from the tray; -1: all cards lie there.</summary>
    public void LiftCard(int tower)
    {
        for (int slot = 0; slot < QVSlotLattice.SlotCount; slot++)
            Find<Picture>($"BuildingSlot_{slot}")!.Style.Opacity = tower >= 0 && TowerIn(slot) == tower ? 0.35f : 1;
    }

    int TowerIn(int slot) => game.IsSlotLive(slot) ? game.Loadout[slot] : -1;
}
