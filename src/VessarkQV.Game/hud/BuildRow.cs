namespace VessarkQV.Game;

/// <summary>
/// The six slots of the tray. Those that are open hold the cards of the player's towers. A press between them does nothing, and does not
/// reach the board.
/// </summary>
sealed class BuildRow : Element
{
    readonly QVGame game;

    /// <summary>By slot; null: no card.</summary>
    readonly BuildCard?[] cards = new BuildCard?[QVSlotLattice.SlotCount];

    public BuildRow(QVGame game)
    {
        this.game = game;
        Name = "BuildRow";
        Pin = Pin.Whole();
        BuildBuildRow();
    }

    /// <summary>Which cards the tutorial allows now.</summary>
    public CoachMask Mask
    {
        set
        {
            for (int slot = 0; slot < cards.Length; slot++)
                if (cards[slot] is { } card) card.Enabled = !value.Refuses(slot);
        }
    }

    /// <summary>For a new battle: another loadout, other slots.</summary>
    public void BuildBuildRow()
    {
        if (QVSlotLattice.PaintOrder.Length != QVMeta.SlotCount) throw new InvalidOperationException(
            $"paint order covers {QVSlotLattice.PaintOrder.Length} slots but QVMeta.SlotCount is {QVMeta.SlotCount}");
        Clear();
        Array.Clear(cards);
        QVTowerDef[] towers = game.Sim.Cfg.towers;
        int[] loadout = game.Loadout.Length == QVMeta.SlotCount ? game.Loadout : QVMeta.FullLoadout(game.Sim.Cfg);
        Element lettering = new() { Name = "BuildRowLettering", TakesPointer = false, Pin = Pin.Whole() };
        foreach (int slot in QVSlotLattice.PaintOrder)
        {
            Picture plate = new($"BuildingSlot_{slot}", Art.Ui(QVSlotLattice.Art[slot]))
            {
                Pin = Pin.FromTop(QVSlotLattice.SlotRect(slot, QVSlotLattice.PaintedLeft, QVSlotLattice.PaintedTop, 1)),
            };
            plate.SetClass("building-slot");
            Add(plate);
            if (!game.IsSlotLive(slot)) Lock(plate, slot);
            else if (loadout[slot] is var tower && tower >= 0 && tower < towers.Length)
            {
                BuildCard card = new(this, plate, slot, tower, towers[tower].id);
                cards[slot] = card;
                plate.Add(card);
                lettering.Add(card.Price);
            }
        }
        Add(lettering);
    }

    public void Tick(float dt)
    {
        foreach (BuildCard? card in cards) card?.Tick(dt);
    }

    /// <summary>Once a frame while they are seen: prices, and which cards the player can take.</summary>
    public void Follow(QVSim sim)
    {
        foreach (BuildCard? card in cards) card?.Follow(sim);
    }

    /// <summary>The one that a press at this point of the row means.</summary>
    public BuildCard? CardAt(Vector2 point)
    {
        BuildCard? nearest = null;
        float best = float.PositiveInfinity;
        foreach (BuildCard? card in cards)
            if (card?.DistanceTo(point) is { } distance && distance < best)
            {
                nearest = card;
                best = distance;
            }
        return nearest;
    }

    /// <summary>Fades the card of the tower that the player carries; -1: none.</summary>
    public void LiftCard(int tower)
    {
        foreach (BuildCard? card in cards)
            if (card != null) card.IsLifted = card.Tower == tower;
    }

    /// <summary>Shows that the tower can be taken out of its card.</summary>
    public void Hop(int tower)
    {
        foreach (BuildCard? card in cards)
            if (card?.Tower == tower) card.Hop();
    }

    static void Lock(Picture plate, int slot)
    {
        Picture badge = new($"BuildingSlotLock_{slot}")
        {
            Pin = Pin.FromTop(QVSlotLattice.LockX, QVSlotLattice.LockY, QVSlotLattice.LockSize, QVSlotLattice.LockSize),
        };
        DrawnArt.SetGateBadge(badge);
        plate.Style.SpriteTint = Palette.ArtDisabled;
        plate.Add(badge);
    }
}
